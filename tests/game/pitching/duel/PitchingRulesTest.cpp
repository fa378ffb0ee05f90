/*
 * Checks the rules of the pitching duel by numbers, without its scene. Stage builds a stage from a
 * few values, and Throw feeds a PitchingScore pitch by pitch and asks it for a verdict after each,
 * so most tests of the score are lists of results with the expected end. The others check the
 * reading of stages, the places and levels, and the flight of the ball. The last one plays many
 * at-bats with PitchingCalculator and compares the shares of outs.
 */
#include "engine/data/Random.h"
#include "game/data/JSONElement.h"
#include "game/pitching/duel/Orbit.h"
#include "game/pitching/duel/PitchingScore.h"
#include "game/pitching/duel/StrikeZone.h"
#include "game/play/ball/PitchingUtil.h"
#include "tests/TestWorld.h"

using namespace game;
using enum EBATTING_RESULT;
using State = PitchingScore::State;
using Type = PitchingStage::MissionType;
using Limit = PitchingStage::LimitType;
using PlayType = MatchupData::PLAYTYPE;

namespace {

// Makes one mission for each target, all with the same type and limit.
PitchingStage Stage(PlayType play, Type type, std::vector<int> targets, Limit limit, int count) {
    PitchingStage stage;
    stage.stageType = static_cast<int>(play);
    for (const int target : targets) {
        PitchingStage::QuestCondition mission;
        mission.missionType = static_cast<int>(type);
        mission.targetCount = target;
        mission.limitType = static_cast<int>(limit);
        mission.limitCount = count;
        stage.missions.push_back(mission);
    }
    // Copies the first mission, so a drama stage needs at least one target, and a later change to
    // missions doesn't reach dramaMission.
    if (play == PlayType::DRAMAPITCHING) stage.dramaMission = stage.missions.front();
    return stage;
}

/// Throws them as the scene counts them, and judges after each; stops when the stage is over.
State Throw(PitchingScore& score, const PitchingStage& stage, std::vector<EBATTING_RESULT> results,
            int& thrown) {
    // The caller's thrown goes on counting over several calls, as a retry needs. It is raised only
    // for pitches really thrown, so in the end it tells which pitch decided the stage.
    State state = State::CONTINUE;
    for (const EBATTING_RESULT result : results) {
        if (state != State::CONTINUE) break;
        ++thrown;
        score.BeginPitch(PitchType::STRAIGHT);
        score.SaveStatus(result);
        if (result == BALL) {
            score.Count(PitchingScore::CountType::BALL);
        } else if (result == STRIKE || result == WHIFF ||
                   (result == FOUL && score.StrikeCount < 2)) {
            score.Count(PitchingScore::CountType::STRIKE);
        } else if (result != FOUL) {
            // The ball was hit, so the count of this batter ends before the runners move.
            score.Reset();
            score.Advance(result);
        }
        state = score.Judge(stage, thrown);
        // Cleared only after the verdict, because missions about the third out read it there; left
        // standing, it would count again for the next pitch.
        score.IsThreeOut = false;
    }
    return state;
}

std::string Bases(const PitchingScore& score) {
    std::string text;
    // First, second and third base from left to right, then the runs: "x-x 0" has men on first and
    // third.
    for (const bool runner : score.BaseState) text += runner ? 'x' : '-';
    return text + " " + std::to_string(score.ScoreCount);
}

}  // namespace

TEST(PitchingScoreTest, HitsAndWalksMoveTheRunners) {
    struct Case {
        std::array<bool, 3> before;
        EBATTING_RESULT result;
        std::string after;
    };
    // A walk moves only those who are pushed: a man on second alone stays, and a run comes in only
    // with all bases full. Hits move everyone by their number of bases, so a home run with two men
    // on brings 3.
    const Case cases[] = {
        {{true, false, true}, BASEONBALLS, "xxx 0"},  {{true, true, true}, BASEONBALLS, "xxx 1"},
        {{false, true, false}, BASEONBALLS, "xx- 0"}, {{true, true, true}, SINGLE_HIT, "xxx 1"},
        {{true, true, false}, TWOBASE_HIT, "-xx 1"},  {{true, false, true}, THREEBASE_HIT, "--x 2"},
        {{true, false, true}, HOMERUN, "--- 3"},      {{true, false, true}, FOUL, "x-x 0"}};
    for (const Case& test : cases) {
        PitchingScore score;
        score.BaseState = test.before;
        score.Advance(test.result);
        EXPECT_EQ(Bases(score), test.after) << ToText(test.result);
    }
}

