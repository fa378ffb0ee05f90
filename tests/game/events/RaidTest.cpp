/*
 * Tests the raid event in two ways: replies are read straight into RaidTopData and turned into
 * texts or request arguments, and the top screen is opened with a prepared reply and played
 * through dialogs, rankings and records. Much of it turns on time: Frames(count, seconds) moves
 * the clock on, and energy, star rushes and the departure of a boss must follow it without a new
 * reply. Where the top is to be read again, earlier requests are taken first, and the web request
 * patience is raised for that step and put back to 0.
 */
#include "engine/files/WebRequest.h"
#include "game/events/raid/DBRequestRaid.h"
#include "game/events/raid/EventRaidBoss.h"
#include "game/events/raid/RaidNoticeDialogs.h"
#include "game/events/raid/RaidNotices.h"
#include "game/events/raid/RaidTopEnergyDialogs.h"
#include "game/events/raid/RaidTopScene.h"
#include "game/events/raid/RecordTopData.h"
#include "game/events/raid/UtilRaid.h"
#include "game/ui/GUIOverlayManager.h"
#include "game/ui/dialogs/InfomationDialog.h"
#include "tests/game/SceneTest.h"

using namespace game;
using Raid::Notices;
using Raid::RaidTopData;

namespace {

class RaidTest : public SceneTest {
protected:
    /// The top screen with that reply.
    Ref<RaidTopScene> OpenTop(const std::string& reply) {
        // Set before opening, because the scene asks for it while it starts.
        replies["eventraid/top"] = reply;
        return Open<RaidTopScene>("RAID_TOP_2016");
    }
    static std::string TextOf(const char* path) {
        const Ref<Node> node = World::Find(path);
        // A missing node gives "none", so a wrong path fails the comparison instead of ending the
        // run.
        return node ? node->Get<Label>()->Text() : "none";
    }
};

RaidTopData Read(const char* json) {
    RaidTopData data;
    data.Deserialize(JSONElement(json));
    return data;
}

}  // namespace

// Records

TEST_F(RaidTest, TheCurrentRushIsOpenHoweverThePhonesClockIsSet) {
    constexpr int hour = 3600;
    for (const int behind : {60, 2 * hour, -2 * hour}) {
        // The start lies a minute or two hours ahead of the phone's clock, or two hours behind it.
        // The reply calls the rush current, so it is open at once in each case, while nextStarRush
        // with the very same times is not.
        const int64_t start = Date::Now() + behind;
        const std::string reply =
            fmt::format(R"({{"starRush":{{"startUTime":{0},"endUTime":{1}}},)"
                        R"("nextStarRush":{{"startUTime":{0},"endUTime":{1}}}}})",
                        start, start + 600);
        RaidTopData data = Read(reply.c_str());
        EXPECT_TRUE(data.starRush->IsOpen()) << behind;
        EXPECT_FALSE(data.nextStarRush->IsOpen()) << behind;
        // The rush lasts 600 seconds, and one second more closes it, counted from the arrival of
        // the reply and not from its start time.
        Frames(601, 1);
        // A reply that doesn't mention the rush must not start its time afresh, or refilling
        // energy would open it again.
        data.Deserialize(JSONElement(R"({"my":{}})"));  // energy was refilled
        EXPECT_FALSE(data.starRush->IsOpen()) << behind;
    }
}

TEST_F(RaidTest, EnergyComesBackEachHalfHourUpToSix) {
    // Energy starts at 2 and the first unit comes after 10 minutes, the others 30 minutes apart: 3
    // at 600 seconds, 4 at 2400, 5 at 4200 and 6 at 6000.
    const RaidTopData data = Read(R"({"userEventRaid":{"cost":2,"restRefreshCostMinute":10}})");
    struct {
        int seconds, energy;
        // Hours and minutes until energy is full, with a started minute counted as a whole one.
        // After 10 seconds 5990 are left, which is 99 minutes and 50 seconds and reads 01:40.
        const char* untilAll;
    } const cases[] = {{10, 2, "01:40"},   {599, 2, "01:31"},  {600, 3, "01:30"},
                       {2400, 4, "01:00"}, {3960, 4, "00:34"}, {4200, 5, "00:30"},
                       {6000, 6, "00:00"}, {20000, 6, "00:00"}};
    int passed = 0;
    for (const auto& each : cases) {
        // Time can just move forward here, so each case adds the difference to the one before and
        // the cases must be in rising order.
        Frames(each.seconds - passed, 1);
        passed = each.seconds;
        EXPECT_EQ(data.Energy(), each.energy) << each.seconds;
        EXPECT_EQ(data.userEventRaid->GetEnergyMaxTime(), each.untilAll) << each.seconds;
    }
    // Energy above six has nothing to wait for, and the time must not become negative.
    EXPECT_EQ(Read(R"({"userEventRaid":{"cost":8,"restRefreshCostMinute":10}})")
                  .userEventRaid->GetEnergyMaxTime(),
              "00:00");
    EXPECT_EQ(RaidTopData().Energy(), 0);
}

