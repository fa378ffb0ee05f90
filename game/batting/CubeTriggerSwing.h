#pragma once

#include "game/Game.h"

namespace game {

class BattingTouchArea;

/// A zone in the way of the ball: the bat swings when something enters it, as if tapped.
class CubeTriggerSwing : public Component {
public:
    static constexpr const char* NAME_TOUCHAREA = "BattingTouchArea(Clone)";

    void OnBegin() override;
    void OnFrame() override;
    void OnTriggerEnter(const Contact& contact) override;

private:
    Ref<Node> m_CenterBottom;
    Ref<BattingTouchArea> m_TouchArea;
};

}  // namespace game
