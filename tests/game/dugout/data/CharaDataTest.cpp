/*
 * Checks the cards of the dugout from reply to screen: how JSON becomes a card, what strength it
 * has in a slot, what may be done with it, and which sprites show its positions. The shared Card
 * text gives some fields different values in its outer and inner objects, so that a test can tell
 * which one was taken. Some rules also read the static DugoutData, which a test fills through
 * ReadTop or by hand and the fixture clears again.
 */
#include "game/dugout/data/CharaData.h"

#include "engine/data/Date.h"
#include "game/dugout/data/DugoutData.h"
#include "game/dugout/data/UtilDugout.h"
#include "tests/game/HostTest.h"

using namespace game;
using namespace game::Dugout;

namespace {

class CharaDataTest : public HostTest {
protected:
    // DugoutData is static and outlives the fixture, so without this a season limit, a captain or
    // the cup flag would reach the next test.
    ~CharaDataTest() override {
        DugoutData::ReleaseDataAll();
        DugoutData::bSOC = false;
    }

    static void ReadTop(const std::string& reply) {
        DugoutData::DeserializeTopData(JSONElement(reply));
    }
};

constexpr const char* Card = R"({
    "id":"5301","charaId":"301","lv":30,"exp":1,"p1":1000,"p2":800,"p3":600,"pos":8,"lineup":1,
    "abLv":2,"dugout":true,"recoverAt":"9999/01/01 00:00:00","dt":{"date":"2024-04-01 10:00:00"},
    "servants":[{"type":1},{"ucId":"5334","cId":"334","season":2401,"team":3,"addP1":5,"addP2":6,
        "addP3":7,"pv":1,"type":2,"addBonusP1":10,"addBBBonusP1":20}],
    "subAb":{"lv":1,"ab1":31,"abn1":"粘り","ab2":0,"abn2":"空"},"cost":9,
    "limitBreak":{"lv":1,"slot1":2,"p1":3},"grade":{"lv":2,"max":true,"param2":4},
    "prof":{"id":77,"bhand":3,"phand":1,"ptype":[1,3]},"rec":{"season":2023,"avg":0.281},
    "chara":{"id":301,"p1":100,"lineup":9,"name":"大地","season":2502,"maxLv":60,"pv":2,"uniform":"01","mainPos":8,"team":2,
        "cost":12,"ab":2205,"abn":"巧打","rarity":274,"rarityRank":17,"role":1,
        "teamBonusList":["a","b"],"servantsBonusBuff":50,"positions":{"8":3,"6":1,"5":0},
        "lineups":{"1":3,"2":0},"parts":{"back":"x","logo":"y"}}})";

/// "short=positionmark_01 …": the sprites that show, each with the mark below it.
std::string Shown(const UtilDugout::Sprites& sprites, const UtilDugout::Sprites& marks) {
    std::string text;
    // marks is read by the same index and must be at least as long as sprites. Hidden places still
    // add a blank, so they can be counted.
    for (size_t i = 0; i < sprites.size(); ++i) {
        if (sprites[i]->Enabled()) text += sprites[i]->Sprite();
        if (marks[i]->Enabled()) text += "=" + marks[i]->Sprite();
        text += " ";
    }
    return text;
}

/// A batter with p1 1000, p2 800, p3 600.
CharaData Batter(DUGOUT_GRADE position, DUGOUT_GRADE order) {
    CharaData card;
    card.p1 = 1000;
    card.p2 = 800;
    card.p3 = 600;
    card.mainPos = 3;
    card.Positions.Set(DUGOUT_POSITION::P_SS, position);
    card.Lineups.Set(DUGOUT_LINEUP::L_4, order);
    return card;
}

}  // namespace

