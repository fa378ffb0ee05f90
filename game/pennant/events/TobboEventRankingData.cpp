#include "game/pennant/events/TobboEventRankingData.h"

#include "game/data/NumberText.h"
#include "game/data/UtilCommonString.h"
#include "game/data/UtilJSON.h"

namespace game::TobboEvent {

namespace {

std::vector<RankingRewardList> Bands(const JSONElement& element, std::string_view key) {
    std::vector<RankingRewardList> bands;
    const JSONElement list = element.getElement(key);
    if (!list.isList()) return bands;
    for (const JSONElement band : list) bands.emplace_back().Deseialize(band);
    return bands;
}

}  // namespace

std::string User::GetPrefAndName() const {
    const auto id = NumberText::ReadInteger<int>(prefId);
    return id ? fmt::format("{} {}", UtilCommonString::GetPrefName(*id), name) : name;
}

void RankingUserRanking::Deseialize(const JSONElement& element) {
    if (!element) return;
    UtilJSON::Deserialize<RankingUserRanking>(*this, element);
    const JSONElement list = element.getElement("rankingList");
    if (!list.isList()) return;
    rankingList =
        UtilJSON::DeserializeHierarchyArray<RankingUserRankingList, PlayerData, LeaderChara>(list);
}

void GuildRankingList::Deseialize(const JSONElement& element) {
    if (!element) return;
    UtilJSON::Deserialize<GuildRankingList>(*this, element);
    rankingList = UtilJSON::DeserializeMembers<GuildRankingData>(element, "rankingList");
}

void RankingRewardList::Deseialize(const JSONElement& element) {
    if (!element) return;
    UtilJSON::Deserialize<RankingRewardList>(*this, element);
    RewardList = UtilJSON::DeserializeMembers<RankingRewardData>(element, "incentive");
}

void RewardListData::Deseialize(const JSONElement& element) {
    if (!element) return;
    UtilJSON::Deserialize<RewardListData>(*this, element);
    rewards = Bands(element, "rewards");
    loops = Bands(element, "loops");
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
