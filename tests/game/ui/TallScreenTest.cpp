#include "engine/core/Layers.h"
#include "engine/core/SceneFile.h"
#include "engine/graphics/Screen.h"
#include "game/app/OverlayCalls.h"
#include "game/dugout/lineup/DugoutMainScene.h"
#include "game/ui/tutorials/AnnouncerTutorialDialog.h"
#include "game/ui/widgets/TallScreen.h"
#include "tests/TestScreen.h"
#include "tests/game/SceneTest.h"
#include "toolkit/AddChild.h"
#include "toolkit/Button.h"
#include "toolkit/RowList.h"
#include "toolkit/UiRoot.h"

using namespace game;

namespace {

constexpr int Width = 720, CommonHeight = 1280, TallHeight = 1600;
constexpr float More = 142;  // units at each end

/// How far the highest and the lowest button of the scene, outside its lists, lie from the edges of
/// the screen, in units, and how high its list is.
struct Margins {
    float top = 0, bottom = 0;
    int list = 0;
};

class TallScreenTest : public SceneTest {
protected:
    ~TallScreenTest() override { Screen::SetSize(Width, CommonHeight); }

    Margins Measure(const std::string& document, int height) {
        Screen::SetSize(Width, height);
        Open(document);
        Margins margins{1e6f, 1e6f};
        for (const auto& root : World::FindAllType<UiRoot>()) {
            if (root->Owner().Layer() != Layers::Find("UI")) continue;  // the scene's own
            for (const auto& button : root->Owner().GetAllBelow<Button>()) {
                if (button->Owner().GetAbove<ScrollView>()) continue;
                const float y = button->Owner().Position().y, half = root->HalfHeight();
                margins.top = std::min(margins.top, (1 - y) * half);
                margins.bottom = std::min(margins.bottom, (1 + y) * half);
            }
            for (const auto& list : root->Owner().GetAllBelow<RowList>()) {
                margins.list = std::max(margins.list, list->height);
            }
        }
        return margins;
    }
};

class TallLayoutTest : public ScreenTest {
protected:
    TallLayoutTest() { Screen::SetSize(Width, TallHeight); }
    ~TallLayoutTest() override { Screen::SetSize(Width, CommonHeight); }

    using Whole = TallScreen::Whole;

    Node& MakeGroup(Whole whole) {
        Node& group = root.AddChild("Group");
        Make<Widget>("High", group, {0, 400});
        Make<Widget>("Low", group, {0, -400});
        Divide(group, whole);
        return group;
    }
    /// Adds a TallScreen whose fields were set before it wakes.
    static void Divide(Node& node, Whole whole = Whole::No, float most = 1) {
        node.SetActive(false);
        auto& screen = node.Add<TallScreen>();
        screen.whole = whole;
        screen.most = most;
        node.SetActive(true);
    }
};

}  // namespace

TEST_F(TallScreenTest, BarsStayAtTheEdgesAndListsTakeTheHeight) {
    for (const char* screen : {"LEAGUE_TOP_MEMBER_LIST", "DUGOUT_2016", "PENNANT_2016", "PRIZE",
                               "ANNIVERSARY_MEDAL_EXCHANGE", "BATTINGCENTER_TOP_2016"}) {
        const Margins common = Measure(screen, CommonHeight), tall = Measure(screen, TallHeight);
        EXPECT_NEAR(tall.top, common.top, 2) << screen;
        EXPECT_NEAR(tall.bottom, common.bottom, 2) << screen;
        if (common.list > 0) EXPECT_NEAR(tall.list, common.list + 2 * More, 2) << screen;
    }
}

TEST_F(TallScreenTest, ALessonsArrowFindsWhatOpensAfterItAndHasGrown) {
    Screen::SetSize(Width, TallHeight);
    const auto lineup = Open<DugoutMainScene>("DUGOUT_2016");
    OverlayCalls::SetTutorials(JSONElement(
        R"({"0":{"id":203,"param":0,"msgs":[{"title":"","text":"","arrowParam":{"x":44,"y":384}}]}})"));
    lineup->ChangeScene(DugoutMainScene::Scene::BattingOrder);
    Frames(2);
    const auto lesson = GUIOverlayManager::I()->FindDialog<AnnouncerTutorialDialog>();
    ASSERT_TRUE(lesson);
    EXPECT_NEAR(lesson->Owner().Find("Arrow")->LocalPosition().y, 384 + 0.16f * 440, 5);
}

TEST_F(TallLayoutTest, AGroupGoesAsOneWithItsPart) {
    Node& upper = MakeGroup(Whole::Upper);
    Node& middle = MakeGroup(Whole::Middle);
    Node& lower = MakeGroup(Whole::Lower);
    Divide(root);
    const auto y = [](const Node& node) { return node.LocalPosition().y; };
    EXPECT_EQ(Vec3(y(upper), y(middle), y(lower)), Vec3(More, 0, -More));
    for (const Node* group : {&upper, &middle, &lower}) {
        EXPECT_EQ(Vec2(y(*group->Find("High")), y(*group->Find("Low"))), Vec2(400, -400));
    }
}

TEST_F(TallLayoutTest, WhatMayGrowDoesNoMoreThanTheScreen) {
    constexpr std::pair<int, float> Cases[] = {
        {1024, 1.0f}, {1280, 1.0f}, {1344, 1.05f}, {1600, 1.16f}};
    for (const auto& [height, times] : Cases) {
        Screen::SetSize(Width, height);
        Node& group = root.AddChild("Group");
        Divide(group, Whole::Middle, 1.16f);
        EXPECT_NEAR(group.LocalScale().x, times, 0.002f) << height;
        EXPECT_EQ(group.LocalScale().x, group.LocalScale().y);
    }
}

TEST_F(TallLayoutTest, ADialogOfTheSceneKeepsItsListInItsFrame) {
    Node& dialog = AddChild(root, *Template::Load("ui/Dialog"));
    const Node& list = AddChild(dialog, *Template::Load("ui/List"));
    const int height = list.Get<RowList>()->height;
    Divide(root);
    EXPECT_EQ(list.Get<RowList>()->height, height);
}

TEST_F(TallLayoutTest, TellsHowFarAPlaceOfTheCommonLayoutHasMoved) {
    Make<Widget>("High", root, {0, 400});
    Node& group = root.AddChild("Group");
    Make<Widget>("Low", group, {0, 0});
    group.SetLocalPosition({0, -400, 0});
    Node& larger = root.AddChild("Larger");
    Make<Widget>("Row", larger, {0, 150});
    larger.SetLocalPosition({200, 0, 0});
    Divide(larger, Whole::Middle, 1.2f);
    Divide(root);
    constexpr std::pair<Vec2, Vec2> Cases[] = {
        {{0, 400}, {0, More}}, {{40, -440}, {0, -More}}, {{240, 150}, {8, 30}},
        {{0, 0}, {0, 0}},      {{0, 10000}, {0, 0}},
    };
    for (const auto& [place, distance] : Cases) {
        EXPECT_LT(glm::distance(TallScreen::ShiftAt(place), distance), 1) << place.y;
    }
}
