/*
 * Checks the rules and sums of the slugger event on plain data, without opening a scene: strikes,
 * runners, replies, panel sizes, gauges, energy and rankings. Objects are filled by hand or from
 * short JSON texts, then asked for their result. The save and the shared data instance are static,
 * so the fixture clears them around each test.
 */
#include <gtest/gtest.h>

#include "engine/data/Date.h"
#include "engine/files/Settings.h"
#include "game/data/JSONElement.h"
#include "game/events/slugger/DBRequestYakyuBan.h"
#include "game/events/slugger/YakyuBanData.h"
#include "game/events/slugger/YakyuBanTopData.h"
#include "game/events/slugger/batting/Yakyuban_TargetPanelUI.h"
#include "game/events/slugger/hud/BattingAssistGauge.h"
#include "game/events/slugger/hud/Yakyuban_BattleInfo.h"
#include "game/events/slugger/ranking/YakyuBanRankingData.h"
#include "tests/TestWorld.h"

using namespace game;
using enum EBATTING_RESULT;

namespace {

class SluggerTest : public WorldTest {
protected:
    SluggerTest() { YakyuBanData::ClearSaveData(); }
    ~SluggerTest() override {
        YakyuBanData::ClearSaveData();
        YakyuBanData::Destroy();
    }

    // Bases hold places in the lineup counted from 1, and 0 is an empty base. Three batters are
    // enough for the numbers 1 to 3 to be valid.
    static YakyuBanData WithRunners(int first, int second, int third) {
        YakyuBanData data;
        for (int i = 0; i < 3; ++i) {
            data.m_Stage.batters.push_back(std::make_shared<YakyuBanData::BattingBatter>());
        }
        data.m_Status.base1 = first;
        data.m_Status.base2 = second;
        data.m_Status.base3 = third;
        return data;
    }
};

}  // namespace

TEST_F(SluggerTest, FoulIsNeverTheThirdStrike) {
    YakyuBanData data;
    EXPECT_FALSE(data.AddStrike(FOUL));
    EXPECT_FALSE(data.AddStrike(FOUL));
    // The saved count now runs ahead at 3 while two strikes really stand. The foul has to bring it
    // back to 2, or the next start would take it for an out.
    YakyuBanData::SetStrikeCount(3);  // the pitch under way counts in advance
    EXPECT_FALSE(data.AddStrike(FOUL));
    EXPECT_EQ(data.m_nCurrentStrikeCount, 2);
    EXPECT_EQ(YakyuBanData::StrikeCount(), 2);
    EXPECT_TRUE(data.AddStrike(STRIKE));
}

TEST_F(SluggerTest, RunnerFurtherOnStealsFirst) {
    struct Case {
        int first, second, third;
        std::vector<int> after;
        bool hasMoved;
    };
    // One runner moves per call. In 1, 2, 0 the one on second goes to third, which gives 1, 0, 2;
    // the one on first moves if just second is free. Nobody steals home, so a lone runner on third
    // yields null.
    for (const Case& c : {Case{1, 2, 0, {1, 0, 2}, true}, Case{1, 0, 3, {0, 1, 3}, true},
                          Case{1, 2, 3, {1, 2, 3}, false}, Case{0, 2, 3, {0, 2, 3}, false},
                          Case{0, 0, 3, {0, 0, 3}, false}}) {
        YakyuBanData data = WithRunners(c.first, c.second, c.third);
        EXPECT_EQ(data.AdvancedRunner() != nullptr, c.hasMoved);
        EXPECT_EQ((std::vector{data.m_Status.base1, data.m_Status.base2, data.m_Status.base3}),
                  c.after);
    }
}

TEST_F(SluggerTest, BattleNeedsStageStatusAndBatter) {
    // The last two cases show that the batter number counts from 1 and has to lie within the
    // lineup.
    for (const char* json : {"[]", R"({"param": {"batter": 1}})", R"({"stage": {"batters": []}})",
                             R"({"stage": {"batters": []}, "param": {"batter": 1}})",
                             R"({"stage": {"batters": [{}]}, "param": {"batter": 0}})"}) {
        EXPECT_THROW(YakyuBanData::Create(JSONElement(json)), std::exception) << json;
    }
}

TEST_F(SluggerTest, ReplyOfAResultKeepsWhatItLeavesOut) {
    YakyuBanData data = WithRunners(1, 0, 0);
    data.m_Status.runs = 4;
    data.m_nCurrentStrikeCount = 2;
    // Runs are not named and stay at 4. The strikes go to 0 although the reply does not mention
    // them either.
    data.UpdateParam(
        JSONElement(R"({"param": {"outs": 1}, "ranking": {"daily": {"ranking": {"rank": 3}}}})"));
    EXPECT_EQ(data.m_Status.runs, 4);
    EXPECT_EQ(data.m_Status.outs, 1);
    EXPECT_EQ(data.m_nCurrentStrikeCount, 0);
    ASSERT_TRUE(data.daily);
    EXPECT_EQ(data.daily->ranking->rank, 3);
    EXPECT_FALSE(data.total);
}

