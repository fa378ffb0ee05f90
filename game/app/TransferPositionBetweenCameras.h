#pragma once

#include "engine/graphics/Camera.h"
#include "game/Game.h"

namespace game {

class TransferPositionBetweenCameras {
public:
    /// The point that `toCamera` shows at the same spot of the screen, and as far away, as
    /// `fromCamera` shows the node.
    static Vec3 TransferPosition(const Node& fromPosition, const Camera& fromCamera,
                                 const Camera& toCamera) {
        return toCamera.ScreenToWorld(fromCamera.WorldToScreen(fromPosition.Position()));
    }
};

}  // namespace game
