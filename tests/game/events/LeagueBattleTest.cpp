/*
 * Plays a league event through its scenes and checks the classes behind it on their own. The
 * record tests hand JSON, texts or plain numbers to a class and read the result back. The scene
 * tests open a prepared document by name, press buttons, let frames run, and then look at the
 * request log, the dialogs and the scene that is left. Taking the log empties it, so a test takes
 * it once just before the step it wants to judge. Time passes by frames, which may each last a
 * second, a minute or more.
 */
#include "engine/files/WebRequest.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Contact.h"
#include "game/batting/Ball.h"
#include "game/events/leaguebattle/BrixaSeries_BattingScene.h"
#include "game/events/leaguebattle/BrixaSeries_EnergyDialogs.h"
#include "game/events/leaguebattle/BrixaSeries_RankingData.h"
#include "game/events/leaguebattle/BrixaSeries_SelectLeagueDialog.h"
#include "game/events/leaguebattle/BrixaSeries_TopScene.h"
#include "game/ui/GUIOverlayManager.h"
#include "game/ui/dialogs/InfomationDialog.h"
#include "game/ui/dialogs/TextDialog.h"
#include "tests/game/SceneTest.h"

using namespace game;
using BrixaSeries::AreaData;
using BrixaSeries::MyData;
using BrixaSeries::SelectData;

namespace {

class LeagueBattleTest : public SceneTest {
protected:
    // Runs three frames first, so that a request due on the next frame still gets into the log.
    // The log is emptied by the count, so a second call sees just what was asked after the first.
    // Stepping one character past each hit finds the same path again further on, and an absent
    // path gives 0.
    int CountRequests(std::string_view path) {
        Frames(3);
        const std::string requests = TakeRequests();
        int count = 0;
        for (size_t at = 0; (at = requests.find(path, at)) != requests.npos; ++at) ++count;
        return count;
    }
};

}  // namespace

// Records

TEST_F(LeagueBattleTest, EnergyComesBackByTheClockAndNotTwice) {
    MyData my;
    // The same record is read again and again, as in play, because the outcome depends on what the
    // previous reply said and when it came.
    const auto read = [&my](int energy, int seconds) {
        my.Deserialize(JSONElement(
            fmt::format(R"({{"energyCount":{},"energyRefreshSeconds":{}}})", energy, seconds)));
    };
    const auto wait = [this](int seconds) { Frames(seconds, 1); };
    // These 400 seconds pass before any reply. If they counted, the next reading would give more
    // than 3.
    wait(400);
    // A wait of 0 seconds means that one point is due at once, so 2 becomes 3.
    read(2, 0);  // the first reply: nothing has come back before it
    EXPECT_EQ(my.GetEnergyCount(), 3);
    // The wait differs from the last reply, so this is taken as a new reading and the count falls
    // back to 2. After 99 of the 100 seconds it is still 2, with one second to go.
    read(2, 100);
    wait(99);
    EXPECT_EQ(my.GetEnergyCount(), 2);
    EXPECT_EQ(my.GetNextEnergyRedreshSeconds(), 1);
    // 99 and 361 make 460 seconds since the reply: one point after the first 100, two more in the
    // 360 that follow, 2 + 3 = 5.
    wait(361);
    EXPECT_EQ(my.GetEnergyCount(), 5);
    EXPECT_EQ(my.GetNextEnergyRedreshSeconds(), 0);
    // The numbers are those of the last reading. Were they taken afresh, the points that the clock
    // has given since would be lost and the count would drop to 2.
    read(2, 100);  // says nothing new
    EXPECT_EQ(my.GetEnergyCount(), 5);
    read(5, 100);  // counts from here
    EXPECT_EQ(my.GetEnergyCount(), 5);
    // However long he waits from here, one point is added to the 5 and no more.
    wait(1000);
    EXPECT_EQ(my.GetEnergyCount(), 6);
}

