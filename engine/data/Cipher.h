#pragma once

#include <optional>
#include <string>
#include <string_view>

namespace engine {

std::string ToBase64(std::string_view bytes);
/// None when the text isn't Base64.
std::optional<std::string> FromBase64(std::string_view text);

// Digests as lower-case hexadecimal digits. They name things; none of these guards a secret.
std::string Md5(std::string_view bytes);
std::string Sha1(std::string_view bytes);

/// AES in CBC mode, with a key of 16, 24 or 32 bytes.
struct Aes {
    enum class Padding { Pkcs7, Zeros };

    std::string key;
    std::string vector;  // 16 bytes
    Padding padding = Padding::Pkcs7;

    /// Throws std::invalid_argument for a key or vector of a wrong length.
    std::string Encrypt(std::string_view text) const;
    /// None when the bytes don't fit the key. Padding of zeros is left in place.
    std::optional<std::string> Decrypt(std::string_view bytes) const;
};

}  // namespace engine
