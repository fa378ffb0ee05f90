#pragma once

#include "game/pitching/duel/PitchingStage.h"
#include "game/play/ball/EBATTING_RESULT.h"
#include "game/play/ball/PitchType.h"

namespace game {

/// The rules of a pitching stage: the count, the runners, the runs, what was thrown so far, and
/// whether that is enough.
///
/// Balls `thrown` are counted by the scene, since a retry may give them back.
struct PitchingScore {
    INNER_ENUM(CountType, STRIKE = 0, BALL, OUT, NUM)
    INNER_ENUM(State, SUCCESS = 0, FAILURE, CONTINUE)
    struct Thrown {
        EBATTING_RESULT result;
        PitchType type;
    };

    // One pitch, in order

    void BeginPitch(PitchType type);
    void SaveStatus(EBATTING_RESULT result);  // also OUT and BASEONBALLS, behind the pitch itself
    void Count(CountType type);
    void Advance(EBATTING_RESULT result);  // the runners
    void Reset() { StrikeCount = BallCount = 0; }
    void BaseReset();

    // Missions

    int CountOf(const PitchingStage::QuestCondition& mission, int thrown) const;
    bool IsLimitReached(const PitchingStage::QuestCondition& mission, int thrown) const;
    State Judge(const PitchingStage& stage, int thrown) const;
    /// Whether the two further missions of a drama stage are met. One that wants so many at least
    /// stays so until a retry.
    std::array<bool, 2> MeetSubMissions(const PitchingStage& stage, int thrown);

    // Begin and retry

    void SetStatus(const PitchingStage::QuestCondition& situation);
    void StatusReset();
    /// After a paid retry. Returns how many balls count as thrown.
    int Restart(const PitchingStage& stage, int thrown);

    int StrikeCount = 0, BallCount = 0, OutCount = 0;
    std::array<bool, 3> BaseState{};
    int MyScoreCount = 0;
    int ScoreCount = 0;       // runs of the batting side
    int FinishedRuns = 0;     // of innings that are over
    int InningCount = 0;      // that are over
    bool IsThreeOut = false;  // since the missions were judged last
    int HitCount = 0, HomerunCount = 0, BallTotalCount = 0, FoulCount = 0, OutTotalCount = 0,
        WhiffCount = 0, LookCount = 0, BaseOnBallsCount = 0;
    int GaugeCount = 0;  // pitches into the batter's circle
    std::vector<Thrown> Results;
    std::array<int, 9> PitchTypeCount{}, PitchTypeStrikeCount{};
    PitchType CurrentBallType = PitchType::NUM;

private:
    struct Run {
        int length = 0;
        size_t end = 0;  // behind its last pitch
    };
    Run LongestRun(bool onlyWhiffs) const;  // the first of them
    int CutBehindRun(bool onlyWhiffs);
    void Tally(const Thrown& pitch);

    std::array<bool, 2> m_IsSubMet{};
};

}  // namespace game
