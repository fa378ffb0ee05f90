/*
 * Drives the list of a player's cards in a gallery scene filled from a made-up team, and checks
 * how rows are created, reused and marked. DugoutListManager finds rows by card id or by slot;
 * UpdateCharaListUI puts them back, and a list takes them out again for the part in view. That is
 * why tests call UpdateCharaListUI before they fill a list anew, and why frames must pass before
 * the full number of rows is there.
 */
#include "game/app/SceneManager.h"
#include "game/dugout/data/DugoutData.h"
#include "game/dugout/data/UtilDugout.h"
#include "game/dugout/lists/CardMarking.h"
#include "game/dugout/lists/DugoutListManager.h"
#include "tests/game/HostTest.h"

using namespace game;
using namespace game::Dugout;

namespace {

/// So many batters: the first nine play, the others sit on the bench.
std::string Team(int cards) {
    std::string list;
    for (int i = 1; i <= cards; ++i) {
        // 0 means the bench. Nine players at a cost of 10 come to 90, five below the limit of 95
        // set further down, and the cost checks rest on that.
        const int slot = i < 10 ? i : 0;
        list += fmt::format(
            R"({}{{"id":"{}","lineup":{},"pos":{},"prof":{{"id":{}}},"dt":{{}},"chara":{{"name":"n{}","cost":10,
                "mainPos":{},"role":1,"positions":{{"{}":3}}}}}})",
            i == 1 ? "" : ",", i, slot, slot, i, i, i % 8 + 1, i % 8 + 1);
    }
    return R"({"lsEvents":[{"id":"My","data":{"maxAtk":95,"leaderUserCharaId":"1"}},
        {"id":"UserChara","data":[)" +
           list + "]}]}";
}

/// The scene with the player's cards in a list.
class CardRowsTest : public HostTest {
protected:
    CardRowsTest() {
        SceneManager::LoadRootScene();
        Frames(4);
    }
    ~CardRowsTest() override { DugoutData::ReleaseDataAll(); }

    Ref<CardMarking> Open(int cards) {
        // Set before the scene loads, so that its request for the team finds an answer; other
        // paths get an empty object.
        AnswerRequests([cards](const std::string& path, auto&) {
            return path == "/ajax/gallery/dugout" ? Team(cards) : "{}";
        });
        World::Load("DugoutGallery");
        Frames(5);
        return World::FindType<CardMarking>();
    }

    static DugoutListManager& Rows() { return *DugoutListManager::I(); }
    static MemberData& Members() { return DugoutData::topData->memberData; }
    /// Cards of the list that stand on the screen or near it.
    static int CountShown() {
        return int(std::ranges::count_if(
            Rows().GetAll(), [](const auto& row) { return row->Owner().ActiveInTree(); }));
    }
};

}  // namespace

TEST_F(CardRowsTest, RowsComeFirstWhereThePlayerLooks) {
    const auto list = Open(300);
    EXPECT_EQ(list->GetListCount(), 300);
    EXPECT_LT(Rows().GetCharaListCount(), 80) << "not all at once";
    const auto view = list->Owner().GetBelow<ScrollView>();
    // 0.8 of 300 cards is about card 240, whose row must exist one frame later although many rows
    // before it may still be missing.
    view->SetPosition(0, 0.8f);
    Frames(1);
    const auto row = Rows().GetCharaList("240");
    ASSERT_TRUE(row);
    EXPECT_TRUE(row->Owner().ActiveInTree()) << "right when it scrolls into view";
    EXPECT_LT(CountShown(), 20);
    Frames(300);
    EXPECT_EQ(Rows().GetCharaListCount(), 300 + 18) << "and one for each empty slot";

    list->UpdateList(Members().GetCharaData("150"));
    EXPECT_TRUE(Rows().GetCharaList("150")->Owner().ActiveInTree());
    // The update falls into the time while the list is hidden, and showing the list afterwards
    // doesn't make up for it.
    list->Owner().SetActive(false);
    list->UpdateList();
    list->Owner().SetActive(true);
    EXPECT_EQ(list->GetListCount(), 0) << "a hidden list isn't filled";
}

