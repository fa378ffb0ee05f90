#pragma once

#include <array>
#include <cstddef>
#include <cstring>
#include <functional>
#include <string>
#include <vector>

#include "engine/core/Argument.h"
#include "engine/core/Component.h"
#include "engine/core/Fields.h"
#include "toolkit/Toolkit.h"

namespace toolkit {

/// A call that a button, a tween or a scroll view makes: a method of a component. The method may
/// take the node that made the call, `Ref<Node>`, or the argument given here.
///
/// Copies of a tree call into the copy wherever the original called into the original. Only a
/// lambda can't be led over: what it holds belongs to the original. The copy goes without it.
class Delegate {
public:
    Delegate() = default;
    /// A method that the class lists with METHODS. Scene files hold this form.
    Delegate(Component* target, std::string method, Argument argument = {});
    /// Any method without parameters, or with the calling node as its only one.
    template <class T, class Owner, class... Parameters>
    Delegate(T* target, void (Owner::*method)(Parameters...));
    /// Any code. It is not called any more once the target is gone.
    template <class Call>
    requires std::invocable<Call> || std::invocable<Call, Node&> Delegate(Component* target,
                                                                          Call call);

    void operator()(Node& sender) const;

    /// The same method of the same target, whatever its argument. Lambdas never equal each other.
    bool Equals(const Delegate& other) const;
    bool SameArgument(const Delegate& other) const { return m_argument == other.m_argument; }
    Component* Target() const { return m_target.Get(); }
    /// False when its target is gone.
    bool Alive() const;

    template <class Collector>
    void ListFields(Collector& collector) {
        collector.Add("target, method, argument, code", m_target, m_method, m_argument, m_code);
    }

private:
    using MethodCode = std::array<std::byte, sizeof(void (Component::*)())>;
    struct Code {
        std::function<void(Component& target, Node& sender)> run;
        MethodCode method{};  // all zero for a lambda
        int owner = 0;        // a lambda's target, by its id
    };

    Ref<Component> m_target;
    std::string m_method;
    Argument m_argument;
    Code m_code;
};

/// The calls that one event makes, in the order in which they were added. They may change the list
/// while it runs; that counts from the next event on.
class Delegates {
public:
    /// The same call is made only once, however often it is added.
    template <class... Arguments>
    void Add(Arguments&&... arguments) {
        AddOne(Delegate(std::forward<Arguments>(arguments)...));
    }
    /// Replaces all that are there.
    template <class... Arguments>
    void Set(Arguments&&... arguments) {
        m_items = {Delegate(std::forward<Arguments>(arguments)...)};
    }
    bool Has(const Delegate& delegate) const;
    void Remove(const Delegate& delegate);
    void Clear() { m_items.clear(); }
    int Count() const;

    /// An error in one call is logged and doesn't keep the others from running.
    void operator()(Node& sender) const;

    /// For the FIELDS of the class that has the event.
    std::vector<Delegate>& Items() { return m_items; }

private:
    void AddOne(Delegate delegate);

    std::vector<Delegate> m_items;
};

template <class T, class Owner, class... Parameters>
Delegate::Delegate(T* target, void (Owner::*method)(Parameters...)) : m_target(target) {
    static_assert(sizeof(method) == sizeof(MethodCode));
    std::memcpy(m_code.method.data(), &method, sizeof(method));
    m_code.run = [method](Component& component, Node& sender) {
        auto& self = static_cast<T&>(component);
        if constexpr (sizeof...(Parameters) == 0) {
            (self.*method)();
        } else if constexpr (std::is_invocable_v<decltype(method), T&, Node&>) {
            (self.*method)(sender);
        } else {
            (self.*method)(Ref<Node>(&sender));
        }
    };
}

template <class Call>
requires std::invocable<Call> || std::invocable<Call, Node&> Delegate::Delegate(Component* target,
                                                                                Call call)
    : m_target(target) {
    m_code.owner = target ? target->Id() : 0;
    m_code.run = [call = std::move(call)](Component&, Node& sender) mutable {
        if constexpr (std::invocable<Call, Node&>) {
            call(sender);
        } else {
            call();
        }
    };
}

}  // namespace toolkit
