/*
 * Checks which cards a training takes as material, how many it takes and at what price. Small
 * builders make a base and a candidate with different ids, and Takes puts both through a fresh
 * TrainingRules, so no case depends on the one before. Costs and experience limits are asked of
 * the rules directly.
 */
#include "game/dugout/development/TrainingRules.h"

#include <gtest/gtest.h>

using namespace game;
using namespace game::Dugout;
using enum TrainingSelectMode;

namespace {

constexpr int LAST_RA_SEASON = 1600;

CharaData Card(int rank, int season) {
    CharaData card;
    card.id = "2";
    card.rarityRank = rank;
    card.season = season;
    return card;
}

CharaData Base(int limitBreak, int season) {
    CharaData base = Card(17, season);
    base.id = "1";
    // limitBreak gets a value before lv is written through it; cards made by Card alone leave it
    // as it comes.
    base.limitBreak = CharaLimitBreak();
    base.limitBreak->lv = limitBreak;
    return base;
}

bool Takes(TrainingSelectMode mode, const CharaData& base, const CharaData& card) {
    return TrainingRules(mode, base, LAST_RA_SEASON).IsMaterial(card);
}

}  // namespace

TEST(TrainingRulesTest, EachAwakeningTakesItsOwnHeadCoaches) {
    struct Case {
        int level, season;
        TrainingSelectMode mode;
        int lowest, highest;  // ranks; 0: none
    };
    // At level 7 with season 1601, rank 9 fits the ultimate way and rank 10 the plain one. At
    // level 5 a single season, 1403 or 1404, decides between none and ranks 8 to 18.
    const std::vector<Case> cases = {
        {3, 1300, KAKUSEI_EXTREME_HEADCOACH_8, 7, 18},
        {5, 1403, KAKUSEI_HEADCOACH, 0, 0},
        {5, 1404, KAKUSEI_HEADCOACH, 8, 18},
        {7, 1601, KAKUSEI_ULTIMATE_HEADCOACH_5, 9, 9},
        {7, 1601, KAKUSEI_HEADCOACH, 10, 10},
        {9, 2104, KAKUSEI_HEADCOACH, 12, 18},
        {10, 2303, KAKUSEI_EXTREME_HEADCOACH_8, 0, 0},
        {11, 2403, KAKUSEI_GLORIOUS_HEADCOACH_2, 12, 18},
        {11, 2402, KAKUSEI_GLORIOUS_HEADCOACH_2, 0, 0},
    };
    for (const Case& one : cases) {
        for (int rank = 1; rank <= 18; ++rank) {
            CharaData coach = Card(rank, 2401);
            coach.isHeadCoach = true;
            EXPECT_EQ(Takes(one.mode, Base(one.level, one.season), coach),
                      one.lowest > 0 && rank >= one.lowest && rank <= one.highest)
                << "level " << one.level << ", " << ToText(one.mode) << ", rank " << rank;
        }
    }
}

TEST(TrainingRulesTest, WhoeverPlaysOrSupportsIsNotUsedUp) {
    const CharaData base = Base(0, 2401);
    for (const auto mode : {NORMAL, SPECIAL}) {
        CharaData card = Card(8, 1701);
        EXPECT_TRUE(Takes(mode, base, card));
        card.isServant = true;
        EXPECT_FALSE(Takes(mode, base, card));
        card = Card(8, 1701);
        card.lineup = 3;
        EXPECT_FALSE(Takes(mode, base, card));
        EXPECT_FALSE(Takes(mode, base, base));
    }
    // Against a base of season 2401, SPECIAL still takes 1500 but not 1501, while NORMAL takes
    // 1501 and refuses 1601, one past LAST_RA_SEASON.
    CharaData trainable = Card(8, 1500);
    trainable.RA = true;
    EXPECT_TRUE(Takes(SPECIAL, base, trainable));
    trainable.season = 1501;
    EXPECT_FALSE(Takes(SPECIAL, base, trainable));
    EXPECT_TRUE(Takes(NORMAL, base, trainable));
    trainable.season = LAST_RA_SEASON + 1;
    EXPECT_FALSE(Takes(NORMAL, base, trainable));
}

TEST(TrainingRulesTest, CostsAndLimitsFollowTheWay) {
    const CharaData base = Card(5, 1401);
    const TrainingRules evolution(EVOLUTION, base, LAST_RA_SEASON);
    EXPECT_EQ(evolution.GetSelectLimit(), 2);
    // The price is the same for one card or two, and choosing nothing costs nothing.
    EXPECT_EQ(evolution.CalcExpense(1), 30000);
    EXPECT_EQ(evolution.CalcExpense(2), 30000);
    for (const auto mode : {EVOLUTION, NORMAL}) {
        EXPECT_EQ(TrainingRules(mode, base, LAST_RA_SEASON).CalcExpense(0), 0);
    }
    EXPECT_EQ(TrainingRules::GetLimitBreakMaxExp(4), 100);
    EXPECT_EQ(TrainingRules::GetLimitBreakMaxExp(7), 1200);
    // 1200 doubled twelve times, once for each level from 7 to 19, gives 4915200; level 20 has
    // nothing further to fill.
    EXPECT_EQ(TrainingRules::GetLimitBreakMaxExp(19), 4915200);
    EXPECT_EQ(TrainingRules::GetLimitBreakMaxExp(20), 0);
}
