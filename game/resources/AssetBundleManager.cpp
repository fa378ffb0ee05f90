/*
 * Decides which of the listed bundles still have to be loaded, asks how large the download is,
 * loads them and hands out their assets. createDownloadList fills m_downloadList, which the size
 * question and load then read; load doesn't shorten it, so KeepMissing has to run again before the
 * list can become empty. Finished bundles go into m_assetBundleDict, and the Load functions and
 * copies below draw from there. Size question and loading are named routines, so a new one
 * replaces the old one and Stop can end both.
 */
#include "game/resources/AssetBundleManager.h"

#include <algorithm>
#include <charconv>
#include <deque>

#include "engine/core/Text.h"
#include "engine/graphics/MeshRenderer.h"
#include "game/app/Debug.h"
#include "game/app/Native.h"
#include "game/app/OverlayCalls.h"
#include "game/app/ResourceCalls.h"
#include "game/data/JSONElement.h"
#include "game/data/JSONInStream.h"
#include "toolkit/PictureView.h"

namespace game {

COMPONENT(AssetBundleManager)

FILL_CALLS(
    ResourceCalls::ClearAssetBundleCache = BundleCache::Clear,
    ResourceCalls::SetAssetBundleVersion = AssetBundleManager::SetAssetBundleVersion,
    ResourceCalls::LoadTeamLogo = [](const std::string& name) {
        // Without a manager there is no logo, and the caller gets none.
        const auto& bundles = AssetBundleManager::order();
        return bundles ? bundles->Load<Texture>(AssetBundleId::MATCHUP_LOGO_BACKGROUND, name)
                       : nullptr;
    })

// In the order of AssetBundleId.
const std::array<AssetBundleManager::AssetBundleInfo, static_cast<size_t>(AssetBundleId::MAX)>
    AssetBundleManager::ASSET_BUNDLE_TBL{{
        {AssetBundleId::STADIUM_TYPE_A, "STADIUM_TYPE_A"},
        {AssetBundleId::STADIUM_TYPE_B, "STADIUM_TYPE_B"},
        {AssetBundleId::STADIUM_TYPE_C, "STADIUM_TYPE_C"},
        {AssetBundleId::STADIUM_TYPE_D, "STADIUM_TYPE_D"},
        {AssetBundleId::STADIUM_TYPE_E, "STADIUM_TYPE_E"},
        {AssetBundleId::STADIUM_TYPE_F, "STADIUM_TYPE_F"},
        {AssetBundleId::SOUND_SE, "SOUND_SE"},
        {AssetBundleId::SOUND_BGM, "SOUND_BGM"},
        {AssetBundleId::MATCHUP_LOGO_BACKGROUND, "MATCHUP_LOGO_BACKGROUND"},
        {AssetBundleId::BRIXASERIES_2015_ATLAS, "brixaseries"},
        {AssetBundleId::SOC, "specialordercup"},
        {AssetBundleId::SUGOROKU, "sugoroku2016"},
        {AssetBundleId::COMMON2016, "common2016"},
        {AssetBundleId::MATCHUP2016, "matchup"},
        {AssetBundleId::BATTING2016, "batting"},
        {AssetBundleId::COMMUNITY2016, "community"},
        {AssetBundleId::PENNANT2016, "pennant"},
        {AssetBundleId::STORY, "story"},
        {AssetBundleId::RAID2016, "raid"},
        {AssetBundleId::QVX2016, "qvx"},
        {AssetBundleId::EVENT_WORLD2016, "eventworld"},
        {AssetBundleId::HRDB2016, "hmdb"},
        {AssetBundleId::BATTING_CENTER2016, "battingcenter"},
        {AssetBundleId::DUGOUT2016, "dugout2016"},
        {AssetBundleId::MIRACLE_BATTING, "goldenteam"},
        {AssetBundleId::PITCHING, "pitching"},
        {AssetBundleId::MEDAL_EXCHANGE, "medalexchange"},
        {AssetBundleId::LEAGUE, "league"},
        {AssetBundleId::PUBLIC_VIEWING, "publicviewing"},
        {AssetBundleId::PRIZE, "prize"},
        {AssetBundleId::BATTLE, "battle"},
        {AssetBundleId::YAKYUBAN, "yakyuban"},
        {AssetBundleId::CARD_ATLAS, "cardatlas"},
        {AssetBundleId::PLAYERS_DICTIONARY, "playersdictionary"},
        {AssetBundleId::GACHA, "gacha"},
        {AssetBundleId::SLING_PITCHING, "slingpitching"},
        {AssetBundleId::SUGOROKU_GAME, "sugorokugame"},
        {AssetBundleId::QUIZ_BATTING, "quizbatting"},
        {AssetBundleId::CARD_EFFECT, "cardeffect"},
        {AssetBundleId::CARD_ANIMATION, "cardanimation"},
        {AssetBundleId::CARD_ANIMATION201902, "cardanimation201902"},
        {AssetBundleId::CARD_ANIMATION201903, "cardanimation201903"},
        {AssetBundleId::CARD_ANIMATION201904, "cardanimation201904"},
        {AssetBundleId::CARD_ANIMATION202001, "cardanimation202001"},
        {AssetBundleId::CARD_ANIMATION202002, "cardanimation202002"},
        {AssetBundleId::CARD_ANIMATION202003, "cardanimation202003"},
        {AssetBundleId::CARD_ANIMATION202004, "cardanimation202004"},
        {AssetBundleId::CARD_ANIMATION202101, "cardanimation202101"},
        {AssetBundleId::CARD_ANIMATION202102, "cardanimation202102"},
        {AssetBundleId::CARD_ANIMATION202103, "cardanimation202103"},
        {AssetBundleId::CARD_ANIMATION202104, "cardanimation202104"},
        {AssetBundleId::CARD_ANIMATION202201, "cardanimation202201"},
        {AssetBundleId::CARD_ANIMATION202202, "cardanimation202202"},
        {AssetBundleId::CARD_ANIMATION202203, "cardanimation202203"},
        {AssetBundleId::CARD_ANIMATION202204, "cardanimation202204"},
        {AssetBundleId::CARD_ANIMATION202301, "cardanimation202301"},
        {AssetBundleId::CARD_ANIMATION202302, "cardanimation202302"},
        {AssetBundleId::CARD_ANIMATION202303, "cardanimation202303"},
        {AssetBundleId::CARD_ANIMATION202304, "cardanimation202304"},
        {AssetBundleId::CARD_ANIMATION202401, "cardanimation202401"},
        {AssetBundleId::CARD_ANIMATION202402, "cardanimation202402"},
        {AssetBundleId::CARD_ANIMATION202403, "cardanimation202403"},
        {AssetBundleId::CARD_ANIMATION202404, "cardanimation202404"},
        {AssetBundleId::CARD_ANIMATION202501, "cardanimation202501"},
        {AssetBundleId::CARD_ANIMATION202502, "cardanimation202502"},
        {AssetBundleId::CARD_ANIMATION202503, "cardanimation202503"},
        {AssetBundleId::CARD_ANIMATION202504, "cardanimation202504"},
        {AssetBundleId::CARD_2019, "card2019"},
        {AssetBundleId::CARD_2020, "card2020"},
        {AssetBundleId::CARD_2021, "card2021"},
        {AssetBundleId::CARD_2022, "card2022"},
        {AssetBundleId::CARD_2023, "card2023"},
        {AssetBundleId::CARD_2024, "card2024"},
        {AssetBundleId::CARD_2025, "card2025"},
        {AssetBundleId::CARD_VIEWER, "cardviewer"},
        {AssetBundleId::MIRACLE_SLOT, "miracleslot"},
        {AssetBundleId::SLOT_BOXGACHA, "boxgacha"},
        {AssetBundleId::QVX2019, "qvx2019"},
        {AssetBundleId::PRESSURE_HOME_RUN_BATTING, "leaguepressurehomerunbatting"},
        {AssetBundleId::STRUCK_OUT, "struckout"},
        {AssetBundleId::MANAGEMENT, "management"},
    }};

namespace {

constexpr int64_t Megabyte = 1 << 20;

/// 0 for anything but a decimal number of bytes.
int64_t LengthIn(std::string_view header) {
    // Starts at 0 and keeps that value when the text doesn't begin with a number.
    int32_t length = 0;
    const auto read = std::from_chars(header.data(), header.data() + header.size(), length);
    // The number must fill the whole text: "1024" counts, "1024 bytes" doesn't, because reading
    // stops at the space.
    const bool whole = read.ec == std::errc() && read.ptr == header.data() + header.size();
    return whole ? std::max(length, 0) : 0;
}

std::string CountText(size_t number, size_t count) {
    return fmt::format("{}/{}", number, count);
}

}  // namespace

std::string AssetBundleManager::BundleInfo::url() const {
    // The version stands in both path and query, so a new version has a new address: "story" in
    // version 3 ends in /story/3/story.game3d?v=3.
    return fmt::format("{0}/{1}/{2}/{1}.game3d?v={2}", BundlePath(), name, version);
}

const Ref<AssetBundleManager>& AssetBundleManager::order() {
    static Ref<AssetBundleManager> m_instance;
    // Looks again at each call until the manager is found, then keeps it, so an early call doesn't
    // fix the answer to none.
    if (!m_instance) {
        const Ref<Node> node = World::Find("ApplicationManager/AssetBundleManager");
        if (node) m_instance = node->Get<AssetBundleManager>();
    }
    return m_instance;
}

int AssetBundleManager::AssetBundleVersion() {
    return order() ? order()->m_assetBundleVersion : 0;
}

void AssetBundleManager::SetAssetBundleVersion(int version) {
    // Without a manager the version is dropped, and AssetBundleVersion goes on answering 0.
    if (order()) order()->m_assetBundleVersion = version;
}

std::string AssetBundleManager::BundlePath() {
    return Native::getImageBaseUrl() + std::string(BundleDir);  // the base ends with a slash
}

// Loading bundles

void AssetBundleManager::createDownloadList(const JSONElement& bundles) {
    // Collected apart from m_downloadList, which KeepMissing then replaces as a whole; an earlier
    // list isn't added to.
    std::vector<BundleInfo> listed;
    for (const JSONElement bundle : bundles) {
        listed.push_back({bundle.getValueString("name"), bundle.getValueInt("version")});
    }
    KeepMissing(std::move(listed));
}

void AssetBundleManager::createDownloadList(const std::string& json) {
    Debug::Log("json ==================== {}", json);
    std::vector<BundleInfo> listed;
    JSONInStream stream(json);
    // Text that can't be read or has no "bundles" gives an empty list, which looks the same as
    // everything being loaded.
    if (stream && stream.Has("bundles")) {
        stream.List("bundles", [&](int, JSONInStream& item) {
            BundleInfo& bundle = listed.emplace_back();
            item.Content("name", bundle.name).Content("version", bundle.version);
        });
    }
    KeepMissing(std::move(listed));
}

void AssetBundleManager::KeepMissing(std::vector<BundleInfo> listed) {
    // A bundle leaves the list only if it is open in the listed version and also in the cache.
    // With version 4 open and version 5 listed it stays, and so does a cached bundle that hasn't
    // been opened yet.
    std::erase_if(listed, [this](const BundleInfo& bundle) {
        return isManaged(bundle) && bundle.isCached();
    });
    m_downloadList = std::move(listed);
}

bool AssetBundleManager::isShouldShowScreen() const {
    // False for an empty list, but also when all the listed bundles are cached and just need
    // opening. So false here doesn't mean that load can be skipped.
    return !std::ranges::all_of(m_downloadList, &BundleInfo::isCached);
}

void AssetBundleManager::GetAssetBundlesDownloadSize(OnSize onComplete, OnError onError) {
    StopRoutines("GetAssetBundlesDownloadSize");  // who asks again doesn't wait for the old answer
    StartRoutine(GetAssetBundlesDownloadSizeCoroutine(std::move(onComplete), std::move(onError)),
                 "GetAssetBundlesDownloadSize");
}

Routine AssetBundleManager::GetAssetBundlesDownloadSizeCoroutine(OnSize onComplete,
                                                                 OnError onError) {
    int64_t size = 0;
    // A copy, because the list can be replaced or cleared while the routine waits for an answer.
    const std::vector<BundleInfo> list = m_downloadList;
    for (const BundleInfo& bundle : list) {
        if (bundle.isCached()) continue;
        // A HEAD request brings the headers without the bundle itself, so asking for the size
        // costs next to no traffic.
        const WebRequest request(bundle.url(), {.method = WebRequest::Method::Head});
        co_await request.Finished();
        // One failed request ends the question with onError; the sum so far isn't reported.
        if (request.Failed()) {
            Debug::LogError("Error GetAssetBundleDownloadSize:{}", bundle.name);
            onError();
            co_return;
        }
        // A missing or unreadable length adds 0, so the total can come out too low but the
        // question still gets its answer.
        size += LengthIn(request.Header("Content-Length"));
    }
    // Whole megabytes, rounded down but at least 1: 7,900,000 bytes give 7, and 300,000 bytes give
    // 1. A fully cached list also gives 1.
    onComplete(std::max<int64_t>(1, size / Megabyte));
}

void AssetBundleManager::load(OnProgress onProgress, OnPieceProgress onPieceProgress,
                              OnComplete onComplete) {
    StopRoutines("LoadAssetBundles");  // two would unload each other's bundles
    // Set before the routine starts: with an empty list it has nothing to wait for and can reach
    // its end, where the flag is cleared, at once.
    m_processing = true;
    // Closes bundles of these names in whatever version they are open. From here until the routine
    // puts the new ones in, ContainsBundle is false for them.
    clear(m_downloadList);
    // The routine gets its own copy of the list, so a later createDownloadList doesn't disturb a
    // running load.
    StartRoutine(LoadAssetBundles(m_downloadList, std::move(onProgress), std::move(onPieceProgress),
                                  std::move(onComplete)),
                 "LoadAssetBundles");
}

void AssetBundleManager::Stop() {
    StopRoutines("GetAssetBundlesDownloadSize");
    StopRoutines("LoadAssetBundles");
    // A stopped routine doesn't reach the line that clears this flag, so it is done here.
    m_processing = false;
}

void AssetBundleManager::clear(const std::vector<BundleInfo>& list) {
    for (const BundleInfo& listed : list) m_assetBundleDict.Unload(listed.name);
}

Routine AssetBundleManager::LoadAssetBundles(std::vector<BundleInfo> list, OnProgress onProgress,
                                             OnPieceProgress onPieceProgress,
                                             OnComplete onComplete) {
    constexpr size_t ChecksAtOnce = 4;  // of cached ones; the others come one after the other
    // Downloads in list order: the front one belongs to list[i], the next to list[i + 1], and so
    // on. Entries are added at the back and removed at the front to keep it that way.
    std::deque<BundleDownload> begun;
    onProgress(CountText(1, list.size()));
    for (size_t i = 0; i < list.size(); ++i) {
        const BundleInfo& info = list[i];
        // Starts bundles ahead of their turn, up to four. With A and B cached and C not, A and B
        // begin together, and C waits until it is first in line.
        while (begun.size() < ChecksAtOnce && i + begun.size() < list.size()) {
            const BundleInfo& next = list[i + begun.size()];
            // An uncached bundle may start only when nothing else is under way. The check for
            // empty also makes sure that at least one download is there for the code below.
            if (!begun.empty() && !next.isCached()) break;
            begun.emplace_back(next.url(), next.version);
        }
        // The reference stays valid across the waits, since the queue isn't touched again before
        // pop_front.
        BundleDownload& download = begun.front();
        while (!download.Done()) {
            onPieceProgress(download.Progress());
            co_await NextFrame();
        }
        std::unique_ptr<Bundle> bundle = download.Take();
        // The first failure ends the load. Bundles put in before it stay open, and the downloads
        // begun ahead are dropped with the queue.
        if (!bundle) {
            Debug::LogWarning("failed to load bundle: {}", info.url());
            Debug::LogWarning(download.Error());
            Debug::Log("load asset failed! : {}", info.name);
            onComplete(false);
            co_return;
        }
        // Names the bundle that comes next: of five, finishing the first shows "2/5".
        onProgress(CountText(i + 2, list.size()));
        Debug::Log("load asset complete! - 1: {}", info.name);
        m_assetBundleDict.Put(info.name, info.version, std::move(bundle));
        // Only now, as the reference above points into this entry. The next round then finds
        // list[i + 1] in front.
        begun.pop_front();
    }
    // Both flags are set before the callback, which therefore sees a finished load and can start
    // another.
    m_processing = false;
    m_FinishLoadingAssetbundle = true;
    onComplete(true);
}

// Loaded bundles

Routine AssetBundleManager::WaitForBundle(std::string name) {
    // The name is taken by value because the routine still reads it many frames after the caller's
    // string may be gone.
    if (ContainsBundle(name)) co_return;
    Debug::Log("waiting for the bundle {}", name);
    // Has no time limit: if the bundle is never loaded, this keeps waiting.
    co_await Until([&] { return ContainsBundle(name); });
}

Routine AssetBundleManager::WhenLoaded(std::string bundle, std::function<void()> callback) {
    // The Load functions start this routine without a name, so Stop and a new load don't end it. A
    // callback can thus outlast a broken-off load and run after a later one brings the bundle.
    co_await WaitForBundle(std::move(bundle));
    callback();
}

// Copies and looks

Ref<Node> AssetBundleManager::LoadGameobject(AssetBundleId id, std::string_view key,
                                             bool initTransform) {
    const auto original = Load<Node>(id, key);
    if (!original) {
        // Logged here because a missing asset in a loaded bundle otherwise comes back as none
        // without a word.
        Log::Error("the bundle {} has no template {}", NameOf(id), key);
        return nullptr;
    }
    // The zero vector and the identity rotation replace the template's own place and turn.
    if (initTransform) return &World::Copy(*original, Vec3(0), Quat(1, 0, 0, 0));
    return &World::Copy(*original);
}

Ref<Node> AssetBundleManager::LoadAndInstantiate(AssetBundleId id, Node* parent) {
    const auto original = Load<Node>(id);
    if (!original) return nullptr;
    Node& copy = World::Copy(*original, parent);
    // Takes the copy's suffix off again: "story(Clone)" becomes "story".
    copy.SetName(Replace(copy.Name(), "(Clone)", ""));
    return &copy;
}

void AssetBundleManager::LoadTexture(const Ref<PictureView>& widget, AssetBundleId id,
                                     std::string_view asset, std::function<void()> callback) {
    // Widget and callback are captured by value, as this may run long after the call if the bundle
    // isn't loaded yet.
    Load<Texture>(id, asset, [widget, callback = std::move(callback)](const Ref<Texture>& texture) {
        if (widget) {
            widget->SetTexture(texture);
            OverlayCalls::FitTexture(widget);
        }
        // Called even without a widget or when the texture is none, so a caller that waits for it
        // can go on.
        if (callback) callback();
    });
}

void AssetBundleManager::UpdateUnlitMaterial(const Ref<Node>& obj) {
    if (!obj) return;
    // Includes hidden nodes, so parts that are switched on later have the fresh materials too.
    for (const auto& renderer : obj->GetAllBelow<MeshRenderer>(Include::Inactive)) {
        std::vector<Ref<Material>> materials = renderer->SharedMaterials();
        for (Ref<Material>& material : materials) {
            // An empty slot stays empty but keeps its place, so the materials after it don't move
            // to another part of the mesh.
            if (!material) continue;
            // Starts from the shader alone. Main texture, offset, scale and colour are carried
            // over below, and other properties of the old material are left behind.
            auto fresh = std::make_unique<Material>(material->GetShader(), material->Name());
            fresh->mainTexture = material->mainTexture;
            fresh->mainTextureOffset = material->mainTextureOffset;
            fresh->mainTextureScale = material->mainTextureScale;
            fresh->colour = material->colour;
            // Changes just the local list; the shared material stays as it was for others that use
            // it. Two renderers with one material end up with one each.
            material = Resources::Keep(std::move(fresh));
        }
        // The new list takes effect here, in one step for all slots of the renderer.
        renderer->SetMaterials(std::move(materials));
    }
}

}  // namespace game
