#pragma once

#include "engine/effects/ParticleSystem.h"
#include "game/Game.h"

namespace game {

/// A promise on the back screen: sparks, and a ball that spins and shivers. A rare one's ball
/// shines.
class GachaBackScreenExpectationEffect : public Component {
public:
    void OnDestroy() override { SetBallDefaultReflectColor(); }  // others share the material

    void Init();  // once its node is complete
    /// Degrees a second about its own axis; units to each side, times the rate.
    void UpdateBall(float rotationAmount, Vec3 shakeAmount, float shakeRate);
    void Stop();
    void Play();
    bool HasReflectBallMaterial() const { return bool(m_ReflectiveBallSharedMaterial); }
    void SetBallReflectColor(Colour colour);
    void SetBallDefaultReflectColor() { SetBallReflectColor(m_ReflectiveBallDefaultColor); }
    const Ref<Node>& GetBall() const { return m_Ball; }

private:
    static constexpr const char* ReflectColorProperty = "_ReflectColor";

    Ref<ParticleSystem> m_RootParticle;
    Ref<Node> m_Ball;
    Ref<Material> m_ReflectiveBallSharedMaterial;
    Colour m_ReflectiveBallDefaultColor;
    Vec3 m_BallDefaultLocalPosition{0};
};

}  // namespace game
