/*
 * Tests the live scores from their rules up to their panels. The first tests call plain functions
 * for runners, result texts, ball flights and the order of games; the others open a scene, replace
 * the replies and let seconds pass, since the panels ask the server again at the interval that
 * each reply names. DataManager holds the fetched games for all panels and is emptied before each
 * test. Notices depend on two switches, one set by the scene and one by the player, and tests that
 * turn the player's on turn it off again at the end.
 */
#include <gmock/gmock.h>

#include "game/app/SceneType.h"
#include "game/livescore/PublicViewingDataManager.h"
#include "game/livescore/PublicViewingDetailUI.h"
#include "game/livescore/PublicViewingNoticeUI.h"
#include "game/livescore/PublicViewingSettingDialog.h"
#include "game/livescore/PublicViewingTopScoreUI.h"
#include "game/livescore/PublicViewingTopUI.h"
#include "game/livescore/PublicViewingUtil.h"
#include "game/net/NetworkManager.h"
#include "game/ui/GUIOverlayManager.h"
#include "game/ui/Screens.h"
#include "game/ui/bars/HeaderUI.h"
#include "game/ui/dialogs/TextDialog.h"
#include "tests/game/SceneTest.h"

using namespace game;
using PublicViewing::DataManager;
using PublicViewing::Util;

namespace {

class LiveScoresTest : public SceneTest {
protected:
    // Games kept from an earlier test would otherwise mix with the replies of this one, as updates
    // change only what they carry.
    LiveScoresTest() { DataManager::Forget(); }

    template <class Panel>
    static Ref<Panel> PanelOf() {
        // Panels exist before they are opened, so the search includes the inactive ones.
        return World::FindType<Panel>(Include::Inactive);
    }
    static bool IsOpen(const Component& panel) { return panel.Owner().Active(); }
    static std::string TextOf(const Component& panel, const char* path) {
        // The path must exist and lead to a label; nothing here checks for null.
        return panel.Owner().Find(path)->Get<Label>()->Text();
    }
    /// A game in play that says when to ask again.
    static std::string Game(const std::string& title, int interval = 4) {
        // The title goes in as the stadium, with which the detail panel's heading ends, so a test
        // can tell which game is on show.
        return R"({"interval":)" + std::to_string(interval) +
               R"(,"updateInfo":true,"updateDetail":true,"info":{"status":2,"inning":3,"top":true,
                "stadium":")" +
               title + R"("},"detail":{"team1":{"teamId":6},"team2":{"teamId":5}}})";
    }
};

using Four = PublicViewingRunners::Four;

}  // namespace

// Rules

TEST_F(LiveScoresTest, RunnersGoWhereTheBasesSayThatTheyAre) {
    // Each Four holds the batter, then first, second and third base. Before and after name the
    // players, with 0 for an empty base. Moves say, for each starting place, the base where that
    // player ends: 4 is home, a negative number is the base at which he is out, and a runner who
    // stays gets his own base. In the first case player 2 goes from first to third, so the second
    // figure is 3.
    struct {
        const char* what;
        int runs, outs;
        Four before, after, moves;
    } const cases[] = {
        {"single, runner to third", 0, 0, {1, 2, 0, 0}, {9, 1, 0, 2}, {1, 3, 0, 0}},
        {"home run with two on", 3, 0, {1, 2, 0, 3}, {9, 0, 0, 0}, {4, 4, 0, 4}},
        {"the batter is out, others stay", 0, 1, {1, 2, 3, 0}, {9, 2, 3, 0}, {-1, 1, 2, 0}},
        {"double play", 0, 2, {1, 2, 0, 0}, {9, 0, 0, 0}, {-1, -2, 0, 0}},
        {"outs before anybody has left", 0, 2, {1, 2, 0, 0}, {1, 2, 0, 0}, {0, 1, 0, 0}},
        {"a pinch runner", 0, 0, {1, 2, 0, 0}, {9, 1, 8, 0}, {1, 2, 0, 0}},
    };
    for (const auto& it : cases) {
        // Outs alone don't prove a play: with the same batter before and after, nobody moves
        // despite two outs. And player 8 appearing on second is taken for the runner from first,
        // since his place there went to the batter.
        EXPECT_EQ(PublicViewingRunners::GetMoveRunnersData(it.runs, it.outs, it.before, it.after),
                  it.moves)
            << it.what;
    }
}

