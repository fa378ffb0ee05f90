/*
 * Shows who is on base either as simple lamps or through the sub camera's display, as the simple
 * flag says. Hide needs the same flag as the Show before it, or the other display is addressed.
 */
#include "game/events/slugger/hud/YakyuBanRunnerStateUI.h"

namespace game {

COMPONENT(YakyuBanRunnerSimpleDisplay)
COMPONENT(YakyuBanRunnerStateUI)

void YakyuBanRunnerSimpleDisplay::Show(const Runners& runners) {
    bool isAny = false;
    for (size_t i = 0; i < m_lstRunnerDisplays.size() && i < runners.size(); ++i) {
        m_lstRunnerDisplays[i]->Owner().SetActive(runners[i] != nullptr);
        // Free bases are reset too, so the lamps' fades start together.
        m_lstRunnerDisplays[i]->ResetToBeginning();
        isAny |= runners[i] != nullptr;
    }
    // With nobody on base the display isn't opened; closing it is left to Hide.
    if (isAny) Owner().SetActive(true);
}

void YakyuBanRunnerStateUI::Show(const Runners& runners, bool simple) {
    if (simple) {
        m_RunnerSimpleDisplay->Show(runners);
    } else {
        m_SubCameraUI->Show(runners);
    }
}

void YakyuBanRunnerStateUI::Hide(bool simple) {
    if (simple) {
        m_RunnerSimpleDisplay->Hide();
    } else {
        m_SubCameraUI->Hide();
    }
}

}  // namespace game
