/*
 * Starts the ball count of a game, judges each pitch of the normal and combo games against the
 * mission, and rates the outcome: 0 if failed, otherwise 1 plus one per sub-mission.
 */
#include "game/pitching/sling/ScoreStatus.h"

namespace game::SlingPitching {

int ScoreStatus::GetClearRate() const {
    return IsFailureEnd ? 0 : 1 + IsSubMission1Success() + IsSubMission2Success();
}

void ScoreStatus::Init(const SlingPitchingPlayData& play) {
    TotalCount = CurrentRemainCount = play.remainBall;
}

void ScoreStatus::OnUpdate(IngameState current, IngameState entered) {
    m_State = current;
    if (entered == IngameState::PitcherPositioning) IsNeedGreatCall = false;
}

void NormalScoreStatus::Init(const SlingPitchingPlayData& play) {
    ScoreStatus::Init(play);
    Mission = SubMissionFactory::Create(play.missions);
}

void NormalScoreStatus::UpdateFromResult(const BallResultStatus& result) {
    Mission->UpdateMission(result);
    --CurrentRemainCount;
    // Tested before GoesOn, so a last ball that reaches the last goal still ends in success.
    if (Mission->IsAllClear()) {
        End(true);
        CanPlayLastCutScene = result.IsStrike();
    } else if (!GoesOn()) {
        End(Mission->IsStageClear());
    }
    // Has to come last, as it reads CanPlayLastCutScene: the final scene takes the place of the
    // praise.
    IsNeedGreatCall = Mission->IsIncreaseCount() && !CanPlayLastCutScene;
}

}  // namespace game::SlingPitching
