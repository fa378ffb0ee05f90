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
    /// `onlyServants`: it arranges support cards of that team, but no order.
    static void Offer(Action onArranged, bool onlyServants = false);

protected:
    const Choices& GetChoices() const override;

private:
    /// `onEnd` runs without a change: nothing was chosen, or it failed.
    static void Request(int choice, Action onArranged, Action onEnd);
};

}  // namespace game
