/*
 * Grows a picture from its first scale to FullScale, holds it and fades it out, by tweens chained
 * through their ends: Play starts the growth, its end calls FadeOut, and the end of that calls
 * Stop. Initialize must have run before, since Play starts from the scale and colour it noted.
 */
#include "game/ui/effects/RBFlashEffect.h"

#include "engine/motion/Tween.h"

namespace game {

namespace {

constexpr float FullScale = 100;
constexpr float HoldSeconds = 0.4f;

}  // namespace

COMPONENT(RBFlashEffect)

void RBFlashEffect::Initialize() {
    baseScale = Owner().LocalScale();
    baseColor = flashTex->GetColour();
    targetColor = baseColor.WithAlpha(0);
}

// The times and alpha are kept, so a later Play with only a parent uses them again.
void RBFlashEffect::Play(const Ref<Node>& parent, float fInTime, float fOutTime, float fAlpha) {
    m_fInTime = fInTime;
    m_fOutTime = fOutTime;
    m_fAlpha = fAlpha;
    Play(parent);
}

void RBFlashEffect::Play(const Ref<Node>& parent) {
    Tween::Stop(*this);  // one that still fades would end this flash too early
    Owner().SetParent(parent);
    Owner().SetLocalPosition(Vec3(0));
    Owner().SetLocalRotation(Quat(1, 0, 0, 0));
    // A flash that has played before still has the scale it grew to.
    Owner().SetLocalScale(baseScale);
    // A base alpha of 0.8 and m_fAlpha of 0.5 give 0.4.
    beginColor = baseColor.WithAlpha(baseColor.a * m_fAlpha);
    flashTex->SetColour(beginColor);
    Tween::Scale(
        *this, {.x = FullScale, .y = FullScale},
        {.seconds = m_fInTime, .easing = Easing::CubicIn, .onComplete = [this] { FadeOut(); }});
    BUIEffectObject::Play(parent);
}

void RBFlashEffect::FadeOut() {
    Tween::Value(*this, beginColor, targetColor,
                 [this](Colour colour) { flashTex->SetColour(colour); },
                 {.seconds = m_fOutTime,
                  .delay = HoldSeconds,
                  .easing = Easing::CubicInOut,
                  .onComplete = [this] { Stop(); }});
}

}  // namespace game
