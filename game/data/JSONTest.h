#pragma once

#include "game/Game.h"

namespace game {

/// In a scene for diagnosis: says on the console whether JSON can be read.
class JSONTest : public Component {
public:
    void OnBegin() override;
};

}  // namespace game
