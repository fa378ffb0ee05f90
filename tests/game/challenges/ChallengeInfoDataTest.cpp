/*
 * Checks how the challenge list is read from the server's JSON, how a kind is ordered for display,
 * how a confirmed claim changes it, and how end times are parsed and worded. The tests hand
 * literals straight to ChallengeInfoData, so no scene or request takes part. The test of the
 * remaining time replaces the clock that Date shares with the rest of the program, and takes it
 * out again at its end.
 */
#include "game/challenges/ChallengeInfoData.h"

#include <gtest/gtest.h>

#include "engine/data/Date.h"
#include "game/data/JSONElement.h"

using namespace game;
using VIEW = ChallengeInfoData::VIEW;

namespace {

std::string Ids(const ChallengeInfoData& data, VIEW kind) {
    std::string ids;
    for (const auto& each : data.Sorted(kind)) ids += std::to_string(each->id) + " ";
    return ids;
}

}  // namespace

TEST(ChallengeInfoData, WaitingRewardsComeFirstAndClaimedOnesLast) {
    ChallengeInfoData data;
    data.Deserialize(
        JSONElement(R"({"list":{"daily":[{"id":1,"status":1,"sort":9},{"id":2,"status":2},
        {"id":3,"status":3},{"id":4,"status":0},{"id":5,"status":2}],"weekly":[{"id":5,"status":2}]}})"));
    // Status 2 leads (2 and 5, as they were read), status 3 trails, and 1 and 4 stand between. The
    // sort of 9 on id 1 doesn't lift it over a waiting reward.
    EXPECT_EQ(Ids(data, VIEW::DAILY), "2 5 1 4 3 ");
    // Without "result":true the claim isn't confirmed, so the order must stay.
    EXPECT_FALSE(data.UpdateReceiptStatus(JSONElement(R"({"ucid":2})")));
    EXPECT_EQ(Ids(data, VIEW::DAILY), "2 5 1 4 3 ");
    EXPECT_TRUE(data.UpdateReceiptStatus(JSONElement(R"({"ucid":2,"result":true})")));
    EXPECT_EQ(Ids(data, VIEW::DAILY), "5 1 4 2 3 ");
    // An id counts only in the kind that was claimed.
    EXPECT_TRUE(data.UpdateMultiReceiptStatus(JSONElement(R"({"ucid":[5,8],"result":true})"),
                                              VIEW::WEEKLY));
    // The 8 is in no weekly list; it is passed over and the 5 beside it still counts.
    EXPECT_TRUE(data.Sorted(VIEW::WEEKLY)[0]->isAlreadyReceived());
    EXPECT_EQ(Ids(data, VIEW::DAILY), "5 1 4 2 3 ");
}

TEST(ChallengeInfoData, ReadsProgressGoalAndRewards) {
    ChallengeInfoData data;
    data.Deserialize(JSONElement(R"({"list":{"event":[{"count":3,"nowChallengeCount":1,
        "master":{"count":5,"incentives":[{"text":"a","count":2,"ngTrade":true}]}},{"id":2}]}})"));
    const ChallengeInfo& first = *data.Sorted(VIEW::EVENT)[0];
    // The outer count is the progress and wins over nowChallengeCount; the count in master is the
    // goal.
    EXPECT_EQ(first.nowChallengeCount, 3);
    EXPECT_EQ(first.maxChallengeCount, 5);
    EXPECT_TRUE(first.incentives.at(0).ngTrade);
    EXPECT_TRUE(data.Sorted(VIEW::EVENT)[1]->incentives.empty());
    ChallengeInfoData().Deserialize(JSONElement("{}"));  // no lists at all
}

TEST(ChallengeInfoData, TellsTheTimeThatIsLeft) {
    // A fixed clock keeps Now() the same here and inside GetEndTime.
    Date::SetClock([] { return int64_t{1'000'000'000}; });
    const auto left = [](int64_t seconds) {
        return ChallengeInfoData::GetEndTime(Date::Now() + seconds);
    };
    // 50 hours are 2 days and 2 hours; the 30 seconds are dropped.
    EXPECT_EQ(left(50 * 3600 + 5 * 60 + 30), "2日 2時間5分");
    EXPECT_EQ(left(23 * 3600 + 59 * 60), "23時間59分");
    EXPECT_EQ(left(24 * 3600 + 60), "1日 0時間1分");
    // An end that has passed reads as zero, not as a negative time.
    EXPECT_EQ(left(-5), "00時間00分");
    const auto end = ChallengeInfoData::ConvertDateTime("2019-04-01 05:00:00");
    ASSERT_TRUE(end);
    // Separators and what follows the seconds make no difference: even +00:00 gives the same
    // moment as no zone at all.
    for (const char* text : {"2019_04_01_05_00_00", "2019 04 01 05 00 00", "2019/04/01T05:00:00",
                             "2019-04-01 05:00:00 JST", "2019-04-01T05:00:00+00:00"}) {
        EXPECT_EQ(ChallengeInfoData::ConvertDateTime(text), end) << text;
    }
    EXPECT_FALSE(ChallengeInfoData::ConvertDateTime("soon"));
    EXPECT_FALSE(ChallengeInfoData::ConvertDateTime("the first of next month"));
    EXPECT_EQ(ChallengeInfoData().TimeLeft(VIEW::DAILY), "00:00");
    Date::SetClock(nullptr);
}
