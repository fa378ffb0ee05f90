/*
 * Shows a card whose main ability can be raised and stands between the training scene and the
 * content that handles the magazines. Show keeps the mode from which the player came. The content
 * calls back here to draw the raised card, to show the footer and to leave, so GobackScene serves
 * both the back button and the content. Setup has to come before Show.
 */
#include "game/dugout/development/DugoutMainAbilityUI.h"

#include "game/dugout/data/UtilDugout.h"
#include "game/dugout/development/DugoutMainAbilityUIContent.h"
#include "game/dugout/development/DugoutTrainingScene.h"
#include "game/dugout/lineup/Dugout2016SceneRoot.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/tutorials/UtilTutorial.h"

namespace game {

using Dugout::TrainingSelectMode;

COMPONENT(DugoutMainAbilityUI)

void DugoutMainAbilityUI::Show(const Chara& card, TrainingSelectMode eMode) {
    m_BefourSelectMode = eMode;
    Owner().SetActive(true);
    // Must come before the content's Show: the content updates the row in charaUI, which would
    // still be that of the former card.
    SetupBaseChara(card);
    m_MainAbiManager->Show(card, this);
    UtilTutorial::ShowTutorial(TutorialIds::DUGOUT2016_TRAINING_MAINABI);
}

void DugoutMainAbilityUI::SetupBaseChara(const Chara& card) {
    // Also runs after each raise, so GobackScene hands on the raised card, not the one given to
    // Show.
    m_BaseCharaData = card;
    charaUI = m_TrainingScene->ShowBase(card, m_BaseCharaPos);
}

void DugoutMainAbilityUI::ShowFooter() const {
    m_TrainingScene->ShowFooter();
}

void DugoutMainAbilityUI::GobackScene() {
    using enum TrainingSelectMode;
    const TrainingSelectMode mode = m_BefourSelectMode;
    const bool keepsOrigin = mode == NORMAL || mode == SUBABI;
    const bool fromMemberList = m_TrainingScene->m_FromMemberList;
    // Three ways back: NORMAL and SUBABI reopen with the scene's origin flags, HEADCOACH and COACH
    // reopen with both flags false, and other modes, NONE among them, open the card's details.
    if (!keepsOrigin && mode != HEADCOACH && mode != COACH) {
        return UtilDugout::ShowCharaDataDetailUI(m_BaseCharaData, false, fromMemberList);
    }
    Dugout2016SceneRoot::I()->ChangeTrainingScene(
        mode, m_BaseCharaData,
        {.memberList = keepsOrigin && fromMemberList,
         .charaDetail = keepsOrigin && m_TrainingScene->m_FromCharaDetail});
}

void DugoutMainAbilityUI::OnClickOK(const Ref<Node>&) {
    GuiSoundHelper::PlayOKSound();
    StartRoutine(m_MainAbiManager->OnClickMainAbiButton());
}

void DugoutMainAbilityUI::OnClickBack(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    m_MainAbiManager->ClearChoice();
    GobackScene();
}

void DugoutMainAbilityUI::OnClickMisc(const Ref<Node>& obj) {
    if (obj->Name() != "OmakaseButton") return;
    GuiSoundHelper::PlayNoSound();
    StartRoutine(m_MainAbiManager->OnClickOmakaseButton());
}

}  // namespace game
