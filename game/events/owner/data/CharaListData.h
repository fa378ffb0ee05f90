#pragma once

#include "game/events/owner/data/CharaData.h"

namespace game::Management {

/// The players of the last reply that listed some, the team as the server has it, and what the last
/// request for one player's details told.
struct CharaListData {
    FIELDS(totalCapa, changeAfterTotalCapa, requestedSalary, offeringRateList,
           hasSignedSameProfileIdPlayer)

    /// A list with the team.
    void Deserialize(const JSONElement& reply);
    /// The same after a change that isn't finished: the stored team stays, and a reply without
    /// players leaves them.
    void UpdateCharaListData(const JSONElement& reply);
    void DeserializeCharaDetailData(const JSONElement& reply);
    void DeserializeChangeAfterTotalCapa(const JSONElement& reply);
    /// How all were before a game or a week of rest, and how they are now.
    void DeserializeResultChara(const JSONElement& reply);

    CharaList GetBatterData() const;
    CharaList GetPitcherData() const;
    CharaList GetSubMemberData() const;  // who has no place in the team
    /// As he is now; null when he isn't there.
    Chara FindAfter(int64_t charaId) const;

    CharaList players;
    CharaList afterPlayers;
    int totalCapa = 0;
    int changeAfterTotalCapa = 0;  // while the team is being changed; 0: the reply didn't say
    LineupMap LineupOrder;
    PositionMap PositionOrder;
    CharaList Bench;

    // Of the player whose details were asked for

    Dugout::Chara charaDetailData;
    int64_t requestedSalary = 0;
    std::vector<int> offeringRateList;          // in percent of that
    bool hasSignedSameProfileIdPlayer = false;  // he is in the team already, on another card
};

}  // namespace game::Management
