/*
 * Slides the rows of the RowList on the same node in and out. Both ways move only each row's
 * "Body", leaving the row's own position to the list.
 */
#include "game/events/camp/SlidingRows.h"

#include <algorithm>

#include "engine/motion/Tween.h"

namespace game::QuizBatting {

COMPONENT(QuizBatting::SlidingRows)

namespace {

constexpr float Right = 1000, Left = -1000;
constexpr float SlideSeconds = 0.3f, StepSeconds = 0.05f;
constexpr const char* SlideName = "RowSlide";

/// Those that can be seen, from the top.
std::vector<Ref<Node>> RowsOf(const RowList& list) {
    std::vector<Ref<Node>> rows;
    for (const auto& row : list.contents->Owner().Children()) {
        if (row->Active()) rows.push_back(row);
    }
    // Sorted by record, because the order of the child nodes need not be the order on screen.
    std::ranges::sort(rows, {}, [&](const auto& row) { return list.RecordOf(*row); });
    return rows;
}

}  // namespace

Routine SlidingRows::SlideIn() {
    const auto list = Get<RowList>();
    const auto rows = RowsOf(*list);
    // Those that the list keeps for later come into sight by scrolling.
    for (const auto& row : list->contents->Owner().Children()) {
        const Ref<Node> body = row->Find("Body");
        Tween::Stop(body, SlideName);
        // All visible rows go out of sight before the first starts; otherwise later ones would
        // stand in place until their turn.
        body->SetLocalPosition({row->Active() ? Right : 0, 0, 0});
    }
    for (const auto& row : rows) {
        Slide(*row, Right, 0);
        // With 5 rows the last starts after 0.2 seconds and the routine ends at 0.25, while that
        // row still moves until 0.5.
        co_await Seconds(StepSeconds);
    }
}

void SlidingRows::SlideOut() {
    for (const auto& row : RowsOf(*Get<RowList>())) Slide(*row, 0, Left);
}

void SlidingRows::Slide(Node& row, float from, float to) {
    const Ref<Node> body = row.Find("Body");
    Tween::Stop(body, SlideName);
    body->SetLocalPosition({from, 0, 0});
    Tween::Move(
        body, {.x = to},
        {.seconds = SlideSeconds, .easing = Easing::CubicInOut, .local = true, .name = SlideName});
}

}  // namespace game::QuizBatting
