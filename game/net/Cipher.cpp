/*
 * Encrypts text with AES and returns it as Base64, and lends out the default key and vector.
 */
#include "game/net/Cipher.h"

#include "engine/data/Cipher.h"
#include "game/Game.h"
#include "game/app/AndroidMisc.h"

namespace game {

namespace {

// Reads both texts from AndroidMisc when it is made; the getters return references into it, so
// they live as long as it does.
struct Defaults : Service {
    std::string key = AndroidMisc::GetDK();
    std::string vector = AndroidMisc::GetDI();
};

}  // namespace

std::string Cipher::EncryptRJ128(const std::string& prm_key, const std::string& prm_iv,
                                 std::string_view prm_text_to_encrypt) {
    return ToBase64(Aes{prm_key, prm_iv}.Encrypt(prm_text_to_encrypt));
}

const std::string& Cipher::DEFAULT_NETWORKHASH() {
    return World::Get<Defaults>().key;
}

const std::string& Cipher::DEFAULT_IV_128() {
    return World::Get<Defaults>().vector;
}

}  // namespace game
