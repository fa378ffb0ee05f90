#pragma once

#include <string>
#include <string_view>

namespace engine {

/// Japanese text in the encoding of old spreadsheets. What it doesn't have becomes a question mark.
std::string ToShiftJis(std::string_view utf8);

}  // namespace engine
