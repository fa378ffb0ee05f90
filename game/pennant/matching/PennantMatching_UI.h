/*
 * Declares the view of a drawn matching, with the widgets for both teams, the chart, the costs and
 * the battle button. PennantMatching_Root calls Initialize for each matching it receives, and this
 * view reads everything back from that root. Initialize therefore has to come before any tap is
 * handled.
 */
#pragma once

#include <string>

#include "game/pennant/matching/PennantMatching.h"
#include "game/ui/UtilUIBase.h"
#include "game/ui/widgets/UI_RadarChart.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"
#include "toolkit/SpriteView.h"

namespace game {

class PennantMatching_Root;

/// Both teams side by side, what is at stake, and the ways on: to the match, to another opponent.
class PennantMatching_UI : public UtilUIBase {
public:
    // One team's widgets. Both sides use the same set, so ShowTeam can fill either and is told by
    // a flag which one it has.
    struct MatchingTeamUI {
        FIELDS(m_TeamLogo, m_Thumbnail, m_TeamName, m_TeamLevel, m_PitcherName, m_BattlePowar,
               m_Class, m_Crown, m_RatingPoint, m_WinLose, m_BrixaClassEffect)

        Need<SpriteView> m_TeamLogo;
        Need<PictureView> m_Thumbnail;
        Need<Label> m_TeamName, m_TeamLevel, m_PitcherName, m_BattlePowar;
        Need<SpriteView> m_Class;
        Need<Node> m_Crown;  // of the highest class, as is the effect
        Need<Label> m_RatingPoint, m_WinLose;
        Need<Node> m_BrixaClassEffect;
    };

    void Initialize(PennantMatching_Root& root);
    void Hide();
    // Starts the match at once, without the question or the test of bButtonEnable; AskForBattle
    // does both before calling it.
    void StartBattle();
    void OnClickMisc(const Ref<Node>& obj) override;
    void OnClickBack(const Ref<Node>& obj) override { OnClickMisc(obj); }

    FIELDS(m_HeaderLabel, m_PlayerTeamUI, m_OpponentTeamUI, m_RadarChart, m_ChartLevel_10,
           m_ChartLevel_0, m_ChangeMoney, m_TotalMoney, m_BattleCount, m_BattleButton,
           m_WinRacePoint, m_LoseRacePoint)

private:
    void SetParam();
    void ShowTeam(const MatchingTeamUI& shown, const PennantMatching::Team& team, bool isPlayer);
    void ShowChart();
    std::string BattleCountText() const;
    Routine AskForBattle();
    Routine AskForChange();
    Routine ShowPrediction();

    // Unset until Initialize has run.
    Ref<PennantMatching_Root> m_SceneRoot;
    Need<Label> m_HeaderLabel;
    MatchingTeamUI m_PlayerTeamUI, m_OpponentTeamUI;
    Need<UI_RadarChart> m_RadarChart;
    // The first holds the tens, or the sole digit of a level below ten; the second holds the units
    // and is hidden then.
    Need<SpriteView> m_ChartLevel_10, m_ChartLevel_0;
    Need<Label> m_ChangeMoney, m_TotalMoney;
    Need<Label> m_BattleCount;
    Need<SpriteView> m_BattleButton;
    Need<Label> m_WinRacePoint, m_LoseRacePoint;
    bool bButtonEnable = true;  // no match has been started
};

}  // namespace game
