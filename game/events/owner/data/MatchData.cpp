/*
 * Fills the records of a match and of a game's result from the server's replies. Plain fields go
 * through UtilJSON and the lists are replaced as a whole, while a null reply leaves a record as it
 * was.
 */
#include "game/events/owner/data/MatchData.h"

#include "game/data/UtilJSON.h"

namespace game::Management {

void MatchData::Deserialize(const JSONElement& reply) {
    if (!reply) return;
    UtilJSON::Deserialize<MatchData, UserData, ChartData>(*this, reply);
    userPlayer = CharaData::CreateList(reply, "userPlayers");
    opponentPlayers = CharaData::CreateList(reply, "opponentPlayers");
}

void GameResult::Deserialize(const JSONElement& reply) {
    if (!reply) return;
    UtilJSON::Deserialize<GameResult, UserData, UserGameResultScores>(*this, reply);
    userEventData.Deserialize(reply.getElement("userEventData"));
    teamScoreList = UtilJSON::DeserializeMembers<TeamScoreData>(reply, "teamScores");
    bracketUnit = UtilJSON::DeserializeMembers<BracketUnit>(reply, "bracket");
}

}  // namespace game::Management
