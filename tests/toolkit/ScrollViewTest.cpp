/*
 * Checks a scroll view by playing finger, wheel and bar input and reading where the rows then
 * stand on the screen. The fixture puts panel and view on one node; tests add rows, bring the list
 * to a known place, play input for some frames and compare. With rows of 100 units in a window
 * that reaches from 250 to -250, the first row rests at 200 and the last at -200. Later tests add
 * springs, centring and endless rows to the same node, and the last one lays out a grid.
 */
#include "toolkit/ScrollView.h"

#include "engine/input/Input.h"
#include "tests/TestScreen.h"
#include "toolkit/Button.h"
#include "toolkit/CentreSnap.h"
#include "toolkit/DragForward.h"
#include "toolkit/EndlessRow.h"
#include "toolkit/Grid.h"
#include "toolkit/Panel.h"
#include "toolkit/ScrollBar.h"
#include "toolkit/SpringTo.h"
#include "toolkit/TouchBox.h"

using namespace engine;
using namespace toolkit;

namespace {

/// A list of rows of 100 units in a window of 600 x 500.
class ScrollViewTest : public ScreenTest {
protected:
    ScrollViewTest()
        : panel(root.AddChild("List").Add<Panel>()), view(panel.Owner().Add<ScrollView>()) {
        panel.clip = PanelClip::Rectangle;
        panel.size = {600, 500};
        view.verticalBar = bar = &root.AddChild("Bar").Add<ScrollBar>();
    }

    // Goes on behind the rows already there, down or to the right by the view's direction at the
    // time of the call. The first row lies at the list's origin, the middle of the window, until
    // the view is placed. Two digits keep the order by name equal to the order by place.
    void AddRows(int count) {
        for (int i = 0; i < count; ++i) {
            const float at = static_cast<float>(rows.size()) * 100;
            const bool down = view.direction == ScrollDirection::Vertical;
            auto& row = Make<Widget>(fmt::format("Row{:02}", rows.size()), panel.Owner(),
                                     down ? Vec2(0, -at) : Vec2(at, 0), down ? 600 : 100, 100);
            row.Owner().Add<TouchBox>();
            rows.push_back(&row.Owner());
        }
    }
    /// The middle of a row on the screen, in units.
    Vec2 Seen(size_t row) const { return Vec2(root.ToLocal(rows[row]->Position())); }
    // The centre is given in the list's own space and goes through the world to the screen, so it
    // shows whether the window stands still while the list moves.
    Vec2 WindowMiddle() const {
        return Vec2(root.ToLocal(panel.Owner().ToWorld(Vec3(panel.Window().Centre(), 0))));
    }

    // Stays before the view: members are built in this order, and the view's initializer reads the
    // panel.
    Panel& panel;
    ScrollView& view;
    Ref<ScrollBar> bar;
    std::vector<Ref<Node>> rows;
};

}  // namespace

TEST_F(ScrollViewTest, StartsAtItsTopRightAfterRowsWereAdded) {
    AddRows(20);
    view.ResetPosition();
    EXPECT_NEAR(Seen(0).y, 200, 0.01f) << "without a frame between";
    EXPECT_EQ(panel.offset.y, -panel.Owner().LocalPosition().y) << "the window stands still";
    view.SetPosition(0, 1);
    EXPECT_NEAR(Seen(19).y, -200, 0.01f);
    EXPECT_EQ(bar->Value(), 1);
    bar->SetValue(0.5f);
    EXPECT_NEAR((Seen(0).y + Seen(19).y) / 2, 0, 0.01f);
    rows[3]->SetActive(false);
    // Row 3 leaves a gap that still counts, but row 19 was the end: rows 0 to 18 take 19 x 100 =
    // 1900.
    rows[19]->SetActive(false);
    EXPECT_EQ(view.ContentBounds().Size().y, 1900) << "hidden ends don't count";
}

