/*
 * Tests particles, lines, trails and masks. The particle tests count: they set a rate and a
 * lifetime, let time pass and compare how many particles live, which needs no display. The drawing
 * tests render into a small picture in memory through a fixed camera and read the brightness at
 * single points. In both, a change shows only after a frame has run, so settings come first, then
 * Frames or Seconds, then the check.
 */
#include "engine/core/SceneFile.h"
#include "engine/core/Time.h"
#include "engine/effects/LineRenderer.h"
#include "engine/effects/ParticleSystem.h"
#include "engine/effects/SpriteMask.h"
#include "engine/effects/SwingTrail.h"
#include "engine/effects/TrailRenderer.h"
#include "engine/graphics/Camera.h"
#include "engine/graphics/Display.h"
#include "engine/graphics/Painter.h"
#include "tests/TestWorld.h"

using namespace engine;

namespace {

class ParticleTest : public WorldTest {
protected:
    /// Twenty in a second, each for half a second, without a burst.
    static ParticleSystem& Fountain(Node* parent = nullptr) {
        // With a parent given, the system becomes a child, which the tests of commands to children
        // need. The numbers give 20 * 0.5 = 10 living particles once it has run for half a second.
        auto& system = World::Create("Fountain", parent).Add<ParticleSystem>();
        system.rate = 20;
        system.lifetime = 0.5f;
        return system;
    }
};

}  // namespace

TEST_F(ParticleTest, KeepsAsManyAsComeInALifetime) {
    auto& system = Fountain();
    Seconds(2);
    // One more or less is allowed, as a birth and a death may fall on either side of a frame.
    EXPECT_NEAR(system.Count(), 10, 1);
    system.playbackSpeed = 0;
    const int count = system.Count();
    Seconds(1);
    EXPECT_EQ(system.Count(), count) << "stands still at speed 0";
}

TEST_F(ParticleTest, StoppedSystemRunsOutAndThenIsNotAlive) {
    auto& system = Fountain();
    Seconds(1);
    system.Stop();
    EXPECT_GT(system.Count(), 0) << "what lives stays";
    EXPECT_TRUE(system.Alive());
    // Longer than the lifetime of 0.5 seconds, so even a particle born just before the stop has
    // ended.
    Seconds(0.6f);
    EXPECT_FALSE(system.Alive());
    system.Play();
    EXPECT_TRUE(system.Alive()) << "at once, before the first particle";
}

TEST_F(ParticleTest, BurstComesOnceAPassAndEndsWithThePass) {
    auto& system = Fountain();
    system.rate = 0;
    system.duration = 1;
    // Eight at the start and four after half a second, each living for half a second. So the two
    // groups hardly overlap, and the count goes 8, 4, 0. Without the loop, the end of the last
    // particle is also the end of the system.
    system.bursts = {{0, 8}, {0.5f, 4}};
    system.loop = false;
    Frames(1);
    EXPECT_EQ(system.Count(), 8);
    Seconds(0.5f);
    EXPECT_EQ(system.Count(), 4) << "the first have ended, the second came";
    Seconds(0.5f);
    EXPECT_FALSE(system.Alive());
}

TEST_F(ParticleTest, PauseHoldsAndClearEmpties) {
    auto& system = Fountain();
    Seconds(1);
    const int count = system.Count();
    system.Pause();
    Seconds(2);
    EXPECT_EQ(system.Count(), count);
    // Clearing works during a pause as well, and Play then fills the system up again from nothing.
    system.Clear();
    EXPECT_EQ(system.Count(), 0);
    system.Play();
    Seconds(1);
    EXPECT_NEAR(system.Count(), count, 1);
}

TEST_F(ParticleTest, MovesByHandWhileTheGameStands) {
    auto& parent = Fountain();
    auto& child = Fountain(&parent.Owner());
    // At scale 0 the world's own frames don't move the particles, so all progress comes from
    // Simulate with real time. The child is never called itself: it has to be moved along by its
    // parent.
    Time::SetScale(0);
    for (int frame = 0; frame < 60; ++frame) {
        Frames(1);
        parent.Simulate(Time::RealDelta());
    }
    EXPECT_NEAR(parent.Count(), 10, 1);
    EXPECT_NEAR(child.Count(), 10, 1);
    // The scale is shared, so it is set back to normal.
    Time::SetScale(1);
}

