#pragma once

#include <list>
#include <memory>
#include <string>
#include <vector>

#include "engine/files/WebRequest.h"
#include "host/SessionCookies.h"

namespace host {

/// Performs the game view's requests at the game server.
class GameServerClient {
public:
    struct Exchange {
        std::string url;
        int status = 0;     // 0: no answer
        std::string reply;  // as it came
        /// What the view gets: the reply with its `_type` or, for an HTTP error and for what it
        /// couldn't read, a clear `error`.
        std::string answer;
    };

    /// The base URL ends with a slash.
    GameServerClient(std::string baseUrl, std::string userAgent);

    /// Names and values: the player's session. The same ones again keep what the server has
    /// renewed.
    void SetCookies(engine::WebRequest::Pairs cookies);

    /// An object with `url`, `_type` and `result`.
    void Send(std::string envelope);
    /// The exchanges that ended since the last call.
    std::vector<Exchange> Take();

    /// Logs why the server can't be reached or read: the player isn't told.
    bool explainsFaults = false;

private:
    struct Running {
        std::string url;
        std::string type;
        engine::WebRequest request;
        std::shared_ptr<SessionCookies> cookies;  // a late answer doesn't touch the next player's
    };

    Exchange Finish(Running& running) const;

    const std::string m_baseUrl;
    const std::string m_userAgent;
    engine::WebRequest::Pairs m_givenCookies;
    std::shared_ptr<SessionCookies> m_cookies = std::make_shared<SessionCookies>();
    std::list<Running> m_running;
    std::vector<Exchange> m_ended;
};

}  // namespace host
