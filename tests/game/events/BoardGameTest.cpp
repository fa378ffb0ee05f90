/*
 * Checks the board game event, from parsing replies and the medal clock to walks, flights,
 * dialogs, refusals and batting points. The board tests build a reply with Board, open the scene
 * with it, let simulated time pass and then ask the GameManager where the piece stands and whether
 * it is free again. Parsed replies live in SugorokuGameData, which the scene and the tests share,
 * so tests can change it under a running scene and the fixture releases it afterwards. Further
 * replies must be stored in `replies` before the request that fetches them is answered.
 */
#include "game/events/boardgame/MainScene.h"
#include "game/events/boardgame/SceneRoot.h"
#include "game/events/boardgame/SugorokuGameUtil.h"
#include "game/events/boardgame/batting/Sugoroku_BattingScene.h"
#include "game/events/boardgame/dialogs/BossDialogs.h"
#include "game/events/boardgame/dialogs/ClearBonusDialogs.h"
#include "game/events/boardgame/dialogs/EnagyRecoverDialog.h"
#include "game/events/boardgame/dialogs/GetRewardDialog.h"
#include "game/events/boardgame/dialogs/IngameDialogs.h"
#include "game/events/boardgame/dialogs/QuizDialogs.h"
#include "game/events/boardgame/dialogs/SosDialogs.h"
#include "game/ui/Screens.h"
#include "game/ui/dialogs/InfomationDialog.h"
#include "game/ui/dialogs/ItemGetDialogUI.h"
#include "tests/game/SceneTest.h"

using namespace game;
using namespace game::SugorokuGame;

namespace {

/// A way of `count` squares in views of `view`; the piece stands on `position`.
std::string Board(int position, int count, int view, const std::string& more = {}) {
    // Positions in a reply count from 1, while GetNowIndex counts from 0 within a view. Text in
    // `more` is pasted directly behind userData, so it has to begin with a comma.
    std::string squares;
    for (int i = 0; i < count; ++i) {
        squares += fmt::format(R"({}{{"position":{},"id":10001,"imageId":10001,"x":{},"z":0}})",
                               i == 0 ? "" : ",", i + 1, i % 4);
    }
    return fmt::format(
        R"({{"openStatus":0,"stage":{{"stageId":3,"totalCount":{},"viewCount":{},"panelInfo":[{}]}},
            "userData":{{"userId":1001,"teamId":9,"cost":9,"point":100,"position":{}}}{}}})",
        count, view, squares, position, more);
}

class BoardGameTest : public SceneTest {
protected:
    // The data is static and replies keep earlier values for what they lack, so without this
    // release a test would see leftovers of the one before.
    ~BoardGameTest() override { SugorokuGameData::ReleaseDataAll(); }

    Ref<SugorokuGame::GameManager> OpenBoard(const std::string& reply) {
        Open("SUGOROKU", reply);
        Seconds(3);
        return World::FindType<SugorokuGame::GameManager>();
    }
    template <class T>
    void Click(const char* button) {
        // This Click hides the one of SceneTest for the board tests. It insists that the dialog is
        // open, since OnClick is called directly and could otherwise reach a closed one.
        const Ref<T> dialog = Dialog<T>();
        ASSERT_TRUE(dialog->bAcicve()) << button;
        dialog->OnClick(dialog->Owner().FindDeep(button));
        Seconds(1.5f);
    }
    static bool IsFree(const SugorokuGame::GameManager& board) {
        // A board is free only when both are over. A walk may have ended while a dialog still
        // holds the player, and the other way round.
        return !board.IsMoving() && !board.IsShowDialog();
    }
};

}  // namespace

// Records

