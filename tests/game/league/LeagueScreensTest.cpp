/*
 * Plays through the league's screens with canned server replies. A test opens a scene by name,
 * presses buttons or calls a view directly, lets time pass, and then looks at the rows shown, the
 * requests sent and the shared LeagueData. Entries in replies override the answer for one path
 * until they are cleared, and TakeRequests empties the record of what was sent, so it is called
 * just before the step whose requests matter. Views share the records, and many tests check that a
 * failed, late or foreign reply doesn't disturb another view.
 */
#include "game/league/LeagueChangeMainViewButtonUI.h"
#include "game/league/LeagueDetailScene.h"
#include "game/league/LeagueMainScene.h"
#include "game/league/LeagueMainUI.h"
#include "game/league/LeagueSceneRoot.h"
#include "game/league/activity/LeagueMainViewActivityUI.h"
#include "game/league/build/LeagueInvestmentDialog.h"
#include "game/league/data/LeagueData.h"
#include "game/league/data/LeagueUtil.h"
#include "game/league/detail/LeagueDetailUI.h"
#include "game/league/detail/LeagueEmblemEditDialog.h"
#include "game/league/join/LeagueCreateUI.h"
#include "game/league/join/LeagueSearchUI.h"
#include "game/league/members/LeagueManagementUI.h"
#include "game/league/members/LeagueMemberListUI.h"
#include "game/league/pressurehomerun/LeagueMainViewPressureHomeRunUI.h"
#include "game/league/rankings/LeaguePastRankingUI.h"
#include "game/ui/GUIOverlayManager.h"
#include "game/ui/dialogs/InfomationDialog.h"
#include "tests/game/SceneTest.h"
#include "toolkit/RowList.h"

using namespace game;
using League::LeagueData;

namespace {

class LeagueScreensTest : public SceneTest {
protected:
    template <class T>
    static Ref<T> Dialog() {
        return GUIOverlayManager::I()->GetDialog<T>();
    }
    /// Presses a button of a view or dialog by its name, and waits for what follows.
    template <class T>
    void Click(const Ref<T>& on, const char* button) {
        const Ref<Node> node = on->Owner().FindDeep(button);
        // An ASSERT leaves only this function, not the test that called it, and it needs a void
        // return type; the same holds for Answer.
        ASSERT_TRUE(node) << button;
        on->OnClick(node);
        Seconds(1.5f);
    }
    template <class T>
    void Answer(const char* button) {
        // The dialog must already be open, so a missing notice is reported here under the button's
        // name.
        ASSERT_TRUE(Dialog<T>()->bAcicve()) << button;
        Click(Dialog<T>(), button);
    }
    template <class T>
    static bool Shows() {
        const auto found = World::FindType<T>();
        // A view can be active itself while a parent is switched off, so the whole branch above it
        // counts.
        return found && found->Owner().ActiveInTree();
    }
};

}  // namespace

TEST_F(LeagueScreensTest, SceneTypeDecidesTheFirstView) {
    Open("LEAGUE_TOP");
    EXPECT_TRUE(Shows<LeagueMainViewActivityUI>());
    Open("LEAGUE_TOP_MEMBER_LIST");
    EXPECT_TRUE(Shows<LeagueMemberListUI>());
    Open("LEAGUE_TOP_SCOUT_MANAGEMENT");
    EXPECT_TRUE(Shows<LeagueManagementScoutUI>());
    Open("LEAGUE_TOP_LEAGUE_SEARCH");
    EXPECT_TRUE(Shows<LeagueSearchUI>());
}

TEST_F(LeagueScreensTest, ManagementIsOnlyForLeaders) {
    // A member with this op isn't let into management and lands on the league's detail page
    // instead.
    std::string reply = R"({"userInfo":{"op":5},"guildInfo":{"id":7,"nm":"n"}})";
    Open("LEAGUE_TOP_AUTHORITY_MANAGEMENT", reply);
    EXPECT_TRUE(Shows<LeagueDetailUI>());
    EXPECT_FALSE(Shows<LeagueAuthorityTransferUI>());
}

