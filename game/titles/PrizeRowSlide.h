#pragma once

#include <algorithm>
#include <memory>
#include <vector>

#include "engine/motion/Tween.h"
#include "toolkit/RowList.h"

namespace game {

/// The rows of the title screens come in from the right, one after another.
inline void SlideRowIn(Node& row, size_t place) {
    constexpr float Outside = 800;
    constexpr size_t MostRows = 12;  // more don't fit on the screen
    Tween::Stop(row);
    row.SetLocalPosition({0, row.LocalPosition().y, 0});
    Tween::MoveFrom(row, {.x = Outside},
                    {.seconds = 0.3f,
                     .delay = 0.05f * static_cast<float>(std::min(place, MostRows) + 1),
                     .easing = Easing::CubicOut,
                     .local = true});
}

/// Fills the list, whose rows have that component. Those that come later, by scrolling, don't
/// slide.
template <class RowUI, class Record>
void ShowSlidingIn(RowList& list, const std::vector<Record>& records) {
    const auto isOpening = std::make_shared<bool>(true);
    list.Show(records, [isOpening](Node& row, const Record& record, size_t place) {
        row.Get<RowUI>()->Setup(record);
        if (*isOpening) SlideRowIn(row, place);
    });
    *isOpening = false;
}

}  // namespace game
