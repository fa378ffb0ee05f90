#pragma once

#include "engine/motion/Animator.h"
#include "game/batting/PitcherModelBase.h"
#include "game/play/PlayLater.h"

namespace game {

/// What a batting machine has that a pitcher's model needs. The machine stays where it stands.
struct MachineFigure {
    MachineFigure(const Ref<Node>& machine, Node& owner, float speed)
        : ball(machine->FindDeep("ball")),
          animator(machine->GetBelow<Animator>(Include::Inactive)),
          motionTime{3000, 3900 / speed, 3000},
          releasePoint(machine->Find("ReleasePoint")->Position()) {
        machine->SetActive(true);
        machine->SetParent(&owner);
        animator->speed = speed;
        animator->SetFloat("MotionType", 0);
    }

    /// The throw is heard a little earlier.
    static void PlayThrow(Component& owner, float releaseTime) {
        PlayLater(owner, "76", releaseTime - 150);
    }

    Ref<Node> ball;
    Ref<engine::Animator> animator;
    PitcherModelBase::MotionTime motionTime;
    Vec3 releasePoint;
};

}  // namespace game
