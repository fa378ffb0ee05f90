#pragma once

namespace engine {

class Component;

/// Hears of each routine that an error has ended, after its error line: somebody may wait for what
/// it would have done.
struct RoutineFailure {
    static inline void (*heard)(Component& owner) = [](Component&) {};
};

/// Whose routine is running now, or none.
Component* RoutineOwner();

}  // namespace engine
