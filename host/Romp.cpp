/*
 * Writes a play script for each screen, has Visits play them all and counts those that report a
 * problem. The counter is atomic and printing takes a lock, so visits can run side by side.
 */
#include "host/Romp.h"

#include <fmt/format.h>

#include <algorithm>
#include <atomic>
#include <mutex>
#include <vector>

#include "host/BootDocuments.h"
#include "host/TemporaryFolder.h"
#include "host/Visits.h"

namespace host {

namespace {

std::string ScriptFor(const std::string& screen, const std::string& other, unsigned seed) {
    // The second visit to the screen gets seed + 1, so the robot doesn't just repeat the first.
    // The last lines do without a robot: they show whether an ordinary visit still opens, takes a
    // tap and closes.
    return fmt::format(
        "open {0}\nuntil openGameViewComplete\nrobot 25 {2}\n"
        "open {1}\nrobot 8 {2}\n"
        "open {0}\nrobot 12 {3}\n"
        "open MEDAL_EXCHANGE\nuntil openGameViewComplete MedalExchange_Top\n"
        "tap MedalView/TabButton_Select1\n"
        "call CloseGameView\nuntil closeGameViewComplete\n",
        screen, other, seed, seed + 1);
}

}  // namespace

int Romp::Run(unsigned seed, const std::string& screen) {
    const auto all = BootDocuments("samples").Screens();
    const auto screens = screen.empty() ? all : std::vector{screen};
    const TemporaryFolder work;
    std::atomic<int> failed = 0;
    std::mutex output;
    Visits::PlayAll(screens.size(), [&](size_t i) {
        const auto place = std::ranges::find(all, screens[i]) - all.begin();
        const size_t other = static_cast<size_t>(place) + seed;
        // Wraps around: with 10 screens, place 8 and seed 5 give 13, so screen 3 comes in between.
        const std::string script = ScriptFor(screens[i], all[other % all.size()], seed);
        const std::string problem = Visits::Play(work.Path() / screens[i], script);
        if (problem.empty()) return;
        ++failed;
        const std::lock_guard guard(output);
        fmt::print("{}, seed {}: {}\n{}\n", screens[i], seed, problem, script);
        std::fflush(stdout);
    });
    fmt::print("{} of {} screens bear the robot of seed {}\n", screens.size() - failed,
               screens.size(), seed);
    return failed > 0;
}

}  // namespace host
