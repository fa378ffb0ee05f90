/*
 * Checks how pitcher and batter records are read from JSON replies, and what they fall back to
 * when fields are missing, of another type or unknown. Two helpers build a record straight from
 * JSON text, and the tests compare what its getters return.
 */
#include "game/data/JSONElement.h"
#include "game/play/players/BatterParam.h"
#include "game/play/players/PitcherParam.h"
#include "tests/TestWorld.h"

using namespace game;

namespace {

PitcherParam Pitcher(const std::string& json) {
    return {JSONElement(json), "prof"};
}

// The hand defaults to right so that tests which don't depend on it can leave it out.
BatterParam Batter(const std::string& json,
                   PitcherParam::PitcherType pitcher = PitcherParam::PitcherType::RIGHT_HAND) {
    return {JSONElement(json), 1, pitcher, "prof"};
}

}  // namespace

class PitcherParamTest : public WorldTest {};
class BatterParamTest : public WorldTest {};

TEST_F(PitcherParamTest, KeepsOnlyPitchesThatExist) {
    using enum PitchType;
    // The codes 0, 8 and 3 are kept in the order of the reply, while 12 and -1 are no pitches and
    // are dropped.
    const PitcherParam known = Pitcher(R"({"prof":{"ptype":[0,8,3,12,-1]}})");
    EXPECT_EQ(known.PitchTypeList(), std::vector({STRAIGHT, PALMBALL, CURVE}));
    EXPECT_EQ(known.BallTypes(), std::vector({STRAIGHT, CURVE}));
    const PitcherParam unknown = Pitcher(R"({"prof":{}})");
    EXPECT_EQ(unknown.PitchTypeList(), std::vector({STRAIGHT}));
    EXPECT_EQ(unknown.BallTypes(), std::vector({STRAIGHT})) << "he must be able to throw";
}

TEST_F(PitcherParamTest, CharacterDecidesWhoHeIs) {
    const PitcherParam pitcher =
        Pitcher(R"({"id":"7","lv":3,"season":"1401","chara":{"team":3,"lv":37,"pv":2}})");
    // The chara has no id, so the id is 0 and not the 7 that stands beside it. Its level 37
    // likewise goes before the outer 3.
    EXPECT_EQ(pitcher.Id(), "0");
    EXPECT_EQ(pitcher.strLevel(), "Lv.37");
    // Season 1401 comes from outside the chara, team 3 is padded to 03, and pv becomes the p
    // parameter.
    EXPECT_TRUE(pitcher.ThumbnailUrl().ends_with("img/leader/1401/03/0.jpg?p=2"));
    EXPECT_EQ(Pitcher(R"({"lv":100})").strLevel(), "Lv.MAX");
    EXPECT_NE(Pitcher(R"({"season":"1299"})").ThumbnailUrl().find("img/card/1299/"),
              std::string::npos);
}

TEST_F(BatterParamTest, SwitchHitterStandsAgainstThePitchersHand) {
    using enum BatterParam::BatterType;
    const std::string json = R"({"prof":{"bhand":3}})";
    EXPECT_EQ(Batter(json, PitcherParam::PitcherType::LEFT_HAND).Type(), RIGHT_HAND);
    EXPECT_EQ(Batter(json, PitcherParam::PitcherType::RIGHT_HAND).Type(), LEFT_HAND);
}

TEST_F(BatterParamTest, ReadsTheCard) {
    const BatterParam batter = Batter(
        R"({"prof":{"name":"山田"},"chara":{"id":"123","team":5,"season":2017,"pv":4},
            "rec":{"avg":"0.25","r1":31},"pos":6,"param":{"gaugeSizeMin":40}})");
    EXPECT_TRUE(batter.ThumbnailUrl().ends_with("img/thumb/2017/05/123.jpg?p=4"));
    EXPECT_EQ(batter.Name(), "山田");
    EXPECT_EQ(batter.LastSeasonAverage(), ".250");
    EXPECT_EQ(batter.LastSeasonHomeRun(), 31);
    EXPECT_EQ(batter.PositionName(), "遊撃手");
    EXPECT_EQ(batter.SizeMin(), 40);
}

TEST_F(BatterParamTest, LacksWhatTheServerLeavesOut) {
    const BatterParam batter =
        Batter(R"({"prof":{"name":"山田"},"param":5,"chara":{"id":"1","team":4}})");
    // This chara names team 4 but has no season. The team isn't taken over and there is no picture
    // address.
    EXPECT_EQ(batter.TeamId(), 1);
    EXPECT_EQ(batter.ThumbnailUrl(), "");
    EXPECT_EQ(batter.SizeMin(), 0);
    EXPECT_EQ(Batter(R"({"prof":{"name":"山田"}})").Name(), "");
    // A false or an empty string in place of an object doesn't keep the gauge size from being
    // read.
    EXPECT_EQ(Batter(R"({"prof":false,"rec":"","param":{"gaugeSizeMin":40}})").SizeMin(), 40);
}

TEST_F(BatterParamTest, FormatsAverages) {
    // Averages get three decimals, and the leading zero goes only below one: 0.3 gives .300, but 1
    // gives 1.000.
    const std::pair<const char*, const char*> cases[] = {
        {"0.3", ".300"}, {"0.312", ".312"}, {"1.000", "1.000"}, {"0", ".000"}, {"1", "1.000"}};
    for (const auto& [text, shown] : cases) {
        EXPECT_EQ(BatterParam::FormatBattingAvg(text), shown);
    }
}