TEST_F(BoardGameTest, RepliesKeepWhatTheyLack) {
    SugorokuGameData::DeserializeTopData(JSONElement(
        Board(12, 30, 10,
              R"(,"result":{"panelId":5,"prevPosition":3,"pointIncentives":[{"point":1}]})")));
    TopData& top = SugorokuGameData::Top();
    // Square 12 in views of 10 lies in the second view: (12 - 1) / 10 = 1, counted from 0.
    EXPECT_EQ(top.stage.GetNowStage(), 1);
    // This reply names only the cost, so the position 12 and the whole result of the first reply
    // have to survive it.
    top.Deserialize(JSONElement(R"({"userData":{"cost":3}})"));
    EXPECT_EQ(top.result.panelId, 5);
    EXPECT_EQ(top.userData.position, 12);
    top.DeserializeRoulette(JSONElement(
        R"({"step":2,"panelEvent":{"category":8,"battingData":{"title":"a"},"pitchingData":{"title":"b"}}})"));
    EXPECT_EQ(top.stage.panelInfo.size(), 30u);
    // With both batting and pitching data in the event, the batting data is the one that fills
    // ingameData.
    EXPECT_EQ(top.rouletteData.panelEvent.ingameData.title, "a");
    // Lists inside the result follow another rule than plain fields: a reply that lacks
    // pointIncentives empties the list, so the one entry from the first reply is gone.
    top.result.Deserialize(JSONElement(R"({"prevPosition":0})"));
    EXPECT_FALSE(top.result.IsAreaChange());
    EXPECT_TRUE(top.result.pointIncentive.empty()) << "a list is that of the reply";
}

TEST_F(BoardGameTest, MedalsComeBackByTheClockAndWhatPaysForThem) {
    TopUser user;
    user.Deserialize(JSONElement(
        R"({"cost":1,"restRefreshCost":25,"recover":{"act":1,"maxAct":60,"atk":1,"maxAtk":9}})"));
    // restRefreshCost is in minutes: 25 * 60 = 1500 seconds. After 1499 nothing has changed, and
    // the next second brings the medal.
    Frames(25 * 60 - 1, 1);
    EXPECT_FALSE(user.RefreshMedals(4));
    Frames(1, 1);
    EXPECT_TRUE(user.RefreshMedals(4));
    EXPECT_EQ(user.cost, 2);
    EXPECT_EQ(EnagyRecoverDialog::StockOf(user).stamina, 13);
    // One medal an hour would make 2 + 4 = 6, but the argument 4 is the upper limit and the count
    // stops there.
    Frames(4 * 3600, 1);
    EXPECT_TRUE(user.RefreshMedals(4));
    EXPECT_EQ(user.cost, 4) << "no more than that";
    TopUser untold;
    EXPECT_TRUE(untold.RefreshMedals(4));
    EXPECT_EQ(untold.cost, 1) << "one now, the next in an hour";
}

TEST_F(BoardGameTest, WhoAnswersAQuizWaitsNoShorterToHelp) {
    TopData top;
    top.Deserialize(JSONElement(R"({"userData":{"revengeCoolDownTime":90}})"));
    // The cooldown is stored as seconds left, counted from DeserializeTime, so only the sum of
    // both tells when it ends.
    const int64_t end = top.DeserializeTime() + 90;
    Frames(60, 1);
    // After 60 seconds the server says 30, and 60 + 30 is the same end as 90 at the start. Taking
    // the new 30 without moving the time along would end the wait a minute early.
    top.DeserializeAnswer(JSONElement(R"({"correct":true,"userData":{"revengeCoolDownTime":30}})"));
    EXPECT_EQ(top.DeserializeTime() + top.userData.revengeCoolDownTime, end);
    // Without userData there is no new cooldown, so the end must not shift even though an answer
    // was parsed.
    top.DeserializeAnswer(JSONElement(R"({"correct":true})"));
    EXPECT_EQ(top.DeserializeTime() + top.userData.revengeCoolDownTime, end);
}

// The board