TEST_F(RaidTest, RewardsAreReadByTheirNumbers) {
    const RaidTopData data = Read(R"({
        "pointIncentive":{"500":{"name":"a"},"100":{"name":"b"},"x":{"name":"c"}},
        "resultBoss":{"bossId":6,"bossIncentive":{"2":{"name":"mvp","type":7},"more":{"name":"d"}}},
        "items":{"potionLightCount":9,"potionCount":1},"item":{"id":3,"cnt":4}})");
    // The keys are the numbers: "500" becomes the point of its reward and "x" is dropped because
    // it is no number. The order of the reply is kept.
    ASSERT_EQ(data.pointIncentive.size(), 2u);
    EXPECT_EQ(data.pointIncentive[0].point, 500);
    EXPECT_EQ(data.pointIncentive[1].name, "b");
    ASSERT_EQ(data.resultBoss.bossIncentive.size(), 1u);
    // The key 2 wins over the member "type", which says 7.
    EXPECT_EQ(data.resultBoss.bossIncentive[0].type, 2);
    // The single item with id 3 is newer than the list of items, so its count of 4 replaces the 9.
    EXPECT_EQ(data.items.potionLightCount, 4);
    EXPECT_EQ(EventRaidBossDeserializer::GetInstance()
                  .GetModelFromJson(JSONElement(R"({"bossHp":42.5})"))
                  .BossHpPercent,
              42.5f);
}

TEST_F(RaidTest, EachWayOfRecoveryHasItsArguments) {
    using enum Raid::ENERGY_RECOVERY_ITEM;
    const auto sent = [](Raid::ENERGY_RECOVERY_ITEM item) {
        return DBRequest::ToJson(EVENT::RecoveryArgs(item, 3));
    };
    // Of the ways that send a cost, stamina is charged twice the 3 passed in, and the other two
    // send it unchanged.
    EXPECT_EQ(sent(STAMINA), R"({"by":"action","cost":6})");
    EXPECT_EQ(sent(COST_HALF), R"({"by":"attackHalf","cost":3})");
    EXPECT_EQ(sent(BRIXABALL), R"({"by":"qBall","cost":3})");
    // Potions send no cost. Item 3 is the one that the test above counts as potionLightCount, and
    // a count is sent for the two light ones but not for the single potion.
    EXPECT_EQ(sent(POTION_LITE_2), R"({"by":"item","count":2,"itemId":3})");
    EXPECT_EQ(sent(POTION), R"({"by":"item","itemId":1})");
}

TEST_F(RaidTest, TimesLeaveOutWholeDaysAndWhatIsPast) {
    const int64_t now = Date::Now();
    // 3723 seconds are one hour, two minutes and three seconds. Hours appear when there are some,
    // so 59 seconds read 00:59.
    EXPECT_EQ(UtilRaid::TimeUntil(now + 3723), "1:02:03");
    EXPECT_EQ(UtilRaid::TimeUntil(now + 59), "00:59");
    // Of 25 hours the whole day is left out and one hour remains.
    EXPECT_EQ(UtilRaid::TimeUntil(now + 25 * 3600), "1:00:00");
    EXPECT_EQ(UtilRaid::TimeUntil(now - 5), "00:00");
    EXPECT_FALSE(UtilRaid::MomentOf("soon"));
}

// Texts

