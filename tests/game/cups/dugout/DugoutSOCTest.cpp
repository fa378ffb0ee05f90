/*
 * Plays the cup's dugout, where a team is changed on the screen first and stored only once the
 * server has accepted it. The tests therefore compare two states: the line-up Main().Team() is
 * working on and the one in DugoutData::topData. Changes and saves run as routines, so time has to
 * pass before their outcome or notice can be checked. Further tests cover the strength shown,
 * empty places, the day's rule and a team that can't be loaded.
 */
#include "engine/graphics/Screen.h"
#include "game/cups/dugout/DugoutSOCMainScene.h"
#include "game/cups/dugout/DugoutSOCPanels.h"
#include "game/cups/dugout/DugoutSOCSceneRoot.h"
#include "game/cups/dugout/SubDugoutRule.h"
#include "game/dugout/data/DugoutData.h"
#include "game/dugout/lists/DugoutListManager.h"
#include "game/ui/Screens.h"
#include "game/ui/dialogs/InfomationDialog.h"
#include "tests/game/SceneTest.h"

using namespace game;
using namespace game::Dugout;

namespace {

class DugoutSOCTest : public SceneTest {
protected:
    // bSOC is static and would otherwise put later tests into the cup's mode as well.
    ~DugoutSOCTest() override { DugoutData::bSOC = false; }

    void OpenDugout(const char* document = "DUGOUT_SOC_2016") {
        ASSERT_TRUE(Open<DugoutSOCSceneRoot>(document));
        Seconds(1);
        TakeRequests();
    }
    static DugoutSOCMainScene& Main() { return *DugoutSOCMainScene::I(); }
    static Ref<DugoutCharaDataListUI> Row(const std::string& id) {
        return DugoutListManager::I()->GetCharaList(id);
    }
    // Does the three steps of a swap in turn: the batting order, the positions, then the routine
    // that follows a change. Rows are looked up by id each time, so the same call made again swaps
    // the two back.
    void Exchange(const std::string& one, const std::string& other) {
        Main().Team().ChangeCharaLineup(*Row(one), *Row(other), false);
        Main().Team().ChangeCharaPos(*Row(one), *Row(other));
        Main().StartRoutine(Main().DBRequestChangeChara(nullptr));
    }
    static void CloseNotice() {
        const auto notice = Dialog<InfomationDialog>();
        ASSERT_TRUE(notice->bAcicve());
        notice->OnClickClose(&notice->Owner());
    }
};

}  // namespace

// Goes through three saves: one refused by the rule, one whose answer is lost, and one that
// succeeds. Until the last of them the change mode has to stay on, or the player would lose his
// work.
TEST_F(DugoutSOCTest, ATeamThatBreaksTheRuleIsRefusedAndCanBeMended) {
    OpenDugout();
    // A reference, so later checks see what is stored at that moment; it holds as long as topData
    // keeps the same memberData.
    const auto& stored = DugoutData::topData->memberData.PositionOrder;
    Exchange("5337", "5309");  // too dear
    EXPECT_TRUE(Main().IsChangeMode());
    const auto save = [] { Main().StartRoutine(Main().FinishChangeMode()); };
    save();
    Seconds(1);
    CloseNotice();
    Seconds(1);
    EXPECT_TRUE(Main().IsChangeMode());
    EXPECT_EQ(Main().Team().GetPosLineup()[DUGOUT_POSLINEUP::L_SS]->id, "5337")
        << "the player's change is lost";
    // The refused player stands on the screen but hasn't reached the stored team.
    EXPECT_EQ(stored[DUGOUT_POSLINEUP::L_SS]->id, "5309");

    // The same pair again undoes the swap that was too dear; the next one keeps to the rule.
    Exchange("5337", "5309");
    Exchange("5332", "5303");
    // The server can't be reached here: a notice comes, and nothing may be taken as saved.
    replies["subdugout/position"] = R"({"error": "通信が途中で切れました。", "noAnswer": true})";
    save();
    Seconds(1);
    CloseNotice();
    Seconds(1);
    EXPECT_TRUE(Main().IsChangeMode()) << "he can send it again";
    // From here the usual answers come again, and the same save goes through.
    replies.clear();
    save();
    Seconds(1);
    // A successful save is also told in a notice.
    CloseNotice();
    Seconds(1);
    EXPECT_FALSE(Main().IsChangeMode());
    EXPECT_EQ(stored[DUGOUT_POSLINEUP::L_LF]->id, "5332");
    EXPECT_NE(TakeRequests().find("subdugout/position"), std::string::npos);
}

