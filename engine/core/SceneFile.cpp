#include "engine/core/SceneFile.h"

#include <algorithm>
#include <fstream>
#include <map>
#include <pugixml.hpp>
#include <set>
#include <sstream>

#include "engine/core/ClassInfo.h"
#include "engine/core/Layers.h"
#include "engine/core/Log.h"
#include "engine/core/Text.h"
#include "engine/core/World.h"

namespace engine {

namespace {

constexpr int DeepestNesting = 200;
constexpr int MostNodes = 100000;  // in a file: templates that copy templates grow fast

/// A reference field that waits until every node of the file exists.
struct OpenReference {
    const ValueType* type;
    void* field;
    Node* from;
    std::string path;
    pugi::xml_node element;
    std::string fieldName;
};

/// Reads one file. Mistakes are collected, not thrown: one bad field must not cost a screen.
class Reader {
public:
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
            m_problems.push_back(fmt::format("{}:{}: {}", m_file.string(), LineAt(parsed.offset),
                                             parsed.description()));
        }
    }

    pugi::xml_node Top() const { return m_document.document_element(); }
    const std::vector<std::string>& Problems() const { return m_problems; }

    std::vector<std::unique_ptr<Node>> ReadNodes(pugi::xml_node parent) {
        std::vector<std::unique_ptr<Node>> nodes;
        for (const auto element : parent.children()) {
            if (std::string_view(element.name()) == "node") {
                if (auto node = ReadNode(element, 0)) nodes.push_back(std::move(node));
            } else if (element.type() == pugi::node_element) {
                Problem(element, nullptr,
                        fmt::format("\"{}\" stands outside a node", element.name()));
            }
        }
        m_top = &nodes;
        ResolveReferences();
        return nodes;
    }

    std::unique_ptr<Node> ReadTemplate() {
        std::vector<std::unique_ptr<Node>> nodes;
        if (auto node = ReadNode(Top(), 0)) nodes.push_back(std::move(node));
        m_top = &nodes;
        ResolveReferences();
        return nodes.empty() ? nullptr : std::move(nodes.front());
    }

    void ReadRecordElement(pugi::xml_node element, const FieldTable& fields, void* object) {
        ReadFields(element, fields, object, nullptr);
        ResolveReferences();
    }

    void CheckNeeds(const Node& node) {
        for (const auto& component : node.Components()) {
            for (const Field& field : component->Class().fields().fields) {
                if (field.type->needed && !field.type->target(field.In(component.Get()))) {
                    m_problems.push_back(fmt::format("{}, {}: {} needs {}", m_file.string(),
                                                     node.Path().substr(1), component->Class().name,
                                                     field.name));
                }
            }
        }
        for (const auto& child : node.Children()) CheckNeeds(*child);
    }

private:
    std::unique_ptr<Node> ReadNode(pugi::xml_node element, int depth, int layer = 0) {
        std::unique_ptr<Node> node;
        if (const auto copied = element.attribute("copy")) {
            const Ref<Node> original = Template::Load(copied.value());
            if (original) m_nodes += CountNodes(*original);
            if (m_nodes > MostNodes) {
                Problem(element, nullptr, "too many nodes");
                return nullptr;
            }
            if (original) {
                node = World::CopyOutside(*original);
            } else {
                Problem(element, nullptr, fmt::format("no template \"{}\"", copied.value()));
            }
        }
        if (!node) node = std::make_unique<Node>();
        if (layer != 0) InheritLayer(*node, layer);
        Fill(element, *node, depth);
        return node;
    }

