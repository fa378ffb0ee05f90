/*
 * Plays the panel pitching scenes from outside: a test prepares a reply or a saved throw, opens a
 * scene, lets frames pass, clicks or taps, and then looks at the requests, errors and calls this
 * led to. What the scene reads while opening has to be set before Open, and requests are often
 * taken once before the decisive step so that the final check tells of that step alone. The last
 * tests do the same for the separate prototype board with its quests. Saved settings and static
 * members outlive a scene, so the fixture clears them.
 */
#include "engine/files/Settings.h"
#include "engine/graphics/Screen.h"
#include "engine/input/Input.h"
#include "game/app/Debug.h"
#include "game/data/PlayerPrefsUtils.h"
#include "game/events/panelpitching/StruckoutManager.h"
#include "game/events/panelpitching/StruckoutScene.h"
#include "game/events/panelpitching/StruckoutTopData.h"
#include "game/events/panelpitching/board/BallCourseDecider.h"
#include "game/events/panelpitching/pitch/ControlGradeDeciderCircle.h"
#include "game/events/panelpitching/prototype/StruckoutController.h"
#include "game/events/panelpitching/prototype/StruckoutScene.h"
#include "game/events/panelpitching/top/StruckoutTopManager.h"
#include "game/events/panelpitching/top/Struckout_EnergyRecoverDialog.h"
#include "game/ui/Screens.h"
#include "game/ui/dialogs/InfomationDialog.h"
#include "tests/game/SceneTest.h"

using namespace game;

namespace {

// The game's own key, so the tests write the saved throw where StruckoutManager looks for it.
constexpr const char* SavedThrow = Struckout::StruckoutManager::PITCHING_RESULT_PLAYER_PREFS_KEY;

class PanelPitchingSceneTest : public SceneTest {
protected:
    // Cleared before as well as after, since a throw left in the settings would be sent again or
    // dropped by the next game that opens.
    PanelPitchingSceneTest() { Settings::Delete(SavedThrow); }
    ~PanelPitchingSceneTest() override {
        Settings::Delete(SavedThrow);
        Struckout::StruckoutTopData::StageId = 0;
        Struckout::StruckoutTopData::IsTestMode = false;
    }

    /// A finger on a developers' menu, in parts of the screen from the top left.
    void Tap(float x, float y) {
        const Vec2 size(Screen::Width(), Screen::Height());
        Input& input = World::Get<Input>();
        // Input counts y from the bottom while the menus are described from the top, hence 1 - y:
        // a tap at 0.085 lands at 0.915 of the height. The frames between down and up let the menu
        // notice the press before the release.
        input.FingerDown(0, Vec2(x, 1 - y) * size);
        Frames(2);
        input.FingerUp(0, Vec2(x, 1 - y) * size);
        Frames(2);
    }
    // Needs a running game, so call it after a scene with a StruckoutManager has been loaded.
    Struckout::StruckoutStatus& Game() { return Struckout::StruckoutManager::I()->Status(); }
};

}  // namespace

TEST_F(PanelPitchingSceneTest, ThrowThatTheServerNeverGotIsSentAgain) {
    // The reply stands at pitcher 8, the last of nine, and the saved throw has the same index. It
    // therefore belongs to the throw that the server is still waiting for, and sending it ends the
    // game.
    PlayerPrefsUtils::SetObject(SavedThrow, Struckout::PitchingResult{8, {12, 13}});
    Open("STRUCK_OUT_last");
    const std::string requests = TakeRequests();
    EXPECT_NE(requests.find("eventstruckout/pitching-play"), requests.npos) << requests;
    EXPECT_TRUE(Game().WhetherFinishGame) << "it was the last one";
    EXPECT_FALSE(Settings::Has(SavedThrow));
}

TEST_F(PanelPitchingSceneTest, OlderThrowIsForgotten) {
    // Index 3 is behind the 8 of the reply, so the server already has that throw. It must be
    // removed without a request, or it would be looked at again each time.
    PlayerPrefsUtils::SetObject(SavedThrow, Struckout::PitchingResult{3, {12}});
    Open("STRUCK_OUT_last");
    EXPECT_EQ(TakeRequests().find("pitching-play"), std::string::npos);
    EXPECT_EQ(Game().currentPitcherIndex, 8);
    EXPECT_FALSE(Settings::Has(SavedThrow));
}

