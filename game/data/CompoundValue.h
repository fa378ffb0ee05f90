#pragma once

#include <array>

#include "engine/core/Fields.h"

namespace game {

/// A rectangle as saved texts hold it.
struct Rect {
    float x = 0, y = 0, width = 0, height = 0;
};

/// The numbers of a vector, rotation, colour or rectangle, in the order in which texts hold them.
struct CompoundValue {
    /// False for all other types.
    static CompoundValue Of(const engine::ValueType& type, void* value);

    float* numbers = nullptr;
    int count = 0;
    std::array<const char*, 4> names{};
    std::array<float, 4> none{};  // stands for an absent value

    explicit operator bool() const { return count > 0; }
};

}  // namespace game
