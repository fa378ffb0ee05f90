#pragma once

#include <any>
#include <functional>
#include <map>
#include <string>

#include "game/Game.h"

namespace game {

/// A step of play on a node of its own, active exactly while it works. The tree of the scene is the
/// program: after a phase comes its next sibling; after the last one the phase above them starts
/// again, and may run its children once more. The nodes stand active in the scene file.
///
///     void ThrowPhase::StartPhase(const Data&) {
///         StartRoutine(Throw());  // whose last act is GoNextPhase(PhaseMoveKind::NEXT)
///     }
class PhaseElement : public Component {
public:
    using Data = std::map<std::string, std::any>;  // reaches only the phase that comes next
    INNER_ENUM(Status, READY = 0, WORKING, FINISHED)
    INNER_ENUM(PhaseMoveKind, NEXT = 0, NEXT_CHILD)

    void OnWake() override;
    void OnEnable() override;
    void OnDisable() override;

    /// Starts a chain. The callback runs after its last phase.
    void StartPhaseAtFirst(Data data, std::function<void()> onPhaseComplete);
    void ActivatePhase(Data data, std::function<void()> onPhaseComplete);

protected:
    virtual void StartPhase(const Data& data) = 0;
    /// Once for each start, as the last thing that the phase does.
    void GoNextPhase(PhaseMoveKind moveKind, Data data = {});

private:
    void GoToChild(Data data);
    void GoToNext(Data data);

    Status m_Status = Status::READY;
    Data m_Data;
    std::function<void()> OnPhaseComplete;
};

class WaitPhase : public PhaseElement {
public:
    FIELDS(m_Sec)

protected:
    void StartPhase(const Data& data) override;

    float m_Sec = 0;

private:
    Routine Pass();
};

}  // namespace game
