/*
 * Finds the bundle texture that belongs to an atlas and lends it to sprites that lack one. Fill
 * walks the sprites below the node, inactive ones too, and notes each atlas it serves in m_Filled,
 * so that OnDestroy clears just those and leaves textures set by others alone.
 */
#include "game/resources/AtlasTextures.h"

#include "engine/core/SceneFile.h"
#include "game/resources/AssetBundleManager.h"
#include "toolkit/SpriteView.h"

namespace game {

DATA_ASSET(AtlasTextures)
COMPONENT(BorrowedAtlases)

const AtlasTextures::Row* AtlasTextures::Find(const Ref<Atlas>& atlas) const {
    // An atlas knows only the last part of its path.
    const auto found = std::ranges::find_if(m_Rows, [&](const Row& row) {
        // The slash keeps "ui/BigIcons" from matching an atlas named "Icons". Loading then settles
        // which of several paths with the same ending is meant.
        return row.atlas.ends_with("/" + atlas->Name()) &&
               Resources::Load<Atlas>(row.atlas) == atlas;
    });
    return found == m_Rows.end() ? nullptr : &*found;
}

void BorrowedAtlases::Fill() {
    const auto& bundles = AssetBundleManager::order();
    const auto table = Resources::Load<AtlasTextures>("tables/AtlasTextures");
    if (!bundles || !table) return;
    for (const auto& sprite : Owner().GetAllBelow<SpriteView>(Include::Inactive)) {
        const Ref<Atlas>& atlas = sprite->GetAtlas();
        if (!atlas || atlas->SpriteMaterial()->mainTexture) continue;
        const auto* source = table->Find(atlas);
        if (!source || !bundles->ContainsBundle(source->bundle)) continue;
        atlas->SpriteMaterial()->mainTexture =
            bundles->Load<Texture>(source->bundle, source->texture);
        m_Filled.push_back(atlas);
    }
}

void BorrowedAtlases::OnDestroy() {
    for (const auto& atlas : m_Filled) {
        if (atlas) atlas->SpriteMaterial()->mainTexture = nullptr;
    }
}

}  // namespace game
