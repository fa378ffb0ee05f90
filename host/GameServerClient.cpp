#include "host/GameServerClient.h"

#include <fmt/format.h>

#include <algorithm>

#include "engine/core/Time.h"
#include "engine/data/Json.h"

using namespace engine;

namespace host {

namespace {

std::string ErrorReply(std::string_view type, std::string_view message, bool wasSent) {
    JsonWriter writer;
    writer.BeginObject().Key("_type").Value(type).Key("error").Value(message);
    if (wasSent) writer.Key("noAnswer").Value(true);  // the server may have done what it was asked
    return writer.EndObject().Take();
}

/// The reply with the request's `_type`, if it has none. Empty when it isn't a JSON object.
std::string WithType(const std::string& reply, std::string_view type) {
    const auto document = JsonDocument::Parse(reply);
    if (!document || document->Root().kind != JsonValue::Kind::Object) return {};
    if (document->Root().Find("_type")) return reply;
    const std::string_view end = document->Root().size == 0 ? "" : ",";
    return fmt::format("{{\"_type\":\"{}\"{}", type, end) + reply.substr(reply.find('{') + 1);
}

}  // namespace

GameServerClient::GameServerClient(std::string baseUrl, std::string userAgent)
    : m_baseUrl(std::move(baseUrl)), m_userAgent(std::move(userAgent)) {}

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
    WebRequest::Options options{.method = WebRequest::Method::Post, .mostSilence = 0};
    options.headers = {{"Content-Type", "application/json"}, {"User-Agent", m_userAgent}};
    if (!m_cookies.empty()) options.headers.emplace_back("Cookie", m_cookies);
    options.body = JsonWriter().Value(*result).Take();
    const std::string whole = m_baseUrl + std::string(path);
    m_running.push_back({whole, std::string(type->Text()), WebRequest(whole, std::move(options))});
}

std::vector<GameServerClient::Exchange> GameServerClient::Take() {
    for (auto running = m_running.begin(); running != m_running.end();) {
        const int64_t received = running->request.Received();
        // A phone that sleeps hears nothing: its sleep doesn't count.
        running->silence += std::min(Time::RealDelta(), 1.0f);
        if (std::exchange(running->received, received) != received) running->silence = 0;
        const bool silent = running->silence > SilentSeconds;
        if (!running->request.Done() && !silent) {
            ++running;
            continue;
        }
        m_ended.push_back(Finish(*running));
        running = m_running.erase(running);
    }
    return std::exchange(m_ended, {});
}

GameServerClient::Exchange GameServerClient::Finish(Running& running) {
    const WebRequest& request = running.request;
    Exchange exchange{.url = running.url, .status = request.Status(), .reply = request.Bytes()};
    const bool isWhole = request.Done() && (!request.Failed() || exchange.status >= 400);
    if (isWhole) exchange.answer = WithType(exchange.reply, running.type);
    if (!exchange.answer.empty()) return exchange;

    std::string problem;
    if (!request.Done())
        problem = "サーバーから応答がありませんでした。\nしばらくしてからお試しください。";
    else if (exchange.status == 0)
        problem = "サーバーに接続できませんでした。\n通信環境をご確認ください。";
    else if (exchange.status >= 400)
        problem = fmt::format("サーバーでエラーが発生しました。({})", exchange.status);
    else if (request.Failed())
        problem = "通信が途中で切れました。\n通信環境をご確認ください。";
    else
        problem = "サーバーの応答を読み取れませんでした。";
    exchange.answer = ErrorReply(running.type, problem, true);
    return exchange;
}

}  // namespace host
