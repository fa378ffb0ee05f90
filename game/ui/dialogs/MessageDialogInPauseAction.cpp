#include "game/ui/dialogs/MessageDialogInPauseAction.h"

#include "game/ui/GUIOverlayManager.h"
#include "game/ui/dialogs/InfomationDialog.h"

namespace game {

void MessageDialogInPauseAction::DoPauseAction(std::function<void()> callback) {
    dialogCloseCallback = std::move(callback);
    // The queue may let go of this action before the player answers, and the play must go on also
    // when another notice takes the place.
    GUIOverlayManager::I()->GetDialog<InfomationDialog>()->Show(
        "", message,
        [onTouch = touchCloseCallback, play = Hold(dialogCloseCallback)](int) {
            if (onTouch) onTouch();
            play.LetGo();
        },
        true);
}

}  // namespace game