TEST(PitchingScoreTest, StagesEndWhenTheirMissionIsDecided) {
    // These targets are minimums, and the stage goes on after 3 and 5 until 7 is reached. For
    // SCORE they are maximums: up to 2 runs still win, and the third loses at once.
    const auto strikes = Stage(PlayType::MISSIONPITCHING, Type::STRIKE, {3, 5, 7}, Limit::BALL, 10);
    const auto runs = Stage(PlayType::MISSIONPITCHING, Type::SCORE, {2, 1, 0}, Limit::INNING, 1);
    const auto short_ = Stage(PlayType::MISSIONPITCHING, Type::SCORE, {2, 1, 0}, Limit::BALL, 3);
    const auto row = Stage(PlayType::COMBOPITCHING, Type::COMBOSTRIKE, {3, 5, 7}, Limit::BALL, 10);
    struct Case {
        const char* name;
        const PitchingStage& stage;
        std::vector<EBATTING_RESULT> pitches;
        State end;
        int thrown;
    };
    // Nine misses are three strike-outs, exactly one inning.
    const std::vector<EBATTING_RESULT> out(9, WHIFF);
    const Case cases[] = {
        {"all missions", strikes, out, State::SUCCESS, 7},
        {"too few",
         strikes,
         {STRIKE, STRIKE, BALL, BALL, BALL, FOUL, BALL, BALL, BALL, BALL},
         State::FAILURE,
         10},
        {"no run in the inning", runs, out, State::SUCCESS, 9},
        {"the third run", runs, {HOMERUN, HOMERUN, HOMERUN}, State::FAILURE, 3},
        {"the third run on the last ball", short_, {HOMERUN, HOMERUN, HOMERUN}, State::FAILURE, 3},
        {"runs of the finished inning count",
         runs,
         {HOMERUN, HOMERUN, WHIFF, WHIFF, WHIFF, WHIFF, WHIFF, WHIFF, WHIFF, WHIFF, WHIFF},
         State::SUCCESS,
         11},
        {"a hit ends the row", row, {STRIKE, WHIFF, SINGLE_HIT}, State::FAILURE, 3},
        {"a foul only with the next strike",
         row,
         {STRIKE, STRIKE, FOUL, STRIKE},
         State::FAILURE,
         4},
        {"long enough", row, {STRIKE, STRIKE, STRIKE, HOMERUN}, State::SUCCESS, 4}};
    for (const Case& test : cases) {
        PitchingScore score;
        int thrown = 0;
        EXPECT_EQ(Throw(score, test.stage, test.pitches, thrown), test.end) << test.name;
        EXPECT_EQ(thrown, test.thrown) << test.name;
    }
    PitchingScore score;
    int thrown = 0;
    // Case 5 is the one with two home runs before the outs, so this index depends on the order of
    // the list above.
    Throw(score, runs, cases[5].pitches, thrown);
    EXPECT_EQ(score.CountOf(runs.missions[0], thrown), 2) << "the server hears what was given away";
}

TEST(PitchingScoreTest, PaidRetriesCanBeWon) {
    {
        const auto row =
            Stage(PlayType::COMBOPITCHING, Type::COMBOSTRIKE, {3, 5, 7}, Limit::BALL, 10);
        PitchingScore score;
        int thrown = 0;
        EXPECT_EQ(Throw(score, row, {STRIKE, STRIKE, SINGLE_HIT}, thrown), State::FAILURE);
        // The hit that ended the row is taken back: of 3 pitches 2 remain, and so does the row of
        // two strikes. Five more make 7, the highest target.
        thrown = score.Restart(row, thrown);
        EXPECT_EQ(thrown, 2);
        EXPECT_EQ(Throw(score, row, {STRIKE, STRIKE, STRIKE, STRIKE, STRIKE}, thrown),
                  State::SUCCESS);
    }
    for (const PlayType play : {PlayType::MISSIONPITCHING, PlayType::DRAMAPITCHING}) {
        const auto runs = Stage(play, Type::SCORE, {0}, Limit::INNING, 1);
        PitchingScore score;
        int thrown = 0;
        EXPECT_EQ(Throw(score, runs, {HOMERUN}, thrown), State::FAILURE);
        // An inning can't be resumed after the run that lost it, so pitches and runs start from 0
        // here, for both kinds of stage.
        thrown = score.Restart(runs, thrown);
        EXPECT_EQ(Throw(score, runs, std::vector(9, WHIFF), thrown), State::SUCCESS);
        EXPECT_EQ(thrown, 9) << "the inning begins anew";
    }
}

