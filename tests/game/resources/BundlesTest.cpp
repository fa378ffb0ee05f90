/*
 * Checks how asset bundles are listed, fetched, cached, replaced and used, with a folder of files
 * playing the image server. Serve packs a bundle into that folder, and Load hands a list to the
 * manager and records progress and outcome as one text. Later tests go through the scene manager
 * instead and look at the calls made to the host. Music and stadiums are covered too, as both have
 * to wait for their bundles.
 */
#include "engine/files/Settings.h"
#include "game/app/App.h"
#include "game/app/SceneManager.h"
#include "game/app/SceneType.h"
#include "game/data/JSONElement.h"
#include "game/resources/AssetBundleManager.h"
#include "game/resources/SoundManager.h"
#include "game/resources/StadiumBundleManager.h"
#include "game/ui/GUIOverlayManager.h"
#include "game/ui/UtilUIBase.h"
#include "game/ui/dialogs/InfomationDialog.h"
#include "host/BundlePacker.h"
#include "tests/game/HostTest.h"

using namespace game;

namespace {

/// An image server that is a folder.
class BundlesTest : public HostTest {
protected:
    BundlesTest() {
        // The data folder lies in the test's own folder, so the cache starts empty. The address of
        // the server must be known before the root scene starts.
        Files::SetDataFolder(Folder() / "data");
        answers["getImageBaseUrl"] = "file://" + (Folder() / "server/").string();
        WebRequest::SetPatience(5000);
        AnswerRequests();
        SceneManager::LoadRootScene();
        Frames(4);
        manager = AssetBundleManager::order();
    }
    ~BundlesTest() override {
        // The patience is static and would otherwise apply to the tests that follow.
        WebRequest::SetPatience(0);
        Settings::Close();  // they are in the folder that goes now
    }

    /// A bundle with a template "Thing" that has as many children as its version.
    void Serve(const std::string& name, int version, const std::string& asset = "Thing") {
        // The number of children tells later which version is really in use.
        std::string children;
        for (int i = 0; i < version; ++i) children += "<node/>";
        const auto file = WriteFile(fmt::format("new/{}/{}/{}.xml", name, version, asset),
                                    fmt::format("<node name=\"{}\">{}</node>", asset, children));
        WriteFile(PathOf(name, version), host::PackBundle({file.parent_path()}));
    }
    static std::string PathOf(const std::string& name, int version) {
        return fmt::format("server/assetBundle/android/{0}/{1}/{0}.game3d", name, version);
    }

    /// As the loading scene does; gives the progress and the end.
    std::string Load(const std::string& bundles) {
        // createDownloadList must come before load, because it decides what load will fetch.
        manager->createDownloadList(R"({"bundles":[)" + bundles + "]}");
        std::string heard;
        manager->load([&](const std::string& count) { heard += count + " "; }, [](float) {},
                      [&](bool success) { heard += success ? "good" : "bad"; });
        Frames(8);
        return heard;
    }

    Ref<AssetBundleManager> manager;
};

const std::string A1 = R"({"name":"a","version":1})", A2 = R"({"name":"a","version":2})";
const std::string B1 = R"({"name":"b","version":1})", C1 = R"({"name":"c","version":1})";

}  // namespace

TEST_F(BundlesTest, EachIsFetchedOnceAndAnotherVersionTakesItsPlace) {
    Serve("a", 1);
    Serve("a", 2);
    Serve("b", 1);
    // The count runs one past the total: two bundles give 1/2, 2/2 and at last 3/2. With nothing
    // to fetch it is just 1/0.
    EXPECT_EQ(Load(A1 + "," + B1), "1/2 2/2 3/2 good");
    const auto old = manager->Load<Node>("a", "Thing");
    EXPECT_EQ(old->ChildCount(), 1);

    // The server loses version 1 here, so the later return to it can only be served from the
    // cache.
    std::filesystem::remove(Folder() / PathOf("a", 1));
    EXPECT_EQ(Load(A2), "1/1 2/1 good");
    // The reference turns empty because replacing the bundle destroys what was loaded from the old
    // version.
    EXPECT_FALSE(old);
    EXPECT_EQ(manager->Load<Node>("a", "Thing")->ChildCount(), 2);

    manager->createDownloadList(R"({"bundles":[)" + A1 + "]}");
    EXPECT_FALSE(manager->isShouldShowScreen()) << "it is still in the cache";
    EXPECT_FALSE(manager->isDownloadListEmpty()) << "but the other version is in use";
    EXPECT_EQ(Load(A1), "1/1 2/1 good");
    EXPECT_EQ(manager->Load<Node>("a", "Thing")->ChildCount(), 1);
    EXPECT_EQ(Load(A1 + "," + B1), "1/0 good");
}

