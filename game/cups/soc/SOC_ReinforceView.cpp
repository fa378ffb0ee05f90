/*
 * Shows the reinforcement screen within the cup's top. Enter swaps header and background and opens
 * the UI, whose callback leads back to the TOP view; Leave restores both.
 */
#include "game/cups/soc/SOC_ReinforceView.h"

#include "game/cups/soc/RegularTournament_Controller.h"

namespace game {

COMPONENT(SOC_ReinforceView)

void SOC_ReinforceView::Enter(Action onOpened) {
    // Stored first, because Initialize goes through to FinishAnimation_In before it returns.
    m_Callback_OnEnter = std::move(onOpened);
    Initialize();
}

void SOC_ReinforceView::Initialize() {
    m_Controller->SetHeaderActive(false);
    m_Controller->ShowBackground("sd_bg_reinforce.jpg");
    m_ReinforceUI->Setup(Bind(this, [this] { ChangeScene(RT_VIEWTYPE::TOP); }));
    Owner().SetActive(true);
    StartRoutine(m_ReinforceUI->Show());
    // Called without waiting for the routine of the UI to end.
    FinishAnimation_In();
}

void SOC_ReinforceView::Leave(Action onClosed) {
    m_Controller->ShowBackground("mainbg.jpg");
    m_Controller->SetHeaderActive(true);
    onClosed();
}

}  // namespace game