TEST_F(CharaDataTest, CardComesWholeFromItsObject) {
    const Chara card = CharaData::Create(JSONElement(Card));
    EXPECT_EQ(card->id + card->charaId + card->name + card->getDate,
              "5301301大地2024-04-01 10:00:00");
    EXPECT_EQ((std::vector{card->lv, card->pos, card->lineup, card->mainPos, card->rarityRank}),
              (std::vector{30, 8, 1, 8, 17}));
    EXPECT_EQ(card->cost, 9) << "the owned card's own value wins";
    EXPECT_EQ(card->teamBonusList, (std::vector<std::string>{"a", "b"}));
    EXPECT_EQ(card->prof->id, "77");
    EXPECT_EQ(card->prof->ptype, (std::vector{1, 3}));
    EXPECT_FLOAT_EQ(card->rec->avg, 0.281f);
    EXPECT_EQ(card->limitBreak->GetParam(1), 3);
    EXPECT_TRUE(card->grade->IsMaxLv());
    EXPECT_FALSE(card->serial || card->mascotProf);
    // 1000 plus the support card's addP1 5 and addBonusP1 10; the addBBBonusP1 of 20 and the limit
    // break's 3 stay out.
    EXPECT_EQ(card->Param1(), 1015);
    // p2 and p3 gain 6 and 7 from the support card, and servantsBonusBuff adds its 50 to the total
    // alone.
    EXPECT_EQ(card->ParamTotal(), 1015 + 806 + 607 + 50);
    EXPECT_EQ(card->GetServantParam(2, Dugout::ServantType::PLAYER), 6);
    EXPECT_EQ(card->GetBonusParam(1, "5334"), 10);
    EXPECT_EQ(card->GetServantBBParam(1), 20);
    // Two servants are listed, but the first has no ucId and does not count.
    EXPECT_EQ(card->GetServantsCount(), 1);
    EXPECT_EQ(card->currentSubabilityNum, 1);
    EXPECT_EQ(card->maxSubabilityNum, 4) << "what older cards have";
    EXPECT_EQ(card->SubabilityNames[1], "空");
    EXPECT_EQ(card->Positions.size(), 2u) << "a grade of 0 is none";
    // An order place given as 0 is NONE, while one the reply leaves out, such as L_3, is NORMAL.
    EXPECT_EQ(card->GetProperLineup(DUGOUT_LINEUP::L_2), DUGOUT_GRADE::NONE);
    EXPECT_EQ(card->GetProperLineup(DUGOUT_LINEUP::L_3), DUGOUT_GRADE::NORMAL);
    EXPECT_EQ(card->GetProperPosition(DUGOUT_POSLINEUP::L_RF), DUGOUT_GRADE::STRONG);
    EXPECT_EQ(card->GetProperPosition(DUGOUT_POSLINEUP::L_C), DUGOUT_GRADE::NONE);
    EXPECT_EQ(card->Skill() + card->SkillCategory(), "【打】巧打 + 2【打】+2");
    EXPECT_EQ(card->GetBattingHand() + card->GetPitchingHand(), "両打ち右投げ");
    // The path takes season, team in two digits and charaId, and p is pv: 2502, 02, 301 and 2.
    EXPECT_EQ(card->GetBigThumbnailUrl(), "img/leader/2502/02/301.jpg?p=2");
    EXPECT_EQ(card->GetServantThumbnailUrl(Dugout::ServantType::PLAYER),
              "img/thumb//2401/03/334.jpg?p=1");
    EXPECT_EQ(game::CardParts(*card).logo, "y");
}

TEST_F(CharaDataTest, TopReplyReadsCardsInItsOwnWay) {
    CharaData card;
    card.DeserializeFromTop(JSONElement(Card));
    EXPECT_EQ(card.cost, 12) << "the master card's value wins";
    EXPECT_EQ(card.id + fmt::format(" {}", card.lineup), "5301 1")
        << "but for what is the card's own";
    EXPECT_EQ(card.Positions.size(), 2u) << "a grade of 0 is none";
    // Here the 0 for L_2 is treated as if it had been left out, unlike in Create, which makes it
    // NONE.
    EXPECT_EQ(card.GetProperLineup(DUGOUT_LINEUP::L_2), DUGOUT_GRADE::NORMAL);
    EXPECT_EQ(card.SubabilityNames[0] + card.SubabilityNames[1], "粘り") << "no name without an id";
    EXPECT_EQ(card.Param1(), 1015);
    EXPECT_EQ(card.prof->id, "77");
}

