/*
 * Reads a play script into steps, one from each line, and checks them before anything is played.
 * Each line is split into words, its first word is looked up in a table of forms, and the table
 * says how many words and numbers must follow. A step keeps the line and the places of its words,
 * so that the rest of a line can later be had as it was typed.
 */
#include "host/PlayScript.h"

#include <fmt/format.h>

#include <algorithm>
#include <array>
#include <charconv>
#include <stdexcept>

#include "engine/files/Files.h"
#include "host/Lines.h"

namespace host {

namespace {

struct Form {
    std::string_view name;
    size_t leastWords;
    size_t numbers;  // so many words in front must be numbers
    std::string_view usage;
};

// The names appear in this order in the error for an unknown step. No form demands more numbers
// than words. "tap" demands no number, because a path may stand there.
constexpr auto Forms = std::to_array<Form>({
    {"open", 1, 0, "open FILE"},
    {"call", 1, 0, "call ENTRY-POINT [text]"},
    {"go", 1, 0, "go SCENE"},
    {"wait", 1, 1, "wait SECONDS"},
    {"until", 1, 0, "until HOST-CALL [text]"},
    {"sleep", 1, 1, "sleep SECONDS"},
    {"tap", 1, 0, "tap PATH, or tap X Y"},
    {"drag", 5, 5, "drag X Y X2 Y2 SECONDS"},
    {"down", 2, 2, "down X Y"},
    {"move", 2, 2, "move X Y"},
    {"up", 0, 0, "up"},
    {"type", 1, 0, "type TEXT"},
    {"see", 1, 0, "see PATH [text]"},
    {"gone", 1, 0, "gone PATH"},
    {"near", 2, 1, "near SECONDS PATH"},
    {"shot", 1, 0, "shot FILE.png"},
    {"layout", 1, 0, "layout FILE"},
    {"fault", 1, 0, "fault NAME [path]"},
    {"robot", 1, 1, "robot SECONDS [SEED]"},
    {"quit", 0, 0, "quit"},
});

bool ReadNumber(std::string_view text, float& number) {
    const auto read = std::from_chars(text.data(), text.data() + text.size(), number);
    return read.ec == std::errc() && read.ptr == text.data() + text.size();
}

void SplitWords(std::string_view line, PlayScript::Step& step) {
    size_t at = 0;
    while ((at = line.find_first_not_of(" \t", at)) != line.npos) {
        const bool quoted = line[at] == '"';
        // In: type "a b" c, the quote is at 5, the word runs from 6 to 9, and the search goes on
        // at 10. The start is noted as 5, with the quote. A quote that isn't closed reaches to the
        // end of the line.
        const size_t from = at + quoted;
        const size_t end =
            std::min(quoted ? line.find('"', from) : line.find_first_of(" \t", at), line.size());
        step.starts.push_back(at);
        step.words.emplace_back(line.substr(from, end - from));
        at = std::min(end + quoted, line.size());
    }
}

PlayScript::Step ParseStep(std::string_view line) {
    PlayScript::Step step;
    step.text = line;
    SplitWords(line, step);
    // Needs a line with at least one word.
    step.name = step.words.front();
    step.words.erase(step.words.begin());
    // Words and starts are parallel, so both lose the name, and index 0 is the first word behind
    // it.
    step.starts.erase(step.starts.begin());
    const auto form = std::ranges::find(Forms, step.name, &Form::name);
    if (form == Forms.end()) {
        std::vector<std::string> names;
        for (const Form& known : Forms) names.emplace_back(known.name);
        throw std::runtime_error(
            fmt::format("no step \"{}\"; there are {}", step.name, fmt::join(names, " ")));
    }
    // Only too few words are an error; more may follow, as texts with blanks need no quotes.
    if (step.words.size() < form->leastWords) throw std::runtime_error(std::string(form->usage));
    for (size_t i = 0; i < form->numbers; ++i) {
        if (!step.HasNumber(i)) throw std::runtime_error(std::string(form->usage));
    }
    return step;
}

}  // namespace

std::string PlayScript::Step::From(size_t word) const {
    if (word >= words.size()) return {};
    // For: see A "b c", From(1) is b c, while From(0) is A "b c" with the quotes as typed. A
    // missing word gives an empty text.
    if (word + 1 == words.size()) return words[word];  // without its quotes
    return text.substr(starts[word]);
}

bool PlayScript::Step::HasNumber(size_t word) const {
    float number;
    return word < words.size() && ReadNumber(words[word], number);
}

float PlayScript::Step::Number(size_t word) const {
    float number = 0;
    // at() throws for a missing word. ParseStep has already checked the numbers that a form
    // demands.
    ReadNumber(words.at(word), number);
    return number;
}

PlayScript PlayScript::Parse(std::string name, std::string_view text) {
    PlayScript script{.name = std::move(name)};
    // The parameter has been moved from by now, so the name comes from the script.
    ForEachLine(script.name, text, [&](std::string_view line, int number) {
        script.steps.push_back(ParseStep(line));
        script.steps.back().line = number;
    });
    return script;
}

PlayScript PlayScript::Load(const std::filesystem::path& file) {
    const auto text = engine::Files::Read(file);
    if (!text) throw std::runtime_error(fmt::format("there is no script {}", file.string()));
    return Parse(file.string(), *text);
}

}  // namespace host
