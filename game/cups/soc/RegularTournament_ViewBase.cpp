/*
 * Keeps a view's callbacks until its clips end: Enter stores one before it starts the clip, and
 * FinishAnimation_In runs it, while Leave merely stores.
 */
#include "game/cups/soc/RegularTournament_ViewBase.h"

#include <utility>

#include "game/cups/soc/RegularTournament_Controller.h"

namespace game {

void RegularTournament_ViewBase::ChangeScene(RT_VIEWTYPE viewType) {
    m_Controller->ChangeView(viewType);
}

void RegularTournament_ViewBase::Enter(Action onOpened) {
    m_Callback_OnEnter = std::move(onOpened);
    PlayInAnimation(nullptr);
}

void RegularTournament_ViewBase::Leave(Action onClosed) {
    m_Callback_OnLeave = std::move(onClosed);
}

void RegularTournament_ViewBase::FinishAnimation_In() {
    // The field is emptied before the call, so a second end of the clip runs nothing and the
    // callback may lead to a new Enter.
    if (const Action callback = std::exchange(m_Callback_OnEnter, nullptr)) callback();
}

void RegularTournament_ViewBase::FinishAnimation_Out() {
    if (const Action callback = std::exchange(m_Callback_OnLeave, nullptr)) callback();
}

}  // namespace game
