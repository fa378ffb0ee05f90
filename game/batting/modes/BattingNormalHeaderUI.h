#pragma once

#include <optional>
#include <vector>

#include "game/batting/modes/BattingData2016.h"
#include "game/ui/UtilUIBase.h"
#include "toolkit/CentreSnap.h"
#include "toolkit/Label.h"
#include "toolkit/SpriteView.h"

namespace game {

/// The top of normal batting: the player's level and stamina, how far the stage is, who plays, and
/// the bonuses of the day, one after the other.
class BattingNormalHeaderUI : public UtilUIBase {
public:
    void OnFrame() override;

    void Setup(const BattingData2016::NormalData& cData);
    void SetupWithoutStamina(const BattingData2016::NormalData& cData);
    void SetLevel(int nLevel);
    void SetExp(int exp, int expMax);
    void ShowStamina(CommonData::User user);       // and goes on as it comes back
    void SetStamina(int stamina, int staminaMax);  // stays so
    void SetProgress(int rate);                    // percent
    void SetLeftName(const std::string& name, const std::string& num);
    void SetRightName(const std::string& name, const std::string& num);
    void SetBonusBanner(const BattingData2016::EventData& data);

    FIELDS(m_Level, m_Exp, m_ExpGauge, m_Stamina, m_StaminaGauge, m_Progress, m_ProgressGauge,
           m_UseStamina, m_LeftName, m_LeftNumber, m_RightName, m_RightNumber, m_BonusBannerCenter,
           m_Timebonus, m_LeagueAdBonus, m_LeagueAdBonusType)

private:
    static void SetGauge(SpriteView& gauge, int value, int maximum);
    Routine TurnBanners();

    Need<Label> m_Level, m_Exp;
    Need<SpriteView> m_ExpGauge;
    Need<Label> m_Stamina;
    Need<SpriteView> m_StaminaGauge;
    Need<Label> m_Progress;
    Need<SpriteView> m_ProgressGauge;
    Need<Label> m_UseStamina, m_LeftName, m_LeftNumber, m_RightName, m_RightNumber;
    Need<CentreSnap> m_BonusBannerCenter;
    Need<SpriteView> m_Timebonus, m_LeagueAdBonus, m_LeagueAdBonusType;

    std::optional<CommonData::User> m_User;  // whose stamina it follows
    int m_nStamina = 0;                      // shown
    int m_SelectIndex = 0;                   // the banner shown last
    std::vector<Ref<SpriteView>> m_EnableBannerList;
    float m_fTime = 0;  // until the next one, in seconds
};

}  // namespace game
