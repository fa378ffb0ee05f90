#pragma once

#include "game/events/owner/data/Rewards.h"
#include "game/events/owner/data/UserEventData.h"
#include "game/ui/dialogs/EnergyRecoveryDialogs.h"

namespace game::Management {

/// What a day is for.
ENUM(ActionStatus, NORMAL_REST = 0, NORMAL_BATTLE, EXHIBITION_REST, EXHIBITION_BATTLE)
/// What the owner did on it.
ENUM(ActionResult, NONE = 0, SKIP, BATTLE, SHAPE, RENEW_CONTRACT, NEW_CONTRACT)

struct ScheduleGameScoreData {
    FIELDS(opponentTeamId, userScore, opponentScore, isUserHomeGame)

    std::string ResultScoreText() const;  // "3 - 1"
    bool IsWin() const { return userScore > opponentScore; }
    bool IsDraw() const { return userScore == opponentScore; }
    bool IsBattled() const { return userScore > 0 || opponentScore > 0; }

    int opponentTeamId = 0;
    int userScore = 0, opponentScore = 0;
    bool isUserHomeGame = false;
};

struct DailyScheduleData {
    FIELDS(scheduleId, calender, actionStatus, scheduleGameScore, actionResult)

    bool Is(ActionStatus status) const { return actionStatus == int(status); }
    bool Did(ActionResult result) const { return actionResult == int(result); }
    bool IsRest() const {
        return Is(ActionStatus::NORMAL_REST) || Is(ActionStatus::EXHIBITION_REST);
    }
    bool IsExhibision() const {
        return Is(ActionStatus::EXHIBITION_REST) || Is(ActionStatus::EXHIBITION_BATTLE);
    }

    int64_t scheduleId = 0;
    CalendarData calender;
    int actionStatus = 0;
    ScheduleGameScoreData scheduleGameScore;
    int actionResult = 0;
};

/// A club in the league's table.
struct TeamScoreData {
    FIELDS(teamId, win, loss, goalDiff)

    int Count() const { return win + loss; }
    float WinRate() const { return Count() == 0 ? 0 : float(win) / float(Count()); }

    int teamId = 0;
    int win = 0, loss = 0;
    int goalDiff = 0;
};

/// What the player has outside of the event, as far as it gives energy.
struct UserStatusData {
    FIELDS(bc, act, maxAct, atk, maxAtk)

    int bc = 0;  // balls
    int act = 0, maxAct = 0;
    int atk = 0, maxAtk = 0;
    int64_t readAt = Date::Now();  // stamina and cost have grown since
};

/// The owner's office: his week, the league, his money and energy.
struct OfficeData {
    void Deserialize(const JSONElement& reply);
    /// What a recovery of energy changes.
    void DeserializeRecoverData(const JSONElement& reply);

    /// None when the week has no such day.
    const DailyScheduleData* GetDailyScheduleData(int dayIndex) const;
    /// A day of rest when the week doesn't have it.
    DailyScheduleData Today() const;
    int GetMyTeamPennantRank() const;  // from 1; 0 when the club isn't in the table
    /// The next reward; none when he has all of them.
    const IncentiveList* GetDispIncentiveData() const;
    EnergyStock GetEnergyStock() const;

    EventData eventData;
    UserEventData userEventData;
    CommonData::MenuData menuData;
    std::vector<DailyScheduleData> weeklySchedule;
    std::vector<TeamScoreData> teamScores;  // first place first
    CommonData::Item items;
    UserStatusData userStatusData;
    std::vector<IncentiveList> reachedTotalFundIncentives;  // since the last visit
    std::vector<IncentiveList> nextTotalFundIncentives;
};

/// What has happened to the season since the owner was last told.
struct AnimationFlagData {
    INNER_ENUM(AnimationFlag, SEASON_ON_TO_OFF = 1, SEASON_OFF_TO_ON, CRIMAXSERIES_EXPANTION,
               JAPANSERIES_EXPANTION, CRIMAXSERIES_DEFEAT, JAPANSERIES_DEFEAT, JAPANSERIES_VICTORY,
               CRIMAXSERIES_FINAL_EXPANTION, EXECUTE_TRYOUT)
    FIELDS(animationStateList)

    void Deserialize(const JSONElement& reply);
    bool HasValue(AnimationFlag flag) const;

    std::vector<int> animationStateList;
};

}  // namespace game::Management
