/*
 * Shows a filter as a group of marks and switches them. The colour of a mark's sprite is its only
 * state: white means on, and IsOn reads back what SetOn has set.
 */
#include "game/dugout/lists/FilterMarks.h"

#include "toolkit/Label.h"

namespace game {

using namespace toolkit;

int FilterMarks::NumberOf(const Node& mark) {
    const std::string& name = mark.Name();
    // The digits at the end of the name are taken: "Mark12" gives 12. A name without any makes
    // std::stoi throw.
    return std::stoi(name.substr(name.find_last_not_of("0123456789") + 1));
}

bool FilterMarks::IsOn(const Ref<SpriteView>& mark) {
    return mark->GetColour() == Colour::White;
}

void FilterMarks::SetOn(const Ref<SpriteView>& mark, bool on) {
    constexpr float LETTERS_ON = 0.2f, LETTERS_OFF = 0.1f;
    mark->SetColour(on ? Colour::White : Colour::Grey);
    mark->Owner().Find("OffIcon")->SetActive(!on);
    // The label is optional, the OffIcon above is not.
    if (const auto label = mark->Owner().Find("Label")) {
        const float grey = on ? LETTERS_ON : LETTERS_OFF;
        label->Get<Label>()->SetColour({grey, grey, grey});
    }
}

bool FilterMarks::AllOff(const Marks& marks) {
    return std::ranges::none_of(marks, IsOn);
}

void FilterMarks::ShowAllButton(const Marks& marks, const Ref<SpriteView>& allButton) {
    allButton->SetSprite(AllOff(marks) ? "button_on" : "button_off");
}

void FilterMarks::Toggle(const Marks& marks, const Ref<SpriteView>& allButton,
                         const Ref<Node>& pressed) {
    if (pressed.Get() == &allButton->Owner()) {
        // Everything is switched on only when all marks are off; if even one is on, the button
        // clears them all.
        const bool on = AllOff(marks);
        for (const auto& mark : marks) SetOn(mark, on);
    } else {
        const auto mark = pressed->Get<SpriteView>();
        SetOn(mark, !IsOn(mark));
    }
    ShowAllButton(marks, allButton);
}

}  // namespace game
