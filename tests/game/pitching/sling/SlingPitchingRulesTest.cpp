/*
 * Checks the rules of the sling pitching game without opening a scene: the ball's path, the
 * batter's danger zone, the scores, the choice of a pitch type and the steps of a game. For the
 * scores, play data goes in through Init and handmade results follow through UpdateFromResult, one
 * call per pitch. The last fixture steps a whole SlingPitchingStatus instead, with an input struct
 * in place of the screen, the pitcher's animation and the timeline. Its fields keep their values
 * from step to step, so a test has to clear what should no longer be signalled.
 */
#include "engine/data/Random.h"
#include "game/pitching/sling/SlingPitchingStatus.h"
#include "game/pitching/sling/SlingPitchingUtil.h"
#include "game/pitching/sling/screens/SelectPitchTypeUI.h"
#include "tests/TestWorld.h"

using namespace game;
using namespace game::SlingPitching;
using enum EBATTING_RESULT;

namespace {

BallResultStatus Pitch(EBATTING_RESULT result, EPITCHTYPE type = EPITCHTYPE::STRAIGHT) {
    BallResultStatus pitch;
    pitch.Result = result;
    pitch.PitchType = type;
    return pitch;
}

// isCleared marks a goal that was reached in an earlier game; the combo test shows that such a
// goal no longer counts as the one to reach.
SlingPitchingMissionData Mission(int type, int target, bool isCleared = false) {
    SlingPitchingMissionData mission;
    mission.missionType = type;
    mission.targetCount = target;
    mission.isCleared = isCleared;
    return mission;
}

/// A match in which a run is ahead, with these runners and outs.
SlingPitchingPlayData Match(std::array<bool, 3> runners, int outs) {
    SlingPitchingPlayData play;
    // More balls than any test here throws in a match, so that it ends by outs or runs and not for
    // want of balls.
    play.remainBall = 12;
    play.drama.baseStatus = runners;
    play.drama.outCount = outs;
    return play;
}

std::string Bases(const DramaScoreStatus& score) {
    std::string bases;
    for (int base = 1; base <= 3; ++base) bases += score.HasRunner(base) ? 'x' : '-';
    return bases;
}

}  // namespace

// The ball

TEST(SlingPitchingUtilTest, EachTypeBreaksAndStillCrossesThePlateWhereItWasAimed) {
    // The plate lies at z = 0 and the pitcher at plus z, so the ball flies towards smaller z.
    const Vec3 release(-0.52f, 1.93f, 16.88f), impact(0.1f, 0.7f, 0);
    for (int type = 0; type <= 8; ++type) {
        const auto at = [&](bool isLeft, float rate) {
            return SlingPitchingUtil::Ball::GetBallPosition(static_cast<EPITCHTYPE>(type), isLeft,
                                                            release, impact, rate);
        };
        EXPECT_EQ(at(false, 0), release);
        EXPECT_LT(glm::distance(at(false, 1), impact), 1e-5f);
        // A rate above 1 must carry the ball on behind the plate and not hold it at the impact
        // point.
        EXPECT_LT(at(false, 1.1f).z, 0) << "it flies on to the catcher";
        // Looks at both sides of 0.7 of the way, where two pieces of a path could fail to meet.
        // The straight line is about 16.94 long, so this step of 0.002 covers some 0.034 by itself
        // and leaves little room for a gap.
        EXPECT_LT(glm::distance(at(false, 0.699f), at(false, 0.701f)), 0.05f) << "without a jump";
        // The break of a left-hander must mirror that of a right-hander about the straight line.
        // At 0.7 the line has x = -0.086, so the two values have to add up to -0.172, whatever the
        // size of the break.
        const float right = at(false, 0.7f).x, left = at(true, 0.7f).x;
        EXPECT_NEAR(right + left, 2 * glm::mix(release, impact, 0.7f).x, 1e-4f);
    }
}

// The danger zone

