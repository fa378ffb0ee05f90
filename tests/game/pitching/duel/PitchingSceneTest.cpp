/*
 * Plays the pitching duel as whole scenes: a test opens a PitchingScene, lets simulated time pass
 * until a pitch can be aimed, sends touches and then reads the ball number, the status or the
 * texts on screen. Throw calls the touch handlers of SelectBallType directly, while the finger
 * tests go through the engine's Input and so also cover how touches are gathered into frames. The
 * scene, the controller and the status are looked up in the running world, so a scene has to be
 * open before the helpers are used.
 */
#include "engine/graphics/Screen.h"
#include "engine/input/Input.h"
#include "engine/text/Text3D.h"
#include "game/batting/modes/BattingRetryDialog.h"
#include "game/pitching/duel/PitchingScene.h"
#include "game/pitching/duel/SelectBallType.h"
#include "game/ui/GUIOverlayManager.h"
#include "game/ui/dialogs/TextDialog.h"
#include "game/ui/tutorials/AnnouncerTutorialDialog.h"
#include "tests/game/SceneTest.h"

using namespace game;

namespace {

/// Aims at a point of the panel, from -1 to 1, and throws a straight.
class PitchingSceneTest : public SceneTest {
protected:
    // Projects the panel's world position to pixels and adds 16% of the screen width per unit on
    // both axes, so the aim keeps its shape at other aspect ratios. On a screen 1000 pixels wide,
    // {-1, 1} lies 160 pixels less in x and 160 more in y than the middle.
    Vec2 PanelPoint(Vec2 at) {
        const Vec3 middle = World::FindType<SelectBallType>()->UICamera->WorldToScreen(
            PitchingController::I()->CoursePanel->Position());
        return Vec2(middle) + at * static_cast<float>(Screen::Width()) * 0.16f;
    }
    // The point of the first touch is the aim, and the pull of a tenth of the width along y picks
    // the straight. No frame passes between the three calls; the wait comes afterwards and has to
    // be long enough for the pitch to be settled if the caller checks its result.
    void Throw(Vec2 at, float secondsAfter) {
        const auto input = World::FindType<SelectBallType>();
        const float width = static_cast<float>(Screen::Width());
        const Vec2 point = PanelPoint(at);
        input->OnTouchDown(point.x, point.y);
        input->OnTouch(point.x, point.y + 0.1f * width);
        input->OnTouchUp(point.x, point.y + 0.1f * width);
        Seconds(secondsAfter);
    }
    // Counting uses up the request log: a second call sees just what was sent since the first.
    int Results() {
        const std::string requests = TakeRequests();
        int count = 0;
        // The increment moves past the start of the last match; without it find would return the
        // same place for ever.
        for (size_t at = 0; (at = requests.find("bosspitchingresult", at)) != requests.npos; ++at) {
            ++count;
        }
        return count;
    }
};

}  // namespace

TEST_F(PitchingSceneTest, PitchCountsOnceAndTheNextOneCanBeThrown) {
    const auto scene = Open<PitchingScene>("PITCHING");
    Seconds(4);
    Throw({-1, 1}, 7);
    EXPECT_EQ(scene->GetBallNum(), 1);
    // One throw must leave exactly one result. A second entry would mean that the same pitch was
    // settled twice.
    EXPECT_EQ(PitchingController::I()->Status()->Results.size(), 1u);
    Throw({1, -1}, 7);
    EXPECT_EQ(scene->GetBallNum(), 2);
}

TEST_F(PitchingSceneTest, WhoGivesUpSendsOneResultAndCantPitchOn) {
    const auto scene = Open<PitchingScene>("PITCHING");
    Seconds(4);
    replies["quest2016/bosspitchingresult"] = "";  // it is still on its way
    scene->OnClickBack();
    Seconds(1);
    GUIOverlayManager::I()->GetDialog<YesNoDialog2016>()->OnClickSelect(nullptr,
                                                                        UtilUIDialogBase::YES);
    Seconds(1);
    // Taking the requests here also clears the way for the check below, which must see nothing but
    // what follows.
    EXPECT_EQ(Results(), 1);
    // A retry from a pitch under way and a direct call with a score are two late ways to a second
    // result. Both must come to nothing once the player has given up.
    PitchingController::I()->RetryAction();  // a pitch was in the air
    scene->DBRequestResult({.score = 7, .isSuccess = true});
    Seconds(1);
    EXPECT_EQ(Results(), 0);
    Throw({0, 0}, 4);
    EXPECT_EQ(scene->GetBallNum(), 0);
}

