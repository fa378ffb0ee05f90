/*
 * Replaces a stadium's own fence colliders with a copy of the template listed for its type, found
 * through a map built on waking.
 */
#include "game/events/slugger/batting/YakyuBanChangedFenceController.h"

namespace game {

COMPONENT(YakyuBanChangedFenceController)

void YakyuBanChangedFenceController::OnWake() {
    for (const auto& parameter : m_Parameters) {
        // emplace keeps the first entry and reports false for a second one of the same type.
        if (!m_StadiumParameters.emplace(parameter.type, parameter).second) {
            throw std::runtime_error(ToText(parameter.type) + " has two fences");
        }
    }
}

void YakyuBanChangedFenceController::ChangeFenceCollider(StadiumType type,
                                                         const Ref<Node>& fenceColliderParent) {
    // Throws for a type without an entry, before the old fence is switched off.
    const auto& parameter = m_StadiumParameters.at(type);
    fenceColliderParent->SetActive(false);
    m_Fence = &World::Copy(parameter.fenceObject, &Owner());
    m_Fence->SetLocalPosition(Vec3(0));
}

}  // namespace game
