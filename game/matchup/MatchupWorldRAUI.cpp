/*
 * Fills the panel that leads to the training with a season sprite and a count, and passes a tap on
 * its button to the scene root.
 */
#include "game/matchup/MatchupWorldRAUI.h"

#include "game/app/MatchupPlayData.h"
#include "game/app/SceneManager.h"
#include "game/data/NumberText.h"
#include "game/matchup/MatchupSceneRoot.h"
#include "game/resources/GuiSoundHelper.h"

namespace game {

COMPONENT(MatchupWorldRAUI)

void MatchupWorldRAUI::SetRASeason(int raSeason) {
    // TRIRaSeason itself and later seasons get the TRI sprite, earlier ones FAL.
    m_Sprit->SetSprite(raSeason < MatchupPlayData::TRIRaSeason ? spriteNameFAL : spriteNameTRI);
}

void MatchupWorldRAUI::SetSpiritCount(int64_t count) {
    m_SpiritCount->SetText(NumberText::Grouped(count));
}

void MatchupWorldRAUI::OnClickMisc(const Ref<Node>& obj) {
    // Taps during a scene change are dropped, so SelectRA isn't called in the middle of one.
    if (obj->Name() != "PlayerTrainingButton" || SceneManager::I()->IsSceneChanging()) return;
    GuiSoundHelper::playSe(GuiSoundHelper::SeId::BUTTON_CLOSE);
    m_SceneRoot->SelectRA();
}

}  // namespace game
