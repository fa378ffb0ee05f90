/*
 * Checks card rules that can be asked without putting a card on the screen: names of icons and
 * bundles, the text after strengthening, selling and trading, and reading a flat card from JSON.
 * The tests fill plain card data by hand, call a rule and compare what it returns. Where a rule
 * compares two states, the card before and the card after are built separately and differ just in
 * what the case is about. The selling rule also looks at the shared dugout data, so its test sets
 * that pointer itself.
 */
#include "game/cards/CardCompoDialog.h"
#include "game/cards/CardData.h"
#include "game/cards/Card_Util.h"
#include "game/cards/MemberDisposal.h"
#include "game/cards/effects/CardEffectOrAnimationLoader.h"
#include "game/cards/faces/CardBadges.h"
#include "game/cards/faces/SpecialEffectInfo.h"
#include "game/data/JSONElement.h"
#include "game/dugout/data/DugoutData.h"
#include "tests/TestWorld.h"

using namespace game;
using Dugout::CharaData;

namespace {

class CardRulesTest : public WorldTest {};

// The level is the sum of the three parts, so a case needs to state only how the points are split.
// Graded(1, 2, 0) has level 3.
CharaData Graded(int g1, int g2, int g3) {
    CharaData card;
    card.limitBreak = Dugout::CharaLimitBreak{.lv = 3};
    card.grade = Dugout::GradeData{.lv = g1 + g2 + g3, .param1 = g1, .param2 = g2, .param3 = g3};
    return card;
}

}  // namespace

TEST_F(CardRulesTest, BadgesOfRaisedGradesJumpWhereTheyStand) {
    const auto icons = [](const CharaData& before, const CharaData& after) {
        return Card_Grade::GetAnimationIcon(before, after);
    };
    using Icons = std::vector<int>;
    EXPECT_EQ(icons(Graded(1, 1, 0), Graded(1, 2, 0)), Icons{1});
    // The answer counts badges, not parameters, and a part at 0 takes up no place. Here the second
    // parameter rises, but the first has no badge, so the icon is 0. In the same way the third
    // parameter is icon 1 when it goes from 1 to 2 in (2, 0, 2).
    EXPECT_EQ(icons(Graded(0, 1, 1), Graded(0, 2, 1)), Icons{0});
    EXPECT_EQ(icons(Graded(0, 2, 1), Graded(0, 2, 2)), Icons{1});
    EXPECT_EQ(icons(Graded(1, 0, 1), Graded(2, 0, 2)), (Icons{0, 1}));
    EXPECT_EQ(icons(Graded(2, 1, 1), Graded(2, 1, 1)), Icons{});
    EXPECT_EQ(icons(CharaData(), Graded(0, 0, 1)), Icons{0}) << "the first grade of a card";
}

TEST_F(CardRulesTest, IconsAreNamedByYearAndRole) {
    EXPECT_EQ(Card_Util::ParameterIcon("limitbreak", 1901, 0, true, false), "limitbreak2019_soku");
    // The year in the name isn't simply that of the season: 1901 gives 2019, but 1801 gives 2017.
    EXPECT_EQ(Card_Util::ParameterIcon("limitbreak", 1801, 2, true, false), "limitbreak2017_hen");
    EXPECT_EQ(Card_Util::ParameterIcon("limitbreak", 1601, 1, false, false), "limitbreak_syu");
    // A role outside the known ones gives an empty name instead of half of one.
    EXPECT_EQ(Card_Util::ParameterIcon("limitbreak", 1601, -1, false, false), "");
    EXPECT_EQ(Card_Grade::GetGradeIconName(1901, 3, 0, true, false), "grade2019_soku3");
    EXPECT_EQ(Card_Kakusei::GetKakuseiIconName(1901, 2), "freakout2_19");
    EXPECT_EQ(Card_Util::RarityName(MemberParam::RARITY_RANK_TRI), "rarity_tri");
    // Ranks past either end of the known range also give an empty name.
    EXPECT_EQ(Card_Util::RarityName(20), "");
    EXPECT_EQ(Card_Util::RarityName(-1), "");
}

TEST_F(CardRulesTest, ResultSaysWhatGrew) {
    CharaData before, after;
    before.role = after.role = CharaRole::BATTER;
    after.name = "山田";
    using enum CardCompo::CompoType;
    // Nothing has grown yet. Plain strengthening then says nothing, while a draw for the ability
    // says outright that it failed.
    EXPECT_EQ(CardCompoDialog::LevelUpText(before, after, Compo), "");
    EXPECT_EQ(CardCompoDialog::LevelUpText(before, after, Compo_DrawAbility),
              "アビリティは強化されなかった\n");

    // The same step from 3 to 5 is told as a difference of 2 levels by the one kind and with both
    // values by the other.
    before.abLv = 3, after.abLv = 5;
    EXPECT_EQ(CardCompoDialog::LevelUpText(before, after, Compo),
              "アビリティが2レベルアップした\n");
    EXPECT_EQ(CardCompoDialog::LevelUpText(before, after, MainAbility),
              "メインアビリティが強化されました！\n+3→ +5");

    // Levelling the ability takes its line out of the text, so that only the following changes are
    // left.
    before.abLv = after.abLv;
    before.p1 = 78, after.p1 = 85;
    // A value that falls gets no line; only p1 is told, as 85 - 78 = 7.
    before.p2 = 50, after.p2 = 40;
    after.limitBreak = Dugout::CharaLimitBreak{.lv = 2, .slot1 = 2, .slot2 = 1};
    EXPECT_EQ(CardCompoDialog::LevelUpText(before, after, Compo),
              "『守備』をスペシャル強化した\n『打力』をスペシャル強化した\n打力: 85 (+7)\n");

    before.p1 = after.p1;
    before.limitBreak = Dugout::CharaLimitBreak{.lv = 1};
    // Slot1 is 2 but has no line, as the card was at level 1 before. The text covers the steps
    // after that: slot2 is empty, slot3 gives its line, and level 4 adds the awakening with the
    // name from the card after.
    after.limitBreak = Dugout::CharaLimitBreak{.lv = 4, .slot1 = 2, .slot2 = 0, .slot3 = 3};
    EXPECT_EQ(CardCompoDialog::LevelUpText(before, after, Compo),
              "『走力』をスペシャル強化した\n山田を覚醒強化した\n")
        << "a slot that isn't set has no line";
}

