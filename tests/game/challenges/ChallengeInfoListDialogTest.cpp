/*
 * Plays the challenge list as a player does: open it, press buttons, close it. Answers come from
 * replies, keyed by request path, and the tests look at what was sent, which nodes are visible and
 * how the badge count moves. OpenList must come before Click, Shows and CloseNotice, which work on
 * dialogs already there. Time passes only through Seconds and Frames, so each step has to wait for
 * its answer and animation before the next. Requests are taken before an action where a later
 * search must find new ones alone.
 */
#include "game/challenges/ChallengeInfoListDialog.h"

#include "engine/files/WebRequest.h"
#include "game/ui/ScreenCalls.h"
#include "game/ui/Screens.h"
#include "game/ui/dialogs/InfomationDialog.h"
#include "tests/game/SceneTest.h"

using namespace game;

namespace {

// Keeps what the dialog shares with its caller: the badge record, read here after claims, and the
// number of times the closing callback ran.
class ChallengeInfoListDialogTest : public SceneTest {
protected:
    // An empty reply leaves the list's answer as it was. Another is set after the scene has
    // opened, just before the dialog asks for it.
    void OpenList(std::string reply = {}) {
        Open("EVENT_WORLD_TOP_2016_open");
        if (!reply.empty()) replies["dailyChallenge/list"] = std::move(reply);
        badges = std::make_shared<CommonData::MenuData>();
        badges->dailyChallengeClearCount = 2;
        ScreenCalls::ShowDailyChallenges(badges, nullptr, [this] { ++hidden; });
        Seconds(3);
        // The requests of opening are dropped, so a test sees those of its own clicks.
        TakeRequests();
    }
    // Presses the first visible node whose name starts with the given text; the same button on a
    // hidden tab is skipped. If none is found, the ASSERT leaves only this helper, and the test
    // itself goes on.
    void Click(std::string_view button, float seconds = 1.5f) {
        const auto dialog = Dialog<ChallengeInfoListDialog>();
        const auto found = dialog->Owner().FindDeep([&](const Node& node) {
            return node.ActiveInTree() && node.Name().starts_with(button);
        });
        ASSERT_TRUE(found) << button;
        dialog->OnClick(found);
        Seconds(seconds);
    }
    void CloseNotice() {
        const auto notice = Dialog<InfomationDialog>();
        ASSERT_TRUE(notice->bAcicve());
        notice->OnClick(notice->Owner().FindDeep("Select0"));
        Seconds(1.5f);
    }
    // A node that doesn't exist counts as not shown, the same as one that is there but inactive.
    static bool Shows(const char* node) {
        const auto found = Dialog<ChallengeInfoListDialog>()->Owner().FindDeep(node);
        return found && found->ActiveInTree();
    }

    std::shared_ptr<CommonData::MenuData> badges;
    int hidden = 0;
};

}  // namespace

TEST_F(ChallengeInfoListDialogTest, RewardIsClaimedOnceAndTheSharedBadgeFalls) {
    OpenList();
    Click("Button_Complete");
    EXPECT_NE(TakeRequests().find(R"("ucid":"12")"), std::string::npos);
    CloseNotice();
    EXPECT_EQ(badges->dailyChallengeClearCount, 1);
    // Without this the search below would also run over the requests that followed the first
    // claim.
    TakeRequests();
    Click("Button_MultiReceipt");
    // The quote right behind 13 matters: the claim for all asks for the one that is left and no
    // longer for 12.
    EXPECT_NE(TakeRequests().find(R"("ucid":"13")"), std::string::npos);
    CloseNotice();
    EXPECT_EQ(badges->dailyChallengeClearCount, 0);
    Click("Close");
    EXPECT_EQ(hidden, 1);
}

TEST_F(ChallengeInfoListDialogTest, RefusedOrSilentClaimLeavesTheListUsable) {
    OpenList();
    // An answer without a result is no confirmation: no notice opens, the badge stays at 2 and the
    // tabs still react.
    replies["dailychallenge/receipt"] = "{}";
    Click("Button_Complete");
    EXPECT_FALSE(Dialog<InfomationDialog>()->bAcicve());
    EXPECT_EQ(badges->dailyChallengeClearCount, 2);
    Click("Tab_4_Weekly");
    EXPECT_TRUE(Shows("002"));
    EXPECT_FALSE(Shows("003"));
}

