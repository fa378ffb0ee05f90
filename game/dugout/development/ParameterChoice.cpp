/*
 * Keeps a list of picked parameters and derives the values, texts and request string from it, so
 * after construction only the list and the number of picks left change. Pick adds to the list,
 * After counts a parameter in it, and the displayed values build on After. Parameters run from 1
 * to 3 while the arrays start at 0, hence the shifts by one.
 */
#include "game/dugout/development/ParameterChoice.h"

#include <fmt/format.h>

#include <algorithm>

namespace game {

COMPONENT(ParameterChoiceRows)

const ParameterChoice::Texts ParameterChoice::FIELDER_TYPES{"打撃", "守備", "走力"};
const ParameterChoice::Texts ParameterChoice::PITCHER_TYPES{"速球", "制球", "変化"};
const ParameterChoice::Texts ParameterChoice::MASCOT_TYPES{"ちゃめっけ", "あいきょう",
                                                           "おもてなし"};

// Takes the greater of each pair: 40 and 55 give 55.
ParameterChoice::Numbers ParameterChoice::BeforeOf(const Dugout::CharaData& card) {
    return {std::max(card.p1, card.maxP1), std::max(card.p2, card.maxP2),
            std::max(card.p3, card.maxP3)};
}

ParameterChoice::ParameterChoice(Texts names, Numbers before, int gain, int picks)
    : m_names(std::move(names)), m_before(before), m_gain(gain), m_left(std::max(picks, 0)) {}

void ParameterChoice::Pick(int parameter) {
    // A number outside 1 to 3 does not use up a pick.
    if (m_left == 0 || parameter < 1 || parameter > COUNT) return;
    --m_left;
    m_picks.push_back(parameter);
}

std::string ParameterChoice::PicksText() const {
    std::string text;
    for (const int parameter : m_picks) {
        text += (text.empty() ? "" : ",") + std::to_string(parameter);
    }
    return text;
}

int ParameterChoice::After(int parameter) const {
    // With 50 before, a gain of 5 and the picks 1,3,3, parameter 3 comes to 60 and parameter 2
    // stays at 50.
    const auto times = std::ranges::count(m_picks, parameter);
    return m_before.at(parameter - 1) + m_gain * static_cast<int>(times);
}

std::string ParameterChoice::ValueText(int parameter) const {
    const int after = After(parameter);
    const bool hasGrown = after != m_before.at(parameter - 1);
    return fmt::format("[{}]{}[-]", hasGrown ? "ff0000" : "ffffff", after);
}

std::vector<std::string> ParameterChoice::Changes() const {
    std::vector<std::string> lines;
    for (int parameter = 1; parameter <= COUNT; ++parameter) {
        const int before = m_before[parameter - 1], after = After(parameter);
        // Compares values, not picks: with a gain of 0 even a picked parameter gets no line.
        if (after == before) continue;
        lines.push_back(fmt::format("{}：{}->[ff0000]{}[-]", Name(parameter), before, after));
    }
    return lines;
}

void ParameterChoiceRows::Show(const ParameterChoice& choice,
                               const ParameterChoice::Texts& grades) {
    // Each of the three label lists needs at least three entries, or at() throws.
    for (int i = 0; i < ParameterChoice::COUNT; ++i) {
        m_StatusType.at(i)->SetText(choice.Name(i + 1));
        m_StatusValue.at(i)->SetText(choice.ValueText(i + 1));
        m_StatusGrade.at(i)->SetText(grades[i]);
    }
}

}  // namespace game
