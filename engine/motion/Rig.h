#pragma once

#include "engine/core/Component.h"
#include "engine/core/Fields.h"

namespace engine {

// Handles by which clips move a figure, in place of every single joint.

/// Settles once clips, tweens and animators have moved everything. Those further up in the tree
/// come first.
class RigPart : public Component {
public:
    void OnEnable() override;
    virtual void Settle() = 0;
};

/// Turns its node so that its z points at another one: a grip with a bat at the bat's tip.
class Aim : public RigPart {
public:
    void Settle() override;

    FIELDS(at)

    Need<Node> at;
};

/// An arm or a leg that reaches for this node, or as near as it gets: elbow and knee follow. Its
/// three joints hang one below the other, with any number between, and at rest straight down.
///     <node name="RightFootGoal" position="0.1 0.08 0">
///         <Limb upper="/.../RightUpLeg" lower="/.../RightLeg" end="/.../RightFoot"/>
///     </node>
/// A foot is turned like this node. A hand closes its palm here, around something that points along
/// this node's z, and keeps its wrist natural.
class Limb : public RigPart {
public:
    void Settle() override;

    FIELDS(upper, lower, end, collar, arm, bend, axes)

    Need<Node> upper, lower, end;
    Ref<Node> collar;    // a shoulder that gives way when the hand is far out or up
    bool arm = false;    // with an elbow and a hand, not a knee and a foot
    Vec3 bend{0, 0, 1};  // where the elbow or knee points
    Ref<Node> axes;      // in whose axes; left out: in those of this node

private:
    void GiveWay(Vec3 wrist, float forearm);
    void Bend(Vec3 wrist, float lowerLength);
};

}  // namespace engine
