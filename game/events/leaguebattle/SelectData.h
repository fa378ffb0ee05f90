#pragma once

#include <array>
#include <cstdint>
#include <string>
#include <vector>

#include "game/Game.h"
#include "game/data/JSONElement.h"
#include "game/data/PlayerName.h"
#include "game/ui/dialogs/EnergyClock.h"

/// The battle of two leagues for the areas of a map, as the server tells it. What a reply lacks
/// keeps its value.
namespace game::BrixaSeries {

/// 0, in an area: it is not in play.
struct LEAGUE {
    static constexpr int NONE = 1, CENTRAL = 2, PACIPIC = 3, RANDOM = 9;
};

ENUM(AREA, HOKKAIDO = 1, TOHOKU1, TOHOKU2, KANTO1, KANTO2, CHUBU1, CHUBU2, CHUBU3, KANSAI, CHUGOKU,
     SHIKOKU, KYUSHU1, KYUSHU2)
constexpr int AREA_COUNT = 13;

/// The player.
struct MyData {
    static constexpr int NEXTREFRESHSECONDS = 180;  // until the next energy point
    static constexpr int ENEYGYMAX = 6;

    FIELDS(league, energyCount, stamina, maxStamina, cost, maxCost, brixaBallCount, potionCount,
           potionLightCount, isSOSUsed, totalFan, maxGetPt, maxGetPtRank, totalFanRank, currentFan,
           previousFan, previousFanRank, teamName, lv, achievement, teamId, energyRefreshSeconds)

    void Deserialize(const JSONElement& reply);

    bool SOSUsed() const { return isSOSUsed != 0; }
    int GetEnergyCount() const { return Clock().Count(); }
    int GetNextEnergyRedreshSeconds() const { return Clock().SecondsLeft(); }

    int league = 0;
    int energyCount = 0;  // when the reply was made
    int stamina = 0, maxStamina = 0;
    int cost = 0, maxCost = 0;
    int brixaBallCount = 0;
    int potionCount = 0, potionLightCount = 0;
    int isSOSUsed = 0;
    int64_t totalFan = 0;
    int maxGetPt = 0, maxGetPtRank = 0;
    int totalFanRank = 0;
    int currentFan = 0;
    int previousFan = 0, previousFanRank = 0;
    PlayerName teamName;
    int lv = 0;
    int achievement = 0;
    int teamId = 0;
    int energyRefreshSeconds = 0;        // from the reply to the next point
    int64_t realtimeAtDeserialize = -1;  // never read

private:
    EnergyClock Clock() const {
        return {energyCount, energyRefreshSeconds, realtimeAtDeserialize, NEXTREFRESHSECONDS,
                ENEYGYMAX};
    }
};

/// One of the two sides. It bears a club's name.
struct LeagueData {
    FIELDS(league, teamId, fanCount, name, winCount)

    int league = 0;
    int teamId = 0;
    int64_t fanCount = 0;
    std::string name;
    int winCount = 0;
};

/// `Our` is the player's league, wherever it is drawn.
struct AreaData {
    FIELDS(id, teamId, fanCount, getLeague, gaugeMaxOur, gaugeMaxOther, gaugeOur, gaugeOther,
           freneticBonus, isExcite, assaultBonus, name)

    float gaugeOurRate() const { return Rate(gaugeOur, gaugeMaxOur); }
    float gaugeOtherRate() const { return Rate(gaugeOther, gaugeMaxOther); }
    /// Of one of the two sides, for a player of that league.
    float RateOf(int league, int myLeague) const {
        return league == myLeague ? gaugeOurRate() : gaugeOtherRate();
    }
    bool IsInPlay() const { return getLeague != 0; }
    bool IsContested() const { return getLeague == LEAGUE::NONE; }

