/*
 * Moves enabled effects on in the clock's phase and draws the quads they make. OnEnable enters an
 * effect in the list of EffectClock and OnDisable takes it out, so a subclass that overrides
 * either must call the base version too. To draw, a subclass takes the shared list from Corners,
 * fills it and passes it to DrawCorners, which picks the material and hands the quads to the view.
 */
#include "engine/effects/EffectRenderer.h"

#include "engine/core/Resources.h"
#include "engine/core/Time.h"
#include "engine/core/World.h"
#include "engine/graphics/View.h"

namespace engine {

namespace {

const DefineShader s_blended{{.name = "Particles/Blended",
                              .queue = Queue::Transparent,
                              .blend = Blend::Alpha,
                              .bothSides = true,
                              .depth = false}};
const DefineShader s_emission{{.name = "Unlit/Emission",
                               .queue = Queue::Transparent,
                               .blend = Blend::Alpha,
                               .bothSides = true,
                               .depth = false,
                               .properties = "uniform vec4 _EmissionColor;",
                               .code = "vec4 c = texture(_MainTex, uv) * tint;"
                                       "return vec4(c.rgb + _EmissionColor.rgb, c.a);"}};

const Ref<Material>& DefaultMaterial() {
    static auto& material = *new Ref<Material>;
    if (!material) {
        material = Resources::Keep(std::make_unique<Material>("Particles/Blended", "Effect"));
    }
    return material;
}

}  // namespace

/// Moves all effects on, in the frame's phase for them.
class EffectClock : public Service {
public:
    EffectClock() {
        World::At(Phase::Effects, [this] {
            // Advance must not enable or disable an effect: Add and Remove change the vector that
            // this loop walks through.
            for (EffectRenderer* effect : m_running) effect->Advance(Time::Delta());
        });
    }

    void Add(EffectRenderer& effect) { m_running.push_back(&effect); }
    void Remove(EffectRenderer& effect) { std::erase(m_running, &effect); }

private:
    std::vector<EffectRenderer*> m_running;
};

void EffectRenderer::OnEnable() {
    World::Get<EffectClock>().Add(*this);
}

void EffectRenderer::OnDisable() {
    World::Get<EffectClock>().Remove(*this);
}

// Emptying keeps the memory. There is one list, so a second call wipes what the first caller
// filled: draw before another effect asks for it.
std::vector<Quads::Corner>& EffectRenderer::Corners() {
    static auto& corners = *new std::vector<Quads::Corner>;
    corners.clear();
    return corners;
}

void EffectRenderer::DrawCorners(View& view, std::span<const Quads::Corner> corners, Vec3 centre,
                                 const Ref<Texture>& picture, std::span<const ClipWindow> clips) {
    if (corners.empty()) return;
    // The first draw of a frame starts again at list 0 and later ones take the next. Two cameras
    // use lists 0 and 1, so the second doesn't overwrite the corners of the first.
    if (std::exchange(m_frame, Time::Frame()) != Time::Frame()) m_used = 0;
    if (m_used == m_lists.size()) m_lists.push_back(std::make_unique<Quads>());
    Quads& quads = *m_lists[m_used++];

    const Ref<Material> own = SharedMaterial();
    const Ref<Material>& material = own ? own : DefaultMaterial();
    quads.Clear();
    // The material's own picture wins over the caller's.
    quads.Add(material, material->mainTexture ? material->mainTexture : picture, corners);
    quads.queue = material->RenderQueue();
    quads.sortingOrder = sortingOrder;
    quads.centre = centre;
    quads.clips.assign(clips.begin(), clips.end());
    view.Draw(quads, Mat4(1));
}

}  // namespace engine
