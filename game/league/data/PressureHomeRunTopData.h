#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <vector>

#include "game/data/JSONElement.h"
#include "game/league/data/GuildInfo.h"

namespace game::PressureHomeRun {

/// The server's verdict on a play. A recovery is a miss that the league could afford.
enum class BattingResultType { FAILURE, SUCCESS, RECOVERY };

}  // namespace game::PressureHomeRun

namespace game::League {

/// How the league stands: each home run of its members makes the combo longer, a miss ends it.
struct PressureHomeRunEventData {
    FIELDS(guildId, now, isInterval, isMedalCampaign, maxComboCount, comboCount, recoverableCount,
           isActiveBatting, termSwitchingTime)

    void Deserialize(const JSONElement& element);
    /// Until the player may bat again.
    int64_t SecondsToNextTurn() const { return termSwitchingTime - now; }

    int guildId = 0;
    int64_t now = 0;  // at the server, in seconds
    bool isInterval = false;
    bool isMedalCampaign = false;
    uint64_t maxComboCount = 0, comboCount = 0;
    int recoverableCount = 0;
    bool isActiveBatting = false;
    int64_t termSwitchingTime = 0;
};

/// One play of a member.
struct PressureHomeRunBattingHistory {
    FIELDS(date, userInfo, result, userPHHId)

    static std::vector<PressureHomeRunBattingHistory> DeserializeList(const JSONElement& reply);

    std::string date;
    UserInfo userInfo;
    int result = 0;
    uint64_t userPHHId = 0;  // grows from play to play
};

struct PressureHomeRunReward {
    FIELDS(text, imgPath, requiredComboCount, isAchievement)

    static std::vector<PressureHomeRunReward> DeserializeList(const JSONElement& reply);

    std::string text;
    std::string imgPath;  // on the image server
    uint64_t requiredComboCount = 0;
    bool isAchievement = false;  // a title, no item
};

struct PressureHomeRunTopData {
    FIELDS(battingHistoryPageNum)

    void Deserialize(const JSONElement& reply);
    void DeserializeBattingHistory(const JSONElement& reply);

    /// 1 for the later play of the two.
    static int CompareHistory(const PressureHomeRunBattingHistory& a,
                              const PressureHomeRunBattingHistory& b);

    /// The next one; null when there is none.
    const PressureHomeRunReward* GetReward() const;
    bool HasRewards() const { return GetReward(); }
    /// Home runs that are missing for it.
    uint64_t GetRewardRemainingCount() const;

    std::optional<PressureHomeRunEventData> eventData;
    std::vector<PressureHomeRunBattingHistory> battingHistories;  // the earliest first
    int battingHistoryPageNum = 0;                                // the last one that has come
    std::optional<std::vector<PressureHomeRunReward>> rewards;
};

}  // namespace game::League