TEST_F(CharaDataTest, ACardThatHasLearntNothingHasRoomHoweverThatIsWritten) {
    // An empty array and an empty object both mean a card that can learn, with the usual 4 places;
    // null and false mean no places.
    for (const auto& [subAb, most] : {std::pair("[]", 4), {"{}", 4}, {"null", 0}, {"false", 0}}) {
        const JSONElement json(fmt::format(R"({{"subAb":{}}})", subAb));
        CharaData fromTop;
        fromTop.DeserializeFromTop(json);
        EXPECT_EQ(fromTop.maxSubabilityNum, most) << subAb;
        EXPECT_EQ(CharaData::Create(json)->maxSubabilityNum, most) << subAb;
    }
}

TEST_F(CharaDataTest, DamagedDatesLeaveTheCardAlive) {
    for (const char* recoverAt : {"\"\"", "\"2024/05\"", "7", "null", "{}"}) {
        const Chara card = CharaData::Create(
            JSONElement(fmt::format(R"({{"id":"1","recoverAt":{},"dt":[]}})", recoverAt)));
        EXPECT_EQ(card->id, "1");
        // A time that cannot be read counts as past, so the card is not held as recovering.
        EXPECT_LT(card->GetRemainingTime(), 0);
    }
    const Chara pitcher = CharaData::Create(
        JSONElement(fmt::format(R"({{"recoverAt":"{}","chara":{{"mainPos":11}}}})",
                                Date::Local(Date::Now() + 3600).Format("yyyy/MM/dd HH:mm:ss"))));
    EXPECT_NEAR(pitcher->GetRemainingTime(), 3600, 2);
    EXPECT_TRUE(pitcher->IsAdjustmentPitcther());
    pitcher->RecoverAt = Member::INVALID_DATETIME;
    EXPECT_FALSE(pitcher->IsAdjustmentPitcther());
}

TEST_F(CharaDataTest, SubAbilitiesAreForgottenInPlace) {
    const Chara card = CharaData::Create(JSONElement(Card));
    // Level 0 wipes both names: the first becomes the notice that nothing is learnt, and the
    // second is emptied though the reply has no abn2.
    card->UpdateSubability(JSONElement(R"({"ucSubAbility":{"lv":0,"maxLv":5,"ab1":0,"abn1":""}})"));
    EXPECT_EQ(card->SubabilityNames[0], "サブアビ未取得");
    EXPECT_EQ(card->SubabilityNames[1], "");
    EXPECT_EQ(card->maxSubabilityNum, 5);
    // The flag has to be set before the update, as it decides which notice the first name gets.
    card->isServantOnly = true;
    card->UpdateSubability(JSONElement("{}"));
    EXPECT_EQ(card->SubabilityNames[0], "サブアビ設定不可");
}

TEST_F(CharaDataTest, StrengthFollowsSlotAndAptitude) {
    using enum DUGOUT_GRADE;
    // The position's grade scales p2, and the order's grade scales p1 and p3. STRONG in position
    // and WEAK in order give 800 * 1.05 = 840, 1000 * 0.95 = 950 and 600 * 0.95 = 570; no grade
    // for the position halves p2 to 400. At L_DH p2 drops out and p1 counts double, 2 * 950 =
    // 1900.
    const struct {
        DUGOUT_GRADE position, order;
        DUGOUT_POSLINEUP slot;
        int64_t capa;
    } cases[] = {
        {STRONG, WEAK, DUGOUT_POSLINEUP::L_SS, 950 + 840 + 570},
        {NONE, NORMAL, DUGOUT_POSLINEUP::L_SS, 1000 + 400 + 600},
        {STRONG, NORMAL, DUGOUT_POSLINEUP::L_C, 1000 + 400 + 600},
        {STRONG, NORMAL, DUGOUT_POSLINEUP::L_DH, 2000 + 0 + 600},
        {STRONG, WEAK, DUGOUT_POSLINEUP::L_DH, 1900 + 0 + 570},
        {STRONG, STRONG, DUGOUT_POSLINEUP::L_NONE, 0},
    };
    for (const auto& c : cases) {
        const CharaData card = Batter(c.position, c.order);
        EXPECT_EQ(card.GetCapa(c.slot, DUGOUT_LINEUP::L_4), c.capa) << ToText(c.slot);
    }
    CharaData card = Batter(WEAK, STRONG);
    // L_PR counts p3 three times, 3 * 600, and L_DI below counts p2, 3 * 800. Neither grade
    // changes them.
    EXPECT_EQ(card.GetCapa(DUGOUT_POSLINEUP::L_PR, DUGOUT_LINEUP::L_PH2), 1800);
    EXPECT_EQ(card.GetCapa(DUGOUT_POSLINEUP::L_DI, DUGOUT_LINEUP::L_DI), 2400);
    // Support cards and buffs come on top of what the team gives.
    card.Servants.push_back({.addP1 = 7, .addBonusP1 = 3});
    card.SoloRuleParam2 = 4;
    const CapaBonus bonus{.SPMaxBonus = 10, .nSamuraiBonus = 3, .captaincyBonus = 2};
    // nSamuraiBonus 3 and captaincyBonus 2 are percents, so 1000 becomes 1050. The support card's
    // 7 + 3 is added after that, the sum is tripled at L_PH, and the buff of 100 and
    // SoloRuleParam2 come last, untripled.
    EXPECT_EQ(card.GetCapa(DUGOUT_POSLINEUP::L_PH, DUGOUT_LINEUP::L_PH1, bonus, 100),
              (1050 + 10) * 3 + 100 + 4);
    card.season = 1503;
    // For season 1503 SPMaxBonus joins in with its 10 percent: 1000 * 1.15 = 1150.
    EXPECT_EQ(card.GetCapa(DUGOUT_POSLINEUP::L_PH, DUGOUT_LINEUP::L_PH1, bonus, 100),
              (1150 + 10) * 3 + 100 + 4);
}