TEST_F(LeagueBattleTest, RepliesKeepWhatTheyLackAndDropWhatIsTooMuch) {
    SelectData data;
    std::string areas;
    for (int id = 1; id <= 15; ++id) {
        // Odd ids get getLeague 1 and even ones 0. The comma goes before each entry but the first,
        // which keeps the array valid JSON.
        areas += fmt::format(R"({}{{"id":{},"getLeague":{}}})", id == 1 ? "" : ",", id, id % 2);
    }
    SelectData::Deserialize(
        data, JSONElement(R"({"vsCount":3,"needLeagueSelect":true,"areaData":[)" + areas +
                          R"(],"leagueData":[{"league":2},{"league":3},{"league":4}],
                              "termResultData":[{"totalPoint":5}]})"));
    // The second reply goes into the same data. It has no vsCount, so 3 stays, but
    // needLeagueSelect goes back to false when a reply doesn't name it. The result is still to be
    // shown although this termResultData is empty.
    SelectData::Deserialize(data, JSONElement(R"({"myData":{"lv":4},"termResultData":[]})"));
    EXPECT_EQ(data.vsCount, 3);
    EXPECT_FALSE(data.needLeagueSelect);
    EXPECT_TRUE(data.isShowResult);
    // Fifteen areas were sent. Seven is the number of odd ids from 1 to 13, so 15 has been dropped
    // just as 14 has.
    EXPECT_EQ(data.GetAreaIds().size(), 7u);
    EXPECT_EQ(data.GetAreaData(14), nullptr);
    EXPECT_EQ(data.GetAreaData(1)->gaugeOurRate(), 0) << "an area without a gauge";
}

TEST_F(LeagueBattleTest, RankingsListPlayersWithTheirLeaders) {
    BrixaSeries::BrixaSeries_RankingData data;
    // Here total is an object where a list belongs, and must read as an empty list. The second
    // friend has neither rank nor name, yet he still gets his entry.
    data.Deserialize(JSONElement(R"({"myData":{"termRank":12},"total":{},
        "friend":[{"rank":3,"user":{"name":"青空","leaderChara":{"id":301,"season":1300,"team":9,"pv":1}}},
                  {"user":{"leaderChara":{"id":302,"season":1299,"team":10,"pv":2}}}]})"));
    EXPECT_EQ(data.myData.termRank, 12);
    EXPECT_TRUE(data.total.empty());
    ASSERT_EQ(data.friends.size(), 2u);
    EXPECT_EQ(data.friends[0].rank, 3);
    EXPECT_EQ(data.friends[0].user.name, "青空");
    // The two seasons lie on either side of a border: 1300 takes its picture from img/leader, 1299
    // from img/card. The team is padded to two digits, 9 to 09, and pv ends up as the p of the
    // query.
    EXPECT_TRUE(data.friends[0].user.GetThumbnailUrl().ends_with("img/leader/1300/09/301.jpg?p=1"));
    EXPECT_TRUE(data.friends[1].user.GetThumbnailUrl().ends_with("img/card/1299/10/302.jpg?p=2"));
}

TEST_F(LeagueBattleTest, NextBattleIsAnnouncedInItsFirstSeconds) {
    // The date comes without a year and the time without seconds, so the year is passed in and
    // ":00" is added.
    const std::string start = BrixaSeries_GameInfoUI::StartText("6月30日", "18:00", 2019);
    EXPECT_EQ(start, "2019/6/30 18:00:00");
    // The same day may also come with slashes and a trailing space, and must give the same text,
    // since IsStartBattle reads it.
    EXPECT_EQ(BrixaSeries_GameInfoUI::StartText("/6/30 ", "18:00", 2019), start);
    const int64_t begin = Date{.year = 2019, .month = 6, .day = 30, .hour = 18}.FromLocal();
    // Both times are seconds counted from the beginning of the battle: the present, and the moment
    // since which he has been looking.
    const auto isTold = [&](int64_t now, int64_t since) {
        return BrixaSeries_GameInfoUI::IsStartBattle(start, begin + now, begin + since);
    };
    // At the very second of the start nothing is told yet. One second later it is, but who begins
    // to look 4 seconds after the start is not told any more.
    EXPECT_FALSE(isTold(0, -10));
    EXPECT_TRUE(isTold(1, 1));
    EXPECT_FALSE(isTold(4, 4));
    EXPECT_TRUE(isTold(600, -10));  // he looked at the rankings meanwhile
}

