#pragma once

#include "game/dugout/lists/ChoiceDialog.h"

namespace game {

/// What may be done with many cards at once.
class DugoutSelectModeDialog : public ChoiceDialog {
public:
    static constexpr int COMMAND_SELL = 1, COMMAND_FARM = 2, COMMAND_TRADE = 3,
                         COMMAND_CONVERT_COACH_TO_GUIDEBOOK = 4, COMMAND_CONVERT_COACH_TO_COACH = 5,
                         COMMAND_COACH_MIXER = 6;
    static constexpr int COMMAND_SELL_HIGH_RARE = 7;  // by a button of the list itself

protected:
    const Choices& GetChoices() const override;
};

}  // namespace game
