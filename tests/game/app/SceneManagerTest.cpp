/*
 * Drives a real SceneManager through changes between small scenes that the fixture writes as
 * files, so leaving, loading and entering run as in the game. A test asks for a change, lets a
 * number of frames pass and compares two records: s_calls, which TestScene and the replaced hooks
 * write, and the calls to the host, which TakeCalls hands out. Taking a record empties it, so an
 * expectation covers just what happened since the one before. The overlay, sound and clock hooks
 * are global; tests that replace them put them back before the next test runs.
 */
#include "game/app/SceneManager.h"

#include <atomic>

#include "engine/data/Date.h"
#include "engine/files/WebRequest.h"
#include "game/app/ApplicationManager.h"
#include "game/app/GameData.h"
#include "game/app/OverlayCalls.h"
#include "game/app/SceneType.h"
#include "game/app/SoundCalls.h"
#include "tests/TestServer.h"
#include "tests/game/HostTest.h"

using namespace game;

namespace {

// Global because the scenes are built by the loader and many hooks are lambdas without captures,
// so neither could be handed a record of the test's own.
std::string s_calls;

// Its behaviour is steered by static members, since an instance comes into being during the load
// and is entered before a test could reach it. A test therefore sets them before it asks for the
// change.
class TestScene : public SceneBase {
public:
    void onEnterScene() override {
        s_calls += "enter " + Owner().Name() + " ";
        // The hook runs before the report, so a hook that throws also keeps the scene from
        // reporting ready.
        if (onEnter) onEnter();
        // "shown" is written by the callback, once the cover is off, not when the scene reports.
        // With ready false the change stays open until somebody calls notifyEndPrepareScene on the
        // manager.
        if (ready) notifyEndPrepareScene([] { s_calls += "shown "; });
    }
    void onLeaveScene() override {
        s_calls += "leave " + Owner().Name() + " ";
        if (onLeave) onLeave();
    }

    bool GrowsOld() const override { return old; }

    static Routine Fail() {
        // The wait puts the throw into a later frame, when the routine is resumed, and not into
        // the call that starts it.
        co_await NextFrame();
        throw std::runtime_error("a key is missing");
    }

    static inline bool ready = true;
    static inline bool old = false;
    static inline std::function<void()> onEnter, onLeave;
};
COMPONENT(TestScene)

/// An overlay whose covers end when a test says so.
struct Cover {
    // What the manager wants called when the screen is covered; empty while no cover is under way.
    // A test calls it to let the change go on.
    static inline OverlayCalls::Callback end;
    static inline bool covered = false;

    Cover() {
        OverlayCalls::IsFrontFadeIn = [] { return covered; };
        OverlayCalls::FrontScreenFadeIn = [](ScreenAnimation::Type, OverlayCalls::Callback done) {
            // The first call marks the screen as covered at once but keeps its callback back; a
            // call while it is covered finishes on the spot. IsFrontFadeIn thus says true from the
            // start of a cover, not from its end.
            if (std::exchange(covered, true))
                done();
            else
                end = std::move(done);
        };
        // Uncovering ends within the call, and it may come without a callback.
        OverlayCalls::FrontScreenFadeOut = [](OverlayCalls::Callback done) {
            covered = false;
            if (done) done();
        };
    }
    // Dropping the callback matters as well: it is static and would otherwise outlive the manager
    // that handed it over.
    ~Cover() {
        OverlayCalls::IsFrontFadeIn = before.isIn;
        OverlayCalls::FrontScreenFadeIn = before.fadeIn;
        OverlayCalls::FrontScreenFadeOut = before.fadeOut;
        covered = false;
        end = nullptr;
    }

