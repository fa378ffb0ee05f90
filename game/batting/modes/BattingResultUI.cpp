/*
 * Shows the sprite of one batting result, with an animation that takes the callback along.
 */
#include "game/batting/modes/BattingResultUI.h"

#include "game/batting/BattingController.h"

namespace game {

COMPONENT(BattingResultUI)

void BattingResultUI::ShowHide(EBATTING_RESULT eResult, Action callback) {
    // Results count from 1, sprites from 0: result 3 takes sprite 2, while 0 and 1 both take the
    // first.
    const auto index = static_cast<size_t>(std::max(static_cast<int>(eResult) - 1, 0));
    if (index >= m_Sprite.size()) {
        // Without a sprite the callback still runs, at once, so a caller isn't left waiting.
        if (callback) callback();
        return;
    }
    Owner().SetActive(true);
    for (size_t i = 0; i < m_Sprite.size(); ++i) {
        m_Sprite[i]->SetEnabled(i == index);
        if (i >= m_2017SpriteParams.size()) continue;
        m_Sprite[i]->Owner().SetLocalPosition({0, m_2017SpriteParams[i].newPosY, 0});
        m_Sprite[i]->Owner().SetLocalScale(m_2017SpriteParams[i].newScale);
    }
    const auto& controller = BattingController::I();
    const Ref<ClipPlayer> player = Get<ClipPlayer>();
    // The fast clip is used only if it exists.
    const bool isFast =
        (!controller || controller->IsAnySkipMode()) && player && player->FindEnding("InOut_Fast");
    PlayAnimationByEndName(isFast ? "InOut_Fast" : "InOut", std::move(callback));
}

Routine BattingResultUI::DelayMethod(float delay, Action callback) {
    if (!callback) co_return;
    co_await Seconds(delay);
    callback();
}

}  // namespace game
