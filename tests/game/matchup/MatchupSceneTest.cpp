/*
 * Runs the matchup scene through whole player actions and checks what comes out: which requests
 * leave, which dialogs and nodes show, whether touch is blocked and whether the scene changes. A
 * test first puts canned server answers into replies, opens a scene, lets simulated time pass and
 * then acts through the scene root, a button's onClick or raw finger input. Answers for the
 * opening itself have to be in place before Open, later ones before the action that asks for them.
 * Waits between steps matter, because stories, dialogs and replies need frames to arrive.
 */
#include <algorithm>

#include "engine/graphics/Screen.h"
#include "engine/input/Input.h"
#include "game/app/MatchupPlayData.h"
#include "game/app/OverlayCalls.h"
#include "game/app/SceneManager.h"
#include "game/app/SceneType.h"
#include "game/app/UtilSystem.h"
#include "game/matchup/CureDialog.h"
#include "game/matchup/MatchupBonusBanner.h"
#include "game/matchup/MatchupSceneRoot.h"
#include "game/matchup/map/MatchupMapAreaStar.h"
#include "game/matchup/story/MatchupStoryScene.h"
#include "game/matchup/training/MatchupRAScene.h"
#include "game/net/NetworkManager.h"
#include "game/ui/GUIOverlayManager.h"
#include "game/ui/Screens.h"
#include "game/ui/dialogs/InfomationDialog.h"
#include "game/ui/dialogs/ItemGetDialogUI.h"
#include "game/ui/tutorials/AnnouncerTutorialDialog.h"
#include "host/Sight.h"
#include "tests/game/SceneTest.h"
#include "toolkit/Picker.h"

using namespace game;

namespace {

class MatchupSceneTest : public SceneTest {
protected:
    // The stage number is static and outlives the fixture, so the value found at construction goes
    // back here, even after a failed assertion.
    ~MatchupSceneTest() override { MatchupPlayData::StageID = m_stageBefore; }

    // Needs root to be set, and leaves the area selected as a side effect that several tests rely
    // on. The member pointer picks the kind of stage, and the first match is returned as a copy.
    // Without a match the test is marked as failed but goes on with an empty stage.
    MatchupData::Stage StageOf(int areaId, bool (MatchupData::Stage::*is)() const) {
        root->SelectArea(areaId);
        Seconds(2);
        for (const MatchupData::Stage& stage : root->GetCurArea()->stage) {
            if ((stage.*is)()) return stage;
        }
        ADD_FAILURE() << "no such stage";
        return {};
    }
    // Takes the collected requests away, so a second call counts just what was sent in between.
    // Tests call TakeRequests() first to drop the traffic of opening a scene.
    int Count(std::string_view request) {
        const std::string all = TakeRequests();
        int count = 0;
        // The search resumes one character after the last hit; starting at i again would find the
        // same place forever.
        for (size_t i = all.find(request); i != all.npos; i = all.find(request, i + 1)) ++count;
        return count;
    }

    Ref<MatchupSceneRoot> root;

private:
    const int m_stageBefore = MatchupPlayData::StageID;  // games of later tests ask for it
};

}  // namespace

TEST_F(MatchupSceneTest, AStoryIsReadOnceHoweverOftenThePlayerSkips) {
    root = Open<MatchupSceneRoot>("MATCHUP_2016");
    ASSERT_TRUE(root);
    const MatchupData::Stage story = StageOf(12, &MatchupData::Stage::IsStory);
    const RoutineHandle show = root->StartRoutine(root->ShowStory(story));
    // Gives the story time to load and to show its skip button.
    Seconds(2);
    TakeRequests();
    const Ref<Node> skip = World::Find("SkipButton");
    ASSERT_TRUE(skip);
    skip->Get<Button>()->onClick(*skip);
    // No frame passes between the two clicks, so the first one must already have closed the way
    // for the second.
    skip->Get<Button>()->onClick(*skip);
    Seconds(3);
    EXPECT_EQ(Count("readstory"), 1);
    // The story's routine has to finish after a skip too, since whoever waits for it would
    // otherwise hang.
    EXPECT_FALSE(show.Running());
    EXPECT_TRUE(story.normal->IsCompleted());
    EXPECT_TRUE(Dialog<ItemGetDialogUI>()->bAcicve());
}