TEST_F(LeagueBattleTest, TimesAndAreasAreReadFromTexts) {
    EXPECT_EQ(BrixaSeries_HeaderFooter::EndTimeText("6月30日23時59分"), "6/30 23/59");
    // 3723 seconds are 1 hour, 2 minutes and 3 seconds. From a day on, the days stand in front
    // with a dot: 86405 is 86400 + 5.
    EXPECT_EQ(BrixaSeries_HeaderFooter::RestTimeText(3723), "01:02:03");
    EXPECT_EQ(BrixaSeries_HeaderFooter::RestTimeText(86405), "1.00:00:05");
    EXPECT_EQ(BrixaSeries_TopUI::AreaOf("area 13"), 13);
    // A name without a number gives no area at all, which a caller must tell apart from a number.
    EXPECT_EQ(BrixaSeries_TopUI::AreaOf("area"), std::nullopt);
}

// The map

TEST_F(LeagueBattleTest, WhoHasChosenALeagueSeesTheMap) {
    const auto scene = Open<BrixaSeries_TopScene>("BRIXASERIES_TOP");
    Seconds(1);
    EXPECT_EQ(TakeCalls(), "") << "the scene has reported itself already";
    Click<BrixaSeries_SelectLeagueDialog>("Select3");
    Click<BrixaSeries_SelectLeagueDialog>("Select1");  // back
    Click<BrixaSeries_SelectLeagueDialog>("Select2");
    // Emptied here because the next check compares the whole log, so one request too many would
    // fail it.
    TakeRequests();
    const auto dialog = Dialog<BrixaSeries_SelectLeagueDialog>();
    dialog->OnClickSelect(nullptr, 2);
    Seconds(1.5f);
    EXPECT_EQ(TakeRequests(), "eventunionbattle/teamselect/ {\"_type\":54,\"leagueId\":3}\n");
    // Closing must not leave the player in the dark: five seconds later the map stands in the tree
    // and the overlay in front is not fading.
    dialog->OnClickClose(nullptr);
    Seconds(5);
    EXPECT_TRUE(World::FindType<BrixaSeries_TopUI>()->Owner().ActiveInTree());
    EXPECT_FALSE(GUIOverlayManager::I()->IsFrontFadeIn());
}

TEST_F(LeagueBattleTest, EnergyThatFillsUpMeanwhileCostsNothing) {
    const auto scene = Open<BrixaSeries_TopScene>("BRIXASERIES_TOP_chosen");
    Seconds(4);
    scene->ShowRecoverEnergyDialog();
    Seconds(1);
    Click<BrixaSeries_RecoverEnergyDialog2016>("BrixaBallButton");
    // Closing the confirmation must lead back to the first dialog, whose button is then pressed a
    // second time.
    Click<BrixaSeries_RecoverEnergyConfirmDialog>("Close");
    Click<BrixaSeries_RecoverEnergyDialog2016>("BrixaBallButton");
    TakeRequests();
    // The confirmation stays open for 400 seconds while energy comes back, so his answer rests on
    // a count that is out of date.
    Frames(400, 1);
    Click<BrixaSeries_RecoverEnergyConfirmDialog>("Select2");
    // No ball may be spent on energy that is there by now. He gets a notice instead of a request.
    EXPECT_EQ(TakeRequests(), "");
    EXPECT_TRUE(Dialog<InfomationDialog>()->bAcicve());
}

TEST_F(LeagueBattleTest, ACanForWhatHasComeBackMeanwhileIsAskedForAgain) {
    const auto scene = Open<BrixaSeries_TopScene>(
        "BRIXASERIES_TOP", R"({"myData":{"energyRefreshSeconds":180,"potionCount":1}})");
    Seconds(4);
    scene->ShowRecoverEnergyDialog();
    Seconds(1);
    // Lets the given minutes pass between the question and his yes, in frames of 60 seconds, and
    // returns how many recoveries were asked for after it. The log is emptied while the question
    // is open, so what came before doesn't count.
    const auto answer = [this](int minutes) {
        Click<BrixaSeries_RecoverEnergyDialog2016>("RecoverItemButton");
        TakeRequests();
        Frames(minutes, 60);
        Click<YesNoDialog2016>("Select0");
        return CountRequests("eventunionbattle/recover");
    };
    // Nine minutes are 540 seconds, well past the 180 of the reply, so energy has come back since
    // he was asked and his yes sends nothing. The next call needs the recovery dialog to be usable
    // again.
    EXPECT_EQ(answer(9), 0);
    EXPECT_EQ(answer(3), 1) << "he knew of three points";
}

