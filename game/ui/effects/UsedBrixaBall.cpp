/*
 * Slides a banner from its place in the layout to x = 0, runs the caller's action there, and lets
 * it leave after a short stay. ShowAnim starts HideAnim itself; Reset stops any motion and puts
 * the banner back, hidden.
 */
#include "game/ui/effects/UsedBrixaBall.h"

#include "engine/motion/Tween.h"
#include "game/app/SoundCalls.h"

namespace game {

namespace {

constexpr float SlideSeconds = 0.2f;
constexpr float StaySeconds = 0.8f;

}  // namespace

COMPONENT(UsedBrixaBall)

void UsedBrixaBall::Reset() {
    Tween::Stop(*this);
    Owner().SetLocalPosition(m_SimpleOrigin);
    Owner().SetActive(false);
}

void UsedBrixaBall::ShowAnim(std::function<void()> OnShowAction, float delay) {
    SoundCalls::PlaySE("25", 1);
    Reset();
    Owner().SetActive(true);
    Tween::Move(*this, {.x = 0},
                {.seconds = SlideSeconds,
                 .delay = delay,
                 .easing = Easing::BackInOut,
                 .local = true,
                 .onComplete = [this, OnShowAction = std::move(OnShowAction)] {
                     if (OnShowAction) OnShowAction();
                     HideAnim(StaySeconds);
                 }});
}

void UsedBrixaBall::HideAnim(float delay) {
    // It leaves on the opposite side: from an origin of x = -800 it goes on to 800.
    Tween::Move(
        *this, {.x = -m_SimpleOrigin.x},
        {.seconds = SlideSeconds, .delay = delay, .easing = Easing::ExpoInOut, .local = true});
}

}  // namespace game
