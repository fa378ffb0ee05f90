#pragma once

#include <cstdint>
#include <string>
#include <vector>

#include "game/Game.h"

namespace game {
class JSONElement;
}

namespace game::Dugout {

/// What a team can do because of who plays in it.
struct TeamAbility {
    FIELDS(id, name, effectText, minProbability, description, active, isNew)

    int GetStarCount() const { return minProbability < 30 ? 1 : minProbability < 70 ? 2 : 3; }

    int id = 0;
    std::string name, effectText;
    int minProbability = 0;
    std::string description;
    bool active = false, isNew = false;
};

/// A sub ability that cards of the team have in effect, and how many of them.
struct ActiveSubAbilityData {
    FIELDS(id, name, description, trigger, star, activeCount, upCount, downCount)

    int id = 0;
    std::string name, description, trigger;
    int star = 0;
    int activeCount = 0;
    int upCount = 0, downCount = 0;  // by a change that isn't saved yet
};

/// What a change of the order would do.
struct OrderChangeData {
    FIELDS(totalCapa, totalCost, downAbilities, upAbilities)

    void Deserialize(const JSONElement& object);

    int64_t totalCapa = 0;
    int totalCost = 0;
    std::vector<TeamAbility> downAbilities, upAbilities;
};

}  // namespace game::Dugout
