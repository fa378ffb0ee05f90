#include "game/batting/modes/BattingNormalIncentive.h"

#include "game/batting/BattingController.h"

namespace game {

COMPONENT(BattingNormalIncentive)

namespace {

void ShowGain(BattingNormalIncentive::Gain gain, Label& count, const char* message, Label& bonus,
              const char* bonusMessage) {
    count.SetText(fmt::format("{}{}", gain.count, message));
    bonus.Owner().SetActive(gain.bonus >= 1);
    bonus.SetText(fmt::format("+{}{}", gain.bonus, bonusMessage));
}

}  // namespace

void BattingNormalIncentive::Show(Gain money, Gain mate, Gain spirits,
                                  const CommonData::TimeBonusInfo& timeBonus, Action callback) {
    Owner().SetActive(true);
    ShowGain(money, *m_MoneyLabel, "マネー獲得", *m_BonusMoneyLabel, "マネーボーナス");
    ShowGain(mate, *m_MateLabel, "メイト獲得", *m_BonusMateLabel, "メイトボーナス");
    ShowGain(spirits, *m_SpiritsLabel, "気合魂獲得", *m_BonusSpiritsLabel, "気合魂ボーナス");

    auto showRate = [&](Label& label, CommonData::TimeBonusType type) {
        label.Owner().SetActive(timeBonus.GetTimeBonusType() == type);
        label.SetText(fmt::format("×{}", static_cast<float>(timeBonus.Rate())));
    };
    showRate(*m_MoneyMultiplying, CommonData::TimeBonusType::MONEY);
    showRate(*m_MateMultiplying, CommonData::TimeBonusType::MATE);
    showRate(*m_SpiritsMultiplying, CommonData::TimeBonusType::SPIRITS);

    const auto& controller = BattingController::I();
    const bool isFast = !controller || controller->IsAnySkipMode();
    PlayAnimationByEndName(isFast ? "In_Fast" : "In", std::move(callback));
}

}  // namespace game
