#pragma once

#include "game/events/owner/data/DBRequestManagement.h"
#include "game/ui/dialogs/EnergyRecoveryDialogs.h"

namespace game::Management {

/// The ways to get the owner's energy back.
class EnergyRecoverDialog : public EnergyListDialog {
public:
    static EnergyRules Rules();
    /// `isAll`: the greater amount; `count`: of balls or cans.
    static EnergyPayment PaymentOf(EnergyWay way, bool isAll, int count);
};

class EnergyRecoverDialog2 : public EnergyAmountDialog {};

}  // namespace game::Management
