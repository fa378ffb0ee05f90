#pragma once

#include <filesystem>
#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <typeinfo>
#include <vector>

#include "engine/core/Asset.h"
#include "engine/core/Ref.h"

namespace engine {

/// Owns every asset: those loaded from content/resources by path, and those made at run time.
/// Paths have no file ending; the type that is asked for decides which files fit.
class Resources {
public:
    /// None when no such file exists. A file that is there but broken is an error line and none.
    template <class T>
    static Ref<T> Load(std::string_view path) {
        return dynamic_cast<T*>(LoadAs(typeid(T), path));
    }

    /// Takes over an asset that was made at run time.
    template <class T>
    static Ref<T> Keep(std::unique_ptr<T> asset) {
        Ref<T> kept = asset.get();
        KeepAsset(std::move(asset));
        return kept;
    }

    /// At once: every reference to it is absent when this returns.
    static void Destroy(Asset* asset);
    /// Destroys the assets that no Ref looks at. Assets loaded by path load again when asked for.
    static void DestroyUnused();

    /// The content folder: scenes/, resources/, bundles/.
    static const std::filesystem::path& Folder();
    static void SetFolder(std::filesystem::path folder);

    using Loader = std::function<std::unique_ptr<Asset>(const std::filesystem::path& file)>;
    static void AddLoader(const std::type_info& type, std::vector<std::string> endings,
                          Loader loader);

    /// Reads one file as an asset of that type; throws std::runtime_error when it is broken. What
    /// the file names is looked for in `neighbours` first.
    using Lookup = std::function<Asset*(const std::type_info& type, std::string_view path)>;
    static std::unique_ptr<Asset> Read(const std::type_info& type,
                                       const std::filesystem::path& file,
                                       const Lookup& neighbours = {});

    /// Whether the file's ending is one from which that type is read.
    static bool CanRead(const std::type_info& type, const std::filesystem::path& file);

    /// The assets below a folder of content/resources that this type can read, as paths.
    static std::vector<std::string> List(const std::type_info& type, std::string_view folder);

private:
    static Asset* LoadAs(const std::type_info& type, std::string_view path);
    static void KeepAsset(std::unique_ptr<Asset> asset);
};

/// Registers a way to read an asset type from files: static AssetLoader<Texture> s{{".png"}, Read};
template <class T>
struct AssetLoader {
    AssetLoader(std::vector<std::string> endings, Resources::Loader loader) {
        Resources::AddLoader(typeid(T), std::move(endings), std::move(loader));
    }
};

}  // namespace engine