class DangerZoneTest : public testing::Test {
protected:
    // A fixed seed makes each run of these tests draw the same random numbers.
    DangerZoneTest() { Random::Seed(5); }

    // Feeds the way in through a batter's data, the same entry by which a zone takes over a
    // batter's settings.
    DangerZoneStatus ZoneOf(std::vector<SlingPitchingDangerZoneData> way) {
        BatterData batter;
        batter.setting.danger = std::move(way);
        DangerZoneStatus zone;
        zone.UpdateFromBatterData(batter);
        return zone;
    }
};

TEST_F(DangerZoneTest, NeverVanishesOnItsWay) {
    const auto zone =
        ZoneOf({{.x = 0.3f, .time = 0.1f, .r = 0.4f}, {.x = 0.7f, .time = 0.7f, .r = 0.4f}});
    // Covers about 666 seconds in steps of a thirtieth. Both points have a radius of 0.4, so
    // anything between them has it too; a gap before the first point, or where the way begins
    // again, would show as a smaller value.
    for (int i = 0; i < 20000; ++i) {
        EXPECT_GT(zone.GetDangerZoneFromTime(static_cast<float>(i) * 0.0333f).radius01[4], 0.39f);
    }
}

TEST_F(DangerZoneTest, BatterWithOneRestingPointCanHit) {
    // A single point at time 0 gives a way without length or duration, so nothing may be divided
    // by either.
    const auto zone = ZoneOf({{.x = 0.5f, .y = 0.5f, .time = 0, .r = 0.4f}});
    const auto middle = zone.GetDangerZoneFromTime(3).position01;
    EXPECT_EQ(zone.GetPartitonArea(middle, 3), PartitionArea::A_HOMERUN);
    // The radius is 0.4, so 0.41 from the middle is just outside. A batter without any points has
    // no zone at all.
    EXPECT_EQ(zone.GetPartitonArea(middle + Vec2(0.41f, 0), 3), PartitionArea::NONE);
    EXPECT_EQ(ZoneOf({}).GetPartitonArea(Vec2(0), 3), PartitionArea::NONE);
}

TEST_F(DangerZoneTest, StandsStillFromTheWindUpToTheNextPitch) {
    auto zone = ZoneOf({{.x = 0, .time = 1, .r = 0.4f}, {.x = 1, .time = 1, .r = 0.4f}});
    const SlingPitchingInput input;
    zone.OnUpdate(input, IngameState::PitcherPositioning, IngameState::PitcherPositioning, 10);
    const float before = zone.GetDangerZoneFromTime(10.2f).position01.x;
    EXPECT_NE(zone.GetDangerZoneFromTime(10.5f).position01.x, before);
    // The time given with this update is the moment at which the zone stops, so a query for 12.9
    // must still give the place it had at 10.2.
    zone.OnUpdate(input, IngameState::PitcherThrowMotion, IngameState::PitcherThrowMotion, 10.2f);
    EXPECT_EQ(zone.GetDangerZoneFromTime(12.9f).position01.x, before);
    // Positioning for the next pitch lets the zone move again.
    zone.OnUpdate(input, IngameState::PitcherPositioning, IngameState::PitcherPositioning, 14);
    EXPECT_NE(zone.GetDangerZoneFromTime(14.5f).position01.x, before);
}

// Scores

