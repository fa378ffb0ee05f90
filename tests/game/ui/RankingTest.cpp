/*
 * Builds ranking views from their templates, fills them with made-up data and reads the result
 * back from the nodes. RankingDetail gets most of the attention: Make() creates it, Show() fills
 * it, ChangeTabView() turns to the reward lists, and Rows() and Text() collect what a player would
 * see. The rank badge and the digits of a point number are tested on their own, each reused for
 * several values so that leftovers of the previous one would show.
 */
#include "engine/core/SceneFile.h"
#include "game/ui/rankings/PointReward_Base.h"
#include "game/ui/rankings/RankModelView.h"
#include "game/ui/rankings/RankingDetail.h"
#include "game/ui/widgets/PointDigits.h"
#include "game/ui/widgets/ScrollViewElementsAdjuster.h"
#include "tests/TestWorld.h"

using namespace game;
using Tab = RankingDetail::TabView;

namespace {

CommonData::RankingSummaryData Player(int rank) {
    CommonData::RankingSummaryData data;
    // The record is held by pointer and has to be made before a rank can be set.
    data.ranking = std::make_shared<CommonData::RankingData>();
    data.ranking->rank = rank;
    return data;
}

// A reward for the ranks from head to tail, both included; equal ends mean a single rank.
CommonData::RankingRewardList Band(int head, int tail) {
    CommonData::RankingRewardList band;
    band.headR = head;
    band.tailR = tail;
    return band;
}

// A reward for reaching a number of points, with one item so that the row has something to give.
CommonData::RankingRewardList Points(int points) {
    CommonData::RankingRewardList band;
    band.pt = points;
    band.RewardList.push_back({"エナジー", "item"});
    return band;
}

class RankingTest : public WorldTest {
protected:
    Ref<RankingDetail> Make() {
        const auto root = Template::Load("ui/Root");
        // The detail is placed under a copy of the UI root, so its layout has the parent it
        // expects.
        return World::Copy(*Template::Load("Ranking/RankingDetail"), &World::Copy(*root))
            .Get<RankingDetail>();
    }

    /// The shown rows, from top to bottom.
    static std::vector<Ref<Node>> Rows(const Ref<RankingDetail>& ranking, const char* list) {
        std::vector<Ref<Node>> rows;
        for (const auto& row :
             ranking->Owner().Find(std::string(list) + "/Scroll/Contents")->Children()) {
            // "First" lies among the rows but is only the mark from which their places are
            // measured. Inactive rows are left out, as they may remain from a longer list.
            if (row->ActiveInTree() && row->Name() != "First") rows.push_back(row);
        }
        return rows;
    }

    static std::string Text(const Node& node, const char* path) {
        const auto label = node.Find(path);
        // Tells a label that is switched off from one that is shown with no text; the reward test
        // expects both.
        return label->ActiveInTree() ? label->Get<Label>()->Text() : "(hidden)";
    }
};

}  // namespace

TEST_F(RankingTest, RowsOfTheFirstThreeAreHigherAndCarryMedals) {
    const auto ranking = Make();
    BrixaSeriesRankingData data;
    for (int rank = 1; rank <= 5; ++rank) data.userRanking.push_back(Player(rank));
    ranking->Show(data, 3, "12/31 23:59");

    const auto rows = Rows(ranking, "Users");
    ASSERT_EQ(rows.size(), 5u);
    const float first = rows.front()->Parent()->Find("First")->LocalPosition().y;
    // The steps between rows are 145, 145, 110 and 110, because the rows with medals take more
    // height than the plain ones.
    const float below[] = {35, 180, 325, 435, 545};
    const char* medals[] = {"no1", "no2", "no3", "", ""};
    for (size_t i = 0; i < rows.size(); ++i) {
        EXPECT_FLOAT_EQ(first - rows[i]->LocalPosition().y, below[i]);
        const auto medal = rows[i]->Find("Medal")->Get<SpriteView>();
        EXPECT_EQ(medal->Enabled() ? medal->Sprite() : "", medals[i]);
        // The own rank given to Show() is 3, which is the row at index 2.
        EXPECT_EQ(rows[i]->Find("Own")->Active(), i == 2);
    }
    EXPECT_EQ(Text(*rows[3], "Rank"), "4位");
    EXPECT_EQ(Text(ranking->Owner(), "Users/Date"), "12/31");
    // The text is split at its space, and the space stays with the time.
    EXPECT_EQ(Text(ranking->Owner(), "Users/Time"), " 23:59");
}

