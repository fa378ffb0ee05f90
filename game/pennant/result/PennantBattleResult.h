#pragma once

#include <array>
#include <cstdint>
#include <optional>
#include <string>
#include <vector>

#include "game/data/JSONElement.h"
#include "game/playback/Team.h"

namespace game::Baseball::Pennant {

/// Runs and pitchers of a match.
struct ScoreResult {
    FIELDS(playerScore, opponentScore, id, playerBattlePoint, opponentBattlePoint, winnerName,
           winnerWin, winnerLose, loserName, loserWin, loserLose, saveName, saveCount,
           playerTeamHomerun, opponentTeamHomerun)

    int m_nPlayerTotalScore() const;
    int m_nOpponentTotalScore() const;

    std::vector<int> playerScore, opponentScore;  // by inning
    int id = 0;                                   // of the match
    int64_t playerBattlePoint = 0, opponentBattlePoint = 0;
    std::string winnerName, loserName, saveName;  // pitchers; there may be no save
    int winnerWin = 0, winnerLose = 0, loserWin = 0, loserLose = 0;
    int saveCount = 0;
    std::vector<std::string> playerTeamHomerun, opponentTeamHomerun;  // a line for each
};

struct BatterResult {
    FIELDS(name, average, result)

    std::string name, average;
    std::vector<std::string> result;  // of each at-bat
};

struct PitcherResult {
    FIELDS(name, average, result)

    std::string name, average;
    std::vector<int> result;
};

/// How a match of the season has ended, from the player's side.
struct PennantBattleResult {
    /// Of abilities: the team's, the players', the special ones.
    using AbilityLabels = std::array<std::string, 3>;

    PennantBattleResult() = default;
    /// From the whole reply. Empty when that has no "battle".
    explicit PennantBattleResult(const JSONElement& element);

    Team m_Player, m_Opponent;
    std::optional<ScoreResult> m_ScoreResult;
    std::vector<BatterResult> m_PlayerBatterResult, m_OpponentBatterResult;
    std::vector<PitcherResult> m_PlayerPitcherResult, m_OpponentPitcherResult;
    AbilityLabels m_lstPlayerAbiLabel, m_lstOpponentAbiLAbel;
};

}  // namespace game::Baseball::Pennant
