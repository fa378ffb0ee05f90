#pragma once

#include <functional>
#include <string>

#include "engine/graphics/Texture.h"
#include "game/Game.h"

namespace game {

/// A picture of the image server that is loaded when it is needed, and given back afterwards.
class LazyLoadTextureContainer {
public:
    INNER_ENUM(LoadState, UNLOAD = 0, LOADING, FINISH, DESTROYED)

    explicit LazyLoadTextureContainer(std::string url)
        : m_load(std::make_shared<Load>()), m_url(std::move(url)) {}
    ~LazyLoadTextureContainer() { ReleaseTexture(); }
    LazyLoadTextureContainer(const LazyLoadTextureContainer&) = delete;

    const std::string& Url() const { return m_url; }
    bool IsLoadFinish() const { return m_load->status == LoadState::FINISH; }
    LoadState Status() const { return m_load->status; }
    /// None until it has come.
    const Ref<Texture>& GetTexture2D() const { return m_load->texture; }
    /// Once. A picture that fails never finishes.
    void LoadStart();
    /// Called when it comes.
    void SetOnCompleteLoad(std::function<void(const Ref<Texture>&)> callback) {
        m_load->onCompleteLoad = std::move(callback);
    }
    void ReleaseTexture();  // for good, also while it loads

private:
    /// What an answer needs that comes late.
    struct Load {
        LoadState status = LoadState::UNLOAD;
        Ref<Texture> texture;
        std::function<void(const Ref<Texture>&)> onCompleteLoad;
    };

    std::shared_ptr<Load> m_load;
    std::string m_url;
};

}  // namespace game
