/*
 * Checks rays, overlaps, bounces, triggers and contact hooks against shapes simple enough to work
 * out by hand. The fixture's helpers make fixed boxes without a body and weightless balls of
 * radius 0.15; a Feeler on either notes its contacts as text, so that their order can be compared.
 * Physics advances in steps of its own of 1/50 s, apart from the frames that the tests run. A ball
 * at speed 70 moves 1.4 units in one step, which is why thin walls and panels need tests of their
 * own.
 */
#include "engine/physics/Physics.h"

#include "engine/core/Layers.h"
#include "engine/physics/BoxCollider.h"
#include "engine/physics/Contact.h"
#include "engine/physics/MeshCollider.h"
#include "engine/physics/RigidBody.h"
#include "engine/physics/SphereCollider.h"
#include "tests/TestWorld.h"

using namespace engine;

namespace {

/// Notes its contacts as "enter ball", and does what a test asks for when one begins.
class Feeler : public Component {
public:
    void OnCollisionEnter(const Contact& contact) override { Note("hit ", contact); }
    void OnCollisionExit(const Contact& contact) override { Note("left ", contact); }
    void OnTriggerEnter(const Contact& contact) override { Note("enter ", contact); }
    void OnTriggerStay(const Contact&) override { ++stays; }
    void OnTriggerExit(const Contact& contact) override { Note("exit ", contact); }

    void Note(const char* what, const Contact& contact) {
        calls += what + contact.other.Name() + " ";
        // Some contacts may carry no points. They leave the last point and velocity as they were,
        // and points[0] isn't read from an empty list.
        if (!contact.points.empty()) {
            point = contact.points[0];
            velocity = contact.velocity;
        }
        // Called after noting, for ends of contacts as well as beginnings. A hook that should act
        // just on a hit has to tell them apart.
        if (onContact) onContact(contact);
    }

    std::string calls;
    int stays = 0;
    Vec3 point{0}, velocity{0};
    std::function<void(const Contact&)> onContact;
};
COMPONENT(Feeler)

class PhysicsTest : public WorldTest {
protected:
    static BoxCollider& Box(const char* name, Vec3 position, Vec3 size) {
        Node& node = World::Create(name);
        node.SetPosition(position);
        auto& box = node.Add<BoxCollider>();
        box.SetSize(size);
        return box;
    }
    static RigidBody& Ball(const char* name, Vec3 position, Vec3 velocity = {}) {
        Node& node = World::Create(name);
        node.SetPosition(position);
        node.Add<SphereCollider>().SetRadius(0.15f);
        auto& body = node.Add<RigidBody>();
        // Without gravity a ball keeps the velocity it is given, so places can be worked out as
        // speed times time.
        body.SetGravity(false);
        body.SetVelocity(velocity);
        return body;
    }
    /// Two triangles in the plane of x and z, 2 units wide.
    static Ref<Mesh> Square() {
        auto mesh = std::make_unique<Mesh>();
        mesh->SetVertices({{-1, 0, -1}, {-1, 0, 1}, {1, 0, 1}, {1, 0, -1}});
        mesh->SetTriangles({0, 1, 2, 0, 2, 3});
        return Resources::Keep(std::move(mesh));
    }
    // A ray that hit nothing gives an empty name, so a miss can be compared like a hit.
    static std::string Name(const RayHit& hit) { return hit ? hit.Owner().Name() : ""; }

    Physics& physics = World::Get<Physics>();
};

}  // namespace

