/*
 * Shows the league about to be founded and, on a yes, asks the server to found it. The dialog
 * keeps a copy of the league, so it can open again with the same entries if the request fails. If
 * the answer is lost, the player's league data is loaded to see whether the league exists after
 * all.
 */
#include "game/league/join/LeagueCreateDialog.h"

#include "game/app/SceneType.h"
#include "game/league/data/LeagueData.h"
#include "game/league/data/LeagueUtil.h"
#include "game/league/join/LeagueCreateUI.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"

namespace game {

COMPONENT(LeagueCreateConfirmDialog)
COMPONENT(LeagueTypeSelectDialog)
COMPONENT(LeagueCreateDialog)

void LeagueCreateConfirmDialog::OnClickMisc(const Ref<Node>& obj) {
    GuiSoundHelper::PlayOKSound();
    Close(obj->Name() == "YesButton" ? CONFIRMED : 0);
}

void LeagueCreateDialog::Show(LeagueCreateUI& createUI, const League::NewLeague& league) {
    m_CreateUI = &createUI;
    m_League = league;
    m_Emblem->Show(league.emblem);
    m_LeagueName->SetText(league.name);
    m_LeagueType->SetText(League::LeagueTypeName(league.type));
    m_LeagueCondition->SetText(fmt::format("Lv.{}以上", league.condition));
    m_LeagueIntroduction->SetText(league.introduction);
    Open();
    m_IntroScroll->ResetPosition();
}

void LeagueCreateDialog::OnClickMisc(const Ref<Node>& obj) {
    GuiSoundHelper::PlayOKSound();
    Close(NONE);
    // Runs on the create UI, as this dialog has just closed.
    if (obj->Name() == "DecideButton") m_CreateUI->StartRoutine(DBRequest());
}

Routine LeagueCreateDialog::DBRequest() {
    const Action again = [this] { Show(*m_CreateUI, m_League); };
    const Action lost = [this, again] { m_CreateUI->StartRoutine(FindOut(again)); };
    co_await LeagueUtil::DBRequsetLeagueCreate(m_League, again, lost);
    OpenScene(SceneType::LEAGUE_TOP);
}

/// The server may have founded it, and only its answer got lost.
Routine LeagueCreateDialog::FindOut(Action again) {
    co_await LeagueUtil::DBRequestLeagueTopData().OrElse(again);
    // ID 0 means that the player has no league, so he may try again. With any other ID he goes on
    // as after a normal answer.
    if (League::LeagueData::Top().guildInfo.ID() == 0) {
        again();
    } else {
        OpenScene(SceneType::LEAGUE_TOP);
    }
}

}  // namespace game