TEST_F(RaidTest, PointRewardsListTheLastFourNewestFirst) {
    std::vector<Raid::PointIncentive> rewards(5);
    for (size_t i = 0; i < 5; ++i) {
        rewards[i].point = static_cast<int64_t>(100 * (i + 1));
        rewards[i].name = "r";
    }
    // The rewards come in rising order, 100 to 500, and the notice turns them round: the title
    // names 500, and the lines run from 500 down to 200. The note marked ※ tells that the fifth is
    // missing, so it has to vanish when four are left.
    const Raid::Notice notice = Notices::PointRewards(rewards);
    EXPECT_EQ(notice.title, "500 アーチpt 達成！");
    EXPECT_TRUE(notice.text.starts_with("500 pt 達成で r 獲得！\n400 pt"));
    EXPECT_NE(notice.text.find("200 pt"), std::string::npos);
    EXPECT_NE(notice.text.find("※"), std::string::npos);
    rewards.pop_back();
    EXPECT_EQ(Notices::PointRewards(rewards).text.find("※"), std::string::npos);
}

TEST_F(RaidTest, TheResultOfABossNamesWhatItsPointsAreFor) {
    Raid::ResultBoss result;
    result.boss.rank = 3;
    result.mvpPoint = 50;
    EXPECT_EQ(Notices::Result(result).text,
              " [★★★] 戦の\n集計が完了しました\n\nMVPボーナス:50 pt\n");
    // The first number picks the label: 5 is the reward for taking part, 2 for the MVP and 1 for
    // the finder. The text follows an order of its own and not that of the list, in which 5 comes
    // first.
    result.bossIncentive = {{5, 1, "a", ""}, {2, 1, "b", "img"}, {1, 1, "c", ""}};
    const std::string three = "[MVP報酬]b\n[第1発見者報酬]c\n[参加賞]a\n";
    EXPECT_EQ(Notices::BossRewards(result).text, three);
    // The picture belongs to the MVP reward, which comes second in the list but first in the text.
    EXPECT_TRUE(Notices::BossRewards(result).image.ends_with("img"));
    result.bossIncentive.push_back({6, 1, "d", ""});
    // The fourth reward brings the note that sends the player to his presents. With three it is
    // absent.
    EXPECT_EQ(Notices::BossRewards(result).text,
              three + "[SOS報酬]d\n※報酬の一部を表示しています\nプレゼントをご確認ください");
}

TEST_F(RaidTest, EachBonusHasALine) {
    RaidTopData data;
    data.leagueComboBonus = 5.5f;
    // A bonus of 0 gets no line, and no empty line either. Whole numbers lose their decimals,
    // while 5.5 keeps them.
    EXPECT_EQ(RaidTopArchPointGetDialog::BonusText(data), "同盟ボーナス5.5%");
    data.attackCountBonus = 10;
    EXPECT_EQ(RaidTopArchPointGetDialog::BonusText(data), "連撃ボーナス10%\n同盟ボーナス5.5%");
}

// The top screen

TEST_F(RaidTest, RepliesWithoutMostOfTheirMembersAreShown) {
    // Each state has its own part of the screen, and each must cope without a boss, energy or
    // rushes.
    for (const int state : {0, 1, 2, 3}) {
        OpenTop(fmt::format(R"({{"eventTopState":{}}})", state));
        Seconds(1);
    }
    // Here the members are present but senseless: a negative rank, more hit points than the boss
    // can have, and an end that is no date. The time left then shows that it is being updated.
    OpenTop(R"({"eventTopState":3,"boss":{"rank":-1,"maxHp":5,"currentHp":9,"expireAt":"?"}})");
    EXPECT_EQ(TextOf("/UI Root/InBattle/TimeLeft"), "更新中");
}

TEST_F(RaidTest, TheLastAttackTakesItsShareOnce) {
    const auto scene = OpenTop(
        R"({"eventTopState":3,"lastAttack":300,"boss":{"id":5,"maxHp":2000,"currentHp":1000}})");
    const char* const hp = "/UI Root/InBattle/Boss/Hp";
    // The boss first appears as he was before the player's last attack, 1000 + 300. Closing the
    // dialog about the points takes the 300 off.
    EXPECT_EQ(TextOf(hp), "1300/2000");
    Seconds(1);
    Click<RaidTopArchPointGetDialog>("CloseChoice");
    Seconds(1);
    EXPECT_EQ(TextOf(hp), "1000/2000");
    scene->OnClickRecord();
    Seconds(3);
    // Coming back from the records shows the boss anew. The attack has been shown by then and must
    // not be added and taken off again.
    scene->BackFromRecord();
    Seconds(2);
    EXPECT_EQ(TextOf(hp), "1000/2000");
}

