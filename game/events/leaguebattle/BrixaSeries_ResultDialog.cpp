/*
 * Writes the outcome of a play into the labels, hides the rows that have nothing to tell, and then
 * plays the dialog in. The close callback is stored first, and the back button plays the dialog
 * out.
 */
#include "game/events/leaguebattle/BrixaSeries_ResultDialog.h"

#include "game/resources/GuiSoundHelper.h"

namespace game {

COMPONENT(BrixaSeries_ResultDialog)

void BrixaSeries_ResultDialog::Show(int nPoint, const BrixaSeries::Result& result,
                                    CloseCallback callback) {
    SetCloseCallback(std::move(callback));
    m_Score->SetText(fmt::format("{}pt", nPoint));
    m_RedTargetCount->SetText(fmt::format("×{} :", result.hitCountRed));
    // The bonus is per hit: 3 red targets at 5 each show "+15%".
    m_RedTargetBonus->SetText(fmt::format("+{}%", result.hitCountRed * result.hitCountRedBonus));
    m_TotalScore->SetText(fmt::format("{}pt獲得!!", result.score));
    m_GaugePoint->SetText(fmt::format("+{}%", result.gaugeBonus));

    m_GoldTargetCount->SetText(fmt::format("×{} :", result.hitCountGold));
    m_GoldTargetBonus->SetText(fmt::format("+{}%", result.hitCountGold * result.hitCountGoldBonus));
    // Without a golden hit the icon, count and bonus go together, so no "×0" row is left.
    const bool hasGold = result.hitCountGold >= 1;
    m_GoldTarget->Owner().SetActive(hasGold);
    m_GoldTargetCount->Owner().SetActive(hasGold);
    m_GoldTargetBonus->Owner().SetActive(hasGold);

    m_TotalBonus->SetText(fmt::format("+{}%", result.scoreBonus));
    // A bonus of 0 hides the figure and its caption alike.
    m_TotalBonus->Owner().SetActive(result.scoreBonus >= 1);
    m_TotalBonusLabel->Owner().SetActive(result.scoreBonus >= 1);
    PlayInAnimation(nullptr);
}

void BrixaSeries_ResultDialog::OnClickBack(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    PlayOutAnimation(nullptr);
}

}  // namespace game
