/*
 * Turns XML into nodes with components, or into the fields of a plain record. A Reader parses one
 * file, builds the tree from the top down and sets references aside, because their targets may
 * stand further down; they are pointed once the tree is complete. A copied template is loaded
 * while its copier is still being read, so reading nests, with a Reader for each file. Mistakes
 * gather as text in the Reader, and the functions at the end decide whether to log, return or
 * throw them.
 */
#include "engine/core/SceneFile.h"

#include <algorithm>
#include <deque>
#include <fstream>
#include <map>
#include <pugixml.hpp>
#include <set>
#include <sstream>

#include "engine/core/ClassInfo.h"
#include "engine/core/Layers.h"
#include "engine/core/Log.h"
#include "engine/core/Neighbourhood.h"
#include "engine/core/Text.h"
#include "engine/core/World.h"

namespace engine {

namespace {

// Counts levels inside one file, where an element with a path is a level too. The outermost node
// has depth 0, so depth 200 is still read and 201 is refused, which bounds the recursion of Fill.
constexpr int DeepestNesting = 200;
constexpr int MostNodes = 100000;  // in a file: templates that copy templates grow fast

/// A reference, or a list of them, that waits until every node of the file exists.
struct OpenReference {
    // Either a reference or a list whose items are references; ResolveReferences picks Point or
    // PointAll by its kind.
    const ValueType* type;
    // The raw address that is written later, so the object, and the list that holds an item, must
    // not move before ResolveReferences has run.
    void* field;
    // Relative paths start here. Null for a record, which belongs to no node.
    Node* from;
    std::string path;
    // A handle into the Reader's document, kept so that a problem found late can still name its
    // line.
    pugi::xml_node element;
    std::string fieldName;
};

/// Reads one file. Mistakes are collected, not thrown: one bad field must not cost a screen.
class Reader {
public:
    // The bytes are read unchanged because pugixml reports positions as offsets, which LineAt
    // looks up in the same text. A file that can't be opened leaves the document empty: Top() is
    // then a null element with an empty name, and loops over its children do nothing.
    explicit Reader(std::filesystem::path file) : m_file(std::move(file)) {
        std::ifstream stream(m_file, std::ios::binary);
        if (!stream) {
            m_problems.push_back(m_file.string() + ": can't be opened");
            return;
        }
        std::stringstream text;
        text << stream.rdbuf();
        m_text = text.str();
        const auto parsed = m_document.load_buffer(m_text.data(), m_text.size());
        if (!parsed) {
            m_problems.push_back(fmt::format("{}:{}: {}", m_file.string(),
                                             LineAt(m_text, parsed.offset), parsed.description()));
        }
    }

    pugi::xml_node Top() const { return m_document.document_element(); }
    const std::vector<std::string>& Problems() const { return m_problems; }

    // Comments and loose text between nodes are passed over; a foreign element is a problem, but
    // the nodes around it are still read.
    std::vector<std::unique_ptr<Node>> ReadNodes(pugi::xml_node parent) {
        std::vector<std::unique_ptr<Node>> nodes;
        for (const auto element : parent.children()) {
            if (std::string_view(element.name()) == "node") {
                ReadRepeated(element, 0, 0,
                             [&](std::unique_ptr<Node> node) { nodes.push_back(std::move(node)); });
            } else if (element.type() == pugi::node_element) {
                Problem(element, nullptr,
                        fmt::format("\"{}\" stands outside a node", element.name()));
            }
        }
        // Paths that begin with a slash are searched in this list, so it has to be set before
        // references are resolved. It points at a local vector: no reference may be resolved after
        // the return.
        m_top = &nodes;
        ResolveReferences();
        return nodes;
    }

    std::unique_ptr<Node> ReadTemplate() {
        std::vector<std::unique_ptr<Node>> nodes;
        // The root goes to ReadNode directly and not through ReadRepeated, so a repeat or step on
        // it has no effect. The vector is there for m_top, which expects a list of top nodes.
        if (auto node = ReadNode(Top(), 0)) nodes.push_back(std::move(node));
        m_top = &nodes;
        ResolveReferences();
        return nodes.empty() ? nullptr : std::move(nodes.front());
    }

