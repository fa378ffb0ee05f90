#pragma once

#include <vector>

#include "engine/core/Fields.h"

namespace engine {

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