TEST(SlingPitchingScoreTest, MissionEndsAtTheLastGoalOrWithTheBalls) {
    SlingPitchingPlayData play;
    play.remainBall = 4;
    play.missions = {Mission(4, 1), Mission(4, 2), Mission(4, 3)};
    NormalScoreStatus won, passed, lost;
    for (auto* score : {&won, &passed, &lost}) score->Init(play);
    // The whiff and both strikes count, which makes 3. That meets the last goal and ends the game
    // at once, with one of the four balls left.
    for (const auto result : {WHIFF, STRIKE, STRIKE}) won.UpdateFromResult(Pitch(result));
    EXPECT_TRUE(won.IsSuccessEnd && won.IsSubMission2Success() && won.CanPlayLastCutScene);
    // The strike is the one pitch that counts here. It meets the first goal of 1 but not the
    // second of 2, so the game runs until the balls are gone and is still a success. The check
    // before each pitch makes sure that it doesn't end early.
    for (const auto result : {BALL, OUT, STRIKE, BALL}) {
        EXPECT_FALSE(passed.IsEnd());
        passed.UpdateFromResult(Pitch(result));
    }
    EXPECT_TRUE(passed.IsSuccessEnd && !passed.IsSubMission1Success());
    // Home runs add nothing, so the first goal is still open when the fourth ball is used up.
    for (int i = 0; i < 4; ++i) lost.UpdateFromResult(Pitch(HOMERUN));
    EXPECT_TRUE(lost.IsFailureEnd);
}

TEST(SlingPitchingScoreTest, ComboEndsWithTheFirstPitchThatDoesNotCount) {
    SlingPitchingPlayData play;
    play.remainBall = 9;
    play.missions = {Mission(4, 2, true), Mission(4, 3), Mission(4, 5)};
    ComboScoreStatus score;
    score.Init(play);
    // Two in a row would meet the first goal of 2, but that one is already cleared and the goal is
    // now 3. The ball then breaks the row and ends the game, although six pitches are left.
    for (const auto result : {STRIKE, STRIKE}) score.UpdateFromResult(Pitch(result));
    EXPECT_FALSE(score.IsEnd());
    score.UpdateFromResult(Pitch(BALL));
    EXPECT_TRUE(score.IsFailureEnd) << "the first goal was cleared before: now the second counts";
}

TEST(SlingPitchingScoreTest, UnknownOrMissingMissionsCountNothing) {
    for (const auto& missions : {std::vector<SlingPitchingMissionData>(), {Mission(99, 1)}}) {
        SlingPitchingPlayData play;
        // With a single ball the one strike also ends the game, so a mission that is unknown or
        // absent has to come out as a failure and not as a goal met by default.
        play.remainBall = 1;
        play.missions = missions;
        NormalScoreStatus normal;
        DramaScoreStatus drama;
        SugorokuScoreStatus sugoroku;
        for (ScoreStatus* score : std::initializer_list<ScoreStatus*>{&normal, &drama, &sugoroku}) {
            score->Init(play);
            score->UpdateFromResult(Pitch(STRIKE));
            EXPECT_TRUE(score->IsFailureEnd);
            EXPECT_FALSE(score->IsSubMission1Success());
        }
    }
}

TEST(SlingPitchingScoreTest, RunnersMoveAsInAMatch) {
    // Bases read from first to third. A home run with the bases full brings in three runners and
    // the batter, 4 runs. On a single from "x-x" the runner on third scores, the one on first goes
    // to second and the batter takes first, which leaves "xx-".
    const struct {
        std::array<bool, 3> before;
        EBATTING_RESULT result;
        const char* after;
        int runs, outs;
    } cases[] = {
        {{true, true, true}, HOMERUN, "---", 4, 0},
        {{true, false, true}, SINGLE_HIT, "xx-", 1, 0},
        {{false, true, false}, TWOBASE_HIT, "-x-", 1, 0},
        {{true, false, true}, DOUBLE_PLAY, "x--", 0, 2},
        {{true, true, false}, TRIPLE_PLAY, "---", 0, 3},
        {{true, false, false}, OUT, "x--", 0, 1},
    };
    for (const auto& each : cases) {
        DramaScoreStatus score;
        score.Init(Match(each.before, 0));
        score.UpdateFromResult(Pitch(each.result));
        EXPECT_EQ(Bases(score), each.after) << ToText(each.result);
        // The match starts with one run for the other side, so the runs of the case are added to
        // 1.
        EXPECT_EQ(score.Score_Enemy, 1 + each.runs) << ToText(each.result);
        EXPECT_EQ(score.Count_Out, each.outs) << ToText(each.result);
        // Each of these results ends the batter's turn, whether he is on base, home or out.
        EXPECT_TRUE(score.IsNeedChangeBatter) << ToText(each.result);
    }
}