    // The initialisers of members run before the body of the constructor, so this holds the hooks
    // as they were before Cover replaced them.
    struct {
        decltype(OverlayCalls::IsFrontFadeIn) isIn = OverlayCalls::IsFrontFadeIn;
        decltype(OverlayCalls::FrontScreenFadeIn) fadeIn = OverlayCalls::FrontScreenFadeIn;
        decltype(OverlayCalls::FrontScreenFadeOut) fadeOut = OverlayCalls::FrontScreenFadeOut;
    } before;
};

class SceneManagerTest : public HostTest {
protected:
    SceneManagerTest() {
        // Static members keep what the last test set, so they go back to their defaults here.
        TestScene::ready = true;
        TestScene::old = false;
        TestScene::onEnter = TestScene::onLeave = nullptr;
        // Old screens that nobody builds any more: no code of theirs can run in these changes.
        for (const char* scene : {"Gacha", "VSBatting", "LoginBatting"}) {
            // The root bears the name of its scene, which is how "enter Gacha" gets into the
            // record, and the tag by which tests look it up.
            WriteFile(fmt::format("scenes/{}.xml", scene),
                      fmt::format("<scene><node name=\"{}\" tag=\"SceneRoot\"><TestScene/></node>"
                                  "</scene>",
                                  scene));
        }
        WriteFile("scenes/Empty.xml", "<scene/>");
        // The scene that is active after the view has been closed towards the web.
        WriteFile("scenes/Root.xml", "<scene/>");
        Resources::SetFolder(Folder());
        Resources::DestroyUnused();  // the templates of tests before this one
        Node& resident = World::Create("resident");
        // The changes under test load scenes, and without this the first load would take the
        // manager away with the old nodes.
        World::KeepAcrossLoads(resident);
        manager = &resident.Add<SceneManager>();
        resident.Add<ApplicationManager>();
        World::Create("CommonRoot");
        // One frame lets the new components begin. What they told the host or the record meanwhile
        // is thrown away, so a test starts with both empty.
        Frames(1);
        TakeCalls();
        s_calls.clear();
    }
    // The folder is a global setting, and later tests read the game's own content.
    ~SceneManagerTest() override { Resources::SetFolder("content"); }

    std::string Taken() { return std::exchange(s_calls, {}); }
    // An unforced change with a fade. Eight frames see it through if the cover ends by itself:
    // ChangeLeavesLoadsEntersAndTellsTheHost finds the new scene entered with the seventh. Under a
    // Cover it stops at the fade until the test calls Cover::end.
    void Go(SceneType type) {
        manager->changeSceneToGame(type, false, ScreenAnimation::Type::BLACK_FADE);
        Frames(8);
    }

    Ref<SceneManager> manager;
};

}  // namespace

// Entering anew needs several things together: a scene that grows old, hours gone by, nothing
// lying over it for a while, and a server that answers. The test adds them one at a time and
// expects silence until the last is there.
TEST_F(SceneManagerTest, AfterANightAnOldSceneIsEnteredAnewOnceNothingLiesOverIt) {
    static bool busy;
    busy = false;
    // The file doesn't exist yet, so requests fail until it is written below. The question mark
    // turns whatever is appended to the address into a query, which leaves the file's name as it
    // is.
    answers["getBaseUrl"] = "file://" + (Folder() / "server").string() + "?";
    WebRequest::SetPatience(5000);
    const auto before = std::exchange(OverlayCalls::IsSceneBusy, [] { return busy; });
    Go(SceneType::VSBatting);
    Taken();
    // A single frame that lasts eight hours, followed by sixty ordinary ones in which the manager
    // could act.
    world.Frame(8 * 3600);
    Frames(60);
    EXPECT_EQ(Taken(), "") << "this one doesn't grow old";

    Go(SceneType::LoginBatting);
    Taken();
    TestScene::old = true;
    world.Frame(60);
    Frames(60);
    EXPECT_EQ(Taken(), "") << "a minute isn't long";

    // The hours pass while something lies over the scene. Then come two free stretches of 20
    // frames, parted by one busy frame, and neither may bring the scene in anew.
    busy = true;
    world.Frame(8 * 3600);
    Frames(60);
    busy = false;
    Frames(20);
    busy = true;
    Frames(1);
    busy = false;
    Frames(20);
    EXPECT_EQ(Taken(), "") << "one question after the other";
    Frames(60);
    EXPECT_EQ(Taken(), "") << "the server can't be reached yet";
    // Now a request succeeds. The manager has to try again by itself, and twelve seconds must be
    // enough for that.
    WriteFile("server", "");
    Seconds(12);
    EXPECT_EQ(Taken(), "leave LoginBatting enter LoginBatting shown ");

    busy = true;
    world.Frame(8 * 3600);
    Frames(1);
    // Called after the long frame, this makes the scene count as fresh, so the eight hours are
    // forgotten when the screen is free again.
    manager->KeepScene();  // it has asked the server itself
    busy = false;
    Seconds(12);
    EXPECT_EQ(Taken(), "");
    OverlayCalls::IsSceneBusy = before;
    WebRequest::SetPatience(0);
}

