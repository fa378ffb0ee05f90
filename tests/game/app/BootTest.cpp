/*
 * Opens the game view with JSON documents, sent through HostBridge as the host sends them, and
 * checks what reaches the host, the player and the subsystems. A visit goes through the loading
 * scene first, while the scene it asked for waits in SceneManager. Tests advance frames by hand
 * and then compare the recorded host calls. Hooks such as those in NetCalls and OverlayCalls are
 * global, so tests that replace them put them back at the end.
 */
#include "game/app/App.h"
#include "game/app/GameData.h"
#include "game/app/NetCalls.h"
#include "game/app/OverlayCalls.h"
#include "game/app/RaidEntry.h"
#include "game/app/SceneManager.h"
#include "game/app/SceneType.h"
#include "game/ui/GUIOverlayManager.h"
#include "game/ui/dialogs/InfomationDialog.h"
#include "tests/game/HostTest.h"

using namespace game;

namespace {

/// The game view as players get it, opened by the host.
class BootTest : public HostTest {
protected:
    BootTest() {
        AnswerRequests();
        SceneManager::LoadRootScene();
        Frames(4);
        // Drops the ready message and the notes of earlier tests, so that comparisons see the
        // visit alone.
        TakeCalls();
        s_calls.clear();
    }

    void Open(const std::string& document) {
        HostBridge::Send("SceneManager", "OpenGameView", document);
    }
    // Scene and situation are pasted between quotes without escaping; param is pasted as it is and
    // has to be a JSON value itself.
    static std::string Document(const std::string& scene, const std::string& situation,
                                const std::string& param = "{}") {
        return R"({"scene":")" + scene + R"(","situation":")" + situation + R"(","param":)" +
               param + "}";
    }

    // Static so that the lambdas put into the hooks can write to it without capturing anything.
    static inline std::string s_calls;
};

// What the host gets when the visit ends in an error and there is no page to name.
const char* const Closed = "closeGameViewComplete({\"error\":\"true\"}, 0)\n";

}  // namespace

TEST_F(BootTest, DownloadOnlyVisitPassesTheLoadingSceneAndReturnsToItsPage) {
    const auto document = Document("AssetBundleLoading", "AssetBundleLoading",
                                   R"({"assetBundleVersion":3,"afterBackURL":"/menu"})");
    // The second round shows that a finished visit leaves nothing behind that would block the same
    // one, such as a stopped clock.
    for (int visit = 0; visit < 2; ++visit) {
        Open(document);
        Seconds(2);
        EXPECT_EQ(TakeCalls(),
                  "openGameViewComplete(AssetBundleLoading)\n"
                  "closeGameViewComplete({\"url\":\"/menu\"}, 0)\n");
        EXPECT_EQ(Time::Scale(), 1);
    }
    // This document has no afterBackURL, so the address remembered from the loop has to serve.
    Open(Document("AssetBundleLoading", "AssetBundleLoading"));
    Seconds(2);
    EXPECT_EQ(TakeCalls(),
              "openGameViewComplete(AssetBundleLoading)\n"
              "closeGameViewComplete({\"url\":\"/menu\"}, 0)\n")
        << "the page of the visit before";
}

TEST_F(BootTest, SceneThatTheHostLeftOpenStartsAfresh) {
    for (int visit = 0; visit < 2; ++visit) {
        GameData::IsDailychallenge = true;  // the last visit broke off on the way there
        // Nothing closes the first tutorial, so the second document arrives while its scene is
        // still open.
        Open(Document("tutorial", "TUTORIAL", R"({"teamId":7})"));
        Seconds(2);
        EXPECT_FALSE(GameData::IsDailychallenge);
        EXPECT_NE(TakeCalls().find("openGameViewComplete(Tutorial)\n"), std::string::npos) << visit;
    }
}

TEST_F(BootTest, VisitTakesNothingThatTheOneBeforeHadStillToHandOver) {
    struct {
        const char *scene, *situation;
        // Expected BackAreaID_UseExpItem one frame after opening: 12 for the matchup, -1 for the
        // visit that only downloads.
        int area;  // whose stages open
    } const cases[] = {
        {"MatchupWorld", "MATCHUP_CHALLENGE_2016", 12},
        {"AssetBundleLoading", "AssetBundleLoading", -1},
    };
    for (const auto& c : cases) {
        // Both leftovers are set anew for each case; otherwise the second would start from what
        // the first had cleared.
        GameData::BackAreaID_UseExpItem = 12;
        Raid::RaidEntry::isMatchupEncount = true;
        Open(Document(c.scene, c.situation));
        Frames(1);
        EXPECT_EQ(GameData::BackAreaID_UseExpItem, c.area) << c.scene;
        EXPECT_FALSE(Raid::RaidEntry::isMatchupEncount) << c.scene;
    }
}

