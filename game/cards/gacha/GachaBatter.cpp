/*
 * Drives the batter's animator by a number and reports when it enters the take back or the swing
 * state. Each of these two states holds one callback, and a new one replaces it.
 */
#include "game/cards/gacha/GachaBatter.h"

namespace game {

COMPONENT(GachaBatter)
COMPONENT(GachaBatterAnimatorStateTakeBack)
COMPONENT(GachaBatterAnimatorStateSwing)

void GachaBatterAnimatorState::OnStateEnter(Animator&) {
    // The copy keeps the running function alive while the stored one is replaced.
    const auto callback = m_StateEnteredCallback;  // it may set another one
    if (callback) callback();
}

void GachaBatter::ChangeAnimatorState(Gacha::GachaBatterState state) {
    m_BatterAnimator->SetInt("BatterState", static_cast<int>(state));
}

void GachaBatter::SetEnteredTakeBackStateCallback(std::function<void()> callback) {
    m_BatterAnimator->Behaviour<GachaBatterAnimatorStateTakeBack>()->SetStateEnteredCallback(
        std::move(callback));
}

void GachaBatter::SetEnteredSwingStateCallback(std::function<void()> callback) {
    m_BatterAnimator->Behaviour<GachaBatterAnimatorStateSwing>()->SetStateEnteredCallback(
        std::move(callback));
}

}  // namespace game
