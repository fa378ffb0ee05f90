/*
 * Checks rules of the camp event that need no scene: how levels, times, payments, rewards and
 * rankings are worked out, and what parsed replies keep or drop. The functions are called directly
 * with small values or JSON, and no simulated time passes. Each test builds its own data, so their
 * order doesn't matter.
 */
#include <gtest/gtest.h>

#include "game/events/camp/exchange/PointIncentiveDialog.h"
#include "game/events/camp/quiz/QuizBattingReady.h"
#include "game/events/camp/ranking/UserRankingUI.h"
#include "game/events/camp/top/CampListItem.h"
#include "game/events/camp/top/MainScene.h"
#include "game/events/camp/top/QuizFooterUI.h"
#include "game/events/camp/training/SelectTrainingStatusDialog.h"
#include "game/events/camp/training/TrainingListDialog.h"

namespace game::QuizBatting {
namespace {

TEST(CampRules, ArrowsTellTheLevel) {
    struct {
        TrainingType type;
        int level, count;
        bool isFirstFive;
    } cases[] = {
        {TrainingType::SP_TRAINING, 3, 3, false}, {TrainingType::GRADE, 5, 5, false},
        {TrainingType::GRADE, 7, 3, true},        {TrainingType::AWAKING, 10, 2, true},
        {TrainingType::SUB_ABILITY, 9, 2, false}, {TrainingType::SUB_ABILITY, 7, 0, false}};
    for (const auto& each : cases) {
        // The types count differently. GRADE shows five arrows at level 5 but three with
        // isFirstFive at level 7, while SUB_ABILITY shows none at 7 and two at 9.
        const auto arrows = CampListItem::Arrows::Of(each.type, each.level);
        EXPECT_EQ(arrows.count, each.count) << each.level;
        EXPECT_EQ(arrows.isFirstFive, each.isFirstFive) << each.level;
    }
}

TEST(CampRules, TimesAreWholeMinutes) {
    // Seconds are rounded up to the next minute, so 3601 is 61 minutes, and a single second still
    // shows 0:01. Only a real 0 shows 0:00.
    EXPECT_EQ(CampListItem::TimeText(3601), "1:01");
    EXPECT_EQ(CampListItem::TimeText(1), "0:01");
    EXPECT_EQ(CampListItem::TimeText(0), "0:00");
    EXPECT_EQ(DurationText(90 * 0.8), "1時間12分");
    // DurationText takes minutes. The value has to be rounded before it is split into hours, or
    // 119.7 would read as one hour and 60 minutes.
    EXPECT_EQ(DurationText(119.7), "2時間00分");
    EXPECT_EQ(DurationText(45), "45分");
    // Both arguments are minutes and the result is seconds: (120 - 25) * 60 = 5700.
    EXPECT_EQ(MainScene::NotificationDelay(120, 25), 5700);
}

TEST(CampRules, BallsArePaidAsTheButtonSays) {
    const auto balls = QuizFooterUI::PaymentOf(
        {.rules = {.most = 8}, .way = EnergyWay::BRIXA_BALL, .isAll = true, .count = 1});
    EXPECT_EQ(balls.by, "qBall");
    // The cost for balls is the count of 1, not the 8 of the rules. For cans below, the cost is
    // the full 6.
    EXPECT_EQ(balls.cost, 1);
    const auto cans =
        QuizFooterUI::PaymentOf({.rules = {.most = 6}, .way = EnergyWay::LIGHT_CAN, .isAll = true});
    EXPECT_EQ(cans.cost, 6);
    EXPECT_EQ(cans.itemId, 3);
    EXPECT_EQ(cans.count, 2);
    EXPECT_EQ(QuizFooterUI::PaymentOf({.way = EnergyWay::STAMINA}).by, "actionHalf");
}

TEST(CampRules, ACardGetsAPointForEachLevelThatItLacks) {
    CampChara chara;
    for (const auto& [level, picks] : {std::pair(0, 3), {1, 2}, {3, 0}, {5, 0}}) {
        // emplace puts a fresh limitBreak in place on each round. The picks are 3 minus the level
        // and never negative, so level 5 gives 0 and not -2.
        chara.userChara->limitBreak.emplace().lv = level;
        const auto choice = SelectTrainingStatusDialog::ChoiceFor(chara, TrainingType::SP_TRAINING);
        EXPECT_EQ(choice.Left(), picks) << level;
    }
    EXPECT_EQ(SelectTrainingStatusDialog::ChoiceFor(chara, TrainingType::GRADE).Left(), 1);
    EXPECT_EQ(SelectTrainingStatusDialog::ChoiceFor(chara, TrainingType::ABILITY).Left(), 0);
}

TEST(CampRules, NothingIsPromisedBehindTheLastReward) {
    TopData top;
    top.totalMile = 850;
    EXPECT_EQ(PointIncentiveDialog::NextText(top), "");
    top.nextMileIncentive.mile = 1000;
    // A mile mark alone isn't enough: while the list of incentives is empty there is nothing to
    // name, so the text stays empty.
    EXPECT_EQ(PointIncentiveDialog::NextText(top), "");
    top.nextMileIncentive.incentives = {{.name = "回復缶"}, {.name = "券"}};
    EXPECT_EQ(PointIncentiveDialog::NextText(top), "あと150マイルで\n回復缶などが獲得できます");
    // With the mark reached, 1000 - 1000 leaves no miles to go, and the text must vanish rather
    // than promise something in 0 miles.
    top.totalMile = 1000;
    EXPECT_EQ(PointIncentiveDialog::NextText(top), "");
}

TEST(CampRules, AmongEqualRanksOnlyOneIsThePlayer) {
    RankingData data;
    data.userRank = 4;
    for (const int64_t id : {7, 8, 9}) {
        auto& row = data.rankingList.emplace_back();
        row.rank = id == 7 ? 3 : 4;
        row.user.id = id;
    }
    const auto lines = UserRankingUI::LinesOf(data, 9);
    // Users 8 and 9 both have rank 4, the same as userRank. Only the id passed to LinesOf can tell
    // them apart.
    EXPECT_FALSE(lines[1].isMe);
    EXPECT_TRUE(lines[2].isMe);
}

TEST(CampRules, ATopReplyForgetsWhatItDoesNotName) {
    TopData top;
    top.Deserialize(JSONElement(R"({"mile": 5, "battingTutorialMile": 100,
                                    "campDatas": [{"region": 2, "name": "a"}]})"));
    EXPECT_EQ(top.FindCamp(2)->name, "a");
    top.Deserialize(JSONElement(R"({"totalMile": 7})"));
    // The fields differ: mile stays when the reply lacks it, while battingTutorialMile falls back
    // to 0 and the camps are emptied.
    EXPECT_EQ(top.mile, 5);
    EXPECT_EQ(top.battingTutorialMile, 0);
    EXPECT_EQ(top.FindCamp(2), nullptr);
}

TEST(CampRules, AQuestionBehindTheListIsNone) {
    BattingReady ready;
    ready.Deserialize(JSONElement(
        R"({"param": {"quiz": 1, "answer": [{"correct": true}, {"correct": false}]},
            "stage": {"quiz": [{"level": 2}], "speed": [{"level": 1, "bs": 80}]}})"));
    EXPECT_TRUE(ready.Quiz());
    // The quiz has level 2 and the only speed entry is for level 1, so no speed is found.
    EXPECT_FALSE(ready.BallSpeed());
    EXPECT_EQ(ready.param.CollectCount(), 1);
    // The quiz number counts from 1, so 2 points behind the single entry and gives none. The
    // answers stay, as this reply doesn't name them.
    ready.Deserialize(JSONElement(R"({"param": {"quiz": 2}})"));
    EXPECT_FALSE(ready.Quiz());
    EXPECT_EQ(ready.param.answer.size(), 2u);
}

}  // namespace
}  // namespace game::QuizBatting
