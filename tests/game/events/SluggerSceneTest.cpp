/*
 * Plays the slugger event through whole scenes: batting, top and ranking are opened with prepared
 * server replies, time is moved on by frames or seconds, and the outcome is read from live objects
 * and from the requests sent meanwhile. Replies have to be in place before a scene opens, since
 * opening can already send a play request. Strike count, pending result, debug settings and time
 * scale are static and outlive a scene, so one test could disturb the next.
 */
#include <set>

#include "engine/files/Settings.h"
#include "engine/graphics/Renderer.h"
#include "game/app/Debug.h"
#include "game/app/SceneManager.h"
#include "game/app/SceneType.h"
#include "game/batting/Ball.h"
#include "game/batting/BatterController.h"
#include "game/batting/PitcherController.h"
#include "game/events/slugger/batting/BatterController_YakyuBan.h"
#include "game/events/slugger/batting/BattingYakyuBanScene.h"
#include "game/events/slugger/hud/YakyuBanDialogs.h"
#include "game/events/slugger/ranking/YakyuBanRankingScene.h"
#include "game/events/slugger/top/YakyuBanTopScene.h"
#include "game/ui/Screens.h"
#include "tests/game/SceneTest.h"

using namespace game;

namespace {

constexpr const char* Play = "eventslugger/batting-play";

class SluggerSceneTest : public SceneTest {
protected:
    // Strikes or a result left in the save by an earlier test would be settled as soon as a
    // batting scene opens, so it is emptied both before and after.
    SluggerSceneTest() { YakyuBanData::ClearSaveData(); }
    ~SluggerSceneTest() override { YakyuBanData::ClearSaveData(); }

    static int Count(const std::string& text, std::string_view part) {
        int count = 0;
        // Moves on by one character after a match, so overlapping matches count too: "aa" is found
        // twice in "aaa".
        for (size_t at = text.find(part); at != text.npos; at = text.find(part, at + 1)) ++count;
        return count;
    }

    /// Waits until a pitched ball is so near, and swings.
    bool SwingAt(float offset) {
        for (int frame = 0; frame < 1800; ++frame) {
            const auto& batter = BatterController::I();
            const auto& game = batter ? batter->GameController() : nullptr;
            // The pointers are tested first, as each may be missing in a given frame. With offset
            // 4 and the impact point at z 1, a ball at 5.5 is 4.5 away and waits, while one at 4.9
            // is 3.9 away and is swung at. A ball already past the impact point passes as well.
            if (game && game->Ball && game->Ball->IsPitchingBallActive() && batter->IsEnableSwing &&
                game->Ball->GetPosition().z - game->PitcherController->ImpactPos.z < offset) {
                batter->Swing();
                return true;
            }
            Frames(1);
        }
        return false;
    }
};

}  // namespace

TEST_F(SluggerSceneTest, ThirdStrikeBeforeTheProgramEndedIsAnOut) {
    // A pitch is counted as a strike before it is over, so a saved 3 is what remains when the
    // program ends during the last one. Opening the scene has to settle it with one play request
    // and set the count back to 0.
    YakyuBanData::SetStrikeCount(3);
    const auto game = Open<BattingYakyuBanScene>("YAKYUBAN_BATTING_last");
    ASSERT_TRUE(game);
    EXPECT_EQ(game->m_cData->m_Status.outs, 3);
    EXPECT_EQ(Count(TakeRequests(), Play), 1);
    EXPECT_EQ(YakyuBanData::StrikeCount(), 0);
}

TEST_F(SluggerSceneTest, ResultThatTheServerNeverGotIsSentAgain) {
    YakyuBanData::SetSaveData({.batter = 3, .panel = 7, .panelScale = 1.25f});
    const auto game = Open<BattingYakyuBanScene>("YAKYUBAN_BATTING_last");
    ASSERT_TRUE(game);
    EXPECT_EQ(game->m_cData->m_Status.doubles, 2);
    EXPECT_EQ(YakyuBanData::PanelID(), -1);
}

TEST_F(SluggerSceneTest, AnOutWhoseAnswerGotLostIsThatOfTheSameBatterTheNextTime) {
    YakyuBanData::SetStrikeCount(3);
    replies[Play] = R"({"error": "通信が途中で切れました。", "noAnswer": true})";
    Open("YAKYUBAN_BATTING");
    // The out stays pending together with its batter, 1. It is stored as panel 0, because -1 would
    // mean that there is nothing to send again.
    EXPECT_EQ(YakyuBanData::BatterLineup(), 1);
    EXPECT_EQ(YakyuBanData::PanelID(), 0);
    EXPECT_EQ(YakyuBanData::StrikeCount(), 0) << "they would make the next batter out as well";
}

