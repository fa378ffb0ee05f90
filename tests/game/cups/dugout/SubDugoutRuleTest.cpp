/*
 * Feeds small JSON rule sets to SubDugoutRule and SubDugoutReinforce and compares the bonuses with
 * sums worked out by hand. A rule set is loaded by constructing a temporary object; the static
 * methods then work from what it left behind, so the rules are shared state and have to be loaded
 * before they are asked for. Because of that the fixture forgets the cup rules both before and
 * after a test. Cards come from one helper with known values, which keeps the expected numbers
 * easy to follow.
 */
#include "game/cups/dugout/SubDugoutRule.h"

#include <gtest/gtest.h>

#include "game/cups/dugout/SubDugoutReinforce.h"
#include "game/data/JSONElement.h"
#include "game/dugout/data/DugoutCalls.h"

namespace game {
namespace {

using namespace Dugout;

class SubDugoutRuleTest : public testing::Test {
protected:
    SubDugoutRuleTest() { DugoutCalls::ForgetCupRules(); }  // a dugout that was open leaves its own
    ~SubDugoutRuleTest() override { DugoutCalls::ForgetCupRules(); }

    // Position 14 stands for a mascot and 11 for a pitcher in these tests; the default card is
    // neither.
    static Chara Card(int team, int cost = 4, int position = 1) {
        auto card = std::make_shared<CharaData>();
        // The counter outlives the single test, so no two cards made here share an id.
        static int next = 0;
        card->id = std::to_string(++next);
        card->team = team;
        card->cost = cost;
        card->mainPos = position;
        card->p1 = 1000;
        // 505 is not a multiple of 100, which shows that bonuses are cut to whole numbers: 5% is
        // 25.25 and counts as 25, 10% is 50.5 and counts as 50.
        card->p2 = 505;
        card->prof = CharaProfile{.bd = "1990-02-28", .bhand = 2};
        return card;
    }
    static SubDugoutRule::RuleKeyValuePair Pair(const char* json) {
        return SubDugoutRule::RuleKeyValuePair(JSONElement(json));
    }
};

TEST_F(SubDugoutRuleTest, ARangeIsPackedIntoOneNumber) {
    // The lower bound sits in the hundreds and the upper bound in the last two digits, so 2530
    // means 25 to 30 with both ends included.
    const auto range = Pair(R"({"key": "btage", "values": 2530, "comparison": 3})");
    for (const auto& [age, fits] :
         std::map<int, bool>{{24, false}, {25, true}, {27, true}, {30, true}, {31, false}}) {
        EXPECT_EQ(range.Fits(age, 2530), fits) << age;
    }
    // 30 has no hundreds, so it is the range 0 to 30 and 0 fits.
    EXPECT_TRUE(range.Fits(0, 30));
}

TEST_F(SubDugoutRuleTest, AgeChangesOnTheBirthday) {
    const auto age = [](const char* birth, const char* today) {
        return SubDugoutRule::GetAge(*Date::Parse(birth), *Date::Parse(today));
    };
    EXPECT_EQ(age("1990-04-16", "2025-04-15"), 34);
    EXPECT_EQ(age("1990-04-16", "2025-04-16"), 35);
    // In a year without 29 February the birthday counts from 1 March, not from 28 February.
    EXPECT_EQ(age("2000-02-29", "2025-02-28"), 24);
    EXPECT_EQ(age("2000-02-29", "2025-03-01"), 25);
}

TEST_F(SubDugoutRuleTest, WithoutAYearOfBirthNobodyHasAnAge) {
    const Chara card = Card(3);
    // The age is taken at the current date, so only a lower bound can be tested; an exact number
    // would fail a year later.
    EXPECT_GE(SubDugoutRule::GetProfileParam("age", *card), 35);
    card->prof->bd = "0000-02-28";
    EXPECT_EQ(SubDugoutRule::GetProfileParam("age", *card), SubDugoutRule::NO_PROFILE_PARAM);
}

TEST_F(SubDugoutRuleTest, SingleRulesAddUpAndMayLackABonus) {
    // The card matches the first two rules, by its bhand of 2 and its team 3. The third has an
    // unknown key and no bonuses, and must neither fail nor add anything.
    SubDugoutRule(JSONElement(R"({"single": [
        {"kvp": [{"key": "bhand", "values": [1, 2]}], "bonuses": {"addP1": 10}},
        {"kvp": [{"key": "btteam", "values": [3]}], "bonuses": {"addP1": 5, "addP2": 5, "addP3": 5}},
        {"kvp": [{"key": "nonsense", "values": [3]}]}]})"));
    const Chara card = Card(3), mascot = Card(3, 4, 14);
    SubDugoutRule::ApplySoloRuleParams(*card);
    // The percentages are added: 10 + 5 = 15% of 1000 is 150. For p2 only the second rule counts,
    // 5% of 505.
    EXPECT_EQ(card->SoloRuleParam1, 150);
    EXPECT_EQ(card->SoloRuleParam2, 25);
    // The mascot has the same team and profile as the card, so its position alone keeps it from
    // the bonus.
    SubDugoutRule::ApplySoloRuleParams(*mascot);
    EXPECT_EQ(mascot->SoloRuleParam1, 0);
}

TEST_F(SubDugoutRuleTest, ARuleOfClubsWantsEachOfThem) {
    // With condition 1 both clubs have to be present, and a card of a third club breaks the rule.
    SubDugoutRule(JSONElement(R"({"allContainingIs": [
        {"kvp": [{"key": "team", "values": [1, 2], "condition": 1}], "bonuses": {"addTotalCapa": 10}}]})"));
    EXPECT_EQ(SubDugoutRule::GetTeamRuleType(), SubDugoutRule::RuleType::TEAM);
    const Chara one = Card(1), two = Card(2), three = Card(3);
    // The mascot is of club 9 but isn't held against the team.
    EXPECT_TRUE(SubDugoutRule::IsTeamRuleEnable({one, two, one, Card(9, 4, 14)}));
    EXPECT_FALSE(SubDugoutRule::IsTeamRuleEnable({one, one}));
    EXPECT_FALSE(SubDugoutRule::IsTeamRuleEnable({one, two, three}));
    // The flag exempts the card from the check, so its foreign club no longer matters.
    three->isIgnoreMainRule = true;
    EXPECT_TRUE(SubDugoutRule::IsTeamRuleEnable({one, two, three}));
    EXPECT_EQ(SubDugoutRule::CalcTeamRuleCapa({one, two}), 2 * (100 + 50));
}