TEST_F(LiveScoresTest, ResultsNameTheFielderWhereHeMatters) {
    EXPECT_EQ(Util::GetAtBatResultString(56, 6, true), "遊ゴロ");
    EXPECT_EQ(Util::GetAtBatResultString(1, 7, false), "レフトヒット");
    // A strikeout names no fielder although position 2 is given, and a hit with position 0 has
    // none to name.
    EXPECT_EQ(Util::GetAtBatResultString(52, 2, true), "三振");
    EXPECT_EQ(Util::GetAtBatResultString(1, 0, false), "ヒット");
    EXPECT_EQ(Util::GetInningText(3, false), "3ｳﾗ");
}

TEST_F(LiveScoresTest, BallsThatWereNotMeasuredFlyToTheirFielder) {
    // Direction is 20 in every call, so a 20 in the answer shows that the measured values were
    // used and any other number that they were replaced.
    const auto flight = [](int result, int position, int distance) {
        const auto found = PublicViewingBall::FlightOf(
            {.result = result, .direction = 20, .distance = distance, .position = position});
        return found ? fmt::format("{} {}", found->direction, found->distance) : "none";
    };
    EXPECT_EQ(flight(54, 7, 0), "8 80");
    EXPECT_EQ(flight(56, 6, 0), "10 32");
    // The same result and fielder as in the first line, but a distance above 0 counts as measured
    // and is passed on with its direction.
    EXPECT_EQ(flight(54, 7, 60), "20 60");
    EXPECT_EQ(flight(4, 8, 0), "13 144");
    // A strikeout has no ball in the field, so there is no flight at all, which differs from one
    // of length 0.
    EXPECT_EQ(flight(52, 2, 0), "none");
}

TEST_F(LiveScoresTest, TheLeaguesLieOneBelowTheOther) {
    PublicViewing::TopData data;
    const auto add = [&data](int64_t id, int home, int visit) {
        PublicViewing::TopGameData game;
        game.gameId = id;
        game.team2.teamId = home;
        game.team1.teamId = visit;
        data.games.push_back(game);
    };
    const auto rows = [&data] {
        // The answer holds pointers, so it is asked for anew after every add: push_back may move
        // the games. A null pointer is an empty place.
        std::string ids;
        for (const auto* game : PublicViewingTopUI::GetAlignedGames(data)) {
            ids += game ? std::to_string(game->gameId) : "-";
        }
        return ids;
    };
    add(1, 5, 6);
    add(2, 1, 2);
    add(3, 7, 8);
    // Games 1 and 3 belong together, the gap fills up their row, and game 2 begins the row of the
    // other league.
    EXPECT_EQ(rows(), "13-2");
    add(4, 5, 1);
    // Game 4 pairs team 5 with team 1, one from each league, so it fits neither row; all games
    // then stand in the order in which they came, without gaps.
    EXPECT_EQ(rows(), "1234") << "between the leagues";
}

TEST_F(LiveScoresTest, ANewAtBatHasNoResult) {
    const auto result = [](const char* json) {
        DataManager::DeserializeUpdaeteGame(JSONElement(json), 1);
        return DataManager::GetGameData(1)->play.result.result;
    };
    EXPECT_EQ(result(R"({"updatePlay":true,"play":{"pitches":[{"seq":1}],"result":{"result":4}}})"),
              4);
    // Without an update of the play the last result stays.
    EXPECT_EQ(result(R"({"updatePlay":false})"), 4);
    // This play has a batter but no result. The old 4 must go, or the new batter would be shown
    // with it, while the pitches are kept.
    EXPECT_EQ(result(R"({"updatePlay":true,"play":{"batter":{"name":"x"}}})"), 0);
    EXPECT_EQ(DataManager::GetGameData(1)->play.pitches.size(), 1);
}

// Screens

