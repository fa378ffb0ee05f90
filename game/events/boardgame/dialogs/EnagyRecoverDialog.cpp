/*
 * Adapts the shared energy dialogs to medals: it supplies their rules, turns the user's data into
 * a stock, and turns the chosen way into a payment.
 */
#include "game/events/boardgame/dialogs/EnagyRecoverDialog.h"

#include "game/events/boardgame/screens/MainUI.h"

namespace game {

COMPONENT(SugorokuGame::EnagyRecoverDialog)
COMPONENT(SugorokuGame::EnagyRecoverDialog2)

}  // namespace game

namespace game::SugorokuGame {

EnergyRules EnagyRecoverDialog::Rules() {
    EnergyRules rules;
    rules.name = "メダル";
    rules.most = MainUI::MedalSlots;
    // Whole division: an odd number of slots rounds down, as 5 would give 2.
    rules.half = MainUI::MedalSlots / 2;
    rules.isAllAtAnyTime = true;
    return rules;
}

EnergyStock EnagyRecoverDialog::StockOf(const TopUser& user) {
    const TopRecover& recover = user.recover;
    const EnergyStock read{.energy = user.cost,
                           .greetings = GREETEDMAX - recover.greet,
                           .balls = recover.bc,
                           .stamina = recover.act,
                           .maxStamina = recover.maxAct,
                           .cost = recover.atk,
                           .maxCost = recover.maxAtk,
                           .cans = recover.portion,
                           .lightCans = recover.portionLite};
    // The figures are as old as readAt, so the stock is brought forward from that time before it
    // is returned.
    return read.RestedSince(recover.readAt);
}

// What count means depends on the way: for balls it is the price, for cans their number. Stamina
// and cost ignore it and look only at isAll, which picks the whole or the half. Greetings and NONE
// yield no payment, so callers must check for an empty result.
std::optional<MedalPayment> EnagyRecoverDialog::PaymentOf(EnergyWay way, bool isAll, int count) {
    using enum RecoverItemName;
    constexpr int can = 1, lightCan = 3;
    switch (way) {
        case EnergyWay::BRIXA_BALL:
            return MedalPayment{.by = BRIXA_BALL, .cost = count};
        case EnergyWay::STAMINA:
            return MedalPayment{.by = isAll ? ACTION : ACTION_HALF};
        case EnergyWay::COST:
            return MedalPayment{.by = isAll ? ATTACK : ATTACK_HALF};
        case EnergyWay::LIGHT_CAN:
            return MedalPayment{.by = ITEM, .itemId = lightCan, .count = count};
        case EnergyWay::CAN:
            return MedalPayment{.by = ITEM, .itemId = can, .count = count};
        case EnergyWay::GREETING:
        case EnergyWay::NONE:
            break;
    }
    return std::nullopt;
}

}  // namespace game::SugorokuGame
