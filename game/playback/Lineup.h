#pragma once

#include <cstdint>
#include <string>
#include <vector>

#include "game/Game.h"
#include "game/app/CardPictures.h"

namespace game::Baseball::Pennant {

struct CharaData {
    FIELDS(id, pv, team, season, uniform, rarityGroup, isBattleHardened)

    operator CardIdentity() const { return {std::to_string(id), std::to_string(season), team, pv}; }

    int64_t id = 0;
    int pv = 0;  // version of the photo
    int team = 0;
    int season = 0;
    std::string uniform;  // the number on the back
    std::string rarityGroup;
    bool isBattleHardened = false;
};

struct Profile {
    FIELDS(id, name, eng, race, bhand, phand, body, form, ptype)

    int id = 0;
    std::string name, eng;
    int race = 0;
    int bhand = 0, phand = 0;
    int body = 0;
    int form = 0;
    std::vector<int> ptype;
};

/// A player of a match that is played back.
struct Lineup {
    FIELDS(id, profile, position, corrected1, corrected2, corrected3, reinforce1, reinforce2,
           reinforce3, rule1, rule2, rule3, applyTeamRule, applySoloRule)

    bool isPitcher() const { return position >= 11 && position <= 13; }
    int GetTotalValue() const { return corrected1 + corrected2 + corrected3; }
    /// Without what rules and reinforcement add.
    int GetBaseValue() const {
        return GetTotalValue() - rule1 - rule2 - rule3 - reinforce1 - reinforce2 - reinforce3;
    }

    int64_t id = 0;
    CharaData charaData;
    Profile profile;
    int position = 0;  // 1 to 9 in the field, 11 to 13 pitchers
    int corrected1 = 0, corrected2 = 0, corrected3 = 0;
    int reinforce1 = 0, reinforce2 = 0, reinforce3 = 0;  // contained in `corrected`, as is `rule`
    int rule1 = 0, rule2 = 0, rule3 = 0;
    int applyTeamRule = 0, applySoloRule = 0;  // 1: a rule of the whole side, of this player
};

}  // namespace game::Baseball::Pennant
