/*
 * Connects a batting scene with the actors that play an at-bat. A load finds the actors, waits for
 * the stadium if there is one, hands batter and pitcher their parameters and, as a rule, ends by
 * putting the director into the Ready state. From then on control comes back through the hooks,
 * which draw the speed of a pitch, pass the scene's wishes on to pitcher and ball, and turn events
 * into the scene's callbacks. Speeds, wishes and callbacks are plain state and may be set before a
 * load; whatever touches an actor needs the load first.
 */
#include "game/batting/BattingManager.h"

#include <algorithm>
#include <cmath>

#include "engine/core/SceneFile.h"
#include "engine/data/Random.h"
#include "engine/motion/Tween.h"
#include "game/app/App.h"
#include "game/batting/Ball.h"
#include "game/batting/BatterController.h"
#include "game/batting/BattingDirector.h"
#include "game/batting/PitcherBattingMachine.h"
#include "game/batting/PitcherController.h"
#include "game/batting/PitcherModelBase.h"
#include "game/batting/SubCamera.h"
#include "game/play/ball/PitchingUtil.h"
#include "game/play/players/BatterParam.h"
#include "game/play/stadium/BackScreen.h"
#include "game/play/stadium/GlobeController.h"
#include "game/play/stadium/LightController.h"
#include "game/play/stadium/StadiumController.h"
#include "game/play/stadium/StadiumDataModel.h"
#include "game/resources/PoolManager.h"
#include "game/ui/effects/RBFlashEffect.h"

