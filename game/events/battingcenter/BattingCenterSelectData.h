#pragma once

#include <map>
#include <optional>
#include <string>
#include <vector>

#include "game/data/PlayerName.h"
#include "game/events/battingcenter/HelpSkill.h"
#include "game/events/battingcenter/RA_PlayerData.h"
#include "game/ui/dialogs/EnergyClock.h"

/// The batting center as its top reply tells it. What a later reply lacks keeps its value.
namespace game::BattingCenter {

struct BattingCenterMyData {
    static constexpr int NEXTREFRESHSECONDS = 1800;  // from one energy point to the next
    static constexpr int ENEYGYMAX = 6;

    FIELDS(dailyEventPoint, dailyRanking, totalEventPoint, totalRanking, starCount, energyCount,
           stamina, maxStamina, cost, maxCost, brixaBallCount, potionCount, potionLightCount,
           energyRefreshSeconds, clearRate, showRaGetDialogFlag, userName, userTeam, friendRank,
           leagueRank)

    void Deserialize(const JSONElement& element);

    int GetEnergyCount() const { return Clock().Count(); }  // now
    int GetNextEnergyRedreshSeconds() const {
        return GetEnergyCount() >= ENEYGYMAX ? 0 : Clock().SecondsLeft();
    }

    int dailyEventPoint = 0, dailyRanking = 0;
    int totalEventPoint = 0, totalRanking = 0;
    int starCount = 0;    // they pay for training
    int energyCount = 0;  // when the reply was made
    int stamina = 0, maxStamina = 0;
    int cost = 0, maxCost = 0;
    int brixaBallCount = 0;
    int potionCount = 0, potionLightCount = 0;
    int energyRefreshSeconds = 0;  // from the reply to the next point
    int64_t realtimeAtDeserialize = Date::Now();
    std::string clearRate;             // of all missions, in percent
    bool showRaGetDialogFlag = false;  // the player has just got the card
    PlayerName userName;
    int userTeam = 0;
    int friendRank = 0, leagueRank = 0;

private:
    EnergyClock Clock() const {
        return {energyCount, energyRefreshSeconds, realtimeAtDeserialize, NEXTREFRESHSECONDS,
                ENEYGYMAX};
    }
};

struct TreasureIncentive {
    FIELDS(text, imgPath)

    std::string text;
    std::string imgPath;
};

/// What a treasure target may hold.
struct TreasureItem {
    FIELDS(limited, receipt, incentive)

    bool limited = false;
    bool receipt = false;  // the player has it already
    std::optional<TreasureIncentive> incentive;
};

struct BattingCenterMissionData {
    FIELDS(description, complete)

    std::string description;
    bool complete = false;
};

struct BattingCenterDifficultyData {
    std::vector<BattingCenterMissionData> missions;
};

struct BattingMachineData {
    static constexpr int NOT_VALID_VALUE = 0;  // of releasePt and releaseRarityRank: no condition

    BattingMachineData() = default;
    explicit BattingMachineData(const JSONElement& element);

    FIELDS(name, description, speed, breakingBall, specialBall, released, releasePt,
           releaseRarityRank)

    bool IsComplete() const;  // all missions of all difficulties

    int level = 0;  // its place in the list
    std::string name, description;
    std::string speed;
    bool breakingBall = false, specialBall = false;
    bool released = false;
    int releasePt = 0;  // event points that release it
    int releaseRarityRank = 0;
    std::map<DIFFICULTY, BattingCenterDifficultyData> difficultyList;
    std::optional<std::vector<TreasureItem>> treasureItem;
};

struct BattingCenterSelectData {
    // From the choice of a machine to the cage and back
    static inline int MachineIndex = 0;
    static inline int Difficulity = 0;
    static inline bool IsJumpEntrance = false;  // next time the choice comes first

    struct EventInfo {
        FIELDS(inEventSession, endTime, restSeconds, isOpen, storeOpenTime)

        bool inEventSession = false;
        std::string endTime;
        int restSeconds = 0;  // of the event, from the reply on
        bool isOpen = false;
        std::string storeOpenTime;  // "10:00"
    };
    /// For some time one difficulty of one machine brings twice the points.
    struct LimitMission {
        FIELDS(startTime, endTime, restSeconds, machineLevel, difficulty)

        bool Is(int machine, DIFFICULTY level) const {
            return machine == machineLevel && static_cast<int>(level) == difficulty;
        }
        int RestNow() const { return restSeconds - static_cast<int>(Date::Now() - readAt); }

        bool isRunning = false;
        std::string startTime;  // of this one or the next; empty: there is none
        std::string endTime;
        int restSeconds = -1;
        int machineLevel = -1, difficulty = -1;
        int64_t readAt = Date::Now();
    };
    /// A play that was interrupted.
    struct RetryInfo {
        FIELDS(machineLevel, difficulty)

        int machineLevel = -1, difficulty = -1;
    };
    struct PresentInfo {
        FIELDS(complete, enoughPoint, name)

        bool complete = false;
        int enoughPoint = 0;
        std::string name;
    };
    struct Story {
        FIELDS(stageId)

        int stageId = 0;
    };

    BattingCenterSelectData() = default;
    explicit BattingCenterSelectData(const JSONElement& reply) { Deserialize(reply); }
    void Deserialize(const JSONElement& reply);

    const HelpSkillData& GetHelpSkillData(EHELPSKILL type) const {
        return m_lstHelpSkill.at(static_cast<size_t>(type));
    }
    bool IsPlayable() const { return eventInfo.isOpen && eventInfo.inEventSession; }

    EventInfo eventInfo;
    LimitMission limitMission;
    std::optional<RetryInfo> retryInfo;
    PresentInfo presentInfo;
    BattingCenterMyData myData;
    std::vector<BattingMachineData> battingMachineDatas;
    std::optional<RA_PlayerData> RAData;
    RA_TraingList TrainingListData;
    std::map<int, int> RarityRankToMax;  // highest levels of cards
    std::optional<Story> story;          // to be told first

private:
    std::vector<HelpSkillData> m_lstHelpSkill;  // by kind
};

}  // namespace game::BattingCenter
