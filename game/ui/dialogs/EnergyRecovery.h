#pragma once

#include <functional>
#include <string>

#include "game/ui/GUIOverlayManager.h"
#include "game/ui/dialogs/EnergyRecoveryDialogs.h"

namespace game {

/// Asks how to get an event's energy back: the ways with what the player has for each, then how
/// much of it. Closing the second question leads back to the first, and so does an
/// answer during which half of the energy has come back by itself. Sending is the event's own:
///
///     Routine MyScreen::RecoverEnergy() {
///         EnergyRecovery recovery = EnergyRecovery::With<MyRecoverDialog, MyAmountDialog>();
///         recovery.stock = [this] { return StockOf(m_Data); };
///         co_await recovery.Ask();
///         if (recovery.isFull) ...                          // nothing to recover: say so
///         if (recovery.way == EnergyWay::GREETING) ...      // leaves for the friends
///         if (recovery.way == EnergyWay::NONE) co_return;   // the list was closed
///         Send(recovery.way, recovery.isAll, recovery.count);
///     }
///
/// Both dialogs are a subclass and a template of three lines each; see EnergyRecoveryDialogs.h.
struct EnergyRecovery {
    template <class List, class Amount>
    static EnergyRecovery With() {
        EnergyRecovery recovery;
        recovery.list = GUIOverlayManager::I()->GetDialog<List>();
        recovery.amount = GUIOverlayManager::I()->GetDialog<Amount>();
        return recovery;
    }

    /// Ends when the player has decided, or the energy has become full meanwhile.
    Routine Ask();

    Ref<EnergyListDialog> list;
    Ref<EnergyAmountDialog> amount;
    std::function<EnergyStock()> stock;  // asked anew before each dialog
    EnergyRules rules;

    // The answer

    EnergyWay way = EnergyWay::NONE;
    bool isAll = false;  // the second amount: all energy; for balls several
    int count = 0;       // of balls or cans; for stamina and cost 1 or 2
    bool isFull = false;

private:
    /// Asks how much. False: back to the list.
    Routine AskAmount(EnergyWay chosen, bool& isDecided);
    Routine AskForCan(EnergyWay chosen, bool& isDecided);
};

}  // namespace game
