/*
 * Multiplies a night tint into its renderer's own materials once, at the start, if the picture on
 * the node "sky" is known as night.
 */
#include "game/play/stadium/NightTint.h"

#include "engine/graphics/Renderer.h"
#include "game/play/stadium/SkyTexture.h"

namespace game {

COMPONENT(NightTint)

void NightTint::OnBegin() {
    const std::string sky = SkyTexture::Name(World::Find("sky"));
    if (sky.empty() || !SkyTexture::IsNight(sky).value_or(false)) return;
    for (const auto& material : Get<Renderer>()->OwnMaterials()) {
        if (material) material->colour = colour;
    }
}

}  // namespace game
