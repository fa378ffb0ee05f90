#pragma once

#include <list>
#include <string>
#include <vector>

#include "engine/files/WebRequest.h"

namespace host {

/// Performs the game view's requests at the game server.
class GameServerClient {
public:
    static constexpr double SilentSeconds = 30;  // without a byte: given up

    struct Exchange {
        std::string url;
        int status = 0;     // 0: no answer
        std::string reply;  // as it came
        /// What the view gets: the reply with its `_type` or, when there is none that it could
        /// read, a clear `error`.
        std::string answer;
    };

    /// The base URL ends with a slash.
    GameServerClient(std::string baseUrl, std::string userAgent);

    void SetCookies(std::string cookies) { m_cookies = std::move(cookies); }

    /// An object with `url`, `_type` and `result`.
    void Send(std::string envelope);
    /// The exchanges that ended since the last call.
    std::vector<Exchange> Take();

private:
    struct Running {
        std::string url;
        std::string type;
        engine::WebRequest request;
        int64_t received = 0;
        float silence = 0;  // seconds without a byte, by the game's real clock
    };

    static Exchange Finish(Running& running);

    const std::string m_baseUrl;
    const std::string m_userAgent;
    std::string m_cookies;
    std::list<Running> m_running;
    std::vector<Exchange> m_ended;
};

}  // namespace host
