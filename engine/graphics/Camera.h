#pragma once

#include "engine/core/Component.h"
#include "engine/core/Enum.h"
#include "engine/core/Fields.h"
#include "engine/graphics/Material.h"
#include "engine/graphics/RenderTexture.h"

namespace engine {

ENUM(Clear, Colour, Depth, Nothing)

/// Draws the layers that it sees, from its node along z. Screen points are pixels from the bottom
/// left; their z is the distance from the camera along its view.
class Camera : public Component {
public:
    void OnEnable() override;
    void OnDisable() override;

    int order = 0;           // higher draws later, over the others
    float fieldOfView = 60;  // degrees from bottom to top, on a screen of 9:16 or wider
    float nearClip = 0.3f;
    float farClip = 1000;
    bool orthographic = false;
    float halfHeight = 5;  // what an orthographic camera sees, in world units
    Clear clear = Clear::Colour;
    Colour background{0.19f, 0.3f, 0.47f, 1};
    int layers = -1;            // a bit for each, see Layers::Mask
    Ref<RenderTexture> target;  // none: the screen

    FIELDS(order, fieldOfView, nearClip, farClip, orthographic, halfHeight, clear, background,
           layers)

    /// The enabled camera of the node tagged "MainCamera", else the first one; may be none.
    static Ref<Camera> Main();

    int Width() const;  // of the screen or the target, in pixels
    int Height() const;
    float Aspect() const { return static_cast<float>(Width()) / static_cast<float>(Height()); }

    Vec3 WorldToScreen(Vec3 point) const;
    Vec3 ScreenToWorld(Vec3 point) const;  // z: the distance from the camera
    /// From the near side of what the camera sees through a point of the screen.
    Ray ScreenToRay(Vec2 point) const;

    Mat4 ViewMatrix() const;
    Mat4 ProjectionMatrix() const;
};

/// On a camera's node: the material through which its finished picture passes.
class PostEffect : public Component {
public:
    /// Its "_MainTex" is the picture. None passes the picture through unchanged.
    virtual Ref<Material> Effect() = 0;
};

}  // namespace engine
