/*
 * Fetches a picture and hands it to a callback. The state lies in a shared block which the request
 * holds too, so an answer can come after the container is gone.
 */
#include "game/cards/LazyLoadTextureContainer.h"

#include "game/app/App.h"
#include "game/cards/Card_Util.h"
#include "game/resources/TextureManager.h"

namespace game {

void LazyLoadTextureContainer::LoadStart() {
    if (m_load->status != LoadState::UNLOAD) return;
    m_load->status = LoadState::LOADING;
    const auto& textures = App::Texture();
    if (!textures) return;
    const auto isWanted = [load = m_load] { return load->status != LoadState::DESTROYED; };
    const auto finish = [load = m_load](const Ref<Texture>& texture) {
        // Given up in the meantime: the late texture goes straight back.
        if (load->status == LoadState::DESTROYED) return Card_Util::DestroyServerTexture(texture);
        load->texture = texture;
        load->status = LoadState::FINISH;
        // Runs a copy, as the callback may release the container and so clear the stored one.
        if (const auto callback = load->onCompleteLoad) callback(texture);
    };
    textures->loadSimple(m_url, finish, {}, isWanted);
}

void LazyLoadTextureContainer::ReleaseTexture() {
    if (m_load->status == LoadState::DESTROYED) return;
    m_load->status = LoadState::DESTROYED;
    m_load->onCompleteLoad = nullptr;
    Card_Util::DestroyServerTexture(m_load->texture);
}

}  // namespace game
