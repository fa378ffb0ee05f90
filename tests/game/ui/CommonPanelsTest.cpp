/*
 * Drives the overlay's panels, such as header, footer, menu, event list and front cover, in the
 * loaded root scene and reads back what their nodes show. The tests play both player and server: a
 * click handler is called directly, TakeCalls() tells what the game asked of its host, and Reply()
 * hands JSON back. Effects come late, through animations or replies, so the tests step time with
 * Frames() and Seconds() between an action and its check. The order of these steps matters:
 * TakeCalls() right before an action keeps older calls out of the search that follows.
 */
#include "engine/graphics/Screen.h"
#include "engine/input/Clipboard.h"
#include "game/app/SceneManager.h"
#include "game/ui/Ask.h"
#include "game/ui/GUIOverlayManager.h"
#include "game/ui/bars/EventListUI.h"
#include "game/ui/dialogs/CommonMenuDialog.h"
#include "game/ui/dialogs/InfomationDialog.h"
#include "game/ui/dialogs/ItemBox.h"
#include "game/ui/dialogs/ItemGetDialogUI.h"
#include "tests/game/HostTest.h"
#include "toolkit/Picker.h"

using namespace game;

namespace {

/// With the overlay as players get it.
class CommonPanelsTest : public HostTest {
protected:
    CommonPanelsTest() {
        SceneManager::LoadRootScene();
        Frames(4);
        // Drops the calls recorded while the scene loaded, so that a test's first TakeCalls()
        // doesn't find them.
        TakeCalls();
    }

    static Ref<GUIOverlayManager> Overlay() { return GUIOverlayManager::I(); }
    /// What a label says; "-" when it is hidden.
    static std::string Text(const Component& panel, std::string_view path) {
        // The path must exist and lead to the node that carries the Label itself, as neither is
        // checked here. A hidden node gives "-" before its label is touched.
        const auto node = panel.Owner().Find(path);
        return node->Active() ? node->Get<Label>()->Text() : "-";
    }
    void Reply(const std::string& text) {
        // Addresses the receiver by object and method name, as messages from the host do. The
        // frame after it lets the game act on the reply before the caller checks.
        HostBridge::Send("SceneManager", "ReceiveJsonDataFromServer", text);
        Frames(1);
    }
};

}  // namespace

TEST_F(CommonPanelsTest, HeaderWritesNumbersForReaders) {
    HeaderUI& header = *Overlay()->GetHeaderUI();
    header.SetExperience(30, 120);
    // The first call fills the gauge to 30 / 120 = 0.25. A maximum of 0 can't be divided by, so
    // the second call changes the text but has to leave the gauge where it was.
    header.SetExperience(30, 0);
    EXPECT_EQ(Text(header, "Experience/Value"), "30/0");
    EXPECT_EQ(header.Owner().Find("Experience/Gauge/Fill")->Get<SpriteView>()->Fill(), 0.25f);
    header.SetMoney(1234567);
    EXPECT_EQ(Text(header, "Money/Value"), "1,234,567");
    // Zero and negative counts hide the badge. 9999 is the last number written out; from 10000 on
    // the text stays at "9999+".
    const std::pair<int, const char*> counts[] = {
        {0, "-"}, {-5, "-"}, {9999, "9999"}, {10000, "9999+"}};
    for (const auto& [count, text] : counts) {
        header.SetPresentCount(count);
        EXPECT_EQ(Text(header, "button_menu/Badge"), text) << count;
    }
}

TEST_F(CommonPanelsTest, FooterMarksTheCurrentScreen) {
    FooterUI& footer = *Overlay()->GetFooterUI();
    EXPECT_FALSE(footer.Owner().Active()) << "until a screen shows it";
    // Set before Show(), since the sprites checked below are picked for the anniversary: they end
    // in "_anniv".
    Overlay()->SetIsAnniversary(true);
    footer.Show(FooterUI::BUTTON::DUGOUT, nullptr);
    // Collects the sprites of the marks that are on, so that one comparison proves both which mark
    // is lit and that the five others are dark.
    std::string marked;
    for (const char* name : {"Select1", "Select2", "Select3", "Select4", "Select5", "Select6"}) {
        const auto mark = footer.Owner().Find(name)->Find("Mark");
        if (mark->Active()) marked += mark->Get<SpriteView>()->Sprite() + " ";
    }
    EXPECT_EQ(marked, "dugoutA_anniv ");
    EXPECT_EQ(footer.Owner().Find("Select3/Face")->Get<SpriteView>()->Sprite(), "dugout_anniv");
    // Capped at 999 without a plus sign, unlike the count in the header.
    footer.SetCommunityCount(1000);
    EXPECT_EQ(Text(footer, "Select4/Badge"), "999");
}

