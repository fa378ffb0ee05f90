#pragma once

#include <algorithm>

namespace game {

/// How many units of an offer the player may choose. Beyond the largest number comes 1 again, and
/// before 1 the largest.
struct ExchangeCount {
    static constexpr int MAX_ITEM_NUM = 999;

    int Largest() const {
        int count = price > 0 ? std::min(held / price, MAX_ITEM_NUM) : MAX_ITEM_NUM;
        if (ceiling >= 1) count = std::min(count, ceiling);
        return std::max(count, 1);
    }
    int After(int count) const { return count < Largest() ? count + 1 : 1; }
    int Before(int count) const { return count > 1 ? count - 1 : Largest(); }

    int held = 0, price = 0;
    int ceiling = 0;  // below 1: none
};

}  // namespace game
