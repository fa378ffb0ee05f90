#pragma once

#include "game/dugout/lists/ChoiceDialog.h"

namespace game {

/// What the server may arrange by itself.
class DugoutAutoOrderDialog : public ChoiceDialog {
public:
    static constexpr int SELECT_ABILITY = 1, SELECT_TEAM = 2;  // also the order types
    static constexpr int SELECT_SERVANT_SET = 3, SELECT_SERVANT_RELEASE = 4;

    void Show(CloseCallback closeCallback, bool bAutoFade);
    /// Lets the player choose, and asks the server for it. What lies behind stays dim meanwhile.
    /// For the cup's team it only deals out the support cards.
    static Routine Offer(Action onArranged);

protected:
    const Choices& GetChoices() const override;
};

}  // namespace game