TEST_F(LeagueScreensTest, WheelsInvestWhatTheyShow) {
    Open("LEAGUE_TOP");
    const int64_t before = LeagueData::Top().guildInfo.Money();
    Click(World::FindType<LeagueInfomationUI>(), "InvestingButton");
    const auto dialog = Dialog<LeagueInvestmentDialog>();
    // By finger: the wheel centres another digit.
    const auto wheels = dialog->Owner().GetAllBelow<SelectNumberInputs>(Include::Inactive);
    const auto centre = wheels[3]->Owner().GetBelow<CentreSnap>();
    // The digit chosen by finger must be the one that the button then counts from: 6 less 1 is 5
    // in the ten-thousands place, hence 50000 in the request.
    centre->CentreOn(centre->Owner().Find("06"));
    Click(dialog, "Down04");
    // Drops the requests of the opening, so that the next look finds only what the decision sent.
    TakeRequests();
    Click(dialog, "DecideButton");
    Answer<YesNoDialog2016>("Select0");
    EXPECT_NE(TakeRequests().find(R"("mn":50000)"), std::string::npos);
    Answer<InfomationDialog>("Select0");
    EXPECT_EQ(LeagueData::Top().guildInfo.Money(), before + 50000);
    EXPECT_EQ(LeagueData::Top().userInfo.Money(), 75000);
}

TEST_F(LeagueScreensTest, PagesGoOnAfterAVisitToAnotherTab) {
    Open("LEAGUE_TOP");
    const auto feed = World::FindType<LeagueMainViewActivityUI>();
    const auto screen = World::FindType<LeagueMainUI>();
    const auto drag = [&] {
        // Moves the list to its end first, then reports the end as a finger would, and leaves ten
        // frames for the reply.
        feed->Owner().GetBelow<RowList>()->view->SetPosition(0, 1);
        feed->OnScrollBottom();
        Frames(10);
    };
    drag();
    const size_t two = LeagueData::Top().activityInfo.size();
    screen->ChangeMainView(LeagueMainUI::MAIN_VIEW::BUILD);
    Seconds(1);
    screen->ChangeMainView(LeagueMainUI::MAIN_VIEW::ACTIVITY);
    Seconds(1);
    // The page number has to survive the visit to the other tab. Asking again for a page already
    // held would add nothing, because known entries are left out, and the size would stay at two
    // pages.
    drag();
    EXPECT_GT(LeagueData::Top().activityInfo.size(), two);
    // Three more pulls run past the last page; after an empty one the feed must stop asking.
    for (int i = 0; i < 3; ++i) drag();
    TakeRequests();
    drag();
    EXPECT_EQ(TakeRequests(), "") << "the last page brought nothing";
}

TEST_F(LeagueScreensTest, AListWhoseFirstPageFailedBeginsWithIt) {
    Open("LEAGUE_TOP");
    replies["guild2/rankingcreatelist"] = R"({"error":"down"})";
    World::FindType<LeagueMainScene>()->ChangeMainView(
        LeagueMainScene::MAIN_VIEW::PAST_RANKING_LIST);
    Seconds(1);
    Answer<InfomationDialog>("Select0");
    replies.clear();
    TakeRequests();
    const auto list = World::FindType<LeaguePastRankingUI>();
    // The failed page must not count as read: going on with page 1 would leave a gap at the top of
    // the list.
    list->OnScrollBottom();
    Frames(10);
    EXPECT_NE(TakeRequests().find(R"("pg":0)"), std::string::npos);
    EXPECT_GT(list->Owner().GetBelow<RowList>()->Count(), 0u);
}

TEST_F(LeagueScreensTest, APastRankingOpensAgainAfterAMembersPageAlsoFromAFurtherPage) {
    const auto ranking = [this] {
        Open("LEAGUE_TOP_PAST_RANKING");
        Seconds(1);
        return World::FindType<LeaguePastRankingDetailUI>();
    };
    // Without a ranking chosen before, the scene has no detail page to open.
    EXPECT_FALSE(ranking());
    // Built here instead of being taken from the list, so the reopened page has to rely on the
    // record it was given, as it must when the list it comes back to has loaded only its first
    // page.
    League::RankingCreateInfo old;
    old.id = 42;
    old.rnm = "昔の大会";
    World::FindType<LeaguePastRankingUI>()->ShowRankingDetail(old);
    Seconds(1);
    Click(World::FindType<LeaguePastRankingDetailUI>(), "Select_Thumbnail00");
    const auto again = ranking();
    ASSERT_TRUE(again);
    EXPECT_NE(again->Owner().FindDeep("Name")->Get<Label>()->Text().find("昔の大会"),
              std::string::npos);
}

