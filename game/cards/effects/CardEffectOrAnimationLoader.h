#pragma once

#include <optional>
#include <string>
#include <vector>

#include "game/app/DebugAnimationData.h"
#include "game/cards/effects/CardAnimation.h"
#include "game/cards/effects/CardEffect.h"
#include "game/resources/AssetBundleManager.h"

namespace game {

namespace Dugout {
struct CharaData;
}

/// Gets a card's sparks ("CardEffect_1") and its animation ("CardAnimation_1") from the bundles, by
/// the record's numbers. A missing one is an error line and none.
class CardEffectOrAnimationLoader : public Component {
public:
    Ref<CardEffect> LoadEffect(const Dugout::CharaData& charaData);
    Ref<CardAnimation> LoadAnimation(const Dugout::CharaData& charaData);
    static Ref<Node> LoadAnimationGameObject(int animationType, int season,
                                             const std::string& prefabName);
    /// None for seasons without one.
    static std::optional<AssetBundleId> BundleOf(int animationType, int season);

    FIELDS(m_DebugDatas)

private:
    std::vector<DebugAnimationData> m_DebugDatas;  // in place of the bundles', in debug builds
    Ref<Texture> m_debugBgTexture, m_debugLogoTexture;
};

}  // namespace game