TEST_F(MatchupSceneTest, AnAreaThatAStoryClearsOpensTheNextOneOnTheMap) {
    root = Open<MatchupSceneRoot>("MATCHUP_2016");
    const MatchupData::Stage story = StageOf(12, &MatchupData::Stage::IsStory);
    // The list is built before the first pass, so it holds the state from before any reply. The
    // first pass repeats that state and expects 0 area requests; the second brings 3 as news and
    // expects 1.
    for (const int state : {root->GetCurArea()->state, 3}) {
        const bool isNews = state != root->GetCurArea()->state;
        // The doubled braces are format escapes: for state 3 the text becomes {"area": {"state":
        // 3}}.
        root->TakeReadReply(story,
                            JSONElement(fmt::format(R"({{"area": {{"state": {}}}}})", state)));
        TakeRequests();
        root->ChangeScene(MATCHUP_SCENE::AREA);
        Seconds(2);
        EXPECT_EQ(Count("quest2016/area"), isNews) << state;
        // Goes back to the stages so that the next pass enters the map anew.
        root->ChangeScene(MATCHUP_SCENE::STAGE);
    }
}

TEST_F(MatchupSceneTest, AStoryWithoutPagesEndsByItself) {
    root = Open<MatchupSceneRoot>("MATCHUP_2016");
    const MatchupData::Stage story = StageOf(12, &MatchupData::Stage::IsStory);
    // Replaces the answer after the scene is open and before the story asks for it; this one holds
    // no pages, so there is nothing to tap and the routine has to end unaided.
    replies["quest2016/getstory"] = "{}";
    const RoutineHandle show = root->StartRoutine(root->ShowStory(story));
    Seconds(5);
    EXPECT_FALSE(show.Running());
}

// Two calls without a frame between them and a third while the story shows must lead to one
// request. The second visit expects one again, so the mark of a running story must not outlast the
// scene that it ran in.
TEST_F(MatchupSceneTest, AnEventsStoryPlaysOnceAtATimeAndAgainAfterItWasLeft) {
    int ended = 0;
    const auto show = [&] {
        UtilSystem::ShowEventStory(7, [&] { ++ended; });
        Seconds(2);
    };
    // A failed ASSERT_TRUE leaves just this lambda; the test itself goes on.
    const auto skip = [this] {
        const Ref<Node> button = World::Find("SkipButton");
        ASSERT_TRUE(button);
        button->Get<Button>()->onClick(*button);
        Seconds(3);
    };
    for (const int visit : {1, 2}) {
        Open("COMMUNITY_TOP");
        TakeRequests();
        UtilSystem::ShowEventStory(7, nullptr);
        UtilSystem::ShowEventStory(7, nullptr);
        Seconds(2);
        UtilSystem::ShowEventStory(7, nullptr);
        EXPECT_EQ(Count("getstory"), 1) << visit;
    }
    // Ends the story of the second visit, which had no callback. The counter therefore stands at 1
    // from the story that show() starts afterwards.
    skip();
    show();
    skip();
    EXPECT_EQ(ended, 1);
}

TEST_F(MatchupSceneTest, AnEventsStoryThatComesAfterItsSceneWasLeftIsDropped) {
    Open("COMMUNITY_TOP");
    replies["quest2016/getstory"] = "";
    UtilSystem::ShowEventStory(7, nullptr);
    Seconds(1);
    OpenScene(SceneType::DUGOUT_2016);
    Seconds(1);
    // Hands the reply over by hand once the other scene is open, which is the order of events
    // under test.
    NetworkManager::order().onReceiveResponce(DBRequestId::STORY_2016, "{}");
    Seconds(3);
    EXPECT_FALSE(World::FindType<MatchupStoryScene>());
    EXPECT_EQ(SceneManager::I()->CurSceneType(), SceneType::DUGOUT_2016);
    // Dropping the story must also release the touch block, or the new scene would not react to
    // the player.
    EXPECT_FALSE(GUIOverlayManager::I()->IsActiveBlockTouch());
}

