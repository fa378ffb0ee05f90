/*
 * Carries the batting controller through the steps of an at-bat. Ready leads to StepIn, Pause to
 * Playing and Playing to Idle, while Flying, SkipFlying and Finish request no change of state
 * themselves. Flying touches the most shared state: time scale, cameras, the two figures and the
 * fences are changed in its OnEnter and put back in its OnExit, so the two must be kept in step.
 * The owner's BattingResultDetail has to be settled before Flying is entered, since its camera,
 * sounds, timing and fences go by it.
 */
#include "game/batting/BattingStates.h"

#include "engine/data/Random.h"
#include "game/app/EnumRandom.h"
#include "game/app/SceneType.h"
#include "game/app/SoundCalls.h"
#include "game/batting/Ball.h"
#include "game/batting/BatterController.h"
#include "game/batting/PitcherController.h"
#include "game/batting/SubCamera.h"
#include "game/play/BattingScenes.h"
#include "game/play/GuiTop.h"
#include "game/play/HomerunEffectText.h"
#include "game/play/PlayLater.h"
#include "game/play/stadium/StadiumController.h"

namespace game {

COMPONENT(Batting_Ready)
COMPONENT(Batting_Playing)
COMPONENT(Batting_Pause)
COMPONENT(Batting_Flying)
COMPONENT(Batting_SkipFlying)
COMPONENT(Batting_Finish)

void Batting_Ready::OnEnter() {
    RequestChangeState(BattingState::StepIn);
    SendSignal();
}

void Batting_Playing::OnEnter() {
    // Clears the result of the pitch before, so that nothing takes an old hit for a new one.
    mOwner->BattingResultDetail = BattingResult::UNDECIDED;
    mOwner->InitCamera();
    SendSignal();
    RequestChangeState(BattingState::Idle);
}

// Pause

void Batting_Pause::OnEnter() {
    constexpr float Interval = 500;  // ms
    Debug::Log("Game_Pause.OnEnter()");
    mOwner->InitCamera();
    // The step goes on only through OnFinished. The interval is 0 in the home run event and 500 ms
    // elsewhere.
    mOwner->StartPauseAction(Bind(this, &Batting_Pause::OnFinished),
                             BattingScenes::Is({SceneType::EventHomerun}) ? 0 : Interval);
}

void Batting_Pause::OnFinished() {
    Debug::Log("BattingController.GameState.PLAYIN");
    // The callback comes later, when the owner may be gone.
    if (!mOwner) return;
    mOwner->UnsetOnFinishedAllPauseActionCallback();
    RequestChangeState(BattingState::Playing);
    SendSignal();
}

void Batting_Pause::OnExit() {
    Debug::Log("Game_Pause.OnExit()");
    // The pitcher follows half a second after this state is left, when the batting controller is
    // already in its next step.
    App::SetTimeout(
        Bind(this, [this] { mOwner->PitcherController->ChangeState(BattingState::Idle); }), 500);
}

// Flying

void Batting_Flying::OnEnter() {
    constexpr float FlightSpeed = 2;
    Debug::Log("Batting_Flying.OnEnter()");
    Debug::Log("Owner.Result = {}", ToText(mOwner->BattingResultDetail));
    BattingController::OriginalTimeScale = FlightSpeed;  // the camera's zoom goes by it
    AimSubCamera();
    ShowActors(false);
    if (const auto& gui = GuiTop::I()) gui->OnStartFlying();
    // Multiplied rather than set, so that a scale already in force survives: 1 becomes 2 here, and
    // OnExit divides by the same factor to get 1 again.
    Time::SetScale(Time::Scale() * FlightSpeed);
    mOwner->MainCamera->SetEnabled(false);
    PlaySounds();
    ShowResult();
    if (!mOwner->IsAnySkipMode()) mOwner->SkipShowTiming();
    SetFencesActive(false);
    mOwner->BatterController->SetAnimState(BatterController::BatterState::IDLE);
    SendSignal();
}

void Batting_Flying::AimSubCamera() {
    const auto result = mOwner->BattingResultDetail;
    const bool isHomerun = BattingController::IsHomerun(result);
    SubCamera& camera = *mOwner->SubCamera;
    const Ref<Node> ball = mOwner->Ball->RigidBall();
    camera.IsHomeRun = isHomerun;
    // Home runs get no zoom here. Other hits get it on an even draw: 42 turns it on, 43 doesn't,
    // and the branches below may still turn it off.
    camera.IsZoomInOut = !isHomerun && Random::Range(0, 100) % 2 == 0;
    if (result == BattingResult::FOUL) {
        camera.IsZoomInOut = false;
        camera.Type = SubCamera::CameraType::NORMAL;
    } else if (ball && !isHomerun && BattingScenes::Is({SceneType::YAKYUBAN_BATTING})) {
        // This placement needs the ball itself; without one the random placement below is used.
        camera.SetCameraPosition_Yakyuban(*ball);
        camera.IsZoomInOut = false;
        camera.Type = SubCamera::CameraType::NORMAL;
    } else {
        camera.SetCameraPosition(EnumRandom::RandomEnumValue<SubCamera::SubCameraPos>());
        camera.Type = EnumRandom::RandomEnumValue<SubCamera::CameraType>();
    }
    camera.SetTarget(ball);
    camera.Camera()->SetEnabled(true);
}

void Batting_Flying::ShowActors(bool shown) {
    mOwner->BatterController->Owner().SetActive(shown);
    mOwner->PitcherController->Owner().SetActive(shown);
}

void Batting_Flying::PlaySounds() {
    const auto result = mOwner->BattingResultDetail;
    if (BattingController::IsHomerun(result)) {
        SoundCalls::PlaySE("49", 1);
    } else if (result <= BattingResult::SINGLE_HIT) {
        // Relies on the order of BattingResult: home runs are already dealt with, so each other
        // value up to SINGLE_HIT gets this sound. Later values that aren't a foul stay silent.
        SoundCalls::PlaySE("36", 1);
    } else if (result == BattingResult::FOUL) {
        PlayLater(*mOwner, "36", 600);
        PlayLater(*mOwner, "SportsWhistle", 1000);
    }
}

// Two waits of 1500 ms, the second started by the first, bring the result after 3000 ms. A home
// run ends through its text instead.
void Batting_Flying::ShowResult() {
    constexpr float Step = 1500;  // ms
    if (BattingController::IsHomerun(mOwner->BattingResultDetail)) return ShowHomerun();
    // The lambda carries its own reference to the owner, so it doesn't need this state object when
    // it runs.
    const auto finish = Bind(mOwner.Get(), [owner = mOwner] { owner->DoBattingResultAction(); });
    App::SetTimeout([finish] { App::SetTimeout(finish, Step); }, Step);
}

void Batting_Flying::ShowHomerun() {
    constexpr float TextDelay = 3;  // seconds: the ball comes down
    PlayLater(*mOwner, "Rocket", 3100);
    // Stays true until finish has run, so DoBattingResultAction still finds it set.
    mOwner->PlayingHomerunAnim = true;
    const auto finish = Bind(mOwner.Get(), [owner = mOwner] {
        owner->DoBattingResultAction();
        owner->PlayingHomerunAnim = false;
    });
    const auto& gui = GuiTop::I();
    if (gui && gui->HomerunText) {
        gui->HomerunText->ShowAnim(finish, TextDelay);
    } else {
        // Without the text a timer of 3 * 1000 = 3000 ms calls finish, so the result still comes
        // and the flag is cleared.
        App::SetTimeout(finish, TextDelay * 1000);
    }
}

// Entry and exit both pass the same two tests. If the result changed during the flight, the fences
// could stay switched off.
void Batting_Flying::SetFencesActive(bool active) {
    if (!BattingScenes::Is({SceneType::YAKYUBAN_BATTING})) return;
    if (!BattingController::IsHomerun(mOwner->BattingResultDetail)) return;
    const auto& stadium = mOwner->StadiumController;
    const Ref<Node> fences = stadium ? stadium->GetStadiumFenceColliderParentTransform() : nullptr;
    if (fences) fences->SetActive(active);
}

void Batting_Flying::OnExit() {
    Debug::Log("Game_Flying.OnExit()");
    ShowActors(true);
    mOwner->PitcherController->SetAnimState(PitcherController::PitcherState::IDLE);
    mOwner->BatterController->SetAnimState(BatterController::BatterState::IDLE);
    if (const auto& gui = GuiTop::I()) gui->OnFinishFlying();
    mOwner->SubCamera->DeleteTarget();
    // Must come before the reset below: dividing by 1 would leave the game at double speed.
    Time::SetScale(Time::Scale() / BattingController::OriginalTimeScale);
    BattingController::OriginalTimeScale = 1;
    mOwner->MainCamera->SetEnabled(true);
    mOwner->SubCamera->Camera()->SetEnabled(false);
    mOwner->Ball->PickUpBall();
    mOwner->Ball->HideShadow();
    SetFencesActive(true);
}

// The rest

void Batting_SkipFlying::OnEnter() {
    Debug::Log("Batting_SkipFlying.OnEnter()");
    mOwner->BatterController->SetAnimState(BatterController::BatterState::IDLE);
    SendSignal();
}

void Batting_SkipFlying::OnExit() {
    Debug::Log("Batting_SkipFlying.OnExit()");
}

void Batting_Finish::OnEnter() {
    Debug::Log("Batting_Finish.OnEnter()");
}

void Batting_Finish::OnExit() {
    Debug::Log("Batting_Finish.OnExit()");
}

}  // namespace game
