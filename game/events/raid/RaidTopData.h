#pragma once

#include <cstdint>
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "game/app/RaidEntry.h"
#include "game/events/raid/RaidBoss.h"
#include "game/net/CommonData.h"

/// What the raid's top screen gets from the server.
namespace game::Raid {

ENUM(RAIDSTATE, SLEEPING_OR_FINISHED = 1, RUNNING, IN_BATTLE, BATTING)

/// The player in the event. A point of energy comes back every half hour.
struct UserEventRaid {
    FIELDS(cost, restRefreshCostMinute, point, greetedCount)

    static constexpr int NEXTREFRESHSEMINITS = 30;
    static constexpr int ENEYGYMAX = 6;

    int GetEnergy() const;                 // now
    std::string GetEnergyMaxTime() const;  // "01:40": until there is all of it

    int cost = 0;                   // energy when this was read
    int restRefreshCostMinute = 0;  // from then until the next point
    int64_t point = 0;
    int greetedCount = 0;  // friends, today
    int64_t realtimeAtDeserialize = Date::Now();
};

/// A time in which rare bosses appear.
struct StarRush {
    FIELDS(startUTime, endUTime)

    bool IsOpen() const;
    bool HasPassed() const { return endUTime <= Date::Now(); }
    // Until its end; 0 while it isn't open. Whole days don't count.
    int GetOpenHours() const { return Hours(OpenSeconds()); }
    int GetOpenMinutes() const { return Minutes(OpenSeconds()); }
    int GetOpenSec() const { return static_cast<int>(OpenSeconds() % 60); }
    // Until its start; 0 while it is open.
    int GetHoursUntilStartTime() const { return Hours(SecondsUntilStart()); }
    int GetMinutesUntilStartTime() const { return Minutes(SecondsUntilStart()); }
    int GetSecUntilStartTime() const { return static_cast<int>(SecondsUntilStart() % 60); }

    int64_t startUTime = 0, endUTime = 0;

private:
    static int Hours(int64_t seconds) { return static_cast<int>(seconds / 3600 % 24); }
    static int Minutes(int64_t seconds) { return static_cast<int>(seconds / 60 % 60); }
    int64_t OpenSeconds() const;
    int64_t SecondsUntilStart() const;
};

struct PointIncentive {
    FIELDS(type, rarity, count, name, src, point)

    int type = 0, rarity = 0, count = 0;
    std::string name;
    std::string src;    // on the image server
    int64_t point = 0;  // at which it comes
};

/// A reward for a beaten boss; its type says what for.
struct BossIncentive {
    FIELDS(type, count, name, src)

    int type = 0, count = 0;
    std::string name, src;
};

/// A boss whose fight has been counted.
struct ResultBoss {
    FIELDS(bossId, point, attackPoint, mvpPoint, rankingPoint, encountPoint, finishPoint)

    void Deserialize(const JSONElement& elem);

    int bossId = 0;  // above 0: the player has still to hear of it
    int64_t point = 0, attackPoint = 0, mvpPoint = 0, rankingPoint = 0, encountPoint = 0,
            finishPoint = 0;
    std::vector<BossIncentive> bossIncentive;
    std::shared_ptr<BossIncentive> specialIncentive;
    Boss boss;
};

/// Bosses beaten by all players, and by this one.
struct achieveInfo {
    FIELDS(winCnt, userWinCnt, text)

    int winCnt = 0, userWinCnt = 0;
    std::string text;
};

/// The next special reward, in texts.
struct achievesData {
    FIELDS(title, rewards, rewardpath, achieve, userWinCnt, userGoalTxt)

    std::string GetRewardUrl() const;

    std::string title, rewards, rewardpath, achieve, userWinCnt, userGoalTxt;
};

struct RaidEncount {
    FIELDS(isEncount, playerImgPath, captionImgPath)

    bool isEncount = false;
    std::string playerImgPath, captionImgPath;  // on the image server
};

struct RaidTopData : RaidEntry {
    using Incentives = std::vector<CommonData::IncentiveData>;

    /// What the reply lacks stays as it was; only the lists of point rewards are emptied.
    void Deserialize(const JSONElement& elem);

    RAIDSTATE GetTopState() const;
    bool HasOpenAttack() const { return eventTopState == static_cast<int>(RAIDSTATE::BATTING); }
    bool IsLeagueMember() const { return guildRanking > 0; }
    static bool IsLightMode() { return false; }
    int Energy() const { return userEventRaid ? userEventRaid->GetEnergy() : 0; }
    int64_t Point() const { return userEventRaid ? userEventRaid->point : 0; }

    FIELDS(ver, items, eventHeader, inviteCount, ranking, eventTopState, reporterMessage, et,
           userBossAttack, userBossRanking, lastAttack, attackCountBonus, memberBonus,
           leagueComboBonus, nextAttackCountBonus, nextMemberBonus, nextLeagueComboBonus,
           achieveInfo, eventTelops, stageId, userEventRaid, achieves, fixedRanking, guildRanking,
           guildRankingIncentives, isGloriousZone, isFirstGloriousZone, starRush, nextStarRush)

    std::string ver;  // for the addresses of web pages
    CommonData::User user;
    CommonData::Item items;
    std::string eventHeader;  // when it takes place
    int inviteCount = 0;      // calls for help
    int ranking = 0;          // below 1: none
    int eventTopState = 0;
    bool isAttackLeftOut = false;  // an open attack doesn't count as the state
    std::string reporterMessage;
    int et = 0;  // of the page for opinions; 0: none
    int64_t userBossAttack = 0;
    int userBossRanking = 0;
    int64_t lastAttack = 0;  // its points, when it hasn't been told yet
    // In per cent, of the last attack and of the next one
    float attackCountBonus = 0, memberBonus = 0, leagueComboBonus = 0;
    float nextAttackCountBonus = 0, nextMemberBonus = 0, nextLeagueComboBonus = 0;
    std::shared_ptr<Raid::achieveInfo> achieveInfo;
    std::vector<std::string> eventTelops;  // news
    int stageId = 0;                       // of a story that comes first
    Boss boss;
    ResultBoss resultBoss;
    std::shared_ptr<UserEventRaid> userEventRaid;
    std::shared_ptr<achievesData> achieves;
    int fixedRanking = 0;                                            // the final one
    std::optional<Incentives> rankingIncentives, achieveIncentives;  // none until a reply has them
    Incentives guildRankingIncentives;
    std::vector<PointIncentive> pointIncentive;
    int guildRanking = 0;
    bool isGloriousZone = false;       // a rush is a GRAND ZONE, else an EX RUSH
    bool isFirstGloriousZone = false;  // its opening is still to be shown
    std::shared_ptr<StarRush> starRush, nextStarRush;
};

}  // namespace game::Raid
