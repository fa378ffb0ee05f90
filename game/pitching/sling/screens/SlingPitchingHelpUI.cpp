/*
 * Runs the help board, the two buttons at the foot of the screen and the tutorial of a first game.
 * Both buttons take their visibility from one shared state handler, and the tutorial ends by
 * opening the same board as the help button. While the board is up, IsOpenHelp tells the rest of
 * the game so.
 */
#include "game/pitching/sling/screens/SlingPitchingHelpUI.h"

#include "game/pitching/sling/SlingPitchingScenes.h"
#include "game/resources/AssetBundleManager.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/GUIOverlayManager.h"
#include "game/ui/Screens.h"
#include "game/ui/dialogs/TextDialog.h"
#include "game/ui/tutorials/UtilTutorial.h"

namespace game::SlingPitching {

COMPONENT(SlingPitchingHelpBoardDialog)
COMPONENT(SlingPitchingHelpFooterUI)
COMPONENT(SlingPitchingBackButtonFooter)
COMPONENT(SlingPitchingIngameTutorialUI)

// The board

void SlingPitchingHelpBoardDialog::Show() {
    m_texture->SetTexture(
        AssetBundleManager::order()->Load<Texture>(AssetBundleId::SLING_PITCHING, "help"));
    SlingPitchingIngameManager::I()->Input().ui.IsOpenHelp = true;
    PlayInAnimation(nullptr);
}

void SlingPitchingHelpBoardDialog::OnClickMisc(const Ref<Node>& obj) {
    if (obj->Name() != "HideButton") return;
    GuiSoundHelper::PlayNoSound();
    PlayOutAnimation(nullptr);
}

// Undoes Show() here and not in the click handler, so that any way of closing that ends in this
// callback lowers the flag and lets go of the picture.
void SlingPitchingHelpBoardDialog::DoCloseCallback() {
    SlingPitchingIngameManager::I()->Input().ui.IsOpenHelp = false;
    m_texture->SetTexture(nullptr);
    UtilUIDialogBase::DoCloseCallback();
}

// The buttons

void SlingPitchingFooterButton::OnEnter(IngameState state) {
    switch (state) {
        case IngameState::PlayBall:
        case IngameState::ThrowUI_SelectPitchType:
        case IngameState::ChangePitcher_UI:
        case IngameState::Help_UI:
            return m_Button->SetActive(false);
        case IngameState::ThrowUI_Wait:
            return m_Button->SetActive(true);
        default:
            // The states not named leave the button as it was.
            return;
    }
}

void SlingPitchingHelpFooterUI::OnClickMisc(const Ref<Node>&) {
    GuiSoundHelper::PlayOKSound();
    Dialog<SlingPitchingHelpBoardDialog>()->Show();
}

void SlingPitchingBackButtonFooter::OnClickBack(const Ref<Node>&) {
    GuiSoundHelper::PlayOKSound();
    // Only YES gives up the game; any other answer changes nothing.
    const auto onAnswer = [](int choice) {
        if (choice == UtilUIDialogBase::YES) SlingPitchingIngameManager::I()->Scene()->RetireGame();
    };
    Dialog<YesNoDialog2016>()->Show("リタイア", "プレイを中断しますか？", Bind(this, onAnswer),
                                    true);
}

// The tutorial

void SlingPitchingIngameTutorialUI::OnEnter(IngameState state) {
    if (state == IngameState::ThrowUI_Wait) StartRoutine(Teach());
}

Routine SlingPitchingIngameTutorialUI::Teach() {
    // Every version but 2025 gets the pages of 2024.
    const TutorialIds id = Data().questVersion == 2025 ? TutorialIds::MATCHUP_2025_PITCHING
                                                       : TutorialIds::MATCHUP_2024_PITCHING;
    if (UtilTutorial::HaveData(id)) {
        // No throw before its pages are there.
        const Hold touches = GUIOverlayManager::I()->HoldTouches();
        // The hold is a local of the coroutine, so it lasts through this wait and until the block
        // ends, after the board has been told to show.
        co_await Explain(id);
        Dialog<SlingPitchingHelpBoardDialog>()->Show();
    }
    // Reached with or without pages, so the object is switched off after its first ThrowUI_Wait
    // either way.
    Owner().SetActive(false);
}

}  // namespace game::SlingPitching