TEST_F(ScrollViewTest, EmptyListGoesBackToItsLayout) {
    AddRows(20);
    view.SetPosition(0, 1);
    for (const auto& row : rows) row->SetActive(false);
    // With no row to measure, the reset returns the list to offset 0 and not to a top edge, so row
    // 0 shows at 0 instead of 200.
    view.ResetPosition();
    rows[0]->SetActive(true);
    EXPECT_NEAR(Seen(0).y, 0, 0.01f) << "where the row was put";
    EXPECT_EQ(panel.offset, Vec2(0));
}

TEST_F(ScrollViewTest, FollowsTheFingerRollsOnAndSpringsBack) {
    AddRows(20);
    view.ResetPosition();
    int started = 0, finished = 0;
    view.onDragStart.Add(&view, [&] { ++started; });
    view.onDragFinish.Add(&view, [&] { ++finished; });
    Press({0, 0});
    MoveTo({0, 12});
    // The first 10 units only start the drag: 200 + 62 - 10 = 252.
    MoveTo({0, 62});
    EXPECT_NEAR(Seen(0).y, 252, 0.1f) << "also what the first move had beyond the threshold";
    EXPECT_TRUE(view.Dragging());
    MoveTo({0, 112});
    Release();
    // One number for both counts: 1 start and 1 finish give 11.
    EXPECT_EQ(started * 10 + finished, 11);
    // The finger alone took the row to 200 + 112 - 10 = 302; the rest is rolling.
    EXPECT_GT(Seen(0).y, 310) << "rolls";
    Press({0, 0});
    const float held = Seen(0).y;
    Frames(2);
    EXPECT_EQ(Seen(0).y, held) << "a finger stops it";
    Release();

    view.SetPosition(0, 1);
    float atEnd = 0;
    view.onDragFinish.Set(&view, [&] { atEnd = bar->Value(); });
    Drag({0, -100}, {0, 100});
    EXPECT_GT(atEnd, 0.99f) << "past the end, before it springs back";
    EXPECT_GT(Seen(19).y, -190);
    Seconds(2);
    EXPECT_NEAR(Seen(19).y, -200, 0.5f);
}

TEST_F(ScrollViewTest, EachWayToItsEndIsToldThereOnce) {
    AddRows(20);
    int told = 0;
    // Counts only finishes at which the list is at its end, so a finish on the way there adds
    // nothing.
    view.onDragFinish.Add(&view, [&] { told += bar->Value() > 0.99f; });
    const std::pair<const char*, std::function<void()>> ways[] = {
        {"a pull beyond it",
         [&] {
             view.SetPosition(0, 1);
             Drag({0, -100}, {0, 100});
         }},
        {"a flick that rolls there",
         [&] {
             // At 0.8, 300 of the 1500 units of travel are left. The finger covers no more than
             // 200, so the roll has to do the rest.
             view.SetPosition(0, 0.8f);
             Drag({0, -100}, {0, 100});
         }},
        {"a mouse wheel",
         [&] {
             view.SetPosition(0, 0.8f);
             // A step of the wheel is 50 units, so these turns ask for 5 x 2 x 50 = 500 where 300
             // are left.
             for (int notch = 0; notch < 5; ++notch) view.Push(-2);
         }},
        {"a mouse wheel that is turned on at the end", [&] { view.Push(-2); }},
    };
    // The order matters: the last way sets no position and starts at the end, where the one before
    // it left the list.
    for (const auto& [way, go] : ways) {
        told = 0;
        go();
        Seconds(3);
        EXPECT_EQ(told, 1) << way;
    }
}

