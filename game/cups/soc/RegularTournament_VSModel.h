#pragma once

#include <string>
#include <vector>

#include "game/cups/soc/SOCTop_Data.h"
#include "game/playback/SOC_ScoreDigits.h"
#include "toolkit/Label.h"
#include "toolkit/SpriteView.h"

namespace game {

using namespace toolkit;

class MainMatch_View;

/// A board with both teams of a battle: when it starts, or how it has ended.
class RegularTournament_VSModel : public Component {
public:
    struct Team {
        FIELDS(m_TeamName, m_TeamColor, m_TeamLogo, m_RankingLabel, m_WinLabel, m_TeamPowerLabel,
               m_TeamNameLabel, m_FansLabel, m_TeamAbiPowerLabel, m_TeamDebuffedPowerLabel,
               m_HomeTexture, m_VisitorTexture, m_RoundIcons, m_roundIconsPS, m_lstRoundIcon,
               m_lstRoundIconPS)

        void SetParam(const SOCTop_Data::Player& side, bool bPlayer, bool bFinish,
                      bool bTournament);
        /// The strength of others stays hidden.
        void UpdateBattlePower(int64_t power, int64_t abiPower, int64_t debuffedPower) const;
        /// Won and lost rounds; `secondRow`: of the post season.
        void SetupRound(const std::vector<bool>& rounds, bool secondRow) const;

        Need<SpriteView> m_TeamName, m_TeamColor, m_TeamLogo;  // of its club
        Need<Label> m_RankingLabel, m_WinLabel, m_TeamPowerLabel, m_TeamNameLabel, m_FansLabel;
        Need<Label> m_TeamAbiPowerLabel, m_TeamDebuffedPowerLabel;
        Need<Node> m_HomeTexture, m_VisitorTexture;
        Need<Node> m_RoundIcons, m_roundIconsPS;
        std::vector<Ref<SpriteView>> m_lstRoundIcon, m_lstRoundIconPS;
        bool m_bPlayer = false, m_bFinish = false;
    };
    struct Battle {
        FIELDS(m_WaitGroup, m_FinishGroup, m_WaitGroup_StartDateLabel, m_WaitGroup_StartTimeLabel,
               m_WaitGroup_WaitTimeLabel, m_FinishGroup_StartDateLabel,
               m_FinishGroup_StartTimeLabel)

        void Initialize(const SOCTop_Data::Battle& battle, bool bFinish);
        void updateTimeLabel() const;
        static int64_t StartOf(const SOCTop_Data::Battle& battle);  // Unix seconds; 0: unknown
        /// "09:05"; "--:--" when it has begun.
        static std::string TimeText(int64_t seconds);

        Need<Node> m_WaitGroup, m_FinishGroup;
        Need<Label> m_WaitGroup_StartDateLabel, m_WaitGroup_StartTimeLabel;
        Need<Label> m_WaitGroup_WaitTimeLabel;
        Need<Label> m_FinishGroup_StartDateLabel, m_FinishGroup_StartTimeLabel;
        int64_t m_cDateTime = 0;  // when it starts; Unix seconds
    };

    /// A new board below the parent, from the scene's pool; none without its template.
    static Ref<RegularTournament_VSModel> CreateVSModel(const Ref<Node>& parent,
                                                        const SOCTop_Data::Battle& battle,
                                                        bool bFinish, bool bTournament);

    void OnFrame() override { m_Battle.updateTimeLabel(); }

    void SetParam(const SOCTop_Data::Battle& battle, bool bFinish, bool bTournament);
    void ChangeMatch(const SOCTop_Data::BattleResult& result);
    const Need<MainMatch_View>& MatchView() const { return m_cMatchModel; }

    FIELDS(m_Player, m_Opponent, m_Battle, m_PlayerScore, m_OpponentScore, m_cMatchModel)

private:
    void SetRoundStatus(const SOCTop_Data::Battle& battle, bool bFinish, bool bTournament);

    Team m_Player, m_Opponent;
    Battle m_Battle;
    Need<SOC_ScoreDigits> m_PlayerScore, m_OpponentScore;
    Need<MainMatch_View> m_cMatchModel;
};

}  // namespace game
