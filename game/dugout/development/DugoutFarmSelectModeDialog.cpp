/*
 * Ties the button names of a choice dialog to the command numbers declared in the header, for
 * actions on many farm cards at once.
 */
#include "game/dugout/development/DugoutFarmSelectModeDialog.h"

namespace game {

COMPONENT(DugoutFarmSelectModeDialog)

const ChoiceDialog::Choices& DugoutFarmSelectModeDialog::GetChoices() const {
    // Static, so the reference stays valid after the return; the table is built once, at the first
    // call.
    static const Choices choices = {{"SellButton", COMMAND_SELL},
                                    {"FarmButton", COMANND_MOVE_OTHER_FARM},
                                    {"TradeMemberButton", COMMAND_GO_BENCH},
                                    {"ConvertGuidebookButton", COMMAND_CONVERT_COACH_TO_GUIDEBOOK},
                                    {"ConvertCoachButton", COMMAND_CONVERT_COACH_TO_COACH}};
    return choices;
}

}  // namespace game
