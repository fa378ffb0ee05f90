/*
 * Plays the sling pitching scenes from the touch screen through to the requests they send. Flick
 * turns places on the pad into pixels and sends finger events through Input, and the status of the
 * running SlingPitchingIngameManager then shows what became of them. A flick needs the game to be
 * waiting for a throw, so each test first lets the opening pass. Answers other than the usual ones
 * are put into `replies` before the step that asks for them.
 */
#include "engine/graphics/Screen.h"
#include "engine/input/Input.h"
#include "game/app/SceneManager.h"
#include "game/batting/modes/Levelup2016.h"
#include "game/pitching/sling/SlingPitchingIngameManager.h"
#include "game/pitching/sling/SlingPitchingScenes.h"
#include "game/pitching/sling/screens/SelectPitchTypeUI.h"
#include "game/ui/Screens.h"
#include "game/ui/dialogs/InfomationDialog.h"
#include "game/ui/dialogs/TextDialog.h"
#include "tests/game/SceneTest.h"
#include "toolkit/UiRoot.h"

using namespace game;
using namespace game::SlingPitching;

namespace {

class SlingPitchingSceneTest : public SceneTest {
protected:
    // Looks the manager up on each call, so a test that opens several scenes in turn reads the
    // status of the current one.
    const SlingPitchingStatus& Game() { return SlingPitchingIngameManager::I()->Status(); }

    /// The pixel of a place in units from the middle of the pad.
    Vec2 OnPad(Vec2 units) {
        // Adds the pad's local position to the middle of the screen, which holds as long as its
        // parents add no offset of their own. With 2 pixels per unit and the pad at (0, -100), the
        // units (10, 20) lie 20 pixels to the right of the screen's middle and 160 below it.
        const Node& pad = World::FindType<SelectPitchTypeUI>()->Owner();
        const float perUnit = UiRoot::Of(pad)->PixelsPerUnit();
        return Vec2(Screen::Width(), Screen::Height()) * 0.5f +
               (Vec2(pad.LocalPosition()) + units) * perUnit;
    }
    /// Presses there, pulls by so many units, and lets go, with so many frames between.
    void Flick(Vec2 at, Vec2 pull, int frames) {
        auto& input = World::Get<Input>();
        // Both places are worked out before the first touch, so a pad that moves or hides during
        // the flick doesn't bend the pull. With 0 frames the three events reach the game together.
        const Vec2 from = OnPad(at), to = OnPad(at + pull);
        input.FingerDown(1, from);
        Frames(frames);
        input.FingerMove(1, to);
        Frames(frames);
        input.FingerUp(1, to);
        // Gives the game a few frames to take up the release before the caller looks at its state.
        Frames(3);
    }
    int Results() {
        const std::string requests = TakeRequests();
        int count = 0;
        for (size_t at = 0; (at = requests.find("bosspitchingresult", at)) != requests.npos; ++at) {
            ++count;
        }
        return count;
    }
};

}  // namespace

TEST_F(SlingPitchingSceneTest, BallGoesWhereThePadWasTouched) {
    Open("SLINGPITCHING_MATCHUP_MISSION");
    Seconds(7);
    ASSERT_EQ(Game().CurrentState(), IngameState::ThrowUI_Wait);
    Flick({-105, 102}, {0, 90}, 2);  // the upper left corner of the zone
    EXPECT_EQ(Game().CurrentState(), IngameState::PitcherThrowMotion);
    EXPECT_EQ(Game().Ball().PitchType(), EPITCHTYPE::STRAIGHT);
    // The sides are swapped between pad and world: 105 units to the left of the pad's middle give
    // a positive x.
    EXPECT_NEAR(Game().Ball().ImpactPos().x, 0.329f, 0.01f);
    EXPECT_NEAR(Game().Ball().ImpactPos().y, 1.116f, 0.01f);
    Seconds(6);
    EXPECT_EQ(Game().CurrentState(), IngameState::ThrowUI_Wait);
    EXPECT_EQ(Game().Score().CurrentRemainCount, 9);
}

