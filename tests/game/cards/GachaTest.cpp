/*
 * Follows a draw from its JSON data to the end of the scene. The first fixture works on the shared
 * GachaData alone: it reads entries, moves the index and the speed, and asks what would be shown.
 * The second opens the scene, sends entries over the host's bridge, presses buttons and runs
 * frames until the host is asked for its web view, which marks the end. GachaData, the time scale,
 * the screen size and the image cache outlive a scene, so the fixtures and some tests put them
 * back.
 */
#include "engine/graphics/Picture.h"
#include "engine/graphics/Screen.h"
#include "engine/physics/Physics.h"
#include "game/app/Native.h"
#include "game/cards/CardUI.h"
#include "game/cards/gacha/GachaAnimator.h"
#include "game/cards/gacha/GachaBackNumber.h"
#include "game/cards/gacha/GachaBackScreenExpectationEffect.h"
#include "game/cards/gacha/GachaCamera.h"
#include "game/cards/gacha/GachaErrorDialog.h"
#include "game/cards/gacha/GachaScene.h"
#include "game/cards/gacha/GachaUtil.h"
#include "game/data/JSONElement.h"
#include "game/dugout/data/CharaData.h"
#include "game/resources/AssetBundleManager.h"
#include "game/resources/ImageCache.h"
#include "game/ui/GUIOverlayManager.h"
#include "tests/game/SceneTest.h"
#include "toolkit/Picker.h"

using namespace game;
using Gacha::GachaData;
using Gacha::GachaTimeScaleState;

namespace {

// Doubled braces are literal ones for fmt, and {0} and {1} take the id and the effect, which must
// be JSON itself. The season is fixed at 2501; a test that needs another one replaces it in the
// text.
std::string Card(const char* id, const std::string& effect) {
    return fmt::format(
        R"({{"id":"9","charaId":"{0}","chara":{{"name":"a","season":2501,"team":3}},"gachaEffect":{1}}})",
        id, effect);
}

class GachaDataTest : public WorldTest {
protected:
    GachaDataTest() {
        // Release comes first because it sets the flag itself from the draw it lets go. Clearing
        // the flag before it could be undone.
        GachaData::Release();
        GachaData::isSkippedPrevMateGacha = false;
    }
    ~GachaDataTest() override { GachaData::Release(); }

    // Takes the effect of the whole draw as an object and the entries as a list with commas,
    // without brackets.
    static void Read(const std::string& once, const std::string& entries) {
        GachaData::Deserialize(JSONElement(
            fmt::format(R"({{"gachaEffectOnce":{},"gachaCharas":[{}]}})", once, entries)));
    }
};

}  // namespace

TEST_F(GachaDataTest, BackScreenAnnouncesTheDummyUnlessItsEffectIsSkipped) {
    // An entry that pretends to be card 1 and turns into card 2.
    const std::string upgraded =
        Card("2", R"({"screen":3,"dummyEffectGroup":1,"dummyChara":)" + Card("1", "{}") + "}");
    // The same card twice, then an item that carries a dummy as well.
    Read(R"({"aura":5})", upgraded + "," + upgraded +
                              R"(,{"id":5,"imgPath":"a.png","gachaEffect":{"dummyEffectGroup":1,)"
                              R"("dummyChara":{"charaId":"1","chara":{}}}})");
    ASSERT_EQ(GachaData::gachaCharas.size(), 3u);
    EXPECT_EQ(GachaData::GetCurrentBackScreenCharaData()->charaId, "1");
    // Skipping affects the announcements still to come. The current one keeps the dummy, while the
    // equal entry after it names the real card 2 at once.
    GachaData::currentTimeScale = GachaTimeScaleState::Skip;
    EXPECT_EQ(GachaData::GetCurrentBackScreenCharaData()->charaId, "1") << "it is on show";
    GachaData::AddGachaCharaIndex();
    EXPECT_EQ(GachaData::GetCurrentBackScreenCharaData()->charaId, "2");
    GachaData::AddGachaCharaIndex();
    EXPECT_TRUE(GachaData::GetCurrentGachaCharaData()->IsItem());
    EXPECT_FALSE(GachaData::GetCurrentGachaCharaData()->HasDummyChara()) << "an item has none";
    EXPECT_FALSE(GachaData::GetCurrentBackScreenCharaData());
    // The index now stands behind the last entry. Questions about the current one then give null
    // or false.
    GachaData::AddGachaCharaIndex();
    EXPECT_FALSE(GachaData::GetCurrentGachaCharaData());
    EXPECT_FALSE(GachaData::IsTobboScreenEffect());
}