TEST_F(PhysicsTest, RaySeesWhatIsNearestOnItsLayers) {
    const Ray forward{{0, 0, -10}, {0, 0, 1}};
    Node& far = Box("far", {0, 0, 5}, {2, 2, 0}).Owner();
    // One unit to each side of x = 0.9 reaches to -0.1, so the ray at x = 0 just meets it. At 1.1,
    // further down, the edge is at 0.1 and the ray misses.
    auto& near = Box("near", {0.9f, 0, 1}, {2, 2, 0});
    // Rays see triggers too: this box is still found first.
    near.SetTrigger(true);
    // Must not be hit, because the ray starts inside it.
    Box("around the eye", {0, 0, -10}, Vec3(3));
    far.SetLayer(5);
    EXPECT_EQ(Name(physics.Ray(forward)), "near");
    // The near box is 11 away, from z = -10 to 1, so a reach of 10.9 falls short.
    EXPECT_EQ(Name(physics.Ray(forward, 10.9f)), "");
    EXPECT_EQ(Name(physics.Ray(forward, 20, Layers::Mask(5))), "far");
    EXPECT_EQ(physics.Ray(forward, near).distance, 11);
    const auto all = physics.RayAll(forward);
    ASSERT_EQ(all.size(), 2u);
    // Hits come sorted by distance, and the box around the origin is missing here as well.
    EXPECT_EQ(Name(all[0]) + " " + Name(all[1]), "near far");

    near.Owner().SetActive(false);
    EXPECT_EQ(Name(physics.Ray(forward)), "far") << "inactive nodes have no colliders";
    EXPECT_FALSE(physics.Ray(forward, near));
    near.Owner().SetActive(true);
    near.Owner().SetPosition({1.1f, 0, 1});
    EXPECT_EQ(Name(physics.Ray(forward)), "far") << "it was moved aside";
    // Twice the size reaches from 1.1 to -0.9, so the ray meets the box again without a move.
    near.Owner().SetLocalScale(Vec3(2));
    EXPECT_EQ(Name(physics.Ray(forward)), "near") << "it grew with its node";
}

TEST_F(PhysicsTest, RaysAreExactForTinyTurnedBoxes) {
    Node& root = World::Create("interface");  // a pixel is 1/640 unit
    root.SetLocalScale(Vec3(1 / 640.f));
    root.SetEuler({0, 90, 0});
    Node& button = root.AddChild("button");
    button.SetLocalPosition({100, 50, 0});
    // Spans x from 60 to 140 and y from 30 to 70 in pixels. The checks lie half a pixel to either
    // side of an edge, less than a thousandth of a unit.
    button.Add<BoxCollider>().SetSize({80, 40, 0});
    auto hits = [&](float x, float y) {  // pixels on the interface, seen along its z
        return bool(physics.Ray({root.ToWorld({x, y, -500}), root.Forward()}));
    };
    EXPECT_TRUE(hits(60.5f, 50));
    EXPECT_FALSE(hits(59.5f, 50));
    EXPECT_TRUE(hits(139.5f, 69.5f));
    EXPECT_FALSE(hits(139.5f, 70.5f));
}

TEST_F(PhysicsTest, SphereFindsTheFlatPanelsThatItTouches) {
    Node& root = World::Create("interface");
    root.SetLocalScale(Vec3(1 / 640.f));
    for (int i = 0; i < 9; ++i) {
        Node& panel = root.AddChild(std::to_string(i));
        // Three rows of three panels, 150 apart and 120 wide, which leaves gaps of 30 between
        // them.
        panel.SetLocalPosition({i % 3 * 150, i / 3 * 150, 0});
        auto& box = panel.Add<BoxCollider>();
        box.SetSize({120, 120, 0});
        // Every second panel is a trigger, and the overlap has to find both kinds.
        box.SetTrigger(i % 2);
    }
    auto touched = [&](float x, float y) {
        std::string names;
        for (const auto& found : physics.OverlapSphere(root.ToWorld({x, y, 0}), 20 / 640.f)) {
            names += found->Owner().Name();
        }
        // The order of the found colliders doesn't matter to the test, so the names are sorted
        // before they are compared.
        std::ranges::sort(names);
        return names;
    };
    EXPECT_EQ(touched(0, 0), "0");
    EXPECT_EQ(touched(75, 0), "01") << "15 to each side";
    EXPECT_EQ(touched(81, 0), "1") << "21 to one";
    // In the middle of four panels each corner is 15 away in x and in y, about 21.2 in all, which
    // is beyond the radius of 20.
    EXPECT_EQ(touched(75, 75), "") << "the corners are farther away than the edges";
    EXPECT_EQ(touched(70, 70), "0");
}

