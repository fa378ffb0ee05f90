#pragma once

#include <string_view>
#include <vector>

#include "engine/core/Argument.h"
#include "engine/core/Object.h"
#include "engine/core/Ref.h"
#include "engine/core/Routine.h"

namespace engine {

class Node;
struct ClassInfo;
struct Contact;
class View;

enum class Hook { Wake, Enable, Begin, Fixed, Frame, Late, Draw, DebugGui, Moved, Replanted };
constexpr unsigned HookBit(Hook hook) {
    return 1u << static_cast<int>(hook);
}

/// A piece of behaviour on a node. Override the hooks you need: a class pays only for those.
/// An error thrown in a hook ends that call alone; it is logged with the node's path.
class Component : public Object {
public:
    // Hooks, in the order in which they run.

    /// Once, when the node first becomes active. Fields that a scene file sets are there; those
    /// that the creator sets after adding or copying are not.
    virtual void OnWake() {}
    /// Directly after OnWake, and each time the component becomes active again.
    virtual void OnEnable() {}
    /// Once, before the first OnFixed or OnFrame: every node of a loaded scene is awake by then.
    virtual void OnBegin() {}
    /// Before each physics step, as often as scaled time demands.
    virtual void OnFixed() {}
    virtual void OnFrame() {}
    /// After routines, tweens and clips have moved everything in this frame.
    virtual void OnLate() {}
    /// Once for each camera, also in the frame in which the component became active.
    virtual void OnDraw(View&) {}
    /// After OnLate: shows what developers need. See DebugGui.
    virtual void OnDebugGui() {}
    virtual void OnDisable() {}
    /// At the end of the frame, after OnDisable. Not for a component that never woke.
    virtual void OnDestroy() {}
    /// When the program ends, before anything is destroyed.
    virtual void OnQuit() {}

    /// The node's place in the world changed. Runs once until the place is read again, in the
    /// middle of other code: note it down and do the work later.
    virtual void OnMoved() {}
    /// The node, or one above it, got another parent or layer. Only after OnWake.
    virtual void OnReplanted() {}
    /// Something wrote into the fields, past the class's own methods: a clip, the debug view.
    virtual void OnFieldsWritten() {}

    // Contacts reach disabled components too.
    virtual void OnCollisionEnter(const Contact&) {}
    virtual void OnCollisionStay(const Contact&) {}
    virtual void OnCollisionExit(const Contact&) {}
    virtual void OnTriggerEnter(const Contact&) {}
    virtual void OnTriggerStay(const Contact&) {}
    virtual void OnTriggerExit(const Contact&) {}

    Component() = default;
    ~Component() override;

    /// The node that this component belongs to.
    Node& Owner() const { return *m_owner; }
    const ClassInfo& Class() const { return *m_class; }

    bool Enabled() const { return m_enabled; }
    void SetEnabled(bool enabled);
    /// Enabled, on an active node, and awake.
    bool Running() const { return m_running; }

    /// Runs the routine's first step now, the others after the frame hooks of later frames. It
    /// ends when the node is deactivated or destroyed. The name serves StopRoutines.
    RoutineHandle StartRoutine(Routine routine, std::string_view name = {});
    void StopRoutines(std::string_view name);
    void StopRoutines();

    /// The component of that type on the same node, or none.
    template <class T>
    Ref<T> Get() const;

private:
    friend class Node;
    friend class RoutineRunner;
    friend class World;

    void Activate();
    void Deactivate();

    Node* m_owner = nullptr;
    const ClassInfo* m_class = nullptr;
    bool m_enabled = true;
    bool m_woken = false;
    bool m_running = false;
    bool m_begun = false;
    bool m_hasRoutines = false;
    bool m_destroyed = false;
    unsigned m_listed = 0;  // bits of Hook: in which per-frame lists it stands
};

}  // namespace engine

#include "engine/core/Node.h"  // what a component's code nearly always needs
