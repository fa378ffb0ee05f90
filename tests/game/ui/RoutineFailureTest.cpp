/*
 * Lets a routine fail while it blocks touches and checks that the player isn't stuck: the block is
 * lifted, no notice opens and the error is logged.
 */
#include "game/app/SceneManager.h"
#include "game/ui/GUIOverlayManager.h"
#include "game/ui/Screens.h"
#include "game/ui/dialogs/InfomationDialog.h"
#include "tests/game/HostTest.h"

using namespace game;

namespace {

class FailingEffect : public Component {
public:
    Routine Play() {
        // The hold is a local of the routine, so it goes when the exception unwinds it.
        const Hold touches = GUIOverlayManager::I()->HoldTouches();
        // Puts the failure into a later frame, so the test can first see the block in force.
        co_await NextFrame();
        throw std::runtime_error("no such sprite");
    }
};
COMPONENT(FailingEffect)

}  // namespace

TEST_F(HostTest, PlayerCanGoOnAfterARoutineThatFailedWithTouchesBlocked) {
    SceneManager::LoadRootScene();
    Frames(4);
    auto& effect = World::Create("effect").Add<FailingEffect>();
    const auto notice = Dialog<InfomationDialog>();
    effect.StartRoutine(effect.Play());
    EXPECT_TRUE(GUIOverlayManager::I()->IsActiveBlockTouch());
    Frames(3);
    EXPECT_FALSE(notice->bAcicve());
    EXPECT_FALSE(GUIOverlayManager::I()->IsActiveBlockTouch());
    EXPECT_NE(TakeErrors().find("no such sprite"), std::string::npos);
}
