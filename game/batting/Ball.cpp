/*
 * Drives the pitched ball on screen and hands a hit over to the flying ball. Init finds the child
 * nodes and records the normal sizes of ball and shadow, so it must run before a pitch, while
 * nothing is enlarged. StartPitching shows, sizes and spins the ball, callers move it with
 * SetPosition, and OnFrame keeps the shadows beneath it. Impact passes the ball's last position to
 * m_RigidBall along with the velocity and the result. RemoveBall hides what the pitch has shown.
 */
#include "game/batting/Ball.h"

#include "engine/core/SceneFile.h"
#include "engine/graphics/Renderer.h"
#include "engine/motion/Tween.h"
#include "game/app/App.h"
#include "game/app/Common.h"
#include "game/app/SoundCalls.h"
#include "game/batting/BattingController.h"
#include "game/batting/PitcherController.h"
#include "game/play/ball/RigidBall.h"
#include "game/play/players/PitcherParam.h"

namespace game {

COMPONENT(Ball)

namespace {

constexpr Vec3 OutOfSight{0, 0, -100};
constexpr float PitchedSize = 2;  // times the model's: to be seen from the plate
constexpr Quat Unturned{1, 0, 0, 0};

/// Turns about the ball's own axes in a second.
Vec3 SpinOf(PitchType type) {
    // The axis gives the direction and the second argument the speed. StartBallRotate mirrors y
    // for a left-handed pitcher, so these are the values for the others. A type without a case
    // turns three times a second about x alone.
    switch (type) {
        case PitchType::CHANGEUP:
            return Ball::GeneratePitchTypeRotation({1, 0, 0}, 2.5f);
        case PitchType::SLIDER:
            return Ball::GeneratePitchTypeRotation({1, -2, 0}, 3);
        case PitchType::CURVE:
            return Ball::GeneratePitchTypeRotation({1, -1, 0}, 3);
        case PitchType::FORK:
            return Ball::GeneratePitchTypeRotation({1, 0, 0}, 1);
        case PitchType::SINKER:
            return Ball::GeneratePitchTypeRotation({1, 1, 0}, 3);
        case PitchType::SHOOT:
            return Ball::GeneratePitchTypeRotation({1, 2, 0}, 3);
        case PitchType::CUTBALL:
            return Ball::GeneratePitchTypeRotation({1, -1, 0}, 3);
        case PitchType::PALMBALL:
            return Ball::GeneratePitchTypeRotation({1, -2, 0}, 0.5f);
        default:
            return Ball::GeneratePitchTypeRotation({1, 0, 0}, 3);
    }
}

Ref<Node> LoadSpark(const std::string& suffix) {
    return Template::Load(
        Common::PrefabPath(PrefabPathListEnum::BATTING_HIBANA, GameResolutionType::HIGH, suffix));
}

Ref<BallEffect> EffectOf(const Node& ball) {
    const Ref<Node> effect = ball.Find("BallEffect");
    return effect ? effect->Get<BallEffect>() : nullptr;
}

void Show(const Ref<ParticleSystem>& effect, bool shown) {
    if (effect) effect->Owner().SetActive(shown);
}

/// Another one like the first of the list, beside it.
Node& AddCopy(std::vector<Ref<Node>>& list) {
    // The list must already hold an entry to copy from. `first` refers to the node and not to its
    // slot in the list, so it stays good when emplace_back moves the storage.
    const Node& first = *list.front();
    Node& copy = World::Copy(first, first.Parent().Get());
    copy.SetPosition(first.Position());
    copy.SetRotation(Unturned);
    list.emplace_back(&copy);
    return copy;
}

}  // namespace

void Ball::Init(BattingController& controller) {
    m_Controller = &controller;
    m_PitchingBall = Owner().Find("PitchingBall");
    m_PitchingBall->SetActive(false);
    m_Ball = m_PitchingBall->Find("RotateBall");
    m_BallSize = m_Ball->LocalScale();
    m_ShadowTrans = Owner().Find("SimpleShadow");
    m_DefaultShadowSize = m_ShadowTrans->LocalScale();
    m_ShadowBaseY = m_ShadowTrans->Position().y;
    m_RigidBall = Owner().Find("RigidBall")->Get<game::RigidBall>();
    m_RigidBall->Init();
    m_Effect = EffectOf(*m_PitchingBall);
    m_Effect->Init();
    m_ForceVanishCount = 0;
    // A result without an entry, such as FOUL, leaves the bat without a spark. An empty map also
    // tells RainbowBall to do nothing.
    if (Resolution::isEnableBattingEffect()) {
        m_EffectDict = {{BattingResult::SINGLE_HIT, LoadSpark("1")},
                        {BattingResult::TWOBASE_HIT, LoadSpark("2")},
                        {BattingResult::THREEBASE_HIT, LoadSpark("3")},
                        {BattingResult::HOMERUN, LoadSpark("4")},
                        {BattingResult::SP_HOMERUN, LoadSpark("4")}};
    }
    for (const auto& ball : m_FakeBall) {
        ball->SetActive(false);
        if (const auto effect = EffectOf(*ball)) effect->Init();
    }
    for (const auto& shadow : m_FakeShadow) shadow->SetActive(false);
}

void Ball::CacheBattingEffect() {
    for (const auto& [result, spark] : m_EffectDict) {
        if (spark) Spark(spark, OutOfSight);
    }
}

void Ball::CachePoolObject() {
    m_RigidBall->CachePoolObject();
}

void Ball::RainbowBall() {
    if (m_EffectDict.empty()) return;
    // Both results now share one template and therefore one spark. Sparks are kept by template, so
    // one that CacheBattingEffect made earlier isn't reused; call this before the caching to have
    // the rainbow made in advance.
    m_EffectDict[BattingResult::HOMERUN] = m_EffectDict[BattingResult::SP_HOMERUN] =
        LoadSpark("rainbow");
    m_RigidBall->SetRainbowHomerun();
}

/// Each kind of spark is made once; becoming active starts it anew.
Node& Ball::Spark(const Ref<Node>& original, Vec3 position) {
    // A new template gets an empty entry here, and the reference lets the copy be stored straight
    // into it. Later hits of the kind move that same node, which cuts short a spark still playing.
    Ref<Node>& spark = m_Sparks[original];
    if (!spark) return *(spark = &World::Copy(*original, position, Unturned));
    spark->SetActive(false);
    spark->SetPosition(position);
    spark->SetActive(true);
    return *spark;
}

void Ball::OnFrame() {
    UpdateShadow();
}

void Ball::UpdateShadow() {
    if (!m_ShadowTrans) return;
    if (m_PitchingBall->ActiveInTree() && !m_ShadowTrans->Active()) m_ShadowTrans->SetActive(true);
    if (!m_ShadowTrans->Active()) return;
    const Vec3 ball = m_PitchingBall->Position();
    m_ShadowTrans->SetLocalPosition({ball.x, m_ShadowBaseY, ball.z});
    for (size_t i = 0; i < m_FakeBall.size() && i < m_FakeShadow.size(); ++i) {
        if (!m_FakeBall[i]->ActiveInTree()) continue;
        const Vec3 fake = m_FakeBall[i]->LocalPosition();
        m_FakeShadow[i]->SetActive(true);
        m_FakeShadow[i]->SetLocalPosition({fake.x, m_ShadowBaseY, fake.z});
    }
    // Heights up to 1 keep the normal size: at 0.4 the factor is 1, at 2.5 it is 2.5. While this
    // is on, it overrides the size that SetBallSize gave this shadow, but not the shadows of fake
    // balls.
    if (m_ShadowSizeUpdate) {
        m_ShadowTrans->SetLocalScale(m_DefaultShadowSize *
                                     std::max(m_PitchingBall->LocalPosition().y, 1.0f));
    }
}

void Ball::StartPitching(BallEffect::EffectType type, PitchType pitchType) {
    m_Effect->StartEffect(type, m_ForceVanishCount > 0);
    if (type == BallEffect::EffectType::FIRE) SoundCalls::RestartSE("19");
    SetBallSize(PitchedSize);
    if (const Ref<Material> material = BallMaterial()) {
        m_Ball->Get<Renderer>()->SetSharedMaterial(material);
    }
    m_PitchingBall->SetActive(true);
    m_ShadowTrans->SetActive(true);
    UpdateShadow();
    StartBallRotate(pitchType);
    // Must follow StartBallRotate, which switches the renderer on again. With a count of 2, this
    // pitch and the next are hidden and the third is seen.
    if (m_ForceVanishCount > 0) {
        --m_ForceVanishCount;
        VanishBall();
    }
}

void Ball::StartBallRotate(PitchType pitchType) {
    constexpr float Delay = 100;  // ms
    StopBallRotate();
    m_Ball->SetRotation(Unturned);
    m_Ball->Get<Renderer>()->SetEnabled(true);
    Vec3 spin = SpinOf(pitchType);
    const auto& pitcher = m_Controller->PitcherController;
    if (pitcher && pitcher->PitcherParam() &&
        pitcher->PitcherParam()->Type() == PitcherParam::PitcherType::LEFT_HAND) {
        spin.y = -spin.y;
    }
    // The callback stops the spin once more because two pitches started within the delay would
    // otherwise leave two endless tweens on the same node.
    App::SetTimeout(Bind(this,
                         [this, spin] {
                             StopBallRotate();
                             Tween::RotateTurns(m_Ball, spin,
                                                {.seconds = BattingController::OriginalTimeScale,
                                                 .easing = Easing::Linear,
                                                 .loop = Loop::Repeat});
                         }),
                    Delay);
}

// This only adds balls: asking for 2 while 4 are shown leaves 4 until RemoveBall. A negative count
// shows none. UpdateShadow switches the shadows on once their balls are active.
void Ball::ActiveFakeBall(int nCount, bool bFire) {
    for (size_t i = 0; i < static_cast<size_t>(std::max(nCount, 0)); ++i) {
        if (i >= m_FakeBall.size()) {
            Node& copy = AddCopy(m_FakeBall);
            // The first ball is active by now, and a copy that came out active too would be
            // skipped below without its effect being started.
            copy.SetActive(false);
            if (const auto effect = EffectOf(copy)) effect->Init();
        }
        if (i >= m_FakeShadow.size()) AddCopy(m_FakeShadow);
        const Node& ball = *m_FakeBall[i];
        if (ball.Active()) continue;
        m_FakeBall[i]->SetActive(true);
        if (const auto effect = EffectOf(ball)) {
            effect->StartEffect(bFire ? BallEffect::EffectType::FIRE : BallEffect::EffectType::NONE,
                                m_ForceVanishCount > 0);
        }
    }
}

void Ball::SetFakePosition(const std::vector<Vec3>& pos) {
    const Vec3 ball = m_PitchingBall->Position();
    for (size_t i = 0; i < pos.size() && i < m_FakeBall.size(); ++i) {
        m_FakeBall[i]->SetLocalPosition(pos[i] + ball);
    }
}

void Ball::SetPosition(Vec3 pos) {
    m_PitchingBall->SetLocalPosition(pos);
}

Vec3 Ball::GetPosition() const {
    return m_PitchingBall->LocalPosition();
}

void Ball::SetBallSize(float size) {
    // Scaling starts from the recorded sizes, so calls don't add up: 2 and then 1 ends at the
    // normal size.
    m_Ball->SetLocalScale(m_BallSize * size);
    m_ShadowTrans->SetLocalScale(m_DefaultShadowSize * size);
    for (const auto& fake : m_FakeBall) {
        fake->Find("RotateBall")->SetLocalScale(m_Ball->LocalScale());
    }
    for (const auto& shadow : m_FakeShadow) shadow->SetLocalScale(m_DefaultShadowSize * size);
}

// Hides just the renderer. The node stays active, so its position and shadow carry on.
void Ball::VanishBall() {
    m_Ball->Get<Renderer>()->SetEnabled(false);
}

void Ball::StopBallRotate() {
    Tween::Stop(m_Ball);
}

void Ball::StopBall() {
    SetBallSize(1);
    Tween::Stop(*this);
}

// The pitched ball is hidden but not moved. BatterController::FinishBattingEffect relies on that:
// it calls this first and Impact afterwards, which still reads the place of the hit.
void Ball::RemoveBall() {
    constexpr Vec3 BelowGround{0, -100, 0};
    m_Effect->StopEffect();
    m_PitchingBall->SetActive(false);
    m_ShadowTrans->SetActive(false);
    for (const auto& fake : m_FakeBall) {
        fake->SetActive(false);
        fake->SetLocalPosition(BelowGround);
        if (const auto effect = EffectOf(*fake)) effect->StopEffect();
    }
    for (const auto& shadow : m_FakeShadow) shadow->SetActive(false);
    Show(m_SparkleBallEffect, false);
    Show(m_RiseBallEffect, false);
}

void Ball::HideShadow() {
    m_ShadowTrans->SetActive(false);
}

void Ball::Impact(Vec3 force, BattingResult result) {
    const Vec3 position = m_PitchingBall->Position();
    const auto spark = m_EffectDict.find(result);
    if (spark != m_EffectDict.end() && spark->second) Spark(spark->second, position);
    m_RigidBall->Impact(force, position, result, BallMaterial());
}

Ref<Node> Ball::RigidBall() const {
    return m_RigidBall ? m_RigidBall->BallTransform() : nullptr;
}

void Ball::PickUpBall() {
    m_RigidBall->PickUpBall();
}

std::vector<Ref<Node>> Ball::GetRigidBalls() const {
    return m_RigidBall->GetRigidBalls();
}

bool Ball::IsLastBall(const Node& obj) const {
    return m_RigidBall->IsLastBall(obj);
}

void Ball::ResetLastBallId() {
    m_RigidBall->ResetLastBallID();
}

Ref<Material> Ball::BallMaterial() const {
    return m_Controller && m_Controller->IsUseBrixaBall ? m_BrixaBallMaterial : m_BallMaterial;
}

Vec3 Ball::GeneratePitchTypeRotation(Vec3 axis, float amount) {
    // Only the direction of the axis counts. The slider's {1, -2, 0} is 2.24 long, so an amount of
    // 3 makes it about {1.34, -2.68, 0}. A zero axis has no direction and must not be passed.
    return glm::normalize(axis) * amount;
}

}  // namespace game
