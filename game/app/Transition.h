#pragma once

#include <string>
#include <vector>

#include "game/app/State.h"

namespace game {

/// One state of a step, and whether it has finished.
class TransitionCondition {
public:
    explicit TransitionCondition(IState& current) : m_current(&dynamic_cast<Component&>(current)) {}

    void Reset() { success = false; }
    void Success() { success = true; }
    bool IsSuccess() const { return success; }
    bool EqualsCurrent(const IState& state) const { return current() == &state; }

    /// Null once the component is gone.
    IState* current() const { return dynamic_cast<IState*>(m_current.Get()); }
    const Ref<Component>& Owner() const { return m_current; }

private:
    Ref<Component> m_current;
    bool success = false;
};

/// The states of one step, in the order in which they were added.
class Transition {
public:
    void Add(const TransitionCondition& condition) { m_ListTransition.push_back(condition); }
    void Add(const Transition& transition);

    void SuccessOne(const IState& state);
    bool CheckNext() const;  // all have finished

    void ExecOnEnter();
    void ExecOnExit();  // they count as unfinished again

    /// The first state of that class, or none.
    template <class U>
    Ref<U> GetStateComponent() const {
        for (const TransitionCondition& condition : m_ListTransition) {
            if (auto* state = dynamic_cast<U*>(condition.Owner().Get())) return state;
        }
        return nullptr;
    }

    std::string ToString() const;

private:
    std::vector<TransitionCondition> m_ListTransition;
};

}  // namespace game
