/*
 * Checks tweens of alpha and position by running them for a while and reading the picture's
 * values, and then how alpha passes down to nodes below. The fixture's tween leads from 0 to 0.8
 * in 0.3 seconds and starts switched off, so it moves only when a test calls Forward. Its finish
 * handler counts into a field that tests compare at the end.
 */
#include "toolkit/UiTween.h"

#include "engine/core/Time.h"
#include "tests/TestScreen.h"
#include "toolkit/GroupAlpha.h"
#include "toolkit/Panel.h"
#include "toolkit/SpriteView.h"
#include "toolkit/TweenAlpha.h"
#include "toolkit/TweenPosition.h"

using namespace engine;
using namespace toolkit;

namespace {

class UiTweenTest : public ScreenTest {
protected:
    UiTweenTest()
        : screen(Make<SpriteView>("Screen", root)), tween(screen.Owner().Add<TweenAlpha>()) {
        tween.from = 0;
        tween.to = 0.8f;
        tween.seconds = 0.3f;
        tween.onFinish.Add(&screen, [this] { ++finished; });
        tween.SetEnabled(false);
    }

    SpriteView& screen;
    TweenAlpha& tween;
    int finished = 0;
};

}  // namespace

TEST_F(UiTweenTest, FadesBothWaysAlsoWhileTheGameStandsStill) {
    Time::SetScale(0);
    tween.Forward();
    tween.ResetToBeginning();
    EXPECT_EQ(screen.Alpha(), 0);
    // A third of the 0.3 seconds, and so a third of the way to 0.8.
    Seconds(0.1f);
    EXPECT_NEAR(screen.Alpha(), 0.8f / 3, 0.01f);
    tween.Backward();
    Frames(1);
    EXPECT_LT(screen.Alpha(), 0.8f / 3) << "goes back from where it stands";
    tween.ResetToBeginning();
    EXPECT_EQ(screen.Alpha(), 0.8f) << "the beginning of the way back";
    Seconds(0.4f);
    EXPECT_EQ(screen.Alpha(), 0);
    EXPECT_FALSE(tween.Enabled());
    tween.Forward();
    Seconds(0.4f);
    EXPECT_EQ(screen.Alpha(), 0.8f);
    // The first way forward was turned round before its end, so only the way back and the last way
    // forward count.
    EXPECT_EQ(finished, 2) << "handlers stay";
}

TEST_F(UiTweenTest, StartByCallRunsFromTheValueOfNow) {
    screen.SetAlpha(0.5f);
    // Takes 0.2 seconds from 0.5 to 0, and so stands at 0.25 after half of them. It takes over the
    // tween that the node already has, whose handler would otherwise count.
    TweenAlpha::Start(screen.Owner(), 0.2f, 0);
    EXPECT_EQ(screen.Alpha(), 0.5f);
    Seconds(0.1f);
    EXPECT_NEAR(screen.Alpha(), 0.25f, 0.01f);
    Seconds(0.2f);
    EXPECT_EQ(screen.Alpha(), 0);
    EXPECT_EQ(finished, 0) << "earlier handlers are gone";
    TweenAlpha::Start(screen.Owner(), 0, 1).onFinish.Add(&screen, [this] { ++finished; });
    EXPECT_EQ(screen.Alpha(), 1) << "at once";
    TweenPosition::Start(screen.Owner(), 0.1f, {300, 0, 0});
    Seconds(0.2f);
    EXPECT_EQ(screen.Owner().LocalPosition(), Vec3(300, 0, 0));
}

TEST_F(UiTweenTest, LoopsGoOnUntilTheyAreSwitchedOff) {
    tween.loop = Loop::PingPong;
    tween.Forward();
    // Each starts at the opposite end of the range, so that the first frame replaces both.
    float lowest = 1, highest = 0;
    for (int i = 0; i < 60; ++i) {
        Frames(1);
        lowest = std::min(lowest, screen.Alpha());
        highest = std::max(highest, screen.Alpha());
    }
    EXPECT_LT(lowest, 0.1f);
    EXPECT_GT(highest, 0.7f);
    tween.SetEnabled(false);
    const float stopped = screen.Alpha();
    Frames(3);
    EXPECT_EQ(screen.Alpha(), stopped);
    // A loop turns round at its ends without telling a finish.
    EXPECT_EQ(finished, 0);
}

TEST_F(UiTweenTest, AlphaReachesAllBelowButColourDoesnt) {
    screen.SetEnabled(false);  // a slot without a picture of its own
    auto& inner = Make<SpriteView>("Inner", screen.Owner().AddChild("Folder"));
    auto& panel = screen.Owner().AddChild("List").Add<Panel>();
    auto& row = Make<SpriteView>("Row", panel.Owner());
    screen.SetColour({1, 0, 0, 0.5f});
    panel.alpha = 0.5f;
    // The alphas on the way up are multiplied: 0.5 of the screen for this one, and 0.5 x 0.5 with
    // the panel's for the row. The screen's alpha counts though its picture is switched off.
    EXPECT_EQ(inner.FinalAlpha(), 0.5f);
    EXPECT_EQ(row.FinalAlpha(), 0.25f);
    EXPECT_EQ(inner.GetColour(), Colour::White);
    screen.Owner().Find("Folder")->Add<GroupAlpha>().SetAlpha(0.5f);
    EXPECT_EQ(inner.FinalAlpha(), 0.25f) << "a group that came later";
    // Leaves the group's 0.5 behind and comes under the panel's 0.5, so the product stays 0.25.
    inner.Owner().SetParent(&panel.Owner());
    EXPECT_EQ(inner.FinalAlpha(), 0.25f);
    EXPECT_EQ(inner.OuterPanel(), &panel);
    // Counts as 1, or the product would be far above 0.25.
    inner.SetAlpha(255);
    EXPECT_EQ(inner.FinalAlpha(), 0.25f);
}
