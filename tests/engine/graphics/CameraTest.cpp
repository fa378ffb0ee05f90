/*
 * Checks how the camera converts between world points, screen points and rays in both projections,
 * and how the main camera is chosen.
 */
#include "engine/graphics/Camera.h"

#include "tests/TestWorld.h"

using namespace engine;

namespace {

struct CameraTest : WorldTest {
    void ExpectNear(Vec3 a, Vec3 b) {
        EXPECT_LT(glm::distance(a, b), 0.01f) << a.x << " " << a.y << " " << a.z;
    }

    Camera& camera = World::Create("Camera").Add<Camera>();
};

}  // namespace

TEST_F(CameraTest, PointsOfTheWorldAndTheScreenMatch) {
    camera.Owner().SetPosition({1, 2, 3});
    camera.Owner().SetEuler({10, 40, 0});
    const Vec3 ahead = camera.Owner().Position() + camera.Owner().Forward() * 7.0f;
    for (const bool orthographic : {false, true}) {
        camera.orthographic = orthographic;
        // A point straight ahead falls on the middle of a screen of 720 by 1280, and z is its
        // distance, 7, in both projections.
        ExpectNear(camera.WorldToScreen(ahead), {360, 640, 7});
        const Vec3 upper = camera.WorldToScreen(ahead + camera.Owner().Up());
        EXPECT_GT(upper.y, 640) << "counted from the bottom";
        EXPECT_GT(camera.WorldToScreen(ahead + camera.Owner().Right()).x, 360);
        const Vec3 pixel(100, 900, 12);
        ExpectNear(camera.WorldToScreen(camera.ScreenToWorld(pixel)), pixel);
        const Ray ray = camera.ScreenToRay(Vec2(pixel));
        // The factor drops the depth: only the pixel that the ray passes through matters here.
        ExpectNear(camera.WorldToScreen(ray.At(5)) * Vec3(1, 1, 0), Vec3(100, 900, 0));
    }
}

TEST_F(CameraTest, MainIsTheTaggedOneThatIsSwitchedOn) {
    auto& other = World::Create("Main").Add<Camera>();
    // The object's name "Main" counts for nothing. The tag decides, and switching the tagged
    // camera off gives the role back.
    EXPECT_EQ(Camera::Main(), &camera);
    other.Owner().SetTag("MainCamera");
    EXPECT_EQ(Camera::Main(), &other);
    other.SetEnabled(false);
    EXPECT_EQ(Camera::Main(), &camera);
}
