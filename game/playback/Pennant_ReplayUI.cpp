/*
 * Adds two buttons to the board, of which Setup shows exactly one and GameSet neither.
 */
#include "game/playback/Pennant_ReplayUI.h"

#include "game/app/Debug.h"
#include "game/resources/GuiSoundHelper.h"

namespace game {

COMPONENT(Pennant_ReplayUI)

void Pennant_ReplayUI::Setup(const ReplayData& data, bool bBattle) {
    Pennant_ReplayUI_Base::Setup(data);
    m_SkipButton->SetActive(bBattle);
    m_BackButton->SetActive(!bBattle);
}

void Pennant_ReplayUI::GameSet() {
    m_SkipButton->SetActive(false);
    m_BackButton->SetActive(false);
}

void Pennant_ReplayUI::OnClickMisc(const Ref<Node>& obj) {
    GuiSoundHelper::PlayOKSound();
    // One handler serves several buttons, told apart by the object's name; what isn't the skip
    // button changes the speed.
    if (obj->Name().find("SkipBotton") == std::string::npos) {
        return Pennant_ReplayUI_Base::OnClickMisc(obj);
    }
    Debug::Log("onClick Skip Botton");
    // The copy keeps the function alive even if it replaces the stored callback.
    if (const Action callback = m_SkipButtonCallback) callback();
    m_SkipButton->SetActive(false);
}

}  // namespace game
