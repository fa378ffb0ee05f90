/*
 * Feeds small JSON replies to the data records of the game and checks the values and texts that
 * they derive. The stamina tests do not wait: they shift the stored reading time, and where needed
 * the server's reference time, into the past and ask again. Other tests cover optional and varying
 * forms of a reply, the static club order, the footer hook and records that miss a key. Static
 * state that a test changes is put back at its end.
 */
#include "game/net/CommonData.h"

#include "game/app/OverlayCalls.h"
#include "game/data/JSONElement.h"
#include "game/net/CommonJsonParser.h"
#include "game/net/MyData.h"
#include "game/net/OtherUserInfo.h"
#include "game/net/TreasureData.h"
#include "tests/game/HostTest.h"
#include "tests/game/data/HeardLog.h"

using namespace game;
using namespace game::CommonData;

namespace {

class CommonDataTest : public HostTest {};

}  // namespace

TEST_F(CommonDataTest, StaminaComesBackWithTime) {
    // Without a reference time a point is added per 120 seconds since the reply was read: 250 s
    // make 3 + 2 = 5, and 2000 s would add 16 but stop at the maximum of 10.
    struct {
        int act, since;  // seconds ago; 0: unknown
        int readAgo, expected;
    } const cases[] = {
        {3, 0, 250, 5},   {3, 0, 2000, 10}, {3, 360, 0, 3},
        {7, 361, 250, 3}, {12, 0, 0, 10},   {3, -600, 0, 3},  // the phone's clock is slow
    };
    for (const auto& c : cases) {
        User user;
        // Left from an earlier reply; a new one without bonus information has to clear it.
        user.bonusInfo = "old";
        user.Deserialize(JSONElement(fmt::format(R"({{"act":{},"maxAct":10,"refActSec":{}}})",
                                                 c.act, c.since ? Date::Now() - c.since : 0)));
        EXPECT_FALSE(user.IsBonusInfo());
        user.realtimeAtDeserialize -= c.readAgo;
        EXPECT_EQ(user.stamina(), c.expected) << c.act << " " << c.since << " " << c.readAgo;
    }
}

TEST_F(CommonDataTest, StaminaIsWhatTheServerCountedHoweverThePhonesClockIsSet) {
    constexpr int minute = 60, hour = 3600, most = 60;
    // The points fit the seconds at 120 each: 650 / 120 gives 5, 7130 / 120 gives 59, and 7200
    // reaches the maximum, beyond which further hours add nothing.
    struct {
        int points, since;  // seconds ago
    } const cases[] = {{0, 50}, {5, 650}, {59, 7130}, {most, 7200}, {most, 100 * hour}};
    for (const int ahead : {0, 5, -5, minute, -minute, 20 * minute, -20 * minute, 2 * hour,
                            -2 * hour, 9 * hour, -9 * hour}) {
        for (const auto& c : cases) {
            const auto about = fmt::format("{} points, {} s ahead", c.points, ahead);
            User user;
            // Date::Now() - ahead is the server's time, so the reference is right for the server
            // and off by ahead for the phone. The atk pair gets the same numbers, which is why
            // cost() must equal stamina() below.
            user.Deserialize(JSONElement(
                fmt::format(R"({{"act":{0},"maxAct":{1},"refActSec":{2},"atk":{0},"maxAtk":{1}}})",
                            c.points, most, Date::Now() - ahead - c.since)));
            // Moves both marks back together, as if that much time had passed on either clock; a
            // negative number does the reverse.
            const auto sleep = [&user](int seconds) {
                user.realtimeAtDeserialize -= seconds;
                user.refActSec -= seconds;
            };
            EXPECT_EQ(user.stamina(), c.points) << about;
            sleep(-2 * hour);
            EXPECT_EQ(user.stamina(), c.points) << about << ", and then set back";
            // Takes back the two hours and adds six minutes, so 360 / 120 = 3 points are due: 5
            // becomes 8, while 59 stops at 60.
            sleep(2 * hour + 6 * minute);
            EXPECT_EQ(user.stamina(), std::min(c.points + 3, most)) << about;
            EXPECT_EQ(user.cost(), user.stamina()) << about;
            // Nine hours are worth 270 points, enough to fill up from any of the cases.
            sleep(9 * hour);
            EXPECT_EQ(user.stamina(), most) << about;
        }
    }
}

TEST_F(CommonDataTest, AReplyWithoutStaminaTakesNoneAway) {
    for (const int since : {0, 360}) {
        User user;
        user.Deserialize(JSONElement(fmt::format(R"({{"act":3,"maxAct":60,"refActSec":{}}})",
                                                 since ? Date::Now() - since : 0)));
        user.realtimeAtDeserialize -= 2400;
        // 0 stands for an unknown time and has to stay 0; shifting it would turn it into a time.
        user.refActSec -= since ? 2400 : 0;
        // The 2400 seconds before this reply are worth 20 points. A reply about something else
        // must neither reset the 3 nor start the count anew, hence 23.
        user.Deserialize(JSONElement(R"({"money":5})"));
        EXPECT_EQ(user.stamina(), 23) << since;
    }
}

