// A long visit: screens in random order, in each of which a robot taps about. Memory, threads and
// open files must stay as they are, and nothing may log an error.
//
//     ninja -C build/play bench_visits && build/play/bench_visits [CHANGES] [SEED]
#include <malloc.h>

#include <cstdio>
#include <filesystem>
#include <fstream>
#include <map>
#include <random>

#include "bench/GameView.h"
#include "engine/core/Log.h"
#include "engine/graphics/TextureMemory.h"
#include "game/app/SceneManager.h"
#include "host/Robot.h"

using namespace engine;

namespace {

constexpr int PlayFrames = 90;    // in each screen
constexpr int OpenFrames = 400;   // for a screen to open, after which another is tried
constexpr int ReportEvery = 100;  // changes

long CountOf(const char* folder) {
    return std::distance(std::filesystem::directory_iterator(folder), {});
}

double MemoryMegabytes() {
    malloc_trim(0);
    long all = 0, resident = 0;
    std::ifstream("/proc/self/statm") >> all >> resident;
    return static_cast<double>(resident) * 4096 / 1e6;
}

}  // namespace

int main(int count, char** values) {
    const int changes = count > 1 ? std::atoi(values[1]) : 2000;
    std::minstd_rand chance(count > 2 ? std::atoi(values[2]) : 1);
    const auto screens = bench::GameView::Screens();
    bench::GameView view;
    std::map<std::string, int> errors;
    std::string screen;
    Log::Listen([&](const LogEvent& event) {
        if (event.level < LogLevel::Error) return;
        if (errors[event.message]++ == 0)
            std::printf("%s: %s %s\n", screen.c_str(), event.message.c_str(), event.place.c_str());
    });
    std::printf("%8s %10s %10s %8s %8s %8s\n", "changes", "memory MB", "textures", "threads",
                "files", "errors");
    for (int change = 1; change <= changes; ++change) {
        screen = screens[chance() % screens.size()];
        game::SceneType type{};
        FromText(screen, type);
        // Half of the time as a button of the game would, if the view is open.
        const bool isInside = view.isOpen && chance() % 2 == 0;
        if (isInside) {
            view.isOpen = false;
            game::SceneManager::I()->changeSceneToGame(type, false,
                                                       game::ScreenAnimation::Type::BLACK_FADE);
        } else {
            view.Open(screen);
        }
        for (int i = 0; i < OpenFrames && !view.isOpen; ++i) view.Frame();
        host::Robot robot(2);
        for (int i = 0; i < PlayFrames && view.isOpen; ++i) {
            robot.Step(i / 30.0);
            view.Frame();
        }
        if (change % ReportEvery == 0) {
            std::printf("%8d %10.0f %10.0f %8ld %8ld %8zu\n", change, MemoryMegabytes(),
                        static_cast<double>(TextureMemory::bytes) / 1e6, CountOf("/proc/self/task"),
                        CountOf("/proc/self/fd"), errors.size());
            std::fflush(stdout);
        }
    }
}
