/*
 * Loads assets by type and path, owns them, and destroys them on request or once no Ref holds
 * them. The state lies in one Store: loaders by type, assets by object id, and an index from type
 * and path to id. A load first asks the neighbours of the file being read, then the index, then
 * the content folder, where the type's loader turns the file into an asset. A type without a
 * registered loader finds no files.
 */
#include "engine/core/Resources.h"

#include <algorithm>
#include <map>
#include <typeindex>
#include <unordered_map>
#include <utility>

#include "engine/core/Log.h"
#include "engine/core/Neighbourhood.h"
#include "engine/core/SceneFile.h"
#include "engine/files/Files.h"

namespace engine {

namespace {

struct Format {
    std::vector<std::string> endings;
    Resources::Loader load;
};

// What people write, and the atlases that the build packs from content/art.
constexpr const char* AssetFolders[] = {"resources", "packed/resources"};

/// Those who copy a template hold its root, or a component of that.
int UsesOfRoot(const Asset& asset) {
    const auto* original = dynamic_cast<const Template*>(&asset);
    if (!original) return 0;
    int uses = ObjectTable::Uses(original->Root());
    original->Root().ForComponents(
        [&](const Component& component) { uses += ObjectTable::Uses(component); });
    return uses;
}

// Counts the Refs to a template's root once, on construction, so that later ones stand out. With 3
// Refs from its own nodes, ownUses is 3; when someone takes another, 4 > 3 and the template is in
// use, even with no Ref to the asset itself.
struct Kept {
    explicit Kept(std::unique_ptr<Asset> kept)
        : asset(std::move(kept)), ownUses(UsesOfRoot(*asset)) {}

    bool IsUsed() const { return ObjectTable::Uses(*asset) > 0 || UsesOfRoot(*asset) > ownUses; }

