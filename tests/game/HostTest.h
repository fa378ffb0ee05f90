#pragma once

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

    /// From now on the game server has an empty reply for each request. Requests and other
    /// questions to the host don't count as calls any more.
    void AnswerRequests() { m_answersRequests = true; }

private:
    bool m_answersRequests = false;
    std::string m_calls;
};
