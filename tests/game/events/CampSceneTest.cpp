/*
 * Runs the camp event in its scenes: refusals, receipts, giving up, clocks that go on during
 * sleep, explanations and rankings. A test stores server replies, opens a scene or sends a
 * request, lets simulated time pass and then reads the shared QuizBattingData, the open notice or
 * the requests sent. Replies must be stored before the step that asks for them, as some requests
 * go out as soon as a scene opens.
 */
#include "game/events/camp/SceneRoot.h"
#include "game/events/camp/data/QuizBattingUtil.h"
#include "game/events/camp/quiz/QuizBatting_BattingScene.h"
#include "game/events/camp/ranking/RankingTopUI.h"
#include "game/events/camp/top/MainScene.h"
#include "game/events/camp/top/MainUI.h"
#include "game/events/camp/top/QuizFooterUI.h"
#include "game/ui/GUIOverlayManager.h"
#include "game/ui/dialogs/InfomationDialog.h"
#include "game/ui/dialogs/TextDialog.h"
#include "game/ui/tutorials/TutorialManager.h"
#include "tests/game/SceneTest.h"

using namespace game;
using QuizBatting::SceneRoot;

namespace {

class CampSceneTest : public SceneTest {
protected:
    static std::string Notice() {
        // A dialog that doesn't exist and one that is closed both give an empty text, so comparing
        // with "" means that no notice is on screen.
        const auto notice = GUIOverlayManager::I()->FindDialog<InfomationDialog>();
        return notice && notice->bAcicve() ? notice->Owner().FindDeep("Text")->Get<Label>()->Text()
                                           : "";
    }
    // The flag is set only if the request lets the routine go on. It is held by reference, so it
    // has to outlive the routine.
    static Routine GiveUp(bool& isDone) {
        co_await QuizBattingUtil::DBRequestCampGiveUp(4);
        isDone = true;
    }
    void CloseNotice() {
        const auto notice = GUIOverlayManager::I()->FindDialog<InfomationDialog>();
        notice->OnClick(notice->Owner().FindDeep("Select0"));
        Seconds(1.5f);
    }
};

}  // namespace

TEST_F(CampSceneTest, ARefusedQuizLeadsBackToTheCamp) {
    replies["eventcamp/batting-ready/"] = R"({"failedMsg": "no energy"})";
    Open("QUIZ_BATTING");
    EXPECT_EQ(Notice(), "no energy");
    CloseNotice();
    Seconds(3);
    EXPECT_TRUE(World::FindType<SceneRoot>());
}

TEST_F(CampSceneTest, AQuizBeginsWithoutTheAnswersOfTheLastOne) {
    // One correct answer is left in the static data before the scene opens. Opening has to clear
    // it, or the new quiz would begin with a count of 1.
    QuizBatting::BattingData::DeserializeTopData(
        JSONElement(R"({"param": {"answer": [{"correct": true}]}})"));
    Open("QUIZ_BATTING");
    EXPECT_EQ(QuizBatting::BattingData::battingReady->param.CollectCount(), 0);
}

TEST_F(CampSceneTest, SomethingIsMissingInACollectiveReceipt) {
    Open("QUIZ_BATTING_ROOT");
    // The reply is uneven on purpose: one camp before for two effects, and a region 77 with no
    // other data. Camps are matched to effects by their place in the list.
    replies["eventcamp/camp-finish-all-receive"] =
        R"({"beforeCampDataList": [{"region": 4, "type": 3}],
            "addExpEffectParamList": [{}, {"afterBase": {"id": "5301"}}],
            "afterCampDataList": [{"region": 5, "name": "new"}, {"region": 77}]})";
    QuizBattingUtil::DBRequestCampAllReceiveFinish();
    Seconds(1);
    const QuizBatting::TopData& top = QuizBattingData::Top();
    ASSERT_EQ(top.addExpEffectParams.size(), 2u);
    EXPECT_EQ(top.addExpEffectParams[0].beforeCampData->region, 4);
    // The second effect has no partner in the list. It must get an empty camp with region 0 and
    // not a null pointer, since it is read without a check.
    EXPECT_EQ(top.addExpEffectParams[1].beforeCampData->region, 0);
    EXPECT_EQ(top.FindCamp(5)->name, "new");
}

TEST_F(CampSceneTest, CardsAreChosenForTheCampThatWasTapped) {
    Open("QUIZ_BATTING_ROOT");
    for (const int region : {1, 3}) {
        // This reply doesn't name the camp, so region 3 has to come from the request. Without
        // that, the choice would still point to region 1 from the round before.
        if (region == 3) replies["eventcamp/camp-select"] = R"({"campCharas": []})";
        QuizBattingUtil::DBRequestCampSelect(region);
        Seconds(1);
        EXPECT_EQ(QuizBattingData::Top().selectCampCharaData.campData->region, region);
    }
}

