#pragma once

#include "engine/core/Component.h"
#include "engine/core/Fields.h"

namespace engine {

/// An arm or a leg that reaches for a goal: clips need to move only hands and feet, and elbows and
/// knees follow. Its three joints hang one below the other, with any number of nodes between.
///     <Limb upper="Hips/UpLegLeft" lower="Hips/UpLegLeft/LegLeft" end="..." goal="FootLeft"
///           bend="0 0 1"/>
class Limb : public Component {
public:
    void OnWake() override;
    void OnEnable() override;

    /// Turns the joints so that the end is at the goal, or as near as it gets, and as turned.
    void Reach();

    FIELDS(upper, lower, end, goal, bend)

    Need<Node> upper, lower, end;
    Need<Node> goal;
    Vec3 bend{0, 0, 1};  // where the elbow or knee points, in the axes of this component's node

private:
    Quat m_upperRest, m_lowerRest;
};

}  // namespace engine