    std::unique_ptr<Asset> asset;
    int ownUses;  // by the template's own nodes: it sleeps, so that they stay
};

struct Store {
    std::unordered_map<std::type_index, Format> formats;
    std::unordered_map<int, Kept> assets;  // by object id
    // Holds ids, not pointers, so an entry may outlive its asset; LoadAs drops it when the id is
    // no longer found.
    std::map<std::pair<std::type_index, std::string>, int> loaded;
    std::filesystem::path folder = "content";
    const Resources::Lookup* neighbours = nullptr;  // of the file that is being read
};

Store& TheStore() {
    static auto& store = *new Store;  // loaders register before main, static Refs outlive it
    return store;
}

/// Empty when there is none.
std::filesystem::path FileOf(std::string_view path, const Format& format) {
    // The folder counts before the ending: with endings ".a" and ".b", a ".b" file in resources
    // wins over an ".a" file in packed/resources.
    for (const char* folder : AssetFolders) {
        for (const std::string& ending : format.endings) {
            auto file = TheStore().folder / folder / (std::string(path) + ending);
            std::error_code unreadable;
            if (std::filesystem::is_regular_file(file, unreadable)) return file;
        }
    }
    return {};
}

}  // namespace

Neighbourhood::Neighbourhood(const Resources::Lookup* neighbours)
    : m_before(std::exchange(TheStore().neighbours, neighbours)) {}

Neighbourhood::~Neighbourhood() {
    TheStore().neighbours = m_before;
}

Asset* Resources::LoadAs(const std::type_info& type, std::string_view path) {
    Store& store = TheStore();
    if (store.neighbours && *store.neighbours) {
        if (Asset* neighbour = (*store.neighbours)(type, path)) return neighbour;
    }
    // While this asset loads, what it names isn't looked for among the outer file's neighbours.
    // The result is shared by path, so it must not depend on who asked first.
    const Neighbourhood none(nullptr);
    const auto key = std::pair(std::type_index(type), std::string(path));
    if (const auto known = store.loaded.find(key); known != store.loaded.end()) {
        if (const auto asset = store.assets.find(known->second); asset != store.assets.end()) {
            return asset->second.asset.get();
        }
        store.loaded.erase(known);
    }
    const auto format = store.formats.find(type);
    if (format == store.formats.end() || !Files::StaysInside(path)) return nullptr;
    const auto file = FileOf(path, format->second);
    if (file.empty()) return nullptr;
    try {
        auto asset = format->second.load(file);
        if (!asset) return nullptr;
        if (asset->Name().empty()) asset->SetName(std::filesystem::path(path).filename());
        asset->SetShared();
        // Recorded only after the loader succeeded, so a missing or broken file is tried again on
        // the next call.
        store.loaded[key] = asset->Id();
        Asset* const loaded = asset.get();
        KeepAsset(std::move(asset));
        return loaded;
    } catch (const std::exception& error) {
        Log::Error("{}: {}", file.string(), error.what());
        return nullptr;
    }
}

void Resources::KeepAsset(std::unique_ptr<Asset> asset) {
    const int id = asset->Id();
    // ownUses is counted here: a Ref to a template's root taken before this call passes for one of
    // its own and doesn't keep it.
    TheStore().assets.emplace(id, std::move(asset));
}

void Resources::Destroy(Asset* asset) {
    // extract unlinks the entry first; the asset dies with the returned handle, when the map is
    // whole again.
    if (asset) TheStore().assets.extract(asset->Id());  // it may destroy others as it goes
}

void Resources::DestroyUnused() {
    auto& assets = TheStore().assets;
    // An asset may hold the last Ref to another one, or destroy it: a font, its pages. So they
    // leave the list before the first of them goes.
    std::vector<std::unique_ptr<Asset>> unused;
    // Each round destroys what the last one found, which may free more. A font with the last Ref
    // to a page goes in one round, the page in the next; a round that finds nothing ends the loop.
    do {
        unused.clear();
        for (auto entry = assets.begin(); entry != assets.end();) {
            const bool isUsed = entry->second.IsUsed();
            if (!isUsed) unused.push_back(std::move(entry->second.asset));
            entry = isUsed ? std::next(entry) : assets.erase(entry);
        }
    } while (!unused.empty());
}

const std::filesystem::path& Resources::Folder() {
    return TheStore().folder;
}

void Resources::SetFolder(std::filesystem::path folder) {
    // Only the index is emptied: loaded assets live on for the Refs that hold them, while the same
    // path now reads from the new folder.
    if (folder != TheStore().folder) TheStore().loaded.clear();  // the other one's files
    TheStore().folder = std::move(folder);
}

void Resources::AddLoader(const std::type_info& type, std::vector<std::string> endings,
                          Loader loader) {
    TheStore().formats[type] = {std::move(endings), std::move(loader)};
}

// Unlike LoadAs, this neither looks up nor records the asset: each call reads the file anew, the
// caller owns the result, and the loader's exceptions pass through.
std::unique_ptr<Asset> Resources::Read(const std::type_info& type,
                                       const std::filesystem::path& file,
                                       const Lookup& neighbours) {
    Store& store = TheStore();
    const auto format = store.formats.find(type);
    if (format == store.formats.end()) {
        throw std::runtime_error(fmt::format("no loader for the type of {}", file.string()));
    }
    const Neighbourhood around(&neighbours);
    return format->second.load(file);
}

bool Resources::CanRead(const std::type_info& type, const std::filesystem::path& file) {
    const auto format = TheStore().formats.find(type);
    if (format == TheStore().formats.end()) return false;
    const std::string name = file.filename().string();
    return std::ranges::any_of(format->second.endings,
                               [&](const std::string& ending) { return name.ends_with(ending); });
}

std::vector<std::string> Resources::List(const std::type_info& type, std::string_view folder) {
    std::vector<std::string> paths;
    const auto format = TheStore().formats.find(type);
    if (format == TheStore().formats.end()) return paths;
    for (const char* assets : AssetFolders) {
        const auto root = TheStore().folder / assets;
        if (!std::filesystem::exists(root / folder)) continue;
        for (const auto& entry : std::filesystem::recursive_directory_iterator(root / folder)) {
            const std::string path = entry.path().lexically_relative(root).string();
            for (const std::string& ending : format->second.endings) {
                // Cuts the ending: "ui/Ok.png" with ".png" becomes "ui/Ok". The break keeps a file
                // that fits two endings from being listed twice.
                if (entry.is_regular_file() && path.ends_with(ending)) {
                    paths.push_back(path.substr(0, path.size() - ending.size()));
                    break;
                }
            }
        }
    }
    std::ranges::sort(paths);
    return paths;
}

}  // namespace engine
