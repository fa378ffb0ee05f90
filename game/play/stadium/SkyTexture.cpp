/*
 * Reads the picture's name off the sky's shared material and tells by that name's place in GlobeId
 * whether it is night.
 */
#include "game/play/stadium/SkyTexture.h"

#include "engine/graphics/Renderer.h"
#include "game/app/Debug.h"
#include "game/play/stadium/GlobeController.h"

namespace game {

std::string SkyTexture::Name(const Ref<Node>& sky) {
    const auto missing = [](const char* what) {
        Debug::LogError("{}", what);
        return std::string();
    };
    if (!sky) return missing("Game object not found : sky");
    const auto renderer = sky->Get<Renderer>();
    if (!renderer) return missing("Not found : skyObj.renderer ");
    const Ref<Material> material = renderer->SharedMaterial();
    if (!material) return missing("Not found : skyObj.renderer.material ");
    if (!material->mainTexture) return missing("Not found : skyObj.renderer.material.mainTexture ");
    return material->mainTexture->Name();
}

std::optional<bool> SkyTexture::IsNight(const std::string& name) {
    const auto* globe = EnumTableOf(GlobeId{}).Find(name);
    // NUM is in the enum's table as well, but only as its end, so that name is refused like an
    // unknown one.
    if (!globe || globe->value == static_cast<int>(GlobeId::NUM)) {
        Debug::LogError("Unknown sky texture name... : {}", name);
        return std::nullopt;
    }
    // Relies on the order of GlobeId: day skies stand before NightClear, night skies from there up
    // to NUM.
    return globe->value >= static_cast<int>(GlobeId::NightClear);
}

}  // namespace game
