#pragma once

#include "game/batting/modes/BattingData2016.h"
#include "game/ui/UtilUIBase.h"
#include "toolkit/Label.h"

namespace game {

/// What a play brought: money, mates and spirits, each with its bonus.
class BattingNormalIncentive : public UtilUIBase {
public:
    /// Calls back once, when the popup has left.
    void Show(const BattingData2016::PlayNotices& play, const CommonData::TimeBonusInfo& timeBonus,
              Action callback);

    FIELDS(m_MoneyLabel, m_BonusMoneyLabel, m_MoneyMultiplying, m_MateLabel, m_BonusMateLabel,
           m_MateMultiplying, m_SpiritsLabel, m_BonusSpiritsLabel, m_SpiritsMultiplying)

private:
    Need<Label> m_MoneyLabel, m_BonusMoneyLabel, m_MoneyMultiplying;
    Need<Label> m_MateLabel, m_BonusMateLabel, m_MateMultiplying;
    Need<Label> m_SpiritsLabel, m_BonusSpiritsLabel, m_SpiritsMultiplying;
};

}  // namespace game