TEST_F(RankingTest, OwnRowStandsInTheMiddleOfTheWindow) {
    const auto ranking = Make();
    BrixaSeriesRankingData data;
    for (int rank = 40; rank <= 70; ++rank) data.userRanking.push_back(Player(rank));
    ranking->Show(data, 57, "");
    Seconds(2);
    // Ranks start at 40, so the own rank 57 is at index 57 - 40 = 17.
    const auto row = Rows(ranking, "Users")[17];
    EXPECT_TRUE(row->Find("Own")->Active());
    const Vec3 place = ranking->Owner().ToLocal(row->Position());
    // Measured in the detail's own space, where the window's middle is at about -60. The list has
    // to scroll there, since 17 rows stand above this one.
    EXPECT_NEAR(place.y, -60, 1);
    EXPECT_EQ(Text(ranking->Owner(), "Users/Date"), "--/--");
}

TEST_F(RankingTest, ShownAgainOnTheOpenTabItHasTheNewList) {
    const auto ranking = Make();
    BrixaSeriesRankingData data;
    data.userRanking = {Player(8), Player(9)};
    // Text without a space can't be split, so all of it goes to the date and the time is left
    // empty.
    ranking->Show(data, 8, "短い");
    EXPECT_EQ(Text(ranking->Owner(), "Users/Date"), "短い");
    EXPECT_EQ(Text(ranking->Owner(), "Users/Time"), "");

    data.userRanking = {Player(200)};
    ranking->Show(data, 200, "");
    // The tab doesn't change between the two calls, yet the two old rows must give way to the
    // single new one.
    ASSERT_EQ(Rows(ranking, "Users").size(), 1u);
    EXPECT_EQ(Text(*Rows(ranking, "Users")[0], "Rank"), "200位");

    ranking->Show({}, 200, "");
    EXPECT_EQ(Text(ranking->Owner(), "Users/Empty"), "表示する項目がありません");
}

TEST_F(RankingTest, RewardsNameTheirRanks) {
    const auto ranking = Make();
    BrixaSeriesRankingData data;
    // The four bands cover the four ways to write a rank: hidden for the first place, a range over
    // three lines, a single number when both ends agree, and an empty text for 0.
    data.rankingRewardData.rewards = {Band(1, 1), Band(4, 10), Band(5, 5), Band(0, 0)};
    ranking->Show(data, 1, "");
    ranking->ChangeTabView(Tab::RANK_REWARD);
    const auto rows = Rows(ranking, "Rewards");
    ASSERT_EQ(rows.size(), 4u);
    EXPECT_EQ(Text(*rows[0], "Rank"), "(hidden)");
    EXPECT_EQ(Text(*rows[1], "Rank"), "4位\n〜\n10位");
    EXPECT_EQ(Text(*rows[2], "Rank"), "5位");
    EXPECT_EQ(Text(*rows[3], "Rank"), "");
}