TEST_F(ParticleTest, ActivatingAgainStartsAnew) {
    auto& system = Fountain();
    system.rate = 0;
    system.loop = false;
    system.bursts = {{0, 5}};
    Seconds(1);
    EXPECT_EQ(system.Count(), 0);
    system.Owner().SetActive(false);
    // The one burst was over and the system doesn't loop, so five new particles prove that
    // activating starts a new pass. With playOnWake off, the same step leaves the system empty.
    system.Owner().SetActive(true);
    Frames(1);
    EXPECT_EQ(system.Count(), 5);
    system.playOnWake = false;
    system.Owner().SetActive(false);
    system.Owner().SetActive(true);
    Frames(1);
    EXPECT_EQ(system.Count(), 0);
}

TEST_F(ParticleTest, CommandsReachChildrenUnlessToldOtherwise) {
    auto& parent = Fountain();
    auto& child = Fountain(&parent.Owner());
    // Stops the parent alone; without the argument the command goes to the children too.
    parent.Stop(Children::Without);
    EXPECT_TRUE(child.Playing());
    parent.Stop();
    EXPECT_FALSE(child.Playing());
}

TEST_F(ParticleTest, EmissionCanBeSwitchedOffWithoutAStop) {
    auto& system = Fountain();
    // The system goes on playing and merely brings nothing forth, so no Play is needed afterwards.
    system.emission = false;
    Seconds(1);
    EXPECT_EQ(system.Count(), 0);
    system.emission = true;
    Seconds(1);
    EXPECT_GT(system.Count(), 0);
}

TEST_F(ParticleTest, HugeNumbersAndTimesStayInBounds) {
    auto& system = Fountain();
    // Rate times step is 10^18, far beyond an int, and a duration of 0 leaves no pass to divide by
    // or to count through. The step must still end, with the count held at the system's limit.
    system.rate = 1e9f;
    system.lifetime = 1e9f;
    system.duration = 0;
    system.Simulate(1e9f);
    EXPECT_EQ(system.Count(), system.mostParticles);
}

namespace {

/// A small screen in memory, seen by a camera at the origin that looks along z: one unit up to the
/// edges.
class EffectDrawingTest : public WorldTest {
protected:
    // The display is a member and therefore exists before this body creates the camera.
    EffectDrawingTest() {
        auto& camera = World::Create("Camera").Add<Camera>();
        camera.orthographic = true;
        camera.halfHeight = 1;
        camera.background = Colour::Black;
    }

    /// How bright the screen is there, from -1 to 1 in both directions.
    float At(float x, float y) {
        const Picture picture = display.Capture();
        // Maps -1..1 to the 64 pixels, with y turned round because the picture counts from the
        // top: (0.5, 0.5) is column 48, row 16. The upper end is not included, since x = 1 would
        // give column 64, one past the last. Only green is read, which is enough for white effects
        // on black.
        return picture.At(static_cast<int>((x + 1) * 32), static_cast<int>((1 - y) * 32)).g;
    }

    static int DrawCalls() { return World::Get<Painter>().LastFrame().drawCalls; }

    Display display{{.width = 64, .height = 64, .offScreen = true}};
};

}  // namespace

TEST_F(EffectDrawingTest, LineFollowsItsPointsAtItsWidth) {
    auto& line = World::Create("line").Add<LineRenderer>();
    // An L of two strokes, 0.1 wide to either side of the points. The dark spots checked are
    // beside the first stroke and beyond the corner. All of it has to go out in one draw call.
    line.points = {{-0.5f, 0, 5}, {0, 0, 5}, {0, 0.5f, 5}};
    line.SetWidth(0.2f);
    Frames(1);
    EXPECT_GT(At(-0.25f, 0), 0.9f);
    EXPECT_GT(At(0, 0.25f), 0.9f);
    EXPECT_EQ(At(-0.25f, 0.2f), 0);
    EXPECT_EQ(At(0.3f, 0), 0);
    EXPECT_EQ(DrawCalls(), 1);
}

