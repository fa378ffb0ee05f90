#pragma once

#include <functional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/bridge/HostBridge.h"
#include "host/CallLog.h"
#include "host/GameServerClient.h"
#include "host/HostMusic.h"
#include "host/HostSettings.h"

namespace host {

/// The application around the game view: opens it with a boot document, answers its calls and
/// performs its requests at the game server.
class HostApplication {
public:
    struct Call {
        std::string method;
        std::vector<engine::HostValue> arguments;

        std::string Text(size_t argument) const;  // empty when it is none
    };
    using Listener = std::function<void(const Call&)>;

    /// The settings' base URLs are those of running servers. The log may be null.
    HostApplication(HostSettings settings, const std::filesystem::path& samples, CallLog* log);
    ~HostApplication();

    /// Hands the view a boot document, as soon as it is ready for one.
    void Open(std::string document);
    /// Calls one of the view's entry points between two frames.
    void Send(std::string_view entryPoint, std::string text);
    /// False for a wrong name, and while the view is starting.
    static bool CanSend(std::string_view entryPoint);
    /// Hands over the replies that arrived. Once before each frame.
    void Deliver();
    /// From now on the log says why the game server can't be reached or read.
    void ExplainFaults() { m_client.explainsFaults = true; }

    /// Hears each call of the view after it was answered.
    void Listen(Listener listener) { m_listeners.push_back(std::move(listener)); }

    /// The page that the view asked for; empty when none is open.
    const std::string& WebView() const { return m_webView; }
    void CloseWebView();

private:
    using Arguments = std::vector<engine::HostValue>;

    engine::HostValue Answer(std::string_view method, const Arguments& arguments);
    std::string SignPlay(const std::string& text) const;
    void RememberCookies(const std::string& document);

    HostSettings m_settings;
    CallLog* m_log;
    GameServerClient m_client;
    HostMusic m_music;
    std::vector<Listener> m_listeners;
    bool m_ready = false;  // the view said that it is
    std::string m_toOpen;  // a boot document that waits for it
    std::string m_webView;
};

}  // namespace host
