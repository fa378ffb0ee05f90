#pragma once

#include <filesystem>
#include <functional>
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
/// the copy: a component of a class that it has, or a node that `path` names. What can be said in a
/// line is: other attributes of both are fields of the node's own components, and `text` that of
/// the nearest label below it.
///
///     <node copy="ui/Button" name="OK" text="はい" colour="good"/>
///     <node copy="ui/Dialog" name="SaleDialog" height="652" text="売却しますか？">
///         <node path="Top/Title" text="売却"/>
///     </node>
///
/// `replaces` puts a derived class in the place of a template's component. It takes over the fields
/// that are set there, and the template's references point at it:
///
///     <node copy="Cards/Card2019"><Card2025 replaces="Card2019" m_Frame="Frame2025"/></node>
///
/// `repeat` makes a node so many times, each `step` from the one before; the number at the end of
/// its name counts up. In a list of references a * stands for any number:
///
///     <ScorePanel m_TopScore="T*" m_Name="Rows/Row*/Name"/>
///     <node copy="Score/Digit" name="T1" repeat="9" step="42 0 0"/>
class SceneFile {
public:
    static std::filesystem::path PathOf(std::string_view scene);

    /// The top nodes of a scene, not yet in the tree. Each mistake is an error line; what is sound
    /// still comes back.
    static std::vector<std::unique_ptr<Node>> Open(std::string_view scene);

    /// What a check knows beside the file itself.
    struct Surroundings {
        Resources::Lookup neighbours;  // what lies in the same bundle
        bool isCopied = false;         // into other files, which fill in what it leaves out
        /// What is wrong with a component, for layers above; nothing when it is sound.
        std::function<std::string(const Component&)> judge;
    };

    /// The mistakes in a scene, a template or a table, each with file, line, node and field; also
    /// the references that a class needs (see Need) and the file leaves out.
    static std::vector<std::string> Check(const std::filesystem::path& file,
                                          const Surroundings& around);
    static std::vector<std::string> Check(const std::filesystem::path& file) {
        return Check(file, Surroundings());
    }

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
