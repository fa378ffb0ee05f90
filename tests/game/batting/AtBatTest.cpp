/*
 * Plays at-bats in the practice scene with the manager, pitcher, batter, ball and stadium working
 * together. The fixture takes the place of the game mode: its callbacks write what the manager
 * tells into told, and the tests swing, pause or ask for the next pitch. A pitch runs from begin
 * and release to its result and, in many cases, to shown, after which a mode calls
 * PitchingRestart. Time passes in frames that the tests ask for, so moments can be set exactly.
 */
#include "engine/data/Random.h"
#include "engine/physics/RigidBody.h"
#include "game/app/OverlayCalls.h"
#include "game/batting/Ball.h"
#include "game/batting/BatterController.h"
#include "game/batting/BatterModel.h"
#include "game/batting/BattingDirector.h"
#include "game/batting/BattingManager.h"
#include "game/batting/BattingPractice.h"
#include "game/batting/PitcherController.h"
#include "game/batting/SubCamera.h"
#include "game/data/JSONElement.h"
#include "game/play/ball/PitchingUtil.h"
#include "game/play/players/BatterParam.h"
#include "game/play/players/PitcherParam.h"
#include "game/play/stadium/GlobeController.h"
#include "game/play/stadium/StadiumDataModel.h"
#include "game/ui/GUIOverlayManager.h"
#include "tests/TestWorld.h"

using namespace game;

/// A whole at-bat in the practice scene, driven as a mode does it.
class AtBatTest : public WorldTest {
protected:
    static constexpr int Speed = 110;  // km/h
    // The time from the tap until the bat meets the ball; a tap has to come this much before the
    // ball arrives.
    static constexpr float SwingSeconds = 0.25f;

    AtBatTest() {
        // A fixed seed makes pitches and random choices the same in each run.
        Random::Seed(7);
        World::Load("BattingPractice");
        Frames(1);
        manager = World::FindType<BattingManager>();
        // The scene's own mode would drive the manager alongside the test, so it is switched off.
        manager->Get<BattingPractice>()->SetEnabled(false);
        Frames(3);  // the common scene opens
        // Equal bounds leave no choice of speed, so the record can name it.
        manager->SetBallSpeed(Speed, Speed);
        manager->SetBeginPitchingCallback([this] { told += "begin "; });
        manager->SetPreBallReleaseCallback([this] { told += "before "; });
        manager->SetBallReleaseCallback(
            [this](int speed, EPITCHTYPE) { told += fmt::format("release {} ", speed); });
        manager->SetBattingResultCallback([this](EBATTING_RESULT result, EBATTING_RESULT_DIRECTION,
                                                 bool) { told += ToText(result) + " "; });
        manager->SetHomerunEffectCallback([this] { told += "shown "; });
    }

    void Load() {
        manager->Load(std::make_shared<BatterParam>(5, 1), std::make_shared<PitcherParam>(3),
                      std::make_shared<StadiumDataModel>(), GlobeId::DayClear, nullptr);
    }

