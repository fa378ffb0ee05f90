/*
 * Checks how screen touches become calls on nodes, and two helpers for positions and angles. The
 * fixture sets up a camera with an EventDispatcher and two touchable boxes. A test puts a finger
 * on the projected position of a node, then Step runs a frame and dispatches by hand. Touchable
 * writes down what it hears in one shared text, so the order across nodes can be compared too.
 */
#include "game/app/EventDispatcher.h"

#include "engine/graphics/Camera.h"
#include "engine/input/Input.h"
#include "engine/physics/BoxCollider.h"
#include "game/app/EventHandler.h"
#include "game/app/TransferPositionBetweenCameras.h"
#include "game/app/TransformExtension.h"
#include "tests/TestWorld.h"

using namespace game;

namespace {

class Touchable : public TouchEventListener {
public:
    void OnTouchStart() override { calls += Owner().Name() + ".start "; }
    void OnTouchEnd() override { calls += Owner().Name() + ".end "; }
    void OnTouch() override { calls += Owner().Name() + ".tap "; }

    static inline std::string calls;
};
COMPONENT(Touchable)

class HandlerOwner : public Component {
public:
    // Registers the method under its name; EventHandler is given just the text "OnButton" in m_fn.
    METHODS(HandlerOwner, OnButton)
    void OnButton(Ref<EventHandler> handler) { heard += handler->m_param; }
    std::string heard;
};
COMPONENT(HandlerOwner)

class DispatcherTest : public WorldTest {
protected:
    DispatcherTest() {
        Touchable::calls.clear();
        // Moves the camera back from the boxes, which stand at z = 0, so that both are in view.
        camera.SetPosition({0, 0, -10});
        Add("left", -2).Add<Touchable>();
        Add("right", 2).Add<Touchable>();
    }
    Node& Add(const char* name, float x) {
        Node& node = World::Create(name);
        node.SetPosition({x, 0, 0});
        // The collider gives a touch something to hit.
        node.Add<BoxCollider>();
        return node;
    }
    Vec2 PointOf(const char* name) {
        return Vec2(camera.Get<Camera>()->WorldToScreen(World::Find(name)->Position()));
    }
    // The frame comes first so that the new finger state is in place. The result tells whether a
    // touched node is still being held.
    bool Step() {
        Frames(1);
        return dispatcher.DispatchEvent();
    }
    void Tap(const char* name) {
        World::Get<Input>().FingerDown(0, PointOf(name));
        Step();
        World::Get<Input>().FingerUp(0, PointOf(name));
        Step();
    }

    // Members are initialised before the constructor's body and in this order, so the camera
    // exists when the dispatcher is added to it.
    Node& camera = World::Create("camera").Add<Camera>().Owner();
    EventDispatcher& dispatcher = camera.Add<EventDispatcher>();
};

}  // namespace

TEST_F(DispatcherTest, TapCountsOnlyWhereItBegan) {
    Tap("left");
    // The tap is reported before the end of the touch.
    EXPECT_EQ(std::exchange(Touchable::calls, {}), "left.start left.tap left.end ");
    Input& input = World::Get<Input>();
    input.FingerDown(0, PointOf("left"));
    EXPECT_TRUE(Step());
    // The finger slides to the other box, but the touch stays with the one it began on: "right"
    // hears nothing, and "left" gets its end without a tap.
    input.FingerMove(0, PointOf("right"));
    EXPECT_TRUE(Step()) << "still holds it";
    input.FingerUp(0, PointOf("right"));
    EXPECT_FALSE(Step());
    EXPECT_EQ(Touchable::calls, "left.start left.end ");
}

TEST_F(DispatcherTest, HandlerIgnoresTapsThatFollowTooSoon) {
    auto& receiver = World::Create("owner").Add<HandlerOwner>();
    auto& button = Add("button", 0).Add<EventHandler>();
    button.m_controller = &receiver.Owner();
    button.m_fn = "OnButton";
    button.m_param = "x";
    Tap("button");
    // Comes just a few frames after the first tap and is swallowed; after a pause of 0.3 s the
    // next one counts.
    Tap("button");
    EXPECT_EQ(receiver.heard, "x");
    Seconds(0.3f);
    Tap("button");
    EXPECT_EQ(receiver.heard, "xx");
}

TEST_F(DispatcherTest, PointMovesToTheSameSpotOfAnotherCamera) {
    auto& other = World::Create("other").Add<Camera>();
    other.Owner().SetPosition({100, 5, 0});
    other.Owner().SetEuler({0, 90, 0});
    const auto& from = *camera.Get<Camera>();
    // The cameras differ in place and direction, so the moved point is judged by projection: seen
    // through the second camera it must lie where the first one shows the original.
    const Vec3 moved =
        TransferPositionBetweenCameras::TransferPosition(*World::Find("left"), from, other);
    EXPECT_NEAR(glm::distance(from.WorldToScreen({-2, 0, 0}), other.WorldToScreen(moved)), 0,
                0.01f);
}

TEST_F(DispatcherTest, WorldAnglesTakeTheOtherTwoFromTheLocalOnes) {
    Node& parent = World::Create("parent");
    parent.SetEuler({0, 90, 0});
    Node& child = parent.AddChild("child");
    child.SetLocalEuler({0, 20, 0});
    // The child's world y is 90 + 20 = 110 at this point. The call combines the new x with the
    // local y and z and sets that as world angles, so the result is (10, 20, 0) and not (10, 110,
    // 0).
    TransformExtension::SetEulerAnglesX(child, 10);
    EXPECT_NEAR(glm::distance(child.Euler(), Vec3(10, 20, 0)), 0, 0.01f);
}
