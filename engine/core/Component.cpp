/*
 * Turns the enabled flag and the node's state in the tree into hook calls. Activate runs OnWake
 * once, then OnEnable, and hands the component to World::Schedule; Deactivate undoes the running
 * state.
 */
#include "engine/core/Component.h"

#include "engine/core/Log.h"
#include "engine/core/World.h"

namespace engine {

Component::~Component() = default;

void Component::SetEnabled(bool enabled) {
    if (m_enabled == enabled) return;
    m_enabled = enabled;
    if (enabled)
        Activate();
    else
        Deactivate();
}

void Component::Activate() {
    if (!m_owner->ActiveInTree() || m_destroyed) return;
    if (!m_woken) {
        // Set before the hook, so that an Activate call from inside OnWake can't run it a second
        // time.
        m_woken = true;
        if (m_class->Has(Hook::Wake)) Guarded(this, "OnWake", [this] { OnWake(); });
    }
    // The wake hook may have switched off the component or its node.
    if (!m_enabled || m_running || !m_owner->ActiveInTree()) return;
    m_running = true;
    if (m_class->Has(Hook::Enable)) Guarded(this, "OnEnable", [this] { OnEnable(); });
    World::Schedule(*this);
}

void Component::Deactivate() {
    if (!m_running) return;
    // Cleared first, so a nested Deactivate returns at once. OnDisable has no Hook bit and is
    // therefore called without asking the class.
    m_running = false;
    Guarded(this, "OnDisable", [this] { OnDisable(); });
}

RoutineHandle Component::StartRoutine(Routine routine, std::string_view name) {
    if (!m_owner->ActiveInTree()) {
        Log::Error("{} ({}): can't start the routine {} on an inactive node", m_owner->Path(),
                   m_class->name, name);
        return {};
    }
    m_hasRoutines = true;
    return RoutineHandle(World::Routines().Start(*this, std::move(routine), name));
}

void Component::StopRoutines(std::string_view name) {
    World::Routines().Stop(*this, name);
}

void Component::StopRoutines() {
    World::Routines().Stop(*this);
}

}  // namespace engine
