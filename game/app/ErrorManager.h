#pragma once

#include <functional>
#include <string>

#include "game/Game.h"
#include "game/app/MsgListEnum.h"

namespace game {

/// The dialog for an error that nobody can mend. Closing it ends the visit.
class ErrorManager {
public:
    static void ShowDialog();
    static void ShowDialog(MsgListEnum messageId);
    /// `clearUp` runs when the dialog has closed, or has gone with the view.
    static void ShowDialog(const std::string& msg, std::function<void()> clearUp = nullptr);
};

}  // namespace game
