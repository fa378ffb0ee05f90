/*
 * Checks how camera moves on a timeline are mixed: each clip gives a place and a field of view for
 * its time, the mixer adds them up by weight, and what is missing to 1 is filled from the camera's
 * own values.
 */
#include "game/play/CameraTweenTrack.h"
#include "tests/TestWorld.h"

using namespace game;

class CameraTweenTest : public WorldTest {
protected:
    CameraTweenTest() {
        camera.fieldOfView = 60;
        camera.Owner().SetPosition({0, 0, 10});
    }

    SequenceTrack::Input Move(Vec3 to, float weight, float time = 1) {
        Node& node = World::Create("Clip");
        auto& clip = node.Add<CameraTweenClip>();
        Node& end = World::Create("End");
        end.SetPosition(to);
        Node& start = World::Create("Start");
        clip.behaviour.startLocation = &start;
        clip.behaviour.endLocation = &end;
        clip.behaviour.tweenRotation = false;
        clip.behaviour.startFov = clip.behaviour.endFov = 20;
        // Comes after the fields are set, with a length of 1, so the time given to Move is also
        // the share of the way.
        clip.behaviour.OnGraphStart(1);
        return {&clip, time, weight};
    }

    Camera& camera = World::Create("Camera").Add<Camera>();
    CameraTweenMixerBehaviour mixer;
};

TEST_F(CameraTweenTest, MixesMovesByTheirWeights) {
    // The first move has arrived at (4, 0, 0), the second is halfway at (0, 4, 0); half of each
    // makes (2, 2, 0). The weights add up to 1, so nothing is left of the camera's own z of 10.
    mixer.ProcessFrame({Move({4, 0, 0}, 0.5f), Move({0, 8, 0}, 0.5f, 0.5f)}, camera);
    EXPECT_LT(glm::distance(camera.Owner().Position(), Vec3(2, 2, 0)), 1e-4f);
    EXPECT_FLOAT_EQ(camera.fieldOfView, 20);
}

TEST_F(CameraTweenTest, KeepsItsOwnPlaceForTheRest) {
    // The camera keeps 0.4 of its own values: z is 0.4 * 10 = 4 and the field of view 0.6 * 20 +
    // 0.4 * 60 = 36.
    mixer.ProcessFrame({Move({10, 0, 0}, 0.6f)}, camera);
    EXPECT_LT(glm::distance(camera.Owner().Position(), Vec3(6, 0, 4)), 1e-4f);
    EXPECT_FLOAT_EQ(camera.fieldOfView, 36);
}