TEST_F(CommonPanelsTest, FooterAsksForBonusesBeforeItActs) {
    FooterUI& footer = *Overlay()->GetFooterUI();
    footer.Show(FooterUI::BUTTON::DUGOUT, nullptr);
    const auto notice = Overlay()->GetDialog<InfomationDialog>();
    footer.OnClickSelect(nullptr, 2);
    Frames(1);
    // The click has sent the bonus check and now waits: the loading sign stays until the reply is
    // in.
    EXPECT_TRUE(footer.Owner().Find("Loading")->Active());
    const std::string call = TakeCalls();
    EXPECT_NE(call.find("/ajax/information/loginbonuscheck"), std::string::npos);
    // 9 is the length of "_type":" with its quotes. Three characters are taken and cut at the
    // closing quote, so 80" becomes 80, while a number of three digits has no quote to cut and
    // stays whole.
    const std::string type = call.substr(call.find("\"_type\":\"") + 9, 3);
    // Carries the type taken from the call, so that the reply belongs to the request that is
    // waiting.
    Reply(R"({"_type":")" + type.substr(0, type.find('"')) + R"(","bonusInfo":"3日目"})");
    Frames(1);
    EXPECT_FALSE(footer.Owner().Find("Loading")->Active());
    EXPECT_TRUE(notice->bAcicve());
    // Only after the bonus reply does the click do its own work, here the question whether to move
    // to the notices.
    EXPECT_EQ(Text(*notice, "Top/Title"), "お知らせに移動します");
}

TEST_F(CommonPanelsTest, MenuTakesNoSecondChoiceWhileEventsAreAwaited) {
    const auto menu = Overlay()->GetDialog<CommonMenuDialog>();
    menu->Show(nullptr, {}, "A1B2");
    Seconds(0.6f);
    const Ref<Node> button = menu->Owner().Find("Menu/Select1");
    // Projects the button to the screen and asks the picker what a touch there would hit. This
    // also notices anything that lies over the button, which the button's own state wouldn't show.
    const auto isInReach = [&] {
        const Vec3 place = Overlay()->OverlayCamera()->WorldToScreen(button->Position());
        return World::Get<Picker>().At(Vec2(place)) == button;
    };
    EXPECT_TRUE(isInReach());
    menu->OnClickSelect(nullptr, 2);
    // Checked before another frame runs, so the block has to be in place when OnClickSelect()
    // returns. Otherwise a second tap in the same frame could choose again.
    EXPECT_FALSE(isInReach());
    Frames(1);
    // The lowest priority number wins and the earlier of equals goes first: of 5, 2 and 2 the main
    // banner must be "b", which the jump to "/b" below proves.
    Reply(R"({"_type":"80","eventList":[{"headerTextureUrl":"a","priority":5,"jumpUrl":"/a"},
              {"headerTextureUrl":"b","priority":2,"jumpUrl":"/b"},
              {"headerTextureUrl":"c","priority":2,"jumpUrl":"/c"}]})");
    const auto list = Overlay()->GetDialog<EventListUI>();
    EXPECT_FALSE(list->bAcicve()) << "the menu slides out first";
    Seconds(1);
    ASSERT_TRUE(list->bAcicve());
    EXPECT_TRUE(list->Owner().Find("Content/WithMain")->Active());
    TakeCalls();
    list->OnClickMisc(list->Owner().Find("Content/WithMain/MainBanner"));
    Seconds(1);
    EXPECT_NE(TakeCalls().find("{\"url\":\"/b\"}"), std::string::npos) << "the first of the best";
    EXPECT_FALSE(list->bAcicve()) << "it doesn't stay over what follows";
}

