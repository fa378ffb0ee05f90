/*
 * Slides a node in to local x 0 and then out to -1000, with two tweens chained by their callbacks.
 * Reset puts it back and hides it, both on waking and after the second slide.
 */
#include "game/play/PlayBall.h"

#include "engine/motion/Tween.h"

namespace game {

COMPONENT(PlayBall)

void PlayBall::OnWake() {
    // Must come before Reset, which writes this position back to the node.
    m_OriginPosition = Owner().LocalPosition();
    Reset();
}

void PlayBall::ShowAnim() {
    Owner().SetActive(true);
    const Ref<Node> self = &Owner();
    // Waits 0.5 s, slides in for 0.5 s, stays for 1 s and leaves in 0.2 s, so Reset comes after
    // about 2.2 s.
    Slide(self, 0, 0.5f, 0.5f,
          Bind(this, [this, self] { Slide(self, -1000, 0.2f, 1, Bind(this, &PlayBall::Reset)); }));
}

void PlayBall::Reset() {
    Owner().SetLocalPosition(m_OriginPosition);
    Owner().SetActive(false);
}

void PlayBall::Slide(const Ref<Node>& target, float x, float time, float delay,
                     std::function<void()> finish) {
    Tween::Move(target, {.x = x},
                {.seconds = time,
                 .delay = delay,
                 .easing = Easing::ElasticInOut,
                 .local = true,
                 .onComplete = std::move(finish)});
}

}  // namespace game