TEST_F(EffectDrawingTest, ClearedTrailDoesNotStreakFromItsLastPlace) {
    Node& ball = World::Create("ball");
    auto& trail = ball.Add<TrailRenderer>();
    trail.startWidth = trail.endWidth = 0.2f;
    trail.time = 1;
    ball.SetPosition({-0.8f, 0.5f, 5});
    Frames(1);
    ball.SetPosition({0.8f, 0.5f, 5});
    Frames(1);
    EXPECT_GT(At(0, 0.5f), 0.9f);
    ball.SetPosition({0.8f, -0.5f, 5});
    // Cleared after the jump, so that the new trail starts from the new place. The way from 0.5
    // down to -0.5 must leave nothing behind, which the check at (0.8, 0) shows.
    trail.Clear();
    Frames(1);
    ball.SetPosition({-0.8f, -0.5f, 5});
    Frames(1);
    EXPECT_EQ(At(0, 0.5f), 0);
    EXPECT_EQ(At(0.8f, 0), 0) << "the jump";
    EXPECT_GT(At(0, -0.5f), 0.9f);
    Seconds(1.1f);
    EXPECT_EQ(At(0, -0.5f), 0) << "a place fades after its time";
}

TEST_F(EffectDrawingTest, SwingLeavesTheSurfaceBetweenBaseAndTip) {
    Node& bat = World::Create("bat");
    bat.SetPosition({0, 0, 5});
    Node &base = bat.AddChild("Base"), &tip = bat.AddChild("Tip");
    base.SetLocalPosition({0.4f, 0, 0});
    tip.SetLocalPosition({0.9f, 0, 0});
    auto& swing = bat.Add<SwingTrail>();
    swing.base = &base;
    swing.tip = &tip;
    for (int step = 0; step < 4; ++step) {
        // The bat goes through 0, 30, 60 and 90 degrees. The point (0.46, 0.46) lies at 45
        // degrees, 0.65 from the centre: between base (0.4) and tip (0.9), and between two frames,
        // so the surface must fill the gap between the places it was told of.
        bat.SetEuler({0, 0, static_cast<float>(step) * 30});
        Frames(1);
    }
    EXPECT_GT(At(0.46f, 0.46f), 0.9f);
    EXPECT_EQ(At(0.15f, 0.15f), 0) << "nearer than the base";
    EXPECT_EQ(At(-0.46f, 0.46f), 0) << "not yet swept";
}

TEST_F(EffectDrawingTest, MaskedParticlesShowOnlyInsideTheNearestMask) {
    Node& card = World::Create("card");
    card.SetPosition({0, 0, 5});
    auto& system = card.AddChild("Effect").Add<ParticleSystem>();
    system.rate = 0;
    system.bursts = {{0, 1}};
    system.startSpeed = 0;
    // Large enough to cover the whole view, and without speed, so what is dark is dark because of
    // the mask.
    system.startSize = 4;
    system.lifetime = 100;
    system.onlyInsideMask = true;
    Frames(1);
    EXPECT_EQ(At(0, 0), 0) << "no mask yet";
    Node& far = World::Create("other card");
    // Larger than the card's own mask: it reaches 1 to each side, the other only 0.5. If the wrong
    // one were taken, the point at x = 0.7 would be lit.
    far.Add<SpriteMask>().size = {2, 2};
    Node& mask = card.AddChild("SpriteMask");
    mask.Add<SpriteMask>().size = {1, 1};
    Frames(1);
    EXPECT_GT(At(0, 0), 0.5f);
    EXPECT_EQ(At(0.7f, 0), 0);
    mask.SetActive(false);
    // With no active mask left, particles that show only inside one don't show at all, rather than
    // everywhere.
    far.SetActive(false);
    Frames(1);
    EXPECT_EQ(At(0, 0), 0);
}

TEST_F(EffectDrawingTest, ParticlesStayAboveTheirPlane) {
    Node& rain = World::Create("rain");
    rain.SetPosition({0, 0.5f, 5});
    auto& system = rain.Add<ParticleSystem>();
    system.startSpeed = 0;
    system.gravity = 20;
    system.lifetime = 2;
    system.rate = 50;
    system.startSize = 0.2f;
    // The plane goes through the node's place, here the origin. The particles start at y = 0.5 and
    // fall on it, so they must gather just above 0 and leave the part below dark.
    system.planes = {&World::Create("floor")};
    Seconds(2);
    EXPECT_GT(At(0, 0.05f), 0.5f) << "they lie on it";
    EXPECT_EQ(At(0, -0.3f), 0);
}
