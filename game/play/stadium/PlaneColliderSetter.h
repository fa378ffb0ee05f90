#pragma once

#include "game/Game.h"

namespace game {

/// Gives the particles of its node a floor to bounce on.
class PlaneColliderSetter : public Component {
public:
    void OnWake() override;
    void OnDestroy() override;

    FIELDS(m_ColisionPosition)

private:
    Vec3 m_ColisionPosition{0};  // in the world
    Ref<Node> m_CollisionPlane;
};

}  // namespace game
