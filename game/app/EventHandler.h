#pragma once

#include <string>

#include "game/app/TouchEventListener.h"

namespace game {

/// Sends a message to a node when its own is touched. The receiver's method takes the handler.
class EventHandler : public TouchEventListener {
public:
    INNER_ENUM(Type, TouchStart = 0, TouchEnd, Touch)

    static constexpr float interval = 0.3f;  // seconds after a tap in which others don't count

    FIELDS(m_type, m_controller, m_fn, m_param)

    void OnBegin() override { m_target = &Owner(); }
    void OnFrame() override;
    void OnTouchStart() override;
    void OnTouchEnd() override;
    void OnTouch() override;

    const Ref<Node>& target() const { return m_target; }

    Type m_type = Type::Touch;
    Ref<Node> m_controller;
    std::string m_fn;     // the method's name
    std::string m_param;  // for the receiver

private:
    void Send();

    Ref<Node> m_target;
    float m_timer = 0;
};

}  // namespace game
