#pragma once

#include <vector>

#include "game/cups/soc/RegularTournament_Pages.h"
#include "game/cups/soc/RegularTournament_ViewBase.h"
#include "game/cups/soc/SOC_BattleList.h"
#include "game/cups/soc/SOC_Notices.h"
#include "game/cups/soc/SOC_RankingResult.h"
#include "game/cups/soc/StatusRadarChart.h"
#include "game/dugout/lineup/DugoutReinforceIcon.h"

namespace game {

/// The cup's top: its menu, and the battles of the day as pages, of which the first tells what is
/// new. Each visit asks the server anew.
class RegularTournament_TopView : public RegularTournament_ViewBase {
public:
    using eTopStatus = SOCTop_Data::eTopStatus;
    using eMoveDirection = SOC_BattleList::eMoveDirection;

    /// The buttons, and the days to come.
    struct Top_Menu {
        FIELDS(m_TopMenu, m_Tournament, m_Ranking, m_MedalCountLabel, m_Cells, m_TodayPop,
               m_Senreki_Blind, m_SOC_HigherRankingHistoryButton)

        void Show(const SOCTop_Data& data) const;

        Need<Node> m_TopMenu;
        Need<Node> m_Tournament, m_Ranking;  // buttons in the same place
        Need<Label> m_MedalCountLabel;
        std::vector<Ref<Label>> m_Cells;  // dates of the next rules
        Need<Node> m_TodayPop;            // names them, if there are any
        Need<Node> m_Senreki_Blind;       // over the record's button
        Need<Node> m_SOC_HigherRankingHistoryButton;
    };
    /// The first page.
    struct FirstView {
        FIELDS(m_FirstView, m_cMatchingView, m_cOffhoursView, m_cRankingResultView, m_cMessageView)

        /// Fills what there is to tell.
        void SetParam(const SOCTop_Data& data);
        void Show(eTopStatus eStatus) const;
        eTopStatus Status() const { return m_notices.empty() ? eTopStatus::None : m_notices[0]; }

        Need<Node> m_FirstView;
        Need<SOC_TopMatch> m_cMatchingView;
        Need<SOC_TopOffhours> m_cOffhoursView;
        Need<SOC_RankingResult> m_cRankingResultView;
        Need<SOC_MessageView> m_cMessageView;
        Ref<Node> m_NextVSModel;            // the board of the next battle
        std::vector<eTopStatus> m_notices;  // the first one shows
    };
    /// The pages, with what stands above them.
    struct Team_Area {
        FIELDS(m_TeamArea, m_MatchHeader, m_PickupPlayer, m_ReinforceIcon, m_RadarChart,
               m_cViewList)

        Need<Node> m_TeamArea, m_MatchHeader;
        Need<Node> m_PickupPlayer;  // opens the chart
        Need<DugoutReinforceIcon> m_ReinforceIcon;
        Need<StatusRadarChart> m_RadarChart;
        Need<SOC_BattleList> m_cViewList;
    };

    void Enter(Action onOpened) override;
    void Leave(Action onClosed) override;
    void SwipeEnd(const Swipe& swipe) override;
    /// Not while a match or a story is shown, nor before the player has turned from a result to
    /// what lies behind it: the server tells it once.
    bool GrowsOld() const override;
    void OnClickMisc(const Ref<Node>& obj) override;
    void OnFinishInAnimation();

    FIELDS_OF(RegularTournament_ViewBase, m_TopMenu, m_TeamArea, m_FirstView, m_HeaderSprite, m_OP,
              m_ED)
    METHODS_OF(RegularTournament_TopView, RegularTournament_ViewBase, OnFinishInAnimation)

private:
    Routine Start();
    Routine ShowOpening();
    Routine OfferReplay();
    Routine ShowEnding();
    void Build();
    void SetupMatchHeader();
    void ShowTeamArea();
    void ShowFirstTutorial();
    void Page(eMoveDirection direction);
    void OnPaged(bool wasFirstView);
    void ShowChart();
    void ShowRules(size_t rule);
    bool CanTouch() const;
    void TearDown();

    Top_Menu m_TopMenu;
    Team_Area m_TeamArea;
    FirstView m_FirstView;
    Need<SpriteView> m_HeaderSprite;  // the cup's logo
    Need<RegularTournament_OP> m_OP;
    Need<RegularTournament_ED> m_ED;

    SOCTop_Data cTopData;
    bool m_bStart = false;  // built, and all of it has come in
    bool m_isPaging = false;
};

}  // namespace game