    // Lets frames pass until the condition holds, 30 of them to the second, so the default gives
    // up after 900. A condition that holds already costs no frame. On failure the assertion leaves
    // this function and not the test, which goes on with its next line.
    template <class Condition>
    void Until(Condition condition, float seconds = 30) {
        for (int i = 0; i < seconds * 30 && !condition(); ++i) Frames(1);
        ASSERT_TRUE(condition()) << told;
    }
    void UntilRelease() {
        Until([this] { return manager->PitcherController->IsPitched; });
    }
    /// Taps so that the bat comes through that many seconds after the ball's arrival.
    void Tap(float late) {
        UntilRelease();
        // The flight lasts Speed2Time from the release. Taking off the length of the swing brings
        // the bat to the ball just in time; a positive late lets the ball pass first.
        Seconds(PitchingUtil::Speed2Time(Speed) - SwingSeconds + late);
        manager->BatterController->Swing();
    }
    /// The same to the millisecond, heard with a frame of that length.
    void TapExactly(float late, float frame) {
        constexpr int Steps = 30;
        constexpr float TouchInFrame = 1 / 60.0f;
        // IsPitched may still be set from the last pitch, and waiting for the release would then
        // end at once.
        Until([this] { return !manager->PitcherController->IsPitched; });
        UntilRelease();
        told.clear();
        const float bat = PitchingUtil::Speed2Time(manager->PitcherController->Speed()) + late;
        // Thirty equal steps bring the time to 1/60 s before the moment of the touch, whatever the
        // flight lasts. The frame under test comes after them, and the swing is reported at its
        // end.
        Frames(Steps, (bat - SwingSeconds - TouchInFrame) / Steps);
        Frames(1, frame);
        manager->BatterController->Swing();
    }
    bool Told(std::string_view what) const { return told.find(what) != std::string::npos; }

    Ref<BattingManager> manager;
    std::string told;
};

TEST_F(AtBatTest, PitchWithoutSwingIsAStrikeAndTheNextOneComes) {
    Load();
    manager->SetHomerunEffect(true);
    Until([this] { return Told("STRIKE begin"); });
    // A pitch that is let go needs no PitchingRestart. With the effect on, the next one begins
    // without a "shown" between them.
    EXPECT_EQ(told, "begin before release 110 STRIKE begin ");
}

TEST_F(AtBatTest, SwingInTimeFliesOutAndTheCameraFollows) {
    Load();
    manager->SetHomerunEffect(true);
    manager->SetHomerunReplay(true);
    Tap(0);
    Until([this] { return manager->GetCurrentStateNo() == BattingState::Flying; });
    EXPECT_TRUE(Told("HOMERUN")) << told;
    // The result is known at the hit, while "shown" waits for the end of the flight.
    EXPECT_FALSE(Told("shown"));
    Frames(1);
    // The flight is played at double speed, a state the pause below has to bring back: 0 while it
    // lasts, then 2 again and not 1.
    EXPECT_EQ(Time::Scale(), 2);
    EXPECT_TRUE(manager->SubCamera->Camera()->Enabled());
    const Ref<Node> ball = manager->Ball->RigidBall();
    ASSERT_TRUE(ball);
    Until([&] { return ball->Position().z > 98; });

    // A pause within the flight changes nothing of its speed, nor of the game's after it.
    manager->SetPause(true);
    Frames(3);
    EXPECT_EQ(Time::Scale(), 0);
    manager->SetPause(false);
    EXPECT_EQ(Time::Scale(), 2);
    Until([this] { return Told("shown"); });
    // The manager waits for this after a shown home run; the cameras and the speed are put back on
    // the way to Idle.
    manager->PitchingRestart();
    Until([this] { return manager->GetCurrentStateNo() == BattingState::Idle; });
    EXPECT_EQ(Time::Scale(), 1);
    EXPECT_FALSE(manager->SubCamera->Camera()->Enabled());
    EXPECT_TRUE(manager->MainCamera->Enabled());
}

TEST_F(AtBatTest, FlightThatIsWoundOnLeavesTheGameAtItsSpeed) {
    Load();
    manager->SetHomerunEffect(true);
    manager->SetHomerunReplay(true);
    Tap(0);
    Until([this] { return manager->GetCurrentStateNo() == BattingState::Flying; });
    // Switching the replay off in mid-flight doesn't cut it short but runs it at four times the
    // speed.
    manager->SetHomerunReplay(false);
    EXPECT_EQ(Time::Scale(), 4);
    Until([this] { return Told("shown"); });
    manager->PitchingRestart();
    Until([this] { return manager->GetCurrentStateNo() == BattingState::PitchingAndSwing; });
    EXPECT_EQ(Time::Scale(), 1);
}

