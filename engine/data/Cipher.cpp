/*
 * Wraps OpenSSL's EVP calls so that callers deal in strings of raw bytes. Both digests share one
 * helper that hashes and writes hexadecimal digits. Both directions of AES set up a fresh context
 * in Begin and push the whole input through Run, so no cipher state is carried from one call to
 * the next. Begin refuses keys and vectors of a wrong length before OpenSSL reads them.
 */
#include "engine/data/Cipher.h"

#include <openssl/evp.h>

#include <memory>
#include <stdexcept>

namespace engine {

namespace {

const unsigned char* Bytes(std::string_view text) {
    return reinterpret_cast<const unsigned char*>(text.data());
}

unsigned char* Bytes(std::string& text) {
    return reinterpret_cast<unsigned char*>(text.data());
}

std::string Digest(const EVP_MD* kind, std::string_view bytes) {
    unsigned char digest[EVP_MAX_MD_SIZE];
    unsigned size = 0;
    if (!EVP_Digest(bytes.data(), bytes.size(), digest, &size, kind, nullptr)) {
        throw std::runtime_error("this digest isn't available");
    }
    constexpr std::string_view digits = "0123456789abcdef";
    std::string text;
    // The high half of a byte comes first: 0xA3 gives digits[10] and digits[3], thus "a3".
    for (unsigned i = 0; i < size; ++i) text += {digits[digest[i] >> 4], digits[digest[i] & 15]};
    return text;
}

using Context = std::unique_ptr<EVP_CIPHER_CTX, decltype(&EVP_CIPHER_CTX_free)>;

Context Begin(const Aes& aes, bool encrypt) {
    const EVP_CIPHER* kind = aes.key.size() == 16   ? EVP_aes_128_cbc()
                             : aes.key.size() == 24 ? EVP_aes_192_cbc()
                             : aes.key.size() == 32 ? EVP_aes_256_cbc()
                                                    : nullptr;
    if (!kind || aes.vector.size() != 16) {
        throw std::invalid_argument("AES needs a key of 16, 24 or 32 bytes and a vector of 16");
    }
    Context context(EVP_CIPHER_CTX_new(), &EVP_CIPHER_CTX_free);
    EVP_CipherInit_ex(context.get(), kind, nullptr, Bytes(aes.key), Bytes(aes.vector), encrypt);
    // Without padding OpenSSL takes whole blocks only, which is why Encrypt fills up the last one
    // itself for Zeros.
    EVP_CIPHER_CTX_set_padding(context.get(), aes.padding == Aes::Padding::Pkcs7);
    return context;
}

std::optional<std::string> Run(const Context& context, std::string_view input) {
    // Pkcs7 can add a whole block: 16 bytes in, 32 out. The spare 16 make room for it, and the
    // resize below cuts off what stayed unused.
    std::string output(input.size() + 16, '\0');
    int written = 0, last = 0;
    if (!EVP_CipherUpdate(context.get(), Bytes(output), &written, Bytes(input),
                          static_cast<int>(input.size())) ||
        !EVP_CipherFinal_ex(context.get(), Bytes(output) + written, &last)) {
        return std::nullopt;
    }
    output.resize(static_cast<size_t>(written + last));
    return output;
}

}  // namespace

std::string ToBase64(std::string_view bytes) {
    // Four characters for each three bytes begun, plus the zero that EVP_EncodeBlock puts behind
    // them: 4 bytes need 2 * 4 + 1 = 9, of which 8 remain.
    std::string text((bytes.size() + 2) / 3 * 4 + 1, '\0');
    text.resize(static_cast<size_t>(
        EVP_EncodeBlock(Bytes(text), Bytes(bytes), static_cast<int>(bytes.size()))));
    return text;
}

std::optional<std::string> FromBase64(std::string_view text) {
    if (text.size() % 4 != 0) return std::nullopt;
    std::string bytes(text.size() / 4 * 3, '\0');
    if (text.empty()) return bytes;
    const int written = EVP_DecodeBlock(Bytes(bytes), Bytes(text), static_cast<int>(text.size()));
    if (written < 0) return std::nullopt;
    // EVP_DecodeBlock counts padding as zero bytes: "QQ==" yields 3, and taking off 2 leaves "A".
    const size_t padding = text.ends_with("==") ? 2 : text.ends_with('=') ? 1 : 0;
    bytes.resize(static_cast<size_t>(written) - padding);
    return bytes;
}

std::string Md5(std::string_view bytes) {
    return Digest(EVP_md5(), bytes);
}

std::string Sha1(std::string_view bytes) {
    return Digest(EVP_sha1(), bytes);
}

std::string Aes::Encrypt(std::string_view text) const {
    const Context context = Begin(*this, true);
    std::string padded(text);
    // Rounds up to whole blocks: 17 bytes become 32, 16 stay 16.
    if (padding == Padding::Zeros) padded.resize((text.size() + 15) / 16 * 16, '\0');
    return *Run(context, padded);
}

std::optional<std::string> Aes::Decrypt(std::string_view bytes) const {
    return Run(Begin(*this, false), bytes);
}

}  // namespace engine
