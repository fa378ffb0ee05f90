#include "host/SampleReplies.h"

#include <strings.h>

#include <fmt/format.h>

#include <span>
#include <stdexcept>

#include "engine/core/Text.h"
#include "engine/data/Cipher.h"
#include "engine/data/Date.h"
#include "engine/data/Json.h"
#include "engine/files/Files.h"
#include "host/Files.h"
#include "host/GameClock.h"
#include "host/Lua.h"
#include "host/LuaJson.h"
#include "host/ReplyPrelude.h"
#include "host/Reports.h"

using namespace engine;

namespace host {

namespace {

const char* const Json = "application/json; charset=utf-8";

// Where the prelude's two functions are kept.
const char* const AnswerRequest = "answer";
const char* const BeginOther = "begin";

/// "item/use" of "/ajax/item/use/"; none for other pages.
std::optional<std::string_view> ActionOf(std::string_view path) {
    constexpr std::string_view prefix = "/ajax/";
    while (path.ends_with('/')) path.remove_suffix(1);
    if (!path.starts_with(prefix)) return {};
    path.remove_prefix(prefix.size());
    return Files::StaysInside(path) ? std::optional(path) : std::nullopt;
}

std::string ReadWhole(const std::string& file) {
    auto text = Files::Read(file);
    if (!text) throw std::runtime_error(file + ": can't be read");
    return *std::move(text);
}

// Functions for the prelude

int Read(lua_State* lua) {  // file, environment, whether nulls stay
    return Lua::Call(lua, [&] {
        const std::string file = luaL_checkstring(lua, 1);
        LuaJson::PushFile(lua, ReadWhole(file), file, 2,
                          lua_toboolean(lua, 3) ? LuaJson::Nulls::Keep : LuaJson::Nulls::Drop);
        return 1;
    });
}

int Run(lua_State* lua) {  // file, environment
    return Lua::Call(lua, [&] {
        const std::string file = luaL_checkstring(lua, 1);
        Lua::Compile(lua, ReadWhole(file), file, 1, 2);
        lua_call(lua, 0, 1);
        return 1;
    });
}

int FindNearest(lua_State* lua) {  // word, list
    return Lua::Call(lua, [&] {
        std::vector<std::string> words;
        for (lua_Integer i = 1; lua_geti(lua, 2, i) == LUA_TSTRING; ++i) {
            words.emplace_back(lua_tostring(lua, -1));
            lua_pop(lua, 1);
        }
        const std::string near = Nearest(luaL_checkstring(lua, 1), words);
        if (near.empty()) return 0;
        lua_pushstring(lua, near.c_str());
        return 1;
    });
}

int MakeObject(lua_State* lua) {
    lua_newtable(lua);
    LuaJson::MarkObject(lua);
    return 1;
}

int Print(lua_State* lua) {
    const int count = lua_gettop(lua);
    std::string line;
    for (int i = 1; i <= count; ++i) {
        line += i > 1 ? " " : "";
        line += lua_istable(lua, i) ? LuaJson::Write(lua, i, "print") : luaL_tolstring(lua, i, 0);
    }
    fmt::print("{}\n", line);
    return 0;
}

int64_t Now(lua_State* lua) {
    const auto clock = static_cast<const GameClock*>(lua_touserdata(lua, lua_upvalueindex(1)));
    return clock ? clock->Date() : GameClock().Date();
}

int PushNow(lua_State* lua) {
    lua_pushinteger(lua, Now(lua));
    return 1;
}

int PushDate(lua_State* lua) {  // format, seconds from now
    const char* const format = luaL_optstring(lua, 1, "yyyy/MM/dd HH:mm:ss");
    const auto seconds = static_cast<int64_t>(luaL_optnumber(lua, 2, 0));
    lua_pushstring(lua, Date::Local(Now(lua) + seconds).Format(format).c_str());
    return 1;
}

/// The path as it is written there: requests for one module differ in the case of their letters.
std::filesystem::path InAnyCase(std::filesystem::path folder, const std::filesystem::path& name) {
    for (const auto& part : name) {
        const auto parent = std::exchange(folder, folder / part);
        if (std::filesystem::exists(folder) || !std::filesystem::is_directory(parent)) continue;
        for (const auto& entry : std::filesystem::directory_iterator(parent)) {
            if (strcasecmp(entry.path().filename().c_str(), part.c_str()) == 0) folder = entry;
        }
    }
    return folder;
}

/// The first line of a script shows the request's arguments, to readers as well. Without it there
/// are none.
std::shared_ptr<JsonDocument> ShownArguments(const std::filesystem::path& script) {
    constexpr std::string_view comment = "-- {";
    const std::string text = ReadWhole(script);
    const std::string line = text.substr(0, text.find('\n'));
    auto shown =
        JsonDocument::Parse(line.starts_with(comment) ? line.substr(comment.size() - 1) : "{}");
    if (!shown) throw std::runtime_error(script.string() + ":1: these arguments aren't JSON");
    return shown;
}

std::span<JsonMember> MembersOf(const JsonValue& object) {
    return {object.members, object.size};
}

/// "count?" may be missing.
bool IsOptional(const JsonMember& argument) {
    return argument.key.Text().ends_with('?');
}

std::string_view KindOf(const JsonValue& value) {
    using Kind = JsonValue::Kind;
    switch (value.kind) {
        case Kind::Integer:
        case Kind::Real:
            return "a number";
        case Kind::Text:
            return "a text";
        case Kind::Bool:
            return "true or false";
        case Kind::List:
            return "a list";
        case Kind::Object:
            return "an object";
        case Kind::Null:
            break;
    }
    return "null";
}

}  // namespace

SampleReplies::SampleReplies(std::filesystem::path samples, HostSettings settings,
                             const GameClock* clock)
    : m_samples(std::move(samples)), m_settings(std::move(settings)), m_clock(clock) {}

SampleReplies::~SampleReplies() = default;

std::filesystem::path SampleReplies::Find(std::string_view name) const {
    if (!Files::StaysInside(name)) return {};
    for (const auto& folder : {m_samples / "server" / m_document, m_samples / "server"}) {
        const auto file = InAnyCase(folder, name);
        if (std::filesystem::is_regular_file(file)) return file;
    }
    return {};
}

void SampleReplies::SetDocument(const std::string& name) {
    const std::lock_guard guard(m_lock);
    m_document = std::filesystem::path(name).stem();
}

std::string SampleReplies::Ask(const std::string& path, const std::string& arguments) {
    const auto action = ActionOf(path);
    if (!action) throw std::runtime_error(path + " is no request to the game server");
    const std::lock_guard guard(m_lock);
    const std::string plain = Decrypt(arguments);
    CheckArguments(*action, plain);
    std::string reply;
    Start().Run([&](lua_State* lua) {
        lua_getfield(lua, LUA_REGISTRYINDEX, AnswerRequest);
        lua_pushlstring(lua, action->data(), action->size());
        LuaJson::Push(lua, plain);
        lua_call(lua, 2, 1);
        reply = LuaJson::Write(lua, -1, path);
    });
    return reply;
}

SampleServer::Reply SampleReplies::Answer(const SampleServer::Request& request) {
    if (!ActionOf(request.path)) return {"text/plain", "no such page", 404};
    try {
        return {Json, Ask(request.path, request.body)};
    } catch (const std::exception& error) {
        Reports::Add(error.what());
        if (const std::lock_guard guard(m_lock); m_mistake.empty()) m_mistake = error.what();
        return {Json,
                JsonWriter().BeginObject().Key("error").Value(error.what()).EndObject().Take()};
    }
}

std::string SampleReplies::TakeMistake() {
    const std::lock_guard guard(m_lock);
    return std::exchange(m_mistake, {});
}

std::string SampleReplies::Fill(const std::string& document, const std::string& file) {
    const bool isFilled = document.find("\"=") == document.npos || !JsonDocument::Parse(document);
    return isFilled ? document : Evaluate(document, file);
}

std::string SampleReplies::Evaluate(const std::string& document, const std::string& file) {
    const std::lock_guard guard(m_lock);
    std::string filled;
    Start().Run([&](lua_State* lua) {
        lua_getfield(lua, LUA_REGISTRYINDEX, BeginOther);
        lua_call(lua, 0, 1);
        LuaJson::PushFile(lua, document, file, -1, LuaJson::Nulls::Keep);
        filled = LuaJson::Write(lua, -1, file);
    });
    return filled;
}

/// The scripts are read once. A mistake in them comes out at each question.
Lua& SampleReplies::Start() {
    if (m_lua) return *m_lua;
    auto lua = std::make_unique<Lua>();
    lua->Run([this](lua_State* state) {
        lua_pushglobaltable(state);
        Lua::Compile(state, ReplyPrelude, "", 1, -1);
        PushHost(state);
        lua_call(state, 1, 2);
        lua_setfield(state, LUA_REGISTRYINDEX, BeginOther);
        lua_setfield(state, LUA_REGISTRYINDEX, AnswerRequest);
    });
    m_lua = std::move(lua);
    return *m_lua;
}

void SampleReplies::PushHost(lua_State* lua) {
    const luaL_Reg functions[] = {
        {"explain", Lua::Explain}, {"nearest", FindNearest}, {"object", MakeObject},
        {"print", Print},          {"read", Read},           {"run", Run},
        {nullptr, nullptr},
    };
    luaL_newlib(lua, functions);
    lua_pushlightuserdata(lua, this);
    lua_pushcclosure(
        lua,
        [](lua_State* state) {
            return Lua::Call(state, [&] {
                const auto self =
                    static_cast<SampleReplies*>(lua_touserdata(state, lua_upvalueindex(1)));
                const auto file = self->Find(luaL_checkstring(state, 1));
                if (file.empty()) return 0;
                lua_pushstring(state, file.c_str());
                return 1;
            });
        },
        1);
    lua_setfield(lua, -2, "find");
    const luaL_Reg times[] = {{"now", PushNow}, {"date", PushDate}, {nullptr, nullptr}};
    lua_pushlightuserdata(lua, const_cast<GameClock*>(m_clock));
    luaL_setfuncs(lua, times, 1);
    lua_pushstring(lua, (m_samples / "server").c_str());
    lua_setfield(lua, -2, "folder");
    lua_newtable(lua);
    lua_Integer count = 0;
    for (const auto& file : FilesBelow(m_samples / "server" / "scripts")) {
        if (file.extension() != ".lua") continue;
        lua_pushstring(lua, file.c_str());
        lua_rawseti(lua, -2, ++count);
    }
    lua_setfield(lua, -2, "scripts");
}

/// Play results come encrypted: with the key that userhash gave out, or with the default one.
std::string SampleReplies::Decrypt(const std::string& arguments) const {
    const auto document = JsonDocument::Parse(arguments);
    if (!document || document->Root().kind != JsonValue::Kind::Object) return "{}";
    const JsonValue* const data = document->Root().Find("data");
    if (document->Root().size != 1 || !data || data->kind != JsonValue::Kind::Text) {
        return arguments;
    }
    std::vector<std::string> keys{m_settings.requestKey};
    if (const auto file = Find("ajax/user/userhash.json"); !file.empty()) {
        const auto reply = JsonDocument::Parse(ReadWhole(file));
        const JsonValue* const key = reply ? reply->Root().Find("uh") : nullptr;
        if (key && key->kind == JsonValue::Kind::Text) keys.emplace_back(key->Text());
    }
    const std::string secret = FromBase64(data->Text()).value_or("");
    for (const std::string& key : keys) {
        const auto text = Aes{key, m_settings.requestVector}.Decrypt(secret);
        const auto opened = JsonDocument::Parse(text.value_or(""));
        if (opened && opened->Root().kind == JsonValue::Kind::Object) return *text;
    }
    throw std::runtime_error("no key of the sample game server opens the request's data");
}

std::vector<std::string> SampleReplies::Check(const std::filesystem::path& samples) {
    std::vector<std::string> problems;
    // Each begins anew: after a hundred others the player couldn't pay.
    const auto check = [&](const std::string& document, auto use) {
        SampleReplies replies(samples);
        replies.SetDocument(document);
        try {
            use(replies);
        } catch (const std::exception& error) {
            if (std::ranges::find(problems, error.what()) == problems.end()) {
                problems.emplace_back(error.what());
            }
        }
    };
    const auto server = samples / "server";
    std::set<std::string> asked;
    for (const auto& file : FilesBelow(server)) {
        auto name = file.lexically_relative(server);
        std::string document;
        if (const auto first = *name.begin(); std::filesystem::is_directory(server / first) &&
                                              first != "ajax" && first != "player" &&
                                              first != "scripts") {
            document = first;
            name = name.lexically_relative(first);
        }
        const auto path = "/" + name.replace_extension().string();
        if (path.starts_with("/ajax/") && asked.insert(document + path).second) {
            check(document,
                  [&](auto& replies) { replies.Ask(path, replies.SampleArguments(path)); });
        } else if (path.starts_with("/player/")) {
            const std::string record =
                fmt::format(R"({{"record": "=player.{}"}})", name.stem().string());
            check(document, [&](auto& replies) { replies.Fill(record, file); });
        }
    }
    auto others = FilesBelow(samples / "boot");
    for (const char* name : {"boot.json", "cards/looks.json"}) {
        if (Files::Exists(samples / name)) others.push_back(samples / name);
    }
    for (const auto& file : others) {
        check(file.stem(), [&](auto& replies) { replies.Evaluate(ReadWhole(file), file); });
    }
    return problems;
}

/// Refuses what a real server would: an argument too few, an unknown one, or one of another kind.
void SampleReplies::CheckArguments(std::string_view action, const std::string& arguments) const {
    const auto script = Find(fmt::format("ajax/{}.lua", action));
    if (script.empty()) return;
    const auto fail = [&](const std::string& problem) {
        throw std::runtime_error(
            fmt::format("{}:1: /ajax/{} came {}", script.string(), action, problem));
    };
    const auto shown = ShownArguments(script);
    const auto sent = JsonDocument::Parse(arguments);
    std::vector<std::string> names;
    for (const JsonMember& member : MembersOf(shown->Root())) {
        const bool isOptional = IsOptional(member);
        names.emplace_back(member.key.Text().substr(0, member.key.size - isOptional));
        const std::string example = JsonWriter().Value(member.value).Take();
        const JsonValue* const value = sent->Root().Find(names.back());
        if (!value && !isOptional) {
            fail(fmt::format("without \"{}\", such as {}", names.back(), example));
        }
        if (value && KindOf(*value) != KindOf(member.value)) {
            fail(fmt::format("with \"{}\": {}, which isn't {} such as {}", names.back(),
                             JsonWriter().Value(*value).Take(), KindOf(member.value), example));
        }
    }
    for (const JsonMember& member : MembersOf(sent->Root())) {
        const std::string name(member.key.Text());
        if (name == "_type" || std::ranges::find(names, name) != names.end()) continue;
        const std::string near = Nearest(name, names);
        fail(fmt::format("with \"{}\": {}, which this line doesn't show{}", name,
                         JsonWriter().Value(member.value).Take(),
                         near.empty() ? "" : "; did you mean " + near + "?"));
    }
}

/// Those of the request, all of them.
std::string SampleReplies::SampleArguments(const std::string& path) const {
    const auto script = Find(path.substr(1) + ".lua");
    if (script.empty()) return "{}";
    const auto shown = ShownArguments(script);
    for (JsonMember& member : MembersOf(shown->Root())) member.key.size -= IsOptional(member);
    return JsonWriter().Value(shown->Root()).Take();
}

}  // namespace host