TEST_F(MatchupSceneTest, AFlickOnABannerLeavesTheMapWhereItIs) {
    Open("MATCHUP_2016");
    Seconds(2);
    const Ref<Node> camera = World::Find("MapCamera");
    // Goes through down, move and up before the frames run, then tells whether the camera has
    // moved at all.
    const auto flick = [&](Vec2 from) {
        const Vec3 before = camera->LocalPosition();
        auto& input = World::Get<Input>();
        input.FingerDown(1, from);
        input.FingerMove(1, from + Vec2(100, 0));
        input.FingerUp(1, from + Vec2(200, 0));  // in the same frame
        Frames(3);
        return camera->LocalPosition() != before;
    };
    const Vec2 middle = Vec2(Screen::Width(), Screen::Height()) / 2.0f;
    // Shows first that the gesture does move the map; without this the check on the banner could
    // pass for a flick that has no effect anywhere.
    EXPECT_TRUE(flick(middle));
    EXPECT_FALSE(
        flick(host::Sight::TouchPoint(*World::Find("EventBanner/Scroll/Grid/Item(Clone)/Banner"))));
}

TEST_F(MatchupSceneTest, AQuickFingerPushesTheMapToItsEdge) {
    root = Open<MatchupSceneRoot>("MATCHUP_2016");
    Seconds(2);
    // Lifts the finger ten times as far out as it moved: on a screen 1000 wide the move covers
    // 1000 pixels and the lift lies 10000 from the middle.
    const auto push = [](float pixels) {
        const Vec2 middle = Vec2(Screen::Width(), Screen::Height()) / 2.0f;
        auto& input = World::Get<Input>();
        input.FingerDown(1, middle);
        input.FingerMove(1, middle + Vec2(pixels, 0));
        input.FingerUp(1, middle + Vec2(10 * pixels, 0));
    };
    const auto map = World::FindType<MatchupMapManager>();
    // The limit belongs to the model of the current world, so it is read from the map and not
    // written down here.
    const float edge = map->GetWorldParam(root->GetCurWorld()->modelWorldId)->cameraMove.x;
    for (const float side : {1.0f, -1.0f}) {
        // The camera goes against the finger: side 1 pushes left and ends at +edge, side -1 pushes
        // right and ends at -edge. The push is far too long on purpose, so the exact edge proves
        // the clamp.
        push(-side * static_cast<float>(Screen::Width()));
        Frames(3);
        EXPECT_FLOAT_EQ(World::Find("MapCamera")->LocalPosition().x, side * edge);
    }
}

TEST_F(MatchupSceneTest, StaminaThatHasComeBackBehindTheQuestionNeedsNoCan) {
    root = Open<MatchupSceneRoot>("MATCHUP_2016_cleared");
    const MatchupData::Stage stage = StageOf(12, &MatchupData::Stage::IsPlayed);
    const auto stamina = GUIOverlayManager::I()->GetHeaderUI()->Owner().Find("Stamina/Value");
    EXPECT_EQ(stamina->Get<Label>()->Text(), "2/60");
    root->SelectStage(stage, MatchupData::DIFFICULTY::NORMAL);
    Seconds(1);
    // One point comes back per 120 seconds, so a frame of 600 seconds adds 5 to the 2 while the
    // question is still open.
    Frames(1, 600);
    EXPECT_EQ(stamina->Get<Label>()->Text(), "7/60");
    TakeRequests();
    // The answer is judged by the stamina of this moment, not by that of the time when the dialog
    // opened: no item is used and the game starts.
    Click<CureDialog>("Select0", 1);
    EXPECT_EQ(Count("item/use"), 0);
    EXPECT_TRUE(SceneManager::I()->IsSceneChanging());
}

TEST_F(MatchupSceneTest, TheTrainingWithoutCardsLeadsBackToTheMap) {
    root = Open<MatchupSceneRoot>("MATCHUP_2016");
    replies["quest2016/ralist"] = R"({"ralist":[]})";
    root->SelectRA();
    Seconds(3);
    Click<InfomationDialog>("Select0");
    EXPECT_EQ(root->CurrentMatchupScene(), MATCHUP_SCENE::AREA);
    // The way back has to undo the touch block as well; a map that shows but takes no touch would
    // be a dead end.
    EXPECT_FALSE(GUIOverlayManager::I()->IsActiveBlockTouch());
}

TEST_F(MatchupSceneTest, ARefusedWorldListLeavesTheMapInReach) {
    root = Open<MatchupSceneRoot>("MATCHUP_2016");
    replies["quest2016/world"] = R"({"error":"だめ"})";
    root->GotoWorldSelect();
    Seconds(3);
    const auto notice = GUIOverlayManager::I()->FindDialog<InfomationDialog>();
    ASSERT_TRUE(notice && notice->bAcicve());
    // Closing the notice is what must give the map back, so the block is checked after this and
    // not before.
    notice->OnClickClose(nullptr);
    Seconds(2);
    EXPECT_FALSE(GUIOverlayManager::I()->IsActiveBlockTouch());
}

