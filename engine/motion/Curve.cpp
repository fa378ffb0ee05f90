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
    const float span = b.time - a.time;
    const float t = (time - a.time) / span;
    const float t2 = t * t, t3 = t2 * t;
    return (2 * t3 - 3 * t2 + 1) * a.value + (t3 - 2 * t2 + t) * span * a.out +
           (3 * t2 - 2 * t3) * b.value + (t3 - t2) * span * b.in;
}

}  // namespace engine
