/*
 * Tries pitchers, batting machines and small widgets on their own: each test copies a template
 * into an empty world, starts an animation or sets data, and lets frames pass. Checks just before
 * and just after a moment pin down when callbacks fire and when nodes show or hide. Ref is used
 * where a node may be switched off or destroyed while the test still holds it.
 */
#include "engine/core/SceneFile.h"
#include "game/app/ApplicationManager.h"
#include "game/batting/CircleEffect.h"
#include "game/batting/PitcherBattingMachine.h"
#include "game/batting/PitcherModel.h"
#include "game/data/JSONElement.h"
#include "game/play/HomerunEffectText.h"
#include "game/play/PlayBall.h"
#include "game/play/players/PlayersNumberCreator.h"
#include "tests/TestWorld.h"

using namespace game;

/// Players and widgets, each without the scene round it.
class FiguresTest : public WorldTest {
protected:
    FiguresTest() { World::Create("App").Add<ApplicationManager>(); }

    // The doubled braces come out of fmt as single ones; hand and form fill the two single pairs.
    static PitcherParam Pitcher(int hand, int form) {
        const std::string json =
            fmt::format(R"({{"prof":{{"phand":{},"form":{},"ptype":[0]}}}})", hand, form);
        return PitcherParam(JSONElement(json), "prof");
    }
    static Node& Copy(const char* path) { return World::Copy(Template::Load(path)); }
};

TEST_F(FiguresTest, ThePitchersHandAndFormDecideWhereTheBallComesFrom) {
    auto& model = *Copy("Batting/PitcherController").Find("PitcherModel")->Get<PitcherModel>();
    struct Case {
        int hand, form;
        Vec3 release;
    };
    for (const auto& [hand, form, release] :
         {Case{1, 1, {-0.52f, 1.93f, 16.88f}}, Case{2, 2, {0.76f, 1.7f, 17.07f}},
          Case{2, 3, {0.97f, 0.68f, 17.22f}}}) {
        model.InitParam(Pitcher(hand, form), false);
        EXPECT_EQ(model.GetBallReleasePoint(), release);
        // Layer 1 of the animator has full weight for hand 2 and none for hand 1; the comparison
        // turns into 1 or 0.
        EXPECT_EQ(model.Animator()->LayerWeight(1), hand == 2);
    }
}

TEST_F(FiguresTest, AFigureIsUsedAgainUnlessItIsToChange) {
    auto& model = *Copy("Batting/PitcherController").Find("PitcherModel")->Get<PitcherModel>();
    model.InitParam(Pitcher(1, 1), false);
    const Ref<Node> first = model.Model();
    // The hand changes but the flag is false, so the same figure has to serve again.
    model.InitParam(Pitcher(2, 1), false);
    EXPECT_EQ(model.Model(), first);
    model.InitParam(Pitcher(2, 1), true);
    EXPECT_NE(model.Model(), first);
    // The old figure is removed with the next frame, not inside InitParam. After that its Ref
    // reads as empty.
    Frames(1);
    EXPECT_FALSE(first);
}

TEST_F(FiguresTest, ThePitcherLetsGoTwoSecondsAfterHeBegins) {
    auto& model = *Copy("Batting/PitcherController").Find("PitcherModel")->Get<PitcherModel>();
    model.InitParam(Pitcher(1, 3), false);
    std::string told;
    model.SetStartPitchingCallback([&] { told += "begins "; });
    model.SetReleaseCallback([&] { told += "throws "; });
    model.SetAnimState(PitcherController::PitcherState::PITCHING);
    // The first callback comes from within SetAnimState, before any frame; the second has to fall
    // between 1.9 and 2.1 seconds.
    EXPECT_EQ(told, "begins ");
    Seconds(1.9f);
    EXPECT_EQ(told, "begins ");
    Seconds(0.2f);
    EXPECT_EQ(told, "begins throws ");
}

TEST_F(FiguresTest, MachinesTakeTurnsOnTheMound) {
    auto& machine =
        *Copy("Batting/MachineController").Find("PitcherModel")->Get<PitcherBattingMachine>();
    Frames(1);
    machine.InitParam(EBATTINGMACHINE_TYPE::B1);
    const Ref<Node> arm = machine.Model();
    const Vec3 release = machine.GetBallReleasePoint();
    EXPECT_GT(release.y, 1.5f);
    EXPECT_LT(release.z, PitcherModelBase::PITCHERPOS_Z) << "in front of it";
    machine.InitParam(EBATTINGMACHINE_TYPE::A1);
    // The machine that was replaced is switched off and not destroyed, so it can take its turn
    // again.
    EXPECT_FALSE(arm->Active());
    EXPECT_TRUE(machine.Model()->Active());

    bool thrown = false;
    machine.SetReleaseCallback([&] { thrown = true; });
    machine.SetAnimState(PitcherController::PitcherState::PITCHING);
    // This ball belongs to the machine's own model. It shows until the release, then has to hide,
    // or there would be two balls in view.
    const Ref<Node> ball = machine.Model()->FindDeep("ball");
    Seconds(1.85f);
    EXPECT_FALSE(thrown);
    EXPECT_TRUE(ball->Active());
    Seconds(0.2f);
    EXPECT_TRUE(thrown);
    EXPECT_FALSE(ball->Active()) << "it flies";
}