TEST_F(MatchupSceneTest, AnItemThatHasRunOutIsToldOnceAndTheStageCanBePlayed) {
    // Set before Open, because the opening reads it. The bonus ended at second 1 of the epoch,
    // long ago, and stamina is full so that no question about it comes in between.
    replies["quest2016/area"] = R"({"user": {"act": 60, "maxAct": 60},
        "expitembonus": {"type": 1, "endUTime": 1, "rate": 1.5}, "world": {"id": 1, "modelWorldId": 1},
        "area": [{"id": 12, "areaType": 1, "gameAreaNo": 1, "state": 2}]})";
    root = Open<MatchupSceneRoot>("MATCHUP_2016");
    const MatchupData::Stage stage = StageOf(12, &MatchupData::Stage::IsPlayed);
    root->SelectStage(stage, MatchupData::DIFFICULTY::NORMAL);
    Seconds(1);
    const auto notice = GUIOverlayManager::I()->FindDialog<InfomationDialog>();
    ASSERT_TRUE(notice && notice->bAcicve());
    // The first choice leads to the notice in place of the game.
    EXPECT_FALSE(SceneManager::I()->IsSceneChanging());
    notice->OnClickClose(nullptr);
    Seconds(1);
    EXPECT_FALSE(GUIOverlayManager::I()->IsActiveBlockTouch());
    // The same choice again must go straight through, as the notice has been given.
    root->SelectStage(stage, MatchupData::DIFFICULTY::NORMAL);
    EXPECT_TRUE(SceneManager::I()->IsSceneChanging());
}

TEST_F(MatchupSceneTest, AnItemRunsOutOnlyAfterItsReply) {
    // With 5 the bonus is running when the reply comes and ends during the ten seconds below. With
    // -3600 its end lies an hour before the phone's time already at the reply, yet it must count
    // as running.
    for (const int left : {5, -3600}) {  // the latter on a phone whose clock is ahead
        const bool isOver = left > 0;
        replies["quest2016/area"] = fmt::format(
            R"({{"user": {{"act": 60, "maxAct": 60}},
            "expitembonus": {{"type": 1, "endUTime": {}, "rate": 1.5}}, "world": {{"id": 1, "modelWorldId": 1}},
            "eventList": [{{"matchupPriority": 1}}],
            "area": [{{"id": 12, "areaType": 1, "gameAreaNo": 1, "state": 2}}]}})",
            Date::Now() + left);
        root = Open<MatchupSceneRoot>("MATCHUP_2016");
        Seconds(10);
        // The bonus banner and the button share one place, so exactly one of them is expected in
        // either case.
        EXPECT_EQ(bool(World::FindType<MatchupBonusBanner>()), !isOver) << left;
        EXPECT_EQ(bool(World::Find("UpperBanner/Button")), isOver) << "in its place";
        root->SelectStage(StageOf(12, &MatchupData::Stage::IsPlayed),
                          MatchupData::DIFFICULTY::NORMAL);
        EXPECT_EQ(SceneManager::I()->IsSceneChanging(), !isOver) << left;
        // The notice comes just in the case that is over; it is closed before the next pass opens
        // the scene again.
        if (isOver) Click<InfomationDialog>("Select0");
    }
}

// Touch is blocked while the player walks to a new area. That is due in the third case, where area
// 22 has state 1 behind area 21 with state 3. A first area alone, or a bonus area of state 1
// beside a finished one, gives no walk. The third list also starts with the bonus area, so the
// order of the list must not matter.
TEST_F(MatchupSceneTest, OnlyAnAreaAtTheEndOfARoadMakesThePlayerWait) {
    struct Case {
        const char* areas;
        bool isWalkDue;
    };
    for (const auto& [areas, isWalkDue] :
         {Case{R"({"id": 21, "areaType": 1, "gameAreaNo": 1, "state": 1},
                  {"id": 23, "areaType": 2, "gameBonusNo": 1, "state": 1})",
               false},
          Case{R"({"id": 21, "areaType": 1, "gameAreaNo": 1, "state": 3},
                  {"id": 23, "areaType": 2, "gameBonusNo": 2, "state": 1})",
               false},
          Case{R"({"id": 23, "areaType": 2, "gameBonusNo": 1, "state": 1},
                  {"id": 21, "areaType": 1, "gameAreaNo": 1, "state": 3},
                  {"id": 22, "areaType": 1, "gameAreaNo": 2, "state": 1})",
               true}}) {
        // The areas go in as an argument, so their braces stay single while those of the format
        // are doubled.
        replies["quest2016/area"] =
            fmt::format(R"({{"world": {{"id": 2, "modelWorldId": 2}}, "area": [{}]}})", areas);
        Open("MATCHUP_2016");
        // Long enough for the scene to settle, short enough to meet the walk still under way.
        Seconds(1);
        EXPECT_EQ(GUIOverlayManager::I()->IsActiveBlockTouch(), isWalkDue) << areas;
    }
}