TEST_F(PanelPitchingSceneTest, UnreadableGameLeadsBackToTheTop) {
    Struckout::StruckoutTopData::StageId = 101;
    // An empty list of panels makes the whole game unreadable. The player must land on the top
    // screen instead of being left in a broken game.
    Open("STRUCK_OUT", R"({"panels": []})");
    Seconds(3);
    EXPECT_TRUE(Struckout::StruckoutTopManager::I());
    EXPECT_NE(TakeErrors().find("the game can't be read"), std::string::npos);
}

TEST_F(PanelPitchingSceneTest, GameThatTheServerWontResumeIsNotResumedForEver) {
    // The refusal stays in place for the whole test, so each attempt to resume fails in the same
    // way.
    replies["eventstruckout/pitching-ready"] = R"({"error": "本日のイベントは終了しました"})";
    Open("STRUCK_OUT_last");
    for (int refusal = 0; refusal < 2; ++refusal) {
        Click<InfomationDialog>("Select0", 4);
        const auto top = Struckout::StruckoutTopManager::I();
        ASSERT_TRUE(top);
        // After the first refusal the top offers to resume once more, and touch is off behind that
        // dialog. After the second it offers nothing and can be used, which ends the circle.
        EXPECT_EQ(top->IsOnTouchEnable(), refusal == 1);
        if (refusal == 0) Click<InfomationDialog>("Select0", 4);  // which resumes it
    }
}

TEST_F(PanelPitchingSceneTest, ServerHearsNothingOfATestGame) {
    World::Load("StruckoutBurst");
    Frames(3);
    const auto scene = World::FindType<Struckout::StruckoutScene>();
    ASSERT_TRUE(scene);
    scene->ChooseJson();
    Frames(2);
    Tap(0.5f, 0.34f);  // the first row, below the field and its button
    Seconds(2);
    EXPECT_TRUE(Struckout::StruckoutTopData::IsTestMode);
    // A panel in the first slot proves that a game was really loaded, so the lack of requests
    // below is not due to an empty scene.
    EXPECT_TRUE(Game().StruckoutPanelIds[0]);
    EXPECT_EQ(TakeRequests(), "");
    TakeErrors();  // nobody has loaded the pictures
}

TEST_F(PanelPitchingSceneTest, DevelopersAddPointsToADifficulty) {
    Open("STRUCK_OUT_TOP");
    Seconds(1);
    Debug::SetEnable(true);
    Frames(2);
    // Drops what opening the top has sent, so the search below sees what the taps caused.
    TakeRequests();
    Tap(0.15f, 0.085f);
    Tap(0.5f, 0.285f);  // points
    Tap(0.1f, 0.035f);  // of the second difficulty
    Tap(0.5f, 0.105f);
    // Taken before the wait, so that the check looks at what the taps sent and not at what
    // follows.
    const std::string requests = TakeRequests();
    Seconds(2);  // the host shows the news
    // Debug mode is global and would change the tests that run after this one.
    Debug::SetEnable(false);
    TakeErrors();  // in this mode missing pictures are told
    EXPECT_NE(requests.find(R"("point":1000,"stageId":102})"), requests.npos) << requests;
}

TEST_F(PanelPitchingSceneTest, TopLivesWithNearlyNothing) {
    // The end of the day lies far in the future, so the event counts as running. Everything else a
    // full reply would bring, such as stages and energy, is absent, and each state must still be
    // reached and kept.
    const auto top = Open<Struckout::StruckoutTopManager>(
        "STRUCK_OUT_TOP", R"({"eventStatus": 1, "endDailyUTime": 4000000000})");
    ASSERT_TRUE(top);
    Seconds(1);
    top->ChangeState(Struckout::StruckoutTopState::SelectStage);
    Seconds(6);
    EXPECT_EQ(top->State(), Struckout::StruckoutTopState::SelectStage);
    replies["eventstruckout/ranking"] = "{}";
    top->ChangeState(Struckout::StruckoutTopState::Ranking);
    Seconds(1);
    EXPECT_EQ(top->State(), Struckout::StruckoutTopState::Ranking);
}