    // Without a node and without m_top, a reference in a record can reach only what its type loads
    // by path, or a template's root through the template: mark.
    void ReadRecordElement(pugi::xml_node element, const FieldTable& fields, void* object) {
        ReadFields(element, fields, object, nullptr);
        ResolveReferences();
    }

    // Call it after reading, when references have been pointed; before that, each needed reference
    // would still look empty.
    void CheckComponents(const Node& node, const SceneFile::Surroundings& around) {
        const auto add = [&](const Component& component, std::string_view what) {
            m_problems.push_back(fmt::format("{}, {}: {} {}", m_file.string(),
                                             node.Path().substr(1), component.Class().name, what));
        };
        for (const auto& component : node.Components()) {
            for (const Field& field : component->Class().fields().fields) {
                const void* value = field.In(static_cast<Object*>(component.Get()));
                // When the surroundings say that the node is copied, an empty needed field is let
                // pass here, but the judge is still asked about the component.
                if (!around.isCopied && field.type->needed && !field.type->target(value)) {
                    add(*component, "needs " + field.name);
                }
            }
            const std::string fault = around.judge ? around.judge(*component) : std::string();
            if (!fault.empty()) add(*component, fault);
        }
        for (const auto& child : node.Children()) CheckComponents(*child, around);
    }

private:
    /// As many nodes as the element's `repeat` says, each a `step` from the one before.
    template <class Use>
    void ReadRepeated(pugi::xml_node element, int depth, int layer, Use use) {
        // The element is read afresh for each node, so each gets its own components and its own
        // open references. Without a repeat it is read once and keeps its name and position. A
        // repeat of 0 gives a problem line and no node.
        const auto repeat = element.attribute("repeat");
        int count = 1;
        Vec3 step(0);
        if (repeat && (!ReadValue(TypeOf<int>(), &count, repeat.value()) || count < 1)) {
            Problem(element, nullptr, fmt::format("repeat=\"{}\" is no count", repeat.value()));
        }
        if (const auto text = element.attribute("step")) {
            if (!repeat) Problem(element, nullptr, "a step without a repeat");
            if (!ReadValue(TypeOf<Vec3>(), &step, text.value())) {
                Problem(element, nullptr, fmt::format("step=\"{}\" isn't a Vec3", text.value()));
            }
        }
        for (int i = 0; i < count; ++i) {
            auto node = ReadNode(element, depth, layer);
            // ReadNode gives null only when the file has too many nodes, and then it would do so
            // for the rest of the count as well.
            if (!node) return;
            if (repeat) {
                node->SetName(CountUp(node->Name(), i));
                // Counted from the written position, so the first node stays there: x = 5 with a
                // step of 10 gives 5, 15 and 25.
                node->SetLocalPosition(node->LocalPosition() + step * static_cast<float>(i));
            }
            use(std::move(node));
        }
    }

    /// "Row3" and "Row04" for "Row1" and "Row02", two nodes on; "Row2" for "Row".
    static std::string CountUp(const std::string& name, int nodes) {
        // For a name of digits alone the search finds nothing, and npos + 1 wraps to 0, so the
        // whole name is the number. The old count of digits is only a least width: "Row09" is
        // followed by "Row10", and "Row9" by "Row10" too.
        const size_t digits = name.find_last_not_of("0123456789") + 1;
        int first = 0;
        ReadValue(TypeOf<int>(), &first, std::string_view(name).substr(digits));
        return fmt::format("{}{:0{}}", name.substr(0, digits), first + nodes, name.size() - digits);
    }

