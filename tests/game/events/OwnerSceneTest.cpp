/*
 * Plays the owner event as a user would, with presses, drags and fingers on its screens, and
 * checks what was sent and what is shown afterwards. The prepared replies let the server accept,
 * refuse, fall silent or say too little, and the tests watch that a screen neither gets ahead of
 * it nor gets stuck. Most steps go through Press, which waits after each press, and reading the
 * log with HasAsked or TakeRequests empties it. The dugout tests start in OpenDugout and find
 * players by their id.
 */
#include "engine/graphics/Screen.h"
#include "game/app/SceneManager.h"
#include "game/events/owner/battle/BattleScene.h"
#include "game/events/owner/data/ManagementData.h"
#include "game/events/owner/dugout/DugoutMainScene.h"
#include "game/events/owner/players/CharaListItem.h"
#include "game/ui/Screens.h"
#include "game/ui/dialogs/InfomationDialog.h"
#include "tests/game/SceneTest.h"

using namespace game;
using namespace game::Management;

namespace {

using MainView = DugoutMainScene::MainView;

class OwnerSceneTest : public SceneTest {
protected:
    // The event data is shared by the whole program and would otherwise reach the next test.
    ~OwnerSceneTest() override { ManagementData::ReleaseDataAll(); }

    /// Presses a button that the player sees, and waits for what follows.
    void Press(const char* path, float seconds = 1.5f) {
        // The button must exist and be enabled, so a press also proves that the player could have
        // made it. A failure here ends the press but not the test around it.
        const Ref<Node> node = World::Find(path);
        ASSERT_TRUE(node) << path;
        ASSERT_TRUE(node->Get<Button>()->Enabled()) << path;
        node->Get<Button>()->onClick(*node);
        Seconds(seconds);
    }
    // An empty text means that no notice is open, so tests can compare with it directly.
    static std::string Notice() {
        const auto dialog = Dialog<InfomationDialog>();
        return dialog->bAcicve() ? dialog->Owner().Find("Text")->Get<Label>()->Text() : "";
    }
    void CloseNotice() { Press("InfomationDialog/Bottom/Select0"); }
    // Empties the log, whatever the answer. A second question about the same requests would get a
    // no.
    bool HasAsked(const char* what) { return TakeRequests().find(what) != std::string::npos; }

    // The log is emptied once the dugout is open, so tests see their own requests. The result is
    // empty if the press didn't lead there, which is why most tests check it first.
    Ref<DugoutMainScene> OpenDugout(const char* document) {
        Open(document);
        Seconds(1);
        Press("BattleButton");
        TakeRequests();
        return World::FindType<DugoutMainScene>();
    }
    // Turns a place in the interface into a point on the screen: measured from the root in its own
    // units, scaled to pixels, and moved from the middle of the screen, where the root has its
    // zero.
    static Vec2 PixelsOf(const Node& node) {
        const Ref<UiRoot> root = UiRoot::Of(node);
        const Vec2 middle(float(Screen::Width()) / 2, float(Screen::Height()) / 2);
        return middle + Vec2(root->Owner().ToLocal(node.Position())) * root->PixelsPerUnit();
    }
    // The search needs a card, and one that carries nothing but the id is enough. The dugout has
    // to be open already.
    static Ref<EventDugoutCharaItem> RowOf(int charaId) {
        const auto card = std::make_shared<Management::CharaData>();
        card->charaId = charaId;
        return World::FindType<DugoutMainScene>()->CharaItemManager()->GetCharaList(card);
    }
    // Moves the finger 40 pixels after touching, which makes it a drag and not a tap. The finger
    // stays down, and the caller decides what becomes of it.
    void Catch(const Ref<EventDugoutCharaItem>& row) {
        auto& gestures = World::Get<SceneGestures>();
        const Vec2 start = PixelsOf(row->Owner());
        gestures.onTouchDown(start);
        Frames(1);
        gestures.onTouch(start + Vec2(0, 40));
        Frames(1);
    }
    void Drag(const Ref<EventDugoutCharaItem>& from, const Ref<EventDugoutCharaItem>& to) {
        // Measured before anything is picked up, in case the rows shift once a player hangs on the
        // finger.
        const Vec2 end = PixelsOf(to->Owner());
        Catch(from);
        World::Get<SceneGestures>().onTouchUp(end);
        Seconds(1);
    }
};

}  // namespace

