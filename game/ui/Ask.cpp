#include "game/ui/Ask.h"

#include "game/app/SceneManager.h"
#include "game/ui/GUIOverlayManager.h"

namespace game {

namespace {

void LeaveCoveredScreen() {
    const auto& scenes = SceneManager::I();
    if (scenes->IsPreparing()) scenes->ForceChangeSceneToNews();
}

}  // namespace

ServerAnswer::ServerAnswer()
    : m_wait(std::make_shared<Wait>(GUIOverlayManager::I()->HoldTouches(), &LeaveCoveredScreen)) {}

ServerAnswer& ServerAnswer::OrElse(std::function<void()> wayOut) {
    m_wait->wayOut = std::move(wayOut);
    return *this;
}

DBRequest::ErrorCallback ServerAnswer::OnError() const {
    return [waits = std::weak_ptr(m_wait)](int, const std::string&) {
        const auto wait = waits.lock();
        if (!wait) return;
        wait->touches.LetGo();
        if (wait->wayOut) wait->wayOut();
    };
}

}  // namespace game
