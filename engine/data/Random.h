#pragma once

#include <cstdint>

namespace engine {

/// The one source of chance. The same seed gives the same game.
class Random {
public:
    /// From `low` up to, but not including, `high`. Equal bounds give that number.
    static int Range(int low, int high);
    /// Both bounds included.
    static float Range(float low, float high);
    static float Value() { return Range(0.0f, 1.0f); }

    static void Seed(uint64_t seed);

private:
    static uint64_t Next();
};

}  // namespace engine
