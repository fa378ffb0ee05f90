#pragma once

#include <cstdint>

namespace engine {

/// What all textures take together, here or on the graphics card.
struct TextureMemory {
    static inline int64_t bytes = 0;
};

}  // namespace engine
