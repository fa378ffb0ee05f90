#pragma once

#include "game/pennant/result/BattleResultBase.h"
#include "game/pennant/result/PennantResult.h"
#include "game/pennant/result/ResultViews.h"
#include "game/playback/SOC_ScoreDigits.h"
#include "game/ui/UtilUIBase.h"

namespace game {

class PennantResultView;

/// The result of a match: both teams, the score, and all lines of the match in tabs.
class Pennant_ResultUI : public UtilUIBase {
public:
    /// `bAction`: the match was played just now, and its rewards are told one by one.
    void SetParam(PennantResultView& cRoot, const PennantResult& cParam, Action selectReplay,
                  bool bAction);
    void Hide() { m_BattleResult->Hide(); }

    void SetScore(int nLeft, int nRight);  // the player's is on the left
    void SelectReplay(int nBattleId);
    void AskForReplay() { StartRoutine(ConfirmReplay()); }
    void OnClickMisc(const Ref<Node>& obj) override;

    FIELDS(m_Player, m_Opponent, m_PlayerScore, m_OpponentScore, m_BattleResult, m_BackButton,
           m_TopButton, m_ReplayButton_2017, m_MatchDay_Label)

private:
    Routine ConfirmReplay();
    Routine TellRewards();

    Baseball::Pennant::ResultTeamModel m_Player, m_Opponent;
    Need<SOC_ScoreDigits> m_PlayerScore, m_OpponentScore;
    Need<BattleResultBase> m_BattleResult;
    Need<Node> m_BackButton, m_TopButton, m_ReplayButton_2017;
    Need<Label> m_MatchDay_Label;

    Ref<PennantResultView> m_SceneRoot;
    PennantResult m_Data;
    Action m_SelectReplay;
};

}  // namespace game
