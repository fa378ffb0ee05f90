#include "game/ui/Ask.h"

#include "engine/core/RoutineFailure.h"
#include "game/app/App.h"
#include "game/app/Common.h"
#include "game/app/OverlayCalls.h"
#include "game/app/SceneManager.h"
#include "game/data/UtilJSON.h"
#include "game/ui/GUIOverlayManager.h"

namespace game {

namespace {

void LeaveCoveredScreen() {
    if (SceneManager::I()->IsPreparing()) LeaveForNews();
}

/// Several may wait at a time: the last one takes the sign away.
Hold HoldSign() {
    static HoldCount signs([](bool on) {
        if (!on) OverlayCalls::HideConnecting();
    });
    OverlayCalls::ShowConnecting();
    return signs.Take();
}

}  // namespace

void LeaveForNews() {
    SceneManager::I()->ForceChangeSceneToNews();
}

void LeaveForNewsPage() {
    SceneManager::I()->ForceChangeScene(SceneManager::GetToWebArg(Common::Url(UrlListEnum::NEWS)));
}

void ReopenScene() {
    const auto& scenes = SceneManager::I();
    if (scenes->IsPreparing()) return LeaveForNews();
    scenes->changeSceneToGame(scenes->CurSceneType(), false, ScreenAnimation::Type::BLACK_FADE);
}

ServerAnswer::ServerAnswer()
    : m_wait(
          std::make_shared<Wait>(GUIOverlayManager::I()->HoldAllTouches(), &LeaveCoveredScreen)) {
    constexpr float patience = 1500;  // milliseconds
    const auto showSign = [waits = std::weak_ptr(m_wait)] {
        const auto wait = waits.lock();
        const bool isStuck = wait && wait->touches.IsHeld() && NetworkManager::order().IsAwaiting();
        if (isStuck && !wait->sign) wait->sign = HoldSign();
    };
    App::SetTimeout(showSign, patience);
}

ServerAnswer& ServerAnswer::OrElse(std::function<void()> wayOut) {
    m_wait->wayOut = std::move(wayOut);
    return *this;
}

ServerAnswer& ServerAnswer::IfLost(std::function<void()> askAnew) {
    m_wait->askAnew = std::move(askAnew);
    return *this;
}

ServerAnswer& ServerAnswer::WithSign() {
    m_wait->sign = HoldSign();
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

const std::function<void()>& ServerAnswer::Wait::Next(bool isLost) const {
    return isLost && askAnew ? askAnew : wayOut;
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
    if (const auto& next = m_wait->Next(true)) *m_unread = Bind(engine::RoutineOwner(), next);
    return m_answer.await_resume();
}

DBRequest::ErrorCallback ServerAnswer::OnError() const {
    return [waits = std::weak_ptr(m_wait), unread = m_unread](int errorId, const std::string&) {
        if (*unread) return (*unread)();
        const auto wait = waits.lock();
        if (!wait) return;
        wait->End();
        if (const auto& next = wait->Next(errorId == NetworkManager::NoAnswer)) next();
    };
}

}  // namespace game
