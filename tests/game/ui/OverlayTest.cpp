/*
 * Fills the overlay with all that a screen can leave there, then leaves that screen in two ways
 * and checks that nothing remains. Header, footer, public viewing, question, fade and touch block
 * all belong to the overlay, which outlasts the scene.
 */
#include "game/app/SceneManager.h"
#include "game/app/SceneType.h"
#include "game/ui/dialogs/TextDialog.h"
#include "tests/game/SceneTest.h"

using namespace game;

TEST_F(SceneTest, NothingOfAScreenStaysOverTheNext) {
    const std::pair<const char*, std::function<void()>> ways[] = {
        {"the host opens it", [&] { Open("BATTING_BOSS_2016"); }},
        {"a scene leads to it",
         [&] {
             SceneManager::I()->changeSceneToGame(SceneType::BATTING_BOSS_2016, false,
                                                  ScreenAnimation::Type::BLACK_FADE);
             Seconds(5);
         }},
    };
    const auto& overlay = GUIOverlayManager::I();
    for (const auto& [way, leave] : ways) {
        Open("MATCHUP_2016");
        overlay->ShowPublicViewingTop();
        Seconds(2);
        Dialog<YesNoDialog2016>()->Show("", "", nullptr, true);
        // This hold lives until the end of the round, so leaving must lift the block itself while
        // the handle still exists.
        const Hold touches = overlay->HoldTouches();
        // Without these the checks after leaving could pass with nothing to clear.
        ASSERT_TRUE(overlay->GetHeaderUI()->Owner().Active());
        ASSERT_TRUE(overlay->IsAnyViewing());
        leave();
        EXPECT_FALSE(overlay->GetHeaderUI()->Owner().Active()) << way;
        EXPECT_FALSE(overlay->GetFooterUI()->Owner().Active()) << way;
        EXPECT_FALSE(overlay->IsAnyViewing()) << way;
        EXPECT_FALSE(overlay->IsActiveBlockTouch()) << way;
        EXPECT_FALSE(overlay->IsBackfadeActive()) << way;
    }
}
