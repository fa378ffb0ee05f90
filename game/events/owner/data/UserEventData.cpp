/*
 * Reads the owner's state from a reply and derives from it what the screens show, such as money
 * split into two units. Deserialize starts a clock from the energy just read; the energy getters
 * ask this clock, while the field energy keeps the reply's count.
 */
#include "game/events/owner/data/UserEventData.h"

#include <numeric>

#include "game/app/UtilSystem.h"
#include "game/data/UtilJSON.h"
#include "game/events/owner/data/ManagementUtil.h"

namespace game::Management {

void UserEventData::Deserialize(const JSONElement& json) {
    if (!json) return;
    UtilJSON::Deserialize<UserEventData, CalendarData>(*this, json);
    // With 5 points and 600 seconds to the next, the sixth comes after 600 seconds and the seventh
    // after 2400.
    m_clock = {.count = energy,
               .secondsToNext = energyRefreshSeconds,
               .readAt = Date::Now(),
               .period = NEXTREFRESHSECONDS,
               .most = ENERGY_MAX};
}

int UserEventData::AvailableAllCount() const {
    return std::accumulate(availablePlayers.begin(), availablePlayers.end(), 0);
}

int UserEventData::GetCurrentMoneyBillion() const {
    return ManagementUtil::GetMoneyBillionConvertToInt(currentFund);
}

int UserEventData::GetCurrentMoneyLessBillion() const {
    return ManagementUtil::GetMoneyLessBillionConvertToInt(currentFund);
}

int UserEventData::GetTotalMoneyBillion() const {
    return ManagementUtil::GetMoneyBillionConvertToInt(totalFund);
}

int UserEventData::GetTotalMoneyLessBillion() const {
    return ManagementUtil::GetMoneyLessBillionConvertToInt(totalFund);
}

int UserEventData::GetEnergyCount() const {
    const int count = m_clock.Count();
    // The field energy isn't raised here, so the callback runs at each call while it is 0. A
    // callback that asks for the count again would call itself.
    if (energy == 0 && count > 0 && OnEnergyRefreshed) OnEnergyRefreshed();
    return count;
}

int UserEventData::GetNextEnergyRedreshSeconds() const {
    return m_clock.Count() >= ENERGY_MAX ? 0 : m_clock.SecondsLeft();
}

std::string UserEventData::GetRankingDateTime() const {
    return now == 0 ? "" : UtilSystem::UnixtimeToString(now, "MM/dd HH:mm");
}

}  // namespace game::Management