TEST_F(DugoutSOCTest, APlayerWhoTakesHisOwnPlaceBeginsAChange) {
    OpenDugout();
    Main().ChangeScene(DugoutSOCMainScene::Scene::BattingOrder);
    const auto order = World::FindType<DugoutSOCBattingOrderListUI>();
    const auto row = Row(Main().Team().GetLineup()[DUGOUT_LINEUP(1)]->id);
    // The first press on a row only selects it. The second, on the same row, puts the player in
    // his own place, and even that begins a change.
    order->OnClickCharaDataList(row);
    EXPECT_FALSE(Main().IsChangeMode());
    order->OnClickCharaDataList(row);
    EXPECT_TRUE(Main().IsChangeMode());
}

TEST_F(DugoutSOCTest, TheStrengthOnTheScreenIsTheServers) {
    OpenDugout();
    const int64_t server = DugoutData::topData->totalCapa;
    Main().UpdateHeader();
    const auto label = Main().Owner().Find("Top/Header/Strength")->Get<Label>();
    EXPECT_EQ(label->Text(), std::to_string(server));
    // The team is unchanged, so the new text proves that the label shows the server's number and
    // isn't added up from the players.
    DugoutData::topData->totalCapa += 500;  // a reinforcement
    Main().UpdateHeader();
    EXPECT_EQ(label->Text(), std::to_string(server + 500));
}

TEST_F(DugoutSOCTest, EmptySlotsAreFilledFromTheBench) {
    OpenDugout("DUGOUT_SOC_2016_clubs");
    // Finds a row by its place, since an empty one has no player's id to go by.
    const auto slot = [](DUGOUT_POSLINEUP place) {
        return DugoutListManager::I()->GetCharaList(place);
    };
    using enum DUGOUT_POSLINEUP;
    Main().Team().Move(*Row("5306"), *slot(L_DH));
    Main().Team().Move(*Row("5418"), *slot(L_MASCOT1));
    Main().Team().Move(*Row("5223"), *slot(L_P1_4));  // leaves another one
    Main().Team().Move(*Row("5220"), *slot(L_P2_4));
    // The four moves are stored together by this one routine.
    Main().StartRoutine(Main().FinishChange());
    Seconds(1);
    CloseNotice();
    const auto& stored = DugoutData::topData->memberData;
    EXPECT_EQ(stored.PositionOrder[L_DH]->id, "5306");
    // A player put at L_DH needs a place in the batting order too, and gets the sixth, which was
    // empty.
    EXPECT_EQ(stored.LineupOrder[DUGOUT_LINEUP::L_6]->id, "5306") << "the free place in the order";
    EXPECT_EQ(stored.PositionOrder[L_MASCOT1]->id, "5418");
    EXPECT_EQ(stored.PositionOrder[L_P1_4]->id, "5223");
    EXPECT_EQ(stored.PositionOrder[L_P2_4]->id, "5220");
}

TEST_F(DugoutSOCTest, ADayWithoutRulesHasNotYesterdays) {
    OpenDugout();
    EXPECT_EQ(SubDugoutRule::GetTeamRuleType(), SubDugoutRule::RuleType::COST);
    // The rule type is kept outside the scene, so a reply without one has to clear the COST of the
    // first opening.
    Open("DUGOUT_SOC_2016", "{}");
    Seconds(1);
    EXPECT_EQ(SubDugoutRule::GetTeamRuleType(), SubDugoutRule::RuleType::NONE);
}

TEST_F(DugoutSOCTest, WithoutTheTeamThePlayerComesToTheNews) {
    // An errorMsg comes instead of the team: the player gets a notice and no main scene to work
    // in.
    Open("DUGOUT_SOC_2016", R"({"errorMsg": "メンテナンス中です"})");
    Seconds(1);
    EXPECT_TRUE(Dialog<InfomationDialog>()->bAcicve());
    EXPECT_FALSE(DugoutSOCMainScene::I());
}
