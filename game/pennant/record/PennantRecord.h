#pragma once

#include <cstdint>
#include <string>
#include <vector>

#include "game/pennant/PennantUserData.h"

namespace game {

class JSONElement;

/// The player's latest matches.
struct PennantRecord {
    using UserSummary = Baseball::Pennant::UserSummary;
    struct RecordParts {
        FIELDS(battleStatusId, targetUserSummary, targetLeaderThumbPath, score, targetScore, result,
               point, revenge)

        int battleStatusId = 0;
        UserSummary targetUserSummary;      // the opponent
        std::string targetLeaderThumbPath;  // on the image server
        int score = 0, targetScore = 0;
        int result = 0;  // 0: lost
        int point = 0;   // race points, below 0 when lost
        int revenge = 0;
    };

    void Deserialize(const JSONElement& json);
    void Reset() { *this = {}; }

    std::vector<RecordParts> home, visitor;  // of the race
    std::vector<RecordParts> free;
};

}  // namespace game