TEST_F(LiveScoresTest, NothingOfOtherGamesStaysWhenTheyChange) {
    const auto game = [](int id, const char* news) {
        return fmt::format(
            R"({{"gameId":{},"info":{{"status":2,"inning":1}},"team1":{{"teamId":6}},)"
            R"("team2":{{"teamId":5}},"messages":[{}]}})",
            id, news);
    };
    const auto day = [](int time, const std::string& games) {
        return fmt::format(R"({{"interval":2,"update":true,"time":{}{}}})", time, games);
    };
    // A two-second interval lets each wait of 2.5 seconds bring in the reply that was set just
    // before it.
    replies["publicviewing/top"] = day(
        1, R"(,"trouble":true,"games":[)" + game(1, R"({"type":2,"messages":["a run"]})") + "]");
    Open("PUBLICVIEWING_TOP");
    Seconds(1);
    const auto row = World::FindType<PublicViewingTopScoreUI>();
    const auto shows = [&row](std::string_view text) {
        // Hidden labels are searched too, so old news can't linger in a label that is only
        // switched off.
        const auto labels = row->Owner().GetAllBelow<Label>(Include::Inactive);
        return std::ranges::any_of(labels, [&](const auto& each) { return each->Text() == text; });
    };
    EXPECT_TRUE(shows("a run"));
    replies["publicviewing/top"] = day(2, R"(,"games":[)" + game(2, "") + "]");
    Seconds(2.5f);
    EXPECT_FALSE(shows("a run"));
    // The second reply doesn't mention trouble, and a missing flag has to mean false instead of
    // keeping the old value.
    EXPECT_FALSE(DataManager::GetTopData()->trouble);
    replies["publicviewing/top"] = day(3, "");
    Seconds(2.5f);
    EXPECT_FALSE(row->Owner().Active()) << "a day without games";
}

TEST_F(LiveScoresTest, LateAnswersDoNotBringAnotherGameBack) {
    Open("PUBLICVIEWING_TOP");
    replies["publicviewing/detail"] = Game("first");
    const auto& overlay = GUIOverlayManager::I();
    overlay->ShowPublicViewingGame(901);
    Seconds(2);
    const auto detail = PanelOf<PublicViewingDetailUI>();
    EXPECT_TRUE(TextOf(*detail, "Title").ends_with("first"));
    replies["publicviewing/detail"] = Game("second", 0);
    overlay->ShowPublicViewingGameFromNotice(902);
    // Long enough for the first game's closing movement and for two of its four-second intervals,
    // so anything still pending for 901 would have had its chance to interfere.
    Seconds(8);
    EXPECT_TRUE(IsOpen(*detail)) << "the way out of the first ended after the second had opened";
    EXPECT_EQ(detail->GetGameId(), 902);
    EXPECT_TRUE(TextOf(*detail, "Title").ends_with("second"));
}

TEST_F(LiveScoresTest, PitchersStandInTheOrderInWhichTheyCame) {
    Open("PUBLICVIEWING_TOP");
    // The second one was a fielder.
    replies["publicviewing/detail"] =
        R"({"updateInfo": true, "updateDetail": true, "info": {"status": 2, "inning": 3}, "detail": {
            "team2": {"teamId": 5}, "team1": {"teamId": 6, "players": [
                {"name": "third", "pitchingIndex": 3}, {"name": "second", "type": 1, "pitchingIndex": 2},
                {"name": "bench"}, {"name": "first", "pitchingIndex": 1}]}}})";
    GUIOverlayManager::I()->ShowPublicViewingGame(901);
    Seconds(2);
    std::string names;
    // Team 1 is the visiting side, so its pitchers are looked for in this table.
    const Ref<Node> table = PanelOf<PublicViewingDetailUI>()->Owner().Find("Scroll/Visitors");
    for (const auto& row : table->GetAllBelow<PublicViewingPitcherResultUI>(Include::Inactive)) {
        names += TextOf(*row, "Name") + " ";
    }
    // Sorted by pitchingIndex, not by place in the reply. The player without an index never
    // pitched, and the one of type 1 is left out despite his index 2.
    EXPECT_EQ(names, "first third ");
}

TEST_F(LiveScoresTest, TwoTapsOnTheClubsMarkOpenTheGamesOverAnyScene) {
    Open("MATCHUP_2016");
    const auto games = PanelOf<PublicViewingTopUI>();
    const auto mark =
        GUIOverlayManager::I()->GetHeaderUI()->Owner().Find("TeamLogo")->Get<Button>();
    const auto tapTwice = [&] {
        for (int tap = 0; tap < 2; ++tap) {
            mark->onClick(mark->Owner());
            // Two frames between the taps keep them close enough to count as one double tap.
            Frames(2);
        }
        Seconds(1);
        return IsOpen(*games);
    };
    // Until live scores are enabled the mark does nothing, so the setting must still be off when
    // the test starts.
    EXPECT_FALSE(tapTwice());
    GUIOverlayManager::SaveEnablePPVData(true);
    EXPECT_TRUE(tapTwice());
}

