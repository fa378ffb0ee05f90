/*
 * Shows a yes/no dialog as one step of the pause queue, which goes on once the player has
 * answered.
 */
#include "game/batting/PauseActionBase.h"

#include "game/ui/GUIOverlayManager.h"
#include "game/ui/dialogs/TextDialog.h"

namespace game {

YesNoDialogWithTitleInPauseAction::YesNoDialogWithTitleInPauseAction(
    std::string title, std::string message, std::function<void()> yesCallback,
    std::function<void()> noCallback)
    : title(std::move(title)),
      message(std::move(message)),
      touchYesCallback(std::move(yesCallback)),
      touchNoCallback(std::move(noCallback)) {}

void YesNoDialogWithTitleInPauseAction::DoPauseAction(std::function<void()> onFinished) {
    constexpr int Yes = 0;
    dialogCloseCallback = std::move(onFinished);
    // Copies: by the time of the answer the queue has dropped this action.
    const auto answer = [yes = touchYesCallback, no = touchNoCallback,
                         play = Hold(dialogCloseCallback)](int choice) {
        // Choice 0 is yes; each other value counts as no. An empty callback is skipped, but the
        // queue still goes on.
        const auto& chosen = choice == Yes ? yes : no;
        if (chosen) chosen();
        // Let go last, so that the chosen callback has run first.
        play.LetGo();
    };
    GUIOverlayManager::I()->GetDialog<YesNoDialog2016>()->Show(title, message, answer, true);
}

}  // namespace game
