/*
 * Fills the event's ranking data from one reply and builds the text for a player's prefecture and
 * name. RankingData hands the nested elements to the lists' own readers. These leave their data as
 * it was when their element is missing, so the caller needn't test for it.
 */
#include "game/pennant/events/TobboEventRankingData.h"

#include "game/data/NumberText.h"
#include "game/data/UtilCommonString.h"
#include "game/data/UtilJSON.h"

namespace game::TobboEvent {

std::string User::GetPrefAndName() const {
    const auto id = NumberText::ReadInteger<int>(prefId);
    // If the text in prefId can't be read as a number, the name stands alone.
    if (!id) return name;
    return fmt::format("{} {}", UtilCommonString::GetPrefName(*id), name);
}

void RankingUserRanking::Deseialize(const JSONElement& element) {
    if (!element) return;
    UtilJSON::Deserialize<RankingUserRanking>(*this, element);
    const JSONElement list = element.getElement("rankingList");
    // The plain fields are already read here; without a proper list the old entries stay.
    if (!list.isList()) return;
    rankingList =
        UtilJSON::DeserializeHierarchyArray<RankingUserRankingList, PlayerData, LeaderChara>(list);
}

void GuildRankingList::Deseialize(const JSONElement& element) {
    if (!element) return;
    UtilJSON::Deserialize<GuildRankingList>(*this, element);
    rankingList = UtilJSON::DeserializeMembers<GuildRankingData>(element, "rankingList");
}

void RankingData::Deserialize(const JSONElement& element) {
    if (const JSONElement mine = element.getElement("myRecord")) {
        UtilJSON::DeserializeHierarchy<RankingMyData, User, LeaderChara>(myRecord, mine);
    }
    guildGroupRanking.Deseialize(element.getElement("guildGroupRanking"));
    topGuildRanking.Deseialize(element.getElement("topGuildRanking"));
    guildRanking.Deseialize(element.getElement("guildRanking"));
    rankingRewards.Deseialize(element.getElement("rankingRewards"));
}

}  // namespace game::TobboEvent
