/*
 * Ties the buttons of the trade menu to SELECT numbers and opens the page, board or pool that
 * belongs to a number. Open is static and takes the pool's action from the caller, so it can be
 * used as the callback of a dialog shown anew.
 */
#include "game/dugout/lists/DugoutTradeDialog.h"

#include "game/app/Common.h"
#include "game/dugout/data/DugoutData.h"
#include "game/ui/ScreenCalls.h"
#include "game/ui/Screens.h"

namespace game {

COMPONENT(DugoutTradeDialog)

const ChoiceDialog::Choices& DugoutTradeDialog::GetChoices() const {
    // Static because the method returns a reference, which has to outlive the call.
    static const Choices choices = {{"TradeButton", SELECT_TRADE},
                                    {"TradeBoardButton", SELECT_TRADE_BOARD},
                                    {"TradeSearchButton", SELECT_TRADE_SEARCH},
                                    {"TradePoolButton", SELECT_TRADE_POOL},
                                    {"FriendListButton", SELECT_FRIEND_LIST},
                                    {"MessageButton", SELECT_MESSAGE}};
    return choices;
}

void DugoutTradeDialog::Open(int choice, Action openPool) {
    switch (choice) {
        case SELECT_TRADE:
            return OpenPage(Common::Url(UrlListEnum::TRADE));
        case SELECT_TRADE_BOARD:
            // The boards get a callback that shows this dialog again and sends the next choice
            // back through Open. openPool is captured by value in both lambdas, as they run after
            // this call has returned. topData must be loaded by then.
            return ScreenCalls::ShowTradeBoards(
                Dugout::DugoutData::topData->nowSeasonYear, [openPool] {
                    Dialog<DugoutTradeDialog>()->Show(
                        [openPool](int next) { Open(next, openPool); });
                });
        case SELECT_TRADE_SEARCH:
            return OpenPage("/tradestorage/search");
        case SELECT_TRADE_POOL:
            return openPool();
        case SELECT_FRIEND_LIST:
            return OpenPage("/friend/list");
        case SELECT_MESSAGE:
            return OpenPage("/friend/message");
        default:
            break;
    }
}

}  // namespace game
