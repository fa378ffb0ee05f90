#pragma once

#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "engine/data/Date.h"
#include "game/Game.h"
#include "game/data/PlayerName.h"

/// Records that many replies share. Their fields are the keys of the JSON, which UtilJSON reads;
/// those with a Deserialize of their own need it. Times are Unix seconds.
namespace game {

class JSONElement;

}

namespace game::CommonData {

/// The player's status. Stamina and cost grow by one point each REFRESH_SEC.
struct User {
    static constexpr int REFRESH_SEC = 120;
    static constexpr int STAMINA_MAX_LIMIT = 2000;

    FIELDS(id, prefId, name, team, lv, act, maxAct, refActSec, atk, maxAtk, refAtkSec, growing,
           money, fp, exp, reqExp, gold, bc, ticket, bonusInfo, totalParam, playerId)

    void Deserialize(const JSONElement& element);

    int stamina() const;
    int staminaMax() const { return maxAct; }
    int cost() const;
    int costMax() const { return maxAtk; }
    bool IsBonusInfo() const { return !bonusInfo.empty(); }
    void ReleaseBonusInfo() { bonusInfo.clear(); }

    int64_t id = 0;
    int prefId = 0;
    PlayerName name;
    int team = 0;
    int lv = 0;
    int act = 0;  // stamina when this was read
    int maxAct = 0;
    int refActSec = 0;  // when it was 0; below 1: unknown
    int atk = 0;        // cost, in the same way
    int maxAtk = 0;
    int refAtkSec = 0;
    int growing = 0;  // points that the player may still give out after a level-up
    int64_t money = 0;
    int fp = 0;
    int exp = 0;
    int reqExp = 0;  // for the next level
    int gold = 0;
    int bc = 0;  // balls
    int ticket = 0;
    std::string bonusInfo;   // to be shown once
    int64_t totalParam = 0;  // strength of the team
    std::string playerId;    // as players see it
    int64_t realtimeAtDeserialize = Date::Now();
};

/// The badges of the footer.
struct MenuData {
    FIELDS(presentCount, isEnableSubs, notificationCount, gachaNotificationCount,
           isDailyChallengeOpen, dailyChallengeClearCount, isNewAchievement)

    int presentCount = 0;
    bool isEnableSubs = false;
    int notificationCount = 0;
    int gachaNotificationCount = 0;
    bool isDailyChallengeOpen = false;
    int dailyChallengeClearCount = 0;
    bool isNewAchievement = false;
};

struct Info {
    FIELDS(bonusInfo, notificationCount, gachaNotificationCount, presentCount)

    std::string bonusInfo;
    int notificationCount = 0;
    int gachaNotificationCount = 0;
    int presentCount = 0;
};

struct Item {
    FIELDS(potionCount, potionLightCount)

    /// After reading: counts that can be added and taken away.
    void Limit();

    int potionCount = 0;
    int potionLightCount = 0;
};

/// The banner of an event.
struct EventData {
    FIELDS(headerTextureUrl, textureUrl, jumpUrl, priority, sentence, validatedAt, expiredAt,
           matchupPriority)

    std::string GetHeaderTextureUrl() const;
    std::string GetTextureUrl() const;

    std::string headerTextureUrl, textureUrl;  // paths on the image server
    std::string jumpUrl;
    int priority = 0;
    std::string sentence;
    std::string validatedAt, expiredAt;
    int matchupPriority = 0;
};

ENUM(TimeBonusType, NONE = 0, MASTARY, EXP, MATE, MONEY, HEADCOACH, GUILDBATTLE, SPIRITS, MAX)

/// Something that is `rate` times as much for a while.
struct TimeBonusInfo {
    FIELDS(imageUrl, type, startUTime, endUTime, rate)

    int64_t EndUTime() const { return endUTime; }
    int Rate() const { return rate; }
    TimeBonusType GetTimeBonusType() const { return static_cast<TimeBonusType>(type); }