// Plays one flick at several frame rates, with a finger move every 8 ms whatever the frames do. At
// 12 frames a second a frame lasts 83 ms and gets about 10 moves at once, yet the list must go
// about as far.
TEST_F(ScrollViewTest, AFlickGoesAsFarOnASlowPhone) {
    constexpr int FlickMilliseconds = 120, Length = 400;
    // 60 rows leave 5500 units of travel, so a flick of about 1550 isn't cut short by the end.
    AddRows(60);
    auto& input = World::Get<Input>();
    for (const int rate : {60, 30, 20, 12}) {
        const int frame = 1000 / rate;
        // Shifts the first frame against the touch, because the same flick can fall into slow
        // frames in different ways.
        for (int until = 0; until < frame; until += 8) {
            view.ResetPosition();
            const float top = Seen(0).y;
            input.FingerDown(0, Pixels({0, -200}));
            // The time in ms at which the next frame is due. It runs on from the flick into the
            // rolling, so that both keep one rhythm.
            int next = until;
            for (int at = 0; at <= FlickMilliseconds; at += 8) {
                // Frames due before this move run first and don't know of it yet.
                for (; next < at; next += frame) Frames(1, static_cast<float>(frame) / 1000);
                const float way = static_cast<float>(Length * at) / FlickMilliseconds;
                input.FingerMove(0, Pixels({0, way - 200}));
            }
            input.FingerUp(0, Pixels({0, Length - 200}));
            for (; next < 4000; next += frame) Frames(1, static_cast<float>(frame) / 1000);
            EXPECT_NEAR(Seen(0).y - top, 1550, 300)
                << rate << " frames a second, the first after " << until << " ms";
        }
    }
}

TEST_F(ScrollViewTest, WhatAFingerPullsBeyondAnEndFollowsLessAlsoInOneFrame) {
    // The list starts 100 units inside its end and the finger goes 400: 10 start the drag, 100
    // bring the list to the end, and the other 290 move it only about 120 beyond.
    constexpr float Inside = 100, Way = 400, Outside = 120;
    AddRows(20);
    for (const float end : {0.0f, 1.0f}) {
        // The way of the pull: down (-1) at the top, up (1) at the bottom. Multiplying by it makes
        // the distance beyond either end positive.
        const float out = end == 0 ? -1 : 1;
        for (const int frames : {1, 10}) {
            view.SetPosition(0, end);
            const float rest = Seen(0).y;
            view.MoveBy({0, -out * Inside, 0});
            Press({0, -out * Way / 2});
            for (int i = 1; i <= frames; ++i) {
                const float part = static_cast<float>(i) / static_cast<float>(frames);
                MoveTo({0, out * Way * (part - 0.5f)});
            }
            EXPECT_NEAR((Seen(0).y - rest) * out, Outside, 10) << end << ", frames: " << frames;
            Release();
        }
    }
}

TEST_F(ScrollViewTest, ATapStopsWhatRollsAndReachesWhatHardlyMoves) {
    AddRows(60);
    int clicks = 0;
    for (const auto& row : rows) row->Add<Button>().onClick.Add(&view, [&] { ++clicks; });
    view.ResetPosition();
    Drag({0, -100}, {0, 100});
    // The list still rolls fast, so this touch only stops it and no button is clicked.
    Tap({0, 0});
    EXPECT_EQ(clicks, 0);
    Drag({0, -100}, {0, 100});
    Vec2 before(0);
    // Waits until the roll slows to 2.5 units a frame. The assertion after it makes sure that the
    // list still moves, or the tap would prove nothing.
    do {
        before = Seen(10);
        Frames(1);
    } while (Seen(10).y - before.y > 2.5f);
    ASSERT_GT(Seen(10).y, before.y);
    Tap({0, 0});
    EXPECT_EQ(clicks, 1);
}

TEST_F(ScrollViewTest, PushesGoUpOrToTheRight) {
    AddRows(20);
    view.SetPosition(0, 0.5f);
    const float before = Seen(0).y;
    view.Push(3);
    Seconds(1);
    EXPECT_NEAR(Seen(0).y, before - 150, 0.5f) << "earlier rows come into view";
    // This asks for 5000 units, but only 750 - 150 = 600 are left to the top.
    view.Push(100);
    Seconds(1);
    EXPECT_NEAR(Seen(0).y, 200, 0.5f) << "no farther than the top";
}

