#pragma once

#include <map>
#include <string>
#include <vector>

#include "game/app/FlowState.h"

namespace game {

/// The steps of a play scene, by the members of an enumeration. A change that was asked for comes
/// once every state of the current step has signalled that it is finished.
template <class Key>
class FlowManager {
public:
    /// States that are added under a key that has some join its step.
    void AddState(Key key, FlowState node) {
        if (const auto known = mFlowList.find(key); known != mFlowList.end()) {
            known->second.Add(node);
            return;
        }
        node.name = ToText(key);
        mFlowList.emplace(key, std::move(node));
    }

    /// A later request takes the place of one that is still waiting.
    void RequestChange(Key key) {
        m_RequestFlag = true;
        m_RequestNextState = key;
    }
    /// At once, whatever the states are doing.
    void ForceChange(Key key) {
        m_RequestFlag = false;
        Change(key);
        m_RequestNextState = key;
    }
    void SetFinishSignal(const IState& state) {
        if (FlowState* current = Current()) current->SetFinishSignal(state);
    }
    /// Takes the change that was asked for, if it is due. Once a frame.
    void Update() {
        const FlowState* current = Current();
        if (!m_RequestFlag || !current || !current->CheckNext()) return;
        m_RequestFlag = false;
        Change(m_RequestNextState);
    }

    Key CurrentStateNo() const { return m_CurrentStateNo; }
    Key NextStateNo() const { return m_RequestNextState; }
    bool HasRequest() const { return m_RequestFlag; }
    /// Null when the current key has no step.
    FlowState* Current() { return Find(m_CurrentStateNo); }
    template <class U>
    Ref<U> GetStateComponent() {
        const FlowState* current = Current();
        return current ? current->GetStateComponent<U>() : nullptr;
    }

    std::vector<Key> GetKeyList() const {
        std::vector<Key> keys;
        for (const auto& [key, step] : mFlowList) keys.push_back(key);
        return keys;
    }
    std::string ToString() const {
        std::string text;
        for (const auto& [key, step] : mFlowList) {
            text += "state" + ToText(m_CurrentStateNo) + ":" + step.name + "=>" + step.ToString();
        }
        return text;
    }

private:
    FlowState* Find(Key key) {
        const auto found = mFlowList.find(key);
        return found == mFlowList.end() ? nullptr : &found->second;
    }
    void Change(Key key) {
        if (FlowState* left = m_FirstTransition ? nullptr : Current()) left->ExecOnExit();
        m_FirstTransition = false;
        FlowState* next = Find(key);
        if (!next) return;
        m_CurrentStateNo = key;
        next->ExecOnEnter();
    }

    std::map<Key, FlowState> mFlowList;
    bool m_FirstTransition = true;
    bool m_RequestFlag = false;
    Key m_RequestNextState{};
    Key m_CurrentStateNo{};
};

}  // namespace game
