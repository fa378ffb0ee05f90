#include <cstdlib>

#include "engine/core/SceneFile.h"
#include "engine/graphics/Display.h"
#include "tests/TestWorld.h"

using namespace engine;

class GalleryTest : public WorldTest {};

TEST_F(GalleryTest, Opens) {
    Display display{{.width = 720, .height = 1280, .offScreen = true}};
    World::Load("Gallery");
    Frames(8);
    display.SavePng("/tmp/gallery.png");
}
