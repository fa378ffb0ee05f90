#pragma once

#include <functional>
#include <vector>

#include "game/dugout/data/StrengthenCheckData.h"

namespace game {

/// The server's warnings about a training, which the player reads one after the other.
class DugoutCheckCompoDialogController {
public:
    /// The callback runs when he has agreed to all of them, or at once when there are none.
    static void ShowDialog(std::vector<DugoutCheckCompo> confirms,
                           std::function<void()> allDialogCheckFin);
};

}  // namespace game
