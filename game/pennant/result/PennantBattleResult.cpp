/*
 * Reads the server's reply about a match into a result told from the player's side, and adds up
 * runs. The constructor takes the teams first, then battle points, score and player lines from
 * "battle", and last the ability texts. A reply without a "battle" object leaves all of it at its
 * defaults. m_ScoreResult stays empty when the battle has no score, so readers must check for it.
 */
#include "game/pennant/result/PennantBattleResult.h"

#include <numeric>

#include "game/app/GameData.h"
#include "game/data/UtilJSON.h"

namespace game::Baseball::Pennant {

namespace {

/// The lists that are there, in their order.
PennantBattleResult::AbilityLabels ReadAbilities(const JSONElement& side) {
    PennantBattleResult::AbilityLabels labels;
    // Moves on for lists that exist, not for each key: without "team", the names of "player" go to
    // labels[0]. A list that is there but empty still takes its place.
    size_t next = 0;
    for (const char* key : {"team", "player", "special"}) {
        if (!side.getElement(key)) continue;
        std::vector<std::string> names;
        UtilJSON::GetStringArray(names, key, side);
        for (const std::string& name : names) labels[next] += name + "\n";
        ++next;
    }
    return labels;
}

}  // namespace

int ScoreResult::m_nPlayerTotalScore() const {
    return std::accumulate(playerScore.begin(), playerScore.end(), 0);
}

int ScoreResult::m_nOpponentTotalScore() const {
    return std::accumulate(opponentScore.begin(), opponentScore.end(), 0);
}

PennantBattleResult::PennantBattleResult(const JSONElement& element) {
    int side = 0;
    UtilJSON::GetInt(side, "side", element);
    const JSONElement battle = element.getElement("battle");
    if (!battle.isObject()) return;
    UtilJSON::Deserialize<Team>(m_Player, element.get("player"));
    UtilJSON::Deserialize<Team>(m_Opponent, element.get("opponent"));
    // Set after the teams are read, so these values stand whatever the records hold;
    // ResultTeamModel knows the player's team by side 1.
    m_Player.side = 1;
    m_Opponent.side = 0;

    UtilJSON::GetLong(m_Player.baseBattlePoint, "playerBattlePoint", battle);
    UtilJSON::GetLong(m_Player.abiBattlePoint, "playerAbiPoint", battle);
    UtilJSON::GetLong(m_Player.debuffedBattlePoint, "playerDebuffedPoint", battle);
    UtilJSON::GetLong(m_Opponent.baseBattlePoint, "opponentBattlePoint", battle);
    UtilJSON::GetLong(m_Opponent.abiBattlePoint, "opponentAbiPoint", battle);
    UtilJSON::GetLong(m_Opponent.debuffedBattlePoint, "opponentDebuffedPoint", battle);
    if (const JSONElement score = battle.getElement("score")) {
        m_ScoreResult = UtilJSON::Deserialize<ScoreResult>(score);
        // These stand beside the score in "battle", not inside it, so they are copied in
        // separately.
        UtilJSON::GetLong(m_ScoreResult->playerBattlePoint, "playerBattlePoint", battle);
        UtilJSON::GetLong(m_ScoreResult->opponentBattlePoint, "opponentBattlePoint", battle);
    }

    const auto read = [&battle](auto& list, const char* key) {
        using Record = typename std::decay_t<decltype(list)>::value_type;
        list = UtilJSON::DeserializeMembers<Record>(battle, key);
    };
    read(m_PlayerBatterResult, "playerBatterResult");
    read(m_OpponentBatterResult, "opponentBatterResult");
    read(m_PlayerPitcherResult, "playerPitcherResult");
    read(m_OpponentPitcherResult, "opponentPitcherResult");

    const JSONElement abilities = element.getElement("ability");
    if (!abilities || GameData::PennantYear != 2017) return;
    // With side 1 the reply's "player" abilities are the player's own; with any other value the
    // two are exchanged.
    const bool batsFirst = side == 1;
    m_lstPlayerAbiLabel = ReadAbilities(abilities.getElement(batsFirst ? "player" : "opponent"));
    m_lstOpponentAbiLAbel = ReadAbilities(abilities.getElement(batsFirst ? "opponent" : "player"));
}

}  // namespace game::Baseball::Pennant
