#include "host/CallLog.h"

#include <fmt/format.h>
#include <rapidjson/document.h>
#include <rapidjson/stringbuffer.h>
#include <rapidjson/writer.h>

#include <array>
#include <cerrno>
#include <cstring>
#include <stdexcept>

#include "engine/core/Log.h"
#include "engine/core/Time.h"

using engine::HostValue;

namespace host {

namespace {

constexpr size_t LongestText = 5'000'000;
constexpr std::array<const char*, 3> Secrets{"cookies", "uh", "token"};

using Writer = rapidjson::Writer<rapidjson::StringBuffer>;

bool BlankSecrets(rapidjson::Value& value) {
    bool found = false;
    if (value.IsArray()) {
        for (auto& item : value.GetArray()) found |= BlankSecrets(item);
    } else if (value.IsObject()) {
        for (auto& member : value.GetObject()) {
            const auto hides = [&](const char* name) { return member.name == name; };
            if (std::any_of(Secrets.begin(), Secrets.end(), hides)) {
                member.value = "...";
                found = true;
            } else {
                found |= BlankSecrets(member.value);
            }
        }
    }
    return found;
}

/// The text as it is, unless it is JSON that holds a secret.
std::string Presentable(std::string_view text) {
    if (text.size() > LongestText) return fmt::format("({} bytes)", text.size());
    const auto mentions = [&](const char* name) {
        return text.find(fmt::format("\"{}\"", name)) != text.npos;
    };
    if (std::none_of(Secrets.begin(), Secrets.end(), mentions)) return std::string(text);
    rapidjson::Document document;
    document.Parse(text.data(), text.size());
    if (document.HasParseError()) return "...";
    if (!BlankSecrets(document)) return std::string(text);
    rapidjson::StringBuffer buffer;
    Writer writer(buffer);
    document.Accept(writer);
    return {buffer.GetString(), buffer.GetSize()};
}

void AddText(Writer& writer, std::string_view text) {
    writer.String(text.data(), static_cast<rapidjson::SizeType>(text.size()));
}

void AddValue(Writer& writer, const HostValue& value) {
    if (const auto* text = std::get_if<std::string>(&value))
        AddText(writer, Presentable(*text));
    else if (const auto* number = std::get_if<int>(&value))
        writer.Int(*number);
    else if (const auto* fraction = std::get_if<float>(&value))
        writer.Double(*fraction);
    else if (const auto* flag = std::get_if<bool>(&value))
        writer.Bool(*flag);
    else
        writer.Null();
}

/// {"frame":1,"time":0.03,"from":"view", and what `write` adds, }
template <class More>
std::string Line(const char* from, More more) {
    rapidjson::StringBuffer buffer;
    Writer writer(buffer);
    writer.SetMaxDecimalPlaces(3);
    writer.StartObject();
    writer.Key("frame");
    writer.Int(engine::Time::Frame());
    writer.Key("time");
    writer.Double(engine::Time::RealNow());
    writer.Key("from");
    writer.String(from);
    more(writer);
    writer.EndObject();
    return {buffer.GetString(), buffer.GetSize()};
}

std::string CallLine(const char* from, std::string_view method,
                     const std::vector<HostValue>& arguments) {
    return Line(from, [&](Writer& writer) {
        writer.Key("call");
        AddText(writer, method);
        writer.Key("args");
        writer.StartArray();
        for (const HostValue& argument : arguments) AddValue(writer, argument);
        writer.EndArray();
    });
}

}  // namespace

CallLog::CallLog(const std::filesystem::path& file)
    : m_file(std::fopen(file.c_str(), "w"), std::fclose) {
    if (!m_file) {
        throw std::runtime_error(fmt::format("{}: {}", file.string(), std::strerror(errno)));
    }
}

void CallLog::ViewCalls(std::string_view method, const std::vector<HostValue>& arguments) {
    Write(CallLine("view", method, arguments));
}

void CallLog::HostCalls(std::string_view entryPoint, std::string_view text) {
    Write(CallLine("host", entryPoint, {std::string(text)}));
}

void CallLog::ServerReplies(std::string_view url, int status, std::string_view reply) {
    Write(Line("server", [&](Writer& writer) {
        writer.Key("url");
        AddText(writer, url);
        writer.Key("status");
        writer.Int(status);
        writer.Key("reply");
        AddText(writer, Presentable(reply));
    }));
}

void CallLog::Write(std::string_view line) {
    const bool written =
        std::fwrite(line.data(), 1, line.size(), m_file.get()) == line.size() &&
        std::fputc('\n', m_file.get()) != EOF &&
        std::fflush(m_file.get()) == 0;  // whoever follows it sees each call at once
    if (!written && !std::exchange(m_failed, true)) {
        engine::Log::Error("the call log is incomplete: {}", std::strerror(errno));
    }
}

}  // namespace host