TEST(SlingPitchingScoreTest, WalkMovesOnlyForcedRunners) {
    DramaScoreStatus score;
    score.Init(Match({true, false, true}, 0));
    for (int i = 0; i < 4; ++i) score.UpdateFromResult(Pitch(BALL));
    EXPECT_EQ(Bases(score), "xxx");
    // Each pair is from and to, with 0 for the batter, and the order counts: the runner furthest
    // ahead comes first. Second base was empty, so the man on third isn't forced and is listed as
    // staying, 3 to 3.
    const std::vector<DramaScoreStatus::RunnerAdvanceStatus> moves{{3, 3}, {1, 2}, {0, 1}};
    EXPECT_EQ(score.RunnerAdvanceStatusList(), moves);
    EXPECT_TRUE(score.IsNeed4BallCall);
}

TEST(SlingPitchingScoreTest, FoulIsNeverTheThirdStrike) {
    DramaScoreStatus score;
    score.Init(Match({}, 2));
    // The whiff makes one strike and the first foul the second; the other two fouls leave it at 2.
    for (const auto result : {WHIFF, FOUL, FOUL, FOUL}) score.UpdateFromResult(Pitch(result));
    EXPECT_EQ(score.Count_Strike, 2);
    // The third strike puts the batter out. As the match began with two outs, this is the third
    // one and ends it while the run ahead still stands.
    score.UpdateFromResult(Pitch(STRIKE));
    EXPECT_TRUE(score.IsNeedOutCall && score.IsSuccessEnd && score.CanPlayLastCutScene);
}

TEST(SlingPitchingScoreTest, TieIsEnoughInAMatchButNotOnTheBoardGame) {
    // A runner on third and two outs: the single brings him home, which ties the match, and one
    // more out ends it.
    SlingPitchingPlayData play = Match({false, false, true}, 2);
    play.missions = {Mission(9, 12), Mission(2, 1), Mission(5, 3), Mission(10, 3)};
    DramaScoreStatus match;
    SugorokuScoreStatus boardGame;
    // The cast gives both entries one pointer type, which the list needs. Which rules apply is
    // still decided by the object behind the pointer.
    for (DramaScoreStatus* score : {&match, static_cast<DramaScoreStatus*>(&boardGame)}) {
        score->Init(play);
        score->UpdateFromResult(Pitch(SINGLE_HIT));
    }
    EXPECT_FALSE(match.IsEnd());
    // Tells the score that the next pitch is being prepared, as happens between two pitches in a
    // game, before the second result goes in.
    match.OnUpdate(IngameState::PitcherPositioning, IngameState::PitcherPositioning);
    match.UpdateFromResult(Pitch(OUT));
    EXPECT_TRUE(match.IsSuccessEnd);
    EXPECT_EQ(match.GetClearRate(), 3);
    // The same run that left the match open has already lost the board game, so a tie is not
    // enough there.
    EXPECT_TRUE(boardGame.IsFailureEnd);
    EXPECT_EQ(boardGame.GetClearRate(), 0);
}

