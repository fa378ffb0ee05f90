/*
 * Loads the two atlases when the scene begins and unloads them when it is destroyed. On entering,
 * the controller starts the game, and the scene counts as prepared only when the controller calls
 * back. Leaving hides the footer that YakyuBanTopView::Show brought up.
 */
#include "game/events/slugger/top/YakyuBanTopScene.h"

#include "game/resources/AssetBundleManager.h"
#include "game/ui/GUIOverlayManager.h"

namespace game {

COMPONENT(YakyuBanTopScene)

void YakyuBanTopScene::OnBegin() {
    LoadAtlas(m_TopAtlas, AssetBundleId::YAKYUBAN, "YakyuBan");
    LoadAtlas(m_TeamLogoAtlas, AssetBundleId::COMMON2016, "TeamLogo");
}

void YakyuBanTopScene::OnDestroy() {
    UnloadAtlas(m_TopAtlas);
    UnloadAtlas(m_TeamLogoAtlas);
    Resources::DestroyUnused();
}

void YakyuBanTopScene::onEnterScene() {
    m_Controller->GameStart([this] { notifyEndPrepareScene(); });
}

void YakyuBanTopScene::onLeaveScene() {
    GUIOverlayManager::I()->GetFooterUI()->Hide();
}

}  // namespace game