TEST_F(LiveScoresTest, ALongMessageComesBackToBeShortened) {
    Open("PUBLICVIEWING_TOP");
    const auto& overlay = GUIOverlayManager::I();
    const auto dialog = overlay->GetDialog<PublicViewingCommentDialog>();
    const auto click = [](UtilUIDialogBase& which, const char* button) {
        which.OnClick(which.Owner().FindDeep(button));
    };
    std::vector<int> answers;
    const std::string longText(21, 'a');
    dialog->Show(longText, [&answers](int number) { answers.push_back(number); });
    Seconds(1);
    click(*dialog, "OK");
    // The text of 21 characters is too long: the comment dialog closes, an advice takes its place,
    // and answering that brings the first one back with the text still in it. The callback isn't
    // called on this way round.
    Seconds(1);
    EXPECT_FALSE(dialog->bAcicve());
    const auto advice = overlay->GetDialog<YesDialog>();
    ASSERT_TRUE(advice->bAcicve());
    click(*advice, "Select0");
    Seconds(1);
    EXPECT_TRUE(dialog->bAcicve());
    EXPECT_EQ(dialog->GetComment(), longText);
    EXPECT_THAT(answers, testing::IsEmpty());
    dialog->Owner().GetBelow<TextInput>()->SetValue("a");
    click(*dialog, "OK");
    Seconds(1);
    // Only the accepted text reaches the callback, and only once.
    EXPECT_THAT(answers, testing::ElementsAre(0));
}

TEST_F(LiveScoresTest, SettingsGoToTheServerAndSwitchTheNoticesOn) {
    replies["publicviewing/setting"] =
        R"({"teamIds":[5,0,13],"noticeStarting":false,"noticeAdditional":false,"noticeEnd":false})";
    PublicViewingSettingDialog::SetNoticeEnabled(false);
    Open("PUBLICVIEWING_TOP");
    const auto dialog = GUIOverlayManager::I()->GetDialog<PublicViewingSettingDialog>();
    dialog->Show(nullptr);
    Seconds(1);
    const auto click = [&dialog](const char* button) {
        dialog->OnClick(dialog->Owner().FindDeep(button));
    };
    click("Team11");
    click("Score");
    // Showing the dialog asked for the settings; that request is dropped so that only the saving
    // one is examined.
    TakeRequests();
    click("OK");
    // The player's switch is already on here, before any time has passed for the server's answer.
    EXPECT_TRUE(PublicViewingSettingDialog::IsNoticeEnabled());
    Seconds(1);
    // Flags travel as 1 and 0 and the teams as one text. Neither 0 nor 13 from the reply comes
    // back, and the number on a team's button isn't the team's number.
    EXPECT_THAT(TakeRequests(),
                testing::HasSubstr(R"("noticeAdditional":1,"noticeEnd":0,"noticeStarting":0,)"
                                   R"("teamIds":"5,6")"));
    EXPECT_FALSE(dialog->bAcicve());
    PublicViewingSettingDialog::SetNoticeEnabled(false);
}

TEST_F(LiveScoresTest, SettingsThatComeAfterTheSceneWasLeftOpenNothing) {
    Open("PUBLICVIEWING_TOP");
    replies["publicviewing/setting"] = "";
    GUIOverlayManager::I()->GetDialog<PublicViewingSettingDialog>()->Show(nullptr);
    Seconds(1);
    OpenScene(SceneType::DUGOUT_2016);
    Seconds(1);
    // The answer is handed over by hand after the scene has changed. It must not open the dialog
    // there, nor leave the screen blocked for touches.
    NetworkManager::order().onReceiveResponce(DBRequestId::PPV_OTHER, "{}");
    Seconds(3);
    EXPECT_FALSE(GUIOverlayManager::I()->IsDialogOpen());
    EXPECT_FALSE(GUIOverlayManager::I()->IsActiveBlockTouch());
}

