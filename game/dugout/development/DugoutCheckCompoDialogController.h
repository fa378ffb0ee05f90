#pragma once

#include "game/dugout/data/StrengthenCheckData.h"
#include "game/ui/Screens.h"

namespace game {

/// A warning of the server about a training. The player agrees to each, or leaves it.
class DugoutCheckCompoDialogController {
public:
    static YesOrNo ShowDialog(const DugoutCheckCompo& warning);
};

}  // namespace game
