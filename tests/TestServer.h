#pragma once

#include <httplib.h>

#include <string>
#include <thread>

/// A web server on the loopback address for the time of a test.
class TestServer {
public:
    httplib::Server server;

    /// Without a final slash.
    std::string Start() {
        server.set_keep_alive_max_count(1);  // stop() would wait for idle connections
        const int port = server.bind_to_any_port("127.0.0.1");
        m_thread = std::thread([this] { server.listen_after_bind(); });
        while (!server.is_running()) std::this_thread::yield();
        return "http://127.0.0.1:" + std::to_string(port);
    }
    ~TestServer() {
        server.stop();
        m_thread.join();
    }

private:
    std::thread m_thread;
};
