/*
 * Keeps the component classes that register themselves during static initialisation, and finds
 * them by C++ type or by scene name. The entries live in the map by type, and the map by name
 * points into it. Methods and fields are reached through functions stored in each entry, so their
 * tables are built when first asked for.
 */
#include "engine/core/ClassInfo.h"

#include <algorithm>
#include <map>
#include <stdexcept>
#include <typeindex>

#include "engine/core/Log.h"
#include "engine/core/Text.h"

namespace engine {

namespace {

struct Registry {
    std::map<std::type_index, ClassInfo> byType;
    // Points at entries of byType, which is sound because a std::map never moves its elements.
    std::map<std::string, const ClassInfo*, std::less<>> byName;
};

Registry& TheRegistry() {
    // Created on first use, as the order in which the .cpp files initialise their statics is open,
    // and never deleted, so references to its entries hold until the process ends.
    static auto& registry = *new Registry;  // classes register before main
    return registry;
}

}  // namespace

namespace detail {

void PointAt(const Argument& argument, const ValueType& type, void* reference) {
    if (const auto* object = std::get_if<Ref<Object>>(&argument)) {
        // With any other argument, or a path for a type that has no loader, the reference stays as
        // the caller made it.
        type.point(reference, object->Get());
    } else if (const auto* path = std::get_if<std::string>(&argument); path && type.load) {
        type.point(reference, type.load(*path));
    }
}

void AddMethod(std::vector<Method>& methods, std::string_view name,
               void (*call)(Component& self, const Argument& argument)) {
    methods.push_back({std::string(name), call});
}

}  // namespace detail

void RegisterClass(const std::type_info& type, std::string_view name,
                   std::unique_ptr<Component> (*create)(), unsigned hooks,
                   const FieldTable& (*fields)(), const std::vector<Method>& (*methods)(),
                   bool (*fits)(const Component& object)) {
    const auto [entry, added] = TheRegistry().byType.emplace(
        type,
        ClassInfo{Replace(std::string(name), "::", "."), create, hooks, fields, methods, fits, {}});
    // emplace doesn't overwrite: the class that registered first keeps the name, and the second
    // can be found only by its type.
    if (!TheRegistry().byName.emplace(entry->second.name, &entry->second).second) {
        Log::Error("two component classes are named {}", entry->second.name);
    }
}

const ClassInfo* ClassInfo::Find(std::string_view name) {
    const auto& classes = TheRegistry().byName;
    const auto found = classes.find(name);
    return found == classes.end() ? nullptr : found->second;
}

std::vector<std::string> ClassInfo::Names() {
    std::vector<std::string> names;
    for (const auto& [name, info] : TheRegistry().byName) names.push_back(name);
    return names;
}

const ClassInfo& ClassInfo::Of(std::type_index type) {
    const auto& classes = TheRegistry().byType;
    const auto found = classes.find(type);
    if (found == classes.end()) {
        throw std::logic_error(
            fmt::format("{}: no COMPONENT line in the .cpp of this class", type.name()));
    }
    return found->second;
}

const std::vector<const Field*>& ClassInfo::ReferenceFields() const {
    // Filled once and then reused; the pointers lead into the class's field table, which must
    // therefore stay in place.
    if (!referenceFields) {
        referenceFields.emplace();
        for (const Field& field : fields().fields) {
            if (field.type->HoldsReferences()) referenceFields->push_back(&field);
        }
    }
    return *referenceFields;
}

const Method* ClassInfo::FindMethod(std::string_view method) const {
    // METHODS_OF lists the base's methods first, so if both name OnSpawn, the search from the end
    // meets the derived one.
    const auto& all = methods();
    // The last one of a name belongs to the most derived class.
    const auto found =
        std::find_if(all.rbegin(), all.rend(), [&](const Method& m) { return m.name == method; });
    return found == all.rend() ? nullptr : &*found;
}

}  // namespace engine
