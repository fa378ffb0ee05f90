#include "game/ui/Ask.h"

#include "engine/core/RoutineFailure.h"
#include "game/app/OverlayCalls.h"
#include "game/app/SceneManager.h"
#include "game/ui/GUIOverlayManager.h"

namespace game {

namespace {

void LeaveCoveredScreen() {
    if (SceneManager::I()->IsPreparing()) LeaveForNews();
}

}  // namespace

void LeaveForNews() {
    SceneManager::I()->ForceChangeSceneToNews();
}

ServerAnswer::ServerAnswer()
    : m_wait(std::make_shared<Wait>(GUIOverlayManager::I()->HoldTouches(), &LeaveCoveredScreen)) {}

ServerAnswer& ServerAnswer::OrElse(std::function<void()> wayOut) {
    m_wait->wayOut = std::move(wayOut);
    return *this;
}

ServerAnswer& ServerAnswer::WithSign() {
    OverlayCalls::ShowConnecting();
    m_wait->sign.emplace([] { OverlayCalls::HideConnecting(); });
    return *this;
}

JSONElement ServerAnswer::await_resume() const {
    if (m_wait->wayOut) *m_unread = Bind(engine::RoutineOwner(), m_wait->wayOut);
    return m_answer.await_resume();
}

DBRequest::ErrorCallback ServerAnswer::OnError() const {
    return [waits = std::weak_ptr(m_wait), unread = m_unread](int, const std::string&) {
        if (*unread) return (*unread)();
        const auto wait = waits.lock();
        if (!wait) return;
        wait->touches.LetGo();
        if (wait->sign) wait->sign->LetGo();
        if (wait->wayOut) wait->wayOut();
    };
}

}  // namespace game
