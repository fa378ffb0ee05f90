#include "host/GameServerClient.h"

#include <fmt/format.h>
#include <rapidjson/error/en.h>
#include <rapidjson/reader.h>
#include <re2/re2.h>

#include <algorithm>

#include "engine/core/Log.h"
#include "engine/data/Json.h"

using namespace engine;

namespace host {

namespace {

constexpr float MostSilence = 30;  // seconds without an answer

/// Of HTTP. A redirect that leads nowhere is one, too.
bool IsError(int status) {
    return status >= 300;
}

/// Not a refusal, whatever the text: the server has failed, or hasn't looked at the request, since
/// it wants a session, or has too much to do.
bool IsNoAnswer(int status) {
    constexpr int Unauthorized = 401, RequestTimeout = 408, TooManyRequests = 429;
    return status >= 500 || status == Unauthorized || status == RequestTimeout ||
           status == TooManyRequests;
}

/// The server's part of an address.
std::string_view ServerOf(std::string_view url) {
    const size_t name = url.find("://");
    return name == url.npos ? url : url.substr(0, url.find('/', name + 3));
}

std::string ErrorReply(std::string_view type, std::string_view message, bool noAnswer) {
    JsonWriter writer;
    writer.BeginObject().Key("_type").Value(type).Key("error").Value(message);
    if (noAnswer) writer.Key("noAnswer").Value(true);
    return writer.EndObject().Take();
}

/// What an HTTP error has for the player. Frameworks describe theirs in the same members, but in
/// English: {"message": "Server Error"}, {"error": "Internal Server Error"}.
std::string_view TextForPlayer(const JsonValue& reply, int status) {
    for (const std::string_view key : {"error", "errorMsg", "failedMsg", "message"}) {
        const JsonValue* value = reply.Find(key);
        if (!value || value->kind != JsonValue::Kind::Text) continue;
        const std::string_view text = value->Text();
        const bool isJapanese = std::ranges::any_of(text, [](char c) { return (c & 0x80) != 0; });
        if (isJapanese || (key == "error" && status < 500)) return text;
    }
    return {};
}

/// Whether the server wants the player to be elsewhere, such as at a page about its maintenance.
bool LeadsAway(const JsonValue& reply) {
    const JsonValue* error = reply.Find("error");
    const JsonValue* target = reply.Find("appResult");
    // To the game view an empty text is an error, too.
    const bool hasError = error && (error->kind == JsonValue::Kind::Text || !error->IsNone());
    return target && target->kind == JsonValue::Kind::Object && !hasError;
}

/// The reply with the request's `_type`, if it has none. Empty when it isn't a JSON object, or is
/// an HTTP error that has nothing for the player.
std::string ReadReply(std::string reply, std::string_view type, int status) {
    const bool isDoneSilently = reply.empty() && !IsError(status);
    if (isDoneSilently) reply = "{}";
    reply.erase(0, reply.find_first_of("{["));  // a notice, or a byte order mark
    const auto document = JsonDocument::Parse(reply);
    if (!document) return {};
    const JsonValue& root = document->Root();
    const bool isEmptyList = root.kind == JsonValue::Kind::List && root.size == 0;
    if (isEmptyList) reply = "{}";  // some servers write it so
    if (!isEmptyList && root.kind != JsonValue::Kind::Object) return {};
    if (IsError(status) && !LeadsAway(root)) {
        const std::string_view text = TextForPlayer(root, status);
        return text.empty() ? "" : ErrorReply(type, text, IsNoAnswer(status));
    }
    if (root.Find("_type")) return reply;
    const std::string_view end = root.size == 0 ? "" : ",";
    return fmt::format("{{\"_type\":\"{}\"{}", type, end) + reply.substr(reply.find('{') + 1);
}

/// The address without what may be secret: a password, keys.
std::string Presentable(std::string url) {
    url.resize(std::min(url.find('?'), url.size()));
    static const RE2 user("://[^/]*@");
    RE2::Replace(&url, user, "://");
    return url;
}

/// What keeps a text from being a reply.
std::string FindMistake(const std::string& reply) {
    const size_t begin = std::min(reply.find_first_of("{["), reply.size());
    rapidjson::StringStream stream(reply.c_str() + begin);
    rapidjson::BaseReaderHandler<> nobody;
    constexpr unsigned flags =
        rapidjson::kParseIterativeFlag | rapidjson::kParseNumbersAsStringsFlag;
    const rapidjson::ParseResult result = rapidjson::Reader().Parse<flags>(stream, nobody);
    if (!result.IsError() || begin == reply.size()) return "the reply is no JSON object";
    return fmt::format("the reply is no JSON: after {} bytes: {}", begin + result.Offset(),
                       rapidjson::GetParseError_En(result.Code()));
}

}  // namespace

GameServerClient::GameServerClient(std::string baseUrl, std::string userAgent)
    : m_baseUrl(std::move(baseUrl)), m_userAgent(std::move(userAgent)) {}

void GameServerClient::SetCookies(WebRequest::Pairs cookies) {
    if (cookies == m_givenCookies) return;
    m_givenCookies = std::move(cookies);
    m_cookies = std::make_shared<SessionCookies>();
    for (const auto& [name, value] : m_givenCookies) m_cookies->Set(name, value);
}

void GameServerClient::Send(std::string envelope) {
    const auto document = JsonDocument::Parse(std::move(envelope));
    const auto member = [&](const char* name) -> const JsonValue* {
        const bool isObject = document && document->Root().kind == JsonValue::Kind::Object;
        return isObject ? document->Root().Find(name) : nullptr;
    };
    const JsonValue* url = member("url");
    const JsonValue* type = member("_type");
    const JsonValue* result = member("result");
    if (!url || url->kind != JsonValue::Kind::Text || !type ||
        type->kind != JsonValue::Kind::Text || !result) {
        m_ended.push_back({.answer = ErrorReply("-1", "送信データが正しくありません。", false)});
        return;
    }
    std::string_view path = url->Text();
    if (path.starts_with('/')) path.remove_prefix(1);
    WebRequest::Options options{.method = WebRequest::Method::Post, .mostSilence = MostSilence};
    options.headers = {{"Content-Type", "application/json"}, {"User-Agent", m_userAgent}};
    if (const std::string cookies = m_cookies->Text(); !cookies.empty()) {
        options.headers.emplace_back("Cookie", cookies);
    }
    options.body = JsonWriter().Value(*result).Take();
    const std::string whole = m_baseUrl + std::string(path);
    m_running.push_back(
        {whole, std::string(type->Text()), WebRequest(whole, std::move(options)), m_cookies});
}

std::vector<GameServerClient::Exchange> GameServerClient::Take() {
    for (auto running = m_running.begin(); running != m_running.end();) {
        if (!running->request.Done()) {
            ++running;
            continue;
        }
        m_ended.push_back(Finish(*running));
        running = m_running.erase(running);
    }
    return std::exchange(m_ended, {});
}

GameServerClient::Exchange GameServerClient::Finish(Running& running) const {
    const WebRequest& request = running.request;
    Exchange exchange{.url = running.url, .status = request.Status(), .reply = request.Bytes()};
    if (ServerOf(request.Address()) == ServerOf(running.url)) {
        const std::string sentAt = request.Header("Date");
        for (const std::string& cookie : request.Headers("Set-Cookie")) {
            running.cookies->Renew(cookie, sentAt);
        }
    }
    const bool isWhole = !request.Failed() || IsError(exchange.status);
    if (isWhole) exchange.answer = ReadReply(exchange.reply, running.type, exchange.status);
    if (!exchange.answer.empty()) return exchange;
    if (explainsFaults) {
        Log::Warning("{}: {}", Presentable(running.url),
                     request.Failed() ? request.Error() : FindMistake(exchange.reply));
    }

    std::string problem;
    if (request.FellSilent())
        problem = "サーバーから応答がありませんでした。\nしばらくしてからお試しください。";
    else if (exchange.status == 0)
        problem = "サーバーに接続できませんでした。\n通信環境をご確認ください。";
    else if (IsError(exchange.status))
        problem = fmt::format("サーバーでエラーが発生しました。({})", exchange.status);
    else if (request.Failed())
        problem = "通信が途中で切れました。\n通信環境をご確認ください。";
    else
        problem = "サーバーの応答を読み取れませんでした。";
    exchange.answer = ErrorReply(running.type, problem, true);
    return exchange;
}

}  // namespace host
