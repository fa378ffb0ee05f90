/*
 * Fills a scrolling list with numbered records and asks which record lies at a place in its
 * window. The fixture builds the list's parts by hand and wakes the list when they are joined. A
 * test then calls Show or Update, scrolls if need be, and looks with At(), mostly without a frame
 * between. Rows are reused as the list moves, so the tests also count how many exist and how often
 * they were filled.
 */
#include "toolkit/RowList.h"

#include <numeric>

#include "engine/core/ClassInfo.h"
#include "engine/core/SceneFile.h"
#include "tests/TestScreen.h"
#include "toolkit/AddChild.h"
#include "toolkit/Panel.h"

using namespace engine;
using namespace toolkit;

namespace {

class NumberRow : public Widget {
public:
    // Counts fillings and not rows: a row that is used again for another record counts again.
    void Setup(const int& record) { number = record, ++s_filled; }

    int number = -1;
    static inline int s_filled = 0;
};
COMPONENT(NumberRow)

/// Rows of 92 units and a gap of 8 in a window of 600 x 600.
class RowListTest : public ScreenTest {
protected:
    // The node is put to sleep before it gets the RowList, so that the list doesn't wake until its
    // view, contents and row have been set below.
    RowListTest() : list(Sleeping(root.AddChild("List")).Add<RowList>()) {
        Node& scroll = list.Owner().AddChild("Scroll");
        scroll.Add<Panel>().clip = PanelClip::Rectangle;
        list.view = &scroll.Add<ScrollView>();
        list.contents = &scroll.AddChild("Contents").Add<Widget>();
        auto& row = Make<NumberRow>("Row", root, {0, 0}, 580, 92);
        row.Owner().SetActive(false);
        list.row = &row.Owner();
        list.empty = &root.AddChild("Empty");
        list.Owner().SetActive(true);
        NumberRow::s_filled = 0;
    }
    static Node& Sleeping(Node& node) {
        node.SetActive(false);
        return node;
    }
    static std::vector<int> Numbers(int count) {
        std::vector<int> numbers(static_cast<size_t>(count));
        std::iota(numbers.begin(), numbers.end(), 0);
        return numbers;
    }
    /// The record at a place on the screen; -1 when nothing is there.
    int At(Vec2 place) const {
        for (const auto& row : list.contents->Owner().GetAllBelow<NumberRow>()) {
            // The place is in the root's units and the area in the row's own, so it goes through
            // the world from one to the other.
            if (row->Area().Contains(Vec2(row->Owner().ToLocal(root.ToWorld(Vec3(place, 0)))))) {
                // Checked at each hit: the node must carry the number of the record that it shows
                // now, not of an earlier one.
                EXPECT_EQ(row->Owner().Name(), fmt::format("Select{}", row->number));
                return row->number;
            }
        }
        return -1;
    }

    RowList& list;
};

}  // namespace

TEST_F(RowListTest, LongListMakesFewRowsAndShowsEachRecordInItsPlace) {
    list.Show(Numbers(10000), &NumberRow::Setup);
    // The window reaches from 300 to -300 and a row takes 100 with its gap. Record 0 covers 300 to
    // 208, record 5 covers -200 to -292.
    EXPECT_EQ(At({0, 250}), 0) << "without a frame between";
    EXPECT_EQ(At({0, -250}), 5);
    EXPECT_LE(NumberRow::s_filled, 9);
    for (const int record : {5000, 3, 9999, 17}) {
        list.CentreOn(static_cast<size_t>(record));
        // The last record can't come to the middle, as the list ends there; it lies at the bottom
        // instead. Record 3 can, since its middle is 346 units down and half the window is 300.
        const float middle = record == 9999 ? -250.0f : 0.0f;
        EXPECT_EQ(At({0, middle}), record);
    }
    for (int i = 0; i < 200; ++i) {
        // 37 doesn't divide 100, so the rows cross the window's edges at ever different places.
        // The 200 steps come to 7400 units, or 74 rows.
        list.view->MoveBy({0, 37, 0});
        Frames(1);
        for (const float y : {250.0f, -250.0f}) {
            // The gap is 8 units high, so two points 10 apart can't both lie in it.
            EXPECT_GE(std::max(At({0, y}), At({0, y + 10})), 0) << "one may be a gap";
        }
    }
    EXPECT_LE(list.contents->Owner().ChildCount(), 9);
}

TEST_F(RowListTest, ChangedListStaysWhereItStandsAndAShorterOneHidesTheRest) {
    list.Show(Numbers(100), &NumberRow::Setup);
    list.CentreOn(50);
    auto numbers = Numbers(99);
    for (int& number : numbers) number += 1000;
    list.Update(numbers, [](Node& row, int number, size_t record) {
        // Stores the record's index and not its value, which is 1000 more, so that At() can be
        // compared with the place in the list.
        row.Get<NumberRow>()->number = static_cast<int>(record);
        EXPECT_EQ(number, static_cast<int>(record) + 1000);
    });
    EXPECT_EQ(At({0, 0}), 50);
    // Show begins at the top again, where Update stayed at record 50: record 1 is now at 150 and
    // nothing lies below it.
    list.Show(Numbers(2), &NumberRow::Setup);
    EXPECT_EQ(At({0, 150}), 1);
    EXPECT_EQ(At({0, 50}), -1);
    EXPECT_FALSE(list.empty->Active());
    list.Show(Numbers(0), &NumberRow::Setup);
    EXPECT_EQ(At({0, 250}), -1);
    EXPECT_TRUE(list.empty->Active());
}

TEST_F(RowListTest, SeveralStandSideBySide) {
    list.row->Get<Widget>()->SetSize(142, 92);
    // Four of 142 and three gaps of 8 take 592 of the 600 units. The second row's second place is
    // record 4 + 1 = 5.
    list.perLine = 4;
    list.Show(Numbers(600), &NumberRow::Setup);
    EXPECT_EQ(At({-225, 250}), 0);
    EXPECT_EQ(At({225, 250}), 3);
    EXPECT_EQ(At({-75, 150}), 5);
}

TEST_F(RowListTest, ListsMayRunToTheRight) {
    list.row->Get<Widget>()->SetSize(142, 92);
    // Now the width counts along the list: 142 + 8 = 150 for a record, so four of them stand
    // between -300 and 300.
    list.view->direction = ScrollDirection::Horizontal;
    list.Show(Numbers(600), &NumberRow::Setup);
    EXPECT_EQ(At({-225, 0}), 0);
    EXPECT_EQ(At({225, 0}), 3);
}

TEST_F(RowListTest, LiesOverThePanelAroundIt) {
    auto& dialog = root.AddChild("Dialog").Add<Panel>();
    dialog.depth = 100;
    dialog.sortingOrder = 7;
    // The list was awake before it got this parent, so its panel has to take its depth from the
    // new surroundings: one above the dialog's 100, with the same sorting order.
    list.Owner().SetParent(&dialog.Owner());
    EXPECT_EQ(list.view->GetPanel().depth, 101);
    EXPECT_EQ(list.view->GetPanel().sortingOrder, 7);
}

TEST_F(RowListTest, NoBarStandsBesideRowsThatAreStillToCome) {
    Node& filled = AddChild(root, *Template::Load("ui/List"));
    const auto bar = filled.Find("ScrollBar")->Get<Widget>();
    // The bar exists from the start but is fully transparent until the list has been given
    // records.
    EXPECT_EQ(bar->Alpha(), 0);
    filled.Get<RowList>()->Show(Numbers(100), [](Node&, int) {});
    EXPECT_EQ(bar->Alpha(), 1);
}