TEST_F(SluggerTest, PanelGrowsWithTheStrongerSide) {
    // Half of the advantage counts: 120 / 100 is 1.2 and gives 1.1. An out turns the ratio round,
    // 100 / 120 = 0.833, which gives 0.9167. The result is then held within the two bounds.
    const auto factor = &Yakyuban_TargetPanelUI::Factor;
    EXPECT_FLOAT_EQ(factor(SINGLE_HIT, 120, 100, 0.5f, 1.5f), 1.1f);
    EXPECT_NEAR(factor(OUT, 120, 100, 0.5f, 1.5f), 0.9167f, 0.0001f);
    EXPECT_FLOAT_EQ(factor(SINGLE_HIT, 900, 100, 0.5f, 1.5f), 1.5f);
    EXPECT_FLOAT_EQ(factor(SINGLE_HIT, 100, 0, 0.5f, 1), 1) << "not infinity times nothing";
    EXPECT_FLOAT_EQ(factor(OUT, 0, 100, 0.5f, 1.5f), 1.5f);
    EXPECT_FLOAT_EQ(factor(SINGLE_HIT, 120, 100, 0, 0), 1) << "the server named no bounds";
}

TEST_F(SluggerTest, StrengthsWeighWithinWhatTheGaugeShows) {
    EXPECT_FLOAT_EQ(Yakyuban_BattleInfo::RatioOf(0, 0), 1);
    EXPECT_FLOAT_EQ(Yakyuban_BattleInfo::RatioOf(150, 100), 1.5f);
    EXPECT_FLOAT_EQ(Yakyuban_BattleInfo::RatioOf(100, 0), 1.8f);
    EXPECT_FLOAT_EQ(Yakyuban_BattleInfo::RatioOf(0, 100), 0.1f);
}

TEST_F(SluggerTest, GaugeTellsEarlyFromLate) {
    // The values fit 7 minus z / 0.4 rounded down: 2.7 gives 7 - 6 = 1, and -0.1 gives 7 + 1 = 8.
    // Rounding towards zero would put -0.1 into field 7 along with 0.39.
    for (const auto& [z, index] : std::initializer_list<std::pair<float, int>>{
             {2.8f, 0}, {2.7f, 1}, {0.39f, 7}, {0, 7}, {-0.1f, 8}, {-2.7f, 14}, {-3, 15}}) {
        EXPECT_EQ(BattingAssistGauge::IndexOf(z), index) << z;
    }
}

TEST_F(SluggerTest, EnergyOfANightComesBackAtOnce) {
    int64_t now = 1'700'000'000;
    Date::SetClock([&now] { return now; });
    YakyuBan::TopData data;
    data.Update(JSONElement(R"({"energy": {"energy": 1, "maxEnergy": 6, "refreshEnergySec": 600,
        "maxRefreshEnergySec": 1800}})"));
    // The first point comes after 600 seconds and the next after 1800, so 1 becomes 3. The 100
    // seconds left over count towards the following point: 1700 remain, shown as 28:20.
    now += 600 + 1800 + 100;
    data.m_Energy.RefreshEnergy();
    EXPECT_EQ(data.m_Energy.energy, 3);
    EXPECT_NE(data.m_Energy.RefreshSec().find("28:20"), std::string::npos)
        << data.m_Energy.RefreshSec();
    now += 8 * 3600;
    data.m_Energy.RefreshEnergy();
    EXPECT_EQ(data.m_Energy.energy, 6);
    // The clock refers to a local variable of this test, so it has to be removed before that goes
    // out of scope.
    Date::SetClock(nullptr);
}

TEST_F(SluggerTest, LapKnowsItsBestWorlds) {
    YakyuBan::TopData data;
    EXPECT_TRUE(data.GetBest3().empty());
    EXPECT_FALSE(data.GetCurrentRound());
    data.Deserialize(
        JSONElement(R"({"rounds": [{"worldId": 1, "point": 300}, {"worldId": 2, "point": 500},
        {"worldId": 3, "point": -1}, {"worldId": 4, "point": -1}]})"));
    // A point of -1 marks a world not played yet. It must not enter the sum, 300 + 500, and the
    // first such world is the current round.
    EXPECT_EQ(data.CurrentBest3Ponit(), 800);
    EXPECT_EQ(data.GetRank(2), 1);
    EXPECT_EQ(data.GetRank(1), 2);
    EXPECT_EQ(data.GetRank(3), 0) << "not played yet";
    EXPECT_EQ(data.GetCurrentRound()->worldId, 3);
}

TEST_F(SluggerTest, RankingOfAClubIsAskedForByItsWorld) {
    EXPECT_EQ(
        DBRequest::ToJson(DBRequestYakyuBanRankingDetail::ArgsOf({YAKYUBAN_RANKING_STATE::TOTAL})),
        R"({"type":"2"})");
    EXPECT_EQ(DBRequest::ToJson(DBRequestYakyuBanRankingDetail::ArgsOf(
                  {YAKYUBAN_RANKING_STATE::RANKING_BY_BASEBALLTEAM, 9, 4})),
              R"({"type":"3","worldId":4})");
}
