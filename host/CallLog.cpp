/*
 * Writes what happens between game and host to a file, one JSON object on each line. Call, Reply
 * and Sound each begin with StartLine, add their own members, close the object and hand the text
 * to Write. Texts among the arguments and the replies of the server go through Presentable first,
 * which shortens very long ones and blanks the values of the keys in Secrets.
 */
#include "host/CallLog.h"

#include <fmt/format.h>

#include <algorithm>
#include <array>
#include <cerrno>
#include <cstring>
#include <stdexcept>
#include <utility>

#include "engine/core/Log.h"
#include "engine/core/Time.h"
#include "engine/data/Json.h"

using namespace engine;

namespace host {

namespace {

constexpr size_t LongestText = 5'000'000;
constexpr std::array<std::string_view, 3> Secrets{"cookies", "uh", "token"};

bool BlankSecrets(JsonValue& value) {
    bool found = false;
    if (value.kind == JsonValue::Kind::List) {
        // The call stands to the right of |=, so it is made for each item even after one was
        // found.
        for (uint32_t i = 0; i < value.size; ++i) found |= BlankSecrets(value.items[i]);
    } else if (value.kind == JsonValue::Kind::Object) {
        for (uint32_t i = 0; i < value.size; ++i) {
            JsonMember& member = value.members[i];
            if (std::ranges::find(Secrets, member.key.Text()) == Secrets.end()) {
                found |= BlankSecrets(member.value);
                continue;
            }
            // The value is replaced whatever its kind, so an object or list under such a key
            // disappears whole. Kind, text and length have to change together: 3 is the length of
            // the dots.
            member.value.kind = JsonValue::Kind::Text;
            member.value.text = "...";
            member.value.size = 3;
            found = true;
        }
    }
    return found;
}

/// The text as it is, unless it is JSON that holds a secret.
std::string Presentable(std::string_view text) {
    // Comes first, so that a huge text is neither searched nor parsed: 5000001 bytes become
    // "(5000001 bytes)".
    if (text.size() > LongestText) return fmt::format("({} bytes)", text.size());
    const auto mentions = [&](std::string_view name) {
        return text.find(fmt::format("\"{}\"", name)) != text.npos;
    };
    // A quick search for the quoted names spares most texts the parsing.
    if (std::ranges::none_of(Secrets, mentions)) return std::string(text);
    const auto document = JsonDocument::Parse(std::string(text));
    // It mentions a name but can't be parsed, so there is no telling which part to blank, and
    // nothing of it is shown.
    if (!document) return "...";
    // A name may also occur as a value, as in {"kind": "token"}. Nothing is blanked then, and the
    // text keeps its own spacing instead of being written anew.
    return BlankSecrets(document->Root()) ? JsonWriter().Value(document->Root()).Take()
                                          : std::string(text);
}

void AddValue(JsonWriter& writer, const HostValue& value) {
    if (const auto* text = std::get_if<std::string>(&value))
        writer.Value(Presentable(*text));
    else if (const auto* number = std::get_if<int>(&value))
        writer.Value(*number);
    else if (const auto* fraction = std::get_if<float>(&value))
        writer.Value(*fraction);
    else if (const auto* flag = std::get_if<bool>(&value))
        writer.Value(*flag);
    else
        writer.Null();
}

/// An open object that says when, and who speaks.
JsonWriter StartLine(const char* from) {
    JsonWriter writer;
    writer.BeginObject().Key("frame").Value(Time::Frame());
    // Raw puts the formatted number in without quotes: 12.3456 becomes 12.346. The object stays
    // open, and the caller has to end it.
    writer.Key("time").Raw(fmt::format("{:.3f}", Time::RealNow())).Key("from").Value(from);
    return writer;
}

}  // namespace

CallLog::CallLog(const std::filesystem::path& file)
    : m_file(std::fopen(file.c_str(), "w"), std::fclose) {
    if (!m_file) {
        throw std::runtime_error(fmt::format("{}: {}", file.string(), std::strerror(errno)));
    }
}

void CallLog::Call(const char* from, std::string_view method,
                   const std::vector<HostValue>& arguments) {
    JsonWriter writer = StartLine(from);
    writer.Key("call").Value(method).Key("args").BeginList();
    for (const HostValue& argument : arguments) AddValue(writer, argument);
    Write(writer.EndList().EndObject().Text());
}

void CallLog::Reply(std::string_view url, int status, std::string_view reply) {
    JsonWriter writer = StartLine("server");
    writer.Key("url").Value(url).Key("status").Value(status);
    // The reply is written as a text, so JSON in it appears escaped within the line.
    Write(writer.Key("reply").Value(Presentable(reply)).EndObject().Text());
}

void CallLog::Sound(std::string_view clip, std::optional<float> volume) {
    JsonWriter writer = StartLine("view");
    // A missing volume means that the clip stops; a volume of 0 is still logged as playing.
    writer.Key(volume ? "plays" : "stops").Value(clip);
    if (volume) writer.Key("volume").Value(*volume);
    Write(writer.EndObject().Text());
}

void CallLog::Write(std::string_view line) {
    const bool written = std::fwrite(line.data(), 1, line.size(), m_file.get()) == line.size() &&
                         std::fputc('\n', m_file.get()) != EOF &&
                         std::fflush(m_file.get()) == 0;  // so that it can be followed live
    // Only the first failure is reported, as the exchange sets the flag on the way. Later lines
    // are still attempted.
    if (!written && !std::exchange(m_failed, true)) {
        Log::Error("the call log is incomplete: {}", std::strerror(errno));
    }
}

}  // namespace host
