/*
 * Opens the scene of player lists: it hides the footer, changes background and music, and then
 * starts the list with the type that Init stored last, or NORMAL without one.
 */
#include "game/events/owner/players/CharaListScene.h"

#include "game/app/SoundCalls.h"
#include "game/events/owner/SceneRoot.h"
#include "game/events/owner/players/CharaListUI.h"
#include "game/ui/GUIOverlayManager.h"

namespace game::Management {

COMPONENT(Management::CharaListScene)

void CharaListScene::Show() {
    SubScene::Show();
    GUIOverlayManager::I()->GetFooterUI()->Hide();
    SceneRoot::I()->Background()->ChangeBackground(BackgroundChanger::BackgroundType::DUGOUT_BLUR);
    SoundCalls::PlayBGMById("ManagementMain", 1);
    m_CharaListUI->Show(m_CharaListType);
}

}  // namespace game::Management
