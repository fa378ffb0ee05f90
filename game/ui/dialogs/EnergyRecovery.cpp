/*
 * Asks for a way and then an amount in one coroutine, looping until a helper sets isDecided or an
 * early return ends it. The answer stays in way, isAll, count and isFull for the caller to read
 * after the co_await. The helpers fill these fields even when the player backs out, so inside the
 * loop only isDecided tells whether the answer stands.
 */
#include "game/ui/dialogs/EnergyRecovery.h"

#include "game/ui/Screens.h"

namespace game {

Routine EnergyRecovery::Ask() {
    for (bool isDecided = false; !isDecided;) {
        // A refused second question leaves its way behind; without this reset, closing the list
        // afterwards would return that way as the answer.
        way = EnergyWay::NONE;
        const EnergyStock now = stock();
        isFull = now.energy >= rules.most;
        if (isFull) co_return;

        const Answer<EnergyWay> chosen;
        list->Show(stock, rules, chosen);
        const EnergyWay wanted = co_await chosen;
        if (wanted == EnergyWay::NONE) co_return;
        if (wanted == EnergyWay::GREETING && rules.greetingQuestion.empty()) {
            way = wanted;
            co_return;
        }
        if (wanted == EnergyWay::CAN || wanted == EnergyWay::GREETING) {
            co_await AskForCan(wanted, isDecided);
        } else {
            co_await AskAmount(wanted, isDecided);
        }
        // Points come back while the dialogs are open: the player would pay for what he has.
        const bool isHalfBack = now.energy < rules.half && stock().energy >= rules.half;
        // With half = 3, energy 2 at the list and 3 after the answer leads back to the list. Balls
        // are exempt, since they are paid for point by point.
        if (isHalfBack && way != EnergyWay::BRIXA_BALL) isDecided = false;
    }
    const EnergyStock now = stock();
    isFull = now.energy >= rules.most;
    if (isFull) way = EnergyWay::NONE;
    // Replaces the button number that AskAmount left in count, using the stock read just above, so
    // points that came back meanwhile cost no balls.
    if (way == EnergyWay::BRIXA_BALL) count = isAll ? rules.BallsThatFit(now) : 1;
}

Routine EnergyRecovery::AskAmount(EnergyWay chosen, bool& isDecided) {
    const EnergyStock now = stock();
    const Answer<int> answer;
    amount->Show(chosen, rules.Question(chosen, now), rules.IsAllUsable(chosen, now),
                 rules.SmallLabel(chosen), rules.AllLabel(chosen, now), answer);
    const int number = co_await answer;
    // The two amount buttons answer 1 and 2; closing the dialog answers neither, which sends Ask
    // back to the list.
    isDecided = number == 1 || number == 2;
    way = chosen;
    isAll = number == 2;
    count = number;
}

Routine EnergyRecovery::AskForCan(EnergyWay chosen, bool& isDecided) {
    isDecided = co_await AskYesNo(rules.name + "を回復", rules.Question(chosen, stock()));
    way = chosen;
    isAll = true;
    count = 1;
}

}  // namespace game
