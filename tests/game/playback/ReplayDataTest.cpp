/*
 * Checks how the pennant replay data is read from JSON, and how a play's event number turns into
 * text, sprite and base. Read wraps the battle part in a complete reply and hands it to
 * Deserialize, which fills an object given by the caller. As that object may be used again, one
 * test reads two replies into the same one. The last test covers the mascot match, whose plays
 * come from the program and not from the reply.
 */
#include "game/playback/ReplayData.h"

#include <gtest/gtest.h>

using namespace game;
using namespace game::Baseball::Pennant;

namespace {

using Lines = std::vector<std::string>;

// The wrapper fixes battleStatusId at 501 and side at 1, so tests only supply the braces of
// battleData.
ReplayData Read(const std::string& battleData) {
    ReplayData data;
    ReplayData::Deserialize(
        data, JSONElement(R"({"battleStatusId":501,"side":1,"battleData":)" + battleData + "}"));
    return data;
}

}  // namespace

TEST(ReplayDataTest, AMatchIsReadWithLineupsInningsAndPlays) {
    const ReplayData data = Read(
        R"({"total":[3,4],"user":[{"name":"a","team":9},{"name":"b"},{"name":"c"}],)"
        R"("lineup":[{"1":{"id":5,"position":8,"corrected1":100,"corrected2":90,"corrected3":80,)"
        R"("rule1":5,"rule2":5,"reinforce1":10,"chara":{"id":301,"season":1801,"team":5,"pv":2},)"
        R"("profile":{"name":"青空"}}},{"12":{"position":12}},{"1":{}}],)"
        R"("score":[{"1":2,"9":1},{"3":4}],"pitchers":[{"1":12},{"1":11}],)"
        R"("point":[{"event":7,"base":9000000000,"cost":3,"hardenedDebuff":-5}],)"
        R"("detail":[{"1":[{"lineup":1,"out":2,"outCount":1,"event":120,"add":2,"runner":[1,3],)"
        R"("runnerLineup":[4,5],"action":true}],"2":[]},[]]})");
    EXPECT_EQ(data.battleStatusId, 501);
    // The side in the reply is turned round into an index: 1 gives 0 here.
    EXPECT_EQ(data.UserSide(), 0);

    const BattleData& battle = data.battleData;
    EXPECT_EQ(battle.total[1], 4);
    EXPECT_EQ(battle.user[1].name, "b");
    const Lineup& player = battle.lineup[0].at(1);
    EXPECT_EQ(player.profile.name, "青空");
    EXPECT_EQ(CardIdentity(player.charaData).Path("thumb", ".jpg"),
              "img/thumb/1801/05/301.jpg?p=2");
    // The total is the sum of the corrected values, 100 + 90 + 80 = 270. The base value takes off
    // both rules and the reinforcement: 270 - 5 - 5 - 10 = 250.
    EXPECT_EQ(player.GetTotalValue(), 270);
    EXPECT_EQ(player.GetBaseValue(), 250);
    EXPECT_TRUE(battle.lineup[1].at(12).isPitcher());
    // Innings count from 1 in the reply and from 0 in the list, so inning 9 is found at index 8.
    EXPECT_EQ(battle.score[0][8], 1);
    EXPECT_EQ(battle.pitchers[1][0], 11);
    // Nine billion doesn't fit into 32 bits, so the base points need a wider type.
    EXPECT_EQ(battle.point[0].basePt, 9'000'000'000);
    EXPECT_EQ(battle.point[0].eventPt, 7);

    const Detail& play = battle.detail[0].at(1).at(0);
    // The reply has both out with 2 and outCount with 1. The field called outCount takes its value
    // from out.
    EXPECT_EQ(play.outCount, 2);
    EXPECT_EQ(play.addScore, 2);
    EXPECT_EQ(play.runnerLineup, std::vector({4, 5}));
    // An inning with an empty list keeps its entry, otherwise at would throw. The second side is
    // an array instead of an object and has no innings at all.
    EXPECT_TRUE(battle.detail[0].at(2).empty());
    EXPECT_TRUE(battle.detail[1].empty());
}

TEST(ReplayDataTest, WhatCannotBelongToAMatchIsLeftOut) {
    const ReplayData data = Read(
        R"({"score":[{"0":5,"10":5,"x":5,"2":1}],"pitchers":[],"lineup":[{"a":{},"3":null,"4":7}],)"
        R"("detail":[{"0":[{}],"12":[{}],"3":[null,{"event":300}],"4":7}],"point":{},"user":5,)"
        R"("ability":[]})");
    // Keys 0, 10 and x are no innings. Inning 2 is kept, and the inning before it is filled with 0
    // so that the index still matches.
    EXPECT_EQ(data.battleData.score[0], (BattleData::Innings{0, 1}));
    EXPECT_TRUE(data.battleData.lineup[0].empty());
    EXPECT_EQ(data.battleData.detail[0].size(), 2u);
    // The null in inning 3 is no play and is skipped, while the event 300 beside it stays.
    EXPECT_EQ(data.battleData.detail[0].at(3).size(), 1u);
}

TEST(ReplayDataTest, NothingOfTheFormerMatchStays) {
    ReplayData data =
        Read(R"({"score":[{"9":3},{}],"point":[{"base":5},{}],"ability":[["a"],[]]})");
    EXPECT_EQ(data.battleData.abi[0], Lines{"a"});
    // The second reply goes into the same object. Its score is shorter and it has no points or
    // abilities, so anything not cleared first would show below.
    ReplayData::Deserialize(data, JSONElement(R"({"battleData":{"score":[{"1":1},{}]}})"));
    EXPECT_EQ(data.battleData.score[0], BattleData::Innings{1});
    EXPECT_EQ(data.battleData.point[0].basePt, 0);
    EXPECT_TRUE(data.battleData.abi[0].empty());
}

TEST(ReplayDataTest, AbilitiesStandUnderTheirHeadings) {
    const ReplayData data = Read(
        R"({"ability":{"player":{"team":[],"special":["b","c"]},"opponent":{"player":["d"]}}})");
    // Each list ends with a line holding a blank. The empty team list gives that line alone,
    // without a heading, and lists that aren't in the reply give nothing.
    EXPECT_EQ(data.battleData.abi[0], (Lines{" ", "[ffff00]スペシャル[-]", "b", "c", " "}));
    EXPECT_EQ(data.battleData.abi[1], (Lines{"[ffff00]選手アビリティ[-]", "d", " "}));
}

TEST(ReplayDataTest, PlaysHaveTextSpriteAndBase) {
    // The base runs from 1 to 4 for home, with 0 or -1 for plays that bring the batter to none.
    // Numbers such as 68, 103 and 130 have a base although they have neither text nor sprite, so
    // the base can't be derived from those.
    const struct {
        int eventNo;
        const char *text, *sprite;
        int base;
    } cases[] = {{0, "投ゴロ", "pitchergolo", -1},
                 {5, "", "", -1},
                 {45, "", "", 0},
                 {67, "右安", "rightsh", 1},
                 {68, "", "", 1},
                 {82, "右2", "right2", 2},
                 {103, "", "", 3},
                 {130, "", "", 4},
                 {200, "併殺", "doubleplay", -1},
                 {240, "死球", "deadball", 1},
                 {260, "犠打", "SH", -1},
                 {280, "犠飛", "sacrificefly", 0},
                 {321, "盗塁失敗", "steal01", 0},
                 {500, "", "", 0}};
    for (const auto& c : cases) {
        Detail play;
        play.eventNo = c.eventNo;
        EXPECT_EQ(play.GetEventString(), c.text) << c.eventNo;
        EXPECT_EQ(play.GetEventSpriteName(), c.sprite) << c.eventNo;
        EXPECT_EQ(play.GetEventOnBase(), c.base) << c.eventNo;
    }
}

TEST(ReplayDataTest, TheMascotMatchEndsWithAHomeRunInTheNinth) {
    ReplayData data;
    ReplayData::CreateTobboEvent(data, JSONElement(R"({"battleData":{"user":[{"name":"a"}]}})"));
    EXPECT_EQ(data.UserSide(), 1);
    EXPECT_EQ(data.battleData.user[0].name, "a");
    for (int side = 0; side < 2; ++side) {
        int runs = 0;
        for (const auto& [inning, plays] : data.battleData.detail[side]) {
            // Only the ninth inning has plays, four on each side, but the other eight must exist
            // with empty lists. The runs of the plays have to add up to the total shown.
            EXPECT_EQ(plays.size(), inning == 9 ? 4u : 0u);
            for (const Detail& play : plays) runs += play.addScore;
        }
        EXPECT_EQ(data.battleData.detail[side].size(), 9u);
        EXPECT_EQ(runs, data.battleData.total[side]);
    }
}
