/*
 * Reads a ranking reply into the player's own figures and three lists of players, and builds the
 * picture address of a player's leader card.
 */
#include "game/events/leaguebattle/BrixaSeries_RankingData.h"

#include "game/data/UtilJSON.h"
#include "game/resources/ImageLoadManager.h"

namespace game::BrixaSeries {

std::string PlayerData::GetThumbnailUrl() const {
    const CommonData::LeaderChara& card = leaderChara;
    return ImageLoadManager::I()->GetBigThumbURI(
        {std::to_string(card.id), std::to_string(card.season), card.team, card.pv});
}

void BrixaSeries_RankingData::Deserialize(const JSONElement& reply) {
    // Without "myData" the former figures stay, whereas the three lists are replaced on every
    // call.
    if (const JSONElement mine = reply.getElement("myData")) UtilJSON::Deserialize(myData, mine);
    friends = ListDataDeserialize(reply.getElement("friend"));
    total = ListDataDeserialize(reply.getElement("total"));
    term = ListDataDeserialize(reply.getElement("term"));
}

std::vector<ListData> BrixaSeries_RankingData::ListDataDeserialize(const JSONElement& list) {
    // A missing list ends up here too and counts as empty.
    if (!list.isList()) return {};
    return UtilJSON::DeserializeHierarchyArray<ListData, PlayerData, CommonData::LeaderChara>(list);
}

}  // namespace game::BrixaSeries
