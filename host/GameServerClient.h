#pragma once

#include <atomic>
#include <condition_variable>
#include <deque>
#include <mutex>
#include <string>
#include <thread>
#include <vector>

namespace host {

/// Performs the game view's requests at the game server, one after the other, in a thread of its
/// own.
class GameServerClient {
public:
    static constexpr long ConnectSeconds = 10;
    static constexpr long SilentSeconds = 30;            // without a byte
    static constexpr size_t LongestReply = 200'000'000;  // bytes

    struct Exchange {
        std::string url;
        int status = 0;     // 0: no answer
        std::string reply;  // as it came
        /// What the view gets: the reply with its `_type` or, when there is none that it could
        /// read, a clear `error`.
        std::string answer;
    };

    GameServerClient(std::string baseUrl, std::string userAgent);
    ~GameServerClient();

    const std::string& BaseUrl() const { return m_baseUrl; }
    void SetCookies(std::string cookies);

    /// An object with `url`, `_type` and `result`.
    void Send(std::string envelope);
    /// The exchanges that ended since the last call.
    std::vector<Exchange> Take();
    /// True from Send until the exchange has ended.
    bool Working() const;

private:
    void Work();
    Exchange Perform(const std::string& envelope, const std::string& cookies) const;

    const std::string m_baseUrl;
    const std::string m_userAgent;

    mutable std::mutex m_lock;  // guards what follows
    std::condition_variable m_wake;
    std::string m_cookies;
    std::deque<std::string> m_waiting;
    std::vector<Exchange> m_ended;
    bool m_working = false;
    std::atomic<bool> m_stopping = false;
    std::thread m_thread;  // last: uses the others
};

}  // namespace host
