#pragma once

#include <array>
#include <cstdint>
#include <string>
#include <vector>

#include "game/pennant/result/PennantBattleResult.h"
#include "game/pennant/result/UI_PenanntScoreDigits.h"
#include "toolkit/Grid.h"
#include "toolkit/Label.h"
#include "toolkit/ScrollView.h"
#include "toolkit/SpriteView.h"
#include "toolkit/TouchBox.h"

/// The parts of a result's screen, as fields of it.
namespace game::Baseball::Pennant {

/// The pages; a page's tab has its number less one.
ENUM(eResultVIEWTYPE, NONE = 0, SCORE, BATTER_RESULT, PITCHER_RESILT, ABIRITY_RESULT, REPLAY)

/// The sprite of a club's logo.
std::string GetTeamLogo(int nTeamId);

/// A team: its club, its strength, where it stands.
class ResultTeamModel {
public:
    /// The strength of others than the player's team stays hidden.
    void SetParam(const Team& team);
    void UpdateBattlePpower(int64_t npower);
    void SetAbiPower(int64_t nAbiPower);
    void SetDebuffedPower(int64_t nDebuffedPower);

    FIELDS(m_TeamName, m_TeamNameLabel, m_TeamLevelLabel, m_BattlePowerLabel, m_AbiPowerLabel,
           m_DebuffedPowerLabel, m_ClassSprite, m_HomeVisitor_Logo, m_HomeVisitor_Line, m_RacePoint,
           m_lstTeamLogo)

    Need<toolkit::SpriteView> m_TeamName;
    Need<toolkit::Label> m_TeamNameLabel, m_TeamLevelLabel;
    Need<toolkit::Label> m_BattlePowerLabel, m_AbiPowerLabel, m_DebuffedPowerLabel;
    Need<toolkit::SpriteView> m_ClassSprite, m_HomeVisitor_Logo, m_HomeVisitor_Line;
    Need<toolkit::Label> m_RacePoint;
    std::vector<Ref<Node>> m_lstTeamLogo;  // of club 1 and on

private:
    bool m_bPlayer = false;
};

/// A team in a match.
struct ResultSide {
    const Team& team;
    std::vector<int> runs;              // by inning
    std::vector<std::string> homeruns;  // a line for each
};

/// Who has won, who has lost, and who has saved the match.
struct PitcherDecisions {
    FIELDS(m_WinPitcher_Name, m_WinPitcher_Win, m_WinPitcher_Lose, m_SavePitcher,
           m_SavePitcher_Count, m_LosePitcher_Name, m_LosePitcher_Win, m_LosePitcher_Lose)

    void SetPitcherParam(const ScoreResult& result);

    Need<toolkit::Label> m_WinPitcher_Name, m_WinPitcher_Win, m_WinPitcher_Lose;
    Need<toolkit::Label> m_SavePitcher, m_SavePitcher_Count;
    Need<toolkit::Label> m_LosePitcher_Name, m_LosePitcher_Win, m_LosePitcher_Lose;
};

/// Innings, pitchers, home runs, and what the match has brought.
struct ScoreResultView : PitcherDecisions {
    static constexpr int nIncentiveDefaultY = -50, nIncentiveRange = 75;

    FIELDS_OF(PitcherDecisions, m_HomeTeamLogo, m_VisitorTeamLogo, m_HomeName, m_VisitorName,
              m_HomerunLogo_Home, m_HomerunLogo_Visitor, m_HomerunLabel_Home,
              m_HomerunLabel_Visitor, m_Incentive, m_lstVisitorScore, m_lstHomeScore, m_ScrollView,
              m_BelowHomeruns, m_Sababi, m_SababiLabel, m_RPArrow, m_RacePoint, m_PointRP)

    void Initialize() { ResetIncentive(); }
    /// Innings that a list lacks stay empty.
    void SetScoreBoardParam(const ResultSide& home, const ResultSide& visitor);
    void SetHomerunParam(const ResultSide& home, const ResultSide& visitor);
    void SetRacePoint(int nRacePoint);
    void AddSubAbi(const std::string& strSababi);  // an empty text hides the line
    void AddIncentive(const std::string& strText, const std::string& imgURL, int nIndex);
    void ResetIncentive();

    Need<toolkit::SpriteView> m_HomeTeamLogo, m_VisitorTeamLogo;
    Need<toolkit::Label> m_HomeName, m_VisitorName;
    Need<toolkit::SpriteView> m_HomerunLogo_Home, m_HomerunLogo_Visitor;
    Need<toolkit::Label> m_HomerunLabel_Home, m_HomerunLabel_Visitor;
    Need<Node> m_BelowHomeruns;  // moves down with long lists
    Need<Node> m_Incentive;      // holds the rewards
    std::vector<Ref<UI_PenanntScoreDigits>> m_lstVisitorScore, m_lstHomeScore;  // by inning
    Need<toolkit::ScrollView> m_ScrollView;
    Need<Node> m_Sababi;
    Need<toolkit::Label> m_SababiLabel;
    Need<toolkit::SpriteView> m_RPArrow;
    Need<toolkit::Label> m_RacePoint, m_PointRP;
};

/// Batters or pitchers, a row each, both teams below each other.
struct PlayerResultView {
    FIELDS(m_MatchPlayer, m_MatchOpponent, m_PlayerTeamLogo, m_OpponentTeamLogo, m_PlayerTeamName,
           m_OpponentTeamName, m_ScrollView, m_Grid)

    void SetParam(int nteamId1, int nTeamId2, const std::string& strTeamName1,
                  const std::string& strTeamName2);
    /// The lines of both teams, in rows from the scene's pool.
    void Show(const std::vector<BatterResult>& player, const std::vector<BatterResult>& opponent);
    void Show(const std::vector<PitcherResult>& player, const std::vector<PitcherResult>& opponent);
    void Reset();
    size_t RowCount() const { return m_rows.size(); }

    Need<Node> m_MatchPlayer, m_MatchOpponent;  // headings
    Need<toolkit::SpriteView> m_PlayerTeamLogo, m_OpponentTeamLogo;
    Need<toolkit::Label> m_PlayerTeamName, m_OpponentTeamName;
    Need<toolkit::ScrollView> m_ScrollView;
    Need<toolkit::Grid> m_Grid;

private:
    template <class Line>
    void Add(Node& heading, const std::vector<Line>& lines);
    void Add(Node& cObj);
    void Reflesh();

    std::vector<Ref<Node>> m_rows;
};

/// What abilities both teams have used.
struct AbilityResultView {
    FIELDS(m_ScrollView, cCollider, m_PlayerTeamLogo, m_OpponentTeamLogo, m_PlayerTeamName,
           m_OpponentTeamName, m_PlayerTeamAbi, m_PlayerCharacterAbi, m_PlayerSpecial,
           m_OpponentTeamAbi, m_OpponentCharacterAbi, m_OpponentSpecial)

    void SetParam(const PennantBattleResult& result);
    void Reset();
    /// A frame after it is shown: the area that can be dragged is as high as the texts.
    void Refresh();

    Need<toolkit::ScrollView> m_ScrollView;
    Need<toolkit::TouchBox> cCollider;
    Need<toolkit::SpriteView> m_PlayerTeamLogo, m_OpponentTeamLogo;
    Need<toolkit::Label> m_PlayerTeamName, m_OpponentTeamName;
    Need<toolkit::Label> m_PlayerTeamAbi, m_PlayerCharacterAbi, m_PlayerSpecial;
    Need<toolkit::Label> m_OpponentTeamAbi, m_OpponentCharacterAbi, m_OpponentSpecial;
};

}  // namespace game::Baseball::Pennant
