/*
 * Runs the interface's effects and widgets one at a time and checks what they leave behind in
 * positions, alpha, label texts and mesh vertices. Some come complete from templates; others are
 * put together in the test, with SetField() filling their references by name. Several of these
 * nodes stay inactive until their parts are in place, so that the effect doesn't start without
 * them. Checks just before and just after a moment pin down when something happens.
 */
#include <cmath>

#include "engine/core/SceneFile.h"
#include "engine/effects/ParticleSystem.h"
#include "engine/graphics/Screen.h"
#include "game/ui/dialogs/CommonCloseButton.h"
#include "game/ui/effects/AnimationFinishObserver.h"
#include "game/ui/effects/CommonInfoUI.h"
#include "game/ui/effects/Mover.h"
#include "game/ui/effects/RBFlashEffect.h"
#include "game/ui/effects/SlimeController.h"
#include "game/ui/effects/TypewriterEffectBB.h"
#include "game/ui/widgets/CircleRenderer.h"
#include "game/ui/widgets/FlexibleScreen.h"
#include "game/ui/widgets/Marquee.h"
#include "game/ui/widgets/MeshSquareRenderer.h"
#include "game/ui/widgets/UI_RadarChart.h"
#include "tests/TestWorld.h"
#include "toolkit/Panel.h"

using namespace game;

namespace {

class EffectsTest : public WorldTest {
protected:
    template <class T>
    static void SetField(T& component, const char* name, Object* value) {
        // The name must exist, as the field is used unchecked. ASSERT_TRUE leaves only this
        // function, so a refused value fails the test without stopping it.
        const Field* field = component.Class().fields().Find(name);
        ASSERT_TRUE(field->type->point(field->In(static_cast<Object*>(&component)), value));
    }
};

}  // namespace

TEST_F(EffectsTest, FireworkBurstsNearItsPeakAndThenGoes) {
    // The Ref turns false when the node is destroyed, which the last check relies on.
    const Ref<Node> firework = &World::Copy(*Template::Load("Prefabs/Fireworks/Fireworks_bb_00"));
    const auto burst = firework->Find("Burst")->Get<ParticleSystem>();
    Frames(74);
    EXPECT_FALSE(burst->Alive());
    // Three frames across the burst may move the rocket by no more than 1 unit: it is slow there
    // because it is close to its peak.
    const float before = firework->Find("Rocket")->LocalPosition().y;
    Frames(3);
    EXPECT_TRUE(burst->Alive());
    EXPECT_NEAR(firework->Find("Rocket")->LocalPosition().y, before, 1);
    Seconds(5);
    EXPECT_FALSE(firework);
}

TEST_F(EffectsTest, FlashGrowsFadesAndHides) {
    Node& node = World::Create("Flash");
    node.SetActive(false);
    auto& picture = node.Add<PictureView>();
    auto& flash = node.Add<RBFlashEffect>();
    SetField(flash, "flashTex", &picture);
    node.SetActive(true);
    flash.Play(&World::Create("Screen"), 0.3f, 0.7f, 0.9f);
    EXPECT_FLOAT_EQ(picture.Alpha(), 0.9f);
    // Growth is over by now, with the scale at 100, while the alpha is still the full 0.9. The
    // fade follows, and at its end the node hides itself.
    Seconds(0.4f);
    EXPECT_FLOAT_EQ(node.LocalScale().x, 100);
    EXPECT_FLOAT_EQ(picture.Alpha(), 0.9f);
    EXPECT_TRUE(flash.Playing());
    Seconds(1.2f);
    EXPECT_FLOAT_EQ(picture.Alpha(), 0);
    EXPECT_FALSE(flash.Playing());
    EXPECT_FALSE(node.Active());
}

TEST_F(EffectsTest, BannerCallsBackWhenItsClipHasRun) {
    auto& node = World::Copy(*Template::Load("Common/InfoBanner"));
    int called = 0;
    node.Get<CommonInfoUI>()->ShowHide([&] { ++called; });
    Seconds(1.8f);
    EXPECT_EQ(called, 0);
    Seconds(0.2f);
    EXPECT_EQ(called, 1);

    // Without a clip nobody may wait for it.
    World::Create("Bare").Add<CommonInfo_InOutAnimation>().ShowHide(true, [&] { ++called; });
    // No frame has run since the call, so the callback must come from within ShowHide() when there
    // is no clip.
    EXPECT_EQ(called, 2);
}