// Claiming 12, the last ordinary challenge, makes 16, the one marked allClearFlg, claimable. That
// is known only from the list fetched after the claim, so the outcome hangs on whether that list
// arrives.
TEST_F(ChallengeInfoListDialogTest, TheLastClaimBringsTheRewardForAll) {
    const auto list = [](int first, int all) {
        // Doubled braces are literal ones for fmt; list(2, 1) gives a waiting 12 and a 16 that
        // isn't ready.
        return fmt::format(R"({{"list":{{"daily":[{{"id":12,"status":{}}},)"
                           R"({{"id":16,"allClearFlg":1,"status":{}}}]}}}})",
                           first, all);
    };
    const auto claimTwice = [&](std::string listAfterwards) {
        OpenList(list(2, 1));
        replies["dailychallenge/receipt"] = R"({"ucid":12,"result":true})";
        // Set after OpenList, so the dialog opens with the old list and gets this one when it asks
        // again.
        replies["dailyChallenge/list"] = std::move(listAfterwards);
        Click("Button_Complete");
        if (Dialog<InfomationDialog>()->bAcicve()) CloseNotice();
        TakeRequests();
        Click("Button_Complete");
        // True if the second press claimed 16, which needs its status to have become 2.
        return TakeRequests().find(R"("ucid":"16")") != std::string::npos;
    };
    EXPECT_TRUE(claimTwice(list(3, 2)));
    EXPECT_FALSE(claimTwice(R"({"errorMsg":"混み合っています"})"));
    CloseNotice();
    Click("Close");
    // Both runs share the counter, so 1 means that only the dialog closed by its button has called
    // back.
    EXPECT_EQ(hidden, 1) << "the list can still be used";
}

// The first list says eventChallengeClear, the one fetched after the claim doesn't. The picture
// must still appear when the event tab is opened, so the flag has to outlive the list it came
// with.
TEST_F(ChallengeInfoListDialogTest, AnEventsEndIsCelebratedAlsoOnceTheListHasComeAnew) {
    const auto list = [](const char* more) {
        // The extra text lands behind the list object, at the top level of the reply, and so has
        // to bring its own comma.
        return fmt::format(R"({{"list":{{"daily":[{{"id":12,"status":2}},)"
                           R"({{"id":16,"allClearFlg":1,"status":1}}],)"
                           R"("event":[{{"id":31,"status":3}}]}}{}}})",
                           more);
    };
    OpenList(list(R"(,"eventChallengeClear":true)"));
    replies["dailychallenge/receipt"] = R"({"ucid":12,"result":true})";
    replies["dailyChallenge/list"] = list("");
    Click("Button_Complete");
    EXPECT_NE(TakeRequests().find("dailyChallenge/list"), std::string::npos);
    // Looks after half a second instead of the usual 1.5.
    Click("Tab_3_Event", 0.5f);
    EXPECT_TRUE(Shows("Picture"));
}

TEST_F(ChallengeInfoListDialogTest, TabsFollowTheKindsThatAreOffered) {
    const std::string event = R"("event":[{"id":1}],"special":[{"id":2}])";
    OpenList(R"({"list":{"daily":[{"id":3,"master":{}}],)" + event + R"(},"isGuildOpen":false})");
    EXPECT_TRUE(Shows("Tab_5_Event"));
    EXPECT_TRUE(Shows("Tab_5_Special"));
    EXPECT_FALSE(Shows("Tab_5_Guild"));
    EXPECT_TRUE(Shows("001"));  // without rewards

    OpenList(R"({"list":{)" + event + R"(},"isGuildOpen":false})");
    EXPECT_FALSE(Shows("Tab_5_Guild"));  // also when there is nothing for today

    OpenList(R"({"list":{)" + event + R"(},"isGuildOpen":true})");
    EXPECT_TRUE(Shows("Tab_5_Special"));
    EXPECT_FALSE(Shows("Button_MultiReceipt"));  // there is nothing for today
    Click("Tab_5_Guild");
    EXPECT_TRUE(Shows("GuildJoin"));
    // At level 9 the guild button ends in a notice. Closing that must leave the list open and,
    // with it, the touch block over the scene.
    ScreenCalls::SetChallengeUserLevel(9);
    Click("GuildJoin");
    CloseNotice();
    EXPECT_TRUE(Dialog<ChallengeInfoListDialog>()->bAcicve());
    EXPECT_TRUE(GUIOverlayManager::I()->IsActiveBlockTouch());
}

