#pragma once

#include <map>

#include "game/app/Debug.h"
#include "game/app/State.h"

namespace game {

/// Switches between the states of an owner, one at a time.
template <class Key, class T>
class StateManager {
public:
    /// Adds a state, switched off, to the owner's node. The first one of a key stays.
    template <class StateClass>
    void AddState(Key key, T& owner) {
        AddState(key, ClassInfo::Of<StateClass>(), owner);
    }
    void AddState(Key key, const ClassInfo& type, T& owner) {
        Component& added = owner.Owner().Add(type);
        auto* state = dynamic_cast<State<T>*>(&added);
        if (!state) {
            Debug::LogError("State is Null!!!");
            return;
        }
        state->mOwner = &owner;
        state->SetEnabled(false);
        mStateList.try_emplace(key, state);
    }

    /// Leaves the current state before it enters the next one, also when they are the same. For a
    /// key without a state it enters none: the one that was left stays the current one, switched
    /// off, and the next change leaves it once more.
    void Change(Key key) {
        if (!m_FirstTransition) Leave();
        m_FirstTransition = false;
        const auto next = mStateList.find(key);
        if (next == mStateList.end()) return;
        mCurrentStateNo = key;
        const Ref<State<T>> state = next->second;
        if (!state) return;
        m_curState = state;  // first: the state may change on when it is entered
        state->SetEnabled(true);
        state->OnEnter();
    }

    const Ref<State<T>>& CurState() const { return m_curState; }
    Key CurrentStateNo() const { return mCurrentStateNo; }

private:
    void Leave() {
        const auto current = mStateList.find(mCurrentStateNo);
        if (current == mStateList.end() || !current->second) return;
        const Ref<State<T>> state = current->second;
        Guarded(state.Get(), "OnExit", [&] { state->OnExit(); });
        state->SetEnabled(false);
    }

    Ref<State<T>> m_curState;
    std::map<Key, Ref<State<T>>> mStateList;
    bool m_FirstTransition = true;
    Key mCurrentStateNo{};
};

}  // namespace game
