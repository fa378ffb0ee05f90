/*
 * Starts tweens on a node, runs frames or seconds of the test world and checks values, callbacks
 * and timing. Tweens do their work as frames pass, not inside the call that starts them, so most
 * tests follow the order start, advance, compare. The default frame is 1/30 s, which is what the
 * frame counts below rest on. Easings and curves are plain functions of time and are tested
 * without a world.
 */
#include "engine/motion/Tween.h"

#include "engine/core/Time.h"
#include "engine/motion/Curve.h"
#include "tests/TestWorld.h"

using namespace engine;

namespace {

class TweenTest : public WorldTest {
protected:
    Node& node = World::Create("ball");
};

/// Compares with room for rounding.
::testing::AssertionResult Near(Vec3 value, Vec3 expected) {
    if (glm::distance(value, expected) < 1e-3f) return ::testing::AssertionSuccess();
    return ::testing::AssertionFailure()
           << fmt::format("({}, {}, {}) isn't ({}, {}, {})", value.x, value.y, value.z, expected.x,
                          expected.y, expected.z);
}

// Gives the tests a component that can run routines; arrived turns true only after the awaited
// tween has ended.
class Sequence : public Component {
public:
    Routine Play() {
        const auto slide = Tween::Move(*this, {.x = 1}, {.seconds = 0.2f});
        co_await slide;
        arrived = true;
    }
    bool arrived = false;
};
COMPONENT(Sequence)

}  // namespace

TEST(EasingTest, EveryCurveStartsAtZeroEndsAtOneAndHasNoJump) {
    // Goes through the enum's own table, so an easing added later is tested without a change here.
    for (const auto& member : EnumTableOf(Easing{}).Members()) {
        const auto easing = static_cast<Easing>(member.value);
        EXPECT_EQ(Ease(easing, 0), 0) << member.name;
        EXPECT_EQ(Ease(easing, 1), 1) << member.name;
        for (int i = 0; i < 1000; ++i) {
            // In steps of a thousandth even a steep easing moves little; a change of 0.05 or more
            // between neighbours counts as a jump.
            const float step = Ease(easing, (i + 1) / 1000.f) - Ease(easing, i / 1000.f);
            ASSERT_LT(std::abs(step), 0.05f) << member.name << " at " << i;
        }
    }
    EXPECT_NEAR(Ease(Easing::QuadOut, 0.5f), 0.75f, 1e-6);
    // In its first half the curve is 4t³, and 4 * 0.25³ = 0.0625.
    EXPECT_NEAR(Ease(Easing::CubicInOut, 0.25f), 0.0625f, 1e-6);
    EXPECT_GT(Ease(Easing::BackOut, 0.6f), 1) << "goes beyond the end on its way";
}

TEST(CurveTest, FollowsItsSlopesAndKeepsItsEnds) {
    const Curve curve{{{.time = 1, .value = 2, .out = 3}, {.time = 3, .value = 6, .in = -1}}};
    // Outside its keys the curve holds the value of the nearest one: 2 before time 1 and 6 after
    // time 3.
    EXPECT_EQ(curve.At(0), 2);
    EXPECT_EQ(curve.At(9), 6);
    // The middle of 2 and 6 is 4. The span of 2 adds 2 / 8 * (3 - -1) = 1, which gives 5.
    EXPECT_FLOAT_EQ(curve.At(2), 5) << "half way, plus an eighth of the span by each slope";
    EXPECT_NEAR((curve.At(1.001f) - curve.At(1)) / 0.001f, 3, 0.01f);
    EXPECT_NEAR((curve.At(3) - curve.At(2.999f)) / 0.001f, -1, 0.01f);
    EXPECT_EQ(Curve().At(1), 0);
}

