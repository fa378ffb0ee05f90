/*
 * Fades a digit in while it changes size, or fades it out, and then calls a handler. The tweens
 * share one name, so Reset can stop them together before a new effect starts. Each effect also
 * ends with Reset, which gives the sprite its plain colour back.
 */
#include "game/playback/battle/ScoredEffect.h"

#include "engine/motion/Tween.h"

namespace game::Playback {

COMPONENT(ScoredEffect)

namespace {

Tween::Options Named(float seconds, std::function<void()> onComplete = nullptr) {
    return {.seconds = seconds,
            .easing = Easing::Linear,
            .name = "scored",
            .onComplete = std::move(onComplete)};
}

}  // namespace

void ScoredEffect::Reset() {
    Tween::Stop(*this, "scored");
    Get<toolkit::SpriteView>()->SetColour(Colour::White);
}

void ScoredEffect::Fade(float from, float to) {
    const auto set = [this](float alpha) { Get<toolkit::SpriteView>()->SetAlpha(alpha); };
    Tween::Value(*this, from, to, set, Named(EffectTime));
}

void ScoredEffect::PlayAppearEffect(OnCompleteHandler handler) {
    Reset();
    Fade(StartApperAlpha, EndApperAlpha);
    // Only the width is scaled for two digits; the height follows the tween alone.
    const float width = m_is2Digits ? m_2DigitsScale : 1;
    const auto set = [this, width](float scale) {
        Owner().SetLocalScale({scale * width, scale, 1});
    };
    const auto onEnd = [this, handler] {
        // Reset comes before the handler, or it would stop an effect that the handler starts on
        // this digit.
        Reset();
        if (handler) handler();
    };
    // Runs as long as the fade, but it alone carries the handler, which is thus called once.
    Tween::Value(*this, StartScale, EndScale, set, Named(EffectTime, onEnd));
}

void ScoredEffect::PlayDisapperEffect(OnCompleteHandler handler) {
    Reset();
    const auto set = [this](float alpha) { Get<toolkit::SpriteView>()->SetAlpha(alpha); };
    const auto onEnd = [this, handler] {
        // Ends the transparency, so that the sprite the handler sets can be seen.
        Reset();
        if (handler) handler();
    };
    Tween::Value(*this, StartDisappearAlpha, EndDisappearAlpha, set, Named(EffectTime, onEnd));
}

}  // namespace game::Playback
