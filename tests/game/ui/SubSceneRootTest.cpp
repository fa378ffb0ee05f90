/*
 * Runs a small SubSceneRoot with two sub-scenes, loaded from scene files that the fixture writes.
 * Open() changes to the scene and hands it the first reply, upon which GameStart() shows the first
 * sub-scene; after that the tests call ChangeSubScene() themselves. Roots, sub-scenes and
 * callbacks write what they do into s_told, and Taken() returns and empties it, so each check
 * covers only what happened since the last.
 */
#include "game/ui/SubSceneRoot.h"

#include "game/app/SceneManager.h"
#include "game/app/SceneType.h"
#include "game/ui/CheckedRequest.h"
#include "game/ui/GUIOverlayManager.h"
#include "game/ui/dialogs/InfomationDialog.h"
#include "tests/game/HostTest.h"
#include "tests/game/data/HeardLog.h"

using namespace game;

namespace {

// Shared by all, since the components are created from scene files and can't be handed a log.
std::string s_told;

class TestSubScene : public SubScene {
public:
    void Show() override {
        SubScene::Show();
        s_told += "show " + Owner().Name() + " ";
        // The callback is taken out before it is called, so it runs for one Show() only. Otherwise
        // a callback that changes the sub-scene would be called again by the next one.
        if (const auto call = std::exchange(onShow, nullptr)) call();
    }
    void Hide() override {
        SubScene::Hide();
        s_told += "hide " + Owner().Name() + " ";
    }

    static inline std::function<void()> onShow;
};
COMPONENT(TestSubScene)

class TestRoot : public SubSceneRoot<TestRoot> {
public:
    // The values from 0 on are indices into SUBSCENE_FILES, so both lists must keep the same
    // order. NOWHERE leads to the empty name, a sub-scene without a file.
    enum class SUBSCENE { NONE = -1, MAIN, LIST, NOWHERE };
    static constexpr std::array SUBSCENE_FILES{"TestMain", "TestList", ""};

    // Static, because it must be set before the scene creates its root.
    static inline SUBSCENE first = SUBSCENE::MAIN;

private:
    void GameStart(const JSONElement& reply) override {
        s_told += reply.getValueString("name") + " ";
        // The callback for the first sub-scene isn't called: "never" is missing from what the
        // tests expect.
        ChangeSubScene(first, [] { s_told += "never "; });
    }
};
COMPONENT(TestRoot)
using enum TestRoot::SUBSCENE;

class SubSceneRootTest : public HostTest {
protected:
    SubSceneRootTest() {
        SceneManager::LoadRootScene();
        Frames(4);
        WriteFile("scenes/Gacha.xml",
                  "<scene><node name=\"Root\" tag=\"SceneRoot\"><TestRoot/></node></scene>");
        for (const char* name : {"Main", "List"}) {
            WriteFile(fmt::format("scenes/Test{}.xml", name),
                      fmt::format("<scene><node name=\"{}\"><TestSubScene/></node></scene>", name));
        }
        WriteFile("scenes/Root.xml", "<scene/>");
        // From here on scenes come from the test's own folder, so the files must be written by now
        // and the root scene loaded before.
        Resources::SetFolder(Folder());
        s_told.clear();
        // Statics outlive a test, and one of the tests changes this one.
        TestRoot::first = MAIN;
    }
    // The folder is set for the whole program, so later tests need the usual one back.
    ~SubSceneRootTest() override { Resources::SetFolder("content"); }

    void Open(const std::string& reply) {
        SceneManager::I()->changeSceneToGame(SceneType::Gacha, false, ScreenAnimation::Type::NONE);
        Frames(10);
        // The scene is loaded by now but must not start before its reply.
        EXPECT_EQ(Taken(), "") << "the first reply isn't here";
        SceneBase::SuccessPreload(reply);
        Frames(5);
        // Drops the calls made while opening, so a test sees just those that follow.
        TakeCalls();
    }
    static std::string Taken() { return std::exchange(s_told, {}); }
};

}  // namespace

