#pragma once

#include <cstdint>
#include <map>
#include <memory>
#include <set>
#include <string>
#include <string_view>
#include <typeinfo>
#include <vector>

#include "engine/core/Asset.h"
#include "engine/core/Resources.h"
#include "engine/files/Files.h"
#include "engine/files/WebRequest.h"

namespace engine {

/// A folder of assets that came over the network as one archive. An asset's name is its path in the
/// archive without the ending. Its files name each other so, and built-in resources by their paths.
class Bundle {
public:
    explicit Bundle(Files::Path folder);
    ~Bundle();  // does not touch what was loaded: see Unload
    Bundle(const Bundle&) = delete;

    /// None when the bundle has no such asset of that type.
    template <class T>
    Ref<T> Load(std::string_view name) {
        return dynamic_cast<T*>(LoadAs(typeid(T), name));
    }
    std::vector<std::string> Names() const;
    /// Finds what its files name of each other.
    Resources::Lookup Neighbours() {
        return [this](const std::type_info& type, std::string_view name) {
            return LoadAs(type, name);
        };
    }

    /// Destroys every asset that came from this bundle: references to them are absent at once.
    void Unload();

private:
    /// Isn't a use: what nobody looks at may go, and is read again when it is asked for.
    struct Loaded {
        Asset* asset = nullptr;
        ObjectTable::Handle handle;

        Asset* Get() const { return ObjectTable::Alive(handle) ? asset : nullptr; }
    };

    Asset* LoadAs(const std::type_info& type, std::string_view name);

    Files::Path m_folder;
    std::map<std::string, std::vector<Files::Path>, std::less<>> m_files;  // by name
    std::map<std::string, Loaded> m_loaded;                                // by type and name
    std::set<std::string> m_reading;                                       // the same keys
};

/// Bundles on the disk, by URL and version. They arrive there complete or not at all.
class BundleCache {
public:
    static constexpr uint64_t LargestBundle = 256 << 20;  // bytes, packed as well as unpacked

    static bool Has(std::string_view url, int version);
    static void Drop(std::string_view url, int version);
    /// Each bundle will be fetched again. The files stay for those that are open.
    static void Clear();
    /// Deletes what earlier runs of the program left unfinished, and what nobody has opened for two
    /// weeks while others were in use. Before the first bundle is opened.
    static void DeleteLeftovers();

    /// Opens a cached bundle. None when it isn't there, or damaged: then it is dropped.
    static std::unique_ptr<Bundle> Open(std::string_view url, int version);

    /// Unpacks an archive into the cache. False, with an error line, when a bit of it is wrong, it
    /// names a path outside its folder, unpacks to more than a phone can take, or the disk is full.
    static bool Store(std::string_view url, int version, std::string_view archive);

private:
    friend class BundleDownload;

    static Files::Path FolderOf(std::string_view url, int version);
    /// Notes that it is in use.
    static std::unique_ptr<Bundle> OpenSound(const Files::Path& folder);
    /// Says what went wrong; empty when all is well. Any thread may do this.
    static std::string Unpack(const Files::Path& folder, std::string_view archive);
    /// Whether all files are as they came. Any thread may ask.
    static bool IsSound(const Files::Path& folder);
};

/// Brings one bundle: from the cache, or over the network and into the cache.
///     BundleDownload download(url, version);
///     co_await download.Finished();
///     m_Bundle = download.Take();
class BundleDownload {
public:
    BundleDownload(std::string url, int version);
    ~BundleDownload();

    bool Done();
    Wait Finished();
    float Progress() const;
    const std::string& Error() const { return m_error; }
    /// Once done: the bundle, or none after an error.
    std::unique_ptr<Bundle> Take() { return std::move(m_bundle); }

private:
    struct Work;  // on a thread of its own

    void Fetch();
    void Open();

    std::string m_url;
    int m_version;
    std::unique_ptr<Work> m_check;          // of a cached bundle
    std::unique_ptr<WebRequest> m_request;  // none once it has brought the archive
    std::unique_ptr<Work> m_unpacking;
    std::unique_ptr<Bundle> m_bundle;
    std::string m_error;
};

}  // namespace engine
