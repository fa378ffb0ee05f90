#include "host/HostScreen.h"

#include "engine/graphics/Screen.h"
#include "engine/input/Input.h"
#include "host/Sight.h"
#include "tests/TestWorld.h"

using namespace engine;
using namespace host;

namespace {

class HostScreenTest : public WorldTest {
protected:
    HostScreenTest() {
        Screen::SetSize(720, 1280);
        screen->ShowLauncher({{"Dugout", "dugout"}, {"Pennant", ""}});
        screen->onChoose = [this](const std::string& name) { chosen += name; };
        screen->onClosePage = [this] { screen->ShowPage(""); };
        Frames(2);
    }

    void Tap(const char* path) {
        const Vec2 point = Sight::TouchPoint(*Sight::Find(path).at(0));
        World::Get<Input>().FingerDown(0, point);
        Frames(1);
        World::Get<Input>().FingerUp(0, point);
        Frames(1);
    }

    Ref<HostScreen> screen = HostScreen::Make();
    std::string chosen;
};

}  // namespace

TEST_F(HostScreenTest, TapChoosesABootDocument) {
    EXPECT_EQ(Sight::TextOf(*Sight::Find("Launcher/Dugout").at(0)), "Dugout\ndugout");
    Tap("Launcher/Pennant");
    EXPECT_EQ(chosen, "Pennant");
    Tap("Launcher/Play");
    EXPECT_EQ(chosen, "PennantMATCHUP_2016");
    screen->HideLauncher();
    EXPECT_TRUE(Sight::Find("Launcher").empty());
    screen->ShowClosing(R"({"url":"/menu","data":{"id":3}})");
    EXPECT_EQ(Sight::TextOf(*Sight::Find("Closing/Document").at(0)),
              "url: /menu\ndata: {\"id\":3}");
}

TEST_F(HostScreenTest, VariantsLieBelowTheirScreenOnceTheyAreAskedFor) {
    screen->ShowLauncher({{"Dugout", "dugout"}, {"Dugout_new", "dugout", "Dugout"}, {"Pennant"}});
    Frames(1);
    EXPECT_TRUE(Sight::Find("Launcher/Dugout_new").empty());
    Tap("Launcher/Dugout/More");
    EXPECT_EQ(chosen, "");
    Tap("Launcher/Dugout_new");
    EXPECT_EQ(chosen, "Dugout_new");
    Tap("Launcher/Dugout/More");
    EXPECT_TRUE(Sight::Find("Launcher/Dugout_new").empty());
}

TEST_F(HostScreenTest, PageHidesWhatLiesUnderIt) {
    const Ref<Node> under = Sight::Find("Pennant").at(0);
    screen->ShowPage(R"({"url":"/news"})");
    Frames(1);
    EXPECT_THROW(Sight::TouchPoint(*under), std::runtime_error);
    Tap("Page/Close");
    EXPECT_TRUE(Sight::Find("Page").empty());
    Tap("Pennant");
    EXPECT_EQ(chosen, "Pennant");
}