TEST_F(LeagueScreensTest, ATabNeverShowsWhomAnotherListHasAskedFor) {
    Open("LEAGUE_TOP_SCOUT_MANAGEMENT");
    Seconds(1);
    replies["guild2/memberlist"] = R"({"error":"down"})";
    World::FindType<LeagueDetailScene>()->ChangeMainView(LeagueDetailScene::MAIN_VIEW::MEMBER);
    Seconds(1);
    Answer<InfomationDialog>("Select0");
    replies.clear();
    const auto members = World::FindType<LeagueManagementUserListUI>();
    // The scouted players were loaded first and the member list failed, so the tab has to ask anew
    // instead of showing whatever list came last.
    Click(members, "Tab01");
    EXPECT_EQ(members->Owner().GetBelow<RowList>()->Count(), 9u) << "not the two who were scouted";
}

TEST_F(LeagueScreensTest, ALateReplyFindsTheRecordsGone) {
    Open("LEAGUE_TOP");
    Frames(10);
    // The view isn't shown yet, so it has to be looked up among the inactive ones as well.
    const auto members = World::FindType<LeagueMemberListUI>(Include::Inactive);
    const auto screen = World::FindType<LeagueMainScene>();
    screen->ChangeMainView(LeagueMainScene::MAIN_VIEW::MEMBER_LIST);
    LeagueUtil::DBRequsetLeagueDetail(7);
    // Both requests are still on their way when the records go. Their replies must neither fill
    // the list nor create the records again.
    LeagueData::ReleaseDataAll();
    Frames(10);
    EXPECT_EQ(members->Owner().GetBelow<RowList>()->Count(), 0u);
    EXPECT_FALSE(LeagueData::topData);
    EXPECT_FALSE(LeagueData::detailData);
}

TEST_F(LeagueScreensTest, AnotherSceneCanAskHowTheLeagueStands) {
    Open("COMMUNITY_TOP");
    LeagueUtil::DBRequestLeagueTopData();
    Seconds(1);
    EXPECT_TRUE(LeagueData::topData);
    // The records are static and this scene isn't the league's, so the test lets them go itself.
    LeagueData::ReleaseDataAll();
}

TEST_F(LeagueScreensTest, AnExpelledSubLeaderLeavesHisPlace) {
    Open("LEAGUE_TOP_MEMBER_MANAGEMENT");
    Frames(10);
    // A copy, not a reference: the reply changes the shared record, and the old counts are needed
    // for comparison.
    const League::GuildInfo before = LeagueData::Top().guildInfo;
    LeagueUtil::DBRequsetLeagueMemberExpulsion("2001");
    Frames(10);
    EXPECT_EQ(LeagueData::Top().guildInfo.SubLeaderCount(), before.SubLeaderCount() - 1);
    EXPECT_EQ(LeagueData::Top().guildInfo.MemberCount(), before.MemberCount() - 1);
}

TEST_F(LeagueScreensTest, AnUntouchedCarouselHasAPart) {
    Open("LEAGUE_TOP_outside");
    const auto scene = World::FindType<LeagueCreateUI>(Include::Inactive);
    scene->Show();
    Frames(3);
    const League::Emblem emblem = scene->Owner().GetBelow<LeagueEmblemSelecter>()->Chosen();
    // Parts count from 1, so a carousel that nobody has turned must already report its first part
    // and not 0.
    EXPECT_EQ(emblem.baseColor, 1);
    EXPECT_EQ(emblem.framePattern, 1);
    EXPECT_EQ(emblem.motif, 1);
}

TEST_F(LeagueScreensTest, SearchSendsOnlyWhatWasChosen) {
    Open("LEAGUE_TOP_LEAGUE_SEARCH");
    Frames(5);
    const std::string requests = TakeRequests();
    EXPECT_NE(requests.find(R"(guild2/search {"_type":89,"ap":1,"nw":0,"pg":0)"), std::string::npos)
        << requests;
    // With its quotes the key can't match inside "_type"; a filter that wasn't chosen is left out,
    // not sent as 0.
    EXPECT_EQ(requests.find(R"("ty")"), std::string::npos);
}

TEST_F(LeagueScreensTest, TheEmblemIsSentOnlyWhenItHasChanged) {
    Open("LEAGUE_TOP_MEMBER_MANAGEMENT");
    const auto detail = World::FindType<LeagueDetailUI>(Include::Inactive);
    const auto dialog = Dialog<LeagueEmblemEditDialog>();
    detail->Show();
    dialog->Show(*detail);
    Seconds(1);
    TakeRequests();
    // Nothing was turned, so the dialog answers with a notice and spares the server a request.
    Click(dialog, "DecideButton");
    EXPECT_EQ(TakeRequests(), "");
    Answer<InfomationDialog>("Select0");
    dialog->Show(*detail);
    Seconds(1);
    // One step to the right brings motif 2, which has to arrive both in the request and in the
    // shared record.
    Click(dialog, "ArrowRightButton03");
    Click(dialog, "DecideButton");
    EXPECT_NE(TakeRequests().find(R"("em":2)"), std::string::npos);
    EXPECT_EQ(LeagueData::Top().guildInfo.em, 2);
}

