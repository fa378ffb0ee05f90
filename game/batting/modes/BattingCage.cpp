/*
 * Loads the park and net textures from the bundle into the two materials, and takes them out again
 * on destruction so that the materials don't hold on to them.
 */
#include "game/batting/modes/BattingCage.h"

namespace game {

COMPONENT(BattingCage)

void BattingCage::OnBegin() {
    const auto& bundles = AssetBundleManager::order();
    if (!bundles) return;
    m_Park->mainTexture = bundles->Load<Texture>(m_Bundle, "Ball_park");
    m_Net->mainTexture = bundles->Load<Texture>(m_Bundle, "Ball_park_net");
}

void BattingCage::OnDestroy() {
    for (const Ref<Material>& material : {Ref<Material>(m_Park), Ref<Material>(m_Net)}) {
        if (material) material->mainTexture = nullptr;
    }
}

}  // namespace game
