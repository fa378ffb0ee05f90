/*
 * Turns the ball's remaining distance into one of the marker's places and moves the marker there
 * while the pitch flies. A swing freezes the marker until the result places it once more.
 * GaugeSetup picks the batter's side and has to precede ResetGauge, which already places the
 * marker by it.
 */
#include "game/events/slugger/hud/BattingAssistGauge.h"

#include <array>
#include <cmath>

namespace game {

COMPONENT(BattingAssistGauge)

int BattingAssistGauge::IndexOf(float z) {
    // The bands of the batter's window for hits, from the outside in.
    constexpr std::array areaPositionMax{2.8f, 2.38f, 1.988f, 1.596f, 1.176f, 0.784f, 0.392f, 0.0f};
    int index = 0;
    for (int i = 0; i < AREA_INDEX_MAX / 2; ++i) {
        const auto area = static_cast<size_t>(i);
        // Each band includes its inner edge but not its outer one. 2.5 lies in the first band and
        // gives 1, and -2.5 is mirrored to 15 - 1 = 14; 0 gives 7, and 3 matches no band and stays
        // 0.
        if (areaPositionMax[area + 1] <= std::abs(z) && std::abs(z) < areaPositionMax[area]) {
            index = i + 1;
        }
    }
    return z >= 0 ? index : AREA_INDEX_MAX + 1 - index;
}

void BattingAssistGauge::GaugeSetup(bool lefty) {
    m_IsLefty = lefty;
    m_IsDecide = false;
    ShowTimingCount(false, false);
}

void BattingAssistGauge::ResetGauge() {
    PlaceMarker(0);
    m_TimingMarker->SetAlpha(1);
    m_TimingGauge->SetAlpha(1);
    m_IsDecide = false;
    ShowTimingCount(false, false);
}

void BattingAssistGauge::PlaceMarker(int index) {
    const auto& points = m_IsLefty ? m_MarkingPoint_Left : m_MarkingPoint_Right;
    m_TimingMarker->Owner().SetLocalPosition(
        points.at(static_cast<size_t>(index))->LocalPosition());
}

void BattingAssistGauge::ShowTimingCount(bool ready, bool go) {
    m_TimingCountReady->SetActive(ready);
    m_TimingCountGo->SetActive(go);
}

void BattingAssistGauge::ShowReadySwitch() {
    ShowTimingCount(true, false);
}

void BattingAssistGauge::DecideBattingTiming() {
    // Called on every frame of the swing; only the first call plays the clip.
    if (std::exchange(m_IsDecide, true)) return;
    m_TimingCountReady->SetActive(false);
    m_GaugeHitAnimation->Play("AssistGaugeMotion_Decide");
}

void BattingAssistGauge::SetTimingMarker(float z, bool isResult, bool) {
    constexpr float far = 10, near = 3;
    if (m_IsDecide && !isResult) return;
    PlaceMarker(IndexOf(z));
    // After a swing the result just corrects the marker, and the clip of the swing isn't replaced
    // by the one below.
    if (m_IsDecide) return;
    // At 12 "ready" lights, at 5 "go"; below 3 the lamps stay as they were.
    if (z >= far) {
        ShowTimingCount(true, false);
    } else if (z >= near) {
        ShowTimingCount(false, true);
    }
    if (!isResult) return;
    ShowTimingCount(false, false);
    m_GaugeHitAnimation->Play("AssistGaugeMotion_Strike");
}

}  // namespace game
