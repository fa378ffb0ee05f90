/*
 * Feeds JSON replies to the quest batting data and checks what is kept, replaced or reset when the
 * next reply is partial. The rule differs by field: items and missions survive a reply that leaves
 * them out, gains such as addMoney fall back to 0, and pending rewards shrink by one per reply.
 * The remaining cases check the values derived from this data: special balls, scores, mission
 * targets and the current batter. Most objects are deserialized several times on purpose, since
 * the earlier state is part of the case.
 */
#include "game/batting/modes/BattingData2016.h"

#include <gtest/gtest.h>

#include "game/play/stadium/StadiumDataModel.h"
#include "tests/TestWorld.h"

using namespace game;
using namespace game::BattingData2016;

class BattingData2016Test : public WorldTest {};

TEST_F(BattingData2016Test, StageFillsWhatTheServerLeavesOpen) {
    StageData stage;
    stage.Deserialize(
        JSONElement(R"({"ballSpeedMin": 90, "pitcherSetting": {"ballSpeedMin": 80}})"));
    EXPECT_TRUE(stage.globe == 0 || stage.globe == 1);
    EXPECT_GE(stage.stadiumId, 1);
    EXPECT_LE(stage.stadiumId, 5);
    // The value inside pitcherSetting wins over the outer 90; the maximum, given nowhere, falls
    // back to 110.
    EXPECT_EQ(stage.ballSpeedMin, 80);
    EXPECT_EQ(stage.ballSpeedMax, 110);
    EXPECT_EQ(static_cast<int>(StadiumDataModel::Shared().CurrentStadium), stage.stadiumId);
}

TEST_F(BattingData2016Test, CansAreThoseOfTheLastReplyThatHasThem) {
    BaseData data;
    data.Deserialize(JSONElement(R"({"items": {"potionCount": 5, "potionLightCount": 4}})"));
    data.Deserialize(JSONElement("{}"));
    EXPECT_EQ(data.items.potionLightCount, 4);
    data.Deserialize(JSONElement(R"({"items": {"potionCount": 3}})"));
    EXPECT_EQ(data.items.potionCount, 3);
    // An items object replaces the old one as a whole, so the count it leaves out becomes 0
    // instead of staying 4.
    EXPECT_EQ(data.items.potionLightCount, 0);
}

TEST_F(BattingData2016Test, SpecialBallsComeByTheirWeights) {
    StageData stage;
    EXPECT_EQ(stage.GetRandomSpecialBallType(), ETHROW_BALL_TYPE::NORMAL);
    stage.Deserialize(
        JSONElement(R"({"specialball": {"regular": 0, "flash": 5, "totalRate": 5}})"));
    // Flash holds the whole total rate of 5 and regular none, which makes the random draw certain.
    EXPECT_EQ(stage.GetRandomSpecialBallType(), ETHROW_BALL_TYPE::FLASH);
}

TEST_F(BattingData2016Test, StageClearIsNewsOnlyOnce) {
    NormalPlayData play;
    const JSONElement cleared(R"({"isStageCleared": true})");
    play.Deserialize(JSONElement(R"({"isStageCleared": false})"));
    EXPECT_FALSE(play.IsStageClear());
    play.Deserialize(cleared);
    EXPECT_TRUE(play.IsStageClear());
    play.Deserialize(cleared);
    // True just when the flag turns from false to true, so repeating the same reply takes the news
    // back.
    EXPECT_FALSE(play.IsStageClear());
}

TEST_F(BattingData2016Test, MissionsAreReadInPlace) {
    NormalPlayData play;
    play.Deserialize(JSONElement(
        R"({"missions": [{"title": "a", "targetCount": 3}, {"title": "b"}, {"title": "c"}]})"));
    // Entries are matched by index: this one updates the first mission's count and leaves its
    // title and the later missions alone.
    play.Deserialize(JSONElement(R"({"missions": [{"currentCount": 2}]})"));
    EXPECT_EQ(play.missions[0].title, "a");
    EXPECT_EQ(play.missions[0].currentCount, 2);
    EXPECT_EQ(play.missions[1].title, "b");
}

TEST_F(BattingData2016Test, RewardsOfAnOlderReplyGoOneByOne) {
    NormalPlayData play;
    play.Deserialize(JSONElement(
        R"({"missionIncentives": [{"text": "a"}, {"text": "b"}, {"text": "c"}], "addMoney": 5})"));
    // The last 0 checks that an empty list stays empty.
    for (const size_t left : {2, 1, 0, 0}) {
        play.Deserialize(JSONElement("{}"));
        EXPECT_EQ(play.missionIncentives.size(), left);
        EXPECT_EQ(play.addMoney, 0);
    }
}

TEST_F(BattingData2016Test, BossScoreGrowsWithTheStreak) {
    BossData data;
    data.Deserialize(JSONElement(R"({"stage": {"hitTimingRatio": {"0": 150, "1": 100, "x": 7},
                                               "comboRatio": {"1": 110, "5": 120}},
                                     "playData": {"comboCount": 7, "addMoney": 3}})"));
    // The streak of 7 takes the ratio of the highest step reached, 5, so 150 * 120 / 100 = 180.
    // Without the streak it stays 150, and a timing with no ratio scores 0. The key x is no number
    // and does no harm.
    EXPECT_EQ(data.GetAddScore(0, true), 180);
    EXPECT_EQ(data.GetAddScore(0, false), 150);
    EXPECT_EQ(data.GetAddScore(2, true), 0);
    data.Deserialize(JSONElement(R"({"playData": {}})"));
    EXPECT_EQ(data.playData.addMoney, 0) << "a reply without gains must not show the old ones";
}

TEST_F(BattingData2016Test, NextMissionIsTheLowestOpenOne) {
    BossPlayData play;
    EXPECT_EQ(play.GetMissionClearTargetMin(), INT_MAX);
    play.Deserialize(
        JSONElement(R"({"missions": [{"targetCount": 9}, {"targetCount": 3, "isCleared": true},
                                                  {"targetCount": 6}]})"));
    EXPECT_EQ(play.GetMissionClearTargetMin(), 6);
    play.Deserialize(JSONElement(R"({"comboCount": 1})"));
    EXPECT_EQ(play.GetMissionClearTargetMax(), 9) << "no news of the missions: they stay";
    for (NormalMission& mission : play.missions) mission.isCleared = true;
    // With no open mission left, the lowest target of all counts, here the cleared 3.
    EXPECT_EQ(play.GetMissionClearTargetMin(), 3);
}

TEST_F(BattingData2016Test, EachStageHasTheNextBatter) {
    NormalData data;
    const JSONElement reply(R"({"players": {"batters": [{"chara": {"uniform": "1"}},
        {"chara": {"uniform": "2"}}]}})");
    // The index is static and outlives a stage. 7 fits neither the empty line-up, which yields a
    // default batter, nor the two batters, where the first one bats.
    BaseData::CurBatterIndex = 7;  // of a longer line-up
    EXPECT_EQ(data.GetCurBatter().UniformNumber(), "56") << "somebody must bat";
    data.Deserialize(reply);
    EXPECT_EQ(data.GetCurBatter().UniformNumber(), "1");
    data.IncrementCurrentBatterIndex();
    data.IncrementCurrentBatterIndex();
    EXPECT_EQ(data.GetCurBatter().UniformNumber(), "2");
    // Other tests share this index and would otherwise start from the one left here.
    BaseData::CurBatterIndex = 0;
}
