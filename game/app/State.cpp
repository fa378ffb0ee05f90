#include "game/app/State.h"

namespace game {

Routine WaitAnimationEnd(Ref<Animator> anim, std::function<void()> action) {
    while (anim->GetFloat("Progress") < 1) co_await NextFrame();
    if (action) action();
}

}  // namespace game
