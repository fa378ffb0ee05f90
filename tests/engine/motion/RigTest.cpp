/*
 * Bends a limb of two bones so that its end reaches a goal node. The fixture hangs a limb of 0.3
 * and 0.25 units from a shoulder at height 1; each test places the goal, runs frames and reads
 * where hand, elbow and shoulder went.
 */
#include "engine/motion/Rig.h"

#include "tests/TestWorld.h"

using namespace engine;

class RigTest : public WorldTest {
protected:
    RigTest() {
        body.SetEuler({0, 30, 0});
        shoulder.SetLocalPosition({0, 1, 0});
        // The roll node sits between the two joints, so the limb has to work although the elbow
        // isn't a direct child of the shoulder.
        Node& elbow = shoulder.AddChild("roll").AddChild("elbow");
        elbow.SetLocalPosition({0, -0.3f, 0});
        elbow.AddChild("hand").SetLocalPosition({0, -0.25f, 0});
        auto& limb = goal.Add<Limb>();
        limb.upper = &shoulder;
        limb.lower = &elbow;
        limb.end = hand = elbow.Child(0);
        limb.axes = &body;
    }

    Node& body = World::Create("body");
    Node& shoulder = body.AddChild("shoulder");
    Node& goal = World::Create("goal");
    Ref<Node> hand;
};

TEST_F(RigTest, HandIsAtTheGoalAndTheElbowBendsAsTold) {
    for (const Vec3 place : {Vec3(0.2f, 1, 0.3f), Vec3(-0.3f, 1.2f, 0.1f), Vec3(0, 0.6f, 0)}) {
        goal.SetPosition(place);
        goal.SetEuler({10, 20, 30});
        Frames(1);
        EXPECT_LT(glm::distance(hand->Position(), place), 1e-3f);
        // A quaternion and its negative are the same rotation, hence the absolute value.
        EXPECT_GT(std::abs(glm::dot(hand->Rotation(), goal.Rotation())), 0.9999f);
        const Vec3 elbow = hand->Parent()->Position(),
                   middle = (shoulder.Position() + place) * 0.5f;
        // The elbow must lie off the line from shoulder to goal, on the side that the axes node
        // faces.
        EXPECT_GT(glm::dot(elbow - middle, body.Forward()), 0);
    }
}

TEST_F(RigTest, KneesPointForwardAndElbowsBackInTheirOwnAxes) {
    body.SetEuler({0, 0, 0});
    goal.SetPosition({0, 0.6f, 0});
    Frames(1);
    EXPECT_GT(shoulder.Forward().z, 0.5f) << "a bent leg's front is where the knee is";
    goal.Get<Limb>()->arm = true;
    Frames(1);
    EXPECT_LT(shoulder.Forward().z, -0.5f);
}

TEST_F(RigTest, GoalOutOfReachStretchesTheLimb) {
    goal.SetPosition({5, 1, 0});
    Frames(2);
    // Fully stretched the limb measures 0.3 + 0.25 = 0.55, so the hand stops there on the way to x
    // = 5.
    EXPECT_LT(glm::distance(hand->Position(), Vec3(0.55f, 1, 0)), 1e-2f);
    goal.SetPosition(shoulder.Position());
    Frames(1);
    // Fully folded it still keeps 0.3 - 0.25 = 0.05 between hand and shoulder.
    EXPECT_NEAR(glm::distance(hand->Position(), shoulder.Position()), 0.05f, 2e-3f);
}
