/*
 * Feeds JSON replies to the static store behind DugoutData and checks the records, slots, sums and
 * bonuses that come out. A top reply builds topData with its memberData; further replies change
 * parts of it, and the tests read the roster back by id, slot or bench place. Farm rooms, trade
 * storage and ability lists sit beside topData in the same store. Because the store is static, a
 * reply must be loaded before topData is touched, and the fixture empties the store afterwards.
 * The bonus sums take card lists as arguments, so their test builds cards by hand.
 */
#include "game/dugout/data/DugoutData.h"

#include "game/dugout/data/DugoutCalls.h"
#include "game/dugout/data/DugoutCapacityUtil.h"
#include "game/dugout/data/GradeUpData.h"
#include "game/dugout/data/StrengthenCheckData.h"
#include "game/dugout/data/SubAbility.h"
#include "tests/TestWorld.h"

using namespace game;
using namespace game::Dugout;

namespace {

class DugoutDataTest : public WorldTest {
protected:
    // The store outlives the fixture, so the destructor clears it. bSOC is put back by hand
    // because ReleaseDataAll leaves it as it is; left true, it would change the strength sums of a
    // later test.
    ~DugoutDataTest() override {
        DugoutData::ReleaseDataAll();
        DugoutData::bSOC = false;
    }

    static TopData& Top() { return *DugoutData::topData; }
    static MemberData& Members() { return Top().memberData; }
};

/// The entries stand in an order of their own, with blanks and a tab.
constexpr const char* Reply = R"({ "nowSeasonYear": 2500, "ver": "7", "teamAbCnt": 2,
    "lsEvents": [ {"notify": false, "id": "totalCapa", "data": 5000000000},
        {"notify": true, "data": [
            {"id":"1","lineup":4,"pos":7,"cost":10,"chara":{"name":"a","mainPos":7}},
            {"id":"2","lineup":12,"pos":11,"cost":20,"chara":{"mainPos":11}},
            {"id":"3","lineup":0,"cost":30},
            {"id":"4","lineup":99,"pos":77,"cost":1}], "id": "UserChara"},
        {"id": "My", "data": {"name":"監\t督","team":9,"maxAtk":40,"money":125000,
            "leaderUserCharaId":"2"}, "notify": true},
        {"id": "DugoutNotification", "data": {"title":"t","popupType":3}}, {"data": 1}, null ],
    "incentiveBonus": [{"seasonId":6,"bonusCount":2}],
    "teamBonus": [{"key":"k","maxRate":10,"maxCount":3,"rates":[{"rarityRank":10,"bonus":2}]}]})";

Chara Card(std::string id, int rank = 0) {
    auto card = std::make_shared<CharaData>();
    card->id = std::move(id);
    card->rarityRank = rank;
    return card;
}

/// Cards of these ranks with a flag set.
CharaList Team(std::initializer_list<int> ranks, bool CharaData::*flag) {
    CharaList cards;
    for (const int rank : ranks) {
        // The size is read before the card goes in, so the ids run "0", "1", "2" and stay
        // distinct.
        cards.push_back(Card(std::to_string(cards.size()), rank));
        (*cards.back()).*flag = true;
    }
    return cards;
}

}  // namespace

// Card 50 is in room 11 and not in the roster, so a reply that names it has to update the farm's
// record. Card 60 is known nowhere and joins the roster. FindCard finds farm cards too;
// GetCharaData looks in the roster alone.
TEST_F(DugoutDataTest, AFarmCardThatAReplyNamesStaysInTheFarm) {
    DugoutData::DeserializeTopData(std::string(Reply));
    DugoutData::DeserializeFarmMember({.id = 11}, JSONElement(R"({"list":[{"id":"50","lv":3}]})"));
    DugoutData::OverrideMemberData(
        JSONElement(R"({"userCharas":[{"id":"50","lv":4},{"id":"2","lv":5},{"id":"60"}]})"));
    Members().UpdateMembers();
    EXPECT_FALSE(Members().GetCharaData("50")) << "else it could be sold, and lined up";
    EXPECT_EQ(DugoutData::FindCard("50")->lv, 4);
    EXPECT_EQ(DugoutData::FindCard("2")->lv, 5);
    EXPECT_TRUE(Members().GetCharaData("60")) << "a new card";
}