    int id = 0;
    int teamId = 0;
    int fanCount = 0;
    int getLeague = 0;  // that holds it
    int64_t gaugeMaxOur = 0, gaugeMaxOther = 0, gaugeOur = 0, gaugeOther = 0;
    int freneticBonus = 0;
    int isExcite = 0;
    int assaultBonus = 0;
    std::string name;

private:
    static float Rate(int64_t gauge, int64_t most) {
        return most == 0 ? 0 : static_cast<float>(gauge) / static_cast<float>(most);
    }
};

/// How far a bar is filled: one that isn't empty shows at least `least`, at most `most`.
float FillOf(float rate, float least, float most);

struct EffectiveCardData {
    FIELDS(teamId, magnification)

    int teamId = 0;
    int magnification = 0;
};

struct FreneticBonus {
    FIELDS(areaName, addPoint)

    std::string areaName;
    int addPoint = 0;
};

/// What the player did in one stage of a battle that is over.
struct ResultData {
    FIELDS(sequenceId, redHitCount, goldHitCount, point, bonusPoint, totalPoint)

    int sequenceId = 0;  // 1 to 4
    int redHitCount = 0, goldHitCount = 0;
    int point = 0, bonusPoint = 0, totalPoint = 0;
};

struct Ranker {
    int leagueId = 0;
    PlayerName name;
    int fanCount = 0;
};

/// The event as its top screen shows it.
struct SelectData {
    // From the map to the batting and back
    static inline int areaId = 1;
    static inline int useEnegy = 1;

    FIELDS(myTeamId, needLeagueSelect, isAggregate, isOpen, isFirst, isEventEnd, isAreaOpen,
           areaNumber, endDate, displayDate, vsCount, fanUpdateDate, restSeconds, comments,
           nextBattleDate, nextBattleVsCount, nextBattleStartTime, et, stageId, defaultAreaId,
           isAllAreaExcited)

    static void Deserialize(SelectData& data, const JSONElement& reply);

    const LeagueData& CentralLeagueData() const { return leagueData[0]; }
    const LeagueData& PacificLeagueData() const { return leagueData[1]; }
    int OurAreaCount() const { return CountAreas(CentralLeagueData().league); }
    int OtherAreaCount() const { return CountAreas(PacificLeagueData().league); }
    const AreaData* GetAreaData(int id) const;
    std::vector<int> GetAreaIds() const;  // in play
    /// The best fans of a league; none as long as no reply brings any.
    const std::vector<Ranker>* GetRankers(int leagueId) const;
    const std::array<EffectiveCardData, 8>& GetEffectiveCardData() const {
        return effectiveCardData;
    }

    int myTeamId = 0;
    bool needLeagueSelect = false;
    bool isAggregate = false;  // the battle is over, its result isn't there yet
    bool isOpen = true;        // a battle runs
    bool isFirst = false;      // the player's first visit since it began or ended
    bool isEventEnd = false;
    bool isAreaOpen = false;  // since the last visit; `areaNumber` says which
    int areaNumber = 0;
    std::string endDate, displayDate;
    int vsCount = 0;  // number of the battle
    std::string fanUpdateDate;
    int restSeconds = 0;
    int64_t realtimeAtDeserialize = Date::Now();  // when restSeconds changed
    std::vector<std::string> comments;
    std::string nextBattleDate;
    int nextBattleVsCount = 0;
    std::string nextBattleStartTime;
    int et = 0;  // of the opinion box; 0: there is none
    MyData myData;
    std::vector<FreneticBonus> freneticBonus;
    std::vector<ResultData> resultData;
    int stageId = 0;  // a story to be shown first
    int defaultAreaId = 1;
    bool isAllAreaExcited = false;
    bool isShowResult = false;  // resultData has rows that nobody has seen

private:
    int CountAreas(int league) const;

    std::array<AreaData, AREA_COUNT> areaData;
    std::array<LeagueData, 2> leagueData;
    std::array<EffectiveCardData, 8> effectiveCardData;
    std::vector<std::vector<Ranker>> ranker;
};

}  // namespace game::BrixaSeries
