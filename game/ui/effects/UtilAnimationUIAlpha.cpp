/*
 * Takes over the widget's alpha on waking, then writes the field back whenever the two differ.
 */
#include "game/ui/effects/UtilAnimationUIAlpha.h"

namespace game {

COMPONENT(UtilAnimationUIAlpha)

void UtilAnimationUIAlpha::OnWake() {
    if (!widget) widget = Get<toolkit::Widget>();
    alpha = widget->Alpha();
}

void UtilAnimationUIAlpha::OnFrame() {
    if (widget->Alpha() != alpha) widget->SetAlpha(alpha);
}

}  // namespace game
