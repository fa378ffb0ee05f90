/*
 * Runs a text through a delay, a way in, a stay and a way out, all timed by DoPlay. Init must come
 * before StartPlay, since it adds the fade and notes the place to which StartPlay returns.
 */
#include "game/ui/effects/GeneralTextEffect.h"

#include "engine/motion/Tween.h"

namespace game {

COMPONENT(GeneralTextEffect)

void GeneralTextEffect::Init() {
    Owner().SetActive(false);
    if (!m_showEffect) {
        m_showEffect = &Owner().Add<ShowTransparentlyEffect>();
        // Read only the first time, as a later Init may find the text where Hide left it.
        m_rest = Owner().LocalPosition();
    }
    m_showEffect->Init();
}

void GeneralTextEffect::StartPlay(std::function<void()> callback) {
    m_callback = std::move(callback);
    Owner().SetLocalPosition(m_rest);  // the last time it ended elsewhere
    Owner().SetActive(true);
    StartRoutine(DoPlay());
}

Routine GeneralTextEffect::DoPlay() {
    co_await Seconds(m_delay);
    Show();
    co_await Seconds(m_secondsToShow);
    Hide();
}

void GeneralTextEffect::Show() {
    Tween::MoveFrom(*this, {.y = m_distance}, {.seconds = m_secondsToAppear, .local = true});
    Fade(0, 1);
}

// By default Hide starts 1.5 seconds after StartPlay, the text is invisible at 1.8 and the
// callback comes at 2.5.
void GeneralTextEffect::Hide() {
    Tween::Move(*this, {.y = -m_distance},
                {.seconds = m_secondsToShow, .local = true, .onComplete = m_callback});
    Fade(1, 0);
}

void GeneralTextEffect::Fade(float from, float to) {
    m_showEffect->AlphaStart = from;
    m_showEffect->AlphaEnd = to;
    m_showEffect->SecondsAlpha = m_secondsToAppear;
    m_showEffect->Play();
}

}  // namespace game
