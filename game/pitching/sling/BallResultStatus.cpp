/*
 * Settles a pitch in one pass: its distance from the middle of the batter's zone gives a ring, the
 * ring a result, and the score cuts down the outs. The constructor runs the two static steps in
 * that order.
 */
#include "game/pitching/sling/BallResultStatus.h"

#include "game/pitching/sling/BallStatus.h"
#include "game/pitching/sling/DramaScoreStatus.h"
#include "game/pitching/sling/SlingPitchingUtil.h"

namespace game::SlingPitching {

BallResultStatus::BallResultStatus(const BallStatus& ball, const DangerZoneStatus& dangerZone,
                                   const ScoreStatus& score)
    : PitchType(ball.PitchType()),
      ImpactPosition01(SlingPitchingUtil::StrikeZone::ScenePosToPos01(ball.ImpactPos())) {
    // The ball must have its impact time already, so it has to enter its flight before this is
    // built.
    const auto zone = dangerZone.GetDangerZoneFromTime(ball.AtTimeOnImpact());
    Result = ConvertBattingResultFromScore(
        GetResultFromArea(zone.AreaOf(ImpactPosition01), ImpactPosition01), score);
    if (Result != EBATTING_RESULT::OUT) return;
    // A ball above the middle of the zone flies, one level with it or below stays on the ground.
    // Double and triple plays keep NONE.
    OutType = ImpactPosition01.y > zone.position01.y ? OUT_TYPE::FLY_OUT : OUT_TYPE::GORO_OUT;
}

EBATTING_RESULT BallResultStatus::GetResultFromArea(PartitionArea area, Vec2 impactPosition01) {
    switch (area) {
        case PartitionArea::A_HOMERUN:
            return EBATTING_RESULT::HOMERUN;
        case PartitionArea::B_TWOBASE:
            return EBATTING_RESULT::TWOBASE_HIT;
        case PartitionArea::C_HIT:
            return EBATTING_RESULT::SINGLE_HIT;
        case PartitionArea::D_OUT:
            // The most this ring can give; ConvertBattingResultFromScore reduces it to what the
            // bases allow.
            return EBATTING_RESULT::DOUBLE_PLAY;
        case PartitionArea::E_WHIFF:
            return EBATTING_RESULT::WHIFF;
        case PartitionArea::NONE:
            break;
    }
    const bool isStrike = SlingPitchingUtil::StrikeZone::IsInStrike(impactPosition01);
    return isStrike ? EBATTING_RESULT::STRIKE : EBATTING_RESULT::BALL;
}

EBATTING_RESULT BallResultStatus::ConvertBattingResultFromScore(EBATTING_RESULT result,
                                                                const ScoreStatus& score) {
    const int wanted = result == EBATTING_RESULT::TRIPLE_PLAY   ? 3
                       : result == EBATTING_RESULT::DOUBLE_PLAY ? 2
                                                                : 0;
    if (wanted == 0) return result;
    // Without a drama score one out is the limit. With two runners and one out, min(3, 2) is 2 and
    // a double play stands; with empty bases the limit is 1 and it becomes an OUT.
    int possible = 1;
    if (const auto* drama = dynamic_cast<const DramaScoreStatus*>(&score)) {
        possible = std::min(drama->RunnerCount() + 1, 3 - drama->Count_Out);
    }
    const int outs = std::min(wanted, possible);
    return outs >= 3   ? EBATTING_RESULT::TRIPLE_PLAY
           : outs == 2 ? EBATTING_RESULT::DOUBLE_PLAY
                       : EBATTING_RESULT::OUT;
}

}  // namespace game::SlingPitching
