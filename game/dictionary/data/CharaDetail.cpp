/*
 * Fills the open player's page from replies and looks up his cards through the seasons.
 * Deserialize takes a whole page; UpdatePlayer afterwards takes over just the records with his
 * profileId.
 */
#include "game/dictionary/data/CharaDetail.h"

#include "game/data/UtilJSON.h"

namespace game::PlayersDictionary {

std::string CardList::Title() const {
    // 901 gives 9 and 1, and the padding makes "2009 season.1" of them.
    return fmt::format("20{:02} season.{}", seasonId / 100, seasonId % 10);
}

void CharaDetail::Deserialize(const JSONElement& element) {
    if (!element) return;
    // A reply without this record leaves the former one standing; the cards are read anew each
    // time.
    if (const auto of = UtilJSON::GetRecord(element, "player"))
        player = UtilJSON::Deserialize<Player>(of);
    if (const auto of = UtilJSON::GetRecord(element, "playerInfo")) {
        playerInfo = UtilJSON::Deserialize<PlayerInfo>(of);
    }
    cardList = UtilJSON::DeserializeMembers<CardList, Card>(element, "cardList");
}

void CharaDetail::UpdatePlayer(const JSONElement& element) {
    for (const Player& each : UtilJSON::DeserializeMembers<Player>(element, "playerList")) {
        // The profileId is the same after the copy, so the second loop still compares with the
        // right player.
        if (each.profileId == player.profileId) player = each;
    }
    for (const auto& each : UtilJSON::DeserializeMembers<PlayerInfo>(element, "playerInfoList")) {
        if (each.profileId == player.profileId) playerInfo = each;
    }
}

int CharaDetail::StateOf(int64_t charaId) const {
    int state = 0;
    for (const CardList& season : cardList) {
        for (const Card& card : season.cards) {
            if (card.charaId == charaId) state = card.state;
        }
    }
    return state;
}

}  // namespace game::PlayersDictionary
