/*
 * Finds a stadium's fence and ground by paths listed for each type, and moves them by YValue. Both
 * components turn their lists into maps in OnWake, so they can't be asked before that.
 */
#include "game/play/stadium/StadiumColliders.h"

namespace game {

COMPONENT(StadiumFenceController)
COMPONENT(StadiumGroundAdjuster)

namespace {

Ref<Node> FindColliders(const Node& stadium, const std::string& path) {
    const Ref<Node> found = stadium.Find(path);
    if (!found) throw std::runtime_error(stadium.Path() + " has no colliders at " + path);
    return found;
}

}  // namespace

void StadiumFenceController::OnWake() {
    // Of two entries for one type, the later one counts.
    for (const auto& entry : m_Parameters) m_StadiumParameters[entry.type] = entry;
}

Ref<Node> StadiumFenceController::GetFenceColliderParentTransform(StadiumType type,
                                                                  const Node& stadiumObject) const {
    return FindColliders(stadiumObject, m_StadiumParameters.at(type).fenceColliderPath);
}

void StadiumGroundAdjuster::OnWake() {
    for (const auto& entry : m_Parameters) m_StadiumParameters[entry.type] = entry;
}

void StadiumGroundAdjuster::AdjustGroundCollider(StadiumType type, const Node& stadiumObject,
                                                 const Ref<Node>& fenceColliderParent) const {
    // A type without an entry throws in at(), a wrong path in FindColliders, both before anything
    // is moved. Without a fence only the ground moves.
    FindColliders(stadiumObject, m_StadiumParameters.at(type).groundColliderPath)
        ->Move({0, YValue, 0});
    if (fenceColliderParent) fenceColliderParent->Move({0, YValue, 0});
}

}  // namespace game
