/*
 * Checks the rules of the owner event without opening a scene: money, positions, sorting, team
 * changes, energy, season news and the league table. The cards and records are built from short
 * JSON, handed to the class in question, and the result is compared as a list or a text. Some of
 * the data is shared by the whole program, and so is the clock that one test replaces, which is
 * why the fixture puts both back when a test ends.
 */
#include "game/events/owner/TeamRanking.h"
#include "game/events/owner/data/ManagementData.h"
#include "game/events/owner/data/ManagementUtil.h"
#include "game/events/owner/dugout/EventLineup.h"
#include "game/events/owner/players/CharaListSortDialog.h"
#include "game/events/owner/season/EnergyRecoverDialog.h"
#include "game/events/owner/season/SeasonNews.h"
#include "tests/TestWorld.h"

using namespace game;
using namespace game::Management;

namespace {

class OwnerRulesTest : public WorldTest {
protected:
    // Runs after a failed test as well, so the next one starts without loaded data and with the
    // usual clock.
    ~OwnerRulesTest() override {
        ManagementData::ReleaseDataAll();
        Date::SetClock(nullptr);
    }

    // The positions are JSON of their own, and what is in more must begin with a comma, since both
    // are pasted into the text as they are. The one id serves for both id fields.
    static Chara Card(int id, int mainPos, const char* positions, const std::string& more = "") {
        return Management::CharaData::Create(JSONElement(
            fmt::format(R"({{"charaId":{},"pforileId":{},"mainPos":{},"positions":{}{}}})", id, id,
                        mainPos, positions, more)));
    }
    // Inside a test this name hides the list type of the same name, so the tests write ::Ids for
    // the expected list.
    static std::vector<int64_t> Ids(const CharaList& cards) {
        std::vector<int64_t> ids;
        for (const Chara& card : cards) ids.push_back(card->charaId);
        return ids;
    }
};
using Ids = std::vector<int64_t>;

/// The titles of what the owner reads, and what follows them.
std::string Titles(const char* office, std::vector<int> flags, const CalendarData& told = {}) {
    OfficeData data;
    data.Deserialize(JSONElement(office));
    AnimationFlagData flagData;
    flagData.animationStateList = std::move(flags);
    const SeasonNews news = SeasonNews::Of(data, flagData, told);
    std::string titles;
    for (const auto& notice : news.notices) {
        // A star marks what is read after dark, and each title ends in a space. The number after
        // them says what comes next, so with nothing to read the text is that number alone.
        titles += (notice.isAfterDark ? "*" : "") + notice.title + " ";
    }
    return titles + std::to_string(int(news.then));
}

}  // namespace