TEST_F(OwnerSceneTest, AnEmptySlotNeverReachesAGame) {
    const auto dugout = OpenDugout("MANAGEMENT_MAIN_gaps");
    ASSERT_TRUE(dugout);
    Press("Buttons/DecideButton");
    EXPECT_NE(Notice(), "");
    CloseNotice();
    Press("Field/BullpenButton");
    // Going back from the bullpen passes through the batting order, where a player who is missing
    // in the field has no row.
    Press("Buttons/BackButton");
    ASSERT_EQ(dugout->CurrentMainView(), MainView::BATTING_ORDER);
    EXPECT_TRUE(World::Find("BattingOrder/Rows/Select03"));
    EXPECT_FALSE(World::Find("BattingOrder/Rows/Select04")) << "nobody stands there";
    Press("BattingOrder/OK");
    ASSERT_EQ(dugout->CurrentMainView(), MainView::BULLPEN);
    Press("Buttons/DecideButton");
    EXPECT_NE(Notice(), "");
    // Covers the whole way since the dugout was opened: neither of the two attempts to decide has
    // sent anything.
    EXPECT_EQ(TakeRequests(), "");
}

TEST_F(OwnerSceneTest, ARefusedChangeLeavesTheSlotToBeFilledAgain) {
    const auto dugout = OpenDugout("MANAGEMENT_MAIN_gaps");
    ASSERT_TRUE(dugout);
    // A copy of the team before any change, to compare with after each refusal.
    const EventLineup before = dugout->Team();
    replies["eventmanagement/order"] = R"({"error": "混み合っています"})";
    // Twice, because a first refusal could leave something behind that stops the second try.
    for (int time = 0; time < 2; ++time) {
        Press("Field/CF/UnsetButton");
        const auto first = World::Find("Contents/Select_CharaList00");
        ASSERT_TRUE(first);
        EXPECT_TRUE(first->Get<CharaListItem>()->GetCharaData()->IsBatter());
        Press("Contents/Select_CharaList00");
        CloseNotice();
        EXPECT_EQ(dugout->CurrentMainView(), MainView::FIELD);
        EXPECT_TRUE(dugout->Team().IsSame(before));
    }
    // Back to the usual replies, so the same two presses now succeed and close the gap.
    replies.clear();
    Press("Field/CF/UnsetButton");
    Press("Contents/Select_CharaList00");
    EXPECT_FALSE(dugout->IsThereFieldEmpty());
}

TEST_F(OwnerSceneTest, DraggedPlayersChangePlacesWhenTheServerAgrees) {
    const auto dugout = OpenDugout("MANAGEMENT_MAIN_japan");
    ASSERT_TRUE(dugout);
    const auto starter = RowOf(301), spare = RowOf(311);
    // Remembered before the drags, since it is the place in which both players are looked for
    // afterwards.
    const auto slot = starter->GetPosLineup();
    ASSERT_NE(slot, DUGOUT_POSLINEUP::L_NONE);
    replies["eventmanagement/order"] = R"({"error": "混み合っています"})";
    // The refusal must leave the starter in his slot and the finger empty.
    Drag(spare, starter);
    CloseNotice();
    EXPECT_EQ(dugout->Team().GetPosLineup()[slot]->charaId, 301);
    EXPECT_FALSE(dugout->IsCatching());
    replies.clear();
    Drag(spare, starter);
    // The change is saved at once, but marked as not yet the final team.
    EXPECT_TRUE(HasAsked(R"("isFinish":"0")"));
    EXPECT_EQ(dugout->Team().GetPosLineup()[slot]->charaId, 311);
    EXPECT_EQ(RowOf(311)->GetPosLineup(), slot);

    // Picked up and never let go: the view changes under the finger, and the player must be
    // dropped.
    Catch(RowOf(311));
    ASSERT_TRUE(dugout->IsCatching());
    Press("Buttons/DecideButton");
    EXPECT_EQ(dugout->CurrentMainView(), MainView::BATTING_ORDER);
    EXPECT_FALSE(dugout->IsCatching()) << "nobody hangs on the finger any more";
}

TEST_F(OwnerSceneTest, AChangeWithoutAnAnswerLeadsToTheTop) {
    ASSERT_TRUE(OpenDugout("MANAGEMENT_MAIN_japan"));
    // Different from a plain refusal, after which he stays in the dugout: here nobody knows
    // whether the change was made, so the state is fetched anew.
    replies["eventmanagement/order"] = R"({"error": "途中で切れました", "noAnswer": true})";
    Drag(RowOf(311), RowOf(301));
    CloseNotice();
    EXPECT_TRUE(HasAsked("eventmanagement/top")) << "the server may have made the change";
}

