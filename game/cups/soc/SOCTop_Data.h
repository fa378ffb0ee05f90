#pragma once

#include <array>
#include <cstdint>
#include <optional>
#include <string>
#include <vector>

#include "game/data/JSONElement.h"
#include "game/data/PlayerName.h"
#include "game/net/RequestTo.h"
#include "game/pennant/result/PennantBattleResult.h"

namespace game {

/// What the special order cup has to tell today: the player's team, his battles, what comes next.
struct SOCTop_Data {
    /// Which of them the first page shows.
    INNER_ENUM(eTopStatus, None = 0, NextBattle, Matching, Offhours, Ranking, ShowMessage)

    struct UserData {
        FIELDS(name, teamId, userId)

        PlayerName name;
        int teamId = 0;  // a club, 1 to 12
        int userId = 0;
    };
    struct Reinforce {
        FIELDS(use, msg, usedCount, maxCount)

        bool IsMaxReinforced() const { return usedCount >= maxCount; }

        bool use = false;
        std::string msg;
        int usedCount = 0, maxCount = 0;
    };
    /// One side of a battle.
    struct Player {
        FIELDS(userId, teamId, name, battlePoint, ranking, win, isHome, fans)

        int userId = 0, teamId = 0;
        PlayerName name;
        int64_t battlePoint = 0;
        int ranking = 0, win = 0;
        bool isHome = false;
        int fans = 0;
    };
    using BatterResult = Baseball::Pennant::BatterResult;
    using PitcherResult = Baseball::Pennant::PitcherResult;
    /// A match that was played. Its `id` is that of its replay.
    struct BattleResult : Baseball::Pennant::ScoreResult {
        int64_t playerAbiPoint = 0, opponentAbiPoint = 0;
        int64_t playerDebuffedPoint = 0, opponentDebuffedPoint = 0;
        std::vector<BatterResult> m_PlayerBatterResult, m_OpponentBatterResult;
        std::vector<PitcherResult> m_PlayerPitcherResult, m_OpponentPitcherResult;
    };
    /// Two teams meet, in one match or several.
    struct Battle {
        FIELDS(battleId, matchNo, startDate, startTime, waitTime)

        std::string MonthDay() const { return DayOf(startDate); }
        const Player& Home() const { return player.isHome ? player : opponent; }

        int battleId = 0;
        int matchNo = -1;
        std::string startDate, startTime;
        int waitTime = -1;
        Player player, opponent;  // the user's side comes first
        std::vector<BattleResult> battleResults;
    };
    /// Values for the chart that compares the teams, six each.
    struct PickUp {
        FIELDS(statusRange, playerStatus, playerStatusReinforce, opponentStatus)

        int statusRange = 0;
        std::vector<int> playerStatus, playerStatusReinforce, opponentStatus;
    };
    /// The rules of a day.
    struct Rule {
        FIELDS(monthDay, date, mainRule, subRule)

        std::string monthDay, date, mainRule;
        std::vector<std::string> subRule{3};
    };
    /// The next day of the cup.
    struct Offhours {
        FIELDS(enable, monthDay, startDate, startTime, mainRule, isTournament, subRule, pickupCard)

        std::string ViewDate() const { return DayOf(startDate); }

        bool enable = false;
        std::string monthDay, startDate, startTime, mainRule;
        bool isTournament = false;
        std::vector<std::string> subRule;
        std::vector<std::string> pickupCard;  // paths on the image server
    };
    struct RankingResult {
        FIELDS(isWin, replayId, startDate, startTime, resultMsg, isVictory, tournamentRank,
               comments)

        std::string MonthDay() const { return DayOf(startDate); }

        bool isWin = false;
        int replayId = 0;  // of a match that the player hasn't seen yet
        std::string startDate, startTime, resultMsg;
        bool isVictory = false;
        int tournamentRank = 0;
        std::vector<std::string> comments;
    };
    struct MessageInfo {
        FIELDS(id, message)

        int id = 0;  // chooses the title
        std::string message;
    };
    /// The champions, best first.
    struct EndingInfo {
        FIELDS(cupName, startDate, endDate)

        static EndingInfo Deserialize(const JSONElement& element);

        std::vector<std::string> worldRankers, majorRankers, proRankers;
        std::string cupName, startDate, endDate;
    };

    FIELDS(monthDay, cupName, isTournament, medals, isAggregate, isPS, isRetreat, isSenreki,
           groupRanking, comments, isWinnersViewEnable)

    static SOCTop_Data Read(const JSONElement& reply);
    static Battle GetBattleJson(const JSONElement& element);
    /// Of a list of battles, or of a single one; none for anything else.
    static std::vector<Battle> GetBattlesJson(const JSONElement& reply);
    /// "7/31 Fri"
    static std::string GetToday();
    /// Of a date like "2016/07/31 (日)", what stands behind the year.
    static std::string DayOf(const std::string& startDate);

    /// Null when no battle of the day has that match.
    const Battle* GetBattleData_fromId(int id) const;
    bool HaveEDData() const { return endingInfo.has_value(); }

    int monthDay = 0;  // yyyymmdd
    std::string cupName;
    bool isTournament = false;
    int medals = 0;
    bool isAggregate = false;  // today's results are being counted
    bool isPS = false, isRetreat = false;
    bool isSenreki = false;  // there is a record to look at
    int groupRanking = -1;
    UserData m_UserData;
    std::optional<Reinforce> m_Reinforce;
    std::optional<Offhours> m_OffHour;
    std::optional<RankingResult> m_RankingResult;
    std::optional<MessageInfo> m_MessageInfo;
    std::optional<PickUp> m_PickUp;
    std::optional<Battle> m_NextBattle;
    std::vector<int> battleIds;  // of the day
    std::vector<Rule> rules;     // of the next days
    std::optional<EndingInfo> endingInfo;
    std::vector<Battle> m_Battles;  // of the day; the reply has the last one first
    std::vector<std::string> comments;
    bool isWinnersViewEnable = false;
};

using DBRequestRegularTournamentTop =
    RequestTo<RequestWith<DBRequestId::SOC_TOP>, "/ajax/specialordercup/top/">;

}  // namespace game
