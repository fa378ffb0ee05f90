#pragma once

#include <array>

#include "game/app/MatchupPlayData.h"
#include "game/batting/modes/BattingData2016.h"

namespace game {

/// What is to be reached in a pitching stage, and what the last play of it has brought.
struct PitchingStage : BattingData2016::PlayNotices {
    INNER_ENUM(LimitType, NUM = 0, BALL, INNING)
    /// BASE, SCORE and BALL allow so many at most; the others want so many at least.
    INNER_ENUM(MissionType, NUM = 0, BASE, SCORE, BALL, STRIKE, WHIFF, FINISHBALLTYPE,
               COUNTBALLTYPE, FINISHCOUNT, FINISHUNTILCOUNT, COMBOSTRIKE, COMBOWHIFF,
               FINISHCOUNTBALLTYPE)

    /// One mission. That of a drama stage also says in which situation of a match it begins.
    struct QuestCondition {
        void Deserialize(const JSONElement& elem);

        MissionType Type() const { return static_cast<MissionType>(missionType); }
        LimitType Limit() const { return static_cast<LimitType>(limitType); }
        bool IsPositive() const;  // wants so many at least
        bool IsMetBy(int count) const {
            return IsPositive() ? count >= targetCount : count <= targetCount;
        }

        FIELDS(id, title, limitType, limitCount, missionType, targetCount, targetBallType,
               isCleared, incentives, strike, ball, outCount, myScore, rivalScore, inning, isTop)

        int id = 0;
        std::string title;
        int limitType = 0;
        int limitCount = 10;
        int missionType = 0;
        int targetCount = 0;
        int targetBallType = 0;  // of the missions that count one type of pitch
        bool isCleared = false;  // in an earlier play
        BattingData2016::Incentives incentives;
        int strike = 0, ball = 0, outCount = 0;
        int myScore = 0, rivalScore = 0;
        int inning = 0;
        bool isTop = false;
        std::array<bool, 3> baseStatus{};  // runners on first, second, third
    };

    void Deserialize(const JSONElement& elem);

    MatchupData::PLAYTYPE StageType() const {
        return static_cast<MatchupData::PLAYTYPE>(stageType);
    }
    bool IsDrama() const { return StageType() == MatchupData::PLAYTYPE::DRAMAPITCHING; }
    bool IsCombo() const { return StageType() == MatchupData::PLAYTYPE::COMBOPITCHING; }

    /// The easiest one that is still open; the first once all are cleared.
    QuestCondition GetCurrentMission() const;
    int GetClearConditionMin() const;  // of the open ones
    int GetClearConditionMax() const;  // of all
    bool IsAllCleared() const;

    FIELDS_OF(PlayNotices, continueCount, stageType)

    int continueCount = 0;               // paid retries so far
    CommonData::Item continueItemCount;  // what one costs
    int batterTeamId = 0;                // 0: no club
    int stageType = 0;                   // of PLAYTYPE
    QuestCondition dramaMission;
    std::vector<QuestCondition> missions;  // of a drama stage: two more beside the main one

private:
    bool HasMissions() const;
};

}  // namespace game
