// What 100 frames cost with 500 tweens, with 100 clips on small screens, and with 20 players in
// motion. It also counts how often such frames ask for memory: once everything runs, never.
#include <cstdlib>

#include "bench/Allocations.h"
#include "bench/Jobs.h"
#include "engine/core/SceneFile.h"
#include "engine/core/World.h"
#include "engine/motion/Animator.h"
#include "engine/motion/ClipPlayer.h"
#include "engine/motion/Tween.h"

using namespace engine;

namespace {

// The job runs long after this function has returned, so it holds copies of the name and the
// function pointer. Each run builds its own world, and nothing carries over to the next.
bench::Job Measure(const std::string& name, void (*prepare)()) {
    return {name, [name, prepare] {
                World world;
                prepare();
                // Ten frames untimed, so that buffers which grow at the start have grown before
                // allocations are counted.
                for (int i = 0; i < 10; ++i) world.Frame();
                const long before = s_allocations;
                const double milliseconds = bench::Milliseconds([&] {
                    // 100 frames of 1/60 s are about 1.7 s, far less than the tweens' 60 s, so
                    // none ends while it is measured.
                    for (int i = 0; i < 100; ++i) world.Frame(1 / 60.f);
                });
                // A report rather than a failure. It goes to stderr and leaves the table on stdout
                // intact.
                if (s_allocations != before) {
                    std::fprintf(stderr, "%s: %ld allocations\n", name.c_str(),
                                 s_allocations - before);
                }
                return milliseconds;
            }};
}

void StartTweens() {
    // Two tweens for each of 250 nodes make the 500.
    for (int i = 0; i < 250; ++i) {
        Node& node = World::Create("row");
        Tween::Move(node, {.x = 100}, {.seconds = 60, .local = true});
        // The capture refers to the node itself, which the world owns, and not to the loop's
        // variable, so it holds after this turn of the loop.
        Tween::Value(node, 0, 1,
                     [&node](float y) {
                         node.SetLocalPosition({0, y, 0});
                     },
                     {.seconds = 60});
    }
}

void StartClips() {
    for (int i = 0; i < 100; ++i) {
        auto& player = World::Copy(*Template::Load("Models/Pitcher")).Add<ClipPlayer>();
        // Switched off so that the clip player alone moves the model.
        player.Owner().Get<Animator>()->SetEnabled(false);
        player.clips = {Resources::Load<Clip>("Motion/Player/Running")};
        player.Play("Running");
    }
}

void StartPlayers() {
    for (int i = 0; i < 20; ++i) {
        const auto animator = World::Copy(*Template::Load("Models/Batter")).Get<Animator>();
        animator->SetInt("BatterState", 3);
        // At a tenth of the speed the measured 1.7 s advance the motion by only 0.17 s, which
        // keeps the batters in motion throughout.
        animator->speed = 0.1f;
    }
}

}  // namespace

int main() {
    bench::Compare(
        {Measure("500 tweens: ours", StartTweens), Measure("100 running clips: ours", StartClips),
         Measure("20 swinging batters: ours", StartPlayers)},
        9);
}