TEST_F(MatchupSceneTest, TheFirstStoryComesBeforeTheNews) {
    replies["quest2016/area"] = R"({"user": {"bonusInfo": "ボーナス"},
        "world": {"id": 1, "modelWorldId": 1}, "area": [{"id": 12, "areaType": 1, "gameAreaNo": 1, "state": 2}]})";
    Open("MATCHUP_2016_tutorial");
    // Looked up without any wait after Open: the story has to be there before the map is seen.
    const Ref<Node> skip = World::Find("SkipButton");
    ASSERT_TRUE(skip) << "the map showed first";
    Seconds(2);
    EXPECT_FALSE(Dialog<YesNoDialog2016>()->bAcicve());
    skip->Get<Button>()->onClick(*skip);
    Seconds(2);
    // Two announcer pages follow the story. The news must still be hidden before either is closed
    // and shows after the second.
    for (int page = 0; page < 2; ++page) {
        EXPECT_FALSE(Dialog<YesNoDialog2016>()->bAcicve());
        Click<AnnouncerTutorialDialog>("CloseButton", 1);
    }
    EXPECT_TRUE(Dialog<YesNoDialog2016>()->bAcicve());
}

TEST_F(MatchupSceneTest, ALessonComesBeforeTheNews) {
    root = Open<MatchupSceneRoot>("MATCHUP_2016");
    replies["quest2016/area"] = R"({"user": {"bonusInfo": "ボーナス"}, "resetTutorial": true,
        "world": {"id": 1, "modelWorldId": 1},
        "area": [{"id": 12, "areaType": 1, "gameAreaNo": 1, "state": 2}]})";
    const JSONElement lessons(R"({"tutorials": [{"id": 223, "nextTutorialId": 0, "param": -100,
        "msgs": [{"title": "a", "text": "b", "arrowParam": {"x": 0, "y": 10000, "r": 0}}]}]})");
    // The lessons must be known before SelectWorld fetches the area reply, whose resetTutorial
    // calls for them. There is one message, so one click ends it.
    OverlayCalls::SetTutorials(lessons.get("tutorials"));
    root->SelectWorld(1);
    Seconds(2);
    EXPECT_FALSE(Dialog<YesNoDialog2016>()->bAcicve());
    Click<AnnouncerTutorialDialog>("CloseButton", 1);
    EXPECT_TRUE(Dialog<YesNoDialog2016>()->bAcicve());
}

TEST_F(MatchupSceneTest, ReinforcementsCanBeBoughtWithoutTheTableOfLevels) {
    root = Open<MatchupSceneRoot>("MATCHUP_2016");
    root->SelectRA();
    Seconds(2);
    const auto training = World::FindType<MatchupRAScene>();
    // Refuses the table of levels alone; the training list has been loaded by then.
    replies["quest2016/getlevelupstatuslist"] = R"({"error":"だめ"})";
    training->ChangeScene(MatchupRAScene::SCENE::ADD_REAINFORCE);
    Seconds(2);
    Click<InfomationDialog>("Select0");
    const Ref<Node> ability = World::Find("AddReinforcement/Menu/Item1");
    ASSERT_TRUE(ability);
    // Drops what the loading sent, so that the count below covers the purchase alone.
    TakeRequests();
    ability->Get<Button>()->onClick(*ability);
    Seconds(2);
    EXPECT_EQ(Count("ratraining"), 1);
}