    static int CountNodes(const Node& node) {
        int count = 1;
        node.ForChildren([&count](const Node& child) { count += CountNodes(child); });
        return count;
    }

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
        for (const auto attribute : element.attributes())
            ReadNodeAttribute(element, attribute, node);
        std::map<std::string_view, int> seen;
        for (const auto child : element.children()) {
            if (child.type() != pugi::node_element) continue;
            const std::string_view name = child.name();
            if (name != "node")
                ReadComponent(child, node, seen[name]++);
            else if (const auto path = child.attribute("path"))
                Change(child, node, path, depth);
            else if (auto made = ReadNode(child, depth + 1, node.Layer()))
                node.Adopt(std::move(made));
        }
    }

    void Change(pugi::xml_node element, Node& node, pugi::xml_attribute path, int depth) {
        if (const Ref<Node> changed = node.Find(path.value())) {
            Fill(element, *changed, depth + 1);
        } else {
            Problem(element, &node, fmt::format("the template has no node \"{}\"", path.value()));
        }
    }

    void ReadNodeAttribute(pugi::xml_node element, pugi::xml_attribute attribute, Node& node) {
        const std::string_view name = attribute.name();
        const std::string_view text = attribute.value();
        auto read = [&]<class T>(T value, auto use) {
            if (ReadValue(TypeOf<T>(), &value, text))
                use(value);
            else
                Problem(element, &node,
                        fmt::format("{}=\"{}\" isn't a {}", name, text, TypeName<T>()));
        };
        if (name == "copy" || name == "path") return;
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
            Problem(element, &node, Unknown("attribute", name, NodeAttributes()));
    }

    static std::vector<std::string> NodeAttributes() {
        return {"copy",   "path",     "name",     "tag",   "layer",
                "active", "position", "rotation", "scale", "static"};
    }

    void ReadLayer(pugi::xml_node element, std::string_view text, Node& node) {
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
            if (&existing->Class() == type && number-- == 0) component = existing.Get();
        }
        if (!component) component = &node.Add(*type);
        if (const auto enabled = element.attribute("enabled");
            enabled && !type->fields().Find("enabled")) {
            component->SetEnabled(enabled.as_bool());
            element.remove_attribute(enabled);
        }
        ReadFields(element, type->fields(), static_cast<Object*>(component), &node);
    }

    void ReadFields(pugi::xml_node element, const FieldTable& table, void* object, Node* node) {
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
            const Field* field = find(attribute.name());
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
        if (type.kind == Kind::Reference) {
            m_open.push_back({&type, value, node, std::string(text), element, name});
        } else if (type.kind == Kind::List || type.kind == Kind::Pointer) {
            const auto parts = Split(text, ';');
            type.resize(value, parts.size());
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
            type.resize(value, 1);
            ReadElement(element, *type.item, type.at(value, 0), node, name);
        } else {
            ReadText(element, type, value, element.text().get(), node, name);
        }
    }

    void ResolveReferences() {
        for (const OpenReference& open : m_open) {
            if (open.path.empty()) {
                open.type->point(open.field, nullptr);
                continue;
            }
            Object* target = nullptr;
            if (open.type->load)
                target = open.type->load(open.path);
            else
                target = FindNode(open);
            if (!target) {
                Problem(open.element, open.from,
                        fmt::format("{}: nothing at \"{}\"", open.fieldName, open.path));
            } else if (!open.type->point(open.field, target)) {
                Problem(open.element, open.from,
                        fmt::format("{}: \"{}\" isn't a {}", open.fieldName, open.path,
                                    open.type->name));
            }
        }
        m_open.clear();
    }

    Node* FindNode(const OpenReference& open) {
        constexpr std::string_view templateMark = "template:";
        std::string_view path = open.path;
        if (path.starts_with(templateMark)) {
            return Template::Load(path.substr(templateMark.size())).Get();
        }
        if (path.starts_with('/')) {
            if (!m_top) return nullptr;  // a table has no nodes
            path.remove_prefix(1);
            const std::string_view top = path.substr(0, path.find('/'));
            for (const auto& node : *m_top) {
                if (node->Name() != top) continue;
                return node->Find(path.substr(std::min(top.size() + 1, path.size()))).Get();
            }
            return nullptr;
        }
        Node* from = open.from;
        if (path == ".") return from;
        while (from && (path == ".." || path.starts_with("../"))) {
            from = from->Parent().Get();
            path.remove_prefix(std::min<size_t>(3, path.size()));
        }
        return from ? from->Find(path).Get() : nullptr;
    }

    static std::string Unknown(std::string_view what, std::string_view name,
                               const std::vector<std::string>& known) {
        const std::string near = Nearest(name, known);
        return fmt::format("no {} \"{}\"{}", what, name,
                           near.empty() ? "" : "; did you mean " + near + "?");
    }

    void Problem(pugi::xml_node element, const Node* node, std::string_view what) {
        std::string place;
        for (auto above = element; above; above = above.parent()) {
            if (std::string_view(above.name()) != "node") continue;
            auto name = above.attribute("name");
            if (!name) name = above.attribute("path");
            place = std::string(name.value()) + (place.empty() ? "" : "/") + place;
        }
        if (place.empty() && node) place = node->Name();
        m_problems.push_back(fmt::format("{}:{}{}{}: {}", m_file.string(),
                                         LineAt(element.offset_debug()), place.empty() ? "" : ", ",
                                         place, what));
    }

    size_t LineAt(std::ptrdiff_t offset) const {
        const auto end = m_text.begin() + std::clamp<std::ptrdiff_t>(offset, 0, std::ssize(m_text));
        return static_cast<size_t>(std::count(m_text.begin(), end, '\n')) + 1;
    }

    std::filesystem::path m_file;
    std::string m_text;
    pugi::xml_document m_document;
    std::vector<std::string> m_problems;
    std::vector<OpenReference> m_open;
    int m_nodes = 0;  // that came from templates
    const std::vector<std::unique_ptr<Node>>* m_top = nullptr;
};

std::map<std::string, const std::type_info*, std::less<>>& DataAssets() {
    static auto& assets = *new std::map<std::string, const std::type_info*, std::less<>>;
    return assets;
}

std::unique_ptr<Asset> ReadTemplate(const std::filesystem::path& file) {
    static std::set<std::filesystem::path> open;
    if (!open.insert(file).second) throw std::runtime_error("the template copies itself");
    struct Close {
        const std::filesystem::path& file;
        ~Close() { open.erase(file); }
    } close{file};
    Reader reader(file);
    if (std::string_view(reader.Top().name()) != "node") {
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
    auto nodes = reader.ReadNodes(reader.Top());
    for (const auto& problem : reader.Problems()) Log::Error("{}", problem);
    return nodes;
}

std::vector<std::string> SceneFile::Check(const std::filesystem::path& file) {
    Reader reader(file);
    const std::string_view element = reader.Top().name();
    if (element == "scene") {
        for (const auto& node : reader.ReadNodes(reader.Top())) reader.CheckNeeds(*node);
    } else if (element == "node") {
        if (const auto root = reader.ReadTemplate()) reader.CheckNeeds(*root);
    } else if (const auto type = DataAssets().find(element); type != DataAssets().end()) {
        try {
            Resources::Read(*type->second, file);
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
    if (reader.Problems().empty() && reader.Top().name() != element) {
        throw std::runtime_error(fmt::format("{}: starts with \"{}\", not with \"{}\"",
                                             file.string(), reader.Top().name(), element));
    }
    if (reader.Problems().empty()) reader.ReadRecordElement(reader.Top(), fields, object);
    if (!reader.Problems().empty()) throw std::runtime_error(reader.Problems().front());
}

Ref<Node> Template::Load(std::string_view path) {
    const Ref<Template> loaded = Resources::Load<Template>(path);
    return loaded ? &loaded->Root() : nullptr;
}

void RegisterDataAsset(std::string_view element, const std::type_info& type) {
    DataAssets().emplace(element, &type);
}

}  // namespace engine
