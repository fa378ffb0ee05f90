/*
 * Draws widgets on an off-screen display and compares the colours of single pixels. The fixture
 * makes one unit one pixel and adds an atlas that has a sprite "a" but no texture yet. Most tests
 * therefore start by giving it a white texture, after which a sprite shows its own colour. Seen()
 * draws a frame before it reads, so a change made just before is already in the picture. Tests
 * that set another display size have units of another size as well.
 */
#include "toolkit/Panel.h"

#include "engine/core/Layers.h"
#include "engine/core/Resources.h"
#include "engine/graphics/Display.h"
#include "engine/graphics/View.h"
#include "tests/TestScreen.h"
#include "toolkit/PictureView.h"
#include "toolkit/Plate.h"
#include "toolkit/SpriteView.h"
#include "toolkit/UiRoot.h"

using namespace engine;
using namespace toolkit;

namespace {

constexpr Colour Red{1, 0, 0, 1}, Green{0, 1, 0, 1}, Blue{0, 0, 1, 1};

/// A real screen of 64 x 64 pixels, as large in units.
class PanelTest : public ScreenTest {
protected:
    PanelTest() {
        display.SetSize(64, 64);
        root.Get<UiRoot>()->SetActiveHeight(64);
        camera->background = Colour::Black;
        atlas = Resources::Keep(std::make_unique<Atlas>());
        // Much larger than the 20 units at which AddSprite() shows it, so that a size taken from
        // the sprite can be told from one that was set.
        atlas->Add({.name = "a", .x = 0, .y = 0, .width = 512, .height = 512});
    }

    // Made 20 x 20 in the middle, so it covers 10 units to each side. The points that the tests
    // look at are chosen by this.
    SpriteView& AddSprite(Node& parent, Colour colour, int depth = 0) {
        auto& sprite = Make<SpriteView>("Sprite", parent, {0, 0}, 20, 20);
        sprite.SetAtlas(atlas);
        sprite.SetSprite("a");
        sprite.SetColour(colour);
        sprite.SetDepth(depth);
        return sprite;
    }
    /// The colour of the screen's middle, or of a point beside it.
    std::string Seen(int x = 0, int y = 0) {
        Frames(1);
        // y counts upwards here but downwards in the captured picture. The swapped bytes read red,
        // green, blue, alpha, and the shift drops the alpha, which leaves "FF0000" for red.
        return fmt::format(
            "{:06X}", __builtin_bswap32(PackColour(display.Capture().At(32 + x, 32 - y))) >> 8);
    }

    Display display{{.width = 64, .height = 64, .offScreen = true}};
    Ref<Atlas> atlas;
};

}  // namespace

TEST_F(PanelTest, RootFitsTheScreensShape) {
    struct {
        int width, height, activeHeight;
        float halfWidth, halfHeight;
    } const cases[] = {
        {720, 1280, 1138, 320, 569},
        {1080, 2400, 1422, 320, 711},
        {1536, 2048, 1136, 426, 568},  // a tablet shows more at the sides
    };
    auto& ui = *root.Get<UiRoot>();
    // With 0 the root works out its height from the screen's shape. 720 x 1280 at 640 units of
    // width gives 1280 * 640 / 720 = 1138. The tablet would get just 853 that way, so it keeps
    // 1136 and becomes wider: 1136 * 1536 / 2048 = 852, half of it 426.
    ui.SetActiveHeight(0);
    for (const auto& c : cases) {
        display.SetSize(c.width, c.height);
        Frames(1);
        EXPECT_EQ(ui.ActiveHeight(), c.activeHeight) << c.width;
        EXPECT_EQ(ui.HalfWidth(), c.halfWidth);
        EXPECT_EQ(ui.HalfHeight(), c.halfHeight);
        // The scale makes the active height two world units high, whatever the screen.
        EXPECT_NEAR(root.LocalScale().x * static_cast<float>(c.activeHeight), 2, 1e-4);
    }
    // A fixed height is kept for any shape: 1334 * 1080 / 1920 is about 750 wide, half of it 375.
    // It is read without a frame between.
    ui.SetActiveHeight(1334);
    display.SetSize(1080, 1920);
    EXPECT_EQ(ui.HalfWidth(), 375);
}