TEST_F(DugoutDataTest, TopReplyFillsPlayerAndRosterInAnyOrder) {
    ASSERT_TRUE(DugoutData::DeserializeTopData(std::string(Reply)));
    EXPECT_EQ(Top().totalCapa, 5000000000);
    EXPECT_EQ(Top().myData.name, "監\t督");
    EXPECT_EQ(Top().cannotSellRASeason, 1600);
    EXPECT_EQ(Top().listNotify.at(0).popupType, 3);
    EXPECT_EQ(Top().teamBonusList.at(0).rates.at(0).bonus, 2);
    EXPECT_EQ(Top().incentiveBonus->bonusCount, 2);
    EXPECT_EQ(Members().lstMember.size(), 4u);
    // The sum is 10 + 20 + 1. Card 3 has lineup 0 and sits on the bench, so its 30 doesn't count.
    // Card 4 has lineup 99, which is no bench place, so its 1 counts although no slot holds it.
    EXPECT_EQ(Members().m_TotalCost, 31);
    // The leader's id and the cards come in separate events, so they have to be joined once both
    // are read.
    EXPECT_EQ(Members().Leader, Members().GetCharaData("2"));
    EXPECT_EQ(Members().LineupOrder[DUGOUT_LINEUP::L_4]->id, "1");
    EXPECT_EQ(Members().PositionOrder[DUGOUT_POSLINEUP::L_CF]->id, "1");
    EXPECT_EQ(Members().PositionOrder[DUGOUT_POSLINEUP::L_P1_1]->id, "2");
    EXPECT_EQ(Members().Bench.size(), 1u);
    EXPECT_EQ(Members().LineupOrder.Cards().size(), 2u) << "slot 99 doesn't exist";

    // Text that isn't JSON is refused before the store changes, so the four cards are still there.
    EXPECT_FALSE(DugoutData::DeserializeTopData(std::string("<html>")));
    EXPECT_EQ(Members().lstMember.size(), 4u);
    DugoutData::bSOC = true;
    DugoutData::ReleaseDataAll();
    EXPECT_TRUE(DugoutData::bSOC) << "modes stay";
    ASSERT_TRUE(DugoutData::DeserializeTopData(std::string("{}")));
    EXPECT_TRUE(Members().lstMember.empty());
    EXPECT_FALSE(Members().GetCharaData("2"));
}

TEST_F(DugoutDataTest, CardThatLeavesEmptiesItsSlot) {
    DugoutData::DeserializeTopData(std::string(Reply));
    DugoutData::RemoveMemberChara({Card("1"), Card("3"), Card("unknown")});
    EXPECT_FALSE(Members().LineupOrder[DUGOUT_LINEUP::L_4]);
    EXPECT_FALSE(Members().PositionOrder[DUGOUT_POSLINEUP::L_CF]);
    EXPECT_EQ(Members().LineupOrder[DUGOUT_LINEUP::L_P1_1]->id, "2");
    EXPECT_TRUE(Members().Bench.empty());
    // 31 - 10 = 21: card 3 was on the bench and had no part in the sum.
    EXPECT_EQ(Members().m_TotalCost, 21);
    // Card 4 stood fourth and now stands second, so a lookup by id has to follow the shift.
    EXPECT_EQ(Members().GetCharaData("4")->id, "4") << "found at its new place";
    DugoutData::AddMemberChara({Card("9")});
    EXPECT_EQ(Members().Bench.at(0)->id, "9");
}

