#include "game/ui/Ask.h"

#include "engine/core/RoutineFailure.h"
#include "game/app/OverlayCalls.h"
#include "game/app/SceneManager.h"
#include "game/data/UtilJSON.h"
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

ServerAnswer& ServerAnswer::Freely() {
    m_wait->touches.LetGo();
    return *this;
}

ServerAnswer& ServerAnswer::Into(std::function<void(const JSONElement& reply)> records) {
    m_reading->records = std::move(records);
    return *this;
}

ServerAnswer& ServerAnswer::Tell(std::string title) {
    m_reading->title = std::move(title);
    return *this;
}

void ServerAnswer::Wait::End() {
    touches.LetGo();
    if (sign) sign->LetGo();
}

void ServerAnswer::Hearer::operator()(const JSONElement& reply) const {
    if (reading->records) reading->records(reply);
    if (reading->title.empty()) return answer(reply);
    if (const auto waits = wait.lock()) waits->End();
    std::string text;
    UtilJSON::GetString(text, "msg", reply);
    UtilJSON::GetString(text, "message", reply);
    OverlayCalls::ShowInformation(
        reading->title, text, [answer = answer, reply](int) { answer(reply); }, true);
}

JSONElement ServerAnswer::await_resume() const {
    m_wait->End();
    if (m_wait->wayOut) *m_unread = Bind(engine::RoutineOwner(), m_wait->wayOut);
    return m_answer.await_resume();
}

DBRequest::ErrorCallback ServerAnswer::OnError() const {
    return [waits = std::weak_ptr(m_wait), unread = m_unread](int, const std::string&) {
        if (*unread) return (*unread)();
        const auto wait = waits.lock();
        if (!wait) return;
        wait->End();
        if (wait->wayOut) wait->wayOut();
    };
}

}  // namespace game
