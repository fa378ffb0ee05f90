#pragma once

#include <array>

#include "game/events/panelpitching/StruckoutData.h"

namespace game::Struckout {

/// How a game stands: the panels on the board and on the stack, whose turn it is, and what his
/// throw aims at and breaks. Panels are named by their ids, which go round: after the last comes 1.
class StruckoutStatus {
public:
    static constexpr int PANEL_NUM = 9;
    static constexpr int PITCHER_NUM = 9;
    static constexpr int PANEL_QUEUE_MAX_NORMAL = 5;
    static constexpr int PANEL_QUEUE_MAX_BURST = 10;

    using Slot = std::optional<int>;

    StruckoutStatus(int largestPanelId, int pitcherNum);

    int PaneQueueMaxCount() const { return static_cast<int>(StackPanelIds.size()); }
    std::vector<int> WillBeDestroyedPanelIds() const;
    std::array<Slot, PANEL_NUM> AfterChargedPanelIds() const;  // the board after the refill

    // The refill: broken slots take the stack's panels, the first slot the top one, then the stack
    // moves up and takes new ones from below.

    void MovePanelsFromStackToStruckout();
    void ChargePanelsToStack();

    /// Plays a throw that was made before. Returns what of it fits this game, or nothing.
    std::optional<PitchingResult> RestorePanelStatus(const PitchingResult& result);
    const PitchingResult* GetLastPitchingResult() const;
    int CalcCurrentPitcherIndexFromPitchingResult() const;
    void GoToNextPitcher();

    /// Keeps the first speed that is drawn in a turn.
    int DecideClosingCircleSpeed(int value);
    void ResetCloseingCircleSpeed() { m_closingCircleSpeed.reset(); }

    std::array<Slot, PANEL_NUM> StruckoutPanelIds;  // none: broken, waiting for the refill
    std::vector<Slot> StackPanelIds;                // the next one first
    std::vector<int> WillBeDestroyedPanelIndexs;    // slots that the throw breaks, in order
    std::vector<int> WillBeKaboomedPanelIndexes;    // those among them that blasts break, and bombs
    Vec2 BallCoursePoint{0};                        // see PanelBoard
    ControlGrade ControlResult = ControlGrade::CANCELED;
    bool WhetherHaveBeenBallThrown = false;
    int currentPitcherIndex = 0;
    bool WhetherFinishGame = false;
    std::array<std::optional<PitchingResult>, PITCHER_NUM> PitchingResults;
    std::array<float, 5> KindToPanelSize{};  // by PanelKind, for the present pitcher

private:
    int TakeNextId();
    std::vector<int> SlotsOf(const std::vector<int>& panelIds) const;
    int LastPitcher() const { return m_pitcherNum - 1; }

    int m_largestPanelId;
    int m_pitcherNum;
    int m_nextStackId = 1;
    std::optional<int> m_closingCircleSpeed;
};

}  // namespace game::Struckout
