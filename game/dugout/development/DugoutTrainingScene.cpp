/*
 * Switches between four panels that develop one card and gives them the background, footer and
 * header they share. Setup stores the card and the mode, then Show turns the mode into one panel
 * and passes the card on. Hide puts the mode back to NONE, so Setup has to come before each Show
 * that is to open a panel. The panels get this scene in OnWake and can call ShowBase, ShowFooter
 * and ShowCharaDetail on it.
 */
#include "game/dugout/development/DugoutTrainingScene.h"

#include "game/app/SceneType.h"
#include "game/dugout/data/DugoutData.h"
#include "game/dugout/data/UtilDugout.h"
#include "game/dugout/development/DugoutGradeUI.h"
#include "game/dugout/development/DugoutMainAbilityUI.h"
#include "game/dugout/development/DugoutSubAbilityUI.h"
#include "game/dugout/development/DugoutTrainingListUI.h"
#include "game/dugout/development/TrainingRules.h"
#include "game/dugout/lineup/Dugout2016SceneRoot.h"
#include "game/dugout/lists/DugoutHeaderUI.h"
#include "game/dugout/lists/PlaceRow.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"

namespace game {

using BackgroundID = DugoutBackgroundChanger::BackgroundID;

COMPONENT(DugoutTrainingScene)

namespace {

// GRADE and MAINABI have no case of their own: they reach the default, where whatever IsAwakening
// does not accept gets the Grade background.
BackgroundID BackgroundOf(Dugout::TrainingSelectMode mode) {
    using enum Dugout::TrainingSelectMode;
    switch (mode) {
        case NORMAL:
            return BackgroundID::Strengthening;
        case HEADCOACH:
            return BackgroundID::StrengtheningHeadCoach;
        case EVOLUTION:
            return BackgroundID::StrengtheningEvolution;
        case COACH:
            return BackgroundID::StrengtheningCoach;
        case SPECIAL:
            return BackgroundID::StrengtheningSP;
        case SUBABI:
            return BackgroundID::StrengtheningSubabi;
        default:
            return TrainingRules::IsAwakening(mode) ? BackgroundID::StrengtheningAwakening
                                                    : BackgroundID::Grade;
    }
}

}  // namespace

void DugoutTrainingScene::OnWake() {
    m_TrainingListUI->Setup(this);
    m_GradeUI->Setup(this);
    m_SubAbilityUI->Setup(this);
    m_MainAbilityUI->Setup(this);
}

void DugoutTrainingScene::Setup(const Chara& card, int mode) {
    m_charaData = card;
    m_Mode = Mode(mode);
}

void DugoutTrainingScene::Show() {
    DugoutSubSceneBase::Show();
    m_HeaderUI->Show(DugoutHeaderUI::HeaderType::SLIM, false);
    HideScenes();
    // These three modes are tested before the range, so the training panel can't claim them
    // wherever their numbers lie. Of the rest, NONE and anything from SERVANT_RA on open no panel.
    if (m_Mode == Mode::GRADE) {
        ShowScene(Scene::Grade);
    } else if (m_Mode == Mode::SUBABI) {
        ShowScene(Scene::SubAbility);
    } else if (m_Mode == Mode::MAINABI) {
        ShowScene(Scene::MainAbility);
    } else if (m_Mode > Mode::NONE && m_Mode < Mode::SERVANT_RA) {
        ShowScene(Scene::Training);
    }
}

void DugoutTrainingScene::Hide() {
    HideScenes();
    // Keeps the mode for the next visit: after a visit in NORMAL, a Show in MAINABI hands NORMAL
    // to the main ability panel.
    m_BefourMode = std::exchange(m_Mode, Mode::NONE);
    GUIOverlayManager::I()->GetFooterUI()->Hide();
    DugoutSubSceneBase::Hide();
}

void DugoutTrainingScene::HideScenes() {
    m_TrainingListUI->Hide();
    m_GradeUI->Hide();
    m_SubAbilityUI->Hide();
    m_MainAbilityUI->Hide();
}

void DugoutTrainingScene::ShowScene(Scene scene) {
    Dugout2016SceneRoot::ChangeBackground(BackgroundOf(m_Mode));
    ShowFooter();
    switch (scene) {
        case Scene::Training:
            return m_TrainingListUI->Show(m_charaData, m_Mode);
        case Scene::Grade:
            return m_GradeUI->Show(m_charaData);
        case Scene::SubAbility:
            return m_SubAbilityUI->Show(m_charaData);
        case Scene::MainAbility:
            return m_MainAbilityUI->Show(m_charaData, m_BefourMode);
    }
}

/// Its own button opens the dugout afresh.
void DugoutTrainingScene::ShowFooter() const {
    // Captures nothing of the scene, so the footer can keep it for longer than the scene lives;
    // bSOC is read at the press, not now.
    const std::function<void()> reopen = [] {
        GuiSoundHelper::PlayOKSound();
        OpenScene(Dugout::DugoutData::bSOC ? SceneType::DUGOUT_SOC_2016 : SceneType::DUGOUT_2016);
    };
    GUIOverlayManager::I()->GetFooterUI()->Show(FooterUI::BUTTON::DUGOUT, reopen);
}

Ref<DugoutCharaDataListUI> DugoutTrainingScene::ShowBase(const Chara& card, const Ref<Node>& place,
                                                         MiddleView view) const {
    m_HeaderUI->UpdateParameter();
    const auto row = PlaceRow(card, place);
    row->SetMiddleViewType(view);
    return row;
}

void DugoutTrainingScene::ShowCharaDetail(const Chara& card, bool overTeam) const {
    // The card is captured by value, because over the team this is handed to ChangeSubScene and
    // may run after the caller's reference has gone.
    const auto show = [card] { UtilDugout::ShowCharaDataDetailUI(card, false, false); };
    if (!overTeam) return show();
    Dugout2016SceneRoot::I()->ChangeSubScene(Dugout2016SceneRoot::SUBSCENE::MAIN, show);
}

}  // namespace game
