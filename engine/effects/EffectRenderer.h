#pragma once

#include <memory>
#include <span>
#include <vector>

#include "engine/graphics/Quads.h"
#include "engine/graphics/Renderer.h"

namespace engine {

/// What lines, trails and particles have in common: their quads turn towards each camera, so they
/// are made anew in each frame and drawn in one call. Steady ones take no new memory.
class EffectRenderer : public Renderer {
public:
    void OnEnable() override;
    void OnDisable() override;

protected:
    /// Once a frame, when everything has moved; gets the game time that passed, in seconds.
    virtual void Advance(float /*seconds*/) {}

    /// Draws corners in world units. `centre` decides what lies in front of what. Without a
    /// material of its own it shows `picture`, blended.
    void DrawCorners(View& view, std::span<const Quads::Corner> corners, Vec3 centre,
                     const Ref<Texture>& picture = Texture::White(),
                     std::span<const ClipWindow> clips = {});

    /// An empty list that all effects fill in turn.
    static std::vector<Quads::Corner>& Corners();

private:
    friend class EffectClock;

    std::vector<std::unique_ptr<Quads>> m_lists;  // one for each camera that looks in a frame
    size_t m_used = 0;                            // of them, in m_frame
    int m_frame = -1;
};

}  // namespace engine
