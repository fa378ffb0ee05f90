#pragma once

#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "game/batting/Batting_ThrowBallUI.h"
#include "game/data/JSONElement.h"
#include "game/play/players/BatterParam.h"
#include "game/play/players/PitcherParam.h"
#include "game/play/stadium/StadiumDataModel.h"

/// The records of batting at targets, as the league battle has them.
namespace game::BrixaSeries {

/// Where the player bats.
struct AreaInfo {
    FIELDS(gaugeMax, gaugeCurrent, areaName, areaLeague, ourLeague, ourTeamId)

    int gaugeMax = 0, gaugeCurrent = 0;
    std::string areaName;
    int areaLeague = 0;  // that holds it
    int ourLeague = 0;
    int ourTeamId = 0;
    std::shared_ptr<StadiumDataModel> cStadiumDataModel = std::make_shared<StadiumDataModel>();
};

struct GameInfo {
    static constexpr size_t BallTypes = 17;

    FIELDS(baseScore, baseSpeedMin, baseSpeedMax, targetBonusRegular, targetBonusSpecial)

    int baseScore = 0;
    int baseSpeedMin = 0, baseSpeedMax = 0;              // km/h
    int targetBonusRegular = 0, targetBonusSpecial = 0;  // percent for each target hit
    std::vector<int> m_lstBallType;  // how often each special ball comes, by ETHROW_BALL_TYPE
};

/// The server's verdict. Bonuses are percent.
struct Result {
    FIELDS(score, scoreBonus, hitCountRed, hitCountGold, hitCountRedBonus, hitCountGoldBonus,
           gaugeBonus)

    int score = 0;
    int scoreBonus = 0;
    int hitCountRed = 0, hitCountGold = 0;
    int hitCountRedBonus = 0, hitCountGoldBonus = 0;
    int gaugeBonus = 0;
};

struct Incentive {
    FIELDS(fanCount, description, imgUrl)

    int fanCount = 0;  // the mark that was reached
    std::string description;
    std::string imgUrl;
};

/// One play: what it begins with, and what came of it.
struct BattingData {
    FIELDS(hSeed, ver, directions, goldOrder, m_isGoldTarget)

    static void Deserialize(BattingData& data, const JSONElement& reply);

    ETHROW_BALL_TYPE GetBallType_Random() const;
    int GetIncentiveCount() const { return static_cast<int>(m_lstIncentive.size()); }
    const Incentive& GetIncentive(int index) const { return m_lstIncentive.at(index); }

    std::string hSeed;
    std::string ver;
    AreaInfo areaInfo;
    GameInfo gameInfo;
    std::vector<int> directions;  // the target of each pitch, from 1 on
    std::vector<int> goldOrder;   // pitches from which on targets are gold, from 1 on
    bool m_isGoldTarget = false;
    std::shared_ptr<PitcherParam> cPitcherParam;
    std::shared_ptr<BatterParam> cBatterParam;
    Result result;

private:
    std::vector<Incentive> m_lstIncentive;
};

/// The same targets as a list of records, as some replies have them.
struct TargetData {
    FIELDS(dir, isSpecial)

    /// None when the reply has no targets.
    static std::optional<std::vector<TargetData>> Deserialize(const JSONElement& reply);

    int Dir() const { return dir; }
    int DirIndex() const { return dir - 1; }

    int dir = 0;  // from 1 on
    bool isSpecial = false;
};

}  // namespace game::BrixaSeries
