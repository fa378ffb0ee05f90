/*
 * Starts fetches, keeps them listed while they run and builds the URLs they go to. The static
 * functions work on one resident HttpManager, which holds the host names, the time limit and the
 * list. Request makes an HTTPRequest and a routine that runs it; RequestAssetBundles puts several
 * of these together and reports on them as one. InitializeURL takes over the host names, so it
 * belongs before the first URL is built from them.
 */
#include "game/net/HttpManager.h"

#include <numeric>

#include "engine/core/Text.h"
#include "game/app/ApplicationManager.h"
#include "game/app/Debug.h"
#include "game/app/Native.h"
#include "game/app/NetCalls.h"

namespace game {

COMPONENT(HttpManager)

namespace {

const Ref<HttpManager>& Manager() {
    return ApplicationManager::Resident<HttpManager>("HttpManager");
}

FILL_CALLS(NetCalls::InitializeURL = [] {
    if (const auto& manager = Manager()) manager->InitializeURL();
})

/// "http://host/path" for a host with or without a scheme, however many slashes meet.
std::string Join(std::string_view scheme, std::string host, std::string_view path) {
    if (host.find("://") == host.npos) host.insert(0, scheme);
    // When both sides bring a slash, the path gives up its own: "host/" and "/path" make
    // "host/path".
    if (host.ends_with('/') && path.starts_with('/')) path.remove_prefix(1);
    return host.append(path);
}

}  // namespace

void HttpManager::OnBegin() {
    Native::getAsset();
}

void HttpManager::InitializeURL() {
    HostName = Native::getBaseUrl();
    AssetHostName = Native::getImageBaseUrl();
}

// Counts for requests made afterwards; those already made keep the limit they were given.
void HttpManager::SetTimeOut(float seconds) {
    if (const auto& manager = Manager()) manager->TimeOut = seconds;
}

std::shared_ptr<const HTTPRequest> HttpManager::Request(std::string url, PostData postData,
                                                        WWWProgressChanged wwwProgressChanged,
                                                        WWWResponce wwwResponce,
                                                        WWWFailed wwwFailed) {
    const auto& manager = Manager();
    const auto request = std::make_shared<HTTPRequest>(
        std::move(url), std::move(postData), std::move(wwwProgressChanged), std::move(wwwResponce),
        std::move(wwwFailed));
    request->SetTimeOut(manager->TimeOut);
    manager->RequestList.push_back(request);
    manager->StartRoutine(manager->Run(request), "HTTPRequest");
    return request;
}

// The routine has its own share of the request, so it lives until the fetch is over even if the
// caller drops what Request answered.
Routine HttpManager::Run(std::shared_ptr<HTTPRequest> request) {
    co_await request->Request(RetryCount);
    std::erase(RequestList, request);
}

void HttpManager::RequestAssetBundles(const std::vector<std::string>& URLList,
                                      WWWRequestIndexChanged wwwRequestIndexChanged,
                                      WWWMultiRequestProgress wwwMultiRequestProgress,
                                      WWWAllRequestCompleted wwwAllRequestCompleted) {
    // What the callbacks of all the fetches share. They hold it together, as it has to outlive
    // this function.
    struct Set {
        std::map<std::string, float> progress;
        std::map<std::string, std::string> files;
        bool failed = false;
    };
    const auto set = std::make_shared<Set>();
    // A URL that is listed twice becomes one entry and is fetched once. Completion is therefore
    // measured against this map, not against the list.
    for (const std::string& url : URLList) set->progress[url] = 0;
    // An empty list starts no fetch, so no later callback could report that it is complete.
    if (URLList.empty() && wwwAllRequestCompleted) wwwAllRequestCompleted(set->files);
    for (const auto& [url, start] : std::map(set->progress)) {
        Request(
            url, {},
            [set, url, wwwMultiRequestProgress](float progress) {
                set->progress[url] = progress;
                // The mean over the files, whatever their sizes: with four of them at 1, 1, 0.5
                // and 0 it is 2.5 / 4 = 0.625.
                float sum = 0;
                for (const auto& [each, part] : set->progress) sum += part;
                if (wwwMultiRequestProgress)
                    wwwMultiRequestProgress(sum / static_cast<float>(set->progress.size()));
            },
            [set, url, wwwRequestIndexChanged, wwwAllRequestCompleted](std::string& bytes) {
                set->files[url] = std::move(bytes);
                if (wwwRequestIndexChanged)
                    wwwRequestIndexChanged(static_cast<int>(set->files.size()));
                if (set->files.size() == set->progress.size() && wwwAllRequestCompleted)
                    wwwAllRequestCompleted(set->files);
            },
            [set](const std::string&) {
                const auto& onFatal = Manager()->wwwFatalHandler;
                // However many files fail, the handler runs at most once for the set. The other
                // fetches go on, but the set can't become complete any more.
                if (!std::exchange(set->failed, true) && onFatal) onFatal();
            });
    }
}

std::string HttpManager::CreateURL(bool isSecure, const std::string& apiName) {
    for (const char* scheme : {"file:", "http:", "https:"}) {
        if (apiName.starts_with(scheme)) return apiName;
    }
    // The choice of scheme matters only for a host name without one, since Join keeps a scheme
    // that is there.
    return Join(isSecure ? "https://" : "http://", Manager()->HostName,
                Manager()->Prefix + apiName);
}

std::string HttpManager::CreateAssetBundleURL(const std::string& assetName) {
    std::string kind;
    // The prefix of the name picks the folder: "w_1" is found at "weapon/w_1.android.game3d" below
    // AssetPrefix.
    if (assetName.starts_with("w_")) kind = "weapon";
    if (assetName.starts_with("h_")) kind = "head";
    if (assetName.starts_with("b_")) kind = "body";
    return Join("http://", Manager()->AssetHostName,
                fmt::format("{}/{}/{}.android.game3d", Manager()->AssetPrefix, kind, assetName));
}

std::string HttpManager::URLToAssetBundleName(const std::string& url) {
    // The way back from CreateAssetBundleURL: "weapon/w_1.android.game3d" gives "w_1". Without a
    // slash rfind answers npos, and npos + 1 is 0, so the whole text is taken.
    return Replace(url.substr(url.rfind('/') + 1), ".android.game3d", "");
}

std::string HttpManager::GetHost() {
    return Manager()->HostName;
}

}  // namespace game