TEST_F(LeagueBattleTest, TheMapIsEnteredAnewWhenItsBattleEnds) {
    const auto scene = Open<BrixaSeries_TopScene>(
        "BRIXASERIES_TOP", R"({"restSeconds":100,"myData":{"energyCount":6}})");
    Seconds(4);
    scene->ShowToBattingDialog();
    TakeRequests();
    // 110 seconds are more than the 100 that the battle had left, so it ends while the dialog is
    // open. Entering the map anew would take the question away from him.
    Frames(110, 1);
    EXPECT_EQ(CountRequests("eventunionbattle/top"), 0) << "a question is open";
    Click<BrixaSeries_UseEnergyDialog>("Select1", 4);
    // The entry that was held back happens once he has answered, and it happens one time.
    EXPECT_EQ(CountRequests("eventunionbattle/top"), 1);
    EXPECT_EQ(World::ActiveScene(), "BrixaSeriesTop");
}

TEST_F(LeagueBattleTest, WhoReadsRankingsWhenTheBattleEndsReadsOn) {
    const auto scene = Open<BrixaSeries_TopScene>("BRIXASERIES_TOP", R"({"restSeconds":100})");
    Seconds(4);
    scene->OnClickRanking();
    Seconds(4);
    TakeRequests();
    // Set through a static function and put back to 0 below, so that the value doesn't reach the
    // tests that follow.
    WebRequest::SetPatience(5000);
    Frames(110, 1);
    EXPECT_EQ(CountRequests("eventunionbattle/top"), 0);
    // The battle ended while he was reading. The map is asked for when he comes back to it, not
    // before.
    scene->BackFromRanking();
    Seconds(5);
    WebRequest::SetPatience(0);
    EXPECT_EQ(CountRequests("eventunionbattle/top"), 1);
}

TEST_F(LeagueBattleTest, WhoseClockIsAheadStillSeesTheNextBattleBegin) {
    constexpr int64_t late = 10;  // more than the notice waits
    // One long frame puts the clock 10 seconds past a full minute. At 12:00:25 it lasts 60 + 10 -
    // 25 = 45 seconds and leads to 12:01:10, so begin is 12:01:00. It has to be a full minute
    // because the reply carries hours and minutes but no seconds.
    Frames(1, static_cast<float>(60 + late - Date::Now() % 60));
    const Date begin = Date::Local(Date::Now() - late);
    Open("BRIXASERIES_TOP",
         fmt::format(R"({{"isOpen":false,"nextBattleDate":"{}","nextBattleStartTime":"{}"}})",
                     begin.Format("M月d日"), begin.Format("HH:mm")));
    TakeRequests();
    WebRequest::SetPatience(5000);
    Seconds(30);
    WebRequest::SetPatience(0);
    EXPECT_EQ(CountRequests("eventunionbattle/top"), 1);
}

TEST_F(LeagueBattleTest, WhoOpensTheRankingsAsTheNextBattleBeginsGetsThere) {
    // Moves the clock to second 50 of the next minute, so that begin lies 10 seconds ahead, time
    // enough to open the scene. From 12:00:25 this takes 85 seconds to 12:01:50, and the battle
    // begins at 12:02:00.
    Frames(1, static_cast<float>(110 - Date::Now() % 60));
    const int64_t begin = Date::Now() / 60 * 60 + 60;
    const auto scene = Open<BrixaSeries_TopScene>(
        "BRIXASERIES_TOP",
        fmt::format(R"({{"isOpen":false,"nextBattleDate":"{}","nextBattleStartTime":"{}"}})",
                    Date::Local(begin).Format("M月d日"), Date::Local(begin).Format("HH:mm")));
    WebRequest::SetPatience(5000);
    while (Date::Now() < begin) Frames(1);
    // Under a second after the start, which is when the map tells of the new battle. His press and
    // the notice compete here.
    Seconds(0.8f);
    scene->OnClickRanking();
    Seconds(4);
    scene->BackFromRanking();
    Seconds(3);
    TakeRequests();
    // The notice is still waiting for him after the rankings, and pressing its button enters the
    // map anew, once.
    Click<InfomationDialog>("Select0", 4);
    WebRequest::SetPatience(0);
    EXPECT_EQ(CountRequests("eventunionbattle/top"), 1);
}

