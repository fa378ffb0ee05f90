#include "game/events/camp/exchange/MileExchangeConfirmDialog.h"

#include "game/events/camp/exchange/MileExchangeListDialog.h"

namespace game::QuizBatting {

COMPONENT(QuizBatting::MileExchangeConfirmDialog)

void MileExchangeConfirmDialog::Show(const MileExchangeItem& item, int beforeMile,
                                     CloseCallback callback) {
    Ask(OfferOf(item), beforeMile, fmt::format("{}マイルで交換しますか？", item.mile),
        "マイルが不足しています。", [callback = std::move(callback)](int answer) {
            callback(answer == YES ? DECIDE : CANCEL);
        });
}

}  // namespace game::QuizBatting