    std::unique_ptr<Node> ReadNode(pugi::xml_node element, int depth, int layer = 0) {
        std::unique_ptr<Node> node;
        const auto copied = element.attribute("copy");
        const Ref<Node> original = copied ? Template::Load(copied.value()) : nullptr;
        // The nodes of a copy are counted before it is made, so a copy that is too big costs no
        // memory. With a template of 60000 nodes the second copy brings the count to 120000 and is
        // refused. The count doesn't go down again, so later nodes are refused too, but only the
        // first one is reported.
        const bool wasFull = m_nodes > MostNodes;
        m_nodes += original ? CountNodes(*original) : 1;
        if (m_nodes > MostNodes) {
            if (!wasFull) Problem(element, nullptr, "too many nodes");
            return nullptr;
        }
        if (copied) {
            if (original) {
                // Substitutes are keyed by the components of the original, so they must be found
                // there and handed to the copying; afterwards the copy would already hold
                // components of the old class.
                World::Substitutes substitutes;
                FindSubstitutes(element, *original, substitutes);
                node = World::CopyOutside(*original, substitutes);
            } else {
                Problem(element, nullptr, fmt::format("no template \"{}\"", copied.value()));
            }
        }
        // A missing template still gives an empty node, so that the mistakes in the rest of the
        // element are found in the same run.
        if (!node) node = std::make_unique<Node>();
        // Must come before Fill: a layer attribute of the element itself is applied there and so
        // has the last word.
        if (layer != 0) InheritLayer(*node, layer);
        Fill(element, *node, depth);
        return node;
    }

    /// The components of the original whose place others take, in its node and those that are
    /// changed below it.
    void FindSubstitutes(pugi::xml_node element, const Node& original,
                         World::Substitutes& substitutes) {
        // Follows the same path elements as Fill will later, but on the original. A path that
        // leads nowhere is skipped quietly, since Change reports it.
        for (const auto child : element.children()) {
            if (const auto path = child.attribute("path")) {
                const Ref<Node> changed = original.Find(path.value());
                if (changed) FindSubstitutes(child, *changed, substitutes);
            } else if (child.attribute("replaces") && std::string_view(child.name()) != "node") {
                // The offset identifies the element within the file. It is noted even if
                // Substitute fails, so that ReadComponent doesn't add a second problem about the
                // same replaces.
                m_replacing.insert(child.offset_debug());
                Substitute(child, original, substitutes);
            }
        }
    }

    void Substitute(pugi::xml_node element, const Node& original, World::Substitutes& substitutes) {
        const std::string_view replaced = element.attribute("replaces").value();
        const ClassInfo* derived = ClassInfo::Find(element.name());
        if (!derived) return;  // an error line of its own
        std::vector<std::string> present;
        for (const Ref<Component>& component : original.Components()) {
            const ClassInfo& base = component->Class();
            // The class must match by name exactly, and a component that is already taken is
            // passed by. Two elements that both replace the same class therefore get the first and
            // the second component of it.
            if (base.name != replaced || substitutes.contains(component.Get())) {
                present.push_back(base.name);
            } else if (base.fits(*derived->create())) {
                // Whether the new class fits is asked of an instance, so one is created for the
                // question alone.
                substitutes.emplace(component.Get(), derived);
                return;
            } else {
                Problem(element, nullptr,
                        fmt::format("{} isn't derived from {}", derived->name, replaced));
                return;
            }
        }
        Problem(element, nullptr, "replaces: " + Unknown("component", replaced, present));
    }

    static int CountNodes(const Node& node) {
        int count = 1;
        node.ForChildren([&count](const Node& child) { count += CountNodes(child); });
        return count;
    }

    // Layer 0 counts as not chosen. A node with another layer keeps it, while the walk goes on
    // below it with the layer that was handed in.
    static void InheritLayer(Node& node, int layer) {
        if (node.Layer() == 0) node.SetLayer(layer);
        node.ForChildren([layer](Node& child) { InheritLayer(child, layer); });
    }

    /// Applies an element to a node that may hold components and children already.
    void Fill(pugi::xml_node element, Node& node, int depth) {
        if (depth > DeepestNesting) {
            Problem(element, &node, "nested too deeply");
            return;
        }
        // Attributes come before the children because child nodes take over node.Layer(), which a
        // layer attribute may just have set.
        for (const auto attribute : element.attributes())
            ReadNodeAttribute(element, attribute, node);
        // Counts the elements of each component name, so that the second one of a class means the
        // second component of that class and not the first again.
        std::map<std::string_view, int> seen;
        for (const auto child : element.children()) {
            if (child.type() != pugi::node_element) continue;
            const std::string_view name = child.name();
            if (name != "node")
                ReadComponent(child, node, seen[name]++);
            else if (const auto path = child.attribute("path"))
                Change(child, node, path, depth);
            else
                ReadRepeated(child, depth + 1, node.Layer(),
                             [&](std::unique_ptr<Node> made) { node.Adopt(std::move(made)); });
        }
    }

