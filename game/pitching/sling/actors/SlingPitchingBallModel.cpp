/*
 * Runs the two balls of a pitch: the spinning one on its way to the plate, and the rigid one that
 * takes over when the bat meets it. Init has to come first, since the other methods use the nodes
 * it finds. StartPitching shows the pitched ball with its shadow, spin and effect. After that
 * either RemoveBall hides it, or Impact swaps it for the rigid ball at the same place, which
 * HideRigidBall later puts back into the pool. OnLate keeps the shadow under the ball for as long
 * as the shadow is shown.
 */
#include "game/pitching/sling/actors/SlingPitchingBallModel.h"

#include "engine/core/SceneFile.h"
#include "engine/effects/TrailRenderer.h"
#include "engine/motion/Tween.h"
#include "game/app/Common.h"
#include "game/resources/PoolManager.h"

namespace game::SlingPitching {

COMPONENT(SlingPitchingRigidBall)
COMPONENT(SlingPitchingBallModel)

namespace {

constexpr float PitchedSize = 1.5f;  // times the model's: to be seen from behind the mound

/// Whole turns about the ball's own axes in a second, of a right hand.
Vec3 SpinOf(PitchType type) {
    // The axis gives only the direction, and the length of the result is the speed. A SLIDER's (1,
    // -2, 0) has a length of 2.236, so it becomes about (5.46, -10.91, 0), which is 12.2 turns in
    // all.
    const auto about = [](Vec3 axis, float turns) { return glm::normalize(axis) * turns; };
    switch (type) {
        case PitchType::CHANGEUP:
            return about({1, 0, 0}, 6.7f);
        case PitchType::SLIDER:
            return about({1, -2, 0}, 12.2f);
        case PitchType::CURVE:
            return about({1, -1, 0}, 11.8f);
        case PitchType::FORK:
            return about({1, 0, 0}, 5);
        case PitchType::SINKER:
            return about({1, 1, 0}, 9.8f);
        case PitchType::SHOOT:
            return about({1, 2, 0}, 9.8f);
        case PitchType::CUTBALL:
            return about({1, -1, 0}, 11.3f);
        case PitchType::PALMBALL:
            return about({1, -2, 0}, 5.2f);
        default:
            return about({1, 0, 0}, 11.3f);
    }
}

/// None for outs and fouls.
Ref<Node> SparkOf(BattingResult result) {
    const char* suffix = result == BattingResult::SINGLE_HIT      ? "1"
                         : result == BattingResult::TWOBASE_HIT   ? "2"
                         : result == BattingResult::THREEBASE_HIT ? "3"
                         : result == BattingResult::HOMERUN       ? "4"
                                                                  : nullptr;
    // Impact takes null as no spark, so switching the effect off needs no other check.
    if (!suffix || !Resolution::isEnableBattingEffect()) return nullptr;
    return Template::Load(
        Common::PrefabPath(PrefabPathListEnum::BATTING_HIBANA, GameResolutionType::HIGH, suffix));
}

}  // namespace

void SlingPitchingBallModel::Init() {
    m_PitchingBall = Owner().Find("PitchingBall");
    m_PitchingBall->SetActive(false);
    // The ball is hidden on every call, but the rest is looked up once. A second reading of the
    // shadow's scale after a pitch would take the enlarged size for the default, and the next
    // pitch would draw it 2.25 times as large instead of 1.5.
    if (m_Ball) return;  // another try
    m_Ball = m_PitchingBall->Find("RotateBall");
    m_ShadowTrans = Owner().Find("SimpleShadow");
    m_DefaultShadowSize = m_ShadowTrans->LocalScale();
    // A scene without this node can still pitch, but Impact, HideRigidBall and RigidBall need it.
    if (const auto rigidBall = Owner().Find("RigidBall")) {
        m_RigidBall = rigidBall->Get<SlingPitchingRigidBall>();
        m_RigidBall->Init();
    }
    m_Effect = m_PitchingBall->Find("BallEffect")->Get<BallEffect>();
    m_Effect->Init();
}

void SlingPitchingBallModel::StartPitching(PitchType type, bool isLeftHand,
                                           BallEffect::EffectType effect) {
    SetBallSize(PitchedSize);
    m_PitchingBall->SetActive(true);
    m_ShadowTrans->SetActive(true);
    PlaceShadow();
    m_Effect->StartEffect(effect, false);
    StartBallRotate(type, isLeftHand);
}

void SlingPitchingBallModel::SetBallSize(float size) {
    m_Ball->SetLocalScale(Vec3(size));
    m_ShadowTrans->SetLocalScale(m_DefaultShadowSize * size);
}

void SlingPitchingBallModel::StartBallRotate(PitchType type, bool isLeftHand) {
    Vec3 spin = SpinOf(type);
    // Only y changes sign: a left-hander's SLIDER turns by (5.46, 10.91, 0). Types that turn about
    // x alone are the same for both hands.
    if (isLeftHand) spin.y = -spin.y;
    // The spin repeats without end, so the one from the last pitch has to stop before another
    // starts on the same node.
    Tween::Stop(m_Ball);
    m_Ball->SetLocalRotation(Quat(1, 0, 0, 0));
    Tween::RotateTurns(m_Ball, spin, {.easing = Easing::Linear, .loop = Loop::Repeat});
}

void SlingPitchingBallModel::OnLate() {
    if (m_ShadowTrans && m_ShadowTrans->Active()) PlaceShadow();
}

void SlingPitchingBallModel::PlaceShadow() {
    const Vec3 ball = m_PitchingBall->Position();
    // The shadow keeps its own height and follows the ball only in x and z.
    m_ShadowTrans->SetPosition({ball.x, m_ShadowTrans->Position().y, ball.z});
}

void SlingPitchingBallModel::RemoveBall() {
    m_Effect->StopEffect();
    m_PitchingBall->SetActive(false);
    m_ShadowTrans->SetActive(false);
}

void SlingPitchingBallModel::Impact(Vec3 force, BattingResult result) {
    // A spark stays in the scene until the next hit replaces it.
    if (m_ImpactEffect) World::Destroy(m_ImpactEffect);
    const Vec3 position = m_PitchingBall->Position();
    if (const Ref<Node> spark = SparkOf(result)) {
        m_ImpactEffect = &World::Copy(*spark, position, Quat(1, 0, 0, 0));
    }
    RemoveBall();
    m_RigidBall->Impact(force, position, result, nullptr);
}

void SlingPitchingBallModel::HideRigidBall() {
    const Ref<Node> ball = RigidBall();
    if (!ball) return;
    ball->SetPosition(Vec3(0));
    // Cleared after the move, so that the jump to the origin leaves no streak behind the ball when
    // the pool hands it out again.
    for (const auto& trail : ball->GetAllBelow<TrailRenderer>(Include::Inactive)) trail->Clear();
    PoolManager::Remove(*ball);
    m_RigidBall->PickUpBall();
}

}  // namespace game::SlingPitching
