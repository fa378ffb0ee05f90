/*
 * Offers another pitcher while the game waits for a throw, and opens or shuts that offer as the
 * state of the game changes. A choice leaves through Input().ui as ChangePitcherIndex, which
 * PlayBall sets back to 0.
 */
#include "game/pitching/sling/screens/SlingPitchingChangePitcherUI.h"

#include "game/ui/Screens.h"

namespace game::SlingPitching {

COMPONENT(SlingPitchingChangePitcherUI)
COMPONENT(SlingPitchingChangePitcherConfimDialog)

void SlingPitchingChangePitcherUI::OnEnter(IngameState state) {
    switch (state) {
        case IngameState::PlayBall:
            Input().ui.ChangePitcherIndex = 0;
            ShowList();
            return Close();
        case IngameState::ThrowUI_Wait:
            // With a single pitcher there is nobody to change to.
            return Enable(Pitchers().size() > 1);
        case IngameState::ThrowUI_SelectPitchType:
        case IngameState::ChangePitcher_CutScene:
            return Close();
        case IngameState::Help_UI:
            return Enable(false);
        default:
            return;
    }
}

void SlingPitchingChangePitcherUI::Close() {
    if (m_PitcherList->Active()) ShowChangeUI(false);
    Enable(false);
}

void SlingPitchingChangePitcherUI::ShowChangeUI(bool isShow) {
    PitcherChoice::ShowChangeUI(isShow);
    // Read after the base class has acted, so the flag tells whether the list is up, not what was
    // asked for.
    Input().ui.ShowChangePitcherUI = m_PitcherList->Active();
}

void SlingPitchingChangePitcherUI::Ask(const PitcherCell& cell, int number) {
    Dialog<SlingPitchingChangePitcherConfimDialog>()->Show(cell, number);
}

}  // namespace game::SlingPitching
