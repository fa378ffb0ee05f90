/*
 * Holds a question for the pause queue: its texts, what either answer does and the call that goes
 * on afterwards. Texts and answers may come from the constructor or be assigned later, but must be
 * there before DoPauseAction, which hands them to the dialog.
 */
#pragma once

#include <functional>
#include <string>

#include "game/ui/PauseActionBase.h"

namespace game {

/// Asks the player a question.
class YesNoDialogWithTitleInPauseAction : public PauseActionBase {
public:
    YesNoDialogWithTitleInPauseAction() = default;
    YesNoDialogWithTitleInPauseAction(std::string title, std::string message,
                                      std::function<void()> yesCallback,
                                      std::function<void()> noCallback);
    void DoPauseAction(std::function<void()> onFinished) override;

    std::string title;
    std::string message;
    std::function<void()> touchYesCallback;
    std::function<void()> touchNoCallback;  // also when the dialog is closed
    // DoPauseAction overwrites it with its `onFinished`, so a value set earlier is lost.
    std::function<void()> dialogCloseCallback;
};

// Asks without a title by passing on an empty one.
class YesNoDialogInPauseAction : public YesNoDialogWithTitleInPauseAction {
public:
    YesNoDialogInPauseAction() = default;
    YesNoDialogInPauseAction(std::string message, std::function<void()> yesCallback,
                             std::function<void()> noCallback)
        : YesNoDialogWithTitleInPauseAction({}, std::move(message), std::move(yesCallback),
                                            std::move(noCallback)) {}
};

}  // namespace game
