#include "game/batting/modes/BattingNormal2016Scene.h"
#include "game/ui/GUIOverlayManager.h"
#include "game/ui/dialogs/InfomationDialog.h"
#include "tests/game/SceneTest.h"

using namespace game;

TEST_F(SceneTest, ServerAnswersWithSamplesUnlessTheTestSaysOtherwise) {
    const auto isNoticeOpen = [] {
        return GUIOverlayManager::I()->GetDialog<InfomationDialog>()->bAcicve();
    };
    EXPECT_TRUE(Open<BattingNormal2016Scene>("BATTING_2016"));
    EXPECT_NE(TakeRequests().find("quest2016/battingready {"), std::string::npos);
    EXPECT_FALSE(isNoticeOpen());
    Open("BATTING_2016", R"({"error": "本日は雨です"})");
    Seconds(1);
    EXPECT_TRUE(isNoticeOpen());
}
