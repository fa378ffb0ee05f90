/*
 * Shows a card whose grade can be raised and passes the buttons on to the grade manager, whose
 * routines it starts. The manager gets the card and the training scene with each Show, so Setup
 * must have set the scene before. Leaving by the back button opens the card's details.
 */
#include "game/dugout/development/DugoutGradeUI.h"

#include "game/dugout/development/DugoutGradeManager.h"
#include "game/dugout/development/DugoutTrainingScene.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/tutorials/UtilTutorial.h"

namespace game {

COMPONENT(DugoutGradeUI)

void DugoutGradeUI::Show(const Chara& card) {
    m_BaseCharaData = card;
    Owner().SetActive(true);
    m_TrainingScene->ShowBase(card, m_BaseCharaPos);
    m_GradeManager->Show(card, m_TrainingScene);
    UtilTutorial::ShowTutorialQueue(
        {TutorialIds::DUGOUT2016_TRAINING_GREAD, TutorialIds::DUGOUT2016_TRAINING_MULTI_GRADE});
}

void DugoutGradeUI::OnClickOK(const Ref<Node>&) {
    GuiSoundHelper::PlayOKSound();
    StartRoutine(m_GradeManager->OnClickGradeUpButton());
}

void DugoutGradeUI::OnClickBack(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    // A previewed grade and its flash belong to the choice that is dropped here, so the row must
    // go back to the card's real grade before the details open.
    m_GradeManager->ResetCharaGrade();
    m_GradeManager->ClearChoice();
    m_TrainingScene->ShowCharaDetail(m_BaseCharaData, !m_TrainingScene->m_FromMemberList);
}

void DugoutGradeUI::OnClickMisc(const Ref<Node>& obj) {
    if (obj->Name() == "OmakaseButton") {
        GuiSoundHelper::PlayOKSound();
        StartRoutine(m_GradeManager->OnClickOmakaseButton());
    } else if (obj->Name() == "MultipleGradeButton") {
        GuiSoundHelper::PlayOKSound();
        StartRoutine(m_GradeManager->OnClickMultipleGradeUpButton());
    }
}

}  // namespace game