TEST_F(BundlesTest, TheFirstFailureEndsALoadAndLeavesNothingBroken) {
    Serve("a", 1);
    Serve("c", 1);
    // Bundle b is no readable archive. The load stops there: a is ready, c is never begun, and no
    // 3/3 is heard.
    WriteFile(PathOf("b", 1), "half an archi");
    EXPECT_EQ(Load(A1 + "," + B1 + "," + C1), "1/3 2/3 bad");
    EXPECT_NE(TakeErrors(), "");
    EXPECT_TRUE(manager->ContainsBundle("a"));
    EXPECT_FALSE(manager->ContainsBundle("c"));
    EXPECT_TRUE(manager->isShouldShowScreen());
    Serve("b", 1);
    // The total is 2 and not 3, as a was kept from the failed attempt.
    EXPECT_EQ(Load(A1 + "," + B1 + "," + C1), "1/2 2/2 3/2 good");
}

TEST_F(BundlesTest, AVisitThatListsNoneKeepsThoseInUse) {
    Serve("a", 1);
    EXPECT_EQ(Load(A1), "1/1 2/1 good");
    const auto used = manager->Load<Node>("a", "Thing");
    // This visit has no bundles in its param at all. An absent list must not be taken as an order
    // to drop those that are loaded.
    HostBridge::Send("SceneManager", "OpenGameView",
                     R"({"scene":"AssetBundleLoading","situation":"AssetBundleLoading",
                         "param":{"assetBundleVersion":1,"afterBackURL":"/menu"}})");
    Seconds(2);
    EXPECT_NE(TakeCalls().find("closeGameViewComplete"), std::string::npos);
    EXPECT_TRUE(used);
}

TEST_F(BundlesTest, AServerThatLeadsToAnotherSceneMeanwhileHasThemLoadedAllTheSame) {
    Serve("a", 1);
    const AssetBundleManager::BundleInfo a{"a", 1};
    // The bundle is put into the cache under its address and version, so it only remains to be
    // loaded from there.
    BundleCache::Store(a.url(), 1, *Files::Read(Folder() / PathOf("a", 1)));
    int checks = 0;
    AnswerRequests([&](const std::string& path, auto&) -> std::string {
        if (path != "/ajax/resourceversion/img") return "{}";
        // The version check is answered with a message that leads to the tutorial. Counting the
        // checks shows that the way there doesn't ask again.
        ++checks;
        return R"({"appResult":{"message":"m","scene":"Tutorial","situation":"Tutorial"}})";
    });
    HostBridge::Send(
        "SceneManager", "OpenGameView",
        R"({"scene":"Batting","situation":"BATTING_2016","param":{"bundles":[)" + A1 + "]}}");
    Seconds(2);
    // The message waits for a button, and only then does the change of scene go on.
    GUIOverlayManager::I()->GetDialog<InfomationDialog>()->OnClickSelect(nullptr, 0);
    Seconds(4);
    EXPECT_EQ(checks, 1);
    EXPECT_TRUE(manager->ContainsBundle("a"));
    EXPECT_EQ(SceneManager::I()->sceneType(), SceneType::Tutorial);
}

TEST_F(BundlesTest, SizesAreWholeMegabytesAndAtLeastOne) {
    const auto ask = [&](size_t bytes) {
        WriteFile(PathOf("a", 1), std::string(bytes, '.'));
        manager->createDownloadList(R"({"bundles":[)" + A1 + "]}");
        // The -1 would remain if neither callback came, and a failure gives 0, which is never a
        // valid size.
        int64_t size = -1;
        manager->GetAssetBundlesDownloadSize([&](int64_t megabytes) { size = megabytes; },
                                             [&] { size = 0; });
        Frames(4);
        return size;
    };
    EXPECT_EQ(ask(0), 1);
    // This is one byte less than two megabytes of 1,048,576 bytes, and the 5,767,168 below are
    // five and a half. Both are rounded down, while an empty file still counts as 1.
    EXPECT_EQ(ask(2'097'151), 1);
    EXPECT_EQ(ask(5'767'168), 5);
    std::filesystem::remove(Folder() / PathOf("a", 1));
    manager->createDownloadList(R"({"bundles":[)" + A1 + "]}");
    bool failed = false;
    manager->GetAssetBundlesDownloadSize([](int64_t) {}, [&] { failed = true; });
    Frames(4);
    EXPECT_TRUE(failed);
}

