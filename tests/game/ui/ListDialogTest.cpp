/*
 * Checks how dialogs live and share touches with what lies under them, using the real overlay and
 * templates. Dialog<T>() makes a dialog on first use and finds it afterwards, while FindDialog
 * only looks. Presses are tested by asking the Picker which node is hit at a row's pixels, and
 * swipes by feeding fingers to the Input.
 */
#include "engine/core/SceneFile.h"
#include "game/app/SceneManager.h"
#include "game/gallery/GalleryListDialog.h"
#include "game/ui/Screens.h"
#include "game/ui/dialogs/TextDialog.h"
#include "tests/game/HostTest.h"
#include "toolkit/Picker.h"

using namespace game;

namespace {

/// With the overlay and the templates as players get them.
class ListDialogTest : public HostTest {
protected:
    ListDialogTest() {
        SceneManager::LoadRootScene();
        Frames(4);
        TakeCalls();
    }
    // The Picker works in screen pixels, so the node's place goes through the camera that draws
    // the overlay.
    static Vec2 PixelsOf(const Node& node) {
        return Vec2(GUIOverlayManager::I()->OverlayCamera()->WorldToScreen(node.Position()));
    }
};

}  // namespace

TEST_F(ListDialogTest, DialogOfANewFileOpensItsRowsCanBePressedAndItGoesWithItsScene) {
    const auto& overlay = GUIOverlayManager::I();
    EXPECT_FALSE(overlay->FindDialog<GalleryListDialog>()) << "asking makes none";
    const auto dialog = Dialog<GalleryListDialog>();
    EXPECT_EQ(Dialog<GalleryListDialog>(), dialog);
    int chosen = -2;
    dialog->Show([&](int number) { chosen = number; });
    const Ref<Node> row = dialog->Owner().FindDeep("Select2");
    // Rows take no presses until the dialog has arrived, hence the second of waiting before the
    // next check.
    EXPECT_FALSE(row->Get<Button>()->Enabled()) << "while it slides in";
    Seconds(1);
    EXPECT_TRUE(row->Get<Button>()->Enabled());
    EXPECT_EQ(World::Get<Picker>().At(PixelsOf(*row)), row) << "over the dialog's own panel";
    // Calls the handler directly; that a touch would reach this row was shown by the Picker just
    // before.
    row->Get<Button>()->onClick(*row);
    Seconds(1);
    EXPECT_EQ(chosen, 2);
    World::Load("Empty");
    // Gives the old scene's dialog time to go before it is looked for.
    Frames(2);
    EXPECT_FALSE(overlay->FindDialog<GalleryListDialog>());
    EXPECT_TRUE(Dialog<GalleryListDialog>()) << "the next scene gets its own";
}

TEST_F(ListDialogTest, GesturesOnDialogsAndBarsAreNotTheScenes) {
    int swipes = 0;
    World::Get<SceneGestures>().onSwipeEnd.Add(&*GUIOverlayManager::I(),
                                               [&](const Swipe&) { ++swipes; });
    const auto swipe = [] {
        auto& input = World::Get<Input>();
        input.FingerDown(1, {300, 600});
        input.FingerMove(1, {200, 600});
        input.FingerUp(1, {100, 600});
    };
    // One swipe of the three is made while touches are held, so two are counted. The free one
    // after it shows that the block doesn't outlast its hold.
    for (const bool isBlocked : {false, true, false}) {
        std::optional<Hold> touches;
        // The hold lives in the loop's body, so it is released after the frames that handle the
        // swipe, not before.
        if (isBlocked) touches = GUIOverlayManager::I()->HoldTouches();
        swipe();
        Frames(4);
    }
    EXPECT_EQ(swipes, 2);
}

TEST_F(ListDialogTest, QuestionInterruptsTheDialogsBelow) {
    const auto below = Dialog<GalleryListDialog>();
    below->Show(nullptr);
    Seconds(1);
    const Ref<Node> row = below->Owner().FindDeep("Select2");
    ASSERT_EQ(World::Get<Picker>().At(PixelsOf(*row)), row);
    const auto question = Dialog<YesNoDialog2016>();
    question->Show("", "", nullptr, true);
    Seconds(1);
    // The row is still in its place, but the question now takes the touch there. Once the question
    // is closed the same pixels hit the row again.
    EXPECT_NE(World::Get<Picker>().At(PixelsOf(*row)), row);
    const Ref<Node> yes = question->Owner().FindDeep("Select0");
    EXPECT_EQ(World::Get<Picker>().At(PixelsOf(*yes)), yes);
    question->OnClickClose(nullptr);
    Seconds(1);
    EXPECT_EQ(World::Get<Picker>().At(PixelsOf(*row)), row);
}
