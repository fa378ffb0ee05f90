#pragma once

#include <string>

#include "game/events/boardgame/SugorokuGameData.h"
#include "game/ui/dialogs/EnergyRecoveryDialogs.h"

namespace game::SugorokuGame {

/// The ways to get medals back.
class EnagyRecoverDialog : public EnergyListDialog {
public:
    static constexpr int GREETEDMAX = 10;  // a day

    static EnergyRules Rules();
    static EnergyStock StockOf(const TopUser& user);
    /// None for what isn't paid here.
    static std::optional<MedalPayment> PaymentOf(EnergyWay way, bool isAll, int count);
};

class EnagyRecoverDialog2 : public EnergyAmountDialog {};

}  // namespace game::SugorokuGame
