/*
 * Fills the record that a batting game starts from out of the server's reply, then answers from it
 * which ball comes next and how many missions a score clears.
 */
#include "game/events/boardgame/batting/BattingData.h"

#include <algorithm>

#include "engine/data/Random.h"
#include "game/batting/modes/BattingCenterUtil.h"
#include "game/data/UtilJSON.h"
#include "game/play/players/AtBatPlayers.h"

namespace game::Sugoroku {

void BattingData::Deserialize(BattingData& data, const JSONElement& reply) {
    UtilJSON::Deserialize(data, reply);
    ReadAtBatPlayers(reply, data.cPitcherParam, data.cBatterParam);
    // The model has to be in place before stadiumId is applied below, or replacing it would lose
    // the chosen stadium. A missing or zero id leaves the model's stadium as it is.
    if (const JSONElement infos = UtilJSON::GetRecord(reply, "stadiumInfos")) {
        data.cStadiumDataModel = StadiumDataDeserializer::GetInstance().GetModelFromJson(infos);
    }
    int stadium = 0;
    UtilJSON::GetInt(stadium, "stadiumId", reply);
    if (stadium) data.cStadiumDataModel->CurrentStadium = static_cast<StadiumType>(stadium);
    if (const JSONElement game = UtilJSON::GetRecord(reply, "gameInfo")) {
        UtilJSON::Deserialize(data.gameInfo, game);
        data.m_balls = BattingCenterUtil::CreateBallList(game.getElement("specialBall"));
    }
    data.lstTargetData = UtilJSON::DeserializeMembers<TargetData>(reply, "targetData");
    UtilJSON::GetInt(data.globe, "globeId", reply);
}

ETHROW_BALL_TYPE BattingData::GetBallType_Random() const {
    if (m_balls.empty()) return ETHROW_BALL_TYPE::NORMAL;
    return m_balls[Random::Range(0, static_cast<int>(m_balls.size()))];
}

// With clearScore 3, 5, 8 a score of 5 gives 2, since reaching a threshold counts.
int BattingData::ClearedMissions(int score) const {
    return static_cast<int>(
        std::ranges::count_if(clearScore, [score](int mission) { return mission <= score; }));
}

}  // namespace game::Sugoroku