    void Change(pugi::xml_node element, Node& node, pugi::xml_attribute path, int depth) {
        // The node exists already, so nothing is added to the node count, and only what the
        // element mentions changes.
        if (const Ref<Node> changed = node.Find(path.value())) {
            Fill(element, *changed, depth + 1);
        } else {
            Problem(element, &node, fmt::format("the template has no node \"{}\"", path.value()));
        }
    }

    void ReadNodeAttribute(pugi::xml_node element, pugi::xml_attribute attribute, Node& node) {
        const std::string_view name = attribute.name();
        const std::string_view text = attribute.value();
        // The setter runs only when the text could be read; otherwise the node keeps what it had,
        // from the template or by default.
        auto read = [&]<class T>(T value, auto use) {
            if (ReadValue(TypeOf<T>(), &value, text))
                use(value);
            else
                Problem(element, &node,
                        fmt::format("{}=\"{}\" isn't a {}", name, text, TypeName<T>()));
        };
        // These are used up by ReadNode, ReadRepeated and Fill, and must not end up as unknown
        // attributes.
        if (name == "copy" || name == "path" || name == "repeat" || name == "step") return;
        if (name == "name")
            node.SetName(std::string(text));
        else if (name == "tag")
            node.SetTag(std::string(text));
        else if (name == "layer")
            ReadLayer(element, text, node);
        else if (name == "active")
            read(true, [&](bool active) { node.SetActive(active); });
        else if (name == "static")
            read(true, [&](bool fixed) { node.SetStatic(fixed); });
        else if (name == "position")
            read(Vec3(), [&](Vec3 p) { node.SetLocalPosition(p); });
        else if (name == "rotation")
            read(Vec3(), [&](Vec3 r) { node.SetLocalEuler(r); });
        else if (name == "scale")
            read(Vec3(), [&](Vec3 s) { node.SetLocalScale(s); });
        else
            ReadLentField(element, attribute, node);
    }

    /// A copied node's own attribute may be a field of what the template brought.
    void ReadLentField(pugi::xml_node element, pugi::xml_attribute attribute, Node& node) {
        const std::string_view name = attribute.name();
        std::vector<std::string> known{"copy", "path",   "name",     "tag",      "layer", "repeat",
                                       "step", "active", "position", "rotation", "scale", "static"};
        // Other nodes have no components yet at this point, because Fill reads the attributes
        // before the child elements.
        if (element.attribute("copy") || element.attribute("path")) {
            // A queue makes the search go level by level: the node's own components, then those of
            // its children, then of theirs. The first field that fits wins. Names other than
            // "text" stop after the node itself.
            for (std::deque<Node*> open{&node}; !open.empty(); open.pop_front()) {
                for (const Ref<Component>& component : open.front()->Components()) {
                    const FieldTable& fields = component->Class().fields();
                    if (const Field* field = fields.Find(name)) {
                        // The node that holds the component is passed on, not the one with the
                        // attribute, so a relative reference starts where the component is.
                        ReadText(element, *field->type,
                                 field->In(static_cast<Object*>(component.Get())),
                                 attribute.value(), open.front(), field->name);
                        return;
                    }
                    for (const Field& field : fields.fields) known.push_back(field.name);
                }
                if (name != "text") break;  // the nearest one below is meant, too
                open.front()->ForChildren([&](Node& child) { open.push_back(&child); });
            }
        }
        Problem(element, &node, Unknown("attribute", name, known));
    }

    void ReadLayer(pugi::xml_node element, std::string_view text, Node& node) {
        // A name from the layers goes first; only when there is none is the text read as a number,
        // which must lie from 0 to Layers::Count - 1.
        int layer = Layers::Find(text);
        if (layer < 0) ReadValue(TypeOf<int>(), &layer, text);
        if (layer < 0 || layer >= Layers::Count) {
            Problem(element, &node, fmt::format("no layer \"{}\" in layers.xml", text));
        } else {
            node.SetLayerBelow(layer);
        }
    }