TEST_F(EffectsTest, ChartStopsEachAxisAtItsValue) {
    auto& node = World::Copy(*Template::Load("Common/RadarChart"));
    const auto chart = node.Get<UI_RadarChart>();
    auto radii = [&](const char* part) {
        std::vector<int> result;
        for (const Vec3& vertex : node.Find(part)->Get<MeshRenderer>()->SharedMesh()->Vertices()) {
            // The distance from the chart's centre, rounded, so the checks don't depend on the
            // direction of an axis.
            result.push_back(static_cast<int>(std::lround(glm::length(vertex))));
        }
        return result;
    };
    // The limit of 200 lies at radius 100, so a value stands at half its size: 150 at 75 and 199
    // at 99, without the fraction. 300 exceeds the limit and stops at 100. The last list names two
    // axes, and the other four count as 0.
    chart->Setup(200, {200, 100, 50, 0, 150, 199}, {300, 100, 50, 0, 150, 199}, {100, 100});
    chart->Show();
    // Nothing has run since Show(), so the shape still lies in the centre, from where it grows.
    EXPECT_EQ(radii("Player"), std::vector<int>(7, 0));
    Seconds(3);
    EXPECT_EQ(radii("Player"), (std::vector<int>{0, 100, 50, 25, 0, 75, 99}));
    // Twelve vertices, two for each axis and none for the centre, as this part is a band and not a
    // filled shape.
    EXPECT_EQ(radii("Bonus"), (std::vector<int>{100, 50, 25, 0, 75, 99, 100, 50, 25, 0, 75, 99}));
    EXPECT_EQ(radii("Opponent"), (std::vector<int>{0, 50, 50, 0, 0, 0, 0}));

    chart->Leave();
    chart->Hide();  // without values, and with nothing to measure them by
    EXPECT_EQ(radii("Player"), std::vector<int>(7, 0));
}

TEST_F(EffectsTest, LineIsAsWideAsAskedWhereverItsNodeStands) {
    Node& node = World::Create("Line");
    node.SetPosition({100, 0, 0});
    node.SetLocalScale({2, 2, 1});
    auto& renderer = node.Add<MeshRenderer>();
    node.Add<MeshSquareRenderer>().DrawLine({0, 0, 0}, {10, 0, 0}, 2);
    std::vector<Vec3> corners;
    for (const Vec3& vertex : renderer.SharedMesh()->Vertices()) {
        // Compared in world space, since the line is asked for there. With the node at x = 100 and
        // scaled by 2, the corner {10, -1} has to be stored as {-45, -0.5}.
        corners.push_back(node.ToWorld(vertex));
    }
    EXPECT_EQ(corners, (std::vector<Vec3>{{10, -1, 0}, {10, 1, 0}, {0, 1, 0}, {0, -1, 0}}));
}

TEST_F(EffectsTest, HopEndsExactlyWhereItBegan) {
    Node& node = World::Create("Ball");
    node.SetLocalPosition({0, 5, 0});
    Mover::Spring spring;
    spring.start(node, false, 0);
    // The steps are 1, 0.9, 0.8 and 0.7, each 0.1 shorter. Going on like this, the ball is back
    // after 21 updates, well within the 34 made here.
    for (const float height : {1.0f, 1.9f, 2.7f, 3.4f}) {
        spring.update();
        EXPECT_NEAR(node.LocalPosition().y, 5 + height, 0.001f);
    }
    for (int i = 0; i < 30; ++i) spring.update();
    // Compared exactly: summed steps could leave a rounding error, and with each hop the ball
    // would drift further.
    EXPECT_EQ(node.LocalPosition().y, 5);
}

TEST_F(EffectsTest, TickerStartsWithTheFirstTextEachTime) {
    Node& node = World::Create("Ticker");
    node.SetActive(false);
    node.Add<Panel>().size = {100, 40};
    auto& label = node.AddChild("Text").Add<Label>();
    auto& ticker = node.Add<Marquee>();
    SetField(ticker, "m_CommentLabel", &label);
    ticker.Initialize({"一", "二", "三"});
    std::string seen;
    for (int frame = 0; frame < 30 * 14; ++frame) {
        Frames(1);
        // Adds a text only when it changes. An empty label adds nothing, because any string ends
        // with an empty one.
        if (!seen.ends_with(label.Text())) seen += label.Text();
    }
    EXPECT_EQ(seen, "一二三一");
    Seconds(4);
    ticker.Initialize({"四", "五"});
    Frames(2);
    EXPECT_EQ(label.Text(), "四");
    Seconds(4);
    // The same texts again must not start over: the ticker goes on to the second, whereas new
    // texts begin with the first.
    ticker.Initialize({"四", "五"});  // a reply with nothing new
    Frames(2);
    EXPECT_EQ(label.Text(), "五");
    ticker.Initialize({});
    Frames(2);
    EXPECT_EQ(label.Text(), "");
}

