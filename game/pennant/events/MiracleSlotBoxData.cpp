/*
 * Keeps the state of the slot event as the server's replies give it. Deserialize sets up schedule,
 * price, first prizes and the player's box from a full reply, so it comes first; the Update
 * methods then take over parts of later replies. The boxes of the first prizes form m_GradeList,
 * along which the Change methods move m_CurrentGrade, while m_ActiveGrade keeps the player's own
 * box for the way back. A draw also marks finished first prizes in the list on show.
 */
#include "game/pennant/events/MiracleSlotBoxData.h"

#include <algorithm>
#include <limits>

#include "game/app/Debug.h"
#include "game/data/UtilJSON.h"

namespace game::MiracleSlot {

std::string Incentive::GetImageURL() const {
    return imgPath;
}

AnimationData::AnimationData(const JSONElement& userAnimation) {
    if (!userAnimation.isList()) return;
    enum Key { Stamps = 1, Grade = 2 };
    for (const JSONElement entry : userAnimation) {
        int key = 0;
        std::vector<int> values;
        UtilJSON::GetInt(key, "key", entry);
        UtilJSON::GetIntArray(values, "value", entry);
        // Stamps of several entries add up, but of the grades only the last counts: key 1 with [5,
        // 7] and key 2 with [3, 4] give the stamps 5 and 7 and the target 4.
        if (key == Stamps) {
            lotIncentiveId.insert(lotIncentiveId.end(), values.begin(), values.end());
        } else if (key == Grade && !values.empty()) {
            targetGradeId = values.back();
        }
    }
}

void AnimationData::Add(const AnimationData& later) {
    lotIncentiveId.insert(lotIncentiveId.end(), later.lotIncentiveId.begin(),
                          later.lotIncentiveId.end());
    // Without a grade of its own, the later data must not wipe out one that is still waiting to be
    // shown.
    if (later.isGradeAnimation()) targetGradeId = later.targetGradeId;
}

int AnimationData::GetStampIncentiveId() {
    const int first = lotIncentiveId.front();
    lotIncentiveId.erase(lotIncentiveId.begin());
    return first;
}

int AnimationData::GetNextGrade() {
    return std::exchange(targetGradeId, 0);
}

Incentive BoxData::GachaIncentive::GetIncentive() const {
    return incentives.empty() ? Incentive() : incentives.front();
}

void BoxData::Deserialize(const JSONElement& elem) {
    m_GachaData = {};
    m_UserGachaData = {};
    m_topRateIncentiveList.clear();
    m_GradeList.clear();
    if (const JSONElement data = elem.getElement("gachaData")) {
        UtilJSON::Deserialize<GachaData, Schedule>(m_GachaData, data);
    }
    UpdateUserGachaData(elem);
    m_topRateIncentiveList = Deserialize_IncentiveList(elem);
    // Boxes are listed in the order in which the prizes first name them, and Neighbour steps in
    // just that order.
    for (const GachaIncentive& prize : m_topRateIncentiveList) AddGrade(prize.boxId);
    // Needs the user data read above; it makes the player's own box the one that shows.
    UpdateActiveBoxId(m_UserGachaData.boxId);
}

void BoxData::UpdateBoxData(const JSONElement& elem) {
    UpdateUserGachaData(elem);
    UpdateLotteryIncentive(elem);
    UpdateUserAnimation(elem);
}

void BoxData::UpdateUserGachaData(const JSONElement& elem) {
    if (const JSONElement user = UtilJSON::GetRecord(elem, "userGachaData")) {
        m_UserGachaData = UtilJSON::Deserialize<UserGachaData>(user);
    }
}

void BoxData::UpdateLotteryIncentive(const JSONElement& elem) {
    // A reply without prizes keeps the previous draw instead of emptying it.
    if (!elem.getElement("incentives")) return;
    m_LotteryIncentive = LotteryIncentive();
    LotteryIncentive& draw = *m_LotteryIncentive;
    draw.m_LotteryIncentives = Deserialize_IncentiveList(elem);
    UtilJSON::GetInt(draw.doneCount, "doneCount", elem);
    // Stable, so prizes of the same rank keep the server's order.
    std::ranges::stable_sort(draw.m_LotteryIncentives, {}, &GachaIncentive::rank);

    for (const GachaIncentive& drawn : draw.m_LotteryIncentives) {
        // Starts from LowestRank: ranks 3 and 2 give 2, and an empty draw stays at 4.
        draw.m_LotteryRank = std::min(draw.m_LotteryRank, drawn.rank);
        // Carries a used-up first prize over to the overview list, so that it shows as finished
        // without a new full reply.
        if (drawn.rank != 1 || !drawn.finished) continue;
        for (GachaIncentive& prize : m_topRateIncentiveList) {
            if (prize.lotIncentiveId == drawn.lotIncentiveId) prize.finished = true;
        }
    }
}

void BoxData::UpdateUserAnimation(const JSONElement& elem) {
    if (const JSONElement animation = elem.getElement("userAnimation")) {
        // Replaces what was still waiting; Add is the way to join two sets.
        m_AnimationData = AnimationData(animation);
    }
}

void BoxData::UpdateTopIncentives(const JSONElement& elem) {
    Debug::LogWarning("BoxData.UpdateTopIncentives");
    for (const GachaIncentive& prize : Deserialize_IncentiveList(elem)) {
        if (prize.rank != 1) continue;
        // A prize counts as known only if both box and id agree, so the same id in another box is
        // added as a new one.
        const auto known = std::ranges::find_if(m_topRateIncentiveList, [&](const auto& other) {
            return other.boxId == prize.boxId && other.lotIncentiveId == prize.lotIncentiveId;
        });
        if (known == m_topRateIncentiveList.end()) {
            m_topRateIncentiveList.push_back(prize);
        } else {
            *known = prize;
        }
        AddGrade(prize.boxId);
    }
}

std::vector<BoxData::GachaIncentive> BoxData::Deserialize_IncentiveList(const JSONElement& elem) {
    return UtilJSON::DeserializeMembers<GachaIncentive, Incentive>(elem, "incentives");
}

void BoxData::AddGrade(int boxId) {
    if (std::ranges::find(m_GradeList, boxId) == m_GradeList.end()) m_GradeList.push_back(boxId);
}

std::vector<BoxData::GachaIncentive> BoxData::GetTopIncentive(int targetBoxId) const {
    std::vector<GachaIncentive> found;
    std::ranges::copy_if(m_topRateIncentiveList, std::back_inserter(found),
                         [&](const GachaIncentive& prize) { return prize.boxId == targetBoxId; });
    return found;
}

bool BoxData::IsLottery(int nlotteryNum) const {
    // The product is formed in 64 bits, as 10 draws at 300000000 would overflow an int. The
    // balance is capped at the largest int, so a dearer draw is refused however many medals there
    // are.
    return int64_t{nlotteryNum} * m_GachaData.price <=
           std::min<int64_t>(m_UserGachaData.lotteryPoint, std::numeric_limits<int>::max());
}

void BoxData::RefreshTopIncentiveData() {
    for (GachaIncentive& prize : m_topRateIncentiveList) prize.finished = false;
}

int BoxData::Neighbour(int step) const {
    if (m_GradeList.empty()) return m_CurrentGrade;
    const int count = static_cast<int>(m_GradeList.size());
    const auto found = std::ranges::find(m_GradeList, m_CurrentGrade);
    const int place = static_cast<int>(found - m_GradeList.begin());
    // The box that shows isn't in the list: forward enters at the first one, backward at the last.
    if (place == count) return step > 0 ? m_GradeList.front() : m_GradeList.back();
    // Stops at the ends: in [1, 2, 3], a step of 1 from 2 gives 3, and from 3 gives 3 again. Going
    // round is left to the callers.
    return m_GradeList[std::clamp(place + step, 0, count - 1)];
}

void BoxData::ChangeNextBoxId() {
    const bool isLoop = m_UserGachaData.isLoopBox;
    // In the loop, 13 is followed by 11. Before it, the last listed box leads back to the player's
    // own, so boxes he has already passed are left out.
    if (isLoop && m_CurrentGrade >= LOOP_C) {
        m_CurrentGrade = LOOP_A;
    } else if (!isLoop && !m_GradeList.empty() && m_CurrentGrade == m_GradeList.back()) {
        m_CurrentGrade = m_UserGachaData.boxId;
    } else {
        m_CurrentGrade = Neighbour(1);
    }
}

// The reverse of ChangeNextBoxId: with 2 as the player's box and 5 as the last, 2 leads to 5; in
// the loop, 11 leads to 13.
void BoxData::ChangePrevBoxId() {
    const bool isLoop = m_UserGachaData.isLoopBox;
    if (isLoop && m_CurrentGrade <= LOOP_A) {
        m_CurrentGrade = LOOP_C;
    } else if (!isLoop && !m_GradeList.empty() && m_CurrentGrade == m_UserGachaData.boxId) {
        m_CurrentGrade = m_GradeList.back();
    } else {
        m_CurrentGrade = Neighbour(-1);
    }
}

void BoxData::ForceChange_NextBoxId() {
    UserGachaData& user = m_UserGachaData;
    if (user.isLoopBox && user.boxId >= LOOP_C) {
        user.boxId = LOOP_A;
    } else {
        // Neighbour starts from the box that shows, which may be another one after browsing, so it
        // is first set to the player's own.
        m_CurrentGrade = user.boxId;
        user.boxId = Neighbour(1);
    }
    UpdateActiveBoxId(user.boxId);
    // Reaching 11 from the grades enters the loop, which changes how the next and previous boxes
    // are found from then on.
    if (user.boxId >= LOOP_A) user.isLoopBox = true;
}

}  // namespace game::MiracleSlot
