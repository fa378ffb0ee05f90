/*
 * Readies the ball of a draw, sends it off the bat and lays a shadow below it. Init puts it in
 * place and loads the trail named after the draw's aura, hidden at first; Impact shows that trail
 * and gives the ball its speed. OnWake turns the node off, so Show has to come before the flight.
 */
#include "game/cards/gacha/GachaBall.h"

#include "engine/motion/Tween.h"
#include "engine/physics/Physics.h"
#include "game/cards/gacha/GachaBatterAura.h"
#include "game/cards/gacha/GachaData.h"

namespace game {

/// The ball's shadow, flat on the ground below it.
class GachaBallSimpleShadow : public Component {
public:
    void OnLate() override {
        const Vec3 ball = m_Target->Position();
        // The height stays fixed: a ball at (1, 20, 30) has its shadow at (1, 0.06, 30) by
        // default.
        Owner().SetPosition({ball.x, m_ConstraintPosY, ball.z});
    }

    FIELDS(m_Target, m_ConstraintPosY)

private:
    Need<Node> m_Target;
    float m_ConstraintPosY = 0.06f;
};

COMPONENT(GachaBallSimpleShadow)
COMPONENT(GachaBall)

void GachaBall::OnWake() {
    // Read before an Impact changes the scale; x stands for all three sides.
    m_DefaultScale = m_RigidBallTransform->LocalScale().x;
    Owner().SetActive(false);
}

void GachaBall::OnFixed() {
    World::Get<Physics>().Step(Time::FixedStep);
}

void GachaBall::Init() {
    InitTransform();
    InitEffect();
}

void GachaBall::InitEffect() {
    if (IsLoaded || IsLoading) return;
    IsLoading = true;
    m_TrailEffect = GachaBatterAura::LoadEffect(GetAssetName(), *m_RigidBallTransform);
    HideTrailEffect();
    IsLoading = false;
    // Also set when no effect was found: it isn't asked for again, and showing or hiding it does
    // nothing.
    IsLoaded = true;
}

std::string GachaBall::GetAssetName() const {
    return fmt::format("Ball_gacha_trail_{}", GachaBatterAura::GetAuraWord());
}

void GachaBall::Hide() {
    HideTrailEffect();
    Owner().SetActive(false);
}

void GachaBall::ShowTrailEffect() {
    if (m_TrailEffect) m_TrailEffect->SetActive(true);
}

void GachaBall::HideTrailEffect() {
    if (m_TrailEffect) m_TrailEffect->SetActive(false);
}

void GachaBall::Impact() {
    m_RigidBallTransform->SetPosition(m_StartPositionTransform->Position());
    m_RigidBallTransform->SetRotation(Quat(1, 0, 0, 0));
    ShowTrailEffect();
    m_ImpactHibanaEffect->Play();
    // It grows on its way: from afar it would be a dot.
    Tween::Value(
        m_RigidBallTransform, 1, 4,
        [this](float part) { m_RigidBallTransform->SetLocalScale(Vec3(m_DefaultScale * part)); },
        {.seconds = 2, .easing = Easing::Linear});
    // A velocity, despite the names: it replaces whatever speed the ball still had.
    m_BallRigidbody->SetVelocity(Gacha::GachaData::IsMate() ? m_MateGachaBallForce : m_BallForce);
}

}  // namespace game
