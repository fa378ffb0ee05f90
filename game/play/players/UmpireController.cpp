/*
 * Sets the umpire's model in place and passes his state to its animator as an integer; OnBegin
 * must fetch the animator before SetAnimState can work.
 */
#include "game/play/players/UmpireController.h"

namespace game {

COMPONENT(UmpireController)

void UmpireController::OnBegin() {
    m_UmpireModel->SetLocalPosition({0, 0, -2});  // behind the catcher
    m_Animator = m_UmpireModel->Get<Animator>();
    SetAnimState(UmpireState::IDLE);
}

void UmpireController::SetAnimState(UmpireState state) {
    m_Animator->SetInt("UmpireState", static_cast<int>(state));
}

}  // namespace game
