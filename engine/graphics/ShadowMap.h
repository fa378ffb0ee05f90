#pragma once

#include "engine/core/Maths.h"
#include "engine/graphics/Gpu.h"

namespace engine {

class Camera;
class GpuCalls;
class Light;

/// How far a light's rays come, seen from the light: what lies behind is in shade. It covers what a
/// camera sees nearby.
class ShadowMap {
public:
    void Aim(const Light& light, const Camera& camera);

    // As for a camera that stands at the light
    const Mat4& ViewMatrix() const { return m_view; }
    const Mat4& ProjectionMatrix() const { return m_projection; }

    /// From the world to its texture and, in z, to the depths there.
    Mat4 Place() const;
    float Slack() const;  // of the depths, so that nothing shades itself
    static float Texel();

    // Only while drawing
    void BindAsTarget(GpuCalls& calls);  // empty
    void BindTexture(GpuCalls& calls, int unit) const;

private:
    Mat4 m_view{1}, m_projection{1};
    float m_depth = 1;  // in world units
    GpuObject m_texture{GpuObject::Texture};
    GpuObject m_frame{GpuObject::Framebuffer};
};

}  // namespace engine
