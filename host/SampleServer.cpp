#include "host/SampleServer.h"

#include <fmt/format.h>
#include <httplib.h>
#include <unistd.h>

#include <algorithm>
#include <array>
#include <charconv>
#include <stdexcept>

namespace host {

namespace {

constexpr size_t HugeBytes = 50'000'000;

constexpr std::array<std::pair<std::string_view, Fault::Kind>, 8> FaultNames{{
    {"none", Fault::Kind::None},
    {"down", Fault::Kind::Down},
    {"slow", Fault::Kind::Slow},
    {"narrow", Fault::Kind::Narrow},
    {"cut", Fault::Kind::Cut},
    {"stall", Fault::Kind::Stall},
    {"nojson", Fault::Kind::NoJson},
    {"huge", Fault::Kind::Huge},
}};

constexpr std::array<std::pair<std::string_view, SpoiltReply::How>, 6> SpoilNames{{
    {"missing", SpoiltReply::How::Missing},
    {"emptied", SpoiltReply::How::Emptied},
    {"mistyped", SpoiltReply::How::Mistyped},
    {"negative", SpoiltReply::How::Negative},
    {"largest", SpoiltReply::How::Largest},
    {"listed", SpoiltReply::How::Listed},
}};

/// The same reply with a long member in front.
std::string Inflate(const std::string& body) {
    const size_t brace = body.find('{');
    if (brace == body.npos) return body + std::string(HugeBytes, ' ');
    const bool empty = body.find_first_not_of(" \t\r\n", brace + 1) == body.find('}');
    return body.substr(0, brace + 1) + "\"padding\":\"" + std::string(HugeBytes, '*') +
           (empty ? "\"" : "\",") + body.substr(brace + 1);
}

/// To be bound by its number: the system takes back a port that it chose itself as soon as nobody
/// listens on it.
int FindFreePort() {
    const int probe = socket(AF_INET, SOCK_STREAM, 0);
    sockaddr_in address{};
    address.sin_family = AF_INET;
    address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
    socklen_t size = sizeof address;
    bind(probe, reinterpret_cast<sockaddr*>(&address), size);
    getsockname(probe, reinterpret_cast<sockaddr*>(&address), &size);
    close(probe);
    return ntohs(address.sin_port);
}

/// Promises all of the body, sends the first half and then does `end`.
void SendHalf(const SampleServer::Reply& reply, httplib::Response& response,
              std::function<void()> end) {
    const size_t half = reply.body.size() / 2;
    response.set_content_provider(reply.body.size() + 1, reply.type,
                                  [body = reply.body.substr(0, half), end = std::move(end)](
                                      size_t offset, size_t, httplib::DataSink& sink) {
                                      if (offset == 0 && !body.empty())
                                          return sink.write(body.data(), body.size());
                                      end();
                                      return false;
                                  });
}

}  // namespace

Fault Fault::Named(std::string_view name, std::string_view path) {
    Fault fault;
    fault.path = path;
    if (!path.empty() && !path.starts_with('/')) fault.path.insert(0, 1, '/');
    const auto spoils =
        std::ranges::find(SpoilNames, name, [](auto& entry) { return entry.first; });
    if (spoils != SpoilNames.end()) {
        const size_t mark = fault.path.find('#');
        if (mark == path.npos) {
            throw std::runtime_error(fmt::format(
                "fault {} needs a path with a member, like /ajax/quest/top#stage/id", name));
        }
        fault.kind = Kind::Spoilt;
        fault.how = spoils->second;
        fault.member = fault.path.substr(mark + 1);
        fault.path.resize(mark);
        return fault;
    }
    const auto known = std::ranges::find(FaultNames, name, [](auto& entry) { return entry.first; });
    if (known != FaultNames.end()) {
        fault.kind = known->second;
        return fault;
    }
    const auto read = std::from_chars(name.data(), name.data() + name.size(), fault.status);
    if (read.ptr != name.data() + name.size() || fault.status < 400 || fault.status > 599) {
        throw std::runtime_error(fmt::format(
            "no fault \"{}\": none, down, slow, narrow, cut, stall, nojson, huge, missing, "
            "emptied, mistyped, negative, largest, listed or an HTTP error from 400 on",
            name));
    }
    fault.kind = Kind::Status;
    return fault;
}

SampleServer::SampleServer(Answer answer, GameClock& clock, int usualPort)
    : m_answer(std::move(answer)), m_clock(clock) {
    Listen(usualPort);
}

SampleServer::~SampleServer() {
    StopListening();
    close(m_socket);
}

std::string SampleServer::BaseUrl() const {
    return fmt::format("http://127.0.0.1:{}/", m_port);
}

void SampleServer::Listen(int usualPort) {
    if (m_server) return;
    m_server = std::make_unique<httplib::Server>();
    m_server->new_task_queue = [] { return new httplib::ThreadPool(Threads); };
    // An idle connection would hold one of the few threads for seconds.
    m_server->set_keep_alive_max_count(1);
    m_server->set_tcp_nodelay(true);
    // The library's own options would let two programs listen on one port, each to half of it.
    const auto bound = std::make_shared<int>(-1);
    m_server->set_socket_options([bound](socket_t socket) {
        const int yes = 1;
        setsockopt(socket, SOL_SOCKET, SO_REUSEADDR, &yes, sizeof yes);
        if (*bound >= 0) close(*bound);  // another port was tried before
        *bound = dup(socket);
    });
    SharePort(true);  // with the new socket
    const auto respond = [this](const httplib::Request& request, httplib::Response& response) {
        Respond(request, response);
    };
    m_server->Get(".*", respond);
    m_server->Post(".*", respond);
    if (m_port == 0 && usualPort != 0 && m_server->bind_to_port("127.0.0.1", usualPort))
        m_port = usualPort;
    else if (m_port != 0 && !m_server->bind_to_port("127.0.0.1", m_port))
        m_port = -1;
    for (int attempt = 0; m_port == 0 && attempt < 10; ++attempt) {
        const int port = FindFreePort();
        m_server->stop();  // newer versions of the library give up after the first failure
        if (m_server->bind_to_port("127.0.0.1", port)) m_port = port;
    }
    if (m_port <= 0) {
        m_server.reset();
        throw std::runtime_error("the sample server finds no free port on 127.0.0.1");
    }
    if (m_socket >= 0) close(m_socket);
    m_socket = *bound;
    // The library lets five clients queue; a scene asks for more pictures at once, and the system
    // makes those who don't fit in wait a second.
    listen(m_socket, SOMAXCONN);
    m_thread = std::thread([server = m_server.get()] { server->listen_after_bind(); });
    while (!m_server->is_running()) std::this_thread::yield();
}

void SampleServer::StopListening() {
    if (!m_server) return;
    SharePort(false);
    m_stopping = true;
    m_clock.Wake();
    m_server->stop();
    m_thread.join();
    m_stopping = false;
    m_server.reset();
}

void SampleServer::SharePort(bool share) {
    const int value = share;
    if (m_socket >= 0) setsockopt(m_socket, SOL_SOCKET, SO_REUSEADDR, &value, sizeof value);
}

void SampleServer::Set(const Fault& fault) {
    if (fault.kind == Fault::Kind::Down) {
        StopListening();
        return;
    }
    {
        const std::lock_guard guard(m_lock);
        std::erase_if(m_faults, [&](const Fault& old) { return old.path.starts_with(fault.path); });
        if (fault.kind != Fault::Kind::None) m_faults.push_back(fault);
    }
    Listen();
}

/// Real servers pack their replies, and have photographs in place of drawings: both are some two
/// fifths as large as ours.
void SampleServer::SendNarrowly(Reply reply, httplib::Response& response) {
    constexpr double FirstByte = 0.4;  // seconds
    const size_t size = reply.body.size();
    response.set_content_provider(
        size, reply.type,
        [this, body = std::move(reply.body), came = m_clock.Now() + FirstByte](
            size_t offset, size_t left, httplib::DataSink& sink) mutable {
            const size_t piece = std::min<size_t>(left, 4000);  // then it's another one's turn
            came = m_clock.Transfer(piece * 2 / 5, came, m_stopping);
            return sink.write(body.data() + offset, piece);
        });
}

/// As long as the fault lasts, or somebody may still wait.
void SampleServer::Stall(std::string_view path) {
    constexpr double Step = 0.5;
    for (double slept = 0; slept < Fault::StallSeconds && !m_stopping; slept += Step) {
        if (FaultOf(path).kind != Fault::Kind::Stall) return;
        m_clock.Sleep(Step, m_stopping);
    }
}

Fault SampleServer::FaultOf(std::string_view path) const {
    const std::lock_guard guard(m_lock);
    const auto found = std::find_if(m_faults.rbegin(), m_faults.rend(), [&](const Fault& fault) {
        return path.starts_with(fault.path);
    });
    return found == m_faults.rend() ? Fault{} : *found;
}

void SampleServer::Respond(const httplib::Request& request, httplib::Response& response) {
    const Fault fault = FaultOf(request.path);
    if (fault.kind == Fault::Kind::Slow) m_clock.Sleep(Fault::SlowSeconds, m_stopping);
    if (fault.kind == Fault::Kind::Status) {
        response.status = fault.status;
        return response.set_content(R"({"message": "Server Error"})", "application/json");
    }
    Reply reply = m_answer({request.path, request.body});
    response.status = reply.status;
    if (fault.kind == Fault::Kind::NoJson) {
        reply = {"text/html", "<html><body>メンテナンス中です。</body></html>"};
    } else if (fault.kind == Fault::Kind::Huge) {
        reply.body = Inflate(reply.body);
    } else if (fault.kind == Fault::Kind::Spoilt) {
        reply.body = SpoiltReply::Make(reply.body, fault.member, fault.how);
    } else if (fault.kind == Fault::Kind::Narrow && !reply.body.empty()) {
        return SendNarrowly(std::move(reply), response);
    } else if (fault.kind == Fault::Kind::Cut) {
        return SendHalf(reply, response, [] {});
    } else if (fault.kind == Fault::Kind::Stall) {
        return SendHalf(reply, response, [this, path = request.path] { Stall(path); });
    }
    response.set_content(reply.body, reply.type);
}

}  // namespace host
