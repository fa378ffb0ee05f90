#pragma once

#include "game/app/FlowManager.h"

namespace game {

/// Leads a play scene through the steps of a flow. The derived director adds the steps when it
/// initialises, and takes the due changes with m_FlowManager.Update() in its frame hook.
template <class Key>
class DirectorBase : public Component {
public:
    FIELDS(enableDebug)

    void OnWake() override { Initialize(); }

    virtual void RequestNext(Key state) { m_FlowManager.RequestChange(state); }
    virtual void ForceChangeState(Key state) { m_FlowManager.ForceChange(state); }
    virtual Key GetCurrentStateNo() const { return m_FlowManager.CurrentStateNo(); }
    /// A state of the current step has finished.
    virtual void RecieveSignal(const IState& state) { m_FlowManager.SetFinishSignal(state); }

    void SetAllowTransition(bool flag) { IsAllowTransition = flag; }
    void SetAllowPitching(bool flag) { IsAllowPitching = flag; }

    bool IsAllowTransition = false;  // changes may be taken
    bool IsAllowPitching = false;    // the pitch may begin
    bool enableDebug = false;        // for scene files

protected:
    virtual void Initialize() { IsAllowTransition = IsAllowPitching = true; }

    FlowManager<Key> m_FlowManager;
};

}  // namespace game
