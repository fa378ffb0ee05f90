#pragma once

#include "engine/core/Component.h"
#include "engine/core/Enum.h"
#include "engine/core/Fields.h"

namespace engine {

ENUM(LightKind, Directional, Point)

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

    FIELDS(kind, colour, intensity, range, layers)

    /// The light that comes from everywhere.
    static Colour Ambient();
    static void SetAmbient(Colour colour);
};

}  // namespace engine