// The lists for players, pitch parameters, strikes, missions and bases are empty, so code that
// reads a first entry without looking at the size would fail here.
TEST_F(PitchingSceneTest, StageWithoutPeopleAndNumbersCanBePlayed) {
    const auto scene = Open<PitchingScene>(
        "PITCHING",
        R"({"players":{"pitchers":[],"batters":[]},"ballData":{"pitchingParams":[]},"ruleData":{"zeroStrike":[]},)"
        R"("playData":{"stageType":11,"missions":[],"dramaMission":{"baseStatus":[],"limitType":2}}})");
    Seconds(9);
    Throw({-1, 1}, 7);
    EXPECT_EQ(scene->GetBallNum(), 1);
}

TEST_F(PitchingSceneTest, BaseMarksFollowWalksAndTheThirdOut) {
    Open<PitchingScene>("PITCHING_drama");
    Seconds(9);
    PitchingStatus& status = *PitchingController::I()->Status();
    // Gives one character per base, first to third, with x where the mark's sprite is enabled.
    const auto shown = [&status] {
        std::string marks;
        for (const char* name : {"Base1", "Base2", "Base3"}) {
            const auto mark = status.Owner().Find(std::string("Count/") + name);
            marks += mark->Get<SpriteView>()->Enabled() ? 'x' : '-';
        }
        return marks;
    };
    // Clears the count and the bases first, so that the marks depend on the steps below and not on
    // what the scene's reply had set up.
    status.Reset();
    status.BaseReset();
    status.BaseSet();
    // With two outs already, four balls walk the batter to first, "x--". The three strikes after
    // that make the third out, which has to clear the bases again.
    status.OutCount = 2;
    for (int i = 0; i < 4; ++i) status.Count(PitchingScore::CountType::BALL);
    EXPECT_EQ(shown(), "x--");
    for (int i = 0; i < 3; ++i) status.Count(PitchingScore::CountType::STRIKE);
    EXPECT_EQ(shown(), "---");
}

TEST_F(PitchingSceneTest, StadiumShowsTheCountAndInAMatchTheRuns) {
    const auto shown = [](const char* line) {
        return World::Find(std::string("/GameLayer/BackScreen/Board/") + line)->Get<Text3D>()->text;
    };
    // Both rounds set the same scores, so the empty line in the first one shows that the runs
    // depend on the kind of scene and not on their values.
    for (const bool isMatch : {false, true}) {
        Open<PitchingScene>(isMatch ? "PITCHING_drama" : "PITCHING");
        Seconds(9);
        PitchingStatus& status = *PitchingController::I()->Status();
        status.Reset();
        status.Count(PitchingScore::CountType::BALL);
        status.Count(PitchingScore::CountType::BALL);
        EXPECT_NE(shown("Count").find("B <color=#60CE70>●●</color>"), std::string::npos);
        status.MyScoreCount = 3;
        status.ScoreCount = 2;
        // Comes after both scores, because the board is read straight afterwards without a frame
        // in between. The player's own runs stand first, hence "3 - 2".
        status.BaseSet();
        EXPECT_EQ(shown("Runs"), isMatch ? "3 - 2" : "");
    }
}

