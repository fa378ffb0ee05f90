/*
 * Turns the server's percent tables into the points of a swing: DeserializeRatios replaces the
 * tables, and ScoreOf multiplies the base score by the timing percent and the combo percent.
 */
#include "game/batting/modes/HitScore.h"

#include <charconv>

namespace game {

namespace {

/// The element's numbers by its keys, as far as these are numbers.
void ReadRatios(std::map<int, int>& ratios, const JSONElement& element) {
    if (!element) return;
    ratios.clear();
    for (const std::string& key : element.getKeys()) {
        int number = 0;
        const char* const end = key.data() + key.size();
        // An empty key would pass the end test as 0, hence the second check.
        if (std::from_chars(key.data(), end, number).ptr == end && !key.empty()) {
            ratios[number] = element.getValueInt(key);
        }
    }
}

}  // namespace

void HitScore::DeserializeRatios(const JSONElement& elem) {
    ReadRatios(arrHitTimingRatio, elem.getElement("hitTimingRatio"));
    ReadRatios(arrComboRatio, elem.getElement("comboRatio"));
}

int HitScore::ScoreOf(int nResult, int comboCount) const {
    int64_t timing = 0;
    const auto ratio = arrHitTimingRatio.find(nResult);
    if (ratio != arrHitTimingRatio.end() && nResult < static_cast<int>(arrHitTimingRatio.size())) {
        timing = ratio->second;
    }
    int64_t combo = 100;
    // The map runs in ascending order, so the highest count reached wins: with 110 from 5 and 120
    // from 10, a combo of 7 gives 110.
    for (const auto& [count, percent] : arrComboRatio) {
        if (count >= 1 && count <= comboCount) combo = percent;
    }
    // Two percentages, so the divisor is 100 * 100: 100 * 150 * 120 / 10000 = 180.
    return static_cast<int>(baseScore * timing * combo / 10000);
}

}  // namespace game