TEST_F(TweenTest, EndsExactlyThenCompletesInTheSameFrame) {
    node.SetPosition({0, 2, 3});
    std::string calls;
    // Only x is given, so y and z must keep their 2 and 3.
    Tween::Move(node, {.x = 0.3f},
                {.seconds = 0.5f,
                 .onStart = [&] { calls += "start "; },
                 .onComplete = [&] { calls += fmt::format("end at {}", node.Position().x); }});
    EXPECT_EQ(calls, "") << "nothing runs inside the call";
    // 0.5 s are 15 frames of 1/30 s: after 14 of them the tween has started but not ended.
    Frames(14);
    EXPECT_EQ(calls, "start ");
    EXPECT_GT(node.Position().x, 0.25f) << "eases out";
    Frames(1);
    EXPECT_EQ(calls, "start end at 0.3");
    // Compared without tolerance: the last frame has to set the target itself, not a sum of small
    // steps that comes close to it.
    EXPECT_EQ(node.Position(), Vec3(0.3f, 2, 3));
    node.SetPosition({});
    Frames(3);
    EXPECT_EQ(node.Position(), Vec3()) << "lets go of the node";
}

TEST_F(TweenTest, TakesAsLongAsAWaitOfTheSameLength) {
    // What a caller times with a routine must agree to the frame with the motion it waits for.
    for (const float seconds : {0.0f, 0.1f, 0.3f, 0.7f, 1.0f}) {
        for (const float frame : {1 / 30.f, 1 / 60.f, 0.02f}) {
            int tween = 0, wait = 0;
            // Bounds the loop below to 100 frames. The longest case, 1 s at 60 frames a second,
            // needs about 60, so a tween or wait that never ends can't hang the test.
            const int begin = Time::Frame();
            auto& waiter = node.Add<Sequence>();
            // Length and result are passed as parameters because a coroutine keeps copies of
            // those. Captures would stay in the lambda object, which has to outlive every
            // resumption.
            auto routine = [](float length, int* end) -> Routine {
                co_await engine::Seconds(length);
                *end = Time::Frame();
            };
            waiter.StartRoutine(routine(seconds, &wait));
            Tween::Wait(node, {.seconds = seconds, .onComplete = [&] { tween = Time::Frame(); }});
            while ((!tween || !wait) && Time::Frame() < begin + 100) Frames(1, frame);
            EXPECT_EQ(tween, wait) << seconds << " s in frames of " << frame;
        }
    }
}

TEST_F(TweenTest, StartsFromWhereTheNodeIsAfterTheDelay) {
    Tween::Move(node, {.x = 10}, {.seconds = 1, .delay = 0.5f, .easing = Easing::Linear});
    Seconds(0.2f);
    node.SetPosition({8, 0, 0});
    Seconds(0.8f);
    // After 1 s in all, the delay of 0.5 s is over and half of the motion is done: 8 + (10 - 8) *
    // 0.5 = 9. Had the start been taken at the call, x would be near 5.
    EXPECT_GT(node.Position().x, 8.9f);
    EXPECT_LT(node.Position().x, 9.1f);
}

TEST_F(TweenTest, StoppedTweenLeavesTheNodeAndNeverCompletes) {
    const auto fail = [] { FAIL(); };
    Tween::Move(node, {.x = 10}, {.onComplete = fail});
    Tween::Scale(node, Vec3(2), {.name = "grow", .onComplete = fail});
    Tween::Wait(node, {.onComplete = fail});
    Seconds(0.5f);
    // Ends just the tween of that name on this node; the call without a name further down ends all
    // that are left.
    Tween::Stop(node, "grow");
    const Vec3 scale = node.LocalScale(), place = node.Position();
    Frames(1);
    EXPECT_EQ(node.LocalScale(), scale);
    EXPECT_NE(node.Position(), place) << "the others go on";
    Tween::Stop(node);
    // Runs well past the stop, so that a tween which was still alive would reach its onComplete
    // and fail the test.
    Seconds(2);
}

TEST_F(TweenTest, ValueTweensOfOneNodeRunSideBySide) {
    float a = -1, b = -1;
    Tween::Value(node, 5, 7, [&](float value) { a = value; }, {.seconds = 0.2f, .name = "a"});
    Tween::Value(node, 0, 1, [&](float value) { b = value; }, {.seconds = 1});
    Seconds(0.4f);
    EXPECT_EQ(a, 7);
    // Stops by name on all nodes. The tween that drives b has no name and must go on to its end.
    Tween::StopAll("a");
    Seconds(1);
    EXPECT_EQ(b, 1);
}

