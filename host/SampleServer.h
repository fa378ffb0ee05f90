#pragma once

#include <functional>
#include <memory>
#include <mutex>
#include <string>
#include <thread>
#include <vector>

#include "host/GameClock.h"
#include "host/SpoiltReply.h"

namespace httplib {
class Server;
struct Request;
struct Response;
}  // namespace httplib

namespace host {

/// What a sample server does wrong on request, so that the game's answer to it can be played.
struct Fault {
    enum class Kind {
        None,    // takes back the faults of its path
        Down,    // nobody listens; concerns all paths
        Slow,    // answers after SlowSeconds
        Narrow,  // a phone's line whose data is used up, and which drops out now and then
        Cut,     // the connection ends in the middle of the reply
        Stall,   // nothing more comes from the middle of the reply on
        NoJson,  // a web page in place of the reply
        Huge,    // 50 MB
        Status,  // an HTTP error, with a body as frameworks write it
        Spoilt,  // one member of the reply isn't as it should be
    };
    static constexpr double SlowSeconds = 8;
    static constexpr double StallSeconds = 60;  // more than anybody waits

    Kind kind = Kind::None;
    int status = 200;
    std::string path;  // the beginning of those that it concerns; empty: all
    std::string member;
    SpoiltReply::How how = SpoiltReply::How::Missing;

    /// "slow", "cut", "503". "missing", "emptied", "mistyped", "negative", "largest" and "listed"
    /// concern the member that stands behind the path, like "/ajax/quest/top#stage/id", or all.
    /// Throws std::runtime_error that lists the names.
    static Fault Named(std::string_view name, std::string_view path);
};

/// A web server on the loopback address.
class SampleServer {
public:
    struct Request {
        std::string path;  // begins with a slash; without the query
        std::string body;
    };
    struct Reply {
        std::string type;
        std::string body;
        int status = 200;
    };
    static constexpr int Threads = 8;
    /// Called in all of them at once.
    using Answer = std::function<Reply(const Request&)>;

    /// What a view keeps of a server it keeps by the address: the same port each time, if it is
    /// free, lets it find that again.
    SampleServer(Answer answer, GameClock& clock, int usualPort = 0);
    ~SampleServer();

    std::string BaseUrl() const;  // ends with a slash
    void Set(const Fault& fault);

private:
    void Listen(int usualPort = 0);
    void StopListening();
    /// Whether other programs could listen on the port, too, while this one doesn't.
    void SharePort(bool share);
    void Respond(const httplib::Request& request, httplib::Response& response);
    void SendNarrowly(Reply reply, httplib::Response& response);
    void Stall(std::string_view path);
    Fault FaultOf(std::string_view path) const;

    const Answer m_answer;
    GameClock& m_clock;
    int m_port = 0;
    int m_socket = -1;                          // keeps the port while the server is down
    std::unique_ptr<httplib::Server> m_server;  // none while it is down
    std::thread m_thread;
    std::atomic<bool> m_stopping = false;
    mutable std::mutex m_lock;
    std::vector<Fault> m_faults;  // guarded by m_lock; the last one of a path counts
};

}  // namespace host
