#pragma once

#include <string_view>

#include "engine/data/Date.h"

/// The season's calendar counts in days.
namespace game::PennantDays {

/// The day so many days later, or earlier.
inline engine::Date After(const engine::Date& day, int days) {
    const engine::Date noon{
        .year = day.year, .month = day.month, .day = day.day + days, .hour = 12};
    return engine::Date::Local(noon.FromLocal());
}

inline bool IsSameDay(const engine::Date& one, const engine::Date& other) {
    return one.year == other.year && one.month == other.month && one.day == other.day;
}
inline bool IsSameDay(const engine::Date& one, std::string_view dateTime) {
    const auto other = engine::Date::Parse(dateTime);
    return other && IsSameDay(one, *other);
}

/// Of its week: 0 on a Monday, 6 on a Sunday.
inline int SinceMonday(const engine::Date& day) {
    return (day.weekday + 6) % 7;
}

}  // namespace game::PennantDays
