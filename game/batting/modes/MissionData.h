#pragma once

#include <memory>
#include <string>

#include "game/play/players/BatterParam.h"

namespace game {

/// A stage with so many successes to reach in so many balls.
struct MissionData {
    // Both read up to the first missing key; false with an error line for that one.
    bool SetDataByJSON(const JSONElement& json);
    bool UpdateDataByJSON(const JSONElement& json);  // the result of a play
    void SetDataForSpecialBatting(int teamId);

    bool GameOver() const { return Result != 0; }
    bool Success() const { return Result == 1; }
    bool IsComboShow() const { return ComboBattingType == 1; }
    bool LastNiceShot() const { return m_SuccessFlag; }  // the last play counted

    BatterParam Batter;
    std::shared_ptr<PitcherParam> Pitcher;
    int ComboBattingType = 0, MissionType = 0;
    int BallCount = 0, NeedCount = 0, CurrentCount = 0;
    int Result = 0;  // 0: it is still played
    std::string Seed;
    int Stadium = 0;
    std::string Title;
    int BallSpeedBase = 90, BallSpeedRange = 5;  // km/h
    int StageId = 0;
    std::string BackUrl, PostUrl;  // pages to return to, and for the result
    std::string userEventSuccessId;

private:
    int m_OldCurrent = 0;
    bool m_SuccessFlag = false;
};

/// The end of such a stage.
struct MissionResult {
    virtual ~MissionResult() = default;
    virtual void Dump() {}
    static std::shared_ptr<MissionResult> Parse(const JSONElement& jsonParam);

    int BallCount = 0, NeedCount = 0, CurrentCount = 0, ComboCount = 0, Result = 0;
};

struct MissionResultParser {
    static std::shared_ptr<MissionResult> Parse(const JSONElement&) {
        return std::make_shared<MissionResult>();
    }
};

}  // namespace game
