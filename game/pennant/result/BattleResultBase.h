#pragma once

#include <vector>

#include "game/pennant/PennantTabs.h"
#include "game/pennant/result/PennantResult.h"
#include "game/pennant/result/ResultViews.h"

namespace game {

class Pennant_ResultUI;

/// The lines of a match in tabs: score, batters, pitchers, abilities; the last tab plays it back.
class BattleResultBase : public Component {
public:
    using eResultVIEWTYPE = Baseball::Pennant::eResultVIEWTYPE;

    void SetResultUI(Pennant_ResultUI& ui) { m_PennantUI = &ui; }
    void SetParam(const PennantResult& cResultParam) { m_cResultParam = cResultParam; }
    void Show();
    void Hide();
    void ChangeViewType(eResultVIEWTYPE eType);
    /// Of one of its tabs, whose name ends in the number of the page.
    void CheckClickMisc(const Ref<Node>& obj);
    static bool IsTab(const Node& button);

    FIELDS(m_cScrollTriangle, m_cScrollFade, m_ScoreView, m_BattingStatus_View,
           m_PitchingStatus_View, m_AbilityStatus_View, m_ScoreResult, m_BatterResult,
           m_PitcherResult, m_AbilityResult, m_TabManager)

private:
    const Need<Node>& PageOf(eResultVIEWTYPE eType) const;
    void Close(eResultVIEWTYPE eType);
    void CreateScoreView();
    void CreateIncentives();
    void CreateBatterResult();
    void CreatePitcherResult();
    Routine RefreshAbilities();

    Need<Node> m_cScrollTriangle, m_cScrollFade;  // tell that a page can be scrolled
    Need<Node> m_ScoreView, m_BattingStatus_View, m_PitchingStatus_View, m_AbilityStatus_View;
    Baseball::Pennant::ScoreResultView m_ScoreResult;
    Baseball::Pennant::PlayerResultView m_BatterResult, m_PitcherResult;
    Baseball::Pennant::AbilityResultView m_AbilityResult;
    Baseball::Pennant::TabManager m_TabManager;

    eResultVIEWTYPE m_NowType = eResultVIEWTYPE::NONE;
    Ref<Pennant_ResultUI> m_PennantUI;
    PennantResult m_cResultParam;
};

}  // namespace game