TEST_F(TweenTest, CallbacksMayDestroyStopAndStartAnything) {
    Node& other = World::Create("other");
    // Due at 0.2 s, but finish destroys its node at about 0.1 s, so it must never complete.
    Tween::Wait(other, {.seconds = 0.2f, .onComplete = [] { FAIL() << "its node is gone"; }});
    int chained = 0;
    // Runs from within a tween's own completion: it destroys the node of that tween and another
    // one, then starts a hundred more. None of this may disturb the tweens still to be handled in
    // the frame.
    auto finish = [&] {
        World::Destroy(&node);
        World::Destroy(&other);
        for (int i = 0; i < 100; ++i) {
            Tween::Wait(World::Create("new"), {.seconds = 0.1f, .onComplete = [&] { ++chained; }});
        }
    };
    Tween::Move(node, {.x = 1}, {.seconds = 0.1f, .onComplete = finish});
    // The tween stops itself by name from its own update, so its onComplete must not follow.
    auto stop = [&](float) { Tween::Stop(other, "once"); };
    Tween::Value(other, 0, 1, stop, {.name = "once", .onComplete = [] { FAIL(); }});
    Seconds(1);
    EXPECT_EQ(chained, 100);
}

TEST_F(TweenTest, ErrorInACallbackEndsOnlyThatCall) {
    int updates = 0;
    Tween::Move(node, {.x = 1},
                {.seconds = 0.1f,
                 .name = "slide",
                 .onStart = [] { throw std::runtime_error("no sound"); },
                 .onUpdate = [&] { ++updates; }});
    Seconds(1);
    // The message names the node's path, the tween and the callback. It appears once, for the
    // single call that threw.
    EXPECT_EQ(TakeErrors(), "/ball, tween slide, onStart: no sound\n");
    // The tween went on after the error: 0.1 s at 1/30 s a frame gives at least three updates.
    EXPECT_GT(updates, 2);
}

TEST_F(TweenTest, TimeScaleCountsUnlessToldOtherwise) {
    Tween::Move(node, {.x = 1});
    Tween::Scale(node, Vec3(2), {.realTime = true});
    // With a scale of zero game time stands still. The move waits, while the tween in real time
    // finishes.
    Time::SetScale(0);
    Seconds(2);
    EXPECT_EQ(node.Position().x, 0);
    EXPECT_EQ(node.LocalScale(), Vec3(2));
    // A frame of 1/30 s now counts as 2 s, so the waits of 1.5 and 0.5 s fall due together. The
    // order then follows their start and not their length.
    Time::SetScale(60);
    std::string order;
    Tween::Wait(node, {.seconds = 1.5f, .onComplete = [&] { order += "first "; }});
    Tween::Wait(node, {.seconds = 0.5f, .onComplete = [&] { order += "second "; }});
    Frames(2);
    EXPECT_EQ(node.Position().x, 1);
    EXPECT_EQ(order, "first second ") << "those due in one frame keep the order of their start";
}

TEST_F(TweenTest, EvenNoSecondsEndInALaterFrame) {
    // Started from the completion of the first tween. It must wait for the next frame although it
    // takes no time; otherwise y would already be 1 after the first one.
    auto next = [&] { Tween::Move(node, {.y = 1}, {.seconds = 0}); };
    Tween::Move(node, {.x = 1}, {.seconds = 0, .onComplete = next});
    EXPECT_EQ(node.Position(), Vec3(0, 0, 0));
    Frames(1);
    EXPECT_EQ(node.Position(), Vec3(1, 0, 0));
    Frames(1);
    EXPECT_EQ(node.Position(), Vec3(1, 1, 0));
}

