/*
 * Gives a batting target its red or golden texture. OnWake loads both before the base class wakes,
 * and SetColor picks one and remembers the choice for IsStar.
 */
#include "game/events/leaguebattle/BrixaSeries_Target.h"

#include "engine/graphics/Renderer.h"
#include "game/resources/AssetBundleManager.h"

namespace game {

COMPONENT(BrixaSeries_Target)

void BrixaSeries_Target::OnWake() {
    const auto& bundles = AssetBundleManager::order();
    const auto load = [&bundles](Ref<Texture>& texture, const char* name) {
        // A texture that is already set is kept, and without the bundles nothing is loaded.
        if (texture || !bundles) return;
        texture = bundles->Load<Texture>(AssetBundleId::BRIXASERIES_2015_ATLAS, name);
    };
    load(m_NormalTexture, "Target_red_01");
    load(m_SpecialTexture, "Target_gold_01");
    BattingTarget::OnWake();
}

void BrixaSeries_Target::OnDestroy() {
    m_SpecialTexture = nullptr;
    BattingTarget::OnDestroy();
}

void BrixaSeries_Target::SetColor(bool bSpecial) {
    m_bSpecial = bSpecial;
    // The flag is set even if the target has no renderer to repaint.
    if (const auto renderer = m_objTarget->GetBelow<Renderer>()) {
        renderer->OwnMaterial()->mainTexture = bSpecial ? m_SpecialTexture : m_NormalTexture;
    }
}

}  // namespace game
