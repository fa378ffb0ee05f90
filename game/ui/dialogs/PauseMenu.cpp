/*
 * Switches the menu's node on and off and runs the given callback, if any, straight afterwards.
 */
#include "game/ui/dialogs/PauseMenu.h"

#include "game/resources/GuiSoundHelper.h"
#include "game/ui/PauseActionBase.h"

namespace game {

COMPONENT(PauseMenu)

void PauseMenu::Show(std::function<void()> onShowCallback) {
    Owner().SetActive(true);
    if (onShowCallback) onShowCallback();
}

void PauseMenu::Hide(std::function<void()> onHideCallback) {
    Owner().SetActive(false);
    if (onHideCallback) onHideCallback();
}

void PauseMenu::ForceHide() {
    const auto controller = BattingCalls::Controller();
    // Without a batting controller nothing happens: no sound, and the menu stays as it is.
    if (!controller) return;
    GuiSoundHelper::playSe(GuiSoundHelper::SeId::BUTTON_CONTINUE);
    controller->Send("HidePauseMenu");
}

}  // namespace game