namespace game {

COMPONENT(BattingManager)

// Loading

void BattingManager::FindActors() {
    // Each load sets these again, so SetHomerunEffect and SetHomerunReplay have an effect only
    // when called after it.
    WithoutHomerunEffect = IsSkipModeSituation = m_HttpSemaphore = true;
    m_GameLayerTrans = World::Find("/GameLayer");
    FindCameras();
    Ball = Actor<game::Ball>("Ball");
    Ball->Init(*this);
    // Machines also pitch where there is no stadium.
    if (const auto stadium = World::Find("/GameLayer/StadiumController")) {
        StadiumController = stadium->Get<game::StadiumController>();
    }
    PitcherController = m_PitcherController;
    BatterController = m_BatterController;
}

void BattingManager::FindCameras() {
    MainCamera = Actor<Camera>("MainCamera");
    // The pose the scene gave the camera is kept as its initial one. SetInitMainCameraRotate
    // replaces the rotation, but a later load would read it from the scene again.
    m_MainCameraPos = MainCamera->Owner().Position();
    m_MainCameraRotate = MainCamera->Owner().Rotation();
    SubCamera = Actor<game::SubCamera>("SubCamera");
    SubCamera->Init();
}

// The part of loading that needs no stadium. The callback is only stored here; it runs once the
// parameters are set.
void BattingManager::Prepare(game::GlobeId globe, LoadedCallback loaded) {
    FindActors();
    LightController = Actor<game::LightController>("LightController");
    LightController->Init();
    m_BackGroundSpherePref = Template::Load("Prefabs/BackGroundSphere");
    GlobeId = globe;
    globeController = Actor<GlobeController>("GlobeController");
    globeController->ShowGlobe(globe);
    BatterController->Init(*this);
    PitcherController->Init(this);
    m_LoadedCallback = std::move(loaded);
}

// Without a stadium controller `then` runs before this returns, otherwise it is handed to the
// controller's Init. A null stadium doesn't mean none: the shared model is used in its place.
void BattingManager::LoadStadium(const std::shared_ptr<StadiumDataModel>& stadium,
                                 std::function<void()> then) {
    if (!StadiumController) return then();
    const StadiumDataModel& model = stadium ? *stadium : StadiumDataModel::Shared();
    StadiumController->Init(model.CurrentStadium, model.StadiumDict, std::move(then));
}

bool BattingManager::Load(std::shared_ptr<BatterParam> batter,
                          std::shared_ptr<PitcherParam> pitcher,
                          std::shared_ptr<StadiumDataModel> stadium, game::GlobeId globe,
                          LoadedCallback loaded) {
    Prepare(globe, std::move(loaded));
    LoadStadium(stadium, Bind(this, [this, batter, pitcher] {
                    BatterController->SetParam(batter);
                    PitcherController->SetParam(pitcher);
                    HearStartOfPitching();
                    FinishLoad();
                }));
    return true;
}

bool BattingManager::Load(std::shared_ptr<BatterParam> batter, EBATTINGMACHINE_TYPE machine,
                          std::shared_ptr<StadiumDataModel> stadium, game::GlobeId globe,
                          LoadedCallback loaded) {
    Prepare(globe, std::move(loaded));
    const auto begin = Bind(this, [this, batter, machine] {
        BatterController->SetParam(batter);
        // The pitch types are read only now, so those added while the stadium was loading still
        // count.
        PitcherController->SetParam(machine, PitchTypes());
        HearStartOfPitching();
        FinishLoad();
    });
    // The null check has to be here, as LoadStadium would take the shared model instead.
    stadium ? LoadStadium(stadium, begin) : begin();  // a cage has none
    return true;
}

bool BattingManager::LoadEventMiracle(std::shared_ptr<BatterParam> batter,
                                      std::shared_ptr<PitcherParam> pitcher,
                                      std::shared_ptr<StadiumDataModel> stadium,
                                      game::GlobeId globe, LoadedCallback loaded, bool isRainbow) {
    // Load has found the ball by the time it returns, even if the stadium is still on its way, so
    // the ball can be changed at once.
    Load(std::move(batter), std::move(pitcher), std::move(stadium), globe, std::move(loaded));
    if (isRainbow) Ball->RainbowBall();
    return true;
}

bool BattingManager::LoadYakyuban(std::shared_ptr<BatterParam> batter,
                                  std::shared_ptr<PitcherParam> pitcher,
                                  std::shared_ptr<StadiumDataModel> stadium, game::GlobeId globe,
                                  bool shouldPrepareBatting, LoadedCallback loaded) {
    Prepare(globe, std::move(loaded));
    LoadStadium(stadium, Bind(this, [this, batter, pitcher, shouldPrepareBatting] {
                    BatterController->SetParam(batter);
                    PitcherController->SetParam(pitcher, PitchTypes());
                    HearStartOfPitching();
                    // Without the preparation only the callback runs: the back screen, the
                    // materials, the caches and the change to Ready are left out.
                    if (shouldPrepareBatting) {
                        FinishLoad();
                    } else if (m_LoadedCallback) {
                        m_LoadedCallback();
                    }
                }));
    return true;
}

bool BattingManager::LoadSugorokuBonno(std::shared_ptr<BatterParam> batter, LoadedCallback loaded,
                                       const Ref<PitcherModelBase>& machine) {
    FindActors();
    BatterController->Init(*this);
    // This load goes without Prepare, and so without the pitcher's Init. What the pitcher needs is
    // set by hand: its controller, the events of the machine's model, and the mark that nothing
    // has been pitched yet.
    PitcherController->BattingController = this;
    const auto pitcher = PitcherController.Get();
    machine->SetStepInEventCallback(Bind(pitcher, &game::PitcherController::OnStepInEvent));
    machine->SetReleaseCallback(Bind(pitcher, &game::PitcherController::OnReleaseBall));
    PitcherController->IsPitched = false;
    BatterController->SetParam(batter);
    PitcherController->SetParam(PitchTypes(), machine);
    HearStartOfPitching();
    m_LoadedCallback = std::move(loaded);
    FinishLoad();
    return true;
}

std::vector<PitchType> BattingManager::PitchTypes() const {
    std::vector<PitchType> types;
    // The cast goes by number, so both enums must give the same type the same value.
    for (const EPITCHTYPE type : m_listPitchType) types.push_back(static_cast<PitchType>(type));
    return types;
}

void BattingManager::HearStartOfPitching() {
    PitcherController->SetStartPitchingCallback(Bind(this, &BattingManager::OnReadyPitching));
}

void BattingManager::FinishLoad() {
    constexpr float MaterialDelay = 0.3f;
    // The scene is told first, so it can still make its settings before the state changes to Ready
    // below.
    if (m_LoadedCallback) m_LoadedCallback();
    if (const Ref<Node> node = m_GameLayerTrans->Find("BackScreen"); node && StadiumController) {
        node->Get<BackScreen>()->SetTransform(StadiumController->GetBackScreenInfo());
        node->SetActive(true);
    }
    if (StadiumController) {
        Tween::Wait(*this,
                    {.seconds = MaterialDelay, .onComplete = Bind(this, [this] {
                                                   StadiumController->SwitchMaterialsToNormal();
                                               })});
    }
    // The effects are made before the game becomes Ready, so that the first hit doesn't have to
    // wait for them.
    Ball->CacheBattingEffect();
    Ball->CachePoolObject();
    BatterController->CacheBattingEffect();
    BattingDirector::I()->ForceChangeState(BattingState::Ready);
}

// The next pitch

void BattingManager::SetBallSpeed(int min, int max) {
    m_nMinBallSpeed = min;
    m_nMaxBallSpeed = max;
}

int BattingManager::DrawSpeed(int from, int to) {
    // Modes for slow balls name the higher speed first.
    const auto [low, high] = std::minmax(from, to);
    // The + 1 is there so that the higher speed can come up too. The result never falls below
    // SlowestBall, even if the scene asks for less, and is kept for the flash and the release
    // callback.
    m_nCurBallSpeed = std::max(Random::Range(low, high + 1), PitchingUtil::SlowestBall);
    return m_nCurBallSpeed;
}

int BattingManager::GetBallSpeed() {
    // The speed must be drawn before the wishes are passed on, because the length of a flash
    // depends on it.
    DrawSpeed(m_nMinBallSpeed, m_nMaxBallSpeed);
    SetSpecialBall();
    return m_nCurBallSpeed;
}

int BattingManager::GetChangeUpBallSpeed() {
    constexpr int MostPercent = 20;  // of the way from the lowest to the highest speed
    const int percent = Random::Range(0, MostPercent + 1);
    // With speeds from 100 to 120 and 20 percent the upper end is 100 + 20 * 20 / 100 = 104, so
    // the pitch gets 100 to 104 km/h. The division drops fractions: at 4 percent only 100 is left.
    DrawSpeed(m_nMinBallSpeed,
              m_nMinBallSpeed + (m_nMaxBallSpeed - m_nMinBallSpeed) * percent / 100);
    SetSpecialBall();
    return m_nCurBallSpeed;
}

int BattingManager::GetSpecialBallSpeed() {
    // What a scene wished for this pitch must not spoil the next one.
    ClearSpecialBall();
    SetSpecialBall();
    return DrawSpeed(m_nMinBallSpeed, m_nMaxBallSpeed);
}

void BattingManager::SetSpecialBall() {
    // The flags are written even when they are false, which takes back those of the pitch before.
    // Clearing the wishes at the end makes each hold for one pitch only.
    PitcherController->IsFireBall = m_bHiSpeedBall;
    PitcherController->m_IsFakeBall = m_bFakeBall;
    PitcherController->m_IsMeteorBall = m_bMeteorBall;
    PitcherController->m_IsRisingBall = m_bRisingBall;
    Ball->SetVanishCount(m_bHideBall ? 1 : 0);
    if (m_bFlashBall) ShowFlash();
    ClearSpecialBall();
}

void BattingManager::ClearSpecialBall() {
    m_bFlashBall = m_bHiSpeedBall = m_bHideBall = m_bFakeBall = m_bMeteorBall = m_bRisingBall =
        false;
}

void BattingManager::ShowFlash() {
    const auto& pools = PoolManager::I();
    const Ref<Node> flash = pools ? pools->Spawn("Flash", Vec3(0), Quat(1, 0, 0, 0)) : nullptr;
    if (!flash) return;
    flash->SetActive(true);
    // The flash lasts 60 percent of the ball's flight, half of that for fading in. If the ball
    // takes 0.5 s, that is 0.3 s in all and 0.15 s for the fade.
    const float seconds = GetSpeedToTime(m_nCurBallSpeed) * 0.6f;
    const float fadeIn = seconds * 0.5f;
    flash->Get<RBFlashEffect>()->Play(m_UIRoot, fadeIn, seconds - fadeIn, 0.9f);
    flash->SetLocalPosition(Vec3(0));
}

// The game

void BattingManager::SetStopPitching(bool stop) {
    m_bStopPitching = stop;
    BattingDirector::I()->SetAllowPitching(!stop);
}

void BattingManager::PitchingRestart() {
    // The batter is back in play before the pitcher is allowed to throw again.
    BatterController->ChangeState(BattingState::Playing);
    SetStopPitching(false);
}

void BattingManager::SetPause(bool pause) {
    m_bPause = pause;
    UpdateTimeScale();
}

void BattingManager::SetTimeScale(float scale) {
    m_fTimeScale = scale;
    // During a pause the scale is only stored; UpdateTimeScale applies it when the pause ends.
    if (m_bPause) return;
    UpdateTimeScale();
    const auto animator = BatterController->AttachedAnimator();
    // Makes up for the changed time, so the batter moves at his usual pace: at a scale of 0.5 the
    // animator runs at 2. A scale of 0 is left out, as it can't be divided by.
    if (animator && scale > 0) animator->speed = 1 / scale;
}

void BattingManager::UpdateTimeScale() {
    Time::SetScale(m_bPause ? 0 : m_fTimeScale * OriginalTimeScale);
}

void BattingManager::SetHomerunReplay(bool replay) {
    constexpr float FastForward = 4;
    IsSkipModeSituation = !replay;
    // Sets the engine's scale directly and leaves m_fTimeScale alone, so the next UpdateTimeScale
    // brings back the scene's own speed. A pause is not broken.
    if (!m_bPause && GetCurrentStateNo() == BattingState::Flying) Time::SetScale(FastForward);
}

void BattingManager::SetRigidBallVelocity(Vec3 velocity) {
    BatterController->SetBallForce(velocity);
}

void BattingManager::SetInitMainCameraRotate(Quat rotation) {
    if (m_PlayMode != PLAY_MODE::pitching) m_MainCameraRotate = rotation;
}

void BattingManager::EnableRandomHanabi(bool enable) {
    constexpr auto Name = "UpdateRandomHanabi";
    // Stopping first keeps a second call from running two routines side by side. The routine uses
    // the stadium controller unchecked, hence the test before it starts.
    StopRoutines(Name);
    if (enable && StadiumController) StartRoutine(UpdateRandomHanabi(), Name);
}

Routine BattingManager::UpdateRandomHanabi() {
    while (true) {
        co_await Seconds(Random::Range(0.5f, 3.0f));
        StadiumController->SetOffFireWorks(Random::Range(1, 3));
    }
}

float BattingManager::GetSpeedToTime(int speed) const {
    return PitchingUtil::Speed2Time(static_cast<float>(speed));
}

float BattingManager::GetResultBallPosZ() const {
    return BatterController->ResultBallPosZ();
}

EBATTING_RESULT_DIRECTION BattingManager::AdjustTargetBattingDirection(
    float zPos, bool isRightBatter, const std::array<bool, 3>& targetEnabled) {
    using enum EBATTING_RESULT_DIRECTION;
    const float distance = std::abs(zPos);
    if (!(distance < 3)) return CENTER;  // also when it is no number
    // A positive offset means left for a right-handed batter and right for a left-handed one; a
    // negative offset is the other way round.
    const auto side = (zPos >= 0) == isRightBatter ? LEFT : RIGHT;
    const auto [left, center, right] = targetEnabled;
    const bool isSideOpen = side == LEFT ? left : right;
    if (distance > 1.4f) return side;
    // Far off, the side wins unless it is closed and the centre is open. A right-handed batter at
    // -0.8 aims right, but at the centre if only the right target is missing.
    if (distance > 0.65f) return !isSideOpen && center ? CENTER : side;
    if (center) return CENTER;
    // Here the centre is closed. It is still the answer when the side is closed as well, so the
    // result may name a target that isn't enabled.
    if (distance > 0.1f) return isSideOpen ? side : CENTER;
    // Almost exact timing favours no side: if just one outer target is open it is taken, whatever
    // the sign of the offset.
    if (left == right) return CENTER;
    return left ? LEFT : RIGHT;
}

// Hooks

void BattingManager::OnReadyPitching() {
    if (m_BeginPitchingCallback) m_BeginPitchingCallback();
}

void BattingManager::OnPreStartPitcherPitching() {
    if (m_PreBallReleaseCallback) m_PreBallReleaseCallback();
}

void BattingManager::OnStartPitcherPitching() {
    if (!m_BallReleaseCallback) return;
    m_BallReleaseCallback(m_nCurBallSpeed,
                          static_cast<EPITCHTYPE>(PitcherController->GetPitchType()));
}

void BattingManager::OnCalledStrike() {
    BattingController::OnCalledStrike();
    if (!m_BattinResultCallback) return;
    // A strike has no direction, so the centre and the true are fixed values and say nothing about
    // the batter.
    m_BattinResultCallback(EBATTING_RESULT::STRIKE, EBATTING_RESULT_DIRECTION::CENTER, true);
}

void BattingManager::PostBattingResult(BattingResult result, BattedBallDirection direction) {
    if (!m_BattinResultCallback) return;
    // Result and direction are cast by number, so the values of the enums on both sides must stay
    // in step.
    m_BattinResultCallback(static_cast<EBATTING_RESULT>(result),
                           static_cast<EBATTING_RESULT_DIRECTION>(direction),
                           BatterController->IsRightHand());
}

void BattingManager::DoBattingResultAction() {
    if (m_HomerunEffectCallback) m_HomerunEffectCallback();
}

}  // namespace game
