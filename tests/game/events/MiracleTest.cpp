/*
 * Takes two miracle events from the at-bat to the result, along with the box draws and the
 * season's top screen around them. Most tests open a document, tap buttons by their path and look
 * at the log, the dialogs and the nodes. The at-bat tests go in through EnterAtBat, which finds
 * the manager that Pitch then feeds with results, so no ball has to fly. Strikes are kept outside
 * the scene and each at-bat test sets them before it enters. Replies stay as they were set until
 * another takes their place.
 */
#include "engine/files/Settings.h"
#include "game/app/SceneManager.h"
#include "game/events/miracle/atbat/BattingMiracleSlotScene.h"
#include "game/events/miracle/atbat/MiracleFinishDialog.h"
#include "game/events/miracle/atbat/MiracleSlotBatting_FinishDialog.h"
#include "game/events/miracle/box/BoxGachaDialogs.h"
#include "game/events/miracle/box/BoxGachaScene.h"
#include "game/events/miracle/top/TopUI.h"
#include "game/pennant/PennantRoot.h"
#include "game/pennant/top/PennantTopUI2019.h"
#include "game/ui/Screens.h"
#include "game/ui/dialogs/InfomationDialog.h"
#include "tests/game/SceneTest.h"

using namespace game;

namespace {

class MiracleTest : public SceneTest {
protected:
    // Calls the handler of the button itself, without asking whether the button is enabled, so a
    // handler has to refuse on its own what isn't allowed. A missing node ends this helper but not
    // the test that called it.
    void Tap(const std::string& path) {
        const Ref<Node> node = World::Find(path);
        ASSERT_TRUE(node) << path;
        node->Get<Button>()->onClick(*node);
        Seconds(1.5f);
    }
    /// The at-bat as the replay leaves it behind.
    void EnterAtBat(const std::string& document) {
        Open(document);
        Tap("/UI Root/Match/Challenge/Dialog/Select0");
        Tap("/UI Root/Match/Board/SkipBotton");
        // The skipped replay needs this time to make way for the at-bat. The manager is looked up
        // after it, and the log is emptied so that a test sees just what its own pitches cause.
        Seconds(4);
        manager = World::FindType<BattingManager>();
        ASSERT_TRUE(manager);
        TakeRequests();
    }
    // Needs the manager that EnterAtBat has found. The short wait lets the scene take in one
    // result before the next comes.
    void Pitch(BattingManager::BattingResult result) {
        manager->PostBattingResult(result, BattingManager::BattedBallDirection::Center);
        Seconds(0.2f);
    }

    // Empty until EnterAtBat has run. Each test gets a fixture of its own, so none inherits it.
    Ref<BattingManager> manager;
};

}  // namespace

TEST_F(MiracleTest, AnAtBatEndsWithTheThirdStrikeAndNotWithAFoul) {
    using enum BattingManager::BattingResult;
    MiracleHomerunData::SetStrikeCount(0);
    EnterAtBat("MIRACLEHOMERUN_REPLAY_2016");
    // The whiff makes one strike, the ball none, the first foul the second strike. The other two
    // fouls leave it at 2, so the at-bat goes on and nothing is sent.
    for (const auto result : {WHIFF, BALL, FOUL, FOUL, FOUL}) Pitch(result);
    EXPECT_EQ(TakeRequests(), "");
    EXPECT_EQ(MiracleHomerunData::StrikeCount(), 2) << "leaving doesn't wipe them out";
    Pitch(STRIKE);
    // The third strike reports an at-bat without a home run and sets the count back to 0 for the
    // next one.
    EXPECT_NE(TakeRequests().find("\"hr\":\"0\""), std::string::npos);
    EXPECT_EQ(MiracleHomerunData::StrikeCount(), 0);
    Seconds(4);
    const auto dialog = Dialog<MiracleHomerunBatting_FinishDialog>();
    ASSERT_TRUE(dialog->bAcicve());
    dialog->OnClickSelect(nullptr, 0);
    Seconds(5);
    EXPECT_TRUE(World::FindType<PennantRoot>());
}

TEST_F(MiracleTest, WhoLeftWithTwoStrikesHasOneLeft) {
    using enum BattingManager::BattingResult;
    // Stands for a player who left in the middle of an at-bat. The stored count must survive
    // entering, so a single whiff makes the third strike and sends the result.
    MiracleHomerunData::SetStrikeCount(2);
    EnterAtBat("MIRACLEHOMERUN_REPLAY_2016");
    Pitch(WHIFF);
    EXPECT_NE(TakeRequests().find("battingresult"), std::string::npos);
}