TEST_F(EffectsTest, ButtonWithoutPressedLookStillTellsPressesAndClicks) {
    auto& button = World::Create("Button").Add<Tovrin_UIButton>();
    std::string told;
    button.onPressDown.Add(&button, [&] { told += "down "; });
    button.onClick.Add(&button, [&] { told += "click"; });
    button.OnPress({}, true);
    button.OnDrag({}, Vec2(1));
    // There is no pressed look to change to, so the state stays as it was, but the listeners must
    // hear of the press all the same.
    EXPECT_EQ(button.State(), toolkit::ButtonState::Normal);
    button.OnPress({}, false);
    button.OnClick({});
    EXPECT_EQ(told, "down click");
}

TEST_F(EffectsTest, TypewriterPausesAtLinesAndAnnouncesEachOnce) {
    Node& node = World::Create("Speech");
    auto& label = node.Add<Label>();
    label.SetSize(500, 100);
    label.SetText("[00FF00]あい[-]\n[FF0000]うえ[-]お");
    auto& typewriter = node.Add<TypewriterEffectBB>();
    typewriter.charsPerSecond = 10;
    typewriter.delayOnNewLine = 0.5f;
    int finished = 0;
    typewriter.onFinished.Add(&typewriter, [&] { ++finished; });

    Frames(1);
    EXPECT_EQ(label.Text(), "[00FF00]あ");
    // The two characters are out and the break after them has begun its half second. Tags take no
    // time: they appear together with the character they belong to.
    Seconds(0.35f);
    EXPECT_EQ(label.Text(), "[00FF00]あい[-]\n");
    EXPECT_FALSE(typewriter.BBIsNextLineStart());
    Seconds(0.5f);
    EXPECT_EQ(label.Text(), "[00FF00]あい[-]\n[FF0000]う");
    // Tells that a line has begun, and so comes with its first character and not with the line
    // break. The reader clears it, and the next character of the same line may not set it again.
    EXPECT_TRUE(typewriter.BBIsNextLineStart());
    typewriter.SetBBIsNextLineStart(false);
    Seconds(0.1f);
    EXPECT_FALSE(typewriter.BBIsNextLineStart());
    EXPECT_FALSE(typewriter.BBIsTalkFinish());
    Seconds(1);
    EXPECT_EQ(label.Text(), "[00FF00]あい[-]\n[FF0000]うえ[-]お");
    EXPECT_TRUE(typewriter.BBIsTalkFinish());
    // All the text is out, but the end is announced only by Finish(), and a second call must not
    // repeat it.
    EXPECT_EQ(finished, 0);
    typewriter.Finish();
    typewriter.Finish();
    EXPECT_EQ(finished, 1);
}

TEST_F(EffectsTest, SlimeFollowsItsTargetAndFindsBack) {
    Node& node = World::Create("Slime");
    Mesh& mesh = node.Add<MeshRenderer>().OwnMesh();
    std::vector<Vec3> grid;
    // 11 x 11 points, row by row from the top left, so a point has the index row * 11 + column.
    // Index 5 is the middle of the top edge at {0, 0.5}, and 34 is row 3, column 1.
    for (int row = 0; row <= 10; ++row) {
        for (int column = 0; column <= 10; ++column) {
            grid.emplace_back(static_cast<float>(column) / 10 - 0.5f,
                              0.5f - static_cast<float>(row) / 10, 0);
        }
    }
    mesh.SetVertices(grid);
    auto& slime = node.Add<SlimeController>();
    slime.m_TargetVector = {0.1f, 0.8f, 0};
    Frames(2);
    const Vec3 moved = mesh.Vertices()[5] - grid[5], below = mesh.Vertices()[3 * 11 + 1] - grid[34];
    // The middle of the top edge follows the target completely: {0.1, 0.8} less {0, 0.5} is {0.1,
    // 0.3}. The point further down moves by a fifth of that height.
    EXPECT_NEAR(moved.x, 0.1f, 1e-5f);
    EXPECT_NEAR(moved.y, 0.3f, 1e-5f);
    EXPECT_NEAR(below.y, 0.3f * 0.2f, 1e-5f);

    // This target lies below the top edge at 0.5, and the mesh has to return to its resting shape.
    slime.m_TargetVector = {0.1f, 0.4f, 0};
    Frames(20);
    for (size_t i = 0; i < grid.size(); ++i) {
        EXPECT_NEAR(glm::distance(mesh.Vertices()[i], grid[i]), 0, 1e-4f);
    }
}