// An answer from a server that is down or from a proxy before it (503, 502) must not cost the
// player the scene he still has, as the new one couldn't get its data. A 404 does come from a
// working server and counts as reachable.
TEST_F(SceneManagerTest, AnOldSceneStaysWhileTheServerServesNobody) {
    // Atomic because the handler reads it on the server's thread while the test changes it. It is
    // declared before the server, so it outlives the handler that refers to it.
    std::atomic status = 503;
    TestServer web;
    web.server.Get("/ajax/.*", [&](const auto&, auto& answer) { answer.status = status; });
    web.server.Get("/", [&](const auto&, auto& answer) { answer.status = 502; });  // a proxy
    answers["getBaseUrl"] = web.Start() + "/";
    WebRequest::SetPatience(5000);
    TestScene::old = true;
    Go(SceneType::LoginBatting);
    Taken();
    world.Frame(8 * 3600);
    // Twelve seconds are enough for a new attempt further down, so this span has room for more
    // than one refusal.
    Seconds(25);
    EXPECT_EQ(Taken(), "");
    status = 404;  // it needn't have a page there
    Seconds(12);
    EXPECT_EQ(Taken(), "leave LoginBatting enter LoginBatting shown ");
    WebRequest::SetPatience(0);
}

// KeepScene tells the manager when the contents run out. If the server names the same past time
// again after the scene is entered anew, the manager must not enter it over and over without
// pause; the longer ago that time is, the fewer attempts are expected.
TEST_F(SceneManagerTest, ASceneIsEnteredAnewWhenWhatItShowsHasRunOut) {
    constexpr int64_t Start = 1'744'772'400;
    WriteFile("server", "");
    answers["getBaseUrl"] = "file://" + (Folder() / "server").string() + "?";
    WebRequest::SetPatience(5000);
    // The date follows the game's running time, so the frames of the test carry it past the end:
    // with end 100 the contents run out a third of the way through the 300 seconds, with 400 they
    // outlast them.
    Date::SetClock([] { return Start + static_cast<int64_t>(Time::RealNow()); });
    TestScene::old = true;
    struct {
        int64_t end;  // as the server tells it each time, in seconds from now
        int entered;  // in the five minutes after that
    } const cases[] = {
        {100, 4},  // then the server may be behind
        {-3, 4},
        {-200, 1},  // it is asked ever less often
        {400, 0},
    };
    for (const auto& c : cases) {
        // The hook of the round before refers to variables of that round, which are gone, so it
        // must be dropped before Go enters a scene. It also keeps that entry out of the count.
        TestScene::onEnter = nullptr;
        Go(SceneType::LoginBatting);
        int entered = 0;
        const int64_t end = Date::Now() + c.end;
        // Names the same end on each entry, as a server would that hasn't moved on.
        TestScene::onEnter = [&] {
            ++entered;
            manager->KeepScene(end);
        };
        manager->KeepScene(end);
        // Holds for the ends in the past too: right after being told, the scene doesn't count as
        // over.
        EXPECT_FALSE(manager->IsSceneOver()) << c.end;
        Seconds(300);
        EXPECT_EQ(entered, c.entered) << c.end;
    }
    TestScene::onEnter = nullptr;
    Date::SetClock(nullptr);
    WebRequest::SetPatience(0);
}

// Without a change under way the report does nothing but run its callback: the host isn't told a
// second time that the view is open.
TEST_F(SceneManagerTest, ASceneThatCanBeSeenReportsReadyInVain) {
    Go(SceneType::VSBatting);
    Taken();
    TakeCalls();
    manager->notifyEndPrepareScene([] { s_calls += "called "; });
    EXPECT_EQ(Taken(), "called ");
    EXPECT_EQ(TakeCalls(), "");
    EXPECT_EQ(manager->CurSceneType(), SceneType::VSBatting);
}