TEST_F(DugoutDataTest, NewVersionsOfCardsTakeTheOldPlaces) {
    DugoutData::DeserializeTopData(std::string(Reply));
    const Chara old = Members().GetCharaData("2");
    DugoutData::OverrideMemberData(JSONElement(
        R"({"effectParam":{"addExpEffectParam":{"afterBase":{"id":"2","lineup":12,"cost":5,"lv":9}}},
            "userCharas":[{"id":"3","lv":8},{"id":"7","lv":1}],"totalCapa":77,
            "My":{"money":1}})"));
    EXPECT_EQ(Members().LineupOrder[DUGOUT_LINEUP::L_P1_1]->lv, 9);
    // The new record names no pos, so it takes over the position that the old one held.
    EXPECT_EQ(Members().PositionOrder[DUGOUT_POSLINEUP::L_P1_1]->lv, 9);
    EXPECT_EQ(Members().Leader->lv, 9);
    EXPECT_EQ(old->lv, 0) << "who still shows the old record keeps it";
    EXPECT_EQ(Members().Bench.at(0)->lv, 8);
    // Card 2 now costs 5 instead of 20: 31 - 20 + 5 = 16.
    EXPECT_EQ(Members().m_TotalCost, 16);
    EXPECT_EQ(Top().totalCapa, 77);
    EXPECT_EQ(Top().myData.money, 1);
    EXPECT_EQ(Top().myData.team, 9) << "what a reply leaves out stays";
    // Card 7 is new and waits outside lstMember until UpdateMembers takes it in.
    EXPECT_EQ(Members().lstMember.size(), 4u);
    Members().UpdateMembers();
    EXPECT_EQ(Members().lstMember.back()->id, "7");
}

TEST_F(DugoutDataTest, IncentiveFollowsThePreviewOnlyIntoAnotherSeason) {
    DugoutData::DeserializeTopData(std::string(Reply));
    const auto preview = [](const char* reply) {
        Top().DeserializeChangeAfterAnnivIncentiveData(JSONElement(reply).getElement("b"));
    };
    preview(R"({"b":[{"seasonId":6,"bonusCount":5}]})");
    // Season 6 is the one in force, so the preview goes to changeAfterIncentiveBonus alone and the
    // current bonus stays at 2.
    EXPECT_EQ(Top().incentiveBonus->bonusCount, 2);
    EXPECT_EQ(Top().changeAfterIncentiveBonus->bonusCount, 5);
    preview(R"({"b":[{"seasonId":7,"bonusCount":1}]})");
    // Season 7 differs from 6, so both pointers now share one record. The empty list below sets
    // both to null.
    EXPECT_EQ(Top().incentiveBonus, Top().changeAfterIncentiveBonus);
    preview(R"({"b":[]})");
    EXPECT_FALSE(Top().incentiveBonus || Top().changeAfterIncentiveBonus);
}

TEST_F(DugoutDataTest, OtherRepliesFillTheirParts) {
    DugoutData::DeserializeFarmList(JSONElement(R"({"rooms":[{"id":11,"numberOfUserChara":50}]})"));
    const FarmData farm = DugoutData::lstFarm.at(0);
    EXPECT_TRUE(farm.IsMax());
    EXPECT_EQ(farm.GetNumberPerCapacity(), "50/50");
    DugoutData::DeserializeFarmMember(farm, JSONElement(R"({"list":[{"id":"1"},{"id":"2"}]})"));
    DugoutData::RemoveFarmMemberChara({Card("1")}, 11);
    EXPECT_EQ(DugoutData::dicFarmMember.at(11).at(0)->id, "2");
    DugoutData::DeserializeTradeStorageUserCharas(
        JSONElement(R"({"list":[{"id":"3"}],"status":{"maxChara":20}})"));
    EXPECT_EQ(DugoutData::lstTradeMember.size(), 1u);
    EXPECT_EQ(DugoutData::tradeStatus.maxChara, 20);

    DugoutData::DeserializeUpDownTeamAbi(
        JSONElement(R"({"upAbilities":[{"id":1,"minProbability":70}]})"));
    EXPECT_EQ(DugoutData::upAbilities.at(0).GetStarCount(), 3);
    // A reply without the lists empties them, so abilities of an earlier preview don't linger.
    DugoutData::DeserializeUpDownTeamAbi(JSONElement("{}"));
    EXPECT_TRUE(DugoutData::upAbilities.empty());
    OrderChangeData change;
    change.Deserialize(JSONElement(R"({"totalCapa":9,"downAbilities":[{"name":"x"}]})"));
    EXPECT_EQ(change.downAbilities.at(0).name, "x");
}

