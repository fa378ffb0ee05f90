#pragma once

#include "game/Game.h"

namespace game {

/// A sky that turns slowly, with weather that clips of a scene may call for.
class Globe : public Component {
public:
    void OnFrame() override;

    void SetRotationY(float ry) { rotationY = ry; }
    void SetRain();
    void SetThunder();

    FIELDS(rotationY)
    METHODS(Globe, SetRotationY, SetRain, SetThunder)

private:
    float rotationY = 0.01f;  // degrees a frame
};

}  // namespace game
