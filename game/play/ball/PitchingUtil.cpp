/*
 * Turns points at the strike zone into area numbers and animator values, ratings into levels, and
 * indices into list entries. Nothing here keeps state between calls. AreaPos and CheckArea share
 * Step and the numbering, so they have to change together.
 */
#include "game/play/ball/PitchingUtil.h"

#include <algorithm>

namespace game {

namespace {

constexpr float Step = 0.2333f;  // metres between the middles of two areas

/// 0 above or left of the middle, 1 in it, 2 on the other side; -1 when it is no number.
int Third(float offset) {
    constexpr float edge = Step / 2;
    if (offset >= edge) return 0;
    if (offset >= -edge) return 1;
    // NaN fails all three comparisons and gives -1, which CheckArea turns into 0.
    return offset < -edge ? 2 : -1;
}

}  // namespace

const std::array<Vec2, 9> PitchingUtil::AreaPos = {{{Step, Step},
                                                    {0, Step},
                                                    {-Step, Step},
                                                    {Step, 0},
                                                    {0, 0},
                                                    {-Step, 0},
                                                    {Step, -Step},
                                                    {0, -Step},
                                                    {-Step, -Step}}};

int PitchingUtil::CheckArea(Vec3 pos) {
    const int row = Third(pos.y), column = Third(pos.x);
    // The point (0, 0.2) has row 0 and column 1, so it lies in area 2, whose middle is AreaPos[1].
    // Points far outside count to the outer areas.
    return row < 0 || column < 0 ? 0 : 3 * row + column + 1;
}

Vec3 PitchingUtil::CulculateSwingPosition(Vec3 pos, bool isSwing) {
    constexpr float lowest = 0.45f, highest = 1.2f;  // where a ball can still be reached
    const float x = std::clamp(2 * pos.x, -1.0f, 1.0f);
    if (pos.y < lowest) return {x, -1, 0};
    if (pos.y > highest) return {x, 1, 0};
    // The glove's range is wider than the reach, so at a height of 1.2 it gets (1.2 - 0.8) / 0.5 =
    // 0.8 where the bat gets 1. Above 1.2 both get 1.
    const float top = isSwing ? highest : 1.3f, bottom = isSwing ? lowest : 0.3f;
    const float half = (top - bottom) / 2;
    return {x, (pos.y - (top - half)) / half, 0};
}

int PitchingUtil::GetPitchingDataLevel(float param) {
    constexpr float first = 3000, band = 2000;
    constexpr int most = 11;
    for (int level = 2; level < most; ++level) {
        // Level 2 covers 3001 to 5000, level 3 covers 5001 to 7000, and so on up to level 10 with
        // 19001 to 21000.
        const float top = first + band * static_cast<float>(level - 1);
        if (param >= top - band + 1 && param <= top) return level;
    }
    // Level 11 starts at 21001; ratings up to 3000 end here as level 1.
    return param >= first + band * (most - 2) + 1 ? most : 1;
}

float PitchingUtil::Entry(const std::vector<float>& list, int index) {
    // Has to come before the clamp, whose upper bound would be -1 for an empty list. A negative
    // index takes the first number.
    if (list.empty()) return 0;
    return list[static_cast<size_t>(std::clamp(index, 0, static_cast<int>(list.size()) - 1))];
}

}  // namespace game
