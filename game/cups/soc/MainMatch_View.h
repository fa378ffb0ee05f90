#pragma once

#include <string>
#include <vector>

#include "game/cups/soc/SOCTop_Data.h"
#include "game/pennant/result/ResultViews.h"
#include "game/ui/UtilUIBase.h"
#include "toolkit/Panel.h"

namespace game {

class RegularTournament_VSModel;

/// The matches of a battle on its board, a tab for each: score, batters, pitchers, and the way to
/// the replay. The lines can be folded away; the board hides the button for it, as its tabs always
/// show.
class MainMatch_View : public UtilUIBase {
public:
    INNER_ENUM(eVIEWTYPE, NONE = 0, SCORE, BATTER_RESULT, PITCHER_RESILT, REPLAY)

    struct Tab {
        FIELDS(m_lstMatchBGTab, m_lstMatchLabelTab, m_lstResultTab)

        std::vector<Ref<SpriteView>> m_lstMatchBGTab, m_lstMatchLabelTab;  // by match
        std::vector<Ref<SpriteView>> m_lstResultTab;                       // by eVIEWTYPE
    };
    /// Runs, pitchers, home runs.
    struct ResultView : Baseball::Pennant::PitcherDecisions {
        FIELDS_OF(PitcherDecisions, m_HomeName, m_VisitorName, m_HomerunLabel_Player,
                  m_HomerunLabel_Opponent, m_HomerunLogo_Win, m_HomerunLogo_Lose, m_lstVisitorScore,
                  m_lstHomeScore, m_ScrollView)

        void SetParam(const SOCTop_Data::Battle& battle, const SOCTop_Data::BattleResult& result);

        Need<Label> m_HomeName, m_VisitorName;
        Need<Label> m_HomerunLabel_Player, m_HomerunLabel_Opponent;
        Need<SpriteView> m_HomerunLogo_Win, m_HomerunLogo_Lose;  // the player's, the opponent's
        std::vector<Ref<SpriteView>> m_lstVisitorScore, m_lstHomeScore;
        Need<ScrollView> m_ScrollView;  // of the home runs
    };

    void setParam(const SOCTop_Data::Battle& battle);
    /// The score of the first match; nothing for a battle that wasn't played.
    void Show();
    void Hide();
    void ChangeViewType(eVIEWTYPE type);
    void ChangeMatch(int matchNumber);  // from 1
    void ChangeViewType_Schedule();     // nothing is folded there
    void ChangeMenuView(bool bHideMenu);
    void OnClickMisc(const Ref<Node>& obj) override;

    static std::string GetTeamLogo(int clubId);

    FIELDS(m_cVSModel, m_Lines, m_cScrollTriangle, m_cScrollFade, m_Menu_Sprite, m_ScoreView,
           m_BattingStatus_View, m_PitchingStatus_View, m_cTab, m_cResult, m_cBatterResult_TeamData,
           m_cPitcherResult_TeamData)

private:
    const SOCTop_Data::BattleResult* Match() const;
    const Need<Node>& PageOf(eVIEWTYPE type) const;
    void Fill(eVIEWTYPE type);
    void FillTable(Baseball::Pennant::PlayerResultView& table, bool isBatting);
    void Clear();
    void ShowScrollHint(bool isShown) const;
    void ShowTabs();
    void Fold(bool isFolded, float seconds);  // 0: at once
    Routine AskForReplay();

    Need<RegularTournament_VSModel> m_cVSModel;
    Need<Panel> m_Lines;                          // what can be folded away
    Need<Node> m_cScrollTriangle, m_cScrollFade;  // tell that there are more
    Need<SpriteView> m_Menu_Sprite;
    Need<Node> m_ScoreView, m_BattingStatus_View, m_PitchingStatus_View;
    Tab m_cTab;
    ResultView m_cResult;
    Baseball::Pennant::PlayerResultView m_cBatterResult_TeamData, m_cPitcherResult_TeamData;

    SOCTop_Data::Battle m_cBattleData;
    eVIEWTYPE m_NowType = eVIEWTYPE::NONE;
    int m_nCurrentMatch = 1;
    bool m_bShowMenu = false;  // folded
};

}  // namespace game
