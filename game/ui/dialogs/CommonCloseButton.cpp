/*
 * Turns a click into the close sound and a message to the target; the second class runs its
 * handlers already when the finger goes down, if enabled.
 */
#include "game/ui/dialogs/CommonCloseButton.h"

#include "game/resources/GuiSoundHelper.h"
#include "toolkit/SpriteView.h"

namespace game {

COMPONENT(CommonCloseButton)
COMPONENT(Tovrin_UIButton)

void CommonCloseButton::OnTouch() {
    GuiSoundHelper::playSe(GuiSoundHelper::SeId::BUTTON_CLOSE);
    Target->Send(Message, {}, Receiver::Needed);
}

void Tovrin_UIButton::OnPress(const Press&, bool down) {
    if (down && Enabled()) Run(onPressDown);
}

}  // namespace game
