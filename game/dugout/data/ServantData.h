#pragma once

#include <array>
#include <string>

#include "game/Game.h"
#include "game/app/CardPictures.h"

namespace game::Dugout {

/// The kinds of support slots on a card.
ENUM(ServantType, RA = 1, PLAYER, HERO_INTERVIEW, PRIZE, COACHING)
/// Those of players, in the order in which a card gets them.
constexpr std::array SERVANT_SLOTS = {ServantType::RA, ServantType::PLAYER, ServantType::PRIZE,
                                      ServantType::COACHING};

/// A support slot, with the card that is set in it.
struct ServantData {
    FIELDS(ucId, cId, season, team, addP1, addP2, addP3, pv, cost, abId, mainPos, lv, type,
           addBonusP1, addBonusP2, addBonusP3, addBBBonusP1, addBBBonusP2, addBBBonusP3)

    bool IsSetup() const { return !ucId.empty(); }
    bool Ability() const { return abId != 0; }
    ServantType SlotType() const { return ServantType(type); }
    std::string GetThumbnailUrl() const;

    operator CardIdentity() const { return {cId, std::to_string(season), team, pv}; }

    std::string ucId;  // the owned card; empty in an empty slot
    std::string cId;   // its master card
    int season = 0, team = 0;
    int addP1 = 0, addP2 = 0, addP3 = 0;
    int pv = 0;
    int cost = 0;
    int abId = 0;  // ability, or 0
    int mainPos = 0;
    int lv = 0;
    int type = 0;  // ServantType
    int addBonusP1 = 0, addBonusP2 = 0, addBonusP3 = 0;
    int addBBBonusP1 = 0, addBBBonusP2 = 0, addBBBonusP3 = 0;  // to what other support cards add
};

}  // namespace game::Dugout
