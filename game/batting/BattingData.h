#pragma once

#include <utility>
#include <vector>

#include "game/app/BattingResult.h"
#include "game/batting/BattingStageMap.h"

namespace game {

/// The rules of contact: how the timing of a swing becomes a result and a flight. Plain numbers,
/// without a scene.
struct BattingData {
    float m_MinPos = 0, m_MaxPos = 0;  // window of the ball's distance from the impact point
    float m_MinTheta = 0, m_MaxTheta = 0, m_RandomTheta = 0;  // degrees, see BattingStageMap
    float m_MinPhi = 0, m_MaxPhi = 0;
    float m_MinPower = 0, m_MaxPower = 0;

    /// From the power of a stage map to metres per second.
    static constexpr float ForceFactor = 6.9f;
};

/// The rows of a stage map by their results, in its order.
class BattingDataTable {
public:
    using Row = std::pair<BattingResult, BattingData>;

    void Clear() { m_rows.clear(); }
    /// Throws when the result has a row already.
    void Add(BattingResult result, const BattingData& data);
    void Add(const BattingStageMap& map);

    /// Throws when there is none.
    const BattingData& operator[](BattingResult result) const;
    /// The first row that holds the offset, or null.
    const Row* Find(float distance) const;
    /// Beyond the fouls' window nothing is hit.
    bool IsWhiff(float distance) const { return distance > (*this)[BattingResult::FOUL].m_MaxPos; }

    auto begin() const { return m_rows.begin(); }
    auto end() const { return m_rows.end(); }

private:
    std::vector<Row> m_rows;
};

/// Degrees from centre field, positive to the right. `offset` is positive for an early swing.
float GenerateBattingTheta(float minPos, float maxPos, float offset, float minTheta, float maxTheta,
                           float randomTheta, bool isLeftHand);
/// The direction of a hit times its power.
Vec3 CalculateBattingForce(float theta, float phi, float power);
/// The same with height and power as the row draws them.
Vec3 GenerateBattingForce(const BattingData& data, float theta);

}  // namespace game
