/*
 * Checks, with small numbers, how picks add up and where a card's counting begins.
 */
#include "game/dugout/development/ParameterChoice.h"

#include <gtest/gtest.h>

namespace game {
namespace {

TEST(ParameterChoice, PicksOfOneParameterAddUp) {
    // With 5 for a pick and two picks in all, 50 becomes 55, then 60.
    ParameterChoice choice(ParameterChoice::FIELDER_TYPES, {40, 50, 60}, 5, 2);
    choice.Pick(2);
    EXPECT_EQ(choice.ValueText(1), "[ffffff]40[-]");
    EXPECT_EQ(choice.ValueText(2), "[ff0000]55[-]");
    choice.Pick(2);
    choice.Pick(1);  // none is left
    EXPECT_EQ(choice.Left(), 0);
    EXPECT_EQ(choice.PicksText(), "2,2");
    EXPECT_EQ(choice.Changes(), std::vector<std::string>{"守備：50->[ff0000]60[-]"});
}

TEST(ParameterChoice, ACardAboveItsMaximumStartsFromWhatItHas) {
    Dugout::CharaData card;
    card.p1 = 70, card.maxP1 = 60, card.p2 = 10, card.maxP2 = 30;
    // The higher of value and maximum counts: 70 over 60, 30 over 10.
    EXPECT_EQ(ParameterChoice::BeforeOf(card), (ParameterChoice::Numbers{70, 30, 0}));
}

}  // namespace
}  // namespace game
