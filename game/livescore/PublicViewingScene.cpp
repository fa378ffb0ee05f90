/*
 * Loads its atlas at the start, opens the live score panels over the footer on entering, and on
 * leaving releases the atlas and hides the footer. ShowGames is also registered as a method, so
 * the panels can be opened again.
 */
#include "game/livescore/PublicViewingScene.h"

#include "game/resources/AssetBundleManager.h"
#include "game/ui/GUIOverlayManager.h"

namespace game {

COMPONENT(PublicViewingScene)

void PublicViewingScene::OnBegin() {
    LoadAtlas(m_Atlas, AssetBundleId::RAID2016, "Raid");
}

void PublicViewingScene::onEnterScene() {
    GUIOverlayManager::I()->GetFooterUI()->Show(FooterUI::BUTTON::NONE, nullptr);
    notifyEndPrepareScene();
    ShowGames();
}

void PublicViewingScene::ShowGames() {
    GUIOverlayManager::I()->ShowPublicViewingTop();
}

void PublicViewingScene::onLeaveScene() {
    UnloadAtlas(m_Atlas);
    GUIOverlayManager::I()->GetFooterUI()->Hide();
}

}  // namespace game