/// The player taps by what he sees, and the phone hears it with the next frame.
TEST_F(AtBatTest, SwingIsJudgedByItsTimeHoweverSlowThePhoneIs) {
    constexpr float usual = 1 / 30.0f;
    constexpr int phases = 5;  // of the touch within a frame
    Load();
    for (const float late : {0.0f, -0.1f, 0.1f}) {
        for (const int rate : {30, 20, 12}) {
            for (int phase = 0; phase < phases; ++phase) {
                const float frame = 1 / static_cast<float>(rate);
                UntilRelease();
                told.clear();
                const float flight = PitchingUtil::Speed2Time(manager->PitcherController->Speed());
                const float seenLater = (frame - usual) / 2;
                // With longer frames the picture is older on average when the player sees it, by
                // half of the extra length: at 12 frames a second (1/12 - 1/30) / 2 = 0.025 s, at
                // 30 nothing. The player's touch comes later by as much, and the judgement has to
                // allow for it.
                const double touch = Time::Now() + flight - SwingSeconds + seenLater + late;
                // A first frame cut to between a tenth and nine tenths shifts the ones after it,
                // so the touch falls on different places within a frame.
                Frames(1, frame * (static_cast<float>(phase) + 0.5f) / phases);
                while (Time::Now() < touch) Frames(1, frame);
                manager->BatterController->Swing();
                // Waits twice the length of a swing, long enough for the bat to come through and
                // the result to be told.
                for (float waited = 0; waited < 2 * SwingSeconds; waited += frame) {
                    Frames(1, frame);
                }
                // A tap in time is a home run at each rate and phase; one that is 0.1 s early or
                // late is not.
                EXPECT_EQ(Told("HOMERUN"), late == 0)
                    << told << "at " << rate << " frames, phase " << phase << ", " << late
                    << " s late: off by " << manager->GetResultBallPosZ() << " m";
                Until([this] { return Told("shown"); });
                manager->PitchingRestart();
                // Otherwise UntilRelease in the next round would still see this pitch.
                Until([this] { return !manager->PitcherController->IsPitched; });
            }
        }
    }
}

TEST_F(AtBatTest, ASlowPhoneMakesNoPerfectHitOfASwingThatIsOff) {
    Load();
    // Early and late by 18 ms, a small part of a frame of 83 ms. It is still a home run, but the
    // detail must say the plain kind, so the error may not be lost in the length of the frame.
    for (const float late : {-0.018f, 0.018f}) {
        TapExactly(late, 1 / 12.0f);
        Until([this] { return Told("HOMERUN"); }, 1);
        EXPECT_EQ(manager->BattingResultDetail, BattingResult::HOMERUN)
            << "off by " << manager->GetResultBallPosZ() << " m";
        Until([this] { return Told("shown"); });
        manager->PitchingRestart();
    }
}

TEST_F(AtBatTest, TheBatStaysAtTheBallWhileAHomeRunIsShown) {
    Load();
    manager->SetHomerunEffect(true);
    manager->SetHomerunReplay(true);
    for (const int rate : {30, 12}) {
        const float frame = 1 / static_cast<float>(rate);
        TapExactly(0.02f, frame);
        // By now the swing would long be over, yet bat and ball must still be within 0.05 of each
        // other.
        for (float waited = 0; waited < 2 * SwingSeconds; waited += frame) Frames(1, frame);
        ASSERT_TRUE(Told("HOMERUN")) << told;
        const Vec3 bat = manager->BatterController->BatterModel()->BallPosition();
        EXPECT_LT(glm::distance(bat, manager->Ball->GetPosition()), 0.05f) << rate << " frames";
        Until([this] { return Told("shown"); });
        manager->PitchingRestart();
    }
}

