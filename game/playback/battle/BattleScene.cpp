/*
 * Loads the sprite atlas on waking and shows the BattleBG texture from the battle asset bundle.
 */
#include "game/playback/battle/BattleScene.h"

#include "game/resources/AssetBundleManager.h"

namespace game::Playback {

COMPONENT(BattleScene)

void BattleScene::OnWake() {
    m_AtlasManager.LoadAtlas();
    m_battleBG->SetTexture(
        AssetBundleManager::order()->Load<Texture>(AssetBundleId::BATTLE, "BattleBG"));
}

}  // namespace game::Playback
