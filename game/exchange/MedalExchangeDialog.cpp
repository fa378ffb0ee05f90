/*
 * Puts a cup item into the common question, with medalCount as its price. onClickOk is called on
 * YES alone; other choices just end the dialog.
 */
#include "game/exchange/MedalExchangeDialog.h"

namespace game {

COMPONENT(MedalExchangeDialog)

void MedalExchangeDialog::Show(int fromMedal, const MedalExchange::MedalItemLineData& item,
                               Action onClickOk) {
    const auto onClose = [onClickOk = std::move(onClickOk)](int choice) {
        if (choice == YES) onClickOk();
    };
    Ask(item.At(item.medalCount), fromMedal, fmt::format("{}枚で交換しますか？", item.medalCount),
        "メダルが不足しています。", onClose);
}

}  // namespace game
