#include "game/ui/effects/BUIEffectObject.h"

#include "game/app/PoolCalls.h"

namespace game {

void BUIEffectObject::OnFrame() {
    if (m_Playing) OnUpdate();
}

void BUIEffectObject::Play(const Ref<Node>&) {
    m_Playing = true;
    Owner().SetActive(true);
}

void BUIEffectObject::Stop() {
    if (PoolCalls::IsSpawned(Owner())) {
        PoolCalls::Despawn(Owner());
    } else {
        Owner().SetActive(false);
    }
    m_Playing = false;
}

}  // namespace game
