#pragma once

#include "game/Game.h"

namespace game {

/// On a trigger around the field: whatever enters it is out of play, balls or not.
class BallRemover : public Component {
public:
    void OnTriggerEnter(const Contact& contact) override;
};

}  // namespace game
