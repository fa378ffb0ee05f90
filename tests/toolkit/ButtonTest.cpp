/*
 * Taps, drags and presses buttons on a test screen and checks which handlers ran and how the
 * button then looks. The handlers append to a string in Listening, and Heard() hands that string
 * over and empties it, so a check sees just what was clicked since the last one. MakeButton()
 * binds its buttons to the one listener on the "Screen" node, which is also their parent.
 * Destroying or copying that node therefore concerns the buttons and their listener together.
 */
#include "toolkit/Button.h"

#include "engine/core/ClassInfo.h"
#include "engine/core/Layers.h"
#include "tests/TestScreen.h"
#include "toolkit/AddChild.h"
#include "toolkit/Panel.h"
#include "toolkit/PressScale.h"
#include "toolkit/SpriteView.h"
#include "toolkit/TouchBox.h"
#include "toolkit/UiCamera.h"

using namespace engine;
using namespace toolkit;

namespace {

/// Binds buttons in the two ways that screens do.
class Listening : public Component {
public:
    // OnTap is listed here because a test also binds it by its name, as the string "OnTap".
    // OnOther is bound by pointer or called from a lambda.
    METHODS(Listening, OnTap)

    void OnTap(Ref<Node> button) { heard += button->Name() + " "; }
    // Takes no button, so it also shows that a handler may leave the argument out.
    void OnOther() { heard += "other "; }

    std::string heard;
};
COMPONENT(Listening)

class ButtonTest : public ScreenTest {
protected:
    ButtonTest() : screen(root.AddChild("Screen").Add<Listening>()) {}

    // The button sits on the sprite's own node. The size is left to Make's default, and the tests
    // lean on it: a tap at {40, 40} hits and one at {60, 0} misses.
    Button& MakeButton(std::string name, Vec2 at) {
        auto& sprite = Make<SpriteView>(std::move(name), screen.Owner(), at);
        Button& button = sprite.Owner().Add<Button>();
        button.onClick.Add(&screen, &Listening::OnTap);
        return button;
    }
    std::string Heard() { return std::exchange(screen.heard, {}); }

    Listening& screen;
};

}  // namespace

TEST_F(ButtonTest, ClicksWhenAFingerComesDownAndLeavesOnIt) {
    Button& button = MakeButton("OK", {0, 0});
    Tap({40, 40});
    EXPECT_EQ(Heard(), "OK ");
    Tap({60, 0});
    EXPECT_EQ(Heard(), "") << "beside it";
    // The finger leaves 30 units from the middle, still on the button, so it is the movement that
    // prevents the click and not the place of release.
    Drag({0, 0}, {30, 0});
    EXPECT_EQ(Heard(), "") << "dragged";
    button.SetEnabled(false);
    Tap({0, 0});
    EXPECT_EQ(Heard(), "") << "switched off";
    button.SetEnabled(true);
    button.Owner().SetName("Select3");
    Tap({0, 0});
    EXPECT_EQ(Heard(), "Select3 ") << "the name is read at the click";
}

TEST_F(ButtonTest, CopiesReportThemselvesAndKeepTheirScreen) {
    Button& button = MakeButton("Row", {0, 0});
    // MakeButton() has bound the same handler by pointer already. Both bindings stay, so one tap
    // on the copy is heard twice.
    button.onClick.Add(&screen, "OnTap");
    // This listener lies on the copied node itself, while screen lies outside of it. The copy's
    // binding must therefore move to the copied listener here, but keep pointing to screen there.
    auto& own = button.Owner().Add<Listening>();
    button.onClick.Add(&own, &Listening::OnTap);
    button.onClick.Add(&own, [&own] { own.OnOther(); });
    Node& copy = AddChild(screen.Owner(), button.Owner());
    copy.SetLocalPosition({0, 300, 0});
    Tap({0, 300});
    EXPECT_EQ(Heard(), "Row(Clone) Row(Clone) ") << "by method and by name";
    EXPECT_EQ(copy.Get<Listening>()->heard, "Row(Clone) ") << "what was inside is inside the copy";
    EXPECT_EQ(own.heard, "") << "a lambda stays with the original";
    // Four were bound to the original: two to screen, one to own, and the lambda. The lambda isn't
    // copied, which leaves three.
    auto& copied = copy.Get<Button>()->onClick;
    EXPECT_EQ(copied.Count(), 3);
    copied.Add(copy.Get<Listening>().Get(), &Listening::OnTap);
    EXPECT_EQ(copied.Count(), 3) << "bound again, as components do when they wake";
}

