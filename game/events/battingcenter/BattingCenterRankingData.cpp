/*
 * Reads a ranking reply into four lists and turns a list into lines for display. Deserialize comes
 * first, because LinesOf needs the UserId it reads to mark the player's own line.
 */
#include "game/events/battingcenter/BattingCenterRankingData.h"

#include "game/data/NumberText.h"
#include "game/data/UtilJSON.h"

namespace game::BattingCenter {

void BattingCenterRankingData::Deserialize(const JSONElement& reply) {
    UtilJSON::GetLong(UserId, "userId", reply);
    if (const JSONElement my = reply.getElement("myData")) myData.Deserialize(my);
    const JSONElement ranking = reply.getElement("ranking");
    // Without a ranking part the earlier lists and flags stay as they were.
    if (!ranking) return;
    const auto read = [](std::vector<RankingItemData>& items, const JSONElement& of,
                         const char* key) {
        const JSONElement list = of.getElement(key);
        items = list.isList() ? UtilJSON::DeserializeArray<RankingItemData>(list)
                              : std::vector<RankingItemData>();
        // Tells whether a list came at all, so an empty one still counts as present.
        return list.isList();
    };
    const JSONElement points = ranking.getElement("point");
    read(totalRanking, points, "totalRanking");
    read(dailyRanking, points, "dailyRanking");
    const JSONElement rates = ranking.getElement("clearRate");
    const bool hasFriend = read(friendRanking, rates, "friendRanking");
    const bool isJoinLeague = read(leagueRanking, rates, "leagueRanking");
    for (auto* items : {&friendRanking, &leagueRanking}) {
        for (RankingItemData& item : *items) {
            // Rates are text and are rewritten in the common number format; text that cannot be
            // read as a number stays unchanged.
            if (const auto rate = NumberText::ReadReal(item.point)) {
                item.point = NumberText::Write(static_cast<float>(*rate));
            }
        }
    }
    // Leaves both flags at their last values when the reply has no clearRate part.
    if (!rates) return;
    HasFriend = hasFriend;
    IsJoinLeague = isJoinLeague;
}

std::vector<RankingLine> BattingCenterRankingData::LinesOf(
    const std::vector<RankingItemData>& items, const char* unit) const {
    std::vector<RankingLine> lines;
    for (const RankingItemData& item : items) {
        lines.push_back({.picture = item.leaderImage,
                         .team = item.team,
                         .name = item.name,
                         .level = fmt::format("Lv.{}", item.level),
                         .point = item.point + unit,
                         .rank = item.rank,
                         .isMe = item.userId == UserId});
    }
    return lines;
}

}  // namespace game::BattingCenter
