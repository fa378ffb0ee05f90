/*
 * Directs the main camera through the game and plays the cut scene of the last strike. The camera
 * controller picks cuts for each state, and the model finds them by name and jumps or glides to
 * them. A glide is always a jump to its first cut followed by a tween to the second, while a hit
 * ball is followed by a routine that turns the camera every frame. The cut scene controller hands
 * the same camera to a sequence, and keeps a shared input flag up until that sequence has ended.
 */
#include "game/pitching/sling/actors/SlingPitchingCameraController.h"

#include "engine/graphics/Screen.h"

namespace game::SlingPitching {

COMPONENT(SlingPitchingCameraModel)
COMPONENT(SlingPitchingCameraController)
COMPONENT(SlingPitchingTimelineCutSceneController)

// The camera

Ref<SlingPitchingCameraCut> SlingPitchingCameraModel::GetCameraCutFromType(
    CameraCutType type) const {
    // The node's name has to equal the text of the enum value, such as BALL_TRACE_HR. Renaming
    // only one of them loses the cut without any message.
    const Ref<Node> cut = Owner().Find(ToText(type));
    return cut ? cut->Get<SlingPitchingCameraCut>() : nullptr;
}

void SlingPitchingCameraModel::SetCameraCut(CameraCutType type) {
    const auto cut = GetCameraCutFromType(type);
    if (!cut) return;
    const Ref<Camera> camera = Camera::Main();
    // A glide that is still running would otherwise pull the camera away from its new place.
    Tween::Stop(camera);
    camera->Owner().SetPosition(cut->Owner().Position());
    camera->Owner().SetRotation(cut->Owner().Rotation());
    camera->fieldOfView = cut->Fov();
}

void SlingPitchingCameraModel::TweenCameraPos(CameraCutType type, float seconds) {
    const auto cut = GetCameraCutFromType(type);
    if (!cut) return;
    const Tween::Options how{.seconds = seconds, .easing = Easing::Linear};
    const Ref<Camera> camera = Camera::Main();
    Tween::Move(camera, cut->Owner().Position(), how);
    Tween::Rotate(camera, cut->Owner().Euler(), how);
}

void SlingPitchingCameraModel::TweenCameraFov(CameraCutType type, float seconds) {
    const auto cut = GetCameraCutFromType(type);
    if (!cut) return;
    const Ref<Camera> camera = Camera::Main();
    // The zoom starts from the cut's own angle and not from the camera's present one, so
    // SetCameraCut with the same type belongs before it, or the view jumps.
    Tween::Value(camera, cut->Fov(), cut->FovForTween(),
                 [camera](float view) { camera->fieldOfView = view; },
                 {.seconds = seconds, .easing = Easing::QuadIn});
}

// What is seen

namespace {

SlingPitchingCameraModel::CameraCutType TraceOf(const BallResultStatus& result) {
    using enum SlingPitchingCameraModel::CameraCutType;
    switch (result.Result) {
        case EBATTING_RESULT::HOMERUN:
            return BALL_TRACE_HR;
        case EBATTING_RESULT::THREEBASE_HIT:
        case EBATTING_RESULT::TWOBASE_HIT:
        case EBATTING_RESULT::SINGLE_HIT:
            return BALL_TRACE_HIT;
        case EBATTING_RESULT::OUT:
            // Every out that is not a fly shares the GORO cut.
            return result.OutType == BallResultStatus::OUT_TYPE::FLY_OUT ? BALL_TRACE_FLY
                                                                         : BALL_TRACE_GORO;
        case EBATTING_RESULT::DOUBLE_PLAY:
            return BALL_TRACE_DOUBLEPLAY;
        default:
            return BALL_TRACE_FLY;
    }
}

}  // namespace

void SlingPitchingCameraController::OnEnter(IngameState state) {
    constexpr float entrance = 3, end = 10;  // seconds
    switch (state) {
        case IngameState::PlayBall:
        case IngameState::ThrowUI_Wait:
            return SetPitcherMoundCamera();
        case IngameState::BallMove_BattingSuccess:
            // The cut is chosen now, from the result as it stands on entry, though it is shown
            // only after the routine's first wait.
            StartRoutine(BattingTraceCameraCoroutine(TraceOf(Status().BallResult())));
            return;
        case IngameState::ChangeBatter_CutScene:
            if (Status().IsRightHandBatter()) {
                return Travel(Cut::CHANGE_BATTER_R_START, Cut::CHANGE_BATTER_R_END, entrance);
            }
            return Travel(Cut::CHANGE_BATTER_L_START, Cut::CHANGE_BATTER_L_END, entrance);
        case IngameState::ChangePitcher_CutScene:
            return Travel(Cut::CHANGE_PITCHER_START, Cut::CHANGE_PITCHER_END, entrance);
        case IngameState::Finish:
            if (!Status().Score().IsSuccessEnd) return m_Camera->SetCameraCut(Cut::FINISH_LOSE);
            if (Status().IsLeftHandPitcher()) {
                return Travel(Cut::FINISH_WIN_START_L, Cut::FINISH_WIN_END_L, end);
            }
            return Travel(Cut::FINISH_WIN_START_R, Cut::FINISH_WIN_END_R, end);
        default:
            return;
    }
}

void SlingPitchingCameraController::OnState(IngameState state) {
    // BatterInfoUI raises this flag when its panel leaves, after its viewing time or sooner on a
    // tap. Setting the mound cut also stops what is left of the entrance glide.
    if (state == IngameState::ChangeBatter_CutScene && Input().ui.EndChangeBatter_BatterView) {
        SetPitcherMoundCamera();
    }
}

/// Tall screens see less to the sides.
void SlingPitchingCameraController::SetPitcherMoundCamera() {
    constexpr float tallest = 0.52f;
    // The aspect is width by height: a 9:16 screen has 0.5625 and takes PITCHER_MOUND, one of
    // 9:19.5 has about 0.46 and takes the other.
    m_Camera->SetCameraCut(Screen::Aspect() <= tallest ? Cut::PITCHER_MOUND_IPHONE_X
                                                       : Cut::PITCHER_MOUND);
}

void SlingPitchingCameraController::Travel(Cut from, Cut to, float seconds) {
    // The tween starts from wherever the camera is, so the jump has to come first.
    m_Camera->SetCameraCut(from);
    m_Camera->TweenCameraPos(to, seconds);
}

Routine SlingPitchingCameraController::BattingTraceCameraCoroutine(Cut cut) {
    constexpr float start = 0.2f, end = 1.2f, zoom = 0.5f;  // seconds
    co_await Seconds(start);
    m_Camera->SetCameraCut(cut);
    m_Camera->TweenCameraFov(cut, zoom);
    // The time already waited counts, so he follows the ball for one second, from 0.2 to 1.2 after
    // the hit. The zoom fills the first half of that. The camera stays at the cut's place and only
    // turns.
    for (float time = start; time < end; time += Time::Delta()) {
        m_Camera->LookAtPosition(Status().Ball().RigidPos());
        co_await NextFrame();
    }
}

// The last strike

void SlingPitchingTimelineCutSceneController::OnEnter(IngameState state) {
    // A new game may show the scene again.
    if (state == IngameState::PlayBall) isEndPlay = false;
    if (state == IngameState::BallMove_ImpactPosToCatcher && Status().Score().CanPlayLastCutScene &&
        !isEndPlay) {
        PlayLastBallCutScene();
    }
}

void SlingPitchingTimelineCutSceneController::OnState(IngameState) {
    bool& isPlaying = Input().timeline.PlayingFinalBallCutScene;
    // The scene is over when the director has stopped by itself. Since isPlaying is a reference,
    // the line below lowers the shared flag, and isEndPlay then keeps the scene from starting
    // twice in one game.
    if (!isPlaying || m_director->Playing()) return;
    isPlaying = false;
    isEndPlay = true;
}

void SlingPitchingTimelineCutSceneController::PlayLastBallCutScene() {
    // STRIKE is the one he lets pass; any other result here uses the track with the swing.
    const bool isWatching = Status().BallResult().Result == EBATTING_RESULT::STRIKE;
    m_director->sequence = Status().IsRightHandBatter() ? m_lastball_R : m_lastball_L;
    m_director->Bind("Camera", Camera::Main());
    // The other track stays without a target, and silent.
    m_director->Bind("BatterAnimation_LookOut", isWatching ? m_batter->Animator() : nullptr);
    m_director->Bind("BatterAnimation_Whiff", isWatching ? nullptr : m_batter->Animator());
    m_director->Play();
    Input().timeline.PlayingFinalBallCutScene = true;
}

}  // namespace game::SlingPitching
