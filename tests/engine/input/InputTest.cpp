/*
 * Feeds made-up fingers, text and keys to Input and checks what comes out frame by frame. Finger
 * calls take effect only when Frames runs, which turns them into the pointer's state, the touch
 * count and the events of Gestures. TouchLog writes the events it hears into one string, so a
 * single comparison covers their kind, order and values.
 */
#include "engine/input/Input.h"

#include "engine/input/Gestures.h"
#include "tests/TestWorld.h"

using namespace engine;

namespace {

class TouchLog : public Component {
public:
    void OnTouchDown(Vec2 point) { calls += fmt::format("down {} ", point.x); }
    void OnTouch(Vec2 point) { calls += fmt::format("touch {} ", point.x); }
    void OnTouchUp(Vec2 point) { calls += fmt::format("up {} ", point.x); }
    void OnDrag(const Drag& drag) {
        calls += fmt::format("drag {},{} ", drag.delta.x, drag.delta.y);
    }
    void OnSwipeEnd(const Swipe& swipe) { calls += fmt::format("swipe {} ", swipe.Direction().x); }

    std::string calls;
};
COMPONENT(TouchLog)

class InputTest : public WorldTest {
protected:
    TouchLog& Listen(const char* name = "screen") {
        auto& log = World::Create(name).Add<TouchLog>();
        gestures.onTouchDown.Add(&log, &TouchLog::OnTouchDown);
        gestures.onTouch.Add(&log, &TouchLog::OnTouch);
        gestures.onTouchUp.Add(&log, &TouchLog::OnTouchUp);
        gestures.onDrag.Add(&log, &TouchLog::OnDrag);
        gestures.onSwipeEnd.Add(&log, &TouchLog::OnSwipeEnd);
        return log;
    }

    /// The pointer's state in the next frame.
    std::string Pointer() {
        Frames(1);
        // Flags that are off leave nothing, but the space before x stays: "down held  10" when
        // pressed, " 2" when no flag is set.
        return fmt::format("{}{}{} {}", input.PointerDown() ? "down " : "",
                           input.PointerHeld() ? "held " : "", input.PointerUp() ? "up " : "",
                           input.PointerPosition().x);
    }

    Input& input = World::Get<Input>();
    Gestures& gestures = World::Get<Gestures>();
};

}  // namespace

TEST_F(InputTest, TapWithinOneFrameGoesDownAndUpInTwo) {
    input.FingerDown(0, {10, 20});
    input.FingerMove(0, {11, 20});
    input.FingerUp(0, {12, 20});
    input.FingerDown(0, {50, 20});
    EXPECT_EQ(Pointer(), "down held  10") << "where the finger came down";
    EXPECT_EQ(Pointer(), "up  12");
    EXPECT_EQ(input.TouchCount(), 1) << "still there in the frame in which it leaves";
    EXPECT_EQ(Pointer(), "down held  50") << "the second tap isn't lost";
    EXPECT_EQ(Pointer(), "held  50");
}

TEST_F(InputTest, PointerStaysWithTheFirstFinger) {
    input.FingerDown(7, {1, 0});
    input.FingerDown(3, {100, 0});
    EXPECT_EQ(Pointer(), "down held  1");
    input.FingerUp(7, {2, 0});
    EXPECT_EQ(Pointer(), "up  2");
    EXPECT_EQ(Pointer(), " 2") << "the finger that stays doesn't take over";
    EXPECT_EQ(input.TouchCount(), 1);
    input.LiftFingers();
    // A lifted finger still counts in the frame in which it leaves, so the count reaches 0 only in
    // the second.
    Frames(2);
    EXPECT_EQ(input.TouchCount(), 0);
}

TEST_F(InputTest, EveryFingerRaisesTouchEvents) {
    TouchLog& log = Listen();
    input.FingerDown(0, {1, 0});
    Frames(1);
    input.FingerDown(1, {2, 0});
    Frames(2);
    input.FingerUp(0, {1, 0});
    Frames(1);
    // By frame: "down 1", then "touch 1 down 2", "touch 1 touch 2" and "up 1 touch 2". A finger
    // raises no touch in the frame in which it lands or leaves.
    EXPECT_EQ(log.calls, "down 1 touch 1 down 2 touch 1 touch 2 up 1 touch 2 ");
}

TEST_F(InputTest, LoneFingerDragsAndSwipes) {
    TouchLog& log = Listen();
    input.FingerDown(0, {100, 0});
    Frames(1);
    input.FingerMove(0, {120, 5});
    input.FingerMove(0, {150, 5});
    Frames(1);
    input.FingerUp(0, {260, 5});
    Frames(1);
    // Both moves of one frame add up to one drag, 150 - 100 = 50. The release still drags the last
    // 260 - 150 = 110, and the swipe spans the whole way, 260 - 100 = 160.
    EXPECT_EQ(log.calls, "down 100 drag 50,5 touch 150 drag 110,0 swipe 160 up 260 ");

    log.calls.clear();
    input.FingerDown(0, {100, 0});
    input.FingerDown(1, {200, 0});
    Frames(1);
    input.FingerUp(1, {400, 0});
    Frames(1);
    // Finger 0 is alone by now and moves 200 to the right, yet having shared the screen keeps it
    // from dragging or swiping.
    input.FingerUp(0, {300, 0});
    Frames(1);
    EXPECT_EQ(log.calls, "down 100 down 200 touch 100 up 400 up 300 ") << "two fingers do not";
}

TEST_F(InputTest, HandlersMayLeaveAndJoinWhileTheEventRuns) {
    std::string calls;
    auto& first = World::Create("first").Add<TouchLog>();
    auto& second = World::Create("second").Add<TouchLog>();
    gestures.onTouchDown.Add(&first, [&](Vec2) {
        calls += "first ";
        gestures.onTouchDown.Remove(&first);
        gestures.onTouchDown.Remove(&second);
        // So many additions are likely to make a growing list move its elements while this handler
        // still runs. Its captures must survive that and its own removal, the new handlers must
        // wait for the next event, and the throw must not keep the third from its turn.
        for (int i = 0; i < 100; ++i) {
            gestures.onTouchDown.Add(&second, [&calls](Vec2) { calls += "new "; });
        }
        calls += "still here ";
        throw std::runtime_error("a fault");
    });
    gestures.onTouchDown.Add(&second, [&](Vec2) { calls += "second "; });
    gestures.onTouchDown.Remove(&World::Create("stranger").Add<TouchLog>());
    auto& third = World::Create("third").Add<TouchLog>();
    gestures.onTouchDown.Add(&third, [&](Vec2) { calls += "third "; });

    input.FingerDown(0, {});
    Frames(1);
    EXPECT_EQ(calls, "first still here third ");
    EXPECT_EQ(TakeErrors(), "/first (TouchLog), an event handler: a fault\n");

    calls.clear();
    // One owner goes as a component, the other with its whole node; either way the handlers must
    // go too, including the hundred added for the second.
    World::Destroy(&second);
    World::Destroy(&third.Owner());
    input.LiftFingers();
    Frames(1);
    input.FingerDown(0, {});
    Frames(1);
    EXPECT_EQ(calls, "") << "handlers end with their owners";
}

TEST_F(InputTest, TypedTextAndKeysLastOneFrame) {
    input.Type("あ");
    input.Type("b");
    input.Press(Key::Return);
    Frames(1);
    EXPECT_EQ(input.Text(), "あb");
    EXPECT_EQ(input.Keys(), std::vector{Key::Return});
    Frames(1);
    EXPECT_EQ(input.Text(), "");
    EXPECT_TRUE(input.Keys().empty());
}
