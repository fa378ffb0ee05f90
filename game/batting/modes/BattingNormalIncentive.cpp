#include "game/batting/modes/BattingNormalIncentive.h"

#include "game/batting/BattingController.h"

namespace game {

COMPONENT(BattingNormalIncentive)

namespace {

void ShowGain(Label& gain, int count, const char* message, Label& bonus, int bonusCount,
              const char* bonusMessage) {
    gain.SetText(fmt::format("{}{}", count, message));
    bonus.Owner().SetActive(bonusCount >= 1);
    bonus.SetText(fmt::format("+{}{}", bonusCount, bonusMessage));
}

}  // namespace

void BattingNormalIncentive::Show(int nMoney, int nBonusMoney, int nMate, int nBonusMate,
                                  int nSpirits, int nBonusSpirits,
                                  CommonData::TimeBonusType eTimeBonusType, float nTimeBonusRate,
                                  Action callback) {
    Owner().SetActive(true);
    ShowGain(*m_MoneyLabel, nMoney, "マネー獲得", *m_BonusMoneyLabel, nBonusMoney,
             "マネーボーナス");
    ShowGain(*m_MateLabel, nMate, "メイト獲得", *m_BonusMateLabel, nBonusMate, "メイトボーナス");
    ShowGain(*m_SpiritsLabel, nSpirits, "気合魂獲得", *m_BonusSpiritsLabel, nBonusSpirits,
             "気合魂ボーナス");

    auto showRate = [&](Label& label, CommonData::TimeBonusType type) {
        label.Owner().SetActive(eTimeBonusType == type);
        label.SetText(fmt::format("×{}", nTimeBonusRate));
    };
    showRate(*m_MoneyMultiplying, CommonData::TimeBonusType::MONEY);
    showRate(*m_MateMultiplying, CommonData::TimeBonusType::MATE);
    showRate(*m_SpiritsMultiplying, CommonData::TimeBonusType::SPIRITS);

    const auto& controller = BattingController::I();
    const bool isFast = !controller || controller->IsAnySkipMode();
    PlayAnimationByEndName(isFast ? "In_Fast" : "In", std::move(callback));
}

}  // namespace game
