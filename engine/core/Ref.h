#pragma once

#include <concepts>
#include <cstddef>
#include <functional>
#include <stdexcept>
#include <string_view>
#include <type_traits>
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

/// "Label" for toolkit::Label; works for types that are only declared.
template <class T>
constexpr std::string_view TypeName() {
    std::string_view text = __PRETTY_FUNCTION__;
    text = text.substr(text.find("T = ") + 4);
    text = text.substr(0, text.find_first_of(";]"));
    const size_t scope = text.substr(0, text.find('<')).rfind("::");
    return scope == text.npos ? text : text.substr(scope + 2);
}

/// What all references have in common, so that each type adds next to no code.
class AnyRef {
public:
    explicit operator bool() const { return ObjectTable::Alive(m_handle); }

protected:
    AnyRef() = default;
    AnyRef(void* target, ObjectTable::Handle handle) : m_target(target), m_handle(handle) {
        ObjectTable::AddUse(m_handle);
    }
    AnyRef(const AnyRef& other) : AnyRef(other.m_target, other.m_handle) {}
    AnyRef(AnyRef&& other) noexcept
        : m_target(std::exchange(other.m_target, nullptr)),
          m_handle(std::exchange(other.m_handle, {})) {}
    ~AnyRef() { ObjectTable::DropUse(m_handle); }

    void Swap(AnyRef& other) noexcept {
        std::swap(m_target, other.m_target);
        std::swap(m_handle, other.m_handle);
    }
    void* Target() const { return ObjectTable::Alive(m_handle) ? m_target : nullptr; }
    [[noreturn]] void ThrowAbsent(std::string_view (*type)()) const;

    void* m_target = nullptr;
    ObjectTable::Handle m_handle;
};

/// A pointer to a node, component or asset that tests false once its target is destroyed.
/// Every pointer that lives longer than one call is one of these.
template <class T>
class Ref : public AnyRef {
public:
    Ref() = default;
    Ref(std::nullptr_t) {}
    Ref(T* target)
        : AnyRef(const_cast<std::remove_const_t<T>*>(target),
                 target ? ObjectTable::HandleOf(*target) : ObjectTable::Handle()) {}
    Ref(const Ref&) = default;
    Ref(Ref&&) noexcept = default;
    template <class Derived>
    requires(!std::same_as<Derived, T> && std::convertible_to<Derived*, T*>)
        Ref(const Ref<Derived>& other)
        : Ref(static_cast<T*>(other.Get())) {}

    Ref& operator=(Ref other) noexcept {
        Swap(other);
        return *this;
    }

    /// The target, or null when it is missing or destroyed. Don't store the result.
    T* Get() const { return static_cast<T*>(Target()); }

    /// Throws AbsentReference when there is no target.
    T* operator->() const { return &**this; }
    T& operator*() const {
        if (!ObjectTable::Alive(m_handle)) ThrowAbsent(&TypeName<T>);
        return *static_cast<T*>(m_target);
    }

    friend bool operator==(const Ref& a, const Ref& b) { return a.Get() == b.Get(); }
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
