/*
 * Plays through the season's screens as a user would, with prepared server replies. A test opens
 * PennantRoot, sets the reply for a path, presses buttons found in the node tree and lets time
 * pass; then it looks at the visible nodes, the label texts or the log of requests. A reply has to
 * be set before the step that asks for it, and the log is emptied before the step whose requests
 * are compared.
 */
#include <regex>

#include "game/app/SceneManager.h"
#include "game/pennant/PennantRoot.h"
#include "game/pennant/UI_PennantRPEffect.h"
#include "game/pennant/matching/PennantMatching_Root.h"
#include "game/pennant/matching/UI_Matching_Syosai.h"
#include "game/pennant/ranking/PennantRanking_Root.h"
#include "game/pennant/result/PennantForgetSubAbilityDialog.h"
#include "game/pennant/result/UI_PennantIncentive.h"
#include "game/pennant/top/CalendarDialog.h"
#include "game/pennant/top/Pennant_TopScene.h"
#include "game/pennant/top/UI_RecoverPitcherDialog.h"
#include "game/ui/Screens.h"
#include "game/ui/dialogs/InfomationDialog.h"
#include "tests/game/SceneTest.h"

using namespace game;

namespace {

class PennantSceneTest : public SceneTest {
protected:
    void Tap(const std::string& path) {
        const Ref<Node> node = World::Find(path);
        // A failed ASSERT leaves only Tap; the test itself goes on after it.
        ASSERT_TRUE(node) << path;
        node->Get<Button>()->onClick(*node);
        // Gives the requests and the change of view that the press started time to finish before
        // the caller looks.
        Seconds(1.5f);
    }
    /// Without the footer's own, and the numbers that all have.
    std::string TakeSeasonRequests() {
        // The dot doesn't match a line break, so just the rest of that one line goes, together
        // with its end. The second step then turns {"_type":3,"id":13} into {"id":13}, and
        // {"_type":3} into {}.
        const std::string all =
            std::regex_replace(TakeRequests(), std::regex("dailyChallenge.*\n"), "");
        return std::regex_replace(all, std::regex("\"_type\":\\d+,?"), "");
    }
    static bool Shows(const std::string& path) { return static_cast<bool>(World::Find(path)); }
};

}  // namespace

TEST_F(PennantSceneTest, EachWayBackAsksForTheTopAnew) {
    const auto root = Open<PennantRoot>("PENNANT_2016");
    ASSERT_TRUE(root && Shows("/Top/TopUI"));
    TakeRequests();
    root->ChangeView(PennantViewType::TOP);
    Seconds(1);
    EXPECT_EQ(TakeSeasonRequests(), "") << "it is there already";
    Tap("/Top/TopUI/Main/Menu/RankingButton");
    EXPECT_TRUE(Shows("/Ranking/UI") && !Shows("/Top/TopUI"));
    Tap("/Ranking/UI/back_button");
    EXPECT_TRUE(Shows("/Top/TopUI") && !Shows("/Ranking/UI"));
    // The way back sends a request for the top although that view was loaded before; the call
    // above, made while the top was showing, sent none.
    EXPECT_EQ(TakeSeasonRequests(), "pennant2016/rankinglist/ {}\npennant2016/top/ {}\n");
}

TEST_F(PennantSceneTest, ATiredStarterIsOfferedCansAndThenTheMatchGoesOn) {
    const auto root = Open<PennantRoot>("PENNANT_2016");
    auto& rotation = root->m_Data.pennant.rotation;
    rotation[0].restSec = 600;
    rotation[0].SetResttime();
    TakeRequests();
    Tap("/Top/TopUI/Main/Battles/FreeBattleButton");
    const auto cans = Dialog<UI_RecoverPitcherDialog>();
    ASSERT_TRUE(cans->bAcicve());
    cans->SelectTopKey(3);
    Seconds(1.5f);
    // Has to be in place before the choice below, which sends item/use at once.
    replies["item/use"] = R"({"item":{"id":13,"cnt":0},"recoveredPitcherIndex":"0,2"})";
    cans->SelectSecondViewbutton(true);
    Seconds(2);
    // The order counts: the cans are used first, and the match is then asked for without another
    // press of the button.
    EXPECT_EQ(
        TakeSeasonRequests(),
        "item/use {\"by\":\"pennant\",\"id\":13,\"useCount\":2}\n"
        "pennant2016/match/ {\"type\":103,\"viewStateMiracle\":0,\"viewStateMiracleSlot\":0}\n");
    EXPECT_TRUE(Shows("/Matching/UI"));

    // Called directly with a finished text, to check that the dialog puts its heading and an empty
    // line before the names.
    cans->ReceiveRecoveryResponse("先発1: 見本\n");
    const Ref<Node> message = cans->Owner().Find("Third/Who");
    EXPECT_TRUE(message->ActiveInTree());
    EXPECT_EQ(message->Get<Label>()->Text(), "以下の選手を回復しました。\n\n先発1: 見本\n");
}

