/*
 * Checks that frames of different length add up to thirty steps a second: at 60 frames a second,
 * 600 frames make 300 steps, give or take one.
 */
#include "game/app/FrameSteps.h"

#include "tests/TestWorld.h"

using FrameStepsTest = WorldTest;

TEST_F(FrameStepsTest, ASecondHasThirtyStepsHoweverManyFramesItHas) {
    for (const int rate : {60, 30, 20, 12}) {
        int steps = 0;
        for (int frame = 0; frame < rate * 10; ++frame) {
            Frames(1, 1 / static_cast<float>(rate));
            const int made = game::FrameSteps();
            if (rate == 30) EXPECT_EQ(made, 1) << frame;
            steps += made;
        }
        EXPECT_NEAR(steps, 300, 1) << rate;
    }
    // A frame of an hour would be 108000 steps; it is capped at three.
    Frames(1, 3600);
    EXPECT_EQ(game::FrameSteps(), 3);
}