TEST_F(SluggerSceneTest, EachPitchIsSettledOnce) {
    ASSERT_TRUE(Open<BattingYakyuBanScene>("YAKYUBAN_BATTING"));
    TakeRequests();
    for (int pitch = 0; pitch < 2; ++pitch) {
        ASSERT_TRUE(SwingAt(4)) << "no pitch came";
        Seconds(12);
        const std::string requests = TakeRequests();
        EXPECT_LE(Count(requests, Play), 1) << requests;
        EXPECT_TRUE(BattingController::I()->GetRigidBalls().empty());
    }
    EXPECT_FLOAT_EQ(Time::Scale(), 1);
}

TEST_F(SluggerSceneTest, GaugeKeepsItsWordHoweverSlowThePhoneIs) {
    YakyuBanData::SetAssistMode(true);
    Open("YAKYUBAN_BATTING");
    const auto batter = World::FindType<BatterController_YakyuBan>();
    ASSERT_TRUE(batter);
    for (const int rate : {30, 12}) {
        const float frame = 1 / static_cast<float>(rate);
        float promised = BatterController_YakyuBan::UnknownDelta;
        // Waits up to 60 seconds of game time at either rate, 1800 frames at 30 and 720 at 12. The
        // start value has to lie above 1, or the loop would end before its first frame.
        for (int i = 0; i < 60 * rate && promised > 1; ++i) {
            Frames(1, frame);
            if (batter->IsEnableSwing) promised = batter->GetBattingZPosDelta();
        }
        Frames(2, frame);  // one shows it, the next one hears the finger
        batter->Swing();
        for (int i = 0; i < rate; ++i) Frames(1, frame);
        EXPECT_NEAR(batter->ResultBallPosZ(), promised, 0.4f) << rate << " frames";
    }
    YakyuBanData::SetAssistMode(false);
}

TEST_F(SluggerSceneTest, UnreadableBattleLeadsBackToTheTop) {
    Open("YAKYUBAN_BATTING", R"({"stage": {}, "param": {}})");
    EXPECT_NE(TakeErrors().find("the battle has nobody at the plate"), std::string::npos);
    Click<InfomationDialog>("Select0", 4);
    EXPECT_TRUE(World::FindType<YakyuBanTopScene>());
}

TEST_F(SluggerSceneTest, BattleThatIsOverCanBeLeft) {
    Open("YAKYUBAN_BATTING",
         R"({"finish": true, "stage": {"batters": [{}]}, "param": {"batter": 1}})");
    Seconds(6);
    // Two dialogs follow each other with a button at the same path, so it is looked up anew in
    // each round. The click goes to the screen that holds it, whatever its type.
    for (int dialog = 0; dialog < 2; ++dialog) {
        const auto open = World::Find("Bottom/Back");
        ASSERT_TRUE(open);
        open->Get<Button>()->Owner().GetAbove<UtilUIBase>()->OnClick(open);
        Seconds(2);
    }
    Seconds(2);
    EXPECT_TRUE(World::FindType<YakyuBanTopScene>());
    TakeErrors();  // nobody stands in the lineup
}

TEST_F(SluggerSceneTest, TopIsReadyOnceAlthoughThePlayerComesBackToIt) {
    const auto top = Open<YakyuBanTopController>("YAKYUBAN_TOP");
    ASSERT_TRUE(top);
    Seconds(1);
    top->ShowSelectBattle();
    Seconds(2);
    // Coming back sets up the top view a second time within the same scene, and that must not
    // leave touch locked.
    top->SetUpTopView();
    Seconds(2);
    EXPECT_EQ(SceneManager::I()->CurSceneType(), SceneType::YAKYUBAN_TOP);
    EXPECT_TRUE(top->bTouchEnable());
}

TEST_F(SluggerSceneTest, RankingIsAskedForOnce) {
    const auto rankings = Open<YakyuBanRankingScene>("YAKYUBAN_RANKING");
    ASSERT_TRUE(rankings);
    Seconds(1);
    TakeRequests();
    // The second visit has to make do with the rankings that the first one fetched.
    for (int visit = 0; visit < 2; ++visit) {
        rankings->ChangeState({YAKYUBAN_RANKING_STATE::TOTAL});
        Seconds(2);
        rankings->MoveToTop();
        Seconds(1);
    }
    EXPECT_EQ(Count(TakeRequests(), "ranking-detail"), 1);
}