TEST_F(PennantSceneTest, NoCanIsSpentOnAStarterWhoHasComeBackMeanwhile) {
    const auto root = Open<PennantRoot>("PENNANT_2016");
    auto& starter = root->m_Data.pennant.rotation[0];
    starter.restSec = 600;
    starter.SetResttime();
    Tap("/Top/TopUI/Main/Battles/FreeBattleButton");
    const auto cans = Dialog<UI_RecoverPitcherDialog>();
    cans->SelectTopKey(2);
    Seconds(1.5f);
    // He recovers while the dialog is open and a can is already chosen, so the check has to be
    // made again at the last choice.
    starter.restSec = 0;
    TakeRequests();
    cans->SelectSecondViewbutton(true);
    Seconds(2);
    // The whole log will do here, since it is only searched and not compared.
    EXPECT_EQ(TakeRequests().find("item/use"), std::string::npos);
    EXPECT_TRUE(Shows("/Matching/UI"));
}

TEST_F(PennantSceneTest, WhoHasNoRankYetIsToldSo) {
    Open<PennantRoot>("PENNANT_2016");
    // Rank 0 means that there is none and is shown as a dash; the empty ranking list has to bring
    // up the notice instead of rows.
    replies["pennant2016/rankinglist/"] =
        R"({"playerStatus": {"rankInfo": {"rank": 0}}, "pageList": [{}, {}, {"ranking": []}]})";
    Tap("/Top/TopUI/Main/Menu/RankingButton");
    const auto text = [](const char* path) { return World::Find(path)->Get<Label>()->Text(); };
    EXPECT_EQ(text("/Ranking/UI/Status/Rank"), "-位");
    EXPECT_EQ(text("/Ranking/UI/List/Notice/Text"), "表示する項目がありません");
}

TEST_F(PennantSceneTest, APredictionThatFailsCanBeClosed) {
    Open<PennantRoot>("PENNANT_2016");
    Tap("/Top/TopUI/Main/Battles/FreeBattleButton");
    // A chart with a single value must still leave a dialog that opens and closes.
    replies["pennant2016/chartdetail/"] = R"({"param":[50]})";
    Tap("/Matching/UI/chartButton");
    const auto dialog = Dialog<UI_Matching_Syosai>();
    EXPECT_TRUE(dialog->bAcicve());
    Seconds(1);
    dialog->OnClickClose(nullptr);
    Seconds(1);
    EXPECT_FALSE(dialog->bAcicve());

    replies["pennant2016/chartdetail/"] = R"({"error":"だめ"})";
    Tap("/Matching/UI/chartButton");
    Seconds(1);
    // The error opens a message of its own. It is closed first, and then the prediction, which got
    // no data this time, has to close as well.
    GUIOverlayManager::I()->FindDialog<InfomationDialog>()->OnClickClose(nullptr);
    Seconds(1.5f);
    dialog->OnClickClose(nullptr);
    Seconds(1);
    EXPECT_FALSE(dialog->bAcicve());
}

TEST_F(PennantSceneTest, AnAtBatThatWasWonComesBeforeTheOpponent) {
    Open<PennantRoot>("PENNANT_2016");
    replies["pennant2016/match/"] = R"({"eventData":{"miracle":{"isBatting":true}}})";
    Tap("/Top/TopUI/Main/Battles/FreeBattleButton");
    EXPECT_FALSE(Shows("/Matching"));
    TakeErrors();  // that scene isn't a part of this test
}