TEST_F(ScrollViewTest, ContentThatFitsStaysAtItsStartUnlessPlacedByItsBar) {
    AddRows(2);
    view.ResetPosition();
    EXPECT_FALSE(view.Exceeds(ScrollDirection::Vertical));
    EXPECT_NEAR(Seen(0).y, 200, 0.01f);
    Drag({0, 200}, {0, 100});
    Seconds(2);
    EXPECT_NEAR(Seen(0).y, 200, 0.5f);
    // The bar can place even short content: at half way the two rows stand at 50 and -50.
    bar->SetValue(0.5f);
    EXPECT_NEAR((Seen(0).y + Seen(1).y) / 2, 0, 0.01f) << "centred";
}

TEST_F(ScrollViewTest, DragsGoWhereTheForwarderSends) {
    AddRows(20);
    view.ResetPosition();
    // Without a target the forwarder takes the drag and passes it to no view.
    rows[0]->Add<DragForward>();
    Drag({0, 200}, {0, 300});
    EXPECT_NEAR(Seen(0).y, 200, 0.01f) << "nowhere";
    auto& outside = Make<Widget>("Area", root, {0, -400}, 600, 200);
    outside.Owner().Add<TouchBox>();
    outside.Owner().Add<DragForward>().target = &view;
    // The area reaches from -300 to -500, below the window, so this drag gets to the view only
    // through the forwarder.
    Drag({0, -450}, {0, -350});
    EXPECT_GT(Seen(0).y, 250);
    view.SetEnabled(false);
    const float before = Seen(0).y;
    Drag({0, 0}, {0, 100});
    EXPECT_EQ(Seen(0).y, before);
}

TEST_F(ScrollViewTest, ASwipeBetweenItsRowsMovesItUnlessSomethingLiesOverIt) {
    Make<Widget>("Ground", root, {0, 0}, 640, 1138).Owner().Add<TouchBox>();
    panel.depth = 1;
    AddRows(20);
    view.ResetPosition();
    const float top = Seen(0).y;
    const auto swipe = [&](Vec2 from) {
        view.ResetPosition();
        Drag(from, from + Vec2(0, 100));
        return Seen(0).y - top;
    };
    // Boxes of 40 units in rows of 100 leave gaps of 60. At the top, rows 1 and 2 stand at 100 and
    // 0, so a finger at 50 misses both and meets the ground behind them.
    for (const auto& row : rows) row->Get<TouchBox>()->SetSize({600, 40, 0});
    EXPECT_GT(swipe({0, 50}), 50) << "between two rows";
    EXPECT_EQ(swipe({0, -400}), 0) << "below the window";
    auto& cover = root.AddChild("Cover").Add<Panel>();
    cover.depth = 5;
    Make<Widget>("Button", cover.Owner(), {0, 50}).Owner().Add<TouchBox>();
    EXPECT_EQ(swipe({0, 50}), 0) << "on a button over it";
}

TEST_F(ScrollViewTest, SidewaysSwipesMoveTheViewAroundAListIfThereIsOne) {
    AddRows(20);
    view.ResetPosition();
    auto& list = Make<Widget>("Whole", root, {0, 0}, 600, 500);
    list.Owner().Add<TouchBox>();
    list.Owner().Add<DragForward>().target = &view;
    panel.Owner().SetParent(&list.Owner(), Keep::LocalPlace);
    // The view scrolls vertically and no other lies around it, so a sideways drag moves nothing.
    Drag({0, 0}, {100, 0});
    EXPECT_NEAR(Seen(0).y, 200, 0.01f) << "the list stands";

    Node& page = root.AddChild("Pages");
    auto& pages = page.Add<ScrollView>();
    pages.direction = ScrollDirection::Horizontal;
    pages.limited = false;
    // Now a horizontal view lies around the list and gets the sideways drag, though the forwarder
    // still names the vertical one.
    list.Owner().SetParent(&page, Keep::LocalPlace);
    Drag({0, 0}, {100, 0});
    EXPECT_GT(page.LocalPosition().x, 50);
    EXPECT_NEAR(Seen(0).y, 200, 0.01f);
}