TEST_F(SluggerSceneTest, RankingsAreOpenToWhoHasNotPlayedYet) {
    replies["eventslugger/ranking-detail"] =
        R"({"myRanking": [], "neighbor": [], "top": [{"ranking": {"rank": 1, "point": 5}}]})";
    const auto rankings = Open<YakyuBanRankingScene>("YAKYUBAN_RANKING");
    Seconds(1);
    rankings->ChangeState({YAKYUBAN_RANKING_STATE::TOTAL});
    Seconds(2);
    EXPECT_FALSE(Dialog<InfomationDialog>()->bAcicve());
    const auto own = World::FindType<YakyuBanRankingDetailMyscoreView>();
    EXPECT_TRUE(own && own->Owner().ActiveInTree());
}

TEST_F(SluggerSceneTest, SkillsWorkBeforeThePitch) {
    const auto game = Open<BattingYakyuBanScene>("YAKYUBAN_BATTING", R"({
        "stage": {"batters": [{}, {}], "panels": [{"id": 5, "type": 0, "x": 0, "z": 40}]},
        "param": {"batter": 1, "base1": 2, "steal": true, "lucky": true, "luckyPanel": 5}})");
    ASSERT_TRUE(game);
    const auto panel = World::FindType<Yakyuban_TargetPanelUI>()->SearchPanel(5);
    EXPECT_EQ(panel->Result(), EBATTING_RESULT::OUT);
    // Pitching is held back while the skills play, and 30 seconds bound the wait. Afterwards the
    // runner from first stands on second, and panel 5 has turned from an out into a single.
    for (int i = 0; i < 30 && World::FindType<BattingManager>()->GetStopPitching(); ++i) Seconds(1);
    EXPECT_EQ(game->m_cData->GetRunners(), std::vector({false, true, false}));
    EXPECT_EQ(World::FindType<Yakyuban_TargetPanelUI>()->SearchPanel(5)->Result(),
              EBATTING_RESULT::SINGLE_HIT);
    EXPECT_FALSE(World::Find("SkillCamera"));
}

TEST_F(SluggerSceneTest, PiecesOfAPanelShareItsPicture) {
    const auto game = Open<BattingYakyuBanScene>("YAKYUBAN_BATTING");
    ASSERT_TRUE(game);
    const auto panel = World::FindType<YakyuBan_HitPanel>();
    ASSERT_TRUE(panel);
    panel->HitEvent();
    // A set drops equal corners, so pieces that show the same part of the picture would leave
    // fewer than six entries.
    std::set<std::pair<float, float>> parts;
    for (const auto& piece : panel->Owner().Find("Pieces")->GetAllBelow<Renderer>()) {
        const Vec2 corner = piece->SharedMaterial()->mainTextureOffset;
        parts.emplace(corner.x, corner.y);
    }
    EXPECT_EQ(parts.size(), 6u);
}

TEST_F(SluggerSceneTest, DevelopersSeeWhichPanelsOverlap) {
    Debug::SetEnable(true);
    Settings::SetInt(YakyuBanData::DebugModeKey,
                     static_cast<int>(YakyuBanData::DebugModeEnum::PanelCollision));
    // Panels 3 and 1 lie 4 apart and overlap, while panel 2 is far from both. The report names the
    // lower id first, although the reply lists 3 before 1.
    Open("YAKYUBAN_BATTING", R"({
        "stage": {"batters": [{}], "maxPanelScale": 1.5, "panels": [
            {"id": 3, "type": 0, "x": 0, "z": 40}, {"id": 1, "type": 1, "x": 4, "z": 40},
            {"id": 2, "type": 0, "x": 30, "z": 60}]},
        "param": {"batter": 1, "panels": [1]}})");
    Seconds(3);
    const auto text = World::Find("InfomationDialog/Text");
    // A missing text becomes an empty string instead of a failed assertion, whose early return
    // would leave debug mode switched on for the tests that follow.
    const std::string shown = text ? text->Get<Label>()->Text() : "";
    if (text) text->GetAbove<InfomationDialog>()->OnClickClose(text);
    Seconds(3);
    Settings::SetInt(YakyuBanData::DebugModeKey, 0);
    Debug::SetEnable(false);
    TakeErrors();  // in this mode missing pictures are told
    EXPECT_EQ(shown, "Hit! PanelID: 1 , 3\n");
    EXPECT_TRUE(World::FindType<YakyuBanTopScene>());
}

TEST_F(SluggerSceneTest, VisitThatEndsInAPauseLeavesTimeRunning) {
    const auto game = Open<BattingYakyuBanScene>("YAKYUBAN_BATTING");
    ASSERT_TRUE(game);
    // Pausing sets the global time scale to 0. Leaving without resuming has to restore 1, or the
    // next scene would stand still.
    game->TogglePause(true);
    ASSERT_EQ(Time::Scale(), 0);
    ASSERT_TRUE(Open<YakyuBanTopController>("YAKYUBAN_TOP"));
    EXPECT_EQ(Time::Scale(), 1);
}
