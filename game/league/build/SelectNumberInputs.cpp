/*
 * Turns a wheel and learns its number from the digit that comes to the centre. SetNumber only
 * moves the wheel; m_NowNumber follows in OnCentre.
 */
#include "game/league/build/SelectNumberInputs.h"

#include "toolkit/Label.h"

namespace game {

COMPONENT(SelectNumberInputs)

void SelectNumberInputs::OnWake() {
    int number = 0;
    for (const auto& digit : m_Centre->Owner().Children()) {
        digit->SetName(fmt::format("{:02}", number));
        digit->Get<Label>()->SetText(std::to_string(number++));
    }
    m_Centre->onCentre.Add(this, &SelectNumberInputs::OnCentre);
}

void SelectNumberInputs::SetNumber(int number) {
    // Adding 10 first keeps the remainder from being negative for numbers down to -10.
    m_Centre->CentreOn(m_Centre->Owner().Find(fmt::format("{:02}", (number + 10) % 10)));
}

void SelectNumberInputs::SetColour(Colour colour) {
    for (const auto& digit : m_Centre->Owner().Children()) digit->Get<Label>()->SetColour(colour);
}

void SelectNumberInputs::OnCentre(const Ref<Node>& digit) {
    // Stored before onTurned, whose listener may ask Number().
    m_NowNumber = digit->Name().back() - '0';
    if (onTurned) onTurned();
}

}  // namespace game