TEST_F(PanelTest, SpritesShowAsSoonAsTheirAtlasHasItsTexture) {
    auto& sprite = AddSprite(root, Red);
    EXPECT_EQ(Seen(), "000000");
    sprite.SizeToSprite();
    EXPECT_EQ(sprite.Width(), 512) << "its size is known before";
    // The sprite itself isn't touched, here or when the texture goes again; it has to follow its
    // atlas.
    atlas->SpriteMaterial()->mainTexture = Texture::White();
    EXPECT_EQ(Seen(), "FF0000");
    atlas->SpriteMaterial()->mainTexture = nullptr;
    EXPECT_EQ(Seen(), "000000");
}

TEST_F(PanelTest, DepthThenPanelThenSortingOrderDecideWhatLiesOnTop) {
    atlas->SpriteMaterial()->mainTexture = Texture::White();
    Node& front = root.AddChild("Front");
    auto& panel = front.Add<Panel>();
    panel.depth = 1;
    AddSprite(front, Green);
    // Red's 50 counts within the root's panel. Green has 0, but its panel's depth of 1 puts it on
    // top.
    auto& high = AddSprite(root, Red, 50);
    EXPECT_EQ(Seen(), "00FF00") << "whatever the depth in a lower panel";
    panel.depth = -1;
    EXPECT_EQ(Seen(), "FF0000");
    AddSprite(root, Blue, 49);
    EXPECT_EQ(Seen(), "FF0000");
    high.SetDepth(48);
    EXPECT_EQ(Seen(), "0000FF");
    // The panel's depth is still -1, so this shows that the sorting order counts before the depth.
    panel.sortingOrder = 1;
    EXPECT_EQ(Seen(), "00FF00");
    panel.alpha = 0;
    EXPECT_EQ(Seen(), "0000FF");
}

TEST_F(PanelTest, LayerDecidesWhichCameraShowsAWidget) {
    atlas->SpriteMaterial()->mainTexture = Texture::White();
    camera->layers = Layers::Mask(5);
    auto& sprite = AddSprite(root, Red);
    EXPECT_EQ(Seen(), "000000");
    sprite.Owner().SetLayer(5);
    EXPECT_EQ(Seen(), "FF0000") << "also beside widgets of another layer";
}

TEST_F(PanelTest, HiddenMovedAndFadedWidgetsShowAtOnce) {
    atlas->SpriteMaterial()->mainTexture = Texture::White();
    auto& sprite = AddSprite(root, Colour::White);
    EXPECT_EQ(Seen(), "FFFFFF");
    // White at 0.2 over black: 0.2 * 255 = 51, which is 33 in hex.
    sprite.SetAlpha(0.2f);
    EXPECT_EQ(Seen(), "333333");
    sprite.SetAlpha(1);
    // The sprite now covers 10 to 30. Half filled, further down, it keeps its left part from 10 to
    // 20, so 15 is lit and 25 is dark.
    sprite.Owner().SetLocalPosition({20, 0, 0});
    EXPECT_EQ(Seen(), "000000");
    EXPECT_EQ(Seen(20), "FFFFFF");
    sprite.SetFill(0.5f);
    EXPECT_EQ(Seen(25), "000000");
    EXPECT_EQ(Seen(15), "FFFFFF");
    sprite.SetEnabled(false);
    EXPECT_EQ(Seen(15), "000000");
}