TEST_F(OwnerRulesTest, MoneyIsWrittenInTwoUnits) {
    // 億 is 100,000,000 and 万 is 10,000. What is below 10,000 is cut off and not rounded, so
    // 123,456,789 loses its 6,789 and 9,999 becomes 0. The negative sum stays in 万 and isn't
    // split.
    const std::pair<int64_t, const char*> cases[] = {
        {123'456'789, "1億2345万"}, {100'050'000, "1億5万"}, {100'000'000, "1億0万"},
        {99'999'999, "9999万"},     {9'999, "0万"},          {-150'000'000, "-15000万"}};
    for (const auto& [money, text] : cases) {
        EXPECT_EQ(ManagementUtil::GetMoneyConvertToString(money), text);
    }
    const Chara dear = Card(1, 6, "{}", R"(,"salary":1000000,"popular":49)");
    EXPECT_EQ(ManagementUtil::GetContractSalary(50, *dear), 490'000);
    // The fund must be greater than the salary, not equal to it: 490,000 doesn't do, one more
    // does.
    EXPECT_FALSE(ManagementUtil::HasContractFundForOneChara(490'000, 50, *dear));
    EXPECT_TRUE(ManagementUtil::HasContractFundForOneChara(490'001, 50, *dear));
}

TEST_F(OwnerRulesTest, PlayersStandWhereTheyMay) {
    using enum DUGOUT_POSLINEUP;
    // Numbers in a list of positions may also come as text, as the "1" of the second card does.
    const Chara pitcher = Card(1, 12, R"({"12":3})"), weak = Card(2, 5, R"({"5":"1","7":1})"),
                catcher = Card(3, 4, R"({"4":3,"5":2})");
    // One sign for each slot: x where he may stand and belongs, o where he may stand but doesn't
    // belong, and a dash where he may not stand.
    const auto slots = [](const Chara& card) {
        std::string found;
        for (const auto slot :
             {L_NONE, L_1B, L_DH, L_PH, L_P1_1, L_P3, L_P2_4, L_MASCOT1, L_DI, L_DO, L_SC1}) {
            found += card->IsEnableSet(slot) ? card->IsProper(slot) ? "x" : "o" : "-";
        }
        return found;
    };
    // The pitcher may take the three P slots but is proper in the third of them alone, and none of
    // the batting slots is open to him.
    EXPECT_EQ(slots(pitcher), "o---oox----");
    EXPECT_EQ(slots(weak), "ooxx------o");
    EXPECT_EQ(slots(catcher), "ooxx----x-o");
    const Chara batter = Card(4, 6, "{}", R"(,"lineup":3,"pos":6)");
    // The slot follows from pos, which is 6 here, and not from the batting place 3.
    EXPECT_EQ(batter->GetPosLineup(), L_LF);
    EXPECT_TRUE(batter->IsProper(L_C)) << "who has no list of positions plays all";
}

TEST_F(OwnerRulesTest, TheBenchIsSortedByPositionAndPitchersByRole) {
    // Given in just the opposite order to the one expected. Position 9 goes before 6 and 6 before
    // 4. Among those of position 6 the better condition comes first, and at the same condition 4
    // the higher salary.
    const CharaList batters = {Card(1, 4, R"({"4":3})"),
                               Card(2, 6, R"({"6":3,"7":2})"),
                               Card(3, 6, R"({"6":3})", R"(,"condition":2)"),
                               Card(4, 6, R"({"6":3})", R"(,"condition":4,"salary":1)"),
                               Card(5, 6, R"({"6":3})", R"(,"condition":4,"salary":2)"),
                               Card(6, 9, R"({"9":3})")};
    EXPECT_EQ(Ids(ManagementUtil::DougoutSubmemberListSort(false, batters)),
              ::Ids({6, 5, 4, 3, 2, 1}));
    // Pitchers go the other way, from role 11 up to 13, by their main role: the second card can
    // also play 13 but stays in front. The batter is left out.
    const CharaList pitchers = {Card(1, 13, R"({"13":3})"), Card(2, 11, R"({"11":3,"13":2})"),
                                Card(3, 12, R"({"12":3})"), Card(4, 6, R"({"6":3})")};
    EXPECT_EQ(Ids(ManagementUtil::DougoutSubmemberListSort(true, pitchers)), ::Ids({2, 3, 1}));

    Dugout::SortData filter;
    // The filter looks at the whole list of positions. The second card has 6 as its main one but
    // comes through because of its 7.
    filter.positionFilter() = {DUGOUT_POSITION::P_CF, DUGOUT_POSITION::P_C};
    EXPECT_EQ(Ids(ManagementSortUtil::GetSortData(batters, filter)), ::Ids({1, 2}));
}

TEST_F(OwnerRulesTest, ListsBringTheTeamAndUnfinishedChangesLeaveIt) {
    ManagementData::DeserializeCharaListData(JSONElement(R"({"players":[
        {"charaId":1,"lineup":1,"pos":6,"mainPos":6,"paramList":[10,20,30]},
        {"charaId":2,"lineup":12,"mainPos":11,"paramList":[1,2]},{"charaId":3,"mainPos":6}]})"));
    CharaListData& data = ManagementData::CharaList_();
    // 10 + 20 + 30 + 1 + 2 = 63. The third card has no parameters and adds nothing. It has no
    // place in the lineup either, which puts it on the bench.
    EXPECT_EQ(data.totalCapa, 63);
    EXPECT_EQ(Ids(data.Bench), ::Ids({3}));
    const EventLineup stored = EventLineup::Stored();
    EXPECT_EQ(stored.GetPosLineup()[DUGOUT_POSLINEUP::L_LF]->charaId, 1);
    // Card 1 holds the first batting place, so the second is the first that is free.
    EXPECT_EQ(stored.FirstFreeBattingPlace(), DUGOUT_LINEUP::L_2);

    // A copy, so the exchange can be tried and compared while the stored team stays as it is.
    EventLineup changed = stored;
    changed.Exchange(data.players[0], data.players[2]);
    EXPECT_EQ(changed.GetLineup()[DUGOUT_LINEUP::L_1]->charaId, 3) << "he takes place and slot";
    EXPECT_FALSE(changed.IsSame(stored));
    // The reply already shows card 3 in first place, but updating the list doesn't touch the
    // stored team, which changes separately.
    data.UpdateCharaListData(
        JSONElement(R"({"players":[{"charaId":1},{"charaId":3,"lineup":1,"pos":6}]})"));
    EXPECT_TRUE(EventLineup::Stored().IsSame(stored));
    // Comes after the update, because it puts the new cards where the old ones of the same id
    // stood. The check is for the very card of the list, not for one with an equal id.
    changed.Renew(data.players);
    EXPECT_EQ(changed.GetLineup()[DUGOUT_LINEUP::L_1], data.players[1]);
}

TEST_F(OwnerRulesTest, EnergyComesBackAndTellsWhenThereWasNone) {
    // Ties the date to the time of the frames, so that Frames can let hours pass. The fixture
    // takes this clock away again.
    Date::SetClock([] { return static_cast<int64_t>(Time::RealNow()); });
    UserEventData user;
    int told = 0;
    user.OnEnergyRefreshed = [&told] { ++told; };
    user.Deserialize(JSONElement(R"({"energy":0,"energyRefreshSeconds":100})"));
    OfficeData office;
    office.Deserialize(JSONElement(R"({"userStatus":{"act":1,"maxAct":60}})"));
    // One second short of the 100: nothing has come back and nobody has been told. The next frame
    // brings the first point and the one call.
    Frames(99, 1);
    EXPECT_EQ(user.GetEnergyCount(), 0);
    EXPECT_EQ(user.GetNextEnergyRedreshSeconds(), 1);
    EXPECT_EQ(told, 0);
    Frames(1, 1);
    EXPECT_EQ(user.GetEnergyCount(), 1);
    EXPECT_EQ(told, 1);
    // 1900 seconds have passed by now. The energy gains its second point 1800 seconds after the
    // first, while the stamina fits one point per 120 seconds: 15 whole ones on top of the 1 it
    // had.
    Frames(1800, 1);
    EXPECT_EQ(user.GetEnergyCount(), 2);
    EXPECT_EQ(office.GetEnergyStock().stamina, 16);
    // Six more half hours would make 8, but 7 is full, and then there is no next point to wait
    // for.
    Frames(6, 1800);
    EXPECT_EQ(user.GetEnergyCount(), 7);
    EXPECT_EQ(user.GetNextEnergyRedreshSeconds(), 0);
}

TEST_F(OwnerRulesTest, TheOwnerReadsHowTheSeasonHasTurned) {
    // The own team stands second in this table and first in the next one. In the third there is no
    // table to find it in.
    const char* second =
        R"({"userEventData":{"teamId":3},"teamScores":[{"teamId":1},{"teamId":3}]})";
    const char* first =
        R"({"userEventData":{"teamId":1},"teamScores":[{"teamId":1},{"teamId":3}]})";
    const char* nowhere = R"({"userEventData":{"teamId":9}})";
    const char* season = R"({"userEventData":{"seasonStatus":1}})";
    const char* opening =
        R"({"userEventData":{"seasonStatus":1,"currentCalender":{"year":2,"month":4,"week":1,"dayIndex":1}},
        "weeklySchedule":[{"actionStatus":0},{"actionStatus":1}]})";
    // The end of a season brings the same title twice, and the 2 says that something else follows
    // than after a mere result.
    const std::string end = "オフシーズン開始 オフシーズン開始 2";
    EXPECT_EQ(Titles(second, {1}), "ペナントレース結果 0");
    EXPECT_EQ(Titles(first, {1, 3}), "ペナントレース結果 クライマックスファースト 0");
    // Without a place in the table there are no further rounds for him, so the same flag leads
    // straight to the end of the season.
    EXPECT_EQ(Titles(nowhere, {1}), "ペナントレース結果 " + end);
    // Flags 3 and 4 have news of their own, as the lines around show, but with 7 as the last flag
    // theirs is skipped.
    EXPECT_EQ(Titles(second, {3, 4, 7}), "ペナントレース結果 " + end) << "the last one counts";
    EXPECT_EQ(Titles(second, {4}), "日本シリーズ 0");
    EXPECT_EQ(Titles(second, {}), "0");
    EXPECT_EQ(Titles(season, {2, 9}), "オフシーズン終了 選手不足 *補強完了 ご注意 ご注意 1");
    EXPECT_EQ(Titles(season, {2}), "オフシーズン終了 1");
    EXPECT_EQ(Titles(opening, {}), "新シーズン開幕 1");
    // The date told last is that of the opening itself, year 2, month 4, week 1, day 1, so its
    // news isn't repeated.
    EXPECT_EQ(Titles(opening, {}, {2, 4, 1, 1}), "1") << "he has read it today";
    EXPECT_EQ(Titles(season, {}), "1");
}

TEST_F(OwnerRulesTest, TheTableKnowsRatesAndGamesBehind) {
    using Item = LeagueRankingListItem;
    // 5 wins in 8 games are .625. A rate of one is cut to keep the width of four signs, and a team
    // without games gets .000. The games behind are half the sum of both differences: (3 + 1) / 2
    // = 2.0.
    const TeamScoreData first{.win = 8, .loss = 2}, other{.win = 5, .loss = 3}, none;
    EXPECT_EQ(Item::CalcWinRateToString(other), ".625");
    EXPECT_EQ(Item::CalcWinRateToString({.win = 3}), "1.00");
    EXPECT_EQ(Item::CalcWinRateToString(none), ".000");
    EXPECT_EQ(Item::CalcGameCountDiff(first, other), "2.0");
}

TEST_F(OwnerRulesTest, EnergyIsPaidAsTheServerNumbersIt) {
    // Puts what is sent into one text: the means, the item and the count.
    const auto pay = [](EnergyWay way, bool isAll, int count) {
        const auto payment = EnergyRecoverDialog::PaymentOf(way, isAll, count);
        return fmt::format("{} {} {}", int(payment.means), payment.itemId, payment.useCount);
    };
    // Balls and cans carry their count. Stamina and cost send 0 whatever count was given, and
    // stamina uses different means for one point and for all.
    EXPECT_EQ(pay(EnergyWay::BRIXA_BALL, true, 3), "2 0 3");
    EXPECT_EQ(pay(EnergyWay::STAMINA, false, 1), "4 0 0");
    EXPECT_EQ(pay(EnergyWay::STAMINA, true, 2), "3 0 0");
    EXPECT_EQ(pay(EnergyWay::COST, false, 1), "6 0 0");
    // Both cans are paid by the same means, so the item id is what tells them apart.
    EXPECT_EQ(pay(EnergyWay::LIGHT_CAN, true, 2), "1 3 2");
    EXPECT_EQ(pay(EnergyWay::CAN, true, 1), "1 1 1");
}
