#pragma once

#include "game/data/PlayerName.h"
#include "game/events/owner/data/CharaData.h"
#include "game/events/owner/data/OfficeData.h"

namespace game::Management {

/// An owner.
struct UserData {
    FIELDS(userId, name, level, teamId, leaderCharaImgPath, totalFund)

    std::string userId;
    PlayerName name;
    int level = 0;
    int teamId = 0;
    std::string leaderCharaImgPath;
    int64_t totalFund = 0;
};

/// The strength of two teams on several axes.
struct ChartData {
    FIELDS(maxCapacity, userCapacity, userBuffCapacity, opponentCapacity)

    int maxCapacity = 0;  // the chart's edge
    std::vector<int> userCapacity, userBuffCapacity, opponentCapacity;
};

/// The game that comes next.
struct MatchData {
    FIELDS(totalCapa, winningPercentage, user, opponentUser, capacityChart)

    void Deserialize(const JSONElement& reply);

    int64_t totalCapa = 0;
    int winningPercentage = 0;
    UserData user, opponentUser;
    CharaList userPlayer, opponentPlayers;  // the leading one first
    ChartData capacityChart;
};

struct UserGameResultScores {
    FIELDS(winScore, lossScore)

    int winScore = 0;   // the owner's runs
    int lossScore = 0;  // his opponent's
};

/// A game, or several, of the series behind the season.
struct BracketUnit {
    FIELDS(matchOrder, childOrder1, childOrder2, teamId1, teamId2, score1, score2, isFinished)

    int matchOrder = 0;
    int childOrder1 = 0, childOrder2 = 0;
    int teamId1 = 0, teamId2 = 0;
    int score1 = 0, score2 = 0;
    bool isFinished = false;
};

/// The game that was just played.
struct GameResult {
    FIELDS(user, opponentUser, userGameResultScores, gainedFund)

    void Deserialize(const JSONElement& reply);

    bool IsWin() const { return userGameResultScores.winScore > userGameResultScores.lossScore; }
    bool IsDraw() const { return userGameResultScores.winScore == userGameResultScores.lossScore; }

    UserEventData userEventData;
    UserData user, opponentUser;
    std::vector<TeamScoreData> teamScoreList;  // first place first
    UserGameResultScores userGameResultScores;
    int64_t gainedFund = 0;
    std::vector<BracketUnit> bracketUnit;
};

}  // namespace game::Management
