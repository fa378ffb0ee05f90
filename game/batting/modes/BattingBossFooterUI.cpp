/*
 * Passes footer clicks on to the scene, which Setup must have stored before the first click.
 */
#include "game/batting/modes/BattingBossFooterUI.h"

#include "game/batting/modes/BattingBoss2016Scene.h"
#include "game/resources/GuiSoundHelper.h"

namespace game {

COMPONENT(BattingBossFooterUI)
COMPONENT(BattingTargetFooterUI)
COMPONENT(BattingComboFooterUI)
COMPONENT(BattingMissionFooterUI)

void BattingStageFooterUI::Setup(BattingBoss2016SceneBase& scene) {
    m_Scene = &scene;
}

void BattingStageFooterUI::OnClickBack(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    m_Scene->OnClickBack();
}

void BattingStageFooterUI::OnClickMisc(const Ref<Node>& obj) {
    // Misc clicks count only if the node's name contains "Pause", in this spelling; others are
    // ignored without a sound.
    if (obj->Name().find("Pause") == std::string::npos) return;
    GuiSoundHelper::PlayNoSound();
    m_Scene->TogglePause(true);
}

}  // namespace game
