#pragma once

#include <array>

#include "game/batting/modes/BattingData2016.h"
#include "game/play/players/CatcherParam.h"

namespace game::SlingPitching {

struct SlingPitchingMissionData {
    INNER_ENUM(MissionType, ON_BASE = 1, RUNS, BALL_COUNT, STRIKE, SWINGS_AND_MISSES, BALL_TYPE,
               BALL_TYPE2, OUT_BALL_COUNT, OUT_BALL_COUNT2, COMBO_STRIKE, COMBO_SWINGS_AND_MISSES,
               BALL_TYPE_BY_COUNT, POOR_BATTING)

    MissionType Type() const { return static_cast<MissionType>(missionType); }
    EPITCHTYPE Target() const { return static_cast<EPITCHTYPE>(targetBallType); }

    FIELDS(title, missionType, targetBallType, targetCount, currentCount, isCleared)

    std::string title;
    int missionType = 0;
    int targetBallType = 0;  // for missions about one type of pitch
    int targetCount = 0;
    int currentCount = 0;    // reached before this game
    bool isCleared = false;  // in an earlier game
};

/// The moment of a match in which a game begins.
struct SlingPitchingStageDramaData {
    FIELDS(title, outCount, strike, ball, isCleared, rivalScore, myScore)

    std::string title;
    int outCount = 0, strike = 0, ball = 0;
    bool isCleared = false;
    int rivalScore = 1, myScore = 2;
    std::array<bool, 3> baseStatus{};  // who stands on first, second and third
};

struct SlingPitchingPlayData {
    void Deserialize(const JSONElement& elem);

    FIELDS(id, remainBall, dangerSpeed, isContinued)

    int id = 0;
    int remainBall = 5;                  // to throw
    CommonData::Item continueItemCount;  // what a retry costs
    std::vector<SlingPitchingMissionData> missions;
    float dangerSpeed = 1;  // of the danger zone, in parts of its usual one
    bool isContinued = false;
    SlingPitchingStageDramaData drama;
};

/// A point on the way of a batter's danger zone, in units of the strike zone.
struct SlingPitchingDangerZoneData {
    FIELDS(x, y, time, r, type)

    Vec2 Position01() const { return {x, y}; }

    float x = 0, y = 0;
    float time = 0;  // seconds to the next one
    float r = 0;     // its radius there
    int type = 0;
};

/// How far from the middle of his zone a batter does what, in parts of its radius.
struct SlingPitchingDangerPartitionData {
    FIELDS(homerun, zone1, zone2, zone3)

    float homerun = 0.1f, zone1 = 0.2f, zone2 = 0.3f, zone3 = 0.9f;
};

struct BatterSetting {
    void Deserialize(const JSONElement& elem);

    std::vector<SlingPitchingDangerZoneData> danger;
    SlingPitchingDangerPartitionData partition;
};

struct BatterData {
    BatterParam param;
    BatterSetting setting;
};

/// Once a reply was read, there is at least one pitcher and one batter.
struct PlayersData {
    std::vector<std::shared_ptr<PitcherParam>> pitchers;  // the first one starts
    std::vector<BatterData> batters;
    CatcherParam catcher;
};

/// What the server tells a game; each try gets a new one.
struct SlingPitchingData : BattingData2016::BaseData {
    INNER_ENUM(GameType, MISSION = 0, COMBO, DRAMA, SUGOROKU)

    explicit SlingPitchingData(GameType type = GameType::MISSION) : gameType(type) {}

    void Deserialize(const JSONElement& elem) override;
    void DeserializeMatchupResult(const JSONElement& elem);

    GameType gameType;
    PlayersData players;
    SlingPitchingPlayData playData;
    BattingData2016::BossPlayData resultData;

protected:
    void ReadPlayers(const JSONElement& elem) override;

private:
    static inline int s_questVersion = 0;  // as the last reply that had one told it
};

}  // namespace game::SlingPitching