TEST(PitchingScoreTest, ThirdOutByOneTypeCountsForTheWholeJudgement) {
    const auto finish =
        Stage(PlayType::MISSIONPITCHING, Type::FINISHBALLTYPE, {1}, Limit::INNING, 1);
    PitchingScore score;
    int thrown = 0;
    // The ninth strike brings the third out and must be judged while IsThreeOut is still set.
    EXPECT_EQ(Throw(score, finish, std::vector(9, STRIKE), thrown), State::SUCCESS);
}

TEST(PitchingScoreTest, SubMissionThatWasMetStaysSoUntilARetry) {
    PitchingStage stage =
        Stage(PlayType::DRAMAPITCHING, Type::FINISHBALLTYPE, {1, 1}, Limit::INNING, 2);
    // The target of 1 is a maximum for this type: with no ball thrown it is met, with 2 it isn't.
    stage.missions[1].missionType = static_cast<int>(Type::BALL);
    PitchingScore score;
    const auto areMet = [&] { return score.MeetSubMissions(stage, 9); };
    EXPECT_EQ(areMet(), (std::array{false, true}));
    score.CurrentBallType = PitchType::STRAIGHT;
    score.IsThreeOut = true;
    EXPECT_EQ(areMet(), (std::array{true, true}));
    score.IsThreeOut = false;  // the next inning
    score.BallTotalCount = 2;
    // The first mission was met once and is remembered, though its condition no longer holds; the
    // second follows the current count.
    EXPECT_EQ(areMet(), (std::array{true, false}));
    score.Restart(stage, 9);
    // The retry forgets the remembered success and also the two balls.
    EXPECT_EQ(areMet(), (std::array{false, true}));
}

TEST(PitchingStageTest, ServerMaySendTooManyMissions) {
    const std::string json =
        R"({"stageType":9,"missions":[{"id":1},{"id":2,"baseStatus":[true]},{"id":3},{"id":4}]})";
    PitchingStage stage;
    stage.Deserialize(JSONElement(json));
    // The fourth mission is dropped. A short baseStatus is filled up with false, and a missing
    // limitCount becomes 10.
    ASSERT_EQ(stage.missions.size(), 3u);
    EXPECT_EQ(stage.missions[1].baseStatus, (std::array{true, false, false}));
    EXPECT_EQ(stage.missions[2].limitCount, 10);
}

TEST(PitchingUtilTest, PlacesAndLevels) {
    for (int area = 1; area <= 9; ++area) {
        // The areas count from 1 and the table from 0; the centre of each has to lead back to its
        // own number.
        EXPECT_EQ(PitchingUtil::CheckArea(Vec3(PitchingUtil::AreaPos[area - 1], 0)), area);
    }
    // The upper bound belongs to the lower level, and fractions are cut off: 3000.5 is still level
    // 1, and 3001 is level 2.
    for (const auto& [rating, level] : {std::pair{3000.f, 1},
                                        {3000.5f, 1},
                                        {3001.f, 2},
                                        {15410.f, 8},
                                        {21000.f, 10},
                                        {21001.f, 11}}) {
        EXPECT_EQ(PitchingUtil::GetPitchingDataLevel(rating), level) << rating;
    }
    EXPECT_NEAR(PitchingUtil::CulculateSwingPosition({0.1f, 0.825f, 0}, false).y, 0.05f, 1e-4f);
}

TEST(OrbitTest, BallBreaksLateToWhereItWasAimedPlusItsBreak) {
    PitchingParam slider{.speed = 120,
                         .gravity = {0, -5, 0},
                         .baseAirResistance = 20,
                         .changePosRate = 0.5f,
                         .changeMovingDistanceMax = {0.4f, 0, 0},
                         .changeAirResistanceMax = 22,
                         .changeRate = {0.5f},
                         .baseYRate = {0.1f}};
    Orbit orbit;
    orbit.Init(slider);
    orbit.SetStartEnd({-0.5f, 1.9f, 16.9f}, {0, 0.8f, 0});
    orbit.SetRate(0.5f);
    const auto isNear = [](Vec3 a, Vec3 b) { return glm::distance(a, b) < 0.01f; };
    EXPECT_TRUE(isNear(orbit.Evaluate(0), {-0.5f, 1.9f, 16.9f}));
    // The aim was x = 0; half of the largest break, 0.4 * 0.5, moves the arrival to 0.2.
    EXPECT_TRUE(isNear(orbit.Evaluate(1), {0.2f, 0.8f, 0}));
    // Without its break it would have been here by now.
    const Vec3 middle = orbit.Evaluate(0.4f);
    // This is -0.3, on the line to the aim at x = 0. A straight flight to the real end would be at
    // -0.5 + 0.7 * 0.4 = -0.22 by now, outside the tolerance, so the break has to come late.
    const float straight = -0.5f + (0.2f - 0.2f + 0.5f) * 0.4f;
    EXPECT_NEAR(middle.x, straight, 0.02f);
    const float time = orbit.TotalTime();
    slider.speed = 20;  // never arrives
    orbit.Init(slider);
    orbit.SetRate(0.5f);
    // Without an arrival there is no new time, and the last one that was valid stays.
    EXPECT_EQ(orbit.TotalTime(), time);
}