TEST_F(SceneManagerTest, ChangeLeavesLoadsEntersAndTellsTheHost) {
    Go(SceneType::VSBatting);
    EXPECT_EQ(Taken(), "enter VSBatting shown ");
    EXPECT_EQ(TakeCalls(), "openGameViewComplete(VSBatting)\n");
    EXPECT_EQ(manager->CurSceneType(), SceneType::VSBatting);

    manager->changeSceneToGame(SceneType::LoginBatting, false, ScreenAnimation::Type::NONE);
    // Type NONE has no fade, so the old scene is left within these frames, while the new one is
    // entered with the seventh.
    Frames(6);
    EXPECT_EQ(Taken(), "leave VSBatting ") << "the new scene has five frames to begin";
    Frames(1);
    EXPECT_EQ(Taken(), "enter LoginBatting shown ");
    EXPECT_EQ(manager->PrevSceneType(), SceneType::VSBatting);
    EXPECT_FALSE(manager->IsSceneChanging());
}

TEST_F(SceneManagerTest, CoverThatStaysForLongHasASign) {
    // The Hold that is returned runs its function when it is let go, so the record shows both when
    // the sign appears and when it goes.
    const auto hold = std::exchange(OverlayCalls::HoldConnecting, [] {
        s_calls += "sign ";
        return Hold([] { s_calls += "no sign "; });
    });
    TestScene::ready = false;
    Go(SceneType::Gacha);
    EXPECT_EQ(Taken(), "enter Gacha ");
    Seconds(2);
    EXPECT_EQ(Taken(), "sign ");
    // The test reports in the scene's place and without a callback, which is why no "shown" turns
    // up.
    manager->notifyEndPrepareScene(nullptr);
    Seconds(2);
    EXPECT_EQ(Taken(), "no sign ");
    OverlayCalls::HoldConnecting = hold;
}

TEST_F(SceneManagerTest, NothingIsLeftOfASceneThatIsEnteredAgain) {
    Go(SceneType::VSBatting);
    // A Ref turns false when its node is destroyed, so this shows that the second visit didn't
    // reuse the first one's node.
    const Ref<Node> first = World::FindTag("SceneRoot");
    Go(SceneType::VSBatting);
    EXPECT_FALSE(first);
    EXPECT_EQ(Taken(), "enter VSBatting shown leave VSBatting enter VSBatting shown ");
}

// The host names a scene and a situation, and the request depends on both: MATCHUP_STAGE_SELECT
// leads to MATCHUP_2016 from MatchupWorld but to the stage selection from Batting. A situation may
// also be the number of a scene, with blanks around it. Unknown names, other letter case and
// numbers out of range give Undefined, not a failure.
TEST_F(SceneManagerTest, SituationsLeadToScenes) {
    // The number just past the last scene, the smallest one that must be refused.
    const std::string noScene = std::to_string(static_cast<int>(SceneType::MAX));
    struct {
        const char *scene, *situation, *url;
        SceneType type;
        bool challenge;
    } const cases[] = {
        {"MatchupWorld", "MATCHUP_CHALLENGE_2016", "", SceneType::MATCHUP_2016, true},
        {"Dugout2016", "MATCHUP_CHALLENGE_2016", "", SceneType::MATCHUP_2016, false},
        {"MatchupWorld", "MATCHUP_STAGE_SELECT", "", SceneType::MATCHUP_2016, false},
        {"Batting", "MATCHUP_STAGE_SELECT", "", SceneType::MATCHUP_STAGE_SELECT, false},
        {"nonsense", " 60 ", "", SceneType::PENNANT_2016, false},
        {"nonsense", "pennant_2016", "", SceneType::Undefined, false},
        {"nonsense", noScene.c_str(), "", SceneType::Undefined, false},
        {"nonsense", "-1", "", SceneType::Undefined, false},
        {"Gacha", "Gacha", "news", SceneType::Undefined, false},
    };
    for (const auto& c : cases) {
        // CreateFromAppResult sets this global as a side effect, so it is cleared before each
        // case.
        GameData::IsDailychallenge = false;
        const auto request = SceneManager::CreateFromAppResult(c.scene, c.situation, c.url);
        ASSERT_TRUE(request) << c.situation;
        EXPECT_EQ(request->sceneType, c.type) << c.situation;
        EXPECT_EQ(GameData::IsDailychallenge, c.challenge) << c.situation;
        EXPECT_EQ(request->url, c.url);
        EXPECT_EQ(request->requestType == SceneManager::ChangeSceneArg::Type::TO_WEB, *c.url != 0);
    }
    GameData::IsDailychallenge = false;
    // With neither a situation nor an address there is nothing to go to, and no request comes
    // back.
    EXPECT_FALSE(SceneManager::CreateFromAppResult("Gacha", "", ""));
}