TEST_F(RaidTest, AQuestionAboutEnergyCountsOnAndABossWhoLeavesEndsIt) {
    // The end of a boss comes as a local date text, unlike the rushes, whose times are numbers of
    // seconds.
    const std::string end = Date::Local(Date::Now() + 3600).Format("yyyy/MM/dd HH:mm:ss");
    OpenTop(fmt::format(
        R"({{"eventTopState":3,"userEventRaid":{{"cost":1,"restRefreshCostMinute":30}},
             "boss":{{"id":5,"expireAt":"{}"}}}})",
        end));
    Seconds(1);
    World::FindType<RaidTopInBattleUI>()->ShowEnergyDialog();
    Seconds(1);
    const Node& dialog = Dialog<RaidTopEnergyDialog>()->Owner();
    const auto all = dialog.FindDeep("MaxEnergyBattleButton");
    // With a single unit of energy there is no larger attack to offer.
    EXPECT_FALSE(all->Get<Button>()->Enabled());
    // Thirty frames of a minute each bring the second unit while the dialog is open, and both
    // button and count must follow.
    Frames(30, 60);
    EXPECT_TRUE(all->Get<Button>()->Enabled());
    EXPECT_EQ(dialog.FindDeep("Count")->Get<Label>()->Text(), "残りエナジー：2");
    // Now 61 minutes have passed and the boss, who had an hour, is gone. The click must lead to a
    // fresh top and not into a battle.
    Frames(31, 60);
    TakeRequests();
    WebRequest::SetPatience(5000);
    Click<RaidTopEnergyDialog>("MaxEnergyBattleButton", 4);
    WebRequest::SetPatience(0);
    EXPECT_EQ(World::ActiveScene(), "RaidTop");
    EXPECT_NE(TakeRequests().find("eventraid/top"), std::string::npos);
}

TEST_F(RaidTest, WhoReadsRankingsWhenHisBossLeavesReadsOn) {
    const std::string end = Date::Local(Date::Now() + 100).Format("yyyy/MM/dd HH:mm:ss");
    const auto scene =
        OpenTop(fmt::format(R"({{"eventTopState":3,"boss":{{"id":5,"expireAt":"{}"}}}})", end));
    Seconds(1);
    scene->OnClickRanking();
    Seconds(3);
    TakeRequests();
    WebRequest::SetPatience(5000);
    // The boss leaves after 100 seconds while the ranking is open. Nothing is sent until the
    // player goes back, so he is not pulled out of what he reads.
    Frames(110, 1);
    EXPECT_EQ(TakeRequests(), "");
    scene->BackFromRanking();
    Seconds(5);
    WebRequest::SetPatience(0);
    EXPECT_NE(TakeRequests().find("eventraid/top"), std::string::npos);
}

TEST_F(RaidTest, ARushThatHasPassedIsAwaitedNoLonger) {
    OpenTop(fmt::format(R"({{"eventTopState":2,"nextStarRush":{{"startUTime":{},"endUTime":{}}}}})",
                        Date::Now() + 60, Date::Now() + 120));
    Seconds(2);
    const Ref<Node> board = World::Find("/UI Root/Header/Monitor");
    EXPECT_TRUE(board->Active());
    // A single frame of 150 seconds jumps over the whole rush, which runs from 60 to 120. The
    // board must go even though no frame ever saw the rush open.
    Frames(1, 150);
    Seconds(2);
    EXPECT_FALSE(board->Active());
}

TEST_F(RaidTest, TheTimeOfARushGoesOnWhenTheTopIsReadAnew) {
    const auto reply = [](int64_t now, int64_t next) {
        return fmt::format(R"({{"eventTopState":2,"starRush":{{"startUTime":{},"endUTime":{}}},
                                "nextStarRush":{{"startUTime":{},"endUTime":{}}}}})",
                           now, now + 90, next, next + 90);
    };
    const int64_t now = Date::Now();
    // The rush that was to come started a second ago, so it opens as soon as the screen runs.
    const auto top = OpenTop(reply(now - 99, now - 1));
    Seconds(3);  // the one that was awaited has opened
    const auto data = std::make_shared<RaidTopData>(Read(reply(now - 1, now + 900).c_str()));
    // The same screen gets new data, in which the opened rush is the current one. Its countdown
    // must go on, which the text shows by changing within three seconds.
    World::FindType<RaidTopUI>()->Setup(data, *top);
    const std::string before = TextOf("/UI Root/Header/Monitor/Text");
    Seconds(3);
    EXPECT_NE(TextOf("/UI Root/Header/Monitor/Text"), before);
}

