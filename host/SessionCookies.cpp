/*
 * Keeps cookies by name with the time each one ends, and writes those still alive as one line of
 * name=value pairs. Renew reads a cookie header, works out the end and stores through Set, so a
 * later header with the same name replaces the earlier cookie.
 */
#include "host/SessionCookies.h"

#include <curl/curl.h>

#include <algorithm>
#include <charconv>
#include <utility>

#include "engine/core/Text.h"
#include "engine/data/Date.h"

using namespace engine;

namespace host {

namespace {

std::pair<std::string, std::string> ReadPair(std::string_view text) {
    // Splits at the first '=': "a=b=c" gives "a" and "b=c". Without one, all is name and the value
    // is empty.
    const size_t sign = std::min(text.find('='), text.size());
    const size_t value = std::min(sign + 1, text.size());
    return {std::string(Trim(text.substr(0, sign))), std::string(Trim(text.substr(value)))};
}

}  // namespace

void SessionCookies::Set(const std::string& name, const std::string& value, int64_t endsAt) {
    const auto isControl = [](unsigned char c) { return c < 0x20 || c == 0x7f; };
    if (name.empty() || std::ranges::any_of(name + value, isControl)) return;  // can't be sent
    m_cookies[name] = {value, endsAt};
}

void SessionCookies::Renew(std::string_view header, const std::string& sentAt) {
    constexpr int64_t Century = 100LL * 365 * 86400;
    const auto parts = Split(header, ';');
    int64_t endsAt = Never;
    bool hasAge = false;  // it counts, whatever date stands beside it
    for (const std::string_view part : parts) {
        const auto [name, value] = ReadPair(part);
        int64_t age = 0;
        if (ToLower(name) == "max-age" &&
            std::from_chars(value.data(), value.data() + value.size(), age).ec == std::errc()) {
            // An age of 0 or less ends the cookie now; the upper bound keeps the sum from
            // overflowing.
            endsAt = Date::Now() + std::clamp<int64_t>(age, 0, Century);
            hasAge = true;
        } else if (ToLower(name) == "expires" && !hasAge) {
            const time_t date = curl_getdate(value.c_str(), nullptr);
            const time_t sent = curl_getdate(sentAt.c_str(), nullptr);
            // Measured from the sending time, so a server clock that is an hour off still gives a
            // 60 s cookie 60 s.
            if (date >= 0) endsAt = sent >= 0 ? Date::Now() + date - sent : date;
        }
    }
    const auto [name, value] = ReadPair(parts.front());
    Set(name, value, endsAt);
}

std::string SessionCookies::Text() const {
    std::string text;
    for (const auto& [name, cookie] : m_cookies) {
        // Ended cookies are passed over, not erased.
        if (cookie.endsAt <= Date::Now()) continue;
        text += (text.empty() ? "" : "; ") + name + "=" + cookie.value;
    }
    return text;
}

}  // namespace host
