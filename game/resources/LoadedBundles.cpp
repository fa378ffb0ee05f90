/*
 * Owns the open bundles in a map by name. Put replaces an entry of the same name, whatever its
 * version.
 */
#include "game/resources/LoadedBundles.h"

namespace game {

void LoadedBundles::Put(std::string name, int version, std::unique_ptr<Bundle> bundle) {
    m_bundles.insert_or_assign(std::move(name), Loaded{std::move(bundle), version});
}

void LoadedBundles::Unload(std::string_view name) {
    const auto loaded = m_bundles.find(name);
    if (loaded == m_bundles.end()) return;
    // Must come before the erase, which destroys the Bundle object.
    loaded->second.bundle->Unload();
    m_bundles.erase(loaded);
}

bool LoadedBundles::Has(std::string_view name, int version) const {
    const auto loaded = m_bundles.find(name);
    return loaded != m_bundles.end() && loaded->second.version == version;
}

Bundle* LoadedBundles::Find(std::string_view name, std::string_view asset) const {
    const auto loaded = m_bundles.find(name);
    // The map keeps ownership, so the pointer holds only until this name is unloaded or replaced.
    if (loaded != m_bundles.end()) return loaded->second.bundle.get();
    Log::Error("{}: its bundle {} isn't loaded; does the boot document list it?", asset, name);
    return nullptr;
}

}  // namespace game
