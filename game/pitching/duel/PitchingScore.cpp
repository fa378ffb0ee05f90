/*
 * Keeps the figures of one try and decides from them whether the mission is won, lost or still
 * open. BeginPitch notes the type, SaveStatus logs the result, Count and Advance move the count
 * and the runners, and then Judge compares what CountOf reads with the stage's targets. Results is
 * the log behind the tallies: rows of strikes are searched in it, and a paid retry can shorten it
 * and tally it again.
 */
#include "game/pitching/duel/PitchingScore.h"

#include <algorithm>

namespace game {

using QuestCondition = PitchingStage::QuestCondition;
using MissionType = PitchingStage::MissionType;

// One pitch

void PitchingScore::BeginPitch(PitchType type) {
    CurrentBallType = type;
    // NUM stands for no type and has no slot in the array.
    if (type < PitchType::NUM) ++PitchTypeCount[static_cast<size_t>(type)];
}

void PitchingScore::SaveStatus(EBATTING_RESULT result) {
    Results.push_back({result, CurrentBallType});
    Tally(Results.back());
}

// Works from the logged entry alone, not from CurrentBallType, because CutBehindRun also feeds it
// old pitches. Outs match no case and leave the tallies as they are.
void PitchingScore::Tally(const Thrown& pitch) {
    using enum EBATTING_RESULT;
    switch (pitch.result) {
        case HOMERUN:
            ++HomerunCount;
            break;
        case THREEBASE_HIT:
        case TWOBASE_HIT:
        case SINGLE_HIT:
            ++HitCount;
            break;
        case FOUL:
            ++FoulCount;
            break;
        case WHIFF:
        case STRIKE:
            ++(pitch.result == WHIFF ? WhiffCount : LookCount);
            if (pitch.type < PitchType::NUM)
                ++PitchTypeStrikeCount[static_cast<size_t>(pitch.type)];
            break;
        case BALL:
            ++BallTotalCount;
            break;
        case BASEONBALLS:
            ++BaseOnBallsCount;
            break;
        default:
            break;
    }
}

void PitchingScore::Count(CountType type) {
    if (type == CountType::BALL && ++BallCount == 4) {
        // The count is cleared before the batter walks, so the next one starts at 0-0. A walk
        // moves runners here but adds nothing to BaseOnBallsCount; that comes from SaveStatus.
        Reset();
        Advance(EBATTING_RESULT::BASEONBALLS);
    }
    if (type == CountType::STRIKE && ++StrikeCount == 3) {
        Reset();
        ++OutCount;
        ++OutTotalCount;
    }
    if (OutCount < 3) return;
    Reset();
    OutCount = 0;
    IsThreeOut = true;
    // The runs must be added before BaseReset sets ScoreCount to 0. With 1 run from earlier
    // innings and 2 in this one, FinishedRuns becomes 3.
    FinishedRuns += ScoreCount;
    BaseReset();
    ++InningCount;
}

void PitchingScore::BaseReset() {
    ScoreCount = 0;
    BaseState = {};
}

void PitchingScore::Advance(EBATTING_RESULT result) {
    // These are references into BaseState. The lists assigned below are built from the old values
    // before the array is overwritten, so a runner on first is still known when he goes to third
    // on a double.
    auto& [first, second, third] = BaseState;
    switch (result) {
        case EBATTING_RESULT::HOMERUN:
            ScoreCount += first + second + third + 1;
            BaseState = {};
            break;
        case EBATTING_RESULT::THREEBASE_HIT:
            ScoreCount += first + second + third;
            BaseState = {false, false, true};
            break;
        case EBATTING_RESULT::TWOBASE_HIT:
            ScoreCount += second + third;
            BaseState = {false, true, first};
            break;
        case EBATTING_RESULT::SINGLE_HIT:
            ScoreCount += third;
            BaseState = {true, first, second};
            break;
        case EBATTING_RESULT::BASEONBALLS:  // only who must moves on
            if (first && second && third) ++ScoreCount;
            // The order from third to first matters, since each line reads the bases below it as
            // they were. With a runner on first only, third stays empty and second fills; were
            // second set earlier, the same runner would take third as well.
            third = third || (first && second);
            second = second || first;
            first = true;
            break;
        default:
            break;
    }
}

// Missions

PitchingScore::Run PitchingScore::LongestRun(bool onlyWhiffs) const {
    Run longest;
    int length = 0;
    for (size_t i = 0; i < Results.size(); ++i) {
        using enum EBATTING_RESULT;
        const EBATTING_RESULT result = Results[i].result;
        // Outs are logged behind the pitch that made them, so they neither lengthen nor end a row:
        // three whiffs, OUT and a called strike make a row of 4 unless only whiffs count.
        if (result == OUT || result == DOUBLE_PLAY || result == TRIPLE_PLAY) continue;
        const bool counts = result == WHIFF || (result == STRIKE && !onlyWhiffs);
        length = counts ? length + 1 : 0;
        // Only a longer row replaces the one found, so the first of equal rows stays. Without any
        // strike, length and end remain 0.
        if (length > longest.length) longest = {length, i + 1};
    }
    return longest;
}

int PitchingScore::CountOf(const QuestCondition& mission, int thrown) const {
    // Keeps the index inside the nine slots whatever number the stage brings.
    const auto type = static_cast<size_t>(std::clamp(mission.targetBallType, 0, 8));
    switch (mission.Type()) {
        case MissionType::BASE:
            return HomerunCount + HitCount + BaseOnBallsCount;
        // ScoreCount covers just the current inning, so the finished ones are added.
        case MissionType::SCORE:
            return FinishedRuns + ScoreCount;
        case MissionType::BALL:
            return BallTotalCount;
        case MissionType::STRIKE:
            return WhiffCount + LookCount;
        case MissionType::WHIFF:
            return WhiffCount;
        case MissionType::FINISHBALLTYPE:
            // Gives 1 if the third out has come and the latest pitch was of the wanted type,
            // otherwise 0.
            return IsThreeOut && CurrentBallType == static_cast<PitchType>(type);
        case MissionType::COUNTBALLTYPE:
            return PitchTypeCount[type];
        case MissionType::FINISHCOUNT:
        case MissionType::FINISHUNTILCOUNT:
            return thrown;
        case MissionType::COMBOSTRIKE:
            return LongestRun(false).length;
        case MissionType::COMBOWHIFF:
            return LongestRun(true).length;
        case MissionType::FINISHCOUNTBALLTYPE:
            return PitchTypeStrikeCount[type];
        default:
            return 0;
    }
}

bool PitchingScore::IsLimitReached(const QuestCondition& mission, int thrown) const {
    using enum PitchingStage::LimitType;
    if (mission.Limit() == INNING) return InningCount >= mission.limitCount;
    return mission.Limit() == BALL && thrown >= mission.limitCount;
}

PitchingScore::State PitchingScore::Judge(const PitchingStage& stage, int thrown) const {
    const QuestCondition mission = stage.GetCurrentMission();
    const int count = CountOf(mission, thrown);
    const int least = stage.GetClearConditionMin(), most = stage.GetClearConditionMax();
    // A mission with an upper bound can't be won before its limit, since the count may still rise.
    // With a single target of 3, a count of 4 fails at once, while 3 goes on and succeeds at the
    // limit.
    if (!mission.IsPositive()) {
        if (IsLimitReached(mission, thrown)) {
            return mission.IsMetBy(count) ? State::SUCCESS : State::FAILURE;
        }
        return count > most ? State::FAILURE : State::CONTINUE;
    }
    // Reaching the highest target ends the try at once; reaching only the lowest open one waits
    // for the limit, because a harder mission may still be met. With open targets 3, 5 and 7, a
    // count of 4 at the limit is a success.
    if (count >= most) return State::SUCCESS;
    bool isOver = IsLimitReached(mission, thrown);
    if (stage.IsCombo()) {  // a pitch outside the row ends it, whatever the limit
        const int called = mission.Type() == MissionType::WHIFF ? LookCount : 0;
        // Fouls and balls are added back, so they alone don't end it. An unbroken row of 3, a foul
        // and a ball account for all 5 thrown; a hit as the sixth leaves 5 of 6, and the try is
        // over.
        isOver = count + FoulCount + called + BallTotalCount < thrown;
    }
    if (!isOver) return State::CONTINUE;
    return count >= least ? State::SUCCESS : State::FAILURE;
}

std::array<bool, 2> PitchingScore::MeetSubMissions(const PitchingStage& stage, int thrown) {
    std::array<bool, 2> areMet{};
    if (!stage.IsDrama()) return areMet;
    for (size_t i = 0; i < std::min(areMet.size(), stage.missions.size()); ++i) {
        const QuestCondition& mission = stage.missions[i];
        const bool isMet = mission.IsMetBy(CountOf(mission, thrown));
        // Only missions with a lower bound are remembered. One with an upper bound can be met now
        // and broken by the next pitch, so it's judged anew on each call.
        if (isMet && mission.IsPositive()) m_IsSubMet[i] = true;
        areMet[i] = isMet || m_IsSubMet[i] || mission.isCleared;
    }
    return areMet;
}

// Begin and retry

void PitchingScore::SetStatus(const QuestCondition& situation) {
    BaseState = situation.baseStatus;
    // The rival's score is where the SCORE mission starts counting: from 2, one more run gives 3.
    ScoreCount = situation.rivalScore;
    FinishedRuns = 0;
    MyScoreCount = situation.myScore;
    StrikeCount = situation.strike;
    BallCount = situation.ball;
    OutCount = situation.outCount;
}

// Clears what Tally fills, and PitchTypeCount, but neither the log nor the situation on the field.
void PitchingScore::StatusReset() {
    WhiffCount = LookCount = BaseOnBallsCount = HitCount = HomerunCount = BallTotalCount =
        FoulCount = 0;
    PitchTypeCount = PitchTypeStrikeCount = {};
}

int PitchingScore::Restart(const PitchingStage& stage, int thrown) {
    const QuestCondition mission = stage.GetCurrentMission();
    if (stage.IsCombo()) {
        const bool onlyWhiffs = mission.Type() == MissionType::COMBOWHIFF;
        if (onlyWhiffs || mission.Type() == MissionType::COMBOSTRIKE) {
            return CutBehindRun(onlyWhiffs);
        }
        // Gives the last ball back: 7 thrown become 6, which evens the sum that Judge compares
        // with the balls thrown.
        return std::max(thrown - 1, 0);
    }
    InningCount = FinishedRuns = 0;
    if (stage.IsDrama()) {
        Results.clear();
        m_IsSubMet = {};
        StatusReset();
        SetStatus(mission);
    } else if (!mission.IsPositive()) {
        // An upper bound starts again from nothing. A lower bound skips this branch and keeps its
        // tallies, so the new balls add to what was reached.
        StatusReset();
        ScoreCount = 0;
    }
    return 0;
}

int PitchingScore::CutBehindRun(bool onlyWhiffs) {
    // Drops everything behind the longest row: after whiff, whiff, hit, whiff, the row ends at 2
    // and only the first two stay. The tallies are then emptied before the replay, or the
    // remaining pitches would count twice.
    Results.erase(Results.begin() + static_cast<int>(LongestRun(onlyWhiffs).end), Results.end());
    StatusReset();
    for (const Thrown& pitch : Results) {
        if (pitch.type < PitchType::NUM) ++PitchTypeCount[static_cast<size_t>(pitch.type)];
        Tally(pitch);
    }
    return static_cast<int>(Results.size());
}

}  // namespace game
