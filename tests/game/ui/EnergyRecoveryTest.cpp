/*
 * Checks the arithmetic behind the energy recovery dialogs without opening one: which ways of
 * recovery can be used, when the "all" button is offered and what the buttons say. Each test puts
 * an EnergyStock, what the player holds, to an EnergyRules. The default rules are compared with
 * those of Medals(), which differ in name, limits and when "all" is allowed.
 */
#include "game/ui/dialogs/EnergyRecoveryDialogs.h"

#include <gtest/gtest.h>

#include "engine/data/Date.h"

using namespace game;
using enum EnergyWay;

namespace {

EnergyRules Medals() {
    EnergyRules rules;
    rules.name = "メダル";
    rules.most = 4;
    rules.half = 2;
    rules.isAllAtAnyTime = true;
    return rules;
}

}  // namespace

// Half is rounded down: 3 of 7 stamina is enough, while 39 of 80 is one short.
TEST(EnergyRecoveryTest, AWayIsUsableWithHalfOfWhatItTakes) {
    const EnergyRules rules;
    struct Case {
        EnergyWay way;
        EnergyStock stock;
        bool isUsable;
    };
    for (const Case& test :
         {Case{STAMINA, {.stamina = 3, .maxStamina = 7}, true},
          Case{STAMINA, {.stamina = 39, .maxStamina = 80}, false},
          Case{COST, {.cost = 40, .maxCost = 80}, true}, Case{BRIXA_BALL, {.balls = 0}, false},
          Case{CAN, {.cans = 1}, true}, Case{GREETING, {.greetings = 0}, false}}) {
        EXPECT_EQ(rules.IsUsable(test.way, test.stock), test.isUsable);
    }
}

TEST(EnergyRecoveryTest, StaminaAndCostComeBackAfterTheyWereRead) {
    const EnergyStock read{.stamina = 10, .maxStamina = 40, .cost = 10, .maxCost = 12};
    // The same 20 * 60 gives stamina 10 more, but cost stops at its maximum of 12.
    const EnergyStock now = read.RestedSince(Date::Now() - 20 * 60);
    EXPECT_EQ(now.stamina, 20);
    EXPECT_EQ(now.cost, 12);
}

TEST(EnergyRecoveryTest, AllIsOfferedOnlyWhereItGivesMore) {
    const EnergyStock rich{.energy = 3, .balls = 9, .stamina = 9, .maxStamina = 9, .lightCans = 2};
    EnergyStock poor = rich;
    poor.energy = 2;
    const EnergyRules rules;
    // Rich and poor differ in energy alone, 3 against 2, so only that can change the answer.
    for (const EnergyWay way : {STAMINA, LIGHT_CAN}) {
        EXPECT_FALSE(rules.IsAllUsable(way, rich));
        EXPECT_TRUE(rules.IsAllUsable(way, poor));
        EXPECT_TRUE(Medals().IsAllUsable(way, rich));
    }
    EXPECT_FALSE(rules.IsAllUsable(BRIXA_BALL, {.balls = 1}));
    EXPECT_TRUE(Medals().IsAllUsable(BRIXA_BALL, {.balls = 1}));
    // Energy is still 2 here, which was low enough above; energyThen decides instead.
    poor.energyThen = 3;  // some events go by their last reply
    EXPECT_FALSE(rules.IsAllUsable(STAMINA, poor));
}

TEST(EnergyRecoveryTest, ButtonsNameWhatTheyGive) {
    const EnergyRules rules;
    EXPECT_EQ(rules.SmallLabel(BRIXA_BALL), "エナジー1回復");
    EXPECT_EQ(rules.SmallLabel(COST), "エナジー3回復");
    EXPECT_EQ(rules.AllLabel(BRIXA_BALL, {.energy = 2, .balls = 10}), "エナジー4回復");
    // Three balls limit the gain to 3, although the rules' most is 4.
    EXPECT_EQ(Medals().AllLabel(BRIXA_BALL, {.energy = 0, .balls = 3}), "メダル3回復");
    EXPECT_EQ(Medals().AllLabel(CAN, {}), "メダル全回復");
}
