#pragma once

#include <string>

#include "engine/bridge/HostBridge.h"

namespace game {

/// What encrypts play results while the player has no key of his own. The host keeps it.
class AndroidMisc {
public:
    static std::string GetDK() { return engine::HostBridge::CallText("GetDK"); }  // 32 bytes
    static std::string GetDI() { return engine::HostBridge::CallText("GetDI"); }  // 16 bytes
};

}  // namespace game
