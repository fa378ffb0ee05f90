#include "game/resources/AtlasManager.h"

#include "game/app/UtilSystem.h"

namespace game::Baseball {

void AtlasManager::LoadAtlas() const {
    const auto& bundles = AssetBundleManager::order();
    if (!bundles) return;
    for (const AtlasParam& param : m_lstAtlasParams) {
        if (!param.m_Atlas || param.m_Atlas->SpriteMaterial()->mainTexture) continue;
        bundles->Load<Texture>(param.m_AssetsId, param.m_strSpriteName,
                               [atlas = param.m_Atlas](const Ref<Texture>& texture) {
                                   if (atlas) atlas->SpriteMaterial()->mainTexture = texture;
                               });
    }
}

void AtlasManager::UnloadAtlas() const {
    for (const AtlasParam& param : m_lstAtlasParams) UtilSystem::ReleaseTexture(param.m_Atlas);
}

}  // namespace game::Baseball
