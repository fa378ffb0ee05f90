/*
 * Enters a light in the world's Painter while it is enabled. The ambient colour is kept there too,
 * so it belongs to the world and not to a light.
 */
#include "engine/graphics/Light.h"

#include "engine/core/ClassInfo.h"
#include "engine/core/World.h"
#include "engine/graphics/Gpu.h"
#include "engine/graphics/Painter.h"

namespace engine {

COMPONENT(Light)

void Light::OnEnable() {
    World::Get<Painter>().Add(*this);
}

void Light::OnDisable() {
    World::Get<Painter>().Remove(*this);
}

Colour Light::Ambient() {
    return World::Get<Painter>().ambient;
}

bool Light::CanCastShadows() {
    return Gpu::Context() != 0;
}

void Light::SetAmbient(Colour colour) {
    World::Get<Painter>().ambient = colour;
}

}  // namespace engine
