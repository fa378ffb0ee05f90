/*
 * Drives a widget's alpha by a tween from AlphaStart to AlphaEnd, which passes its values to
 * OnAlphaEffectUpdate. Set the three public fields before Play.
 */
#include "game/ui/effects/ShowTransparentlyEffect.h"

#include "engine/motion/Tween.h"

namespace game {

COMPONENT(ShowTransparentlyEffect)

Widget& ShowTransparentlyEffect::Faded() {
    // Looked up on first use, so Init works right after the component is added.
    if (!m_sprite) m_sprite = Get<Widget>();
    return *m_sprite;
}

void ShowTransparentlyEffect::Init() {
    OnAlphaEffectUpdate(0);
}

void ShowTransparentlyEffect::SetCompleteTarget(const Ref<Node>& targetGameObj,
                                                const std::string& targetFuncName) {
    m_onCompTarget = targetGameObj;
    m_compFuncName = targetFuncName;
}

void ShowTransparentlyEffect::Play() {
    Tween::Options options{.seconds = SecondsAlpha, .easing = Easing::Linear};
    if (m_onCompTarget && !m_compFuncName.empty()) {
        // Holds its own copies, so SetCompleteTarget during a fade affects only the next one. The
        // target is tested again, as it may be gone by then.
        options.onComplete = [target = m_onCompTarget, name = m_compFuncName] {
            if (target) target->Send(name, {}, Receiver::Needed);
        };
    }
    Tween::Value(*this, AlphaStart, AlphaEnd,
                 Bind(this, &ShowTransparentlyEffect::OnAlphaEffectUpdate), std::move(options));
}

void ShowTransparentlyEffect::OnAlphaEffectUpdate(float value) {
    Faded().SetAlpha(value);
}

}  // namespace game
