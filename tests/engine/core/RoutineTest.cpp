/*
 * Checks how routines start, wait, end and fail. Script offers small coroutines that leave their
 * traces in count and marked; the tests start them, step frames by hand and read those traces.
 * Routines belong to a component and its node, so several tests hide or destroy the node while one
 * waits. Errors inside a routine are expected in the log, where TakeErrors fetches them.
 */
#include "engine/core/Routine.h"

#include "engine/core/Resources.h"
#include "engine/core/Time.h"
#include "tests/TestWorld.h"

using namespace engine;

namespace {

class Script : public Component {
public:
    Routine Count(int steps) {
        for (int i = 0; i < steps; ++i) {
            ++count;
            co_await NextFrame();
        }
    }
    Routine WaitThenMark(float seconds) {
        co_await engine::Seconds(seconds);
        marked = true;
    }
    // Takes three frames after the start: the second frame ends Count and begins FailIf at once,
    // and the third ends FailIf and sets the mark.
    Routine Outer() {
        co_await Count(2);
        co_await FailIf(fails);
        marked = true;
    }
    Routine FailIf(bool fail) {
        co_await NextFrame();
        if (fail) throw std::runtime_error("the ball is lost");
    }
    Routine AfterOther(RoutineHandle other) {
        co_await other;
        marked = true;
    }
    Routine EndOwner() {
        // Hides the node while the routine itself is running, so the wait below must never come
        // back.
        Owner().SetActive(false);
        co_await NextFrame();
        marked = true;
    }

    Routine Await(Answer<int> answer) {
        // Has no end of its own: it stops only with its node, or once no answer can come any more.
        for (;;) count += co_await answer;
    }
    Routine AwaitCondition() {
        co_await Until([]() -> bool { throw std::runtime_error("nobody knows"); });
        marked = true;
    }
    Routine AddScene() {
        const Ref<Script> added = co_await World::AddScene<Script>("Added");
        added->marked = marked = true;
    }

    // The parameter lives in the coroutine's frame, so it is released when that frame is
    // destroyed.
    Routine Keep(std::shared_ptr<void>) { co_await engine::Seconds(1); }

    int count = 0;
    bool marked = false;
    bool fails = false;
};
COMPONENT(Script)

class RoutineTest : public WorldTest {
protected:
    // The base class has made the world by now, so nodes can be created here.
    Script& script = World::Create("script").Add<Script>();
};

}  // namespace

TEST_F(RoutineTest, FirstStepRunsInsideTheStart) {
    script.StartRoutine(script.Count(3));
    EXPECT_EQ(script.count, 1);
    Frames(1);
    EXPECT_EQ(script.count, 2);
    // More frames than steps, to show that the routine ends at 3.
    Frames(5);
    EXPECT_EQ(script.count, 3);
}

TEST_F(RoutineTest, WaitsForGameTime) {
    script.StartRoutine(script.WaitThenMark(0.5f));
    // At scale 0 frames pass but game time stands still, so 60 of them don't use up the half
    // second.
    Time::SetScale(0);
    Frames(60);
    EXPECT_FALSE(script.marked);
    Time::SetScale(2);
    // At scale 2 a frame brings 1/15 of a second: 7 frames make 0.47 and the eighth passes 0.5.
    Frames(7);
    EXPECT_FALSE(script.marked);
    Frames(1);
    EXPECT_TRUE(script.marked);
}

TEST_F(RoutineTest, EndsForGoodWithItsNode) {
    script.StartRoutine(script.Count(100));
    script.Owner().SetActive(false);
    // Showing the node again within the same frame doesn't revive the routine, so count keeps the
    // 1 of its first step.
    script.Owner().SetActive(true);
    Frames(3);
    EXPECT_EQ(script.count, 1);
    script.StartRoutine(script.EndOwner());
    Frames(3);
    EXPECT_FALSE(script.marked) << "also when the routine itself hides the node";
}

TEST_F(RoutineTest, StopsByNameAndByHandle) {
    script.StartRoutine(script.Count(100), "blink");
    script.StartRoutine(script.Count(100), "blink");
    RoutineHandle other = script.StartRoutine(script.Count(100), "walk");
    // Both routines named blink stop. The three starts made 3, and walk alone adds the fourth.
    script.StopRoutines("blink");
    Frames(1);
    EXPECT_EQ(script.count, 4);
    EXPECT_TRUE(other.Running());
    other.Stop();
    Frames(1);
    EXPECT_EQ(script.count, 4);
}

TEST_F(RoutineTest, RunsAnotherRoutineToItsEnd) {
    script.StartRoutine(script.Outer());
    Frames(2);
    EXPECT_EQ(script.count, 2);
    EXPECT_FALSE(script.marked);
    Frames(1);
    EXPECT_TRUE(script.marked);
}

