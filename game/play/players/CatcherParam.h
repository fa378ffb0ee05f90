#pragma once

#include <cstdint>
#include <string>
#include <vector>

#include "engine/core/Fields.h"

namespace game {

class JSONElement;

/// A catcher as the pitching games' replies send him.
struct CatcherParam {
    struct Character {
        int64_t id = 0;
        std::string name;
        int rarity = 0;
        int season = 0;
        int team = 0;
        std::string uniform;

        FIELDS(id, name, rarity, season, team, uniform)
    };
    struct Profile {
        int body = 0;
        int form = 0;
        std::string name;
        int phand = 0;
        std::vector<int> ptype;
        int race = 0;  // see PitcherParam::RaceType

        FIELDS(body, form, name, phand, ptype, race)
    };

    /// What the element lacks stays as it is.
    void Deserialize(const JSONElement& element);

    Character chara;
    Profile prof;

    FIELDS(chara, prof)
};

}  // namespace game
