/*
 * Gives the buildings their night picture when the name of the scene's sky says it is night;
 * otherwise they keep the one they have.
 */
#include "game/play/stadium/BuildingTextureSwitcher.h"

#include "engine/graphics/Renderer.h"
#include "game/app/Debug.h"
#include "game/play/stadium/SkyTexture.h"

namespace game {

COMPONENT(BuildingTextureSwitcher)

void BuildingTextureSwitcher::OnBegin() {
    constexpr const char* NightPicture = "Images/Stadium/all_background_night";
    const std::string name = SkyTexture::Name(World::Find("sky"));
    if (name.empty()) return;
    if (name == "Space") return Debug::LogError("Unknown sky texture name... : {}", name);
    // A sky that can't be told to be day or night counts as day.
    if (!SkyTexture::IsNight(name).value_or(false)) return;
    const auto picture = Resources::Load<Texture>(NightPicture);
    if (!picture) return Debug::LogError("Failed to load : {}", NightPicture);
    Get<Renderer>()->OwnMaterial()->mainTexture = picture;
}

}  // namespace game