TEST_F(CampSceneTest, WithoutRoomACardStaysAtTheCamp) {
    const auto root = Open<SceneRoot>("QUIZ_BATTING_ROOT");
    replies["eventcamp/camp-giveup"] = R"({"isFull": true, "mile": 1})";
    bool isDone = false;
    const int miles = QuizBattingData::Top().mile;
    root->StartRoutine(GiveUp(isDone));
    Seconds(1);
    // A full reply must hold the routine back, or its caller would go on as if the camp had been
    // given up. The mile of 1 in that reply is ignored as well.
    EXPECT_FALSE(isDone);
    EXPECT_EQ(QuizBattingData::Top().mile, miles);
    EXPECT_NE(Notice().find("リタイアできません"), std::string::npos);
}

TEST_F(CampSceneTest, ClocksGoOnWhileThePhoneSleeps) {
    Open("QUIZ_BATTING_ROOT");  // 4 of 6, and a camp that ends within the minute
    const auto sleep = [this](float seconds) {
        // A single frame of this length is what the game sees when the phone wakes up. The short
        // run after it lets the clocks catch up.
        Frames(1, seconds);
        Seconds(0.2f);
    };
    sleep(700);
    const QuizBatting::TopData& top = QuizBattingData::Top();
    EXPECT_TRUE(top.FindCamp(4)->IsFinished());
    EXPECT_EQ(top.energy.energy, 5);
    // One energy has come back and the next is due in about 500 seconds. The 5000 of the next
    // sleep bring that one, and the count then stops at the limit of 6.
    EXPECT_NEAR(top.energy.refreshEnergySec, 500, 10);
    sleep(5000);
    EXPECT_EQ(top.energy.energy, 6);
    const EnergyStock stock = QuizBatting::QuizFooterUI::StockOf(top);
    EXPECT_EQ(stock.cost, stock.maxCost);
}

TEST_F(CampSceneTest, ACampThatEndsWhileHeIsAskedIsNotGivenUp) {
    Open("QUIZ_BATTING_ROOT");
    const auto screen = World::FindType<QuizBatting::MainUI>();
    screen->OnClickSelect(screen->Owner().FindDeep("Select_Panel4"), 4);
    Seconds(1);
    // The hour passes in one frame with the question still open, so the camp is over before the
    // player answers.
    Frames(1, 3600);
    Seconds(1);
    // Emptied here so that position 0 below means the first request after the answer: a finish,
    // with no giving up ahead of it.
    TakeRequests();
    Click<YesNoDialog2016>("Select0");
    EXPECT_EQ(TakeRequests().find("eventcamp/camp-finish"), 0u);
}

TEST_F(CampSceneTest, AnExplanationThatCannotBeHadIsAskedForOnceAVisit) {
    // The explanation can't be parsed, so it stays pending. Showing the screen brings one notice,
    // and after closing it no second request may bring another.
    replies["gametutorial/get/"] = "nonsense";
    Open("QUIZ_BATTING_ROOT_end");
    const JSONElement pending(R"({"tutorials": [{"id": 254, "msgs": []}]})");
    TutorialManager::I()->Set(pending.get("tutorials"));
    World::FindType<QuizBatting::MainUI>()->Show();
    Seconds(3);
    EXPECT_NE(Notice(), "");
    CloseNotice();
    Seconds(3);
    EXPECT_EQ(Notice(), "");
}

TEST_F(CampSceneTest, RankingsAreNewOnEachVisit) {
    const auto root = Open<SceneRoot>("QUIZ_BATTING_ROOT");
    const auto visit = [&](const char* name) {
        replies["eventcamp/ranking-list"] = fmt::format(
            R"({{"userRanking": {{"rankingList": [{{"rank": 5, "user": {{"name": "{}"}}}}]}}}})",
            name);
        const auto footer = World::FindType<QuizBatting::QuizFooterUI>();
        footer->OnClick(footer->Owner().FindDeep("RankingButton"));
        Seconds(3);
        const auto lists = World::FindType<QuizBatting::UserRankingUI>();
        const auto row = lists->Owner().FindDeep("00");
        return row->Find("Name")->Get<Label>()->Text();
    };
    EXPECT_EQ(visit("first"), "first");
    // The scene itself stays open between the visits, so a ranking kept from the first one would
    // show up here as "first" again.
    root->ChangeSubScene(SceneRoot::SUBSCENE::MAIN);
    Seconds(3);
    EXPECT_EQ(visit("second"), "second");
}
