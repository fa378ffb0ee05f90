/*
 * Drives the quest batting scenes without real pitches: a test opens a scene, posts the result of
 * a swing to the BattingManager and then looks at the requests sent and the dialogs shown. Server
 * answers come from the replies map, which has to be filled before the action that asks for them.
 * Time moves on only when a test calls Frames or Seconds, so each dialog click is preceded by a
 * wait. The last test needs no scene, as it calls a static rule directly.
 */
#include "game/batting/Ball.h"
#include "game/batting/modes/BattingBoss2016Scene.h"
#include "game/batting/modes/BattingMission2016Scene.h"
#include "game/batting/modes/BattingNormal2016Scene.h"
#include "game/batting/modes/BattingRetryDialog.h"
#include "game/batting/modes/Levelup2016.h"
#include "game/ui/GUIOverlayManager.h"
#include "game/ui/dialogs/InfomationDialog.h"
#include "game/ui/dialogs/ItemGetDialogUI.h"
#include "game/ui/dialogs/TextDialog.h"
#include "tests/game/SceneTest.h"

using namespace game;

namespace {

constexpr auto BossResult = "quest2016/bossbattingresult";
constexpr auto PlayResult = "quest2016/battingplay";

/// The test says how swings end.
class QuestBattingTest : public SceneTest {
protected:
    template <class Scene>
    Ref<Scene> Enter(const std::string& document) {
        // The manager is looked up after the scene is open, because it belongs to that scene.
        const Ref<Scene> scene = Open<Scene>(document);
        manager = World::FindType<BattingManager>();
        return scene;
    }

    // Lets three frames pass so that a request can go out, then takes the whole log and counts the
    // path in it. The log is emptied, so a second call sees just what came since, and requests to
    // other paths are lost with it.
    int Requests(std::string_view path) {
        Frames(3);
        const std::string requests = TakeRequests();
        int count = 0;
        for (size_t at = 0; (at = requests.find(path, at)) != requests.npos; ++at) ++count;
        return count;
    }
    void Result(BattingManager::BattingResult result) {
        manager->PostBattingResult(result, BattingManager::BattedBallDirection::Center);
    }
    template <class T>
    static Ref<T> Dialog() {
        // Yields the dialog whether or not it is showing; bAcicve tells which.
        return GUIOverlayManager::I()->GetDialog<T>();
    }

    Ref<BattingManager> manager;
};

}  // namespace

TEST_F(QuestBattingTest, WhoGivesUpSendsNoSecondResult) {
    const auto scene = Enter<BattingBoss2016Scene>("BATTING_BOSS_2016");
    replies[BossResult] = "";
    scene->TogglePause(true);
    scene->OnClickBack();
    Seconds(1);
    Dialog<YesNoDialog2016>()->OnClickSelect(nullptr, UtilUIDialogBase::YES);
    Seconds(1);
    EXPECT_EQ(Requests(BossResult), 1);
    EXPECT_FALSE(manager->GetPause()) << "the play must not stand still behind the next scene";
    // These results arrive after the player has given up and must neither send a second result nor
    // count for the stage.
    for (int i = 0; i < 12; ++i) Result(BattingResult::HOMERUN);  // the ball was in the air
    EXPECT_EQ(Requests(BossResult), 0);
    scene->OnClickBack();
    Seconds(1);
    EXPECT_FALSE(Dialog<YesNoDialog2016>()->bAcicve());
}

TEST_F(QuestBattingTest, AStageWithoutMissionsIsPlayedToItsLastBall) {
    Open("BATTING_BOSS_2016", R"({"stage": {"ballCount": 1}, "playData": {"missions": []}})");
    manager = World::FindType<BattingManager>();
    Result(BattingResult::WHIFF);
    // An empty mission list must not pass for a goal reached. The result goes out later, once the
    // single ball has been played to its end.
    EXPECT_EQ(Requests(BossResult), 0);
    Seconds(15);
    EXPECT_EQ(Requests(BossResult), 1);
}

TEST_F(QuestBattingTest, WhoReachesHisGoalExactlyHasWon) {
    // The five ratios are equal, so the timing of the hit does not matter: 60 * 100 / 100 = 60,
    // just the target. Eight balls are still left, yet the result is sent at once.
    Open("BATTING_BOSS_2016", R"({
        "stage": {"ballCount": 9, "baseScore": 60, "hitTimingRatio": [100, 100, 100, 100, 100]},
        "playData": {"missions": [{"targetCount": 60}]}})");
    manager = World::FindType<BattingManager>();
    Result(BattingResult::SINGLE_HIT);
    EXPECT_EQ(Requests(BossResult), 1) << "no further ball is needed";
    Seconds(10);
    EXPECT_FALSE(Dialog<BattingRetryDialog>()->bAcicve());
}

TEST_F(QuestBattingTest, WhoStaysGoesOnAsHeWas) {
    const auto scene = Enter<BattingBoss2016Scene>("BATTING_BOSS_2016");
    // The unpaused round has to come first, since the paused one leaves the scene paused. Asking
    // to leave pauses the play in both, and the answer NO must bring back the state from before.
    for (const bool isPaused : {false, true}) {
        if (isPaused) scene->TogglePause(true);
        scene->OnClickBack();
        Seconds(1);
        EXPECT_TRUE(manager->GetPause());
        Dialog<YesNoDialog2016>()->OnClickSelect(nullptr, UtilUIDialogBase::NO);
        Seconds(1);
        EXPECT_EQ(manager->GetPause(), isPaused);
    }
}