TEST_F(ChallengeInfoListDialogTest, ANewDayBringsItsChallengesWhileTheListIsOpen) {
    OpenList();
    Click("Tab_4_Weekly");
    TakeRequests();
    WebRequest::SetPatience(5000);
    for (const int asked : {1, 0}) {  // then the list is a new one
        // The first round leaps four days in one frame and must fetch a list. The second adds no
        // time, so another request would mean that the new list was taken for an old one.
        Frames(1, asked * 4 * 24 * 3600.0f);
        Seconds(2);
        EXPECT_EQ(TakeRequests().find("dailyChallenge/list") != std::string::npos, asked == 1);
    }
    // The patience is static and would otherwise stay raised for later tests.
    WebRequest::SetPatience(0);
    EXPECT_TRUE(Shows("002"));
    // The weekly tab chosen before the new list came must still be the open one.
    EXPECT_FALSE(Shows("003")) << "another tab";
    Click("Close");
    EXPECT_EQ(hidden, 1);
}

TEST_F(ChallengeInfoListDialogTest, ANewDaysListThatDoesntComeLeavesTheOldOne) {
    OpenList();
    replies["dailyChallenge/list"] = R"({"errorMsg":"混み合っています"})";
    WebRequest::SetPatience(5000);
    Frames(1, 24 * 3600.0f);
    Seconds(2);
    EXPECT_NE(TakeRequests().find("dailyChallenge/list"), std::string::npos);
    CloseNotice();
    // A minute after the failed fetch no second one may have been sent; the old list stays in use,
    // as the tab and the close button show.
    Seconds(60);
    WebRequest::SetPatience(0);
    EXPECT_EQ(TakeRequests().find("dailyChallenge/list"), std::string::npos) << "once is enough";
    Click("Tab_4_Weekly");
    EXPECT_TRUE(Shows("002"));
    Click("Close");
    EXPECT_EQ(hidden, 1);
}

TEST_F(ChallengeInfoListDialogTest, ThePlayersLevelIsKnownInLaterScenesToo) {
    // The level outlives a scene, so one left by an earlier test, such as the 9 above, is cleared
    // first. MATCHUP_2016 then has to supply it, and OpenList moves on to another scene before it
    // is needed.
    ScreenCalls::SetChallengeUserLevel(0);
    Open("MATCHUP_2016");
    OpenList();
    Click("Tab_4_Guild");
    Click("GuildPage", 3);
    EXPECT_FALSE(Dialog<InfomationDialog>()->bAcicve());
    EXPECT_NE(TakeRequests().find("guild2/top"), std::string::npos);
}

TEST_F(ChallengeInfoListDialogTest, HeaderAndFooterCountTheSameRewards) {
    Open("MATCHUP_2016");
    // Asks the header anew at every use instead of holding on to one record.
    const auto menu = [] { return GUIOverlayManager::I()->GetHeaderUI()->Menu(); };
    const int before = menu()->dailyChallengeClearCount;
    for (int claimed = 1; claimed <= 2; ++claimed) {
        // The header's own record is handed to the list, so a claim there lowers the header's
        // count directly: before - 1 after the first round, before - 2 after the second. The
        // missing callback must not disturb closing.
        ScreenCalls::ShowDailyChallenges(menu(), nullptr, nullptr);
        Seconds(3);
        Click("Button_Complete");
        CloseNotice();
        Click("Close");
        EXPECT_EQ(menu()->dailyChallengeClearCount, before - claimed);
    }
}
