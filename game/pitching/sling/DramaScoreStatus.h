#pragma once

#include "game/pitching/sling/DramaSubMissionBase.h"
#include "game/pitching/sling/ScoreStatus.h"

namespace game::SlingPitching {

/// The end of an inning: the lead has to last until the third out.
class DramaScoreStatus : public ScoreStatus {
public:
    static constexpr int INDEX_HOME_BASE = 0, INDEX_FIRST_BASE = 1, INDEX_SECOND_BASE = 2,
                         INDEX_THIRD_BASE = 3, INDEX_HOME_IN = 4;

    /// From base to base. HOME_IN: he scored; the same twice: he stayed.
    struct RunnerAdvanceStatus {
        int PreviousPos, CurrentPos;

        bool operator==(const RunnerAdvanceStatus&) const = default;
    };

    bool IsSubMission1Success() const override { return IsSuccess(0); }
    bool IsSubMission2Success() const override { return IsSuccess(1); }
    int SubMissionScore1() const override { return Progress(0); }
    int SubMissionScore2() const override { return Progress(1); }

    void Init(const SlingPitchingPlayData& play) override;
    void OnUpdate(IngameState current, IngameState entered) override;
    void UpdateFromResult(const BallResultStatus& result) override;

    bool HasRunner(int base) const { return basesStatus[static_cast<size_t>(base)]; }
    int RunnerCount() const;
    /// Whether the pitcher takes the mound for another pitch.
    bool IsPositioning() const { return m_State == IngameState::PitcherPositioning; }
    /// Of the last pitch.
    const std::vector<RunnerAdvanceStatus>& RunnerAdvanceStatusList() const {
        return m_runnerAdvanceStatusList;
    }
    const std::vector<std::unique_ptr<DramaSubMissionBase>>& SubMissions() const {
        return m_subMissions;
    }
    int CrownCount(size_t first = 0) const;  // earned by the sub-missions from that one on

    int Score_My = 0, Score_Enemy = 0;
    int Count_Ball = 0, Count_Strike = 0, Count_Out = 0;

protected:
    virtual size_t SubMissionCount() const { return 2; }
    virtual bool IsAhead() const { return Score_My >= Score_Enemy; }

    bool IsSuccess(size_t index) const;
    int Progress(size_t index) const;

private:
    void UpdateFromBattingResult(EBATTING_RESULT result);
    void AdvanceRunncer(int bases);
    void AdvanceRunnerOn4Ball();
    void Advance(int base, int bases);
    void AddOutCount(int outs);
    void KillRunner(int runners);
    void ChangeBatter();
    void CheckFinish();

    std::array<bool, 4> basesStatus{};  // the batter, then who stands on first, second and third
    std::vector<std::unique_ptr<DramaSubMissionBase>> m_subMissions;
    bool m_isAddOut = false;  // by the last pitch
    std::vector<RunnerAdvanceStatus> m_runnerAdvanceStatusList;
};

/// The same on the board game, where a tie isn't enough.
class SugorokuScoreStatus : public DramaScoreStatus {
public:
    int GetClearRate() const override {
        return IsFailureEnd ? 0 : IsSuccess(0) + IsSuccess(1) + IsSuccess(2);
    }

protected:
    size_t SubMissionCount() const override { return 4; }
    bool IsAhead() const override { return Score_My > Score_Enemy; }
};

}  // namespace game::SlingPitching
