#pragma once

#include <cstdint>
#include <string>

#include "game/Game.h"

namespace game {

class JSONElement;

/// The mascot card that adds a bonus.
struct MascotBonusData {
    /// False for a missing key; what was read before it stays.
    bool SetDataByJSON(const JSONElement& json);

    int64_t Id = 0;
    std::string Appear;
    int Team = 0;
    std::string ImageUrl;  // below the image server's folder of its kind
};

}  // namespace game
