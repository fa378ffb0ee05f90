/*
 * Calls a component's method, found by name at each call or held as code, and keeps lists of such
 * calls for events. A Delegate first checks Alive, then runs its code or looks for the method.
 * Delegates runs a copy of its list in order and recognises calls with Equals.
 */
#include "toolkit/Delegate.h"

#include <algorithm>

#include "engine/core/ClassInfo.h"
#include "engine/core/Log.h"
#include "engine/core/World.h"

namespace toolkit {

Delegate::Delegate(Component* target, std::string method, Argument argument)
    : m_target(target), m_method(std::move(method)), m_argument(std::move(argument)) {}

bool Delegate::Alive() const {
    const Component* target = m_target.Get();
    // In a copied tree the target has another id, so a lambda from the original counts as gone
    // there.
    return target && (m_code.owner == 0 || m_code.owner == target->Id());
}

void Delegate::operator()(Node& sender) const {
    if (!Alive()) return;
    Component* target = m_target.Get();
    if (m_code.run) {
        Guarded(target, "a delegate", [&] { m_code.run(*target, sender); });
        return;
    }
    // Scene files name a node: whichever of its components has the method.
    const Method* method = target->Class().FindMethod(m_method);
    for (const auto& other : target->Owner().Components()) {
        // Checked before the next component is taken, so target stays the one whose class has the
        // method.
        if (method) break;
        method = other->Class().FindMethod(m_method);
        target = other.Get();
    }
    if (!method) {
        Log::Error("{}: calls {}, which no component of {} has", sender.Path(), m_method,
                   target->Owner().Path());
        return;
    }
    const bool given = m_argument.index() != 0;
    Guarded(target, m_method,
            [&] { method->call(*target, given ? m_argument : Argument(Ref<Object>(&sender))); });
}

bool Delegate::Equals(const Delegate& other) const {
    if (m_target != other.m_target || m_method != other.m_method) return false;
    // Without the second test any two lambdas on one target would look the same, and AddOne would
    // drop the later one.
    return !m_method.empty() ||
           (m_code.method == other.m_code.method && m_code.method != MethodCode{});
}

bool Delegates::Has(const Delegate& delegate) const {
    return std::ranges::any_of(m_items, [&](const Delegate& d) { return d.Equals(delegate); });
}

int Delegates::Count() const {
    return static_cast<int>(std::ranges::count_if(m_items, &Delegate::Alive));
}

void Delegates::AddOne(Delegate delegate) {
    // The argument counts here but not in Remove: one method with two arguments makes two entries,
    // and Remove takes both.
    const bool known = std::ranges::any_of(m_items, [&](const Delegate& item) {
        return item.Equals(delegate) && item.SameArgument(delegate);
    });
    if (!known) m_items.push_back(std::move(delegate));
}

void Delegates::Remove(const Delegate& delegate) {
    std::erase_if(m_items, [&](const Delegate& d) { return d.Equals(delegate); });
}

void Delegates::operator()(Node& sender) const {
    if (m_items.empty()) return;
    for (const Delegate& delegate : std::vector(m_items)) delegate(sender);
}

}  // namespace toolkit