TEST_F(DugoutDataTest, TeamBonusesCountTheBestCards) {
    const auto samurai = [](std::initializer_list<int> ranks) {
        return DugoutCapacityUtil::GetTotalSamuraiBonus(Team(ranks, &CharaData::hasSamuraiBonus));
    };
    // Eight cards count and rank 12 is worth 3, so the ninth adds nothing: 8 × 3 = 24.
    EXPECT_EQ(samurai({12, 12, 12, 12, 12, 12, 12, 12, 12}), 24);
    // The first eight cards fill the places with one 11 and seven 10s. The 12 then pushes out the
    // 11, which comes first, and 3 + 7 × 1 = 10 remain. The order of the list therefore matters.
    EXPECT_EQ(samurai({11, 10, 10, 10, 10, 10, 10, 10, 12}), 3 + 7)
        << "a better card takes the place of the first smaller one, not of the smallest";
    EXPECT_EQ(samurai({9, 13, 0}), 0);
    const auto timeSlip = [](std::initializer_list<int> ranks) {
        return DugoutCapacityUtil::GetTotalTimeSlipBonus(Team(ranks, &CharaData::hasTimeSlipBonus));
    };
    EXPECT_EQ(timeSlip({12, 12, 12, 12, 12}), 20);
    // Four cards count here. The 12 replaces one of the 11s: 5 + 3 × 2 = 11.
    EXPECT_EQ(timeSlip({11, 11, 11, 11, 12}), 11);
    EXPECT_EQ(DugoutCapacityUtil::GetCrownBonus(
                  Team({12, 12, 12, 12, 12, 12, 12}, &CharaData::hasCrownBonus)),
              18);
    EXPECT_EQ(DugoutCapacityUtil::GetMaxMemorialBonus(Team({9, 10, 9}, &CharaData::is2015Memorial)),
              10);

    CharaList group = Team({1, 2, 3, 4, 1}, &CharaData::ob);
    for (const Chara& card : group) card->teamBonusList = {"other", "k"};
    group.back()->teamBonusList = {};
    DugoutTeamBonusData bonus{.key = "k", .maxRate = 10, .maxCount = 3};
    bonus.rates = {{1, 2}, {2, 3}, {3, 4}, {4, 5}};
    EXPECT_EQ(DugoutCapacityUtil::CalcAllTeamBonus(group, {bonus}), 10) << "5 + 4 + 3, capped";
    bonus.maxRate = 20;
    // maxRate limits one bonus at a time: both give 12, below 20, and their sum may pass it.
    EXPECT_EQ(DugoutCapacityUtil::CalcAllTeamBonus(group, {bonus, bonus}), 24);
}

TEST_F(DugoutDataTest, TeamStrengthAddsCardsAndWhatIsLeftOfTheCost) {
    DugoutData::DeserializeTopData(std::string(R"({"lsEvents":[
        {"id":"My","data":{"team":9,"maxAtk":100}},
        {"id":"UserChara","data":[
            {"id":"1","lineup":4,"pos":3,"p1":1000,"p2":1000,"p3":1000,"cost":60,
             "chara":{"mainPos":3,"isCaptaincy":true,"team":1}},
            {"id":"2","lineup":12,"pos":11,"p1":1000,"cost":44,"chara":{"mainPos":11,"team":9,
             "servantsBonusBuff":5}}]}]})"));
    const MemberData& members = Members();
    const auto total = [&](const PositionMap& positions) {
        return DugoutCapacityUtil::CalcTotalCapa(members.LineupOrder, positions, {});
    };
    // Card 1 has 3 × 1000, raised by 1% to 3030; card 2 has 1000 plus its servantsBonusBuff of 5.
    // Together they cost 60 + 44 = 104 against a maxAtk of 100, and the 4 points above it take off
    // 8.
    EXPECT_EQ(total(members.PositionOrder), 3030 + 1005 - 8)
        << "a captain of another club gives batters 1%";
    PositionMap withoutBatter = members.PositionOrder;
    withoutBatter.Set(DUGOUT_POSLINEUP::L_3B, nullptr);
    EXPECT_EQ(total(withoutBatter), 1005 - 8) << "it costs all the same";

    DugoutData::bSOC = true;
    const auto before = DugoutCalls::GetCupCapa;
    DugoutCalls::GetCupCapa = [](const CharaList& cards) { return int64_t(cards.size()) * 100; };
    // In this mode the cost takes nothing off, and GetCupCapa adds its sum: two cards at 100.
    EXPECT_EQ(total(members.PositionOrder), 3030 + 1005 + 200);
    // The function pointer is shared with later tests. EXPECT_EQ goes on after a failure, so this
    // line is reached either way.
    DugoutCalls::GetCupCapa = before;
}

