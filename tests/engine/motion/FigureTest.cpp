#include "engine/core/SceneFile.h"
#include "engine/core/World.h"
#include "engine/motion/Animator.h"
#include "tests/TestWorld.h"

using namespace engine;

// The figures of the game move by content alone. These tests hold its motion to the moments and
// places that the game's rules count on.

class FigureTest : public WorldTest {
protected:
    Node& Show(const std::string& figure) { return World::Copy(*Template::Load(figure)); }
};

TEST_F(FigureTest, BatMeetsTheBallAfterAQuarterOfASecond) {
    const struct {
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
            animator->SetLayerWeight(1, left);
            Frames(10);
            animator->SetInt("BatterState", 3);
            animator->SetFloat("BallSide", left ? -course.side : course.side);
            animator->SetFloat("BallHeight", course.height);
            Frames(1);
            Frames(15, 1 / 60.f);
            const auto bat = batter.FindDeep(left ? "B_bat_Lswing" : "B_bat_Rswing");
            Vec3 ball = course.ball;
            if (left) ball.x = -ball.x;
            const Vec3 miss = bat->Find("Ball")->Position() - ball;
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
            Frames(120, 1 / 60.f);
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
