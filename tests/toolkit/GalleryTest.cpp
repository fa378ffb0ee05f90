#include "engine/core/SceneFile.h"
#include "engine/graphics/Display.h"
#include "tests/TestScreen.h"

using namespace engine;

class GalleryTest : public WorldTest {};

TEST_F(GalleryTest, Opens) {
    Display display{{.width = 720, .height = 1280, .offScreen = true}};
    World::Load("Gallery");
    Frames(8);
    display.SavePng("/tmp/gallery0.png");
    for (int i = 1; i < 4; ++i) {
        const auto tab = World::Find("Tabs")->Child(i);
        World::Find("UI Root")->Send("OnTab", Ref<Object>(tab));
        Frames(20);
        display.SavePng(fmt::format("/tmp/gallery{}.png", i));
    }
    World::Find("UI Root")->Send("OpenDialog");
    Frames(20);
    display.SavePng("/tmp/gallery4.png");
}
