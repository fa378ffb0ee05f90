/*
 * Launches pooled balls below the owner and keeps a shadow under the latest. Init must come first,
 * since it loads the ball template, finds the shadow and fills the trail map the other methods
 * read. Impact launches through CommonPartImpact, which also hangs on a trail, then starts a tween
 * that enlarges the ball. OnLate moves the shadow along until the current ball leaves the owner,
 * and then lets go of it.
 */
#include "game/play/ball/RigidBall.h"

#include "engine/core/SceneFile.h"
#include "engine/effects/TrailRenderer.h"
#include "engine/graphics/Renderer.h"
#include "engine/motion/Tween.h"
#include "game/app/Common.h"
#include "game/resources/PoolManager.h"

namespace game {

COMPONENT(RigidBall)

namespace {

constexpr Vec3 OutOfSight{0, 0, -100};
constexpr float GrownSize = 4;  // times the size at launch: to be seen from afar
constexpr float GrowSeconds = 2;
constexpr Quat Unturned{1, 0, 0, 0};

}  // namespace

void RigidBall::Init() {
    m_BallPrefab = Template::Load("Prefabs/RigidBall/" + m_BallPrefabName);
    m_ShadowObj = Owner().Find("SimpleShadow");
    m_ShadowObj->SetActive(false);
    // Read once, so that each later growth multiplies the original size and not one that has
    // already grown.
    m_DefaultShadowScale = m_ShadowObj->LocalScale();
    // The map stays empty here, which the other methods take to mean that there are no trails.
    if (!Resolution::isEnableBattingEffect()) return;
    m_EffectDict = {{BattingResult::SINGLE_HIT, LoadTrail("0")},
                    {BattingResult::TWOBASE_HIT, LoadTrail("1")},
                    {BattingResult::THREEBASE_HIT, LoadTrail("2")},
                    {BattingResult::HOMERUN, LoadTrail("3")},
                    {BattingResult::SP_HOMERUN, LoadTrail("3")}};
}

Ref<Node> RigidBall::LoadTrail(const std::string& suffix) {
    return Template::Load(
        Common::PrefabPath(PrefabPathListEnum::RIGID_BALL, GameResolutionType::HIGH, suffix));
}

void RigidBall::SetRainbowHomerun() {
    // Assigning with [] would insert entries, and a map that isn't empty turns the trails on in
    // AddTrail.
    if (m_EffectDict.empty()) return;
    m_EffectDict[BattingResult::HOMERUN] = m_EffectDict[BattingResult::SP_HOMERUN] =
        LoadTrail("_rainbow");
}

// Needs the templates from Init. A rainbow trail is among the copies only if SetRainbowHomerun ran
// before.
void RigidBall::CachePoolObject() {
    PoolManager::SpawnOrCopy(m_BallPrefab, OutOfSight, Unturned);
    for (const auto& [result, trail] : m_EffectDict) {
        if (trail) PoolManager::SpawnOrCopy(trail, OutOfSight, Unturned);
    }
}

void RigidBall::Impact(Vec3 force, Vec3 ballPos, BattingResult result,
                       const Ref<Material>& ballMaterial) {
    Node& ball = CommonPartImpact(force, ballPos, result, ballMaterial);
    // Linear from 1 to 4 in 2 seconds, so 2.5 times the size after one second. The callback holds
    // its own ball and starting scale, so an older ball goes on growing after the next launch.
    Tween::Value(ball, 1, GrownSize,
                 Bind(this, [this, ball = Ref<Node>(&ball), scale = ball.LocalScale().x](
                                float value) { ScaleBall(*ball, scale * value, value); }),
                 {.seconds = GrowSeconds, .easing = Easing::Linear});
}

Node& RigidBall::CommonPartImpact(Vec3 force, Vec3 ballPos, BattingResult result,
                                  const Ref<Material>& ballMaterial) {
    PickUpBall();
    Node& ball = PoolManager::SpawnOrCopy(m_BallPrefab, ballPos, Unturned);
    ball.SetName(RIGIDBALLNAME);
    // Being a child of this node is what marks the ball as ours in BallTransform.
    ball.SetParent(&Owner());
    if (const auto renderer = ball.Get<Renderer>(); renderer && ballMaterial) {
        renderer->SetSharedMaterial(ballMaterial);
    }
    m_Ball = ball.Get<RigidBody>();
    // PickUpBall leaves this alone, so IsLastBall still recognises a ball that is no longer
    // current.
    m_LastBall = &ball;
    AddTrail(ball, result);
    // ShadowPos reads m_Ball unchecked, so this has to follow its assignment.
    m_ShadowObj->SetPosition(ShadowPos());
    m_ShadowObj->SetLocalScale(m_DefaultShadowScale);
    m_ShadowObj->SetActive(true);
    m_Ball->SetGravity(true);  // somebody may have caught it last time
    m_Ball->SetVelocity(force);
    m_Ball->SetSpin(Vec3(0));
    return ball;
}

void RigidBall::AddTrail(Node& ball, BattingResult result) {
    if (m_EffectDict.empty()) return;
    const auto found = m_EffectDict.find(result);
    // A result without a trail of its own gets that of a single.
    const Ref<Node>& original =
        found == m_EffectDict.end() ? m_EffectDict[BattingResult::SINGLE_HIT] : found->second;
    if (!original) return;
    Node& trail = PoolManager::SpawnOrCopy(original, ball.Position(), Unturned);
    trail.SetParent(&ball);
    // A reused trail may still hold points of its former flight, which would show as a streak to
    // the new place.
    for (const auto& band : trail.GetAllBelow<TrailRenderer>(Include::Inactive)) band->Clear();
}

void RigidBall::ScaleBall(Node& ball, float scale, float shadowScale) {
    ball.SetLocalScale(Vec3(scale));
    // Older balls are still growing, but the shadow belongs to the current one.
    if (BallTransform().Get() == &ball) {
        m_ShadowObj->SetLocalScale(m_DefaultShadowScale * shadowScale);
    }
}

void RigidBall::OnLate() {
    // An active shadow is the sign that a ball is being followed.
    if (!m_ShadowObj || !m_ShadowObj->Active()) return;
    if (BallTransform()) {
        m_ShadowObj->SetPosition(ShadowPos());
    } else {
        PickUpBall();
    }
}

void RigidBall::PickUpBall() {
    m_Ball = nullptr;
    if (m_ShadowObj) m_ShadowObj->SetActive(false);
}

Ref<Node> RigidBall::BallTransform() const {
    // A ball that went back to its pool is somebody else's.
    if (!m_Ball || m_Ball->Owner().Parent().Get() != &Owner()) return nullptr;
    return &m_Ball->Owner();
}

// Needs a current ball. Only x and z follow it: a ball at (3, 20, 50) puts a shadow of height 0 at
// (3, 0, 50).
Vec3 RigidBall::ShadowPos() const {
    const Vec3 ball = m_Ball->Owner().Position();
    return {ball.x, m_ShadowObj->Position().y, ball.z};
}

std::vector<Ref<Node>> RigidBall::GetRigidBalls() const {
    std::vector<Ref<Node>> balls = Owner().Children();
    std::erase_if(balls, [](const Ref<Node>& ball) { return ball->Name() != RIGIDBALLNAME; });
    return balls;
}

}  // namespace game
