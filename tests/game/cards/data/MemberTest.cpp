/*
 * Checks how a card is read from its JSON and what is then worked out from it. Member fills its
 * Params from the object; PlayerInfo and the functions of MemberParam turn those values into
 * texts, sums and permissions. The first tests compare a whole card and several damaged ones, the
 * later ones cover forgetting abilities, swapping places, code tables and costs. Params can be
 * changed after reading, and several tests do that to reach a state without writing a new object.
 */
#include "game/cards/data/Member.h"

#include "engine/data/Date.h"
#include "game/cards/data/DugoutFilter.h"
#include "game/cards/data/PlayerInfo.h"
#include "tests/TestWorld.h"

using namespace game;

namespace {

class MemberTest : public WorldTest {};

// One number stands for each member, mostly a different one, so that mixed-up fields are noticed.
// Some things are odd on purpose: position 7 comes before 6, grade has no param2, and the first
// servant has an empty id.
constexpr const char* Card = R"({
    "id":5305,"charaId":"305","lv":40,"exp":7,"p1":100,"p2":200,"p3":300,"pos":7,"lineup":5,
    "abLv":2,"ngTradePresent":1,"isServant":false,"recoverAt":"9999/01/01 00:00:00",
    "chara":{"role":1,"rarity":291,"rarityRank":17,"positions":{"7":3,"6":1},"lineups":{"5":2},
        "name":"翔","season":2502,"mainPos":7,"maxLv":60,"maxP1":1,"maxP2":2,"maxP3":3,"pv":4,
        "team":6,"cost":4,"price":500,"ab":2203,"abn":"強打","stop":0,"RA":true},
    "subAb":{"ab1":5,"ab2":7,"ab3":9,"ab4":3,"abn1":"a","abn2":"b","abn3":"c","abn4":"d"},
    "limitBreak":{"lv":1,"exp":2,"p1":3,"p2":4,"p3":5},
    "grade":{"lv":2,"param1":6,"param3":8},
    "servants":[{"type":2,"ucId":""},{"ucId":"1","cId":"2","season":2401,"team":3,"addP1":5,"addP2":6,
        "addP3":7,"cost":8,"abId":9,"mainPos":1,"lv":10}]})";

/// A player who stands at that position and can play some.
std::shared_ptr<Member> Player(int pos, std::vector<std::string> positions, std::string name = "") {
    // Starts from an empty object and sets only what the rules for swapping need. Each position is
    // a string with its code and, after the comma, its grade.
    auto member = std::make_shared<Member>(JSONElement("{}"));
    member->Params.Pos = pos;
    member->Params.Positions = std::move(positions);
    member->Params.Name = std::move(name);
    return member;
}

}  // namespace

TEST_F(MemberTest, CardComesWholeFromItsObject) {
    const auto member = std::make_shared<Member>(JSONElement(Card));
    const Member::Parameter& card = member->Params;
    // Joining the texts compares four members at once. The id is a number in the JSON and the
    // charaId a string, and both end up as strings.
    EXPECT_EQ(card.UCID + card.CID + card.Name + card.Abn, "5305305翔強打");
    EXPECT_EQ((std::vector{card.Lv, card.Exp, card.Pos, card.Lineup, card.MainPos, card.MaxLv}),
              (std::vector{40, 7, 7, 5, 7, 60}));
    EXPECT_EQ(card.Positions, (std::vector<std::string>{"7,3", "6,1"})) << "in the reply's order";
    EXPECT_TRUE(card.RAMember && card.NgTradePresent && card.AvailableLimitBreak);
    EXPECT_TRUE(card.IsServant) << "being there counts, whatever the value";
    EXPECT_FALSE(card.IsAssistant || card.IsFlashCard);
    EXPECT_EQ(card.Type, MemberParam::PLAYER);
    EXPECT_EQ(card.LimitBreakAddPoints, (std::array{3, 4, 5}));
    // The missing param2 becomes 0 and keeps its place, so param3 stays the third.
    EXPECT_EQ(card.GradeStatus, (std::array{6, 0, 8}));
    // A servant without an id still counts for its slot type.
    EXPECT_EQ(card.Servants[0].Params.SlotType, ServantType::ALL);
    // The card's own 100 + 200 + 300 and the servant's 5 + 6 + 7. The points of limit break and
    // grade aren't part of it.
    EXPECT_EQ(card.TotalStatus(), 600 + 18);
    // There are bonuses for three parameters; another number gives 0.
    EXPECT_EQ(card.ServantBonus(4), 0);
    // The date in the year 9999 doesn't count as a time to wait for.
    EXPECT_EQ(card.GetRemainingTime(), 0);
    EXPECT_EQ(CardIdentity(*member).Path("thumb", ".jpg"), "img/thumb/2502/06/305.jpg?p=4");

    const PlayerInfo info(member);
    EXPECT_EQ(info.Skill(), "【打】強打 + 2");
    EXPECT_EQ(info.Season(), "2025Season.2");
    // 100 of the card and 5 of its servant.
    EXPECT_EQ(info.Parameter1(), 105);
    EXPECT_EQ(info.GradeStatus(2), 8);
    EXPECT_TRUE(info.DevelopmentPlayer());
    member->Params.SetLv(60);
    EXPECT_TRUE(info.LevelMax()) << "screens count the card up under it";
    member->Params.Season = 1499;
    EXPECT_EQ(info.Name(), "翔(進)");
    // The 8 points are still stored, but at grade level 0 they aren't told.
    member->Params.GradeLevel = 0;
    EXPECT_EQ(info.GradeStatus(2), 0);
}

