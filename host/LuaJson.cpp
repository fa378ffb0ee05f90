/*
 * Turns JSON text into Lua values and Lua values back into JSON. On the way in, RapidJSON's reader
 * calls a builder that keeps each unfinished table on Lua's stack, beside a list of lengths that
 * tells objects from lists; a file's "=" texts are compiled and run at the moment they are read.
 * On the way out, a writer walks the value recursively and sorts the keys, so that equal tables
 * give equal text. Both ways share a mark, a metatable that keeps an empty object from becoming a
 * list. Errors are raised as Lua's, so callers need a protected call around them.
 */
#include "host/LuaJson.h"

#include <rapidjson/error/en.h>
#include <rapidjson/reader.h>
#include <rapidjson/stringbuffer.h>
#include <rapidjson/writer.h>

#include <cctype>

#include "host/Lua.h"

namespace host {

namespace {

using Output = rapidjson::Writer<rapidjson::StringBuffer>;

// luaL_newmetatable also stores this text in the metatable's __name field, and that field is what
// WriteTable looks for.
const char* const ObjectMark = "object";
constexpr int DeepestValue = 100;

/// Pushes the key as objects keep it: a number if it is written like one.
void PushKey(lua_State* lua, std::string_view key) {
    // Fifteen digits fit into a lua_Integer, so std::stoll can't overflow. "12" becomes 12, while
    // "012" and "-1" stay texts; as a number, "012" would lose its zero when written again.
    constexpr size_t MostDigits = 15;
    const bool isNumber =
        !key.empty() && key.size() <= MostDigits &&
        std::ranges::all_of(key, [](unsigned char c) { return std::isdigit(c); }) &&
        (key.size() == 1 || key[0] != '0');
    if (isNumber)
        lua_pushinteger(lua, std::stoll(std::string(key)));
    else
        lua_pushlstring(lua, key.data(), key.size());
}

/// What an object's metatable does for the keys that the object lacks.
void NormaliseKey(lua_State* lua) {
    // Index 2 is the key for both __index and __newindex. Other types stay as they are;
    // lua_tolstring would turn a number into a text in place.
    if (lua_type(lua, 2) != LUA_TSTRING) return;
    size_t size = 0;
    const char* const text = lua_tolstring(lua, 2, &size);
    PushKey(lua, {text, size});
    lua_replace(lua, 2);
}

// Lua calls this only after the plain lookup has failed: t["12"] misses, and is then looked up as
// 12. The raw access keeps it from calling itself again.
int FindMember(lua_State* lua) {
    NormaliseKey(lua);
    lua_rawget(lua, 1);
    return 1;
}

// For a key that the object lacks, t["12"] = v is stored under 12, so that no second member arises
// beside it.
int SetMember(lua_State* lua) {
    NormaliseKey(lua);
    lua_rawset(lua, 1);
    return 0;
}

// Decides whether a member's name can stand as an expression: "a-b" would be read as a
// subtraction, and "12" as a number.
bool IsName(std::string_view text) {
    return !text.empty() && !std::isdigit(static_cast<unsigned char>(text[0])) &&
           std::ranges::all_of(text, [](unsigned char c) { return std::isalnum(c) || c == '_'; });
}

/// Hears what RapidJSON reads, and builds it on Lua's stack.
class Builder {
public:
    struct File {
        const std::string& name;
        // An absolute index, since the values being built pile up above the table.
        int environment;
        LuaJson::Nulls nulls;
    };

    Builder(lua_State* lua, const rapidjson::StringStream& stream, const File* file)
        : m_lua(lua), m_stream(stream), m_file(file) {}

    int Line(size_t offset) const {
        const char* const text = m_stream.head_;
        return 1 + static_cast<int>(std::count(text, text + offset, '\n'));
    }

    bool Null() {
        // A table can't hold nil, but it can hold a null pointer as light userdata, which the
        // writer turns back into null. In a file's list it keeps the later places: [1,null,3] has
        // 3 at index 3. In a text from outside the null is dropped, and 3 moves to index 2.
        if (m_file && (m_file->nulls == LuaJson::Nulls::Keep || IsInList()))
            lua_pushlightuserdata(m_lua, nullptr);
        else
            lua_pushnil(m_lua);
        return Store();
    }
    bool Bool(bool value) {
        lua_pushboolean(m_lua, value);
        return Store();
    }
    bool Int(int value) { return Int64(value); }
    bool Uint(unsigned value) { return Int64(value); }
    bool Int64(int64_t value) {
        lua_pushinteger(m_lua, value);
        return Store();
    }
    bool Uint64(uint64_t value) {
        // Lua's integers are signed: 9223372036854775807 still is one, and anything above becomes
        // a float.
        return value <= INT64_MAX ? Int64(static_cast<int64_t>(value))
                                  : Double(static_cast<double>(value));
    }
    bool Double(double value) {
        lua_pushnumber(m_lua, value);
        return Store();
    }
    // RapidJSON calls this only when told to hand over numbers as text, which Read doesn't do.
    bool RawNumber(const char*, rapidjson::SizeType, bool) { return false; }
    bool String(const char* text, rapidjson::SizeType size, bool) {
        const std::string_view value(text, size);
        // A text from outside keeps its "=" and is never run.
        if (m_file && value.starts_with('='))
            Evaluate(value.substr(1));
        else
            lua_pushlstring(m_lua, text, size);
        return Store();
    }

