#pragma once

#include <string>
#include <vector>

#include "engine/core/Asset.h"
#include "engine/graphics/Texture.h"
#include "game/dugout/data/CharaData.h"
#include "game/resources/AssetBundleManager.h"

namespace game {

/// Which parts of a card face get other textures, for cards with a special effect. A table beside
/// the faces' templates.
struct SpecialEffectInfo : Asset {
    struct ObjectParam {
        FIELDS(objectName, textureName, assetBundleId, strRarityRank, strTeam)

        /// The texture's name for that card: the two words in it tell its rank and its club.
        std::string GetTextureName(const Dugout::CharaData& charaData) const;
        Ref<Texture> GetTexture(const Dugout::CharaData& charaData) const;

        std::string objectName;  // all parts whose names contain it
        std::string textureName;
        AssetBundleId assetBundleId = AssetBundleId::CARD_2019;
        std::string strRarityRank = "[RARITY]";
        std::string strTeam = "[TEAM]";
    };

    struct InfoParam {
        FIELDS(specialEffect, ObjectParams)

        std::string specialEffect;
        std::vector<ObjectParam> ObjectParams;
    };

    /// Null for cards that have none, or one that isn't in the table.
    const InfoParam* GetInfoParam(const Dugout::CharaData& charaData) const;

    FIELDS(infoParam)

    std::vector<InfoParam> infoParam;
};

}  // namespace game
