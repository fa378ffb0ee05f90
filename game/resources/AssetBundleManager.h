#pragma once

#include <array>
#include <functional>
#include <string>
#include <string_view>
#include <vector>

#include "game/Game.h"
#include "game/resources/LoadedBundles.h"

namespace toolkit {
class PictureView;
}

namespace game {

class JSONElement;
class MeshRendererPointer;

ENUM(AssetBundleId, STADIUM_TYPE_A = 0, STADIUM_TYPE_B, STADIUM_TYPE_C, STADIUM_TYPE_D,
     STADIUM_TYPE_E, STADIUM_TYPE_F, SOUND_SE, SOUND_BGM, MATCHUP_LOGO_BACKGROUND,
     BRIXASERIES_2015_ATLAS, SOC, SUGOROKU, COMMON2016, MATCHUP2016, BATTING2016, COMMUNITY2016,
     PENNANT2016, STORY, RAID2016, QVX2016, EVENT_WORLD2016, HRDB2016, BATTING_CENTER2016,
     DUGOUT2016, MIRACLE_BATTING, PITCHING, MEDAL_EXCHANGE, LEAGUE, PUBLIC_VIEWING, PRIZE, BATTLE,
     YAKYUBAN, CARD_ATLAS, PLAYERS_DICTIONARY, GACHA, SLING_PITCHING, SUGOROKU_GAME, QUIZ_BATTING,
     CARD_EFFECT, CARD_ANIMATION, CARD_ANIMATION201902, CARD_ANIMATION201903, CARD_ANIMATION201904,
     CARD_ANIMATION202001, CARD_ANIMATION202002, CARD_ANIMATION202003, CARD_ANIMATION202004,
     CARD_ANIMATION202101, CARD_ANIMATION202102, CARD_ANIMATION202103, CARD_ANIMATION202104,
     CARD_ANIMATION202201, CARD_ANIMATION202202, CARD_ANIMATION202203, CARD_ANIMATION202204,
     CARD_ANIMATION202301, CARD_ANIMATION202302, CARD_ANIMATION202303, CARD_ANIMATION202304,
     CARD_ANIMATION202401, CARD_ANIMATION202402, CARD_ANIMATION202403, CARD_ANIMATION202404,
     CARD_ANIMATION202501, CARD_ANIMATION202502, CARD_ANIMATION202503, CARD_ANIMATION202504,
     CARD_2019, CARD_2020, CARD_2021, CARD_2022, CARD_2023, CARD_2024, CARD_2025, CARD_VIEWER,
     MIRACLE_SLOT, SLOT_BOXGACHA, QVX2019, PRESSURE_HOME_RUN_BATTING, STRUCK_OUT, MANAGEMENT, MAX)

/// The art that the game downloads, in bundles. The loading scene brings all that the boot document
/// lists before any other scene opens; they stay open for the whole visit.
///
///     if (const auto& bundles = AssetBundleManager::order()) {
///         texture = bundles->Load<Texture>(AssetBundleId::COMMUNITY2016, "Background");
///     }
///
/// To copy a template, load it as a Node.
class AssetBundleManager : public Component {
public:
    using AssetBundleId = game::AssetBundleId;

    struct AssetBundleInfo {
        AssetBundleId id;
        std::string_view name;  // on the image server
    };
    static const std::array<AssetBundleInfo, static_cast<size_t>(AssetBundleId::MAX)>
        ASSET_BUNDLE_TBL;
    static constexpr std::string_view BundleDir = "assetBundle/android";

    /// What the boot parameter "bundles" asks for.
    struct BundleInfo {
        std::string name;
        int version = 0;

        std::string url() const;
        bool isCached() const { return BundleCache::Has(url(), version); }
    };

    /// None until the application manager is there.
    static const Ref<AssetBundleManager>& order();
    static int AssetBundleVersion();
    static void SetAssetBundleVersion(int version);
    static std::string BundlePath();

    // Loading bundles: for the loading scene

    void createDownloadList(const JSONElement& bundles);
    void createDownloadList(const std::string& json);  // an object with "bundles"
    void init() { m_downloadList.clear(); }
    /// Takes off the list what was loaded since it was made.
    void KeepMissing() { KeepMissing(std::move(m_downloadList)); }
    /// Something on the list has to be downloaded.
    bool isShouldShowScreen() const;
    /// Everything on the list is loaded.
    bool isDownloadListEmpty() const { return m_downloadList.empty(); }
    /// Some load has come to a good end since the program started.
    bool isLoadAssetBundle() const { return m_FinishLoadingAssetbundle; }
    bool Processing() const { return m_processing; }