    bool StartObject() {
        // An open object occupies two slots until it ends, its table and the key being read, so
        // deep nesting needs more stack than Lua grants by default.
        luaL_checkstack(m_lua, 8, "too deep");
        lua_newtable(m_lua);
        LuaJson::MarkObject(m_lua);
        m_lengths.push_back(-1);
        return true;
    }
    bool Key(const char* text, rapidjson::SizeType size, bool) {
        // Kept for an "=" that may follow as this member's value.
        m_member.assign(text, size);
        PushKey(m_lua, m_member);
        return true;
    }
    bool EndObject(rapidjson::SizeType) { return End(); }
    bool StartArray() {
        luaL_checkstack(m_lua, 8, "too deep");
        lua_newtable(m_lua);
        m_lengths.push_back(0);
        return true;
    }
    bool EndArray(rapidjson::SizeType) { return End(); }

private:
    bool IsInList() const { return !m_lengths.empty() && m_lengths.back() >= 0; }

    bool End() {
        // The finished container goes first, so that Store sees the one around it and puts the
        // table there like any other value.
        m_lengths.pop_back();
        return Store();
    }

    /// Puts the value on top into the object or list around it. Nothing takes no place.
    bool Store() {
        // The outermost value simply stays on the stack as the result. In an object, the table
        // lies at -3 below key and value, and setting nil adds no member. A list drops nil without
        // counting it: if a is nil, ["=a", 5] becomes {5}.
        if (m_lengths.empty()) return true;
        if (!IsInList())
            lua_rawset(m_lua, -3);
        else if (lua_isnil(m_lua, -1))
            lua_pop(m_lua, 1);
        else
            lua_rawseti(m_lua, -2, ++m_lengths.back());
        return true;
    }

    void Evaluate(std::string_view expression) {
        const int line = Line(m_stream.Tell());
        const auto fail = [&](const std::string& problem) {
            Lua::Fail(m_lua, fmt::format("{}:{}: {}", m_file->name, line, problem));
        };
        if (expression.empty()) {
            // In a list, m_member still holds an earlier key, and outside of any object it is
            // empty; neither names this value. In {"hp": "="} the expression becomes hp.
            if (IsInList() || !IsName(m_member)) fail("\"=\" alone needs a member with a name");
            expression = m_member;
        }
        // In brackets it's no tail call, which would hide this line from errors further in.
        Lua::Compile(m_lua, fmt::format("return ({})", expression), m_file->name, line,
                     m_file->environment);
        lua_call(m_lua, 0, 1);
        // JSON has no functions, and a bare name is easily written where a call was meant.
        if (lua_isfunction(m_lua, -1)) {
            fail(fmt::format("{0} is a function: write \"={0}(...)\"", expression));
        }
    }

    lua_State* const m_lua;
    const rapidjson::StringStream& m_stream;
    const File* const m_file;  // null: a text from outside
    std::string m_member;
    std::vector<lua_Integer> m_lengths;  // of the lists around the value; -1 for an object
};

void Read(lua_State* lua, const char* text, const std::string& name, const Builder::File* file) {
    rapidjson::StringStream stream(text);
    rapidjson::Reader reader;
    Builder builder(lua, stream, file);
    // The iterative parser keeps its nesting on the heap, so deeply nested text can't exhaust the
    // C++ stack.
    constexpr unsigned flags = rapidjson::kParseIterativeFlag | rapidjson::kParseFullPrecisionFlag;
    const rapidjson::ParseResult result = reader.Parse<flags>(stream, builder);
    if (result) return;
    Lua::Fail(lua, fmt::format("{}:{}: {}", name, builder.Line(result.Offset()),
                               rapidjson::GetParseError_En(result.Code())));
}

/// Writes one value with everything in it.
class Writer {
public:
    Writer(lua_State* lua, Output& output, const std::string& name)
        : m_lua(lua), m_output(output), m_name(name) {}

