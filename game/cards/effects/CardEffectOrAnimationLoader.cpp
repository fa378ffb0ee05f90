/*
 * Turns the numbers in a card's record into a node with its driver component: a prefab name and a
 * bundle are worked out, the node is loaded, and Drive puts CardEffect or CardAnimation on it. In
 * debug builds LoadAnimation looks through m_DebugDatas first and asks the bundles only when no
 * name fits there.
 */
#include "game/cards/effects/CardEffectOrAnimationLoader.h"

#include "game/app/Debug.h"
#include "game/dugout/data/CharaData.h"

namespace game {

COMPONENT(CardEffectOrAnimationLoader)

namespace {

/// The component that drives a loaded template.
template <class T>
Ref<T> Drive(const Ref<Node>& loaded, const char* name) {
    Ref<T> driver = loaded->Get<T>();
    // A driver that the prefab already carries is reported but still used, so the node does not
    // get a second one.
    if (driver) {
        Debug::LogError("{0} component is attached! Please remove {0} component from prefab.",
                        name);
    } else {
        driver = &loaded->Add<T>();
    }
    driver->Collect();
    return driver;
}

}  // namespace

Ref<CardEffect> CardEffectOrAnimationLoader::LoadEffect(const Dugout::CharaData& charaData) {
    const auto& bundles = AssetBundleManager::order();
    const Ref<Node> loaded =
        bundles ? bundles->LoadGameobject(AssetBundleId::CARD_EFFECT,
                                          fmt::format("CardEffect_{}", charaData.effectType), true)
                : nullptr;
    if (loaded) return Drive<CardEffect>(loaded, "CardEffect");
    Debug::LogError("effect is null. effectType = {}", charaData.effectType);
    return nullptr;
}

Ref<CardAnimation> CardEffectOrAnimationLoader::LoadAnimation(const Dugout::CharaData& charaData) {
    const int type = charaData.animationType;
    // Zero or less counts as a card without animation, so no error is logged, unlike for a type
    // that fails to load.
    if (type <= 0) return nullptr;
    const std::string name = fmt::format("CardAnimation_{}", type);
    Ref<Node> loaded;
    if (Debug::IsEnable()) {
        for (const auto& data : m_DebugDatas) {
            const auto& prefab = data.m_DebugAnimationPrefab;
            if (!prefab || prefab->Name() != name) continue;
            // A copy, so that the driver is added to a node of its own and not to the prefab.
            loaded = &World::Copy(prefab);
            m_debugBgTexture = data.m_Bg;
            m_debugLogoTexture = data.m_Logo;
            break;
        }
    }
    if (!loaded) loaded = LoadAnimationGameObject(type, charaData.season, name);
    if (!loaded) {
        Debug::LogError("animation is null. animationType = {}", type);
        return nullptr;
    }
    const auto animation = Drive<CardAnimation>(loaded, "CardAnimation");
    animation->SetDebugTexture(m_debugBgTexture, m_debugLogoTexture);
    return animation;
}

Ref<Node> CardEffectOrAnimationLoader::LoadAnimationGameObject(int animationType, int season,
                                                               const std::string& prefabName) {
    const auto& bundles = AssetBundleManager::order();
    const auto bundle = BundleOf(animationType, season);
    return bundles && bundle ? bundles->LoadGameobject(*bundle, prefabName, true) : nullptr;
}

std::optional<AssetBundleId> CardEffectOrAnimationLoader::BundleOf(int animationType, int season) {
    if (animationType < 1) return {};
    // These seasons have a bundle each: 2201 becomes "CARD_ANIMATION202201", and none if no id has
    // that name. Types 4 to 7 are looked up by type in any season.
    if (season >= 2201 && (animationType < 4 || animationType > 7)) {
        AssetBundleId id{};
        return FromText(fmt::format("CARD_ANIMATION20{}", season), id) ? std::optional(id)
                                                                       : std::nullopt;
    }
    // The first type that is in each later bundle; their ids follow each other.
    static constexpr std::array FirstTypes = {15, 24, 30, 33, 42, 55, 65, 77, 87, 100, 111};
    // Counts the first types that are not above this one: 14 gives 0 and so CARD_ANIMATION itself,
    // 15 gives 1, 29 gives 2, and 111 or more gives 11.
    const auto later = std::ranges::upper_bound(FirstTypes, animationType) - FirstTypes.begin();
    return AssetBundleId(static_cast<int>(AssetBundleId::CARD_ANIMATION) + static_cast<int>(later));
}

}  // namespace game
