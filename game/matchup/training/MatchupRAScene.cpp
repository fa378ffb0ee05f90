/*
 * Runs the training as a small state machine: m_eCurScene names the screen on show, and
 * ChangeScene hides the old one before showing the next. Show only starts the request for the
 * cards; the top screen follows once the reply is in m_RAData and a card is selected. The screens
 * hold a pointer back to this scene, which owns the record they work on. Failed requests end in
 * GoBack, which picks the way out by the current screen.
 */
#include "game/matchup/training/MatchupRAScene.h"

#include "game/app/SceneManager.h"
#include "game/app/SoundCalls.h"
#include "game/app/UtilSystem.h"
#include "game/matchup/MatchupSceneRoot.h"
#include "game/matchup/training/DBRequestMatchup_RA_2016.h"
#include "game/resources/AssetBundleManager.h"
#include "game/ui/Ask.h"
#include "game/ui/Screens.h"
#include "game/ui/tutorials/UtilTutorial.h"

namespace game {

COMPONENT(MatchupRAScene)

void MatchupRAScene::OnWake() {
    // All four are hidden here by hand, since m_eCurScene starts as NONE and HideScreen does
    // nothing for it.
    m_TopUI->SetMathcupRAScene(this);
    m_SoulIn->SetMathcupRAScene(this);
    m_AddReinforcementUI->SetMathcupRAScene(this);
    m_CharaChangeUI->SetMathcupRAScene(this);
    m_TopUI->Hide();
    m_SoulIn->Hide();
    m_AddReinforcementUI->Hide();
    m_CharaChangeUI->Hide();
}

void MatchupRAScene::ShowBackground(const Ref<PictureView>& view, const char* name) {
    const auto& bundles = AssetBundleManager::order();
    // A view that already has its texture is left alone, so repeated calls don't load it again.
    if (!bundles || view->GetTexture()) return;
    bundles->LoadTexture(view, AssetBundleId::MATCHUP2016, name, {});
}

// Coming and going

void MatchupRAScene::Show() {
    const auto& bundles = AssetBundleManager::order();
    // Hide releases the atlas texture, so it is loaded again here when missing.
    if (bundles && m_matchupRAAtlas && !m_matchupRAAtlas->SpriteMaterial()->mainTexture) {
        m_matchupRAAtlas->SpriteMaterial()->mainTexture =
            bundles->Load<Texture>(AssetBundleId::MATCHUP2016, "MatchupRA");
    }
    Owner().SetActive(true);
    StartRoutine(DBRequestRA());
}

void MatchupRAScene::Hide() {
    // Back to NONE, so that a failed request on the next Show leads to the quest and not to a
    // screen.
    HideScreen(std::exchange(m_eCurScene, SCENE::NONE));
    m_CharaChangeUI->Reset();
    Owner().SetActive(false);
    UtilSystem::ReleaseTexture(m_matchupRAAtlas);
}

void MatchupRAScene::BackToMatchupScene() {
    m_SceneRoot->ChangeScene(MATCHUP_SCENE::AREA);
    MatchupSceneRoot::PlayMusic();
}

void MatchupRAScene::ChangeScene(SCENE scene) {
    // The new value is in place before either screen is touched, so a request that fails later
    // goes back from the new screen. Naming the current screen hides it and shows it afresh.
    HideScreen(std::exchange(m_eCurScene, scene));
    switch (scene) {
        case SCENE::TOP:
            m_TopUI->Show();
            ShowBars();
            return UtilTutorial::ShowTutorial(TutorialIds::RA_TOP_1);
        case SCENE::SOULIN:
            m_SoulIn->Show(m_RAData);
            return SoundCalls::PlayBGMById("ra_levelup2016", 1);
        case SCENE::ADD_REAINFORCE:
            m_AddReinforcementUI->Show(m_RAData);
            return UtilTutorial::ShowTutorial(TutorialIds::RA_POWERUP);
        case SCENE::CHARA_CHANGE:
            return m_CharaChangeUI->Show(m_RAData);
        case SCENE::NONE:
            return;
    }
}

void MatchupRAScene::HideScreen(SCENE scene) {
    if (scene == SCENE::TOP) m_TopUI->Hide();
    if (scene == SCENE::ADD_REAINFORCE) m_AddReinforcementUI->Hide();
    if (scene == SCENE::CHARA_CHANGE) m_CharaChangeUI->Hide();
    // Only the level screen has music of its own, so leaving it brings the training's theme back.
    if (scene != SCENE::SOULIN) return;
    m_SoulIn->Hide();
    SoundCalls::PlayBGMById("ra_top2016", 1);
}

void MatchupRAScene::ShowBars() {
    GUIOverlayManager::I()->GetHeaderUI()->Show();
    MatchupSceneRoot::ShowFooter(Bind(this, &MatchupRAScene::BackToMatchupScene));
}

// Requests

Routine MatchupRAScene::DBRequestRA() {
    const auto leave = [this] { GoBack(); };
    const JSONElement reply = co_await Ask<DBRequestMatchup_RA_List_2016>().OrElse(leave);
    m_RAData.Deserialize(reply);
    // Card() dereferences the selected card, so no screen may open without one.
    if (!m_RAData.GetRASelected()) {
        BackToMatchupScene();
        Tell("選手育成", "育成できる選手がいません。");
        co_return;
    }
    UncoverScreen();
    // After buying a reinforcement the record is new but the screen stays. Otherwise the top
    // opens, with its music started here because coming from NONE starts none.
    if (m_eCurScene != SCENE::ADD_REAINFORCE) {
        ChangeScene(SCENE::TOP);
        SoundCalls::PlayBGMById("ra_top2016", 1);
    }
}

Routine MatchupRAScene::DBReaquestGetList() {
    const auto leave = [this] {
        if (m_eCurScene != SCENE::ADD_REAINFORCE) GoBack();  // that one sells no levels
    };
    // Copied before the wait. Afterwards Card() is looked up again instead of keeping a reference,
    // since m_RAData can be read anew in between.
    const std::string card = Card().playerInfo->UCID();
    const JSONElement reply =
        co_await Ask<DBRequestMatchup_RA_Levelup_List_2016>(card).OrElse(leave);
    Card().DeserializeLvelUp(reply);
}

// Before the first screen the way leads to the quest, from the top to the news, and from the other
// screens to the top.
void MatchupRAScene::GoBack() {
    if (m_eCurScene == SCENE::NONE) return BackToMatchupScene();
    if (m_eCurScene == SCENE::TOP) return SceneManager::I()->ForceChangeSceneToNews();
    ChangeScene(SCENE::TOP);
}

}  // namespace game