TEST_F(PhysicsTest, FastBallPassesNoThinWall) {
    const auto wall = &Box("wall", {0, 0, 30}, {20, 20, 0.02f});
    wall->SetBounciness(0.5f);
    // The starts move on by 0.05 up to 1.95, which covers more than the 1.4 units of one step. If
    // the wall were tested only at the end of steps, some of these balls would pass it.
    for (int i = 0; i < 40; ++i) {  // the wall stands at every place within a step
        RigidBody& ball = Ball("ball", {0, 0, i * 0.05f}, {3, 0, 70});
        ball.Owner().Add<Feeler>();
        Seconds(1);
        EXPECT_LT(ball.Owner().Position().z, 30);
        // Half of the 70 is left by the bounciness of 0.5. Speed lost by stopping short at the
        // wall would show here.
        EXPECT_NEAR(ball.Velocity().z, -35, 0.5f) << "it bounces with its full speed";
        EXPECT_EQ(ball.Owner().Get<Feeler>()->calls, "hit wall left wall ");
        EXPECT_NEAR(ball.Owner().Get<Feeler>()->velocity.z, -70, 1e-3f) << "before the bounce";
        // Takes the ball out of the world of colliders, so that the next one can't run into it.
        ball.Owner().SetActive(false);
    }
}

TEST_F(PhysicsTest, VelocitySetInAContactHookWins) {
    auto& fence = Box("fence", {0, 5, 10}, {20, 10, 0.1f}).Owner().Add<Feeler>();
    fence.SetEnabled(false);  // contacts reach it all the same
    fence.onContact = [](const Contact& contact) {
        const Vec3 v = contact.velocity;
        // The hook also runs when the contact ends. A velocity of zero is skipped, as writing it
        // would bring the ball to a halt.
        if (v != Vec3(0)) contact.other.Get<RigidBody>()->SetVelocity({v.x / 2, v.y, -v.z / 2});
    };
    RigidBody& ball = Ball("ball", {0, 1, 0}, {2, 4, 20});
    Seconds(1);
    EXPECT_EQ(fence.calls, "hit ball left ball ") << "once for the pair";
    // (2, 4, 20) must become exactly half of x, the same y and minus half of z; the engine's own
    // bounce may not be added on top.
    EXPECT_NEAR(glm::distance(ball.Velocity(), Vec3(1, 4, -10)), 0, 1e-4f);
    EXPECT_NEAR(fence.point.z, 9.95f, 0.05f);
}

TEST_F(PhysicsTest, BallBouncesAndComesToRest) {
    Box("ground", {0, -0.5f, 0}, {50, 1, 50});
    RigidBody& ball = Ball("ball", {0, 5.15f, 0});
    ball.Owner().Get<SphereCollider>()->SetBounciness(0.6f);
    ball.SetGravity(true);
    float top = 0;
    for (int frame = 0; frame < 60; ++frame) {
        Frames(1);
        // The fall of 5 units takes about a second, or 30 frames. Counting starts after that, so
        // that the top is the one of the rebound. The radius is taken off to measure from the
        // ball's underside.
        if (frame > 32) top = std::max(top, ball.Owner().Position().y - 0.15f);
    }
    // A bounce keeps 0.6 of the speed and so 0.6² = 0.36 of the height: 1.8 units.
    EXPECT_NEAR(top, 5 * 0.36f, 0.15f);
    Seconds(15);
    EXPECT_NEAR(ball.Owner().Position().y, 0.15f, 0.02f);
}

TEST_F(PhysicsTest, TriggersTellBothSidesAlsoOfKinematicBodies) {
    auto& zone = Box("zone", {0, 0, 10}, {4, 4, 1});
    zone.SetTrigger(true);
    auto& inZone = zone.Owner().Add<Feeler>();
    // Stands inside the zone from the start, but neither has a body, so no contact may be told.
    Box("still", {0, 0, 10}, {1, 1, 1}).Owner().Add<Feeler>();
    RigidBody& carried = Ball("carried", {0, 0, 0});
    carried.SetKinematic(true);
    auto& onBall = carried.Owner().Add<Feeler>();
    Frames(2);
    EXPECT_EQ(inZone.calls, "") << "two still colliders don't meet";
    // A kinematic body is moved by its position alone, and the trigger has to notice both its
    // coming and its going.
    carried.Owner().SetPosition({0, 0, 10});
    Frames(3);
    EXPECT_GT(inZone.stays, 2);
    carried.Owner().SetPosition({0, 0, 20});
    Frames(2);
    EXPECT_EQ(inZone.calls, "enter carried exit carried ");
    EXPECT_EQ(onBall.calls, "enter zone exit zone ");
}

