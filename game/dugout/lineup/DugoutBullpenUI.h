#pragma once

#include "game/dugout/lineup/SlotPanel.h"

namespace game {

class DugoutMainScene;

/// The pitchers. Those who rest tell for how long.
class DugoutBullpenUI : public SlotPanel {
public:
    void OnFrame() override;

    void Setup(DugoutMainScene& scene);

    void OnClickMisc(const Ref<Node>& obj) override;

private:
    Ref<DugoutMainScene> m_MainScene;
};

}  // namespace game
