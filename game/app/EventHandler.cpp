/*
 * Forwards the one touch event selected by m_type to the controller node as a named message.
 */
#include "game/app/EventHandler.h"

namespace game {

COMPONENT(EventHandler)

void EventHandler::OnFrame() {
    if (m_timer > 0) m_timer -= Time::Delta();
}

void EventHandler::OnTouchStart() {
    if (m_type == Type::TouchStart) Send();
}

void EventHandler::OnTouchEnd() {
    if (m_type == Type::TouchEnd) Send();
}

void EventHandler::OnTouch() {
    // Only this kind is throttled; starts and ends go out every time.
    if (m_type != Type::Touch || m_timer > 0) return;
    Send();
    m_timer = interval;
}

void EventHandler::Send() {
    m_controller->Send(m_fn, Ref<Object>(this), Receiver::Needed);
}

}  // namespace game
