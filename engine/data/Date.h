#pragma once

#include <cstdint>
#include <functional>
#include <optional>
#include <string>
#include <string_view>

namespace engine {

/// A moment as a calendar shows it, in the device's time zone or in UTC.
struct Date {
    int year = 1970, month = 1, day = 1;
    int hour = 0, minute = 0, second = 0;
    int weekday = 4;  // 0 is Sunday

    static Date Local(int64_t unixSeconds);
    static Date Utc(int64_t unixSeconds);
    static int64_t Now();  // seconds since 1970, UTC
    /// What Now answers from here on; null: the device's clock.
    static void SetClock(std::function<int64_t()> clock);

    int64_t FromLocal() const;  // back to Unix seconds; fields out of range carry over
    int64_t FromUtc() const;

    /// yyyy yy MM M dd d HH H hh h mm m ss s tt, and dddd or ddd for the weekday in Japanese;
    /// anything else stands as it is, also what is 'quoted'.
    std::string Format(std::string_view pattern) const;

    /// "2026-04-01", "2026/4/1 18:30:05" and the like; none for anything else. A text that names
    /// its time zone, like "2026-04-01T18:30:05+09:00" or "…Z", comes out in the device's.
    static std::optional<Date> Parse(std::string_view text);
};

}  // namespace engine
