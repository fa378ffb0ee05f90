#pragma once

#include <deque>
#include <map>
#include <optional>
#include <string>
#include <vector>

#include "game/data/JSONDeserializer.h"
#include "game/data/PlayerName.h"
#include "game/data/TeamId.h"

namespace game::Baseball::Tournament {

ENUM(EventStatus, End = 0, Start)
/// Of the player in the bracket.
ENUM(UserStatus, Wait = 0, Match, Losed)
/// Of the vote for the winner.
ENUM(ExpectType, Wait = 0, Expect, Vote, Finish)

/// Colour tags in the championship's texts.
struct TournamentColor {
    static constexpr const char* Red_Top = "[ff3300]";
    static constexpr const char* Blue_Top = "[00ccff]";
    static constexpr const char* Orange = "[d0b84a]";
    static constexpr const char* Yellow = "[fcff00]";
};

/// A reward of the championship.
struct IncentiveItem : DataModelBase {
    std::string PresentedBy;
    int Count = 0;
    std::string ImagePath, Name;
    bool IsPresent = true;
};

class IncentiveItemDeserializer
    : public JSONDeserializer<IncentiveItem, IncentiveItemDeserializer> {
protected:
    IncentiveItem Deserialize(const JSONElement& jsonElem) override;
};

struct Battle : DataModelBase {
    bool IsFixed() const { return BattleId != 0; }

    int64_t BattleId = 0;  // 0: not played yet
    int MyScore = 0, EnemyScore = 0;
};

struct Team : DataModelBase {
    std::string UserId;
    PlayerName Name;
    game::TeamId TeamId = game::TeamId::Fighters;
    int WinNum = 0, LoseNum = 0;
    int BattlePoint = 1, Level = 1;
    std::string LeaderImagePath;
};

struct Match : DataModelBase {
    static constexpr int BATTLE_TIMES_IN_MATCH = 3;

    bool IsFixedEnemy() const { return EnemyTeam.has_value(); }
    const Battle* GetBattle(int number) const;  // from 1; none when it isn't there

    std::string Title;
    bool IsFixed = false;  // decided
    std::map<int, Battle> Battles;
    std::optional<Team> EnemyTeam;
    std::string EstimatedTime;
};

struct Round : DataModelBase {
    int NowRoundNum = 0;
    std::string NowRoundString;
    std::map<int, Match> Matches;
};

/// The one in which the player went out.
struct LostMatch : DataModelBase {
    std::string Title() const { return RoundTitle + MatchTitle; }
    std::string Result() const;

    std::string RoundTitle, MatchTitle;
    Team MyTeam, EnemyTeam;
    int MyScore = 0, EnemyScore = 0;
};

struct ChartUser : DataModelBase {
    std::string GetTeamSpriteName() const;

    std::string UserId;
    PlayerName Name;
    game::TeamId TeamId = game::TeamId::Hawks;
    bool IsMy = false;
};

/// Two who meet in the bracket.
struct NodeInfo : DataModelBase {
    struct NodeUser {
        std::string userId;  // "0": not known yet
        int score = 0;
        bool isMy = false;
    };

    bool IsFixed() const { return UserA.userId != "0"; }
    bool IsContainMy() const { return UserA.isMy || UserB.isMy; }

    NodeUser UserA, UserB;
};

/// A page of the bracket.
struct ChartModel : DataModelBase {
    int UserNum() const { return int(ChartUsers.size()); }
    int RankNum() const;  // two more than the rounds that so many users play
    /// How many nodes name that user.
    int LastRank(const std::string& userId) const;
    int LastRank(int userNo) const;
    bool IsChartUser(const std::string& userId) const { return GetUserNo(userId) > 0; }
    int GetUserNo(const std::string& userId) const;  // from 1; -1: isn't in it
    const NodeInfo* GetNode(int rank, int number) const;

    int Round = 1;
    std::vector<ChartUser> ChartUsers;
    std::vector<std::vector<NodeInfo>> ChartNodes;  // by rank
};

class ChartModelDeserializer : public JSONDeserializer<ChartModel, ChartModelDeserializer> {
protected:
    ChartModel Deserialize(const JSONElement& jsonElem) override;
};

/// The championship as the player sees it.
struct TournamentModel : DataModelBase {
    std::string GetTelop();                       // takes the first one; empty when there is none
    std::optional<IncentiveItem> GetIncentive();  // the same
    std::string GetTournamentTitle() const;
    /// The last match of the last round, with that round; none before the first.
    std::pair<const Round*, const Match*> LastMatch() const;
    const Battle* GetBattle(int round, int match, int battle) const;  // all from 1
    /// The player's; after he went out, those of his last match.
    const Team* ShownTeam() const;
    const Team* ShownEnemy() const;

    std::map<int, Round> Rounds;
    int NowRoundNum = 1, NowMatchNum = 1;
    std::string NowRoundTitle, NowMatchTitle;
    Tournament::EventStatus EventStatus = Tournament::EventStatus::End;
    Tournament::UserStatus UserStatus = Tournament::UserStatus::Wait;
    bool IsFixedMatch = false;  // decided
    bool IsWon = false;         // … for the player
    int ExpectType = 0;         // whether he may vote, once he is out
    std::string NextMatchTime, SequenceEndAt;
    std::deque<std::string> Telops;
    std::optional<Team> MyTeam, EnemyTeam;  // while he is in
    std::string BackUrl, ReplayUrl, HelpUrl, BoardUrl, OrderUrl;
    std::deque<IncentiveItem> IncentiveList, FinalTop16Incentives;
    std::map<int, ChartModel> ChartModelList;  // by round
    std::optional<Tournament::LostMatch> LostMatch;
    std::string BgmId;
    std::string Ver;           // for pages that it opens
    bool IsLoserVote = false;  // only the vote is open to the player: there is nothing else here
};

class TournamentModelDeserializer
    : public JSONDeserializer<TournamentModel, TournamentModelDeserializer> {
public:
    std::string Deserialize_Ver(const JSONElement& jsonElem) const {
        return GetStringFromJson(jsonElem, "ver", true);
    }

protected:
    TournamentModel Deserialize(const JSONElement& jsonElem) override;
};

class TeamDeserializer : public JSONDeserializer<Team, TeamDeserializer> {
protected:
    Team Deserialize(const JSONElement& jsonElem) override;
};

/// `add` gets each object of a list that may be missing, with its number, from 1.
template <class Reader, class Add>
void ReadNumbered(const JSONElement& list, Add add) {
    if (!list) return;
    int number = 0;
    for (const JSONElement item : list) {
        ++number;
        if (item && item.isObject()) add(number, Reader::GetInstance().GetModelFromJson(item));
    }
}

}  // namespace game::Baseball::Tournament