TEST_F(EffectsTest, EndOfAClipIsToldOnceAmongCopies) {
    Node& original = World::Create("Original");
    original.SetActive(false);
    original.Add<Panel>();
    auto& player = original.Add<ClipPlayer>();
    player.clip = Resources::Load<Clip>("Motion/Screen/FadeIn");
    player.clips = {player.clip};
    player.playAutomatically = false;
    auto& observer = original.Add<AnimationFinishObserver>();
    SetField(observer, "m_Animation", &player);
    const Field* name = observer.Class().fields().Find("m_AnimationClipName");
    // The name is a plain value and not a reference, so it is read from text instead of going
    // through SetField().
    ReadValue(*name->type, name->In(static_cast<Object*>(&observer)), "FadeIn");

    int told = 0;
    // Both copies play the same loaded clip. If the observer left something on that clip for the
    // first copy, the second run would tell its end twice and `told` would be 3.
    for (int i = 0; i < 2; ++i) {
        Node& copy = World::Copy(original);
        copy.SetActive(true);
        copy.Get<AnimationFinishObserver>()->Play([&] { ++told; });
        Seconds(1);
        EXPECT_EQ(told, i + 1);
    }
}

TEST_F(EffectsTest, RingHidesWhileItHasNoWidth) {
    Node& node = World::Create("Ring");
    auto& renderer = node.Add<MeshRenderer>();
    renderer.SetSharedMaterial(Resources::Keep(std::make_unique<Material>("Interface")));
    auto& ring = node.Add<CircleRenderer>();
    ring.SetColor(Colour::White.WithAlpha(0.8f));
    // Hidden when the width is next to nothing, and when it exceeds twice the radius: 12 is more
    // than 2 * 5, while exactly 10 is still drawn.
    struct {
        float radius, width;
        bool shown;
    } cases[] = {{50, 0.005f, false}, {50, 10, true}, {5, 12, false}, {5, 10, true}};
    for (const auto& [radius, width, shown] : cases) {
        ring.SetRadius(radius);
        ring.SetWidth(width);
        Frames(1);
        EXPECT_EQ(renderer.Enabled(), shown) << radius << " " << width;
    }
    ring.SetAlpha(0.5f);
    Frames(1);
    // The alpha multiplies that of the colour set before: 0.8 * 0.5 = 0.4.
    EXPECT_FLOAT_EQ(renderer.SharedMaterial()->colour.a, 0.4f);
}

TEST_F(EffectsTest, OriginsKeepTheirDistanceFromTheEdgesOfAnyScreen) {
    Screen::SetSize(1080, 2160);
    auto& camera = World::Create("GuiCamera").Add<Camera>();
    Node& screen = World::Create("Screen");
    auto& corner = screen.AddChild("Corner").Add<FlexibleOrigin>();
    corner.position = {10, 5};
    corner.origin = {FlexibleOrigin::OriginX::Right, FlexibleOrigin::OriginY::Top};
    screen.Add<FlexibleScreen>();
    Frames(1);
    EXPECT_FLOAT_EQ(camera.halfHeight, 640);
    // The screen is 640 units wide and 1280 high, so its top right corner lies at {320, 640}. The
    // position counts in hundredths of 640 units inwards: 10 gives 64 and 5 gives 32, hence {256,
    // 608}.
    EXPECT_NEAR(glm::distance(corner.Owner().LocalPosition(), Vec3(256, 608, 0)), 0, 0.01f);
    // The size belongs to the whole program and not to this test's world, so it is set back for
    // the tests that follow.
    Screen::SetSize(720, 1280);
}