TEST_F(DugoutDataTest, DevelopmentRepliesFillTheirRecords) {
    const auto grades = GradeUpData::Deserializer(JSONElement(
        R"({"instructionBooks":[{"id":41},{"id":"49","cnt":2},{"id":"50"}],"needExp":{"1":100,"2":300}})"));
    EXPECT_EQ(grades.instructionBooks[0].GetGuidebookRank(), 0);
    // The rank counts up from id 41, so 49 gives 8. Id 50 lies past the range and falls back to 0.
    EXPECT_EQ(grades.instructionBooks[1].GetGuidebookRank(), 8);
    EXPECT_EQ(grades.instructionBooks[2].GetGuidebookRank(), 0);
    EXPECT_EQ(grades.needExp.at(2), 300);

    const auto main = MainAbilityData::Deserializer(JSONElement(
        R"({"subAbilityMagazines":[{"id":22},{"id":35}],"compoAbilityRates":{"15":7},"maxGradeLevel":9})"));
    EXPECT_EQ(main.GetSubabiEXP(0), 0);
    // The rate stored under 15 is found for argument 1; 0 and 2 have none and give 0 instead of
    // failing.
    EXPECT_EQ(main.GetSubabiEXP(1), 7);
    EXPECT_EQ(main.GetSubabiEXP(2), 0);
    EXPECT_EQ(main.maxGradeLevel, 0);

    const auto check = StrengthenCheckData::Deserializer(JSONElement(
        R"({"lv":40,"exp":3,"lbLv":0,"lbExp":120,"confirms":[{"title":"a","text":"b<br/>c"},
            {"srcs":["1","2","3","4","5"]},{"type":2}]})"));
    // With lbExp at 120 the lb pair is used, although lbLv is 0: the results are 0 and 120, not 40
    // and 3.
    EXPECT_EQ(check.AfterLv(), 0);
    EXPECT_EQ(check.AfterExp(), 120);
    EXPECT_EQ(check.checkCompoConfirms[0].Text, "b\nc");
    EXPECT_EQ(check.checkCompoConfirms[0].Type, 1);
    EXPECT_EQ(check.checkCompoConfirms[1].Type, 0);
    EXPECT_EQ(check.checkCompoConfirms[2].Type, 2);

    SubAbilityListData list;
    list.Deserialize(JSONElement(R"({"ver":"3","subAbs":[{"id":31,"star":5}]})"));
    EXPECT_EQ(list.subAbilityList.at(0).star, 5);
    // The extra brackets keep the macro from splitting its arguments at the comma inside the
    // braces.
    EXPECT_EQ((ReinforceListData{.type = 2, .value = 5}.GetAmmountValue()), 45);
    EXPECT_EQ((ReinforceListData{.type = 8, .value = 5}.GetAmmountValue()), 0);
}

TEST_F(DugoutDataTest, SortSettingsBelongToTheSelectedPreset) {
    SortData data;
    data.m_curSelect = 2;
    data.sort1() = SortPattern::TEAM;
    data.positionFilter().clear();
    SortData copy = data.Clone();
    copy.teamFilter() = {3};
    // Clone copies the filters too, so the change to the copy leaves the 12 teams here.
    EXPECT_EQ(data.teamFilter().size(), 12u);
    EXPECT_EQ(SortData::GetSortName(copy.sort1()), "球団");
    copy.m_curSelect = 0;
    // Preset 0 still has its defaults, because the changes above went to preset 2.
    EXPECT_EQ(copy.sort1(), SortPattern::STAMEM);
    EXPECT_EQ(copy.positionFilter().size(), 18u);
}
