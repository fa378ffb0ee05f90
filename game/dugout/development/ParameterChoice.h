#pragma once

#include <array>
#include <string>
#include <vector>

#include "game/dugout/data/CharaData.h"
#include "toolkit/Label.h"

namespace game {

using namespace toolkit;

/// Points that the player gives to the three parameters of a card, one with each tap, and what the
/// parameters are before and after. Parameters are 1 to 3.
class ParameterChoice {
public:
    static constexpr int COUNT = 3;
    using Numbers = std::array<int, COUNT>;
    using Texts = std::array<std::string, COUNT>;

    static const Texts FIELDER_TYPES, PITCHER_TYPES, MASCOT_TYPES;

    /// Of what the card is or can become, the higher.
    static Numbers BeforeOf(const Dugout::CharaData& card);

    ParameterChoice() = default;
    /// `gain`: what one pick adds. `picks`: how many there are.
    ParameterChoice(Texts names, Numbers before, int gain, int picks);

    /// Nothing happens when no pick is left.
    void Pick(int parameter);

    int Left() const { return m_left; }
    const std::vector<int>& Picks() const { return m_picks; }
    std::string PicksText() const;  // "1,3,3", as requests send them

    const std::string& Name(int parameter) const { return m_names.at(parameter - 1); }
    int After(int parameter) const;
    /// The value, red when it has grown.
    std::string ValueText(int parameter) const;
    /// "打撃：50->60" for each that grows, the new value in red.
    std::vector<std::string> Changes() const;

private:
    Texts m_names;
    Numbers m_before{};
    int m_gain = 0;
    int m_left = 0;
    std::vector<int> m_picks;
};

/// Its three rows, on the template Dugout/ParameterChoice. Each is a button whose name ends with
/// the parameter's number: a tap comes to the dialog's OnClickSelect.
class ParameterChoiceRows : public Component {
public:
    /// `grades`: what each parameter has had already, such as "SP2".
    void Show(const ParameterChoice& choice, const ParameterChoice::Texts& grades);

    FIELDS(m_StatusType, m_StatusValue, m_StatusGrade)

private:
    std::vector<Ref<Label>> m_StatusType, m_StatusValue, m_StatusGrade;
};

}  // namespace game
