/*
 * Turns errors into queued dialogs and decides what happens after them. The ShowDialog variants
 * end the visit on closing, while ShowFailure does so just for a scene that was and still is
 * preparing. Failed routines arrive here through the handler registered with RoutineFailure.
 */
#include "game/app/ErrorManager.h"

#include "engine/core/RoutineFailure.h"
#include "game/app/Calls.h"
#include "game/app/Common.h"
#include "game/app/ErrorDialog.h"
#include "game/app/SceneManager.h"

namespace game {

// Scenes read replies in routines, too. Under the cover, other routines' errors may be what keeps a
// scene from getting ready.
FILL_CALLS(RoutineFailure::heard = [](Component& owner) {
    const auto& scenes = SceneManager::I();
    if (!scenes) return;
    // Once the scene is ready, a failure in a component that isn't a scene brings no dialog.
    if (scenes->IsPreparing() || dynamic_cast<SceneBase*>(&owner)) ErrorManager::ShowFailure();
})

void ErrorManager::ShowDialog() {
    ShowDialog(MsgListEnum::ERROR_MSG);
}

void ErrorManager::ShowDialog(MsgListEnum messageId) {
    ShowDialog(Common::Msg(messageId));
}

void ErrorManager::ShowDialog(const std::string& msg, std::function<void()> clearUp) {
    ErrorDialog::Show("Error!", msg, [clearUp = std::move(clearUp)](ErrorDialog::End end) {
        if (clearUp) clearUp();
        const auto& scenes = SceneManager::I();
        // If the view itself has closed, the visit is already over, so no close is requested.
        if (end == ErrorDialog::End::Closed && scenes) scenes->requestCloseOnError();
    });
}

void ErrorManager::ShowFailure(ErrorDialog::Callback onEnd, OverlayCalls::InformationCall show) {
    const auto isPreparing = [] {
        const auto& scenes = SceneManager::I();
        return scenes && scenes->IsPreparing();
    };
    // wasPreparing is fixed now, when the error occurs; isPreparing is asked again when the dialog
    // ends.
    const auto end = [isPreparing, wasPreparing = isPreparing(),
                      onEnd = std::move(onEnd)](ErrorDialog::End how) {
        if (onEnd) Guarded(nullptr, "after an error notice", [&] { onEnd(how); });
        // Checked after onEnd, so that what it did counts. A scene that got ready behind the
        // dialog stays open.
        if (how == ErrorDialog::End::Closed && wasPreparing && isPreparing()) {
            SceneManager::I()->requestCloseOnError();
        }
    };
    ErrorDialog::Show(ErrorDialog::UsualTitle, ApplicationError, end, show);
}

}  // namespace game
