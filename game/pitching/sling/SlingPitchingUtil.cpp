/*
 * Works out speeds, flight paths and strike zone positions from its arguments alone, apart from a
 * random spread on the speed. DataOf supplies one row of numbers per pitch type, and both the
 * speed and the bend of the flight come from that row. The remaining functions convert between
 * pitch types and sort batting results.
 */
#include "game/pitching/sling/SlingPitchingUtil.h"

#include <array>
#include <cmath>
#include <numbers>

#include "engine/data/Random.h"
#include "game/batting/modes/PitchingInfo_2016.h"

namespace game {

// The ball

const SlingPitchingUtil::Ball::BallTypeData& SlingPitchingUtil::Ball::DataOf(EPITCHTYPE type) {
    // Rows are found by the number of the type, so their order must follow EPITCHTYPE.
    static constexpr std::array<BallTypeData, 9> byType{{
        {0.5f, {0, 0, 0}, 150},           // STRAIGHT
        {0.7f, {-0.05f, 0.15f, 0}, 130},  // CHANGEUP
        {0.7f, {-0.2f, 0.2f, 0}, 140},    // SLIDER
        {0.7f, {-0.1f, 0.1f, 0}, 120},    // CURVE
        {0.7f, {0, 0.2f, 0}, 135},        // FORK
        {0.7f, {0.05f, 0.1f, 0}, 120},    // SINKER
        {0.7f, {0.05f, 0, 0}, 130},       // SHOOT
        {0.7f, {-0.1f, 0.1f, 0}, 145},    // CUTBALL
        {0.7f, {0, -0.2f, 0}, 120},       // PALMBALL
    }};
    static constexpr BallTypeData none{0.7f, {-0.2f, 0, 0}, 100};
    // A negative type becomes a huge size_t, so one comparison catches both ends and gives the
    // spare row.
    const auto row = static_cast<size_t>(type);
    return row < byType.size() ? byType[row] : none;
}

float SlingPitchingUtil::Ball::GetBallSpeed(EPITCHTYPE type) {
    constexpr float Spread = 5;
    // A type with 150 draws between 145 and 155, and the fraction is cut off: 147.8 becomes 147.
    return std::floor(DataOf(type).speed + Random::Range(-Spread, Spread));
}

std::string SlingPitchingUtil::Ball::GetPitchTypeNameFromEPitchType(EPITCHTYPE type) {
    return PitchingInfo_2016::GetTypeName(type);
}

// This and the reverse conversion keep the number and change only the enum, so both enums must
// number their pitches alike.
EPITCHTYPE SlingPitchingUtil::Ball::PitchTypeToEPitchType(int type) {
    const bool isReal = type >= 0 && type < static_cast<int>(PitchType::NUM);
    return isReal ? static_cast<EPITCHTYPE>(type) : EPITCHTYPE::NONE;
}

PitchType SlingPitchingUtil::Ball::EPitchTypeToPitchType(EPITCHTYPE type) {
    const int number = static_cast<int>(type);
    const bool isReal = number >= 0 && number < static_cast<int>(PitchType::NUM);
    return isReal ? static_cast<PitchType>(number) : PitchType::NUM;
}

// The flight has two parts. Up to the break the ball runs straight to a point that lies `amount`
// off the direct way; from there the offset fades, so that the ball still meets the impact point.
Vec3 SlingPitchingUtil::Ball::GetBallPosition(EPITCHTYPE type, bool isLeftHand, Vec3 release,
                                              Vec3 impact, float rate) {
    const BallTypeData& data = DataOf(type);
    Vec3 amount = data.changeAmount;
    if (isLeftHand) amount.x = -amount.x;
    const Vec3 change = glm::mix(release, impact, data.rateOnChangePosition);
    if (rate <= data.rateOnChangePosition) {
        return glm::mix(release, change + amount, rate / data.rateOnChangePosition);
    }
    // Stretches the rest of the way to 0 to 1: with a break at 0.7, rate 0.85 gives 0.15 / 0.3 =
    // 0.5, which leaves about 0.71 of the offset. The cosine is 1 at the break, so the parts join
    // without a jump, and 0 at the plate.
    const float after = (rate - data.rateOnChangePosition) / (1 - data.rateOnChangePosition);
    const float left = std::cos(after * std::numbers::pi_v<float> / 2);
    return glm::mix(change, impact, after) + amount * left;
}

// The strike zone

Vec2 SlingPitchingUtil::StrikeZone::ScenePosToPos01(Vec2 point) {
    // The left corner has the greater x, so the width is negative and x is turned round: 0.329
    // gives 0, and -0.312 gives 1. Points outside the zone aren't clamped, which lets IsInStrike
    // tell them apart.
    return (point - STRIKE_ZONE_XY_LEFTDOWN_CORNER) /
           (STRIKE_ZONE_XY_RIGHTUP_CORNER - STRIKE_ZONE_XY_LEFTDOWN_CORNER);
}

Vec2 SlingPitchingUtil::StrikeZone::Pos01ToScenePosXY(Vec2 pos01) {
    return STRIKE_ZONE_XY_LEFTDOWN_CORNER +
           (STRIKE_ZONE_XY_RIGHTUP_CORNER - STRIKE_ZONE_XY_LEFTDOWN_CORNER) * pos01;
}

bool SlingPitchingUtil::StrikeZone::IsInStrike(Vec2 pos01) {
    return pos01.x >= 0 && pos01.x <= 1 && pos01.y >= 0 && pos01.y <= 1;
}

bool SlingPitchingUtil::IsBattingSuccess(EBATTING_RESULT result) {
    using enum EBATTING_RESULT;
    switch (result) {
        case HOMERUN:
        case THREEBASE_HIT:
        case TWOBASE_HIT:
        case SINGLE_HIT:
        case FOUL:
        case OUT:
        case DOUBLE_PLAY:
        case TRIPLE_PLAY:
            return true;
        // A whiff ends up here, as does any result not listed, so a new kind of contact must be
        // added above.
        default:
            return false;
    }
}

}  // namespace game
