/*
 * Turns an at-bat's result into a one-second flight over the field. FlightOf takes the measured
 * direction and distance, or derives them from the result and the fielder when the distance is
 * below 1. Fly aims between the points of the fence and moves the node with a tween, which hides
 * it at the end.
 */
#include "game/livescore/PublicViewingBall.h"

#include <array>
#include <cmath>
#include <numbers>

#include "engine/motion/Tween.h"

namespace game {

COMPONENT(PublicViewingBall)

using PublicViewing::AtBatResult;
using PublicViewing::BattedBall;
using PublicViewing::GameAtBatResultData;

namespace {

// In the same units as a result's direction and distance, so that it can stand in for a
// measurement.
struct Place {
    int direction, distance;
};

/// By fielder, from the pitcher on.
constexpr std::array<Place, 9> Fielders{
    {{13, 20}, {13, 2}, {23, 30}, {16, 40}, {3, 30}, {10, 40}, {8, 80}, {13, 90}, {18, 80}}};

// Asked only when no distance was measured: a strikeout or a walk then gives no flight at all.
bool IsHitSomewhere(AtBatResult result) {
    using enum AtBatResult;
    switch (result) {
        case singleBase:
        case twoBase:
        case threeavse:
        case HR:
        case Bunt:
        case SacrificeFly:
        case Error:
        case FC:
        case Out_Fly:
        case Out_FoulFly:
        case Out_Goro:
        case Out_Bunt:
        case Out_Liner:
        case DoublePlay:
        case TriplePlay:
            return true;
        default:
            return false;
    }
}

// Adapts the fielder's distance to the result, in whole numbers: a grounder to the one at 30 gives
// 30 * 8 / 10 = 24, a double to the one at 80 gives 96. Bunts and home runs ignore the fielder.
int DistanceFor(AtBatResult result, int distance) {
    using enum AtBatResult;
    switch (result) {
        case Error:
        case FC:
        case Out_Goro:
        case DoublePlay:
        case TriplePlay:
        case singleBase:
            return distance * 8 / 10;
        case Out_Bunt:
        case Bunt:
            return 5;
        case HR:
            return 120;
        case twoBase:
        case threeavse:
            return distance * 12 / 10;
        default:
            return distance;
    }
}

// Hits other than home runs end up as Grounder too, and so get the lowest arc in Fly.
BattedBall TypeFor(AtBatResult result) {
    using enum AtBatResult;
    if (result == HR || result == SacrificeFly || result == Out_Fly || result == Out_FoulFly) {
        return BattedBall::Fly;
    }
    return result == Out_Liner ? BattedBall::Liner : BattedBall::Grounder;
}

}  // namespace

std::optional<PublicViewingBall::Flight> PublicViewingBall::FlightOf(
    const GameAtBatResultData& data) {
    const auto result = static_cast<AtBatResult>(data.result);
    Flight flight{data.direction, data.distance, static_cast<BattedBall>(data.type)};
    if (data.distance < 1) {
        constexpr int centre = 8;
        if (!IsHitSomewhere(result)) return std::nullopt;
        // A position outside 1 to 9 falls back to 8. A double with position 0 thus starts from
        // {13, 90} and gets 90 * 12 / 10 = 108.
        const int fielder = data.position >= 1 && data.position <= 9 ? data.position : centre;
        const Place place = Fielders.at(static_cast<size_t>(fielder - 1));
        flight = {place.direction, DistanceFor(result, place.distance), TypeFor(result)};
    }
    // Applies to both kinds of distance: a derived home run goes from 120 to 144, a measured 110
    // to 132.
    if (result == AtBatResult::HR) flight.distance = flight.distance * 12 / 10;
    // With 1.3 the ball comes down after 1 / 1.3, about 77% of the time, and bounces on; a fly out
    // ends where it lands.
    flight.bounce = data.IsFlyOut() ? 1 : 1.3f;
    return flight;
}

void PublicViewingBall::Hide() {
    Tween::Stop(*this);
    Owner().SetActive(false);
}

void PublicViewingBall::Fly(const GameAtBatResultData& result) {
    Hide();
    const auto flight = FlightOf(result);
    if (!flight) return;
    // The sign picks the left or right half of the fence, the size how far from the centre: -0.5
    // aims midway between centre and left.
    const float side = GameAtBatResultData::GetDirectionRate(flight->direction);
    const Vec3 aim =
        m_CenterHRPos + ((side < 0 ? m_LeftHRPos : m_RightHRPos) - m_CenterHRPos) * std::abs(side);
    // Normalising keeps only the direction of the aim. The length comes from the distance: 100 at
    // a rate of 1 with bounce 1.3 gives 130 units.
    const Vec3 way = glm::normalize(aim - m_HomeBase) * m_DistanceRate *
                     static_cast<float>(flight->distance) * flight->bounce;
    const bool isFly = flight->type == BattedBall::Fly || flight->type == BattedBall::PopFly;
    const float peak = m_FlyHeight * (isFly ? 1 : flight->type == BattedBall::Liner ? 0.5f : 0.25f);
    // The values are captured by copy because the tween goes on after Fly has returned.
    const auto move = [=, this, bounce = flight->bounce](float share) {
        constexpr float afterLanding = 0.4f;
        // Past the landing the sine turns negative; abs folds it upwards into the bounce, which is
        // then lowered to 0.4 of its height.
        float height = std::abs(peak * std::sin(share * std::numbers::pi_v<float> * bounce));
        if (bounce * share > 1) height *= afterLanding;
        // log2(share + 1) runs from 0 to 1 but slows down: at half the time the ball has covered
        // about 58% of the way.
        Owner().SetLocalPosition(m_HomeBase + way * std::log2(share + 1) + Vec3(0, height, 0));
        Owner().SetLocalScale(Vec3(1 + height / m_FlyHeight * 0.5f));
    };
    Owner().SetActive(true);
    Tween::Value(*this, 0, 1, move,
                 {.seconds = 1, .easing = Easing::Linear, .onComplete = [this] { Hide(); }});
}

}  // namespace game
