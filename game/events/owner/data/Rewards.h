#pragma once

#include <cstdint>
#include <string>
#include <vector>

#include "game/Game.h"
#include "game/data/JSONElement.h"

namespace game::Management {

/// A reward.
struct Incentive {
    FIELDS(type, id, text, count, imgPath)

    std::string GetThumbnailUrl() const;  // empty without a picture

    int type = 0;
    int id = 0;
    std::string text;
    int count = 0;
    std::string imgPath;  // on the image server
};

/// What the player gets when he has earned so much.
struct IncentiveList {
    FIELDS(type, eventMIId, requiredPoint, loopIndex, band, incentives)

    int type = 0;
    int64_t eventMIId = 0;
    int64_t requiredPoint = 0;
    int loopIndex = 0;
    std::vector<int> band;
    std::vector<Incentive> incentives;
};

/// Those of a list that the reply may lack; entries without a reward are left out.
std::vector<IncentiveList> ReadIncentives(const JSONElement& reply, const char* key);

}  // namespace game::Management
