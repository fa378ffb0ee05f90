/*
 * Feeds match histories and daily points to GraphData::GenerateGraphData and checks the graph that
 * comes out: its points, their heights on the scale and the titles of the rules. Each test fills
 * the shared data member and draws it again after every change, so later parts build on what
 * earlier ones left there.
 */
#include "game/pennant/top/GraphData.h"

#include <gtest/gtest.h>

using namespace game;

namespace {

class GraphDataTest : public testing::Test {
protected:
    GraphData Draw(GraphMode mode, int rules = 5) {
        return GraphData::GenerateGraphData(
            data, mode, {.m_MaxNum = 8}, {.m_MinPointInterval = 100, .m_HorizontalRuleNum = rules});
    }
    template <class Rules>
    static std::string Titles(const Rules& rules) {
        std::string titles;
        for (const auto& rule : rules) titles += fmt::format("{}:{} ", rule.m_Title, rule.m_Kind);
        return titles;
    }

    PennantData data;
};

}  // namespace

TEST_F(GraphDataTest, MatchesShowTheirTimesOnAScaleWithTheBordersOfTheClass) {
    data.nowDt = "2019-04-17 12:00:00";
    data.user.nowClass = 3;
    data.borderList = {0, 1200, 1500};
    // A match of an earlier day is titled with its date, one of today with its time.
    data.historyList = {{1000, 1, "2019-04-15 09:00:00"}, {1400, 2, "2019-04-17 09:05:00"}};
    const GraphData graph = Draw(GraphMode::BATTLE);
    EXPECT_EQ(Titles(graph.m_VerticalRuleDatas), "4/15:0 9:05:0 ");
    EXPECT_EQ(Titles(graph.m_HorizontalRuleDatas), "1000:0 1100:0 1200:0 1300:0 1400:0 :1 ")
        << "the upper border lies above the scale";
    // The scale runs from 1000 to 1400, so the border of 1200 lies at (1200 - 1000) / 400 = 0.5.
    EXPECT_FLOAT_EQ(graph.m_HorizontalRuleDatas.back().m_Height, 0.5f);
    EXPECT_EQ(graph.m_PointDatas[1].m_Kind, 2);
    EXPECT_FLOAT_EQ(graph.m_PointDatas[1].m_Height, 1);

    data.historyList.assign(9, {1234, 1, "then"});
    data.historyList.front().racePoint = 0;
    const GraphData full = Draw(GraphMode::BATTLE, 3);
    EXPECT_EQ(full.m_PointDatas.size(), 8u) << "the newest ones";
    EXPECT_EQ(Titles(full.m_HorizontalRuleDatas), "1200:0 1300:0 1400:0 :1 ");
    // (1234 - 1200) / 200 = 0.17 on a scale of three rules.
    EXPECT_NEAR(full.m_PointDatas[0].m_Height, 0.17f, 0.001f);
    data.historyList.resize(1);
    EXPECT_TRUE(Draw(GraphMode::BATTLE).m_PointDatas.empty());
}

TEST_F(GraphDataTest, DaysGoBackFromWhatThePlayerHasNow) {
    data.user.racePoint = 1240;
    data.thisWeek = {{.dateTime = "2019-04-15", .dateRacePoint = 60},
                     {.dateTime = "2019-04-17", .dateRacePoint = 40}};
    data.nowDt = "2019-04-17 12:00:00";
    const GraphData graph = Draw(GraphMode::DAY);
    // Counted back from 1240: less 40 for the 17th is 1200, nothing for the 16th, less 60 for the
    // 15th is 1140, the value of the Sunday before.
    EXPECT_EQ(graph.m_RacePointList, (std::vector{1140, 1200, 1200, 1240}));
    EXPECT_EQ(Titles(graph.m_VerticalRuleDatas),
              "4/14:3 4/15:0 4/16:0 4/17:1 4/18:0 4/19:0 4/20:2 4/21:3 ");
    data.nowDt = "2019-04-15 00:00:00";
    EXPECT_EQ(Draw(GraphMode::DAY).m_RacePointList.size(), 2u);
    data.nowDt = "2019-04-21 00:00:00";
    EXPECT_EQ(Draw(GraphMode::DAY).m_RacePointList.size(), 8u);
}
