#pragma once

#include "game/Game.h"

namespace game {

/// On the collider of seats: a hit ball that comes there stays, for somebody has caught it.
class CatchingCrowd : public Component {
public:
    void OnCollisionEnter(const Contact& contact) override;
};

}  // namespace game
