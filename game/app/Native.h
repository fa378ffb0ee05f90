#pragma once

#include <string>

#include "game/Game.h"
#include "game/data/JSONElement.h"

namespace game {

/// Calls to the application around the game view. Without one they do nothing and answer nothing.
class Native {
public:
    INNER_ENUM(BackButtonActionType, DEFAULT = 0, HANDLE)

    // The visit

    static void initComplete();
    static void openGameViewComplete();
    static void openGameViewFailed();
    /// The closing document; the active scene's name when it is empty.
    static void closeGameViewComplete(const std::string& str, BackButtonActionType type);

    // The game server

    /// The host performs the exchange and calls SceneManager::ReceiveJsonDataFromServer.
    static void sendJsonDataToServer(const std::string& jsonString);
    /// Asked for once; ends with a slash. Empty while there is no host.
    static std::string getBaseUrl();
    /// Never empty once there is a host. Paths of images are appended as they are.
    static std::string getImageBaseUrl();
    static std::string updateImageBaseUrl();  // asks again
    static void getAsset();
    /// Has the host sign a play result: `time` and `hash`, to be sent with it.
    static JSONElement getAnotherString(const std::string& seed, const std::string& salt);
    static JSONElement getAnotherString(const std::string& seed, int salt);

    // The device

    // What the screen's rounded corners take; no host tells yet.
    static float getSafeAreaTop() { return 0; }
    static float getSafeAreaBottom() { return 0; }
    static void StartVibration();  // unless the player switched it off
    static void playNativeBGM(const std::string& name, int seekTimeMsec, float volume, bool loop);
    static void stopNativeBGM();
    static void playNativeSE(int id, int loopCount);
    static bool stopNativeSE(int handle);
    static void IsGame_BGM(bool isGame);
    static void SetLocalNotification(int id, int second, const std::string& subject,
                                     const std::string& message, const std::string& thumbnailUrl,
                                     const std::string& tag, const std::string& backUrl);
    static void CancelLocalNotification(int id);

    // Web views over the game view. Their closing comes back as SceneManager::HideWebViewComplete.

    static void ShowWebView_FromURL(const std::string& jsonString);
    static void ShowWebView_CloseGameView(const std::string& jsonString);
    static void ShowWebViewNotShowMenu_FromURL(const std::string& jsonString);
    static void HideWebViewNotShowMenu();

    // Notices

    static void ConsoleLog(const std::string& logMessage);
    static void questFinished(const std::string& result);
    static bool ProcessKillCommit();
    static void gameViewLongClicked();
};

}  // namespace game
