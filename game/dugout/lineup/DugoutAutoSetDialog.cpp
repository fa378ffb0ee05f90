/*
 * Ties the dialog's two buttons to the numbers by which the answer is told apart.
 */
#include "game/dugout/lineup/DugoutAutoSetDialog.h"

namespace game {

COMPONENT(DugoutAutoSetDialog)

const ChoiceDialog::Choices& DugoutAutoSetDialog::GetChoices() const {
    static const Choices choices = {{"MainDugoutButton", SELECT_MAIN_DUGOUT},
                                    {"SpecialOrderButton", SELECT_SPECIAL_ORDER}};
    return choices;
}

}  // namespace game
