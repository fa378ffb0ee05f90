/*
 * Takes a game from the server's reply to the way out. GameStart stores the result and opens the
 * BATTLE view; from there BattleUI either asks for RESULT or, after an exhibition, calls Leave
 * directly.
 */
#include "game/events/owner/battle/BattleScene.h"

#include "game/app/SceneType.h"
#include "game/app/SoundCalls.h"
#include "game/events/owner/battle/BattleResultUI.h"
#include "game/events/owner/battle/BattleUI.h"
#include "game/events/owner/data/ManagementData.h"
#include "game/ui/Screens.h"

namespace game {

PRELOAD_ACTION(Management::BattleScene)

}

namespace game::Management {

COMPONENT(Management::BattleScene)

void BattleScene::GameStart(const JSONElement& reply) {
    // Has to come before ChangeMainView, because BattleUI reads gameResultData as soon as it is
    // shown.
    ManagementData::DeserializeGameResultData(reply);
    GUIOverlayManager::I()->GetFooterUI()->Hide();
    SoundCalls::PlayBGMById("pennant_battle2", 1);
    notifyEndPrepareScene();
    ChangeMainView(MainView::BATTLE);
}

void BattleScene::ChangeMainView(MainView mainView) {
    if (mainView == MainView::BATTLE) {
        m_BattleUI->Show();
    } else {
        // The score goes first, so that the two views are not active together.
        m_BattleUI->Owner().SetActive(false);
        m_BattleResultUI->Show();
    }
}

void BattleScene::Leave() {
    OpenScene(SceneType::MANAGEMENT_CHARA_LIST);
}

void BattleScene::onLeaveScene() {
    GUIOverlayManager::I()->ReleaseCardTexture();
    GUIOverlayManager::DialogForceClose();
    m_Atlases.UnloadAtlas();
}

}  // namespace game::Management
