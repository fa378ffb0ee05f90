#include "game/ui/effects/LightningEffect.h"

#include "game/app/SoundCalls.h"

namespace game {

COMPONENT(LightningEffect)

void LightningEffect::Play() {
    Owner().SetActive(true);
    SoundCalls::RestartSE("24");
}

void LightningEffect::OnFrame() {
    m_timeCounter += Time::Delta();
    if (m_timeCounter <= playingTime) return;
    Owner().SetActive(false);
    m_timeCounter = 0;
}

}  // namespace game
