/*
 * Turns the fraction of time gone into the fraction of a motion done. Ease settles both ends and
 * the linear case itself, then finds the family by the order of the enum. It gets the other two
 * forms by flipping or halving that family's gentle start, so the enum's order has to stay as it
 * is.
 */
#include "engine/motion/Easing.h"

#include <cmath>
#include <numbers>

namespace engine {

namespace {

constexpr float Pi = std::numbers::pi_v<float>;

float BounceOut(float t) {
    // 7.5625 is 2.75 squared, so the first arc reaches 1 at t = 1 / 2.75. The later arcs dip to
    // 0.75, 0.9375 and 0.984375 and meet at 1.
    constexpr float strength = 7.5625f, span = 2.75f;
    if (t < 1 / span) return strength * t * t;
    if (t < 2 / span) return strength * (t - 1.5f / span) * (t - 1.5f / span) + 0.75f;
    if (t < 2.5f / span) return strength * (t - 2.25f / span) * (t - 2.25f / span) + 0.9375f;
    return strength * (t - 2.625f / span) * (t - 2.625f / span) + 0.984375f;
}

/// The gentle start of each family; the other two forms are made of it.
float EaseIn(Easing family, float t, bool inOut) {
    switch (family) {
        case Easing::QuadIn:
            return t * t;
        case Easing::CubicIn:
            return t * t * t;
        case Easing::QuartIn:
            return t * t * t * t;
        case Easing::QuintIn:
            return t * t * t * t * t;
        case Easing::SineIn:
            return 1 - std::cos(t * Pi / 2);
        case Easing::ExpoIn:
            return std::exp2(10 * (t - 1));
        case Easing::CircIn:
            return 1 - std::sqrt(1 - t * t);
        case Easing::BackIn: {
            const float overshoot = inOut ? 1.70158f * 1.525f : 1.70158f;
            return t * t * ((overshoot + 1) * t - overshoot);
        }
        case Easing::ElasticIn: {
            const float period = inOut ? 0.45f : 0.3f;
            return -std::exp2(10 * (t - 1)) * std::sin((t - 1 - period / 4) * 2 * Pi / period);
        }
        case Easing::BounceIn:
            return 1 - BounceOut(1 - t);
        default:
            return t;
    }
}

}  // namespace

float Ease(Easing easing, float fraction) {
    if (easing == Easing::Linear || fraction <= 0 || fraction >= 1) {
        return fraction <= 0 ? 0 : fraction >= 1 ? 1 : fraction;
    }
    const int index = static_cast<int>(easing) - 1;  // each family has its three forms in a row
    // CubicOut is 5, so index is 4: the family is 4 / 3 * 3 + 1 = 4, CubicIn, and the remainder 1
    // means the out form.
    const auto family = static_cast<Easing>(index / 3 * 3 + 1);
    if (index % 3 == 0) return EaseIn(family, fraction, false);
    if (index % 3 == 1) return 1 - EaseIn(family, 1 - fraction, false);
    if (fraction < 0.5f) return EaseIn(family, fraction * 2, true) / 2;
    // For QuadInOut at 0.75 this is 1 - 0.25 / 2 = 0.875.
    return 1 - EaseIn(family, 2 - fraction * 2, true) / 2;
}

}  // namespace engine
