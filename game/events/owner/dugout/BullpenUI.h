#pragma once

#include "game/events/owner/dugout/SlotPanelUI.h"

namespace game::Management {

/// The pitchers. Their slots have one number in the order and by position.
class BullpenUI : public SlotPanelUI {
protected:
    DUGOUT_LINEUP LineupOf(DUGOUT_POSLINEUP slot) const override {
        return DUGOUT_LINEUP(int(slot));
    }
};

}  // namespace game::Management