TEST_F(CommonPanelsTest, FailedEventsMoveOnlyThePlayerWhoStillWaits) {
    const auto menu = Overlay()->GetDialog<CommonMenuDialog>();
    const auto notice = Overlay()->GetDialog<InfomationDialog>();
    // Both rounds get the same failed reply and the same notice. They differ in whether the menu
    // is still open, and only then may closing the notice lead to a new page.
    for (const bool waits : {false, true}) {
        menu->Show(nullptr, {}, "A1B2");
        Seconds(0.6f);
        menu->OnClickSelect(nullptr, 2);
        Frames(1);
        if (!waits) menu->HideByForce();  // as when another scene opens
        Reply(R"({"_type":"80","error":"x"})");
        Seconds(0.6f);
        ASSERT_TRUE(notice->bAcicve());
        // Empties the record before the notice is closed, so that a "url" found below comes from
        // that answer.
        TakeCalls();
        notice->OnClickSelect(nullptr, 0);
        Seconds(2);
        EXPECT_EQ(TakeCalls().find("\"url\":") != std::string::npos, waits);
    }
}

TEST_F(CommonPanelsTest, MenuCopiesThePlayersId) {
    const auto menu = Overlay()->GetDialog<CommonMenuDialog>();
    const auto notice = Overlay()->GetDialog<InfomationDialog>();
    std::string copied;
    Clipboard::onCopy = [&](const std::string& text) { copied = text; };
    // The empty id comes second on purpose: the clipboard is read after both rounds and must still
    // hold "A1B2", so an empty id may not overwrite it.
    for (const char* id : {"A1B2", ""}) {
        menu->Show(nullptr, {}, id);
        Seconds(0.6f);
        menu->OnClickSelect(nullptr, 12);
        Seconds(0.7f);
        EXPECT_EQ(notice->bAcicve(), *id != 0) << "without an id nothing was copied";
        // Without this the notice of the first round would still be open when the second expects
        // none.
        notice->HideByForce();
    }
    EXPECT_EQ(Clipboard::Text(), "A1B2");
    EXPECT_EQ(copied, "A1B2") << "the application has it";
    // The callback refers to `copied`, a local of this test, and would otherwise outlive it.
    Clipboard::onCopy = nullptr;
}

TEST_F(CommonPanelsTest, EventListKeepsItsRowsForLater) {
    const auto list = Overlay()->GetDialog<EventListUI>();
    list->Open(EventListUI::EventList(6));
    list->Open(EventListUI::EventList(3));
    const auto rows = list->Owner().Find("Content/WithoutMain/List");
    int shown = 0, hidden = 0;
    // Inactive rows are included because the three spare ones must still exist: six were made for
    // the first list, and the second shows three and hides the rest.
    for (const auto& row : rows->GetAllBelow<EventListItem>(Include::Inactive)) {
        ++(row->Owner().Active() ? shown : hidden);
    }
    EXPECT_EQ(shown, 3);
    EXPECT_EQ(hidden, 3);
    EXPECT_EQ(rows->Find("MatchupEventListItem_Select02")->LocalPosition().y,
              rows->Find("First")->LocalPosition().y - 300);
}

TEST_F(CommonPanelsTest, ItemsWithoutPictureShowNoneOfAnEarlierReward) {
    const auto dialog = Overlay()->GetDialog<ItemGetDialogUI>();
    auto picture = [&](const char* slot) {
        return dialog->Owner().Find("Items")->Find(slot)->Get<PictureView>()->GetTexture();
    };
    // Plays the part of an earlier reward. The empty name given to Show() must then clear the slot
    // and not just skip it.
    dialog->Owner().Find("Items/1")->Get<PictureView>()->SetPicture("Images/Common/white");
    EXPECT_TRUE(picture("1"));
    dialog->Show("", "", std::vector<std::string>{"", "x"}, nullptr, true);
    EXPECT_FALSE(picture("1"));
    EXPECT_TRUE(dialog->Owner().Find("Items/2")->Active());
    EXPECT_FALSE(dialog->Owner().Find("Items/3")->Active());
}

TEST_F(CommonPanelsTest, LateEndOfAnOlderFadeLeavesTheNewCoverAlone) {
    using FADE_TYPE = GUIOverlayManager::FADE_TYPE;
    bool covered = false;
    Overlay()->FrontScreenFadeIn(FADE_TYPE::BLACK, nullptr);
    Seconds(1);
    Overlay()->FrontScreenFadeOut(nullptr);
    Seconds(0.1f);
    // Starts while the first cover is still fading out. The end of that older fade falls into the
    // shutter's time and may not pass for the shutter's own end, which would set `covered` too
    // early.
    Overlay()->FrontScreenFadeIn(FADE_TYPE::SHUTTER, [&] { covered = true; });
    Seconds(0.25f);
    EXPECT_FALSE(covered) << "the shutter takes 0.3 seconds";
    Seconds(0.1f);
    EXPECT_TRUE(covered);
    Overlay()->FrontScreenFadeOut(nullptr);
    Seconds(1);
    EXPECT_FALSE(Overlay()->FrontFadeAnimPlaying());
}

