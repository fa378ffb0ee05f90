#pragma once

#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <typeindex>
#include <typeinfo>
#include <vector>

#include "engine/core/Argument.h"
#include "engine/core/Component.h"
#include "engine/core/Fields.h"
#include "engine/core/ForEach.h"

namespace engine {

/// A method that scenes, clips and messages call by name.
struct Method {
    std::string name;
    void (*call)(Component& self, const Argument& argument);
};

/// What the engine knows of a component class. One exists for each class with a COMPONENT line.
struct ClassInfo {
    std::string name;  // as in scene files: "Dugout.Panel" for Dugout::Panel
    std::unique_ptr<Component> (*create)();
    unsigned hooks = 0;  // bits of Hook: those that the class overrides
    const FieldTable& (*fields)();
    const std::vector<Method>& (*methods)();

    /// Whether the object is of this class or one derived from it.
    bool (*fits)(const Component& object);

    const Method* FindMethod(std::string_view method) const;
    bool Has(Hook hook) const { return hooks & HookBit(hook); }
    /// The fields in which a copy must look for references into the copied tree.
    const std::vector<const Field*>& ReferenceFields() const;

    /// Null when no such class is registered.
    static const ClassInfo* Find(std::string_view name);
    static std::vector<std::string> Names();

    /// Throws when the class has no COMPONENT line.
    template <class T>
    static const ClassInfo& Of() {
        static const ClassInfo& info = Of(typeid(T));
        return info;
    }

    static const ClassInfo& Of(std::type_index type);

    mutable std::optional<std::vector<const Field*>> referenceFields;  // found at the first copy
};

namespace detail {

/// True when T or a base of it, but not Component itself, declares the hook.
template <class Declared>
constexpr bool Overrides = !std::is_same_v<Declared, void (Component::*)()> &&
                           !std::is_same_v<Declared, void (Component::*)(View&)>;

template <class T>
constexpr unsigned HooksOf() {
    auto bit = [](bool has, Hook hook) { return has ? HookBit(hook) : 0u; };
    return bit(Overrides<decltype(&T::OnWake)>, Hook::Wake) |
           bit(Overrides<decltype(&T::OnEnable)>, Hook::Enable) |
           bit(Overrides<decltype(&T::OnBegin)>, Hook::Begin) |
           bit(Overrides<decltype(&T::OnFixed)>, Hook::Fixed) |
           bit(Overrides<decltype(&T::OnFrame)>, Hook::Frame) |
           bit(Overrides<decltype(&T::OnLate)>, Hook::Late) |
           bit(Overrides<decltype(&T::OnDraw)>, Hook::Draw) |
           bit(Overrides<decltype(&T::OnDebugGui)>, Hook::DebugGui) |
           bit(Overrides<decltype(&T::OnMoved)>, Hook::Moved) |
           bit(Overrides<decltype(&T::OnReplanted)>, Hook::Replanted);
}

/// Points the reference at what the argument holds or, for an asset, names.
void PointAt(const Argument& argument, const ValueType& type, void* reference);

/// Converts the argument to what the method takes; a call without a fitting one gets a default.
template <class Parameter>
std::remove_cvref_t<Parameter> ArgumentAs(const Argument& argument) {
    using Value = std::remove_cvref_t<Parameter>;
    if constexpr (std::is_arithmetic_v<Value>) {
        if (const auto* number = std::get_if<int>(&argument)) return static_cast<Value>(*number);
        if (const auto* number = std::get_if<float>(&argument)) return static_cast<Value>(*number);
        return {};
    } else if constexpr (std::is_same_v<Value, std::string>) {
        const auto* text = std::get_if<std::string>(&argument);
        return text ? *text : std::string();
    } else if constexpr (std::is_same_v<Value, Argument>) {
        return argument;
    } else {
        Value reference;  // a Ref
        PointAt(argument, TypeOf<Value>(), &reference);
        return reference;
    }
}

void AddMethod(std::vector<Method>& methods, std::string_view name,
               void (*call)(Component& self, const Argument& argument));

template <class Self, class Owner>
void CallMethod(Self& self, void (Owner::*method)(), const Argument&) {
    (self.*method)();
}
template <class Self, class Owner, class Parameter>
void CallMethod(Self& self, void (Owner::*method)(Parameter), const Argument& argument) {
    (self.*method)(ArgumentAs<Parameter>(argument));
}

}  // namespace detail

/// Collects what a METHODS line names.
template <class Self>
class MethodCollector {
public:
    explicit MethodCollector(std::vector<Method>& methods) : m_methods(methods) {}

    template <auto method>
    void Add(std::string_view name) {
        detail::AddMethod(m_methods, name, [](Component& self, const Argument& argument) {
            detail::CallMethod(static_cast<Self&>(self), method, argument);
        });
    }

private:
    std::vector<Method>& m_methods;
};

template <class T>
const std::vector<Method>& MethodsOf() {
    static const std::vector<Method> methods = [] {
        std::vector<Method> result;
        MethodCollector<T> collector(result);
        if constexpr (requires { T::ListMethods(collector); }) T::ListMethods(collector);
        return result;
    }();
    return methods;
}

template <class T>
struct ClassRegistration {
    explicit ClassRegistration(std::string_view name);
};

void RegisterClass(const std::type_info& type, std::string_view name,
                   std::unique_ptr<Component> (*create)(), unsigned hooks,
                   const FieldTable& (*fields)(), const std::vector<Method>& (*methods)(),
                   bool (*fits)(const Component& object));

template <class T>
ClassRegistration<T>::ClassRegistration(std::string_view name) {
    RegisterClass(
        typeid(T), name, []() -> std::unique_ptr<Component> { return std::make_unique<T>(); },
        detail::HooksOf<T>(), &FieldsOf<T>, &MethodsOf<T>,
        [](const Component& object) -> bool { return dynamic_cast<const T*>(&object); });
}

}  // namespace engine

/// In the class's own .cpp: makes a component class known to scene files, copies and messages.
#define COMPONENT(Class) \
    static const ::engine::ClassRegistration<Class> ENGINE_JOIN(s_component, __COUNTER__){#Class};

#define ENGINE_METHOD(name) collector.template Add<&Self::name>(#name);

/// In a component's class: the public methods that scenes, clips and messages call by name. Each
/// takes nothing or one argument: a number, a text, a Ref.
///     METHODS(BatterController, OnSpawn, OnDespawn)
#define METHODS(Class, ...)                         \
    template <class Collector>                      \
    static void ListMethods(Collector& collector) { \
        using Self = Class;                         \
        FOR_EACH(ENGINE_METHOD, __VA_ARGS__)        \
    }
/// The same for a class whose base has METHODS too.
#define METHODS_OF(Class, Base, ...)                \
    template <class Collector>                      \
    static void ListMethods(Collector& collector) { \
        using Self = Class;                         \
        Base::ListMethods(collector);               \
        FOR_EACH(ENGINE_METHOD, __VA_ARGS__)        \
    }
