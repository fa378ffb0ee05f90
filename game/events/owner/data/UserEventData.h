#pragma once

#include <cstdint>
#include <functional>
#include <string>
#include <vector>

#include "game/Game.h"
#include "game/net/CommonData.h"
#include "game/ui/dialogs/EnergyClock.h"

namespace game::Management {

ENUM(EventStatus, OUTSIDE = 0, OPEN = 1, AFTER_RESULT = 9)
ENUM(SeasonStatus, SEASON_OFF = 0, SEASON_ON)
/// What is played. The last two are played while the season is off already.
ENUM(ScheduleEvent, NORMAL = 0, EXHIBITION, CLIMAX_SERIES, JAPAN_SERIES)

struct EventData {
    FIELDS(ver, eventStatus, openAt, closedAt, boardEventType, greetingMaxCount)

    bool Is(EventStatus status) const { return eventStatus == int(status); }

    std::string ver;
    int eventStatus = 0;
    std::string openAt, closedAt;
    int boardEventType = 0;
    int greetingMaxCount = 0;
};

/// A day of the event's own calendar. Within a week, days are told by their index.
struct CalendarData {
    FIELDS(year, month, week, dayIndex)

    bool operator==(const CalendarData&) const = default;

    int year = 0, month = 0, week = 0, dayIndex = 0;
};

/// The player as an owner.
struct UserEventData {
    static constexpr int NEXTREFRESHSECONDS = 1800;  // for each point of energy behind the first
    static constexpr int ENERGY_MAX = 7;

    FIELDS(userId, teamId, currentFund, totalFund, currentCalender, currentScheduleId, energy,
           energyRefreshSeconds, remainingGreetingCount, seasonStatus, availablePlayers,
           canContinue, canInitialStart, remainingSeasonCount, scheduleEvent, stageId, now)

    void Deserialize(const JSONElement& json);

    bool Is(ScheduleEvent event) const { return scheduleEvent == int(event); }
    bool IsCrimaxSeries() const { return Is(ScheduleEvent::CLIMAX_SERIES); }
    bool IsJapanSeries() const { return Is(ScheduleEvent::JAPAN_SERIES); }
    bool IsSeasonOn() const { return seasonStatus == int(SeasonStatus::SEASON_ON); }

    // Players that he can still take under contract

    int AvailableBatterCount() const { return AvailableCount(0); }
    int AvailablePitcherCount() const { return AvailableCount(1); }
    int AvailableAllCount() const;
    bool CanPlayerContractWithNum() const { return AvailableAllCount() > 0; }

    // His money in units of a hundred million, and the rest in units of ten thousand

    int GetCurrentMoneyBillion() const;
    int GetCurrentMoneyLessBillion() const;
    int GetTotalMoneyBillion() const;
    int GetTotalMoneyLessBillion() const;

    // Energy by now. A point that has come back since the last reply is told to OnEnergyRefreshed,
    // if there was none then.

    int GetEnergyCount() const;
    int GetMaxEnergyCount() const { return ENERGY_MAX; }
    int GetNextEnergyRedreshSeconds() const;  // 0 when it is full
    std::function<void()> OnEnergyRefreshed;

    /// "04/05 13:07", when a ranking was made; empty when the server doesn't say.
    std::string GetRankingDateTime() const;

    int userId = 0;
    int teamId = 0;
    int64_t currentFund = 0;
    int64_t totalFund = 0;  // all that he has earned
    CalendarData currentCalender;
    int64_t currentScheduleId = 0;
    int energy = 0;
    int energyRefreshSeconds = 0;
    int remainingGreetingCount = 0;
    int seasonStatus = 0;
    std::vector<int> availablePlayers;
    bool canContinue = false;
    bool canInitialStart = false;
    int remainingSeasonCount = 0;  // days until the season begins
    int scheduleEvent = 0;
    int stageId = 0;  // the story before the top screen
    int64_t now = 0;  // Unix seconds

private:
    int AvailableCount(size_t index) const {
        return index < availablePlayers.size() ? availablePlayers[index] : 0;
    }

    EnergyClock m_clock;
};

}  // namespace game::Management