TEST_F(PanelPitchingSceneTest, TapInTimeIsPerfectHoweverSlowThePhoneIs) {
    constexpr float usual = 1 / 30.0f;
    // 0.35 + 0.95 * 0.9 = 1.205 seconds after Show.
    constexpr float closed = 0.35f + 0.95f * 0.9f;  // seconds: shown, and nearly closed
    Open("STRUCK_OUT");
    Seconds(4);
    auto& input = World::Get<Input>();
    const Vec2 below(Screen::Width() / 2, Screen::Height() / 10);
    const auto circle = Struckout::ControlGradeDeciderCircle::I();
    ASSERT_TRUE(circle);
    circle->SetParameterStage(2);
    circle->SetCloseSpeedStage(0);
    for (const int rate : {30, 20, 12}) {
        // The phase shortens the first frame, so the right moment falls at a different place
        // within a later frame. Three rates and five phases make fifteen rounds.
        for (const float phase : {0.1f, 0.3f, 0.5f, 0.7f, 0.9f}) {
            const float frame = 1 / static_cast<float>(rate);
            // Starts with a grade that fails the check, so a callback that never comes is noticed.
            auto grade = Struckout::ControlGrade::CANCELED;
            circle->Show(Vec3(0), [&grade](Struckout::ControlGrade decided) { grade = decided; });
            // Longer frames move the touch later by half of what they exceed the usual frame:
            // nothing at 30 frames a second, about 0.008 seconds at 20 and 0.025 at 12. The loop
            // below stops when the next frame would reach this moment, so the finger goes down at
            // the start of the frame that contains it.
            const double touch = Time::Now() + closed + (frame - usual) / 2;
            Frames(1, frame * phase);
            while (Time::Now() + frame < touch) Frames(1, frame);
            input.FingerDown(0, below);
            Frames(1, frame);
            input.FingerUp(0, below);
            Frames(1, frame);
            EXPECT_EQ(grade, Struckout::ControlGrade::PERFECT)
                << rate << " frames, phase " << phase;
        }
    }
}

TEST_F(PanelPitchingSceneTest, WithoutEnergyNothingIsPlayed) {
    const auto top = Open<Struckout::StruckoutTopManager>("STRUCK_OUT_TOP_burst");
    Seconds(1);
    TakeRequests();
    // The choice has to end in a dialog before anything is sent, as the reply leaves no energy to
    // play with.
    top->SelectStage(Struckout::StageRank::Easy, 101);
    Seconds(1);
    EXPECT_TRUE(Dialog<InfomationDialog>()->bAcicve());
    EXPECT_EQ(TakeRequests(), "");
}

TEST_F(PanelPitchingSceneTest, NoCanIsTakenForEnergyThatHasComeBackMeanwhile) {
    const auto top = Open<Struckout::StruckoutTopManager>("STRUCK_OUT_TOP", R"({
        "eventStatus": 1, "endDailyUTime": 4000000000, "items": {"potionCount": 1},
        "energy": {"energy": 4, "maxEnergy": 5, "refreshEnergySec": 15, "maxRefreshEnergySec": 99}})");
    ASSERT_TRUE(top);
    Seconds(1);
    top->ShowAddEnergyDialog();
    // One unit is missing and returns after 15 seconds, so after these 16 energy is full at 5
    // while the dialog opened at 4 is still on the screen. The click must count energy anew
    // instead of using what was missing when the dialog opened.
    Seconds(16);
    TakeRequests();
    Click<Struckout::Struckout_EnergyRecoverDialog>("recovery_Select_01");
    EXPECT_TRUE(Dialog<InfomationDialog>()->bAcicve()) << "it says that there is enough";
    EXPECT_EQ(TakeRequests(), "");
}

TEST_F(PanelPitchingSceneTest, WithoutRankingsTheNewsPageFollows) {
    const auto top = Open<Struckout::StruckoutTopManager>("STRUCK_OUT_TOP");
    ASSERT_TRUE(top);
    Seconds(1);
    replies["eventstruckout/ranking"] = R"({"error": "混み合っています"})";
    top->ChangeState(Struckout::StruckoutTopState::Ranking);
    Seconds(1);
    TakeCalls();
    // Closing the error must not leave the player on an empty ranking page. The call to the host
    // with the news address shows that he is led on.
    Click<InfomationDialog>("Select0");
    const std::string calls = TakeCalls();
    EXPECT_NE(calls.find(R"({"url":"/news"})"), calls.npos) << calls;
}

