#pragma once

#include "game/exchange/SOCMedalItem_Data.h"
#include "game/ui/dialogs/ExchangeDialog.h"

namespace game {

/// Asks before the cup's medals go. It is one unit each time.
class MedalExchangeDialog : public ExchangeDialog {
public:
    void Show(int fromMedal, const MedalExchange::MedalItemLineData& item, Action onClickOk);
};

}  // namespace game