TEST_F(CardRulesTest, AnimationsAreInTheBundleOfTheirTimeOrSeason) {
    // Neighbouring types of one season stand on both sides of a limit: with 1901, type 14 is still
    // in the common bundle and type 15 has one of its own.
    const struct {
        int type, season;
        const char* bundle;
    } cases[] = {{14, 1901, "cardanimation"},        {15, 1901, "cardanimation201902"},
                 {41, 2001, "cardanimation202001"},  {42, 2001, "cardanimation202002"},
                 {110, 2101, "cardanimation202103"}, {111, 2101, "cardanimation202104"},
                 {5, 2203, "cardanimation"},         {8, 2203, "cardanimation202203"}};
    for (const auto& [type, season, bundle] : cases) {
        const auto id = CardEffectOrAnimationLoader::BundleOf(type, season);
        // Stops here when there is no bundle, as the next line dereferences the id.
        ASSERT_TRUE(id) << type;
        EXPECT_EQ(AssetBundleManager::NameOf(*id), bundle) << type;
    }
    EXPECT_FALSE(CardEffectOrAnimationLoader::BundleOf(0, 2203));
    EXPECT_FALSE(CardEffectOrAnimationLoader::BundleOf(8, 2601)) << "a season nobody knows yet";
}

TEST_F(CardRulesTest, SpecialEffectNamesTheTextureOfRankAndClub) {
    SpecialEffectInfo::ObjectParam param;
    param.textureName = "frame_[RARITY]_[TEAM]";
    CharaData card;
    card.team = 3;
    card.rarityRank = MemberParam::RARITY_RANK_GLR;
    // The team is padded to two digits, so 3 becomes 03.
    EXPECT_EQ(param.GetTextureName(card), "frame_glr_03");
    card.rarityRank = MemberParam::RARITY_RANK_DIA;
    // This rank has no text for the placeholder. It is replaced by nothing and both underscores
    // stay.
    EXPECT_EQ(param.GetTextureName(card), "frame__03");
}

TEST_F(CardRulesTest, RareAndLatelyTrainedCardsStay) {
    Member member(JSONElement("{}"));
    TakeErrors();
    // A reference into the member, so what the lambda below sets is what the rules read.
    auto& card = member.Params;
    using Sell = MemberSellCondition;
    const auto sells = [&](int rank, int season, bool trained) {
        card.RarityRank = rank, card.Season = season, card.RAMember = trained;
        return Sell::CheckCanSell(member);
    };
    // The pointer is shared by the whole program. With null the season limit can't come from
    // dugout data, which leaves 1600 as the last season that may go and 1601 as the first that
    // stays.
    Dugout::DugoutData::topData = nullptr;
    EXPECT_EQ(sells(10, 1501, false).ReasonMessage, "最高レアリティの選手を手放すことはできません");
    EXPECT_TRUE(sells(10, 1404, false).CanSell);
    EXPECT_TRUE(sells(5, 1600, true).CanSell) << "the limit itself, without dugout data";
    EXPECT_EQ(sells(5, 1601, true).Reason, Sell::CannotBecause::NOW_SEASON_RA);
    // Both reasons apply to this card, and the rank is the one that is told.
    EXPECT_EQ(sells(10, 2502, true).Reason, Sell::CannotBecause::HIGH_RARITY);
    // The rank is still 10 from the last call above. For trading, the limit for this card lies
    // between seasons 1204 and 1301, earlier than the one for selling.
    card.RAMember = true;
    card.Season = 1301;
    EXPECT_FALSE(MemberTradeCondition::CheckCanTrade(member).CanTrade);
    card.Season = 1204;
    EXPECT_TRUE(MemberTradeCondition::CheckCanTrade(member).CanTrade);
}

TEST_F(CardRulesTest, FlatCardTellsTheFirstMissingMember) {
    // The outer braces are left out so that the second reading can append the profile to the same
    // text.
    const std::string chara =
        R"("lv":5,"p1":1,"p2":2,"p3":3,"chara":{"id":123,"season":"1601","mainPos":7,"role":1,"team":5,"abn":"","pv":2})";
    CardData card;
    // Without a profile the answer is false, yet the members read before it are kept. The
    // picture's path is built from season, two-digit team, id and pv.
    EXPECT_FALSE(card.SetDataByJSON(JSONElement("{" + chara + "}")));
    EXPECT_EQ(card.ImageUrl, "1601/05/123.jpg?p=2");
    EXPECT_EQ(card.Ability, "アビリティなし");
    EXPECT_EQ(card.PositionName(), "中堅手");
    EXPECT_TRUE(card.SetDataByJSON(
        JSONElement("{" + chara + R"(,"prof":{"name":"山田","eng":"Yamada"}})")));
    EXPECT_EQ(card.EngName, "YAMADA");
}
