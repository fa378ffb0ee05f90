/*
 * Checks that the titles screen keeps its state when the server refuses. Both tests open the
 * scene, prepare a failing reply, click as a player would and then compare the buttons with the
 * shared prize data.
 */
#include "game/titles/PrizeListUI.h"
#include "game/titles/PrizeMainScene.h"
#include "game/titles/PrizeRemoveDialog.h"
#include "game/ui/GUIOverlayManager.h"
#include "tests/game/SceneTest.h"

using namespace game;

TEST_F(SceneTest, FailedPageOfTitlesLeavesTheOneBefore) {
    Open("PRIZE");
    World::FindType<PrizeMainScene>()->OpenCategory(1);
    Seconds(1);
    const auto titles = World::FindType<PrizeListUI>();
    const Ref<Node> next = titles->Owner().Find("NextButton"),
                    back = titles->Owner().Find("PrevButton");
    EXPECT_TRUE(next->Active());
    // Set after the first page has come, so that only the second one fails. The screen must then
    // still count as being on page one: no way back, and the first title in front.
    replies["achievement/list"] = R"({"errorMsg":"no"})";
    titles->OnClick(next);
    Seconds(1);
    EXPECT_FALSE(back->Active());
    EXPECT_EQ(Prize::PrizeData::topData.prizeList.front().displayNumber, 1);
}

TEST_F(SceneTest, RefusedTitleStaysOn) {
    Open("PRIZE");
    replies["achievement/unset"] = R"({"success":false})";
    const auto main = World::FindType<PrizeMainUI>();
    const Ref<Node> remove = main->Owner().Find("RemoveButton");
    ASSERT_TRUE(remove->Get<Button>()->Enabled());
    main->OnClick(remove);
    Seconds(1);
    const auto dialog = GUIOverlayManager::I()->GetDialog<PrizeRemoveDialog>();
    // The first click merely opens the dialog; this one sends the request that is refused. The
    // chosen title must keep its id, as 0 would mean none.
    dialog->OnClick(dialog->Owner().Find("Bottom/DecideButton"));
    Seconds(1);
    EXPECT_NE(Prize::PrizeData::topData.selected.id, 0);
    EXPECT_TRUE(remove->Get<Button>()->Enabled());
}
