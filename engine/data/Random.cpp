#include "engine/data/Random.h"

#include <random>
#include <utility>

namespace engine {

namespace {

uint64_t& State() {
    static uint64_t state = std::random_device()();
    return state;
}

}  // namespace

void Random::Seed(uint64_t seed) {
    State() = seed;
}

/// SplitMix64: its whole state is the count of numbers drawn, times a constant.
uint64_t Random::Next() {
    uint64_t mixed = State() += 0x9e3779b97f4a7c15;
    mixed = (mixed ^ (mixed >> 30)) * 0xbf58476d1ce4e5b9;
    mixed = (mixed ^ (mixed >> 27)) * 0x94d049bb133111eb;
    return mixed ^ (mixed >> 31);
}

int Random::Range(int low, int high) {
    if (low == high) return low;
    if (low > high) std::swap(low, high);
    const auto count = static_cast<uint64_t>(int64_t(high) - low);
    return static_cast<int>(low + static_cast<int64_t>((Next() >> 32) * count >> 32));
}

float Random::Range(float low, float high) {
    constexpr float steps = (1 << 24) - 1;  // as many as a float tells apart
    const float part = static_cast<float>(Next() >> 40) / steps;
    return part == 1 ? high : low + (high - low) * part;
}

}  // namespace engine
