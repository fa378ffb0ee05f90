#pragma once

#include <cstdint>

#include "engine/data/Date.h"
#include "game/Game.h"

namespace game {

/// The server counts whole seconds since 1970 in UTC; players see local time.
class TimeHelper {
public:
    static int64_t getUnixTime(const Date& targetTime) { return targetTime.FromLocal(); }
    static Date fromUnixTime(int64_t unixTime) { return Date::Local(unixTime); }

    /// `end` has passed since `readAt`, when the server told of it. What seems to have been over by
    /// then still runs: the phone's clock is some hours ahead. It is no days.
    static bool HasEnded(int64_t end, int64_t readAt) {
        constexpr int64_t day = 24 * 3600;
        const bool isOtherClock = end < readAt && readAt < end + day;
        return end < Date::Now() && !isOtherClock;
    }
};

/// The same, but dates come out in UTC.
class UnixTime {
public:
    static int64_t ToUnixTime(const Date& dateTime) { return dateTime.FromLocal(); }
    static Date FromUnixTime(int64_t unixTime) { return Date::Utc(unixTime); }
};

}  // namespace game
