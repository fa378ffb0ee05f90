#pragma once

#include <filesystem>
#include <string>
#include <string_view>
#include <vector>

namespace host {

/// A text file with a step a line; "#" starts a comment line. ScriptPlayer says what the steps do.
struct PlayScript {
    struct Step {
        int line;
        std::string text;  // the whole line
        std::string name;
        /// The words behind the name. A word with blanks stands in double quotes.
        std::vector<std::string> words;

        /// All words from that one on, as one text with the blanks that the line has.
        std::string From(size_t word) const;
        float Number(size_t word) const;  // throws when the word is none
        bool HasNumber(size_t word) const;

        std::vector<size_t> starts;  // of the words in the line
    };

    std::string name;  // for messages
    std::vector<Step> steps;

    /// Throws std::runtime_error for an unknown step or missing words.
    static PlayScript Parse(std::string name, std::string_view text);
    static PlayScript Load(const std::filesystem::path& file);
};

}  // namespace host
