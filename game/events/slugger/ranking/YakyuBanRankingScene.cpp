/*
 * Holds the state of the ranking scene and hands each change to both views, which show or hide
 * themselves by it. The views come back here to change the state, move the map or leave for the
 * event's top.
 */
#include "game/events/slugger/ranking/YakyuBanRankingScene.h"

#include "game/app/SceneType.h"
#include "game/app/SoundCalls.h"
#include "game/resources/AssetBundleManager.h"
#include "game/ui/Screens.h"

namespace game {

COMPONENT(YakyuBanRankingScene)

void YakyuBanRankingScene::OnBegin() {
    LoadAtlas(m_RankingAtlas, AssetBundleId::YAKYUBAN, "YakyuBanRanking");
    LoadAtlas(m_TeamLogoAtlas, AssetBundleId::COMMON2016, "TeamLogo");
    SoundCalls::PlayBGMById("bgm_pennant_2", 1);
    // The default state is TOP: it hides the detail view and starts the top view's routine.
    MoveToTop();
}

void YakyuBanRankingScene::OnDestroy() {
    Resources::DestroyUnused();
}

void YakyuBanRankingScene::onEnterScene() {
    notifyEndPrepareScene();
}

void YakyuBanRankingScene::onLeaveScene() {
    GUIOverlayManager::I()->GetFooterUI()->Hide();
    UnloadAtlas(m_RankingAtlas);
    UnloadAtlas(m_TeamLogoAtlas);
    Resources::DestroyUnused();
}

void YakyuBanRankingScene::ChangeState(const YakyuBanRankingState& state) {
    m_State = state;
    m_TopView->CanClick = m_DetailView->CanClick = false;
    m_TopView->ManageChangeSceneState(state);
    m_DetailView->ManageChangeSceneState(state);
    m_TopView->CanClick = m_DetailView->CanClick = true;
}

void YakyuBanRankingScene::ChangeMap(int teamId) {
    // -1 means that no club has been shown: the map is then set up on the first one without a
    // flight. Later calls fly from the last club, and the same club again moves nothing.
    if (m_CurrentMapTeamId == -1) {
        m_Map->Setup(teamId);
    } else if (m_CurrentMapTeamId != teamId) {
        m_Map->MoveAnimation(m_CurrentMapTeamId, teamId);
    }
    m_CurrentMapTeamId = teamId;
}

void YakyuBanRankingScene::ChangeSceneToEventTop() {
    OpenScene(SceneType::YAKYUBAN_TOP);
}

}  // namespace game
