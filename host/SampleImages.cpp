/*
 * Answers the requests that the view sends to an image server, and keeps its bundles and cached
 * pictures in step with the files on disk. Answer goes from the specific to the general: bundles,
 * painted files, layered parts, drawn cards and at last a simple picture. Bundle versions and the
 * state of the pictures both come from StateOf, which turns names, sizes and times of files into a
 * number. BundleFolders decides for versions, checks and packing alike which folders make up a
 * bundle.
 */
#include "host/SampleImages.h"

#include <fmt/format.h>

#include "engine/core/Resources.h"
#include "engine/core/Text.h"
#include "engine/data/Json.h"
#include "engine/files/Files.h"
#include "game/resources/AssetBundleManager.h"
#include "game/resources/ImageCache.h"
#include "host/BundlePacker.h"
#include "host/Files.h"
#include "host/Reports.h"
#include "host/SamplePicture.h"

using engine::JsonDocument;
using engine::JsonValue;
using engine::JsonWriter;

namespace host {

namespace {

// What people write, and the atlases that the build packs from content/art.
constexpr const char* ContentFolders[] = {"bundles", "packed/bundles"};

/// A number that changes with the folders' files; never 0.
int StateOf(const std::vector<std::filesystem::path>& folders) {
    std::string state;
    for (const auto& folder : folders) {
        for (const auto& file : FilesBelow(folder)) {
            // Paths are relative to the folder, so the same files elsewhere give the same text if
            // their sizes and times agree.
            state += fmt::format("{} {} {}\n", file.lexically_relative(folder).string(),
                                 std::filesystem::file_size(file),
                                 std::filesystem::last_write_time(file).time_since_epoch().count());
        }
    }
    // The remainder is at most 999,999,998, so the result is from 1 to 999,999,999 and fits an
    // int. That leaves 0 to mean "no bundle" or "not filled in yet".
    return static_cast<int>(std::hash<std::string>()(state) % 999'999'999) + 1;
}

SampleServer::Reply Missing(std::string message) {
    // Reports the message first, because the next line moves it away.
    Reports::Add(message);
    return {"text/plain; charset=utf-8", std::move(message), 404};
}

}  // namespace

// Members are set up in the order of the class, so m_samples is ready for the two that read from
// it; the parameter has been moved from by then. The cards' state is taken only here, as the
// drawings too are read only once.
SampleImages::SampleImages(std::filesystem::path samples, std::filesystem::path content)
    : m_samples(std::move(samples)),
      m_content(std::move(content)),
      m_cards(m_samples / "cards"),
      m_cardsState(StateOf({m_samples / "cards"})) {}

std::vector<std::filesystem::path> SampleImages::BundleFolders(std::string_view name) const {
    if (!engine::Files::StaysInside(name)) return {};
    const auto sample = m_samples / "bundles" / name;
    // A sample folder replaces the content's bundle entirely. Otherwise the written files and the
    // packed atlases make up one bundle together, the written ones first.
    if (std::filesystem::is_directory(sample)) return {sample};
    std::vector<std::filesystem::path> folders;
    for (const char* bundles : ContentFolders) {
        const auto folder = m_content / bundles / name;
        if (std::filesystem::is_directory(folder)) folders.push_back(folder);
    }
    return folders;
}

std::string SampleImages::WithVersions(const std::string& bootDocument) const {
    const auto document = JsonDocument::Parse(bootDocument);
    // Passes null on, so that a chain of lookups needs one test at its end, whichever step fails.
    const auto find = [](const JsonValue* object, const char* name) {
        return object && object->kind == JsonValue::Kind::Object ? object->Find(name) : nullptr;
    };
    JsonValue* bundles = find(find(document ? &document->Root() : nullptr, "param"), "bundles");
    // The list takes the place of the text "all" within the parsed document, and the rest is
    // written out again around it.
    if (bundles && bundles->kind == JsonValue::Kind::Text && bundles->Text() == "all") {
        const auto all = JsonDocument::Parse(InstallBundles());
        *bundles = all->Root();
        return JsonWriter().Value(document->Root()).Take();
    }
    if (!bundles || bundles->kind != JsonValue::Kind::List) return bootDocument;
    bool changed = false;
    for (uint32_t i = 0; i < bundles->size; ++i) {
        const JsonValue* name = find(&bundles->items[i], "name");
        JsonValue* version = find(&bundles->items[i], "version");
        // Only an integer 0 asks for a version; any other number in the document stays. A bundle
        // without folders gets 0 again from VersionOf.
        if (!name || !version || version->kind != JsonValue::Kind::Integer ||
            version->integer != 0) {
            continue;
        }
        version->integer = VersionOf(name->Text());
        changed = true;
    }
    // Without a change the caller gets its own text back, not a newly written one.
    return changed ? JsonWriter().Value(document->Root()).Take() : bootDocument;
}

// Collects from the samples and both content folders. The set drops names that occur in several,
// and BundleFolders later settles which of them count.
std::set<std::string> SampleImages::BundleNames() const {
    std::set<std::string> names;
    const auto collect = [&names](const std::filesystem::path& bundles) {
        for (const auto& folder : engine::Files::List(bundles)) names.insert(folder.filename());
    };
    collect(m_samples / "bundles");
    for (const char* bundles : ContentFolders) collect(m_content / bundles);
    return names;
}

std::vector<std::string> SampleImages::CheckBundles() const {
    constexpr uint64_t Most = engine::BundleCache::LargestBundle;
    std::vector<std::string> problems;
    for (const std::string& name : BundleNames()) {
        const auto folders = BundleFolders(name);
        uint64_t size = 0;
        for (const auto& folder : folders) {
            // Adds up the files as they lie on disk, from all folders of the bundle, before any
            // packing.
            for (const auto& file : FilesBelow(folder)) size += std::filesystem::file_size(file);
        }
        if (size <= Most) continue;
        constexpr uint64_t Megabyte = 1 << 20;
        // Rounds up, so that a bundle just over the limit doesn't appear to be equal to it: 3 MB
        // and one byte are shown as 4. A size above the limit also means that there is a folder,
        // so folders[0] exists.
        problems.push_back(fmt::format("{}: has {} MB, and a bundle {} at most",
                                       folders[0].string(), (size + Megabyte - 1) / Megabyte,
                                       Most / Megabyte));
    }
    return problems;
}

std::string SampleImages::InstallBundles() const {
    JsonWriter list;
    list.BeginList();
    for (const std::string& name : BundleNames()) {
        const game::AssetBundleManager::BundleInfo bundle{name, VersionOf(name)};
        // The version follows the files, so an unchanged bundle is found in the cache and not
        // packed again, while a changed one is stored under its new number. The list below must
        // name that same number for the device to find it.
        if (!bundle.isCached()) {
            engine::BundleCache::Store(bundle.url(), bundle.version,
                                       PackBundle(BundleFolders(name)));
        }
        list.BeginObject().Key("name").Value(name).Key("version").Value(bundle.version).EndObject();
    }
    return list.EndList().Take();
}

int SampleImages::VersionOf(std::string_view name) const {
    const auto folders = BundleFolders(name);
    return folders.empty() ? 0 : StateOf(folders);
}

void SampleImages::DropOldPictures() const {
    const auto file = engine::Files::CacheFolder() / "sample-images";
    // The images are looked at now, but the cards count as they were when read: until they are
    // read again, pictures still come out of the old drawings.
    const auto state = fmt::format("{} {}", StateOf({m_samples / "images"}), m_cardsState);
    // A missing file equals no state, so the first run clears the cache. The state is written
    // after clearing; if the run breaks off in between, the next one clears again.
    if (engine::Files::Read(file) == state) return;
    game::ImageCache::ClearAllImageCache();
    engine::Files::Write(file, state);
}

std::string SampleImages::DrawLayers(std::string_view path) const {
    const std::string names = std::filesystem::path(path).stem().string();
    engine::Picture whole;
    for (const std::string_view name : engine::Split(names, '~')) {
        const auto file = m_samples / "images/img/parts" / fmt::format("{}.png", name);
        const auto bytes = engine::Files::Read(file);
        // A missing part is left out and the others are still drawn. With none at all, the empty
        // picture is encoded.
        if (!bytes) continue;
        const auto layer = engine::Picture::Decode(*bytes);
        // The first layer gets in this way, since the empty picture has another size. A later
        // layer of a different size replaces everything beneath it.
        if (whole.width != layer.width || whole.height != layer.height) {
            whole = layer;
            continue;
        }
        for (int y = 0; y < whole.height; ++y) {
            for (int x = 0; x < whole.width; ++x) {
                const engine::Colour below = whole.At(x, y), above = layer.At(x, y);
                // Colours aren't multiplied by alpha, so they are weighted here and divided by the
                // result. A half transparent 0.8 over an opaque 0.2 gives alpha 1 and 0.4 + 0.1 =
                // 0.5.
                const float alpha = above.a + below.a * (1 - above.a);
                // Where both are transparent there is nothing to mix, and the division would be by
                // zero.
                if (alpha <= 0) continue;
                const auto mix = [&](float under, float over) {
                    return (over * above.a + under * below.a * (1 - above.a)) / alpha;
                };
                whole.Set(
                    x, y,
                    {mix(below.r, above.r), mix(below.g, above.g), mix(below.b, above.b), alpha});
            }
        }
    }
    return whole.EncodePng();
}

SampleServer::Reply SampleImages::Answer(const SampleServer::Request& request) const {
    // Some screens put a slash too many into a path, or behind the server's address.
    const std::string whole = engine::Replace(request.path, "//", "/");
    // A view into `whole`, as are the parts below, so `whole` has to live until the answer is
    // made.
    std::string_view path = whole;
    while (path.starts_with('/')) path.remove_prefix(1);
    const auto parts = engine::Split(path, '/');
    if (path.ends_with(".game3d") && parts.size() == 5) {  // assetBundle/android/name/version/...
        // The version in the path isn't compared: the answer is packed from the files as they are
        // now. BundleFolders tests the name itself, so this can come before the test of the whole
        // path.
        const auto folders = BundleFolders(parts[2]);
        if (folders.empty()) {
            return Missing(fmt::format("the sample image server has no bundle {}: make {}",
                                       parts[2], (m_content / "bundles" / parts[2]).string()));
        }
        return {"application/zip", PackBundle(folders)};
    }
    if (!engine::Files::StaysInside(path)) return {"text/plain", "no such page", 404};
    const std::string_view type = path.ends_with(".png") ? "image/png" : "image/jpeg";
    // People paint PNGs where the game asks for a JPEG, and the view takes either under any name.
    const auto own = m_samples / "images" / path;
    // For a .png this is the .jpg, for any other name the .png. The file under the requested name
    // is tried first.
    auto other = own;
    other.replace_extension(path.ends_with(".png") ? ".jpg" : ".png");
    for (const auto& file : {own, other}) {
        if (auto bytes = engine::Files::Read(file)) return {std::string(type), *std::move(bytes)};
    }
    // After the painted files, so that someone can paint a finished picture under a layered name.
    if (path.find('~') != path.npos) return {"image/png", DrawLayers(path)};
    if (path.ends_with(".png") || path.ends_with(".jpg")) {
        // None comes back for paths that aren't cards, and also when rsvg-convert fails. The
        // simple picture then steps in, so a path ending in .png or .jpg gets a picture even if
        // nobody painted one.
        if (auto card = m_cards.Draw(path)) return {"image/png", std::move(*card)};
        return {"image/png", DrawSamplePicture(path, m_cards).EncodePng()};
    }
    return Missing(fmt::format("the sample image server has no file {}", path));
}

}  // namespace host
