#pragma once

#include "game/pitching/sling/DangerZoneStatus.h"
#include "game/play/ball/EBATTING_RESULT.h"

namespace game::SlingPitching {

class BallStatus;
class ScoreStatus;

/// What becomes of a pitch. It is settled when the ball leaves the hand; all that follows shows it.
struct BallResultStatus {
    INNER_ENUM(OUT_TYPE, NONE = 0, GORO_OUT, FLY_OUT)  // on the ground, in the air

    BallResultStatus() = default;  // nothing was thrown yet
    BallResultStatus(const BallStatus& ball, const DangerZoneStatus& dangerZone,
                     const ScoreStatus& score);

    static EBATTING_RESULT GetResultFromArea(PartitionArea area, Vec2 impactPosition01);
    /// Takes no more out than the bases and the outs allow.
    static EBATTING_RESULT ConvertBattingResultFromScore(EBATTING_RESULT result,
                                                         const ScoreStatus& score);

    bool IsStrike() const {
        return Result == EBATTING_RESULT::WHIFF || Result == EBATTING_RESULT::STRIKE;
    }

    EPITCHTYPE PitchType = EPITCHTYPE::STRAIGHT;
    EBATTING_RESULT Result = EBATTING_RESULT::UNDECIDED;
    OUT_TYPE OutType = OUT_TYPE::NONE;
    Vec2 ImpactPosition01{0};
};

}  // namespace game::SlingPitching
