#pragma once

#include "game/batting/PitcherBattingMachine.h"

namespace game {

/// The one machine of the breakable-target game: the first of its list.
class Sugoroku_BonnoPitcherBattingMachine : public PitcherBattingMachine {
public:
    void InitParam() { PitcherBattingMachine::InitParam(EBATTINGMACHINE_TYPE{}); }
};

}  // namespace game
