#pragma once

#include <cstdint>
#include <limits>
#include <map>
#include <string>
#include <string_view>

namespace host {

/// The player's session at the game server: the cookies that he came with, as the server's answers
/// renew them. They go back to that server alone, so their paths and domains don't matter.
class SessionCookies {
public:
    static constexpr int64_t Never = std::numeric_limits<int64_t>::max();

    void Set(const std::string& name, const std::string& value, int64_t endsAt = Never);
    /// An answer's header "Set-Cookie", and its "Date": the phone's clock may be another.
    void Renew(std::string_view header, const std::string& sentAt);

    std::string Text() const;  // for the header "Cookie"

private:
    struct Cookie {
        std::string value;
        int64_t endsAt = Never;  // in Unix seconds
    };
    std::map<std::string, Cookie> m_cookies;
};

}  // namespace host