TEST_F(BoardGameTest, AllSquaresOfAViewAreInSight) {
    using View = SugorokuGame::SugorokuCamera::AllView;
    const View wide = View::Of({{0, 0, 0}, {4.5f, 0, 2}}, 0.5f, 3.8f, 0);
    EXPECT_EQ(wide.fieldOfView, 60);
    // The camera stands in the middle of the x range, (0 + 4.5) / 2 = 2.25, at the height passed
    // as third argument.
    EXPECT_EQ(wide.position, Vec3(2.25f, 3.8f, -5));
    // A row of width 4 still fits into 50 degrees with 0.5 as second argument, and a row of 4.5
    // does so with 0.
    EXPECT_EQ(View::Of({{0, 0, 0}, {4, 0, 0}}, 0.5f, 3.8f, 0).fieldOfView, 50);
    EXPECT_EQ(View::Of({{0, 0, 0}, {4.5f, 0, 0}}, 0, 3.8f, 0).fieldOfView, 50);
}

TEST_F(BoardGameTest, AWalkGoesOnInTheNextView) {
    const auto board = OpenBoard(Board(9, 30, 10));
    ASSERT_TRUE(IsFree(*board));
    EXPECT_EQ(board->PanelManager()->GetPanelsForward(0)->size(), 3u);
    // 9 + 4 = 13, which is in the second view: page (13 - 1) / 10 = 1 and index (13 - 1) % 10 = 2.
    // The long wait covers the walk and the change of view.
    board->Move(4);
    Seconds(25);
    EXPECT_EQ(board->NowStage(), 1);
    EXPECT_EQ(board->PanelManager()->GetNowIndex(), 2);
    EXPECT_TRUE(IsFree(*board));
}

TEST_F(BoardGameTest, TheLastSquareEndsAWalk) {
    const auto board = OpenBoard(Board(29, 30, 10));
    // Three steps from 29 would lead to 32, but the way has 30 squares. The walk must stop on the
    // last one, index 9 of the third view, and still come to an end.
    board->Move(3);
    Seconds(10);
    EXPECT_EQ(board->PanelManager()->GetNowIndex(), 9);
    EXPECT_TRUE(board->PanelManager()->GetPanelsForward(2)->empty());
    EXPECT_TRUE(IsFree(*board));
}

TEST_F(BoardGameTest, OddStagesStillOpen) {
    struct Case {
        int position, count, view;
        int pages, page, index;
    };
    // Only full views make pages: 35 squares in tens give 3, and position 33 is held at the last
    // square of the third. A view of 0 doesn't divide by zero but still gives pages, 3 for 30
    // squares and 1 for 9. Four squares can't fill a view of 10, so there is no page and the index
    // is -1.
    for (const Case& it : {Case{33, 35, 10, 3, 2, 9}, Case{1, 30, 0, 3, 0, 0},
                           Case{5, 9, 0, 1, 0, 4}, Case{5, 4, 10, 0, 0, -1}}) {
        const auto board = OpenBoard(Board(it.position, it.count, it.view));
        EXPECT_EQ(board->PanelManager()->PageCount(), it.pages) << it.count;
        EXPECT_EQ(board->NowStage(), it.page) << it.count;
        EXPECT_EQ(board->PanelManager()->GetNowIndex(), it.index) << it.count;
        EXPECT_TRUE(IsFree(*board)) << it.count;
    }
}

TEST_F(BoardGameTest, AFlightHomeKeepsTheBoardBusy) {
    const auto board = OpenBoard(Board(2, 30, 10));
    board->BackToJapan(0, VehicleId::AIRPLAIN);
    // The flight is still under way after 15 seconds and over after 23, so IsMoving must cover the
    // whole of it and not just its beginning.
    Seconds(15);
    EXPECT_TRUE(board->IsMoving());
    Seconds(8);
    EXPECT_FALSE(board->IsMoving());
}

