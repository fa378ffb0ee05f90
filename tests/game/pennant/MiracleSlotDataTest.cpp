/*
 * Checks the data behind the slot event by reading replies as JSON. Boxes() builds a reply with
 * one first prize in each box, Browse() then steps through these boxes, and further replies are
 * applied to the same object to see what they replace and what they keep. The last test reads the
 * outcome of an at-bat and compares the finished texts.
 */
#include <gtest/gtest.h>

#include "game/data/JSONElement.h"
#include "game/pennant/events/MiracleSlotBoxData.h"
#include "game/pennant/events/MiracleSlotResultData.h"

using namespace game;
using MiracleSlot::BoxData;

namespace {

BoxData Boxes(int boxId, bool isLoop, std::vector<int> grades) {
    std::string prizes;
    for (const int grade : grades) {
        // The id of a prize is ten times its grade, so a test can name the prize of box 2 as 20.
        prizes += fmt::format(R"({}{{"boxId":{},"rank":1,"lotIncentiveId":{}}})",
                              prizes.empty() ? "" : ",", grade, grade * 10);
    }
    BoxData data;
    data.Deserialize(JSONElement(fmt::format(
        R"({{"gachaData":{{"price":100}},"userGachaData":{{"boxId":{},"isLoopBox":{},"lotteryPoint":999}},"incentives":[{}]}})",
        boxId, isLoop, prizes)));
    return data;
}

std::string Browse(BoxData& data, const std::string& steps) {
    std::string seen;
    for (const char step : steps) {
        step == '+' ? data.ChangeNextBoxId() : data.ChangePrevBoxId();
        seen += std::to_string(data.m_CurrentGrade) + " ";
    }
    return seen;
}

}  // namespace

TEST(MiracleSlotBoxData, BoxesAreBrowsedInARing) {
    BoxData before = Boxes(3, false, {1, 2, 3, 4, 5});
    // Without a loop the boxes below the current one are left out, so the ring is 3, 4, 5 and the
    // step after 5 leads to 3. In a loop every box takes part.
    EXPECT_EQ(Browse(before, "+++--"), "4 5 3 5 4 ");
    BoxData loop = Boxes(12, true, {11, 12, 13});
    EXPECT_EQ(Browse(loop, "++---"), "13 11 13 12 11 ");
    BoxData none = Boxes(2, false, {});
    EXPECT_EQ(Browse(none, "+-"), "2 2 ") << "nowhere to go";
    BoxData unknown = Boxes(9, false, {1, 2});
    EXPECT_EQ(Browse(unknown, "+"), "1 ");
}

TEST(MiracleSlotBoxData, ADrawMarksFirstPrizesAndRenewsThem) {
    BoxData data = Boxes(1, false, {1, 2});
    // A draw costs 100 and the player has 999 points: nine draws cost 900, ten would cost 1000.
    EXPECT_TRUE(data.IsLottery(9));
    EXPECT_FALSE(data.IsLottery(10));
    data.UpdateBoxData(JSONElement(
        R"({"doneCount":3,"userAnimation":[{"key":1,"value":[5,7]},{"key":2,"value":[3,4]},{}],
        "incentives":[{"rank":3},{"rank":1,"lotIncentiveId":10,"finished":true},{"rank":2,"finished":true,"lotIncentiveId":20}]})"));
    // The prizes arrive as 3, 1, 2 and are kept in order of rank, so the best one comes first.
    EXPECT_EQ(data.lotteryRank(), 1);
    EXPECT_EQ(data.m_LotteryIncentive->m_LotteryIncentives[1].rank, 2);
    EXPECT_TRUE(data.m_topRateIncentiveList[0].finished);
    // Prize 20 was drawn with rank 2, and only a drawn prize of rank 1 marks a first prize as
    // finished.
    EXPECT_FALSE(data.m_topRateIncentiveList[1].finished);
    EXPECT_EQ(data.m_AnimationData->GetStampIncentiveId(), 5);
    EXPECT_EQ(data.m_AnimationData->GetNextGrade(), 4);
    EXPECT_EQ(data.m_AnimationData->GetNextGrade(), 0);

    data.UpdateTopIncentives(JSONElement(
        R"({"incentives":[{"boxId":2,"rank":1,"lotIncentiveId":20,"count":9},{"boxId":2,"rank":2},{"boxId":3,"rank":1}]})"));
    EXPECT_EQ(data.GetTopIncentive(2).size(), 1u);
    EXPECT_EQ(data.GetTopIncentive(2)[0].count, 9);
    // Box 1 isn't in the reply and stays, box 2 got its prize replaced instead of a second one,
    // and box 3 is new.
    EXPECT_EQ(data.m_GradeList, (std::vector{1, 2, 3}));
}

TEST(MiracleSlotResult, TellsWhatAnAtBatHasBrought) {
    MiracleSlotResultData data;
    data.Deserialize(JSONElement(
        R"({"battleIncentives":"A","homurunIncentives":[{"text":"B"}],"currentMedal":12345,"gainedReel":4,
        "gainedSymbolBonusPoint":10,"totalMedal":300,"medalIncentives":{"totalMedal":1,"nextIncentive":{"medal":1000}}})"));
    EXPECT_EQ(
        data.GetHomerunIncentive(),
        "A\nB\n所持トッボメダル数:[00ff00]12,345トッボメダル[-]\n[ff00ff]＜ダイアモンド＞Get！[-]"
        "\nトッボラッシュゲージ[33cc33]10%[-]UP！\n先発投手が１名回復！");
    // Counts from the totalMedal within medalIncentives, not from the outer 300: 1000 - 1 = 999
    // are still to go.
    EXPECT_EQ(
        data.GetNextIncentive(),
        "総獲得トッボメダル数:[00ff00]1トッボメダル[-]\nあと[00ff00]999トッボメダル[-]獲得で\n"
        "[ff0000][-]を受け取れます。");
    EXPECT_FALSE(data.presentIncentives);
    // An empty reply clears what the one before had brought.
    data.Deserialize(JSONElement("{}"));
    EXPECT_EQ(data.GetNextIncentive(), "");
}