TEST_F(SubDugoutRuleTest, ACardShowsTheLastRuleAndTheTeamCountsAll) {
    // The costs are added up: 4 + 4 = 8 meets the first rule, 4 + 5 = 9 doesn't. The second rule
    // has no conditions and holds in both cases.
    SubDugoutRule(JSONElement(R"({"allContainingIs": [
        {"kvp": [{"key": "cost", "values": [8]}], "bonuses": {"addTotalCapa": 10}},
        {"kvp": [], "bonuses": {"addTotalCapa": 5}}]})"));
    LineupMap team;
    const Chara one = Card(1), two = Card(2), bench = Card(3);
    team.Set(DUGOUT_LINEUP::L_1, one);
    team.Set(DUGOUT_LINEUP::L_2, two);
    // The bench card is in the list but not in the lineup, so it gets nothing.
    SubDugoutRule::ApplyTeamRuleParams({one, two, bench}, team);
    // 5% of 1000 from the second rule alone; the sum of both rules would be 150.
    EXPECT_EQ(one->TeamRuleParam1, 50);
    EXPECT_EQ(bench->TeamRuleParam1, 0);
    // Here both rules count for each card: 100 + 50 from the first, 50 + 25 from the second.
    EXPECT_EQ(SubDugoutRule::CalcTeamRuleCapa(team.Cards()), 2 * (100 + 50 + 50 + 25));
    two->cost = 5;
    EXPECT_EQ(SubDugoutRule::CalcTeamRuleCapa(team.Cards()), 2 * (50 + 25));
}

TEST_F(SubDugoutRuleTest, ReinforcementsGoToThoseWhomTheySuit) {
    EXPECT_EQ(SubDugoutReinforce::GetReinforceParam(SubDugoutReinforce::ReinforceType::TOTAL_CAPA),
              0);
    SubDugoutReinforce(JSONElement(
        R"({"total": 500, "batting": 20, "defense": 10, "control": 15, "usedCount": 1, "maxCount": 3})"));
    EXPECT_FALSE(SubDugoutReinforce::IsReinforce());
    // Nine slots share one card, so the bonus is counted by slot and not by distinct card.
    CharaList team(9, Card(1));
    team.push_back(Card(1, 4, 11));  // a pitcher
    team.push_back(Card(1, 4, 14));  // a mascot
    team.push_back(nullptr);
    // Each of the nine gets batting and defense, 20 + 10 = 30, and the pitcher gets control, 15,
    // which makes 285. The mascot and the empty slot add nothing, and the total of 500 isn't part
    // of this sum.
    EXPECT_EQ(SubDugoutReinforce::GetReinforceCapa(team), 9 * 30 + 15);
}

}  // namespace
}  // namespace game
