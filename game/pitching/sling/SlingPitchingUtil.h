#pragma once

#include <string>

#include "game/play/ball/EBATTING_RESULT.h"
#include "game/play/ball/PitchType.h"

namespace game {

/// The numbers and the geometry of games in which the player pitches by pulling the ball back. They
/// need no scene.
struct SlingPitchingUtil {
    struct Ball {
        struct BallTypeData {
            float rateOnChangePosition;  // the part of the way after which the ball breaks
            Vec3 changeAmount;  // how far from the straight way it is there; right-handed pitchers
            float speed;        // km/h
        };

        static const BallTypeData& DataOf(EPITCHTYPE type);
        /// Somewhat more or less than the type's own, in whole km/h.
        static float GetBallSpeed(EPITCHTYPE type);
        /// Seconds from the hand to the plate.
        static constexpr float Speed2Time(float speed) { return 99.576f / speed; }
        static std::string GetPitchTypeNameFromEPitchType(EPITCHTYPE type);
        static EPITCHTYPE PitchTypeToEPitchType(int type);
        static PitchType EPitchTypeToPitchType(EPITCHTYPE type);  // NUM for none

        /// Where the ball is: at `rate` 0 in the hand, at 1 over the plate, beyond that behind it.
        static Vec3 GetBallPosition(EPITCHTYPE type, bool isLeftHand, Vec3 release, Vec3 impact,
                                    float rate);
    };

    /// The zone stands over the plate, at z = 0. In its own units (0, 0) is the lower left corner
    /// as the pitcher sees it, and (1, 1) the upper right one.
    struct StrikeZone {
        static constexpr Vec2 STRIKE_ZONE_XY_RIGHTUP_CORNER{-0.312f, 1.116f};
        static constexpr Vec2 STRIKE_ZONE_XY_LEFTDOWN_CORNER{0.329f, 0.49f};

        static Vec2 ScenePosToPos01(Vec2 point);
        static Vec2 Pos01ToScenePosXY(Vec2 pos01);
        static bool IsInStrike(Vec2 pos01);  // its edges too
    };

    static bool IsBattingSuccess(EBATTING_RESULT result);  // the bat has met the ball
};

}  // namespace game
