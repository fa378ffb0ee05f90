/*
 * Fetches one URL, from the image cache or the network, and tries again until it succeeds, fails
 * for good or has no attempts left. Request drives each attempt: Connect opens it, Watch waits for
 * its end or for too long a silence, then either Finish delivers the bytes or Judge names the
 * error. They talk to each other through m_status and www, which belong to the current attempt.
 */
#include "game/net/HTTPRequest.h"

#include "engine/files/Settings.h"
#include "engine/graphics/Picture.h"
#include "game/app/Debug.h"
#include "game/app/Native.h"
#include "game/app/ResourceCalls.h"
#include "game/net/CookieManager.h"

namespace game {

namespace {

constexpr int64_t LargestPicture = 16 << 20;  // bytes

// The query is cut off before a picture's ending is looked for, so "a.png?v=3" is an IMAGE too.
HTTPRequest::RequestType KindOf(std::string_view url) {
    if (url.ends_with(".game3d")) return HTTPRequest::RequestType::ASSETBUNDLE;
    const std::string_view path = url.substr(0, url.find('?'));
    return path.ends_with(".jpg") || path.ends_with(".png") ? HTTPRequest::RequestType::IMAGE
                                                            : HTTPRequest::RequestType::GENERAL;
}

}  // namespace

HTTPRequest::HTTPRequest(std::string url, PostData postData, WWWProgressChanged wwwProgressChanged,
                         WWWResponce wwwResponce, WWWFailed wwwFailed)
    : m_url(std::move(url)),
      m_postData(std::move(postData)),
      m_wwwProgressChanged(std::move(wwwProgressChanged)),
      m_wwwResponce(std::move(wwwResponce)),
      m_wwwFailed(std::move(wwwFailed)),
      m_type(KindOf(m_url)) {}

Routine HTTPRequest::Request(int retryCount) {
    m_status = RequestStatus::INIT;
    // The count is of attempts left after the current one: 2 allows three in all, with 2, 1 and 0.
    for (;; --retryCount) {
        Connect(retryCount);
        co_await Watch();
        // Watch leaves the status at CONNECTING unless the time ran out.
        if (m_status == RequestStatus::CONNECTING && !www->Failed() && IsSound()) {
            Finish();
            co_return;
        }
        const std::string message = Judge();
        if (m_status != RequestStatus::ERROR_FATAL) co_await RealSeconds(m_RetryWait);
        // Judge reads the error and the status code from www, so it has to be dropped after that
        // and not before.
        www.reset();
        if (m_status == RequestStatus::ERROR_FATAL || retryCount <= 0) {
            Call(m_wwwFailed, message);
            co_return;
        }
    }
}

void HTTPRequest::Connect(int retryCount) {
    m_status = RequestStatus::CONNECTING;
    // Asked each time: a cache may be emptied at any moment.
    const std::string cached =
        m_type == RequestType::GENERAL ? std::string() : ResourceCalls::CachedImage(m_url);
    m_isCached = !cached.empty();
    const std::string url = m_isCached ? cached : VersionedUrl();
    WebRequest::Options options{.headers = {{"Cookie", CookieManager::GetCookie()}},
                                .mostSilence = 0};
    if (m_type == RequestType::IMAGE) options.mostBytes = LargestPicture;
    // An asset bundle is fetched without the form even if post data was given.
    if (m_postData && m_type != RequestType::ASSETBUNDLE) {
        options.method = WebRequest::Method::Post;
        options.form = *m_postData;
    }
    www = std::make_unique<WebRequest>(url, std::move(options));
    Debug::Log("[Request:r]URL:{} LEFT TRY:{}", url, retryCount);
    Call(m_wwwProgressChanged, 0.0f);
}

/// The server counts the versions of its pictures, so that none on the way keeps an old one.
std::string HTTPRequest::VersionedUrl() const {
    if (m_type != RequestType::IMAGE) return m_url;
    const std::string base = Native::getImageBaseUrl();
    const bool isOurs = !base.empty() && m_url.starts_with(base);
    // Pictures below our base are looked up by the rest of their URL, others by the whole. Version
    // 3 turns "a.png" into "a.png?v=3" and "a.png?s=1" into "a.png?s=1&v=3".
    const int version = Settings::GetInt(isOurs ? m_url.substr(base.size()) : m_url);
    if (version <= 0) return m_url;
    return fmt::format("{}{}v={}", m_url, m_url.find('?') == m_url.npos ? '?' : '&', version);
}

/// Until it is done or nothing has come for too long. A server needn't tell the length: bytes
/// count, not the progress.
Routine HTTPRequest::Watch() {
    int64_t received = 0;
    float progress = 0;
    float silence = 0;  // in seconds
    while (silence <= mTimeOut) {
        co_await EndOfFrame();
        if (www->Done()) co_return;
        // Any new byte starts the count again, so a slow transfer may take far longer than
        // mTimeOut as long as something keeps coming.
        silence = www->Received() == received ? silence + Time::RealDelta() : 0;
        received = www->Received();
        if (www->Progress() != progress) {
            progress = www->Progress();
            Call(m_wwwProgressChanged, progress);
        }
    }
    m_status = RequestStatus::TIMEOUT;
}

/// A line may break without a word, and a public network answers with a page of its own. What the
/// cache holds is for its owner to judge.
bool HTTPRequest::IsSound() const {
    return m_type != RequestType::IMAGE || m_isCached || Picture::IsWhole(www->Bytes());
}

void HTTPRequest::Finish() {
    m_status = RequestStatus::DONE;
    Call(m_wwwProgressChanged, 1.0f);
    std::string bytes = www->TakeBytes();
    // The cache gets the bytes before the callback does, which may change them or move them away.
    // What came from the cache isn't written back.
    if (m_type != RequestType::GENERAL && !m_isCached) ResourceCalls::CacheImage(m_url, bytes);
    Call(m_wwwResponce, bytes);
}

// Also sets the status by which Request decides whether to go on. A time-out keeps TIMEOUT and so
// is tried again.
std::string HTTPRequest::Judge() {
    Call(m_wwwProgressChanged, www->Progress());
    if (m_status == RequestStatus::TIMEOUT) return "timeout";
    const std::string message = www->Failed() ? www->Error() : "no whole picture came";
    Debug::LogError("{}:{}", message, m_url);
    const int status = www->Status();
    // These end the loop in Request at once, whatever attempts are left; other errors are tried
    // again after m_RetryWait.
    const bool isFatal = status == 403 || status == 404 || status == 500 || www->TooLong();
    m_status = isFatal ? RequestStatus::ERROR_FATAL : RequestStatus::ERROR_UNKNOWN;
    return message;
}

template <class Callback, class... Args>
void HTTPRequest::Call(const Callback& callback, Args&&... args) {
    if (callback) Guarded(nullptr, m_url, [&] { callback(std::forward<Args>(args)...); });
}

}  // namespace game
