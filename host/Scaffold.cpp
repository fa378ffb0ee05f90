#include "host/Scaffold.h"

#include <fmt/format.h>

#include <stdexcept>

#include "engine/core/ClassInfo.h"
#include "engine/core/Text.h"

using namespace engine;

namespace host {

namespace {

/// "Title" for m_Title, m_lstTitle, mTitle and title.
std::string NodeName(std::string_view field) {
    if (field.starts_with("m_")) field.remove_prefix(2);
    for (const std::string_view prefix : {"lst", "list", "obj", "m", "c"}) {
        if (field.size() > prefix.size() && field.starts_with(prefix) &&
            std::isupper(static_cast<unsigned char>(field[prefix.size()]))) {
            field.remove_prefix(prefix.size());
            break;
        }
    }
    std::string name(field);
    if (!name.empty()) name[0] = static_cast<char>(std::toupper(name[0]));
    return name;
}

/// "Label" for a Ref<toolkit::Label>; empty for a node, an asset, or a class that has no line.
std::string ComponentName(const ValueType& reference) {
    std::string_view type = reference.name;
    type = type.substr(type.find('<') + 1);
    type = type.substr(0, type.find('>'));
    for (const std::string_view space : {"engine::", "toolkit::", "game::"}) {
        if (type.starts_with(space)) type.remove_prefix(space.size());
    }
    const std::string name = Replace(type, "::", ".");
    return ClassInfo::Find(name) ? name : std::string();
}

}  // namespace

std::string Scaffold(std::string_view className) {
    const ClassInfo* type = ClassInfo::Find(className);
    if (!type) {
        const std::string near = Nearest(className, ClassInfo::Names());
        throw std::runtime_error(fmt::format("no component \"{}\"{}", className,
                                             near.empty() ? "" : "; did you mean " + near + "?"));
    }
    std::string attributes, children;
    for (const Field& field : type->fields().fields) {
        const ValueType& value = field.type->item ? *field.type->item : *field.type;
        if (value.kind != Kind::Reference || value.load) continue;
        const std::string name = NodeName(field.name);
        attributes += fmt::format("\n        {}=\"{}\"", field.name, name);
        const std::string component = ComponentName(value);
        children += component.empty()
                        ? fmt::format("    <node name=\"{}\"/>\n", name)
                        : fmt::format("    <node name=\"{}\"><{}/></node>\n", name, component);
    }
    const std::string_view node = className.substr(className.rfind('.') + 1);
    return fmt::format("<node name=\"{}\">\n    <{}{}/>\n{}</node>\n", node, className, attributes,
                       children);
}

}  // namespace host
