#pragma once

#include <array>
#include <map>

#include "game/pitching/sling/SlingPitchingData.h"
#include "game/pitching/sling/SlingPitchingInput.h"

namespace game::SlingPitching {

/// Where in his zone a pitch comes: the nearer to its middle, the harder he hits it.
ENUM(PartitionArea, A_HOMERUN, B_TWOBASE, C_HIT, D_OUT, E_WHIFF, NONE)

/// The circle in which the batter reaches the ball. It drifts along his own way until the pitcher
/// winds up, and leans towards where the last ball came. Places and radii are in units of the
/// strike zone, times in seconds on the game's clock.
class DangerZoneStatus {
public:
    INNER_ENUM(PITCHTYPE_DIFFICULTY, Easy, Normal, Hard)  // for the batter
    static constexpr float MODIFIER_LIMIT = 0.15f;

    struct DangerZone {
        PartitionArea AreaOf(Vec2 point) const;

        Vec2 position01{0};
        std::array<float, 5> radius01{};  // by PartitionArea
    };

    void OnUpdate(const SlingPitchingInput& input, IngameState current, IngameState entered,
                  float now);
    void UpdateFromBatterData(const BatterData& batter);
    void SetSpeed(float speed) { speedScaleFactor = speed; }  // from the next pitch on
    /// After a pitch that came there.
    void UpdatePositionModifier(Vec2 impactPosition01, float now);
    void SetLastPitchType(EPITCHTYPE type) { m_lastPitchType = type; }

    DangerZone GetDangerZoneFromTime(float time) const;
    PartitionArea GetPartitonArea(Vec2 point, float time) const {
        return GetDangerZoneFromTime(time).AreaOf(point);
    }

private:
    DangerZone MakeZone(Vec2 centre, float radius) const;
    void InitPositionModifier();
    void RefleshWeaknessPitchtype();
    void UpdateDifficulty(EPITCHTYPE type);

    std::vector<SlingPitchingDangerZoneData> m_DangerZonePatternList;
    SlingPitchingDangerPartitionData m_partition;
    PITCHTYPE_DIFFICULTY m_pitchtypeDifficulty = PITCHTYPE_DIFFICULTY::Normal;
    std::map<EPITCHTYPE, PITCHTYPE_DIFFICULTY> m_weakDictionary;  // none: Normal
    EPITCHTYPE m_lastPitchType = EPITCHTYPE::STRAIGHT;
    float atTimeOnStart = 0;  // when the pitcher took the mound
    float atTimeOnStop = 0;   // and when he wound up
    float speedScaleFactor = 1;
    Vec2 positionModifier{0};
};

}  // namespace game::SlingPitching
