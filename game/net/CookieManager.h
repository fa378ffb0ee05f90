#pragma once

#include <string>

#include "game/app/SingletonComponent.h"

namespace game {

/// The host's cookies, "a=1;b=2;", for the files that the game view fetches itself. They are saved
/// encrypted.
class CookieManager : public SingletonComponent<CookieManager> {
public:
    static constexpr const char* COOKIE_STORE_KEY = "COOKIE_STORE";

    void OnQuit() override;

    static std::string GetCookie();  // empty also when what was saved can't be read
    static void SetCookie(const std::string& cookie);
    static bool HasCookie() { return !GetCookie().empty(); }
    /// Of the first one.
    static std::string GetCookieName();
    static std::string GetCookieValue();

    std::string Cookie;

protected:
    void Initialize() override { Cookie = GetCookie(); }
};

}  // namespace game
