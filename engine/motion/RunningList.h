#pragma once

#include <algorithm>
#include <string_view>
#include <vector>

#include "engine/core/World.h"

namespace engine {

/// The components that have something to do each frame. Those that have nothing left drop out, so
/// that idle ones cost nothing.
template <class T>
class RunningList {
public:
    void Add(T& component) {
        const Ref<T> added = &component;
        if (std::ranges::find(m_running, added) == m_running.end()) m_running.push_back(added);
    }

    /// Calls `step` with each, those added meanwhile included. It returns whether there is more.
    template <class Step>
    void Run(std::string_view what, Step step) {
        for (size_t i = 0; i < m_running.size(); ++i) {
            T* component = m_running[i].Get();
            bool more = component;
            if (component) Guarded(component, what, [&] { more = step(*component); });
            if (!more) m_running[i] = nullptr;
        }
        std::erase_if(m_running, [](const Ref<T>& component) { return !component; });
    }

private:
    std::vector<Ref<T>> m_running;
};

}  // namespace engine
