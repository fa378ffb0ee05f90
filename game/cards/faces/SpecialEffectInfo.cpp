/*
 * Looks up which pictures a card's special effect replaces, and builds each texture's name from a
 * pattern with places for rank and team before loading it from the entry's bundle.
 */
#include "game/cards/faces/SpecialEffectInfo.h"

#include "engine/core/SceneFile.h"
#include "engine/core/Text.h"

namespace game {

DATA_ASSET(SpecialEffectInfo)

std::string SpecialEffectInfo::ObjectParam::GetTextureName(
    const Dugout::CharaData& charaData) const {
    const int rank = charaData.rarityRank;
    const char* rarity = rank == MemberParam::RARITY_RANK_XTR   ? "xtr"
                         : rank == MemberParam::RARITY_RANK_GLR ? "glr"
                         : rank == MemberParam::RARITY_RANK_VNG ? "vng"
                                                                : "";
    // The team takes at least two digits, so team 3 is written "03".
    return Replace(Replace(textureName, strRarityRank, rarity), strTeam,
                   fmt::format("{:02}", charaData.team));
}

Ref<Texture> SpecialEffectInfo::ObjectParam::GetTexture(const Dugout::CharaData& charaData) const {
    const auto& bundles = AssetBundleManager::order();
    return bundles ? bundles->Load<Texture>(assetBundleId, GetTextureName(charaData)) : nullptr;
}

const SpecialEffectInfo::InfoParam* SpecialEffectInfo::GetInfoParam(
    const Dugout::CharaData& charaData) const {
    if (charaData.specialEffect.empty()) return nullptr;
    // With duplicate names the first entry wins. The result points into infoParam, so it mustn't
    // outlive the asset or a change to that list.
    const auto found =
        std::ranges::find(infoParam, charaData.specialEffect, &InfoParam::specialEffect);
    return found == infoParam.end() ? nullptr : &*found;
}

}  // namespace game
