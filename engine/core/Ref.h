#pragma once

#include <concepts>
#include <cstddef>
#include <functional>
#include <stdexcept>
#include <string_view>
#include <utility>

#include "engine/core/Object.h"

namespace engine {

/// Thrown when code uses a reference whose target is missing or destroyed. The frame loop catches
/// it, finds out which field of the running component it was, and logs both.
class AbsentReference : public std::runtime_error {
public:
    AbsentReference(std::string_view type, const void* reference);

    const void* Reference() const { return m_reference; }

private:
    const void* m_reference;
};

/// "Label" for Ref<Label>; works for types that are only declared.
template <class T>
constexpr std::string_view TypeName() {
    std::string_view text = __PRETTY_FUNCTION__;
    text = text.substr(text.find("T = ") + 4);
    return text.substr(0, text.find_first_of(";]"));
}

/// A pointer to a node, component or asset that tests false once its target is destroyed.
/// Every pointer that lives longer than one call is one of these.
template <class T>
class Ref {
public:
    Ref() = default;
    Ref(std::nullptr_t) {}
    Ref(T* target) : m_target(target) {
        if (target) m_handle = ObjectTable::HandleOf(*target);
        ObjectTable::AddUse(m_handle);
    }
    Ref(const Ref& other) : m_target(other.m_target), m_handle(other.m_handle) {
        ObjectTable::AddUse(m_handle);
    }
    Ref(Ref&& other) noexcept
        : m_target(std::exchange(other.m_target, nullptr)),
          m_handle(std::exchange(other.m_handle, {})) {}
    template <class Derived>
    requires(!std::same_as<Derived, T> && std::convertible_to<Derived*, T*>)
        Ref(const Ref<Derived>& other)
        : Ref(static_cast<T*>(other.Get())) {}
    ~Ref() { ObjectTable::DropUse(m_handle); }

    Ref& operator=(Ref other) noexcept {
        std::swap(m_target, other.m_target);
        std::swap(m_handle, other.m_handle);
        return *this;
    }

    /// The target, or null when it is missing or destroyed. Don't store the result.
    T* Get() const { return ObjectTable::Alive(m_handle) ? m_target : nullptr; }
    explicit operator bool() const { return ObjectTable::Alive(m_handle); }

    /// Throws AbsentReference when there is no target.
    T* operator->() const { return &**this; }
    T& operator*() const {
        if (!ObjectTable::Alive(m_handle)) throw AbsentReference(TypeName<T>(), this);
        return *m_target;
    }

    friend bool operator==(const Ref& a, const Ref& b) { return a.Get() == b.Get(); }

private:
    T* m_target = nullptr;
    ObjectTable::Handle m_handle;
};

/// A reference that a scene file must provide: `gameview check` reports it when it is left out.
template <class T>
class Need : public Ref<T> {
public:
    using Ref<T>::Ref;
    Need(const Ref<T>& other) : Ref<T>(other) {}
};

}  // namespace engine

template <class T>
struct std::hash<engine::Ref<T>> {
    size_t operator()(const engine::Ref<T>& reference) const {
        return std::hash<const void*>()(reference.Get());
    }
};
