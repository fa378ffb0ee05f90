/*
 * Fills one row of the point rewards; Show stores both flags before it calls Setup, which reads
 * them.
 */
#include "game/ui/rankings/PointReward_Base.h"

#include "game/ui/widgets/RowScroll.h"

namespace game {

COMPONENT(PointReward_Base)

void PointReward_Base::Show(const CommonData::RankingRewardList& data, bool isGet, bool isLoops) {
    m_IsLoops = isLoops;
    m_IsGet = isGet;
    Owner().SetActive(true);
    Setup(data);
}

void PointReward_Base::Setup(const CommonData::RankingRewardList& data) {
    // A row shows only the first reward of its band; an empty band gets a default one.
    const auto reward =
        data.RewardList.empty() ? CommonData::RankingRewardData() : data.RewardList.front();
    m_ItemName->SetText(reward.name);
    // A repeating reward never gets the mark, even when its points are reached.
    m_IsGetSprite->Owner().SetActive(!m_IsLoops && m_IsGet);
    ShowRowPicture(m_Thumbnail, reward.src);
    m_Point->SetText(m_IsLoops ? data.LoopCount() : fmt::format("{}", data.pt));
}

}  // namespace game
