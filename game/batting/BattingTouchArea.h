#pragma once

#include "game/Game.h"

namespace game {

/// Covers the screen of a batting scene: a touch swings the bat.
class BattingTouchArea : public Component {
public:
    void OnTouch();
    void OnClick() {}

    METHODS(BattingTouchArea, OnTouch, OnClick)
};

}  // namespace game
