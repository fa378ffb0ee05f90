/*
 * Plays thousands of swings without a scene, to see whether the shared stage map gives believable
 * results. A swing is reduced to an offset in metres, the table turns its distance into a result,
 * and the first test compares the shares for players of different skill. The second test goes on
 * to turn the same offset into an angle, a force and a simulated flight, and checks that the ball
 * lands where its result says. The fixture seeds Random and loads the table anew for each test, so
 * the figures repeat from run to run.
 */
#include <array>
#include <cmath>
#include <numbers>

#include "engine/data/Random.h"
#include "game/batting/BattingData.h"
#include "game/play/ball/PitchingUtil.h"
#include "tests/TestWorld.h"

using namespace game;

/// Plays swings by the numbers alone: the table of the shared stage map, players who are off by so
/// many seconds, and the flights of what they hit.
class SwingTableTest : public WorldTest {
protected:
    static constexpr int Swings = 10000;
    static constexpr float Metres = 16.43f;  // from the pitcher's hand to the bat

    struct Share {
        // Indexed by the enum's number, so a result numbered after WHIFF would be written outside
        // the array.
        std::array<int, 7> count{};  // by BattingResult, up to WHIFF

        float Of(BattingResult result) const {
            return 100.f * static_cast<float>(count[static_cast<size_t>(result)]) / Swings;
        }
    };

    SwingTableTest() {
        Random::Seed(1);
        table.Add(*Resources::Load<BattingStageMap>("Batting/StageMap"));
    }

    BattingResult Swing(float offset) const {
        const float distance = std::abs(offset);
        // Must come before Find, whose answer is dereferenced without a check. The sign of the
        // offset plays no part in the result.
        if (table.IsWhiff(distance)) return BattingResult::WHIFF;
        return table.Find(distance)->first;
    }

    /// `spread`: the standard deviation of the player's timing, in seconds; 0: evenly over the
    /// window of all hits.
    Share Play(float speed, float spread) const {
        Share share;
        for (int i = 0; i < Swings; ++i) {
            float offset = Random::Range(-2.9f, 2.9f);
            if (spread > 0) {
                // A Box-Muller draw from two even random numbers. The lower bound 1e-6 keeps the
                // logarithm finite and limits the wave to about 5.26 deviations.
                const float wave = std::sqrt(-2 * std::log(Random::Range(1e-6f, 1.0f))) *
                                   std::cos(2 * std::numbers::pi_v<float> * Random::Value());
                // Seconds of error become metres of ball travel: if the flight took 1.2 s, an
                // error of 0.055 s would be 0.055 * 16.43 / 1.2, about 0.75 m. The faster the
                // pitch, the more the same error costs.
                offset = wave * spread * Metres / PitchingUtil::Speed2Time(speed);
            }
            ++share.count[static_cast<size_t>(Swing(offset))];
        }
        return share;
    }

    BattingDataTable table;
};

TEST_F(SwingTableTest, GivesEachPlayerASensibleShareOfResults) {
    using enum BattingResult;
    struct Player {
        const char* name;
        float speed, spread;          // km/h, seconds
        float leastHits, mostMisses;  // percent; a miss is a foul or a whiff
    };
    const Player players[] = {{"evenly over the window", 110, 0, 45, 55},
                              {"beginner, 110 km/h", 110, 0.11f, 55, 45},
                              {"practised, 110 km/h", 110, 0.055f, 85, 10},
                              {"practised, 150 km/h", 150, 0.055f, 75, 20},
                              {"expert, 200 km/h", 200, 0.028f, 85, 10}};
    fmt::print("{:24}", "% of 10,000 swings");
    for (int i = 0; i <= static_cast<int>(WHIFF); ++i) {
        fmt::print("{:>14}", ToText(static_cast<BattingResult>(i)));
    }
    fmt::print("\n");
    for (const Player& player : players) {
        const Share share = Play(player.speed, player.spread);
        fmt::print("{:24}", player.name);
        for (int i = 0; i <= static_cast<int>(WHIFF); ++i) {
            fmt::print("{:14.1f}", share.Of(static_cast<BattingResult>(i)));
        }
        fmt::print("\n");
        const float misses = share.Of(FOUL) + share.Of(WHIFF);
        // Hits and misses add up to 100, so the stricter limit decides: of 85 and 10 it is the 10,
        // which asks for 90 percent hits.
        EXPECT_GE(100 - misses, player.leastHits) << player.name;
        EXPECT_LE(misses, player.mostMisses) << player.name;
        EXPECT_LT(share.Of(SP_HOMERUN), share.Of(HOMERUN)) << player.name;
        for (const auto result : {SP_HOMERUN, HOMERUN, THREEBASE_HIT, TWOBASE_HIT, SINGLE_HIT}) {
            EXPECT_GT(share.Of(result), 2) << player.name << " " << ToText(result);
        }
    }
}

/// Where a ball first touches the ground, and whether it was above the fence on its way there.
struct Flight {
    Vec3 landing{0};
    bool clearsFence = true;
};

// Steps the ball through gravity and drag until it is at or below the ground. The field is a
// circle in x and z that contains the batter; straight ahead its edge lies at z = 47.6 + 74.4 =
// 122.
Flight Fly(Vec3 velocity) {
    constexpr float Step = 0.02f, Gravity = 9.81f, Drag = 0.15f, FenceHeight = 4;
    const Vec2 fieldMiddle(0, 47.6f);
    constexpr float FieldRadius = 74.4f;
    Flight flight;
    Vec3 place(0, 0.9f, 0.4f);
    while (place.y > 0) {
        velocity.y -= Gravity * Step;
        velocity *= 1 - Drag * Step;
        const bool inside = glm::distance(Vec2(place.x, place.z), fieldMiddle) < FieldRadius;
        place += velocity * Step;
        // Inside before the step and outside after it, so the height is compared with the fence
        // just at the crossing.
        const bool crosses =
            inside && glm::distance(Vec2(place.x, place.z), fieldMiddle) >= FieldRadius;
        if (crosses && place.y < FenceHeight) flight.clearsFence = false;
    }
    // A ball that lands inside has crossed nothing and would otherwise keep the initial true.
    if (glm::distance(Vec2(place.x, place.z), fieldMiddle) < FieldRadius)
        flight.clearsFence = false;
    flight.landing = place;
    return flight;
}

TEST_F(SwingTableTest, FlightsFitTheirResults) {
    for (int i = 0; i < Swings; ++i) {
        const float offset = Random::Range(-2.9f, 2.9f);
        const BattingResult result = Swing(offset);
        const BattingData& data = table[result];
        // Takes the signed offset, since early and late swings go to opposite sides; i % 2
        // alternates right- and left-handed batters.
        const float theta =
            GenerateBattingTheta(data.m_MinPos, data.m_MaxPos, offset, data.m_MinTheta,
                                 data.m_MaxTheta, data.m_RandomTheta, i % 2);
        const Flight flight = Fly(GenerateBattingForce(data, theta) * BattingData::ForceFactor);
        // The foul lines run at 45 degrees from the origin: a landing at x 30, z 40 is fair, at x
        // 50, z 40 foul.
        const bool fair = std::abs(flight.landing.x) < flight.landing.z;
        EXPECT_EQ(fair, result != BattingResult::FOUL) << ToText(result) << " " << offset;
        // Relies on both kinds of home run standing first in the enum. A foul may fly over the
        // fence, hence the test for fair.
        EXPECT_EQ(flight.clearsFence && fair, result <= BattingResult::HOMERUN)
            << ToText(result) << " " << offset << " " << theta;
    }
}
