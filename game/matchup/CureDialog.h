#pragma once

#include "game/batting/modes/BattingRetryDialog.h"

namespace game {

/// The player has too little stamina: with which item does he restore it? The callback gets 0 for
/// the light one, 1 for the other, -1 for neither.
class CureDialog : public BattingRetryDialog {
public:
    void Show(const std::string& strTitle, const std::string& strText, int nPotionCount,
              int nUsePosionCount, int nLightCount, int nUseLightCount,
              std::function<void(int)> callback) {
        BattingRetryDialog::Show(strTitle, strText, {nPotionCount, nUsePosionCount},
                                 {nLightCount, nUseLightCount}, std::move(callback), true);
    }
};

}  // namespace game
