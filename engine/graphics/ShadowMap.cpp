/*
 * Fits a box along a light's rays around what the camera sees nearby, and owns the depth texture
 * that is drawn for it. Aim sets the matrices and the depth range; Place and Slack derive from
 * them what a comparison with the texture needs, so they are right only after Aim. BindAsTarget
 * readies the texture for casters, and BindTexture offers the result for reading.
 */
#include "engine/graphics/ShadowMap.h"

#include <GLES3/gl3.h>

#include <algorithm>
#include <glm/gtc/matrix_transform.hpp>

#include "engine/graphics/Camera.h"
#include "engine/graphics/GpuCalls.h"
#include "engine/graphics/Light.h"

namespace engine {

namespace {

constexpr int Side = 2048;           // texels
constexpr float Reach = 30;          // world units before the camera
constexpr float HighestCaster = 60;  // above what is shaded, towards the light
constexpr float SlackInUnits = 0.03f;

}  // namespace

void ShadowMap::Aim(const Light& light, const Camera& camera) {
    const auto width = static_cast<float>(camera.Width()),
               height = static_cast<float>(camera.Height());
    const float far = std::min(camera.farClip, Reach);
    const Vec3 corners[] = {camera.ScreenToWorld({0, 0, far}),
                            camera.ScreenToWorld({width, height, far})};
    // The mean of two opposite corners is the centre of the far end; halfway from there to the
    // camera lies the middle of a sphere that reaches both.
    const Vec3 middle = (camera.Owner().Position() + (corners[0] + corners[1]) * 0.5f) * 0.5f;
    const float radius = std::max(glm::distance(middle, corners[0]),
                                  glm::distance(middle, camera.Owner().Position()));

    // In whole texels: edges of shadows don't crawl when the camera moves.
    const Quat turn = glm::inverse(light.Owner().Rotation());
    // The box is two radii wide: a radius of 16 gives 32 / 2048, or 1/64 of a unit for each texel.
    const float texel = 2 * radius * Texel();
    Vec3 centre = turn * middle;
    // Rounded after turning, because texels lie along the light's axes. Depth needs no rounding,
    // as it doesn't move anything across texels.
    centre.x = std::round(centre.x / texel) * texel;
    centre.y = std::round(centre.y / texel) * texel;
    m_view = glm::translate(Mat4(1), -centre) * glm::mat4_cast(turn);
    // The near side is pulled back towards the light, so that high things outside the sphere still
    // cast shadows into it. With a radius of 16 it runs from -76 to 16, which is the 92 of
    // m_depth.
    m_projection =
        glm::orthoLH_NO(-radius, radius, -radius, radius, -radius - HighestCaster, radius);
    m_depth = 2 * radius + HighestCaster;
}

Mat4 ShadowMap::Place() const {
    // Clip space runs from -1 to 1, but textures and stored depths from 0 to 1: halving and adding
    // 0.5 takes -1 to 0 and 1 to 1.
    const Mat4 half = glm::scale(glm::translate(Mat4(1), Vec3(0.5f)), Vec3(0.5f));
    return half * m_projection * m_view;
}

float ShadowMap::Slack() const {
    // Stored depths span 0 to 1 over m_depth units, so the slack shrinks as the range grows: 0.03
    // / 92 is about 0.0003.
    return SlackInUnits / m_depth;
}

float ShadowMap::Texel() {
    return 1.0f / Side;
}

void ShadowMap::BindAsTarget(GpuCalls& calls) {
    if (m_frame.Make()) {
        m_texture.Make();
        glActiveTexture(GL_TEXTURE0);
        glBindTexture(GL_TEXTURE_2D, m_texture.NameToWrite());
        glTexStorage2D(GL_TEXTURE_2D, 1, GL_DEPTH_COMPONENT24, Side, Side);
        for (const GLenum way : {GL_TEXTURE_WRAP_S, GL_TEXTURE_WRAP_T}) {
            glTexParameteri(GL_TEXTURE_2D, way, GL_CLAMP_TO_EDGE);
        }
        for (const GLenum way : {GL_TEXTURE_MIN_FILTER, GL_TEXTURE_MAG_FILTER}) {
            glTexParameteri(GL_TEXTURE_2D, way, GL_LINEAR);
        }
        // Reading the texture now gives the result of a depth comparison instead of the depth.
        glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_COMPARE_MODE, GL_COMPARE_REF_TO_TEXTURE);
        glBindFramebuffer(GL_FRAMEBUFFER, m_frame.NameToWrite());
        glFramebufferTexture2D(GL_FRAMEBUFFER, GL_DEPTH_ATTACHMENT, GL_TEXTURE_2D,
                               m_texture.NameToWrite(), 0);
        // There is no colour attachment, so no colours are to be written.
        const GLenum none = GL_NONE;
        glDrawBuffers(1, &none);
    }
    calls(glBindFramebuffer, GL_FRAMEBUFFER, m_frame);
    calls(glViewport, 0, 0, Side, Side);
    // glClear leaves depths alone while the mask is off, so it has to be on first.
    calls(glDepthMask, true);
    calls(glClear, GL_DEPTH_BUFFER_BIT);
}

void ShadowMap::BindTexture(GpuCalls& calls, int unit) const {
    calls(glActiveTexture, GL_TEXTURE0 + unit);
    calls(glBindTexture, GL_TEXTURE_2D, m_texture);
    // Back to unit 0, so that the next texture bound doesn't land on the shadow's unit.
    calls(glActiveTexture, GL_TEXTURE0);
}

}  // namespace engine