TEST_F(PhysicsTest, FastBallIsNoticedByAThinTriggerButNotBehindAWall) {
    // All three panels lie within 1.1 units, less than one step of the ball. It passes them in one
    // go, and each still has to be entered and left, in order.
    for (const float z : {10.f, 10.4f, 11.1f}) {
        auto& panel = Box("panel", {0, 0, z}, {4, 4, 0.01f});
        panel.SetTrigger(true);
        panel.Owner().Add<Feeler>();
    }
    Box("wall", {0, 0, 20}, {4, 4, 0.1f});
    // Just behind the wall but within reach of the same step: a trigger may not be told of a ball
    // that was stopped before it.
    auto& behind = Box("behind", {0, 0, 20.2f}, {4, 4, 0.01f});
    behind.SetTrigger(true);
    behind.Owner().Add<Feeler>();
    auto& ball = Ball("ball", {0, 0, 0}, {0, 0, 70}).Owner().Add<Feeler>();
    Seconds(1);
    EXPECT_EQ(ball.calls,
              "enter panel enter panel enter panel exit panel exit panel exit panel hit wall ");
    EXPECT_EQ(behind.Owner().Get<Feeler>()->calls, "");
}

TEST_F(PhysicsTest, MeshStopsFastBallsAndRaysFromBothSides) {
    Node& field = World::Create("field");
    // The square of 2 units becomes 40 wide, with its edges at 20, while its height stays at 0.
    field.SetLocalScale({20, 1, 20});
    auto& collider = field.Add<MeshCollider>();
    const Ray down{{0, 5, 0}, {0, -1, 0}};
    EXPECT_FALSE(physics.Ray(down)) << "no mesh yet";
    collider.SetMesh(Square());
    EXPECT_NEAR(physics.Ray(down).distance, 5, 1e-4f);
    // Seen from below, which a mesh with only one solid side would let through.
    EXPECT_NEAR(physics.Ray({{15, -5, 0}, {0, 1, 0}}).distance, 5, 1e-4f);
    RigidBody& ball = Ball("ball", {-19, 3, 0}, {30, -20, 0});
    ball.SetGravity(true);
    for (int frame = 0; frame < 60; ++frame) {  // it bounces, slides, and leaves over the edge
        Frames(1);
        // Past the edge it may fall, so the check of the height ends just before.
        if (ball.Owner().Position().x > 19.9f) break;
        ASSERT_GT(ball.Owner().Position().y, 0) << frame;
    }
    EXPECT_GT(ball.Owner().Position().x, 19.9f);
}

TEST_F(PhysicsTest, PieceOfABrokenThingGetsItsShapeLater) {
    Box("ground", {0, -0.5f, 0}, {50, 1, 50});
    Node& piece = World::Create("piece");
    piece.SetPosition({0, 1, 0});
    auto& body = piece.Add<RigidBody>();
    body.SetVelocity({0, 1, 5});
    Seconds(0.2f);
    // 0.2 s at a speed of 5 make about 1 unit, though the body has no shape yet.
    EXPECT_GT(piece.Position().z, 0.9f) << "it flies without a collider";
    piece.Add<MeshCollider>().SetMesh(Square());
    Seconds(2);
    EXPECT_NEAR(piece.Position().y, 0, 0.1f);
}

