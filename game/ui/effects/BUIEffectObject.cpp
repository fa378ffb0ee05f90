/*
 * Switches an effect's node on and off, and hands frames to OnUpdate only from Play until Stop.
 */
#include "game/ui/effects/BUIEffectObject.h"

#include "game/resources/PoolManager.h"

namespace game {

void BUIEffectObject::OnFrame() {
    if (m_Playing) OnUpdate();
}

void BUIEffectObject::Play(const Ref<Node>&) {
    m_Playing = true;
    Owner().SetActive(true);
}

void BUIEffectObject::Stop() {
    if (const auto& pools = PoolManager::I()) pools->Despawn(&Owner());
    Owner().SetActive(false);
    m_Playing = false;
}

}  // namespace game
