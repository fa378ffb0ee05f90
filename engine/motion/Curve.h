#pragma once

#include <vector>

#include "engine/core/Fields.h"

namespace engine {

/// From a to b in a unit of time, starting and ending with these slopes.
template <class Value>
Value Hermite(Value a, Value slopeA, Value b, Value slopeB, float t) {
    const float t2 = t * t, t3 = t2 * t;
    return (2 * t3 - 3 * t2 + 1) * a + (t3 - 2 * t2 + t) * slopeA + (3 * t2 - 2 * t3) * b +
           (t3 - t2) * slopeB;
}

/// A value over time through keys, smooth between them. Before the first key and behind the last
/// one it keeps their values; without keys it is 0.
struct Curve {
    struct Key {
        FIELDS(time, value, in, out)

        float time = 0;
        float value = 0;
        float in = 0;   // slope towards the key, in value for each unit of time
        float out = 0;  // slope away from it
    };

    FIELDS(keys)

    float At(float time) const;
    float End() const { return keys.empty() ? 0 : keys.back().time; }

    std::vector<Key> keys;  // in order of time
};

}  // namespace engine
