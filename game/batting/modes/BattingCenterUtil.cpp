/*
 * Turns the weights of the balls into a list of 101 in which each ball has about its share. The
 * weights are added up in order, and each name fills the list from where the last one stopped up
 * to its running percentage.
 */
#include "game/batting/modes/BattingCenterUtil.h"

#include <algorithm>
#include <cmath>
#include <string_view>

#include "game/data/UtilJSON.h"

namespace game {

namespace {

using enum ETHROW_BALL_TYPE;

constexpr std::pair<std::string_view, ETHROW_BALL_TYPE> Names[] = {
    {"normal", NORMAL},
    {"hiSpeed", HISPEED},
    {"lowSpeed", LOWSPEED},
    {"hide", HIDE},
    {"flash", FLASH},
    {"hide_hispeed", HIDE_HISPEED},
    {"hide_lowSpeed", HIDE_LOWSPEED},
    {"flash_hispeed", FLASH_HISPEED},
    {"flash_lowSpeed", FLASH_LOWSPEED},
    {"fake", FAKE},
    {"fakeHiSpeed", FAKE_HISPEED},
    {"fakeLowSpeed", FAKE_LOWSPEED},
    {"rising", RISING},
    {"risingHiSpeed", RISING_HISPEED},
    {"risingLowSpeed", RISING_LOWSPEED},
    {"meteor", METEOR},
    {"meteorFixSpeed", METEOR_FIXSPEED},
};

ETHROW_BALL_TYPE BallOf(std::string_view name) {
    const auto* found = std::ranges::find(Names, name, [](const auto& row) { return row.first; });
    // Names must match exactly; an unknown one counts as NORMAL.
    return found == std::end(Names) ? NORMAL : found->second;
}

}  // namespace

std::vector<ETHROW_BALL_TYPE> BattingCenterUtil::CreateBallList(const Weights& weights) {
    std::vector balls(BALL_TYPE_LIST_COUNT, NORMAL);
    int64_t total = 0;
    for (const auto& [name, weight] : weights) total += weight;
    // Covers an empty list as well, and avoids dividing by zero below.
    if (total == 0) return balls;

    int64_t sum = 0;
    int next = 0;
    for (const auto& [name, weight] : weights) {
        // Weights of 30 and 70 give running percentages of 30 and 100: the first ball fills 0 to
        // 30, which is 31 places, the second 31 to 100, which is 70.
        sum += weight;
        const float percent =
            std::nearbyint(static_cast<float>(sum) * 100.0f / static_cast<float>(total));
        // Too small for a place so far, but its weight stays in the sum and goes to the next name.
        if (percent < 1) continue;
        const ETHROW_BALL_TYPE ball = BallOf(name);
        // The cap at 100 keeps the index inside the 101 entries.
        for (const int last = static_cast<int>(std::min(percent, 100.0f)); next <= last;) {
            balls[next++] = ball;
        }
    }
    return balls;
}

std::vector<ETHROW_BALL_TYPE> BattingCenterUtil::CreateBallList(const JSONElement& specialBall) {
    Weights weights;
    if (specialBall.isObject()) {
        for (const std::string& name : specialBall.getKeys()) {
            UtilJSON::GetInt(weights.emplace_back(name, 0).second, name, specialBall);
        }
    }
    return CreateBallList(weights);
}

}  // namespace game
