/*
 * Keeps lines in world space until their time is up, and draws them as flat quads of the same
 * thickness in pixels for each camera. DebugLines::Draw hands a line to the store, whose component
 * draws the whole list in OnDraw; the end of each frame drops the lines that are over.
 */
#include "engine/debug/DebugLines.h"

#include <algorithm>

#include "engine/core/Time.h"
#include "engine/core/World.h"
#include "engine/graphics/View.h"

namespace engine {

namespace {

constexpr float Thickness = 2;  // pixels

struct Line {
    Vec3 start, end;
    Colour colour;
    double until;
    bool depthTest;
};

/// Draws the lines anew for each camera, so that they are equally thick everywhere.
class DebugLineLayer : public Component {
public:
    void OnDraw(View& view) override;

    std::vector<Line> lines;

private:
    Quads m_quads;
    Ref<Material> m_material;
};
COMPONENT(DebugLineLayer)

class DebugLineStore : public Service {
public:
    DebugLineStore() {
        World::At(Phase::EndOfFrame, [this] {
            if (!m_layer) return;
            // A line of 0 seconds is over at the end of the frame in which it was added.
            std::erase_if(m_layer->lines,
                          [](const Line& line) { return line.until <= Time::RealNow(); });
        });
    }

    void Add(const Line& line) {
        if (!m_layer) {
            Node& node = World::Create("DebugLines");
            World::KeepAcrossLoads(node);
            m_layer = &node.Add<DebugLineLayer>();
        }
        m_layer->lines.push_back(line);
    }

private:
    Ref<DebugLineLayer> m_layer;
};

void DebugLineLayer::OnDraw(View& view) {
    const Camera& eye = view.Eye();
    if (lines.empty() || !view.Sees(Owner().Layer())) return;
    if (!m_material) {
        m_material = Resources::Keep(std::make_unique<Material>("Interface", "DebugLines"));
        m_material->mainTexture = Texture::White();
    }
    m_quads.Clear();
    m_quads.queue = Queue::Overlay;
    for (const Line& line : lines) {
        Vec3 start = eye.WorldToScreen(line.start), end = eye.WorldToScreen(line.end);
        if (start.z < eye.nearClip && end.z < eye.nearClip) continue;
        // What passes the eye ends before it.
        const Vec3 cut =
            glm::mix(line.start, line.end, (eye.nearClip * 1.01f - start.z) / (end.z - start.z));
        // The cut is used only when one end alone lies before the near plane, so the depths differ
        // and the division holds. From depth -1 to 1 with a near plane at 0.3 it lies 1.303 / 2,
        // about 0.65, of the way along.
        if (start.z < eye.nearClip) start = eye.WorldToScreen(cut);
        if (end.z < eye.nearClip) end = eye.WorldToScreen(cut);
        // Both ends move to just beyond the near plane, in front of the scene, and keep their
        // place on the screen.
        if (!line.depthTest) start.z = end.z = eye.nearClip * 1.01f;
        const Vec2 along = Vec2(end) - Vec2(start);
        const float length = glm::length(along);
        // A line seen end-on has no direction on the screen, and the next step would divide by 0.
        if (length == 0) continue;
        // At right angles to the line and half its thickness long: 30, 40 gives -0.8, 0.6.
        const Vec3 side = Vec3(-along.y, along.x, 0) * (Thickness / 2 / length);
        const uint32_t colour = PackColour(line.colour);
        const std::array corners{Quads::Corner{eye.ScreenToWorld(start + side), {}, colour},
                                 Quads::Corner{eye.ScreenToWorld(end + side), {}, colour},
                                 Quads::Corner{eye.ScreenToWorld(end - side), {}, colour},
                                 Quads::Corner{eye.ScreenToWorld(start - side), {}, colour}};
        m_quads.Add(m_material, corners);
    }
    view.Draw(m_quads, Mat4(1));
}

}  // namespace

void DebugLines::Draw(Vec3 start, Vec3 end, Colour colour, float seconds, bool depthTest) {
    if (!s_shown) return;
    World::Get<DebugLineStore>().Add({start, end, colour, Time::RealNow() + seconds, depthTest});
}

}  // namespace engine
