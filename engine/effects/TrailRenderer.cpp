/*
 * Keeps a short history of where the node has been and draws it as a ribbon. Advance ages the
 * places, drops the old ones and appends the present one; OnDraw curves a line through them and
 * hands it on with the eye's position. Both rely on m_points running from oldest to newest.
 */
#include "engine/effects/TrailRenderer.h"

#define GLM_ENABLE_EXPERIMENTAL
#include <glm/gtx/spline.hpp>

#include "engine/core/ClassInfo.h"
#include "engine/effects/Ribbon.h"
#include "engine/graphics/View.h"

namespace engine {

namespace {

constexpr size_t MostPoints = 300;
constexpr int Steps = 4;  // drawn between two places, so that fast curves look round

}  // namespace

COMPONENT(TrailRenderer)

void TrailRenderer::OnEnable() {
    Clear();
    EffectRenderer::OnEnable();
}

void TrailRenderer::Advance(float seconds) {
    for (Point& point : m_points) point.age += seconds;
    // Comes before the check below, so that a time of 0 also empties a trail that was showing.
    std::erase_if(m_points, [this](const Point& point) { return point.age >= time; });
    if (time <= 0 || seconds <= 0) return;
    if (m_points.size() == MostPoints) m_points.erase(m_points.begin());
    m_points.push_back({Owner().Position(), 0});
}

void TrailRenderer::OnDraw(View& view) {
    if (m_points.size() < 2 || !view.Sees(Owner().Layer())) return;
    static auto& ribbon = *new std::vector<RibbonPoint>;
    ribbon.clear();
    auto add = [this](Vec3 position, float age) {
        const float place = age / time;
        ribbon.push_back(
            {position, startWidth + (endWidth - startWidth) * place, ColourAlong(colours, place)});
    };
    const size_t last = m_points.size() - 1;
    for (size_t i = 0; i < last; ++i) {
        const Point &from = m_points[i], &to = m_points[i + 1];
        // At either end a neighbour is missing and the end point stands in: with last = 3 and i =
        // 2, after is point 3, the same as to.
        const Vec3 before = m_points[i > 0 ? i - 1 : 0].position;
        const Vec3 after = m_points[std::min(i + 2, last)].position;
        for (int step = 0; step < Steps; ++step) {
            const float share = static_cast<float>(step) / Steps;
            add(glm::catmullRom(before, from.position, to.position, after, share),
                from.age + (to.age - from.age) * share);
        }
    }
    // The shares stop at 0.75, so the newest place is added here: 3 points give 2 * 4 + 1 = 9.
    add(m_points[last].position, m_points[last].age);
    auto& corners = Corners();
    AppendRibbon(corners, ribbon, view.Eye());
    DrawCorners(view, corners, m_points[last].position, PlainRibbon());
}

}  // namespace engine
