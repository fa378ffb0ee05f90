/*
 * Puts the camera over a place of the map, at once or in a glide. Both ways take the position from
 * one list, whose bad indices bring a warning and no move.
 */
#include "game/events/camp/top/MapController.h"

#include "engine/motion/Tween.h"

namespace game::QuizBatting {

COMPONENT(QuizBatting::MapController)

const MapController::WorldParam* MapController::Find(int index) const {
    if (index >= 0 && index < static_cast<int>(m_lstWorld.size())) return &m_lstWorld[index];
    Log::Warning("{}: m_lstWorld has no place for region {}", Owner().Path(), index);
    return nullptr;
}

void MapController::Setup(int index) {
    // Stops a glide even if the index has no place, whereas MoveAnimation then lets it go on.
    Tween::Stop(m_MapCamera);
    if (const auto* world = Find(index)) m_MapCamera->SetLocalPosition(world->cameraPosition);
}

void MapController::MoveAnimation(int regionId) {
    const auto* world = Find(regionId);
    if (!world) return;
    Tween::Stop(m_MapCamera);
    Tween::Move(m_MapCamera, world->cameraPosition, {.seconds = MoveSeconds, .local = true});
}

}  // namespace game::QuizBatting