TEST_F(TweenTest, PunchAndShakeReturnExactly) {
    const Vec3 place(0.1f, 0.2f, 0.3f), scale(0.7f);
    const Quat rotation = FromEuler({10, 20, 30});
    node.SetPosition(place);
    node.SetLocalScale(scale);
    node.SetLocalRotation(rotation);
    Vec3 farthest{};
    // Four frames are about 0.13 s, shorter than any of the three motions. A new one that took the
    // displaced pose for the place of rest would leave the node slightly off, and the exact
    // comparisons at the end would show it.
    for (int tap = 0; tap < 3; ++tap) {  // again while the last one still swings
        Tween::PunchScale(node, {1.1f, 1.1f, 0}, {.seconds = 0.7f});
        Tween::PunchRotation(node, {0, 0, 50}, {.seconds = 0.5f});
        Tween::Shake(node, {0.2f, 0.2f, 0}, {.seconds = 0.5f});
        Frames(4);
        // Keeps the largest offset by axis, so that the shake is seen to move the node, to stay
        // below its strength of 0.2, and to leave z alone.
        farthest = glm::max(farthest, glm::abs(node.Position() - place));
    }
    EXPECT_GT(farthest.x, 0.01f);
    EXPECT_LT(farthest.x, 0.2f);
    EXPECT_EQ(farthest.z, 0);
    Seconds(1);
    EXPECT_EQ(node.Position(), place);
    EXPECT_EQ(node.LocalScale(), scale);
    EXPECT_EQ(node.LocalRotation(), rotation);
}

TEST_F(TweenTest, RotationGoesTheShortWayUnlessWholeTurnsAreAskedFor) {
    const struct {
        // The middle tells which way it turned: 350 to 10 passes 0, the short way. A half turn
        // goes upwards, so 180 to 0 passes 270. More than a turn is carried out in full: 30 to
        // 1830 is at 930 half way, which reads as 210.
        float from, to, middle;
    } cases[] = {{0, 90, 45},   {350, 10, 0},   {10, 350, 0},   {0, 180, 90},
                 {180, 0, 270}, {0, 1080, 180}, {30, 1830, 210}};
    for (const auto& turn : cases) {
        node.SetEuler({0, 0, turn.from});
        Tween::Rotate(node, {.z = turn.to}, {.seconds = 1, .easing = Easing::Linear});
        Frames(15);
        EXPECT_TRUE(Near(node.Euler(), {0, 0, turn.middle})) << turn.from << " to " << turn.to;
        Seconds(1);
        // Angles are read back within one turn, so 1830 is expected as 30.
        EXPECT_TRUE(Near(node.Euler(), {0, 0, std::fmod(turn.to, 360.f)}));
    }
}

TEST_F(TweenTest, FromFormsReturnToWhereTheNodeWas) {
    node.SetPosition({1, 2, 3});
    // The start is set in the call itself and held during the delay; without that the node would
    // show at its old place for a second and then jump.
    Tween::MoveFrom(node, {.y = 500}, {.seconds = 2, .delay = 1});
    EXPECT_EQ(node.Position(), Vec3(1, 500, 3)) << "at once";
    Seconds(1);
    EXPECT_EQ(node.Position(), Vec3(1, 500, 3));
    Seconds(2.1f);
    EXPECT_EQ(node.Position(), Vec3(1, 2, 3));
    Tween::RotateFrom(node, {.z = 720}, {.seconds = 1, .easing = Easing::Linear});
    Seconds(0.2f);
    // After 0.2 of the time 0.8 * 720 = 576 degrees are left, which reads as 216.
    EXPECT_TRUE(Near(node.Euler(), {0, 0, 216})) << "two turns back";
}

TEST_F(TweenTest, RelativeMoveFollowsTheNodesOwnAxes) {
    node.SetEuler({0, 90, 0});
    Tween::MoveBy(node, {0, 0, 2}, {.seconds = 0.1f});
    Seconds(0.2f);
    // Turned by 90 degrees about y, the node's own z points along the world's x, so 2 forward
    // means x + 2.
    EXPECT_TRUE(Near(node.Position(), {2, 0, 0}));
    Tween::MoveBy(node, {0, 0, 2}, {.seconds = 0.1f, .local = true});
    Seconds(0.2f);
    // With local set the offset isn't turned by the node's rotation, so this time z grows by 2.
    EXPECT_TRUE(Near(node.Position(), {2, 0, 2}));
}

