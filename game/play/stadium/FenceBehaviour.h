#pragma once

#include "game/Game.h"

namespace game {

/// On a fence's collider, whose up axis points to home plate: throws hit balls back, slower.
class FenceBehaviour : public Component {
public:
    void OnCollisionEnter(const Contact& contact) override { CollideProto(contact); }

    void CollideProto(const Contact& contact);
    /// Another way to bounce: it turns the ball towards the fence's axis.
    void Collide(const Contact& contact);

    FIELDS(m_BounceRatio)

private:
    bool Facing(const Contact& contact, Vec2& axis) const;

    float m_BounceRatio = 0.5f;  // share of the horizontal speed that is left
};

}  // namespace game