TEST_F(CharaDataTest, WhatMayHappenToACardDependsOnItsTies) {
    ReadTop(R"({"nowSeasonYear":2500,"cannotSellRASeason":1600,
                "lsEvents":[{"id":"My","data":{"leaderUserCharaId":"L"}}]})");
    using Change = void (*)(CharaData&);
    // The dugout flag alone forbids nothing, a place in the lineup everything. A support card of
    // type 4 locks the card, type 3 does not. For RA cards the season limit is inclusive: 1599
    // loses just the trade, 1600 keeps just the farm. Rank 17 is still sold freely, and 18 loses
    // the plain sale and the trade.
    const struct {
        Change change;
        const char* allowed;  // S sell, H in the sale of rare cards, T trade, F farm
    } cases[] = {
        {[](CharaData&) {}, "SHTF"},
        {[](CharaData& c) { c.dugout = true; }, "SHTF"},
        {[](CharaData& c) { c.lineup = 3; }, ""},
        {[](CharaData& c) { c.subdugoutservant = true; }, ""},
        {[](CharaData& c) { c.Servants.push_back({.ucId = "1", .type = 4}); }, ""},
        {[](CharaData& c) { c.Servants.push_back({.ucId = "1", .type = 3}); }, "SHTF"},
        {[](CharaData& c) { c.ngTradePresent = true; }, "SHF"},
        {[](CharaData& c) { c.RA = true, c.season = 1599; }, "SHF"},
        {[](CharaData& c) { c.RA = true, c.season = 1600; }, "F"},
        {[](CharaData& c) { c.rarityRank = 17; }, "SHTF"},
        {[](CharaData& c) { c.rarityRank = 18; }, "HF"},
        {[](CharaData& c) { c.rarityRank = 12, c.isHeadCoach = true; }, "HTF"},
    };
    for (const auto& c : cases) {
        CharaData card;
        c.change(card);
        const std::string allowed = std::string(card.IsSell() ? "S" : "") +
                                    (card.IsSell_HighRarity() ? "H" : "") +
                                    (card.IsTrade() ? "T" : "") + (card.IsGoFarm() ? "F" : "");
        EXPECT_EQ(allowed, c.allowed) << &c - cases;
    }

    CharaData card = Batter(DUGOUT_GRADE::NORMAL, DUGOUT_GRADE::NORMAL);
    card.id = "L";
    card.lineup = 4;
    EXPECT_FALSE(card.CanCaptain()) << "is the captain";
    DugoutData::bSOC = true;
    EXPECT_TRUE(card.CanCaptain()) << "but not of the cup's team";
    DugoutData::ReleaseDataAll();
    // The lineup of 4 would still forbid the sale, so the card is reset first.
    card = {};
    card.rarityRank = 19;
    EXPECT_TRUE(card.IsSell()) << "without the dugout's data nothing counts as too rare";
}

