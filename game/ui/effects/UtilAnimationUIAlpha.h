#pragma once

#include "game/Game.h"
#include "toolkit/Widget.h"

namespace game {

/// Lets a clip drive the alpha of a widget, through a field of its own.
class UtilAnimationUIAlpha : public Component {
public:
    void OnWake() override;
    void OnFrame() override;

    FIELDS(alpha, widget)

    float alpha = 1;
    Ref<toolkit::Widget> widget;  // none: the node's own
};

}  // namespace game
