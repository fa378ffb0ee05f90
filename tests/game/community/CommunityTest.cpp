/*
 * Opens and closes the trade boards' scene through its own button, and checks how a club's number
 * becomes a board address.
 */
#include "game/community/CommunityBBSDialog.h"
#include "game/community/CommunityTradeBBSDialog.h"
#include "game/community/CommunityUrlList.h"
#include "game/ui/GUIOverlayManager.h"
#include "tests/game/SceneTest.h"

using namespace game;

TEST_F(SceneTest, BoardsWithWhichASceneBeginsCanBeClosedAndOpenedAgain) {
    // The second visit shows that closing left nothing behind: the dialog opens again, its button
    // is enabled and touches aren't blocked afterwards.
    for (int visit = 0; visit < 2; ++visit) {
        Open("COMMUNITY_TOP_TRADE_BBS");
        Seconds(1);
        const auto boards = GUIOverlayManager::I()->GetDialog<CommunityTradeBBSDialog>();
        ASSERT_TRUE(boards->bAcicve());
        const auto close = boards->Owner().Find("Top/Close")->Get<Button>();
        EXPECT_TRUE(close->Enabled());
        boards->OnClick(&close->Owner());
        Seconds(1);
        EXPECT_FALSE(boards->bAcicve());
        EXPECT_FALSE(GUIOverlayManager::I()->IsActiveBlockTouch());
    }
}

TEST_F(SceneTest, ClubHasABoardByItsNumber) {
    // The board is the club's number plus 18, so 12 gives 30; 13 is past the last club and gives
    // an empty address.
    EXPECT_EQ(CommunityUrlList::GetTeamBbsUrl(1), "/community/board?boardId=19");
    EXPECT_EQ(CommunityUrlList::GetTeamBbsUrl(12), "/community/board?boardId=30");
    EXPECT_EQ(CommunityUrlList::GetTeamBbsUrl(13), "");
}
