#pragma once

#include "game/Game.h"

namespace game {

/// A place for a camera: its node's place and rotation, and how wide it sees there.
class SlingPitchingCameraCut : public Component {
public:
    float Fov() const { return currentFov; }
    float FovForTween() const { return fovForTween; }

    FIELDS(currentFov, fovForTween)

private:
    float currentFov = 30;   // degrees, when the camera comes
    float fovForTween = 30;  // and where it zooms to
};

}  // namespace game
