#pragma once

#include <string>
#include <vector>

#include "game/Game.h"

namespace game {

class JSONElement;

/// A warning that the player has to confirm before a card is strengthened.
struct DugoutCheckCompo {
    explicit DugoutCheckCompo(const JSONElement& element);

    std::vector<std::string> Srcs;  // pictures of the cards that it is about
    int Type = 0;                   // 2: only a text; 1: few pictures; 0: five and more
    std::string Title, Text;
};

namespace Dugout {

/// How a card is strengthened.
ENUM(StrengthenType, NORMAL = 1, SP, WAKEUP, EVOLUTION)
/// The parameter that a special slot raises.
ENUM(StrengthenSPType, Param1 = 1, Param2, Param3)

/// What strengthening a card would do.
struct StrengthenCheckData {
    FIELDS(addParam, lv, exp, lbLv, lbExp)

    static StrengthenCheckData Deserializer(const JSONElement& reply);

    // Of the limit break when there is one, else of the card.

    int AfterLv() const { return HasLimitBreak() ? lbLv : lv; }
    int AfterExp() const { return HasLimitBreak() ? lbExp : exp; }
    bool HasLimitBreak() const { return lbLv != 0 || lbExp != 0; }

    int addParam = 0;         // what one point gives
    int lv = 0, exp = 0;      // afterwards
    int lbLv = 0, lbExp = 0;  // of the limit break, afterwards
    std::vector<DugoutCheckCompo> checkCompoConfirms;
};

/// A reinforcement that the cup's team can buy.
struct ReinforceListData {
    FIELDS(id, type, value, description, money, isUsed, isFinish, isLock)

    int GetAmmountValue() const;  // the strength that the team gains

    int id = 0, type = 0, value = 0;
    std::string description;
    int money = 0;
    bool isUsed = false, isFinish = false, isLock = false;
};

}  // namespace Dugout

}  // namespace game
