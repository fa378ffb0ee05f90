/*
 * Reads the server's replies about the challenge world into their structures and builds some texts
 * from them. UtilJSON fills the members named in FIELDS, while those whose absence has a meaning,
 * such as eventInfo or guildMemberProgress, are handled one by one. League lists and rankings go
 * through the same ReadRows, as a ranking row is a league row with more fields.
 */
#include "game/events/challengeworld/EventWorldData.h"

#include "game/data/NumberText.h"
#include "game/data/UtilCommonString.h"
#include "game/data/UtilJSON.h"

namespace game::EventWorld {

namespace {

// A missing key gives an empty optional, which a caller can tell from a list without entries.
std::optional<RankingIncentive> ReadIncentives(const JSONElement& element, std::string_view key) {
    if (!element.ContainsKey(key)) return {};
    return UtilJSON::DeserializeMembers<RankingIncentiveData>(element, key);
}

// User and Leader are named along with the row because they are nested in it. A missing element
// gives no rows.
template <class Row>
std::vector<Row> ReadRows(const JSONElement& element, std::string_view key) {
    const JSONElement rows = element.getElement(key);
    if (!rows) return {};
    return UtilJSON::DeserializeHierarchyArray<Row, LeagueList::User, LeagueList::Leader>(rows);
}

}  // namespace

void TopData::Deserialize(const JSONElement& element) {
    if (!element.isObject()) return;
    UtilJSON::Deserialize<TopData, CommonData::MenuData, MyRanking, IncentiveBox>(*this, element);
    // The user is not among the FIELDS of TopData, so it has to be read separately.
    if (const auto me = element.getElement("user")) user.Deserialize(me);
    // Only an object makes an EventInfo. Otherwise a fresh TopData keeps none, which means that
    // the event is over.
    const auto world = element.getElement("challengeWorld");
    if (world.isObject()) eventInfo.emplace(world);
    totalRankingIncentives = ReadIncentives(element, "totalPresentRankingIncentives");
    onceRankingIncentives = ReadIncentives(element, "oncePresentRankingIncentives");
}

std::string GetDialogMessage(const std::vector<std::string>& lines) {
    return fmt::format("{}", fmt::join(lines, "\n"));
}

void Lottery::Deserialize(const JSONElement& element) {
    if (!element) return;
    UtilJSON::Deserialize<Lottery, LotteryIncentive, IncentiveBox, LotteryDialog>(*this, element);
}

// Season 2016, team 3, id 42 and pv 1 give img/thumb/2016/03/42.jpg?p=1.
std::string LeagueList::ThumbnailUrl() const {
    const Leader& leader = user.leaderChara;
    return fmt::format("img/thumb/{}/{:02}/{}.jpg?p={}", leader.season, leader.team, leader.id,
                       leader.pv);
}

std::string LeagueList::GetPrefAndName() const {
    const auto area = NumberText::ReadInteger<int>(user.prefId);
    // The prefecture comes as text; if it is no number, the name stands alone.
    if (!area) return user.name;
    return fmt::format("{} {}", UtilCommonString::GetPrefName(*area), user.name);
}

void League::Deserialize(const JSONElement& element) {
    UtilJSON::GetInt(isLeagueMember, "isLeagueMember", element);
    // Cleared first, so that a reply without progress does not keep the rows of an earlier one.
    guildMemberProgress.reset();
    if (UtilJSON::HasValue(element, "guildMemberProgress")) {
        guildMemberProgress = ReadRows<LeagueList>(element, "guildMemberProgress");
    }
}

void Ranking::Deserialize(const JSONElement& element) {
    rankingList = ReadRows<RankingData>(element, "rankingList");
}

}  // namespace game::EventWorld
