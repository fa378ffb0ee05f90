#pragma once

#include <functional>
#include <memory>
#include <optional>
#include <string>

#include "engine/files/WebRequest.h"
#include "game/Game.h"

namespace game {

/// One fetch of a file, tried again after an error. HttpManager makes it.
class HTTPRequest {
public:
    INNER_ENUM(RequestStatus, WAIT = 0, INIT, CONNECTING, TIMEOUT, DONE, ERROR_UNKNOWN, ERROR_FATAL)
    INNER_ENUM(RequestType, GENERAL = 0, IMAGE, ASSETBUNDLE)

    using PostData = std::optional<WebRequest::Pairs>;  // none: a GET
    using WWWProgressChanged = std::function<void(float progress)>;
    using WWWResponce = std::function<void(std::string& bytes)>;
    using WWWFailed = std::function<void(const std::string& message)>;

    /// Any callback may be empty. One of the last two runs, once.
    HTTPRequest(std::string url, PostData postData, WWWProgressChanged wwwProgressChanged,
                WWWResponce wwwResponce, WWWFailed wwwFailed);

    void SetTimeOut(float seconds) { mTimeOut = seconds; }
    /// Fetches, with so many attempts after the first.
    Routine Request(int retryCount);

    RequestStatus Status() const { return m_status; }
    RequestType RequestFileType() const { return m_type; }
    float Progress() const { return www ? www->Progress() : 0; }

private:
    static constexpr float m_RetryWait = 0.5f;  // seconds

    void Connect(int retryCount);
    Routine Watch();
    bool IsSound() const;
    void Finish();
    /// What went wrong.
    std::string Judge();
    std::string VersionedUrl() const;
    template <class Callback, class... Args>
    void Call(const Callback& callback, Args&&... args);

    const std::string m_url;
    const PostData m_postData;
    const WWWProgressChanged m_wwwProgressChanged;
    const WWWResponce m_wwwResponce;
    const WWWFailed m_wwwFailed;

    float mTimeOut = 5;  // seconds without a byte
    RequestStatus m_status = RequestStatus::WAIT;
    RequestType m_type = RequestType::GENERAL;
    bool m_isCached = false;
    std::unique_ptr<WebRequest> www;  // of the attempt that runs
};

}  // namespace game
