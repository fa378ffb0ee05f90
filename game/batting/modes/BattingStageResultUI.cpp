/*
 * Opens the end-of-stage dialogs and plays them out on a click; the four components share this
 * code, and Show stores the callback before the opening animation starts.
 */
#include "game/batting/modes/BattingStageResultUI.h"

#include "game/resources/GuiSoundHelper.h"

namespace game {

COMPONENT(BattingBossResultUI)
COMPONENT(BattingTargetResultUI)
COMPONENT(BattingComboResultUI)
COMPONENT(BattingMissionResultUI)

void BattingStageResultUI::Show(int, int, int, CloseCallback closeCallback) {
    m_cCloseCallback = std::move(closeCallback);
    PlayInAnimation(nullptr);
}

void BattingStageResultUI::OnClickClose(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    PlayOutAnimation(nullptr);
}

}  // namespace game
