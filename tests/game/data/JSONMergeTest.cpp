/*
 * Reads several replies into the same record and checks what survives. A key that a reply lacks
 * leaves its field alone, at the top and inside a nested record, while a list that is present
 * replaces the old one.
 */
#include "game/data/JSONMerge.h"

#include <gtest/gtest.h>

using namespace game;

namespace {

struct Player {
    FIELDS(name, hits)

    std::string name = "none";
    int hits = 0;
};

struct Game {
    FIELDS(time, over, batter, players, texts)

    int64_t time = 0;
    bool over = false;
    Player batter;
    std::vector<Player> players;
    std::vector<std::string> texts;
};

}  // namespace

TEST(JSONMergeTest, KeepsWhatTheReplyLacks) {
    Game game;
    JSONMerge::Read(game, JSONElement(R"({"time":7000000000,"over":true,"texts":["a"],
        "batter":{"name":"ab","hits":2},"players":[{"name":"x","hits":1},{"name":"y"}]})"));
    JSONMerge::Read(game, JSONElement(R"({"batter":{"hits":3},"players":[{"hits":5}]})"));
    EXPECT_EQ(game.time, 7000000000);
    EXPECT_TRUE(game.over);
    EXPECT_EQ(game.texts, std::vector<std::string>{"a"});
    EXPECT_EQ(game.batter.name + std::to_string(game.batter.hits), "ab3");
    ASSERT_EQ(game.players.size(), 1);
    // The list was rebuilt from new players, so the name is the default and not the earlier "x".
    EXPECT_EQ(game.players[0].name + std::to_string(game.players[0].hits), "none5");
    // An empty list empties a list field but leaves a record as it was.
    JSONMerge::Read(game, JSONElement(R"({"batter":[],"players":[]})"));
    EXPECT_EQ(game.batter.hits, 3);
    EXPECT_TRUE(game.players.empty());
}