    void ReadComponent(pugi::xml_node element, Node& node, int number) {
        const ClassInfo* type = ClassInfo::Find(element.name());
        if (!type) {
            Problem(element, &node, Unknown("component", element.name(), ClassInfo::Names()));
            return;
        }
        Component* component = nullptr;  // the template's own, or a new one
        for (const auto& existing : node.Components()) {
            // The number drops by one at each component of the class and hits 0 only once. With
            // one component present, number 0 finds it; number 1 finds none, and a new component
            // is added below. A substituted component already has the derived class, so the
            // element named after that class finds it here.
            if (&existing->Class() == type && number-- == 0) component = existing.Get();
        }
        if (!component) component = &node.Add(*type);
        if (element.attribute("replaces") && !m_replacing.contains(element.offset_debug())) {
            Problem(element, &node, "only a component that a template brought can be replaced");
        }
        const auto enabled = element.attribute("enabled");
        // A class with a field of its own called "enabled" gets the value through ReadFields
        // instead. as_bool takes text that starts with 1, t, T, y or Y as true and the rest as
        // false, without a problem line.
        if (enabled && !type->fields().Find("enabled")) component->SetEnabled(enabled.as_bool());
        // The fields are reached through a void pointer, which forgets the type. The cast to
        // Object* has to come first, as it does wherever field.In is called on a component, since
        // the address of a base can differ from that of the component.
        ReadFields(element, type->fields(), static_cast<Object*>(component), &node, true);
    }

    void ReadFields(pugi::xml_node element, const FieldTable& table, void* object, Node* node,
                    bool isComponent = false) {
        auto find = [&](std::string_view name) {
            const Field* field = table.Find(name);
            if (!field) {
                std::vector<std::string> names;
                for (const Field& known : table.fields) names.push_back(known.name);
                Problem(element, node, Unknown("field", name, names));
            }
            return field;
        };
        for (const auto attribute : element.attributes()) {
            const std::string_view name = attribute.name();
            const bool isOfComponent = name == "enabled" || name == "replaces";
            // Both names were dealt with by the callers. They are looked up as fields only if the
            // class has such a field, or if a record and not a component is read.
            if (isComponent && isOfComponent && !table.Find(name)) continue;
            const Field* field = find(name);
            if (field)
                ReadText(element, *field->type, field->In(object), attribute.value(), node,
                         field->name);
        }
        for (const auto child : element.children()) {
            if (child.type() != pugi::node_element) continue;
            const Field* field = find(child.name());
            if (field) ReadElement(child, *field->type, field->In(object), node, field->name);
        }
    }

    /// A value written as text: in an attribute, or as the text of an element.
    void ReadText(pugi::xml_node element, const ValueType& type, void* value, std::string_view text,
                  Node* node, const std::string& name) {
        const bool isList = type.kind == Kind::List;
        // A list of references waits as one entry with its whole text, since a part with a * may
        // stand for several nodes and the length isn't known yet.
        if (type.kind == Kind::Reference || (isList && type.item->kind == Kind::Reference)) {
            m_open.push_back({&type, value, node, std::string(text), element, name});
        } else if (isList || type.kind == Kind::Pointer) {
            const auto parts = Split(text, ';');
            type.resize(value, parts.size());
            // A field may have fixed room, so the count after resizing is what really fits. Four
            // parts for a room of three give a problem, and none of the four is read.
            if (type.count(value) < parts.size()) {
                Problem(element, node,
                        fmt::format("{} has room for {} items", name, type.count(value)));
                return;
            }
            for (size_t i = 0; i < parts.size(); ++i) {
                ReadText(element, *type.item, type.at(value, i), parts[i], node, name);
            }
        } else if (!ReadValue(type, value, text)) {
            std::string expected(type.name);
            // Types with named values get a suggestion when one of the names is close to the text.
            if (type.members) {
                std::vector<std::string> names;
                for (const auto& member : type.members->Members()) names.push_back(member.name);
                const std::string near = Nearest(text, names);
                if (!near.empty()) expected += "; did you mean " + near + "?";
            }
            Problem(element, node, fmt::format("{}=\"{}\" isn't a {}", name, text, expected));
        }
    }

