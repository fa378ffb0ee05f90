/*
 * Puts the batter, pitcher, catcher and umpire into a test world, drives them through their
 * animator parameters and measures where a bat, ball or glove ends up, or which state is reached.
 * A case copies a figure, sets its parameters, runs a counted number of frames and compares the
 * result with a table or a computed place. The copy is then destroyed and one more frame is run,
 * so that the next case starts afresh. One test needs no figure and checks the motion and prefab
 * files directly.
 */
#include "engine/core/SceneFile.h"
#include "engine/core/World.h"
#include "engine/motion/Animator.h"
#include "game/play/ball/PitchingUtil.h"
#include "tests/TestWorld.h"

using namespace engine;

// The figures of the game move by content alone. These tests hold its motion to the moments and
// places that the game's rules count on.

class FigureTest : public WorldTest {
protected:
    // The copy stays in the world until the test destroys it, so a loop that shows one figure
    // after another has to end each round with World::Destroy.
    Node& Show(const std::string& figure) { return World::Copy(*Template::Load(figure)); }
};

// ADD_FAILURE doesn't end the test, so a single run lists the problems of all files and not just
// those of the first bad one.
TEST_F(FigureTest, EveryMotionFileIsSound) {
    for (const char* folder : {"Motion", "Prefabs"}) {
        const auto root = Resources::Folder() / "resources" / folder;
        for (const auto& entry : std::filesystem::recursive_directory_iterator(root)) {
            if (entry.path().extension() != ".xml") continue;
            for (const auto& problem : SceneFile::Check(entry.path())) ADD_FAILURE() << problem;
        }
    }
}

TEST_F(FigureTest, BatMeetsTheBallAfterAQuarterOfASecond) {
    const struct {
        // Nine courses: side and height each take -1, 0 and 1, and ball is the expected place for
        // the right-handed batter. The left-handed one uses the same rows mirrored, so the ball at
        // x -0.27 is expected at 0.27.
        float side, height;
        Vec3 ball;
    } courses[] = {{-1, 1, {-0.27f, 1.19f, 0.45f}},  {0, 1, {0.05f, 1.2f, 0.53f}},
                   {1, 1, {0.42f, 1.15f, 0.45f}},    {-1, 0, {-0.26f, 0.91f, 0.41f}},
                   {0, 0, {0.02f, 0.9f, 0.42f}},     {1, 0, {0.39f, 0.89f, 0.46f}},
                   {-1, -1, {-0.44f, 0.55f, 0.28f}}, {0, -1, {-0.09f, 0.53f, 0.31f}},
                   {1, -1, {0.32f, 0.57f, 0.3f}}};
    for (const bool left : {false, true}) {
        for (const auto& course : courses) {
            Node& batter = Show("Models/Batter");
            const auto animator = batter.Get<Animator>();
            // The bool becomes a weight of 0 or 1: layer 1 is off for the right-handed figure and
            // fully on for the left-handed one.
            animator->SetLayerWeight(1, left);
            Frames(10);
            animator->SetInt("BatterState", 3);
            // The sign turns here and again in ball.x below. BallSide therefore points the same
            // way along x for both hands; turning just one of the two would compare opposite
            // sides.
            animator->SetFloat("BallSide", left ? -course.side : course.side);
            animator->SetFloat("BallHeight", course.height);
            Frames(1);
            // The frame before takes up the new parameters. These 15 frames of 1/60 s are the
            // quarter of a second that the swing has to reach the ball.
            Frames(15, 1 / 60.f);
            const auto bat = batter.FindDeep(left ? "B_bat_Lswing" : "B_bat_Rswing");
            Vec3 ball = course.ball;
            if (left) ball.x = -ball.x;
            const Vec3 miss = bat->Find("Ball")->Position() - ball;
            // This is a distance in all three axes, so a bat that passes through the right spot
            // too early or too late fails too. The message gives the miss by axis, which tells
            // which way the motion is off.
            EXPECT_LT(glm::length(miss), 0.06f)
                << (left ? "left " : "right ") << course.side << " " << course.height << ": "
                << miss.x << " " << miss.y << " " << miss.z;
            World::Destroy(&batter);
            Frames(1);
        }
    }
}

