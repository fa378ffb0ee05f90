/*
 * Takes a layout of a small screen, sends it through its written form and back, and asks what has
 * come apart after nodes move. What counts is that a view leaves the one it lay on, not that both
 * move together.
 */
#include "host/Layout.h"

#include "tests/TestScreen.h"
#include "toolkit/ScrollView.h"
#include "toolkit/SpriteView.h"

using namespace engine;
using namespace toolkit;
using host::Layout;

TEST_F(ScreenTest, ALayoutNamesWhatHasLeftItsNeighbour) {
    Node& plate = Make<SpriteView>("Plate", root, {0, 100}, 400, 200).Owner();
    Node& button = Make<SpriteView>("Button", root, {100, 50}).Owner();
    Node& list = Make<ScrollView>("List", root).Owner();
    Node& row = Make<SpriteView>("Row", list, {0, -300}, 400, 100).Owner();
    Make<SpriteView>("Hint", root, {0, -300}, 50, 50);
    Frames(1);
    const Layout before = Layout::Read(Layout::Take().Write());
    const auto torn = [&] {
        Frames(1);
        return before.TornIn(Layout::Take());
    };

    // Plate and button both move by 200, and the row moves inside its scrolling list, so nothing
    // is torn.
    plate.SetLocalPosition({0, 300, 0});
    button.SetLocalPosition({100, 250, 0});
    row.SetLocalPosition({0, 0, 0});
    EXPECT_EQ(torn(), std::vector<std::string>{});

    button.SetLocalPosition({100, 50, 0});
    EXPECT_EQ(torn(), std::vector<std::string>{"/UI Root/Button no longer lies on /UI Root/Plate"});
}
