#pragma once

#include "game/dugout/data/SubAbility.h"
#include "game/ui/dialogs/PickOneDialog.h"

namespace game {

/// The sub abilities of a card, of which it shall forget one.
class DugoutSubAbilityForgetDialog : public PickOneDialog {
public:
    void Show(const std::vector<Dugout::SubAbility>& subAbs, CloseCallback closeCallback);
    bool IsQuestion() const override { return true; }
};

}  // namespace game
