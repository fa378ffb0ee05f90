/*
 * Checks the step machine that moves groups of actors from one step to the next. A requested
 * change waits in Update until the actors of the current step have sent their finish signals,
 * while a forced one happens at once. Actors and step callbacks write to one text, so the tests
 * compare the exact order: the old actors leave, the step ends, the new ones enter, the step
 * begins.
 */
#include "game/app/FlowManager.h"

#include "tests/TestWorld.h"

using namespace game;

namespace {

std::string s_calls;

// Loading and Nowhere get no state in the fixture, which makes them keys without a step.
ENUM(Step, Loading = 0, Ready, Playing, Nowhere)

class Batter : public Component {};
COMPONENT(Batter)

class FlowActor : public State<Batter> {
public:
    void OnEnter() override {
        s_calls += "+" + Owner().Name() + " ";
        // Runs after the entry is noted, so an actor that throws here still shows up in the calls.
        if (onEnter) onEnter();
    }
    void OnExit() override { s_calls += "-" + Owner().Name() + " "; }

    std::function<void()> onEnter;
};
COMPONENT(FlowActor)

class FlowTest : public WorldTest {
protected:
    FlowTest() {
        s_calls.clear();
        flow.AddState(Step::Ready,
                      FlowState(
                          batter, [](FlowState& s) { s_calls += "begin " + s.name + " "; },
                          [](FlowState& s) { s_calls += "end " + s.name + " "; }));
        // A second state joins the same step. Its actor takes part, but the callbacks of the step
        // are those of the first state, so "never" may not appear.
        flow.AddState(Step::Ready, FlowState(pitcher, [](FlowState&) { s_calls += "never"; }));
        flow.AddState(Step::Playing, FlowState(batter));
        flow.ForceChange(Step::Ready);
    }
    std::string TakeCalls() { return std::exchange(s_calls, {}); }

    FlowActor& batter = World::Create("batter").Add<FlowActor>();
    FlowActor& pitcher = World::Create("pitcher").Add<FlowActor>();
    FlowManager<Step> flow;
};

}  // namespace

TEST_F(FlowTest, ChangesOnceEveryStateOfTheStepHasFinished) {
    EXPECT_EQ(TakeCalls(), "+batter +pitcher begin Ready ");
    flow.RequestChange(Step::Loading);
    // Replaces the request for Loading, which is never entered.
    flow.RequestChange(Step::Playing);
    flow.SetFinishSignal(batter);
    // A repeated signal from the batter does not stand in for the pitcher's, so Update still
    // waits.
    flow.SetFinishSignal(batter);
    flow.Update();
    EXPECT_EQ(TakeCalls(), "");
    flow.SetFinishSignal(pitcher);
    flow.Update();
    EXPECT_EQ(TakeCalls(), "-batter -pitcher end Ready +batter ");
    EXPECT_EQ(flow.CurrentStateNo(), Step::Playing);

    // Entering Ready anew discards the signals given before, and the request for Playing has to
    // wait again.
    flow.ForceChange(Step::Ready);
    TakeCalls();
    flow.RequestChange(Step::Playing);
    flow.Update();
    EXPECT_EQ(TakeCalls(), "") << "the old signals don't count any more";
}

TEST_F(FlowTest, ForcedChangeWritesItsKeyOverARequestMadeWhileItRan) {
    // The request for Playing is made inside ForceChange. That call writes its own key, Ready,
    // afterwards, so the request stays open but points to Ready.
    batter.onEnter = [&] { flow.RequestChange(Step::Playing); };
    flow.ForceChange(Step::Ready);
    EXPECT_TRUE(flow.HasRequest());
    EXPECT_EQ(flow.NextStateNo(), Step::Ready) << "so the step is entered twice";
}

TEST_F(FlowTest, KeyWithoutStepIsLeftOnlyByForce) {
    TakeCalls();
    // The actors leave, yet there is nothing to enter, so the current key and component remain
    // those of Ready.
    flow.ForceChange(Step::Nowhere);
    EXPECT_EQ(TakeCalls(), "-batter -pitcher end Ready ");
    EXPECT_EQ(flow.CurrentStateNo(), Step::Ready);
    EXPECT_EQ(flow.GetStateComponent<FlowActor>(), &batter);
}

TEST_F(FlowTest, OneActorsErrorDoesNotKeepTheOthersOut) {
    TakeCalls();
    batter.onEnter = [] { throw std::runtime_error("no bat"); };
    flow.ForceChange(Step::Ready);
    EXPECT_EQ(TakeCalls(), "-batter -pitcher end Ready +batter +pitcher begin Ready ");
    EXPECT_EQ(TakeErrors(), "/batter (FlowActor), OnEnter: no bat\n");
}
