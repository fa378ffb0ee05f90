#include "game/app/SceneManager.h"
#include "game/matchup/MatchupSceneRoot.h"
#include "game/matchup/story/MatchupStoryScene.h"
#include "game/matchup/training/MatchupRAScene.h"
#include "game/ui/GUIOverlayManager.h"
#include "game/ui/Screens.h"
#include "game/ui/dialogs/InfomationDialog.h"
#include "game/ui/dialogs/ItemGetDialogUI.h"
#include "tests/game/SceneTest.h"

using namespace game;

namespace {

class MatchupSceneTest : public SceneTest {
protected:
    MatchupData::Stage StageOf(int areaId, bool (MatchupData::Stage::*is)() const) {
        root->SelectArea(areaId);
        Seconds(2);
        for (const MatchupData::Stage& stage : root->GetCurArea()->stage) {
            if ((stage.*is)()) return stage;
        }
        ADD_FAILURE() << "no such stage";
        return {};
    }
    int Count(std::string_view request) {
        const std::string all = TakeRequests();
        int count = 0;
        for (size_t i = all.find(request); i != all.npos; i = all.find(request, i + 1)) ++count;
        return count;
    }

    Ref<MatchupSceneRoot> root;
};

}  // namespace

TEST_F(MatchupSceneTest, AStoryIsReadOnceHoweverOftenThePlayerSkips) {
    root = Open<MatchupSceneRoot>("MATCHUP_2016");
    ASSERT_TRUE(root);
    const MatchupData::Stage story = StageOf(12, &MatchupData::Stage::IsStory);
    int ended = 0;
    root->ShowStory(story, [&](const MatchupData::Stage&) { ++ended; });
    Seconds(2);
    TakeRequests();
    const Ref<Node> skip = World::Find("SkipButton");
    ASSERT_TRUE(skip);
    skip->Get<Button>()->onClick(*skip);
    skip->Get<Button>()->onClick(*skip);
    Seconds(3);
    EXPECT_EQ(Count("readstory"), 1);
    EXPECT_EQ(ended, 1);
    EXPECT_TRUE(story.normal->IsCompleted());
    EXPECT_TRUE(Dialog<ItemGetDialogUI>()->bAcicve());
}

TEST_F(MatchupSceneTest, AStoryWithoutPagesEndsByItself) {
    root = Open<MatchupSceneRoot>("MATCHUP_2016");
    const MatchupData::Stage story = StageOf(12, &MatchupData::Stage::IsStory);
    replies["quest2016/getstory"] = "{}";
    int ended = 0;
    root->ShowStory(story, [&](const MatchupData::Stage&) { ++ended; });
    Seconds(5);
    EXPECT_EQ(ended, 1);
}

TEST_F(MatchupSceneTest, TheTrainingWithoutCardsLeadsBackToTheMap) {
    root = Open<MatchupSceneRoot>("MATCHUP_2016");
    replies["quest2016/ralist"] = R"({"ralist":[]})";
    root->SelectRA();
    Seconds(3);
    const auto notice = GUIOverlayManager::I()->FindDialog<InfomationDialog>();
    if (notice && notice->bAcicve()) notice->OnClickClose(nullptr);
    Seconds(2);
    EXPECT_EQ(root->CurrentMatchupScene(), MATCHUP_SCENE::AREA);
    EXPECT_FALSE(GUIOverlayManager::I()->IsActiveBlockTouch());
}

TEST_F(MatchupSceneTest, ARefusedWorldListLeavesTheMapInReach) {
    root = Open<MatchupSceneRoot>("MATCHUP_2016");
    replies["quest2016/world"] = R"({"error":"だめ"})";
    root->GotoWorldSelect();
    Seconds(3);
    const auto notice = GUIOverlayManager::I()->FindDialog<InfomationDialog>();
    ASSERT_TRUE(notice && notice->bAcicve());
    notice->OnClickClose(nullptr);
    Seconds(2);
    EXPECT_FALSE(GUIOverlayManager::I()->IsActiveBlockTouch());
}
