#pragma once

#include "game/app/SingletonComponent.h"
#include "game/events/panelpitching/PanelBoard.h"
#include "game/events/panelpitching/StruckoutScoreInfo.h"
#include "game/events/panelpitching/StruckoutStatus.h"

namespace game::Struckout {

/// Runs a game of panel pitching: what a throw breaks and earns, and that the server hears of it. A
/// throw is saved until then, so that neither a crash nor a lost reply takes it back.
class StruckoutManager : public SingletonComponent<StruckoutManager> {
public:
    static constexpr const char* PITCHING_RESULT_PLAYER_PREFS_KEY = "RecordingPitchingResult";

    /// Until all earlier throws are on the board, and the server has the last one.
    Routine Init(std::shared_ptr<const StruckoutData> data);

    StruckoutStatus& Status() { return *m_Status; }
    const StruckoutData& Data() const { return *m_Data; }
    const StruckoutScoreInfo& ScoreInfo() const { return m_ScoreInfo; }
    const std::optional<StruckoutResultData>& ResultData() const { return m_ResultData; }
    PitchType CurrentPitchType() const { return m_CurrentPitchType; }
    bool IsBurst() const { return m_Data->IsBurst(); }
    bool IsTutorialMode() const { return m_TutorialMode; }
    bool IsFinishPitching() const { return m_Status->WhetherFinishGame; }

    // The pitcher on the mound

    const StruckoutPitcher& CurrentPitcherData() const;
    const PitcherParam& CurrentPitcherParam() const { return CurrentPitcherData().pitcherParam; }
    bool IsLeftHand() const;
    int CurrentPitcherParameterStage(ParameterKind kind) const;
    int CurrentPitcherPanelStage(PanelKind kind) const;
    float CurrentPitcherPanelSize(PanelKind kind) const;
    void ReflectPanelSize();
    int GetCurrentPitcherIndexBonusRate() const;
    int DecideClosingCircleSpeed();

    // His throw

    /// The slots that a ball there breaks, in order. Notes down the blasts among them.
    std::vector<int> GetDestroyedPanelIndexs(Vec2 course);
    /// Whether an inaccurate throw may break these: small panels break alone.
    bool IsEnablePanelHit(const std::vector<int>& slots) const;
    /// It can't be taken back from here on.
    void DecidePitchingResults();
    std::vector<PanelData> CurrentPitchingBreakingPanels() const;
    int GetCurrentPitchingPoint() const;
    bool IsBreakingValidBonusPanel() const;
    Routine SendServerPitchingResult();

    // Panels; those of empty places are disabled

    std::vector<PanelData> GetStruckoutPanelDatas() const;
    std::vector<PanelData> GetStackPanelDatas() const;
    std::vector<PanelData> GetAfterChargedStruckoutPanelDatas() const;
    std::vector<SpecialPanelKind> GetValidSpecialPanelKindList() const;

    FIELDS(m_TutorialMode)

private:
    void Restore(const PitchingResult& result);
    void DecidePitchType();
    static void ForgetSavedThrow();

    bool m_TutorialMode = false;  // nothing is saved or sent
    std::shared_ptr<const StruckoutData> m_Data;
    std::optional<StruckoutStatus> m_Status;
    StruckoutScoreInfo m_ScoreInfo;
    std::optional<StruckoutResultData> m_ResultData;
    PitchType m_CurrentPitchType = PitchType::STRAIGHT;
};

}  // namespace game::Struckout
