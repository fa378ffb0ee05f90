/*
 * Counts, pitch by pitch, how far the extra goals of a drama stage have come, and builds the
 * matching counter for a mission record. UpdateMission moves progress by the pitch's result or by
 * what DramaScoreStatus made of it, so the score has to have handled the pitch first.
 * IsGettableCrown then compares progress with the target, in some goals together with the state of
 * the score.
 */
#include "game/pitching/sling/DramaSubMissionBase.h"

#include <algorithm>

#include "game/pitching/sling/DramaScoreStatus.h"

namespace game::SlingPitching {

void DramaSubMissionOnBase::UpdateMission(const DramaScoreStatus& score,
                                          const BallResultStatus& result) {
    using enum EBATTING_RESULT;
    switch (result.Result) {
        case SP_HOMERUN:
        case HOMERUN:
        case THREEBASE_HIT:
        case TWOBASE_HIT:
        case SINGLE_HIT:
        case BASEONBALLS:
            ++progress;
            break;
        case BALL:
            // A plain BALL puts the batter on base only if the score asks for the four-ball call;
            // BASEONBALLS above needs no such flag.
            if (score.IsNeed4BallCall) ++progress;
            break;
        default:
            break;
    }
}

void DramaSubMissionRuns::UpdateMission(const DramaScoreStatus& score, const BallResultStatus&) {
    // Uses the runner list of the last pitch, not the result, so one hit can add several runs:
    // entries 3 to 4, 2 to 4 and 0 to 1 add 2.
    progress += static_cast<int>(
        std::ranges::count(score.RunnerAdvanceStatusList(), DramaScoreStatus::INDEX_HOME_IN,
                           &DramaScoreStatus::RunnerAdvanceStatus::CurrentPos));
}

void DramaSubMissionBallCount::UpdateMission(const DramaScoreStatus&,
                                             const BallResultStatus& result) {
    const bool isBall =
        result.Result == EBATTING_RESULT::BALL || result.Result == EBATTING_RESULT::BASEONBALLS;
    if (isBall) ++progress;
}

void DramaSubMissionStrike::UpdateMission(const DramaScoreStatus&, const BallResultStatus& result) {
    if (Counts(result)) progress = std::min(progress + 1, m_data.targetCount);
}

void DramaSubMissionComboStrike::UpdateMission(const DramaScoreStatus&,
                                               const BallResultStatus& result) {
    if (Counts(result)) {
        progress = std::min(progress + 1, m_data.targetCount);
    } else if (progress < m_data.targetCount) {
        // Only a row below the target is lost. With target 3, two strikes and a ball give 1, 2, 0;
        // three strikes give 3, which sets isClear and no longer falls.
        progress = 0;
    }
    if (progress >= m_data.targetCount) isClear = true;
}

void DramaSubMissionBallType::UpdateMission(const DramaScoreStatus& score,
                                            const BallResultStatus& result) {
    // Needs the success flag to be set already for this very pitch; an earlier one of the right
    // type changes nothing.
    if (result.PitchType == m_data.Target() && score.IsSuccessEnd) progress = 1;
}

bool DramaSubMissionOutBallCount::IsGettableCrown(const DramaScoreStatus& score) const {
    return progress == m_data.targetCount && score.IsSuccessEnd;
}

bool DramaSubMissionOutBallCount2::IsGettableCrown(const DramaScoreStatus& score) const {
    // Progress includes the last pitch. With target 5 and 5 thrown, 5 <= 5 holds until the pitcher
    // takes the mound again; then 5 < 5 fails, as a sixth ball is due.
    return score.IsPositioning() ? progress < m_data.targetCount : progress <= m_data.targetCount;
}

std::unique_ptr<DramaSubMissionBase> DramaSubMissionFactory::Create(
    const SlingPitchingMissionData& mission) {
    using enum SlingPitchingMissionData::MissionType;
    switch (mission.Type()) {
        case ON_BASE:
            return std::make_unique<DramaSubMissionOnBase>(mission);
        case RUNS:
            return std::make_unique<DramaSubMissionRuns>(mission);
        case BALL_COUNT:
            return std::make_unique<DramaSubMissionBallCount>(mission);
        case STRIKE:
            return std::make_unique<DramaSubMissionStrike>(mission);
        case SWINGS_AND_MISSES:
            return std::make_unique<DramaSubMissionSwingsAndMisses>(mission);
        case BALL_TYPE:
            return std::make_unique<DramaSubMissionBallType>(mission);
        case BALL_TYPE2:
            return std::make_unique<DramaSubMissionBallType2>(mission);
        case OUT_BALL_COUNT:
            return std::make_unique<DramaSubMissionOutBallCount>(mission);
        case OUT_BALL_COUNT2:
            return std::make_unique<DramaSubMissionOutBallCount2>(mission);
        case COMBO_STRIKE:
            return std::make_unique<DramaSubMissionComboStrike>(mission);
        case COMBO_SWINGS_AND_MISSES:
            return std::make_unique<DramaSubMissionComboSwingsAndMisses>(mission);
        default:
            // BALL_TYPE_BY_COUNT, POOR_BATTING and unknown numbers end here. The caller still gets
            // an object, not null, but its progress stands still and it gives no crown.
            Log::Warning("不正なミッションタイプです: {}", mission.missionType);
            return std::make_unique<DramaSubMissionBase>(mission);
    }
}

}  // namespace game::SlingPitching
