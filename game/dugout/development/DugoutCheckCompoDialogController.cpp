/*
 * Puts a warning to the player and returns his pending answer: type 2 as a plain yes/no question,
 * others in a dialog that also receives Srcs.
 */
#include "game/dugout/development/DugoutCheckCompoDialogController.h"

#include "game/dugout/lists/DugoutHighRarityCheckDialog.h"

namespace game {

YesOrNo DugoutCheckCompoDialogController::ShowDialog(const DugoutCheckCompo& warning) {
    constexpr int ONLY_TEXT = 2;
    if (warning.Type == ONLY_TEXT) return AskYesNo(warning.Title, warning.Text);
    const YesOrNo agreed;
    const auto dialog = Dialog<DugoutHighRarityCheckDialog>();
    dialog->Setup(warning.Title, warning.Text, warning.Srcs);
    dialog->Show(agreed);
    return agreed;
}

}  // namespace game
