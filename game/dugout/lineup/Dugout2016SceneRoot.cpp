/*
 * Runs the dugout scene and the changes between its subscenes. The request for the top data goes
 * out in advance, and spare rows are made frame by frame until GameStart receives the reply, sets
 * up the data and opens the first subscene. Later changes store a card, a number and an origin in
 * members before they call ChangeSubScene, and Prepare passes these on to the next subscene.
 * Leaving the scene releases the shared data.
 */
#include "game/dugout/lineup/Dugout2016SceneRoot.h"

#include "game/app/App.h"
#include "game/app/SceneManager.h"
#include "game/app/SceneType.h"
#include "game/dugout/data/DugoutData.h"
#include "game/dugout/data/DugoutRequests.h"
#include "game/dugout/data/UtilDugout.h"
#include "game/dugout/lists/DugoutListManager.h"
#include "game/dugout/lists/DugoutSortUtil.h"
#include "game/resources/SoundManager.h"
#include "game/ui/GUIOverlayManager.h"
#include "game/ui/dialogs/InfomationDialog.h"

namespace game {

using Dugout::DugoutData;

COMPONENT(Dugout2016SceneRoot)
PRELOAD_ACTION(Dugout2016SceneRoot)

namespace {

constexpr const char* SpareRows = "spare rows";

}  // namespace

void Dugout2016SceneRoot::PreloadAction() {
    DugoutData::bSOC = false;
    PreloadBy<Dugout::DBRequestDugout2016Top>();
}

void Dugout2016SceneRoot::onEnterScene() {
    SubSceneRoot::onEnterScene();
    GUIOverlayManager::SetPPVNoticeEnabled(true);
    // Started under a name, because the routine has no end of its own and GameStart stops it by
    // that name.
    StartRoutine(MakeInitializedMemberData(), SpareRows);
}

/// Uses the time until the server answers.
Routine Dugout2016SceneRoot::MakeInitializedMemberData() {
    DugoutListManager::I()->MakeInitializedData();
    while (true) {
        // Gives the frame back between the portions, so the scene keeps moving while rows are
        // added.
        co_await NextFrame();
        DugoutListManager::I()->AddInitializedData();
    }
}

void Dugout2016SceneRoot::GameStart(const JSONElement& reply) {
    // Spare rows stop before the reply is set up, so the two don't work on the list in turns.
    StopRoutines(SpareRows);
    UtilDugout::SetupTopDataJsonCallBack(reply, true);
    App::Sound()->PlayBGMById(Music());
    DugoutData::sortData = DugoutSortUtil::LoadSortData();
    GUIOverlayManager::I()->SetCardTexture();

    const SceneType type = SceneManager::I()->sceneType();
    // Set before the subscene opens. A start as DugoutMemberList also leads to MAIN, and this flag
    // is what sets it apart.
    DugoutData::bForceMemberList = type == SceneType::DugoutMemberList;
    ChangeSubScene(type == SceneType::Dugout_Tradestorage ? SUBSCENE::TRADE : SUBSCENE::MAIN);

    FooterUI& footer = *GUIOverlayManager::I()->GetFooterUI();
    footer.SetCommunityCount(DugoutData::topData->notificationCount);
    footer.SetGachaCount(DugoutData::topData->gachaNotificationCount);
    footer.SetMatchupCount(DugoutData::topData->dailyChallengeClearCount);
    footer.CheckDailyChallenge();
}

void Dugout2016SceneRoot::onLeaveScene() {
    // Stops the filling of the bench list before the data is released.
    UtilDugout::StopInitializeBenchCharaListUI();
    DugoutData::ReleaseDataAll();
    // The overlay may be gone by now, so it is tested here, unlike in GameStart.
    if (const auto& overlay = GUIOverlayManager::I()) overlay->ReleaseCardTexture();
    SubSceneRoot::onLeaveScene();
}

bool Dugout2016SceneRoot::IsFade(int from, int to) const {
    const auto isFar = [](int subScene) {
        return subScene == int(SUBSCENE::FARM) || subScene == int(SUBSCENE::TRADE);
    };
    // FARM and TRADE fade in both directions, TRAINING only on the way in, and any subscene that
    // isn't loaded yet fades too. From TRAINING back to a loaded MAIN there is no fade.
    return isFar(from) || isFar(to) || to == int(SUBSCENE::TRAINING) || !FindLoaded(to);
}

void Dugout2016SceneRoot::Prepare(SubScene& next) {
    // The cast to a reference throws when the type doesn't fit, so each subscene prepared here
    // must derive from DugoutSubSceneBase.
    auto& subScene = dynamic_cast<DugoutSubSceneBase&>(next);
    // These members keep their values until the next ChangeTrainingScene or ChangeSubMenuScene.
    subScene.Setup(m_charaData, m_what);
    subScene.SetFromMemberList(m_from.memberList);
    subScene.SetFromCharaDetail(m_from.charaDetail);
}

void Dugout2016SceneRoot::ChangeTrainingScene(Dugout::TrainingSelectMode mode, const Chara& data,
                                              DugoutOrigin from) {
    // One int serves for both a training mode and a submenu scene; which of them it is depends on
    // the subscene that receives it.
    m_what = int(mode);
    m_charaData = data;
    m_from = from;
    ChangeSubScene(SUBSCENE::TRAINING);
}

void Dugout2016SceneRoot::ChangeSubMenuScene(DugoutSubMenuScene::Scene scene, const Chara& data,
                                             DugoutOrigin from, Action callback) {
    m_what = int(scene);
    m_charaData = data;
    m_from = from;
    ChangeSubScene(SUBSCENE::SUBMENU, std::move(callback));
}

void Dugout2016SceneRoot::BackToMainDugout(DugoutPanelOwner::Scene eType) {
    ChangeSubScene(SUBSCENE::MAIN, [eType] {
        // The main screen is looked up when the callback runs, not before, since MAIN may not be
        // loaded when the change is asked for.
        if (DugoutPanelOwner* main = MainScreen()) main->ChangeScene(eType);
    });
}

DugoutPanelOwner* Dugout2016SceneRoot::MainScreen() {
    const auto& root = I();
    // Null without a root, while MAIN isn't loaded, or when it is no DugoutPanelOwner, so callers
    // must test the result.
    const Ref<SubScene> main = root ? root->FindLoaded(int(SUBSCENE::MAIN)) : nullptr;
    return main ? dynamic_cast<DugoutPanelOwner*>(main.Get()) : nullptr;
}

}  // namespace game