TEST_F(TweenTest, LocalPlaceIsTheOneBelowTheParent) {
    Node& panel = World::Create("panel");
    panel.SetPosition({100, 0, 0});
    // Keeps the local position of 0, which puts the node at x = 100 in the world. From here on
    // local and world places differ.
    node.SetParent(&panel, Keep::LocalPlace);
    Tween::Move(node, {.x = 5}, {.seconds = 0.1f, .local = true});
    Seconds(0.2f);
    EXPECT_EQ(node.LocalPosition().x, 5);
    Tween::Move(node, {.x = 5}, {.seconds = 0.1f});
    Seconds(0.2f);
    // The same 5 is now a place in the world, 95 to the left of the panel.
    EXPECT_TRUE(Near(node.Position(), {5, 0, 0}));
}

TEST_F(TweenTest, PathPassesEachPointAtItsShareOfTheTime) {
    // Five points make four spans of 1 s each, whatever their length: the first is about 1.4 units
    // long, the second about 8.9.
    const std::vector<Vec3> points = {{0, 0, 0}, {0, 1, 1}, {0, 5, 9}, {0, 2, 10}, {1, 0, 12}};
    Tween::MovePath(node, points, {.seconds = 4, .easing = Easing::Linear});
    for (size_t i = 1; i < points.size(); ++i) {
        Seconds(1);
        EXPECT_TRUE(Near(node.Position(), points[i]));
    }
    EXPECT_EQ(node.Position(), points.back());
}

TEST_F(TweenTest, LoopingSpinNeverJumps) {
    // About 1.3 turns a second on a slanted axis: it may not snap back at the end of each pass.
    Tween::RotateTurns(node, {1, 0.8f, 0}, {.easing = Easing::Linear, .loop = Loop::Repeat});
    Frames(1);
    float least = 360, most = 0;
    for (int i = 0; i < 200; ++i) {
        const Quat before = node.Rotation();
        Frames(1);
        // The angle between the rotations of two neighbouring frames. A snap at the end of a pass
        // would make one of them differ from the rest and pull least and most apart.
        const float turned = glm::degrees(glm::angle(glm::inverse(before) * node.Rotation()));
        least = std::min(least, turned);
        most = std::max(most, turned);
    }
    EXPECT_NEAR(least, most, 0.1f);
}

TEST_F(TweenTest, LoopsTellOfEachPass) {
    int passes = 0;
    Tween::Scale(
        node, {.x = 3},
        {.seconds = 0.5f, .easing = Easing::Linear, .loop = Loop::PingPong, .onComplete = [&] {
             // Called at the end of each pass, forth or back, and not once for the whole loop.
             ++passes;
         }});
    Frames(1);
    Seconds(0.5f);
    // The extra frame before puts the scale just past the turning point, hence the wide tolerance.
    EXPECT_NEAR(node.LocalScale().x, 3, 0.2f);
    Seconds(0.5f);
    EXPECT_NEAR(node.LocalScale().x, 1, 0.2f);
    Seconds(1.1f);
    // About 2.13 s have passed, which holds four passes of 0.5 s.
    EXPECT_EQ(passes, 4);
}

TEST_F(TweenTest, SpeedStandsInForSeconds) {
    // 3.6 units at 1.8 a second take 2 s, so half of the way is done after one.
    Tween::Move(node, {.x = 3.6f}, {.speed = 1.8f, .easing = Easing::Linear});
    Seconds(1);
    EXPECT_NEAR(node.Position().x, 1.8f, 0.01f);
}

TEST_F(TweenTest, RoutineCanWaitForATween) {
    auto& sequence = node.Add<Sequence>();
    sequence.StartRoutine(sequence.Play());
    Seconds(0.1f);
    EXPECT_FALSE(sequence.arrived);
    Seconds(0.2f);
    EXPECT_TRUE(sequence.arrived);
}
