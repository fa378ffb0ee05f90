#pragma once

#include <memory>
#include <string>
#include <vector>

#include "game/batting/Batting_ThrowBallUI.h"
#include "game/data/JSONElement.h"
#include "game/play/players/BatterParam.h"
#include "game/play/players/PitcherParam.h"
#include "game/play/stadium/GlobeController.h"
#include "game/play/stadium/StadiumDataModel.h"

/// The records of the board game's batting.
namespace game::Sugoroku {

ENUM(GameType, SCORE = 1, TARGET, HR, BONNO, FORTUNE, NONE)
ENUM(EndState, None = 0, Success, Failure)
ENUM(BonnoTargetType, BONNO = 1, SUMMER, GOLDEN_WEEK)

struct GameInfo {
    FIELDS(baseScore, baseSpeedMin, baseSpeedMax)

    int baseScore = 0;                       // of a home run
    int baseSpeedMin = 0, baseSpeedMax = 0;  // km/h
};

struct TargetData {
    FIELDS(dir)

    int dir = 0;  // the target that rises, from 1 on
};

/// What a game begins with.
struct BattingData {
    FIELDS(hSeed, gameType, clearScore, globe, targetType, specialTargetDir)

    /// Without a pitcher there is no batter: who bats with either hand needs to know him.
    static void Deserialize(BattingData& data, const JSONElement& reply);

    GameType GetGameType() const { return static_cast<GameType>(gameType); }
    BonnoTargetType GetTargetType() const { return static_cast<BonnoTargetType>(targetType); }
    GlobeId GetGlobeId() const { return static_cast<GlobeId>(globe); }
    ETHROW_BALL_TYPE GetBallType_Random() const;
    /// How many of the missions a score clears.
    int ClearedMissions(int score) const;

    std::string hSeed;
    std::shared_ptr<StadiumDataModel> cStadiumDataModel = std::make_shared<StadiumDataModel>();
    GameInfo gameInfo;
    std::vector<TargetData> lstTargetData;  // of each ball
    std::shared_ptr<PitcherParam> cPitcherParam;
    std::shared_ptr<BatterParam> cBatterParam;
    int gameType = static_cast<int>(GameType::HR);
    std::vector<int> clearScore;  // of the missions, lowest first
    int globe = 1;
    int targetType = 0;
    int specialTargetDir = 0;  // from 1 on

private:
    std::vector<ETHROW_BALL_TYPE> m_balls;  // one of them comes next
};

}  // namespace game::Sugoroku
