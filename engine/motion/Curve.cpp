/*
 * Evaluates a keyed curve by finding the two keys around a time and blending between them.
 */
#include "engine/motion/Curve.h"

#include <algorithm>

namespace engine {

float Curve::At(float time) const {
    if (keys.empty()) return 0;
    const auto next = std::ranges::upper_bound(keys, time, {}, &Key::time);
    if (next == keys.begin()) return keys.front().value;
    if (next == keys.end()) return keys.back().value;
    const Key& a = *(next - 1);
    const Key& b = *next;
    // Here a.time <= time < b.time, so the span is above 0 even where keys share a time.
    const float span = b.time - a.time;
    return Hermite(a.value, span * a.out, b.value, span * b.in, (time - a.time) / span);
}

}  // namespace engine
