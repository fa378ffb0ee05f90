#pragma once

#include "game/dugout/lists/ChoiceDialog.h"

namespace game {

/// What may be done with many cards of a farm room.
class DugoutFarmSelectModeDialog : public ChoiceDialog {
public:
    static constexpr int COMMAND_SELL = 1, COMANND_MOVE_OTHER_FARM = 2, COMMAND_GO_BENCH = 3,
                         COMMAND_CONVERT_COACH_TO_GUIDEBOOK = 4, COMMAND_CONVERT_COACH_TO_COACH = 5;
    static constexpr int COMMAND_SELL_HIGH_RARE = 6;  // by a button of the list itself

protected:
    const Choices& GetChoices() const override;
};

}  // namespace game
