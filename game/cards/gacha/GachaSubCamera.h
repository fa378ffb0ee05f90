#pragma once

#include "game/batting/SubCamera.h"

namespace game {

/// Flies behind the ball that the batter of a draw has hit.
class GachaSubCamera : public SubCamera {
public:
    void Init() { ReadStands(m_SubCameraPosition); }

    FIELDS_OF(SubCamera, m_SubCameraPosition)

private:
    Need<Node> m_SubCameraPosition;  // its children are named like a SubCameraPos
};

}  // namespace game