TEST_F(RoutineTest, ErrorEndsTheRoutineAndIsLogged) {
    script.fails = true;
    // The error is thrown in FailIf, passes through Outer and is logged under the name of the
    // outer routine.
    script.StartRoutine(script.Outer(), "Outer");
    Frames(4);
    EXPECT_FALSE(script.marked);
    EXPECT_EQ(TakeErrors(), "/script (Script), Outer: the ball is lost\n");
}

TEST_F(RoutineTest, WaitsForAnotherThatWasStopped) {
    RoutineHandle other = script.StartRoutine(script.Count(100));
    script.StartRoutine(script.AfterOther(other));
    Frames(2);
    EXPECT_FALSE(script.marked);
    // A stopped routine counts as finished for those who wait for it.
    other.Stop();
    Frames(1);
    EXPECT_TRUE(script.marked);
}

TEST_F(RoutineTest, CannotStartOnAnInactiveNode) {
    script.Owner().SetActive(false);
    // Even the first step doesn't run, so count stays 0 and the handle is not running.
    EXPECT_FALSE(script.StartRoutine(script.Count(1), "Count").Running());
    EXPECT_EQ(script.count, 0);
    EXPECT_EQ(TakeErrors(),
              "/script (Script): can't start the routine Count on an inactive node\n");
}

TEST_F(RoutineTest, WaitsForWhatACallbackBrings) {
    std::function<void(int, const std::string&)> callback;
    {
        const Answer<int> answer;
        // A callback may take more arguments than the answer needs; only the first is kept. It
        // must go on working after the local answer is gone.
        callback = answer;
        script.StartRoutine(script.Await(answer));
    }
    Frames(2);
    EXPECT_EQ(script.count, 0);
    callback(3, "the rest");
    Frames(1);
    EXPECT_EQ(script.count, 3);
    // The same answer serves again, as Await loops: 3 + 4 makes 7.
    callback(4, "");
    Frames(1);
    EXPECT_EQ(script.count, 7);
}

TEST_F(RoutineTest, EndsWhenNobodyCanAnswerAnyMore) {
    std::function<void(int)> callback;
    RoutineHandle routine;
    {
        const Answer<int> answer;
        callback = answer;
        routine = script.StartRoutine(script.Await(answer));
    }
    Frames(2);
    EXPECT_TRUE(routine.Running());
    // Drops the last one who could answer. The copy that the waiting routine itself holds doesn't
    // count, and ending this way logs no error.
    callback = nullptr;
    Frames(1);
    EXPECT_FALSE(routine.Running());
    EXPECT_EQ(TakeErrors(), "");
}

TEST_F(RoutineTest, AnswerAfterTheOwnerIsGoneDoesNothing) {
    const Answer<int> answer;
    script.StartRoutine(script.Await(answer));
    World::Destroy(&script.Owner());
    Frames(2);
    // The routine that waited is gone with its node, so the call must find nobody to wake. The
    // fixture would notice a logged error.
    answer(1);
    Frames(2);
}

TEST_F(RoutineTest, ErrorInAConditionEndsTheRoutine) {
    script.StartRoutine(script.AwaitCondition(), "Ask");
    Frames(5);
    // A single line in spite of five frames: the condition isn't asked again after it threw.
    EXPECT_EQ(TakeErrors(), "/script (Script), Ask, waiting: nobody knows\n");
    EXPECT_FALSE(script.marked);
}

TEST_F(RoutineTest, AddsASceneAndGetsItsComponent) {
    // The folder is shared by the whole program, so it is put back at the end.
    const std::filesystem::path content = Resources::Folder();
    Resources::SetFolder(Folder());
    WriteFile("scenes/Added.xml",
              "<scene><node/><node><node name='Here'><Script/></node></node></scene>");
    script.StartRoutine(script.AddScene());
    Frames(2);
    EXPECT_TRUE(script.marked);
    // The component sits below the second node of the scene, so the search has to go deeper than
    // the first one.
    EXPECT_TRUE(World::Find("Here")->Get<Script>()->marked);

    // The same scene without a Script: the routine ends with a logged error instead of going on
    // with an empty reference.
    WriteFile("scenes/Added.xml", "<scene><node/></scene>");
    script.marked = false;
    script.StartRoutine(script.AddScene());
    Frames(3);
    EXPECT_FALSE(script.marked);
    EXPECT_EQ(TakeErrors(), "Added: the scene has no Script\n");
    Resources::SetFolder(content);
}

// Works without the fixture, since the world has to end inside the test.
TEST(WorldEndTest, WhatARoutineHoldsGoesWhileThereIsAWorld) {
    bool isThere = false;
    const auto onGone = [&](void*) { isThere = World::Exists(); };
    {
        World world;
        auto& script = World::Create("script").Add<Script>();
        // A shared_ptr made with a deleter calls it even for a null pointer. The deleter runs when
        // the world drops the waiting routine, and notes whether World::Exists still holds then.
        script.StartRoutine(script.Keep(std::shared_ptr<void>(nullptr, onGone)));
    }
    EXPECT_TRUE(isThere);
}
