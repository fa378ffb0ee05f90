#pragma once

#include <string>
#include <string_view>
#include <vector>

namespace engine {

/// The parts between the separators; an empty text has none.
std::vector<std::string_view> Split(std::string_view text, char separator);
std::string_view Trim(std::string_view text);
std::string Replace(std::string_view text, std::string_view from, std::string_view to);
std::string ToLower(std::string_view text);  // ASCII letters only
std::string ToUpper(std::string_view text);
/// The number of the line in which that byte stands, from 1.
size_t LineAt(std::string_view text, std::ptrdiff_t offset);

/// The candidate that a mistyped word most likely means; empty when none is near.
std::string Nearest(std::string_view word, const std::vector<std::string>& candidates);

}  // namespace engine