TEST_F(BootTest, HostHearsOfTheLastVisitsEndBeforeTheNextOneBegins) {
    // The close that loadWeb asks for is still waiting when the next document arrives, since no
    // frame has run. It has to go out first, and just once: the two seconds after it may not bring
    // another.
    HostBridge::Send("SceneManager", "loadWeb", "/news");
    Open(Document("tutorial", "TUTORIAL", R"({"teamId":7})"));
    Frames(1);
    EXPECT_EQ(TakeCalls(), "closeGameViewComplete({\"url\":\"/news\"}, 0)\n");
    Seconds(2);
    EXPECT_EQ(TakeCalls().find("closeGameViewComplete"), std::string::npos);
}

TEST_F(BootTest, BrokenDocumentIsToldToPlayerAndHost) {
    // In turn: no text, no object, cut off text, a missing scene, a missing situation, a situation
    // in the wrong case, a missing param, a param that is no object, and bundle entries that are
    // incomplete, no objects or null. A list with content is refused as param, while an empty one
    // passes, as EmptyObjectsMayComeAsLists shows.
    const char* const documents[] = {
        "",
        "[1]",
        "{\"scene\":",
        R"({"situation":"Quest","param":{}})",
        R"({"scene":"Batting","param":{}})",
        R"({"scene":"Batting","situation":"quest","param":{}})",
        R"({"scene":"Batting","situation":"Quest"})",
        R"({"scene":"Batting","situation":"Quest","param":7})",
        R"({"scene":"Batting","situation":"Quest","param":[1]})",
        R"({"scene":"Batting","situation":"Quest","param":{"bundles":[{"name":"story"}]}})",
        R"({"scene":"Batting","situation":"Quest","param":{"bundles":["a"]}})",
        R"({"scene":"Batting","situation":"Quest","param":{"bundles":[null]}})",
    };
    for (const char* document : documents) {
        Open(document);
        Seconds(1);
        EXPECT_EQ(TakeCalls(), "openGameViewFailed(Root)\n") << document;
        // The host has heard of the failure by now, but the closing message waits until the player
        // has answered the dialog.
        GUIOverlayManager::I()->GetDialog<InfomationDialog>()->OnClickSelect(nullptr, 0);
        Seconds(1);
        EXPECT_EQ(TakeCalls(), Closed) << document;
        EXPECT_NE(TakeErrors().find("OpenGameView: cannot get "), std::string::npos) << document;
    }
}

TEST_F(BootTest, ParametersReachTheirSubsystemsInOrder) {
    // std::exchange puts in the recording lambda and returns the old hook, which is kept for the
    // end of the test.
    const auto setUserID = std::exchange(NetCalls::SetUserID, [](const JSONElement& param) {
        s_calls += "uid " + param.getValueString("uid") + " ";
    });
    const auto parse =
        std::exchange(NetCalls::ParseCommonData, [](const JSONElement&) { s_calls += "common "; });
    const auto setCookie = std::exchange(
        NetCalls::SetCookie, [](const std::string& cookies) { s_calls += "[" + cookies + "] "; });
    // Cookie b is a number and is written as text; c holds a line break and is left out entirely,
    // so the header text becomes "a=1;b=2;".
    Open(R"({"scene":"Batting_Low","situation":"MATCHUP_CHALLENGE_2016",)"
         R"("param":{"year":2019,"uid":"42"},)"
         R"("cookies":{"a":"1","b":2,"c":"x\r\nSet-Cookie: evil"}})");
    Frames(1);
    // The order matters here: common data first, then the user, then the cookies, although uid and
    // cookies stand in the same document.
    EXPECT_EQ(std::exchange(s_calls, {}), "common uid 42 [a=1;b=2;] ");
    EXPECT_EQ(GameData::Year, 2019);
    // The target follows the situation, not the scene name Batting_Low, and it waits while the
    // loading scene runs.
    const auto& scenes = SceneManager::I();
    EXPECT_EQ(scenes->SceneTypeAfterLoadingAssetBundle, SceneType::MATCHUP_2016);
    EXPECT_EQ(scenes->sceneType(), SceneType::AssetBundleLoading);

    // There is no cookies key this time, so SetCookie is not called and no brackets appear.
    Open(Document("Tutorial", "TUTORIAL", R"({"uid":"42"})"));
    Frames(1);
    EXPECT_EQ(std::exchange(s_calls, {}), "common ") << "a new player has no account yet";
    EXPECT_EQ(scenes->SceneTypeAfterLoadingAssetBundle, SceneType::Tutorial);
    // Expectations that fail do not leave the test, so these lines are reached in that case too.
    NetCalls::SetUserID = setUserID;
    NetCalls::ParseCommonData = parse;
    NetCalls::SetCookie = setCookie;
}