TEST_F(BoardGameTest, TheNextStageIsNamedAfterTheFlight) {
    const auto board = OpenBoard(Board(2, 30, 10));
    const auto screen = World::FindType<SugorokuGame::MainUI>();
    const Label& area = *screen->Owner().Find("Area")->Get<Label>();
    const std::string before = area.Text();
    // The new stage is already in the shared data before the flight, as after a real roulette
    // reply. Setup must therefore leave the old name on the label, or the screen would give away
    // the destination.
    SugorokuGameData::Top().DeserializeRoulette(JSONElement(
        R"({"step":1,"stage":{"stageId":8,"totalCount":1,"viewCount":1,"panelInfo":[{"id":10001,"imageId":10001}]},"userData":{"position":1}})"));
    screen->Setup(false);
    EXPECT_EQ(area.Text(), before);
    board->BackToJapan(0, VehicleId::AIRPLAIN);
    Seconds(22);
    EXPECT_NE(area.Text().find("8 / 8"), std::string::npos) << area.Text();
}

TEST_F(BoardGameTest, ALostBossMatchHasNoSlot) {
    // prevStage has the same id 3 as the board and prevPosition is its last square, so the player
    // is back on square 1 of the same stage. This is how a lost match looks, and closing the
    // result must not lead to the slot.
    const auto board = OpenBoard(Board(1, 30, 10, R"(,"result":{"prevPosition":30,
        "prevStage":{"stageId":3,"viewCount":10}})"));
    Click<BossResultDialog>("Close");
    EXPECT_FALSE(Dialog<ClearBonusSlotDialog>()->bAcicve());
    Seconds(15);
    EXPECT_TRUE(IsFree(*board));
    EXPECT_FALSE(GUIOverlayManager::I()->IsActiveBlockTouch());
}

TEST_F(BoardGameTest, CallsThatCameTooLateLeaveTheirPlaceOrAnEmptyList) {
    OpenBoard(Board(1, 30, 10));
    TopSos late, early;
    late.rest = -1;
    early.rest = 9;
    const auto dialog = Dialog<SOSSelectDialog>();
    dialog->Show({late, early});
    Seconds(1);
    // A call whose rest is below zero only hides its own button. The other one stays at Select1
    // and doesn't move up, so button numbers keep matching the list that was passed in.
    EXPECT_FALSE(dialog->Owner().FindDeep("Select0")->Active());
    EXPECT_TRUE(dialog->Owner().FindDeep("Select1")->Active());
    dialog->Show({late, late});
    Seconds(1);
    EXPECT_TRUE(dialog->Owner().FindDeep("Empty")->Active());
}