TEST_F(LiveScoresTest, TheBannerShowsEachNoticeWhereTheSceneAllowsIt) {
    replies["publicviewing/notice"] =
        R"({"time":1,"interval":30,"update":true,"notice":[
            {"type":10,"gameId":1,"team1":{"teamId":6},"team2":{"teamId":5},"messages":["a"]},
            {"type":10,"gameId":2,"team1":{"teamId":6},"team2":{"teamId":5},"messages":["b"]}]})";
    Open("PUBLICVIEWING_TOP");
    const auto banner = PanelOf<PublicViewingNoticeUI>();
    // Empties the record, waits, and tells whether notices were asked for during just that time.
    const auto asked = [this](float seconds) {
        TakeRequests();
        Seconds(seconds);
        return TakeRequests().find("publicviewing/notice") != std::string::npos;
    };
    // The scene allows notices but the player has them off, and it takes both for a request.
    GUIOverlayManager::SetPPVNoticeEnabled(true);
    EXPECT_FALSE(asked(3)) << "the player doesn't want any";
    PublicViewingSettingDialog::SetNoticeEnabled(true);
    EXPECT_TRUE(asked(3));
    EXPECT_TRUE(IsOpen(*banner));
    EXPECT_EQ(TextOf(*banner, "Body/Text"), "a");
    replies["publicviewing/notice"] = R"({"update":false,"notice":[]})";
    // The notices take turns without a new request: "a" first, "b" within the next five seconds,
    // and after about 15 seconds in all the banner closes.
    EXPECT_FALSE(asked(5));
    EXPECT_EQ(TextOf(*banner, "Body/Text"), "b");
    EXPECT_FALSE(asked(7));
    EXPECT_FALSE(IsOpen(*banner));
    // These 20 seconds bring the total to about 35, past the interval of 30, so one more request
    // goes out; its reply has no update and the banner stays shut.
    EXPECT_TRUE(asked(20));
    EXPECT_FALSE(IsOpen(*banner));
    GUIOverlayManager::SetPPVNoticeEnabled(false);
    // 35 seconds would be enough for another request if the scene still allowed one.
    EXPECT_FALSE(asked(35));
    PublicViewingSettingDialog::SetNoticeEnabled(false);
}

TEST_F(LiveScoresTest, TheBannerGoesWhenAllNewsAreOfTheGameOnShow) {
    Open("PUBLICVIEWING_TOP");
    const auto banner = PanelOf<PublicViewingNoticeUI>();
    const auto show = [&banner](const char* notices) {
        // Puts the notices into DataManager directly, from where ShowFetched takes them, so no
        // request or interval is involved.
        DataManager::DeserializeNotification(
            JSONElement(R"({"update":true,"notice":[)" + std::string(notices) + "]}"));
        banner->ShowFetched(0);
    };
    show(R"({"type":10,"gameId":2},{"type":10,"gameId":2},{"type":10,"gameId":2})");
    Seconds(6);
    EXPECT_TRUE(IsOpen(*banner));
    replies["publicviewing/detail"] = Game("open", 0);
    GUIOverlayManager::I()->ShowPublicViewingGame(901);
    Seconds(1);
    // The banner is still busy with game 2 when news of 901 alone arrives. As that game is already
    // open in the detail panel, nothing is left to show and the banner has to close.
    show(R"({"type":10,"gameId":901})");
    Seconds(1);
    EXPECT_FALSE(IsOpen(*banner));
}

TEST_F(LiveScoresTest, NoticesThatFailAreNotAskedForAgainInTheSameScene) {
    PublicViewingSettingDialog::SetNoticeEnabled(true);
    Open("PUBLICVIEWING_TOP");
    const auto asked = [this](float seconds) {
        TakeRequests();
        Seconds(seconds);
        return TakeRequests().find("publicviewing/notice") != std::string::npos;
    };
    replies["publicviewing/notice"] = R"({"error":"down"})";
    GUIOverlayManager::SetPPVNoticeEnabled(true);
    EXPECT_TRUE(asked(3));
    // Closing the dialog this late must not count as a fresh start: the wait that follows it stays
    // without a request.
    Seconds(130);  // the player reads the error late
    GUIOverlayManager::DialogForceClose();
    EXPECT_FALSE(asked(130));
    // The flag is already true, so it is the call itself that allows another try after a failure.
    GUIOverlayManager::SetPPVNoticeEnabled(true);  // as the next scene does
    EXPECT_TRUE(asked(3));
    GUIOverlayManager::DialogForceClose();
    PublicViewingSettingDialog::SetNoticeEnabled(false);
}