TEST_F(ScrollViewTest, SpringsToARow) {
    AddRows(20);
    view.ResetPosition();
    int arrived = 0;
    SpringTo::Start(panel.Owner(), {0, 700, 0}).onArrive.Add(&view, [&] { ++arrived; });
    Seconds(2);
    EXPECT_EQ(panel.Owner().LocalPosition(), Vec3(0, 700, 0));
    EXPECT_EQ(arrived, 1);
    EXPECT_NEAR(WindowMiddle().y, 0, 0.01f);
    // The list went from 200 to 700, which is 500 of 1500 units, so the bar is near 0.33.
    EXPECT_GT(bar->Value(), 0.2f);

    // At 1700 the last row rests on the window's lower edge, and the target is held to that.
    SpringTo::StartInside(view, 5000);
    EXPECT_EQ(panel.Owner().LocalPosition(), Vec3(0, 700, 0)) << "it sets out from here";
    Seconds(2);
    EXPECT_NEAR(Seen(19).y, -200, 0.01f) << "not beyond the last row";
    // The four rows left fit into the window, so the spring leads to the start.
    for (size_t i = 4; i < rows.size(); ++i) rows[i]->SetActive(false);
    SpringTo::StartInside(view, 5000);
    Seconds(2);
    EXPECT_NEAR(Seen(0).y, 200, 0.01f) << "all are in sight";
}

TEST_F(ScrollViewTest, CarouselSnapsToTheNearestItemAndNeverEnds) {
    // Set before the rows are added, because AddRows reads it to place them.
    view.direction = ScrollDirection::Horizontal;
    AddRows(7);
    auto& snap = panel.Owner().Add<CentreSnap>();
    auto& endless = panel.Owner().Add<EndlessRow>();
    std::string centred;
    snap.onCentre.Add(&view, [&](Node& item) { centred += item.Name() + " "; });
    Frames(1);
    // Fast enough for the spring to arrive within the call; the usual speed comes back right after
    // it.
    snap.speed = 10000000;
    snap.CentreOn(rows[2]);
    snap.speed = SpringTo::UsualSpeed;
    EXPECT_EQ(centred, "Row02 ") << "inside the call";
    EXPECT_NEAR(Seen(2).x, 0, 0.01f) << "there at once";
    // Less the first 10 units, the items move 110 to the right, which brings the one on the left
    // nearest to the centre.
    Drag({0, 0}, {120, 0});
    Seconds(2);
    EXPECT_EQ(snap.Centred(), rows[1]);
    EXPECT_NEAR(Seen(1).x, 0, 0.6f);
    // Moves the items 70 to the left: Row02 is then 30 from the centre and Row01 70.
    Drag({0, 0}, {-80, 0});
    Frames(3);
    ASSERT_GT(Seen(2).x, 5) << "on its way";
    Tap({0, 0});
    Seconds(2);
    EXPECT_NEAR(Seen(2).x, 0, 0.6f) << "a tap doesn't leave it between two items";
    // Goes from item 6 down to 0 and on to 6 again, across the seam of the row, and ends on Row02.
    for (int turn = 0; turn < 12; ++turn) {
        snap.CentreOn(rows[static_cast<size_t>(6 - turn % 7)]);
        Seconds(2);
    }
    // Sorted, because only the places count here: seven items fill the seven places around 0
    // without gap or overlap.
    std::vector<float> places;
    for (size_t i = 0; i < rows.size(); ++i) places.push_back(std::round(Seen(i).x));
    std::ranges::sort(places);
    EXPECT_EQ(places, (std::vector<float>{-300, -200, -100, 0, 100, 200, 300}));
    rows[5]->SetActive(false);
    endless.SortByName();
    // Sorting makes the difference positive whichever of the two stands on the left.
    std::ranges::sort(places = {Seen(4).x, Seen(6).x});
    EXPECT_NEAR(places[1] - places[0], 100, 0.01f) << "a hidden item takes no place";
}