TEST(SlingPitchingScoreTest, NoMoreOutsThanBasesAndCountAllow) {
    // The outs are the smallest of three numbers: those wanted, the runners plus the batter, and
    // those left to three. A triple play with two on and one out gives min(3, 3, 2) = 2, a double
    // play; with one on and nobody out, min(3, 2, 3) is 2 as well.
    const struct {
        std::array<bool, 3> runners;
        int outs;
        EBATTING_RESULT wanted, possible;
    } cases[] = {
        {{}, 0, DOUBLE_PLAY, OUT},
        {{true}, 1, DOUBLE_PLAY, DOUBLE_PLAY},
        {{true}, 2, DOUBLE_PLAY, OUT},
        {{true, true}, 0, TRIPLE_PLAY, TRIPLE_PLAY},
        {{true, true}, 1, TRIPLE_PLAY, DOUBLE_PLAY},
        {{true}, 0, TRIPLE_PLAY, DOUBLE_PLAY},
        {{true}, 0, WHIFF, WHIFF},
    };
    for (const auto& each : cases) {
        DramaScoreStatus score;
        score.Init(Match(each.runners, each.outs));
        EXPECT_EQ(BallResultStatus::ConvertBattingResultFromScore(each.wanted, score),
                  each.possible);
    }
    // A score that doesn't track bases has no runner to put out, so just the batter is left.
    EXPECT_EQ(BallResultStatus::ConvertBattingResultFromScore(DOUBLE_PLAY, NormalScoreStatus()),
              OUT);
}

TEST(SlingPitchingScoreTest, RowOfStrikesStaysEarned) {
    DramaScoreStatus score;
    score.Init(Match({}, 0));
    const auto row = DramaSubMissionFactory::Create(Mission(10, 3));
    std::string earned;
    // The row goes 1, 2, then back to 0 with the ball, then 1, 2, 3, as a whiff counts like a
    // strike. The goal of 3 is met with the sixth pitch, and the ball after it must not take the
    // crown away.
    for (const auto result : {STRIKE, STRIKE, BALL, STRIKE, WHIFF, STRIKE, BALL}) {
        row->UpdateMission(score, Pitch(result));
        earned += row->IsGettableCrown(score) ? 'x' : '-';
    }
    EXPECT_EQ(earned, "-----xx");
}

// The aim

TEST(SelectPitchTypeTest, PullPicksTheNearestTypeThatThePitcherThrows) {
    const PitcherParam pitcher(JSONElement(R"({"prof":{"phand":1,"ptype":[0,2,4]},"chara":{}})"),
                               "prof");
    // Makes a pull 100 long at the given angle, counted from plus x towards plus y; dividing by
    // 57.29578 turns degrees into radians.
    const auto pick = [&](float degrees) {
        const float angle = degrees / 57.29578f;
        return SelectPitchTypeUI::GetPitchTypeFromDirection(
            100.0f * Vec2(std::cos(angle), std::sin(angle)), pitcher);
    };
    EXPECT_EQ(pick(90), PitchType::STRAIGHT);
    EXPECT_EQ(pick(180), PitchType::SLIDER);
    // This is 181 degrees the other way round, one degree past the slider at 180. Plain
    // subtraction would make them 359 apart, so the distance has to be taken round the circle.
    EXPECT_EQ(pick(-179), PitchType::SLIDER);
    // He has no curve, which lies between the two.
    EXPECT_EQ(pick(215), PitchType::SLIDER);
    // 215 and 235 lie on either side of the missing curve, so each goes to the neighbour on its
    // own side.
    EXPECT_EQ(pick(235), PitchType::FORK);
    // Nearest has a limit: a pull to this side is too far from the types he has, and NUM stands
    // for no choice.
    EXPECT_EQ(pick(0), PitchType::NUM);
}

// The steps of a game

class SlingPitchingStatusTest : public WorldTest {
protected:
    SlingPitchingStatusTest() {
        auto data = std::make_shared<SlingPitchingData>();
        // No ball count or players are named, so the tests on this fixture run on the defaults.
        data->Deserialize(JSONElement(R"({"playData":{"missions":[]}})"));
        m_game = IngameFactory::Create(data);
        // Reports the opening call as finished from the start; otherwise the game would wait for a
        // screen that isn't there.
        input.ui.EndPlayBall = true;
        StepTo(IngameState::ThrowUI_Wait);
    }
    // OnUpdate takes the running time and not the length of a step, so m_now has to grow with each
    // call.
    void Step() { m_game->OnUpdate(input, m_now += 1 / 30.0f); }
    void StepTo(IngameState state) {
        // Gives up after 100 steps, about 3.3 seconds, so a state that can't be reached fails the
        // test and doesn't hang it. If the state is already current, no step is made.
        for (int i = 0; i < 100 && m_game->CurrentState() != state; ++i) Step();
        // A failed ASSERT leaves just this function; the test that called it goes on.
        ASSERT_EQ(m_game->CurrentState(), state);
    }

