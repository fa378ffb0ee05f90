#pragma once

#include "engine/core/World.h"
#include "engine/motion/RunningList.h"

namespace engine {

class Animator;
class ClipPlayer;
class RigPart;
class SequencePlayer;

/// Moves everything in a fixed order, so that each kind builds on what the ones before it did:
/// clips after the frame hooks; then, after routines and tweens, sequences, clips that have just
/// started, animators, and the rigs whose handles all of these have moved.
class MotionRunner : public Service {
public:
    MotionRunner();

    RunningList<ClipPlayer> clips;
    RunningList<SequencePlayer> sequences;
    RunningList<Animator> animators;
    RunningList<RigPart> rigs;
};

}  // namespace engine