TEST_F(MemberTest, DamagedCardsAreReadAsFarAsTheyGo) {
    const Member coach(JSONElement(
        R"({"chara":{"rarity":26,"positions":{"1":3},"lineups":[]},"limitBreak":{"lv":1,"p1":2,
            "p2":3,"p3":4},"subAb":{"ab1":5,"ab2":6,"ab4":7,"abn1":"a"}})"));
    // The rarity alone makes this a coach. Its positions are then left out, although the object
    // has some.
    EXPECT_EQ(coach.Params.Type, MemberParam::COACH);
    EXPECT_TRUE(coach.Params.Positions.empty()) << "coaches don't play";
    // ab3 is missing, so the 7 of ab4 isn't taken over either.
    EXPECT_EQ(coach.Params.SubabilityId, (std::array{5, 6, 0, 0})) << "up to the first gap";
    // The first name is in the object, but the second isn't, and the first then stays empty too.
    EXPECT_EQ(coach.Params.Subability[0], "");
    const std::string errors = TakeErrors();
    // A missing plain member is reported by its name and reading goes on.
    EXPECT_NE(errors.find("json data failed:name\n"), errors.npos);
    EXPECT_NE(errors.find("json data failed:exp\n"), errors.npos);

    // These can't be read at all: a grade without its level, a date that is none, and a servant
    // with nothing but an id.
    for (const char* card : {R"({"grade":{"param1":1}})", R"({"recoverAt":"soon"})",
                             R"({"servants":[{"ucId":"1"}]})"}) {
        EXPECT_ANY_THROW(Member(JSONElement(card))) << card;
    }
}

TEST_F(MemberTest, ForgettingMovesTheLaterSubAbilitiesUp) {
    Member member{JSONElement("{}")};
    member.Params.SubabilityId = {7, 7, 9, 3};
    member.Params.Subability = {"a", "b", "c", "d"};
    // None of the ids is 4, so nothing changes.
    member.Params.RemoveSubAbility(4);
    // The id 7 is there twice and only the first goes. Names move up together with their ids, and
    // the free place at the end becomes 0 and an empty name.
    member.Params.RemoveSubAbility(7);
    EXPECT_EQ(member.Params.SubabilityId, (std::array{7, 9, 3, 0}));
    EXPECT_EQ(member.Params.Subability, (std::array<std::string, 4>{"b", "c", "d", ""}));
}

TEST_F(MemberTest, OnlyFittingCardsSwapPlaces) {
    const auto closer = Player(13, {"13,3"}, "抑");
    const auto starter = Player(11, {"11,3"}, "先");
    const auto catcher = Player(4, {"4,3", "1,2"}, "捕");
    const auto bench = Player(0, {"8,2"}, "控");
    const auto mascot = Player(0, {"14,3"}, "熊");
    const auto game = Player(14, {"14,3"});
    const auto tired = Player(11, {"11,3"});
    // Ten minutes from now, so this pitcher is still recovering during the test.
    tired->Params.RecoverAt = Date::Now() + 600;
    // Pitchers may trade pitching places they don't list, and a fielder may take another fielding
    // place: the one on the bench lists only 8 and may go to 4. The message names the player who
    // can't move, whichever side he is on. Two from the bench, or a null, are refused without a
    // message.
    const struct {
        const Member *one, *other;
        const char* message;  // null: they may
    } cases[] = {
        {closer.get(), starter.get(), nullptr},
        {bench.get(), catcher.get(), nullptr},
        {mascot.get(), game.get(), nullptr},
        {bench.get(), closer.get(), "控は、抑えには移動できません"},
        {catcher.get(), mascot.get(), "熊は、キャッチャーには移動できません"},
        {closer.get(), tired.get(), "調整中の投手のためポジション変更できません"},
        {bench.get(), mascot.get(), ""},
        {nullptr, closer.get(), ""},
    };
    for (const auto& c : cases) {
        const auto answer = MemberParam::AvailableChangePosition(c.one, c.other);
        EXPECT_EQ(answer.CanChange, c.message == nullptr) << answer.ReasonMessage;
        EXPECT_EQ(answer.ReasonMessage, c.message ? c.message : "");
    }
    // A recovery time in the past no longer blocks the swap, but a fielder still can't take a
    // pitcher's place.
    tired->Params.RecoverAt = Date::Now() - 1;
    EXPECT_TRUE(DugoutFilter::AvailableChange(*closer, *tired)) << "fit again";
    EXPECT_FALSE(DugoutFilter::AvailableChange(*bench, *tired));
}

