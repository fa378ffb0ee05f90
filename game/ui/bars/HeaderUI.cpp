/*
 * Writes the player's status into the header and opens the common menu from it. The Setup with a
 * user fills all labels and meters, starts the stamina clock and passes the menu data on to the
 * other Setup, which alone sets the badge and the shared record. The clock writes stamina again
 * whenever it changes. A press on the menu button hands that record and the player's id to
 * CommonMenuDialog.
 */
#include "game/ui/bars/HeaderUI.h"

#include "game/app/UtilSystem.h"
#include "game/data/NumberText.h"
#include "game/data/UtilCommonString.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/GUIOverlayManager.h"
#include "game/ui/dialogs/CommonMenuDialog.h"
#include "game/ui/widgets/CountBadge.h"

namespace game {

COMPONENT(HeaderUI)

namespace {

void ShowMeter(Label& label, SpriteView& meter, int now, int max) {
    label.SetText(fmt::format("{}/{}", now, max));
    // 30 of 120 fills a quarter; the casts keep the division from ending at 0. With a maximum of 0
    // the meter keeps its last fill.
    if (max != 0) meter.SetFill(static_cast<float>(now) / static_cast<float>(max));
}

/// Beside the header: writes stamina anew as it comes back.
class StaminaClock : public Component {
public:
    // Keeps the whole user, not just the number, because stamina() can give a new value later for
    // the same record.
    void Show(const CommonData::User& user) {
        m_user = user;
        m_shown = user.stamina();
        Get<HeaderUI>()->SetStamina(m_shown, user.staminaMax());
    }
    void OnFrame() override {
        // Compared in every frame, but the label and meter are written only on a change.
        if (m_user.stamina() != m_shown) Show(m_user);
    }

private:
    CommonData::User m_user;
    int m_shown = 0;
};
COMPONENT(StaminaClock)

}  // namespace

void HeaderUI::Setup(const CommonData::User& user,
                     const std::optional<CommonData::MenuData>& menuData) {
    SetName(user.prefId, user.name);
    SetLevel(user.lv);
    SetTotalCapa(user.totalParam);
    SetExperience(user.exp, user.reqExp);
    // The clock is added at the first Setup and reused afterwards, so a second one never writes an
    // older user's stamina.
    const auto clock = Get<StaminaClock>();
    (clock ? *clock : Owner().Add<StaminaClock>()).Show(user);
    SetMoney(user.money);
    SetGold(user.gold);
    SetTicket(user.ticket);
    SetTeamLogo(user.team);
    m_PlayerID = user.playerId;
    Setup(menuData);
}

void HeaderUI::Setup(const std::optional<CommonData::MenuData>& menuData) {
    // Presents and cleared challenges share one badge: 3 and 2 show 5.
    SetPresentCount(menuData ? menuData->presentCount + menuData->dailyChallengeClearCount : 0);
    // An existing record is overwritten in place, so that all who hold the pointer see the new
    // counts. Without data only the header's own pointer is dropped, and the next data makes a new
    // record that earlier holders don't see.
    if (!menuData) {
        m_MenuData = nullptr;
    } else if (m_MenuData) {
        *m_MenuData = *menuData;
    } else {
        m_MenuData = std::make_shared<CommonData::MenuData>(*menuData);
    }
}

void HeaderUI::SetName(int prefId, const std::string& name) {
    m_UserName->SetText(fmt::format("{} {}", UtilCommonString::GetPrefName(prefId), name));
}

void HeaderUI::SetLevel(int level) {
    m_Level->SetText(fmt::format("[333333]Lv.[-][cc0033]{}[-]", level));
}

void HeaderUI::SetPresentCount(int number) {
    CountBadge::Show(m_CautionCount, number, 9999, "9999+");
}

void HeaderUI::SetTotalCapa(int64_t totalCapa) {
    m_TotalCapa->SetText(fmt::format("{}", totalCapa));
}

void HeaderUI::SetExperience(int now, int max) {
    ShowMeter(*m_Experience, *m_ExperienceMeter, now, max);
}

void HeaderUI::SetStamina(int now, int max) {
    ShowMeter(*m_Stamina, *m_StaminaMeter, now, max);
}

void HeaderUI::SetMoney(int64_t money) {
    m_Money->SetText(NumberText::Grouped(money));
}

void HeaderUI::SetGold(int gold) {
    m_Gold->SetText(NumberText::Grouped(gold));
}

void HeaderUI::SetTicket(int ticket) {
    m_Ticket->SetText(fmt::format("{}", ticket));
}

void HeaderUI::SetTeamLogo(int teamId) {
    UtilSystem::SetTeamMascotIcom(m_TeamLogo, teamId);
}

void HeaderUI::OnClickMisc(const Ref<Node>& obj) {
    // It is enough that the name contains "button_menu"; whatever stands before or after doesn't
    // matter.
    if (obj->Name().find("button_menu") == std::string::npos) return;
    const auto& overlay = GUIOverlayManager::I();
    const auto menu = overlay ? overlay->GetDialog<CommonMenuDialog>() : nullptr;
    if (!menu) return;
    GuiSoundHelper::PlayOKSound();
    // The record may be null when no data is known; the menu then shows default counts.
    menu->Show(nullptr, m_MenuData, m_PlayerID);
}

}  // namespace game
