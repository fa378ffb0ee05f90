#pragma once

#include <string>
#include <vector>

#include "game/Game.h"

namespace game {
class JSONElement;
}

namespace game::Dugout {

/// Something that a card can learn and forget.
struct SubAbility {
    FIELDS(id, full, effectText, triggerText, name, star, type, learnable)

    int id = 0;
    std::string full, effectText, triggerText, name;
    int star = 0;
    int type = 0;
    int learnable = 0;
};

struct SubAbilityListData {
    FIELDS(ver)

    void Deserialize(const JSONElement& reply);

    std::string ver;
    std::vector<SubAbility> subAbilityList;
};

/// An item that teaches a sub ability.
struct SubAbilityMagazine {
    FIELDS(id, name, cnt, desc, gold, orderBy)

    int id = 0;
    std::string name;
    int cnt = 0;  // the player has so many
    std::string desc, gold, orderBy;
};

struct SubAbilityMagazineData {
    FIELDS(ver)

    void Deserialize(const JSONElement& reply);

    std::string ver;
    std::vector<SubAbilityMagazine> subAbilityMagazines;
};

}  // namespace game::Dugout