    using OnSize = std::function<void(int64_t megabytes)>;  // at least 1
    using OnError = std::function<void()>;
    void GetAssetBundlesDownloadSize(OnSize onComplete, OnError onError);
    Routine GetAssetBundlesDownloadSizeCoroutine(OnSize onComplete, OnError onError);

    using OnProgress = std::function<void(const std::string& count)>;  // "2/5": the second of five
    using OnPieceProgress = std::function<void(float)>;                // of one bundle, 0 to 1
    using OnComplete = std::function<void(bool success)>;
    /// Loads the list, in place of older versions. Ends a load that is still running, without its
    /// callbacks.
    void load(OnProgress onProgress, OnPieceProgress onPieceProgress, OnComplete onComplete);
    /// Ends a load or a question for the size, without their callbacks.
    void Stop();
    void clear(const std::vector<BundleInfo>& list);
    void ClearAssetBundleCache() { BundleCache::Clear(); }

    // Loaded bundles

    bool isManaged(const BundleInfo& bundle) const {  // in that version
        return m_assetBundleDict.Has(bundle.name, bundle.version);
    }
    bool ContainsBundle(std::string_view name) const { return m_assetBundleDict.Has(name); }
    Routine WaitForBundle(std::string name);

    /// None when the bundle has no such asset or, with an error line, isn't loaded.
    template <class T>
    Ref<T> Load(std::string_view bundle, std::string_view asset) const {
        return m_assetBundleDict.Load<T>(bundle, asset);
    }
    template <class T>
    Ref<T> Load(AssetBundleId id, std::string_view asset) const {
        return Load<T>(NameOf(id), asset);
    }
    /// The asset that is named like its bundle.
    template <class T>
    Ref<T> Load(AssetBundleId id) const {
        return Load<T>(NameOf(id), NameOf(id));
    }

    /// Calls back as soon as the bundle is loaded: within the call if it already is, never if the
    /// boot document doesn't list it. Gives none when it has no such asset.
    template <class T>
    void Load(std::string_view bundle, std::string_view asset,
              std::function<void(const Ref<T>&)> callback) {
        StartRoutine(
            WhenLoaded(std::string(bundle),
                       [this, bundle = std::string(bundle), asset = std::string(asset),
                        callback = std::move(callback)] { callback(Load<T>(bundle, asset)); }));
    }
    template <class T>
    void Load(AssetBundleId id, std::string_view asset,
              std::function<void(const Ref<T>&)> callback) {
        Load<T>(NameOf(id), asset, std::move(callback));
    }

    // Copies and looks

    /// A copy of the template: at the world's origin, or where the template stands. None when the
    /// bundle lacks it.
    Ref<Node> LoadGameobject(AssetBundleId id, std::string_view key, bool initTransform);
    /// A copy of the template that is named like its bundle, and named like it.
    Ref<Node> LoadAndInstantiate(AssetBundleId id, Node* parent);
    /// Shows the texture on the widget, which then covers the screen.
    void LoadTexture(const Ref<toolkit::PictureView>& widget, AssetBundleId id,
                     std::string_view asset, std::function<void()> callback);
    /// Gives all models below the node fresh materials that keep only shader and main texture.
    static void UpdateUnlitMaterial(const Ref<Node>& obj);

    static std::string_view NameOf(AssetBundleId id) {
        return ASSET_BUNDLE_TBL.at(static_cast<size_t>(id)).name;
    }

private:
    Routine WhenLoaded(std::string bundle, std::function<void()> callback);
    Routine LoadAssetBundles(std::vector<BundleInfo> list, OnProgress onProgress,
                             OnPieceProgress onPieceProgress, OnComplete onComplete);
    void KeepMissing(std::vector<BundleInfo> listed);

    int m_assetBundleVersion = 0;
    bool m_processing = false;
    bool m_FinishLoadingAssetbundle = false;
    LoadedBundles m_assetBundleDict;
    std::vector<BundleInfo> m_downloadList;
};

}  // namespace game
