#pragma once

#include <string>
#include <vector>

#include "game/Game.h"

namespace game::Dugout {

struct CharaData;

struct RarityRankAndBonus {
    FIELDS(rarityRank, bonus)

    int rarityRank = 0;
    int bonus = 0;  // percent
};

/// Cards of a group make the whole team stronger.
struct DugoutTeamBonusData {
    FIELDS(key, maxRate, maxCount, rates)

    int CalcCharaTeamBonus(const CharaData& card) const;

    std::string key;   // cards of the group have it in their teamBonusList
    int maxRate = 0;   // percent, at most
    int maxCount = 0;  // of cards that count, the best
    std::vector<RarityRankAndBonus> rates;
};

}  // namespace game::Dugout
