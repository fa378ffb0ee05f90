#pragma once

#include <optional>
#include <string>
#include <string_view>

namespace host {

/// Opens Base64 text that was encrypted with AES in CBC mode. None when the key doesn't fit.
std::optional<std::string> Decrypt(std::string_view base64, std::string_view key,
                                   std::string_view vector);

/// A keyed SHA-256 digest in lower-case hexadecimal digits.
std::string Sign(std::string_view text, std::string_view secret);

}  // namespace host