TEST_F(SceneManagerTest, RunningChangeGivesWayOnlyToTheWeb) {
    // The scene never reports ready, so the first change is still running when the others are
    // asked for.
    TestScene::ready = false;
    Go(SceneType::VSBatting);
    manager->changeSceneToGame(SceneType::LoginBatting, false, ScreenAnimation::Type::BLACK_FADE);
    Frames(8);
    EXPECT_EQ(Taken(), "enter VSBatting ");
    // The second argument forces the change. Unforced, the same request was dropped above and
    // isn't made up for later.
    manager->changeSceneToGame(SceneType::LoginBatting, true, ScreenAnimation::Type::BLACK_FADE);
    Frames(8);
    EXPECT_EQ(Taken(), "leave VSBatting enter LoginBatting ");
    // The way to the web needs no force to end a running change.
    manager->changeSceneToWeb("news", false, ScreenAnimation::Type::BLACK_FADE);
    Frames(3);
    EXPECT_EQ(TakeCalls(), "closeGameViewComplete({\"url\":\"news\"}, 0)\n");
    EXPECT_EQ(World::ActiveScene(), "Root");
}

TEST_F(SceneManagerTest, ErrorCloseEndsARunningChange) {
    TestScene::ready = false;
    Go(SceneType::VSBatting);
    manager->requestCloseOnError();
    Frames(1);
    EXPECT_EQ(TakeCalls(), "closeGameViewComplete({\"error\":\"true\"}, 0)\n");
    EXPECT_FALSE(manager->IsSceneChanging());
}

TEST_F(SceneManagerTest, SceneWithoutAFileIsReportedAndReturnsToTheHost) {
    // The fixture writes no file of this name.
    Go(SceneType::MissionBatting);
    EXPECT_EQ(TakeErrors(), "there is no scene MissionBatting\n");
    Frames(2);
    EXPECT_EQ(TakeCalls(), "closeGameViewComplete({\"error\":\"true\"}, 0)\n");
}

TEST_F(SceneManagerTest, OnlyTheNewestRequestHasATurningPoint) {
    const Cover cover;
    Go(SceneType::VSBatting);
    // The callback is taken out before it is called, so a new cover asked for during the call
    // would find the place empty.
    std::exchange(Cover::end, nullptr)();
    Frames(8);
    Taken();
    Go(SceneType::LoginBatting);
    const auto older = std::exchange(Cover::end, nullptr);
    // The screen already counts as covered, so the fade of this request ends at once and it
    // overtakes the one before, whose callback is still held in older.
    manager->changeSceneToWeb("news", false, ScreenAnimation::Type::BLACK_FADE);
    Frames(3);
    EXPECT_EQ(Taken(), "leave VSBatting ");
    TakeCalls();
    // The overtaken cover ends late. Its callback must neither load LoginBatting nor tell the host
    // anything.
    older();
    Frames(8);
    EXPECT_EQ(Taken() + TakeCalls(), "");
}

TEST_F(SceneManagerTest, CoverThatTheSceneTakesAwayComesBack) {
    const Cover cover;
    manager->changeSceneToGame(SceneType::VSBatting, false, ScreenAnimation::Type::BLACK_FADE);
    Frames(1);
    // The callback is thrown away and the cover removed, as when a scene clears the overlay for
    // itself. The manager must notice that the screen is open and ask for a new cover, or the
    // change would wait for ever.
    Cover::end = nullptr;
    OverlayCalls::FrontScreenFadeOut(nullptr);
    Frames(1);
    ASSERT_TRUE(Cover::end);
    Cover::end();
    Frames(8);
    EXPECT_EQ(Taken(), "enter VSBatting shown ");
}