TEST_F(LeagueBattleTest, ABattleThatEndedMeanwhileLeadsToItsTally) {
    const auto scene = Open<BrixaSeries_TopScene>("BRIXASERIES_TOP_chosen");
    Seconds(4);
    // Put in place before the recovery is asked for. The reply says that the tally has begun,
    // whatever else it says.
    replies["eventunionbattle/recover/"] = R"({"isAggregate": true, "isOpen": true})";
    scene->ShowRecoverEnergyDialog();
    Seconds(1);
    Click<BrixaSeries_RecoverEnergyDialog2016>("BrixaBallButton");
    Click<BrixaSeries_RecoverEnergyConfirmDialog>("Select1");
    Seconds(2);
    // A recovery may not lead on to spending energy in a battle that is over. The map has to go,
    // and the information screen takes its place.
    EXPECT_FALSE(Dialog<BrixaSeries_UseEnergyDialog>()->bAcicve());
    EXPECT_FALSE(World::FindType<BrixaSeries_TopUI>());
    EXPECT_TRUE(World::FindType<BrixaSeries_GameInfoUI>());
}

// The batting

TEST_F(LeagueBattleTest, ABallHitsOnceWhateverItTouches) {
    const auto scene = Open<BrixaSeries_BattingScene>("BRIXASERIES_BATTING");
    const auto manager = World::FindType<BattingManager>();
    const auto field = World::FindType<TargetField>();
    // Stands in for the physics: it calls the receiver of a target with the ball and its collider,
    // as a real contact would. Targets are numbered from 1, the list from 0.
    const auto touch = [&](int number, Node& ball) {
        const auto receiver =
            field->Targets()[number - 1]->Owner().GetBelow<ColliderEventReceiver>();
        receiver->OnTriggerEnter({.other = ball, .collider = *ball.GetBelow<Collider>()});
    };
    const auto pitch = [&] {
        // Targets 2 and 3 stand up and 1 stays down. The result is posted before the impact, and
        // the ball that flies is returned for the touches.
        field->OpenPitch();
        field->Raise(2, false);
        field->Raise(3, false);
        manager->PostBattingResult(BattingResult::SINGLE_HIT,
                                   BattingManager::BattedBallDirection::Center);
        manager->Ball->Impact({0, 1, 1}, BattingResult::SINGLE_HIT);
        return manager->Ball->RigidBall();
    };
    // Held on to, because this ball is needed again after the next pitch has brought another one.
    const Ref<Node> first = pitch();
    // Twice the same target and then a second one, by one ball: the pitch counts as one hit.
    touch(2, *first);
    touch(2, *first);
    touch(3, *first);
    EXPECT_EQ(scene->Tally().m_nHitTargetCount, 1);
    EXPECT_EQ(scene->Tally().m_lstHitMato, std::vector{1});

    const Ref<Node> second = pitch();
    touch(2, *first);  // it still rolls
    EXPECT_EQ(scene->Tally().m_lstHitMato.size(), 1u);
    // The right ball this time, but the target isn't standing, so the pitch still has no result.
    touch(1, *second);  // which is down
    EXPECT_EQ(scene->Tally().m_lstHitMato.size(), 1u);
    // Without further pitches, the only thing that can close this one is its timeout, after which
    // a 0 for the miss follows the 1 of the first pitch.
    manager->SetStopPitching(true);
    Seconds(TargetField::RESULTTIMEOUT + 0.2f);
    EXPECT_EQ(scene->Tally().m_lstHitMato, (std::vector{1, 0}));
}
