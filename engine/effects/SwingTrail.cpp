/*
 * Remembers where two nodes, `base` and `tip`, were a short time ago and draws the surface between
 * them as a fading strip. Advance ages the moments, drops the expired and appends the present one,
 * so m_moments runs from oldest to newest. OnDraw relies on that order when it lays smooth curves
 * through them.
 */
#include "engine/effects/SwingTrail.h"

#define GLM_ENABLE_EXPERIMENTAL
#include <glm/gtx/spline.hpp>

#include "engine/core/ClassInfo.h"
#include "engine/effects/Ribbon.h"
#include "engine/graphics/View.h"

namespace engine {

namespace {

constexpr int Steps = 6;  // drawn between two frames: a swing turns far in one

}  // namespace

COMPONENT(SwingTrail)

void SwingTrail::OnEnable() {
    Clear();
    EffectRenderer::OnEnable();
}

void SwingTrail::Advance(float seconds) {
    for (Moment& moment : m_moments) moment.age += seconds;
    std::erase_if(m_moments, [this](const Moment& moment) { return moment.age >= time; });
    // While game time stands still nothing is added, so two moments never share an age.
    if (base && tip && seconds > 0 && time > 0) {
        m_moments.push_back({base->Position(), tip->Position(), 0});
    }
}

void SwingTrail::OnDraw(View& view) {
    if (m_moments.size() < 2 || !view.Sees(Owner().Layer())) return;
    auto& corners = Corners();
    Quads::Corner lastBase, lastTip;
    auto add = [&](Vec3 atBase, Vec3 atTip, float age) {
        const float place = std::min(age / time, 1.0f);
        const uint32_t colour = PackColour(ColourAlong(colours, place));
        const Quads::Corner nextBase{atBase, {1 - place, 0}, colour};
        const Quads::Corner nextTip{atTip, {1 - place, 1}, colour};
        // The very first edge is as old as the oldest moment and has no edge before it to join to.
        if (age < m_moments.front().age) {
            corners.insert(corners.end(), {lastBase, lastTip, nextTip, nextBase});
        }
        lastBase = nextBase;
        lastTip = nextTip;
    };
    const size_t last = m_moments.size() - 1;
    for (size_t i = 0; i < last; ++i) {
        const Moment &from = m_moments[i], &to = m_moments[i + 1];
        // A curve needs a point on either side of its pair; at the ends the last one is used
        // twice.
        const Moment& before = m_moments[i > 0 ? i - 1 : 0];
        const Moment& after = m_moments[std::min(i + 2, last)];
        for (int step = 0; step < Steps; ++step) {
            // The share stays below 1, since the next pair begins with that edge. Three moments
            // give 12 edges here.
            const float share = static_cast<float>(step) / Steps;
            add(glm::catmullRom(before.base, from.base, to.base, after.base, share),
                glm::catmullRom(before.tip, from.tip, to.tip, after.tip, share),
                from.age + (to.age - from.age) * share);
        }
    }
    // Closes the strip at the newest moment, which the loop doesn't reach.
    add(m_moments[last].base, m_moments[last].tip, m_moments[last].age);
    DrawCorners(view, corners, m_moments[last].tip);
}

}  // namespace engine
