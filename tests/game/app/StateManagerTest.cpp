/*
 * Checks how StateManager moves between states that are components on the node of their owner.
 * Change calls OnExit on the old state, switches it off, and then enters the new one; the states
 * note this in s_calls.
 */
#include "game/app/StateManager.h"

#include "tests/TestWorld.h"

using namespace game;

namespace {

std::string s_calls;

enum class Play { Waiting, Running, Paused, Unknown };

class Match : public Component {};
COMPONENT(Match)

class Named : public State<Match> {
public:
    // "(off)" marks a call that reaches a state which isn't running.
    void OnEnter() override { s_calls += "+" + Class().name + (Running() ? " " : "(off) "); }
    void OnExit() override { s_calls += "-" + Class().name + (Running() ? " " : "(off) "); }
};
class Waits : public Named {};
COMPONENT(Waits)
class Runs : public Named {
public:
    void OnExit() override {
        // Noted before the throw, so the record shows that the exit was tried.
        Named::OnExit();
        if (fails) throw std::runtime_error("can't stop");
    }
    bool fails = false;
};
COMPONENT(Runs)

class StateManagerTest : public WorldTest {
protected:
    StateManagerTest() {
        s_calls.clear();
        states.AddState<Waits>(Play::Waiting, match);
        states.AddState<Runs>(Play::Running, match);
    }
    std::string Change(Play key) {
        states.Change(key);
        return std::exchange(s_calls, {});
    }

    Match& match = World::Create("match").Add<Match>();
    StateManager<Play, Match> states;
};

}  // namespace

TEST_F(StateManagerTest, LeavesAndSwitchesOffTheOldStateFirst) {
    EXPECT_EQ(Change(Play::Waiting), "+Waits ");
    EXPECT_EQ(Change(Play::Running), "-Waits +Runs ");
    EXPECT_FALSE(match.Get<Waits>()->Enabled());
    // Changing to the current key leaves the state and enters it afresh.
    EXPECT_EQ(Change(Play::Running), "-Runs +Runs ");
    EXPECT_EQ(states.CurState()->mOwner, &match);
}

TEST_F(StateManagerTest, UnknownKeyLeavesNoStateOnAndKeepsTheOldKey) {
    Change(Play::Running);
    EXPECT_EQ(Change(Play::Unknown), "-Runs ");
    EXPECT_EQ(states.CurrentStateNo(), Play::Running);
    // The key still says Running, so that state is left a second time, though it is off already.
    EXPECT_EQ(Change(Play::Waiting), "-Runs(off) +Waits ");
}

TEST_F(StateManagerTest, FailingStateIsLeftAllTheSame) {
    Change(Play::Running);
    match.Get<Runs>()->fails = true;
    // The exception is caught and reported, and the change goes on.
    EXPECT_EQ(Change(Play::Waiting), "-Runs +Waits ");
    EXPECT_EQ(TakeErrors(), "/match (Runs), OnExit: can't stop\n");
}
