/*
 * Feeds short JSON replies to the dictionary's data objects and checks what they hold afterwards.
 * A first reply fills an object through Deserialize, and later ones change part of it through
 * update or append calls, so the tests watch both what must change and what must stay. The last
 * two look at text made from the data: record lines, place and club names, sort ids and titles.
 */
#include "game/data/JSONElement.h"
#include "game/dictionary/PlayersDictionaryUtil.h"
#include "game/dictionary/data/SortData.h"
#include "game/dictionary/data/TopData.h"
#include "tests/game/HostTest.h"

using namespace game;
using namespace game::PlayersDictionary;

namespace {

JSONElement Json(const char* text) {
    return JSONElement(text);
}

}  // namespace

TEST(DictionaryData, LikedPlayerTakesTheNewFiguresWherever) {
    CharaList list;
    list.Deserialize(Json(R"({"playerList":[{"profileId":1},{"profileId":2}],
        "playerInfoList":[{"profileId":9,"likeCount":1},{"profileId":2,"likeCount":3}]})"));
    // Entries are matched by profileId, not by place: player 2 stands second in the list and first
    // in the reply. Player 7 is not in the list and is not added.
    list.UpdatePlayerList(Json(R"({"playerList":[{"profileId":2,"name":"b"},{"profileId":7}],
        "playerInfoList":[{"profileId":9,"likeCount":5},{"profileId":2,"likeCount":4}]})"));
    ASSERT_EQ(list.playerList.size(), 2u);
    EXPECT_EQ(list.playerList[1].name, "b");
    // An info without a player has its own place.
    EXPECT_EQ(list.GetPlayerInfo(9)->likeCount, 5);
    EXPECT_EQ(list.GetPlayerInfo(2)->likeCount, 4);
    EXPECT_FALSE(list.GetPlayerInfo(1));
}

TEST(DictionaryData, FavouriteKeepsWhatTheReplyLeavesOut) {
    TopData top;
    top.Deserialize(Json(R"({"volume":3,"player":{"profileId":4,"name":"a","totalNum":9}})"));
    top.UpdatePlayer(Json(R"({"myHero":{"totalNum":10}})"));
    EXPECT_EQ(top.player.name, "a");
    EXPECT_EQ(top.player.totalNum, 10);
    // Without myHero in the reply the player is left alone.
    top.UpdatePlayer(Json(R"({"message":"x"})"));
    EXPECT_EQ(top.player.profileId, 4);
    top.Deserialize(Json(R"({"volume":3})"));
    EXPECT_EQ(top.player.profileId, 0) << "another visit, perhaps another player's";
}

class DictionaryDataTest : public HostTest {};

TEST_F(DictionaryDataTest, CommentsOfTwoPagesStandOnce) {
    Board board;
    board.Deserialize(Json(R"({"totalComment":3,"state":1,"commentList":[{"id":1},{"id":2}]})"));
    board.DeserializeAppendList(Json(R"({"totalComment":9,"commentList":[{"id":2},{"id":3}]})"));
    ASSERT_EQ(board.commentList.size(), 3u);
    // The append keeps the first page's total of 3 and ignores the 9, and id 2, which both pages
    // hold, counts once.
    EXPECT_EQ(board.totalComment, 3);
    board.UpdateComment(Json(
        R"({"comment":{"id":2,"good":8,"user":{"name":"n","achievement":{"category":1,"scoreType":2,"requiredScore":3}}}})"));
    EXPECT_EQ(board.Find(2)->good, 8);
    // %d1, %d2 and %d3 take category, scoreType and requiredScore, here 1, 2 and 3.
    EXPECT_TRUE(board.Find(2)->user.GetPrizeUrl("p/%d1_%d2_%d3.png").ends_with("p/1_2_3.png"));
    board.RemoveComment(2);
    EXPECT_FALSE(board.Find(2));
}

TEST(DictionaryData, RecordsShowOnlyWhatWasPlayed) {
    TopData top;
    top.DeserializeRecord(Json(R"({"list":[{"year":2019,"pitcher":{"games":5,"era":"2.10"}}]})"));
    ASSERT_EQ(top.record.size(), 1u);
    EXPECT_FALSE(top.record[0].batter.isShow);
    EXPECT_TRUE(top.record[0].pitcher.isShow);
    EXPECT_EQ(top.record[0].pitcher.Lines()[2], "2.10");
    EXPECT_EQ(top.record[0].pitcher.Lines().size(), 20u);
    // The batter has no figures in the reply, yet gives its full 20 lines; isShow is what tells
    // the two apart.
    EXPECT_EQ(top.record[0].batter.Lines().size(), 20u);
}

TEST(DictionaryData, NamesOfPlacesClubsAndOrders) {
    EXPECT_EQ(PlayersDictionaryUtil::GetPrefName(1), "北海道");
    EXPECT_EQ(PlayersDictionaryUtil::GetPrefName(13), "東京都");
    EXPECT_EQ(PlayersDictionaryUtil::GetPrefName(26), "京都府");
    EXPECT_EQ(PlayersDictionaryUtil::GetPrefName(47), "沖縄県");
    EXPECT_EQ(PlayersDictionaryUtil::GetPrefName(99), "");
    EXPECT_EQ(PlayersDictionaryUtil::GetTeamName(20), "侍ジャパン");
    EXPECT_EQ(PlayersDictionaryUtil::GetTeamName(13), "");
    EXPECT_EQ(SortData::GetSortName(41), "身長順");
    SortData sort;
    sort.m_Sort = SortId::TEAM;
    sort.m_IsAscending = false;
    EXPECT_EQ(sort.WireId(), 21);
    EXPECT_EQ(AgeList{.category = 5}.CategoryString(), "");
    // 1902 splits into the year 19 and the part 02.
    EXPECT_EQ((CardList{.seasonId = 1902}.Title()), "2019 season.2");
}
