#pragma once

#include <string>

#include "game/pennant/UI_PennantRPEffect.h"
#include "game/playback/Pennant_ReplaySet.h"
#include "game/playback/Pennant_ReplayUI.h"
#include "game/playback/WholeReplay.h"

namespace game {

/// Plays a match of the season: line-ups, the match on the board, who has won, race points.
class Pennant_BattleUI : public WholeReplay {
public:
    void OnWake() override;

    /// `isNew`: the match can be skipped; an earlier one can be left.
    void StartLoadAndShow(const JSONElement& match, bool isNew, Action finishReplayCallback);

    FIELDS_OF(WholeReplay, m_ReplayUI, m_SetUI, m_RPEffect)

protected:
    Pennant_ReplayUI_Base& Board() const override { return *m_ReplayUI; }
    void OnResultShown() override;

private:
    void GetJson(const JSONElement& match, bool isNew);
    void Show();

    Need<Pennant_ReplayUI> m_ReplayUI;
    Need<Pennant_ReplaySet> m_SetUI;
    Need<UI_PennantRPEffect> m_RPEffect;
};

}  // namespace game