TEST_F(ButtonTest, EqualHandlersAreRecognised) {
    Button& button = MakeButton("OK", {0, 0});
    EXPECT_TRUE(button.onClick.Has({&screen, &Listening::OnTap}));
    EXPECT_FALSE(button.onClick.Has({&screen, &Listening::OnOther}));
    auto& other = button.Owner().Add<Listening>();
    EXPECT_FALSE(button.onClick.Has({&other, &Listening::OnTap}));
    // Bound by name and with an argument of 3, then looked for without one.
    button.onClick.Set(&screen, "OnTap", 3);
    EXPECT_TRUE(button.onClick.Has({&screen, "OnTap"})) << "whatever the argument";
}

TEST_F(ButtonTest, TheUppermostCatchesTheTouch) {
    MakeButton("Low", {0, 0});
    // Its middle is at 30, so {10, 0} lies on both buttons and the depth of 5 decides. {-40, 0} is
    // 70 units from this middle and hits just the lower one.
    MakeButton("High", {30, 0}).Get<SpriteView>()->SetDepth(5);
    Tap({10, 0});
    EXPECT_EQ(Heard(), "High ");
    Tap({-40, 0});
    EXPECT_EQ(Heard(), "Low ");

    // Has a touch box but no button: it takes the touch and does nothing with it. Its panel's
    // depth of 10 counts before the sprite depth of 5 below.
    Node& cover = root.AddChild("Blocker");
    cover.Add<Panel>().depth = 10;
    cover.Add<TouchBox>().SetSize({640, 1138, 0});
    Tap({10, 0});
    EXPECT_EQ(Heard(), "");
    Node& dialog = root.AddChild("Dialog");
    dialog.Add<Panel>().depth = 11;
    // MakeButton() builds under screen, so the button has to move into the dialog to be ranked by
    // that panel's depth of 11.
    MakeButton("Answer", {0, 0}).Owner().SetParent(&dialog, Keep::LocalPlace);
    Tap({0, 0});
    EXPECT_EQ(Heard(), "Answer ") << "dialogs lie above the blocker";
    cover.SetActive(false);
    Tap({-45, 45});
    EXPECT_EQ(Heard(), "Answer ");
}

TEST_F(ButtonTest, OnModelsTheNearestIsHitAndScreensComeFirst) {
    // The screen's widgets go to layer 5 with their own camera, of order 1. The second camera sees
    // layer 0, where the map lies.
    root.SetLayerBelow(5);
    camera->layers = Layers::Mask(5);
    camera->order = 1;
    auto& eye = World::Create("MapCamera").Add<Camera>();
    eye.layers = Layers::Mask(0);
    eye.Owner().Add<UiCamera>();
    Node& map = World::Create("Map");
    // The farther area is made first and its badge has the greater depth, 8 against 5. Neither the
    // order of making nor the depth can thus explain why Area5 is hit.
    for (const float distance : {8.0f, 5.0f}) {
        Node& area = map.AddChild(fmt::format("Area{}", distance));
        area.SetPosition({1, 0.5f, distance});
        area.Add<TouchBox>().SetSize({1, 1, 1});
        area.Add<Button>().onClick.Add(&screen, &Listening::OnTap);
        Make<SpriteView>("Badge", area).SetDepth(static_cast<int>(distance));
    }
    // Turns the near area's place into units from the middle of the screen, as Tap() takes them.
    // 720 pixels show 640 units, so 90 pixels become 80 units.
    const Vec2 at = Vec2(eye.WorldToScreen({1, 0.5f, 5})) - Pixels({0, 0});
    const Vec2 units = at * (640 / 720.0f);
    Tap(units);
    EXPECT_EQ(Heard(), "Area5 ");
    MakeButton("Menu", units).Owner().SetLayerBelow(5);
    Tap(units);
    EXPECT_EQ(Heard(), "Menu ");
}

