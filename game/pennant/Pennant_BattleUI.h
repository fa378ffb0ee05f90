#pragma once

#include <string>

#include "game/pennant/UI_PennantRPEffect.h"
#include "game/playback/Pennant_ReplaySet.h"
#include "game/playback/Pennant_ReplayUI.h"
#include "game/playback/RegularTournament_ReplayWinUI.h"
#include "game/playback/ReplayDriver.h"

namespace game {

/// Plays a match of the season: line-ups, the match on the board, who has won, race points.
class Pennant_BattleUI : public ReplayDriver {
public:
    void OnWake() override;

    /// `isNew`: the match can be skipped; an earlier one can be left.
    void StartLoadAndShow(const JSONElement& match, bool isNew, Action loadedCallback,
                          Action finishReplayCallback);

    FIELDS_OF(ReplayDriver, m_ReplayUI, m_SetUI, m_WinEffect, m_RPEffect, m_SE_Win, m_SE_Lose)

protected:
    Pennant_ReplayUI_Base& Board() const override { return *m_ReplayUI; }
    void OnGameSet() override { ShowWinLose(); }

private:
    void GetJson(const JSONElement& match, bool isNew);
    void Show();
    void ShowWinLose();
    void WinLoseCallback();
    void EndCallback();
    void Hide();

    Need<Pennant_ReplayUI> m_ReplayUI;
    Need<Pennant_ReplaySet> m_SetUI;
    Need<RegularTournament_ReplayWinUI> m_WinEffect;
    Need<UI_PennantRPEffect> m_RPEffect;
    std::string m_SE_Win, m_SE_Lose;

    Action m_cFinishReplayCallback;
    bool m_isLeaving = false;
};

}  // namespace game
