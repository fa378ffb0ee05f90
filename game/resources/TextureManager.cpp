/*
 * Brings pictures by address from the disk cache or the network onto widgets and materials, or to
 * a callback. Each load becomes a Wish, which Fetch either answers from the cache or adds to the
 * Download for its address. OnLate starts the downloads, Finish passes their bytes to Decode, and
 * the wish's onEnd receives the texture, or null after a failure, which TryAgain may follow up.
 * Request numbers in m_newest decide whether a picture that arrives may still show on its target.
 */
#include "game/resources/TextureManager.h"

#include <SDL_thread.h>

#include <algorithm>
#include <future>

#include "engine/files/WebRequest.h"
#include "engine/graphics/PictureDecoder.h"
#include "engine/graphics/Renderer.h"
#include "engine/graphics/TextureMemory.h"
#include "game/app/Debug.h"
#include "game/app/Native.h"
#include "game/app/Property.h"
#include "game/app/UtilSystem.h"
#include "game/net/HttpManager.h"
#include "game/net/NetworkManager.h"
#include "game/resources/ImageCache.h"
#include "toolkit/Panel.h"
#include "toolkit/PictureView.h"

namespace game {

COMPONENT(TextureManager)

namespace {

/// SDL keeps a thread's last error until it is told that the thread ends.
struct SdlThread {
    ~SdlThread() { SDL_TLSCleanup(); }
};

/// If the cache holds it, it was damaged there: the next load fetches it again.
void ReportBroken(const std::string& url, const std::string& reason) {
    Debug::LogError("{}: {}", url, reason);
    ImageCache::DeleteImageCacheAtPath(ImageCache::URLToFileName(url));
}

/// None when `make` throws, as it does when the bytes are no picture, and when there is no room.
Ref<Texture> Make(const std::string& url, const std::function<std::unique_ptr<Texture>()>& make) {
    constexpr int64_t MostBytes = 384 << 20;  // more than twice what any screen needs
    // Checked before decoding, and without ReportBroken: the picture itself is in order, so its
    // cached file stays.
    if (TextureMemory::bytes > MostBytes) {
        Debug::LogError("{}: all pictures together are too large", url);
        return nullptr;
    }
    try {
        auto texture = make();
        texture->SetName(url);
        // The callback keeps its own copy of the address, as it may run after this function has
        // returned.
        PictureDecoder::WhenBroken(texture->Id(),
                                   [url](const std::string& reason) { ReportBroken(url, reason); });
        return Resources::Keep(std::move(texture));
    } catch (const std::exception& error) {
        ReportBroken(url, error.what());
        return nullptr;
    }
}

/// Long lists show large photographs in small places. Other places than a widget's need them whole.
int HalvingsFor(const Ref<PictureView>& widget, std::string_view file) {
    if (!widget) return 0;
    try {
        return Texture::HalvingsFor(Picture::SizeOf(file), widget->PixelsOfAll());
    } catch (const std::exception&) {
        return 0;  // whoever decodes it says what is wrong
    }
}

/// Paths are those of the image server. Empty stays empty.
std::string AddressOf(const std::string& path) {
    // An empty path counts as whole, or it would turn into the bare base address and be fetched.
    const bool isWhole = path.empty() || path.find("://") != path.npos;
    return isWhole ? path : Native::getImageBaseUrl() + path;
}

/// The nearest come first.
enum class Place { InSight, OnThePage, Hidden, Nowhere };

/// Where it will be seen, once it has its picture. Without a widget it counts as in sight.
Place PlaceOf(const Ref<PictureView>& widget) {
    if (!widget) return Place::InSight;
    if (!widget->Owner().ActiveInTree()) return Place::Hidden;
    const auto panel = widget->OuterPanel();
    // Only the centre counts: a widget that is partly visible with its centre outside the panel is
    // OnThePage.
    return !panel || panel->Shows(widget->WorldCentre()) ? Place::InSight : Place::OnThePage;
}

}  // namespace

void TextureManager::Initialize() {
    Owner().SetStatic(true);
    if (!ImageCache::IsFileExistClearedAllImageCache()) ImageCache::ClearAllImageCache();
}

bool TextureManager::IsCached(const std::string& path) const {
    const std::string url = AddressOf(path);
    return Property::release ? ImageCache::IsCached(url) : cachedTexture.contains(url);
}

// Replaces the target's former request. Whoever still holds the older number fails IsTurn from now
// on, which is how a late picture is kept off a reused widget.
int TextureManager::Ask(Target target, const std::string& url) {
    m_newest[target] = {++m_lastRequest, url};
    return m_lastRequest;
}

bool TextureManager::IsTurn(Target target, int request) const {
    const auto newest = m_newest.find(target);
    return newest != m_newest.end() && newest->second.number == request;
}

// A failed request doesn't count as awaited, so that the next load asks anew instead of relying on
// the retries.
bool TextureManager::IsAwaited(Target target, const std::string& url) const {
    const auto newest = m_newest.find(target);
    return newest != m_newest.end() && newest->second.url == url && !newest->second.hasFailed;
}

/// True for the newest request of a target, until it has brought its picture.
bool TextureManager::TakeTurn(Target target, int request, bool hasFailed) {
    constexpr int Remembered = 1000;  // requests, in which a failure is long over
    if (!IsTurn(target, request)) return false;
    if (!hasFailed) {
        // With the entry gone, nothing that was asked for earlier can find its turn again.
        m_newest.erase(target);
        return true;
    }
    // The entry stays after a failure, so that a picture brought by TryAgain still has its turn.
    m_newest[target].hasFailed = true;
    std::erase_if(m_newest, [this](const auto& known) {
        // When the last request is number 5000, failed ones below 4000 are forgotten. Their
        // isMissed then answers false, which ends their retries too.
        return known.second.hasFailed && known.second.number < m_lastRequest - Remembered;
    });
    return true;
}

void TextureManager::load(const Ref<PictureView>& uiTexture, const std::string& path,
                          Callback callback, Callback onShown) {
    const std::string url = AddressOf(path);
    const Target target(uiTexture ? uiTexture->Id() : 0, 0);
    const Ref<Texture> before = uiTexture ? uiTexture->GetTexture() : nullptr;
    // The cache must still hold the file: ReportBroken deletes it, so a picture found to be
    // damaged is loaded again even though the widget has it.
    const bool isShown = before && before->Name() == url && ImageCache::IsCached(url);
    if (!isShown) UtilSystem::ReleaseTexture(uiTexture, true);
    if (isShown || url.empty()) {
        // Drops an older request as well, whose picture would otherwise replace this one, or fill
        // a widget that is to stay empty.
        m_newest.erase(target);
        if (isShown && onShown) onShown();
        if (callback) callback();
        return;
    }
    // A repeated call without callbacks has nothing to add to the pending request. One with
    // callbacks needs a request of its own, or they would never run.
    if (!callback && !onShown && IsAwaited(target, url)) return;
    const int request = Ask(target, url);
    if (!ImageCache::IsCached(url)) Native::ConsoleLog("Get" + url + " from Web.");
    const auto isWanted = [=, this] { return uiTexture && IsTurn(target, request); };
    // `show` may run twice, after a failure and after a later success. The wrapped callback runs
    // the first time only, while onShown runs each time.
    if (callback) callback = Impatient(std::move(callback));
    const auto show = [=, this](const Ref<Texture>& texture) {
        // TakeTurn stands first so that the entry is settled even when the widget is gone.
        if (TakeTurn(target, request, !texture) && uiTexture) {
            uiTexture->SetTexture(texture ? texture : Black());
            if (onShown) onShown();
        } else {
            Resources::Destroy(texture.Get());  // another one was asked for while it was decoded
        }
        if (callback) callback();
    };
    // Black still in its place means that nothing else has been set since the failure.
    const auto isMissed = [=] { return isWanted() && uiTexture->GetTexture() == Black(); };
    // Goes past cachedTexture, whose textures are shared: this one is made for a single widget,
    // halved to its size, and destroyed if it comes too late.
    Fetch(url, {isWanted, uiTexture, show, isMissed});
}

void TextureManager::load(const Ref<Node>& obj, const std::string& path, Callback callback,
                          int index) {
    const Ref<Renderer> renderer = obj ? obj->Get<Renderer>() : nullptr;
    // Without a renderer the callback doesn't run either.
    if (!renderer) return;
    // The index is part of the target, so the materials of one renderer can be loaded side by side
    // without replacing each other's requests.
    const Target target(renderer->Id(), index);
    const std::string url = AddressOf(path);
    const int request = Ask(target, url);
    const auto isWanted = [=, this] { return renderer && IsTurn(target, request); };
    const auto show = [=, this, callback = std::move(callback)](const Ref<Texture>& texture) {
        if (TakeTurn(target, request, !texture) && renderer) {
            const auto& materials = renderer->OwnMaterials();
            const auto at = static_cast<size_t>(index);
            // The index is checked only now, when the picture arrives, since the materials may
            // have changed in the meantime.
            if (at < materials.size() && materials[at]) {
                materials[at]->mainTexture = texture ? texture : Black();
            }
        }
        if (callback) callback();
    };
    const auto isMissed = [=] {
        if (!isWanted()) return false;
        const auto& materials = renderer->OwnMaterials();
        const auto at = static_cast<size_t>(index);
        if (at >= materials.size() || !materials[at]) return false;
        const Ref<Texture>& shown = materials[at]->mainTexture;
        return !shown || shown == Black();  // some models rather show none than a black one
    };
    LoadTexture(url, {isWanted, nullptr, show, isMissed});
}

void TextureManager::load(const Ref<Node>& obj, const std::string& path, Callback callback,
                          std::string_view materialName) {
    const Ref<Renderer> renderer = obj ? obj->Get<Renderer>() : nullptr;
    if (!renderer) return;
    const auto& materials = renderer->SharedMaterials();
    for (size_t i = 0; i < materials.size(); ++i) {
        // Names are compared on the shared materials; the number found is then used for the
        // renderer's own ones.
        if (!materials[i] || !materials[i]->Name().starts_with(materialName)) continue;
        return load(obj, path, std::move(callback), static_cast<int>(i));
    }
}

void TextureManager::loadSimple(const std::string& path, TextureCallback callback, Callback onError,
                                std::function<bool()> isWanted) {
    // Copied before the default is filled in. Without a test from the caller it stays empty, and
    // TryAgain gives up at once instead of trying for a receiver that can't say whether it still
    // cares.
    const auto isMissed = isWanted;
    if (!isWanted) isWanted = [] { return true; };
    // Both may run for one call: onError after the first failure, and the callback when a retry
    // succeeds.
    const auto handOver = [=](const Ref<Texture>& texture) {
        if (texture)
            callback(texture);
        else if (onError)
            onError();
    };
    LoadTexture(AddressOf(path), {isWanted, nullptr, handOver, isMissed});
}

TextureManager::Callback TextureManager::Impatient(Callback callback) {
    const auto waiting = std::make_shared<Callback>(std::move(callback));
    const Callback once = [waiting] {
        // All copies of `once` share `waiting`. It is emptied before the call, so a second call
        // does nothing, even one made from within the callback.
        if (const Callback next = std::exchange(*waiting, nullptr)) next();
    };
    StartRoutine(GoOnWithout(once), "GoOnWithout");
    return once;
}

Routine TextureManager::GoOnWithout(Callback callback) {
    co_await RealSeconds(LongestWait);
    callback();
}

Ref<Texture> TextureManager::Black() {
    return Resources::Load<Texture>(m_ResouceBaseBlack);
}

void TextureManager::LoadTexture(const std::string& url, Wish wish) {
    if (!Property::release) {
        const auto known = cachedTexture.find(url);
        // An entry whose texture has been destroyed since tests false; the picture is then loaded
        // again and the entry overwritten.
        if (known != cachedTexture.end() && known->second) return wish.onEnd(known->second);
        wish.onEnd = [url, onEnd = std::move(wish.onEnd)](const Ref<Texture>& texture) {
            if (texture) cachedTexture[url] = texture;
            onEnd(texture);
        };
    }
    Fetch(url, std::move(wish));
}

void TextureManager::Fetch(const std::string& url, Wish wish) {
    if (auto cached = ImageCache::GetCachedDataFromURL(url)) {
        Debug::Log("Hit Image :{} file:{}", url, ImageCache::GetCachePathFromURL(url));
        if (!wish.isWanted()) return wish.onEnd(nullptr);
        const auto texture = Make(url, [&] {
            // Measured before the next line moves the bytes away.
            const int halvings = HalvingsFor(wish.widget, *cached);
            return std::make_unique<Texture>(std::move(*cached), halvings);
        });
        // Without a texture it goes on to the network, as if the cache had held nothing.
        if (texture) return wish.onEnd(texture);
    }
    // One download serves all wishes for an address, also when it is running already. New ones go
    // to the end, which keeps the list in the order of asking.
    auto download = std::ranges::find(m_downloads, url, &Download::url);
    if (download == m_downloads.end()) {
        download = m_downloads.insert(download, std::make_shared<Download>(Download{.url = url}));
    }
    (*download)->wishes.push_back(std::move(wish));
}

/// Here all that was asked for in this frame has found its place on the screen.
void TextureManager::OnLate() {
    if (m_downloads.empty()) return;
    constexpr int MostAtOnce = 4;
    constexpr float LongestSilence = 6;  // seconds; then it hangs, and another one may come
    int running = 0;
    for (const auto& download : m_downloads) {
        if (!download->isRunning) continue;
        download->silence += Time::RealDelta();
        // A silent download stays in the list and may still finish, but gives up its slot: with
        // four running and one silent for 6 seconds, one more can start.
        if (download->silence < LongestSilence) ++running;
    }
    // IsLineFree is asked first because it also counts the time held; behind the other test it
    // would miss the frames in which all slots are taken.
    if (!IsLineFree() || running >= MostAtOnce) return;
    DropUnwanted();
    while (running < MostAtOnce && StartNext()) ++running;
}

/// Answers come first, but one that hangs doesn't hold up pictures for long.
bool TextureManager::IsLineFree() {
    constexpr float LongestHold = 10;  // seconds
    m_held = NetworkManager::order().IsAwaiting() ? m_held + Time::RealDelta() : 0;
    // New downloads wait while an answer is due, for 10 seconds at most. After that they start
    // although it is still due, until the next answer resets the count.
    return m_held == 0 || m_held > LongestHold;
}

void TextureManager::DropUnwanted() {
    const auto isWanted = [](const std::shared_ptr<Download>& download) {
        // A running download is kept even if nobody wants it.
        return download->isRunning || std::ranges::any_of(download->wishes, [](const Wish& wish) {
                   return wish.isWanted();
               });
    };
    const auto rest = std::ranges::stable_partition(m_downloads, isWanted);
    // Taken out of the list before anybody is told, because the callbacks that Finish runs may ask
    // for pictures and so change m_downloads.
    const std::vector<std::shared_ptr<Download>> unwanted(rest.begin(), rest.end());
    m_downloads.erase(rest.begin(), rest.end());
    for (const auto& download : unwanted) Finish(download, nullptr);
}

bool TextureManager::StartNext() {
    std::shared_ptr<Download> next;
    Place nearest = Place::Nowhere;
    for (const auto& download : m_downloads) {
        if (download->isRunning) continue;
        for (const Wish& wish : download->wishes) {
            if (!wish.isWanted()) continue;
            const Place place = PlaceOf(wish.widget);
            // Only a nearer place replaces the choice, so among equals the one asked for first
            // wins. Of places OnThePage, InSight, InSight the second is taken. Starting from
            // Nowhere lets even a hidden one qualify.
            if (place >= nearest) continue;
            nearest = place;
            next = download;
        }
        if (nearest == Place::InSight) break;
    }
    if (next) Start(next);
    return next != nullptr;
}

void TextureManager::Start(const std::shared_ptr<Download>& download) {
    // The handlers below share ownership of the download, which in turn holds its request only
    // weakly; otherwise the two would keep each other alive.
    download->isRunning = true;
    // The cache may refuse the picture, or be full: what comes is what counts.
    download->request = HttpManager::Request(
        download->url, {},
        [download](float progress) {
            // Only real progress ends the silence, not a report that repeats the same value.
            if (progress > download->progress) download->silence = 0;
            download->progress = progress;
        },
        [=, this](std::string& bytes) { Finish(download, &bytes); },
        [=, this](const std::string&) { Finish(download, nullptr); });
}

// Takes the pointer by value: the list may hold the last other one, and the download must outlive
// its removal. Each wish is then answered for itself.
void TextureManager::Finish(std::shared_ptr<Download> download, const std::string* bytes) {
    std::erase(m_downloads, download);  // first: who hears of it may ask again
    for (const Wish& wish : download->wishes) {
        Guarded(this, download->url, [&] {
            // Asked once, before onEnd, whose callbacks may change the answer.
            const bool isWanted = wish.isWanted();
            if (bytes && isWanted) {
                // Each wish decodes its own copy of the bytes, since each gets a texture of its
                // own and widgets may need different sizes.
                StartRoutine(Decode(download->url, *bytes, wish), "Decode");
                return;
            }
            wish.onEnd(nullptr);
            if (isWanted && !download->IsRefused()) {
                StartRoutine(TryAgain(download->url, wish), "TryAgain");
            }
        });
    }
}

Routine TextureManager::TryAgain(std::string url, Wish wish) {
    constexpr float Longest = 160;  // seconds; then nobody waits for it any more
    // Taken out, and not passed on as the new wish's isMissed: a retry that fails must not start a
    // second series beside this one. In the new wish it serves as isWanted instead.
    const auto isMissed = std::exchange(wish.isMissed, nullptr);
    // Pauses of 10, 20, 40, 80 and 160 seconds, so five tries at most.
    for (float pause = 10; isMissed && pause <= Longest; pause *= 2) {
        co_await RealSeconds(pause);
        if (!isMissed()) co_return;
        const Answer<Ref<Texture>> found;
        Fetch(url, {isMissed, wish.widget, found});
        if (const Ref<Texture> texture = co_await found) {
            wish.onEnd(texture);
            co_return;
        }
    }
}

/// A large picture takes longer than a frame may.
Routine TextureManager::Decode(std::string url, std::string bytes, Wish wish) {
    constexpr int MostDecoders = 4;  // each may need a hundred megabytes
    while (m_decoders >= MostDecoders) co_await NextFrame();
    ++m_decoders;
    // The widget is looked at here, before the thread starts, which gets only the number.
    const int halvings = HalvingsFor(wish.widget, bytes);
    // The thread reads `bytes` in place, so they must stay untouched until it is done. If the
    // routine is destroyed early, the future's destructor waits for the thread before the bytes
    // go.
    std::future<Picture> decoded = std::async(std::launch::async, [&bytes, halvings] {
        const SdlThread thread;
        Picture picture = Picture::Decode(bytes);
        picture.Halve(halvings);
        return picture;
    });
    const auto isDone = [&decoded] {
        const std::chrono::milliseconds patience(WebRequest::Patience());
        // Holds up the frame for no longer than the patience, then tries again in the next one.
        return decoded.wait_for(patience) == std::future_status::ready;
    };
    while (!isDone()) co_await NextFrame();
    --m_decoders;
    // decoded.get() throws here whatever the decoder threw in its thread, so it has to be called
    // inside Make, which catches it and reports the picture as broken.
    const auto texture = Make(
        url, [&] { return std::make_unique<Texture>(std::move(bytes), decoded.get(), halvings); });
    wish.onEnd(texture);
    if (!texture) StartRoutine(TryAgain(url, wish), "TryAgain");
}

// The node must have a renderer; it isn't checked.
void TextureManager::RemoveMaterial(Node& obj) {
    Debug::Log("obj.name = {}", obj.Name());
    for (const auto& material : obj.Get<Renderer>()->OwnMaterials()) {
        if (!material) continue;
        Debug::Log("Material.name = {}", material->Name());
        Resources::Destroy(material.Get());
    }
}

void TextureManager::RemoveMaterial_InChildren(const Ref<Node>& obj) {
    if (!obj) return;
    // Inactive nodes are included, as they own materials too. This has to happen before the
    // subtree is destroyed, while the renderers can still be found.
    for (const auto& renderer : obj->GetAllBelow<Renderer>(Include::Inactive)) {
        RemoveMaterial(renderer->Owner());
    }
    World::Destroy(obj);
}

}  // namespace game