TEST_F(AtBatTest, PitcherAlsoThrowsWhatTheModeAsksFor) {
    // A repeated 3 and a negative number leave the pitcher a single kind of pitch, the curve.
    const JSONElement curves(R"({"prof":{"ptype":[3,3,-2]}})");
    Load();
    manager->PitcherController->SetParam(std::make_shared<PitcherParam>(curves, "prof"));
    ASSERT_EQ(manager->PitcherController->PitchTypes().size(), 1u);
    EXPECT_EQ(manager->PitcherController->PitchTypes().front().type, PitchType::CURVE);
    // Called just before the release, so this is still early enough to change the pitch, even to
    // one that isn't in his list.
    manager->SetPreBallReleaseCallback(
        [this] { manager->PitcherController->SetPitchType(PitchType::STRAIGHT); });
    UntilRelease();
    EXPECT_EQ(manager->PitcherController->GetPitchType(), PitchType::STRAIGHT);
    EXPECT_TRUE(manager->Ball->IsPitchingBallActive());
}

TEST_F(AtBatTest, LateWhiffIsToldBeforeItHasBeenShown) {
    Load();
    Tap(0.3f);  // the ball is gone when the bat comes through
    Until([this] { return Told("shown"); });
    EXPECT_EQ(told, "begin before release 110 WHIFF shown ");
    // The next pitch begins without PitchingRestart.
    Until([this] { return told.ends_with("begin "); });
}

TEST_F(AtBatTest, NextPitchWaitsForASlowBallThatWasMissed) {
    constexpr int slow = 40;
    Load();
    manager->SetBallSpeed(slow, slow);
    UntilRelease();
    // Swung at the release, the bat is through long before a ball of this speed arrives.
    // PitchingRestart is then called early, and the record must still show two whole pitches, one
    // after the other.
    manager->BatterController->Swing();
    Until([this] { return Told("WHIFF"); });
    manager->PitchingRestart();
    Until([this] { return Told("STRIKE"); });
    EXPECT_EQ(told, "begin before release 40 WHIFF shown begin before release 40 STRIKE shown ");
}

TEST_F(AtBatTest, SecondTapDoesNothing) {
    Load();
    Tap(0);
    manager->BatterController->Swing();
    Until([this] { return Told("shown"); });
    // The first and the last place of the word are the same if it wasn't told twice.
    EXPECT_EQ(told.find("HOMERUN"), told.rfind("HOMERUN")) << told;
}

TEST_F(AtBatTest, StoppedPitcherWaitsForTheModesWord) {
    manager->SetStopPitching(true);
    Load();
    Seconds(12);
    EXPECT_EQ(told, "");
    manager->SetStopPitching(false);
    Until([this] { return Told("begin"); }, 1);
}

TEST_F(AtBatTest, SpecialBallHoldsForOnePitch) {
    Load();
    manager->SetMeteorBall(true);
    manager->SetFakeBall(true);
    UntilRelease();
    EXPECT_TRUE(manager->PitcherController->m_IsMeteorBall);
    Until([this] { return !manager->PitcherController->IsPitched; });
    // The speed of a challenge pitch is asked for in another way.
    manager->SetMeteorBall(true);
    // With this set, the pitch goes out without the meteor although it has just been asked for
    // again.
    manager->PitcherController->IsSpecialPitching = true;
    UntilRelease();
    EXPECT_FALSE(manager->PitcherController->m_IsMeteorBall);
}

TEST_F(AtBatTest, PausesPlayOneAfterTheOther) {
    struct Show : PauseActionBase {
        explicit Show(std::string& told) : told(told) {}
        void DoPauseAction(std::function<void()> onFinished) override {
            told += "show ";
            // Finishes within the call, so the manager has to cope with going on to the next
            // action from inside the last one.
            onFinished();
        }
        std::string& told;
    };
    Load();
    manager->PauseActionLists = std::make_shared<BattingController::PauseActions>();
    for (int i = 0; i < 3; ++i) manager->PauseActionLists->push_back(std::make_shared<Show>(told));
    Until([this] { return Told("begin"); });
    // The pitch doesn't begin until the list has been played.
    EXPECT_EQ(told, "show show show begin ");
}

