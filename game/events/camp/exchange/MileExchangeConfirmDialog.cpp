/*
 * Asks through ExchangeDialog whether to exchange miles for an article, with its price in the
 * question, and returns the YesOrNo that carries the answer.
 */
#include "game/events/camp/exchange/MileExchangeConfirmDialog.h"

#include "game/events/camp/exchange/MileExchangeListDialog.h"

namespace game::QuizBatting {

COMPONENT(QuizBatting::MileExchangeConfirmDialog)

YesOrNo MileExchangeConfirmDialog::Show(const MileExchangeItem& item, int beforeMile) {
    const YesOrNo isWanted;
    Ask(OfferOf(item), beforeMile, fmt::format("{}マイルで交換しますか？", item.mile),
        "マイルが不足しています。", isWanted);
    return isWanted;
}

}  // namespace game::QuizBatting