    void Write(int index) {
        // A relative index such as -1 would point elsewhere as soon as something is pushed.
        index = lua_absindex(m_lua, index);
        switch (lua_type(m_lua, index)) {
            case LUA_TLIGHTUSERDATA:
            case LUA_TNIL:
                m_output.Null();
                break;
            case LUA_TBOOLEAN:
                m_output.Bool(lua_toboolean(m_lua, index));
                break;
            case LUA_TNUMBER:
                WriteNumber(index);
                break;
            case LUA_TSTRING: {
                size_t size = 0;
                const char* const text = lua_tolstring(m_lua, index, &size);
                m_output.String(text, static_cast<rapidjson::SizeType>(size));
                break;
            }
            case LUA_TTABLE:
                // A table inside itself would recurse without end. The outermost table has an
                // empty path, so a hundred tables may nest, and the next one is refused.
                if (m_path.size() >= DeepestValue) Fail("contains itself");
                luaL_checkstack(m_lua, 8, "too deep");
                WriteTable(index);
                break;
            default:
                Fail(fmt::format("is a {}", luaL_typename(m_lua, index)));
        }
    }

private:
    [[noreturn]] void Fail(std::string_view problem) {
        // Keeps the message short when a cycle has filled the path.
        if (m_path.size() > 8) m_path.resize(8);
        Lua::Fail(m_lua, fmt::format("{}: {} {}", m_name, fmt::join(m_path, "."), problem));
    }

    void WriteNumber(int index) {
        int isWhole = 0;
        const lua_Integer whole = lua_tointegerx(m_lua, index, &isWhole);
        const double number = lua_tonumber(m_lua, index);
        // A float with a whole value counts too: 3.0 is written as 3. RapidJSON refuses infinity
        // and NaN, which JSON can't express.
        if (isWhole)
            m_output.Int64(whole);
        else if (!m_output.Double(number))
            Fail(fmt::format("is {}, which is no number", number));
    }

    void WriteTable(int index) {
        std::vector<lua_Integer> numbers;
        std::vector<std::string> names;
        // The keys are gathered before anything is written, because lua_next has no fixed order
        // and the opening bracket depends on all of them.
        for (lua_pushnil(m_lua); lua_next(m_lua, index); lua_pop(m_lua, 1)) {
            if (lua_isinteger(m_lua, -2))
                numbers.push_back(lua_tointeger(m_lua, -2));
            else if (lua_type(m_lua, -2) == LUA_TSTRING)
                names.emplace_back(lua_tostring(m_lua, -2));
            else
                Fail("has a key that is neither a text nor a whole number");
        }
        std::ranges::sort(numbers);
        std::ranges::sort(names);
        const bool isMarked = luaL_getmetafield(m_lua, index, "__name") != LUA_TNIL;
        // luaL_getmetafield pushes nothing when the field is missing, so only a found one is
        // popped.
        if (isMarked) lua_pop(m_lua, 1);
        const auto count = static_cast<lua_Integer>(numbers.size());
        // Keys are unique and sorted here, so the two ends are proof enough. 1, 2, 4 has three
        // keys but ends in 4, and becomes an object.
        const bool isCounted = numbers.empty() || (numbers.front() == 1 && numbers.back() == count);
        if (!isMarked && names.empty() && isCounted) {
            m_output.StartArray();
            for (const lua_Integer number : numbers) WriteItem(index, number);
            m_output.EndArray();
            return;
        }
        m_output.StartObject();
        for (const lua_Integer number : numbers) {
            m_output.Key(std::to_string(number).c_str());
            WriteItem(index, number);
        }
        for (const std::string& name : names) {
            m_output.Key(name.data(), static_cast<rapidjson::SizeType>(name.size()));
            lua_pushlstring(m_lua, name.data(), name.size());
            lua_rawget(m_lua, index);
            WriteTop(name);
        }
        m_output.EndObject();
    }

    void WriteItem(int index, lua_Integer number) {
        lua_rawgeti(m_lua, index, number);
        WriteTop(std::to_string(number));
    }

    void WriteTop(std::string name) {
        // The name stays in the path while the value is written, so that an error deep inside can
        // tell the way to it.
        m_path.push_back(std::move(name));
        Write(-1);
        m_path.pop_back();
        lua_pop(m_lua, 1);
    }

    lua_State* const m_lua;
    Output& m_output;
    const std::string& m_name;
    std::vector<std::string> m_path;  // to the value
};

}  // namespace

void LuaJson::Push(lua_State* lua, std::string_view text) {
    // The copy adds the closing zero at which RapidJSON's stream stops.
    Read(lua, std::string(text).c_str(), "the request's arguments", nullptr);
}

void LuaJson::PushFile(lua_State* lua, const std::string& text, const std::string& file,
                       int environment, Nulls nulls) {
    const Builder::File whole{file, lua_absindex(lua, environment), nulls};
    Read(lua, text.c_str(), file, &whole);
}

std::string LuaJson::Write(lua_State* lua, int index, const std::string& name) {
    rapidjson::StringBuffer buffer;
    Output output(buffer);
    Writer(lua, output, name).Write(index);
    return {buffer.GetString(), buffer.GetSize()};
}

void LuaJson::MarkObject(lua_State* lua) {
    // The metatable is made once for each Lua state. Later calls get the same one, and either way
    // it lies on top, above the table to mark.
    if (luaL_newmetatable(lua, ObjectMark)) {
        lua_pushcfunction(lua, FindMember);
        lua_setfield(lua, -2, "__index");
        lua_pushcfunction(lua, SetMember);
        lua_setfield(lua, -2, "__newindex");
    }
    lua_setmetatable(lua, -2);
}

}  // namespace host
