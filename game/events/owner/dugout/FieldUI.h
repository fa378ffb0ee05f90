/*
 * Slot panel for the field; its Show hides the base's, which isn't virtual, so call it through
 * FieldUI.
 */
#pragma once

#include "game/events/owner/dugout/SlotPanelUI.h"

namespace game::Management {

/// The players on the field.
class FieldUI : public SlotPanelUI {
public:
    void Show();

    void OnClickMisc(const Ref<Node>& obj) override;

protected:
    DUGOUT_LINEUP LineupOf(DUGOUT_POSLINEUP slot) const override;

private:
    bool CanShowBadConditionTutorial() const;
};

}  // namespace game::Management
