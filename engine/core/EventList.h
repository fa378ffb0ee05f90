#pragma once

#include <deque>
#include <functional>
#include <string_view>
#include <type_traits>
#include <utility>

#include "engine/core/Ref.h"

namespace engine {

class Component;
void ReportException(const Component* component, std::string_view where);

/// Handlers of an event, called in the order in which they were added:
///
///     gestures.onSwipeEnd.Add(this, &RankingScreen::OnSwipeEnd);
///     gestures.onSwipeEnd.Remove(this);
///
/// A handler leaves with its owner. Handlers may add and remove others, and themselves, while the
/// event runs: removed ones aren't called any more, added ones from the next event on.
template <class... Args>
class EventList {
public:
    /// Any code, or a method of the owner.
    template <class Owner, class Call>
    void Add(Owner* owner, Call call) {
        if constexpr (std::is_member_function_pointer_v<Call>) {
            m_handlers.push_back({owner, [owner, call](Args... args) { (owner->*call)(args...); }});
        } else {
            m_handlers.push_back({owner, std::move(call)});
        }
    }

    /// All handlers of that owner. Does nothing when it has none.
    void Remove(const Component* owner) {
        for (Handler& handler : m_handlers) {
            if (handler.owner.Get() == owner) handler.owner = nullptr;
        }
        Tidy();
    }

    /// An error thrown by a handler ends that handler alone.
    void operator()(Args... args) {
        ++m_running;
        for (size_t i = 0, count = m_handlers.size(); i < count; ++i) {
            Handler& handler = m_handlers[i];
            const Ref<Component> owner = handler.owner;  // it may leave while it runs
            if (!owner) continue;
            try {
                handler.call(args...);
            } catch (...) {
                ReportException(owner.Get(), "an event handler");
            }
        }
        --m_running;
        Tidy();
    }

private:
    struct Handler {
        Ref<Component> owner;
        std::function<void(Args...)> call;
    };

    void Tidy() {
        if (m_running > 0) return;
        std::erase_if(m_handlers, [](const Handler& handler) { return !handler.owner; });
    }

    std::deque<Handler> m_handlers;  // a handler that runs must stay where it is
    int m_running = 0;
};

}  // namespace engine
