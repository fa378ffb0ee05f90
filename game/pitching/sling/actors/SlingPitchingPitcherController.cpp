/*
 * Drives the pitcher's figure from the state of the game and reports back through the shared
 * input. SetData dresses the figure for the current pitcher, notes where the ball leaves his hand
 * and hooks up the release callback. In each pitch the release flag is lowered while the player
 * aims, the wind-up starts the motion, and the callback raises the flag when the ball goes.
 * Afterwards he looks after a hit, takes up the ball again, or shows how the game ended.
 */
#include "game/pitching/sling/actors/SlingPitchingPitcherController.h"

#include "game/app/RunAfter.h"
#include "game/app/SoundCalls.h"
#include "game/pitching/sling/SlingPitchingUtil.h"
#include "game/play/players/BackName.h"
#include "game/play/players/PlayersNumberCreator.h"

namespace game::SlingPitching {

COMPONENT(SlingPitchingPitcherModel)
COMPONENT(SlingPitchingPitcherController)

void SlingPitchingPitcherModel::Init(const PitcherParam& param) {
    InitParam(param, true);
    Animator()->Play("StepIn");
}

void SlingPitchingPitcherController::OnBegin() {
    if (m_NumberCreator) m_NumberCreator->Init();
}

void SlingPitchingPitcherController::OnEnter(IngameState state) {
    switch (state) {
        case IngameState::PlayBall:
            return SetData();
        case IngameState::ChangePitcher_CutScene:
            SetData();
            m_PitcherModel->SetAnimState(PitcherState::STEPIN);
            return m_PitcherModel->SetBallVisible(true);
        case IngameState::PitcherPositioning:
        case IngameState::ChangeBatter_CutScene:
            return m_PitcherModel->SetBallVisible(true);
        case IngameState::ThrowUI_Wait:
            // Lowered before every pitch; the flag left from the last one would make the next ball
            // count as thrown before the arm has moved.
            Input().pitcher.ReleaseBall = false;
            return;
        case IngameState::PitcherThrowMotion:
            SoundCalls::PlaySE("pitching_se_06", 1);
            return m_PitcherModel->SetAnimState(PitcherState::PITCHING);
        case IngameState::BallMove_BattingSuccess:
            return m_PitcherModel->SetAnimState(PitcherState::LOOK);
        case IngameState::PitchResult:
            return SetAnimStateOnPitchResult();
        case IngameState::Finish:
            return m_PitcherModel->SetAnimState(
                Status().Score().IsSuccessEnd ? PitcherState::SUCCESS : PitcherState::FAIL);
        default:
            return;
    }
}

void SlingPitchingPitcherController::SetData() {
    const PitcherParam& param = Status().PlayersIndex().GetCurrentPitcher();
    m_PitcherModel->Init(param);
    // Hooked up again with each pitcher, after Init has set up his figure.
    m_PitcherModel->SetReleaseCallback(Bind(this, [] { Input().pitcher.ReleaseBall = true; }));
    // Read once for each pitcher and not at every throw, so it has to follow Init.
    Input().pitcher.ReleasePosition = m_PitcherModel->GetBallReleasePoint();
    if (m_NumberCreator) {
        m_NumberCreator->SetData(param.Team(), param.UniformNumber(), BackName(param.NameEng()));
    }
}

/// In a match he follows a hit ball with his eyes first.
void SlingPitchingPitcherController::SetAnimStateOnPitchResult() {
    constexpr float watching = 1500;  // ms
    // After the last pitch Finish chooses SUCCESS or FAIL, and going BACK first would get in its
    // way.
    if (Status().Score().IsEnd()) return;
    const bool isWatching = Data().gameType == SlingPitchingData::GameType::DRAMA &&
                            SlingPitchingUtil::IsBattingSuccess(Status().BallResult().Result);
    const auto receive = [this] { m_PitcherModel->SetAnimState(PitcherState::BACK); };
    // Only a hit in DRAMA keeps the LOOK pose for another 1.5 seconds; otherwise he goes BACK at
    // once.
    if (!isWatching) return receive();
    StartRoutine(RunAfter(receive, watching));
}

}  // namespace game::SlingPitching