TEST_F(PanelTest, WindowStaysWhileItsContentMoves) {
    atlas->SpriteMaterial()->mainTexture = Texture::White();
    Node& list = root.AddChild("List");
    auto& panel = list.Add<Panel>();
    panel.clip = PanelClip::Rectangle;
    // The window reaches 5 units to each side and the sprite 10, so a point at 7 lies on the
    // sprite but outside the window.
    panel.size = {10, 10};
    AddSprite(list, Red);
    EXPECT_EQ(Seen(7), "000000") << "cut off";
    // The sprite goes on to cover 2 to 22 while the window stays at -5 to 5. So 4 is lit, -4 has
    // nothing under it, and 7 is still cut off.
    panel.MoveUnderWindow({12, 0, 0});
    EXPECT_EQ(Seen(4), "FF0000");
    EXPECT_EQ(Seen(-4), "000000");
    EXPECT_EQ(Seen(7), "000000");
}

TEST_F(PanelTest, WhatIsAsWideAsALayoutReachesTheEdgesOfATablet) {
    display.SetSize(96, 128);  // 852 units wide
    root.Get<UiRoot>()->SetActiveHeight(0);
    // Red on the left and blue on the right, so that a stretched picture can be told from one that
    // is cut or repeated.
    Picture halves(64, 4, Red);
    for (int x = 32; x < 64; ++x) {
        for (int y = 0; y < 4; ++y) halves.Set(x, y, Blue);
    }
    const Ref<Texture> texture = Resources::Keep(std::make_unique<Texture>(std::move(halves)));
    atlas->Add({.name = "all", .x = 0, .y = 0, .width = 1024, .height = 1024});
    atlas->SpriteMaterial()->mainTexture = texture;
    const auto row = [&](Widget& widget) {
        std::string seen;
        for (const int column : {1, 10, 18, 46, 50, 78, 86, 94}) {
            // Seen() adds 32 whatever the display's width, so taking 32 away gives the column
            // itself.
            const std::string colour = Seen(column - 32);
            seen += colour == "000000" ? '-' : colour == "FF0000" ? 'r' : 'b';
        }
        // Switched off once read, or it would still be seen behind the next widget.
        widget.SetEnabled(false);
        return seen;
    };
    // A pixel is 852 / 96 = 8.9 units here. 600 units fill columns 14 to 82, which leaves two of
    // the chosen columns empty on each side. 640 units would end near column 84, yet as the full
    // width of a layout they must reach both edges.
    for (const auto& [width, seen] : {std::pair(600, "--rrbb--"), std::pair(640, "rrrrbbbb")}) {
        auto& picture = Make<PictureView>("Picture", root, {0, 0}, width, 1136);
        picture.SetTexture(texture);
        EXPECT_EQ(row(picture), seen) << width;
        auto& sprite = Make<SpriteView>("Sprite", root, {0, 0}, width, 1136);
        sprite.SetAtlas(atlas);
        sprite.SetSprite("all");
        EXPECT_EQ(row(sprite), seen) << width;
    }
}

TEST_F(PanelTest, WhatNobodyHasDrawnShowsAsAPlateButNoNameShowsNothing) {
    // Shared by all textures, so it is set back at the end for the tests that follow.
    Texture::platesShowNames = false;
    auto& sprite = AddSprite(root, Colour::White);
    // The atlas has no such sprite, so a plate stands in for it. Its colour comes from the name:
    // "icon06" looks different, and the picture further down, whose path ends in "icon05", looks
    // the same.
    sprite.SetSprite("icon05");
    const std::string plate = Seen();
    EXPECT_NE(plate, "000000");
    sprite.SetSprite("icon06");
    EXPECT_NE(Seen(), plate);
    sprite.SetSprite("");
    EXPECT_EQ(Seen(), "000000");
    auto& picture = Make<PictureView>("Picture", root);
    EXPECT_EQ(Seen(), "000000");
    picture.SetPicture("Images/none/icon05");
    EXPECT_EQ(Seen(), plate);
    const Ref<Texture> loaded = Resources::Keep(std::make_unique<Texture>(Picture(4, 4, Blue)));
    picture.SetTexture(loaded);
    EXPECT_EQ(Seen(), "0000FF");
    // The picture still refers to the texture, and has to notice that it is gone.
    Resources::Destroy(loaded.Get());
    EXPECT_EQ(Seen(), "000000") << "let go by whoever loaded it";
    Texture::platesShowNames = true;
}
