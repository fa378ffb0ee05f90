/*
 * Checks how the settings of the card lists are stored and how cards are sorted and filtered. Raw
 * text can be written straight to Settings and read back through LoadSortData, so older and
 * damaged forms can be tried too. The sorting and filter tests give the cards telling ids and
 * compare the joined ids, which shows a wrong order and a lost card alike.
 */
#include "game/dugout/lists/DugoutSortUtil.h"

#include "engine/files/Files.h"
#include "engine/files/Settings.h"
#include "tests/TestWorld.h"

using namespace game;
using namespace game::Dugout;

namespace {

class DugoutSortUtilTest : public WorldTest {
protected:
    DugoutSortUtilTest() {
        // Closed first, so that settings opened before don't go on with another folder.
        Settings::Close();
        Files::SetDataFolder(Folder());
    }
    ~DugoutSortUtilTest() override { Settings::Close(); }

    static SortData Load(const std::string& text) {
        Settings::SetText("SortData", text);
        return DugoutSortUtil::LoadSortData();
    }
};

template <class Change>
Chara Card(const char* id, Change change) {
    auto card = std::make_shared<CharaData>();
    card->id = id;
    change(*card);
    return card;
}

std::string Ids(const CharaList& cards) {
    std::string ids;
    for (const Chara& card : cards) ids += card->id + " ";
    return ids;
}

std::string Sorted(const CharaList& cards, SortPattern by, bool ascending = true) {
    return Ids(DugoutSortUtil::SortCharaData(cards, ascending, by, true, SortPattern::NONE));
}

}  // namespace

TEST_F(DugoutSortUtilTest, SettingsSurviveAndOldOnesAreUnderstood) {
    EXPECT_EQ(DugoutSortUtil::LoadSortData(), SortData());
    SortData data;
    data.m_curSelect = 2;
    data.sort1() = SortPattern::TEAM;
    data.IsAscending1() = false;
    data.teamFilter() = {};
    DugoutSortUtil::SaveSortData(data);
    EXPECT_EQ(DugoutSortUtil::LoadSortData(), data);

    DugoutSortUtil::SaveSortData({});
    // A preset takes seven lines; four of them follow the leading 201 and the number of the chosen
    // one.
    const std::string preset =
        "1\n1\n7\n0\n1,2,3,4,5,6,7,8,9,10,11,12\n"
        "1,2,3,4,5,6,7,8,9,11,12,13,14,15,30,31,28,29\n0,1,2,3,4\n";
    EXPECT_EQ(Settings::GetText("SortData"), "201\n0\n" + preset + preset + preset + preset);

    // The text that begins with 200 names just position 4, which is P_C; loading adds the two
    // coaching positions.
    const std::string older = "1\n0\n3\n0\n1,2\n4\n1\n";
    SortData four = Load("200\n1\n" + older + older + older + older);
    EXPECT_EQ(four.m_curSelect, 1);
    EXPECT_EQ(four.positionFilter(),
              (std::vector{DUGOUT_POSITION::P_C, DUGOUT_POSITION::P_COACHING_FIELD,
                           DUGOUT_POSITION::P_COACHING_PITCH}));

    // A still simpler form has neither leading number nor choice and holds one preset. Without a
    // seventh line the misc filter gets its full set; a 1 there gives Bench and Servant.
    SortData single = Load("0\n1\n4\n0\n5\n1,2\n");
    EXPECT_FALSE(single.IsAscending1());
    EXPECT_EQ(single.sort1(), SortPattern::COST);
    EXPECT_EQ(single.miscFilter(), SortData::GetMiscFilterAll());
    EXPECT_EQ(Load("0\n1\n4\n0\n5\n1,2\n1\n").miscFilter(),
              (std::vector{SortMiscFilter::Bench, SortMiscFilter::Servant}));
}

