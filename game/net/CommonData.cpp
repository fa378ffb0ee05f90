/*
 * Turns the JSON records shared by many replies into structs, and derives from them what screens
 * show. Stamina and cost are not counted by a timer: Recovered works them out from the last
 * reading and the clock whenever they are asked for. Most readers leave old values alone when
 * their part of the reply is missing, so one record can be fed by several replies. The club order
 * is static and shared by the whole game.
 */
#include "game/net/CommonData.h"

#include <algorithm>
#include <cstdlib>

#include "game/data/NumberText.h"
#include "game/data/UtilJSON.h"

namespace game::CommonData {

namespace {

/// Points that come back with time. `since` is when there were none, by the server's clock; below
/// 1: unknown. It counts, unless the phone's clock differs: then `points` do, from `readAt` on.
int Recovered(int points, int64_t readAt, int since, int most) {
    constexpr int64_t period = User::REFRESH_SEC, far = 15 * 60;
    // The moment at which there would have been no points, had the last one arrived just at the
    // reading.
    const int64_t byPoints = readAt - points * period;
    const int64_t late = since - byPoints;
    // For example, 5 points read at 10000 give byPoints 9400. A since of 9430 is 30 late and would
    // count only 570 / 120 = 4 points, so byPoints is used and gives 5.
    const bool isSecondsBehind = late > 0 && late < period;  // enough to lack a point
    const bool isOtherClock = isSecondsBehind || std::abs(late) > far;
    const int64_t start = since < 1 || isOtherClock ? byPoints : since;
    const int64_t now = std::max(Date::Now(), readAt);  // the clock may have been set back since
    const int64_t recovered = (now - start) / period;
    // Whole periods only, capped at `most`; a start that lies ahead of the clock gives 0 and not a
    // negative count.
    return static_cast<int>(std::max<int64_t>(0, std::min<int64_t>(recovered, most)));
}

/// Below that key: a record for each item of a list. Anything else has none.
std::vector<RankingRewardList> ReadRewards(const JSONElement& element, std::string_view key) {
    std::vector<RankingRewardList> rewards;
    for (const JSONElement item : element.getElement(key)) rewards.emplace_back().Deseialize(item);
    return rewards;
}

}  // namespace

void User::Deserialize(const JSONElement& element) {
    if (!element) return;
    bonusInfo.clear();
    // Must come before the reading, as it needs the old time and limits. Line by line: 10 points
    // read 240 seconds ago become 12, and without this the new realtimeAtDeserialize would lose
    // those two when a reply lacks them.
    act = stamina();  // a reply may lack them
    atk = cost();
    UtilJSON::Deserialize(*this, element);
    realtimeAtDeserialize = Date::Now();
}

int User::stamina() const {
    return Recovered(act, realtimeAtDeserialize, refActSec, maxAct);
}

int User::cost() const {
    return Recovered(atk, realtimeAtDeserialize, refAtkSec, maxAtk);
}

void Item::Limit() {
    constexpr int most = 1'000'000'000;
    for (int* count : {&potionCount, &potionLightCount}) *count = std::clamp(*count, 0, most);
}

std::string EventData::GetHeaderTextureUrl() const {
    return headerTextureUrl;
}

std::string EventData::GetTextureUrl() const {
    return textureUrl;
}

std::string ExpItemBonusInfo::Rate() const {
    // A rate of 0.5 stays 0.5 for EXP_UP and becomes 50 for the other types.
    return NumberText::Write(GetExpItemType() == ExpItemBonusType::EXP_UP ? rate : rate * 100);
}

std::string IncentiveData::GetText(TEXTTYPE type) const {
    const std::string sentence =
        text + (type == TEXTTYPE::PRESENT ? "がプレゼントされました。" : "を獲得しました。");
    return addText.empty() ? sentence : sentence + "\n" + addText;
}

std::string IncentiveData::GetImgUrl() const {
    return imgUrl;
}

std::string LeaderChara::GetThumbnailUrl() const {
    // The team is padded to two digits, 7 to 07. The version changes the address, so a new photo
    // isn't taken for the old one.
    return fmt::format("img/thumb/{}/{:02}/{}.jpg?p={}", season, team, id, pv);
}

void UserSummary::Deserialize(const JSONElement& element) {
    UtilJSON::GetLong(id, "id", element);
    UtilJSON::GetString(name, "name", element);
    UtilJSON::GetInt(prefectureId, "prefId", element);
    UtilJSON::GetInt(level, "lv", element);
    UtilJSON::GetInt(teamId, "team", element);
    if (const JSONElement card = UtilJSON::GetRecord(element, "leaderChara")) {
        leader = std::make_shared<LeaderChara>(UtilJSON::Deserialize<LeaderChara>(card));
    }
}

void RankingData::Deserialize(const JSONElement& element) {
    UtilJSON::Deserialize(*this, element);
}

void RankingSummaryData::Deserialize(const JSONElement& element) {
    const auto read = [&](const char* key, auto& record) {
        const JSONElement part = element.getElement(key);
        // An empty record counts as a missing one, and the half read earlier stays.
        if (!part || part.getCount() == 0) return;
        record = std::make_shared<std::remove_cvref_t<decltype(*record)>>();
        record->Deserialize(part);
    };
    read("ranking", ranking);
    read("userSummary", user);
}

void RankingRewardList::Deseialize(const JSONElement& element) {
    if (!element) return;
    UtilJSON::Deserialize(*this, element);
    RewardList.clear();
    const JSONElement incentive = element.getElement("incentive");
    // The server may send a list or a single reward; the single one becomes a list of one.
    if (incentive.isList())
        UtilJSON::DeserializeArray(RewardList, incentive);
    else if (incentive)
        RewardList.push_back(UtilJSON::Deserialize<RankingRewardData>(incentive));
}

std::string RankingRewardList::LoopCount() const {
    // The count starts at 0, while players see the first loop reward as 1.
    return "ループ\n報酬" + std::to_string(count + 1);
}

void RewardListData::Deseialize(const JSONElement& element) {
    if (!element) return;
    UtilJSON::Deserialize(*this, element);
    rewards = ReadRewards(element, "rewards");
    loops = ReadRewards(element, "loops");
}

void ResourceVersions::Deserialize(const JSONElement& element) {
    versions.clear();
    const JSONElement list = element.getElement("versions");
    if (list.isList()) UtilJSON::DeserializeArray(versions, list);
}

void TeamRanking::Deserialize(const JSONElement& element) {
    const JSONElement order = element.getElement("teamListOrderRank");
    // A shorter list is ignored and the former order stays, so GetTeamId keeps an entry for each
    // place from 0 to 11.
    if (!order.isList() || order.getCount() < 12) return;  // screens show all twelve
    m_lstOrderRanking.clear();
    for (int i = 0; i < order.getCount(); ++i) m_lstOrderRanking.push_back(order.getValueInt(i));
}

int TeamRanking::GetRanking(int teamId) {
    const auto found = std::ranges::find(m_lstOrderRanking, teamId);
    // In the initial order club 9 has index 3 and so rank 4. GetTeamId takes the index, not this
    // rank.
    return found == m_lstOrderRanking.end()
               ? 0
               : static_cast<int>(found - m_lstOrderRanking.begin()) + 1;
}

int TeamRanking::GetTeamId(int place) {
    // A place outside the list, a negative one too, throws std::out_of_range.
    return m_lstOrderRanking.at(static_cast<size_t>(place));
}

}  // namespace game::CommonData
