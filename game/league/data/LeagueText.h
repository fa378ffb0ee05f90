#pragma once

#include <cstdint>
#include <functional>
#include <optional>
#include <string>
#include <string_view>

#include "game/league/data/LeagueTypes.h"

namespace game {

/// What the league's screens write in the same way, and what they check in texts that players type.
struct LeagueText {
    static std::string Replace(std::string text, std::string_view from, std::string_view to);
    /// The server's texts have "%BR%" for a line feed.
    static std::string WithLineFeeds(std::string text) { return Replace(text, "%BR%", "\n"); }
    static std::string WithMarks(std::string text) { return Replace(text, "\n", "%BR%"); }
    static std::string OneLine(std::string text) { return Replace(text, "\n", ""); }

    /// In units of ten thousand, rounded down: "1,250万".
    static std::string Money(int64_t money);
    static std::string Percent(float percent);  // "+0.5%"

    /// None for what is no date.
    static std::optional<int64_t> SecondsSince(const std::string& date);
    /// "2日前", "3時間前", "4分前" or "たった今"; empty for what is no date.
    static std::string Ago(const std::string& date);
    /// The same without minutes: "0時間前".
    static std::string AgoInHours(const std::string& date);
    /// "最終ログイン:2日前", or within 24 hours.
    static std::string LastLogin(const std::string& date);
    /// "51時間4分5秒"
    static std::string Countdown(int64_t seconds);
    /// "04/17 09:30"
    static std::string DateAndTime(const std::string& date);

    /// Of a text in UTF-16, as the server counts.
    static size_t Length(std::string_view text);

    // Asked when a text is typed. Each gives it as the server takes it.

    static std::string CleanLine(const std::string& typed);
    static std::string CleanText(const std::string& typed);

    /// What is wrong with a league's name, in the player's words; empty when nothing is.
    static std::string_view NameFault(std::string_view name);
    static constexpr size_t LongestName = 12;
    static bool IsOnlySpaces(std::string_view text);
};

}  // namespace game