TEST_F(PennantSceneTest, TheRankingPagesStayWithinTheFirstThousand) {
    Open<PennantRoot>("PENNANT_2016");
    Tap("/Top/TopUI/Main/Menu/RankingButton");
    const auto screen = World::FindType<PennantRanking_UI>();
    Tap("/Ranking/UI/ChangeSeasonBtn");
    Tap("/Ranking/UI/tab_total");
    TakeRequests();
    // A bool turns the page and a number jumps to a rank, so the type of the argument picks the
    // overload. This step back comes right after the tab was opened and must send nothing.
    screen->ChangeRankingListPage(false);
    screen->ChangeRankingListPage(901);
    Seconds(1);
    screen->ChangeRankingListPage(true);
    Seconds(1);
    screen->ChangeRankingListPage(true);
    Seconds(1);
    // A page has 50 ranks. From 901 the first step forward asks for 951, which reaches to 1000;
    // the second would begin at 1001 and sends nothing.
    EXPECT_EQ(TakeSeasonRequests(),
              "pennant2016/pastrankinglist/ {\"isTotalScroll\":true,\"rankingNum\":901}\n"
              "pennant2016/pastrankinglist/ {\"isTotalScroll\":true,\"rankingNum\":951}\n");
    EXPECT_FALSE(Shows("/Ranking/UI/Paging/pageForward_button"));
    screen->ToggleSeasonType();
    Seconds(1);
    EXPECT_TRUE(Shows("/Ranking/UI/tab_class"));
}

TEST_F(PennantSceneTest, AllThatAMatchBroughtStandsBelowOneAnother) {
    const auto root = Open<PennantRoot>("PENNANT_2016");
    replies["pennant2016/result/"] =
        R"({"classId": [1, 1], "point": [0, 0], "player": {}, "opponent": {},
            "incentive": [{"text": "a"}],
            "medalIncentives": [{"medal": 100, "incentives": [{"text": "b"}, {"text": "c"}]}],
            "battle": {"score": {"playerTeamHomerun": ["1", "2", "3", "4", "5", "6", "7", "8"]}}})";
    root->StartRoutine(root->ShowResultView(501, false));
    Seconds(2);
    const Ref<Node> page = World::Find("/Result/Pennant_ResultUI/Lines/Score/Scroll/Content");
    ASSERT_TRUE(page);
    const Ref<Node> runs = page->Find("VisitorRuns");
    // The lower edge of the label, in the coordinates of the page, where y grows upwards.
    float above = page->ToLocal(runs->Position()).y - runs->Get<Label>()->Height();
    const auto rewards = page->GetAllBelow<UI_PennantIncentive>();
    ASSERT_EQ(rewards.size(), 3);
    for (const auto& reward : rewards) {
        const float y = page->ToLocal(reward->Owner().Position()).y;
        // 35 is taken as half the height of a reward. With the label ending at -400 the first must
        // lie below -435; if it lies at -440, its edge is at -475 and the next must be below -510.
        EXPECT_LT(y, above - 35);
        above = y - 35;
    }
}

TEST_F(PennantSceneTest, RacePointsRunToTheRight) {
    Node& node = World::Copy(*Template::Load("Pennant/UI_PennantRacePoint"));
    const auto shown = [&node] {
        // The map sorts the digits by their x, so the text reads from left to right whatever the
        // order of the children. Inactive ones are left out, because the same node is used for
        // longer and shorter numbers.
        std::map<float, std::string> digits;
        for (const auto& digit : node.Children()) {
            if (digit->Active()) {
                digits[digit->LocalPosition().x] = digit->Get<SpriteView>()->Sprite();
            }
        }
        std::string text;
        for (const auto& [x, sprite] : digits) text += sprite + " ";
        return text;
    };
    const auto points = node.Get<UI_PennantRacePoint>();
    points->SetParam(105, "");
    EXPECT_EQ(shown(), "1_up 0_up 5_up ");
    // More than four digits are shown as 9999, and a given pattern takes the place of the choice
    // between up and down.
    points->SetParam(12345, "[NUM]_down");
    EXPECT_EQ(shown(), "9_down 9_down 9_down 9_down ");
    points->SetParam(0, "");
    EXPECT_EQ(shown(), "0_down ");
}
