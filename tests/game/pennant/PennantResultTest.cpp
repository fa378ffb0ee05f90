/*
 * Checks how a match record is built from the server's JSON. Read puts each test's extra members
 * into a fixed reply and deserializes it, and the tests then compare fields and finished texts.
 * The pairs in that reply stay the same, so isHome alone decides which entry is the player's.
 */
#include "game/pennant/result/PennantResult.h"

#include <gtest/gtest.h>

#include "game/app/GameData.h"

using namespace game;

namespace {

PennantResult Read(bool isHome, const std::string& more) {
    PennantResult result;
    // The extra members follow a comma, so an empty text would make the JSON invalid.
    result.Deserialize(JSONElement(fmt::format(
        R"({{"player":{{"isHome":{}}},"opponent":{{}},"classId":[3,5],"point":[10,20],"pointDiff":[-8,20],{}}})",
        isHome, more)));
    return result;
}

}  // namespace

TEST(PennantResult, PairsHaveTheVisitorFirst) {
    const auto home = Read(
        true,
        R"("monthDay":20170412,"battle":{"playerBattlePoint":1200,"score":{"playerScore":[0,2,0,1]}})");
    // At home the player has the second entry, 5 of [3,5], and the opponent the first, 10 of
    // [10,20].
    EXPECT_EQ(home.m_cBattleResult.m_Player.playerClass, 5);
    EXPECT_EQ(home.m_cBattleResult.m_Opponent.racePoint, 10);
    EXPECT_EQ(home.racePoint_diff, 20);
    EXPECT_EQ(home.m_cBattleResult.m_ScoreResult->m_nPlayerTotalScore(), 3);
    EXPECT_EQ(home.m_cBattleResult.m_ScoreResult->playerBattlePoint, 1200);
    EXPECT_EQ(home.m_strMonthDay(), "4/12 水\n開催試合");
    const auto away = Read(false, R"("battle":{})");
    EXPECT_EQ(away.m_cBattleResult.m_Player.playerClass, 3);
    EXPECT_EQ(away.racePoint_diff, -8);
    EXPECT_EQ(away.m_strMonthDay(), "");
}

TEST(PennantResult, WithoutAMatchOrAScoreItIsStillARecord) {
    EXPECT_FALSE(Read(true, R"("battle":null)").m_cBattleResult.m_ScoreResult);
    const auto noScore = Read(true, R"("battle":{"opponentBattlePoint":7})");
    EXPECT_FALSE(noScore.m_cBattleResult.m_ScoreResult);
    EXPECT_EQ(noScore.m_cBattleResult.m_Opponent.baseBattlePoint, 7);
}

TEST(PennantResult, AbilitiesOf2017StandInTheOrderInWhichTheyAreThere) {
    const char* const reply =
        R"("side":0,"battle":{},"ability":{"player":{"team":["敵"]},"opponent":{"player":["打","走"],"special":["特"]}})";
    // The labels depend on this global. It is 0 again before the last Read, which has to give an
    // empty label for the same reply.
    GameData::PennantYear = 2017;
    const auto labels = Read(true, reply).m_cBattleResult.m_lstPlayerAbiLabel;
    GameData::PennantYear = 0;
    EXPECT_EQ(labels, (std::array<std::string, 3>{"打\n走\n", "特\n", ""}));
    EXPECT_EQ(Read(true, reply).m_cBattleResult.m_lstPlayerAbiLabel[0], "");
}

TEST(PennantResult, TheMascotsPictureIsThatOfHisCard) {
    const auto result =
        Read(true, R"("battle":{},"mascot":{"chara":{"season":2017,"team":7,"id":1234,"pv":2}})");
    EXPECT_EQ(result.m_Mascot->imgUrl, "img/thumb/2017/07/1234.jpg?2");
}
