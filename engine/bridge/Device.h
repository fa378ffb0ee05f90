#pragma once

#include <string>

namespace engine {

/// What the game asks the device itself for, not the application around it.
class Device {
public:
    /// The player's first language, like "ja"; empty when the device doesn't tell.
    static std::string Language();
    static bool CanVibrate();
    static void Vibrate();  // once, for half a second
};

}  // namespace engine
