/*
 * Hangs the map of the country under its own node and moves the camera between the clubs' places.
 * Setup jumps to a club, MoveAnimation jumps to one and glides to another. If the map can't be
 * loaded, the camera still moves.
 */
#include "game/events/slugger/top/YakyubanMapController.h"

#include "engine/motion/Tween.h"
#include "game/resources/AssetBundleManager.h"
#include "game/resources/TextureManager.h"

namespace game {

COMPONENT(YakyubanMapController)

void YakyubanMapController::OnBegin() {
    const auto& bundles = AssetBundleManager::order();
    if (!bundles) return;
    m_JapanMap = bundles->LoadGameobject(AssetBundleId::MATCHUP2016, "JapanMap", false);
    if (!m_JapanMap) return;
    m_JapanMap->SetParent(&Owner());
    m_JapanMap->SetLocalPosition({-0.11f, -3.28f, 0.16f});
    m_JapanMap->SetLocalScale(Vec3(1));
}

void YakyubanMapController::OnDestroy() {
    if (m_JapanMap) TextureManager::RemoveMaterial_InChildren(m_JapanMap);
}

const YakyubanMapController::WorldParam* YakyubanMapController::WorldOf(int teamId) const {
    // The place in the list counts, not the TeamId field, so the list has to be in club order
    // without gaps. Club 0 becomes a huge index and gives nullptr like one past the end.
    const auto index = static_cast<size_t>(teamId - 1);
    return index < m_lstWorld.size() ? &m_lstWorld[index] : nullptr;
}

void YakyubanMapController::Setup(int teamId) {
    // A flight still under way would pull the camera off its new place. For an unknown club it
    // stays where it was stopped.
    Tween::Stop(m_MapCamera);
    if (const auto* world = WorldOf(teamId)) m_MapCamera->SetLocalPosition(world->cameraPosition);
}

void YakyubanMapController::MoveAnimation(int fromTeamId, int toTeamId) {
    Setup(fromTeamId);
    if (const auto* world = WorldOf(toTeamId)) {
        Tween::Move(m_MapCamera, world->cameraPosition, {.seconds = 2, .local = true});
    }
}

}  // namespace game