TEST_F(GachaDataTest, MissingPartsAreThoseOfAPlainDraw) {
    // Three ways to have no dummy: a group without a character, a character with an empty id, and
    // no effect at all.
    Read("{}", Card("2", R"({"dummyEffectGroup":1})") + "," +
                   Card("2", R"({"dummyEffectGroup":1,"dummyChara":{"charaId":"","chara":{}}})") +
                   R"(,{"charaId":"3","chara":{"season":2401}})");
    for (const auto& entry : GachaData::gachaCharas) EXPECT_FALSE(entry.HasDummyChara());
    EXPECT_EQ(GachaData::gachaEffectOnce->specialGachaStart, -1);
    // The season is that of the first card, not the 2401 of the last one.
    EXPECT_EQ(GachaData::GetGachaCharaSeason(), 2501);
    // An item has no season, which gives 0.
    Read("{}", R"({"id":5})");
    EXPECT_EQ(GachaData::GetGachaCharaSeason(), 0);
}

TEST_F(GachaDataTest, OnlyASkippedDrawForMatesIsRemembered) {
    for (const bool isMate : {false, true}) {
        for (const auto speed : {GachaTimeScaleState::FastForward, GachaTimeScaleState::Skip}) {
            Read(fmt::format(R"({{"isMate":{}}})", isMate), R"({"id":5})");
            // Release looks at the speed at the moment it is called, so it has to be set before
            // that. Of the four pairs only a draw for mates at Skip leaves the flag set.
            GachaData::currentTimeScale = speed;
            GachaData::Release();
            EXPECT_EQ(GachaData::isSkippedPrevMateGacha,
                      isMate && speed == GachaTimeScaleState::Skip);
        }
    }
}

TEST_F(GachaDataTest, VeryTallScreensAreKnown) {
    // 2400 / 1080 is about 2.22 and counts as very tall, 2332 / 1080 is about 2.16 and doesn't. A
    // width of 0 gives false.
    EXPECT_TRUE(GachaUtil::IsSpecialAspectRatio(1080, 2400));
    EXPECT_FALSE(GachaUtil::IsSpecialAspectRatio(1080, 2332));
    EXPECT_FALSE(GachaUtil::IsSpecialAspectRatio(0, 2332));
}

namespace {

/// The whole scene. Pictures of cards come only from the cache.
class GachaTest : public SceneTest {
protected:
    // A picture cached by an earlier test would keep the error dialog from opening.
    GachaTest() { ImageCache::ClearAllImageCache(); }
    ~GachaTest() override { GachaData::isSkippedPrevMateGacha = false; }

    // Stores a white picture under the very URL the card's own would have, so that it is found
    // without a network. This covers only the card's jpg, not the parts of a moving card.
    static void Serve(const CardIdentity& card) {
        ImageCache::write2CacheImage(Native::getImageBaseUrl() + card.Path("card", ".jpg"),
                                     Picture(56, 82, Colour::White).EncodePng());
    }
    /// With the bundles that are open.
    static void Boot(const std::string& entries) {
        // The message the host sends to open the scene. Tests open the scene themselves first, so
        // that its bundles are there.
        HostBridge::Send(
            "SceneManager", "OpenGameView",
            R"({"scene":"Gacha","situation":"Gacha","param":{"gachaCharas":[)" + entries + "]}}");
    }
    // Waits for the button, then hands the click to the UI above it. A failed assertion leaves
    // only this helper, and the test itself goes on.
    void Press(const char* button) {
        Ref<Node> node;
        Await([&] {
            return bool(node = World::Find("/UI Root/GachaUI/Top/" + std::string(button)));
        });
        ASSERT_TRUE(node) << button << " doesn't show";
        node->GetAbove<UtilUIBase>()->OnClick(node);
    }
    static bool Shows(const char* path) { return bool(World::Find(path)); }
    /// Frames until it holds, a minute of the game at most.
    bool Await(const std::function<bool()>& holds) {
        for (int i = 0; i < 1800 && !holds(); ++i) Frames(1);
        // Asks once more after the loop, so a condition must still hold when it is asked twice.
        return holds();
    }
    bool AwaitEnd() {
        // The calls are gathered outside the condition. Once the text has been found it stays
        // found, also when Await asks again at the end.
        std::string calls;
        return Await([&] { return (calls += TakeCalls()).find("showWebView") != calls.npos; });
    }
    // What the scene changes for the whole program while it runs: physics steps, the speed of time
    // and the data of the draw.
    static void ExpectAllGivenBack() {
        EXPECT_TRUE(World::Get<Physics>().AutoStep());
        EXPECT_LE(Time::Scale(), 1);
        EXPECT_FALSE(GachaData::IsLoaded());
        EXPECT_EQ(GachaData::GetGachaCharaIndex(), 0);
    }
};

}  // namespace

