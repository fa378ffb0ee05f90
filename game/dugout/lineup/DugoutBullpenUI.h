#pragma once

#include "game/dugout/lineup/SlotPanel.h"

namespace game {

/// The pitchers. Those who rest tell for how long.
class DugoutBullpenUI : public SlotPanel {
public:
    void OnFrame() override;

    void OnClickMisc(const Ref<Node>& obj) override;
};

}  // namespace game
