/*
 * Turns amounts, ages and dates into the Japanese texts of the league's screens, and cleans and
 * checks what players type. Ago, AgoInHours and LastLogin start from SecondsSince, and each has
 * its own answer for a date that can't be read. Typed text passes through CleanLine or CleanText;
 * a league's name is judged by NameFault with the help of Length and IsOnlySpaces. No state is
 * kept between calls.
 */
#include "game/league/data/LeagueText.h"

#include <cmath>

#include "engine/data/Date.h"
#include "engine/text/Utf8.h"
#include "game/data/NumberText.h"
#include "game/data/UtilCommonString.h"

namespace game {

using engine::Date;

namespace {

constexpr int64_t Minute = 60, Hour = 60 * Minute, Day = 24 * Hour;

/// To the nearest whole number, a half to the even one.
int64_t Count(int64_t seconds, int64_t unit) {
    // 5400 seconds are 1.5 hours and give 2; 9000 are 2.5 and give 2 as well.
    return std::llrint(static_cast<double>(seconds) / static_cast<double>(unit));
}

}  // namespace

std::string LeagueText::Replace(std::string text, std::string_view from, std::string_view to) {
    // The search goes on behind the inserted text, so a replacement that contains the sought text
    // isn't replaced again. The sought text must not be empty: it would be found at every place
    // and the loop would not end.
    for (size_t at = 0; (at = text.find(from, at)) != text.npos; at += to.size()) {
        text.replace(at, from.size(), to);
    }
    return text;
}

std::string LeagueText::Money(int64_t money) {
    return NumberText::Grouped(money / 10000) + "万";
}

std::string LeagueText::Percent(float percent) {
    return "+" + NumberText::Write(percent) + "%";
}

std::optional<int64_t> LeagueText::SecondsSince(const std::string& date) {
    const auto moment = Date::Parse(date);
    if (!moment) return {};
    return Date::Now() - moment->FromLocal();
}

std::string LeagueText::Ago(const std::string& date) {
    const auto age = SecondsSince(date);
    if (!age) return "";
    if (*age >= Day) return fmt::format("{}日前", Count(*age, Day));
    if (*age >= Hour) return fmt::format("{}時間前", Count(*age, Hour));
    if (*age >= Minute) return fmt::format("{}分前", Count(*age, Minute));
    return "たった今";
}

std::string LeagueText::AgoInHours(const std::string& date) {
    const auto age = SecondsSince(date);
    if (!age) return "";
    return *age >= Day ? fmt::format("{}日前", Count(*age, Day))
                       : fmt::format("{}時間前", Count(*age, Hour));
}

std::string LeagueText::LastLogin(const std::string& date) {
    const auto age = SecondsSince(date);
    if (!age) return "最終ログイン:";
    if (*age < Day) return "最終ログイン:24時間以内";
    return fmt::format("最終ログイン:{}日前", Count(*age, Day));
}

std::string LeagueText::Countdown(int64_t seconds) {
    // Hours don't roll over into days: 183845 seconds are 51 hours, 3064 % 60 = 4 minutes and 5
    // seconds.
    return fmt::format("{}時間{}分{}秒", seconds / Hour, seconds / Minute % 60, seconds % 60);
}

std::string LeagueText::DateAndTime(const std::string& date) {
    const auto moment = Date::Parse(date);
    return moment ? moment->Format("MM/dd HH:mm") : "";
}

size_t LeagueText::Length(std::string_view text) {
    return static_cast<size_t>(engine::Utf16Length(text));
}

std::string LeagueText::CleanText(const std::string& typed) {
    return UtilCommonString::ReplaceSymbolString(UtilCommonString::ReplaceEmojiToEmpty(typed));
}

std::string LeagueText::CleanLine(const std::string& typed) {
    return CleanText(OneLine(typed));
}

bool LeagueText::IsOnlySpaces(std::string_view text) {
    while (!text.empty()) {
        // Takes the character off the front of the view, which is what brings the loop to its end.
        const char32_t character = engine::TakeCharacter(text);
        if (character != U' ' && character != U'\u3000') return false;
    }
    return true;
}

std::string_view LeagueText::NameFault(std::string_view name) {
    // The order decides which fault is told: IsOnlySpaces is true for an empty name too, and
    // thirteen spaces count as too long.
    if (name.empty()) return "リーグ名を入力してください";
    if (Length(name) > LongestName) return "リーグ名は12文字以内で入力してください";
    if (IsOnlySpaces(name)) return "リーグ名にはスペース以外の文字も入力してください";
    return "";
}

}  // namespace game