    SlingPitchingInput input;
    std::unique_ptr<SlingPitchingStatus> m_game;
    // Initialised before the constructor's body runs, which already steps the game.
    float m_now = 0;
};

TEST_F(SlingPitchingStatusTest, FlickThrowsTheTypeThatCameWithTheRelease) {
    input.ui.Touch_BallThrow = true;
    Step();
    Step();
    // While the finger is down no type is fixed yet; it arrives together with the release.
    EXPECT_EQ(m_game->Ball().PitchType(), EPITCHTYPE::NONE);
    input.ui.Touch_BallThrow = false;
    input.ui.selectedPitchType = EPITCHTYPE::CURVE;
    StepTo(IngameState::PitcherThrowMotion);
    EXPECT_EQ(m_game->Ball().PitchType(), EPITCHTYPE::CURVE);
    EXPECT_NEAR(m_game->Ball().Speed(), 120, 5);
}

TEST_F(SlingPitchingStatusTest, FlickWithinAFrameIsThrown) {
    // The touch flag is never raised, as when press and release fall into one frame. The chosen
    // type alone has to start the throw.
    input.ui.selectedPitchType = EPITCHTYPE::FORK;
    StepTo(IngameState::PitcherThrowMotion);
    EXPECT_EQ(m_game->Ball().PitchType(), EPITCHTYPE::FORK);
}

TEST_F(SlingPitchingStatusTest, PitchIsSettledAtTheReleaseAndLeadsToTheNext) {
    input.ui.selectedPitchType = EPITCHTYPE::STRAIGHT;
    input.ui.TouchPos_BallThrowPad = {0, 0.8f};
    StepTo(IngameState::PitcherThrowMotion);
    EXPECT_EQ(m_game->BallResult().Result, UNDECIDED);
    // The result stays undecided through the wind-up and is settled in the very step that reports
    // the release.
    input.pitcher.ReleaseBall = true;
    Step();
    EXPECT_EQ(m_game->BallResult().Result, STRIKE);  // nobody's danger zone
    EXPECT_EQ(m_game->Score().CurrentRemainCount, 4);
    StepTo(IngameState::PitchResult);
    // The end of the result screen is reported while the cutscene still plays. Both have to be
    // over before the next pitch is prepared.
    input.ui.EndPitchingResult = input.timeline.PlayingFinalBallCutScene = true;
    Step();
    EXPECT_EQ(m_game->CurrentState(), IngameState::PitchResult);
    input.timeline.PlayingFinalBallCutScene = false;
    Step();
    EXPECT_EQ(m_game->CurrentState(), IngameState::PitcherPositioning);
}

TEST_F(SlingPitchingStatusTest, AnotherPitcherWinsOverTheClosedList) {
    input.ui.ShowChangePitcherUI = true;
    StepTo(IngameState::ChangePitcher_UI);
    // The list closes in the same step in which a pitcher is chosen. The choice has to be looked
    // at first, or the closed list would lead back to the game without a change.
    input.ui.ShowChangePitcherUI = false;
    input.ui.ChangePitcherIndex = 3;  // more than the reply named
    Step();
    EXPECT_EQ(m_game->CurrentState(), IngameState::ChangePitcher_CutScene);
    // An index beyond the known pitchers must give a usable right-hander and not read past the end
    // of the list.
    EXPECT_EQ(m_game->PlayersIndex().GetCurrentPitcher().Type(),
              PitcherParam::PitcherType::RIGHT_HAND);
}
