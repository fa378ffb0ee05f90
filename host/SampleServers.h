#pragma once

#include <algorithm>
#include <filesystem>
#include <string>

#include "host/GameClock.h"
#include "host/HostSettings.h"
#include "host/SampleImages.h"
#include "host/SampleReplies.h"
#include "host/SampleServer.h"

namespace host {

/// The game server and the image server of this machine.
class SampleServers {
public:
    SampleServers(const std::filesystem::path& samples, const HostSettings& settings);

    /// The settings with these servers where they name none.
    HostSettings Complete(HostSettings settings) const;

    /// Paths below /ajax, and no path at all, mean the game server. "none" without a path ends all
    /// faults of both, and "narrow" is a line for both.
    void SetFault(const std::string& name, const std::string& path);
    /// What the game server has reported as a mistake since the last time; empty: nothing. After a
    /// fault that changes what a reply says, the game may rightly send what it was told.
    std::string TakeMistake();
    /// Whether one of so many exchanges will end without the game going on.
    bool AreBusy(int exchanges) const {
        return clock.Sleepers() < std::min(exchanges, SampleServer::Threads);
    }
    const SampleImages& Images() const { return m_images; }
    SampleReplies& Replies() { return m_replies; }

    GameClock clock;

private:
    SampleReplies m_replies;
    SampleImages m_images;
    SampleServer m_game, m_image;
    bool m_hasLied = false;
};

}  // namespace host
