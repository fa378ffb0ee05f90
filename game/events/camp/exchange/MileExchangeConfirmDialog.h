#pragma once

#include "game/events/camp/data/MileData.h"
#include "game/ui/Screens.h"
#include "game/ui/dialogs/ExchangeDialog.h"

namespace game::QuizBatting {

/// Exchange miles for that article?
class MileExchangeConfirmDialog : public ExchangeDialog {
public:
    YesOrNo Show(const MileExchangeItem& item, int beforeMile);
};

}  // namespace game::QuizBatting
