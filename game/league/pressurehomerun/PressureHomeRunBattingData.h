/*
 * Holds the data of one play and the three requests around it. The ready reply fills BattingData,
 * whose hSeed goes back with the swing in DBRequestPressureHomeRunBatting_Result. That reply fills
 * PressureHomeRun_BattingResultData, from which the verdict, the rewards and the phrase for the
 * board are taken.
 */
#pragma once

#include <map>
#include <memory>
#include <string>
#include <vector>

#include "game/batting/Batting_ThrowBallUI.h"
#include "game/league/data/LeaguePictures.h"
#include "game/league/data/PressureHomeRunTopData.h"
#include "game/net/RequestTo.h"
#include "game/net/SignedRequest.h"
#include "game/play/players/BatterParam.h"
#include "game/play/players/PitcherParam.h"
#include "game/play/stadium/GlobeController.h"
#include "game/play/stadium/StadiumDataModel.h"

/// One play of the league's pressure home run: what it begins with, and what came of it.
namespace game::PressureHomeRun {

enum class GameType { PRESSURE_HR = 5, NONE };

struct GameInfo {
    FIELDS(baseScore, ballSpeedMin, ballSpeedMax, globe, stadiumId)

    int baseScore = 0;
    int ballSpeedMin = 0, ballSpeedMax = 0;  // km/h
    int globe = 1;                           // the sky
    int stadiumId = 0;
    // Not among the FIELDS: BattingData::Deserialize fills it from "specialBall" in the stage.
    std::vector<ETHROW_BALL_TYPE> balls;  // special ones, as often as they may come
};

struct Result {
    FIELDS(score, hitCountRed, hitCountGold, hitCountRedBonus, hitCountGoldBonus, areaBonus)

    int score = 0, hitCountRed = 0, hitCountGold = 0;
    int hitCountRedBonus = 0, hitCountGoldBonus = 0, areaBonus = 0;
};

struct BattingData {
    // The event, the stage, the players and the stadium are missing here because Deserialize reads
    // each of them in a step of its own.
    FIELDS(hSeed, ver, clearScore, teamId, recoverableCount, result)

    static void Deserialize(BattingData& data, const JSONElement& reply);

    GameType GetGameType() const { return GameType::PRESSURE_HR; }
    GlobeId GetGlobeId() const { return static_cast<GlobeId>(stage.globe); }
    ETHROW_BALL_TYPE GetBallType_Random() const;
    /// Misses that the league can still afford.
    int RecoverableCount() const { return eventData.recoverableCount; }

    // hSeed is kept from the start of the play until its result is sent.
    std::string hSeed, ver;
    League::PressureHomeRunEventData eventData;
    GameInfo stage;
    // Null until Deserialize has read the players; the scene checks the batter before it starts
    // the game.
    std::shared_ptr<PitcherParam> cPitcherParam;
    std::shared_ptr<BatterParam> cBatterParam;
    // Made in advance, so that a stage can set its CurrentStadium even if the reply brings no
    // "stadiumInfos".
    std::shared_ptr<StadiumDataModel> cStadiumDataModel = std::make_shared<StadiumDataModel>();
    Result result;
    std::vector<int> clearScore;
    // RecoverableCount() returns the count inside eventData, not the recoverableCount here.
    int teamId = 0, recoverableCount = 0;
};

/// What the player may write on the league's board.
struct BattingResultBoardPhrase {
    uint64_t id = 0;
    std::string phrase;
};

struct PressureHomeRun_BattingResultData {
    FIELDS(baseUrlInfo)

    static void Deserialize(PressureHomeRun_BattingResultData& data, const JSONElement& reply);

    BattingResultType GetBattingResult() const;
    // Throws std::out_of_range without a play. The scene asks only after a success, which
    // GetBattingResult never gives for an empty list.
    const League::UserInfo& GetUserInfo() const { return battingHistories.at(0).userInfo; }
    // Throws on an empty list as well, so boardPhrases has to be checked first, as
    // PlayBattingResult does.
    const BattingResultBoardPhrase& GetBoardPhrase() const { return boardPhrases.at(0); }

    std::vector<League::PressureHomeRunBattingHistory> battingHistories;  // this play first
    // Unset if the reply has no "rewards", which differs from a list that is there but empty.
    std::optional<std::vector<League::PressureHomeRunReward>> rewards;
    std::vector<BattingResultBoardPhrase> boardPhrases;
    League::BaseUrlInfo baseUrlInfo;
};

using DBRequestPressureHomeRunBatting_Ready =
    RequestTo<RequestWith<DBRequestId::PRESSURE_HOME_RUN_BATTING_READY>,
              "/ajax/guildpressure/battingready">;
using DBRequestPressureHomeRunBatting_PostBoard =
    RequestTo<RequestWith<DBRequestId::PRESSURE_HOME_RUN_BATTING_POST_BOARD>,
              "/ajax/guildpressure/postboard", Arg<uint64_t, "phraseId">>;

class DBRequestPressureHomeRunBatting_Result : public SignedRequest {
public:
    static constexpr const char* REQUEST_URL = "/ajax/guildpressure/battingresult";

    /// The hit as the server knows it.
    void run(int hitTiming, const std::string& hSeed, ReplyCallback onReply,
             ErrorCallback onError) {
        // The timing goes in twice, as the parameter and as text beside the seed: 3 is passed as 3
        // and as "3". Both must come from the same value.
        SignedRequest::run(DBRequestId::PRESSURE_HOME_RUN_BATTING_RESULT, REQUEST_URL,
                           {{"hitTiming", hitTiming}}, hSeed, std::to_string(hitTiming),
                           std::move(onReply), std::move(onError));
    }
};

}  // namespace game::PressureHomeRun