TEST_F(AtBatTest, ModesMayNameTheHigherSpeedFirst) {
    manager->SetBallSpeed(120, 100);
    Load();
    // The speed is drawn at random, so many draws are checked against the bounds.
    for (int i = 0; i < 200; ++i) {
        const int speed = manager->GetBallSpeed();
        EXPECT_TRUE(speed >= 100 && speed <= 120) << speed;
    }
    // A lower bound of 0 is raised: no pitch is slower than 20.
    manager->SetBallSpeed(50, 0);
    for (int i = 0; i < 200; ++i) EXPECT_GE(manager->GetBallSpeed(), 20);
    manager->SetBallSpeed(100, 120);
    for (int i = 0; i < 200; ++i) EXPECT_LE(manager->GetChangeUpBallSpeed(), 104);
}

// The same offset leads to different targets depending on which are open: 0.05 gives CENTER with
// the first and third open, LEFT with the first alone. An offset that isn't a number compares
// false with everything and must still give an answer.
TEST(BattingManager, AimsAtTheTargetsThatAreLeft) {
    using enum EBATTING_RESULT_DIRECTION;
    const struct {
        float offset;
        bool isRight;
        std::array<bool, 3> open;
        EBATTING_RESULT_DIRECTION aimed;
    } cases[] = {
        {0.05f, true, {true, false, true}, CENTER}, {0.05f, true, {true, false, false}, LEFT},
        {0.5f, true, {true, false, false}, LEFT},   {-0.5f, true, {true, false, false}, CENTER},
        {1, true, {false, true, true}, CENTER},     {1, true, {false, false, true}, LEFT},
        {2, false, {true, true, true}, RIGHT},      {3, true, {true, false, false}, CENTER},
        {NAN, true, {true, false, false}, CENTER}};
    for (const auto& [offset, isRight, open, aimed] : cases) {
        EXPECT_EQ(BattingManager::AdjustTargetBattingDirection(offset, isRight, open), aimed)
            << offset;
    }
}

TEST_F(AtBatTest, FenceThrowsBallsBackAtHalfTheSpeed) {
    Load();
    Seconds(1);
    const Vec3 start(0, 2, 100);
    // The hit starts where the ball is, so it is set down in the outfield first and reaches the
    // fence soon.
    manager->Ball->GetTransform()->SetPosition(start);
    manager->Ball->Impact({0, 4, 30}, BattingResult::HOMERUN);
    const Ref<Node> ball = manager->Ball->RigidBall();
    const auto body = ball->Get<RigidBody>();
    Until([&] { return body->Velocity().z < 0; }, 3);
    // Thrown back from 30, the ball comes at about 14: half the speed, less what the flight has
    // cost.
    EXPECT_NEAR(body->Velocity().z, -14, 1.5f);
    // A later hit takes over: this ball flies on without being followed.
    manager->Ball->Impact({0, 4, 30}, BattingResult::FOUL);
    // The earlier ball stays in the list until its time is up; the newest one alone counts as the
    // last.
    EXPECT_EQ(manager->GetRigidBalls().size(), 2u);
    EXPECT_FALSE(manager->Ball->IsLastBall(*ball));
    Seconds(16);
    EXPECT_TRUE(manager->GetRigidBalls().empty());
}

TEST_F(AtBatTest, SomebodyInTheStandsCatchesAHomeRun) {
    Load();
    Seconds(1);
    for (int flight = 0; flight < 2; ++flight) {  // the second time with the same ball
        manager->Ball->GetTransform()->SetPosition({0, 30, 120});
        manager->Ball->Impact({0, 0, 10}, BattingResult::HOMERUN);
        const Ref<Node> ball = manager->Ball->RigidBall();
        const auto body = ball->Get<RigidBody>();
        // A velocity of exactly zero marks the catch, as a ball that is flying or rolling keeps
        // some.
        Until([&] { return body->Velocity() == Vec3(0); }, 5);
        const Vec3 caught = ball->Position();
        EXPECT_LT(caught.y, 20);
        Seconds(3);
        // Once caught, it must not fall or roll on.
        EXPECT_NEAR(glm::distance(ball->Position(), caught), 0, 0.5f);
        Seconds(12);
        // The list has to be empty before the second round, which then takes up the same ball
        // again.
        ASSERT_TRUE(manager->GetRigidBalls().empty());
    }
}

