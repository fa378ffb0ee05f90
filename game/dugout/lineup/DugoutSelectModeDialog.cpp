/*
 * Maps the dialog's buttons, by their node names, to the command numbers that a choice yields.
 */
#include "game/dugout/lineup/DugoutSelectModeDialog.h"

namespace game {

COMPONENT(DugoutSelectModeDialog)

const ChoiceDialog::Choices& DugoutSelectModeDialog::GetChoices() const {
    // Static, because the caller gets a reference that has to outlive this call.
    static const Choices choices = {
        {"SellButton", COMMAND_SELL},
        {"FarmButton", COMMAND_FARM},
        {"TradeMemberButton", COMMAND_TRADE},
        {"ConvertCoachToGuidebookButton", COMMAND_CONVERT_COACH_TO_GUIDEBOOK},
        {"ConvertCoachToCoachButton", COMMAND_CONVERT_COACH_TO_COACH},
        {"CoachEvolutionaryChangeButton", COMMAND_COACH_MIXER}};
    return choices;
}

}  // namespace game
