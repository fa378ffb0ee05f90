#include "game/events/miracle/top/MascotRankingScene.h"

#include "game/app/Common.h"
#include "game/app/Debug.h"
#include "game/app/SceneManager.h"
#include "game/data/UtilJSON.h"
#include "game/events/miracle/Pictures.h"
#include "game/events/miracle/top/MascotPages.h"
#include "game/net/NetworkManager.h"
#include "game/pennant/events/TobboEventRequests.h"
#include "game/ui/GUIOverlayManager.h"

namespace game {

COMPONENT(TobboEventSceneRoot)
COMPONENT(MiracleSlotSceneRoot)

void MascotRankingScene::OnBegin() {
    m_AtlasManager.LoadAtlas();
    if (m_BG) Pictures::Show(*m_BG, AssetBundleId::PENNANT2016, "pennant_top");
}

void MascotRankingScene::OnDestroy() {
    m_AtlasManager.UnloadAtlas();
}

void MascotRankingScene::onEnterScene() {
    GUIOverlayManager::I()->GetFooterUI()->Show(FooterUI::BUTTON::NONE, nullptr);
    UtilJSON::GetString(backUrl, "backUrl", SceneManager::I()->BootJsonParam());
    DBRequest();
}

void TobboEventSceneRoot::DBRequest() {
    NetworkManager::order().request<TobboEvent::DBRequestTobboEveRanking>().run(
        Bind(this, &TobboEventSceneRoot::GameStart),
        Bind(this, &TobboEventSceneRoot::OnRecieveError));
}

void MiracleSlotSceneRoot::DBRequest() {
    NetworkManager::order().request<TobboEvent::DBRequestMiracleSlotRanking>().run(
        Bind(this, &MiracleSlotSceneRoot::GameStart),
        Bind(this, &MiracleSlotSceneRoot::OnRecieveError));
}

void MascotRankingScene::GameStart(const std::string& reply) {
    TobboEvent::RankingData ranking;
    ranking.Deserialize(JSONElement(reply));
    m_RankingUI->Show(ranking, ranking.myRecord.isLeague,
                      Bind(this, &MascotRankingScene::ChangeSceneToInfo));
    notifyEndPrepareScene(nullptr);
}

void MascotRankingScene::ChangeSceneToInfo() {
    MascotPages::Open(backUrl.empty() ? Common::Url(UrlListEnum::NEWS_TOP) : backUrl);
}

void MascotRankingScene::OnRecieveError(int errorId, const std::string& message) {
    Debug::LogWarning("{} {}", errorId, message);
    ChangeSceneToInfo();
}

void MascotRankingScene::onLeaveScene() {
    GUIOverlayManager::I()->GetFooterUI()->Hide();
}

}  // namespace game
