#include "game/dugout/development/DugoutCheckCompoDialogController.h"

#include "game/dugout/lists/DugoutHighRarityCheckDialog.h"
#include "game/ui/Screens.h"
#include "game/ui/dialogs/TextDialog.h"

namespace game {

void DugoutCheckCompoDialogController::ShowDialog(std::vector<DugoutCheckCompo> confirms,
                                                  std::function<void()> allDialogCheckFin) {
    constexpr int ONLY_TEXT = 2;
    if (confirms.empty()) return allDialogCheckFin();
    const DugoutCheckCompo warning = confirms.front();
    confirms.erase(confirms.begin());
    const auto next = [confirms, allDialogCheckFin](int answer) {
        if (answer == UtilUIDialogBase::YES) ShowDialog(confirms, allDialogCheckFin);
    };
    if (warning.Type == ONLY_TEXT) {
        return Dialog<YesNoDialog2016>()->Show(warning.Title, warning.Text, next, true);
    }
    const auto dialog = Dialog<DugoutHighRarityCheckDialog>();
    dialog->Setup(warning.Title, warning.Text, warning.Srcs);
    dialog->Show(next);
}

}  // namespace game