TEST_F(SubSceneRootTest, OpensWithTheFirstReplyAndChangesUnderABlackScreen) {
    Open(R"({"name":"reply"})");
    EXPECT_EQ(Taken(), "reply show Main ");
    EXPECT_FALSE(SceneManager::I()->IsSceneChanging());
    const auto& overlay = GUIOverlayManager::I();
    const auto& root = TestRoot::I();
    EXPECT_EQ(root->PrevScene(), NONE);

    root->ChangeSubScene(LIST, [] { s_told += "done "; });
    // Touches are blocked at once, while the sub-scenes change only when the fade has covered
    // them.
    EXPECT_TRUE(overlay->IsActiveBlockTouch());
    Frames(3);
    EXPECT_EQ(Taken(), "") << "it isn't black yet";
    Seconds(0.5f);
    // The old one hides before the new one shows, and the callback comes last.
    EXPECT_EQ(Taken(), "hide Main show List done ");
    EXPECT_FALSE(overlay->IsActiveBlockTouch());
    EXPECT_FALSE(overlay->IsFrontFadeIn());
    EXPECT_EQ(root->PrevScene(), MAIN);

    root->ChangeSubScene(MAIN);
    Seconds(0.5f);
    EXPECT_EQ(Taken(), "hide List show Main ");
    // Inactive ones are counted too: the return to MAIN used the hidden copy instead of loading a
    // third.
    EXPECT_EQ(World::FindAllType<TestSubScene>(Include::Inactive).size(), 2u) << "loaded once";
}

TEST_F(SubSceneRootTest, ASubSceneMayGoOnToAnotherOne) {
    Open(R"({"name":""})");
    Taken();
    // Asks for the next change from within Show(), while the change to LIST is still under way.
    // Both must finish in order, with the fade and the block gone at the end.
    TestSubScene::onShow = [] { TestRoot::I()->ChangeSubScene(MAIN); };
    TestRoot::I()->ChangeSubScene(LIST);
    Seconds(1);
    EXPECT_EQ(Taken(), "hide Main show List hide List show Main ");
    EXPECT_FALSE(GUIOverlayManager::I()->IsFrontFadeIn());
    EXPECT_FALSE(GUIOverlayManager::I()->IsActiveBlockTouch());
}

TEST_F(SubSceneRootTest, ASceneThatWasLeftShowsNoSubSceneAnyMore) {
    Open(R"({"name":""})");
    Taken();
    const Ref<TestRoot> root = TestRoot::I();
    root->ChangeSubScene(MAIN);
    Frames(1);
    // Covers both cases: a change already waiting for black and one asked for after leaving.
    // Neither may show anything.
    root->onLeaveScene();  // while the screen goes black
    root->ChangeSubScene(MAIN);
    Seconds(1);
    EXPECT_EQ(Taken(), "") << "its records are gone";
}

TEST_F(SubSceneRootTest, WithoutAFileTheSceneStaysWhereItIsAndOpensWithTheFirst) {
    TestRoot::first = NOWHERE;
    Open(R"({"name":""})");
    // MAIN steps in for a first sub-scene that has no file. The leading space is what GameStart()
    // writes after an empty name.
    EXPECT_EQ(Taken(), " show Main ");
    const HeardLog log;  // a note for developers
    TestRoot::I()->ChangeSubScene(NOWHERE);
    Seconds(0.5f);
    // The present sub-scene isn't even hidden; the change is given up with an error in the log.
    EXPECT_EQ(Taken(), "");
    EXPECT_EQ(TestRoot::I()->CurScene(), MAIN);
    EXPECT_NE(TakeErrors().find("SUBSCENE IS NOT FOUND"), std::string::npos);
}

TEST_F(SubSceneRootTest, ANoticeBesideTheRecordsIsNoRefusal) {
    // Here failedMsg comes together with the player's records, so the scene starts as usual.
    Open(R"({"failedMsg":"明日まで","name":"","userInfo":{"nm":"青空"}})");
    EXPECT_NE(Taken().find("show Main"), std::string::npos);
}

TEST_F(SubSceneRootTest, ARefusedFirstReplyIsReadAndLeadsToTheNews) {
    // GameStart() never runs for this reply, so nothing is told. The call to the host comes after
    // the notice has been closed.
    Open(R"({"errorMsg":"終了しました"})");
    const auto dialog = GUIOverlayManager::I()->GetDialog<InfomationDialog>();
    ASSERT_TRUE(dialog->bAcicve());
    Seconds(1);
    dialog->OnClickClose(nullptr);
    Seconds(2);
    EXPECT_EQ(Taken(), "");
    EXPECT_NE(TakeCalls().find("closeGameViewComplete"), std::string::npos);
}
