#pragma once

#include <array>
#include <functional>

#include "engine/text/Text3D.h"
#include "game/Game.h"

namespace game {

/// The start of special batting: what there is to reach, then three, two, one.
class PlayBallSpecialBatting : public Component {
public:
    void OnWake() override { Reset(); }

    void ShowAnimOnFirstTime(int clearScore, std::function<void()> onAnimationEndCallback);
    void ShowCountDownAnim(std::function<void()> onSlideOutCallback, float delaySec,
                           bool isNeedReset);
    void Reset();

    bool IsShowExplanatory = false;

    FIELDS(m_FirstEffect, m_ExplanatoryBase, m_Explanatory, m_CountDownCircle, m_CountDown1,
           m_CountDown2, m_CountDown3, IsShowExplanatory)

private:
    void CountDown(const Ref<Node>& digit, float delay);

    Need<Node> m_FirstEffect;
    Need<Node> m_ExplanatoryBase;
    Need<Text3D> m_Explanatory;
    Need<Node> m_CountDownCircle;  // behind the digits
    Need<Node> m_CountDown1, m_CountDown2, m_CountDown3;
};

}  // namespace game