TEST_F(SceneManagerTest, LeavingSceneThatReportsReadyDoesNotEndTheNewChange) {
    const Cover cover;
    manager->changeSceneToGame(SceneType::VSBatting, false, ScreenAnimation::Type::BLACK_FADE);
    Frames(1);
    // One report comes while the cover is still closing, the next when the load has begun but the
    // new scene hasn't been entered. Neither may count as the new scene's own report.
    manager->notifyEndPrepareScene(nullptr);
    Cover::end();  // its successor loads
    manager->notifyEndPrepareScene(nullptr);
    EXPECT_TRUE(manager->IsSceneChanging());
    EXPECT_EQ(TakeCalls(), "");
    Frames(8);
    EXPECT_EQ(Taken(), "enter VSBatting shown ");
}

TEST_F(SceneManagerTest, ASceneThatIsLeftWhileItIsUncoveredHearsNoMoreOfIt) {
    const Cover cover;
    static OverlayCalls::Callback uncovered;
    // Keeps back the end of the uncovering so that the test can place it after the scene has been
    // left. Cover's destructor puts back the hook from before both replacements.
    OverlayCalls::FrontScreenFadeOut = [](OverlayCalls::Callback done) {
        uncovered = std::move(done);
    };
    // What happens between the start and the end of the uncovering: nothing, the host closing the
    // view, or a change to another scene. The scene hears "shown" in the first case alone.
    const std::function<void()> ends[] = {
        [] {},
        [&] { manager->loadWeb(""); },
        [&] {
            manager->changeSceneToGame(SceneType::LoginBatting, false, ScreenAnimation::Type::NONE);
            Frames(1);
        },
    };
    std::string heard;
    for (const auto& end : ends) {
        manager->changeSceneToGame(SceneType::VSBatting, false, ScreenAnimation::Type::NONE);
        Frames(8);
        end();
        Taken();
        std::exchange(uncovered, nullptr)();
        heard += Taken() + "| ";
        Frames(8);
    }
    EXPECT_EQ(heard, "shown | | | ");
}

TEST_F(SceneManagerTest, ResidentSceneReturnsAsItWas) {
    Go(SceneType::VSBatting);
    const Ref<Node> map = World::FindTag("SceneRoot");
    // The scene decides while it is being left: it asks to be kept on the way to LoginBatting, and
    // the other branch gives that up again, so the node is gone after the change to Gacha.
    TestScene::onLeave = [&] {
        if (manager->NextSceneType() == SceneType::LoginBatting) {
            manager->AddResidentScene(SceneType::VSBatting, map->Get<SceneBase>());
        } else if (manager->PrevSceneType() == SceneType::VSBatting) {
            manager->SetRemoveRedidentScene(SceneType::VSBatting);
        }
    };
    Go(SceneType::LoginBatting);
    ASSERT_TRUE(map);
    // While another scene is shown the kept node exists but is switched off.
    EXPECT_FALSE(map->Active());
    Taken();
    Go(SceneType::VSBatting);
    EXPECT_EQ(Taken(), "leave LoginBatting enter VSBatting shown ");
    EXPECT_EQ(World::FindTag("SceneRoot"), map);
    // Coming back enters the kept node and loads no file, so sceneType and the scene that is shown
    // part ways here.
    EXPECT_EQ(manager->sceneType(), SceneType::LoginBatting) << "the last file that was loaded";
    Go(SceneType::Gacha);
    EXPECT_FALSE(map);
}

TEST_F(SceneManagerTest, HostsCloseHidesAResidentScene) {
    Go(SceneType::VSBatting);
    const Ref<Node> map = World::FindTag("SceneRoot");
    manager->AddResidentScene(SceneType::VSBatting, map->Get<SceneBase>());
    manager->loadWeb("");
    Frames(2);
    EXPECT_FALSE(World::FindTag("SceneRoot")) << "or the next visit would enter it";
    EXPECT_EQ(TakeCalls(),
              "openGameViewComplete(VSBatting)\n"
              "closeGameViewComplete({\"url\":\"\"}, 0)\n");
    // A new visit throws away what was kept in the last one.
    manager->OpenGameView("");
    Frames(1);
    EXPECT_FALSE(map) << "it shows how things stood in the visit before";
    TakeErrors();
}