TEST_F(OwnerSceneTest, ASecondFingerNeitherPicksUpNorDrops) {
    const auto dugout = OpenDugout("MANAGEMENT_MAIN_japan");
    ASSERT_TRUE(dugout);
    // Both places are taken before the touch, as the rows may move afterwards. The fingers go
    // through the input itself here, so that their numbers count.
    const Vec2 spare = PixelsOf(RowOf(311)->Owner()), starter = PixelsOf(RowOf(301)->Owner());
    auto& input = World::Get<Input>();
    input.FingerDown(1, spare);
    // Holding still for a second picks the player up too, without any movement.
    Seconds(1);
    ASSERT_TRUE(dugout->IsCatching());
    // The second finger touches and leaves right above the target. Were it taken for the first,
    // the player would be dropped there.
    input.FingerDown(2, starter);
    Frames(3);
    input.FingerUp(2, starter);
    Frames(3);
    EXPECT_TRUE(dugout->IsCatching());
    EXPECT_FALSE(HasAsked("eventmanagement/order"));
    input.FingerMove(1, starter);
    input.FingerUp(1, starter);
    Seconds(1);
    EXPECT_TRUE(HasAsked("eventmanagement/order"));
    EXPECT_FALSE(dugout->IsCatching());
}

TEST_F(OwnerSceneTest, EachViewHasItsOwnBench) {
    ASSERT_TRUE(OpenDugout("MANAGEMENT_MAIN_japan"));
    // One letter per row in the order of the grid, p for a pitcher and b for anybody else.
    const auto bench = [] {
        std::string kinds;
        for (const auto& row :
             World::Find("Bench/Scroll/Grid")->GetAllBelow<EventDugoutCharaItem>()) {
            kinds += row->GetCharaData()->IsPitcher() ? "p" : "b";
        }
        return kinds;
    };
    EXPECT_EQ(bench(), "bbbbb");
    Press("Field/BullpenButton");
    EXPECT_EQ(bench(), "p");
    // Two steps back, through the batting order to the field, and the batters must be on the bench
    // again.
    Press("Buttons/BackButton");
    Press("BattingOrder/Back");
    EXPECT_EQ(bench(), "bbbbb");
}

TEST_F(OwnerSceneTest, ARefusedFirstReplyIsToldAndLeadsToTheNews) {
    const std::pair<const char*, const char*> scenes[] = {
        {"MANAGEMENT_ROOT", "開催期間外です"}, {"MANAGEMENT_BATTLE", "試合がありません"}};
    for (const auto& [scene, why] : scenes) {
        // The error is in the reply with which the scene opens, so there is nothing to show but
        // the notice.
        Open(scene, fmt::format(R"({{"errorMsg": "{}"}})", why));
        Seconds(1);
        EXPECT_EQ(Notice(), why);
        // Clears the calls made while opening, so the one for leaving must come from closing the
        // notice.
        TakeCalls();
        CloseNotice();
        Seconds(1);
        EXPECT_NE(TakeCalls().find("closeGameViewComplete"), std::string::npos) << scene;
    }
}

TEST_F(OwnerSceneTest, StartingOverIsToldWhenItHasHappened) {
    Open("MANAGEMENT_ROOT");
    Seconds(1);
    TakeRequests();
    Press("TopUI/StartButton");
    Press("YesNoDialog2016/Bottom/Select0");
    // The first yes just brings the second question, which stands under the same path.
    EXPECT_EQ(TakeRequests(), "") << "he is asked twice";
    replies["eventmanagement/starter"] = R"({"error": "混み合っています"})";
    Press("YesNoDialog2016/Bottom/Select0");
    EXPECT_TRUE(HasAsked("eventmanagement/starter"));
    EXPECT_EQ(Notice(), "混み合っています");
    // The refused attempt is left behind by opening the scene again, and the whole way is repeated
    // with a reply that agrees.
    replies.clear();
    Open("MANAGEMENT_ROOT");
    Seconds(1);
    Press("TopUI/StartButton");
    Press("YesNoDialog2016/Bottom/Select0");
    Press("YesNoDialog2016/Bottom/Select0");
    EXPECT_NE(Notice().find("やり直しました"), std::string::npos);
    CloseNotice();
    EXPECT_TRUE(World::Find("MainUI"));
}

TEST_F(OwnerSceneTest, AfterARecoveryNothingOpensBeforeItsNotice) {
    Open("MANAGEMENT_MAIN");
    Seconds(1);
    // Takes his energy away after the scene has loaded, so the next button has to offer a recovery
    // first.
    ManagementData::officeData->DeserializeRecoverData(
        JSONElement(R"({"userEventData":{"energy":0,"energyRefreshSeconds":900}})"));
    Press("ShapeButton");
    Press("EnergyRecoverDialog/Ways/BrixaBallButton");
    // Waits less than usual, to look into the gap between the answer and the notice.
    Press("EnergyRecoverDialog2/Bottom/Select1", 0.8f);
    // Up to 60 frames until the notice is there, and in each of them touches must be blocked, or
    // he could open something underneath.
    for (int frame = 0; frame < 60 && Notice().empty(); ++frame) {
        EXPECT_TRUE(GUIOverlayManager::I()->IsActiveBlockTouch()) << frame;
        Frames(1);
    }
    EXPECT_EQ(Notice(), "エナジーを回復しました");
    Seconds(1);
    CloseNotice();
    EXPECT_TRUE(World::Find("CharaListUI")) << "what he wanted the energy for";
}

