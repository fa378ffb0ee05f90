/*
 * Decrypts and signs short texts with OpenSSL. Decrypt undoes the Base64 first and the AES second,
 * and gives none as soon as a step fails. Sign stands apart and shares only the byte cast with it.
 */
#include "host/Cipher.h"

#include <fmt/format.h>
#include <openssl/evp.h>
#include <openssl/hmac.h>

#include <memory>

namespace host {

namespace {

const unsigned char* Bytes(std::string_view text) {
    return reinterpret_cast<const unsigned char*>(text.data());
}

const EVP_CIPHER* CipherOf(size_t keyLength) {
    if (keyLength == 16) return EVP_aes_128_cbc();
    if (keyLength == 24) return EVP_aes_192_cbc();
    return keyLength == 32 ? EVP_aes_256_cbc() : nullptr;
}

}  // namespace

std::optional<std::string> Decrypt(std::string_view base64, std::string_view key,
                                   std::string_view vector) {
    const EVP_CIPHER* cipher = CipherOf(key.size());
    // The length of the key picks the cipher, and CBC needs a vector of one block, 16 bytes. Empty
    // text is refused, so the loop below has a last character to look at.
    if (!cipher || vector.size() != 16 || base64.empty() || base64.size() % 4 != 0) return {};

    std::string secret(base64.size() / 4 * 3, '\0');
    auto* secretBytes = reinterpret_cast<unsigned char*>(secret.data());
    if (EVP_DecodeBlock(secretBytes, Bytes(base64), static_cast<int>(base64.size())) < 0) return {};
    // EVP_DecodeBlock counts padding as zero bytes. "QUI=" gives 3 bytes, and its one "=" takes
    // the last away, which leaves "AB".
    for (size_t end = base64.size(); base64[--end] == '=' && !secret.empty();) secret.pop_back();

    // One block more than the input, as OpenSSL may ask for that much room.
    std::string text(secret.size() + 16, '\0');
    auto* textBytes = reinterpret_cast<unsigned char*>(text.data());
    int length = 0, rest = 0;
    const std::unique_ptr<EVP_CIPHER_CTX, void (*)(EVP_CIPHER_CTX*)> context(EVP_CIPHER_CTX_new(),
                                                                             EVP_CIPHER_CTX_free);
    // The last step checks the padding, where a wrong key usually shows.
    if (!EVP_DecryptInit_ex(context.get(), cipher, nullptr, Bytes(key), Bytes(vector)) ||
        !EVP_DecryptUpdate(context.get(), textBytes, &length, secretBytes,
                           static_cast<int>(secret.size())) ||
        !EVP_DecryptFinal_ex(context.get(), textBytes + length, &rest)) {
        return {};
    }
    text.resize(static_cast<size_t>(length + rest));
    return text;
}

std::string Sign(std::string_view text, std::string_view secret) {
    unsigned char digest[EVP_MAX_MD_SIZE];
    unsigned int length = 0;
    HMAC(EVP_sha256(), secret.data(), static_cast<int>(secret.size()), Bytes(text), text.size(),
         digest, &length);
    std::string hex;
    // Two digits for each byte, with a leading zero: 10 becomes "0a". The 32 bytes make 64 digits.
    for (unsigned int i = 0; i < length; ++i) hex += fmt::format("{:02x}", digest[i]);
    return hex;
}

}  // namespace host
