#pragma once

#include "game/Game.h"

namespace game {

/// A ball to try things with: it sways from side to side.
class GoldSphere : public Component {
public:
    void OnBegin() override { m_Origin = Owner().LocalPosition(); }
    void OnFrame() override;

    void OnMouseDown();

    METHODS(GoldSphere, OnMouseDown)

private:
    Vec3 m_Origin{0};
};

}  // namespace game
