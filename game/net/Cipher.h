#pragma once

#include <string>
#include <string_view>

namespace game {

/// Encrypts results of play. The key is a text of 32 bytes, the vector one of 16.
class Cipher {
public:
    /// As Base64. Throws std::invalid_argument for a key or vector of another length.
    static std::string EncryptRJ128(const std::string& prm_key, const std::string& prm_iv,
                                    std::string_view prm_text_to_encrypt);
    static bool IsKey(std::string_view text) {
        return text.size() == 16 || text.size() == 24 || text.size() == 32;
    }

    // What serves while the player has no key of his own. The host keeps them.

    static const std::string& DEFAULT_NETWORKHASH();
    static const std::string& DEFAULT_IV_128();
};

}  // namespace game
