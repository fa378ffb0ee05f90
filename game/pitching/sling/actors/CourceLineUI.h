#pragma once

#include "engine/effects/LineRenderer.h"
#include "game/Game.h"

namespace game {

/// The way that a pitch will take, from the hand on: a line along which a light runs.
class CourceLineUI : public Component {
public:
    /// The way is that of SlingPitchingUtil::Ball: a place for each rate.
    void ShowLine(const std::function<Vec3(float rate)>& way);
    void HideLine();
    void SetColour(Colour colour) { m_courseLine->colours = {colour}; }

    FIELDS(m_courseBall, m_courseEffect, m_courseLine)

private:
    Need<Node> m_courseBall, m_courseEffect;
    Need<LineRenderer> m_courseLine;
};

}  // namespace game
