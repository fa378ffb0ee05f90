#pragma once

#include <cstdio>
#include <filesystem>
#include <memory>
#include <optional>
#include <string_view>
#include <vector>

#include "engine/bridge/HostBridge.h"

namespace host {

/// What view, host and game server said to each other, and which sounds the view played, in order:
/// one JSON object a line.
/// Keys, hashes and cookies in it are blanked.
class CallLog {
public:
    /// Throws std::runtime_error when the file can't be written.
    explicit CallLog(const std::filesystem::path& file);

    /// From "view" or "host".
    void Call(const char* from, std::string_view method,
              const std::vector<engine::HostValue>& arguments);
    void Reply(std::string_view url, int status, std::string_view reply);  // of the game server

    /// One starts at that volume, or stops.
    void Sound(std::string_view clip, std::optional<float> volume);

private:
    void Write(std::string_view line);

    std::unique_ptr<std::FILE, int (*)(std::FILE*)> m_file;
    bool m_failed = false;
};

}  // namespace host