TEST_F(CardRowsTest, AListThatIsRenewedKeepsWhatThePlayerLooksAtInItsPlace) {
    const auto list = Open(60);
    const auto view = list->Owner().GetBelow<ScrollView>();
    const auto place = [](const char* id) { return Rows().GetCharaList(id)->Owner().Position().y; };
    // Starts from the full team, so the gaps of successive calls don't add up. The rows are put
    // back first, then the list gets its cards and is rebuilt.
    const auto renewWithout = [&](int from, int to) {
        CharaList left = Members().lstMember;
        std::erase_if(left, [=](const Chara& card) {
            const int id = std::stoi(card->id);
            return id >= from && id <= to;
        });
        UtilDugout::UpdateCharaListUI();
        list->SetupCharaDataList(left);
        list->RenewList();
    };
    list->UpdateList(Members().GetCharaData("30"));
    const float before = place("30");
    renewWithout(12, 29);
    EXPECT_NEAR(place("30"), before, 0.01f) << "those above it have gone";
    EXPECT_TRUE(Rows().GetCharaList("30")->Owner().ActiveInTree());
    // Leaves three cards, 1 to 3. The remembered place must outlast that, so that the next list
    // shows card 30 where it was.
    renewWithout(4, 60);
    renewWithout(12, 29);
    EXPECT_NEAR(place("30"), before, 0.01f) << "after a short list that he hasn't scrolled";
    // Cards 1 to 9 stay, so the nearest place left is the end, 1.
    renewWithout(10, 60);
    EXPECT_FLOAT_EQ(view->Position().y, 1) << "all from the window on have gone";
    list->UpdateList();
    renewWithout(1, 3);
    EXPECT_FLOAT_EQ(view->Position().y, 0) << "who has not scrolled stays at the start";
}

TEST_F(CardRowsTest, ACardKeepsItsRowAndMarksStayWithCards) {
    const auto list = Open(30);
    Frames(40);
    const int count = Rows().GetCharaListCount();
    const auto row = Rows().GetCharaList("20");
    UtilDugout::UpdateCharaListUI();
    EXPECT_EQ(Rows().GetCharaList("20"), row);
    EXPECT_EQ(CountShown(), 0) << "all go back";
    DugoutData::RemoveMemberChara({Members().GetCharaData("20"), Members().GetCharaData("3")});
    Members().UpdateMembers();
    UtilDugout::UpdateCharaListUI();
    // The rows of cards 20 and 3 go, and one comes for the slot that card 3 left, which makes one
    // fewer.
    EXPECT_EQ(Rows().GetCharaListCount(), count - 1) << "slot 3 is empty now";
    EXPECT_FALSE(Rows().GetCharaList("20"));
    const auto empty = Rows().GetCharaList(DUGOUT_POSLINEUP::L_3B);
    ASSERT_TRUE(empty);
    EXPECT_FALSE(empty->GetCharaData());
    // Inactive ones are included because the row is put away. Labels deeper down are let through;
    // just those directly on the row count.
    for (const auto& label : empty->Owner().GetAllBelow<Label>(Include::Inactive)) {
        const bool isOfCard = label->Owner().Parent().Get() == &empty->Owner();
        EXPECT_FALSE(isOfCard && label->Enabled())
            << label->Owner().Name() << " of a card that left";
    }
}

TEST_F(CardRowsTest, ARowTellsWhatHasBecomeOfItsCard) {
    const auto list = Open(12);
    Frames(20);
    // A new object with the same id takes the old one's place, so a row that held on to its first
    // card would still show the old level.
    const auto grown = std::make_shared<CharaData>(*Members().GetCharaData("12"));
    grown->lv = 33;
    Members().OverrideCharaData({grown});
    UtilDugout::UpdateCharaListUI();
    list->UpdateList();
    const auto row = Rows().GetCharaList("12");
    EXPECT_TRUE(row->Owner().ActiveInTree());
    EXPECT_EQ(row->Owner().Find("Lv")->Get<Label>()->Text(), "Lv.33");
}