TEST_F(MemberTest, CodesHaveTheirNamesAndKinds) {
    EXPECT_TRUE(MemberParam::Fielder(18) && MemberParam::Fielder(24) && MemberParam::Pitcher(20));
    EXPECT_FALSE(MemberParam::Fielder(12) || MemberParam::Fielder(0) || MemberParam::Pitcher(18));
    // The four names are joined to be compared in one go.
    EXPECT_EQ(
        MemberParam::GetPositionLongString(10, 11) + MemberParam::GetPositionLongString(10, 5) +
            MemberParam::GetPositionLongString(17, 0) + MemberParam::GetPositionShortString(10),
        "代走控え守備固め(外野)");
    EXPECT_EQ(MemberParam::AbilityCategoryName(2105) + MemberParam::AbilityCategoryName(0) +
                  MemberParam::AbilityCategoryName(1001) + MemberParam::AbilityCategoryName(7),
              "【走】なし");
    EXPECT_EQ(MemberParam::GetLinupNameString(21) + MemberParam::GetLinupNameString(23),
              "先発5中継4");
    EXPECT_EQ(MemberParam::GetAlignLineup(20), 15);
    EXPECT_EQ(MemberParam::GetAlignLineup(23), 99);
    EXPECT_EQ(MemberParam::GetPositionPattern(13), MemberParam::RefinePattern::POSITION_P3);
    EXPECT_EQ(MemberParam::GetTeamPattern(12), MemberParam::RefinePattern::TEAM_HAWKS);

    // For a button the code is the number at the end of its node's name. The same 10 means a team
    // in one list and a way of sorting in another, and has no meaning among the positions.
    const Ref<Node> button = &World::Create("select10");
    EXPECT_EQ(MemberParam::GetTeamPattern(button), MemberParam::RefinePattern::TEAM_DRAGONS);
    EXPECT_EQ(MemberParam::GetSortPattern(button), MemberParam::SortPattern::PITCHER_P2);
    EXPECT_EQ(MemberParam::GetPositionPattern(button), MemberParam::RefinePattern::NONE);
}

TEST_F(MemberTest, GrowthCostsByLevelAndKind) {
    const struct {
        int level, materials, cost;
    } costs[] = {{10, 5, 2740}, {1, 1, 100},   {1, 2, 130},     {1, 3, 170},
                 {1, 10, 600},  {50, 2, 6500}, {50, 10, 30000}, {50, 0, 0}};
    // In these cases the cost grows in step with the level: 2 materials cost 130 at level 1 and 50
    // times that, 6500, at level 50. No materials cost nothing.
    for (const auto& c : costs) {
        EXPECT_EQ(MemberParam::calcCompoCost(c.level, c.materials), c.cost) << c.level;
    }
    EXPECT_EQ(MemberParam::calcEvolutionCost(MemberParam::RARITY_SS), 100000);
    EXPECT_EQ(MemberParam::RarityToRarityRankForRA(382), 19);
    // A rarity without a rank of this kind gives -1.
    EXPECT_EQ(MemberParam::RarityToRarityRankForRA(62), -1);
    // The highest grade depends on the season as well as the rank: rank 17 gains a level from 2501
    // to 2502.
    EXPECT_EQ(MemberParam::RarityRankToMaxGradeLevel(17, 2501), 8);
    EXPECT_EQ(MemberParam::RarityRankToMaxGradeLevel(17, 2502), 9);
    EXPECT_EQ(MemberParam::RarityRankToMaxGradeLevel(12, 2502), 5);
}
