#pragma once

#include "game/playback/RegularTournament_ReplayWinUI.h"
#include "game/playback/ReplayDriver.h"

namespace game {

/// Plays a match back to its end, tells who has won, and leaves under the black fade.
class WholeReplay : public ReplayDriver {
public:
    FIELDS_OF(ReplayDriver, m_WinEffect, m_SE_Win, m_SE_Lose)

protected:
    void OnGameSet() override;
    /// The winner has been told.
    virtual void OnResultShown() { EndCallback(); }
    /// Under the fade: hides the screen, then tells whoever started it.
    virtual void Hide();

    /// Before each match.
    void Begin(Action finishReplayCallback);
    void EndCallback();

private:
    Need<RegularTournament_ReplayWinUI> m_WinEffect;
    std::string m_SE_Win, m_SE_Lose;
    Action m_cFinishReplayCallback;
    bool m_isLeaving = false;
};

}  // namespace game
