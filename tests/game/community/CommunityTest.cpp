#include "engine/data/Date.h"
#include "engine/files/Settings.h"
#include "game/community/CommunityBBSDialog.h"
#include "game/community/CommunityDateManager.h"
#include "game/community/CommunityTradeBBSDialog.h"
#include "game/community/CommunityUrlList.h"
#include "game/ui/GUIOverlayManager.h"
#include "tests/game/SceneTest.h"

using namespace game;

TEST_F(SceneTest, CautionComesBackAfterThirtyDays) {
    constexpr int64_t Day = 86400, Confirmed = 1'744'772'400;
    int64_t now = Confirmed;
    engine::Date::SetClock([&now] { return now; });
    EXPECT_FALSE(CommunityDateManager::IsDue30DaysOpenedTradeBbsConfirmDialog());
    CommunityDateManager::SaveOpenedTradeBbsConfirmDialog();
    EXPECT_FALSE(CommunityDateManager::IsDue30DaysOpenedBbsConfirmDialog());
    now = Confirmed + 30 * Day - 60;
    EXPECT_TRUE(CommunityDateManager::IsDue30DaysOpenedTradeBbsConfirmDialog());
    now = Confirmed + 30 * Day;
    EXPECT_FALSE(CommunityDateManager::IsDue30DaysOpenedTradeBbsConfirmDialog());
    now = Confirmed - Day;  // the clock was put back
    EXPECT_TRUE(CommunityDateManager::IsDue30DaysOpenedTradeBbsConfirmDialog());
    engine::Settings::SetText(CommunityDateManager::CommunityTradeBbsConfirmDialogDateKey, "soon");
    EXPECT_FALSE(CommunityDateManager::IsDue30DaysOpenedTradeBbsConfirmDialog());
    engine::Date::SetClock(nullptr);
}

TEST_F(SceneTest, BoardsWithWhichASceneBeginsCanBeClosedAndOpenedAgain) {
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
    EXPECT_EQ(CommunityUrlList::GetTeamBbsUrl(1), "/community/board?boardId=19");
    EXPECT_EQ(CommunityUrlList::GetTeamBbsUrl(12), "/community/board?boardId=30");
    EXPECT_EQ(CommunityUrlList::GetTeamBbsUrl(13), "");
}
