#pragma once

#include <algorithm>
#include <vector>

#include "game/Game.h"
#include "toolkit/SpriteView.h"

namespace game {

/// A group of marks in a dialog that filters cards: each can be switched off, and a button switches
/// all of them. A mark's name ends in the number of what it stands for.
struct FilterMarks {
    using Marks = std::vector<Ref<toolkit::SpriteView>>;

    static int NumberOf(const Node& mark);
    static bool IsOn(const Ref<toolkit::SpriteView>& mark);
    static bool AllOff(const Marks& marks);

    template <class Value>
    static void Show(const Marks& marks, const Ref<toolkit::SpriteView>& allButton,
                     const std::vector<Value>& filter) {
        for (const auto& mark : marks) {
            SetOn(mark, std::ranges::find(filter, Value(NumberOf(mark->Owner()))) != filter.end());
        }
        ShowAllButton(marks, allButton);
    }
    /// One of them was pressed, or the button.
    static void Toggle(const Marks& marks, const Ref<toolkit::SpriteView>& allButton,
                       const Ref<Node>& pressed);

private:
    static void SetOn(const Ref<toolkit::SpriteView>& mark, bool on);
    static void ShowAllButton(const Marks& marks, const Ref<toolkit::SpriteView>& allButton);
};

}  // namespace game
