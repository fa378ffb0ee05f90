// What a frame of the batting game costs, pitch after pitch with flights, trails and effects, and
// how many frames ask for memory. With an argument it draws too: that counts the thread's own time,
// with what the driver does in it.
#include <GLES3/gl3.h>

#include <cstdlib>
#include <map>
#include <optional>

#include "bench/Allocations.h"
#include "bench/Jobs.h"
#include "engine/graphics/Display.h"
#include "game/batting/BattingManager.h"
#include "game/batting/BattingPractice.h"

using namespace game;
using bench::ProcessorMilliseconds;

namespace {

struct Step {
    std::vector<double> milliseconds;
    int allocating = 0;  // frames
};

}  // namespace

int main(int count, char**) {
    const bool draws = count > 1;
    const int warm = 30 * (draws ? 7 : 60), frames = 30 * (draws ? 20 : 600);
    World world;
    std::optional<Display> display;
    if (draws) display.emplace(Display::Options{.width = 720, .height = 1280, .offScreen = true});
    World::Load("BattingPractice");
    world.Frame();
    World::FindType<BattingPractice>()->m_Autoplay = true;
    for (int i = 0; i < warm; ++i) world.Frame();
    const auto manager = World::FindType<BattingManager>();
    std::map<BattingState, Step> steps;
    for (int i = 0; i < frames; ++i) {
        Step& step = steps[manager->GetCurrentStateNo()];
        const long allocations = s_allocations;
        const double start = ProcessorMilliseconds();
        world.Frame();
        if (display) glFlush();
        step.milliseconds.push_back(ProcessorMilliseconds() - start);
        step.allocating += s_allocations != allocations;
        if (display) glFinish();
    }
    for (auto& [state, step] : steps) {
        std::ranges::sort(step.milliseconds);
        const size_t number = step.milliseconds.size();
        std::printf("%-22s%6zu frames  median %.3f ms  99%% %.3f ms  most %.3f ms  %d allocate\n",
                    ToText(state).c_str(), number, step.milliseconds[number / 2],
                    step.milliseconds[number * 99 / 100], step.milliseconds.back(),
                    step.allocating);
    }
}
