/*
 * Opens whole screens on sample replies, first as they are, then with an error or with spoilt
 * numbers in them. Open itself reports a failure when neither the scene nor a notice appears, so
 * the second test needs no expectation of its own after opening.
 */
#include "game/batting/modes/BattingNormal2016Scene.h"
#include "game/ui/GUIOverlayManager.h"
#include "game/ui/dialogs/InfomationDialog.h"
#include "host/SpoiltReply.h"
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

TEST_F(SceneTest, NumbersOutOfBoundsLeaveAWayOut) {
    struct Case {
        const char *screen, *request, *member, *arguments = "{}";
    };
    constexpr Case cases[] = {
        {"DUGOUT_2016", "dugout/top", "lsEvents/1/data/0/lineup"},
        {"STRUCK_OUT", "eventstruckout/pitching-ready", "panels/0/type",
         R"({"stageId": 101, "restart": 0})"},
        {"LEAGUE_TOP_outside", "guild2/top", ""},
    };
    host::SampleReplies samples("samples");
    for (const auto& [screen, request, member, arguments] : cases) {
        samples.SetDocument(screen);
        const std::string reply = samples.Ask(std::string("/ajax/") + request, arguments);
        // Each number is tried below and above its bounds.
        for (const auto how : {host::SpoiltReply::How::Negative, host::SpoiltReply::How::Largest}) {
            const std::string spoilt = host::SpoiltReply::Make(reply, member, how);
            // A member path that no longer matches the sample would leave the reply as it was, and
            // the test would prove nothing.
            EXPECT_TRUE(spoilt != reply) << screen;
            // The assignment replaces the whole map, so no spoilt reply is left over for the next
            // screen.
            replies = {{request, spoilt}};
            Open(screen);
            Seconds(5);
        }
    }
    TakeErrors();  // what can't be shown is told
}