TEST_F(LeagueScreensTest, AFeedThatNeverComesLetsThePlayerGo) {
    Open("LEAGUE_TOP");
    const auto feed = World::FindType<LeagueMainViewActivityUI>();
    // Marks the feed as out of date, so that Show asks for it again.
    LeagueData::Top().isAcitivityUpdate = true;
    replies["guild2/activity"] = R"({"error":"down"})";
    feed->Show();
    Frames(5);
    int notices = 0;
    // The bound of 10 ends the loop even if the view kept retrying without end.
    for (; notices < 10 && Dialog<InfomationDialog>()->bAcicve(); ++notices) {
        Seconds(1);
        Answer<InfomationDialog>("Select0");
    }
    EXPECT_EQ(notices, 4) << "each of two failures has an error and a notice";
    // The old rows stay in place, so the player still has something to read after the failures.
    EXPECT_GT(feed->Owner().GetBelow<RowList>()->Count(), 0u);
    EXPECT_TRUE(LeagueData::Top().isAcitivityUpdate) << "the next visit asks again";
}

TEST_F(LeagueScreensTest, ATabThatNeverComesLeavesTheOneBeforeLit) {
    Open("LEAGUE_TOP");
    replies["guildpressure/top"] = R"({"error":"down"})";
    const auto tabs = World::FindType<LeagueChangeMainViewButtonUI>();
    Click(tabs, "PressureHRButton");
    Answer<InfomationDialog>("Select0");
    // The light moves only once the new tab's data has come; until then it stays with the view
    // that is really shown.
    EXPECT_TRUE(tabs->Owner().Find("EventButton/TextActive")->Active());
}

TEST_F(LeagueScreensTest, TheChosenTabComesBackWithNewFigures) {
    Open("LEAGUE_TOP");
    const auto screen = World::FindType<LeagueMainUI>();
    screen->ChangeMainView(LeagueMainUI::MAIN_VIEW::BUILD);
    Seconds(1);
    // Changed while the tab is open, so only a refresh on the way back can bring the new figure.
    LeagueData::Top().guildInfo.UpdateMemberCount(3);
    LeagueSceneRoot::I()->ChangeSubScene(LeagueSceneRoot::SUBSCENE::LEAGUE_DETAIL);
    Seconds(1.5f);
    LeagueSceneRoot::I()->ChangeSubScene(LeagueSceneRoot::SUBSCENE::MAIN);
    Seconds(1.5f);
    const auto members = screen->Owner().Find("Build/Members");
    EXPECT_TRUE(members->ActiveInTree());
    // The figure stands between colour tags, so the brackets keep 13 or 30 from passing for 3.
    EXPECT_NE(members->Get<Label>()->Text().find("]3["), std::string::npos);
}

TEST_F(LeagueScreensTest, TheNextTurnComesWhileThePhoneSleeps) {
    Open("LEAGUE_TOP_PRESSURE_HOME_RUN");
    Seconds(1);
    ASSERT_TRUE(LeagueData::pressureHomeRunTopData);
    // A reference into the shared record, so the view sees these times when Show reads it again.
    auto& event = *LeagueData::pressureHomeRunTopData->eventData;
    event.isActiveBatting = false;
    event.termSwitchingTime = event.now + 7200;
    const auto view = World::FindType<LeagueMainViewPressureHomeRunUI>();
    view->Show();
    const Ref<Node> lock = view->Owner().FindDeep("Lock");
    // A single frame that lasts an hour, as after a sleep. Of the 7200 seconds some 3599 are left
    // after the extra second, which gives 0:59:5x; the second hour uses up the rest and the lock
    // opens.
    Frames(1, 3600);
    Seconds(1);
    EXPECT_TRUE(lock->Active());
    EXPECT_NE(lock->FindDeep("Message")->Get<Label>()->Text().find(" 0:59:5"), std::string::npos);
    Frames(1, 3600);
    Seconds(1);
    EXPECT_FALSE(lock->Active());
}
