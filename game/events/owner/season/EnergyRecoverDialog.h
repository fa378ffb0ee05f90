#pragma once

#include "game/events/owner/data/DBRequestManagement.h"
#include "game/ui/dialogs/EnergyRecoveryDialogs.h"

namespace game::Management {

/// The ways to get the owner's energy back.
class EnergyRecoverDialog : public EnergyListDialog {
public:
    /// What the server is asked for.
    struct Payment {
        RequestEnergyRecoverItemType means{};
        int itemId = 0;
        int useCount = 0;
    };

    static EnergyRules Rules();
    /// `isAll`: the greater amount; `count`: of balls or cans.
    static Payment PaymentOf(EnergyWay way, bool isAll, int count);
};

class EnergyRecoverDialog2 : public EnergyAmountDialog {};

}  // namespace game::Management
