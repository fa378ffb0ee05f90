#pragma once

#include "game/Game.h"
#include "toolkit/RowList.h"

namespace game::QuizBatting {

/// Beside a RowList: its rows come in from the right, one after another, and leave to the left. All
/// that they show lies in a node "Body".
class SlidingRows : public Component {
public:
    /// Of a list that was just shown. Ends when the last one has started.
    Routine SlideIn();
    void SlideOut();

private:
    void Slide(Node& row, float from, float to);
};

}  // namespace game::QuizBatting
