/*
 * Holds together the parts of an at-bat: camera, ball speed, special modes, result pictures and
 * the things shown between two pitches. Changes of state go to the director, while the batter,
 * pitcher, lights and stadium are told what concerns them. Pause actions form a queue that runs
 * one at a time: each gets a callback, and calling it starts the next after the interval. An empty
 * queue means that all have been shown, a null one that there is nothing to run.
 */
#include "game/batting/BattingController.h"

#include <array>

#include "engine/data/Random.h"
#include "engine/motion/Tween.h"
#include "game/app/App.h"
#include "game/app/GameData.h"
#include "game/app/SceneType.h"
#include "game/batting/Ball.h"
#include "game/batting/BatterController.h"
#include "game/batting/BatterModel.h"
#include "game/batting/BattingDirector.h"
#include "game/batting/PitcherController.h"
#include "game/play/BattingScenes.h"
#include "game/play/players/BatterParam.h"
#include "game/play/stadium/LightController.h"
#include "game/play/stadium/StadiumController.h"

namespace game {

// Lets other code reach the controller without knowing its class. Without a controller the node is
// null and an added action is dropped; the queue is created with the first action.
FILL_CALLS(
    BattingCalls::Controller =
        [] {
            const auto& controller = BattingController::I();
            return controller ? Ref<Node>(&controller->Owner()) : nullptr;
        },
    BattingCalls::AddPauseAction =
        [](std::shared_ptr<PauseActionBase> action) {
            const auto& controller = BattingController::I();
            if (!controller) return;
            auto& queue = controller->PauseActionLists;
            if (!queue) queue = std::make_shared<BattingController::PauseActions>();
            queue->push_back(std::move(action));
        })

namespace {

constexpr float SideOfView = 0.22f;  // metres that the camera stands aside, to see past the batter

const std::array<std::string, 12> ResultImages = {"homerun",
                                                  "homerun",
                                                  "effect_text_3base_hit",
                                                  "effect_text_2base_hit",
                                                  "effect_text_hit",
                                                  "effect_text_foul",
                                                  "effect_text_whiff",
                                                  "strike",
                                                  "ball",
                                                  "out",
                                                  "out",
                                                  "out"};

}  // namespace

BattingController::BattingController() = default;

void BattingController::OnWake() {
    OriginalTimeScale = 1;  // the last scene may have ended in the middle of a flight
    GameControllerBase::OnWake();
}

void BattingController::OnDestroy() {
    OriginalTimeScale = 1;
}

void BattingController::OnUpdate() {
    constexpr float TurnsPerSecond = 3;
    const Ref<Node> ball = TraceBallMode && Ball ? Ball->RigidBall() : nullptr;
    if (!ball) return;
    Node& camera = MainCamera->Owner();
    const Quat facing = LookRotation(ball->Position() - camera.Position());
    // Turns by a share of the remaining angle: at 60 frames a second 3/60, or 5 %, in each frame.
    // The cap at 1 keeps a frame longer than a third of a second from turning past the ball.
    camera.SetRotation(
        glm::slerp(camera.Rotation(), facing, glm::min(Time::Delta() * TurnsPerSecond, 1.0f)));
}

// Hooks

int BattingController::GetSpecialBallSpeed() {
    constexpr float Slow = 160, Fast = 190, Spread = 11, MostChance = 0.3f;
    const float chance =
        std::min((static_cast<float>(GameData::ComboCount) / 10 - 1) * 0.1f, MostChance);
    const float base = chance < Random::Value() ? Slow : Fast;
    return static_cast<int>(base + Random::Value() * Spread);
}

void BattingController::OnCalledStrike() {
    BatterController->ChangeAction(game::BatterController::ActionType::Lookout);
}

void BattingController::DoBattingResultAction() {
    // The action needs two calls. The first only raises the flag, the second runs what is stored,
    // so it doesn't matter which of two callers is ready first.
    if (!m_HttpSemaphore) {
        m_HttpSemaphore = true;
        return;
    }
    if (!m_BattingResultAction) return;
    // Emptied before it runs, so that it can't run twice and an action that it stores itself isn't
    // wiped out afterwards.
    std::exchange(m_BattingResultAction, nullptr)();
    SkipHideTiming();
}

// States and modes

void BattingController::ChangeState(BattingState state) {
    BattingDirector::I()->RequestNext(state);
}

BattingState BattingController::GetCurrentStateNo() const {
    return BattingDirector::I()->GetCurrentStateNo();
}

void BattingController::SetComboChallengeMode(bool on) {
    IsComboChallengeMode = on;
    PitcherController->IsSpecialPitching = on;
    if (LightController) LightController->SetChallengeMode(on);
    if (!StadiumController) return;
    if (on) {
        StadiumController->SwitchMaterialsForChallenge();
    } else {
        StadiumController->SwitchMaterialsToNormal();
    }
}

// Shares its two flags with SetComboChallengeMode, so whichever of the two was called last decides
// them; only the look of lights and stadium differs.
void BattingController::SetSpecialBallMode(bool on) {
    IsComboChallengeMode = on;
    PitcherController->IsSpecialPitching = on;
    if (LightController) LightController->SetHighSpeedMode(on);
    if (StadiumController) StadiumController->SetHighSpeedMode(on);
}

void BattingController::MaterialSwitcherInit() {
    StadiumController->MaterialSwitcherInit();
}

// Results

std::string BattingController::ResultImgName() const {
    if (BattingResultDetail == BattingResult::UNDECIDED) return {};
    if (BattingResultDetail == BattingResult::WHIFF) {
        const bool shown =
            BattingScenes::Is({SceneType::EventHomerun, SceneType::HOMERUNDERBY_BATTING_2015});
        if (!shown) return {};
    }
    // The result's number is the index, so the list of pictures must keep the order of
    // BattingResult.
    return ResultImages[static_cast<size_t>(BattingResultDetail)];
}

// Ten for every full five of the combo, at most 40: 12 / 5 is 2 and gives 20, and from 20 on it
// stays at 40.
int BattingController::GetExRangeSpeed(int combo) {
    return glm::clamp(combo / 5, 0, 4) * 10;
}

// Cameras

void BattingController::InitCamera() {
    Node& camera = MainCamera->Owner();
    const auto& batter = BatterController->BatterParam;
    const bool isPitching = m_PlayMode == PLAY_MODE::pitching;
    if (isPitching) {
        m_MainCameraPos = m_CameraPositionForPitching;
        m_MainCameraRotate = FromEuler(m_CameraRotateForPitching);
        MainCamera->fieldOfView = m_CameraFOVForPitching;
    }
    if (isPitching || !batter) {
        camera.SetPosition(m_MainCameraPos);
        // Zero means that the camera stands at no batter's side. The next batter then skips the
        // jump below and the camera glides to him from wherever it is.
        lastBatterType = 0;
    } else {
        const auto placeFor = [this](int type) {
            const bool isRight = type == static_cast<int>(BatterParam::BatterType::RIGHT_HAND);
            // Left of the middle for a right-handed batter, right of it for a left-handed one, so
            // a change of stance moves the camera by 0.44.
            return m_MainCameraPos + Vec3(isRight ? -SideOfView : SideOfView, 0, 0);
        };
        const int type = static_cast<int>(batter->Type());
        // A hit may have left it in the outfield: from there it would fly through the next batter.
        if (lastBatterType != 0) camera.SetPosition(placeFor(lastBatterType));
        if (lastBatterType != type) {
            Tween::Move(camera, placeFor(type), {.seconds = 0.5f, .easing = Easing::QuadInOut});
        }
        lastBatterType = type;
    }
    BatterController->SetIsTraceBall(false);
    camera.SetRotation(m_MainCameraRotate);
    if (const auto& model = BatterController->BatterModel()) model->ShowShadow();
    if (m_Adjsuter) m_Adjsuter->Owner().Send("AdjsutUIPosition");
}

// Glides to the pitching view without touching m_MainCameraPos and m_MainCameraRotate, so
// ResetCamera still finds the former place there.
void BattingController::MoveCamera() {
    const TweenOptions options{.seconds = 1, .easing = Easing::QuadInOut};
    Tween::Move(MainCamera, m_CameraPositionForPitching, options);
    Tween::Rotate(MainCamera, m_CameraRotateForPitching, options);
    Tween::Value(MainCamera, MainCamera->fieldOfView, m_CameraFOVForPitching,
                 Bind(this, [this](float view) { MainCamera->fieldOfView = view; }), options);
}

void BattingController::ResetCamera() {
    // Stopped first, since a running tween would go on moving the camera away from the place set
    // here.
    Tween::Stop(MainCamera);
    MainCamera->Owner().SetPosition(m_MainCameraPos);
    MainCamera->Owner().SetRotation(m_MainCameraRotate);
    lastBatterType = 0;
    if (const auto& model = BatterController->BatterModel()) model->ShowShadow();
}

bool BattingController::IsRigidBall(const Node& object) const {
    for (const auto& ball : GetRigidBalls()) {
        if (ball.Get() == &object) return true;
    }
    return false;
}

std::vector<Ref<Node>> BattingController::GetRigidBalls() const {
    return Ball->GetRigidBalls();
}

// What is shown between two pitches

void BattingController::StartPauseAction(std::function<void()> onAllFinished, float interval) {
    OnFinishedAllPauseActionCallback = std::move(onAllFinished);
    PauseActionInterval = interval;
    App::SetTimeout(Bind(this, &BattingController::DoPauseAction), interval);
}

void BattingController::DoPauseAction() {
    // A null queue was broken off or never filled, so the callback isn't told; only an emptied one
    // counts as finished.
    if (!PauseActionLists) return;
    if (PauseActionLists->empty()) {
        // The callback may forget itself.
        if (const auto callback = OnFinishedAllPauseActionCallback) callback();
        return;
    }
    const auto action = PauseActionLists->front();
    // Taken out before it runs: an action that puts another at the front would otherwise have that
    // one removed in its place. The local pointer keeps it alive meanwhile.
    PauseActionLists->pop_front();
    action->DoPauseAction(Bind(this, &BattingController::OnFinishPauseAction));
}

void BattingController::OnFinishPauseAction() {
    App::SetTimeout(Bind(this, &BattingController::DoPauseAction), PauseActionInterval);
}

// Runs the given action at once, ahead of those that wait. When it reports its end, the queue goes
// on with them.
void BattingController::InterruptPauseAction(std::shared_ptr<PauseActionBase> action) {
    if (!PauseActionLists) PauseActionLists = std::make_shared<PauseActions>();
    PauseActionLists->push_front(std::move(action));
    DoPauseAction();
}

// Drops what still waits. An action already running isn't stopped, but its callback then finds no
// queue and nothing follows.
void BattingController::BreakAllPauseAction() {
    PauseActionLists = nullptr;
}

// Runs one action for each call and ignores its end, so the next one waits for the next call,
// which the batter's idle state makes between pitches.
void BattingController::DoNonPauseAction() {
    if (m_NonPauseActionList.empty()) return;
    const auto action = m_NonPauseActionList.front();
    m_NonPauseActionList.pop_front();
    if (action) action->DoPauseAction([] {});
}

void BattingController::SkipShowTiming() {
    if (SkipShowTimingCallback) SkipShowTimingCallback();
}

void BattingController::SkipHideTiming() {
    if (SkipHideTimingCallback) SkipHideTimingCallback();
}

}  // namespace game