TEST_F(QuestBattingTest, RewardsOfAMissShowOnceWhateverComesFirst) {
    const auto scene = Enter<BattingNormal2016Scene>("BATTING_2016");
    replies[PlayResult] =
        R"({"playData":{"requiredAction":0,"missionIncentives":[{"text":"a","imgUrl":"img/a.png"}]}})";
    const auto dialog = Dialog<ItemGetDialogUI>();
    for (const bool isReplyFirst : {true, false}) {
        Result(BattingResult::WHIFF);
        if (!isReplyFirst) manager->DoBattingResultAction();
        // Requests also runs the frames in which the reply comes in, so calling
        // DoBattingResultAction before or after it sets the order of the two events. In both
        // orders there must be one request and one dialog, which stays closed once it is closed.
        EXPECT_EQ(Requests(PlayResult), 1);
        if (isReplyFirst) manager->DoBattingResultAction();
        Seconds(1);
        EXPECT_TRUE(dialog->bAcicve());
        dialog->OnClickClose(nullptr);
        Seconds(1);
        EXPECT_FALSE(dialog->bAcicve());
    }
}

TEST_F(QuestBattingTest, WhoseClockIsAheadIsOfferedACanWhenTheServerRefusesASwing) {
    Enter<BattingNormal2016Scene>("BATTING_2016");
    constexpr int ahead = 600, points = 3;
    replies[PlayResult] = fmt::format(
        R"({{"user":{{"act":{},"maxAct":60,"refActSec":{}}},"playData":{{"requiredAction":5}}}})",
        points, Date::Now() - points * CommonData::User::REFRESH_SEC - ahead);
    Result(BattingResult::WHIFF);
    Seconds(3);
    EXPECT_FALSE(Dialog<YesNoDialog2016>()->bAcicve());
    // The server's refusal, which says that stamina is short, overrides the local count: after the
    // message is dismissed the can is offered, and the scene stays open.
    replies[PlayResult] = R"({"error":"スタミナが足りません"})";
    Result(BattingResult::WHIFF);
    Seconds(1);
    Click<InfomationDialog>("Select0");
    EXPECT_TRUE(Dialog<YesNoDialog2016>()->bAcicve());
    EXPECT_EQ(World::ActiveScene(), "Batting2016");
}

TEST_F(QuestBattingTest, CalledStrikeAsksTheServerNothing) {
    Enter<BattingNormal2016Scene>("BATTING_2016");
    manager->SetStopPitching(true);
    Result(BattingResult::STRIKE);
    EXPECT_EQ(Requests(PlayResult), 0);
    // A called strike has no reply to wait for, so pitching has to be released without one.
    EXPECT_FALSE(manager->GetStopPitching());
}

TEST_F(QuestBattingTest, BrixaBallLooksSpecialWhileItIsOn) {
    const auto scene = Enter<BattingNormal2016Scene>("BATTING_2016");
    // The banner may be inactive until the ball is used, and a plain search could miss it.
    const auto banner = World::FindType<UsedBrixaBall>(Include::Inactive);
    const auto plain = manager->Ball->BallMaterial();
    scene->SetBrixaBallUse(true);
    Seconds(0.5f);
    EXPECT_FLOAT_EQ(banner->Owner().LocalPosition().x, 0);
    EXPECT_NE(manager->Ball->BallMaterial(), plain);
    scene->SetBrixaBallUse(false);
    // No wait here: the plain material must be back as soon as the call returns.
    EXPECT_EQ(manager->Ball->BallMaterial(), plain);
}

TEST_F(QuestBattingTest, PointsOfALevelAreSharedOut) {
    Enter<BattingNormal2016Scene>("BATTING_2016");
    const auto dialog = Dialog<Levelup2016>();
    const Ref<Node> random = dialog->Owner().Find("Random");
    struct Case {
        int stamina, points;
        std::string answer;  // cost and stamina
    };
    // Stamina gets just the room left below 2000 and cost the rest: 1995 leaves room for 5 of 10
    // points, 1999 for 1 of 7. At 2400 the room must count as 0, not as a negative number.
    for (const Case& test : {Case{1995, 10, "5 5"}, Case{1999, 7, "6 1"}, Case{2000, 4, "4 0"},
                             Case{2400, 4, "4 0"}}) {
        std::string answer;
        dialog->Show({.points = test.points, .cost = 100, .stamina = test.stamina},
                     [&answer](Levelup2016::Points shared) {
                         answer = fmt::format("{} {}", shared.cost, shared.stamina);
                     });
        Seconds(1);
        dialog->OnClickMisc(random);
        dialog->OnClickOK(nullptr);
        Seconds(1);
        EXPECT_EQ(answer, test.answer) << test.stamina;
    }
}

TEST(BattingMissionTest, PulledHomeRunsDependOnTheBattersSide) {
    using enum BattingData2016::MissionType;
    using enum EBATTING_RESULT_DIRECTION;
    const auto counts = [](auto mission, auto result, auto direction, bool isRight) {
        return BattingMission2016Scene::Counts(mission, result, direction, isRight);
    };
    // A right-handed batter pulls to the left and a left-handed one to the right; NagashiHR wants
    // the opposite side. Either kind of home run counts, a double is no single, and an unknown
    // mission counts nothing.
    EXPECT_TRUE(counts(HippariHR, EBATTING_RESULT::HOMERUN, LEFT, true));
    EXPECT_TRUE(counts(HippariHR, EBATTING_RESULT::SP_HOMERUN, RIGHT, false));
    EXPECT_FALSE(counts(HippariHR, EBATTING_RESULT::HOMERUN, RIGHT, true));
    EXPECT_TRUE(counts(NagashiHR, EBATTING_RESULT::HOMERUN, RIGHT, true));
    EXPECT_FALSE(counts(Hit1B, EBATTING_RESULT::TWOBASE_HIT, LEFT, true));
    EXPECT_FALSE(counts(Unknown, EBATTING_RESULT::HOMERUN, LEFT, true));
}
