/*
 * Plays the particles of a back screen effect and moves the ball below it. Init finds the parts
 * and notes the ball's place and reflection colour, which later calls start from or go back to. A
 * part may be missing: the calls then skip what needs it.
 */
#include "game/cards/gacha/GachaBackScreenExpectationEffect.h"

#include "engine/data/Random.h"

namespace game {

COMPONENT(GachaBackScreenExpectationEffect)

void GachaBackScreenExpectationEffect::Init() {
    m_RootParticle = Get<ParticleSystem>();
    m_Ball = Owner().Find("Ball");
    if (!m_Ball) return;
    m_BallDefaultLocalPosition = m_Ball->LocalPosition();
    const auto renderer = m_Ball->Get<Renderer>();
    const Ref<Material> material = renderer ? renderer->SharedMaterial() : nullptr;
    // Without the property the material stays unset, so HasReflectBallMaterial is false and the
    // colour calls do nothing.
    if (!material || !material->Has(ReflectColorProperty)) return;
    m_ReflectiveBallSharedMaterial = material;
    m_ReflectiveBallDefaultColor = material->GetColour(ReflectColorProperty);
}

void GachaBackScreenExpectationEffect::UpdateBall(float rotationAmount, Vec3 shakeAmount,
                                                  float shakeRate) {
    if (!m_Ball) return;
    m_Ball->Turn({0, rotationAmount * Time::Delta(), 0});
    const auto aside = [shakeRate](float amount) {
        return Random::Range(-amount * shakeRate, amount * shakeRate);
    };
    // Counted from the default place and not from the last one, so the shaking can't add up to a
    // drift. With an amount of 0.2 and a rate of 0.5 the ball stays within 0.1 to each side.
    m_Ball->SetLocalPosition(m_BallDefaultLocalPosition + Vec3(aside(shakeAmount.x),
                                                               aside(shakeAmount.y),
                                                               aside(shakeAmount.z)));
}

void GachaBackScreenExpectationEffect::Stop() {
    if (!m_RootParticle) return;
    m_RootParticle->Stop();
    m_RootParticle->Clear();
}

void GachaBackScreenExpectationEffect::Play() {
    if (m_RootParticle) m_RootParticle->Play();
}

void GachaBackScreenExpectationEffect::SetBallReflectColor(Colour colour) {
    if (m_ReflectiveBallSharedMaterial) {
        m_ReflectiveBallSharedMaterial->SetColour(ReflectColorProperty, colour);
    }
}

}  // namespace game
