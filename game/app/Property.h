#pragma once

#include <string>

#include "game/Game.h"

namespace game {

/// What is fixed when the program is built.
struct Property {
    /// The shipped game: the host gives the base URLs, plays music and hears everything. The
    /// debug-build flag (Debug::IsEnable) is another matter.
    static inline bool release = true;

    /// The host's side of the bridge is its class BundleIdentifier + ".AppHelper".
    static inline const std::string BundleIdentifier = "jp.tovrin.baseball";
    static inline const std::string GameVersion = "15.0.6";  // as the host and the server know it

    // Base URLs end with a slash. A released build asks the host for them.
    static inline const std::string DEVELOPMENT_API_URL = "http://127.0.0.1:8080/";
    static inline const std::string DEVELOPMENT_IMG_URL = "http://127.0.0.1:8081/";
    /// In place of an image server that the host doesn't name.
    static inline const std::string DEFAULT_IMG_URL = DEVELOPMENT_IMG_URL;

    /// Part of the names of saved settings: another one starts them afresh.
    static std::string SAVE_VERSION() { return release ? "9999" : "10011"; }
    static std::string SaveVersion() { return SAVE_VERSION() + "_"; }

    INNER_ENUM(LocalNotificationID, LOGIN_BONUS = 1, PENNANT = 10, QUIZ_BATTING_TOP_CAMP1 = 1001,
               QUIZ_BATTING_TOP_CAMP2, QUIZ_BATTING_TOP_CAMP3, QUIZ_BATTING_TOP_CAMP4,
               QUIZ_BATTING_TOP_CAMP5, QUIZ_BATTING_TOP_CAMP6, QUIZ_BATTING_TOP_CAMP7,
               QUIZ_BATTING_TOP_CAMP8, QUIZ_BATTING_TOP_CAMP9)
};

}  // namespace game
