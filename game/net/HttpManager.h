#pragma once

#include <exception>
#include <functional>
#include <map>
#include <memory>
#include <string>
#include <vector>

#include "game/app/Singleton.h"
#include "game/data/JSONSerializer.h"
#include "game/net/HTTPRequest.h"

namespace game {

/// Fetches files: pictures, documents. Requests to the game server go through NetworkManager.
class HttpManager : public Singleton<HttpManager> {
public:
    using PostData = HTTPRequest::PostData;
    using WWWProgressChanged = HTTPRequest::WWWProgressChanged;
    using WWWResponce = HTTPRequest::WWWResponce;
    using WWWFailed = HTTPRequest::WWWFailed;

    void OnBegin() override;
    /// Asks the host for its servers.
    void InitializeURL();
    /// After so many seconds without a byte a fetch is tried again.
    static void SetTimeOut(float seconds);

    /// Any callback may be empty. After ten more attempts, or for a file that isn't there, the last
    /// one runs.
    static std::shared_ptr<const HTTPRequest> Request(std::string url, PostData postData,
                                                      WWWProgressChanged wwwProgressChanged,
                                                      WWWResponce wwwResponce, WWWFailed wwwFailed);
    /// A record as a JSON document below the game server, or at a complete URL.
    template <class T>
    static void RequestJson(const std::string& apiName, bool isSecure, PostData postData,
                            WWWProgressChanged wwwProgressChanged,
                            std::function<void(T& record)> wwwJsonResponce, WWWFailed wwwFailed);

    // Several files at once

    using WWWRequestIndexChanged = std::function<void(int completed)>;
    using WWWMultiRequestProgress = std::function<void(float progress)>;
    using WWWAllRequestCompleted = std::function<void(std::map<std::string, std::string>& files)>;

    /// In the end come the files by URL or, when one can't be had, wwwFatalHandler.
    static void RequestAssetBundles(const std::vector<std::string>& URLList,
                                    WWWRequestIndexChanged wwwRequestIndexChanged,
                                    WWWMultiRequestProgress wwwMultiRequestProgress,
                                    WWWAllRequestCompleted wwwAllRequestCompleted);
    std::function<void()> wwwFatalHandler;

    // Addresses

    /// Of a path on the game server. A complete URL stays as it is.
    static std::string CreateURL(bool isSecure, const std::string& apiName);
    /// Where bundles with parts of figures lie: "w_" weapons, "h_" heads, "b_" bodies.
    static std::string CreateAssetBundleURL(const std::string& assetName);
    static std::string URLToAssetBundleName(const std::string& url);
    static std::string GetHost();

    FIELDS(TimeOut, Prefix, AssetPrefix)
    float TimeOut = 10;         // longer than a phone's line drops out for
    std::string HostName;       // the game server's base URL
    std::string Prefix;         // between it and a path
    std::string AssetHostName;  // the image server's
    std::string AssetPrefix = "/assets";

protected:
    void Initialize() override {}

private:
    static constexpr int RetryCount = 10;

    Routine Run(std::shared_ptr<HTTPRequest> request);

    std::vector<std::shared_ptr<HTTPRequest>> RequestList;
};

template <class T>
void HttpManager::RequestJson(const std::string& apiName, bool isSecure, PostData postData,
                              WWWProgressChanged wwwProgressChanged,
                              std::function<void(T& record)> wwwJsonResponce, WWWFailed wwwFailed) {
    Request(
        CreateURL(isSecure, apiName), std::move(postData), std::move(wwwProgressChanged),
        [wwwJsonResponce = std::move(wwwJsonResponce), wwwFailed](std::string& text) {
            T record{};
            try {
                if (text != "[]") record = JSONSerializer::Deserialize<T>(text);  // an empty one
            } catch (const std::exception& error) {
                if (wwwFailed) wwwFailed(error.what());
                return;
            }
            if (wwwJsonResponce) wwwJsonResponce(record);
        },
        wwwFailed);
}

}  // namespace game
