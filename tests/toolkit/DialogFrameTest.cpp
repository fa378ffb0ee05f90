/*
 * Loads the dialog template, gives it texts of different lengths and checks how the frame grows
 * and what moves along with it. Say() sets a text, lets a frame pass and returns the letters'
 * size. The measures taken with two lines are the ones that the longer and shorter texts are
 * compared with, so they must be read first.
 */
#include "toolkit/DialogFrame.h"

#include "engine/core/SceneFile.h"
#include "tests/TestScreen.h"
#include "toolkit/AddChild.h"

using namespace engine;
using namespace toolkit;

namespace {

class DialogFrameTest : public ScreenTest {
protected:
    /// Sets a text of so many lines. Gives the height of its letters.
    float Say(int lines) {
        // The first line is there from the start, so Say(3) appends two more.
        std::string text = "一行目";
        while (--lines > 0) text += "\n次の行";
        dialog.Find("Text")->Get<Label>()->SetText(text);
        Frames(1);
        return dialog.Find("Text")->Get<Label>()->Layout().Format().size;
    }
    float Y(const char* node) { return dialog.Find(node)->LocalPosition().y; }
    int Height() { return dialog.Find("Frame")->Get<Widget>()->Height(); }

    Node& dialog = AddChild(root, *Template::Load("ui/Dialog"));
};

}  // namespace

TEST_F(DialogFrameTest, GrowsAsFarAsItsTextNeeds) {
    dialog.AddChild("Above").SetLocalPosition({0, 150, 0});
    dialog.AddChild("Beside").SetLocalPosition({0, 20, 0});
    dialog.AddChild("Below").SetLocalPosition({0, -120, 0});
    auto& plate = Make<Widget>("Plate", dialog, {0, 10}, 500, 220);
    const float letters = Say(2);
    const int height = Height();
    const float top = Y("Top"), bottom = Y("Bottom");

    EXPECT_EQ(Say(15), letters);
    const int more = Height() - height;
    // The growth is shared by both ends: with 300 units more, the top goes up by 150 and the
    // bottom down by 150. What lies beside the text stays, and the plate takes the whole growth.
    const auto half = static_cast<float>(more) / 2;
    EXPECT_GT(more, 200);
    EXPECT_EQ(Vec2(Y("Top"), Y("Bottom")), Vec2(top + half, bottom - half));
    EXPECT_EQ(Vec3(Y("Above"), Y("Beside"), Y("Below")), Vec3(150 + half, 20, -120 - half));

    EXPECT_EQ(plate.Height(), 220 + more);

    EXPECT_LT(Say(60), letters) << "only when the dialog fills the screen";
    EXPECT_LT(Height(), 1136);
    // Everything must return exactly, so moves may not add up from text to text. One line needs no
    // less height than two.
    Say(1);
    EXPECT_EQ(Vec2(Height(), plate.Height()), Vec2(height, 220));
    EXPECT_EQ(Vec3(Y("Above"), Y("Beside"), Y("Below")), Vec3(150, 20, -120));
}