TEST_F(BoardGameTest, TheFinalRankingComesBeforeAStageChange) {
    // The reply announces a final ranking and also a move from stage 2 to 3. The notice has to
    // come first, and closing it clears fixedRanking and leaves the board free.
    const auto board = OpenBoard(Board(1, 30, 10, R"(,"fixedRanking":true,"openStatus":1,
        "result":{"prevPosition":30,"prevStage":{"stageId":2,"viewCount":10}})"));
    ASSERT_TRUE(Dialog<InfomationDialog>()->bAcicve());
    Click<InfomationDialog>("Select0");
    EXPECT_TRUE(IsFree(*board));
    EXPECT_FALSE(SugorokuGameData::Top().fixedRanking);
}

TEST_F(BoardGameTest, BoughtMedalsDontRepeatTheNewsOfTheVisit) {
    OpenBoard(Board(1, 30, 10));
    // The answer to a purchase has the form of a whole visit, with points and a new stage in it.
    // Only the user's data may be taken over, or the 50 and 8 points would be counted as news.
    replies["eventsugoroku/recover"] = Board(
        1, 30, 10, R"(,"result":{"addPoint":50,"isNewStage":true},"panelEvent":{"addPoint":8})");
    SugorokuGameUtil::DBRequsetRecover({.by = RecoverItemName::BRIXA_BALL, .cost = 1});
    // The cost is set to 0 after the request went out and before its reply is handled, so the 9
    // below can only come from that reply.
    SugorokuGameData::Top().userData.cost = 0;
    Seconds(1);
    const TopData& top = SugorokuGameData::Top();
    EXPECT_EQ(top.userData.cost, 9);
    EXPECT_EQ(top.FansToCount(), 0) << "they would go missing from the player's fans";
    EXPECT_FALSE(top.result.isNewStage);
}

// Failures

TEST_F(BoardGameTest, AnUnansweredQuizDoesntLockTheBoard) {
    const auto board = OpenBoard(Board(1, 30, 10, R"(,"panelEvent":{"category":6,"panelId":60001,
        "quiz":{"id":1,"lv":1,"question":"a<br>b","answer1":"x"}})"));
    replies["eventsugoroku/answer"] = R"({"error": "too late"})";
    Seconds(2);
    Click<QuizStartDialog>("Close");
    // The start dialog has closed and the answer dialog follows. The board must count as busy in
    // between, or the player could roll with the quiz still open.
    EXPECT_TRUE(board->IsShowDialog());
    Click<QuizAnswerDialog>("Select_Answer1");
    Click<QuizConfirmDialog>("YesButton");
    // The refused answer shows a notice, and closing it has to release the board although the quiz
    // was never answered.
    Click<InfomationDialog>("Select0");
    Seconds(1);
    EXPECT_TRUE(IsFree(*board));
}

TEST_F(BoardGameTest, ARefusedVisitLeavesForTheNews) {
    // Open is used directly since a refused visit has no board to return. The way out is a call to
    // the host, which is looked for after the notice is closed.
    Open("SUGOROKU", R"({"errorMsg": "closed"})");
    Click<InfomationDialog>("Select0");
    Seconds(2);
    EXPECT_NE(TakeCalls().find("closeGameViewComplete"), std::string::npos);
}

// Batting

TEST_F(BoardGameTest, HomeRunsInARowBringMore) {
    struct Case {
        EBATTING_RESULT result;
        int base, combo, all, bonus;
    };
    using enum EBATTING_RESULT;
    // The bonus is included in all. A single brings half the base, and a second home run in a row
    // adds 5 percent: 50 for 1000, but 4 for 100, so the rounding is part of the rule. A third
    // adds 10 percent. SP_HOMERUN raises the base first: 110 plus 11 makes 121.
    for (const Case& it : {Case{SINGLE_HIT, 100, 0, 50, 0}, Case{HOMERUN, 100, 1, 100, 0},
                           Case{HOMERUN, 100, 2, 104, 4}, Case{HOMERUN, 100, 3, 110, 10},
                           Case{SP_HOMERUN, 100, 3, 121, 11}, Case{HOMERUN, 1000, 2, 1050, 50},
                           Case{FOUL, 100, 0, 0, 0}}) {
        const auto points = Sugoroku_BattingSceneScore::PointsOf(it.result, it.base, it.combo);
        EXPECT_EQ(points.all, it.all) << it.base << " " << it.combo;
        EXPECT_EQ(points.bonus, it.bonus) << it.base << " " << it.combo;
    }
}

TEST_F(BoardGameTest, AGameThatNobodyKnowsLeadsAway) {
    // Pitcher and batter are there, though empty, so it is the gameType that stops the game. The
    // scene must report it and go back to the board by itself.
    replies["eventsugoroku/battingready"] = R"({"gameType": 6, "pitcher": {}, "batter": {}})";
    HostBridge::Send("SceneManager", "OpenGameView",
                     R"({"scene":"SugorokuBatting","situation":"SUGOROKU_BATTING","param":{}})");
    Seconds(5);
    EXPECT_NE(TakeCalls().find("/eventsugoroku/top"), std::string::npos);
    EXPECT_NE(TakeErrors().find("unknown type"), std::string::npos);
}
