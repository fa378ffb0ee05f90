/*
 * Lets a routine await a server's reply, blocking touches meanwhile and showing a connecting sign
 * if it takes long. The chained calls adjust the shared Wait before the routine awaits it. Hearer
 * takes a reply, stores it and passes it on; OnError takes a failure and runs the way out. Both
 * hold the Wait weakly, so they also cope with a wait that is gone.
 */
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

// The default way out: it does nothing unless a scene is still being prepared.
void LeaveCoveredScreen() {
    if (SceneManager::I()->IsPreparing()) LeaveForNews();
}

/// The player is told that an answer is awaited, once he has waited for a moment.
void ShowSignLater(const std::weak_ptr<ServerAnswer::Wait>& waits) {
    constexpr float patience = 2000;  // milliseconds
    const auto show = [waits] {
        const auto wait = waits.lock();
        // Nothing to show when the answer came, the wait is gone or WithSign has already shown the
        // sign.
        if (!wait || !wait->isNeeded || wait->sign) return;
        wait->sign = OverlayCalls::HoldConnecting();
    };
    App::SetTimeout(show, patience);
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
    ShowSignLater(m_wait);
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
    m_wait->sign = OverlayCalls::HoldConnecting();
    return *this;
}

ServerAnswer& ServerAnswer::DuringPlay() {
    m_wait->touches.LetGo();
    return *this;
}

ServerAnswer& ServerAnswer::Freely() {
    // Keeps the timer of ShowSignLater from showing a sign.
    m_wait->isNeeded = false;
    return DuringPlay();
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
    // The result may be empty, so callers test it. A lost request without askAnew takes the way
    // out too.
    return isLost && askAnew ? askAnew : wayOut;
}

void ServerAnswer::Wait::EndSign() {
    isNeeded = false;
    sign.reset();
}

void ServerAnswer::Wait::End() {
    EndSign();
    touches.LetGo();
}

void ServerAnswer::Hearer::operator()(const JSONElement& reply) const {
    const auto waits = wait.lock();
    if (waits) waits->EndSign();  // the routine may be busy, and ask for the answer later
    if (reading->records) reading->records(reply);
    if (reading->title.empty()) return answer(reply);
    // The player must be able to close the information, so the touches are let go before it opens.
    if (waits) waits->End();
    std::string text;
    UtilJSON::GetString(text, "msg", reply);
    UtilJSON::GetString(text, "message", reply);
    OverlayCalls::ShowInformation(
        reading->title, text, [answer = answer, reply](int) { answer(reply); }, true);
}

JSONElement ServerAnswer::await_resume() const {
    m_wait->End();
    // An error reported after the routine has its reply runs this, even once the Wait is gone,
    // since OnError shares m_unread.
    if (const auto& next = m_wait->Next(true)) *m_unread = Bind(engine::RoutineOwner(), next);
    return m_answer.await_resume();
}

DBRequest::ErrorCallback ServerAnswer::OnError() const {
    return [waits = std::weak_ptr(m_wait), unread = m_unread](int errorId, const std::string&) {
        if (*unread) return (*unread)();
        const auto wait = waits.lock();
        if (!wait) return;
        // Touches and sign end first, as the way out may open a screen or ask again.
        wait->End();
        if (const auto& next = wait->Next(errorId == NetworkManager::NoAnswer)) next();
    };
}

}  // namespace game
