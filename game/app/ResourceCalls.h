#pragma once

#include <string>

#include "engine/graphics/Texture.h"
#include "game/Game.h"
#include "game/app/Calls.h"

namespace game {

/// What the core and file fetches need of the caches of pictures and bundles.
struct ResourceCalls {
    /// The folder with the cached pictures, for the host.
    static inline std::string (*ImageCachePath)() = [] { return std::string(); };
    static inline void (*ClearAllImageCache)() = [] {};
    /// Drops the pictures that are older than the reply of "/ajax/resourceversion/img" says.
    static inline void (*ClearImageCaches)(const std::string& versions) = [](const std::string&) {};
    /// A picture's file as a "file:" URL; empty while it isn't cached. Its version doesn't count.
    static inline std::string (*CachedImage)(const std::string& url) = [](const std::string&) {
        return std::string();
    };
    static inline void (*CacheImage)(const std::string& url, const std::string& bytes) =
        [](const std::string&, const std::string&) {};
    static inline void (*ClearAssetBundleCache)() = [] {};
    static inline void (*SetAssetBundleVersion)(int version) = [](int) {};
    /// From the bundle with the clubs' logos; none while it isn't loaded.
    static inline Ref<Texture> (*LoadTeamLogo)(const std::string& name) = [](const std::string&) {
        return Ref<Texture>();
    };
};

}  // namespace game
