#pragma once

#include "game/events/panelpitching/StruckoutData.h"
#include "game/net/CommonData.h"

namespace game::Struckout {

/// A point comes back after `refreshEnergySec`, and then one every `maxRefreshEnergySec`.
struct StruckoutEnergy {
    FIELDS(energy, maxEnergy, refreshEnergySec, maxRefreshEnergySec)

    int GetEnergyCount() const;
    int GetNextEnergyRefreshSeconds() const;  // 0: there is nothing to wait for

    int energy = 0, maxEnergy = 0;
    int refreshEnergySec = 0, maxRefreshEnergySec = 0;
    int64_t realtimeAtDeserialize = Date::Now();

private:
    int64_t Elapsed() const { return Date::Now() - realtimeAtDeserialize; }
};

struct StruckoutItems {
    FIELDS(potionCount, potionAceCount)

    int potionCount = 0;     // cans that bring back all energy
    int potionAceCount = 0;  // and those that bring back one point
};

/// What the top of the event shows, and what it tells the games.
class StruckoutTopData {
public:
    void Deserialize(const JSONElement& json);
    void RecoveryEnergy(const JSONElement& json);

    bool isBurst() const { return breakPanelLimit == 9; }
    bool PitchingEnable() const;
    int EnergyCount() const { return energy ? energy->GetEnergyCount() : 0; }
    int EnergyRefleshSec() const { return energy ? energy->GetNextEnergyRefreshSeconds() : 0; }
    int MissingEnergy() const { return energy ? energy->maxEnergy - EnergyCount() : 0; }
    int unlockRank() const;  // of the stage that has just become available; -1: none
    bool CheckPlayableChara(int64_t id) const;
    const StruckoutStage* StageAt(int position) const;  // counted from 1; null when there is none

    FIELDS(ver, eventStatus, isPitching, et, storyStageId, endDailyUTime, endEventUTime,
           currentEventUTime, eventBestPoint, eventBestRanking, dailyBestPoint, dailyBestRanking,
           dailyTotalPoint, nextIncentivePoint, breakPanelLimit, todayTitle, todayDescription,
           todayImage)

    std::string ver;
    int eventStatus = 0;      // 1: one may play; 0 and 5: it has ended
    bool isPitching = false;  // a game was interrupted
    int et = 0;
    int storyStageId = 0;  // 0: no story
    int64_t endDailyUTime = 0, endEventUTime = 0, currentEventUTime = 0;
    int64_t readAt = Date::Now();
    int eventBestPoint = 0, eventBestRanking = 0;
    int dailyBestPoint = 0, dailyBestRanking = 0;
    int dailyTotalPoint = 0, nextIncentivePoint = 0;
    int breakPanelLimit = 0;
    std::string todayTitle, todayDescription, todayImage;
    StruckoutItems items;
    CommonData::MenuData menu;
    std::optional<StruckoutEnergy> energy;
    std::vector<StruckoutIncentive> nextIncentives;
    std::vector<StruckoutPitcher> lstPitcherParams;
    std::vector<StruckoutStage> stages;  // from the easiest
    std::vector<int64_t> unPlayableIds;  // cards that may not pitch today

    // From scene to scene

    static inline int StageId = 0;                 // to be played; 0: go on with the last game
    static inline bool IsJumpSelectStage = false;  // after a game one chooses the next
    static inline bool IsTestMode = false;         // a game of the developers: nothing is sent
};

}  // namespace game::Struckout
