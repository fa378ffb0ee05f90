#pragma once

#include <string>
#include <string_view>

namespace game {

/// Writes the symbols of a text as percent escapes, in upper case, and reads them back. Letters and
/// digits stay, and so do characters beyond Western European ones.
class EscapeString {
public:
    static std::string Escape(std::string_view input);
    /// Escapes that Escape never writes stay as they are. "%09" gives a space and "%E2%80%99" an
    /// apostrophe.
    static std::string Unescape(std::string_view input);
};

}  // namespace game
