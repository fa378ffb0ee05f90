#pragma once

#include <memory>
#include <string>
#include <vector>

#include "game/data/PlayerName.h"
#include "game/net/CommonData.h"

namespace game {

namespace YakyuBan {

/// The energy, which grows on while the player looks at it. The next reply knows better.
struct SluggerEnergy {
    FIELDS(energy, maxEnergy, refreshEnergySec, maxRefreshEnergySec, greetCount, maxGreetCount)

    void InitRefreshTime();
    void RefreshEnergy();  // in each frame
    void CheckRefresh();   // adds all points that are due
    void AddEnergy();

    const std::string& RefreshSec() const { return m_refreshText; }
    int EnableGreetedCount() const { return maxGreetCount - greetCount; }
    bool IsFull() const { return energy >= maxEnergy; }

    int energy = 0, maxEnergy = 0;
    int refreshEnergySec = 0;     // until the next point
    int maxRefreshEnergySec = 0;  // for each one after that
    int greetCount = 0, maxGreetCount = 0;

private:
    std::string m_refreshText;
    int64_t m_nextRefreshTime = 0;
};

struct SluggerBatter {
    FIELDS(thumbPath, skill)

    std::string thumbPath;
    int skill = 0;
};

/// A pitcher of another player's team.
struct SluggerPitcher {
    FIELDS(userId, index, teamId, prefectureId, name, level, thumbPath, rate, pitcherName,
           recommend)

    std::string TeamName() const;

    int userId = 0, index = 0;
    int teamId = 0, prefectureId = 0;
    PlayerName name;
    int level = 0;
    std::string thumbPath;
    float rate = 0;
    std::string pitcherName;
    bool recommend = false;
};

/// A world of the present lap.
struct SluggerRound {
    FIELDS(worldId, teamId, point)

    int worldId = 0, teamId = 0;
    int point = 0;  // -1: not played yet
};

struct SelectBattleData {
    static SelectBattleData Deserialize(const JSONElement& json);

    std::shared_ptr<SluggerRound> round;
    std::vector<SluggerPitcher> pitchers;
};

/// What the top of the event shows.
struct TopData {
    static constexpr int BestCount = 3;

    void Deserialize(const JSONElement& json);
    void Update(const JSONElement& json);  // after a recovery

    int CurrentBest3Ponit() const;
    std::vector<SluggerRound> GetBest3() const;  // fewer when there are fewer worlds
    int GetRank(int worldId) const;              // 1 to 3 for the three best worlds, else 0
    const SluggerRound* GetRound_FromWorldId(int worldId) const;
    const SluggerRound* GetRound_FromTeamId(int teamId) const;
    const SluggerRound* GetCurrentRound() const;  // none without worlds
    int GetTotalRushCount() const { return rushCount + dailyRushCount; }

    FIELDS(ver, nextIncentiveText, nextIncentivePoint, round, eventStatus, battingStatus,
           totalPoint, bestRoundPoint, endDailyUTime, endEventUTime, roundBonusPoint, finishWorld,
           finishRound, isHighScore, storyStageId, worldId, teamId, redirectSoc, et, lightMode,
           rush, rushCount, dailyRushCount, totalSpecialPoint)

    std::string ver;
    CommonData::User userData;
    CommonData::Item itemData;
    std::string nextIncentiveText;
    int nextIncentivePoint = 0;
    int round = 0;          // the lap, from 1
    int eventStatus = 0;    // 0 ended, 1 open, 2 and 3 closed for today, 4 ended, with opinion box
    int battingStatus = 0;  // 1: a battle was left
    int totalPoint = 0, bestRoundPoint = 0;
    int64_t endDailyUTime = 0, endEventUTime = 0;
    int roundBonusPoint = 0;
    bool finishWorld = false, finishRound = false, isHighScore = false;
    int storyStageId = 0;
    int worldId = 0, teamId = 0;  // to be played next
    bool redirectSoc = false;
    int et = 0;
    bool lightMode = false;
    bool rush = false;
    int rushCount = 0, dailyRushCount = 0;
    int totalSpecialPoint = 0;
    std::vector<SluggerBatter> m_lstBatters;
    std::vector<SluggerRound> m_lstRounds;
    std::vector<CommonData::IncentiveData> m_lstRankingIncentives;  // still to be shown
    SluggerEnergy m_Energy;

    // What the batting scene plays. It takes them, and leaves 0.
    static inline int m_SelectUserID = 0, m_SelectPitcherIndex = 0, m_RestartID = 0,
                      m_StartRushMode = 0;
};

}  // namespace YakyuBan

}  // namespace game
