/*
 * Lays out the rewards by rank, one row for each band; Show stores the data before Setup reads it.
 */
#include "game/ui/rankings/RankingRewardScroll.h"

#include "game/ui/rankings/RankingReward_Base.h"

namespace game {

namespace {

constexpr float RowHeight = 280;
constexpr float MoreForTopThree = 35;  // their rows are higher

}  // namespace

COMPONENT(RankingRewardScroll)

void RankingRewardScroll::Show(CommonData::RewardListData data) {
    m_Data = std::move(data);
    Open();
    Setup();
}

void RankingRewardScroll::Setup() {
    ShowPeriod(m_Data.time);
    HideRows();
    float below = 0;
    for (size_t i = 0; i < m_Data.rewards.size(); ++i) {
        const auto& band = m_Data.rewards[i];
        // The extra room is added before the band's own row is placed and stays for those below:
        // bands for 1, 2, 3 and 4 to 10 stand at 35, 350, 665 and 945.
        if (band.headR == band.tailR && band.headR <= RankMark::RankIconMax) {
            below += MoreForTopThree;
        }
        TakeRow(i, below + static_cast<float>(i) * RowHeight).Get<RankingReward_Base>()->Show(band);
    }
    m_ScrollView->UpdateBars();
    m_NoRecord->Owner().SetActive(m_Data.rewards.empty());
}

}  // namespace game
