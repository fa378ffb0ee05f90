/*
 * Holds the cookies in a field and in encrypted preferences. SetCookie writes both, while the
 * getters read only the preferences, so a direct change to Cookie reaches them once OnQuit has
 * saved it.
 */
#include "game/net/CookieManager.h"

#include "game/app/Debug.h"
#include "game/app/NetCalls.h"
#include "game/data/CryptoPrefs.h"

namespace game {

COMPONENT(CookieManager)

FILL_CALLS(NetCalls::SetCookie = &CookieManager::SetCookie)

void CookieManager::OnQuit() {
    SetCookie(Cookie);
}

std::string CookieManager::GetCookie() {
    try {
        return CryptoPrefs::GetString(COOKIE_STORE_KEY, "");
    } catch (const std::exception& error) {
        Debug::LogWarning("the saved cookies are lost: {}", error.what());
        return {};
    }
}

void CookieManager::SetCookie(const std::string& cookie) {
    // Without an instance the text is still saved, and Initialize picks it up later.
    if (I()) I()->Cookie = cookie;
    CryptoPrefs::SetString(COOKIE_STORE_KEY, cookie);
    CryptoPrefs::Save();
}

std::string CookieManager::GetCookieName() {
    const std::string cookie = GetCookie();
    // Without an equals sign the whole text is the name.
    return cookie.substr(0, cookie.find('='));
}

std::string CookieManager::GetCookieValue() {
    const std::string cookie = GetCookie();
    const size_t sign = cookie.find('=');
    return sign == cookie.npos ? "" : cookie.substr(sign + 1);
}

}  // namespace game
