/*
 * Plays the show at the moment of contact, before the hit ball is launched. StartAnim puts the
 * ball at the impact point and picks a show by the result; a show is a chain of tweens and timers,
 * each starting the next, and ends in Finish, which hands control back to the batter. While a show
 * holds the moment, a squashed ball stands in for the real one and the batter's animation nearly
 * stops; both are undone together in DestroyDeformedBall. Init must come first, since the shows
 * use its controller unchecked.
 */
#include "game/batting/BattingEffect.h"

#include "engine/core/SceneFile.h"
#include "engine/data/Random.h"
#include "engine/graphics/MeshRenderer.h"
#include "engine/motion/Tween.h"
#include "game/app/App.h"
#include "game/app/Common.h"
#include "game/app/SceneType.h"
#include "game/app/SoundCalls.h"
#include "game/batting/Ball.h"
#include "game/batting/BatterController.h"
#include "game/batting/BatterModel.h"
#include "game/batting/PitcherController.h"
#include "game/play/BattingScenes.h"
#include "game/play/stadium/StadiumController.h"
#include "game/resources/PoolManager.h"

namespace game {

COMPONENT(BattingEffect)

namespace {

constexpr Vec3 OutOfSight(0, 0, -100);
// Also a mark: ReleaseSwing gives the old speed back only while the animator still has exactly
// this one.
constexpr float Held = 0.002f;  // speed of a batter whose bat stays on the ball

/// How much longer a show takes in game time, which a flight speeds up.
float T() {
    return BattingController::OriginalTimeScale;
}

}  // namespace

void BattingEffect::Init(BattingController& controller) {
    m_Controller = &controller;
    if (const Ref<Node> perfect = Owner().Find("PerfectEffect")) {
        m_PerfectEffect = perfect->Get<SpriteView>();
        perfect->SetActive(false);
    }
    // Stays null when batting effects are switched off, and Spark then does nothing.
    m_InpactEffectPrefab = Resolution::isEnableBattingEffect()
                               ? Template::Load(Common::PrefabPath(
                                     PrefabPathListEnum::BATTING_EFFECT, GameResolutionType::HIGH))
                               : nullptr;
    m_DeformedBallPrefab = Template::Load("Prefabs/BattingEffect/DeformedBall");
}

void BattingEffect::Cache() {
    if (m_InpactEffectPrefab && !m_ImpactEffect) {
        m_ImpactEffect = &World::Copy(*m_InpactEffectPrefab, OutOfSight, Quat(1, 0, 0, 0));
    }
    CreateDeformedBall(OutOfSight);
}

void BattingEffect::OnFrame() {
    if (!m_Controller) return;
    const auto& batter = m_Controller->BatterController;
    if (!batter || !batter->Owner().ActiveInTree()) return;
    // The flag is passed on and cleared at once, so a request from SwingAgain holds for a single
    // frame and triggers one swing. While the batter is inactive the method returns earlier and
    // the request waits.
    if (const auto animator = batter->AttachedAnimator()) animator->SetBool("SpSwing", m_SpSwing);
    m_SpSwing = false;
    if (!m_IsTraceBall) return;
    if (const Ref<Node> ball = m_Controller->Ball->RigidBall()) {
        m_Controller->MainCamera->Owner().LookAt(ball->Position());
    }
}

// At contact

void BattingEffect::StartAnim() {
    DestroyDeformedBall();
    Ball& ball = *m_Controller->Ball;
    // ImpactPos is relative to the game layer, hence the sum.
    ball.SetPosition(m_Controller->PitcherController->ImpactPos + m_Controller->GameLayerPos() +
                     Vec3(0, 0, 0.001f));
    // In skip mode the ball is still placed, but no show delays the result.
    if (m_Controller->IsAnySkipMode()) return Finish(500);
    ball.StopBallRotate();
    switch (m_Controller->BattingResultDetail) {
        case BattingResult::SP_HOMERUN:
            return ShowSpecialHomerun();
        case BattingResult::HOMERUN:
            return HomerunAnim();
        default:
            return Finish(500);
    }
}

void BattingEffect::ShowSpecialHomerun() {
    enum Show { FireworksAndSwings, FlashAndCloseUp, Shot };
    if (World::ActiveScene() == "Tutorial") return HomerunAnim();
    int show = FireworksAndSwings;
    // The remainder picks the show: a draw of 50 gives 2, the plain shot. In the scene excluded
    // here the value stays 0, fireworks and swings.
    if (!BattingScenes::Is({SceneType::YAKYUBAN_BATTING})) show = Random::Range(0, 100) % 3;
    if (show == Shot) return HomerunAnim();
    if (show == FlashAndCloseUp) {
        SetPerfectEffect();
        CloseUp();
    } else {
        Fireworks();
        ContinuousSwing();
    }
}

void BattingEffect::StopAnim() {
    if (m_Controller && m_Controller->MainCamera) Tween::Stop(m_Controller->MainCamera);
    Tween::Stop(*this);
    m_SpSwing = false;
    // Hidden by hand, because the fade that would do it on completion may just have been stopped.
    if (m_PerfectEffect) m_PerfectEffect->Owner().SetActive(false);
    DestroyDeformedBall();
    m_IsTraceBall = false;
}

void BattingEffect::Finish(float delay) {
    m_Controller->BatterController->OnFinishBattingEffect(delay);
}

void BattingEffect::Later(float milliseconds, std::function<void()> action) {
    App::SetTimeout(Bind(this, std::move(action)), milliseconds);
}

// Factor for x offsets and turning angles, which mirrors a show for left-handers.
float BattingEffect::Side() const {
    return m_Controller->BatterController->IsRightHand() ? 1 : -1;
}

Vec3 BattingEffect::BallPosition() const {
    return m_Controller->Ball->GetPosition();
}

void BattingEffect::Look(Vec3 fromBall) {
    Node& camera = m_Controller->MainCamera->Owner();
    camera.SetPosition(BallPosition() + fromBall);
    camera.LookAt(BallPosition());
}

void BattingEffect::Spark() {
    if (!m_InpactEffectPrefab) return;
    if (!m_ImpactEffect) Cache();
    m_ImpactEffect->SetActive(false);  // starts it anew
    m_ImpactEffect->SetPosition(BallPosition());
    m_ImpactEffect->SetActive(true);
}

void BattingEffect::HoldSwing() {
    const auto batter = m_Controller->BatterController->AttachedAnimator();
    // A second hold would save the slowed speed as the normal one, and the release could never
    // bring the real one back.
    if (!batter || m_HeldSpeed > 0) return;
    // The frames pass the ball, on a slow phone by half a swing.
    if (batter->Play("Swing")) {
        const float seconds = m_Controller->BatterController->BatterModel()->SwingTime() / 1000;
        batter->Advance(0);  // enters it
        // Sets the pose by time instead of trusting the frame that happened to be drawn. A
        // SwingTime of 200 ms at speed 1.5 advances by 0.3. It has to happen before the speed is
        // lowered below.
        batter->Advance(seconds * batter->speed);
    }
    m_HeldSpeed = batter->speed;
    batter->speed = Held;
}

void BattingEffect::ReleaseSwing() {
    const auto batter = m_Controller ? m_Controller->BatterController->AttachedAnimator() : nullptr;
    // Whoever has set another speed meanwhile knows better.
    if (batter && m_HeldSpeed > 0 && batter->speed == Held) batter->speed = m_HeldSpeed;
    // Cleared even if the speed wasn't restored, or the next HoldSwing would refuse to hold.
    m_HeldSpeed = 0;
}

// The shows

void BattingEffect::HomerunAnim() {
    CreateDeformedBall(BallPosition());
    // Must follow CreateDeformedBall, which removes the former ball and thereby releases any held
    // swing.
    HoldSwing();
    Look({Side(), 0.2f, Random::Value() > 0.5f ? 1 : -1});
    SoundCalls::RestartSE("13");
    SoundCalls::RestartSE("18");
    const auto launch = [this] {
        DestroyDeformedBall();
        Finish(1500);
        // The camera follows the ball for the second between these two timers. Launch itself comes
        // 600 ms after contact: 500 of shaking and 100 of rest, before scaling.
        Later(500 * T(), [this] { m_IsTraceBall = true; });
        Later(1500 * T(), [this] { m_IsTraceBall = false; });
    };
    Tween::Shake(m_Controller->MainCamera, {0.05f, 0.05f, 0},
                 {.seconds = 0.5f * T(),
                  .onComplete = Bind(this, [this, launch] { Later(100 * T(), launch); })});
}

void BattingEffect::ContinuousSwing() {
    constexpr float D = 1.5f;    // of the camera from the ball
    constexpr float Wait = 140;  // ms between the spark and the next swing
    const float side = Side();
    const auto& model = m_Controller->BatterController->BatterModel();
    const float swing = model->SwingTime() + 100 / model->Animator()->speed;
    const auto hit = [this] {
        Spark();
        SoundCalls::RestartSE("4");
    };
    Look({-D * side, 0.8f * D, 0.5f * D});
    hit();
    // With a swing of 300 ms, swings start at 140, 580 and 1020, sparks follow at 440 and 880, and
    // the close-up comes at 1320 in place of a third spark.
    float at = Wait;
    for (const Vec3 place : {Vec3(0, D, 0.8f * D), Vec3(0, 0, D), Vec3(D * side, 0.8f * D, D)}) {
        Later(at, [this, place] { SwingAgain(place); });
        at += swing;
        // Only the third place has an x other than 0; new places must keep to that, or the
        // close-up starts more than once.
        const bool isLast = place.x != 0;
        Later(at, isLast ? std::function<void()>([this] { CloseUp(); }) : hit);
        at += Wait;
    }
}

void BattingEffect::SwingAgain(Vec3 fromBall) {
    Look(fromBall);
    m_SpSwing = true;
}

void BattingEffect::SetPerfectEffect() {
    if (!m_PerfectEffect) return;
    m_PerfectEffect->SetColour(Colour::White);
    m_PerfectEffect->Owner().SetActive(true);
    // Runs on this component like the tweens of CloseUp, so one Stop in StopAnim covers both.
    Tween::Value(*this, 0, 1, [this](float part) { m_PerfectEffect->SetAlpha(1 - part); },
                 {.seconds = 0.4f * T(),
                  .easing = Easing::Linear,
                  .onComplete = Bind(this, [this] { m_PerfectEffect->Owner().SetActive(false); })});
}

void BattingEffect::CloseUp() {
    const Vec3 ball = BallPosition();
    CreateDeformedBall(ball);
    HoldSwing();
    Look({1.5f * Side(), 1.2f, 1.5f});
    Spark();
    SoundCalls::RestartSE("18");
    const Vec3 origin = m_Controller->MainCamera->Owner().Position();
    const Vec3 ahead = glm::normalize(ball - origin);
    Tween::Value(*this, 0, 0.1f,
                 [this, origin, ahead](float value) {
                     // The value ends at 0.1, so the camera moves 1 unit in all, from about 2.44
                     // to 1.44 units from the ball.
                     m_Controller->MainCamera->Owner().SetPosition(origin + ahead * value * 10.0f);
                 },
                 {.seconds = 0.5f * T(),
                  .easing = Easing::QuintOut,
                  .onComplete = Bind(this, [this, ball] { Orbit(ball); })});
}

void BattingEffect::Orbit(Vec3 ball) {
    constexpr float Angle = 135;  // degrees
    SoundCalls::RestartSE("17");
    const auto turn = [this, ball, before = 0.0f](float value) mutable {
        // The tween gives the total angle but TurnAround takes a step: values of 30 and then 70
        // turn by 30 and 40.
        m_Controller->MainCamera->Owner().TurnAround(ball, {0, 1, -0.5f}, value - before);
        before = value;
    };
    const auto launch = [this] {
        DestroyDeformedBall();
        Finish(500);
    };
    // Half a second of turning and one of standing still precede the launch, both scaled by T().
    Tween::Value(*this, 0, Angle * Side(), turn,
                 {.seconds = 0.5f * T(),
                  .easing = Easing::QuadInOut,
                  .onComplete = Bind(this, [this, launch] { Later(1000 * T(), launch); })});
}

void BattingEffect::Fireworks() {
    constexpr int Seconds = 5;
    if (m_Controller->StadiumController) {
        m_Controller->StadiumController->SetOffFireWorksInTimeRange(Seconds);
    }
}

// The squashed ball

void BattingEffect::CreateDeformedBall(Vec3 position) {
    DestroyDeformedBall();
    // Without the prefab the real ball stays visible, as VanishBall isn't reached.
    if (!m_DeformedBallPrefab) return;
    m_DeformedBall =
        &PoolManager::SpawnOrCopy(m_DeformedBallPrefab, position, FromEuler({0, 180, 0}));
    // Gives the squashed ball the look of the ball in play, so that the swap doesn't show.
    if (const auto material = m_Controller->Ball->BallMaterial()) {
        m_DeformedBall->GetBelow<MeshRenderer>()->SetSharedMaterial(material);
    }
    m_Controller->Ball->VanishBall();
}

void BattingEffect::DestroyDeformedBall() {
    // Comes first and without a condition, so the bat is let go even when there is no squashed
    // ball.
    ReleaseSwing();
    if (m_DeformedBall) PoolManager::Remove(*m_DeformedBall);
    m_DeformedBall = nullptr;
}

}  // namespace game
