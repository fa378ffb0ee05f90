#pragma once

#include <functional>
#include <string>

#include "game/ui/PauseActionBase.h"

namespace game {

/// A notice between two pitches; the game goes on when the player has closed it.
class MessageDialogInPauseAction : public PauseActionBase {
public:
    MessageDialogInPauseAction() = default;
    MessageDialogInPauseAction(std::string message, std::function<void()> touchCloseCallback)
        : message(std::move(message)), touchCloseCallback(std::move(touchCloseCallback)) {}

    void DoPauseAction(std::function<void()> callback) override;

    std::string message;
    std::function<void()> touchCloseCallback;  // may be empty
    std::function<void()> dialogCloseCallback;
};

}  // namespace game
