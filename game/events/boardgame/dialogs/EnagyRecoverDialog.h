#pragma once

#include <string>

#include "game/events/boardgame/SugorokuGameData.h"
#include "game/ui/dialogs/EnergyRecoveryDialogs.h"

namespace game::SugorokuGame {

/// The ways to get medals back.
class EnagyRecoverDialog : public EnergyListDialog {
public:
    static constexpr int GREETEDMAX = 10;  // a day

    /// What the request says of a way.
    struct Payment {
        RecoverItemName by{};
        int cost = 0;    // balls
        int itemId = 0;  // a can
        int count = 0;
    };

    static EnergyRules Rules();
    static EnergyStock StockOf(const TopUser& user);
    /// None for what isn't paid here.
    static std::optional<Payment> PaymentOf(EnergyWay way, bool isAll, int count);
};

class EnagyRecoverDialog2 : public EnergyAmountDialog {};

}  // namespace game::SugorokuGame
