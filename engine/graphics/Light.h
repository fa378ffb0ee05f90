#pragma once

#include "engine/core/Component.h"
#include "engine/core/Enum.h"
#include "engine/core/Fields.h"

namespace engine {

ENUM(LightKind, Directional, Point)
ENUM(ShadowQuality, Off, Hard, Soft)

/// Shines along its node's z, or all around it.
class Light : public Component {
public:
    void OnEnable() override;
    void OnDisable() override;

    LightKind kind = LightKind::Directional;
    Colour colour;
    float intensity = 1;
    float range = 10;  // of a point light, in world units
    int layers = -1;   // lights only these: a bit for each

    /// Of a directional light. One light at a time casts shadows, the first that is switched on.
    /// Lit models cast them, and they fall on these and on painted ground.
    bool castsShadow = false;

    FIELDS(kind, colour, intensity, range, layers, castsShadow)

    /// The light that comes from everywhere.
    static Colour Ambient();
    static void SetAmbient(Colour colour);

    /// For all lights. Who changes it for a scene restores it.
    static inline ShadowQuality shadowQuality = ShadowQuality::Soft;
    static bool CanCastShadows();  // without a graphics card, nothing does
};

}  // namespace engine
