/*
 * Declares the dialog that shows the points, target hits and bonuses of one play.
 */
#pragma once

#include "game/batting/modes/TargetBattingData.h"
#include "game/ui/UtilUIDialogBase.h"
#include "toolkit/Label.h"
#include "toolkit/SpriteView.h"

namespace game {

/// What a play has brought.
class BrixaSeries_ResultDialog : public UtilUIDialogBase {
public:
    // nPoint is shown as the plain score; the total comes from result.score and isn't computed
    // from nPoint here.
    void Show(int nPoint, const BrixaSeries::Result& result, CloseCallback callback);
    void OnClickBack(const Ref<Node>& obj) override;

    FIELDS_OF(UtilUIDialogBase, m_Score, m_RedTargetCount, m_GoldTargetCount, m_RedTargetBonus,
              m_GoldTargetBonus, m_TotalBonusLabel, m_TotalScore, m_TotalBonus, m_GaugePoint,
              m_GoldTarget)

private:
    Need<Label> m_Score, m_RedTargetCount, m_GoldTargetCount, m_RedTargetBonus, m_GoldTargetBonus,
        m_TotalBonusLabel, m_TotalScore, m_TotalBonus, m_GaugePoint;
    // Switched off along with its count and bonus when no golden target was hit.
    Need<SpriteView> m_GoldTarget;
};

}  // namespace game
