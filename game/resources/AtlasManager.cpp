/*
 * Loads and releases the textures of a list of atlases. LoadAtlas passes each entry to Fill, which
 * skips an atlas that already has a texture, and UnloadAtlas hands each one to UtilSystem.
 */
#include "game/resources/AtlasManager.h"

#include "game/app/UtilSystem.h"

namespace game::Baseball {

void AtlasManager::Fill(const Ref<Atlas>& atlas, AssetBundleId bundle, std::string_view texture) {
    const auto& bundles = AssetBundleManager::order();
    if (!bundles || !atlas || atlas->SpriteMaterial()->mainTexture) return;
    bundles->Load<Texture>(bundle, texture, [atlas](const Ref<Texture>& loaded) {
        // Checked again because the atlas may be gone by the time the texture arrives.
        if (atlas) atlas->SpriteMaterial()->mainTexture = loaded;
    });
}

void AtlasManager::LoadAtlas() const {
    for (const AtlasParam& param : m_lstAtlasParams) {
        Fill(param.m_Atlas, param.m_AssetsId, param.m_strSpriteName);
    }
}

void AtlasManager::UnloadAtlas() const {
    for (const AtlasParam& param : m_lstAtlasParams) UtilSystem::ReleaseTexture(param.m_Atlas);
}

}  // namespace game::Baseball
