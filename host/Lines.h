#pragma once

#include <functional>
#include <string_view>

namespace host {

/// Calls `use` with each line of a text that is neither empty nor a comment, "#", and its number.
/// An error thrown there comes out with the text's name and the line: "a.txt:3: no such step".
void ForEachLine(std::string_view name, std::string_view text,
                 const std::function<void(std::string_view line, int number)>& use);

}  // namespace host
