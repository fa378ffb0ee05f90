#pragma once

#include <vector>

#include "engine/motion/ClipPlayer.h"
#include "game/Game.h"
#include "toolkit/Widget.h"

namespace game {

/// Shows how far the pitch is from the bat, in eight areas before and behind the best moment.
class BattingAssistGauge : public Component {
public:
    static constexpr int AREA_INDEX_MAX = 14;

    /// The marker's place: 1 to 7 before the bat, from the outside in; 8 to 14 behind it; 0 and 15
    /// are outside the gauge.
    static int IndexOf(float z);

    void GaugeSetup(bool lefty);
    void ResetGauge();
    void ShowReadySwitch();
    /// `z` is how far the ball still has to go. A result shows where it really was.
    void SetTimingMarker(float z, bool isResult, bool isStrike);
    void DecideBattingTiming();  // the batter swings: the marker stops

    FIELDS(m_TimingMarker, m_TimingGauge, m_MarkingPoint_Right, m_MarkingPoint_Left,
           m_GaugeHitAnimation, m_TimingCountReady, m_TimingCountGo)

private:
    void ShowTimingCount(bool ready, bool go);
    void PlaceMarker(int index);

    Need<Widget> m_TimingMarker;
    Need<Widget> m_TimingGauge;
    std::vector<Ref<Node>> m_MarkingPoint_Right, m_MarkingPoint_Left;  // by index
    Need<ClipPlayer> m_GaugeHitAnimation;
    Need<Node> m_TimingCountReady, m_TimingCountGo;
    bool m_IsLefty = false;
    bool m_IsDecide = false;  // the batter has swung
};

}  // namespace game
