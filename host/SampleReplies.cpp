#include "host/SampleReplies.h"

#include <rapidjson/document.h>
#include <rapidjson/error/en.h>
#include <rapidjson/stringbuffer.h>
#include <rapidjson/writer.h>

#include "engine/core/Resources.h"
#include "engine/data/Cipher.h"
#include "engine/files/Files.h"
#include "host/Files.h"
#include "host/Lines.h"
#include "host/ReplyRule.h"
#include "host/Reports.h"

using rapidjson::Document;

namespace host {

namespace {

const char* const Json = "application/json; charset=utf-8";

std::string ToText(const rapidjson::Value& value) {
    rapidjson::StringBuffer buffer;
    rapidjson::Writer writer(buffer);
    value.Accept(writer);
    return {buffer.GetString(), buffer.GetSize()};
}

SampleServer::Reply Failure(const std::string& message) {
    Document reply(rapidjson::kObjectType);
    reply.AddMember("error", rapidjson::Value(message.c_str(), reply.GetAllocator()),
                    reply.GetAllocator());
    return {Json, ToText(reply)};
}

/// "item/use" of "/ajax/item/use/"; none for other pages.
std::optional<std::string_view> ActionOf(std::string_view path) {
    constexpr std::string_view prefix = "/ajax/";
    while (path.ends_with('/')) path.remove_suffix(1);
    if (!path.starts_with(prefix)) return {};
    path.remove_prefix(prefix.size());
    return engine::Files::StaysInside(path) ? std::optional(path) : std::nullopt;
}

/// Throws when the file holds no JSON object.
Document ParseFile(const std::filesystem::path& file) {
    const std::string text = engine::Files::Read(file).value_or("");
    Document document;
    document.Parse(text.data(), text.size());
    if (document.HasParseError()) {
        const auto offset = static_cast<std::ptrdiff_t>(document.GetErrorOffset());
        throw std::runtime_error(fmt::format(
            "{}:{}: {}", file.string(), std::count(text.begin(), text.begin() + offset, '\n') + 1,
            rapidjson::GetParseError_En(document.GetParseError())));
    }
    if (!document.IsObject()) throw std::runtime_error(file.string() + ": isn't a JSON object");
    return document;
}

/// An error thrown in `use`, or by a bad line, names the line.
template <class Use>
void ForEachRule(const std::filesystem::path& file, Use use) {
    ForEachLine(file.string(), engine::Files::Read(file).value_or(""),
                [&](std::string_view line, int) { use(ReplyRule::Parse(line)); });
}

}  // namespace

SampleReplies::SampleReplies(std::filesystem::path samples, HostSettings settings, unsigned seed)
    : m_samples(std::move(samples)), m_settings(std::move(settings)), m_chance(seed) {}

SampleReplies::~SampleReplies() = default;

std::filesystem::path SampleReplies::FileOf(std::string_view action) const {
    const std::string name = fmt::format("ajax/{}.json", action);
    const auto own = m_samples / "server" / m_document / name;
    return std::filesystem::exists(own) ? own : m_samples / "server" / name;
}

std::filesystem::path SampleReplies::RulesOf(std::string_view action) const {
    return FileOf(action).replace_extension(".rule");
}

void SampleReplies::SetDocument(const std::string& name) {
    const std::lock_guard guard(m_lock);
    m_document = std::filesystem::path(name).stem();
}

std::string SampleReplies::Ask(const std::string& path, const std::string& arguments) {
    const std::string action(ActionOf(path).value_or(""));
    const std::lock_guard guard(m_lock);
    const auto file = FileOf(action);
    if (action.empty() || !std::filesystem::exists(file)) {
        throw std::runtime_error(
            fmt::format("the sample game server has no reply for {}: write {}", path,
                        file.string()));
    }
    if (std::filesystem::exists(RulesOf(action))) ApplyRules(action, arguments);
    const auto changed = m_changed.find(file);
    return changed != m_changed.end() ? ToText(*changed->second) : ToText(ParseFile(file));
}

SampleServer::Reply SampleReplies::Answer(const SampleServer::Request& request) {
    if (!ActionOf(request.path)) return {"text/plain", "no such page", 404};
    try {
        return {Json, Ask(request.path, request.body)};
    } catch (const std::exception& error) {
        Reports::Add(error.what());
        return Failure(error.what());
    }
}

Document& SampleReplies::Remember(const std::string& action) {
    const auto file = FileOf(action);
    auto& reply = m_changed[file];
    if (!reply) {
        if (!engine::Files::StaysInside(action) || !std::filesystem::exists(file)) {
            throw std::runtime_error(fmt::format("there is no {}", file.string()));
        }
        reply = std::make_unique<Document>(ParseFile(file));
    }
    return *reply;
}

void SampleReplies::ApplyRules(const std::string& action, const std::string& body) {
    const Document arguments = ReadArguments(body);
    ForEachRule(RulesOf(action), [&](const ReplyRule& rule) {
        Document& own = Remember(action);
        if (!rule.Holds(own, arguments)) return;
        rule.Apply(rule.action.empty() ? own : Remember(rule.action), own, arguments, m_chance);
    });
}

Document SampleReplies::ReadArguments(const std::string& body) {
    Document arguments;
    arguments.Parse(body.data(), body.size());
    if (!arguments.IsObject() || arguments.MemberCount() != 1 || !arguments.HasMember("data") ||
        !arguments["data"].IsString()) {
        return arguments;
    }
    const std::string secret = engine::FromBase64(arguments["data"].GetString()).value_or("");
    // Play results come encrypted: with the key that userhash gave out, or with the default one.
    std::vector<std::string> keys{m_settings.requestKey};
    if (const auto file = FileOf("user/userhash"); std::filesystem::exists(file)) {
        const Document reply = ParseFile(file);
        if (reply.HasMember("uh") && reply["uh"].IsString())
            keys.push_back(reply["uh"].GetString());
    }
    for (const std::string& key : keys) {
        const engine::Aes cipher{key, m_settings.requestVector};
        const auto text = cipher.Decrypt(secret);
        Document opened;
        if (text && opened.Parse(text->data(), text->size()).IsObject()) return opened;
    }
    throw std::runtime_error("no key of the sample game server opens the request's data");
}

std::vector<std::string> SampleReplies::Check(const std::filesystem::path& samples) {
    std::vector<std::string> problems;
    for (const auto& file : FilesBelow(samples / "server")) {
        try {
            if (file.extension() == ".json")
                ParseFile(file);
            else if (file.extension() == ".rule")
                ForEachRule(file, [](const ReplyRule&) {});
        } catch (const std::exception& error) {
            problems.emplace_back(error.what());
        }
    }
    return problems;
}

}  // namespace host
