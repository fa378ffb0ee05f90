/*
 * Turns the timing of a swing into a launch vector, in steps that a caller chains. A distance
 * picks a row of the table, GenerateBattingTheta places the hit sideways, and GenerateBattingForce
 * draws height and power for CalculateBattingForce. Rows keep the order in which they were added,
 * and the search by distance depends on it.
 */
#include "game/batting/BattingData.h"

#include <algorithm>
#include <cmath>
#include <stdexcept>

#include "engine/data/Random.h"

namespace game {

namespace {

constexpr float Pi = 3.1415927f;

}  // namespace

void BattingDataTable::Add(BattingResult result, const BattingData& data) {
    if (std::ranges::find(m_rows, result, &Row::first) != m_rows.end()) {
        throw std::invalid_argument(ToText(result) + ": has two rows");
    }
    // GenerateBattingTheta divides by the width of its window, so an empty one is refused here.
    if (data.m_MaxPos <= data.m_MinPos) {
        throw std::invalid_argument(ToText(result) + ": m_MaxPos must be above m_MinPos");
    }
    m_rows.emplace_back(result, data);
}

void BattingDataTable::Add(const BattingStageMap& map) {
    for (const auto& row : map.Param()) {
        Add(row.m_Result,
            {row.m_MinPos, row.m_MaxPos, row.m_MinTheta, row.m_MaxTheta, row.m_RandomTheta,
             row.m_MinPhi, row.m_MaxPhi, row.m_MinPower, row.m_MaxPower});
    }
}

const BattingData& BattingDataTable::operator[](BattingResult result) const {
    const auto found = std::ranges::find(m_rows, result, &Row::first);
    if (found == m_rows.end()) {
        throw std::out_of_range("the stage map has no row " + ToText(result));
    }
    return found->second;
}

const BattingDataTable::Row* BattingDataTable::Find(float distance) const {
    const auto found = std::ranges::find_if(m_rows, [&](const Row& row) {
        // Both ends count: where two windows share an edge, the row added first wins.
        return row.second.m_MinPos <= distance && distance <= row.second.m_MaxPos;
    });
    return found == m_rows.end() ? nullptr : &*found;
}

float GenerateBattingTheta(float minPos, float maxPos, float offset, float minTheta, float maxTheta,
                           float randomTheta, bool isLeftHand) {
    // The random part is taken off the span, which keeps the draw within maxTheta. Window 0 to 2,
    // angles 10 to 50, random 10 and offset 1 give 10 + 1 * 30 / 2 = 25, so theta falls between 25
    // and 35.
    const float base = minTheta + (std::abs(offset) - minPos) *
                                      (maxTheta - minTheta - randomTheta) / (maxPos - minPos);
    const float theta = Random::Range(base, base + randomTheta);
    return (offset > 0) != isLeftHand ? -theta : theta;
}

Vec3 CalculateBattingForce(float theta, float phi, float power) {
    // Theta is turned to count from the x axis: 0 flies along z, and 30 with phi 0 and power 10
    // gives x = 5, z = 8.66.
    const float t = (90 - theta) * Pi / 180, p = phi * Pi / 180;
    return {std::cos(t) * power * std::cos(p), std::sin(p) * power,
            std::sin(t) * power * std::cos(p)};
}

Vec3 GenerateBattingForce(const BattingData& data, float theta) {
    const float phi = Random::Range(data.m_MinPhi, data.m_MaxPhi);
    const float power = Random::Range(data.m_MinPower, data.m_MaxPower);
    return CalculateBattingForce(theta, phi, power);
}

}  // namespace game
