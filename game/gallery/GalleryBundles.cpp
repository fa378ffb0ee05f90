/*
 * Writes a JSON list that names each bundle with version 1, hands it to the manager and starts the
 * load.
 */
#include "game/gallery/GalleryBundles.h"

namespace game {

void LoadBundles(const std::vector<AssetBundleId>& ids, std::function<void()> onLoaded) {
    std::string list;
    for (const AssetBundleId id : ids) {
        list += fmt::format(R"({}{{"name":"{}","version":1}})", list.empty() ? "" : ",",
                            AssetBundleManager::NameOf(id));
    }
    const auto& bundles = AssetBundleManager::order();
    bundles->createDownloadList(R"({"bundles":[)" + list + "]}");
    // onLoaded is copied into the callback, which may run after this function has returned.
    bundles->load([](const std::string&) {}, [](float) {}, [onLoaded](bool) { onLoaded(); });
}

}  // namespace game
