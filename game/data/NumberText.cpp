/*
 * Converts numbers to text and back by fixed rules. Both readers trim white space first and return
 * nothing unless the whole rest is a number, while Truncate brings a double into an integer type's
 * range. The integer templates are defined here, so they exist for the four types instantiated
 * below.
 */
#include "game/data/NumberText.h"

#include <fast_float/fast_float.h>

#include <charconv>
#include <cmath>
#include <cstdio>
#include <limits>

#include "engine/core/Text.h"

namespace game {

std::string NumberText::Write(double number, int digits) {
    // snprintf returns the length of the full text even when it is cut, so digits must stay small
    // enough for 39 characters. With 15 digits the longest is 22, as in -1.23456789012345E-308.
    char text[40];
    return {text, static_cast<size_t>(std::snprintf(text, sizeof text, "%.*G", digits, number))};
}

std::string NumberText::Grouped(int64_t number) {
    std::string text = std::to_string(number);
    // Keeps a comma from following the minus sign: -123456 gets one at 4, and the next place, 1,
    // is no longer past the sign.
    const int first = number < 0;
    for (int at = static_cast<int>(text.size()) - 3; at > first; at -= 3) {
        text.insert(static_cast<size_t>(at), 1, ',');
    }
    return text;
}

template <class Integer>
std::optional<Integer> NumberText::ReadInteger(std::string_view text) {
    text = engine::Trim(text);
    // from_chars takes no plus sign, so it goes by hand; without the second test "+-5" would pass
    // as -5.
    if (text.starts_with('+')) {
        text.remove_prefix(1);
        if (text.starts_with('-')) return std::nullopt;
    }
    // from_chars takes no minus sign for unsigned types. Here "-0" still reads as 0, and "-5"
    // gives none.
    if constexpr (std::is_unsigned_v<Integer>) {
        if (text.starts_with('-')) {
            return ReadInteger<Integer>(text.substr(1)) == Integer(0) ? std::optional(Integer(0))
                                                                      : std::nullopt;
        }
    }
    Integer number = 0;
    const char* end = text.data() + text.size();
    const auto [stop, error] = std::from_chars(text.data(), end, number);
    // An empty text and an overflow end with an error; the comparison refuses leftovers, as in
    // "12a".
    if (error != std::errc{} || stop != end) return std::nullopt;
    return number;
}

template std::optional<int32_t> NumberText::ReadInteger(std::string_view);
template std::optional<uint32_t> NumberText::ReadInteger(std::string_view);
template std::optional<int64_t> NumberText::ReadInteger(std::string_view);
template std::optional<uint64_t> NumberText::ReadInteger(std::string_view);

std::optional<double> NumberText::ReadReal(std::string_view text) {
    text = engine::Trim(text);
    const bool negative = text.starts_with('-');
    if (negative || text.starts_with('+')) text.remove_prefix(1);
    // Only digits and a point may start a number: not a second sign, not "inf".
    if (text.find_first_of("0123456789.") != 0) return std::nullopt;
    std::string plain;
    // The leading run of digits and commas. In "1,234.5" it is "1,234", and the text becomes
    // "1234.5"; a comma after the point stays and fails below, as in "1.5,0".
    const size_t whole = std::min(text.find_first_not_of("0123456789,"), text.size());
    // The copy is made only when there are commas. It is declared outside this block because text
    // then points into it.
    if (text.substr(0, whole).find(',') != text.npos) {
        plain = engine::Replace(text.substr(0, whole), ",", "").append(text.substr(whole));
        text = plain;
    }
    double number = 0;
    const char* end = text.data() + text.size();
    const auto [stop, error] = fast_float::from_chars(text.data(), end, number);
    // An overflow counts as read: "1E999" comes out infinite.
    if (stop != end || error == std::errc::invalid_argument) return std::nullopt;
    return negative ? -number : number;
}

template <class Integer>
Integer NumberText::Truncate(double number) {
    using Limits = std::numeric_limits<Integer>;
    // NaN compares false with both limits and would reach the cast, which is undefined for it.
    if (std::isnan(number)) return 0;
    if (number <= static_cast<double>(Limits::min())) return Limits::min();
    // The largest int64_t becomes 2^63 as a double, one more than fits, so equality must be caught
    // here too.
    if (number >= static_cast<double>(Limits::max())) return Limits::max();
    return static_cast<Integer>(number);
}

template int32_t NumberText::Truncate(double);
template uint32_t NumberText::Truncate(double);
template int64_t NumberText::Truncate(double);
template uint64_t NumberText::Truncate(double);

}  // namespace game