TEST_F(MatchupSceneTest, AfterAGameTheNewStarsOfItsAreaTurn) {
    // A turning star is known by the child nodes below it. An empty set of stars gives false, so
    // the earlier expectation of true also proves that stars were found.
    const auto isTurning = [] {
        const auto stars = World::Find("Area01/AreaButton")->GetAllBelow<MatchupMapAreaStar>();
        return std::ranges::any_of(
            stars, [](const auto& star) { return !star->Owner().Children().empty(); });
    };
    // Changes just the number for the normal difficulty; the area keeps state 3, so the difference
    // between two replies lies in the stars.
    const auto tell = [this](int state) {
        replies["quest2016/area"] = fmt::format(
            R"({{"world": {{"id": 1, "modelWorldId": 1}}, "area": [{{"id": 12, "areaType": 1,
                "gameAreaNo": 1, "state": 3, "difficultyState": {{"normal": {}}}}}]}})",
            state);
    };
    // The scene must see 3 before the game and 4 after it, since new stars show from the change.
    tell(3);
    root = Open<MatchupSceneRoot>("MATCHUP_2016");
    const MatchupData::Stage stage = StageOf(12, &MatchupData::Stage::IsPlayed);
    root->SelectStage(stage, MatchupData::DIFFICULTY::NORMAL);
    Seconds(5);
    tell(4);
    OpenScene(SceneType::MATCHUP_2016);
    Seconds(5);
    // Coming back from a game leads to the stages, so the next line is a real change to the map.
    ASSERT_EQ(root->CurrentMatchupScene(), MATCHUP_SCENE::STAGE);
    root->ChangeScene(MATCHUP_SCENE::AREA);
    Seconds(1);
    EXPECT_TRUE(isTurning());
    // Four seconds after the map opened the turning must be over; it does not go on until the
    // player leaves.
    Seconds(3);
    EXPECT_FALSE(isTurning());
}

TEST_F(MatchupSceneTest, TheHighestLevelShowsItsOwnParameters) {
    // The card stands at 69 of 70 with values 50, 40 and 45, and the 1000 spirits cover the 100
    // that the step to 70 asks for. Level 70 has its own row with 52, 41 and 46, which must
    // replace the old values.
    replies["quest2016/ralist"] =
        R"({"user": {"spirits": 1000, "selectedUCId": "501"}, "raSeason": 2502,
        "rarityMaxLevelList": {"182": 70}, "ralist": [{"id": 501, "charaId": 901, "lv": 69, "p1": 50,
        "p2": 40, "p3": 45, "chara": {"RA": true, "role": 1, "rarity": 182, "rarityRank": 14,
        "positions": {"7": 3}, "lineups": {"1": 3}, "name": "青空 翔", "season": 2502, "mainPos": 7,
        "maxLv": 70, "maxP1": 99, "maxP2": 99, "maxP3": 99, "pv": 1, "team": 9, "cost": 20, "price": 0,
        "ab": 1001, "abn": "強振", "stop": 0}}]})";
    replies["quest2016/getlevelupstatuslist"] = R"({"statusMap": [
        {"level": 69, "requireSpirits": 100, "params": {"1": 50, "2": 40, "3": 45}},
        {"level": 70, "requireSpirits": 0, "params": {"1": 52, "2": 41, "3": 46}}]})";
    root = Open<MatchupSceneRoot>("MATCHUP_2016");
    root->SelectRA();
    Seconds(2);
    const auto training = World::FindType<MatchupRAScene>();
    ASSERT_TRUE(training);
    training->ChangeScene(MatchupRAScene::SCENE::SOULIN);
    Seconds(1);
    const Vec2 middle = Vec2(Screen::Width(), Screen::Height()) / 2.0f;
    // The offset is a quarter of the screen's width: 1000 wide gives middle.x 500 and an offset of
    // 250.
    const Vec2 button = middle - Vec2(0, middle.x / 2);
    // Makes sure that the finger will meet the button, so a changed layout fails here and not as a
    // wrong level below.
    ASSERT_TRUE(World::Get<toolkit::Picker>().IsAt(button, "SoulInclude"));
    World::Get<Input>().FingerDown(1, button);
    // The finger stays down well past the one level that is left, so the raising also has to stop
    // at 70.
    Seconds(3);
    const PlayerInfo& card = *training->Card().playerInfo;
    EXPECT_EQ(card.Level(), "70");
    EXPECT_EQ(card.Parameter1(), 52);
    // Lifts the finger so that the press does not stay open.
    World::Get<Input>().FingerUp(1, button);
}
