#pragma once

#include <string>

#include "game/Game.h"
#include "toolkit/Label.h"

namespace game::QuizBatting {

/// A line of text in a window. One that is too long for it runs through, rests at its end and
/// begins anew; others stand in the middle.
class RunningText : public Component {
public:
    void OnDisable() override;

    /// It runs in the first half of each `seconds`, the first time after `delay`.
    void Show(const std::string& text, float delay, float seconds);

    FIELDS(m_Label, m_Width)

private:
    void Place(float share);  // 0: its start at the left edge; 1: its end at the right one

    Need<Label> m_Label;  // as wide as its text
    int m_Width = 629;    // of the window
};

}  // namespace game::QuizBatting
