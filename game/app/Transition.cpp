#include "game/app/Transition.h"

#include <algorithm>

namespace game {

namespace {

/// An error in one state's hook must not keep the other states from theirs.
void Call(const TransitionCondition& condition, const char* hook, void (IState::*method)()) {
    const Ref<Component> state = condition.Owner();
    if (state) Guarded(state.Get(), hook, [&] { (condition.current()->*method)(); });
}

}  // namespace

void Transition::Add(const Transition& transition) {
    const auto added = transition.m_ListTransition;
    m_ListTransition.insert(m_ListTransition.end(), added.begin(), added.end());
}

void Transition::SuccessOne(const IState& state) {
    for (TransitionCondition& condition : m_ListTransition) {
        if (condition.EqualsCurrent(state)) condition.Success();
    }
}

bool Transition::CheckNext() const {
    return std::ranges::all_of(m_ListTransition, &TransitionCondition::IsSuccess);
}

// By index and copy: a hook may add states to its step.

void Transition::ExecOnEnter() {
    for (size_t i = 0; i < m_ListTransition.size(); ++i) {
        Call(TransitionCondition(m_ListTransition[i]), "OnEnter", &IState::OnEnter);
    }
}

void Transition::ExecOnExit() {
    for (size_t i = 0; i < m_ListTransition.size(); ++i) {
        Call(TransitionCondition(m_ListTransition[i]), "OnExit", &IState::OnExit);
        m_ListTransition[i].Reset();
    }
}

std::string Transition::ToString() const {
    std::string text = "[Transition]\n";
    for (const TransitionCondition& condition : m_ListTransition) {
        text +=
            fmt::format("{} => {}\n", condition.Owner() ? condition.Owner()->Class().name : "none",
                        condition.IsSuccess() ? "True" : "False");
    }
    return text;
}

}  // namespace game
