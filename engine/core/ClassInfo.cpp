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
    std::map<std::string, const ClassInfo*, std::less<>> byName;
};

Registry& TheRegistry() {
    static auto& registry = *new Registry;  // classes register before main
    return registry;
}

}  // namespace

void RegisterClass(const std::type_info& type, ClassInfo info) {
    info.name = Replace(info.name, "::", ".");
    const auto [entry, added] = TheRegistry().byType.emplace(type, std::move(info));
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
    if (!referenceFields) {
        referenceFields.emplace();
        for (const Field& field : fields().fields) {
            if (field.type->HoldsReferences()) referenceFields->push_back(&field);
        }
    }
    return *referenceFields;
}

const Method* ClassInfo::FindMethod(std::string_view method) const {
    const auto& all = methods();
    // The last one of a name belongs to the most derived class.
    const auto found =
        std::find_if(all.rbegin(), all.rend(), [&](const Method& m) { return m.name == method; });
    return found == all.rend() ? nullptr : &*found;
}

}  // namespace engine