TEST_F(ButtonTest, WhatAPanelCutsOffCantBeTouched) {
    MakeButton("Row", {0, 0});
    auto& panel = screen.Owner().Add<Panel>();
    panel.clip = PanelClip::Rectangle;
    // The window reaches 25 units up and down, so a tap at 40 hits the button but not the window.
    // Moved up by 40, the window spans 15 to 65 and lets the same tap through.
    panel.size = {200, 50};
    Tap({0, 40});
    EXPECT_EQ(Heard(), "");
    panel.offset = {0, 40};
    Tap({0, 40});
    EXPECT_EQ(Heard(), "Row ");
}

TEST_F(ButtonTest, PressedSpriteGivesWayToWhatWasThere) {
    Button& button = MakeButton("Tab", {0, 0});
    auto& picture = *button.Get<SpriteView>();
    button.SetNormalSprite("tab");
    EXPECT_EQ(picture.Sprite(), "tab") << "at once";
    button.SetSprite(ButtonState::Pressed, "tab_down");
    Press({0, 0});
    EXPECT_EQ(button.State(), ButtonState::Pressed);
    EXPECT_EQ(picture.Sprite(), "tab_down");
    Release();
    EXPECT_EQ(picture.Sprite(), "tab");
    // The release must bring back what the press found, not the normal sprite "tab" that the
    // button was given.
    picture.SetSprite("tab_A");  // by other code
    Tap({0, 0});
    EXPECT_EQ(picture.Sprite(), "tab_A");
    button.SetState(ButtonState::Disabled);
    EXPECT_EQ(picture.Sprite(), "tab_A") << "no sprite for that state";
}

TEST_F(ButtonTest, PressedScaleReturnsExactly) {
    Button& button = MakeButton("Banner", {0, 0});
    button.Owner().Add<PressScale>();
    Press({0, 0});
    Frames(3);
    EXPECT_LT(button.Owner().LocalScale().x, 1);
    Release();
    // No frame has passed since the release, so the sprite is still shrunk. The second press must
    // not take this smaller scale for the one to return to.
    Press({0, 0});
    Release();
    Frames(3);
    EXPECT_EQ(button.Owner().LocalScale(), Vec3(1));
    Press({0, 0});
    Frames(1);
    // No frame follows before the check, so the scale has to be put back by the hiding itself.
    button.Owner().SetActive(false);
    EXPECT_EQ(button.Owner().LocalScale(), Vec3(1)) << "hidden while pressed";
}

TEST_F(ButtonTest, AClickThatOpensAndClosesNeedsNoMoreThanItsOwnScreen) {
    Button& button = MakeButton("Close", {0, 0});
    // Set replaces the binding from MakeButton(). The handler destroys the node that holds both
    // the button and the next listener, and then throws, all in the midst of the click.
    button.onClick.Set(&screen, [this] {
        World::Destroy(&screen.Owner());
        throw std::runtime_error("no such page");
    });
    button.onClick.Add(&screen, &Listening::OnOther);
    Tap({0, 0});
    // The exception ends up among the logged errors and doesn't leave Tap(). The second tap goes
    // to the place where the button was.
    EXPECT_NE(TakeErrors().find("no such page"), std::string::npos);
    Tap({0, 0});
}
