/*
 * Declares the ranking view, the records it reads and the slots it writes them to. EntryUser and
 * NodeInfo are built from the reply and replaced with each load, while TeamInfo, GroupLeagueInfo
 * and RankingNode hold parts of the scene and are refilled through InActive and Setup. The request
 * at the end carries the wanted stage to the server.
 */
#pragma once

#include <string>
#include <vector>

#include "game/cups/soc/RegularTournament_ViewBase.h"
#include "game/data/JSONElement.h"
#include "game/data/PlayerName.h"
#include "game/net/DBRequest.h"
#include "toolkit/Label.h"
#include "toolkit/SpriteView.h"

namespace game {

/// Where the player's team stands in the cup: the table of its group, the post season of the three
/// best, or the rounds of the tournament. Arrows lead from stage to stage.
class RegularTournament_RankView : public RegularTournament_ViewBase {
public:
    // The server uses the same numbers: the request sends them and the reply is cast to them, so
    // the order can't change. The tournament's rounds have to follow one another, as a round's
    // index is its distance from TOURNAMENT_1ST.
    INNER_ENUM(RANK_STATE, GROUP_LEAGUE = 0, POST_SEASON, TOURNAMENT_1ST, TOURNAMENT_2ND,
               TOURNAMENT_3RD, TOURNAMENT_FINAL, MAX, NONE)

    struct EntryUser {
        // Who the team is comes from "data", its results from "standings".
        explicit EntryUser(const JSONElement& entry);

        std::string UserId;
        PlayerName Name;
        // A Team of 0 or less shows no logo.
        int Team = 0, Pref = 0;
        int Rank = 0, Win = 0, Lose = 0;
        // Kept and shown as the server words them; nothing is calculated from them.
        std::string WinPercentage, Behind;
        int ScoreDiff = 0;
    };
    /// A match of a bracket.
    struct NodeInfo {
        explicit NodeInfo(const JSONElement& match);

        std::string UserIdA, UserIdB;
        // Games won by each side; the larger number decides who goes on.
        int ScoreA = 0, ScoreB = 0;
    };
    struct TeamInfo {
        FIELDS(m_TeamLogo, m_TeamName, m_Background, m_BackgroundNameForamt)

        void InActive() const;
        // The id is compared with the user's to choose the background.
        void Setup(const EntryUser& user, const std::string& myId) const;
        void SetBackground(const std::string& suffix) const;

        Need<SpriteView> m_TeamLogo;
        Need<Label> m_TeamName;
        // May be missing; SetBackground then does nothing.
        Ref<SpriteView> m_Background;
        std::string m_BackgroundNameForamt;  // {} is "_me" for the player's own
    };
    struct GroupLeagueInfo {
        FIELDS(m_TeamInfo, m_Win, m_Lose, m_WinPercentage, m_Behind, m_ScoreDiff)

        void InActive() const;
        void Setup(const EntryUser& user, const std::string& myId) const;

        TeamInfo m_TeamInfo;
        Need<Label> m_Win, m_Lose, m_WinPercentage, m_Behind, m_ScoreDiff;
    };
    struct RankingNode {
        FIELDS(m_MyObject, m_BranchWinPlayerA, m_BranchWinPlayerB, m_PlayerASprites,
               m_PlayerBSprites, m_WinnerSprites, m_Detail, m_DetailBackground)

        void InActive() const { m_MyObject->SetActive(false); }
        // Relies on the sprites' names in the scene: one that contains "pin" stays a pin, all
        // others become marks.
        void Setup(const NodeInfo& node, const std::string& myId) const;

        Need<Node> m_MyObject;
        Ref<Node> m_BranchWinPlayerA, m_BranchWinPlayerB;  // mark the way of who has won
        // Lines and marks of both sides, and from there to the next match
        std::vector<Ref<SpriteView>> m_PlayerASprites, m_PlayerBSprites, m_WinnerSprites;
        // Optional, like the background below; Setup skips what isn't there.
        Ref<Label> m_Detail;
        Ref<SpriteView> m_DetailBackground;
    };

    void Enter(Action onOpened) override;
    void Leave(Action onClosed) override;
    void OnClickSelect(const Ref<Node>& obj, int nNum) override;
    void OnClickBack(const Ref<Node>& obj) override;
    void OnFinishDrawAnimation();

    FIELDS_OF(RegularTournament_ViewBase, m_NormalObject, m_GroupLeagueList, m_PostSeasonList,
              m_RankingNodeList, m_NormalVictoryIcon, m_TournamentObject, m_TournamentTeamList,
              m_TournamentNodeList, m_WinIcons, m_ArrowButtons, m_TournamentTitleLabel, m_RoundName)
    METHODS_OF(RegularTournament_RankView, RegularTournament_ViewBase, OnFinishDrawAnimation)

private:
    Routine Load(RANK_STATE state);
    void LoadData(const JSONElement& reply);
    void SetupNormal();
    void SetupTournament();
    void Draw(const char* clip);

    Need<Node> m_NormalObject;
    // Filled in the post season as well as in the group league, by rank.
    std::vector<GroupLeagueInfo> m_GroupLeagueList;
    // Filled in the post season only, with the first teams by rank, as many as there are slots.
    std::vector<TeamInfo> m_PostSeasonList;
    std::vector<RankingNode> m_RankingNodeList;
    Need<SpriteView> m_NormalVictoryIcon;
    Need<Node> m_TournamentObject;
    std::vector<TeamInfo> m_TournamentTeamList;
    std::vector<RankingNode> m_TournamentNodeList;
    // Index 0 belongs to TOURNAMENT_1ST; only the icon of the shown round is active.
    std::vector<Ref<Node>> m_WinIcons;      // by round
    // In the order of the numbers that OnClickSelect takes: 0 and 1.
    std::vector<Ref<Node>> m_ArrowButtons;  // to the stage before, to the next
    Need<Label> m_TournamentTitleLabel, m_RoundName;

    // The id comes with each reply and decides which slots get the "_me" sprites.
    std::string m_MyUserId, m_TournamentTitle;
    std::vector<EntryUser> m_EntryUsers;
    std::vector<NodeInfo> m_NodeInfoList;
    RANK_STATE m_State = RANK_STATE::GROUP_LEAGUE;
    // NONE hides the arrow to that side.
    RANK_STATE m_PrevState = RANK_STATE::NONE, m_NextState = RANK_STATE::NONE;
};

class DBRequestRegularTournamentRanking : public DBRequest {
public:
    static constexpr const char* REQUEST_URL = "/ajax/specialordercup/ranking";
    static constexpr int ID = 44;

    /// Of the current stage for NONE.
    void run(ReplyCallback callbackOnResponce, ErrorCallback onReceiveError,
             RegularTournament_RankView::RANK_STATE state) {
        Args args;
        // NONE is a value of this program only, so the argument is left out instead of being sent
        // as 7.
        if (state != RegularTournament_RankView::RANK_STATE::NONE) {
            args["state"] = static_cast<int>(state);
        }
        DBRequest::run(ID, REQUEST_URL, args, callbackOnResponce, onReceiveError);
    }
};

}  // namespace game
