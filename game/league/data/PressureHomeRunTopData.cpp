/*
 * Reads the event's top data from replies and gathers the batting history over several pages.
 * Deserialize takes a whole reply and passes its plays to DeserializeBattingHistory, which merges
 * them into the held ones. The held plays stay sorted by userPHHId, and the merge relies on that.
 * The reward methods answer from what was read last.
 */
#include "game/league/data/PressureHomeRunTopData.h"

#include <algorithm>

#include "game/data/UtilJSON.h"

namespace game::League {

void PressureHomeRunEventData::Deserialize(const JSONElement& element) {
    UtilJSON::Deserialize(*this, element);
}

std::vector<PressureHomeRunBattingHistory> PressureHomeRunBattingHistory::DeserializeList(
    const JSONElement& reply) {
    std::vector<PressureHomeRunBattingHistory> plays;
    const JSONElement list = reply.getElement("battingHistories");
    // A reply without the list gives an empty result, and empty elements are passed over.
    if (!list) return plays;
    for (const JSONElement element : list) {
        if (!element) continue;
        plays.push_back(UtilJSON::Deserialize<PressureHomeRunBattingHistory, UserInfo>(element));
    }
    return plays;
}

std::vector<PressureHomeRunReward> PressureHomeRunReward::DeserializeList(
    const JSONElement& reply) {
    std::vector<PressureHomeRunReward> rewards;
    const JSONElement list = reply.getElement("rewards");
    if (!list) return rewards;
    for (const JSONElement element : list) {
        if (!element) continue;
        rewards.push_back(UtilJSON::Deserialize<PressureHomeRunReward>(element));
    }
    return rewards;
}

void PressureHomeRunTopData::Deserialize(const JSONElement& reply) {
    if (!reply) return;
    UtilJSON::Deserialize(*this, reply);
    if (const JSONElement element = UtilJSON::GetRecord(reply, "eventData")) {
        // Starts from a fresh record, so no field of the former event remains. A reply without
        // "eventData" keeps the former one.
        eventData.emplace().Deserialize(element);
    }
    DeserializeBattingHistory(reply);
    // Rewards are never carried over from an earlier reply: without a list there are none.
    rewards.reset();
    if (reply.getElement("rewards")) rewards = PressureHomeRunReward::DeserializeList(reply);
}

void PressureHomeRunTopData::DeserializeBattingHistory(const JSONElement& reply) {
    auto plays = PressureHomeRunBattingHistory::DeserializeList(reply);
    // Plays that are already held are dropped before the rest is added. The binary search needs
    // the sorted order that the last merge left: 3, 5, 8 held and 8, 9, 2 received become 2, 3, 5,
    // 8, 9.
    std::erase_if(plays, [this](const PressureHomeRunBattingHistory& play) {
        return std::ranges::binary_search(battingHistories, play.userPHHId, {},
                                          &PressureHomeRunBattingHistory::userPHHId);
    });
    std::ranges::move(plays, std::back_inserter(battingHistories));
    std::ranges::stable_sort(battingHistories, {}, &PressureHomeRunBattingHistory::userPHHId);
    int page = 0;
    UtilJSON::GetInt(page, "battingHistoryPageNum", reply);
    // A missing or zero page number leaves the one that is held.
    if (page > 0) battingHistoryPageNum = page;
}

int PressureHomeRunTopData::CompareHistory(const PressureHomeRunBattingHistory& a,
                                           const PressureHomeRunBattingHistory& b) {
    if (a.userPHHId == b.userPHHId) return 0;
    return a.userPHHId > b.userPHHId ? 1 : -1;
}

const PressureHomeRunReward* PressureHomeRunTopData::GetReward() const {
    // Points into the held list, so it is valid only until the next Deserialize.
    return rewards && !rewards->empty() ? &rewards->front() : nullptr;
}

uint64_t PressureHomeRunTopData::GetRewardRemainingCount() const {
    const PressureHomeRunReward* reward = GetReward();
    // This test also keeps the subtraction from going below zero, which would wrap to a huge
    // unsigned number. With 10 required, a combo of 7 leaves 3, and 10 or more leaves 0.
    if (!reward || !eventData || eventData->comboCount >= reward->requiredComboCount) return 0;
    return reward->requiredComboCount - eventData->comboCount;
}

}  // namespace game::League
