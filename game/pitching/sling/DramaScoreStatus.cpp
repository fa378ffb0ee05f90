/*
 * Keeps the count, the bases and the score while pitches come in. UpdateFromResult turns a result
 * into outs, runs and runner moves, then checks for the end and shows the outcome to the missions.
 * The call flags and the list of moves last until the next PitcherPositioning, so they can be read
 * in between. Init has to run first.
 */
#include "game/pitching/sling/DramaScoreStatus.h"

#include <algorithm>

namespace game::SlingPitching {

void DramaScoreStatus::Init(const SlingPitchingPlayData& play) {
    ScoreStatus::Init(play);
    const SlingPitchingStageDramaData& start = play.drama;
    Count_Ball = start.ball;
    Count_Strike = start.strike;
    Count_Out = start.outCount;
    Score_My = start.myScore;
    Score_Enemy = start.rivalScore;
    // Slot 0 is the batter's place and is empty between pitches; the three bases follow.
    basesStatus = {false, start.baseStatus[0], start.baseStatus[1], start.baseStatus[2]};
    m_subMissions.clear();
    for (const auto& mission : play.missions) {
        if (m_subMissions.size() == SubMissionCount()) break;
        m_subMissions.push_back(DramaSubMissionFactory::Create(mission));
    }
}

void DramaScoreStatus::OnUpdate(IngameState current, IngameState entered) {
    ScoreStatus::OnUpdate(current, entered);
    if (entered != IngameState::PitcherPositioning) return;
    m_isAddOut = IsNeedChangeBatter = IsNeedOutCall = IsNeed4BallCall = false;
    m_runnerAdvanceStatusList.clear();
}

int DramaScoreStatus::RunnerCount() const {
    return static_cast<int>(std::count(basesStatus.begin() + 1, basesStatus.end(), true));
}

// An index without a mission counts as not won.
bool DramaScoreStatus::IsSuccess(size_t index) const {
    return index < m_subMissions.size() && m_subMissions[index]->IsGettableCrown(*this);
}

int DramaScoreStatus::Progress(size_t index) const {
    return index < m_subMissions.size() ? m_subMissions[index]->progress : 0;
}

int DramaScoreStatus::CrownCount(size_t first) const {
    int crowns = 0;
    for (size_t i = first; i < m_subMissions.size(); ++i) crowns += IsSuccess(i);
    return crowns;
}

// A pitch

void DramaScoreStatus::UpdateFromResult(const BallResultStatus& result) {
    UpdateFromBattingResult(result.Result);
    // A hit or an out has zeroed both counts through ChangeBatter by now, so the same batter isn't
    // finished twice.
    if (Count_Ball > 3) {
        AdvanceRunnerOn4Ball();
        IsNeed4BallCall = true;
        ChangeBatter();
    } else if (Count_Strike > 2) {
        AddOutCount(1);
        IsNeedOutCall = true;
        ChangeBatter();
    }
    // Counted before CheckFinish, which tests it, and IsSuccessEnd is read after that check. The
    // missions come last, so they see the state that the pitch leaves behind.
    --CurrentRemainCount;
    CheckFinish();
    CanPlayLastCutScene = CanPlayLastCutScene || (result.IsStrike() && IsSuccessEnd);
    IsNeedGreatCall = m_isAddOut && !CanPlayLastCutScene;
    for (const auto& mission : m_subMissions) {
        if (!mission->IsAlreadyClear()) mission->UpdateMission(*this, result);
    }
}

void DramaScoreStatus::UpdateFromBattingResult(EBATTING_RESULT result) {
    switch (result) {
        case EBATTING_RESULT::HOMERUN:
            return AdvanceRunncer(4);
        case EBATTING_RESULT::THREEBASE_HIT:
            return AdvanceRunncer(3);
        case EBATTING_RESULT::TWOBASE_HIT:
            return AdvanceRunncer(2);
        case EBATTING_RESULT::SINGLE_HIT:
            return AdvanceRunncer(1);
        case EBATTING_RESULT::FOUL:
            // A foul can't be the third strike: from 2 the count stays at 2.
            Count_Strike = std::min(Count_Strike + 1, 2);
            return;
        case EBATTING_RESULT::WHIFF:
        case EBATTING_RESULT::STRIKE:
            ++Count_Strike;
            return;
        case EBATTING_RESULT::BALL:
            ++Count_Ball;
            return;
        case EBATTING_RESULT::OUT:
        case EBATTING_RESULT::DOUBLE_PLAY:
        case EBATTING_RESULT::TRIPLE_PLAY: {
            // Relies on OUT, DOUBLE_PLAY and TRIPLE_PLAY following each other: a double play gives
            // 1 here, so two outs and one runner gone.
            const int runners = static_cast<int>(result) - static_cast<int>(EBATTING_RESULT::OUT);
            AddOutCount(1 + runners);
            KillRunner(runners);
            return ChangeBatter();
        }
        default:
            return;
    }
}

// The order decides: without a lead he fails even with the third out, and with one the third out
// wins even on the last pitch.
void DramaScoreStatus::CheckFinish() {
    if (!IsAhead()) {
        End(false);
    } else if (Count_Out > 2) {
        End(true);
    } else if (CurrentRemainCount <= 0) {
        End(false);
    }
}

void DramaScoreStatus::ChangeBatter() {
    Count_Ball = Count_Strike = 0;
    IsNeedChangeBatter = true;
}

void DramaScoreStatus::AddOutCount(int outs) {
    m_isAddOut = true;
    Count_Out += outs;
}

// Runners

void DramaScoreStatus::Advance(int base, int bases) {
    // Moves past third are cut to home: a runner on second scores on a two-base hit.
    const int to = std::min(base + bases, INDEX_HOME_IN);
    basesStatus[static_cast<size_t>(base)] = false;
    if (to == INDEX_HOME_IN) {
        ++Score_Enemy;
    } else {
        basesStatus[static_cast<size_t>(to)] = true;
    }
    m_runnerAdvanceStatusList.push_back({base, to});
}

void DramaScoreStatus::AdvanceRunncer(int bases) {
    // The batter runs too, from slot 0. Starting at third frees each base before the next man gets
    // there: on a single with a man on first, that man goes to second before the batter takes
    // first.
    basesStatus[INDEX_HOME_BASE] = true;
    for (int base = INDEX_THIRD_BASE; base >= INDEX_HOME_BASE; --base) {
        if (HasRunner(base)) Advance(base, bases);
    }
    ChangeBatter();
}

/// Only those move who must make room.
void DramaScoreStatus::AdvanceRunnerOn4Ball() {
    basesStatus[INDEX_HOME_BASE] = true;
    for (int base = INDEX_THIRD_BASE; base >= INDEX_HOME_BASE; --base) {
        if (!HasRunner(base)) continue;
        // He is forced if each place behind him is taken, the batter's included. With men on first
        // and third, third stays because second is empty, first goes to second and the batter to
        // first. Going down from third leaves the places behind a man untouched until he is
        // tested.
        const bool isForced =
            std::all_of(basesStatus.begin(), basesStatus.begin() + base, std::identity());
        if (isForced) {
            Advance(base, 1);
        } else {
            // A move to the same base, so the list names those who stay as well.
            m_runnerAdvanceStatusList.push_back({base, base});
        }
    }
}

/// The one nearest to home goes first.
void DramaScoreStatus::KillRunner(int runners) {
    // Slot 0 is left out because the batter's own out is the 1 added in UpdateFromBattingResult.
    // With fewer runners than asked for, the loop just ends.
    for (int base = INDEX_THIRD_BASE; base > INDEX_HOME_BASE && runners > 0; --base) {
        if (!HasRunner(base)) continue;
        basesStatus[static_cast<size_t>(base)] = false;
        --runners;
    }
}

}  // namespace game::SlingPitching
