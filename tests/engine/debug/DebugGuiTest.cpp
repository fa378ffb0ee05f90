/*
 * Tests the debug controls by drawing them from a component and touching them as a finger would.
 * Each test gives the Menu a function to draw; the fixture's Tap feeds the input and runs the
 * frames in which the controls notice it. Three of the tests work on results alone, and the last
 * draws into a display in memory and looks at single pixels.
 */
#include "engine/debug/DebugGui.h"

#include "engine/debug/DebugLines.h"
#include "engine/graphics/Camera.h"
#include "engine/graphics/Display.h"
#include "engine/graphics/Screen.h"
#include "engine/input/Input.h"
#include "tests/TestWorld.h"

using namespace engine;

namespace {

class Menu : public Component {
public:
    // Calls the function without asking whether there is one, so a test has to set draw before it
    // runs a frame.
    void OnDebugGui() override { draw(); }

    std::function<void()> draw;
};
COMPONENT(Menu)

class DebugGuiTest : public WorldTest {
protected:
    // Tap converts its points with this height.
    DebugGuiTest() { Screen::SetSize(720, 1280); }

    /// A finger touches the point, in pixels from the top left, and leaves again.
    void Tap(float x, float y) {
        // Input counts y from the bottom and the controls from the top: on a screen 1280 high, a
        // tap at y 25 is sent as 1255. The frames after touching and after leaving let the
        // controls see the two as separate events.
        const Vec2 point(x, static_cast<float>(Screen::Height()) - y);
        input.FingerDown(0, point);
        Frames(2);
        input.FingerUp(0, point);
        Frames(2);
    }

    Menu& menu = World::Create("menu").Add<Menu>();
    Input& input = World::Get<Input>();
};

}  // namespace

TEST_F(DebugGuiTest, ButtonsAnswerToTapsWithoutAScreen) {
    std::string pressed;
    menu.draw = [&] {
        if (DebugGui::Button({0, 0, 100, 50}, "戻る")) pressed += "top ";
        // Positions inside an area count from its corner, so this button starts at (250, 250) and
        // would reach x = 350, but the area cuts it off at 300. Appending to the string, and not
        // just setting a flag, would also reveal a tap that was counted twice.
        DebugGui::Area({200, 200, 100, 100}, [&] {
            if (DebugGui::Button({50, 50, 100, 50}, "戻る")) pressed += "area ";
        });
    };
    Frames(2);
    Tap(50, 25);
    Tap(275, 275);
    Tap(320, 275);  // the button goes on there, but the area has ended
    menu.Owner().SetActive(false);
    Tap(50, 25);
    EXPECT_EQ(pressed, "top area ");
}

TEST_F(DebugGuiTest, TextFieldTakesTypedTextUpToItsLimit) {
    std::string text = "打者";
    // The limit counts characters, not bytes: two are there, "1" and "番" fit, and "!" is dropped.
    menu.draw = [&] { DebugGui::TextField({0, 0, 300, 50}, text, 4); };
    Frames(2);
    Tap(200, 25);
    EXPECT_TRUE(input.KeyboardWanted());
    // Puts the cursor behind the existing text, so that the result doesn't depend on where the tap
    // hit the field.
    input.Press(Key::End);
    Frames(1);
    input.Type("1番!");
    Frames(2);
    EXPECT_EQ(text, "打者1番");
    input.Press(Key::Backspace);
    Frames(2);
    EXPECT_EQ(text, "打者1");
    // A touch outside the field takes the focus away, and with it the wish for a keyboard.
    Tap(200, 600);
    Frames(1);
    EXPECT_FALSE(input.KeyboardWanted());
}

TEST_F(DebugGuiTest, ErrorInsideAnAreaEndsOnlyItsOwnMenu) {
    bool pressed = false;
    menu.draw = [] {
        Vec2 position(0);
        // The error leaves the view's function while its clipping is in force. The other menu's
        // button lies outside these 100 pixels, so it could not be pressed if the clipping and the
        // offset weren't undone.
        DebugGui::ScrollView({0, 0, 100, 100}, position,
                             [] { throw std::runtime_error("no data"); });
    };
    World::Create("other").Add<Menu>().draw = [&] {
        pressed |= DebugGui::Button({200, 0, 100, 50}, "ok");
    };
    Frames(2);
    Tap(250, 25);
    EXPECT_TRUE(pressed);
    EXPECT_NE(TakeErrors(), "");
}

TEST_F(DebugGuiTest, ControlsAndLinesShowOverTheScene) {
    Display display({.width = 64, .height = 64, .offScreen = true});
    World::Create("Camera").Add<Camera>().background = Colour::Black;
    menu.draw = [] { DebugGui::Box({0, 0, 16, 8}, {.background = {0, 1, 0, 1}}); };
    // The switch is shared by the whole process, which is why it is turned off again at the end.
    DebugLines::SetShown(true);
    Frames(1);
    DebugLines::Draw({-9, 0, 5}, {9, 0, 5}, {1, 0, 0, 1}, 0, false);
    Frames(1);
    const auto shows = [&](int x, int y) {
        const Colour pixel = display.Capture().At(x, y);
        // Red is asked first, then green; anything darker counts as background.
        return pixel.r > 0.5f ? 'r' : pixel.g > 0.5f ? 'g' : '-';
    };
    // The box covers 16 by 8 pixels from the top left corner: (14, 6) is inside, (18, 6) is to its
    // right and (14, 10) below it. The line runs through the middle of the picture, at row 32.
    EXPECT_EQ(shows(14, 6), 'g');
    EXPECT_EQ(shows(18, 6), '-');
    EXPECT_EQ(shows(14, 10), '-');
    EXPECT_EQ(shows(40, 32), 'r');
    menu.Owner().SetActive(false);
    Frames(1);
    EXPECT_EQ(shows(14, 6), '-');
    EXPECT_EQ(shows(40, 32), '-') << "the line was for one frame";
    DebugLines::SetShown(false);
}