TEST_F(MiracleTest, AChallengeWithoutTeamsLeadsBackToTheSeason) {
    // Set before the scene opens, because the scene asks for it on its own. With no players there
    // is nothing to replay, and no tap is needed to get away.
    replies["eventmiracle/battingplay"] = R"({"eventData":{"star":1,"user":{"players":[]}}})";
    Open("MIRACLEHOMERUN_REPLAY_2016");
    Seconds(5);
    EXPECT_TRUE(World::FindType<PennantRoot>());
}

TEST_F(MiracleTest, ASymbolGoesToTheFirstEmptyReelOrPushesTheOldestOut) {
    // A reel of 0 is empty. The reels after the gain are what the dialog must leave in the data it
    // was given.
    struct Case {
        std::vector<int> reels;
        int gained;
        std::vector<int> after;
    };
    // A list that is too short is filled up to three reels and one that is too long is cut to
    // three. With no empty reel the first symbol leaves, the rest move up and the new one goes
    // last: 2, 3, 4 and a 4 give 3, 4, 4.
    const Case cases[] = {{{1, 2, 0}, 3, {1, 2, 3}},
                          {{}, 2, {2, 0, 0}},
                          {{1, 0, 0, 0}, 2, {1, 2, 0}},
                          {{2, 3, 4}, 4, {3, 4, 4}},
                          {{4, 4, 4}, 4, {4, 4, 4}}};
    MiracleHomerunData::SetStrikeCount(0);
    EnterAtBat("MIRACLESLOT_REPLAY");
    // The scene and the pitching are held still, so that the dialog shows just what the test gives
    // it.
    World::FindType<BattingMiracleSlotScene>()->SetEnabled(false);
    manager->SetStopPitching(true);
    const auto dialog = Dialog<MiracleSlotBatting_FinishDialog>();
    for (const Case& each : cases) {
        // New data for each case but the same dialog, so anything it kept from the last showing
        // would spoil the next. The test keeps its own share of the data to read the reels
        // afterwards.
        const auto data = std::make_shared<MiracleSlotResultData>();
        data->reels = each.reels;
        data->gainedReel = each.gained;
        bool isClosed = false;
        dialog->Show(TOBBO_EVENT::MIRACLEHOMERUN_RESULT::SUCCESS, data, "", "",
                     [&](int) { isClosed = true; });
        // Eight taps, half a second apart, fall into different stages of the animation. Hurrying
        // it may not add the symbol twice or leave it out.
        for (int i = 0; i < 8; ++i) {  // taps hurry it at any moment
            Seconds(0.5f);
            dialog->OnClickMisc(
                World::Find("/UI Root/Dialogs/MiracleSlotBatting_FinishDialog/TouchArea"));
        }
        Seconds(3);
        EXPECT_EQ(data->reels, each.after);
        // The callback has to come for each showing, since isClosed starts as false every time.
        dialog->OnClickSelect(nullptr, 1);
        Seconds(1);
        EXPECT_TRUE(isClosed);
    }
}

