/*
 * Keeps downloaded pictures as files named by a hash of their URL, and drops them when the server
 * announces a newer version. The functions hold no state in memory: what is cached is read from
 * the folder, and the versions from the settings. FILL_CALLS hands some of them to ResourceCalls,
 * through which other code reaches the cache.
 */
#include "game/resources/ImageCache.h"

#include "engine/data/Cipher.h"
#include "engine/files/Settings.h"
#include "engine/graphics/Texture.h"
#include "game/app/Debug.h"
#include "game/app/Native.h"
#include "game/app/ResourceCalls.h"
#include "game/data/JSONElement.h"

namespace game {

FILL_CALLS(
    ResourceCalls::ImageCachePath = ImageCache::IMAGECACHE_PATH,
    ResourceCalls::ClearAllImageCache = ImageCache::ClearAllImageCache,
    ResourceCalls::ClearImageCaches =
        [](const std::string& reply) {
            ImageCache::ClearImageCaches(JSONElement(reply).getElement("versions"));
        },
    ResourceCalls::CachedImage =
        [](const std::string& url) {
            // An empty string tells the caller that the picture isn't cached.
            return ImageCache::IsCached(url) ? ImageCache::GetCachePathFromURL(url) : "";
        },
    ResourceCalls::CacheImage =
        [](const std::string& url, const std::string& bytes) {
            ImageCache::write2CacheImage(url, bytes);
        })

namespace {

/// A web page in place of a picture isn't one, and a placeholder is worth nothing. Whether all of
/// it is sound shows when it is decoded: TextureManager then drops what isn't.
bool IsPicture(std::string_view bytes) {
    try {
        const Picture::Size size = Picture::SizeOf(bytes);
        // One differing side is enough: only a picture with both sides equal to PlaceholderSide is
        // refused.
        return size.width != Texture::PlaceholderSide || size.height != Texture::PlaceholderSide;
    } catch (const std::exception&) {
        // SizeOf throws on bytes it can't read as a picture, and that counts as a no.
        return false;
    }
}

}  // namespace

std::string ImageCache::IMAGECACHE_PATH() {
    return (Files::CacheFolder() / "game").string();
}

std::string ImageCache::URLToFileName(std::string_view url) {
    // The whole URL is hashed, so addresses that differ only in "?p=2" and "?p=3" get separate
    // files. A change to this naming, even to the case of the letters, would leave the files
    // already kept unfound.
    std::string name = Sha1(url);
    for (char& digit : name) digit = static_cast<char>(std::toupper(digit));
    return name;
}

std::string ImageCache::GetCachePath4FileIO(std::string_view imgName) {
    return fmt::format("{}/{}", IMAGECACHE_PATH(), imgName);
}

std::string ImageCache::GetCachePath(std::string_view imgName) {
    return "file://" + GetCachePath4FileIO(imgName);
}

bool ImageCache::ExistsImage(std::string_view imgName) {
    return Files::Exists(GetCachePath4FileIO(imgName));
}

std::optional<std::string> ImageCache::GetCachedData(std::string_view filename) {
    return Files::Read(GetCachePath4FileIO(filename));
}

void ImageCache::write2CacheImage(std::string_view url, std::string_view download) {
    const std::string path = GetCachePath4FileIO(URLToFileName(url));
    // A file that exists is never overwritten, so a newer version gets in only after
    // ClearImageCache has deleted the old one.
    if (download.empty() || Files::Exists(path) || !IsPicture(download)) return;
    if (!Files::Write(path, download)) Debug::LogError("can't keep {} in the cache", url);
}

bool ImageCache::DeleteImageCacheAtPath(std::string_view imgName) {
    const std::string path = GetCachePath4FileIO(imgName);
    Debug::LogWarning("Delete File:{}", path);
    return Files::Delete(path);
}

void ImageCache::ClearAllImageCache() {
    for (const Files::Path& file : Files::List(IMAGECACHE_PATH())) {
        Files::Delete(file);
        Debug::LogWarning("Cache Delete:{}", file.string());
    }
    // Written last, since the loop would otherwise delete the marker along with the pictures.
    Files::Write(IMAGECACHE_CLEARED_FILE_PATH(), "");
}

bool ImageCache::IsFileExistClearedAllImageCache() {
    return Files::Exists(IMAGECACHE_CLEARED_FILE_PATH());
}

void ImageCache::ClearImageCache(const std::string& url, int version) {
    // Version 0 forgets the stored version and leaves the picture where it is.
    if (version == 0) return Settings::Delete(url);
    const int stored = Settings::GetInt(url);
    if (stored >= version) return;
    // The settings use the short URL as their key, but the file name comes from the full one, as
    // at the download.
    const std::string imgName = URLToFileName(Native::getImageBaseUrl() + url);
    if (ExistsImage(imgName)) {
        const bool deleted = DeleteImageCacheAtPath(imgName);
        Debug::LogWarning("CachedVersion : {}", stored);
        Debug::LogWarning("Delete URL : {}", url);
        if (!deleted || ExistsImage(imgName)) {
            Debug::LogError("Cache Delete Error : {}", url);
            return;  // the next list brings it again
        }
    }
    // Reached also when no picture was cached. With 3 stored, an announced 3 ends early above,
    // while 4 deletes the file and is stored here.
    Settings::SetInt(url, version);
}

void ImageCache::ClearImageCaches(const JSONElement& versions) {
    for (const JSONElement version : versions) {
        if (version.ContainsKey("url") && version.ContainsKey("version")) {
            ClearImageCache(version.getValueString("url"), version.getValueInt("version"));
        }
    }
    // One flush after the loop saves the changes of the whole list together.
    Settings::Flush();
}

}  // namespace game