// The board with quests

TEST(StageDataListTest, KeepsQuestsById) {
    StageDataList list;
    // The limit records how many quests were stored at the time of saving. The first 5 gets 10, id
    // 0 is not stored, 2 therefore gets 11, and the second 5 gets 12 and replaces the first
    // without adding an entry.
    for (const int id : {5, 0, 2, 5}) {
        auto quest = StageDataList::DefaultData();
        quest.id = id;
        quest.limit = 10 + static_cast<int>(list.m_QuestConditions.size());
        list.Save(quest);
    }
    list.m_QuestConditions.emplace_back();  // without an id
    // Removes the entry without an id and sorts the rest, so 2 comes before 5 although it was
    // saved later.
    list.DeleteAndOrder();
    ASSERT_EQ(list.m_QuestConditions.size(), 2u);
    EXPECT_EQ(list.m_QuestConditions[0].id, 2);
    EXPECT_EQ(list.GetParam(5)->limit, 12) << "the later one took its place";
    // An unknown id yields the default quest, nine panels, rather than a failure.
    EXPECT_EQ(list.Load(9).count, 9);
    list.m_QuestConditions.resize(1);
    list.m_QuestConditions[0].objectInfos = {{StruckoutStage::ObjectType::BONUS, {0.5f, 2, -1}}};
    const std::string table = ExportStageDataList::Table(list.m_QuestConditions);
    // The first line of the table holds headings and is skipped. The last column joins an object's
    // type and its three numbers with commas.
    EXPECT_EQ(table.substr(table.find('\n') + 1),
              "2\t11\tパネルを9枚抜け！\t1\t9\t0\t0\t1,0.5,2,-1\n");
}

TEST(StruckoutBallTest, TellsPanelsByTheirMaterial) {
    EXPECT_EQ(StruckoutBall::NumberOf("p_3"), 3);
    EXPECT_EQ(StruckoutBall::NumberOf("p_10_back"), 10);
    // A name needs the p_ and a number after it. 0 means no panel, which is clear because panels
    // count from 1.
    for (const char* name : {"p", "p_", "p_back", "3"}) EXPECT_EQ(StruckoutBall::NumberOf(name), 0);
}

TEST_F(PanelPitchingSceneTest, QuestIsClearedAndTheNextOneFollows) {
    World::Load("StruckoutPrototype");
    Frames(3);
    const auto board = World::FindType<StruckoutController>();
    ASSERT_TRUE(board);
    std::string quest;
    // Set before Load, so the text of each quest reaches the test from the start.
    board->SetQuestDiscriptionCallBack([&quest](const std::string& text) { quest = text; });
    board->Load();
    // Three panels that form no line must leave the first quest open, which the check after the
    // wait confirms.
    for (const int panel : {3, 5, 9}) board->PanelStateChange(panel);
    Seconds(3);
    EXPECT_EQ(board->CurrentQuest(), 1);
    board->PanelStateChange(1);  // 1, 5 and 9 are a line
    Seconds(3);
    EXPECT_EQ(board->CurrentQuest(), 2);
    EXPECT_EQ(quest, "パネルを9枚抜け！");
    EXPECT_EQ(board->Obstacles().size(), 2u);
    // The new quest starts with a whole board, so the four panels broken before no longer count.
    EXPECT_EQ(std::ranges::count(board->PanelState(), true), 0);
}

TEST_F(PanelPitchingSceneTest, PrototypeReadsItsPlay) {
    Open("STRUCK_OUT_TOP");  // brings the music
    World::Load("StruckoutPrototype");
    Frames(3);
    // Without the Struckout namespace this is the prototype's scene, not the StruckoutScene that
    // the test game above looks for.
    const auto scene = World::FindType<StruckoutScene>();
    scene->onEnterScene();
    Seconds(3);
    EXPECT_EQ(scene->Data().lstTargetData.size(), 2u);
    EXPECT_EQ(scene->Data().gameInfo.m_lstBallType.size(), 17u);
    EXPECT_TRUE(scene->Data().cBatterParam);
}