    void ReadElement(pugi::xml_node element, const ValueType& type, void* value, Node* node,
                     const std::string& name) {
        if (type.kind == Kind::Record) {
            ReadFields(element, type.fields(), value, node);
        } else if (type.kind == Kind::List) {
            // The items are counted first so that the list is resized once, before any of them is
            // read: open references keep the addresses of items, which a later resize could move.
            // A reference in an item waits on its own, so PointAll doesn't expand a * there.
            const auto items = element.children("item");
            const auto count = static_cast<size_t>(std::distance(items.begin(), items.end()));
            type.resize(value, count);
            if (type.count(value) < count) {
                Problem(element, node,
                        fmt::format("{} has room for {} items", name, type.count(value)));
                return;
            }
            size_t index = 0;
            for (const auto item : items) {
                ReadElement(item, *type.item, type.at(value, index++), node, name);
            }
        } else if (type.kind == Kind::Pointer) {
            // The thing pointed at must exist before it can be filled. The element itself
            // describes it, without an item around it.
            type.resize(value, 1);
            ReadElement(element, *type.item, type.at(value, 0), node, name);
        } else {
            ReadText(element, type, value, element.text().get(), node, name);
        }
    }

    void ResolveReferences() {
        for (const OpenReference& open : m_open) {
            if (open.type->kind == Kind::List)
                PointAll(open);
            else
                Point(open, *open.type, open.field, FindTarget(open, *open.type, open.path),
                      open.path);
        }
        m_open.clear();
    }

    /// A list of references: one for each part, and for each node that a part with a * names.
    void PointAll(const OpenReference& open) {
        // All targets are gathered before the list is resized, because only the search tells how
        // many nodes a * names. "Row*;Title" with Row1 and Row2 gives three.
        std::vector<std::pair<Object*, std::string_view>> targets;
        for (const std::string_view part : Split(open.path, ';')) {
            // What a type loads by itself is a path to an asset, so a * in it isn't expanded.
            if (open.type->item->load || part.find('*') == part.npos) {
                targets.emplace_back(FindTarget(open, *open.type->item, part), part);
                continue;
            }
            const size_t before = targets.size();
            std::string_view path = part;
            if (Node* start = FindStart(open, path)) {
                ForNumbered(*start, path, [&](Node& node) { targets.emplace_back(&node, part); });
            }
            // A part that matches nothing keeps a place with a null target, so that Point can
            // report it by its text.
            if (targets.size() == before) targets.emplace_back(nullptr, part);
        }
        open.type->resize(open.field, targets.size());
        if (open.type->count(open.field) < targets.size()) {
            Problem(open.element, open.from,
                    fmt::format("{} has room for {} items", open.fieldName,
                                open.type->count(open.field)));
            return;
        }
        for (size_t i = 0; i < targets.size(); ++i) {
            Point(open, *open.type->item, open.type->at(open.field, i), targets[i].first,
                  targets[i].second);
        }
    }

    /// All nodes below this one at a path in which each * stands for a number.
    template <class Use>
    static void ForNumbered(Node& from, std::string_view path, const Use& use) {
        const std::string_view name = path.substr(0, path.find('/'));
        const size_t star = name.find('*');
        const auto fits = [&](std::string_view child) {
            if (star == name.npos) return child == name;
            const std::string_view end = name.substr(star + 1);
            // The name's length includes the *, so a child that is at least as long has one
            // character or more in its place: "Row*" doesn't take "Row". This also keeps the
            // length taken out below from going under zero.
            if (child.size() < name.size() || !child.starts_with(name.substr(0, star)) ||
                !child.ends_with(end)) {
                return false;
            }
            // For "Slot*B" and the child "Slot12B" this takes 7 - 1 - 4 = 2 characters from
            // position 4, which is "12".
            const auto number = child.substr(star, child.size() - end.size() - star);
            return number.find_first_not_of("0123456789") == number.npos;
        };
        from.ForChildren([&](Node& child) {
            if (!fits(child.Name())) return;
            if (name.size() == path.size())
                use(child);
            else
                ForNumbered(child, path.substr(name.size() + 1), use);
        });
    }

    Object* FindTarget(const OpenReference& open, const ValueType& type, std::string_view path) {
        // An empty path asks for no target. It gives null here, and Point makes no problem of it.
        if (path.empty()) return nullptr;
        if (type.load) return type.load(path);
        return FindNode(open, path);
    }

