// What the host calls, and its web pages over the game.

#include "game/app/App.h"
#include "game/app/Debug.h"
#include "game/app/Native.h"
#include "game/app/NetCalls.h"
#include "game/app/ResourceCalls.h"
#include "game/app/SceneManager.h"
#include "game/app/SoundCalls.h"

namespace game {

void SceneManager::ReceiveJsonDataFromServer(const std::string& reply) {
    NetCalls::onReceiveResponce(reply);
}

void SceneManager::PushedBackButton(const std::string& json) {
    const auto callback = CallbackOnPushedBackButton;  // it may take itself away
    if (callback) callback(json);
}

void SceneManager::CloseGameView() {
    Debug::Log("CloseGameView");
    Native::closeGameViewComplete("{}", Native::BackButtonActionType::DEFAULT);
}

void SceneManager::PlayGameBGM(const std::string& id) {
    Native::ConsoleLog("SceneManager.PlayGameBGM(" + id + ")");
    SoundCalls::PlayBGMById(id, 1);
}

void SceneManager::PlayGameSE(const std::string& id) {
    Native::ConsoleLog("SceneManager.PlayGameSE(" + id + ")");
    SoundCalls::PlaySE(id, 1);
}

void SceneManager::StopGameBGM(const std::string& id) {
    Native::ConsoleLog("SceneManager.StopBGM(" + id + ")");
    SoundCalls::StopAll();
}

void SceneManager::StopGameSE() {
    Native::ConsoleLog("No Function!");
}

void SceneManager::ClearImageCache() {
    ResourceCalls::ClearAllImageCache();
}

void SceneManager::ClearImageAndAssetBundleCache() {
    Debug::LogError("clearing the image cache");
    ResourceCalls::ClearAllImageCache();
    Debug::LogError("the image cache is clear");
    Debug::LogError("clearing the bundle cache");
    ResourceCalls::ClearAssetBundleCache();
    Debug::LogError("the bundle cache is clear");
}

void SceneManager::loadWeb(const std::string& url) {
    ForgetScene();
    App::Close(url);
}

void SceneManager::loadWebError(const std::string& url) {
    ForgetScene();
    App::CloseError(url);
}

void SceneManager::ClearImageCacheByVersion(Callback callback) {
    NetCalls::RequestResourceVersion(
        Bind(this,
             [callback](std::string& reply) {
                 ResourceCalls::ClearImageCaches(reply);
                 if (callback) callback();
             }),
        Bind(this, [callback](int errorId, const std::string& message) {
            Debug::LogError("errorId : {}, errMessage : {}", errorId, message);
            if (callback) callback();
        }));
}

// Web pages

void SceneManager::ShowWebView_FromJson(const std::string& json, Callback callback) {
    m_isOpenWebView = true;
    m_Callback_HideWebView = std::move(callback);
    Native::ShowWebView_FromURL(json);
}

void SceneManager::ShowWebViewNowt_FromJson(const std::string& json, Callback callback) {
    ShowWebView_FromJson(json, std::move(callback));
}

void SceneManager::ShowWebViewNotShowMenu_FromJson(const std::string& json, Callback callback) {
    m_isOpenWebView = true;
    m_Callback_HideWebView = std::move(callback);
    Native::ShowWebViewNotShowMenu_FromURL(json);
}

void SceneManager::ShowWebView_CloseGameView(const std::string& json, Callback callback) {
    m_isOpenWebView = true;
    m_Callback_HideWebView = std::move(callback);
    Native::ShowWebView_CloseGameView(json);
}

void SceneManager::HideWebViewNotShowMenu() {
    Native::HideWebViewNotShowMenu();
}

void SceneManager::HideWebViewComplete() {
    m_isOpenWebView = false;
    const Callback callback = m_Callback_HideWebView;  // it may open the next page
    if (callback) callback();
}

}  // namespace game
