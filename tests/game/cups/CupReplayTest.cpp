/*
 * Checks that leaving a cup replay really ends it, although timed steps of the replay may still be
 * due. Both tests start from the winners' history and leave at an awkward moment: while the
 * line-ups end, and in the middle of a match.
 */
#include "game/cups/replay/RegularTournament_ReplayRoot.h"
#include "game/cups/replay/SOC_HigherRankingHistoryScene.h"
#include "game/ui/dialogs/InfomationDialog.h"
#include "tests/game/SceneTest.h"

using namespace game;

TEST_F(SceneTest, WhoLeavesWhileTheLineUpsEndIsOutOfTheReplay) {
    const auto winners = Open<SOC_HigherRankingHistoryScene>("SOC_HIGHER_RANKING_HISTORY");
    winners->StartReplay(1);
    Seconds(2);
    const auto lineUps = World::FindType<RegularTournament_ReplaySet>();
    lineUps->ShowEndEvent();
    lineUps->OnClickBack(&lineUps->Owner());
    Frames(3);
    // Called by hand after the player has left, as the late step would be; it must not bring the
    // replay back.
    lineUps->ToReplay();  // their own clock
    Seconds(2);
    EXPECT_FALSE(RegularTournament_ReplayRoot::IsShown());
}

TEST_F(SceneTest, AMatchThatWasLeftDoesNotGoOnWhileTheNextOneIsFetched) {
    const auto winners = Open<SOC_HigherRankingHistoryScene>("SOC_HIGHER_RANKING_HISTORY");
    const auto tap = [](const char* path) {
        const Ref<Node> node = World::Find("ReplayRoot")->Find(path);
        node->Get<Button>()->onClick(*node);
    };
    winners->StartReplay(1);
    Seconds(3);
    tap("Set/OK");
    Seconds(4.8f);  // a play ends under the fade
    tap("Board/Back");
    Seconds(2);
    // The next match can't be fetched, so nothing replaces the one that was left. If that still
    // ran, its errors would show below.
    replies["specialordercup/getbattle"] = R"({"error":"down"})";
    winners->StartReplay(1);
    Seconds(4);
    EXPECT_EQ(TakeErrors(), "") << "it played on a board that is away";
    Click<InfomationDialog>("Select0");
}
