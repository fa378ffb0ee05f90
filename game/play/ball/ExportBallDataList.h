#pragma once

#include <string>
#include <vector>

#include "game/play/ball/PitchingParam.h"

namespace game {

/// Writes tuned pitches as a table, to look through outside the game.
class ExportBallDataList {
public:
    static constexpr const char* Path =
        "Assets/Works/old/Batting/Scripts/Pitcher/BallDataList.tsv";  // below the working folder

    /// Replaces the file. Throws when that fails.
    static void Export(const std::vector<PitchingParam>& list);
    static std::string GenerateStringByVector3(Vec3 vector);  // "1,2.5,0"
    static std::string GenerateStringByList(const std::vector<float>& list);
};

}  // namespace game
