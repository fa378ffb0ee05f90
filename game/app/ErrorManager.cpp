#include "game/app/ErrorManager.h"

#include "game/app/Common.h"
#include "game/app/ErrorDialog.h"
#include "game/app/SceneManager.h"

namespace game {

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
        if (end == ErrorDialog::End::Closed && scenes) scenes->requestCloseOnError();
    });
}

void ErrorManager::ShowReadingError(ErrorDialog::Callback onEnd,
                                    OverlayCalls::InformationCall show) {
    const auto isPreparing = [] {
        const auto& scenes = SceneManager::I();
        return scenes && scenes->IsPreparing();
    };
    const auto end = [isPreparing, wasPreparing = isPreparing(),
                      onEnd = std::move(onEnd)](ErrorDialog::End how) {
        if (onEnd) Guarded(nullptr, "after an error notice", [&] { onEnd(how); });
        if (how == ErrorDialog::End::Closed && wasPreparing && isPreparing()) {
            SceneManager::I()->requestCloseOnError();
        }
    };
    ErrorDialog::Show(ErrorDialog::UsualTitle, ApplicationError, end, show);
}

}  // namespace game
