/*
 * Turns the server's replies at the start and the end of a play into BattingData and
 * PressureHomeRun_BattingResultData. Parts that a reply lacks keep what the object held before, so
 * the caller passes in a fresh one.
 */
#include "game/league/pressurehomerun/PressureHomeRunBattingData.h"

#include "engine/data/Random.h"
#include "game/app/Debug.h"
#include "game/batting/modes/BattingCenterUtil.h"
#include "game/data/UtilJSON.h"
#include "game/play/players/AtBatPlayers.h"

namespace game::PressureHomeRun {

void BattingData::Deserialize(BattingData& data, const JSONElement& reply) {
    UtilJSON::Deserialize<BattingData, Result>(data, reply);
    if (const JSONElement event = reply.getElement("eventData")) data.eventData.Deserialize(event);
    ReadAtBatPlayers(reply, data.cPitcherParam, data.cBatterParam);
    if (const JSONElement stadiums = UtilJSON::GetRecord(reply, "stadiumInfos")) {
        // Has to come before the stage is read: this replaces the whole model, and a
        // CurrentStadium set earlier would be lost with the old one.
        data.cStadiumDataModel = StadiumDataDeserializer::GetInstance().GetModelFromJson(stadiums);
    }
    const JSONElement stage = UtilJSON::GetRecord(reply, "stage");
    if (!stage) return;
    UtilJSON::Deserialize(data.stage, stage);
    if (const JSONElement balls = stage.getElement("specialBall")) {
        data.stage.balls = BattingCenterUtil::CreateBallList(balls);
    }
    data.cStadiumDataModel->CurrentStadium = static_cast<StadiumType>(data.stage.stadiumId);
}

// Draws from the list by position, so a type listed twice among three entries has two of the three
// places. Without special balls it is a normal one.
ETHROW_BALL_TYPE BattingData::GetBallType_Random() const {
    const int count = static_cast<int>(stage.balls.size());
    return count == 0 ? ETHROW_BALL_TYPE::NORMAL : stage.balls[Random::Range(0, count)];
}

void PressureHomeRun_BattingResultData::Deserialize(PressureHomeRun_BattingResultData& data,
                                                    const JSONElement& reply) {
    UtilJSON::Deserialize<PressureHomeRun_BattingResultData, League::BaseUrlInfo>(data, reply);
    data.battingHistories = League::PressureHomeRunBattingHistory::DeserializeList(reply);
    // Without this key the optional stays unset, which PlayBattingResult takes as no rewards to
    // show.
    if (reply.getElement("rewards")) {
        data.rewards = League::PressureHomeRunReward::DeserializeList(reply);
    }
    const JSONElement phrases = reply.getElement("boardPhrases");
    if (!phrases) return;
    for (const JSONElement phrase : phrases) {
        // Entries without an id are passed over, since the id is what a post to the board sends.
        // The others are appended to those already held.
        if (!phrase || !phrase.ContainsKey("id")) continue;
        auto& read = data.boardPhrases.emplace_back();
        read.id = phrase.getValueULong("id");
        UtilJSON::GetString(read.phrase, "phrase", phrase);
    }
}

// The newest play carries the verdict. Its number is cast unchecked, so the caller must handle
// values outside the enum; without any play the verdict is a failure.
BattingResultType PressureHomeRun_BattingResultData::GetBattingResult() const {
    if (!battingHistories.empty()) {
        return static_cast<BattingResultType>(battingHistories.front().result);
    }
    Debug::Log("battingHistories is null.");
    return BattingResultType::FAILURE;
}

}  // namespace game::PressureHomeRun
