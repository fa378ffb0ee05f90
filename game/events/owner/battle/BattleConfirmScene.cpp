/*
 * Showing this subscene switches the music, puts the blurred dugout behind it and hides the footer
 * before m_BattleConfirmUI fills itself from the match data and plays its entrance.
 */
#include "game/events/owner/battle/BattleConfirmScene.h"

#include "game/app/SoundCalls.h"
#include "game/events/owner/SceneRoot.h"
#include "game/events/owner/battle/BattleConfirmUI.h"
#include "game/ui/GUIOverlayManager.h"

namespace game::Management {

COMPONENT(Management::BattleConfirmScene)

void BattleConfirmScene::Show() {
    SubScene::Show();
    SoundCalls::PlayBGMById("358-23", 1);
    SceneRoot::I()->Background()->ChangeBackground(BackgroundChanger::BackgroundType::DUGOUT_BLUR);
    GUIOverlayManager::I()->GetFooterUI()->Hide();
    m_BattleConfirmUI->Show();
}

}  // namespace game::Management
