/*
 * Goes through a text line by line and puts the text's name and the line's number in front of the
 * message of an exception from the callback.
 */
#include "host/Lines.h"

#include <fmt/format.h>

#include <stdexcept>

#include "engine/core/Text.h"

namespace host {

void ForEachLine(std::string_view name, std::string_view text,
                 const std::function<void(std::string_view line, int number)>& use) {
    int number = 0;
    for (std::string_view line : engine::Split(text, '\n')) {
        // Counts before anything is skipped, so the numbers match those in the text.
        ++number;
        line = engine::Trim(line);
        if (line.empty() || line.starts_with('#')) continue;
        try {
            use(line, number);
        } catch (const std::exception& error) {
            throw std::runtime_error(fmt::format("{}:{}: {}", name, number, error.what()));
        }
    }
}

}  // namespace host
