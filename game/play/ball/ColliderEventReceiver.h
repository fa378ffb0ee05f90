#pragma once

#include <functional>

#include "game/Game.h"

namespace game {

/// On a target or panel: tells a mode what touches it, as a body or as a trigger.
class ColliderEventReceiver : public Component {
public:
    /// Gets the other object and where it touches; once for each point.
    using EnterCallback = std::function<void(Node& other, Vec3 point)>;

    void OnCollisionEnter(const Contact& contact) override;
    void OnCollisionStay(const Contact&) override { Call(m_OnStayCallback); }
    void OnCollisionExit(const Contact&) override { Call(m_OnExitCallback); }
    void OnTriggerEnter(const Contact& contact) override;
    void OnTriggerStay(const Contact&) override { Call(m_OnStayCallback); }
    void OnTriggerExit(const Contact&) override { Call(m_OnExitCallback); }

    void SetEnterCallback(EnterCallback callback) { m_OnEnterCallback = std::move(callback); }
    void SetStayCallback(std::function<void()> callback) { m_OnStayCallback = std::move(callback); }
    void SetExitCallback(std::function<void()> callback) { m_OnExitCallback = std::move(callback); }

private:
    static void Call(const std::function<void()>& callback) {
        if (callback) callback();
    }

    EnterCallback m_OnEnterCallback;
    std::function<void()> m_OnStayCallback;
    std::function<void()> m_OnExitCallback;
};

}  // namespace game
