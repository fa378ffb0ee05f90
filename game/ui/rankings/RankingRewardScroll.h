#pragma once

#include "game/net/CommonData.h"
#include "game/ui/widgets/RowScroll.h"

namespace game {

/// The rewards of a ranking, by rank.
class RankingRewardScroll : public RowScroll {
public:
    void Show(CommonData::RewardListData data);
    void Setup();
    void ReleaseListData() { DestroyRows(); }

private:
    CommonData::RewardListData m_Data;
};

}  // namespace game
