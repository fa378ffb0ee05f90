/*
 * Switches its node on and off, by methods that can be called by name.
 */
#pragma once

#include "game/Game.h"

namespace game {

class EndingtBackground : public Component {
public:
    void Reset() { Owner().SetActive(false); }
    void ShowBackground() { Owner().SetActive(true); }

    METHODS(EndingtBackground, Reset, ShowBackground)
};

}  // namespace game
