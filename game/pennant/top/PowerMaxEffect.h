#pragma once

#include "game/Game.h"
#include "toolkit/PictureView.h"
#include "toolkit/TweenAlpha.h"

namespace game {

/// Tells that the strength which a streak of wins adds can't grow any more.
class PowerMaxEffect : public Component {
public:
    void OnBegin() override;

    /// Until it is over, and the player has read what it means.
    Routine Play();

    FIELDS(m_BVObj, m_BVBG, m_BVSprite)

private:
    Need<Node> m_BVObj;  // holds the others; hidden until it plays
    Need<Node> m_BVBG;
    Need<toolkit::PictureView> m_BVSprite;
};

}  // namespace game
