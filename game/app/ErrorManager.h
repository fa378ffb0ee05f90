#pragma once

#include <functional>
#include <string>

#include "game/Game.h"
#include "game/app/ErrorDialog.h"
#include "game/app/MsgListEnum.h"

namespace game {

/// The dialogs for errors that nobody can mend. Closing one ends the visit.
class ErrorManager {
public:
    static constexpr const char* ApplicationError = "アプリケーションでエラーが発生しました。";

    static void ShowDialog();
    static void ShowDialog(MsgListEnum messageId);
    /// `clearUp` runs when the dialog has closed, or has gone with the view.
    static void ShowDialog(const std::string& msg, std::function<void()> clearUp = nullptr);

    /// For an error of our own in what the player waits for, such as the reading of a reply. It
    /// comes by itself when the callback of a request or a scene's routine fails. `onEnd` runs when
    /// he has read it. A scene that was still preparing itself never will be ready, so unless
    /// `onEnd` leads out of it, the visit ends.
    static void ShowFailure(ErrorDialog::Callback onEnd = nullptr,
                            OverlayCalls::InformationCall show = OverlayCalls::ShowInformation);
};

}  // namespace game
