#pragma once

#include "game/net/CommonData.h"
#include "game/ui/widgets/RowScroll.h"

namespace game {

/// The rewards for collected points: first those that come once, then those that come again and
/// again.
class PointRewardListUI : public RowScroll {
public:
    void Show(CommonData::RewardListData data, int64_t totalPoint);
    void Setup();

    FIELDS_OF(RowScroll, m_NextPoint)

protected:
    Need<Label> m_NextPoint;

private:
    int64_t m_NowPoint = 0;
    CommonData::RewardListData m_Data;
};

}  // namespace game