TEST_F(PhysicsTest, ColliderFollowsATweenedScale) {
    auto& zone = Box("zone", {0, 0, 10}, {20, 20, 1});
    zone.SetTrigger(true);
    // Its near face is at x = 2.5, out of reach for the ball even at its full radius of 0.6.
    Box("side", {3, 0, 10}, {1, 1, 30});
    RigidBody& ball = Ball("ball", {0, 0, 0}, {0, 0, 8});
    auto& feeler = ball.Owner().Add<Feeler>();
    for (int frame = 0; frame <= 60; ++frame) {
        // Grows from 1 to 4 times the size, a new shape in every frame, while the ball flies
        // through the zone.
        ball.Owner().SetLocalScale(Vec3(1 + frame / 20.f));
        Frames(1);
    }
    EXPECT_EQ(feeler.calls, "enter zone exit zone ") << "no contact is lost or found on the way";
    // 61 frames of 1/30 s are 2.03 s; a ball that lost its velocity with a change of shape would
    // fall behind.
    EXPECT_NEAR(ball.Owner().Position().z, 8 * 2.03f, 0.2f) << "nor is it slowed";
    // From 5 below the centre to the surface: 5 - 4 * 0.15 = 4.4, so the ray meets the grown
    // sphere.
    EXPECT_NEAR(physics.Ray({ball.Owner().Position() - Vec3(0, 5, 0), {0, 1, 0}}).distance, 4.4f,
                0.05f);
}

TEST_F(PhysicsTest, StepsCanBeMadeByHand) {
    physics.SetAutoStep(false);
    RigidBody& ball = Ball("ball", {0, 0, 0}, {0, 0, 10});
    Seconds(1);
    // With automatic steps off, time alone moves nothing; the 50 steps by hand below make up one
    // second.
    EXPECT_EQ(ball.Owner().Position().z, 0);
    for (int i = 0; i < 50; ++i) physics.Step();
    EXPECT_NEAR(ball.Owner().Position().z, 10, 1e-3f);
}

TEST_F(PhysicsTest, BodyShowsEvenMotionWhateverTheFrameRate) {
    RigidBody& ball = Ball("ball", {0, 0, 0}, {0, 0, 30});
    Frames(3);
    for (int frame = 0; frame < 20; ++frame) {
        const float before = ball.Owner().Position().z;
        // 0.033 s is no multiple of the step, so some frames hold one step and others two. The
        // shown place has to be blended between steps to move an even 30 * 0.033 = 0.99.
        Frames(1, 0.033f);
        EXPECT_NEAR(ball.Owner().Position().z - before, 0.99f, 1e-3f);
    }
    ball.Owner().SetPosition({5, 0, 0});
    Frames(1);
    EXPECT_EQ(ball.Owner().Position().x, 5) << "a body that is put elsewhere goes there at once";
}

TEST_F(PhysicsTest, ContactHookMayDestroyDisableAndAdd) {
    auto& panel = Box("panel", {0, 0, 5}, {4, 4, 0.1f}).Owner().Add<Feeler>();
    // Overlaps the first panel in the same plane, so the ball can touch both in one step and
    // contacts may be left to tell after the first hook has changed the world.
    Box("other panel", {0, 0.5f, 5}, {4, 4, 0.1f}).Owner().Add<Feeler>();
    RigidBody& ball = Ball("ball", {0, 0, 0}, {0, 0, 30});
    ball.Owner().Add<Feeler>();
    panel.onContact = [&](const Contact& contact) {
        contact.other.SetActive(false);  // back to its pool
        World::Destroy(contact.collider.Get<Feeler>());
        // Adds components to the very node whose hook is running, so its list of them grows in the
        // middle of the call.
        for (int i = 0; i < 20; ++i) panel.Owner().Add<Feeler>();
        Ball("next", {0, 0, 0}, {0, 0, 30});
    };
    // Long enough for the first hit, after 4.8 / 30 = 0.16 s, but not for the ball made in the
    // hook, which needs as long again.
    Seconds(0.25f);
    EXPECT_EQ(panel.calls, "hit ball ");
    ball.Owner().SetPosition({50, 0, 0});
    ball.Owner().SetActive(true);
    Seconds(1);
    // The hit on a panel without bounciness had taken its forward speed, so it returns with 0 and
    // not with the 30 it began with.
    EXPECT_NEAR(ball.Velocity().z, 0, 1e-3f) << "it comes back with the velocity that it had";
}
