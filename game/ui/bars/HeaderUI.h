#pragma once

#include <cstdint>
#include <memory>
#include <optional>
#include <string>

#include "game/net/CommonData.h"
#include "game/ui/UtilUIBase.h"
#include "toolkit/Label.h"
#include "toolkit/SpriteView.h"

namespace game {

/// The player's status above the main screens, and the button of the common menu. Hidden until a
/// screen shows it.
class HeaderUI : public UtilUIBase {
public:
    void Show() { Owner().SetActive(true); }
    void Hide() { Owner().SetActive(false); }

    void Setup(const CommonData::User& user, const std::optional<CommonData::MenuData>& menuData);
    void Setup(const std::optional<CommonData::MenuData>& menuData);  // only the badge
    /// What waits for the player, as the last reply told it. All who show it share this record;
    /// null while none is known.
    const std::shared_ptr<CommonData::MenuData>& Menu() const { return m_MenuData; }

    void SetName(int prefId, const std::string& name);
    void SetLevel(int level);
    void SetPresentCount(int number);
    void SetTotalCapa(int64_t totalCapa);
    void SetExperience(int now, int max);
    void SetStamina(int now, int max);
    void SetExperienceMeter(float gauge) { m_ExperienceMeter->SetFill(gauge); }
    void SetStaminaMeter(float gauge) { m_StaminaMeter->SetFill(gauge); }
    void SetMoney(int64_t money);
    void SetGold(int gold);
    void SetTicket(int ticket);
    void SetTeamLogo(int teamId);

    void OnClickMisc(const Ref<Node>& obj) override;

    FIELDS(m_UserName, m_Level, m_CautionCount, m_TotalCapa, m_Experience, m_Stamina, m_Money,
           m_Gold, m_Ticket, m_ExperienceMeter, m_StaminaMeter, m_TeamLogo)

private:
    Need<Label> m_UserName;
    Need<Label> m_Level;
    Need<Label> m_CautionCount;  // a badge, see CountBadge
    Need<Label> m_TotalCapa;
    Need<Label> m_Experience, m_Stamina;
    Need<Label> m_Money, m_Gold, m_Ticket;
    Need<SpriteView> m_ExperienceMeter, m_StaminaMeter;
    Need<SpriteView> m_TeamLogo;

    std::shared_ptr<CommonData::MenuData> m_MenuData;
    std::string m_PlayerID;
};

}  // namespace game
