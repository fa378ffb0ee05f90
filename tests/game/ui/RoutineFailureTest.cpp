#include "game/app/SceneManager.h"
#include "game/ui/GUIOverlayManager.h"
#include "game/ui/Screens.h"
#include "game/ui/dialogs/InfomationDialog.h"
#include "tests/game/HostTest.h"

using namespace game;

namespace {

class FailingEffect : public Component {
public:
    Routine Play(bool blocksTouches) {
        if (blocksTouches) BlockTouch(true);
        co_await NextFrame();
        throw std::runtime_error("no such sprite");
    }
};
COMPONENT(FailingEffect)

}  // namespace

TEST_F(HostTest, PlayerIsToldOfAFailedRoutineThatHadBlockedTouches) {
    SceneManager::LoadRootScene();
    Frames(4);
    auto& effect = World::Create("effect").Add<FailingEffect>();
    const auto notice = Dialog<InfomationDialog>();
    effect.StartRoutine(effect.Play(false));
    Frames(3);
    EXPECT_FALSE(notice->bAcicve()) << "he can go on";
    effect.StartRoutine(effect.Play(true));
    Frames(3);
    EXPECT_TRUE(notice->bAcicve());
    notice->PlayOutAnimation(nullptr);
    Seconds(1);
    EXPECT_FALSE(GUIOverlayManager::I()->IsActiveBlockTouch());
    EXPECT_NE(TakeErrors().find("no such sprite"), std::string::npos);
}
