#pragma once

#include <functional>
#include <map>
#include <string>

#include "engine/bridge/HostBridge.h"
#include "tests/TestWorld.h"

/// A world inside an application that notes what the game view calls, and answers what a test set.
class HostTest : public WorldTest {
protected:
    HostTest();
    ~HostTest() override;

    /// The calls since the last time, a line each, like `openGameViewComplete(Quest)`. Lines for
    /// the host's console don't count.
    std::string TakeCalls();

    std::map<std::string, engine::HostValue> answers;  // by method

    /// The reply to a request like "/ajax/item/use". Empty: none comes.
    using GameServer =
        std::function<std::string(const std::string& path, const std::string& arguments)>;
    /// From now on there is a game server, whose replies come in the next frame. Requests and other
    /// questions to the host don't count as calls any more.
    void AnswerRequests(GameServer server = [](auto&, auto&) { return "{}"; }) {
        m_server = std::move(server);
    }

private:
    void AnswerRequest(const std::string& envelope);

    GameServer m_server;
    std::string m_calls;
};