TEST_F(PitchingSceneTest, SecondFingerHoldsThePitchUntilAllHaveLeft) {
    const auto scene = Open<PitchingScene>("PITCHING");
    Seconds(4);
    auto& input = World::Get<Input>();
    const Vec2 point = PanelPoint({-1, 1}), up(0, 0.1f * static_cast<float>(Screen::Width()));
    input.FingerDown(1, point);
    Seconds(0.1f);
    input.FingerMove(1, point + up);
    Seconds(0.1f);
    const Vec2 left = point - Vec2(up.y, 0);  // the way to a slider
    // The second finger lands where a pull by the first would have picked a slider. If its
    // position were taken for the first finger's, the type checked at the end would be wrong.
    input.FingerDown(2, left);
    Seconds(0.1f);
    input.FingerUp(1, point + up);
    Seconds(0.2f);
    // Lifting the first finger must not throw while the second is still down. The throw waits for
    // the last finger, and keeps the straight that the first one pulled.
    EXPECT_EQ(scene->GetBallNum(), 0);
    input.FingerUp(2, left);
    Seconds(7);
    EXPECT_EQ(scene->GetBallNum(), 1);
    EXPECT_EQ(PitchingController::I()->Status()->Results.front().type, PitchType::STRAIGHT);
}

TEST_F(PitchingSceneTest, FlickWithinTwoSlowFramesIsThrown) {
    const auto scene = Open<PitchingScene>("PITCHING");
    Seconds(4);
    auto& input = World::Get<Input>();
    const Vec2 point = PanelPoint({-1, 1}), up(0, 0.1f * static_cast<float>(Screen::Width()));
    input.FingerDown(1, point);
    Frames(1, 1 / 12.0f);
    // Move and release fall into the same frame of 1/12 second, so no frame sees the finger held
    // at its new place. The pull has to be read from the release as well.
    input.FingerMove(1, point + up);
    input.FingerUp(1, point + up);
    Frames(1, 1 / 12.0f);
    Seconds(7);
    EXPECT_EQ(scene->GetBallNum(), 1);
}

TEST_F(PitchingSceneTest, StarsBeginAnewAfterAPaidRetry) {
    // The three goals ask for 2, 1 and 0 runs. The last is met from the start, which gives "--x",
    // and a score of 3 meets them all.
    const std::string reply =
        R"({"items":{"potionCount":2},"playData":{"stageType":9,)"
        R"("continueItemCount":{"potionCount":1},"missions":[)"
        R"({"missionType":2,"limitType":1,"limitCount":5,"targetCount":2},)"
        R"({"missionType":2,"limitType":1,"limitCount":5,"targetCount":1},)"
        R"({"missionType":2,"limitType":1,"limitCount":5,"targetCount":0}]}})";
    Open<PitchingScene>("PITCHING", reply);
    const auto stars = [] {
        std::string lit;
        for (const char* name : {"1", "2", "3"}) {
            const auto star = World::Find(std::string("/UI Root/Header/Progress/Goals/") + name)
                                  ->Get<SpriteView>();
            lit += star->Sprite() == "goal_reached" ? 'x' : '-';
        }
        return lit;
    };
    Seconds(4);
    EXPECT_EQ(stars(), "--x");
    PitchingController::I()->Status()->ScoreCount = 3;
    Throw({-1, 1}, 12);
    EXPECT_EQ(stars(), "xxx");
    // The retry is answered with the same reply as the first game, so the goals stay the same and
    // a star that is still lit could come only from the old score.
    replies["quest2016/bosspitchingready"] = reply;
    Click<BattingRetryDialog>("Select1", 4);
    EXPECT_EQ(stars(), "--x");
}

TEST_F(PitchingSceneTest, LessonGoesOnWhenThePitcherHasNoStraight) {
    for (const bool hasStraight : {true, false}) {
        // fmt turns doubled braces into single ones, so the lone {} is the one place that is
        // filled in: with type 0, the straight, or with 2 and 3.
        Open<PitchingScene>(
            "PITCHING_tutorial",
            fmt::format(R"({{"players":{{"pitchers":[{{"prof":{{"ptype":[{}]}}}}]}},)"
                        R"("playData":{{"stageType":9,"missions":[]}}}})",
                        hasStraight ? "0" : "2,3"));
        Seconds(4);
        const auto lesson = Dialog<AnnouncerTutorialDialog>();
        for (int page = 1; page < 5; ++page) {
            lesson->OnTouch();
            Seconds(0.5f);
        }
        // After four touches the dialog has stepped aside for a pitcher with a straight. Without
        // one it has to stay open, or the lesson would wait for a pitch that he can't throw.
        EXPECT_EQ(lesson->Owner().Active(), !hasStraight);
    }
}
