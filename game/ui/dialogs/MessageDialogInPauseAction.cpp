#include "game/ui/dialogs/MessageDialogInPauseAction.h"

#include "game/ui/GUIOverlayManager.h"
#include "game/ui/dialogs/InfomationDialog.h"

namespace game {

void MessageDialogInPauseAction::DoPauseAction(std::function<void()> callback) {
    dialogCloseCallback = std::move(callback);
    // The queue may let go of this action before the player answers.
    GUIOverlayManager::I()->GetDialog<InfomationDialog>()->Show(
        "", message,
        [onTouch = touchCloseCallback, onClosed = dialogCloseCallback](int) {
            if (onTouch) onTouch();
            if (onClosed) onClosed();
        },
        true);
}

}  // namespace game
