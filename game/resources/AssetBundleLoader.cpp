/*
 * Loads a list of asset bundles one after another and reports progress, with a mask over the
 * screen. Both InitFromJson variants end in Init, which drops what is already open, closes what is
 * to be replaced and starts the loading routine. The routine puts finished bundles into
 * m_assetBundleDict, from which Load and ContainsBundle answer. The mask goes up in Init but isn't
 * taken down here, so the caller has to hide it.
 */
#include "game/resources/AssetBundleLoader.h"

#include <algorithm>

#include "game/app/Native.h"
#include "game/data/JSONElement.h"

namespace game {

COMPONENT(AssetBundleLoader)

std::string AssetBundleLoader::BundleInfo::url() const {
    // The version isn't part of the address; it goes to the cache and the download separately.
    return fmt::format("{}{}/{}.game3d", Native::getImageBaseUrl(), BundleDir, name);
}

bool AssetBundleLoader::InitFromJson(const std::string& json, OnProgress onProgress,
                                     OnPieceProgress onPieceProgress, OnComplete onComplete) {
    return InitFromJsonElement(JSONElement(json).getElement("bundles"), std::move(onProgress),
                               std::move(onPieceProgress), std::move(onComplete));
}

bool AssetBundleLoader::InitFromJsonElement(const JSONElement& bundles, OnProgress onProgress,
                                            OnPieceProgress onPieceProgress,
                                            OnComplete onComplete) {
    // Names and versions are copied out, so the routine doesn't need the JSON after this call.
    std::vector<BundleInfo> listed;
    for (const JSONElement bundle : bundles) {
        listed.push_back({bundle.getValueString("name"), bundle.getValueInt("version")});
    }
    return Init(std::move(listed), std::move(onProgress), std::move(onPieceProgress),
                std::move(onComplete));
}

bool AssetBundleLoader::Init(std::vector<BundleInfo> listed, OnProgress onProgress,
                             OnPieceProgress onPieceProgress, OnComplete onComplete) {
    ShowScreenMask();
    const auto isCached = [](const BundleInfo& bundle) {
        return BundleCache::Has(bundle.url(), bundle.version);
    };
    // A bundle that is open in the right version but gone from the cache stays listed and is
    // loaded again.
    std::erase_if(listed, [&](const BundleInfo& bundle) {
        return m_assetBundleDict.Has(bundle.name, bundle.version) && isCached(bundle);
    });
    // Worked out before the list is moved into the routine. False doesn't mean idle: cached
    // bundles still have to be opened.
    const bool mustDownload = !std::ranges::all_of(listed, isCached);
    m_processing = mustDownload;
    // What is left may be open in another version, so it is closed by name before the new one
    // comes.
    for (const BundleInfo& bundle : listed) m_assetBundleDict.Unload(bundle.name);
    StopRoutines("LoadAssetBundles");
    StartRoutine(LoadAssetBundles(std::move(listed), std::move(onProgress),
                                  std::move(onPieceProgress), std::move(onComplete)),
                 "LoadAssetBundles");
    return mustDownload;
}

Routine AssetBundleLoader::LoadAssetBundles(std::vector<BundleInfo> list, OnProgress onProgress,
                                            OnPieceProgress onPieceProgress,
                                            OnComplete onComplete) {
    onProgress(fmt::format("1/{}", list.size()));
    for (size_t i = 0; i < list.size(); ++i) {
        // Even a cached bundle takes at least one frame.
        co_await NextFrame();
        BundleDownload download(list[i].url(), list[i].version);
        while (!download.Done()) {
            onPieceProgress(download.Progress());
            co_await NextFrame();
        }
        auto bundle = download.Take();
        if (!bundle) {
            // The first failure ends the whole run. Bundles opened before it stay open.
            onComplete(false);
            co_return;
        }
        onProgress(fmt::format("{}/{}", i + 2, list.size()));
        m_assetBundleDict.Put(list[i].name, list[i].version, std::move(bundle));
    }
    m_processing = false;
    onComplete(true);
}

void AssetBundleLoader::SetScreenMask(bool shown) {
    m_isActiveScreenMask = shown;
    for (const auto& label : {m_loadingLabel, m_loadingLabelAnimation}) {
        if (label) label->Owner().SetActive(shown);
    }
    if (m_loadingAnimation) m_loadingAnimation->SetActive(shown);
}

void AssetBundleLoader::UpdateLoadingAnimation() {
    if (!m_isActiveScreenMask || !m_loadingLabelAnimation) return;
    // The counter runs from 0 to 29, so the dot moves every ten frames: at 25 there are two spaces
    // before it, at 0 none.
    m_loadingLabelAnimation->text =
        std::string(static_cast<size_t>(animationCounter / 10), ' ') + '.';
    animationCounter = (animationCounter + 1) % 30;
}

}  // namespace game
