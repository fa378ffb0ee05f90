#pragma once

#include <functional>
#include <string>

#include "game/app/Transition.h"

namespace game {

/// One step of a flow: states that run side by side, typically one for each actor.
class FlowState {
public:
    using TransitionEventHandler = std::function<void(FlowState&)>;

    /// The handlers run after the step was entered, and after it was left.
    explicit FlowState(IState& state, TransitionEventHandler onbegin = nullptr,
                       TransitionEventHandler onend = nullptr)
        : m_OnBeginHandler(std::move(onbegin)), m_OnEndHandler(std::move(onend)) {
        m_Transition.Add(TransitionCondition(state));
    }

    void ExecOnEnter() {
        m_Transition.ExecOnEnter();
        if (m_OnBeginHandler) m_OnBeginHandler(*this);
    }
    void ExecOnExit() {
        m_Transition.ExecOnExit();
        if (m_OnEndHandler) m_OnEndHandler(*this);
    }

    /// Takes over the other step's states, but not its handlers.
    void Add(const FlowState& other) { m_Transition.Add(other.m_Transition); }

    bool CheckNext() const { return m_Transition.CheckNext(); }
    void SetFinishSignal(const IState& state) { m_Transition.SuccessOne(state); }
    template <class U>
    Ref<U> GetStateComponent() const {
        return m_Transition.GetStateComponent<U>();
    }
    std::string ToString() const { return m_Transition.ToString(); }

    std::string name;  // of its key

private:
    Transition m_Transition;
    TransitionEventHandler m_OnBeginHandler;
    TransitionEventHandler m_OnEndHandler;
};

}  // namespace game