TEST_F(CardRowsTest, TwoCardsChangePlacesOnlyWhereBothMayStand) {
    Open(12);
    Frames(20);
    const auto row = [](const char* id) { return Rows().GetCharaList(id); };
    const auto change = [&](const auto& put, const auto& caught) {
        return UtilDugout::GetChangeType(Members().LineupOrder, *put, *caught);
    };
    using enum ChangeType;
    EXPECT_EQ(change(row("1"), row("1")), SameCard);
    EXPECT_EQ(change(row("10"), row("11")), Bench);
    EXPECT_EQ(change(row("1"), Rows().GetCharaList(DUGOUT_POSLINEUP::L_P3)), Bench)
        << "an empty slot";
    EXPECT_EQ(change(row("1"), row("2")), Enable);
    EXPECT_EQ(change(row("1"), row("10")), Enable);
    Members().GetCharaData("10")->cost = 15;
    EXPECT_EQ(change(row("1"), row("10")), Enable) << "just as much as the team may cost";
    Members().GetCharaData("10")->cost = 16;
    EXPECT_EQ(change(row("1"), row("10")), CostOver);
    // Cards 1 and 2 both play, so the sum stays the same; being over the limit is enough to
    // refuse.
    Members().GetCharaData("3")->cost += 100;
    EXPECT_EQ(change(row("1"), row("2")), CostOver) << "the team costs too much as it is";
    Members().GetCharaData("3")->cost -= 100;
    // Cards 11 and 2 now show the same man: in place of card 1 he would play twice, in place of
    // card 2 just once.
    Members().GetCharaData("11")->prof->id = "2";
    EXPECT_EQ(change(row("11"), row("1")), SameChara);
    EXPECT_EQ(change(row("11"), row("2")), Enable) << "for his own other card";
    const auto empty = Rows().GetCharaList(DUGOUT_POSLINEUP::L_PH);
    // Card 10 still costs 16, and 90 + 16 is above 95, yet the limit doesn't keep it from this
    // slot.
    EXPECT_EQ(change(empty, row("10")), Enable);
    EXPECT_EQ(change(empty, row("1")), Enable) << "he leaves his own slot";
    EXPECT_EQ(change(empty, row("11")), SameChara);
    Members().GetCharaData("12")->mainPos = int(DUGOUT_POSITION::P_P1);
    EXPECT_EQ(change(row("12"), row("1")), Position);
    EXPECT_EQ(change(empty, row("12")), Position);
}

TEST_F(CardRowsTest, ARowSaysWhyItsCardCannotBeChosen) {
    Open(12);
    Frames(20);
    const auto row = Rows().GetCharaList("12");
    const auto reason = [&](int mode, bool fromFarm) {
        row->SetUnselectable(true, mode, fromFarm);
        return row->Owner().Find("Unselectable/Reason")->template Get<Label>()->Text();
    };
    // The flags set through this reference stay set, so the order of the checks matters. Mode 3
    // names the trade ban at first, but no longer once the card plays, and the RA reason appears
    // with fromFarm and mode 1.
    CharaData& card = *row->GetCharaData();
    EXPECT_EQ(reason(1, false), "");
    card.ngTradePresent = true;
    EXPECT_EQ(reason(3, false), "トレード不可");
    card.RA = card.subdugout = true;
    EXPECT_EQ(reason(2, false), "SOCスタメン起用中");
    card.lineup = 3;
    EXPECT_EQ(reason(3, false), "スタメン起用中、SOCスタメン起用中");
    EXPECT_EQ(reason(1, true), "RA選手");
    EXPECT_EQ(reason(3, true), "");
}
