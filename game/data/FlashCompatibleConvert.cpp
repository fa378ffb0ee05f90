#include "game/data/FlashCompatibleConvert.h"

#include <fmt/format.h>

#include <algorithm>
#include <cmath>
#include <stdexcept>

#include "engine/core/Text.h"
#include "game/data/NumberText.h"

namespace game {

namespace {

[[noreturn]] void Refuse(const char* operation, std::string_view s) {
    const char* place = "FlashCompatibleConvert";
    if (!s.empty()) {
        throw std::invalid_argument(
            fmt::format("{}.{} was passed a wrong argument: {}", place, operation, s));
    }
    throw std::invalid_argument(
        fmt::format("{}.{} was passed an empty string as argument", place, operation));
}

/// The digits before `point` count as whole ones. False when there is anything but digits.
bool SumDigits(std::string_view digits, size_t point, double& sum) {
    sum = 0;
    for (size_t i = 0; i < digits.size(); ++i) {
        if (i == point) continue;
        if (!FlashCompatibleConvert::IsDigit(digits[i])) return false;
        const double weight = i < point ? std::pow(10.0, static_cast<double>(point - 1 - i))
                                        : std::pow(0.1, static_cast<double>(i - point));
        sum += (digits[i] - '0') * weight;
    }
    return true;
}

/// A number without an exponent.
bool ReadDecimal(std::string_view text, double& value) {
    const bool negative = text.starts_with('-');
    if (negative) text.remove_prefix(1);
    if (!SumDigits(text, std::min(text.find_first_of(".,"), text.size()), value)) return false;
    if (negative) value = -value;
    return true;
}

}  // namespace

double FlashCompatibleConvert::ToDouble(std::string_view s) {
    const size_t mark = std::min(s.find_first_of("eE"), s.size());
    double value = 0, exponent = 0;
    const bool sound =
        !s.empty() && ReadDecimal(s.substr(0, mark), value) &&
        (mark == s.size() || (mark + 1 < s.size() && ReadDecimal(s.substr(mark + 1), exponent)));
    if (!sound) Refuse("ToDouble", s);
    return mark == s.size() ? value : value * std::pow(10.0, exponent);
}

int FlashCompatibleConvert::ToInt32(std::string_view s) {
    const bool negative = s.starts_with('-');
    const std::string_view digits = s.substr(negative);
    double sum = 0;
    if (s.empty() || !SumDigits(digits, digits.size(), sum)) Refuse("ToInt32", s);
    return NumberText::Truncate<int32_t>(negative ? -sum : sum);
}

bool FlashCompatibleConvert::ToBoolean(std::string_view s) {
    const std::string lower = engine::ToLower(s);
    if (lower != "true" && lower != "false") Refuse("ToBoolean", s);
    return lower == "true";
}

std::string FlashCompatibleConvert::WithoutExponentPlus(std::string s) {
    const size_t mark = s.find_first_of("eE");
    if (mark != s.npos && mark + 1 < s.size() && s[mark + 1] == '+') s.erase(mark + 1, 1);
    return s;
}

}  // namespace game