TEST_F(GachaTest, ItemsAreShownOneByOneAndTheViewCloses) {
    const auto scene = Open<GachaScene>("Gacha_items");
    // The scene takes over the steps of the physics while it is open; ExpectAllGivenBack checks
    // that they are automatic again afterwards.
    EXPECT_FALSE(World::Get<Physics>().AutoStep());
    EXPECT_FALSE(Shows("GachaUI/Top/SkipButton"));
    ASSERT_TRUE(Await([] { return Shows("GachaCardAnimation/Group/Covers/Item"); }));
    EXPECT_TRUE(scene->GetItemCardUI(0)->ActiveInTree());
    // An item has no back number, so the board shows a question mark.
    EXPECT_EQ(World::Find("/Announcement/Number/Right")->Get<SpriteView>()->Sprite(),
              "team_number_question");
    EXPECT_EQ(Time::Scale(), 1.5f);
    ASSERT_TRUE(Await([&] { return GachaData::GetGachaCharaIndex() == 1; }));
    ASSERT_TRUE(Await([&] { return scene->GetItemCardUI(1)->ActiveInTree(); }));
    // Going on to the next entry removes the face of the previous one, and its index then gives
    // null.
    EXPECT_FALSE(scene->GetItemCardUI(0)) << "it has gone";
    EXPECT_TRUE(Shows("GachaCardAnimation/Thumbnails/Thumbnail1"));
    EXPECT_FALSE(Shows("GachaUI/Top/FastForwardButton")) << "the last one";
    EXPECT_TRUE(AwaitEnd());
    ExpectAllGivenBack();
}

TEST_F(GachaTest, WhoSkipsIsSoonThroughExceptForWhatIsSpecial) {
    Open<GachaScene>("Gacha_items");
    // Set after opening, as the data is read then. The value 2 makes the second entry, index 1,
    // the special one.
    GachaData::gachaEffectOnce->specialGachaStart = 2;
    Press("FastForwardButton");
    EXPECT_EQ(Time::Scale(), 3);
    ASSERT_TRUE(Await([] { return Shows("/BackScreen/Announcement"); }));
    EXPECT_EQ(Time::Scale(), 3);
    // Fast forward has to be pressed first, as the skip button doesn't show at the start. The
    // speeds go from 3 to 60, with a cover over the picture.
    Press("SkipButton");
    EXPECT_EQ(Time::Scale(), 60);
    EXPECT_TRUE(Shows("UI Root/SkipCover"));
    ASSERT_TRUE(Await([] { return GachaData::GetGachaCharaIndex() == 1; }));
    // Skipping stops at the special entry: the cover goes and time runs at 1.5 again, without
    // another press.
    EXPECT_EQ(Time::Scale(), 1.5f);
    EXPECT_FALSE(Shows("UI Root/SkipCover"));
    EXPECT_TRUE(AwaitEnd());
}

TEST_F(GachaTest, HostMayBootAnewInTheMiddle) {
    Open<GachaScene>("Gacha_items");
    Press("FastForwardButton");
    Press("SkipButton");
    // Lets the skip get under way before the scene is opened again on top of it.
    Frames(2);
    Open("Gacha_items");
    EXPECT_EQ(GachaData::GetGachaCharaIndex(), 0);
    EXPECT_TRUE(Await([] { return Shows("GachaUI/Top/FastForwardButton"); }));
    // The new draw must not inherit the 60 of the skipped one.
    EXPECT_EQ(Time::Scale(), 1);
    Press("FastForwardButton");
    // Leaving for another scene in fast forward has to give back the same things as a regular end.
    Open("BATTING_2016");
    EXPECT_EQ(Time::Scale(), 1);
    ExpectAllGivenBack();
}

TEST_F(GachaTest, TheBoardIsAsWideOnATallPhone) {
    Open("Gacha_items");
    const auto cameras = World::FindType<GachaCamera>();
    // Measures in pixels how far apart the board's middle and a point 12 units beside it appear.
    const auto width = [&](int screenHeight) {
        Screen::SetSize(720, screenHeight);
        // Switching comes after the change of size, so that the camera is set up for the new
        // screen.
        cameras->Switch(GachaCamera::CameraType::BackScreenFront);
        const auto eye = World::Find("/Cameras/Front/BackScreen")->Get<Camera>();
        const Vec3 board = World::Find("/BackScreen")->Position();
        return eye->WorldToScreen(board + Vec3(12, 0, 0)).x - eye->WorldToScreen(board).x;
    };
    const float common = width(1280), tall = width(1600);
    // The size belongs to the whole program, so it is put back for the tests that follow.
    Screen::SetSize(720, 1280);
    // Without this, two widths of zero would also pass as equal.
    EXPECT_GT(common, 300);
    EXPECT_NEAR(tall, common, 5);
}

