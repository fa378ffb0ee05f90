#pragma once

#include <functional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/text/Text3D.h"
#include "game/app/Singleton.h"
#include "game/resources/LoadedBundles.h"

namespace game {

class JSONElement;

/// The older way to bundles: at addresses without a version, with a sign of its own over the screen
/// while they load. Scenes still ask its switch; for bundles use AssetBundleManager.
class AssetBundleLoader : public Singleton<AssetBundleLoader> {
public:
    static inline bool useAssetBundle = true;

    using OnProgress = std::function<void(const std::string& count)>;
    using OnPieceProgress = std::function<void(float)>;
    using OnComplete = std::function<void(bool success)>;

    void OnFrame() override { UpdateLoadingAnimation(); }

    /// Loads what the "bundles" list and isn't loaded yet. True when something must be downloaded.
    bool InitFromJson(const std::string& json, OnProgress onProgress,
                      OnPieceProgress onPieceProgress, OnComplete onComplete);
    bool InitFromJsonElement(const JSONElement& bundles, OnProgress onProgress,
                             OnPieceProgress onPieceProgress, OnComplete onComplete);
    bool Processing() const { return m_processing; }

    bool ContainsBundle(std::string_view name) const { return m_assetBundleDict.Has(name); }
    template <class T>
    Ref<T> Load(std::string_view bundle, std::string_view asset) const {
        return m_assetBundleDict.Load<T>(bundle, asset);
    }

    void ShowScreenMask() { SetScreenMask(true); }
    void HideScreenMask() { SetScreenMask(false); }

    FIELDS(m_loadingLabel, m_loadingLabelAnimation, m_loadingAnimation)

protected:
    void Initialize() override {}

private:
    static constexpr std::string_view BundleDir = "asset_bundle/android";

    struct BundleInfo {
        std::string name;
        int version = 0;

        std::string url() const;
    };

    bool Init(std::vector<BundleInfo> listed, OnProgress onProgress,
              OnPieceProgress onPieceProgress, OnComplete onComplete);
    Routine LoadAssetBundles(std::vector<BundleInfo> list, OnProgress onProgress,
                             OnPieceProgress onPieceProgress, OnComplete onComplete);
    void SetScreenMask(bool shown);
    /// A dot that wanders.
    void UpdateLoadingAnimation();

    Ref<Text3D> m_loadingLabel;
    Ref<Text3D> m_loadingLabelAnimation;
    Ref<Node> m_loadingAnimation;
    bool m_isActiveScreenMask = false;
    int animationCounter = 0;
    bool m_processing = false;
    LoadedBundles m_assetBundleDict;
};

}  // namespace game
