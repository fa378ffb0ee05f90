/*
 * Shows a panel that introduces a new batter or pitcher, and tells the rest of the game through
 * input flags when it is done. The base class runs the timing: fill in the player, slide in, wait,
 * slide out, wait again, finish. The derived classes choose the state that starts it, the content
 * and the flags.
 */
#include "game/pitching/sling/screens/PlayersInfoUI.h"

#include "game/app/UtilSystem.h"

namespace game::SlingPitching {

COMPONENT(BatterInfoUI)
COMPONENT(PitcherInfoUI)

void PlayersInfoUI::Show() {
    // A tap from the last showing would otherwise end this one at once.
    m_isTapForSkip = false;
    SetPlayer();
    m_Content->SetActive(true);
    m_ColliderBG->SetActive(true);
    PlayInAnimation(nullptr);
    StartRoutine(Present(), "Present");
}

void PlayersInfoUI::Hide() {
    // Stopping the routine also keeps OnViewEnd and OnEnd from raising flags after the panel was
    // put away.
    StopRoutines("Present");
    m_Content->SetActive(false);
    m_ColliderBG->SetActive(false);
}

Routine PlayersInfoUI::Present() {
    // A tap cuts only this wait short, never the one below. With the default times it all takes 5
    // seconds, or 3 when he taps after 1.
    for (float time = 0; time < m_BatterViewTime && !m_isTapForSkip; time += Time::Delta()) {
        co_await NextFrame();
    }
    OnViewEnd();
    PlayOutAnimation(nullptr);
    co_await Seconds(m_PitcherViewTime);
    OnEnd();
}

// The batter

void BatterInfoUI::OnEnter(IngameState state) {
    if (state == IngameState::PlayBall || state == IngameState::ThrowUI_Wait) return Hide();
    if (state != IngameState::ChangeBatter_CutScene) return;
    // Both go down before the panel shows, so that flags from the last change cannot end this one.
    Input().ui.EndChangeBatter_BatterView = Input().ui.EndChangeBatter = false;
    Show();
}

void BatterInfoUI::SetPlayer() {
    const BatterParam& batter = Status().PlayersIndex().GetCurrentBatter().param;
    m_BatterName->SetText(batter.Name());
    UtilSystem::SetTeamMascotIcom(m_TeamLogo, batter.TeamId());
}

void BatterInfoUI::OnViewEnd() {
    Input().ui.EndChangeBatter_BatterView = true;
}

void BatterInfoUI::OnEnd() {
    Input().ui.EndChangeBatter = true;
    Input().ui.EndChangeBatter_BatterView = false;
}

// The pitcher

void PitcherInfoUI::OnEnter(IngameState state) {
    if (state == IngameState::PlayBall || state == IngameState::ThrowUI_Wait) return Hide();
    if (state != IngameState::ChangePitcher_CutScene) return;
    Input().ui.EndChangePitcherNotify = false;
    Show();
}

void PitcherInfoUI::SetPlayer() {
    m_Pitcher->Init(Status().PlayersIndex().GetCurrentPitcher());
}

void PitcherInfoUI::OnEnd() {
    Input().ui.EndChangePitcherNotify = true;
}

}  // namespace game::SlingPitching
