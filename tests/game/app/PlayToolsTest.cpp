/*
 * Checks the helpers that play scenes lean on: the controller base, the watch for a silent server,
 * routines that outlive a scene, the countdown and the reading of flicks. Time moves only through
 * Frames and Seconds, so limits can be tested closely from both sides. Hooks that show notices or
 * drop requests are replaced by lambdas that keep what they were given.
 */
#include "engine/data/Date.h"
#include "game/app/Application_FreezeChecker.h"
#include "game/app/CoroutineCommon.h"
#include "game/app/CountDownTimer.h"
#include "game/app/FlickDirection.h"
#include "game/app/GameControllerBase.h"
#include "game/app/NetCalls.h"
#include "game/app/OverlayCalls.h"
#include "game/app/SceneManager.h"
#include "tests/game/HostTest.h"

using namespace game;

namespace {

class PlayController : public GameControllerBase<PlayController> {
public:
    bool started = false;

protected:
    void OnStart() override { started = true; }
};
COMPONENT(PlayController)

class PlayToolsTest : public HostTest {};

}  // namespace

TEST_F(PlayToolsTest, ControllerFindsTheControlsOfItsScene) {
    auto& alone = World::Create("controller").Add<PlayController>();
    Frames(1);
    EXPECT_TRUE(alone.started);
    EXPECT_FALSE(alone.GuiLayer);
    int acted = 0;
    // A negative delay is not run on the spot but in the next frame, whereas App::SetTimeout drops
    // such a callback.
    alone.SetTimeout([&] { ++acted; }, -5);
    EXPECT_EQ(acted, 0);
    Frames(1);
    EXPECT_EQ(acted, 1);

    // Created only now, because the controller above had to start in a scene without this node.
    Node& named = World::Create("GuiLayer");
    EXPECT_EQ(FindGuiLayer(), &named);
}

TEST_F(PlayToolsTest, SilentServerEndsThePlayAfterTenSeconds) {
    // Static because the hooks' lambdas capture nothing; the counter is therefore reset by hand.
    static int dropped;
    static std::function<void(int)> close;
    dropped = 0;
    const auto remove = std::exchange(NetCalls::RemoveRequest, [] { ++dropped; });
    const auto show =
        std::exchange(OverlayCalls::ShowInformation,
                      [](const std::string&, const std::string&, std::function<void(int)> onClose,
                         bool) { close = std::move(onClose); });
    SceneManager::LoadRootScene();
    Frames(4);
    int acted = 0;
    // The Ref turns empty when the checker is destroyed, which the test uses to see that it
    // removes itself.
    const Ref<Application_FreezeChecker> checker =
        &Application_FreezeChecker::Init([&] { ++acted; });
    const auto isShown = std::exchange(OverlayCalls::IsInformationShown, [] { return true; });
    Seconds(20);  // a notice waits for the player, not for the server
    OverlayCalls::IsInformationShown = isShown;
    // The 20 seconds under the notice do not count. 9.9 s of silence stay below the limit, and
    // another 0.5 s pass the 10.
    Seconds(9.9f);
    EXPECT_EQ(acted + dropped, 0);
    Seconds(0.5f);
    EXPECT_EQ(acted, 1);
    EXPECT_EQ(dropped, 1);
    EXPECT_FALSE(checker);
    // The action given to Init takes the place of the notice, so nothing was shown.
    EXPECT_FALSE(close);

    // Without an action the checker shows a notice, and closing that ends the visit on the news
    // page.
    Application_FreezeChecker::Init();
    Seconds(10.5f);
    ASSERT_TRUE(close);
    TakeCalls();
    // Empties the static before the callback runs, so nothing of it is held afterwards.
    std::exchange(close, nullptr)(0);
    Seconds(2);
    EXPECT_EQ(TakeCalls(), "closeGameViewComplete({\"url\":\"/news/top\"}, 0)\n");
    NetCalls::RemoveRequest = remove;
    OverlayCalls::ShowInformation = show;
}

TEST_F(PlayToolsTest, CommonRoutinesOutliveTheScene) {
    int acted = 0;
    CoroutineCommon::CallWaitForSeconds(0.2f, [&] { ++acted; });
    // The scene changes before the 0.2 s are over; the routine must not go with it.
    World::Load("Empty");
    Seconds(0.3f);
    EXPECT_EQ(acted, 1);
}

TEST_F(PlayToolsTest, TimerCallsOnceWhenTheTimeIsUp) {
    auto& timer = World::Create("timer").Add<CountDownTimer>();
    int ups = 0;
    timer.SetOnTimeUppedCallback([&] { ++ups; });
    timer.SetTimeLimit(Date::Now() + 100);
    Frames(2);
    EXPECT_EQ(ups, 0);
    EXPECT_NEAR(static_cast<double>(timer.GetRemainingTime()), 100, 1);
    // The limit already lies two seconds back, so the callback is due at once; the further frames
    // may not repeat it.
    timer.SetTimeLimit(Date::Now() - 2);
    Frames(3);
    EXPECT_EQ(ups, 1);
}

TEST(FlickDirectionTest, GapsLieBetweenTheDirections) {
    using enum FlickDirection::Type;
    // A direction reaches 30 degrees to either side of its axis: 30 is still R, 45 lies in a gap
    // and 60 starts U. 211 is one degree past L, and 359 wraps round to R.
    const std::pair<float, FlickDirection::Type> cases[] = {
        {0, R}, {30, R}, {45, None}, {60, U}, {120, U}, {180, L}, {211, None}, {270, D}, {359, R}};
    for (const auto& [angle, type] : cases) {
        EXPECT_EQ(FlickDirection::judgeByAngle(angle), type) << angle;
    }
    // Lower case letters are not taken for directions.
    EXPECT_EQ(FlickDirection::judgeByChar('l'), None);
}
