/*
 * Checks the parts of the order cup that work without a scene: reading battles from JSON, filling
 * in the ending's text, breaking long rules, choosing a badge and writing the time until a battle.
 * The tests pass literals in and compare what comes back.
 */
#include <gtest/gtest.h>

#include "game/cups/soc/RegularTournament_Pages.h"
#include "game/cups/soc/RegularTournament_ScheduleView.h"
#include "game/cups/soc/RegularTournament_VSModel.h"
#include "game/cups/soc/SOCTop_Data.h"
#include "game/cups/soc/ScheduleRuleDialog.h"

namespace game {
namespace {

TEST(OrderCupTest, TopHasTheLastBattleAtItsEnd) {
    const auto data = SOCTop_Data::Read(JSONElement(R"({
        "cupName": "真夏杯", "battleIds": [42, 43],
        "battle": [
            {"battleId": 43, "startDate": "2016/07/31 日", "player": {"isHome": false, "userId": 1},
             "opponent": {"isHome": true, "userId": 2}, "result": [{"score": {"id": 903}}, {"score": {"id": 904}}]},
            {"battleId": 42}, {}
        ],
        "nextBattle": {}, "messageInfo": []
    })"));
    // The empty third entry is dropped, and 43, though first in the reply, ends up last.
    ASSERT_EQ(data.m_Battles.size(), 2u);
    EXPECT_EQ(data.m_Battles.back().battleId, 43);
    EXPECT_EQ(data.m_Battles.back().MonthDay(), "07/31 日");
    // The side marked isHome is returned, here the opponent.
    EXPECT_EQ(data.m_Battles.back().Home().userId, 2);
    // The search goes by the score ids of the single matches: 904 is the second match of battle
    // 43.
    ASSERT_TRUE(data.GetBattleData_fromId(904));
    EXPECT_EQ(data.GetBattleData_fromId(904)->battleId, 43);
    EXPECT_FALSE(data.GetBattleData_fromId(43));  // no match has that id
    // An empty object and an empty array both count as nothing there.
    EXPECT_FALSE(data.m_NextBattle || data.m_MessageInfo || data.HaveEDData());
}

TEST(OrderCupTest, ABattleMayComeAlone) {
    // A lone object is taken as a list of one.
    EXPECT_EQ(SOCTop_Data::GetBattlesJson(JSONElement(R"({"battle": {"battleId": 7}})")).size(),
              1u);
    EXPECT_TRUE(SOCTop_Data::GetBattlesJson(JSONElement(R"({"error": 1})")).empty());
}

TEST(OrderCupTest, EndingLeavesOutLinesWithoutAName) {
    SOCTop_Data::EndingInfo ending;
    ending.cupName = "真夏杯";
    ending.worldRankers = {"一位", "二位"};
    // {worldRanker_2} is the second name. Ranks 3 and 8 have none, and their lines vanish together
    // with the line break.
    EXPECT_EQ(RegularTournament_ED::ChangeMessage(
                  "「{cupName}」\n{worldRanker_2}\n{worldRanker_3}\n{worldRanker_8}\n以上", ending),
              "「真夏杯」\n二位\n以上");
}

TEST(OrderCupTest, LongRulesGoOnInTheSecondLine) {
    std::string rule;
    for (int i = 0; i < 27; ++i) rule += "球";
    std::vector<std::string> rules{rule, ""};
    ScheduleRuleDialog::SplitLongRule(rules);
    // Sizes are in bytes, so 25 characters are compared as 25 times the size of one; the other 2
    // move on.
    EXPECT_EQ(rules[0].size(), 25 * std::string("球").size());
    EXPECT_EQ(rules[1], "球球");

    // The second line is taken, so the long one stays whole rather than overwrite it.
    rules = {rule, "二"};
    ScheduleRuleDialog::SplitLongRule(rules);
    EXPECT_EQ(rules[0], rule);
}

TEST(OrderCupTest, TournamentBadges) {
    using View = RegularTournament_ScheduleView;
    EXPECT_EQ(View::GetRankGrade(1), 1);
    // A rank gets the badge of the next step that covers it, so 3 falls under 4; behind 64 there
    // is none.
    EXPECT_EQ(View::GetRankGrade(3), 4);
    EXPECT_EQ(View::GetRankGrade(64), 64);
    EXPECT_EQ(View::GetRankGrade(65), 0);
}

TEST(OrderCupTest, TimeUntilABattle) {
    using Battle = RegularTournament_VSModel::Battle;
    // The 59 seconds are cut off, not rounded up to 09:06.
    EXPECT_EQ(Battle::TimeText(9 * 3600 + 5 * 60 + 59), "09:05");
    EXPECT_EQ(Battle::TimeText(0), "00:00");
    EXPECT_EQ(Battle::TimeText(-1), "--:--");
}

}  // namespace
}  // namespace game