TEST_F(FigureTest, BallLeavesThePitchersHandAfterTwoSeconds) {
    // As the plate sees him from the rubber, turned round.
    const Vec3 releases[] = {{0.52f, 1.93f, 1.04f}, {0.76f, 1.7f, 0.85f}, {0.97f, 0.68f, 0.7f}};
    for (const bool left : {false, true}) {
        for (int motion = 1; motion <= 3; ++motion) {
            Node& pitcher = Show("Models/Pitcher");
            const auto animator = pitcher.Get<Animator>();
            animator->SetLayerWeight(1, left);
            animator->SetFloat("MotionType", static_cast<float>(motion));
            animator->SetInt("PitchingState", 2);
            Frames(1);
            // 120 frames of 1/60 s make the two seconds, counted after the frame that takes up the
            // state.
            Frames(120, 1 / 60.f);
            // Motions count from 1 and the table from 0: motion 3 reads releases[2], the low
            // release at a height of 0.68.
            Vec3 release = releases[motion - 1];
            if (left) release.x = -release.x;
            const auto ball = pitcher.FindDeep(left ? "P_ball_L" : "P_ball_R");
            const Vec3 miss = ball->Position() - release;
            EXPECT_LT(glm::length(miss), 0.08f) << (left ? "left " : "right ") << motion << ": "
                                                << miss.x << " " << miss.y << " " << miss.z;
            World::Destroy(&pitcher);
            Frames(1);
        }
    }
}

TEST_F(FigureTest, GloveIsWhereTheBallArrives) {
    for (const Vec3 ball : {Vec3(0.39f, 0.89f, 0), Vec3(-0.44f, 0.55f, 0), Vec3(0.05f, 1.2f, 0)}) {
        Node& catcher = Show("Models/Catcher");
        const auto animator = catcher.Get<Animator>();
        // The helper turns the ball's place into the values that steer the catcher, so helper and
        // animation are tested together: an error in either one moves the glove away from the
        // ball.
        const Vec3 reach = game::PitchingUtil::CulculateSwingPosition(ball, false);
        animator->SetFloat("Height", reach.y);
        animator->SetFloat("Width", -reach.x);
        animator->SetInt("CatcherState", 1);
        Frames(1);
        Frames(60, 1 / 60.f);
        const Vec3 glove = catcher.FindDeep("LeftHandGoal")->Position();
        // Vec2 drops z, so the glove's depth is not compared; the balls above have 0 there merely
        // to fill the vector.
        EXPECT_LT(glm::distance(Vec2(glove), Vec2(ball)), 0.08f) << glove.x << " " << glove.y;
        World::Destroy(&catcher);
        Frames(1);
    }
}

TEST_F(FigureTest, EveryStateOfEveryFigureLeadsSomewhereElse) {
    // Whatever order the game sets states in, the figure gets there.
    const struct {
        const char *figure, *parameter;
        // Pairs the number that is set with the name of the state it must lead to. Numbers may
        // have gaps, as the pitcher's 4.
        std::vector<std::pair<int, const char*>> states;
    } figures[] = {
        {"Models/Batter",
         "BatterState",
         {{1, "Idle"},
          {2, "Ready"},
          {3, "Swing"},
          {4, "FollowThrough"},
          {5, "LookOut"},
          {6, "StepIn"},
          {7, "SwingOut"},
          {8, "LookOutOut"},
          {9, "SwingFailuar"},
          {10, "FastSwing"}}},
        {"Models/Pitcher",
         "PitchingState",
         {{1, "Idle"}, {2, "Pitching"}, {3, "StepIn"}, {5, "Fail"}, {6, "Success"}}},
        {"Models/Umpire",
         "UmpireState",
         {{0, "Idle"},
          {1, "Crouch"},
          {2, "Ball"},
          {3, "Strike"},
          {4, "Out"},
          {5, "OutRight"},
          {6, "Foul"}}},
    };
    for (const auto& figure : figures) {
        Node& node = Show(figure.figure);
        const auto animator = node.Get<Animator>();
        // States are compared by full name, made of the layer's name, a dot and the state's own
        // name.
        const std::string layer = animator->Controller()->Layers()[0].name + ".";
        for (const auto& from : figure.states) {
            // Tries every ordered pair, a state with itself included: ten batter states give 100
            // pairs. The figure isn't made anew between pairs, so each "from" is itself reached
            // from the last "to".
            for (const auto& to : figure.states) {
                for (const auto& state : {from, to}) {
                    animator->SetInt(figure.parameter, state.first);
                    // 80 frames of 0.1 s leave 8 s for a change to pass through whatever lies
                    // between the two states.
                    Frames(80, 0.1f);
                    EXPECT_TRUE(animator->State().Is(layer + state.second))
                        << figure.figure << ": from " << from.second << " to " << to.second;
                }
            }
        }
        World::Destroy(&node);
        Frames(1);
    }
}
