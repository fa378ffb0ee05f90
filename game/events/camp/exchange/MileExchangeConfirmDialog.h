#pragma once

#include "game/events/camp/data/MileData.h"
#include "game/ui/dialogs/ExchangeDialog.h"

namespace game::QuizBatting {

/// Exchange miles for that article?
class MileExchangeConfirmDialog : public ExchangeDialog {
public:
    static constexpr int CANCEL = 0, DECIDE = 1;

    void Show(const MileExchangeItem& item, int beforeMile, CloseCallback callback);
};

}  // namespace game::QuizBatting
