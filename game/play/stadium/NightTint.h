#pragma once

#include "game/Game.h"

namespace game {

/// On a part of a stadium: under a night sky it is darker, unless the floodlights reach it.
class NightTint : public Component {
public:
    void OnBegin() override;

    FIELDS(colour)

private:
    Colour colour{0.3f, 0.35f, 0.52f, 1};  // multiplies its materials
};

}  // namespace game
