#include "game/resources/TextureManager.h"

#include "engine/files/WebRequest.h"
#include "engine/graphics/Renderer.h"
#include "game/app/Debug.h"
#include "game/app/Native.h"
#include "game/app/Property.h"
#include "game/app/UtilSystem.h"
#include "game/resources/ImageCache.h"
#include "toolkit/PictureView.h"

namespace game {

COMPONENT(TextureManager)

namespace {

/// None when the bytes are no picture.
Ref<Texture> Decode(const std::string& bytes, const std::string& url) {
    auto texture = Texture::FromBytes(bytes, url);
    if (texture->Width() != Texture::PlaceholderSide ||
        texture->Height() != Texture::PlaceholderSide) {
        return texture;
    }
    Resources::Destroy(texture.Get());
    return nullptr;
}

}  // namespace

void TextureManager::Initialize() {
    Owner().SetStatic(true);
    if (!ImageCache::IsFileExistClearedAllImageCache()) ImageCache::ClearAllImageCache();
}

bool TextureManager::IsCached(const std::string& url) const {
    return Property::release ? ImageCache::IsCached(url) : cachedTexture.contains(url);
}

int TextureManager::Ask(Target target) {
    return m_newest[target] = ++m_lastRequest;
}

/// True once for the newest request of a target.
bool TextureManager::TakeTurn(Target target, int request) {
    const auto newest = m_newest.find(target);
    if (newest == m_newest.end() || newest->second != request) return false;
    m_newest.erase(newest);
    return true;
}

void TextureManager::load(const Ref<PictureView>& uiTexture, const std::string& url,
                          Callback callback) {
    const Target target(uiTexture ? uiTexture->Id() : 0, 0);
    const int request = Ask(target);
    const auto show = [=, this, callback = std::move(callback)](const Ref<Texture>& texture) {
        if (TakeTurn(target, request) && uiTexture) {
            UtilSystem::ReleaseTexture(uiTexture, true);
            uiTexture->SetTexture(texture);
        } else if (texture) {
            UtilSystem::DestroyTexture(texture);
        }
        if (callback) callback();
    };
    if (!ImageCache::IsCached(url)) Native::ConsoleLog("Get" + url + " from Web.");
    loadCacheFile(url, show, [=] { show(Resources::Load<Texture>(m_ResouceBaseBlack)); });
}

void TextureManager::load(const Ref<Node>& obj, const std::string& url, Callback callback,
                          int index) {
    const Ref<Renderer> renderer = obj ? obj->Get<Renderer>() : nullptr;
    if (!renderer) return;
    const Target target(renderer->Id(), index);
    const int request = Ask(target);
    const auto show = [=, this, callback = std::move(callback)](const Ref<Texture>& texture) {
        if (TakeTurn(target, request) && renderer) {
            const auto& materials = renderer->OwnMaterials();
            if (static_cast<size_t>(index) < materials.size() && materials[index]) {
                materials[index]->mainTexture = texture;
            }
        }
        if (callback) callback();
    };
    const auto showBlack = [=] { show(Resources::Load<Texture>(m_ResouceBaseBlack)); };
    if (Property::release)
        loadCacheFile(url, show, showBlack);
    else
        loadCacheMemory(url, show, showBlack);
}

void TextureManager::load(const Ref<Node>& obj, const std::string& url, Callback callback,
                          std::string_view materialName) {
    const Ref<Renderer> renderer = obj ? obj->Get<Renderer>() : nullptr;
    if (!renderer) return;
    const auto& materials = renderer->SharedMaterials();
    for (size_t i = 0; i < materials.size(); ++i) {
        if (!materials[i] || !materials[i]->Name().starts_with(materialName)) continue;
        return load(obj, url, std::move(callback), static_cast<int>(i));
    }
}

void TextureManager::loadSimple(const std::string& url, TextureCallback callback,
                                Callback onError) {
    if (Property::release)
        loadCacheFile(url, std::move(callback), std::move(onError));
    else
        loadCacheMemory(url, std::move(callback), std::move(onError));
}

void TextureManager::loadCacheFile(const std::string& url, TextureCallback callback,
                                   Callback onError) {
    if (const auto bytes = ImageCache::GetCachedDataFromURL(url)) {
        if (const auto texture = Decode(*bytes, url)) {
            Debug::Log("Hit Image :{} file:{}", url, ImageCache::GetCachePathFromURL(url));
            return callback(texture);
        }
        ImageCache::DeleteImageCacheAtPath(ImageCache::URLToFileName(url));  // damaged
    }
    // The cache may have refused the picture, or be full: what came is what shows.
    Download(
        url,
        [=, callback = std::move(callback)](std::string& bytes) {
            if (const auto texture = Decode(bytes, url))
                callback(texture);
            else if (onError)
                onError();
        },
        onError);
}

void TextureManager::loadCacheMemory(const std::string& url, TextureCallback callback,
                                     Callback onError) {
    if (const auto known = cachedTexture.find(url); known != cachedTexture.end() && known->second) {
        return callback(known->second);
    }
    loadCacheFile(
        url,
        [url, callback = std::move(callback)](const Ref<Texture>& texture) {
            cachedTexture[url] = texture;
            callback(texture);
        },
        std::move(onError));
}

void TextureManager::RemoveMaterial(Node& obj) {
    Debug::Log("obj.name = {}", obj.Name());
    for (const auto& material : obj.Get<Renderer>()->OwnMaterials()) {
        if (!material) continue;
        Debug::Log("Material.name = {}", material->Name());
        Resources::Destroy(material.Get());
    }
}

void TextureManager::RemoveMaterial_InChildren(const Ref<Node>& obj) {
    if (!obj) return;
    for (const auto& renderer : obj->GetAllBelow<Renderer>(Include::Inactive)) {
        RemoveMaterial(renderer->Owner());
    }
    World::Destroy(obj);
}

}  // namespace game
