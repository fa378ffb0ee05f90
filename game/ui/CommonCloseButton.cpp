/*
 * Turns touches into calls: one button sends its message to a target, the other runs onPressDown
 * while it is enabled.
 */
#include "game/ui/CommonCloseButton.h"

#include "game/app/SoundCalls.h"
#include "toolkit/SpriteView.h"

namespace game {

COMPONENT(CommonCloseButton)
COMPONENT(Tovrin_UIButton)

void CommonCloseButton::OnTouch() {
    SoundCalls::PlayNoSound();
    Target->Send(Message, {}, Receiver::Needed);
}

void Tovrin_UIButton::OnPress(const Press&, bool down) {
    if (down && Enabled()) Run(onPressDown);
}

}  // namespace game
