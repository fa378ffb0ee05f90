// What each screen costs, without the graphics driver: to open it by its boot document, until its
// pictures are decoded, and then a frame. Slow ones stand first.
//
//     ninja -C build/play bench_scenes && build/play/bench_scenes [SCREEN...]
#include <algorithm>
#include <cstdio>

#include "bench/GameView.h"

namespace {

constexpr int StartFrames = 10;  // in which the program itself comes up
constexpr int Watched = 90;      // frames after the screen was uncovered

struct Row {
    std::string screen;
    double opening = 0, slowestOpening = 0;  // all frames until it is seen, and the worst of them
    double median = 0, slowest = 0;          // of a frame afterwards
};

Row Measure(bench::GameView& view, const std::string& screen) {
    Row row{screen};
    view.Open(screen);
    const auto isSeen = [&view] { return view.isOpen && !engine::PictureDecoder::IsBusy(); };
    for (int i = 0; i < view.LongestFrames && !isSeen(); ++i) {
        const double frame = view.Frame();
        row.opening += frame;
        row.slowestOpening = std::max(row.slowestOpening, frame);
    }
    std::vector<double> frames;
    for (int i = 0; i < Watched; ++i) frames.push_back(view.Frame());
    std::ranges::sort(frames);
    row.median = frames[Watched / 2];
    row.slowest = frames.back();
    view.Close();
    return row;
}

}  // namespace

int main(int count, char** values) {
    std::vector<std::string> screens(values + 1, values + count);
    if (screens.empty()) screens = bench::GameView::Screens();
    bench::GameView view;
    for (int i = 0; i < StartFrames; ++i) view.Frame();
    std::vector<Row> rows;
    for (const std::string& screen : screens) rows.push_back(Measure(view, screen));
    std::ranges::sort(rows, std::greater(), [](const Row& row) { return row.slowest; });
    std::printf("%-34s %10s %10s %10s %10s\n", "ms", "to open", "its worst", "a frame",
                "the worst");
    for (const Row& row : rows) {
        std::printf("%-34s %10.1f %10.1f %10.2f %10.2f\n", row.screen.c_str(), row.opening,
                    row.slowestOpening, row.median, row.slowest);
    }
}