    void Point(const OpenReference& open, const ValueType& type, void* field, Object* target,
               std::string_view path) {
        if (type.point(field, target) || path.empty()) return;
        Problem(open.element, open.from,
                target ? fmt::format("{}: \"{}\" isn't a {}", open.fieldName, path, type.name)
                       : fmt::format("{}: nothing at \"{}\"", open.fieldName, path));
    }

    Node* FindNode(const OpenReference& open, std::string_view path) {
        constexpr std::string_view templateMark = "template:";
        if (path.starts_with(templateMark)) {
            // This is the root that the template itself holds, not a copy of it.
            return Template::Load(path.substr(templateMark.size())).Get();
        }
        const Node* start = FindStart(open, path);
        return start ? start->Find(path).Get() : nullptr;
    }

    /// The node from which a path leads down; the path keeps that way down.
    Node* FindStart(const OpenReference& open, std::string_view& path) {
        // "/Menu/Panel/Title" picks the top node "Menu" and leaves "Panel/Title". For "/Menu"
        // alone there is no slash behind the name to remove, hence the min. Among top nodes of the
        // same name the first one counts.
        if (path.starts_with('/')) {
            if (!m_top) return nullptr;  // a table has no nodes
            path.remove_prefix(1);
            const std::string_view top = path.substr(0, path.find('/'));
            path.remove_prefix(std::min(top.size() + 1, path.size()));
            for (const auto& node : *m_top) {
                if (node->Name() == top) return node.get();
            }
            return nullptr;
        }
        Node* from = open.from;
        if (path == ".") path = {};
        // Each ".." goes up one parent: "../../Icon" goes up two and leaves "Icon". Going above
        // the top gives null, which becomes a problem line. A template is read on its own, so its
        // paths can't climb into the scene that copies it.
        while (from && (path == ".." || path.starts_with("../"))) {
            from = from->Parent().Get();
            path.remove_prefix(std::min<size_t>(3, path.size()));
        }
        return from;
    }

    static std::string Unknown(std::string_view what, std::string_view name,
                               const std::vector<std::string>& known) {
        const std::string near = Nearest(name, known);
        return fmt::format("no {} \"{}\"{}", what, name,
                           near.empty() ? "" : "; did you mean " + near + "?");
    }

    void Problem(pugi::xml_node element, const Node* node, std::string_view what) {
        std::string place;
        // The place is put together from the XML, because a node that is being read isn't attached
        // to its parent yet. Since the names come from there, all nodes of a repeat give the same
        // text, which the comparison below relies on.
        for (auto above = element; above; above = above.parent()) {
            if (std::string_view(above.name()) != "node") continue;
            auto name = above.attribute("name");
            if (!name) name = above.attribute("path");
            place = std::string(name.value()) + (place.empty() ? "" : "/") + place;
        }
        if (place.empty() && node) place = node->Name();
        std::string problem =
            fmt::format("{}:{}{}{}: {}", m_file.string(), LineAt(m_text, element.offset_debug()),
                        place.empty() ? "" : ", ", place, what);
        // An element that repeats has its mistakes once.
        if (std::ranges::find(m_problems, problem) == m_problems.end()) {
            m_problems.push_back(std::move(problem));
        }
    }

