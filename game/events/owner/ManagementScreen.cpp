/*
 * Plays a screen's closing clip while touches are held, then has SceneRoot change the sub-scene,
 * so no tap can interrupt the departure.
 */
#include "game/events/owner/ManagementScreen.h"

#include "game/ui/Screens.h"

namespace game::Management {

void ManagementScreen::LeaveFor(SceneRoot::SUBSCENE subScene) {
    StartRoutine(Leave(subScene));
}

Routine ManagementScreen::Leave(SceneRoot::SUBSCENE subScene) {
    const Hold touches = GUIOverlayManager::I()->HoldTouches();
    co_await PlayAnimationByEndName("out");
    touches.LetGo();  // first: the change blocks them, too
    SceneRoot::I()->ChangeSubScene(subScene);
}

}  // namespace game::Management