TEST_F(MiracleTest, BoxesStayUsableWhateverADrawBrings) {
    const auto boxes = Open<MiracleSlot::BoxGachaUI>("MIRACLESLOT_BOXGACHA");
    Seconds(2);
    ASSERT_FALSE(boxes->IsBusy());
    const std::string path = "/UI Root/Boxes/";

    // The draw asks for no animation, but the check that follows it reports one with the value 99.
    // The screen has to come to rest all the same.
    replies["eventlottery2/lottery"] = R"({"isAnimationRequired":false})";
    replies["eventlottery2/check-animation"] = R"({"userAnimation":[{"key":1,"value":[99]}]})";
    TakeRequests();
    Tap(path + "OneGachaButton");
    Seconds(2);
    EXPECT_NE(TakeRequests().find("check-animation"), std::string::npos);
    EXPECT_FALSE(boxes->IsBusy());
    // The node is kept to see whether its flash is still lit after the next draw goes wrong.
    const Ref<Node> glow = World::Find(path + "Box/Prizes/2/Flash");
    ASSERT_TRUE(glow);
    EXPECT_TRUE(glow->Active());

    const auto notice = GUIOverlayManager::I()->FindDialog<InfomationDialog>();
    // Only the second step fails now: the draw still gets the reply set above, and the error comes
    // from the check after it.
    replies["eventlottery2/check-animation"] = R"({"error":"だめ"})";
    Tap(path + "OneGachaButton");
    notice->OnClickClose(nullptr);
    Seconds(1);
    EXPECT_TRUE(glow->Active());

    // A draw that brings nothing ends in a notice. Once that is closed, the buttons must work
    // again.
    replies["eventlottery2/lottery"] = R"({"incentives":[]})";
    Tap(path + "TenGachaButton");
    ASSERT_TRUE(notice->bAcicve());
    notice->OnClickClose(nullptr);
    Seconds(1);
    EXPECT_FALSE(boxes->IsBusy());

    replies["eventlottery2/incentivelist"] = R"({"error":"だめ"})";
    Tap(path + "RewardListButton");
    notice->OnClickClose(nullptr);
    Seconds(1);
    EXPECT_FALSE(boxes->IsBusy());

    // This draw leaves him with 900 medals. Its notice is closed first, so that the one seen at
    // the end belongs to the ten draws, which are refused without asking the server.
    replies["eventlottery2/lottery"] = R"({"userGachaData":{"boxId":3,"lotteryPoint":900}})";
    Tap(path + "OneGachaButton");
    notice->OnClickClose(nullptr);
    Seconds(1);
    TakeRequests();
    Tap(path + "TenGachaButton");
    EXPECT_EQ(TakeRequests(), "") << "900 medals are too few";
    EXPECT_TRUE(notice->bAcicve());
}

TEST_F(MiracleTest, ARushThatEndsBeforeThePlayersEyesMakesWayForTheSeason) {
    const auto root = Open<PennantRoot>("PENNANT_2016");
    // A reference into the data of the scene, so that the changes below reach it without being
    // stored back.
    auto& event = root->m_Data.eventData.miracle;
    event = PennantEventData::EventMiracleBatting{};
    event->parameters = {{.isRush = true}};
    event->schedules.endAt = engine::Date::Now() + 3600;
    // The event was written in after the scene had opened, so the screen is shown again to get its
    // button.
    World::FindType<PennantTopUI2019>()->Show(root->m_Data);
    Seconds(5);
    const std::string rushButton = "/Top/TopUI/Main/Battles/TobboRashButton";
    ASSERT_TRUE(World::Find(rushButton));
    // The end is now long past, but nothing is shown anew, so the rush button still stands there
    // to be tapped. The tap is what finds out.
    event->schedules.endAt = 1;
    Tap(rushButton);
    Click<InfomationDialog>("Select0");
    EXPECT_FALSE(World::Find(rushButton));
    EXPECT_TRUE(World::Find("/Top/TopUI/Main/Battles/NormalBattleButton"));
}

TEST_F(MiracleTest, TheSeasonGoesOnWhenItsEventEnds) {
    const auto root = Open<PennantRoot>("PENNANT_2016_slot");
    const auto top = World::FindType<FruitsRush::TopUI>();
    ASSERT_TRUE(top && top->Event());
    Seconds(3);
    // The event goes while its screen is open. After the next showing its header is gone, and its
    // tab may not be entered although the handler is called.
    root->m_Data.eventData.miracleSlot.reset();
    top->Show(root->m_Data);
    Seconds(1);
    EXPECT_FALSE(World::Find("/Top/TopUI/SlotHeader"));
    Tap("/Top/TopUI/Event_Tab");
    EXPECT_EQ(top->CURRENT_TAB(), FruitsRush::TopUI::Tab::Pennant);

    // An event that exists but brings no boxes: the tab opens, the draw button sends nothing, and
    // the way back to the season still works.
    root->m_Data.eventData.miracleSlot = PennantEventData::EventMiracleSlot{};  // no boxes
    top->Show(root->m_Data);
    Seconds(1);
    Tap("/Top/TopUI/Event_Tab");
    TakeRequests();
    Tap("/Top/TopUI/Boxes/OneGachaButton");
    EXPECT_EQ(TakeRequests(), "");
    Tap("/Top/TopUI/Pennant_Tab");
    EXPECT_EQ(top->CURRENT_TAB(), FruitsRush::TopUI::Tab::Pennant);
}
