/*
 * Registers two steps of a frame when constructed. In the Frame phase playing clips advance; in
 * the Motion phase sequences advance, newly started clips show their first pose, and animators and
 * rigs follow. The callbacks tell their list whether the item is still going.
 */
#include "engine/motion/MotionRunner.h"

#include "engine/core/Time.h"
#include "engine/motion/Animator.h"
#include "engine/motion/ClipPlayer.h"
#include "engine/motion/Rig.h"
#include "engine/motion/Sequence.h"

namespace engine {

MotionRunner::MotionRunner() {
    World::At(Phase::Frame, [this] {
        clips.Run("a clip", [](ClipPlayer& player) {
            player.Advance();
            return player.Playing() && player.Running();
        });
    });
    World::At(Phase::Motion, [this] {
        sequences.Run("a sequence", [](SequencePlayer& player) {
            player.Advance();
            return player.Playing();
        });
        clips.Run("a clip", [](ClipPlayer& player) {
            player.ShowFirstPose();
            // True even if an event has just stopped the player; the Frame pass is the one that
            // reports on that.
            return true;
        });
        animators.Run("the animator", [](Animator& animator) {
            if (animator.Running()) animator.Advance(Time::Delta() * animator.speed);
            return animator.Running();
        });
        rigs.Run("the rig", [](RigPart& part) {
            if (part.Running()) part.Settle();
            return part.Running();
        });
    });
}

}  // namespace engine
