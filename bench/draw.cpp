// A screen of 1,000 sprites that all move in each frame: their nodes, the panel that collects them,
// and the drawing.
#include <GLES3/gl3.h>

#include <ctime>
#include <random>

#include "bench/Jobs.h"
#include "engine/core/World.h"
#include "engine/graphics/Camera.h"
#include "engine/graphics/Display.h"
#include "engine/graphics/Painter.h"
#include "toolkit/Panel.h"
#include "toolkit/PictureView.h"
#include "toolkit/UiRoot.h"

using namespace engine;

namespace {

constexpr int Sprites = 1000, Side = 64;

double ProcessorMilliseconds() {  // of this thread alone: the driver fills pixels on others
    timespec time{};
    clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
    return static_cast<double>(time.tv_sec) * 1e3 + static_cast<double>(time.tv_nsec) / 1e6;
}

// The disc's edge is smooth because alpha falls from 1 to 0 within one pixel of radius. The centre
// is at 31.5: pixel (31, 31) is 0.7 away and gets 32 - 0.7, clamped to 1; (63, 31) is 31.5 away
// and gets about 0.5; a corner is 44.5 away and gets 0.
Ref<Texture> Disc() {
    Picture picture(Side, Side);
    for (int y = 0; y < Side; ++y) {
        for (int x = 0; x < Side; ++x) {
            const float distance = glm::distance(Vec2(x, y), Vec2(Side - 1) * 0.5f);
            picture.Set(x, y, {0.9f, 0.4f, 0.2f, std::clamp(Side * 0.5f - distance, 0.0f, 1.0f)});
        }
    }
    return Resources::Keep(std::make_unique<Texture>(std::move(picture)));
}

}  // namespace

int main(int count, char** arguments) {  // [PICTURE.png]
    World world;
    Display display({.width = 720, .height = 1280, .offScreen = true});
    auto& camera = World::Create("Camera").Add<Camera>();
    camera.Owner().SetPosition({0, 0, -10});
    camera.orthographic = true;
    camera.halfHeight = 1;
    Node& root = World::Create("Root");
    root.Add<toolkit::UiRoot>();
    root.Add<toolkit::Panel>();
    const Ref<Texture> disc = Disc();
    std::vector<Node*> nodes;
    for (int i = 0; i < Sprites; ++i) {
        auto& sprite = World::Create("Sprite", &root).Add<toolkit::PictureView>();
        sprite.SetTexture(disc);
        sprite.SetSize(57, 57);  // 64 pixels
        // Plain pointers are enough: the world owns the nodes, and none is destroyed before the
        // program ends.
        nodes.push_back(&sprite.Owner());
    }
    // Not seeded, so it starts from the standard's default and each run moves the sprites in the
    // same way.
    std::minstd_rand random;
    auto frame = [&] {
        for (Node* node : nodes) {
            // The remainder is unsigned and must become an int before the subtraction, or small
            // values would wrap around instead of turning negative. x runs from -290 to 289, y
            // from -538 to 537.
            const auto x = static_cast<int>(random() % 580) - 290;  // wholly on the screen
            const auto y = static_cast<int>(random() % 1076) - 538;
            node->SetLocalPosition({x, y, 0});
        }
        // The flush sends the commands off but doesn't wait for them. Waiting is left to the jobs,
        // which differ in whether it counts.
        world.Frame();
        glFlush();
    };
    // The first job reads the clock before glFinish, which then only keeps leftover drawing out of
    // the next job. The second has glFinish inside the measured time and goes by the wall clock,
    // so it includes the pixels.
    bench::Compare({{"submit 1,000 sprites, thread's own time: game view",
                     [&] {
                         const double start = ProcessorMilliseconds();
                         frame();
                         const double time = ProcessorMilliseconds() - start;
                         glFinish();
                         return time;
                     }},
                    {"draw 1,000 sprites, whole frame: game view",
                     [&] {
                         return bench::Milliseconds([&] {
                             frame();
                             glFinish();
                         });
                     }}},
                   50);
    // The counters belong to the last frame of the last round; they are a count for one frame, not
    // a sum.
    const auto& drawn = World::Get<Painter>().LastFrame();
    std::printf("changes of state for 1,000 sprites: game view\t%d\t\n", drawn.stateChanges);
    if (count > 1) display.SavePng(arguments[1]);
}