TEST_F(CommonDataTest, RankingsAndRewardsAreReadInEveryFormOfTheServer) {
    RankingSummaryData row;
    row.Deserialize(JSONElement(R"({"ranking":{"rank":3,"point":7},"userSummary":{"id":5,)"
                                R"("prefId":13,"lv":9,"team":2,"leaderChara":)"
                                R"({"id":1234,"season":2019,"team":5,"pv":3}}})"));
    EXPECT_EQ(row.ranking->rank, 3);
    // A time that the reply leaves out reads as -1, apart from a real 0.
    EXPECT_EQ(row.ranking->time, -1);
    EXPECT_EQ(row.user->prefectureId, 13);
    // The address is built from season, team with two digits, id and picture version: 2019, 05,
    // 1234 and 3.
    EXPECT_EQ(row.user->leader->GetThumbnailUrl(), "img/thumb/2019/05/1234.jpg?p=3");
    RankingSummaryData empty;
    // An empty list or an empty object both mean that there is no entry, so neither pointer may be
    // set.
    empty.Deserialize(JSONElement(R"({"ranking":[],"userSummary":{}})"));
    EXPECT_FALSE(empty.ranking || empty.user);

    RewardListData rewards;
    // The incentive comes as a single object in the first row and as a list in the second; both
    // end up in RewardList.
    rewards.Deseialize(JSONElement(R"({"nextPt":5,"rewards":[{"pt":1,"incentive":{"name":"a"}},)"
                                   R"({"count":2,"incentive":[{"name":"b"},{"name":"c"}]}]})"));
    ASSERT_EQ(rewards.rewards.size(), 2u);
    EXPECT_EQ(rewards.rewards[0].RewardList.at(0).name, "a");
    EXPECT_EQ(rewards.rewards[1].RewardList.at(1).name, "c");
    EXPECT_EQ(rewards.rewards[1].LoopCount(), "ループ\n報酬3");
    EXPECT_TRUE(rewards.loops.empty());
}

TEST_F(CommonDataTest, ClubsKeepAnOrderOfTwelve) {
    // Ranks count from 1 with 0 for an unknown club, whereas GetTeamId takes a position from 0, so
    // 11 is the last of twelve.
    EXPECT_EQ(TeamRanking::GetRanking(12), 1);
    EXPECT_EQ(TeamRanking::GetRanking(13), 0);
    EXPECT_EQ(TeamRanking::GetTeamId(11), 6);
    // A list without the twelve entries leaves the former order in force.
    TeamRanking::Deserialize(JSONElement(R"({"teamListOrderRank":[]})"));
    EXPECT_EQ(TeamRanking::GetTeamId(11), 6);
    TeamRanking::Deserialize(JSONElement(R"({"teamListOrderRank":[1,2,3,4,5,6,7,8,9,10,11,12]})"));
    EXPECT_EQ(TeamRanking::GetTeamId(11), 12);
    // Puts the initial order back, as it is static and later tests would see the change.
    TeamRanking::Deserialize(JSONElement(R"({"teamListOrderRank":[12,3,2,9,1,4,11,10,7,5,8,6]})"));
}

TEST_F(CommonDataTest, TextsOfBonusesAndGifts) {
    EXPECT_EQ((ExpItemBonusInfo{.type = 1, .rate = 1.5f}.Rate()), "1.5");
    EXPECT_EQ((ExpItemBonusInfo{.type = 2, .rate = 0.5f}.Rate()), "50");
    // Type 2 is shown in percent. 1.1f has no exact binary form, yet the text must be a plain 110.
    EXPECT_EQ((ExpItemBonusInfo{.type = 2, .rate = 1.1f}.Rate()), "110");
    IncentiveData gift;
    gift.text = "ボール";
    EXPECT_EQ(gift.GetText(IncentiveData::TEXTTYPE::GET), "ボールを獲得しました。");
    gift.addText = "使ってね";
    EXPECT_EQ(gift.GetText(IncentiveData::TEXTTYPE::PRESENT),
              "ボールがプレゼントされました。\n使ってね");
}

TEST_F(CommonDataTest, BadgesOfAReplyReachTheFooter) {
    // Static because the hook's lambda captures nothing and still has to reach it.
    static std::string footer;
    const auto setup = std::exchange(OverlayCalls::SetupFooter, [](const MenuData& badges) {
        footer += std::to_string(badges.presentCount) + " ";
    });
    CommonJsonParser::parse(JSONElement(R"({"menuData":{"presentCount":4}})"));
    // A reply without menuData must not call the hook, or the footer would lose its badges; the
    // text stays at one entry.
    CommonJsonParser::parse(JSONElement(R"({"other":1})"));
    EXPECT_EQ(footer, "4 ");
    OverlayCalls::SetupFooter = setup;
}

TEST_F(CommonDataTest, OlderRecordsNameTheKeyThatTheyMiss) {
    OtherUserInfo other;
    // Entities in names are decoded, so A&amp;B is shown as A&B.
    EXPECT_TRUE(other.UpdateByJson(
        JSONElement(R"({"id":3,"name":"A&amp;B","leaderCharaThumb":"x","prefName":"東京"})")));
    EXPECT_EQ(other.getPrefNameSet(), "東京 A&B");
    TreasureData treasure;
    EXPECT_TRUE(treasure.SetDataByJSON(
        JSONElement(R"({"pieceName":"p","piece":2,"group":{"name":"g","id":7}})")));
    EXPECT_EQ(treasure.ImageUrl, "treasure/group/7/2.png");
    {
        const HeardLog log;
        EXPECT_FALSE(other.UpdateByJson(JSONElement(R"({"id":4,"name":"C"})")));
        EXPECT_FALSE(treasure.SetDataByJSON(JSONElement(R"({"pieceName":"p","piece":2})")));
    }
    // The read failed at a later key, but the name before it was already taken over: a false
    // result does not mean an untouched record.
    EXPECT_EQ(other.UserName, "C");
    EXPECT_EQ(TakeErrors(),
              "json data failed: OtherUserInfo.leaderCharaThumb\njson data failed: group\n");
    // This reader throws for a missing key, unlike the two above, which return false and log it.
    EXPECT_THROW(MyDataDecerializer::GetInstance().GetModelFromJson(JSONElement("{}")),
                 JSONKeyNotFoundException);
}