TEST_F(BundlesTest, AStadiumComesAsSoonAsItsBundleIsLoaded) {
    // The template in the bundle has the bundle's own name, since the stadium is requested by that
    // single name.
    Serve("STADIUM_TYPE_C", 1, "STADIUM_TYPE_C");
    std::vector<Ref<Node>> stadiums;
    // Both requests come before the bundle is there. They have to be kept until the load, then
    // both be answered, each with a node of its own.
    for (int i = 0; i < 2; ++i) {
        StadiumBundleManager::I()->RequestPrefab(
            "STADIUM_TYPE_C", [&](const Ref<Node>& stadium) { stadiums.push_back(stadium); });
    }
    Frames(3);
    EXPECT_TRUE(stadiums.empty());
    EXPECT_EQ(Load(R"({"name":"STADIUM_TYPE_C","version":1})"), "1/1 2/1 good");
    ASSERT_EQ(stadiums.size(), 2u);
    EXPECT_NE(stadiums[0], stadiums[1]);
}

TEST_F(BundlesTest, MusicPlaysFadesAndCanStartAgain) {
    WriteFile(PathOf("SOUND_BGM", 1),
              host::PackBundle({Resources::Folder() / "bundles/SOUND_BGM"}));
    const auto& sound = App::Sound();
    sound->PlayBGMById("community");
    EXPECT_NE(TakeErrors(), "") << "the bundle isn't loaded";
    EXPECT_EQ(Load(R"({"name":"SOUND_BGM","version":1})"), "1/1 2/1 good");
    // The id with a blank at its end is a piece of its own, so ids must not be trimmed.
    for (const char* id :
         {"community", "batting2016", "batting2015", "sp_batting2015", "Pitching", "Pitching "}) {
        sound->PlayBGMById(id);
        EXPECT_EQ(sound->GetCurrentBGMName(), id);
        EXPECT_TRUE(sound->CheckPlay(id));
    }
    EXPECT_FALSE(sound->CheckPlay("community")) << "one piece at a time";
    // The result says whether the music has already stopped. With a fade of 1.5 s it still plays
    // after 1.4 s and is silent after 1.6 s, while the call without a time stops at once.
    EXPECT_FALSE(sound->StopBGM("Pitching ", 1.5f)) << "it fades";
    Seconds(1.4f);
    EXPECT_TRUE(sound->CheckPlay("Pitching "));
    Seconds(0.2f);
    EXPECT_FALSE(sound->CheckPlay("Pitching "));
    // Starting the same piece after its fade must work, so nothing of the fade may stay behind.
    sound->PlayBGMById("Pitching ");
    EXPECT_TRUE(sound->CheckPlay("Pitching "));
    EXPECT_TRUE(sound->StopBGM());
}

TEST_F(BundlesTest, ADamagedCacheWithoutAServerCanBeTriedAgain) {
    Serve("a", 1);
    const AssetBundleManager::BundleInfo a{"a", 1};
    BundleCache::Store(a.url(), 1, *Files::Read(Folder() / PathOf("a", 1)));
    // The cache of this test holds a single bundle, so the first entry is the right one. Its
    // template is deleted and the server folder is moved away, which leaves no source to load
    // from.
    const auto bundle = Files::List(Files::DataFolder() / "bundles")[0];
    Files::Delete(bundle / "Thing.xml");
    std::filesystem::rename(Folder() / "server", Folder() / "gone");

    World::Find("SceneManager")
        ->Get<SceneManager>()
        ->OpenGameView(
            R"({"scene":"AssetBundleLoading","situation":"AssetBundleLoading","param":{
            "assetBundleVersion":1,"afterBackURL":"/menu","bundles":[{"name":"a","version":1}]}})");
    Seconds(4);
    EXPECT_NE(TakeErrors(), "");
    const Ref<Node> retry = World::Find("/UI Root/Loading/Error/OK");
    ASSERT_TRUE(retry) << "nobody is locked out";

    std::filesystem::rename(Folder() / "gone", Folder() / "server");
    // The calls recorded so far are emptied, so that the exact comparison below sees only what the
    // retry causes. The server must be back before the button is pressed.
    TakeCalls();
    World::Find("/UI Root/Loading")->Get<UtilUIBase>()->OnClick(retry);
    Seconds(2);
    EXPECT_EQ(TakeCalls(), "closeGameViewComplete({\"url\":\"/menu\"}, 0)\n");
    EXPECT_TRUE(manager->ContainsBundle("a"));
}
