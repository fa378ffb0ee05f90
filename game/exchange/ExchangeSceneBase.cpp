/*
 * Frames an exchange scene: entering loads the atlases and starts the subclass's Fetch, which
 * calls GameStart once the reply is there. Leaving hides both bars and unloads the atlases.
 */
#include "game/exchange/ExchangeSceneBase.h"

#include "game/app/SoundCalls.h"
#include "game/ui/GUIOverlayManager.h"

namespace game {

void ExchangeSceneBase::onEnterScene() {
    m_Atlases.LoadAtlas();
    StartRoutine(Fetch());
}

void ExchangeSceneBase::GameStart(const std::optional<CommonData::MenuData>& badges) {
    notifyEndPrepareScene();
    const auto& overlay = GUIOverlayManager::I();
    overlay->GetHeaderUI()->Hide();
    overlay->GetFooterUI()->Show(FooterUI::BUTTON::MATCHUP, nullptr);
    // Without badges the footer is shown but not set up anew.
    if (badges) overlay->GetFooterUI()->Setup(badges);
    SoundCalls::PlayBGMById("soc_top", 1);
}

void ExchangeSceneBase::onLeaveScene() {
    const auto& overlay = GUIOverlayManager::I();
    overlay->GetHeaderUI()->Hide();
    overlay->GetFooterUI()->Hide();
    m_Atlases.UnloadAtlas();
}

}  // namespace game
