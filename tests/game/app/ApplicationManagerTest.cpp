/*
 * Checks what the host is told when the game view starts and closes, and how App's timeouts,
 * resident managers and text tables behave. The fixture answers the host requests, loads the root
 * scene and runs four frames, so a test begins with the ready message already recorded. TakeCalls
 * hands over the recorded calls and empties the record, which is why tests that compare closing
 * messages call it once beforehand.
 */
#include "game/app/App.h"
#include "game/app/Common.h"
#include "game/app/SceneManager.h"
#include "game/resources/ImageCache.h"
#include "tests/game/HostTest.h"

using namespace game;

namespace {

class SomeFonts : public Component {
public:
    // Counted so that a second lookup can be told from a second initialisation.
    void Init() { ++inits; }
    int inits = 0;
};
COMPONENT(SomeFonts)

/// The game view as it starts, with the content that players get.
class ApplicationTest : public HostTest {
protected:
    ApplicationTest() {
        AnswerRequests();
        SceneManager::LoadRootScene();
        Frames(4);
    }
};

}  // namespace

TEST_F(ApplicationTest, StartsAndSaysThatItIsReady) {
    EXPECT_EQ(TakeCalls(),
              fmt::format("onGameInitComplete({}, 15.0.6)\n", ImageCache::IMAGECACHE_PATH()));
    EXPECT_EQ(World::TopNodes().size(), 3u);
    EXPECT_EQ(World::Find("SceneManager"), &SceneManager::I()->Owner()) << "the host calls it so";
}

TEST_F(ApplicationTest, TimeRunsAgainAfterEachClose) {
    TakeCalls();
    for (int visit = 0; visit < 2; ++visit) {
        App::Close("page \"1\"", R"({"score":3})");
        // Close stops game time at once, while the message to the host follows within the next
        // frames.
        EXPECT_EQ(Time::Scale(), 0);
        EXPECT_EQ(TakeCalls(), "") << "the host hears of it when the resources are free";
        Frames(3);
        EXPECT_EQ(
            TakeCalls(),
            "closeGameViewComplete({\"url\":\"page \\\"1\\\"\",\"data\":{\"score\":3}}, 0)\n");
        EXPECT_EQ(Time::Scale(), 1);
        EXPECT_EQ(World::TopNodes().size(), 3u) << "the second manager is gone";
    }
}

TEST_F(ApplicationTest, HostGetsOneClosingDocument) {
    TakeCalls();
    App::Close("first");
    // No frame runs between the two calls, so the first document is still waiting and gets
    // replaced.
    App::Close("second");
    Frames(3);
    EXPECT_EQ(TakeCalls(), "closeGameViewComplete({\"url\":\"second\"}, 0)\n");
    App::Close("third");
    // CloseError reports without waiting for a frame and also cancels the waiting "third". Its
    // text goes in as JSON, hence 7 without quotes.
    App::CloseError({}, "7");
    EXPECT_EQ(TakeCalls(), "closeGameViewComplete({\"error\":\"true\",\"data\":7}, 0)\n");
    Frames(3);
    EXPECT_EQ(TakeCalls(), "");
}

TEST_F(ApplicationTest, TimeoutsKeepToGameTimeAndCanBeDropped) {
    std::string calls;
    App::SetTimeout([&] { calls += "now "; }, 0);
    // A delay of 0 still waits for a frame; a negative one means that the callback does not run.
    App::SetTimeout([&] { calls += "never "; }, -1);
    App::SetTimeout([&] { calls += "later "; }, 100);
    EXPECT_EQ(calls, "");
    // At scale 0 the second that passes adds nothing to the 100 ms delay, but the delay of 0 is
    // already due and fires.
    Time::SetScale(0);
    Frames(1);
    Seconds(1);
    EXPECT_EQ(calls, "now ");
    Time::SetScale(1);
    Seconds(0.2f);
    EXPECT_EQ(calls, "now later ");
    App::SetTimeout([&] { calls += "dropped "; }, 100);
    App::DropAllTimeout();
    Seconds(1);
    EXPECT_EQ(calls, "now later ");
}

TEST_F(ApplicationTest, ResidentManagersAreFoundOnceOrMade) {
    EXPECT_FALSE(App::Font<SomeFonts>()) << "its node has none yet";
    const Ref<Node> node = World::Find("FontManager");
    node->Add<SomeFonts>();
    EXPECT_EQ(App::Font<SomeFonts>()->inits, 1);
    EXPECT_EQ(App::Font<SomeFonts>()->inits, 1);
    // Without the manager's node the lookup has to build the managers again; the new font node
    // exists but has no SomeFonts on it.
    World::Destroy(&ApplicationManager::I()->Owner());
    Frames(1);
    EXPECT_FALSE(App::Font<SomeFonts>());
    EXPECT_TRUE(World::Find("FontManager")) << "a copy of the managers' template";
}

TEST_F(ApplicationTest, EveryTextAndPageHasItsRow) {
    // Walking the enum's own table makes a member that was added without a row fail under its
    // name.
    for (const auto& member : EnumTableOf(MsgListEnum{}).Members()) {
        EXPECT_NE(Common::Msg(member.value), "") << member.name;
    }
    for (const auto& member : EnumTableOf(UrlListEnum{}).Members()) {
        EXPECT_TRUE(Common::Url(member.value).starts_with('/')) << member.name;
    }
    EXPECT_EQ(Common::Msg(MsgListEnum::RA_LEVELUP_MESSAGE, "12"), "レベルが12になりました！");
    EXPECT_EQ(Common::Msg(MsgListEnum::ERROR_MSG),
              "アプリケーションでエラーが発生しました。\nお知らせ画面に戻ります。");
    EXPECT_EQ(Common::PrefabPath(PrefabPathListEnum::BATTER_MODEL, GameResolutionType::HIGH, "A"),
              "Prefabs/Batter/A");
}
