#include "game/events/leaguebattle/BrixaSeries_ResultDialog.h"

#include "game/resources/GuiSoundHelper.h"

namespace game {

COMPONENT(BrixaSeries_ResultDialog)

void BrixaSeries_ResultDialog::Show(int nPoint, int nNormalTargetCount, int nNormalPercentage,
                                    int nGoldTargetCount, int nGoldPercentage, int nSum,
                                    CloseCallback callback, const BrixaSeries::Result& result) {
    SetCloseCallback(std::move(callback));
    m_Score->SetText(fmt::format("{}pt", nPoint));
    m_RedTargetCount->SetText(fmt::format("×{} :", nNormalTargetCount));
    m_RedTargetBonus->SetText(fmt::format("+{}%", nNormalPercentage));
    m_TotalScore->SetText(fmt::format("{}pt獲得!!", nSum));
    m_GaugePoint->SetText(fmt::format("+{}%", result.gaugeBonus));

    m_GoldTargetCount->SetText(fmt::format("×{} :", nGoldTargetCount));
    m_GoldTargetBonus->SetText(fmt::format("+{}%", nGoldPercentage));
    m_GoldTarget->Owner().SetActive(nGoldTargetCount >= 1);
    m_GoldTargetCount->Owner().SetActive(nGoldTargetCount >= 1);
    m_GoldTargetBonus->Owner().SetActive(nGoldTargetCount >= 1);

    m_TotalBonus->SetText(fmt::format("+{}%", result.scoreBonus));
    m_TotalBonus->Owner().SetActive(result.scoreBonus >= 1);
    m_TotalBonusLabel->Owner().SetActive(result.scoreBonus >= 1);
    PlayInAnimation(nullptr);
}

void BrixaSeries_ResultDialog::OnClickBack(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    PlayOutAnimation(nullptr);
}

}  // namespace game