TEST_F(DugoutSortUtilTest, ADamagedTextGivesNewSettings) {
    const std::string preset = "1\n1\n7\n0\n1\n1\n0\n";
    // In turn: no number, nothing after the 201, a choice of 4 where 0 to 3 exist, three presets
    // instead of four, an unknown sort pattern, and a letter in a filter. One bad place discards
    // the whole text.
    for (const std::string& text :
         {std::string("x"), std::string("201"), "201\n4\n" + preset + preset + preset + preset,
          "201\n0\n" + preset + preset + preset, std::string("1\n1\n99\n0\n1\n1\n"),
          std::string("201\n0\n1\n1\n7\n0\n1,z\n")}) {
        EXPECT_EQ(Load(text), SortData()) << text;
    }
}

TEST_F(DugoutSortUtilTest, StartingMembersComeInTheOrderOfTheirSlots) {
    const auto at = [](int lineup, int pos) {
        return [=](CharaData& card) { card.lineup = lineup, card.pos = pos; };
    };
    const CharaList cards = {
        Card("bench", at(0, 0)),   Card("support", [](CharaData& card) { card.isServant = true; }),
        Card("closer", at(17, 0)), Card("reliever", at(15, 0)),
        Card("pinch", at(10, 10)), Card("dh", at(1, 9)),
        Card("first", at(5, 1)),
    };
    // STAMEM goes by pos, so first (1) comes before dh (9); ORDER goes by lineup, so dh (1) comes
    // before first (5).
    EXPECT_EQ(Sorted(cards, SortPattern::STAMEM), "first dh pinch reliever closer support bench ");
    EXPECT_EQ(Sorted(cards, SortPattern::ORDER), "dh first pinch reliever closer support bench ");
    EXPECT_EQ(Sorted(cards, SortPattern::COST), Ids(cards)) << "equal ones stay";
    EXPECT_EQ(Sorted(cards, SortPattern::NONE, false), Ids(cards));
}

TEST_F(DugoutSortUtilTest, ClubsComeInTheOrderOfTheStandings) {
    CharaList cards;
    for (const int team : {1, 3, 13, 12, 14}) {
        cards.push_back(Card(std::to_string(team).c_str(), [=](CharaData& c) { c.team = team; }));
    }
    EXPECT_EQ(Sorted(cards, SortPattern::TEAM), "14 13 12 3 1 ");
    // Compared as text, the id 3 would come ahead of 14 here.
    EXPECT_EQ(Sorted(cards, SortPattern::ACQUISITION, false), "14 13 12 3 1 ") << "as numbers";
}

TEST_F(DugoutSortUtilTest, FiltersLetThroughWhatTheyName) {
    using enum DUGOUT_POSITION;
    const auto plays = [](DUGOUT_POSITION position) {
        return [=](CharaData& card) {
            card.mainPos = int(position);
            card.Positions.Set(position, DUGOUT_GRADE::STRONG);
            card.team = 3;
        };
    };
    const CharaList cards = {
        Card("catcher", plays(P_C)),
        Card("pitcher", plays(P_P1)),
        Card("taught", [&](CharaData& c) { plays(P_C)(c), c.isCoaching = true; }),
        Card("coach", [](CharaData& c) { c.isCoach = true; }),
        Card("mascot", [](CharaData& c) { c.mainPos = 15; }),
    };
    const auto by = [&](const DugoutSortUtil::Positions& positions) {
        return Ids(DugoutSortUtil::GetFilterPosition(cards, positions));
    };
    // The taught card is a catcher too, but a coaching card passes under P_COACHING_FIELD and not
    // under its position. The field filter further down lets both kinds through.
    EXPECT_EQ(by({P_C}), "catcher ");
    EXPECT_EQ(by({P_COACHING_FIELD, P_COACH}), "taught coach ");
    EXPECT_EQ(by(DugoutSortUtil::GetFiledFilter()), "catcher taught mascot ");
    EXPECT_EQ(by(DugoutSortUtil::GetBullpenFilter()), "pitcher ");
    // An empty filter keeps the two cards that were given no team.
    EXPECT_EQ(Ids(DugoutSortUtil::GetFilterTeam(cards, std::vector<int>())), "coach mascot ");
    EXPECT_EQ(
        Ids(DugoutSortUtil::GetFilterMisc(cards, {SortMiscFilter::Stamem, SortMiscFilter::Bench})),
        "")
        << "without a word on trade";
}
