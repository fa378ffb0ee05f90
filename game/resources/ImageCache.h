#pragma once

#include <optional>
#include <string>
#include <string_view>

#include "engine/files/Files.h"
#include "game/Game.h"

namespace game {

class JSONElement;

/// Pictures of the image server, kept on the disk as they came, by the whole URL that the caller
/// asked for. HttpManager fills it; TextureManager makes textures of what it holds. Its folder may
/// be emptied at any time.
class ImageCache {
public:
    static std::string IMAGECACHE_PATH();
    /// Its presence says that this folder has been wiped once, as each new one is.
    static std::string IMAGECACHE_CLEARED_FILE_PATH() {
        return IMAGECACHE_PATH() + "/ClearedCache";
    }

    /// The name of a picture's file.
    static std::string URLToFileName(std::string_view url);
    static std::string GetCachePath4FileIO(std::string_view imgName);

    static bool ExistsImage(std::string_view imgName);
    static bool ExistsURLImage(std::string_view url) { return ExistsImage(URLToFileName(url)); }
    static bool IsCachedFile(std::string_view filename) { return ExistsImage(filename); }
    static bool IsCached(std::string_view url) { return ExistsURLImage(url); }

    static std::optional<std::string> GetCachedData(std::string_view filename);
    static std::optional<std::string> GetCachedDataFromURL(std::string_view url) {
        return GetCachedData(URLToFileName(url));
    }
    static std::string GetCachePath(std::string_view imgName);  // as a "file:" URL
    static std::string GetCachePathFromURL(std::string_view url) {
        return GetCachePath(URLToFileName(url));
    }

    /// Keeps a finished download, unless it is no picture or already there.
    static void write2CacheImage(std::string_view url, std::string_view download);
    static bool DeleteImageCacheAtPath(std::string_view imgName);
    static void ClearAllImageCache();
    static bool IsFileExistClearedAllImageCache();

    // Versions of pictures that the server announces, by the part of the URL behind the image
    // server's. They are kept in the settings and outlive the pictures.

    /// Drops an older picture; its next download asks for that version.
    static void ClearImageCache(const std::string& url, int version);
    /// A list of objects with "url" and "version".
    static void ClearImageCaches(const JSONElement& versions);
};

}  // namespace game
