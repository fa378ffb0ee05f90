/*
 * Fills the top bar from the latest data and keeps two parts of it moving. The stamina follows a
 * stored user, whose value OnFrame compares with the number shown, until SetStamina fixes it. The
 * banners are collected anew by SetBonusBanner, and a named routine then turns through them,
 * sharing the list and the timer with it.
 */
#include "game/batting/modes/BattingNormalHeaderUI.h"

namespace game {

COMPONENT(BattingNormalHeaderUI)

namespace {

const char* TimeBonusSprite(CommonData::TimeBonusType type) {
    switch (type) {
        case CommonData::TimeBonusType::MASTARY:
            return "tb_rise";
        case CommonData::TimeBonusType::EXP:
            return "tb_exp";
        case CommonData::TimeBonusType::MATE:
            return "tb_mate";
        case CommonData::TimeBonusType::MONEY:
            return "tb_money";
        case CommonData::TimeBonusType::SPIRITS:
            return "tb_kiaidama";
        default:
            return "";
    }
}

const char* AdBonusSprite(CommonData::InterLeagueAdBonusType type) {
    switch (type) {
        case CommonData::InterLeagueAdBonusType::AD_MATSU:
            return "matu";
        case CommonData::InterLeagueAdBonusType::AD_TAKE:
            return "take";
        case CommonData::InterLeagueAdBonusType::AD_UME:
            return "ume";
        default:
            return "";
    }
}

}  // namespace

void BattingNormalHeaderUI::Setup(const BattingData2016::NormalData& cData) {
    SetupWithoutStamina(cData);
    ShowStamina(cData.user);
}

void BattingNormalHeaderUI::SetupWithoutStamina(const BattingData2016::NormalData& cData) {
    SetLevel(cData.user.lv);
    SetExp(cData.user.exp, cData.user.reqExp);
    SetProgress(cData.playData.currentMastery);
    const BatterParam batter = cData.GetCurBatter();
    SetLeftName(batter.Name(), batter.UniformNumber());
    // Without a pitcher in the data the right side keeps the name it had.
    if (cData.pitcher) SetRightName(cData.pitcher->Name(), cData.pitcher->UniformNumber());
    m_UseStamina->SetText(fmt::format("消費スタミナ {}", cData.playData.requiredAction));
    SetBonusBanner(cData.eventData);
}

void BattingNormalHeaderUI::SetGauge(SpriteView& gauge, int value, int maximum) {
    // A maximum of 0 gives an empty gauge instead of a division by zero. The casts keep the
    // fraction: 30 of 120 fills 0.25, where whole numbers would give 0.
    gauge.SetFill(maximum > 0 ? static_cast<float>(value) / static_cast<float>(maximum) : 0.0f);
}

void BattingNormalHeaderUI::SetLevel(int nLevel) {
    m_Level->SetText(fmt::format("[333333]Lv.[cc0033]{}", nLevel));
}

void BattingNormalHeaderUI::SetExp(int exp, int expMax) {
    SetGauge(*m_ExpGauge, exp, expMax);
    m_Exp->SetText(fmt::format("{}/{}", exp, expMax));
}

// The user comes by value on purpose of safety in OnFrame's call: that passes *m_User, which
// SetStamina destroys, so a reference would dangle.
void BattingNormalHeaderUI::ShowStamina(CommonData::User user) {
    SetStamina(user.stamina(), user.staminaMax());
    // Has to follow SetStamina, which empties m_User; the other way round the gauge would stop
    // following.
    m_User = std::move(user);
}

void BattingNormalHeaderUI::OnFrame() {
    // The labels are written again only when the number has changed, not on each frame.
    if (m_User && m_User->stamina() != m_nStamina) ShowStamina(*m_User);
}

void BattingNormalHeaderUI::SetStamina(int stamina, int staminaMax) {
    // Ends the following, so OnFrame leaves the number given here alone.
    m_User.reset();
    m_nStamina = stamina;
    SetGauge(*m_StaminaGauge, stamina, staminaMax);
    m_Stamina->SetText(fmt::format("{}/{}", stamina, staminaMax));
}

void BattingNormalHeaderUI::SetProgress(int rate) {
    SetGauge(*m_ProgressGauge, rate, 100);
    m_Progress->SetText(fmt::format("{}%", rate));
}

void BattingNormalHeaderUI::SetLeftName(const std::string& name, const std::string& num) {
    m_LeftName->SetText(name);
    m_LeftNumber->SetText(num);
}

void BattingNormalHeaderUI::SetRightName(const std::string& name, const std::string& num) {
    m_RightName->SetText(name);
    m_RightNumber->SetText(num);
}

void BattingNormalHeaderUI::SetBonusBanner(const BattingData2016::EventData& data) {
    constexpr float firstSeconds = 3;
    m_EnableBannerList.clear();
    // The old routine must stop before the list is rebuilt: it divides by the list's size, which
    // may now be 0, and two of them would count down the same m_fTime.
    StopRoutines("TurnBanners");
    const auto timeBonus = data.timebonus.GetTimeBonusType();
    m_Timebonus->SetSprite(TimeBonusSprite(timeBonus));
    if (timeBonus != CommonData::TimeBonusType::NONE) m_EnableBannerList.push_back(m_Timebonus);
    const auto adBonus = data.guildAd.GetAdType();
    m_LeagueAdBonusType->SetSprite(AdBonusSprite(adBonus));
    const bool hasAdBonus = adBonus != CommonData::InterLeagueAdBonusType::NONE;
    m_LeagueAdBonus->Owner().SetActive(hasAdBonus);
    if (hasAdBonus) m_EnableBannerList.push_back(m_LeagueAdBonus);

    // With no bonus the whole strip is hidden and no routine starts.
    m_BonusBannerCenter->Owner().SetActive(!m_EnableBannerList.empty());
    if (m_EnableBannerList.empty()) return;
    m_fTime = firstSeconds;
    StartRoutine(TurnBanners(), "TurnBanners");
}

Routine BattingNormalHeaderUI::TurnBanners() {
    constexpr float laterSeconds = 4;
    m_BonusBannerCenter->CentreOn(m_EnableBannerList.front()->Owner());
    while (true) {
        co_await NextFrame();
        m_fTime -= Time::Delta();
        if (m_fTime > 0) continue;
        // The remainder wraps the running index: with two banners 1, 2, 3 give 1, 0, 1, so they
        // alternate. With a single banner it stays 0.
        const size_t next = static_cast<size_t>(++m_SelectIndex) % m_EnableBannerList.size();
        m_BonusBannerCenter->CentreOn(m_EnableBannerList[next]->Owner());
        m_fTime = laterSeconds;
    }
}

}  // namespace game
