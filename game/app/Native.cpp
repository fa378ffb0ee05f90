/*
 * Turns calls of the game into named calls on HostBridge, with the arguments packed as host
 * values. What goes through CallInRelease is dropped when Property::release is off; the direct
 * calls go out either way. The two base URLs are kept in the BaseUrls service: they are filled
 * when first needed, and updateImageBaseUrl overwrites the one for images. The signing call
 * differs from the rest in that it rebuilds the host's JSON answer before handing it back.
 */
#include "game/app/Native.h"

#include "engine/bridge/HostBridge.h"
#include "engine/data/Json.h"
#include "game/app/NetCalls.h"
#include "game/app/Property.h"
#include "game/app/ResourceCalls.h"
#include "game/data/JSONElement.h"

namespace game {

namespace {

/// The servers as the host named them.
struct BaseUrls : Service {
    // Empty means that no URL is known yet, which makes the next getBaseUrl ask again.
    std::string m_url;
    std::string m_imageUrl;
};

// Callers build the arguments before the flag is tested, so initComplete fetches the image cache
// path even when nothing is sent.
void CallInRelease(std::string_view method, const std::vector<HostValue>& arguments = {}) {
    if (Property::release) HostBridge::Call(method, arguments);
}

}  // namespace

void Native::initComplete() {
    CallInRelease("onGameInitComplete", {ResourceCalls::ImageCachePath(), Property::GameVersion});
}

void Native::openGameViewComplete() {
    HostBridge::Call("openGameViewComplete", {World::ActiveScene()});
}

void Native::openGameViewFailed() {
    CallInRelease("openGameViewFailed", {World::ActiveScene()});
}

void Native::closeGameViewComplete(const std::string& str, BackButtonActionType type) {
    ConsoleLog("Native.closeGameViewComplete is Called!!");
    // The enum travels as a plain number: DEFAULT arrives as 0, HANDLE as 1.
    HostBridge::Call("closeGameViewComplete",
                     {str.empty() ? World::ActiveScene() : str, static_cast<int>(type)});
    ConsoleLog("Native.closeGameViewComplete is Finished!!");
}

void Native::sendJsonDataToServer(const std::string& jsonString) {
    HostBridge::Call("sendJsonDataToServer", {jsonString});
}

std::string Native::getBaseUrl() {
    // A reference into the service, so that the assignment below is kept for later calls.
    std::string& url = World::Get<BaseUrls>().m_url;
    if (url.empty()) {
        url =
            Property::release ? HostBridge::CallText("getBaseUrl") : Property::DEVELOPMENT_API_URL;
    }
    return url;
}

std::string Native::getImageBaseUrl() {
    const std::string& url = World::Get<BaseUrls>().m_imageUrl;
    // Only an empty store leads to the host; otherwise the stored URL is returned without a call.
    return url.empty() ? updateImageBaseUrl() : url;
}

std::string Native::updateImageBaseUrl() {
    // Leaves before the store is touched: a URL from earlier stays, and an empty one is asked for
    // again next time.
    if (!HostBridge::HasHost()) return {};
    std::string& url = World::Get<BaseUrls>().m_imageUrl;
    url =
        Property::release ? HostBridge::CallText("getImageBaseUrl") : Property::DEVELOPMENT_IMG_URL;
    // A host that answers nothing gets the default, so the store is filled and getImageBaseUrl
    // stops asking.
    if (url.empty()) url = Property::DEFAULT_IMG_URL;
    return url;
}

void Native::getAsset() {
    HostBridge::Call("getAsset", {std::string("asset")});
}

JSONElement Native::getAnotherString(const std::string& seed, const std::string& salt) {
    const std::string text = seed + ":" + salt;
    JSONElement answer(HostBridge::CallText("getAnotherString", {text}));
    if (!answer) {  // the server will refuse the result, but the play goes on
        answer = JSONElement(JsonWriter()
                                 .BeginObject()
                                 .Key("time")
                                 .Value(0)
                                 .Key("hash")
                                 .Value(text)
                                 .EndObject()
                                 .Take());
    }
    JsonWriter signature;
    signature.BeginObject();
    // The answer is copied key by key into a new object, so further keys of the host survive; only
    // "hash" is changed.
    for (const std::string& key : answer.getKeys()) {
        signature.Key(key);
        if (key == "hash")
            signature.Value(answer.getValueString(key) + ":" + salt);
        else
            signature.Value(answer.getValue(key));
    }
    return JSONElement(signature.EndObject().Take());
}

JSONElement Native::getAnotherString(const std::string& seed, int salt) {
    // The number becomes its decimal text, so 7 and "7" give the same signature.
    return getAnotherString(seed, std::to_string(salt));
}

void Native::StartVibration() {
    // The switch is read at each call, so a change by the player counts at once.
    if (NetCalls::VibrateEnabled()) HostBridge::Call("startVibration");
}

void Native::playNativeBGM(const std::string& name, int seekTimeMsec, float volume, bool loop) {
    CallInRelease("playBGMVolume", {name, seekTimeMsec, volume, loop});
}

void Native::stopNativeBGM() {
    CallInRelease("stopBGM");
}

void Native::playNativeSE(int id, int loopCount) {
    CallInRelease("playSE", {id, loopCount});
}

bool Native::stopNativeSE(int handle) {
    CallInRelease("stopSE", {handle});
    // Tells only that this is a release build with a host, not that the sound was found or
    // stopped.
    return Property::release && HostBridge::HasHost();
}

void Native::IsGame_BGM(bool isGame) {
    HostBridge::Call("IsGameBGM", {isGame});
}

void Native::SetLocalNotification(int id, int second, const std::string& subject,
                                  const std::string& message, const std::string& thumbnailUrl,
                                  const std::string& tag, const std::string& backUrl) {
    // Subject and message go out twice: inside this JSON and as arguments of their own.
    JsonWriter look;
    look.BeginObject().Key("tag").Value(tag).Key("layout").Value(2);
    look.Key("img").Value(thumbnailUrl).Key("time").Value(true);
    look.Key("title").Value(subject).Key("message").Value(message).EndObject();
    HostBridge::Call("setLocalNotification", {id, second, subject, message, backUrl, look.Take()});
}

void Native::CancelLocalNotification(int id) {
    HostBridge::Call("calcelLocalNotification", {id});  // the host's spelling
}

void Native::ShowWebView_FromURL(const std::string& jsonString) {
    HostBridge::Call("showWebViewFromJson", {jsonString});
}

void Native::ShowWebView_CloseGameView(const std::string& jsonString) {
    // The same host method as in ShowWebView_FromURL, so only the JSON can tell the two apart.
    HostBridge::Call("showWebViewFromJson", {jsonString});
}

void Native::ShowWebViewNotShowMenu_FromURL(const std::string& jsonString) {
    HostBridge::Call("showWebViewFromJsonNotShowMenu", {jsonString});
}

void Native::HideWebViewNotShowMenu() {
    HostBridge::Call("hideWebViewFromJsonNotShowMenu");
}

void Native::ConsoleLog(const std::string& logMessage) {
    HostBridge::Call("consoleLog", {logMessage});
}

void Native::questFinished(const std::string& result) {
    CallInRelease("questFinished", {result});
}

bool Native::ProcessKillCommit() {
    CallInRelease("ProcessKillCommit");
    // True even when the call was dropped.
    return true;
}

void Native::gameViewLongClicked() {
    HostBridge::Call("gameViewLongClicked");
}

}  // namespace game
