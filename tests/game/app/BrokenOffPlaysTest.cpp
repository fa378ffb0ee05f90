/*
 * Checks the rule for leading a player back into a play that broke off: a play that fails again
 * after being resumed in the same visit is left out for one attempt. An event that is over refuses
 * as well, and accepting the play or forgetting everything wipes the count.
 */
#include "game/app/BrokenOffPlays.h"

#include <gtest/gtest.h>

#include "game/app/PerVisit.h"
#include "game/app/SceneType.h"

using game::BrokenOffPlays;
using game::PerVisit;
using game::SceneType;

TEST(BrokenOffPlaysTest, WhatFailsAgainIsLeftOutOnceAndForGoodWhenItsEventIsOver) {
    BrokenOffPlays plays;
    const auto mayResume = [&](bool isOver = false) {
        return plays.TryToResume(SceneType::QUIZ_BATTING, isOver);
    };
    plays.CountFailure();  // which broke it off
    EXPECT_TRUE(mayResume());
    // A new visit begins, so the next failure is not charged to the resume before it.
    PerVisit::Begin();
    plays.CountFailure();
    EXPECT_TRUE(mayResume()) << "it was another visit that failed";
    plays.CountFailure();
    EXPECT_FALSE(mayResume());
    EXPECT_TRUE(mayResume()) << "the next time";
    plays.CountFailure();
    EXPECT_TRUE(plays.TryToResume(SceneType::STRUCK_OUT)) << "another play";
    // Being over refuses repeatedly, unlike a failure, which the first refusal uses up.
    EXPECT_FALSE(mayResume(true));
    EXPECT_FALSE(mayResume(true));
    EXPECT_TRUE(mayResume()) << "the event, or the cage, is open again";

    plays.Accept(SceneType::QUIZ_BATTING);
    plays.CountFailure();
    EXPECT_TRUE(mayResume()) << "it went on";
    plays.CountFailure();
    plays.Forget();
    EXPECT_TRUE(mayResume()) << "another player's";
}

TEST(BrokenOffPlaysTest, WhoGoesBackByHimselfIsNotLedThereRightAfter) {
    constexpr auto play = SceneType::QUIZ_BATTING;
    BrokenOffPlays plays;
    plays.CountTry(play);
    plays.CountFailure();
    EXPECT_TRUE(plays.TryToResume(play)) << "that was a new one";
    plays.CountFailure();
    EXPECT_FALSE(plays.TryToResume(play));
    // The play was left out just before, so one failure after the player's own try is enough to
    // refuse it again.
    plays.CountTry(play);
    plays.CountFailure();
    EXPECT_FALSE(plays.TryToResume(play));
}