    std::string imageUrl;
    int type = 0;
    int64_t startUTime = 0, endUTime = 0;
    int rate = 0;
};

ENUM(ExpItemBonusType, NONE = 0, EXP_UP, EXP_TO_SPIRITS, EXP_TO_MATE, EXP_TO_MONEY, MAX)

/// An item that works for a while.
struct ExpItemBonusInfo {
    FIELDS(type, startUTime, endUTime, rate)

    int64_t EndUTime() const { return endUTime; }
    ExpItemBonusType GetExpItemType() const { return static_cast<ExpItemBonusType>(type); }
    std::string Rate() const;  // a factor for EXP_UP, per cent for the others
    bool bEnable() const { return Date::Now() < endUTime; }

    int type = 0;
    int64_t startUTime = 0, endUTime = 0;
    float rate = 0;
};

ENUM(InterLeagueAdBonusType, NONE = 0, AD_MATSU, AD_TAKE, AD_UME)

struct InterLeagueAdBonusInfo {
    FIELDS(id, endUTime)

    int64_t EndUTime() const { return endUTime; }
    InterLeagueAdBonusType GetAdType() const { return static_cast<InterLeagueAdBonusType>(id); }
    bool bEnable() const { return Date::Now() < endUTime; }

    int id = 0;
    int64_t endUTime = 0;
};

/// What the player was given.
struct IncentiveData {
    INNER_ENUM(TEXTTYPE, GET = 0, PRESENT)
    FIELDS(title, text, addText, imgUrl)

    std::string GetText(TEXTTYPE type) const;
    std::string GetImgUrl() const;

    std::string title, text, addText;
    std::string imgUrl;  // a path on the image server
};

/// The card that stands for a player.
struct LeaderChara {
    FIELDS(id, prof, name, rarity, rarityGroup, rarityRank, season, team, pv)

    std::string GetThumbnailUrl() const;

    int64_t id = 0;
    int prof = 0;
    std::string name;
    int rarity = 0;
    std::string rarityGroup;
    int rarityRank = 0;
    int season = 0;
    int team = 0;
    int pv = 0;  // version of the photo
};

/// Another player.
struct UserSummary {
    void Deserialize(const JSONElement& element);

    int64_t id = 0;
    PlayerName name;
    int prefectureId = 0;
    int level = 0;
    int teamId = 0;
    std::shared_ptr<LeaderChara> leader;  // none until a reply has one
};

struct RankingData {
    FIELDS(rank, point, time)

    void Deserialize(const JSONElement& element);

    int rank = -1;
    int64_t point = -1;
    int64_t time = -1;
};

/// A row of a ranking. Each half is none until a reply has it.
struct RankingSummaryData {
    void Deserialize(const JSONElement& element);

    std::shared_ptr<RankingData> ranking;
    std::shared_ptr<UserSummary> user;
};

struct RankingRewardData {
    FIELDS(name, src)

    std::string name;
    std::string src;  // path of its image
};

/// What the ranks from `headR` to `tailR` get, or those with `pt` points.
struct RankingRewardList {
    FIELDS(pt, count, headR, tailR, borderText)

    void Deseialize(const JSONElement& element);
    std::string LoopCount() const;

    std::vector<RankingRewardData> RewardList;
    int64_t pt = 0;
    int count = 0;
    int64_t headR = 0, tailR = 0;
    std::string borderText;
};

struct RewardListData {
    FIELDS(nextPt, time)

    void Deseialize(const JSONElement& element);

    std::vector<RankingRewardList> rewards, loops;
    int64_t nextPt = 0;
    std::string time;  // the period, as text
};

struct ResourceVersion {
    FIELDS(url, version)

    std::string url;
    int version = 0;
};

/// Which images of the image server are newer than the game may think.
struct ResourceVersions {
    void Deserialize(const JSONElement& element);

    std::vector<ResourceVersion> versions;
};

/// The order of the twelve clubs in the real league.
class TeamRanking {
public:
    static void Deserialize(const JSONElement& element);

    static int GetRanking(int teamId);  // from 1; 0 for an unknown club
    static int GetTeamId(int place);    // from 0, up to 11

private:
    static inline std::vector<int> m_lstOrderRanking{12, 3, 2, 9, 1, 4, 11, 10, 7, 5, 8, 6};
};

}  // namespace game::CommonData