TEST_F(AtBatTest, NoBallIsThrownBehindANotice) {
    Load();
    OverlayCalls::ShowInformation("", "", nullptr, false);
    // Longer than a pitch needs to come, so silence here is due to the notice.
    Seconds(12);
    EXPECT_FALSE(Told("release")) << told;
    GUIOverlayManager::DialogForceClose();
    UntilRelease();
}

TEST_F(AtBatTest, LeavingDuringAFlightLeavesTheNextSceneAtItsOwnPace) {
    Load();
    manager->SetHomerunEffect(true);
    manager->SetHomerunReplay(true);
    Tap(0);
    Until([this] { return manager->GetCurrentStateNo() == BattingState::Flying; });
    // A static member, so it outlives the manager. Destroying the manager in mid-flight has to set
    // it back, or the next scene would run at double speed.
    EXPECT_EQ(BattingController::OriginalTimeScale, 2);
    World::Destroy(Ref<Node>(&manager->Owner()));
    Frames(1);
    EXPECT_EQ(BattingController::OriginalTimeScale, 1);
}

TEST_F(AtBatTest, MachinesPitchWithoutAStadiumToo) {
    World::Destroy(World::Find("/GameLayer/StadiumController"));
    // Lets the removal take effect before the loading looks for a stadium.
    Frames(1);
    Load();
    Until([this] { return Told("release"); });
}

/// However results are shown, and whatever the player and the mode do meanwhile.
TEST_F(AtBatTest, TheNextPitchAlwaysComes) {
    // No wait for a pitch may reach 20 seconds of play, tried for 90 seconds with each way of
    // showing results.
    constexpr float LongestWait = 20, PlayedSeconds = 90;
    manager->SetBallSpeed(20, 220);
    int pitches = 0;
    manager->SetBeginPitchingCallback([&] {
        ++pitches;
        // Within five pitches the first is a meteor, the second a fake, the third a combo
        // challenge, and two are ordinary.
        manager->SetMeteorBall(pitches % 5 == 1);
        manager->SetFakeBall(pitches % 5 == 2);
        manager->SetComboChallengeMode(pitches % 5 == 3);
    });
    // Asks for the next pitch from inside the callback, the earliest moment a mode could.
    manager->SetHomerunEffectCallback([this] { manager->PitchingRestart(); });
    Load();
    const struct { bool effect, flight; } shows[] = {{false, false}, {false, true}, {true, true}};
    for (const auto& [effect, flight] : shows) {
        manager->SetHomerunEffect(effect);
        manager->SetHomerunReplay(flight);
        for (float played = 0; played < PlayedSeconds;) {
            const int before = pitches;
            float waited = 0;
            for (; pitches == before && waited < LongestWait; waited += 1 / 30.0f) {
                Frames(1);
                // Swings at random moments, about once in 25 frames, with no regard to where the
                // ball is; pauses come far less often and can fall into any phase of a pitch.
                if (Random::Range(0, 25) == 0) manager->BatterController->Swing();
                if (Random::Range(0, 300) != 0) continue;
                manager->SetPause(true);
                Frames(2);
                manager->SetPause(false);
            }
            // If the wait ran out, the message names the state in which the manager got stuck.
            ASSERT_GT(pitches, before) << "effect " << effect << ", flight " << flight
                                       << ": stuck in " << ToText(manager->GetCurrentStateNo());
            played += waited;
        }
    }
}
