/*
 * Holds one player's master data, with defaults for what isn't filled in. It converts to a
 * CardIdentity, as an owned Member does, so code that takes an identity works with both.
 */
#pragma once

#include <map>
#include <string>

#include "game/app/CardPictures.h"
#include "game/cards/data/CharaPosition.h"
#include "game/cards/data/CharaRole.h"
#include "game/data/JSONDeserializer.h"

namespace game {

/// A player as master data, whether or not somebody owns his card.
struct CharaModel : DataModelBase {
    // Values follow from the order, C = 0 to KWM = 8; one put in between shifts those after it.
    enum RarityGroup : int { C = 0, CPLUS, B, RA, A, S, SS, HKR, KWM };

    // The season goes in as text, 1401 as "1401", in the order Member uses as well: card, season,
    // team, photo.
    operator CardIdentity() const { return {Id, std::to_string(SeasonId), TeamId, PhotoVersion}; }

    std::string Id;
    int ProfileId = 0;
    std::string Name;
    int Rarity = 1;  // MemberParam::Rarity
    RarityGroup RarityGroupId = C;
    std::string UniformNo = "00";
    int SeasonId = 1401;
    int MaxLevel = 1;
    int TeamId = 9;
    int Cost = 1;
    int Price = 1;
    CharaPosition::PositionId MainPosition = CharaPosition::FIRST;
    int Ability = 0;
    std::string AbilityName;
    std::string IsUnsubscribed;
    int MaxParam1 = 1, MaxParam2 = 1, MaxParam3 = 1;
    int PhotoVersion = 1;
    CharaRole::RoleId Role = CharaRole::BATTER;
    std::map<CharaPosition::PositionId, CharaPosition::LikeGrade> Positions;
    std::map<int, CharaPosition::LikeGrade> Lineups;  // by the place in the batting order
    bool IsTimeSlip = false;
    bool IsMascot = false;
    bool IsOB = false;
};

}  // namespace game
