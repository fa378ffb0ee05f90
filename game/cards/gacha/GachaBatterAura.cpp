/*
 * Turns the aura of the loaded draw into a word, and the word into the name of an effect that is
 * loaded below a node. Init does so once for the batter's node; the other calls then show, hide,
 * play or pause that effect. GachaBall uses the same word and the same loading for its trail, so
 * the two go together.
 */
#include "game/cards/gacha/GachaBatterAura.h"

#include "engine/effects/ParticleSystem.h"
#include "game/app/Debug.h"
#include "game/cards/gacha/GachaData.h"
#include "game/resources/AssetBundleManager.h"

namespace game {

COMPONENT(GachaBatterAura)

std::string_view GachaBatterAura::GetAuraWord() {
    using enum Gacha::GachaEffectOnce::AuraType;
    const auto& draw = Gacha::GachaData::gachaEffectOnce;
    if (!draw) {
        Debug::LogError("GachaData.gachaEffectOnce is null");
        return "white";
    }
    switch (Gacha::GachaEffectOnce::AuraType(draw->aura)) {
        case WHITE:
            return "white";
        case BLUE:
            return "blue";
        case RED:
            return "red";
        // An aura of 4 ends here: the batter gets "Eff_Aura_Electric", the ball
        // "Ball_gacha_trail_Electric".
        case RED_LARGE:
            return "Electric";
        case RAINBOW:
        case VNG:
        case SKW:
        case PREMIERE:
            return "rainbow";
        case PRM:
            return "prm";
        // NONE comes here, too, as do 9 and 10, which have no name in AuraType: logged, and shown
        // as white.
        default:
            Debug::LogError("Default aura = {}", draw->aura);
            return "white";
    }
}

std::string GachaBatterAura::GetAssetName() const {
    return fmt::format("Eff_Aura_{}", GetAuraWord());
}

Ref<Node> GachaBatterAura::LoadEffect(const std::string& name, Node& parent) {
    const auto& bundles = AssetBundleManager::order();
    const Ref<Node> effect =
        bundles ? bundles->LoadGameobject(AssetBundleId::GACHA, name, true) : nullptr;
    if (!effect) return nullptr;
    effect->SetParent(&parent, Keep::LocalPlace);
    // Drops the template's own offset, so the effect sits at the parent's origin.
    effect->SetLocalPosition(Vec3(0));
    return effect;
}

void GachaBatterAura::Init(const std::function<void()>& callback) {
    if (IsLoaded) {
        if (callback) callback();
        return;
    }
    if (IsLoading) return;
    IsLoading = true;
    m_Effect = LoadEffect(GetAssetName(), Owner());
    IsLoading = false;
    // Set even if nothing was loaded, so a second Init just calls back.
    IsLoaded = true;
    if (callback) callback();
}

void GachaBatterAura::ShowEffect() {
    if (m_Effect) m_Effect->SetActive(true);
}

void GachaBatterAura::HideEffect() {
    if (m_Effect) m_Effect->SetActive(false);
}

void GachaBatterAura::PlayEffect() {
    const auto particles = m_Effect ? m_Effect->GetBelow<ParticleSystem>() : nullptr;
    if (particles) particles->Play();
}

void GachaBatterAura::PauseEffect() {
    const auto particles = m_Effect ? m_Effect->GetBelow<ParticleSystem>() : nullptr;
    if (particles) particles->Pause();
}

}  // namespace game
