#pragma once

#include <filesystem>
#include <string>

#include "engine/core/Fields.h"

namespace host {

/// What the host application knows and the game view doesn't: host.xml in the samples folder.
struct HostSettings {
    FIELDS(gameServer, imageServer, userAgent, requestKey, requestVector, digestSecret)

    // Base URLs with a final slash. Empty: the sample servers.
    std::string gameServer;
    std::string imageServer;

    std::string userAgent;  // names this application and its version to the game server

    std::string requestKey;     // encrypts play results while the player has no key: 32 bytes
    std::string requestVector;  // 16 bytes
    std::string digestSecret;   // signs play results

    /// Throws std::runtime_error when the file is missing or holds a mistake.
    static HostSettings Load(const std::filesystem::path& samples);
};

}  // namespace host
