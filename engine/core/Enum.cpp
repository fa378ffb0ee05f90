/*
 * Builds an enumeration's table from its source text and compiled values, and searches it
 * linearly.
 */
#include "engine/core/Enum.h"

#include <algorithm>

#include "engine/core/Text.h"

namespace engine {

EnumTable::EnumTable(std::string_view names, std::vector<int> values) {
    m_members.reserve(values.size());
    size_t index = 0;
    for (std::string_view item : Split(names, ',')) {
        // Cuts off an initialiser: "Undefined = 0, Quest" with values 0 and 1 gives Undefined/0
        // and Quest/1. Values sharing a number are found under the first name.
        const std::string_view name = Trim(item.substr(0, item.find('=')));
        if (index < values.size()) m_members.push_back({std::string(name), values[index++]});
    }
}

const EnumTable::Member* EnumTable::Find(std::string_view name) const {
    const auto found = std::ranges::find(m_members, name, &Member::name);
    return found == m_members.end() ? nullptr : &*found;
}

const EnumTable::Member* EnumTable::Find(int value) const {
    const auto found = std::ranges::find(m_members, value, &Member::value);
    return found == m_members.end() ? nullptr : &*found;
}

}  // namespace engine
