#include "host/GameServerClient.h"

#include <curl/curl.h>
#include <fmt/format.h>
#include <rapidjson/document.h>
#include <rapidjson/stringbuffer.h>
#include <rapidjson/writer.h>

#include <memory>

namespace host {

namespace {

using rapidjson::Document;

size_t Append(char* bytes, size_t, size_t count, void* text) {
    auto& reply = *static_cast<std::string*>(text);
    if (reply.size() + count > GameServerClient::LongestReply) return 0;
    reply.append(bytes, count);
    return count;
}

/// Ends the transfer when the program does.
int EndEarly(void* stopping, curl_off_t, curl_off_t, curl_off_t, curl_off_t) {
    return *static_cast<const std::atomic<bool>*>(stopping);
}

std::string ToText(const rapidjson::Value& value) {
    rapidjson::StringBuffer buffer;
    rapidjson::Writer writer(buffer);
    value.Accept(writer);
    return {buffer.GetString(), buffer.GetSize()};
}

std::string ErrorReply(const std::string& type, const std::string& message) {
    Document reply(rapidjson::kObjectType);
    auto& memory = reply.GetAllocator();
    reply.AddMember("_type", rapidjson::Value(type.c_str(), memory), memory);
    reply.AddMember("error", rapidjson::Value(message.c_str(), memory), memory);
    return ToText(reply);
}

/// The reply with the request's `_type`, if it has none. Empty when it isn't a JSON object.
std::string WithType(const std::string& reply, const std::string& type) {
    Document document;
    document.Parse(reply.data(), reply.size());
    if (document.HasParseError() || !document.IsObject()) return {};
    if (document.HasMember("_type")) return reply;
    const std::string member = "{\"_type\":\"" + type + (document.ObjectEmpty() ? "\"" : "\",");
    return member + reply.substr(reply.find('{') + 1);
}

std::string Explain(CURLcode problem) {
    switch (problem) {
        case CURLE_COULDNT_CONNECT:
        case CURLE_COULDNT_RESOLVE_HOST:
            return "サーバーに接続できませんでした。\n通信環境をご確認ください。";
        case CURLE_OPERATION_TIMEDOUT:
            return "サーバーから応答がありませんでした。\nしばらくしてからお試しください。";
        case CURLE_WRITE_ERROR:
            return "サーバーの応答が大きすぎます。";
        default:
            return "通信が途中で切れました。\n通信環境をご確認ください。";
    }
}

}  // namespace

GameServerClient::GameServerClient(std::string baseUrl, std::string userAgent)
    : m_baseUrl(std::move(baseUrl)), m_userAgent(std::move(userAgent)) {
    static const CURLcode ready = curl_global_init(CURL_GLOBAL_DEFAULT);
    if (ready != CURLE_OK) throw std::runtime_error("libcurl doesn't start");
    m_thread = std::thread([this] { Work(); });
}

GameServerClient::~GameServerClient() {
    {
        const std::lock_guard guard(m_lock);
        m_stopping = true;
    }
    m_wake.notify_all();
    m_thread.join();
}

void GameServerClient::SetCookies(std::string cookies) {
    const std::lock_guard guard(m_lock);
    m_cookies = std::move(cookies);
}

void GameServerClient::Send(std::string envelope) {
    {
        const std::lock_guard guard(m_lock);
        m_waiting.push_back(std::move(envelope));
    }
    m_wake.notify_all();
}

std::vector<GameServerClient::Exchange> GameServerClient::Take() {
    const std::lock_guard guard(m_lock);
    return std::exchange(m_ended, {});
}

bool GameServerClient::Working() const {
    const std::lock_guard guard(m_lock);
    return m_working || !m_waiting.empty();
}

void GameServerClient::Work() {
    std::unique_lock guard(m_lock);
    while (true) {
        m_wake.wait(guard, [this] { return m_stopping || !m_waiting.empty(); });
        if (m_stopping) return;
        const std::string envelope = std::move(m_waiting.front());
        const std::string cookies = m_cookies;
        m_waiting.pop_front();
        m_working = true;
        guard.unlock();
        Exchange exchange = Perform(envelope, cookies);
        guard.lock();
        m_working = false;
        m_ended.push_back(std::move(exchange));
    }
}

GameServerClient::Exchange GameServerClient::Perform(const std::string& envelope,
                                                     const std::string& cookies) const {
    Exchange exchange;
    Document request;
    request.Parse(envelope.data(), envelope.size());
    if (!request.IsObject() || !request.HasMember("url") || !request["url"].IsString() ||
        !request.HasMember("_type") || !request["_type"].IsString() ||
        !request.HasMember("result")) {
        exchange.answer = ErrorReply("-1", "送信データが正しくありません。");
        return exchange;
    }
    const std::string type = request["_type"].GetString();
    std::string_view path = request["url"].GetString();
    if (path.starts_with('/')) path.remove_prefix(1);  // the base URL ends with a slash
    exchange.url = m_baseUrl + std::string(path);
    const std::string body = ToText(request["result"]);

    const std::unique_ptr<CURL, void (*)(CURL*)> curl(curl_easy_init(), curl_easy_cleanup);
    const std::unique_ptr<curl_slist, void (*)(curl_slist*)> headers(
        curl_slist_append(nullptr, "Content-Type: application/json"), curl_slist_free_all);
    const auto set = [&](CURLoption option, auto value) {
        curl_easy_setopt(curl.get(), option, value);
    };
    set(CURLOPT_URL, exchange.url.c_str());
    set(CURLOPT_PROTOCOLS_STR, "http,https");
    set(CURLOPT_USERAGENT, m_userAgent.c_str());
    set(CURLOPT_HTTPHEADER, headers.get());
    if (!cookies.empty()) set(CURLOPT_COOKIE, cookies.c_str());
    set(CURLOPT_POSTFIELDS, body.c_str());
    set(CURLOPT_POSTFIELDSIZE, static_cast<long>(body.size()));
    set(CURLOPT_ACCEPT_ENCODING, "");
    set(CURLOPT_CONNECTTIMEOUT, ConnectSeconds);
    set(CURLOPT_LOW_SPEED_LIMIT, 1L);
    set(CURLOPT_LOW_SPEED_TIME, SilentSeconds);
    set(CURLOPT_NOSIGNAL, 1L);
    set(CURLOPT_WRITEFUNCTION, &Append);
    set(CURLOPT_WRITEDATA, static_cast<void*>(&exchange.reply));
    set(CURLOPT_NOPROGRESS, 0L);
    set(CURLOPT_XFERINFOFUNCTION, &EndEarly);
    set(CURLOPT_XFERINFODATA, static_cast<const void*>(&m_stopping));
    const CURLcode problem = curl_easy_perform(curl.get());
    long status = 0;
    curl_easy_getinfo(curl.get(), CURLINFO_RESPONSE_CODE, &status);
    exchange.status = static_cast<int>(status);

    if (problem != CURLE_OK) {
        exchange.answer = ErrorReply(type, Explain(problem));
        return exchange;
    }
    exchange.answer = WithType(exchange.reply, type);
    if (exchange.answer.empty()) {
        exchange.answer = ErrorReply(
            type, status == 200 ? "サーバーの応答を読み取れませんでした。"
                                : fmt::format("サーバーでエラーが発生しました。({})", status));
    }
    return exchange;
}

}  // namespace host
