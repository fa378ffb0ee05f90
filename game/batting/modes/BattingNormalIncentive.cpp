/*
 * Fills the popup with what a play brought and plays its entrance. Each gain has a line for its
 * amount, one for its bonus and one for the rate of the time bonus, and the last two are hidden
 * where they don't apply. The callback is handed on to the animation.
 */
#include "game/batting/modes/BattingNormalIncentive.h"

#include "game/batting/BattingController.h"

namespace game {

COMPONENT(BattingNormalIncentive)

void BattingNormalIncentive::Show(const BattingData2016::PlayNotices& play,
                                  const CommonData::TimeBonusInfo& timeBonus, Action callback) {
    Owner().SetActive(true);
    m_MoneyLabel->SetText(fmt::format("{}マネー獲得", play.addMoney));
    m_MateLabel->SetText(fmt::format("{}メイト獲得", play.addMate));
    m_SpiritsLabel->SetText(fmt::format("{}気合魂獲得", play.addSpirits));

    // A bonus below 1 hides its label; the text is still set but not seen.
    const auto showBonus = [](Label& label, int bonus, const char* name) {
        label.Owner().SetActive(bonus >= 1);
        label.SetText(fmt::format("+{}{}", bonus, name));
    };
    showBonus(*m_BonusMoneyLabel, play.addBonusMoney(), "マネーボーナス");
    showBonus(*m_BonusMateLabel, play.addBonusMate(), "メイトボーナス");
    showBonus(*m_BonusSpiritsLabel, play.addBonusSpirits(), "気合魂ボーナス");

    // A time bonus has one type, so at most one of the three rates is visible.
    const auto showRate = [&timeBonus](Label& label, CommonData::TimeBonusType type) {
        label.Owner().SetActive(timeBonus.GetTimeBonusType() == type);
        label.SetText(fmt::format("×{}", static_cast<float>(timeBonus.Rate())));
    };
    showRate(*m_MoneyMultiplying, CommonData::TimeBonusType::MONEY);
    showRate(*m_MateMultiplying, CommonData::TimeBonusType::MATE);
    showRate(*m_SpiritsMultiplying, CommonData::TimeBonusType::SPIRITS);

    const auto& controller = BattingController::I();
    // Without a controller the fast clip is chosen, just as in a skip mode.
    const bool isFast = !controller || controller->IsAnySkipMode();
    PlayAnimationByEndName(isFast ? "In_Fast" : "In", std::move(callback));
}

}  // namespace game