TEST_F(SlingPitchingSceneTest, ShakyTapTakesTheAimBackAndAQuickFlickThrows) {
    Open("SLINGPITCHING_MATCHUP_MISSION");
    Seconds(7);
    // This pull is 15 units long, sqrt(144 + 81), too short for a throw, so the game goes on
    // waiting for an aim.
    Flick({0, 0}, {12, 9}, 2);
    EXPECT_EQ(Game().CurrentState(), IngameState::ThrowUI_Wait);
    Flick({0, 0}, {-90, 4}, 0);  // all within one frame
    EXPECT_EQ(Game().CurrentState(), IngameState::PitcherThrowMotion);
    EXPECT_EQ(Game().Ball().PitchType(), EPITCHTYPE::SLIDER);
}

TEST_F(SlingPitchingSceneTest, WhoGivesUpSendsOneResultAndCantPitchOn) {
    const auto scene = Open<SlingPitchingMatchupScene>("SLINGPITCHING_MATCHUP_MISSION");
    Seconds(7);
    replies["quest2016/bosspitchingresult"] = "";  // it is still on its way
    // Drops what the opening has sent, so that the count at the end starts from here.
    TakeRequests();
    scene->RetireGame();
    Seconds(1);
    Flick({0, 0}, {0, 90}, 2);
    EXPECT_EQ(Game().CurrentState(), IngameState::ThrowUI_Wait);
    // Asks once more for the result after giving up has sent it; the total must stay at one.
    scene->SendResult();
    Seconds(1);
    EXPECT_EQ(Results(), 1);
}

TEST_F(SlingPitchingSceneTest, ReplyWithoutPeopleCanBePlayed) {
    // The board game has a scene and score of its own, so both are tried with the same empty
    // lists.
    for (const char* type : {"SLINGPITCHING_MATCHUP_DRAMA", "SUGOROKU_PITCHING"}) {
        Open(type, R"({"players":{"pitchers":[],"batters":[]},"playData":{"remainBall":40}})");
        Seconds(7);
        ASSERT_EQ(Game().CurrentState(), IngameState::ThrowUI_Wait);
        Flick({0, 0}, {0, 90}, 2);
        Seconds(7);
        EXPECT_EQ(Game().Score().CurrentRemainCount, 39);
    }
}

TEST_F(SlingPitchingSceneTest, NewLevelIsSharedOutBeforeTheWayBack) {
    Open(
        "SLINGPITCHING_MATCHUP_MISSION",
        R"({"players":{"batters":[]},"playData":{"remainBall":3,"missions":[{"missionType":4,"targetCount":1}]}})");
    // Answers the result with a level gained and three points to share out, which has to bring up
    // the dialog before the scene is left. The single goal of 1 lets the first strike win the
    // game.
    replies["quest2016/bosspitchingresult"] =
        R"({"playData":{"missionIncentives":[],"levelup":{"diff":3,"grow":3}}})";
    Seconds(7);
    Flick({0, 0}, {0, 90}, 2);
    Seconds(14);
    const auto levelup = GUIOverlayManager::I()->FindDialog<Levelup2016>();
    ASSERT_TRUE(levelup && levelup->bAcicve());
    TakeRequests();
    // Sharing out fails on the server. The scene must stay until the player has closed the
    // message, or he would leave without learning that his points weren't saved.
    replies["user/grow"] = R"({"error": "混み合っています"})";
    levelup->OnClickSelect(nullptr, 1);
    levelup->OnClickOK(nullptr);
    Seconds(3);
    EXPECT_NE(TakeRequests().find("user/grow"), std::string::npos);
    EXPECT_FALSE(SceneManager::I()->IsSceneChanging()) << "he reads first that it has failed";
    Click<InfomationDialog>("Select0");
    TakeErrors();  // the quest map isn't there yet
}
