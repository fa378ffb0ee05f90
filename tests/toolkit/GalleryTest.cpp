/*
 * Loads the "Gallery" scene, taps its nodes where the camera shows them, and reads the message,
 * the gauge and which nodes exist. The steps of a test build on each other, as a page or dialog
 * opened by one tap is what the next tap works on.
 */
#include "toolkit/Gallery.h"

#include "engine/graphics/Camera.h"
#include "engine/input/Input.h"
#include "tests/TestWorld.h"
#include "toolkit/Button.h"
#include "toolkit/Label.h"
#include "toolkit/SpriteView.h"

using namespace engine;
using namespace toolkit;

namespace {

/// Uses the gallery with a finger, as a player would.
class GalleryTest : public WorldTest {
protected:
    GalleryTest() {
        World::Load("Gallery");
        Frames(2);
    }

    // The node must exist by now, so a test opens its page before it taps something on it.
    Vec2 Place(std::string_view name) {
        return Vec2(World::FindType<Camera>()->WorldToScreen(World::Find(name)->Position()));
    }
    // The place is taken once, so the finger leaves where it came down even if the node moves when
    // pressed. The half second afterwards gives time to what the tap set going.
    void Tap(std::string_view name) {
        const Vec2 at = Place(name);
        World::Get<Input>().FingerDown(0, at);
        Frames(1);
        World::Get<Input>().FingerUp(0, at);
        Seconds(0.5f);
    }
    static std::string Message() { return World::Find("Message")->Get<Label>()->Text(); }
};

}  // namespace

TEST_F(GalleryTest, ButtonsAnswerAndAHeldOneFillsTheGauge) {
    Tap("Buttons/OK");
    EXPECT_EQ(Message(), "[D9580F]OK[-] が押されました");
    // The message of the tap before still stands, so the disabled button has said nothing.
    Tap("Buttons/Disabled");
    EXPECT_EQ(Message(), "[D9580F]OK[-] が押されました");
    World::Get<Input>().FingerDown(0, Place("Hold"));
    Seconds(1);
    EXPECT_EQ(World::Find("Gauge/Fill")->Get<SpriteView>()->Fill(), 1);
    World::Get<Input>().FingerUp(0, Place("Hold"));
    Seconds(1);
    EXPECT_LT(World::Find("Gauge/Fill")->Get<SpriteView>()->Fill(), 1);
}

TEST_F(GalleryTest, RowsAnswerByTheirOwnNames) {
    Tap("Tabs/Lists");
    Tap("Select3");
    EXPECT_EQ(Message(), "[D9580F]Select3[-] が押されました");
    Tap("名古屋");
}

TEST_F(GalleryTest, DialogKeepsTouchesFromTheScreenBelow) {
    Tap("Tabs/Motion");
    Tap("Motion/Dialog");
    EXPECT_TRUE(World::Find("/UI Root/Dialog"));
    // The tab lies under the open dialog. That the "Motion" page is still there shows the tap
    // didn't reach it; after Select1 has closed the dialog, the same tap changes the page.
    Tap("Tabs/Buttons");
    EXPECT_TRUE(World::Find("Motion")) << "out of reach";
    Tap("Select1");
    EXPECT_FALSE(World::Find("/UI Root/Dialog"));
    Tap("Tabs/Buttons");
    EXPECT_TRUE(World::Find("Buttons/OK"));
}
