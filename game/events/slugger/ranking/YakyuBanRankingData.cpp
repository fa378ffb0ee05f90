/*
 * Turns the ranking replies into structs and a ranking state into request arguments. UtilJSON
 * fills the plain fields; the nested parts are read one by one, so that an absent one becomes an
 * empty optional or list, apart from the two keys the detail reply must have.
 */
#include "game/events/slugger/ranking/YakyuBanRankingData.h"

#include "game/data/UtilJSON.h"
#include "game/ui/rankings/RankRewards.h"

namespace game {

namespace {

RankingSummary ReadSummary(const JSONElement& json, std::string_view key) {
    const JSONElement found = json.getElement(key);
    // A missing element and one without entries both mean that there is no row.
    if (!found || found.getCount() == 0) return std::nullopt;
    CommonData::RankingSummaryData summary;
    summary.Deserialize(found);
    return summary;
}

YakyuBanRankingDetailData::Rows ReadRows(const JSONElement& json, std::string_view key) {
    YakyuBanRankingDetailData::Rows rows;
    const JSONElement list = json.getElement(key);
    if (!list) return rows;
    for (const JSONElement row : list) rows.emplace_back().Deserialize(row);
    return rows;
}

}  // namespace

YakyuBanRankingTopData YakyuBanRankingTopData::Deserialize(const JSONElement& json) {
    auto data = UtilJSON::Deserialize<YakyuBanRankingTopData>(json);
    data.daily = ReadSummary(json, "daily");
    data.total = ReadSummary(json, "total");
    const JSONElement worlds = json.getElement("worlds");
    if (!worlds) return data;
    for (const JSONElement item : worlds) {
        // A world without a summary is still added, so the list keeps the reply's order and
        // length.
        auto& world = data.worlds.emplace_back();
        UtilJSON::GetInt(world.worldId, "worldId", item);
        UtilJSON::GetInt(world.teamId, "teamId", item);
        world.rankData = ReadSummary(item, "rankingSummary");
    }
    return data;
}

YakyuBanRankingDetailData YakyuBanRankingDetailData::Deserialize(const JSONElement& json) {
    auto data = UtilJSON::Deserialize<YakyuBanRankingDetailData>(json);
    if (!json.ContainsKey("myRanking"))
        throw std::runtime_error("the ranking has no \"myRanking\"");
    if (!json.getElement("neighbor")) throw std::runtime_error("the ranking has no \"neighbor\"");
    data.self = ReadSummary(json, "myRanking").value_or(CommonData::RankingSummaryData());
    // The views read self.user without a null check, so a blank user has to stand here.
    if (!data.self.user) data.self.user = std::make_shared<CommonData::UserSummary>();
    data.neighbor = ReadRows(json, "neighbor");
    // Unlike "neighbor", these two may be missing: their lists are then empty.
    data.top = ReadRows(json, "top");
    data.guild = ReadRows(json, "guild");
    // Whether this is set decides between three and four tabs in the detail view.
    if (const JSONElement rewards = UtilJSON::GetRecord(json, "rankingRewards")) {
        data.rankingRewards.emplace().rewards = ReadRankRewards(rewards);
    }
    return data;
}

DBRequest::Args DBRequestYakyuBanRankingDetail::ArgsOf(const YakyuBanRankingState& state) {
    // The type is the number of the state, such as "1" for MYBEST; reordering the enum would
    // change the request.
    Args args{{"type", std::to_string(static_cast<int>(state.State))}};
    if (state.State == YAKYUBAN_RANKING_STATE::RANKING_BY_BASEBALLTEAM) {
        args["worldId"] = state.WorldId;
    }
    return args;
}

}  // namespace game
