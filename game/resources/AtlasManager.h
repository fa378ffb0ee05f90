#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "game/Game.h"
#include "game/resources/AssetBundleManager.h"
#include "toolkit/Atlas.h"

namespace game::Baseball {

/// A field of scenes and screens: the atlases whose textures come from bundles, so that they take
/// memory only while the scene shows them.
class AtlasManager {
public:
    struct AtlasParam {
        FIELDS(m_Atlas, m_AssetsId, m_strSpriteName)

        Ref<Atlas> m_Atlas;
        AssetBundleId m_AssetsId{};
        std::string m_strSpriteName;  // of the texture in that bundle
    };

    /// Fetches the atlas's texture, unless it is there.
    static void Fill(const Ref<Atlas>& atlas, AssetBundleId bundle, std::string_view texture);

    void LoadAtlas() const;  // fills them all
    void UnloadAtlas() const;

    FIELDS(m_lstAtlasParams)
    std::vector<AtlasParam> m_lstAtlasParams;
};

}  // namespace game::Baseball
