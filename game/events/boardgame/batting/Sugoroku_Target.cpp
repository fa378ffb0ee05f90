/*
 * Gives a target its seasonal look and its way of reacting to a hit. SetupBonno loads one picture
 * for ordinary and one for special targets, SetColor later chooses between them, and the stored
 * season decides what StartHitAnimation does. The melon that replaces a struck summer target is a
 * separate component.
 */
#include "game/events/boardgame/batting/Sugoroku_Target.h"

#include "engine/graphics/Renderer.h"
#include "game/resources/AssetBundleManager.h"

namespace game {

COMPONENT(Sugoroku_Target)
COMPONENT(Sugoroku_BonnoBreakableTarget)

using Sugoroku::BonnoTargetType;

void Sugoroku_Target::SetupBonno(BonnoTargetType eType) {
    const auto& bundles = AssetBundleManager::order();
    // Without bundles the type and both pictures stay as they were, and SetColor can fall back on
    // the normal texture.
    if (!bundles) return;
    m_eType = eType;
    const auto load = [&bundles](const char* usual, const char* summer, const char* spring,
                                 BonnoTargetType type) {
        const char* const name = type == BonnoTargetType::SUMMER        ? summer
                                 : type == BonnoTargetType::GOLDEN_WEEK ? spring
                                                                        : usual;
        return bundles->Load<Texture>(AssetBundleId::SUGOROKU, name);
    };
    m_BonnoTexture = load("target_bonnou", "suika_red", "target_gw_red", eType);
    m_Bonno5Texture = load("target_bonnou5", "suika_yellow", "target_gw_yellow", eType);
}

void Sugoroku_Target::OnDestroy() {
    m_BonnoTexture = m_Bonno5Texture = nullptr;
    BattingTarget::OnDestroy();
}

void Sugoroku_Target::SetColor(bool bSpecial) {
    // Stored before the renderer is looked up, so IsSpecialTarget is right even if there is
    // nothing to paint.
    m_bSpecialTarget = bSpecial;
    const auto renderer = m_objTarget->GetBelow<Renderer>();
    if (!renderer) return;
    const Ref<Texture>& seasonal = bSpecial ? m_Bonno5Texture : m_BonnoTexture;
    renderer->OwnMaterial()->mainTexture = seasonal ? seasonal : m_NormalTexture;
}

/// Melons burst, and in spring there is confetti enough.
void Sugoroku_Target::StartHitAnimation() {
    if (m_eType == BonnoTargetType::GOLDEN_WEEK) return;
    if (m_eType != BonnoTargetType::SUMMER) return BattingTarget::StartHitAnimation();
    // The target vanishes at once, leaving its place to the melon that the scene shows.
    m_bEnable = false;
    m_objTarget->SetActive(false);
}

void Sugoroku_BonnoBreakableTarget::Show(bool isSpecialTarget) {
    Owner().SetActive(true);
    m_SuikaRedParticle->SetActive(!isSpecialTarget);
    m_SuikaYellowParticle->SetActive(isSpecialTarget);
}

}  // namespace game