TEST_F(RankingTest, ReachedPointRewardsAreMarkedAndLoopsNever) {
    const auto ranking = Make();
    BrixaSeriesRankingData data;
    // With 600 points the rewards at 100 and 500 are reached and the one at 1000 is not. The loop
    // at 200 would count as reached by the same comparison, but it stays unmarked.
    data.myData.totalPoint = 600;
    data.pointRewardData.nextPt = 400;
    data.pointRewardData.rewards = {Points(100), Points(500), Points(1000)};
    data.pointRewardData.loops = {Points(200)};
    ranking->Show(data, 1, "");
    ranking->ChangeTabView(Tab::POINT_REWARD);
    const auto rows = Rows(ranking, "Points");
    // Loops are listed after the ordinary rewards, so the loop is the last of the four.
    ASSERT_EQ(rows.size(), 4u);
    const bool reached[] = {true, true, false, false};
    for (size_t i = 0; i < rows.size(); ++i) {
        EXPECT_EQ(rows[i]->Find("Got")->Active(), reached[i]) << i;
    }
    EXPECT_EQ(Text(*rows[3], "Point"), "ループ\n報酬1");
    EXPECT_EQ(Text(ranking->Owner(), "Points/Next"), "次の報酬まであと400pt");
}

TEST_F(RankingTest, BadgeHasRoomForAnyRank) {
    auto& node = World::Copy(*Template::Load("Ranking/RankBadge"));
    const auto badge = node.Get<game::UI::RankingBanner::RankModelView>();
    // Joins the sprites in the order of the child nodes, which is not always the order on the
    // screen.
    auto shown = [&] {
        std::string sprites;
        for (const auto& child : node.Find("Number")->Children()) {
            if (child->ActiveInTree()) sprites += child->Get<SpriteView>()->Sprite() + " ";
        }
        return sprites;
    };
    badge->SetRank(123456);
    // The sixth digit's node comes after the one for "rank" among the children, so rn_6 is listed
    // last.
    EXPECT_EQ(shown(), "rn_1 rn_2 rn_3 rn_4 rn_5 rn_rank rn_6 ");
    badge->SetRank(123);
    // Digits needed for the longer number have to be hidden again.
    EXPECT_EQ(shown(), "rn_1 rn_2 rn_3 rn_rank ");
    // The places depend on how many digits there are: with three, the first is at -26 and the
    // "rank" sprite at 24.
    EXPECT_FLOAT_EQ(node.Find("Number/Digit0")->LocalPosition().x, -26);
    EXPECT_FLOAT_EQ(node.Find("Number/Rank")->LocalPosition().x, 24);
    badge->SetRank(2);
    // The second place has a ribbon of its own instead of digits.
    EXPECT_EQ(shown(), "");
    EXPECT_EQ(node.Find("Ribbon")->Get<SpriteView>()->Sprite(), "silverranker");
    badge->SetRank(-1);
    // A rank below zero must also clear the medal that the second place may have left.
    EXPECT_EQ(node.Find("Medal")->Get<SpriteView>()->Sprite(), "");
}

TEST_F(RankingTest, NumbersAreReadFromTheirEnd) {
    struct {
        // There are three places, filled from the last character on. 12.5 needs four, so its
        // leading 1 is dropped, and 0.5 comes without its zero. Zero and negative values show
        // nothing.
        float value;
        const char* shown;
    } cases[] = {{12.5f, "p5 pperiod p2 "}, {3, "p3 "}, {0.5f, "p5 pperiod "}, {0, ""}, {-1, ""}};
    Node& row = World::Create("Row");
    PointDigits digits;
    // Sprite names are this prefix followed by the digit, or by "period" for the point.
    digits.m_strNameTop = "p";
    digits.m_Parent = &row.Add<DigitRow>();
    for (int i = 0; i < 3; ++i) {
        digits.m_Digits.push_back(&row.AddChild("Digit").Add<SpriteView>());
    }
    for (const auto& [value, expected] : cases) {
        digits.Setup(value);
        std::string shown;
        for (const auto& digit : digits.m_Digits) {
            // Checking the whole tree covers a hidden row as well as a single hidden digit.
            if (digit->Owner().ActiveInTree()) shown += digit->Sprite() + " ";
        }
        EXPECT_EQ(shown, expected) << value;
    }
}