TEST_F(CommonPanelsTest, PicturesBehindScreensLeaveNoGap) {
    Screen::SetSize(720, 1280);  // 640 x 1138 units
    auto& picture = World::Create("picture").Add<PictureView>();
    // The scale is the larger of 640 / width and 1138 / height, but at least 1. 1280 x 720 gives
    // 0.5 and 1.58, so 1.58; 320 x 1000 gives 2 and 1.14, so 2; 700 x 1200 gives 0.91 and 0.95, so
    // it stays at 1.
    const std::pair<glm::ivec2, float> cases[] = {
        {{1280, 720}, 1138.0f / 720}, {{320, 1000}, 2}, {{700, 1200}, 1}};
    for (const auto& [size, scale] : cases) {
        picture.SetSize(size.x, size.y);
        Overlay()->FitTexture(&picture);
        EXPECT_FLOAT_EQ(picture.Owner().LocalScale().x, scale) << size.x;
    }
}

TEST_F(CommonPanelsTest, TwoQuickTapsOpenTheLiveScoresOnceSwitchedOn) {
    class Panel : public PublicViewingPanel {
    public:
        ServerAnswer Fetch(int64_t) override {
            const ServerAnswer answer;
            // Replies before the answer is even returned, so the caller has to cope with a reply
            // that is already there.
            answer.OnReply()(JSONElement());
            return answer;
        }
        void ShowFetched(int64_t) override { ++shown; }
        void Hide() override {}
        int shown = 0;
    };
    static const ClassRegistration<Panel> registration{"LiveScores"};
    auto& panel = World::Create("LiveScores").Add<Panel>();
    const Field* field = Overlay()->Class().fields().Find("m_PublicViewingTopUI");
    // Sets the overlay's field by its name through the class description, which puts the counting
    // panel where the overlay looks for the real one.
    field->type->point(field->In(static_cast<Object*>(Overlay().Get())), &panel);
    // Returns how often the panel was shown by this tap and sets the count back to 0, so each
    // check stands for itself.
    auto tap = [&](int framesBefore) {
        Frames(framesBefore);
        Overlay()->OnClickShowPPVEvent();
        return std::exchange(panel.shown, 0);
    };
    GUIOverlayManager::SaveEnablePPVData(false);
    tap(1);
    EXPECT_EQ(tap(1), 0);
    GUIOverlayManager::SaveEnablePPVData(true);
    EXPECT_EQ(tap(1), 0);
    // Eight frames are too long for a pair, but this tap starts a new one, which the tap five
    // frames later completes.
    EXPECT_EQ(tap(8), 0) << "267 ms later";
    EXPECT_EQ(tap(5), 1);
    EXPECT_FALSE(Overlay()->IsActiveBlockTouch());
    GUIOverlayManager::SaveEnablePPVData(false);
}

TEST_F(CommonPanelsTest, ItemBoxLinesUpItsPictures) {
    Node& node = World::Create("box");
    node.AddChild("Image").AddChild("ReverseImage");
    Node& origin = node.AddChild("Origin");
    // The first pivot gets no "Image" here, yet the last loop asks each pivot for one, so the box
    // has to supply it.
    for (int i = 1; i <= 5; ++i) {
        Node& pivot = origin.AddChild(fmt::format("Image{}", i));
        if (i > 1) pivot.AddChild("Image");
    }
    auto& box = node.Add<ItemBox>();
    box.Init();
    box.LineMultiImage({"a"}, 3);
    std::string places;
    for (const auto& pivot : origin.Children()) {
        if (pivot->Find("Image")->Active()) places += fmt::format("{} ", pivot->LocalPosition().x);
    }
    // Three pictures stand 15 apart and centred on the origin; the two pivots left over stay
    // hidden.
    EXPECT_EQ(places, "-15 0 15 ");
}
