#pragma once

#include <map>
#include <string>

#include "game/ui/UtilUIDialogBase.h"

namespace game {

/// Base of dialogs with some buttons, each of which answers with a number of its own; -1 when the
/// player closes the dialog.
class ChoiceDialog : public UtilUIDialogBase {
public:
    void Show(CloseCallback closeCallback);

    void OnClickMisc(const Ref<Node>& obj) override;
    void OnClickClose(const Ref<Node>& obj) override;

protected:
    using Choices = std::map<std::string, int>;  // by the buttons' names

    virtual const Choices& GetChoices() const = 0;
};

}  // namespace game
