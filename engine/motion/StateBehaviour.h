#pragma once

#include "engine/core/ClassInfo.h"

namespace engine {

class Animator;

/// Told when an animator enters or leaves the state that names its class in the controller's file.
/// The animator puts it on its own node, one for each such state.
class StateBehaviour : public Component {
public:
    virtual void OnStateEnter(Animator&) {}
    virtual void OnStateExit(Animator&) {}
};

}  // namespace engine