    std::filesystem::path m_file;
    // Needed after parsing as well, to turn offsets into line numbers.
    std::string m_text;
    pugi::xml_document m_document;
    std::vector<std::string> m_problems;
    std::vector<OpenReference> m_open;
    std::set<std::ptrdiff_t> m_replacing;  // elements whose component took another's place
    // Includes the nodes that copies bring, which ReadNode adds as a whole.
    int m_nodes = 0;
    // Null while a record is read, and until the tree is complete.
    const std::vector<std::unique_ptr<Node>>* m_top = nullptr;
};

std::map<std::string, const std::type_info*, std::less<>>& DataAssets() {
    // Made at the first call, so that a registration from a static initialiser finds it whatever
    // the order of the files, and not destroyed at exit. The transparent std::less<> lets Check
    // search with a string_view.
    static auto& assets = *new std::map<std::string, const std::type_info*, std::less<>>;
    return assets;
}

std::unique_ptr<Asset> ReadTemplate(const std::filesystem::path& file) {
    // Holds the templates whose reading has begun but not ended. If A copies B and B copies A, the
    // second start of A finds its name here and throws instead of nesting forever.
    static std::set<std::filesystem::path> open;
    if (!open.insert(file).second) throw std::runtime_error("the template copies itself");
    // Takes the name out on each way on from here, exceptions included; otherwise a template that
    // failed once would later seem to copy itself. It comes after the throw above, so that the
    // inner attempt doesn't remove the entry of the outer one.
    struct Close {
        const std::filesystem::path& file;
        ~Close() { open.erase(file); }
    } close{file};
    Reader reader(file);
    if (std::string_view(reader.Top().name()) != "node") {
        // Logged before the throw because a file that couldn't be opened or parsed may end up here
        // too, and the exception wouldn't tell that reason.
        for (const auto& problem : reader.Problems()) Log::Error("{}", problem);
        throw std::runtime_error("a template starts with a node element");
    }
    auto root = reader.ReadTemplate();
    for (const auto& problem : reader.Problems()) Log::Error("{}", problem);
    return std::make_unique<Template>(std::move(root));
}

const AssetLoader<Template> s_templates{{".xml"}, ReadTemplate};

}  // namespace

std::filesystem::path SceneFile::PathOf(std::string_view scene) {
    return Resources::Folder() / "scenes" / (std::string(scene) + ".xml");
}

std::vector<std::unique_ptr<Node>> SceneFile::Open(std::string_view scene) {
    Reader reader(PathOf(scene));
    // Mistakes don't stop a scene: the caller gets the nodes that could be read, and an empty list
    // if the file can't be opened.
    auto nodes = reader.ReadNodes(reader.Top());
    for (const auto& problem : reader.Problems()) Log::Error("{}", problem);
    return nodes;
}

std::vector<std::string> SceneFile::Check(const std::filesystem::path& file,
                                          const Surroundings& around) {
    Reader reader(file);
    const std::string_view element = reader.Top().name();
    if (element == "scene" || element == "node") {
        // Declared before the nodes, so it outlives them and stays in place while they are read
        // and checked.
        const Neighbourhood neighbourhood(&around.neighbours);
        std::vector<std::unique_ptr<Node>> nodes;
        if (element == "scene")
            nodes = reader.ReadNodes(reader.Top());
        else if (auto root = reader.ReadTemplate())
            nodes.push_back(std::move(root));
        for (const auto& node : nodes) reader.CheckComponents(*node, around);
    } else if (const auto type = DataAssets().find(element); type != DataAssets().end()) {
        try {
            // The Reader above served only to learn the element's name; the table is read again as
            // its registered type. A failure arrives as an exception and becomes the only entry of
            // the result.
            Resources::Read(*type->second, file, around.neighbours);
        } catch (const std::exception& error) {
            return {error.what()};
        }
    } else if (reader.Problems().empty()) {
        return {fmt::format("{}: \"{}\" is no scene, node or known table", file.string(), element)};
    }
    return reader.Problems();
}

void SceneFile::ReadRecord(const std::filesystem::path& file, std::string_view element,
                           const FieldTable& fields, void* object) {
    Reader reader(file);
    // Asking for problems first keeps the message about a missing or broken file from being hidden
    // by one about the wrong element.
    if (reader.Problems().empty() && reader.Top().name() != element) {
        throw std::runtime_error(fmt::format("{}: starts with \"{}\", not with \"{}\"",
                                             file.string(), reader.Top().name(), element));
    }
    if (reader.Problems().empty()) reader.ReadRecordElement(reader.Top(), fields, object);
    // Only the first problem is told. The fields that were read by then have already been written,
    // so after an exception the object may be partly filled.
    if (!reader.Problems().empty()) throw std::runtime_error(reader.Problems().front());
}

Ref<Node> Template::Load(std::string_view path) {
    const Ref<Template> loaded = Resources::Load<Template>(path);
    // Null when the template couldn't be loaded; ReadNode then reports it with the line of the
    // copy.
    return loaded ? &loaded->Root() : nullptr;
}

void RegisterDataAsset(std::string_view element, const std::type_info& type) {
    // The first registration of an element name stays, and a later one under the same name changes
    // nothing. Keeping the pointer is fine, as type_info objects live until the program ends.
    DataAssets().emplace(element, &type);
}

}  // namespace engine
