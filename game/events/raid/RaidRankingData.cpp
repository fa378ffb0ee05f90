/*
 * Reads the event's rankings from a reply and turns them into lines for display.
 * RankingData::Deserialize hands each part of the reply to its own list. Lines is called later and
 * builds fresh rows from what was read, so it changes nothing in the data. Players and leagues end
 * up in the same kind of line, which lets one view show both.
 */
#include "game/events/raid/RaidRankingData.h"

#include "game/app/Debug.h"
#include "game/data/UtilJSON.h"

namespace game::Raid {

void RankingUserRanking::Deseialize(const JSONElement& element) {
    if (!element) return;
    UtilJSON::Deserialize(*this, element);
    const JSONElement rows = element.getElement("rankingList");
    // The plain fields have been updated by now; without a proper list the earlier rows remain
    // beside them.
    if (!rows.isList()) return;
    rankingList =
        UtilJSON::DeserializeHierarchyArray<RankingUserRankingList, PlayerData, LeaderChara>(rows);
}

std::vector<RankingLine> RankingUserRanking::Lines() const {
    std::vector<RankingLine> lines;
    for (const RankingUserRankingList& row : rankingList) {
        RankingLine& line = lines.emplace_back();
        line.point = fmt::format("{}pt", row.point);
        line.rank = row.rank;
        // The mark goes by rank, not by id: with a userRank of 12 the row of rank 12 gets it.
        line.isMe = row.rank == userRank;
        // Points, rank and mark are set before this, so a row without a player still appears, with
        // its other texts empty.
        if (!row.user) continue;
        line.picture = row.user->GetThumbnailUrl();
        line.team = row.user->team;
        line.name = row.user->name;
        line.level = fmt::format("Lv.{}", row.user->lv);
    }
    return lines;
}

void GuildRankingList::Deseialize(const JSONElement& element) {
    if (!element) return;
    UtilJSON::Deserialize(*this, element);
    rankingList = UtilJSON::DeserializeMembers<GuildRankingData>(element, "rankingList");
}

std::vector<RankingLine> GuildRankingList::Lines() const {
    std::vector<RankingLine> lines;
    for (const GuildRankingData& league : rankingList) {
        // Leagues fill neither team nor level; those keep the defaults of RankingLine.
        lines.push_back({.picture = league.emblemImgPath,
                         .name = league.name,
                         .point = fmt::format("{}pt", league.point),
                         .rank = league.rank,
                         .isMe = league.rank == guildRank});
    }
    return lines;
}

void RankingData::Deserialize(const JSONElement& element) {
    if (const JSONElement mine = element.getElement("myRecord")) {
        UtilJSON::DeserializeHierarchy<RankingMyData, PlayerData, LeaderChara>(myRecord, mine);
    } else {
        Debug::LogWarning("RankingData: the reply has no myRecord");
    }
    // A ranking that the reply lacks arrives as an empty element, and Deseialize returns before it
    // touches the old one.
    userRanking.Deseialize(element.getElement("userRanking"));
    topUserRanking.Deseialize(element.getElement("topUserRanking"));
    guildGroupRanking.Deseialize(element.getElement("guildGroupRanking"));
    topGuildRanking.Deseialize(element.getElement("topGuildRanking"));
    guildRanking.Deseialize(element.getElement("guildRanking"));
    rankingRewards.Deseialize(element.getElement("rankingRewards"));
    pointRewards.Deseialize(element.getElement("pointRewards"));
}

}  // namespace game::Raid
