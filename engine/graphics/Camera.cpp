/*
 * Registers enabled cameras with the Painter and converts between world space and screen pixels.
 * WorldToScreen goes through both matrices, while ScreenToWorld undoes that by hand from the same
 * SlopeOf and halfHeight, so a change to one needs the same change in the other. ScreenToRay
 * builds on ScreenToWorld.
 */
#include "engine/graphics/Camera.h"

#include <algorithm>
#include <cmath>
#include <glm/gtc/matrix_transform.hpp>

#include "engine/core/ClassInfo.h"
#include "engine/core/World.h"
#include "engine/graphics/Painter.h"
#include "engine/graphics/Screen.h"

namespace engine {

COMPONENT(Camera)

namespace {

/// Half of what it sees from bottom to top, at a distance of 1. A taller screen shows more there,
/// and not less at the sides.
float SlopeOf(const Camera& camera) {
    constexpr float commonAspect = 9.0f / 16;
    const float slope = std::tan(glm::radians(camera.fieldOfView) * 0.5f);
    // On a 9:20 screen the factor is 0.5625 / 0.45 = 1.25, which keeps the width seen at 9:16;
    // wider screens keep 1. A target takes the field of view as it is.
    return camera.target ? slope : slope * std::max(commonAspect / camera.Aspect(), 1.0f);
}

}  // namespace

void Camera::OnEnable() {
    World::Get<Painter>().Add(*this);
}

void Camera::OnDisable() {
    World::Get<Painter>().Remove(*this);
}

Ref<Camera> Camera::Main() {
    const auto& cameras = World::Get<Painter>().Cameras();
    for (Camera* camera : cameras) {
        if (camera->Owner().Tag() == "MainCamera") return camera;
    }
    return cameras.empty() ? nullptr : cameras.front();
}

int Camera::Width() const {
    return target ? target->Width() : Screen::Width();
}

int Camera::Height() const {
    return target ? target->Height() : Screen::Height();
}

Mat4 Camera::ViewMatrix() const {
    const Mat4 turned = glm::mat4_cast(glm::inverse(Owner().Rotation()));
    // The world is moved first and turned after; the node's scale plays no part.
    return glm::translate(turned, -Owner().Position());
}

Mat4 Camera::ProjectionMatrix() const {
    if (orthographic) {
        const float halfWidth = halfHeight * Aspect();
        return glm::orthoLH_NO(-halfWidth, halfWidth, -halfHeight, halfHeight, nearClip, farClip);
    }
    return glm::perspectiveLH_NO(2 * std::atan(SlopeOf(*this)), Aspect(), nearClip, farClip);
}

Vec3 Camera::WorldToScreen(Vec3 point) const {
    const Vec4 seen = ViewMatrix() * Vec4(point, 1);
    const Vec4 clip = ProjectionMatrix() * seen;
    const Vec2 size(Width(), Height());
    // The z comes from before the projection, so ScreenToWorld can take the result back.
    return {(Vec2(clip) / clip.w * 0.5f + 0.5f) * size, seen.z};
}

Vec3 Camera::ScreenToWorld(Vec3 point) const {
    const Vec2 size(Width(), Height());
    const Vec2 place = Vec2(point) / size * 2.0f - 1.0f;
    float reach = halfHeight;  // half of what is seen at that distance
    if (!orthographic) reach = point.z * SlopeOf(*this);
    const Vec3 seen(place.x * reach * Aspect(), place.y * reach, point.z);
    return Owner().Position() + Owner().Rotation() * seen;
}

Ray Camera::ScreenToRay(Vec2 point) const {
    const Vec3 start = ScreenToWorld(Vec3(point, nearClip));
    // For an orthographic camera both points differ only in depth, so the ray runs along the view.
    return {start, glm::normalize(ScreenToWorld(Vec3(point, nearClip + 1)) - start)};
}

}  // namespace engine
