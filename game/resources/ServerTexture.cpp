/*
 * Requests a picture and counts as loading until callbackOnRequestDone runs. An override has to
 * clear `m_loading` too, or isDone stays false.
 */
#include "game/resources/ServerTexture.h"

#include "game/app/App.h"
#include "game/resources/TextureManager.h"

namespace game {

void ServerTexture::callbackOnRequestDone(const Ref<Texture>&) {
    m_loading = false;
}

void ServerTexture::requestLoad(const std::string& url) {
    m_loading = true;
    const auto& textures = App::Texture();
    if (!textures) return;
    if (url.empty()) return callbackOnRequestDone(nullptr);
    textures->loadSimple(url, Bind(this, &ServerTexture::callbackOnRequestDone));
}

}  // namespace game
