#include "host/HostApplication.h"

#include <fmt/format.h>
#include <rapidjson/document.h>

#include <ctime>
#include <unordered_map>

#include "engine/core/Log.h"
#include "host/Cipher.h"

using engine::HostBridge;
using engine::HostValue;
using engine::Log;

namespace host {

namespace {

/// The node that hears the host.
const char* const SceneManager = "SceneManager";

std::string TextOf(const std::vector<HostValue>& arguments, size_t index) {
    const auto* text =
        index < arguments.size() ? std::get_if<std::string>(&arguments[index]) : nullptr;
    return text ? *text : std::string();
}

}  // namespace

HostApplication::HostApplication(HostSettings settings, CallLog* log)
    : m_settings(std::move(settings)),
      m_log(log),
      m_client(m_settings.gameServer, m_settings.userAgent) {
    HostBridge::SetHost([this](std::string_view method, const Arguments& arguments) {
        if (m_log) m_log->ViewCalls(method, arguments);
        HostValue answer = Answer(method, arguments);
        for (const Listener& listener : m_listeners) listener({std::string(method), arguments});
        return answer;
    });
}

HostApplication::~HostApplication() {
    HostBridge::SetHost(nullptr);
}

void HostApplication::Open(std::string document) {
    if (!m_ready) {
        m_toOpen = std::move(document);
        return;
    }
    RememberCookies(document);
    Send("OpenGameView", std::move(document));
}

void HostApplication::Send(std::string_view entryPoint, std::string text) {
    if (m_log) m_log->HostCalls(entryPoint, text);
    HostBridge::Send(SceneManager, std::string(entryPoint), std::move(text));
}

void HostApplication::Deliver() {
    for (GameServerClient::Exchange& exchange : m_client.Take()) {
        if (m_log) m_log->ServerReplies(exchange.url, exchange.status, exchange.reply);
        Send("ReceiveJsonDataFromServer", std::move(exchange.answer));
    }
}

void HostApplication::CloseWebView() {
    if (m_webView.empty()) return;
    m_webView.clear();
    Send("HideWebViewComplete", "");
}

HostValue HostApplication::Answer(std::string_view method, const Arguments& arguments) {
    if (method == "sendJsonDataToServer") {
        m_client.Send(TextOf(arguments, 0));
    } else if (method == "getBaseUrl") {
        return m_settings.gameServer;
    } else if (method == "getImageBaseUrl") {
        return m_settings.imageServer;
    } else if (method == "GetDK") {
        return m_settings.requestKey;
    } else if (method == "GetDI") {
        return m_settings.requestVector;
    } else if (method == "getAnotherString") {
        return SignPlay(TextOf(arguments, 0));
    } else if (method == "onGameInitComplete") {
        m_ready = true;
        if (!m_toOpen.empty()) Open(std::exchange(m_toOpen, {}));
    } else if (method == "consoleLog") {
        Log::Info("{}", TextOf(arguments, 0));
    } else if (method == "showWebViewFromJson" || method == "showWebViewFromJsonNotShowMenu") {
        m_webView = TextOf(arguments, 0);
    } else if (method == "hideWebViewFromJsonNotShowMenu") {
        CloseWebView();
    } else if (method == "getAsset" || method == "playSE" || method == "stopSE") {
        return 0;
    } else if (method == "ProcessKillCommit") {
        return true;
    }
    return {};
}

std::string HostApplication::SignPlay(const std::string& text) const {
    const auto time = std::to_string(std::time(nullptr));
    return fmt::format(R"({{"time":{},"hash":"{}"}})", time,
                       Sign(text + ":" + time, m_settings.digestSecret));
}

/// The player's session at the game server travels in the boot document's cookies.
void HostApplication::RememberCookies(const std::string& text) {
    rapidjson::Document document;
    document.Parse(text.data(), text.size());
    if (!document.IsObject() || !document.HasMember("cookies") || !document["cookies"].IsObject()) {
        return;
    }
    std::string cookies;
    for (const auto& cookie : document["cookies"].GetObject()) {
        if (!cookie.value.IsString()) continue;
        cookies += fmt::format("{}{}={}", cookies.empty() ? "" : "; ", cookie.name.GetString(),
                               cookie.value.GetString());
    }
    const auto isControl = [](unsigned char c) { return c < ' ' || c == 0x7F; };
    if (std::ranges::none_of(cookies, isControl)) m_client.SetCookies(std::move(cookies));
}

}  // namespace host
