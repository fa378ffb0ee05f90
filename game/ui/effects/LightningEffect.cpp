/*
 * Shows its node and hides it once playingTime has passed. Play may be called again while it
 * shows: the counter goes back to zero, so the time starts over.
 */
#include "game/ui/effects/LightningEffect.h"

#include "game/app/SoundCalls.h"
#include "toolkit/TweenAlpha.h"

namespace game {

COMPONENT(LightningEffect)

void LightningEffect::Play() {
    Owner().SetActive(true);
    m_timeCounter = 0;
    if (const auto fade = Get<TweenAlpha>()) {
        fade->ResetToBeginning();
        fade->Forward();
    }
    SoundCalls::RestartSE("24");
}

void LightningEffect::OnFrame() {
    m_timeCounter += Time::Delta();
    if (m_timeCounter > playingTime) Owner().SetActive(false);
}

}  // namespace game
