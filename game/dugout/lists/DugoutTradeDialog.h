#pragma once

#include "game/dugout/lists/ChoiceDialog.h"

namespace game {

/// The ways to trade cards with other players.
class DugoutTradeDialog : public ChoiceDialog {
public:
    static constexpr int SELECT_TRADE = 1, SELECT_TRADE_BOARD = 2, SELECT_TRADE_SEARCH = 3,
                         SELECT_TRADE_POOL = 4, SELECT_FRIEND_LIST = 5, SELECT_MESSAGE = 6;

    /// Opens what was chosen; the storage of cards for trade is left to `openPool`.
    static void Open(int choice, Action openPool);

protected:
    const Choices& GetChoices() const override;
};

}  // namespace game
