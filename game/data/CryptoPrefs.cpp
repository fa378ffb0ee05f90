/*
 * Stores settings under the MD5 of their key, with the value AES-encrypted and written as Base64.
 * Numbers are turned to text and take the same path through SetString and GetString. Changes are
 * flushed only by Save.
 */
#include "game/data/CryptoPrefs.h"

#include "engine/data/Cipher.h"
#include "engine/files/Settings.h"
#include "engine/text/Utf8.h"
#include "game/app/Debug.h"
#include "game/data/NumberText.h"

namespace game {

namespace {

/// Zeros at the end are padding, not text.
Aes Cipher() {
    // Key and vector are the same for reading and writing; entries saved under others could no
    // longer be read.
    return {PREFS_KEY, FromBase64(PREFS_VECTOR).value(), Aes::Padding::Zeros};
}

std::string Decrypt(const std::string& entry) {
    const auto bytes = FromBase64(entry);
    auto text = bytes ? Cipher().Decrypt(*bytes) : std::nullopt;
    // For nothing but zeros the search gives npos, and npos + 1 wraps to 0, which leaves an empty
    // text.
    if (text) text->resize(text->find_last_not_of('\0') + 1);
    // A damaged block decrypts as well, but to bytes that are no text.
    if (!text || !IsUtf8(*text)) {
        throw std::runtime_error("a saved entry is damaged: it can't be decrypted");
    }
    return std::move(*text);
}

}  // namespace

void CryptoPrefs::SetString(const std::string& key, const std::string& val) {
    Debug::Log("CryptoPrefs.SetString");
    Settings::SetText(Md5(key), ToBase64(Cipher().Encrypt(val)));
}

void CryptoPrefs::SetInt(const std::string& key, int val) {
    SetString(key, std::to_string(val));
}

void CryptoPrefs::SetFloat(const std::string& key, float val) {
    SetString(key, fmt::format("{}", val));
}

std::string CryptoPrefs::GetString(const std::string& key, const std::string& defaultValue) {
    Debug::Log("CryptoPrefs.GetString {}", key);
    const std::string entry = Settings::GetText(Md5(key), defaultValue);
    // A missing key yields the default, which is plain text and must not be decrypted.
    return entry == defaultValue ? entry : Decrypt(entry);
}

int CryptoPrefs::GetInt(const std::string& key, int defaultValue) {
    // Text that is no 32-bit integer gives the default, but a damaged entry throws in Decrypt.
    return NumberText::ReadInteger<int32_t>(GetString(key, std::to_string(defaultValue)))
        .value_or(defaultValue);
}

float CryptoPrefs::GetFloat(const std::string& key, float defaultValue) {
    return static_cast<float>(NumberText::ReadReal(GetString(key, fmt::format("{}", defaultValue)))
                                  .value_or(defaultValue));
}

bool CryptoPrefs::HasKey(const std::string& key) {
    return Settings::Has(Md5(key));
}

void CryptoPrefs::DeleteKey(const std::string& key) {
    Settings::Delete(Md5(key));
}

void CryptoPrefs::DeleteAll() {
    // Empties the whole of Settings, including entries that were not written through here.
    Settings::DeleteAll();
}

void CryptoPrefs::Save() {
    Settings::Flush();
}

}  // namespace game