TEST_F(SceneManagerTest, OnlyTheNewestPreloadCounts) {
    SceneBase::ReplyCallback onReply[2];
    SceneBase::ErrorCallback onError[2];
    for (int i = 0; i < 2; ++i) {
        // Both requests stay open, so the test can answer them in the order it likes.
        SceneBase::Preload([&](auto reply, auto error) {
            onReply[i] = std::move(reply);
            onError[i] = std::move(error);
        });
    }
    TestScene::ready = false;
    Go(SceneType::VSBatting);
    const Ref<TestScene> scene = World::FindType<TestScene>();
    std::string started;
    const auto start = [&](std::string& reply) { started += reply; };
    scene->StartRoutine(scene->AwaitPreload(start));
    std::string reply = "old";
    // The reply and the error of the overtaken request both arrive, and neither may wake the
    // routine or close the view.
    onReply[0](reply);
    onError[0](0, "");
    Frames(2);
    EXPECT_EQ(started, "");
    reply = "new";
    onReply[1](reply);
    Frames(2);
    EXPECT_EQ(started, "new");
    // Using the reply clears the flag, so the next AwaitPreload waits for a new one and doesn't
    // take the old.
    EXPECT_FALSE(SceneBase::preloadDBRequestEnd);

    scene->StartRoutine(scene->AwaitPreload(start));
    // This request fails at once while the routine waits. The routine's function isn't called
    // again, and the view is closed with an empty address.
    SceneBase::Preload([](auto, auto error) { error(1, "server down"); });
    Frames(5);
    EXPECT_EQ(started, "new");
    EXPECT_EQ(TakeCalls(), "closeGameViewComplete({\"url\":\"\"}, 0)\n") << "to the news page";
}

TEST_F(SceneManagerTest, SceneThatFailsToPrepareItselfEndsTheVisit) {
    const auto fail = [] { throw std::runtime_error("a key is missing"); };
    // Each name is the start of the message that is expected when the exception comes from there:
    // straight out of the hook, or out of a routine that the scene started.
    const std::pair<const char*, std::function<void()>> cases[] = {
        {"onEnterScene", fail},
        {"a routine",
         [&] {
             const Ref<TestScene> scene = World::FindType<TestScene>();
             // Answers within the call, so the preload is complete before AwaitPreload looks for
             // it.
             SceneBase::Preload([](auto onReply, auto) {
                 std::string reply;
                 onReply(reply);
             });
             scene->StartRoutine(scene->AwaitPreload([fail](std::string&) { fail(); }));
         }},
    };
    // The scene must not have reported ready: in a scene that can be seen a failing routine leads
    // to a notice instead, as the next test shows.
    TestScene::ready = false;
    for (const auto& [place, onEnter] : cases) {
        TestScene::onEnter = onEnter;
        Go(SceneType::Gacha);
        Frames(10);
        EXPECT_EQ(TakeCalls(), "closeGameViewComplete({\"error\":\"true\"}, 0)\n") << place;
        EXPECT_NE(TakeErrors().find(std::string(place) + ": a key is missing"), std::string::npos);
    }
}

TEST_F(SceneManagerTest, FailedRoutineOfAReadySceneIsTold) {
    static int told;
    told = 0;
    const auto show = std::exchange(
        OverlayCalls::ShowInformation,
        [](const std::string&, const std::string&, std::function<void(int)> onClose, bool) {
            ++told;
            // Closes the notice at once, as a player would who taps it away.
            onClose(0);
        });
    Go(SceneType::Gacha);
    const Ref<TestScene> scene = World::FindType<TestScene>();
    scene->StartRoutine(TestScene::Fail());
    Frames(5);
    OverlayCalls::ShowInformation = show;
    EXPECT_EQ(told, 1);
    EXPECT_EQ(TakeCalls(), "openGameViewComplete(Gacha)\n") << "the visit goes on";
    EXPECT_NE(TakeErrors(), "");
}

TEST_F(SceneManagerTest, MusicPlaysOnOnlyBetweenSomeScenes) {
    static int stops;
    const auto stopAll = std::exchange(SoundCalls::StopAll, [] { ++stops; });
    stops = 0;
    // The first two changes stop the sounds once between them, and the change back together with
    // the closing once more.
    Go(SceneType::Gacha);
    Go(SceneType::LoginBatting);
    EXPECT_EQ(stops, 1);
    Go(SceneType::Gacha);
    manager->changeScene({.requestType = SceneManager::ChangeSceneArg::Type::CLOSE_GAME});
    Frames(1);
    EXPECT_EQ(stops, 2);
    SoundCalls::StopAll = stopAll;
}