TEST_F(BootTest, EmptyObjectsMayComeAsLists) {
    const auto setCookie = std::exchange(
        NetCalls::SetCookie, [](const std::string& cookies) { s_calls += "[" + cookies + "]"; });
    // A cookies key with an empty list still calls SetCookie, with an empty text, which is noted
    // as "[]".
    Open(R"({"scene":"AssetBundleLoading","situation":"AssetBundleLoading","param":[],)"
         R"("cookies":[]})");
    Frames(1);
    EXPECT_EQ(s_calls, "[]") << "the old ones are gone";
    Seconds(2);
    EXPECT_TRUE(TakeCalls().starts_with("openGameViewComplete(AssetBundleLoading)\n"));
    NetCalls::SetCookie = setCookie;
}

TEST_F(BootTest, CardViewerShowsItsDialogOverTheLoadingScene) {
    // The dialog has to report that it is prepared, as a scene does; here it passes no callback
    // for later.
    OverlayCalls::ShowCardViewer = [](const JSONElement& param) {
        s_calls += "cards " + param.getValueString("cards") + " ";
        SceneManager::I()->notifyEndPrepareScene(nullptr);
    };
    const auto document = Document("CardViewer", "CARD_VIEWER", R"({"cards":"7"})");
    Open(document);
    Seconds(2);
    EXPECT_EQ(std::exchange(s_calls, {}), "cards 7 ");
    EXPECT_EQ(SceneManager::I()->CurSceneType(), SceneType::CARD_VIEWER_DIALOG);
    // The loading scene is reported twice and by its own name, even though the current type is
    // already the card viewer's.
    EXPECT_EQ(TakeCalls(),
              "openGameViewComplete(AssetBundleLoading)\n"
              "openGameViewComplete(AssetBundleLoading)\n");

    // A first pass that was broken off must not show old cards in the next visit.
    Open(document);
    // Two frames start the visit but do not get as far as ShowCardViewer; the empty s_calls at the
    // end confirms it.
    Frames(2);
    App::Close("/menu");
    Frames(2);
    Open(Document("AssetBundleLoading", "AssetBundleLoading"));
    Seconds(2);
    EXPECT_EQ(s_calls, "");
    OverlayCalls::ShowCardViewer = nullptr;
}

TEST_F(BootTest, CardViewerThatIsUncoveredLateLeavesTheNextVisitAlone) {
    // Holds the end of the fade so that the test can decide when it happens. It is static because
    // the hook's lambda captures nothing.
    static OverlayCalls::Callback uncovered;
    const auto fadeOut =
        std::exchange(OverlayCalls::FrontScreenFadeOut,
                      [](OverlayCalls::Callback done) { uncovered = std::move(done); });
    OverlayCalls::ShowCardViewer = [](const JSONElement&) {
        // This callback belongs to the first visit and may not run once another has begun.
        SceneManager::I()->notifyEndPrepareScene([] { s_calls += "closed"; });
    };
    Open(Document("CardViewer", "CARD_VIEWER"));
    Seconds(2);
    // Takes the callback out of the static, so that a fade in the next visit cannot be mistaken
    // for this one.
    const auto late = std::exchange(uncovered, nullptr);
    ASSERT_TRUE(late);
    Open(Document("AssetBundleLoading", "AssetBundleLoading"));
    Frames(1);
    late();
    EXPECT_EQ(s_calls, "");
    OverlayCalls::ShowCardViewer = nullptr;
    OverlayCalls::FrontScreenFadeOut = fadeOut;
}

TEST_F(BootTest, HostsOtherCallsAreAnswered) {
    // Sends one call, runs one frame and returns what the host has heard since the last time,
    // including anything recorded before the call.
    const auto call = [&](const char* name, const char* text) {
        HostBridge::Send("SceneManager", name, text);
        Frames(1);
        return TakeCalls();
    };
    const auto& scenes = SceneManager::I();
    // Without a callback the button does nothing; once one is set, it gets the host's text
    // unchanged.
    EXPECT_EQ(call("PushedBackButton", "{}"), "");
    std::string heard;
    scenes->CallbackOnPushedBackButton = [&](const std::string& json) { heard += json; };
    call("PushedBackButton", "back");
    // The text "now" does not find its way into the closing document, which stays empty.
    EXPECT_EQ(call("CloseGameView", "now"), "closeGameViewComplete({}, 0)\n");
    scenes->ShowWebView_FromJson("page", [&] { heard += " closed"; });
    EXPECT_TRUE(scenes->IsOpenWebView());
    // The request to show the page was recorded by ShowWebView_FromJson and is taken only here.
    // Hiding adds no host call, but runs the callback that appends " closed".
    EXPECT_EQ(call("HideWebViewComplete", ""), "showWebViewFromJson(page)\n");
    EXPECT_FALSE(scenes->IsOpenWebView());
    EXPECT_EQ(heard, "back closed");
    EXPECT_EQ(call("loadWebError", "/news"),
              "closeGameViewComplete({\"error\":\"true\",\"url\":\"/news\"}, 0)\n");
}
