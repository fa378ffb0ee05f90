#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

namespace game {

/// Numbers as the game writes and reads them in text, whatever the device's language.
class NumberText {
public:
    /// At most so many significant digits and no needless ones: 2.5, 7, 1E-05, 1E+20.
    static std::string Write(double number, int digits = 15);
    static std::string Write(float number) { return Write(static_cast<double>(number), 7); }
    static std::string Grouped(int64_t number);  // 1,234,567

    /// Digits with an optional sign, and white space around. None when the text is anything else or
    /// the number doesn't fit. For int32_t, uint32_t, int64_t and uint64_t.
    template <class Integer>
    static std::optional<Integer> ReadInteger(std::string_view text);
    /// The same with an optional fraction and exponent, and commas between the whole digits.
    static std::optional<double> ReadReal(std::string_view text);

    /// Towards zero; what lies outside becomes the nearest limit.
    template <class Integer>
    static Integer Truncate(double number);
};

}  // namespace game
