/*
 * Converts between Unix seconds and calendar fields, and between those fields and text. The C
 * library does the calendar arithmetic on std::tm, and FromTm and ToTm translate its offsets.
 * Format cuts its pattern into runs of one letter and has Piece write each run, while Parse checks
 * what it read by a round trip through UTC. The clock set with SetClock is shared state that Now
 * alone reads.
 */
#include "engine/data/Date.h"

#include <re2/re2.h>

#include <array>
#include <ctime>

namespace engine {

namespace {

std::function<int64_t()> s_clock;

Date FromTm(const std::tm& time) {
    return {time.tm_year + 1900, time.tm_mon + 1, time.tm_mday, time.tm_hour,
            time.tm_min,         time.tm_sec,     time.tm_wday};
}

std::tm ToTm(const Date& date) {
    std::tm time{};
    time.tm_year = date.year - 1900;
    time.tm_mon = date.month - 1;
    time.tm_mday = date.day;
    time.tm_hour = date.hour;
    time.tm_min = date.minute;
    time.tm_sec = date.second;
    // Leaves it to mktime to find out whether summer time holds at that moment.
    time.tm_isdst = -1;
    return time;
}

// The width is a minimum: 5 in two digits gives "05", 2026 in three stays whole.
std::string Number(int value, size_t digits) {
    return fmt::format("{:0{}}", value, digits);
}

int Digits(re2::StringPiece text) {  // a part that was left out counts as 0
    int number = 0;
    for (const char digit : text) number = number * 10 + (digit - '0');
    return number;
}

std::string Piece(const Date& date, char letter, size_t length) {
    static constexpr std::array weekdays = {"日", "月", "火", "水", "木", "金", "土"};
    switch (letter) {
        case 'y':
            return length <= 2 ? Number(date.year % 100, length) : Number(date.year, length);
        case 'M':
            return Number(date.month, length);
        case 'd':
            if (length <= 2) return Number(date.day, length);
            // Uses the stored weekday, which must lie in 0 to 6; it isn't worked out from year,
            // month and day.
            return std::string(weekdays[date.weekday]) + (length > 3 ? "曜日" : "");
        case 'H':
            return Number(date.hour, length);
        case 'h':
            // Hours run from 1 to 12: 0 gives 11 % 12 + 1 = 12, and 13 gives 24 % 12 + 1 = 1.
            return Number((date.hour + 11) % 12 + 1, length);
        case 'm':
            return Number(date.minute, length);
        case 's':
            return Number(date.second, length);
        case 't':
            return date.hour < 12 ? "午前" : "午後";
        default:
            return std::string(length, letter);
    }
}

}  // namespace

Date Date::Local(int64_t unixSeconds) {
    const std::time_t seconds = unixSeconds;
    std::tm time{};
    localtime_r(&seconds, &time);
    return FromTm(time);
}

Date Date::Utc(int64_t unixSeconds) {
    const std::time_t seconds = unixSeconds;
    std::tm time{};
    gmtime_r(&seconds, &time);
    return FromTm(time);
}

int64_t Date::Now() {
    return s_clock ? s_clock() : std::time(nullptr);
}

void Date::SetClock(std::function<int64_t()> clock) {
    s_clock = std::move(clock);
}

int64_t Date::FromLocal() const {
    std::tm time = ToTm(*this);
    // mktime writes the carried fields back into its argument, so it gets a copy and this date
    // stays as it is.
    return std::mktime(&time);
}

int64_t Date::FromUtc() const {
    std::tm time = ToTm(*this);
    return timegm(&time);
}

std::string Date::Format(std::string_view pattern) const {
    std::string text;
    while (!pattern.empty()) {
        const char letter = pattern[0];
        if (letter == '\'') {
            const size_t end = pattern.find('\'', 1);
            // A quote without a partner reaches to the end of the pattern; two in a row add
            // nothing.
            text += pattern.substr(1, end == pattern.npos ? end : end - 1);
            pattern.remove_prefix(end == pattern.npos ? pattern.size() : end + 1);
            continue;
        }
        const size_t length = std::min(pattern.find_first_not_of(letter), pattern.size());
        text += Piece(*this, letter, length);
        pattern.remove_prefix(length);
    }
    return text;
}

std::optional<Date> Date::Parse(std::string_view text) {
    // The time, its seconds and the zone may each be missing. Fractions of a second are accepted
    // and dropped.
    static const RE2 form(
        R"(\s*(\d{4})[-/.](\d{1,2})[-/.](\d{1,2})(?:[T ]+(\d{1,2}):(\d{1,2})(?::(\d{1,2})(?:\.\d+)?)?)?\s*(Z|[+-]\d{2}:?\d{2})?\s*)");
    Date date;
    re2::StringPiece hour, minute, second, zone;
    if (!RE2::FullMatch(re2::StringPiece(text.data(), text.size()), form, &date.year, &date.month,
                        &date.day, &hour, &minute, &second, &zone)) {
        return std::nullopt;
    }
    date.hour = Digits(hour);
    date.minute = Digits(minute);
    date.second = Digits(second);
    // The 31st of April is no date: it comes back from the calendar as another day.
    const Date checked = Utc(date.FromUtc());
    date.weekday = checked.weekday;
    const bool sound = checked.month == date.month && checked.day == date.day &&
                       checked.hour == date.hour && checked.minute == date.minute &&
                       checked.second == date.second;
    if (!sound) return std::nullopt;
    if (zone.empty()) return date;
    // Minutes away from UTC: "+09:30" gives 9 * 60 + 30 = 570. Counting the minutes from the end
    // works with and without the colon.
    const int away =
        zone == "Z" ? 0 : Digits(zone.substr(1, 2)) * 60 + Digits(zone.substr(zone.size() - 2));
    // Taking the offset off leads to UTC: 18:30 at +09:00 is 09:30 there, which Local then shows
    // in the device's zone.
    return Local(date.FromUtc() - (zone[0] == '-' ? -away : away) * 60);
}

}  // namespace engine