TEST_F(CharaDataTest, SlotsLeadToPositionsAndTheirSprites) {
    const auto position = [](int slot) {
        return int(UtilDugout::ConvertToDugoutPosition(DUGOUT_POSLINEUP(slot)));
    };
    // The index is the slot, 0 to 28. Several slots share a position: 12 to 14, 20 and 21 all lead
    // to 11. Slot 28 leads back to 0.
    const std::vector<int> expected = {0,  1,  2,  3,  4,  5,  6,  7,  8,  9,  10, 10, 11, 11, 11,
                                       12, 12, 13, 14, 15, 11, 11, 12, 12, 16, 17, 18, 18, 0};
    for (int slot = 0; slot <= 28; ++slot) EXPECT_EQ(position(slot), expected[slot]) << slot;

    const auto sprite = [](int pos, int lineup) {
        return UtilDugout::GetPositionSpriteName(pos, lineup);
    };
    // Position 10 has two sprites, hitter for slot 10 and runner for 11, so the position alone
    // does not settle the name.
    EXPECT_EQ(sprite(5, 1) + sprite(10, 10) + sprite(10, 11) + sprite(11, 21) + sprite(14, 18),
              "shorthitterrunnerstartermatch");
    EXPECT_EQ(sprite(0, 12) + sprite(12, 28), "");

    CharaData card = Batter(DUGOUT_GRADE::STRONG, DUGOUT_GRADE::NORMAL);
    card.lineup = 4;
    card.pos = 5;
    EXPECT_EQ(card.GetPosLineup(), DUGOUT_POSLINEUP::L_SS);
    EXPECT_FALSE(UtilDugout::IsViewSetPosition(card));
    card.pos = 4;
    EXPECT_TRUE(UtilDugout::IsViewSetPosition(card)) << "no catcher";
    card.lineup = 0;
    card.pos = 0;
    EXPECT_FALSE(UtilDugout::IsViewSetPosition(card));
}

TEST_F(CharaDataTest, SpritesShowWhatACardCanPlay) {
    UtilDugout::Sprites sprites, marks;
    for (int i = 0; i < 3; ++i) {
        sprites.push_back(&World::Create("Position").Add<toolkit::SpriteView>());
        marks.push_back(&World::Create("Mark").Add<toolkit::SpriteView>());
    }
    const auto shown = [&](const CharaData& card) {
        UtilDugout::SetupPositionsSprite(card, sprites, marks);
        return Shown(sprites, marks);
    };
    CharaData card = Batter(DUGOUT_GRADE::WEAK, DUGOUT_GRADE::STRONG);
    card.Positions.Set(DUGOUT_POSITION::P_3B, DUGOUT_GRADE::STRONG);
    // Positions are shown in their own order, not in that of the Set calls: third comes before
    // short. The last blank is the unused third place.
    EXPECT_EQ(shown(card), "third=positionmark_01 short=positionmark_03  ");
    card.Positions.Set(DUGOUT_POSITION::P_LF, DUGOUT_GRADE::NORMAL);
    card.Positions.Set(DUGOUT_POSITION::P_CF, DUGOUT_GRADE::NORMAL);
    EXPECT_EQ(shown(card), "third=positionmark_01 short=positionmark_03 left=positionmark_02 ")
        << "there is no place for the fourth";

    const auto order = [&](const CharaData& of) {
        UtilDugout::SetupBatterOrderSprite(of, sprites, nullptr);
        std::string text;
        // A dash is a hidden sprite; a lone comma is one that is enabled but has no name.
        for (const auto& sprite : sprites) text += sprite->Enabled() ? sprite->Sprite() + "," : "-";
        return text;
    };
    card.Lineups.Set(DUGOUT_LINEUP::L_2, DUGOUT_GRADE::WEAK);
    card.Lineups.Set(DUGOUT_LINEUP::L_3, DUGOUT_GRADE(7));
    EXPECT_EQ(order(card), ",battingorder_03,,");

    card.mainPos = 14;
    // With mainPos 14 one sprite without a mark replaces the graded positions, and the batting
    // order is hidden.
    EXPECT_EQ(shown(card), "match   ");
    EXPECT_EQ(order(card), "---");
    card.isCoach = true;
    EXPECT_EQ(shown(card), "   ");
}