TEST_F(FiguresTest, NumbersStandCentredBelowAFanOfLetters) {
    auto& creator = *Copy("Batting/PlayersNumberCreator").Get<PlayersNumberCreator>();
    creator.Init();
    // Lists the x of each visible digit plane, so the text tells both how many digits are shown
    // and where.
    const auto planes = [&] {
        std::string text;
        for (const char* name : {"Number/1", "Number/2", "Number/3"}) {
            const Ref<Node> plane = creator.Owner().Find(name);
            if (plane->Active()) text += fmt::format("{} ", plane->LocalPosition().x);
        }
        return text;
    };
    struct Case {
        const char *number, *planes;
    };
    // Digits run from plus to minus x, and a number longer than three digits shows three planes.
    // Empty text or text that is no number shows none, and the name then has to stay hidden too.
    for (const auto& [number, places] :
         {Case{"7", "0 "}, Case{"18", "35 -42 "}, Case{"100", "77 -7 -84 "},
          Case{"2018", "77 0 -77 "}, Case{"", ""}, Case{"x", ""}}) {
        creator.SetData(1, number, "OKA");
        EXPECT_EQ(planes(), places) << number;
        EXPECT_EQ(creator.Owner().Find("Name/1")->Active(), *places != 0) << number;
    }
    creator.SetData(99, 5, "YAMADATAROUS");  // no such team: black letters, the first ten
    // Euler angles come back from 0 to 360, so 328.5 is folded to -31.5 first. Ten letters at 7
    // degrees apart span 63, from 31.5 to -31.5, and std::round takes halves away from zero.
    const auto angle = [&](const char* letter) {
        const float turned = creator.Owner().Find(letter)->Euler().z;
        return std::round(turned > 180 ? turned - 360 : turned);
    };
    EXPECT_EQ(angle("Name/1"), 32);  // 31.5
    EXPECT_EQ(angle("Name/10"), -32);
}

TEST_F(FiguresTest, TheHomeRunTextCallsBackWhenItIsGone) {
    Node& text = Copy("Batting/HomerunText");
    bool over = false;
    // Asks for a delay of half a second: the text is still hidden at 0.4 and visible at 0.7. It is
    // there at 2.7 and has gone, with the callback made, by 4.2.
    text.Get<HomerunEffectText>()->ShowAnim([&] { over = true; }, 0.5f);
    Seconds(0.4f);
    EXPECT_FALSE(text.Active());
    Seconds(0.3f);
    EXPECT_TRUE(text.Active());
    Seconds(2);
    EXPECT_FALSE(over);
    Seconds(1.5f);
    EXPECT_TRUE(over);
    EXPECT_FALSE(text.Active());
}

TEST_F(FiguresTest, TheBannerSlidesThroughAndWaitsAgain) {
    Node& banner = Copy("Batting/PlayBall");
    Frames(1);
    // Read after the first frame, once the banner has taken its waiting place. It must be back
    // there after sliding through, so that it can be shown again.
    const Vec3 waits = banner.LocalPosition();
    banner.Get<PlayBall>()->ShowAnim();
    Seconds(1.1f);
    EXPECT_NEAR(banner.LocalPosition().x, 0, 1);
    Seconds(1.3f);
    EXPECT_FALSE(banner.Active());
    EXPECT_EQ(banner.LocalPosition(), waits);
}

TEST_F(FiguresTest, ACircleWithoutAnyTimeStillLetsFramesPass) {
    Node& node = World::Create("Duel");
    auto& circle = node.Add<CircleEffect>();
    circle.Bat = &node.AddChild("Bat");
    const Ref<Node> ring = &node.AddChild("Ring");
    circle.Init(ring, 1, BatterParam(1, 1));
    circle.Show(5);
    // With no time between its steps, an animation that doesn't give way each round would never
    // return from these frames.
    Frames(5);
    // Stopping leaves the ring visible where it is; taking it off the screen needs Hide.
    circle.Stop();
    EXPECT_TRUE(ring->Active());
    circle.Hide();
    EXPECT_FALSE(ring->Active());
}