TEST_F(RaidTest, NewsGoOnBehindARankingAndAnEmptyListOfRewards) {
    OpenTop(R"({"eventTopState":3,"lastAttack":300,"boss":{"id":5,"maxHp":2000},
        "fixedRanking":3,"rankingIncentives":[],"achieveIncentives":[],"achieveInfo":{"winCnt":7,"text":"done"}})");
    // The first entry has no user, and the list must still open.
    replies["eventraid/bossrankinglist"] =
        R"({"list":[{"point":5},{"point":4,"user":{"name":"a"}}]})";
    Seconds(1);
    Click<RaidTopArchPointGetDialog>("RankingButton");
    // Closing the ranking has to hand over to the next news. That is the total of 7 wins, shown
    // although the list of its rewards is empty.
    Click<RaidTopRecordRankingDialog>("Close");
    EXPECT_TRUE(Dialog<InfomationDialog>()->bAcicve());
    EXPECT_EQ(Dialog<InfomationDialog>()->Owner().FindDeep("Title")->Get<Label>()->Text(),
              "勝利合計 7体 達成");
}

TEST_F(RaidTest, AnOpenAttackGoesOnWithoutAnyNews) {
    // State 4 stands for an attack that was begun. The scene goes straight on to batting, without
    // the dialog about the last attack and without asking for a story.
    OpenTop(R"({"eventTopState":4,"lastAttack":300,"stageId":5})");
    Seconds(4);
    EXPECT_EQ(World::ActiveScene(), "RaidBatting");
    EXPECT_EQ(TakeRequests().find("getstory"), std::string::npos);
}

TEST_F(RaidTest, ARefusedAttackWaitsForThePlayerOnceItsBossHasLeft) {
    // The refusal stays in place, and the reply for the top keeps its state 4, so resuming by
    // itself each time the top is read would go round without end.
    replies["eventraid/bossready"] = R"({"error":"x"})";
    const std::string end = Date::Local(Date::Now() + 100).Format("yyyy/MM/dd HH:mm:ss");
    OpenTop(fmt::format(R"({{"eventTopState":4,"boss":{{"id":5,"expireAt":"{}"}}}})", end));
    Seconds(4);
    const auto notice = Dialog<InfomationDialog>();
    ASSERT_TRUE(notice->bAcicve());
    notice->OnClickClose(&notice->Owner());
    Seconds(4);
    TakeRequests();
    WebRequest::SetPatience(5000);
    // The boss leaves after 100 seconds, so the top is read again. This time the open attack is
    // not resumed, and the player stays on the top screen.
    Frames(110, 1);
    Seconds(5);
    WebRequest::SetPatience(0);
    const std::string requests = TakeRequests();
    EXPECT_NE(requests.find("eventraid/top"), std::string::npos);
    EXPECT_EQ(requests.find("eventraid/bossready"), std::string::npos);
    EXPECT_EQ(World::ActiveScene(), "RaidTop");
}

TEST_F(RaidTest, EachVisitToTheRankingsShowsNewLists) {
    const auto scene = Open<RaidTopScene>("RAID_TOP_2016");
    const auto open = [&](int points) {
        // The same points go into the player's record and the single entry of the list. The
        // returned text comes from that entry, so a list kept from an earlier visit would still
        // say 10pt the second time.
        replies["eventraid/rankingtypelist"] = fmt::format(
            R"({{"myRecord":{{"point":{0}}},"userRanking":{{"rankingList":[{{"rank":9,"point":{0}}}]}}}})",
            points);
        scene->OnClickRanking();
        Seconds(3);
        return TextOf("/Raid Ranking/RankingScreen/Players/Users/Scroll/Contents/00/Point");
    };
    EXPECT_EQ(open(10), "10pt");
    scene->BackFromRanking();
    Seconds(2);
    EXPECT_EQ(open(20), "20pt");
}
