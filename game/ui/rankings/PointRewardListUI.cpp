/*
 * Fills a scrolling list with rewards for points: Show keeps the data and the player's points and
 * opens the list, then Setup lays out a row for each reward and compares its points with the
 * player's.
 */
#include "game/ui/rankings/PointRewardListUI.h"

#include "game/ui/rankings/PointReward_Base.h"

namespace game {

namespace {

constexpr float RowHeight = 110;

}  // namespace

COMPONENT(PointRewardListUI)

void PointRewardListUI::Show(CommonData::RewardListData data, int64_t totalPoint) {
    m_NowPoint = totalPoint;
    m_Data = std::move(data);
    Open();
    Setup();
}

void PointRewardListUI::Setup() {
    ShowPeriod(m_Data.time);
    m_NextPoint->SetText(fmt::format("次の報酬まであと{}pt", m_Data.nextPt));
    HideRows();
    size_t index = 0;
    // The index runs on through both lists, so after 4 rewards that come once the first repeating
    // one stands at 4 * 110 = 440.
    auto add = [&](const CommonData::RankingRewardList& band, bool isLoops) {
        Node& row = TakeRow(index, static_cast<float>(index) * RowHeight);
        row.Get<PointReward_Base>()->Show(band, band.pt <= m_NowPoint, isLoops);
        ++index;
    };
    for (const auto& band : m_Data.rewards) add(band, false);
    for (const auto& band : m_Data.loops) add(band, true);
    m_ScrollView->UpdateBars();
    m_NoRecord->Owner().SetActive(m_Data.rewards.empty());
}

}  // namespace game
