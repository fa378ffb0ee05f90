#pragma once

#include "game/dugout/lists/ChoiceDialog.h"

namespace game {

/// Which team is meant: that of the dugout or that of the cup's.
class DugoutAutoSetDialog : public ChoiceDialog {
public:
    static constexpr int SELECT_MAIN_DUGOUT = 1, SELECT_SPECIAL_ORDER = 2;

protected:
    const Choices& GetChoices() const override;
};

}  // namespace game
