/*
 * Shows an event's rankings as a scene of its own. On entry it reads the way back from the boot
 * parameters, awaits the request chosen by the derived class and hands the parsed ranking to
 * m_RankingUI. ChangeSceneToInfo serves both as the request's fallback and as the callback of the
 * rankings.
 */
#include "game/events/miracle/top/MascotRankingScene.h"

#include "game/app/Common.h"
#include "game/app/SceneManager.h"
#include "game/data/UtilJSON.h"
#include "game/events/miracle/Pictures.h"
#include "game/events/miracle/top/MascotPages.h"
#include "game/pennant/events/TobboEventRequests.h"
#include "game/ui/GUIOverlayManager.h"
#include "game/ui/Screens.h"

namespace game {

COMPONENT(TobboEventSceneRoot)
COMPONENT(MiracleSlotSceneRoot)

void MascotRankingScene::OnBegin() {
    m_AtlasManager.LoadAtlas();
    // The background is optional, unlike the rankings, which are a Need.
    if (m_BG) Pictures::Show(*m_BG, AssetBundleId::PENNANT2016, "pennant_top");
}

void MascotRankingScene::OnDestroy() {
    m_AtlasManager.UnloadAtlas();
}

void MascotRankingScene::onEnterScene() {
    GUIOverlayManager::I()->GetFooterUI()->Show(FooterUI::BUTTON::NONE, nullptr);
    // Read before GameStart, because ChangeSceneToInfo chooses its page by it; when empty,
    // NEWS_TOP opens.
    UtilJSON::GetString(backUrl, "backUrl", SceneManager::I()->BootJsonParam());
    StartRoutine(GameStart());
}

ServerAnswer TobboEventSceneRoot::DBRequest() {
    return Ask<TobboEvent::DBRequestTobboEveRanking>();
}

ServerAnswer MiracleSlotSceneRoot::DBRequest() {
    return Ask<TobboEvent::DBRequestMiracleSlotRanking>();
}

Routine MascotRankingScene::GameStart() {
    const auto leave = [this] { ChangeSceneToInfo(); };
    const JSONElement reply = co_await DBRequest().OrElse(leave);
    TobboEvent::RankingData ranking;
    ranking.Deserialize(reply);
    m_RankingUI->Show(ranking, ranking.myRecord.isLeague,
                      Bind(this, &MascotRankingScene::ChangeSceneToInfo));
    notifyEndPrepareScene(nullptr);
}

void MascotRankingScene::ChangeSceneToInfo() {
    OpenPage(backUrl.empty() ? Common::Url(UrlListEnum::NEWS_TOP) : backUrl);
}

void MascotRankingScene::onLeaveScene() {
    // Undoes the footer shown on entry.
    GUIOverlayManager::I()->GetFooterUI()->Hide();
}

}  // namespace game