TEST_F(OwnerSceneTest, TheRankingIsAskedForOnEachVisit) {
    Open("MANAGEMENT_ROOT");
    Seconds(1);
    for (int visit = 0; visit < 2; ++visit) {
        Press("TopUI/Common/RankingButton", 2);
        const std::string asked = TakeRequests();
        // The first and the last find differ only if the word stands there at least twice. Without
        // any, both would be the same and the check would fail.
        EXPECT_NE(asked.find("rankinglist"), asked.rfind("rankinglist"))
            << "by the top, and by the tab";
        Press("RankingUI/Lists/Select1");
        EXPECT_TRUE(HasAsked(R"("feature":1)"));
        Press("RankingUI/Lists/Select1");
        EXPECT_EQ(TakeRequests(), "") << "it shows already";
        Press("RankingUI/BackButton");
    }
}

TEST_F(OwnerSceneTest, WhenAllIsOverHisOpinionIsAskedUntilHeGivesIt) {
    // The 36 of this reply has to turn up again in the address that is opened at the end.
    Open("MANAGEMENT_ROOT", R"({"eventData":{"eventStatus":9,"boardEventType":36}})");
    Seconds(1);
    TakeCalls();
    Press("Common/OpinionButton");
    Press("OpinionBoxConfirmDialog/Bottom/Select1");
    // Saying no keeps him in the event, and the button must be there to ask him again.
    EXPECT_EQ(TakeCalls().find("closeGameViewComplete"), std::string::npos);
    Press("Common/OpinionButton");
    Press("OpinionBoxConfirmDialog/Bottom/Select0");
    EXPECT_NE(TakeCalls().find("/help/opinionbox?et=36"), std::string::npos);
}

TEST_F(OwnerSceneTest, HisCardShowsNoAbilityAndNoLevelOfOne) {
    // The reply does give a name and a level for the ability. The card has to show "none" in spite
    // of them.
    replies["eventmanagement/carddetail"] =
        R"({"uc":{"id":"7301","abLv":3,"chara":{"season":2501,"ab":21,"abn":"闘志","mainPos":8}}})";
    Open("MANAGEMENT_MAIN");
    Seconds(1);
    Press("CharaListButton", 2);
    Press("Contents/Select_CharaList00");
    const auto ability = World::Find("CharaDetailUI")->FindDeep("AbiName");
    ASSERT_TRUE(ability);
    EXPECT_EQ(ability->Get<Label>()->Text(), "なし");
}

TEST_F(OwnerSceneTest, AnUnansweredOfferLeadsToTheTop) {
    replies["eventmanagement/renew"] = R"({"error": "混み合っています"})";
    Open("MANAGEMENT_MAIN_off");
    Seconds(1);
    Press("ItemGetDialogUI/Bottom/Close");
    // Three notices follow one another after the dialog, and each has to be closed before the
    // buttons can be reached.
    for (int notice = 0; notice < 3; ++notice) CloseNotice();
    Press("RenewContractButton", 2);
    Press("Contents/Select_CharaList00", 2);
    Press("Rates/SelectSalary0");
    Press("ContractConfirmDialog/Bottom/YesButton");
    EXPECT_FALSE(World::Find("CharaDetailUI")) << "it makes room for the notice";
    // Emptied while the notice is still open, so the top must be asked for by closing it and not
    // earlier.
    TakeRequests();
    CloseNotice();
    EXPECT_TRUE(HasAsked("eventmanagement/top"));
}

TEST_F(OwnerSceneTest, ShortRepliesShowWhatThereIs) {
    // The reply has no schedule, no calendar and no team, and the other two are empty. The screens
    // must open without them, with no day in the week and an entry that says the list is empty.
    replies["eventmanagement/office"] = R"({"userEventData":{"seasonStatus":1,"energy":9}})";
    replies["eventmanagement/playerlist"] = "{}";
    replies["eventmanagement/match"] = "{}";
    Open("MANAGEMENT_MAIN");
    Seconds(1);
    ASSERT_TRUE(World::Find("MainUI"));
    EXPECT_FALSE(World::Find("MainUI/Week/Day1"));
    EXPECT_TRUE(World::Find("Buttons/ShapeButton")) << "an unknown day is one of rest";
    Press("MainUI/CharaListButton", 2);
    EXPECT_TRUE(World::Find("CharaListUI/List/Empty"));
}
