/*
 * Builds strips that face the camera, and blends values along a row. AppendRibbon finds at each
 * point a side direction square to both the line and the view, and joins neighbouring points by a
 * quad. ColourAlong and ValueAlong share the lookup in Along and differ in how they mix and in
 * what an empty row gives.
 */
#include "engine/effects/Ribbon.h"

#include <algorithm>

#include "engine/core/Resources.h"
#include "engine/graphics/Camera.h"

namespace engine {

namespace {

constexpr float Tiny = 1e-12f;

// The product is nearly zero when the line points at the eye or when the neighbouring points
// coincide. The side of the point before then serves, as dividing would give NaN or a wild turn.
Vec3 Across(Vec3 along, Vec3 towardsEye, Vec3 before) {
    const Vec3 across = glm::cross(towardsEye, along);
    const float length = glm::dot(across, across);
    return length > Tiny ? across / std::sqrt(length) : before;  // seen from its end
}

template <class Value, class Mix>
Value Along(std::span<const Value> values, float place, Value none, Mix mix) {
    if (values.empty()) return none;
    const float last = static_cast<float>(values.size() - 1);
    // Of three values, place 0.75 gives 1.5: halfway between the second and the third.
    const float at = std::clamp(place, 0.0f, 1.0f) * last;
    const auto index = static_cast<size_t>(at);
    // Catches place 1 and a row of one value, where there is no next one to mix with.
    if (index + 1 >= values.size()) return values.back();
    return mix(values[index], values[index + 1], at - static_cast<float>(index));
}

}  // namespace

void AppendRibbon(std::vector<Quads::Corner>& corners, std::span<const RibbonPoint> points,
                  const Camera& camera) {
    if (points.size() < 2) return;
    const Vec3 eye = camera.Owner().Position(), forward = camera.Owner().Forward();
    const auto last = static_cast<float>(points.size() - 1);
    // Serves if the very first point has no usable side of its own.
    Vec3 across = camera.Owner().Up();
    Quads::Corner above, below;
    for (size_t i = 0; i < points.size(); ++i) {
        const RibbonPoint& point = points[i];
        // Runs from the point before to the one after, so both quads at a bend share an edge and
        // leave no gap. At the ends the point itself stands in for the missing neighbour.
        const Vec3 along = points[std::min(i + 1, points.size() - 1)].position -
                           points[i > 0 ? i - 1 : 0].position;
        // An orthographic camera looks the same way everywhere; otherwise the direction differs
        // from point to point.
        across = Across(along, camera.orthographic ? -forward : eye - point.position, across);
        const float u = static_cast<float>(i) / last;
        const uint32_t colour = PackColour(point.colour);
        const Vec3 half = across * (point.width * 0.5f);
        const Quads::Corner nextAbove{point.position + half, {u, 1}, colour};
        const Quads::Corner nextBelow{point.position - half, {u, 0}, colour};
        // The first point has nothing to join to and only leaves its corners for the next.
        if (i > 0) corners.insert(corners.end(), {above, nextAbove, nextBelow, below});
        above = nextAbove;
        below = nextBelow;
    }
}

const Ref<Texture>& PlainRibbon() {
    static auto& ribbon = *new Ref<Texture>;
    if (!ribbon) {
        constexpr int Height = 6;
        Picture picture(1, Height, Colour::White);
        for (const int edge : {0, Height - 1}) picture.Set(0, edge, Colour::White.WithAlpha(0));
        ribbon = Resources::Keep(std::make_unique<Texture>(std::move(picture)));
    }
    return ribbon;
}

Colour ColourAlong(std::span<const Colour> colours, float place) {
    return Along(colours, place, Colour::White, [](Colour a, Colour b, float share) {
        return Colour{a.r + (b.r - a.r) * share, a.g + (b.g - a.g) * share,
                      a.b + (b.b - a.b) * share, a.a + (b.a - a.a) * share};
    });
}

float ValueAlong(std::span<const float> values, float place) {
    return Along(values, place, 1.0f,
                 [](float a, float b, float share) { return a + (b - a) * share; });
}

}  // namespace engine
