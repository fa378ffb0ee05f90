/*
 * Writes fields of a node's components by dotted names, from numbers or text, and checks that such
 * writes also reach materials, tweens and tween events. Every test gets a fresh node with a Gauge
 * on it, whose nested struct, enum and integer are the targets and whose counters tell how often a
 * write or a call came through.
 */
#include "engine/motion/NodeProperty.h"

#include "engine/graphics/MeshRenderer.h"
#include "engine/motion/Tween.h"
#include "engine/motion/TweenEvent.h"
#include "tests/TestWorld.h"

using namespace engine;

namespace {

// Defined before any test runs, so that a material can be made from "Test/Gauge" with one float
// and one vector to write.
const DefineShader s_gauge{
    {.name = "Test/Gauge", .properties = "uniform float _RatioX;\nuniform vec4 _Glow;"}};

struct Frame {
    // Listing the fields here as well lets a path go on into the struct, as in "frame.corner.y".
    FIELDS(width, corner)
    int width = 1;
    Vec2 corner{0};
};

class Gauge : public Component {
public:
    FIELDS(frame, m_eLoop, count)
    METHODS(Gauge, OnFull)
    void OnFull() { ++full; }
    void OnFieldsWritten() override { ++writes; }

    Frame frame;
    Loop m_eLoop = Loop::Once;
    int64_t count = 0;
    int full = 0, writes = 0;
};
COMPONENT(Gauge)

class NodePropertyTest : public WorldTest {
protected:
    Node& node = World::Create("gauge");
    Gauge& gauge = node.Add<Gauge>();
};

}  // namespace

TEST_F(NodePropertyTest, ReachesFieldsOfEveryKind) {
    NodeProperty(node, "frame.corner.y").Write(Vec4(5, 0, 0, 0));
    EXPECT_EQ(gauge.frame.corner, Vec2(0, 5));
    // A whole number is rounded, not cut off: 2.6 becomes 3.
    NodeProperty(node, "Gauge.frame.width").Write(Vec4(2.6f, 0, 0, 0));
    EXPECT_EQ(gauge.frame.width, 3);
    NodeProperty(node, "m_eLoop").Write("PingPong");
    EXPECT_EQ(gauge.m_eLoop, Loop::PingPong);
    // The writes above may have been counted, so the count starts again from zero.
    gauge.writes = 0;
    NodeProperty(node, "count").Write(Vec4(0));
    EXPECT_EQ(gauge.writes, 0) << "the same value again is no change";
    // A wrong axis, a missing field, a component that the node lacks, a name that is no property
    // here and an empty name: the constructor throws for each, before anything is written.
    for (const char* name : {"position.q", "frame.height", "Label.colour", "enabled", ""}) {
        EXPECT_THROW(NodeProperty(node, name), std::runtime_error) << name;
    }
}

TEST_F(NodePropertyTest, MaterialValuesChangeOnlyTheRenderersOwn) {
    auto& renderer = node.Add<MeshRenderer>();
    const auto shared = Resources::Keep(std::make_unique<Material>("Test/Gauge"));
    renderer.SetSharedMaterial(shared);
    NodeProperty(node, "material._RatioX").Write(Vec4(0.5f, 0, 0, 0));
    NodeProperty(node, "material._Glow").Write(Vec4(1, 2, 3, 4));
    // Writes one channel and keeps the rest: g is the second, so (1, 2, 3, 4) becomes (1, 7, 3,
    // 4).
    NodeProperty(node, "material._Glow.g").Write(Vec4(7, 0, 0, 0));
    NodeProperty(node, "material.mainTextureOffset.x").Write(Vec4(0.25f, 0, 0, 0));
    const auto own = renderer.SharedMaterial();
    EXPECT_EQ(own->GetFloat("_RatioX"), 0.5f);
    EXPECT_EQ(own->GetVector("_Glow"), Vec4(1, 7, 3, 4));
    EXPECT_EQ(own->mainTextureOffset.x, 0.25f);
    // The first write gave the renderer a material of its own. Had it gone to the shared one,
    // other renderers using that would change too.
    EXPECT_EQ(shared->GetFloat("_RatioX"), 0);
}

TEST_F(NodePropertyTest, TweensMoveItByName) {
    Tween::Property(node, "Gauge.frame.width", 11, {.seconds = 0.2f, .easing = Easing::Linear});
    Seconds(0.1f);
    // Half of the 0.2 s has passed, so the width is 1 + (11 - 1) * 0.5 = 6.
    EXPECT_EQ(gauge.frame.width, 6);
    Seconds(0.2f);
    EXPECT_EQ(gauge.frame.width, 11);
}

TEST_F(NodePropertyTest, TweenEventPlaysWhatTheSceneSetUp) {
    auto& event = node.Add<TweenEvent>();
    event.kind = TweenEvent::Motion::MoveFrom;
    event.axes = "x";
    // With axes set to "x" the two nines must be ignored, which the y and z expected below show.
    event.amount = {-700, 9, 9};
    event.seconds = 0.1f;
    event.call = "OnFull";
    node.SetLocalPosition({1, 2, 3});
    event.Play();
    EXPECT_EQ(node.LocalPosition(), Vec3(-700, 2, 3));
    Seconds(0.2f);
    EXPECT_EQ(node.LocalPosition(), Vec3(1, 2, 3));
    EXPECT_EQ(gauge.full, 1);
}
