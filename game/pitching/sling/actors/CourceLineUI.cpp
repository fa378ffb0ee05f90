/*
 * Samples the way of a pitch into points, draws a line through them and lets an effect run along
 * it over and over until HideLine stops it.
 */
#include "game/pitching/sling/actors/CourceLineUI.h"

#include "engine/motion/Tween.h"

namespace game {

COMPONENT(CourceLineUI)

void CourceLineUI::ShowLine(const std::function<Vec3(float)>& way) {
    constexpr int last = 14;
    std::vector<Vec3>& points = m_courseLine->points;
    points.clear();
    // Both ends are included, which makes 15 points at rates 0, 1/14 and so on up to 1.
    for (int i = 0; i <= last; ++i) {
        points.push_back(way(static_cast<float>(i) / static_cast<float>(last)));
    }
    m_courseLine->Owner().SetActive(true);
    m_courseBall->SetPosition(points.front());
    m_courseBall->SetActive(true);
    // Ends the run of an earlier call first, so that the effect doesn't follow two ways at once.
    Tween::Stop(m_courseEffect);
    m_courseEffect->SetPosition(points.front());
    m_courseEffect->SetActive(true);
    Tween::MovePath(m_courseEffect, points, {.easing = Easing::Linear, .loop = Loop::Repeat});
}

void CourceLineUI::HideLine() {
    Tween::Stop(m_courseEffect);
    for (const auto& part : {m_courseBall, m_courseEffect}) part->SetActive(false);
    m_courseLine->Owner().SetActive(false);
}

}  // namespace game
