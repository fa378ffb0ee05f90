#pragma once

#include <array>
#include <memory>
#include <string>
#include <vector>

#include "game/batting/Batting_ThrowBallUI.h"
#include "game/events/battingcenter/BattingCenterSelectData.h"

namespace game {

/// One play in the cage: what it begins with, and what has come of it so far. The start's reply
/// makes it, and each pitch's reply adds to it.
class BattingCenter_Data {
public:
    /// What a reply doesn't say of the machine stays as it is here.
    struct Machine {
        FIELDS(baseSpeedMin, baseSpeedMax, breakingBall)

        int baseSpeedMin = 0, baseSpeedMax = 0;  // km/h
        bool breakingBall = false;
    };
    struct Mission {
        FIELDS(type, clearCount, cleared, description)

        /// Types 0 and 2 count all targets, 1 and 3 those with a star.
        bool Counts(bool isStar) const {
            return type == 0 || type == 2 || (isStar && (type == 1 || type == 3));
        }

        int type = 0;
        int clearCount = 0;    // that clears it
        bool cleared = false;  // in an earlier play
        std::string description;
        int m_nStartCount = 0;  // before the play was interrupted
    };
    /// For an interrupted play.
    struct Restart {
        FIELDS(alreadyStart, eventScore, ballCount, useSkill, skill_EnableCount, clearTarget)

        bool alreadyStart = false;
        int eventScore = 0;
        int ballCount = 0;
        std::vector<int> useSkill;           // a kind for each use
        std::vector<int> skill_EnableCount;  // pitches left, by kind
        std::vector<int> clearTarget;        // numbers of targets
    };
    /// Of the whole play.
    struct Result {
        FIELDS(targetCount, homerunCount, hitCount)

        int targetCount = 0, homerunCount = 0, hitCount = 0;
    };
    struct Incentive {
        FIELDS(pt, description, imgUrl)

        int pt = 0;  // the mark that was reached
        std::string description;
        std::string imgUrl;
    };

    // One play at a time

    static void CreateDataWithJSON(const JSONElement& reply);
    static std::shared_ptr<BattingCenter_Data> GetData();  // none, with a warning, before the first
    /// Of one pitch. Nothing happens when it doesn't say whether the play is over.
    static void AddResponceDataWithJson(const JSONElement& reply);

    int GetSkillLevel(BattingCenter::EHELPSKILL kind) const {
        return m_lstHelpSkill.at(static_cast<size_t>(kind)).m_nLevel;
    }
    ETHROW_BALL_TYPE GetBallType_Random() const;

    FIELDS(hSeed, upPercentage, homerunBaseScore, hitTargetScore, limitMission)

    std::string hSeed;  // for the signature of the next result
    Machine battingMachine;
    std::vector<ETHROW_BALL_TYPE> m_lstBallType;  // any of them may come; none: normal ones
    int upPercentage = 0;                         // bonus, as the server reckons it
    int homerunBaseScore = 100, hitTargetScore = 50;
    bool limitMission = false;  // twice the points
    std::vector<Mission> missions;
    Restart restartData;
    std::vector<BattingCenter::HelpSkillData> m_lstHelpSkill;  // all, by kind

    bool showResult = false;  // the play is over
    Result result;
    std::vector<Incentive> incentive;
    std::vector<BattingCenter::TreasureItem> treasureInce;

private:
    void Parse(const JSONElement& reply);
    void ParseResult(const JSONElement& reply);

    static inline std::shared_ptr<BattingCenter_Data> s_data;
};

}  // namespace game
