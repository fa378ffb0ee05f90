#pragma once

#include "game/titles/PrizeDetailDialog.h"

namespace game {

/// Offers to take off the title that the player wears.
class PrizeRemoveDialog : public PrizeDetailDialog {
protected:
    std::string Picture() const override;
};

}  // namespace game