/// Plays at-bats by the numbers alone, against batters of one strength.
TEST_F(WorldTest, PitchersBeatBattersWhoseCircleTheyAvoid) {
    constexpr int AtBats = 10000;
    // A fixed seed gives the same at-bats in each run, so the comparisons below don't change by
    // chance.
    Random::Seed(1);
    const auto atBat = [](float fast, bool avoids) {
        const std::string pitcher = fmt::format(
            R"({{"prof":{{"phand":1,"form":1,"fast":{0},"control":{0},"breaking":{0}}}}})", fast);
        const std::string hitter = R"({"prof":{"bhand":1},"param":{"batting":9000}})";
        const PitcherParam thrower(JSONElement(pitcher), "prof");
        const BatterParam batter(JSONElement(hitter), 1, thrower.Type(), "prof");
        PitchingCalculator calculator;
        PitchingScore score;
        PitchType last = PitchType::NUM;
        // Before the first pitch the circle lies on one of the nine areas; later it lies where the
        // last ball went.
        Vec2 circle = PitchingUtil::AreaPos[static_cast<size_t>(Random::Range(0, 9))];
        while (true) {
            PitchingCalculator::Pitch pitch{
                .previousBall = last, .strike = score.StrikeCount, .ball = score.BallCount};
            Vec2 aim(0);
            float radius = 0;
            do {  // he may wait until the circle is smaller
                pitch.sizeRate = Random::Value();
                // The radius runs from 0.4 / 2.4 = 1/6 to 1.2 / 2.4 = 0.5. Size and aim are drawn
                // anew together until the aim lies outside the circle.
                radius = (0.4f + 0.8f * pitch.sizeRate) / 2.4f;
                aim = {Random::Range(-0.34f, 0.34f), Random::Range(-0.35f, 0.36f)};
            } while (avoids && glm::distance(aim, circle) <= radius);
            const float distance = glm::distance(aim, circle);
            if (distance <= radius) {
                using enum PitchingCalculator::RangeType;
                // 1/6 is also the radius of the smallest circle, so CENTER means a hit in its core
                // whatever the size. Outside the circle both ranges keep their defaults.
                pitch.batterRange = pitch.batterRangeFirstPosition =
                    distance < 1 / 6.f ? CENTER : IN;
            }
            pitch.currentBall = static_cast<PitchType>(Random::Range(0, 8));
            pitch.resultArea = StrikeZone::AreaOf({aim.x, aim.y + 0.8f, 0});
            calculator.Init(pitch, batter, thrower);
            const EBATTING_RESULT result = calculator.Calculate();
            last = pitch.currentBall;
            circle = aim;
            // Relies on the order of the enum: results before FOUL end the at-bat.
            if (result < FOUL) return result;
            // A foul with two strikes isn't counted, but it has already moved the circle and set
            // the last pitch.
            if (result == FOUL && score.StrikeCount == 2) continue;
            score.Count(PitchingScore::CountType::STRIKE);
            // The score is new for each at-bat, so a first out means that the third strike was
            // thrown.
            if (score.OutCount > 0) return OUT;
        }
    };
    fmt::print("% of 10,000 at-bats     strike-outs   hits   home runs\n");
    for (const bool avoids : {false, true}) {
        float before = 0;
        for (const float strength : {3000.f, 6000.f, 9000.f, 14000.f}) {
            int outs = 0, homeruns = 0;
            for (int i = 0; i < AtBats; ++i) {
                const EBATTING_RESULT result = atBat(strength, avoids);
                outs += result == OUT;
                homeruns += result == HOMERUN;
            }
            const float share = 100.f * static_cast<float>(outs) / AtBats;
            const float far = 100.f * static_cast<float>(homeruns) / AtBats;
            fmt::print("{:>5} {:16} {:10.1f} {:10.1f} {:8.1f}\n", strength,
                       avoids ? "beside the circle" : "anywhere", share, 100 - share - far, far);
            // The share of outs must grow with each step of the pitcher's strength, while the
            // batter stays at 9000.
            EXPECT_GT(share, before);  // strength counts
            before = share;
        }
        // The circle decides most.
        EXPECT_EQ(before > 50, avoids);
    }
}