TEST_F(GachaTest, BallOfAnAnnouncementThatWasCutOffHasItsColourNextTime) {
    Open("Gacha_items");
    const auto effect = AssetBundleManager::order()->LoadGameobject(AssetBundleId::GACHA,
                                                                    "eff_gatya_bg_red", false);
    auto& driver = effect->Add<GachaBackScreenExpectationEffect>();
    driver.Init();
    ASSERT_TRUE(driver.HasReflectBallMaterial());
    // Taken before the effect is destroyed. This material is shared with later uses of the effect,
    // so a colour left on it would be seen there.
    const Ref<Material> shared = driver.GetBall()->Get<Renderer>()->SharedMaterial();
    driver.SetBallReflectColor(Colour::Black);
    World::Destroy(effect.Get());
    Frames(1);
    // Black has a red part of 0, so a value above 0.5 means the colour was put back although the
    // effect never ran to its end.
    EXPECT_GT(shared->GetColour("_ReflectColor").r, 0.5f);
}

TEST_F(GachaTest, MissingPicturesAreAskedForAgainAndADrawGoesOnWithoutThoseThatNeverCome) {
    Open("Gacha_items");
    const auto openDialog = [] {
        const auto dialog = GUIOverlayManager::I()->FindDialog<GachaErrorDialog>();
        return dialog && dialog->bAcicve() ? dialog : nullptr;
    };
    // The pictures of 501 turn up before the second try, those of 502 never do.
    for (const char* id : {"501", "502"}) {
        Boot(Card(id, "{}"));
        for (const int attempt : {1, 2}) {
            ASSERT_TRUE(Await([&] { return bool(openDialog()); })) << id;
            Seconds(0.6f);
            const bool isThere = attempt == 2 && id == std::string("501");
            // Served while the dialog is open, so that the try started by the button finds the
            // picture in the cache.
            if (isThere) Serve(*GachaData::gachaCharas[0].charaData);
            const Ref<Node> button = openDialog()->Owner().Find("Bottom/Close");
            const auto& camera = GUIOverlayManager::I()->OverlayCamera();
            // Clicks are sent to the dialog directly below, so this checks separately that a
            // finger on the button would reach it and not something lying over it.
            const Vec2 finger(camera->WorldToScreen(button->Position()));
            ASSERT_EQ(World::Get<Picker>().At(finger), button) << "the cover lies over it";
            openDialog()->OnClick(button);
            // The dialog must be gone first, or the next round would take it for a new one.
            ASSERT_TRUE(Await([&] { return !openDialog(); }));
        }
        const auto scene = World::FindType<GachaScene>();
        // The face comes in both cases, with its picture or without, and the draw then runs to its
        // end with no further button pressed.
        ASSERT_TRUE(Await([&] {
            const auto card = scene->GetCharaCardUI(0);
            return card && card->Owner().ActiveInTree();
        })) << id;
        EXPECT_TRUE(AwaitEnd());
    }
}

TEST_F(GachaTest, EachYearsFaceAsksForItsOwnPictures) {
    Open("Gacha_items");
    std::string old = Card("501", "{}");
    // The first 2501 in the text is the season, since the ids before it don't contain it.
    old.replace(old.find("2501"), 4, "1501");
    std::string moving = Card("502", "{}");
    moving.insert(moving.find("\"season\""), R"("animationType":5,)");
    Boot(old + "," + moving);
    const auto& entries = GachaData::gachaCharas;
    // The items from opening are still there until the new entries have been read. Serving before
    // that would use the wrong ones.
    ASSERT_TRUE(Await([&] { return !entries.empty() && !entries.front().IsItem(); }));
    for (const auto& entry : entries) Serve(*entry.charaData);
    // Both cards have their picture now, so the dialog can only be about the additional parts that
    // Serve doesn't write.
    EXPECT_TRUE(Await([] {
        const auto dialog = GUIOverlayManager::I()->FindDialog<GachaErrorDialog>();
        return dialog && dialog->bAcicve();
    })) << "the parts of the moving one are missing";
}

TEST_F(GachaTest, WithoutEntriesTheViewClosesAgain) {
    Open("Gacha_items");
    Boot("");
    EXPECT_TRUE(AwaitEnd());
}
