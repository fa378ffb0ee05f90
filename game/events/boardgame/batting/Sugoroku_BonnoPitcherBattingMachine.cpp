/*
 * Registers the call that sets up this machine for code that knows it only as a PitcherModelBase.
 */
#include "game/events/boardgame/batting/Sugoroku_BonnoPitcherBattingMachine.h"

#include "game/play/players/PitcherModelCalls.h"

namespace game {

COMPONENT(Sugoroku_BonnoPitcherBattingMachine)

FILL_CALLS(PitcherModelCalls::InitSugorokuMachine = [](PitcherModelBase& model) {
    // Any other kind of model makes this cast throw std::bad_cast.
    dynamic_cast<Sugoroku_BonnoPitcherBattingMachine&>(model).InitParam();
})

}  // namespace game