TEST_F(ScrollViewTest, AMouseWheelChoosesLikeAFinger) {
    AddRows(3);
    auto& snap = panel.Owner().Add<CentreSnap>();
    panel.Owner().Add<EndlessRow>().SortByName();
    snap.speed = SpringTo::AtOnce;
    snap.CentreOn(rows[1]);
    snap.speed = SpringTo::UsualSpeed;
    // Each check goes on from the item chosen before it. Three frames between turns let them
    // follow one another while the list still moves.
    const auto chosen = [&](std::initializer_list<float> turns) {
        for (const float steps : turns) {
            view.Push(steps);
            Frames(3);
        }
        Seconds(2);
        EXPECT_NEAR(root.ToLocal(snap.Centred()->Position()).y, 0, 0.6f);
        return snap.Centred()->Name();
    };
    view.Push(2);
    Seconds(0.3f);
    EXPECT_EQ(snap.Centred()->Name(), "Row00") << "before the player can press a button";
    EXPECT_EQ(chosen({2}), "Row02");
    EXPECT_EQ(chosen({-2}), "Row00");
    // Half a step is 25 units, so Row00 would still be the nearest, yet the wheel goes on to
    // Row01.
    EXPECT_EQ(chosen({-0.5f}), "Row01") << "a short turn goes on to the next one";
    EXPECT_EQ(chosen({2, 2, 2}), "Row01") << "once round";
    // From Row01 towards Row02; the turn after it leads across the seam to Row00.
    view.Push(-2);
    Seconds(0.7f);
    EXPECT_EQ(chosen({-2}), "Row00") << "the next turn begins while the last item still comes";
}

TEST_F(ScrollViewTest, WheelsStandWhereTheyAreTurnedInTheSameCall) {
    AddRows(47);
    auto& snap = panel.Owner().Add<CentreSnap>();
    panel.Owner().Add<EndlessRow>().SortByName();
    snap.speed = SpringTo::AtOnce;
    // Rows 0 and 46 have a neighbour across the seam: (0 + 46) % 47 = 46 stands above row 0.
    for (const size_t row : {30u, 0u, 46u}) {
        snap.CentreOn(rows[row]);
        Frames(1);
        EXPECT_NEAR(Seen(row).y, 0, 0.01f);
        EXPECT_NEAR(Seen((row + 1) % 47).y, -100, 0.01f) << "the next one is below " << row;
        EXPECT_NEAR(Seen((row + 46) % 47).y, 100, 0.01f);
    }
}

TEST_F(ScrollViewTest, GridsLayOutWhenSwitchedOnAndAfterNewCells) {
    Node& node = panel.Owner().AddChild("Grid");
    for (const char* name : {"b", "a", "c"}) Make<Widget>(name, node);
    node.Find("a")->SetActive(false);
    auto places = [&] {
        std::string text;
        for (const auto& child : node.Children()) {
            text += fmt::format("{}:{},{} ", child->Name(), child->LocalPosition().x,
                                child->LocalPosition().y);
        }
        return text;
    };
    auto& grid = node.Add<Grid>();
    EXPECT_EQ(places(), "b:0,0 a:0,0 c:100,0 ");
    grid.skipInactive = false;
    // Hidden cells count now, so a fills the first line and c begins the second.
    grid.perLine = 2;
    grid.SetEnabled(true);
    EXPECT_EQ(places(), "b:0,0 a:100,0 c:0,-100 ") << "switched on again";
    grid.order = GridOrder::Name;
    grid.perLine = 0;
    // The pivot puts the middle of the line at 0, so four cells of 100 start at -150. The children
    // keep their order; only their places follow the names.
    grid.pivot = {0.5f, 1};
    grid.Add(World::Create("d"));
    Frames(1);
    EXPECT_EQ(places(), "b:-50,0 a:-150,0 c:50,0 d:150,0 ");
}
