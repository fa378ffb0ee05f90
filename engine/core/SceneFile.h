#pragma once

#include <filesystem>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Asset.h"
#include "engine/core/Fields.h"
#include "engine/core/ForEach.h"
#include "engine/core/Node.h"
#include "engine/core/Resources.h"

namespace engine {

/// Scenes, templates and tables of records, all in one XML form:
///
///     <scene>
///         <node name="Result" tag="SceneRoot" layer="UI" active="false" position="0 120 0">
///             <ResultScreen m_Title="Frame/Title" m_lstRow="Row1;Row2"/>
///             <node copy="ui/Button" name="OK">
///                 <Button sound="decide"/>
///                 <node path="Label"><Label text="はい"/></node>
///             </node>
///         </node>
///     </scene>
///
/// An element `node` is a node; any other is a component of that class, its attributes are fields.
/// A field that points at something names it by its path from the node: "Frame/Title" below it,
/// "../Other" beside it, "." itself, "/Result/OK" from the top of the file, and
/// "template:ui/Row" a template. Fields that hold records or lists can be child elements, with one
/// `item` for each entry.
///
/// A node without a layer has that of the node above it.
///
/// `copy` starts a node as a copy of a template from content/resources; what stands inside changes
/// the copy: a component of a class that it has, or a node that `path` names.
class SceneFile {
public:
    static std::filesystem::path PathOf(std::string_view scene);

    /// The top nodes of a scene, not yet in the tree. Each mistake is an error line; what is sound
    /// still comes back.
    static std::vector<std::unique_ptr<Node>> Open(std::string_view scene);

    /// The mistakes in a scene, a template or a table, each with file, line, node and field; also
    /// the references that a class needs (see Need) and the file leaves out.
    static std::vector<std::string> Check(const std::filesystem::path& file);

    /// Fills the fields of an object from an element's attributes and children. Throws
    /// std::runtime_error for the first mistake.
    static void ReadRecord(const std::filesystem::path& file, std::string_view element,
                           const FieldTable& fields, void* object);
};

/// A tree of nodes to copy from. It never wakes.
class Template : public Asset {
public:
    explicit Template(std::unique_ptr<Node> root) : m_root(std::move(root)) {}

    Node& Root() const { return *m_root; }

    /// The template's root node, or none.
    static Ref<Node> Load(std::string_view path);

private:
    std::unique_ptr<Node> m_root;
};

/// A table of records in a file of its own: <SoundList><m_Rows><item .../></m_Rows></SoundList>
/// Its class may have an OnRead() that checks or completes what was read, and throws for a mistake.
template <class T>
std::unique_ptr<Asset> ReadDataAsset(std::string_view element, const std::filesystem::path& file) {
    auto asset = std::make_unique<T>();
    SceneFile::ReadRecord(file, element, FieldsOf<T>(), static_cast<Object*>(asset.get()));
    if constexpr (requires { asset->OnRead(); }) asset->OnRead();
    return asset;
}

/// Element names of tables, so that they can be checked without knowing who reads them.
void RegisterDataAsset(std::string_view element, const std::type_info& type);

template <class T>
struct DataAssetRegistration {
    explicit DataAssetRegistration(std::string_view element) {
        RegisterDataAsset(element, typeid(T));
        Resources::AddLoader(typeid(T), {".xml"}, [element](const std::filesystem::path& file) {
            return ReadDataAsset<T>(element, file);
        });
    }
};

}  // namespace engine

/// In the class's own .cpp: makes an Asset with FIELDS readable by Resources::Load.
#define DATA_ASSET(Class) \
    static const ::engine::DataAssetRegistration<Class> ENGINE_JOIN(s_data, __COUNTER__){#Class};
