/*
 * Switches between the panels that show one team and holds the steps common to changing its cards.
 * ChangeScene is the hub: it records the new scene, hides the former panel, then shows either a
 * half of the team or another panel through the virtual ShowTeam and ShowPanel. Derived scenes
 * extend these and SetChangeMode. m_FieldOrBullpen remembers which half was last in view, and
 * ResetTeam returns m_team to its saved state.
 */
#include "game/dugout/lineup/DugoutPanelOwner.h"

#include "game/dugout/data/UtilDugout.h"
#include "game/dugout/detail/DugoutCardUI.h"
#include "game/dugout/detail/DugoutCharaDataDetailUI.h"
#include "game/dugout/lineup/DugoutActiveSubAbilityUI.h"
#include "game/dugout/lineup/DugoutAutoOrderDialog.h"
#include "game/dugout/lineup/DugoutBattingOrderListUI.h"
#include "game/dugout/lineup/DugoutSubMemberList.h"
#include "game/dugout/lineup/SlotPanel.h"
#include "game/dugout/lists/DugoutCharaDragThumbnail.h"
#include "game/ui/Ask.h"
#include "game/ui/Screens.h"

namespace game {

void DugoutPanelOwner::SetupPanels() {
    m_FieldUI->Setup(*this);
    m_BullpenUI->Setup(*this);
    m_BattingOrder->Setup(*this);
    m_ActiveSubAbilityUI->Setup(*this);
    m_SubmemberList->Setup(*this);
}

void DugoutPanelOwner::ShowAgain(Scene first, const Chara& cData) {
    DugoutSubSceneBase::Show();
    // The first time there is no scene to return to. Setting one and switching change mode off
    // leaves the drawing to the override of SetChangeMode, which ends in ChangeScene.
    if (m_curScene == Scene::NONE) {
        m_curScene = first;
        return SetChangeMode(false);
    }
    // Unsaved swaps have to survive a visit to another screen, so the team isn't reset while cards
    // are being changed.
    if (!m_bChangeMode) ResetTeam();
    ChangeScene(m_curScene, cData);
}

void DugoutPanelOwner::Hide() {
    DugoutSubSceneBase::Hide();
    GUIOverlayManager::I()->GetFooterUI()->Hide();
}

void DugoutPanelOwner::ChangeScene(Scene eType, const Chara& cData) {
    // The new scene is recorded before anything is drawn, since ShowTeam may read m_curScene, as
    // DugoutMainScene does for its background.
    const Scene former = std::exchange(m_curScene, eType);
    HidePanel(former);
    if (eType == Scene::Field || eType == Scene::Bullpen) {
        // Set for these two scenes only, so after batting order or an ability panel it still names
        // the half to go back to.
        m_FieldOrBullpen = eType;
        (eType == Scene::Field ? m_FieldUI : m_BullpenUI)->Show();
        return ShowTeam(cData);
    }
    m_SubmemberList->Hide();
    ShowPanel(eType, former);
}

void DugoutPanelOwner::ShowPanel(Scene scene, Scene) {
    if (scene == Scene::BattingOrder) {
        GUIOverlayManager::I()->GetFooterUI()->Hide();
        m_BattingOrder->Show();
    } else if (scene == Scene::ActiveSubAbility) {
        m_ActiveSubAbilityUI->Show();
    }
}

void DugoutPanelOwner::HidePanel(Scene scene) {
    if (scene == Scene::Field || scene == Scene::Bullpen) {
        // Both halves are hidden whichever was in view, and the picture of a dragged card goes
        // with them.
        m_FieldUI->Hide();
        m_BullpenUI->Hide();
        m_DragThumbnail->UnSetTexture();
    } else if (scene == Scene::BattingOrder) {
        m_BattingOrder->Hide();
    } else if (scene == Scene::ActiveSubAbility) {
        m_ActiveSubAbilityUI->Hide();
    }
}

Routine DugoutPanelOwner::SelectOrder() {
    // The callback resets the team and returns to the half last in view, so the screen is drawn
    // from the reset state.
    return DugoutAutoOrderDialog::Offer([this] {
        ResetTeam();
        ChangeScene(m_FieldOrBullpen);
    });
}

Routine DugoutPanelOwner::DBRequestActiveSubAbility() {
    co_await UtilDugout::DBRequestActiveSubAbility();
    ChangeScene(Scene::ActiveSubAbility);
}

// Changing cards

void DugoutPanelOwner::ResetTeam() {
    // After a lost answer it isn't known whether the server took the new team, so the scene is
    // opened afresh instead of going back to a state that may be outdated.
    if (m_isSaveLost) return ReopenScene();
    m_team.Reset();
}

bool DugoutPanelOwner::IsCatching() const {
    return m_SubmemberList->IsCatching();
}

void DugoutPanelOwner::SetChangeMode(bool bEnable) {
    m_bChangeMode = bEnable;
    for (const auto& panel : {m_FieldUI, m_BullpenUI}) panel->BlinkTitle(false);
    Dialog<DugoutCharaDataDetailUI>()->SetChangeMode(bEnable);
    Dialog<DugoutCharaDataDetailUI>()->SetEnableForgotSubAbility(!bEnable);
    Dialog<DugoutCardUI>()->SetEnableForgotSubAbility(!bEnable);
    if (!bEnable) UtilDugout::UpdateCharaListUI();  // all cards stand where they stood
}

void DugoutPanelOwner::OnCharaChanged() {
    m_FieldUI->RefreshRarityEffect();
    m_BullpenUI->RefreshRarityEffect();
}

Routine DugoutPanelOwner::FinishChangeMode() {
    // Saving has to finish first: leaving change mode resets the team, and the changes would be
    // gone before they were sent.
    co_await FinishChange();
    SetChangeMode(false);
}

Routine DugoutPanelOwner::AskToCancelChange() {
    const char* question = "選手の入れ替えを決定していませんが、\n戻ってよろしいでしょうか？";
    // Any answer but yes leaves the mode and the unsaved changes as they are.
    if (co_await AskYesNo("選手入れ替え", question)) CancelChange();
}

}  // namespace game
