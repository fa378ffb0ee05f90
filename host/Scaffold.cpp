/*
 * Writes the markup of a node for a component class, as a start for a new scene, dialog or part.
 * The class is looked up by name and its reference fields are walked once; each adds an attribute
 * with a path and, unless the dialog template already has a node for it, a child node at that
 * path. What the class derives from then decides which template the outer node copies, which fixed
 * children are added, and whether a scene element goes around it all.
 */
#include "host/Scaffold.h"

#include <fmt/format.h>

#include <map>
#include <stdexcept>

#include "engine/core/ClassInfo.h"
#include "engine/core/Text.h"
#include "game/app/SceneBase.h"
#include "game/ui/UtilUIDialogBase.h"

using namespace engine;

namespace host {

namespace {

/// "Title" for m_Title, m_lstTitle, mTitle and title.
std::string NodeName(std::string_view field) {
    if (field.starts_with("m_")) field.remove_prefix(2);
    // A prefix goes only when a capital follows, and at most one goes: "mTitle" becomes "Title",
    // but "message" keeps its m and becomes "Message".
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
    // Without a '<' find gives npos, and npos + 1 is 0, so a plain type name stays whole.
    type = type.substr(type.find('<') + 1);
    type = type.substr(0, type.find('>'));
    for (const std::string_view space : {"engine::", "toolkit::", "game::"}) {
        if (type.starts_with(space)) type.remove_prefix(space.size());
    }
    // Registered names have dots between their parts. A type that isn't registered gives an empty
    // name, and its field then gets a bare node.
    const std::string name = Replace(type, "::", ".");
    return ClassInfo::Find(name) ? name : std::string();
}

/// The template that stands for such a component; empty when there is none.
std::string_view TemplateOf(std::string_view component) {
    static const std::map<std::string_view, std::string_view> templates{
        {"Button", "ui/Button"},   {"Label", "ui/Text"},          {"RowList", "ui/List"},
        {"ScrollView", "ui/List"}, {"TextInput", "ui/TextInput"},
    };
    const auto found = templates.find(component);
    return found == templates.end() ? std::string_view() : found->second;
}

/// Where ui/Dialog has the node that a field asks for; empty for one of the dialog's own.
std::string_view PlaceInDialog(std::string_view node, std::string_view component) {
    if (component != "Label") return {};
    if (node == "Title") return "Top/Title";
    if (node == "Text" || node == "Comment") return "Text";
    return {};
}

/// A scene file of its own, when the node is the root of one.
std::string SceneOf(const std::string& node) {
    // Trimmed first, or the newline at the end would become a line of mere spaces.
    return "<scene>\n    " + Replace(Trim(node), "\n", "\n    ") + "\n</scene>\n";
}

}  // namespace

std::string Scaffold(std::string_view className) {
    const ClassInfo* type = ClassInfo::Find(className);
    if (!type) {
        const std::string near = Nearest(className, ClassInfo::Names());
        throw std::runtime_error(fmt::format("no component \"{}\"{}", className,
                                             near.empty() ? "" : "; did you mean " + near + "?"));
    }
    // Made only to ask below what the class derives from.
    const auto sample = type->create();
    const bool isDialog = dynamic_cast<const game::UtilUIDialogBase*>(sample.get());
    std::string attributes, children;
    bool setsTitle = false;
    for (const Field& field : type->fields().fields) {
        // A list counts as its item type, so it gets one node, as a single reference would.
        const ValueType& value = field.type->item ? *field.type->item : *field.type;
        if (value.kind != Kind::Reference || value.load) continue;
        const std::string name = NodeName(field.name);
        const std::string component = ComponentName(value);
        const std::string_view place = isDialog ? PlaceInDialog(name, component) : "";
        const std::string_view copied = TemplateOf(component);
        // In a dialog a Label m_Title gets the path "Top/Title" and no child, as the template has
        // that node. Elsewhere it gets the path "Title" and a child of that name copied from
        // ui/Text. Path and child name have to agree, or the reference finds nothing.
        std::string path(place.empty() ? name : place);
        // The copied ui/List holds the scroll view in a node below its root, so the path goes one
        // level deeper than the child's name.
        if (component == "ScrollView") path += "/Scroll";
        attributes += fmt::format("\n        {}=\"{}\"", field.name, path);
        setsTitle |= place == "Top/Title";
        if (!place.empty()) continue;
        if (!copied.empty())
            children += fmt::format("    <node copy=\"{}\" name=\"{}\"/>\n", copied, name);
        else if (!component.empty())
            children += fmt::format("    <node name=\"{}\"><{}/></node>\n", name, component);
        else
            children += fmt::format("    <node name=\"{}\"/>\n", name);
    }
    // Only the last part names the node: "A.B" gives "B", and a name without a dot stays whole,
    // again by npos + 1. The component's own element keeps the full name.
    const std::string_view node = className.substr(className.rfind('.') + 1);
    const bool isScene = dynamic_cast<const game::SceneBase*>(sample.get());
    const std::string start =
        isDialog  ? fmt::format("copy=\"ui/Dialog\" name=\"{}\" height=\"432\"", node)
        : isScene ? fmt::format("copy=\"ui/Root\" name=\"{}\" tag=\"SceneRoot\"", node)
                  : fmt::format("name=\"{}\"", node);
    if (isDialog) {
        // The template's title gets a text of its own only if no field of the class refers to it.
        if (!setsTitle) children += "    <node path=\"Top/Title\" text=\"確認\"/>\n";
        children +=
            "    <node path=\"Top/CloseButton\" name=\"Close\"/>\n"
            "    <node path=\"Bottom\">\n"
            "        <node copy=\"Common/Choice\" name=\"Select0\" position=\"142 70 0\" text=\"はい\"/>\n"
            "        <node copy=\"Common/ChoicePlain\" name=\"Select1\" position=\"-142 70 0\" text=\"いいえ\"/>\n"
            "    </node>\n";
    }
    if (isScene) {
        children =
            "    <node path=\"Camera\"><Camera clear=\"Colour\" background=\"page\"/></node>\n" +
            children;
    }
    const std::string whole =
        fmt::format("<node {}>\n    <{}{}/>\n{}</node>\n", start, className, attributes, children);
    return isScene ? SceneOf(whole) : whole;
}

}  // namespace host
