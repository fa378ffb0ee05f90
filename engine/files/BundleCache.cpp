/*
 * Keeps each bundle as an unpacked folder on the disk, and reads assets out of it on demand.
 * Unpack fills a folder of its own, writes the fingerprint of all files into the mark, and only
 * then renames the folder into place; Has looks for that mark, and IsSound compares it with the
 * files. BundleDownload moves through check, request and unpacking as its Done is called again and
 * again, with the slow work on other threads. An opened Bundle maps names to files and remembers
 * what it has loaded.
 */
#include "engine/files/BundleCache.h"

#include <unistd.h>
#include <zip.h>

#include <algorithm>
#include <chrono>
#include <future>

#include "engine/core/Log.h"
#include "engine/data/Cipher.h"

namespace engine {

namespace {

/// How much an archive may unpack to. Sound ones grow ten times at most, but small ones may hold
/// long tables.
uint64_t MostUnpacked(uint64_t packed) {
    constexpr uint64_t MostGrowth = 100, AlwaysAllowed = 4 << 20;
    // An archive of 10 KiB may reach 4 MiB, since a hundredfold would be less; one of 1 MiB may
    // reach 100 MiB; one of 10 MiB is held to the 256 MiB of LargestBundle.
    return std::clamp(packed * MostGrowth, AlwaysAllowed, BundleCache::LargestBundle);
}

/// Not in the cache folder: a phone clears that also while the game sleeps with bundles open.
Files::Path AllBundles() {
    return Files::DataFolder() / "bundles";
}

/// Written last: a line with the checksum and name of each file.
constexpr std::string_view CompleteMark = ".complete";

// The mark is left out because it holds this very text. A file that can't be read counts as empty,
// and a missing folder gives an empty text.
std::string Fingerprint(const Files::Path& folder) {
    std::vector<std::string> lines;
    std::error_code error;
    for (const auto& entry : std::filesystem::recursive_directory_iterator(folder, error)) {
        if (!entry.is_regular_file() || entry.path().filename() == CompleteMark) continue;
        lines.push_back(fmt::format("{} {}\n", Sha1(Files::Read(entry.path()).value_or("")),
                                    entry.path().lexically_relative(folder).string()));
    }
    // Folders are listed in no fixed order; without sorting, the same files could give different
    // texts.
    std::ranges::sort(lines);
    return fmt::format("{}", fmt::join(lines, ""));
}

/// By another copy of the program.
bool IsBeingUnpacked(const Files::Path& folder) {
    constexpr std::chrono::minutes LongestWork{5};
    std::error_code error;
    const auto begun = std::filesystem::last_write_time(folder, error);
    // The ending is the one that Unpack gives its working folder. The difference is taken without
    // its sign, so that a folder dated slightly ahead of the clock also counts as being worked on.
    return folder.extension() == ".part" && !error &&
           std::chrono::abs(std::filesystem::file_time_type::clock::now() - begun) < LongestWork;
}

/// Throws std::runtime_error for anything that isn't a sound archive of plain files.
void UnpackInto(const Files::Path& folder, std::string_view archive) {
    zip_error_t error;
    zip_error_init(&error);
    // The 0 leaves the bytes with the caller: they aren't copied, and must outlive the opened
    // archive.
    zip_source_t* source = zip_source_buffer_create(archive.data(), archive.size(), 0, &error);
    zip_t* opened =
        source ? zip_open_from_source(source, ZIP_RDONLY | ZIP_CHECKCONS, &error) : nullptr;
    if (!opened) {
        // The archive takes over the source only when opening succeeds; after a failure it is
        // still ours to free. The reason is copied before the error that owns its text is
        // released.
        zip_source_free(source);
        const std::string reason = zip_error_strerror(&error);
        zip_error_fini(&error);
        throw std::runtime_error("not a bundle: " + reason);
    }
    const std::unique_ptr<zip_t, decltype(&zip_discard)> zip(opened, &zip_discard);
    if (archive.empty()) throw std::runtime_error("not a bundle: it is empty");
    uint64_t total = 0;
    const auto count = static_cast<zip_uint64_t>(zip_get_num_entries(zip.get(), 0));
    for (zip_uint64_t i = 0; i < count; ++i) {
        zip_stat_t entry;
        if (zip_stat_index(zip.get(), i, 0, &entry) != 0) throw std::runtime_error("damaged entry");
        const std::string name = entry.name;
        // Folders need no entry of their own, since Files::Write makes those that a file needs.
        // Empty ones are not kept.
        if (name.ends_with('/')) continue;
        // On a phone's file system a backslash is an ordinary character, so StaysInside would take
        // "..\x" for one plain name; hence the second test.
        if (!Files::StaysInside(name) || name.find('\\') != name.npos) {
            throw std::runtime_error("an entry leaves the bundle's folder: " + name);
        }
        total += entry.size;
        // Compares the sum so far, before memory for this entry is taken, so that many middling
        // entries count together.
        if (total > MostUnpacked(archive.size())) {
            throw std::runtime_error("larger than a bundle may be");
        }
        std::string bytes(entry.size, '\0');
        const std::unique_ptr<zip_file_t, decltype(&zip_fclose)> file(
            zip_fopen_index(zip.get(), i, 0), &zip_fclose);
        // The checksum is compared when the end is reached: by reading past it.
        char past;
        // The second read must give 0: a negative answer is a failed checksum, and 1 would be an
        // entry longer than it states.
        if (!file ||
            zip_fread(file.get(), bytes.data(), bytes.size()) !=
                static_cast<zip_int64_t>(bytes.size()) ||
            zip_fread(file.get(), &past, 1) != 0) {
            throw std::runtime_error("damaged entry " + name);
        }
        if (!Files::Write(folder / name, bytes)) throw std::runtime_error("can't write " + name);
    }
}

}  // namespace

// Only the last ending is cut: "maps/park.json" becomes "maps/park". Files that differ only in
// their ending share one name, and LoadAs chooses among them by type.
Bundle::Bundle(Files::Path folder) : m_folder(std::move(folder)) {
    std::error_code error;
    for (const auto& entry : std::filesystem::recursive_directory_iterator(m_folder, error)) {
        if (!entry.is_regular_file() || entry.path().filename() == CompleteMark) continue;
        const Files::Path inside = entry.path().lexically_relative(m_folder);
        const std::string name = (inside.parent_path() / inside.stem()).string();
        m_files[name].push_back(entry.path());
    }
}

Bundle::~Bundle() = default;

std::vector<std::string> Bundle::Names() const {
    std::vector<std::string> names;
    for (const auto& [name, files] : m_files) names.push_back(name);
    return names;
}

// Reading an asset may call this again through Neighbours, for the assets that it names. A failure
// isn't remembered: the next call tries the files again.
Asset* Bundle::LoadAs(const std::type_info& type, std::string_view name) {
    const std::string key = fmt::format("{} {}", type.name(), name);
    // The type is part of the key, so one name can be loaded as several types. A key that is new
    // here gets an empty entry, for which Get answers null.
    if (Asset* const loaded = m_loaded[key].Get()) return loaded;
    const auto files = m_files.find(name);
    if (files == m_files.end()) return nullptr;
    // When A names B and B names A, the inner request for A finds its key here and gets null,
    // which ends the circle. The key has to be erased once the reading is over, or the asset could
    // never be read again.
    if (!m_reading.insert(key).second) {
        Log::Error("{}: {} needs itself", m_folder.string(), name);
        return nullptr;
    }
    // The first file that yields an asset wins. One that throws is logged, and the next is tried.
    for (const Files::Path& file : files->second) {
        if (!Resources::CanRead(type, file)) continue;
        try {
            auto asset = Resources::Read(type, file, Neighbours());
            if (!asset) continue;
            asset->SetName(std::string(name));
            asset->SetShared();
            // Noted before the asset is handed to Keep, because the pointer is moved away there.
            m_loaded[key] = {asset.get(), ObjectTable::HandleOf(*asset)};
            Resources::Keep(std::move(asset));
            break;
        } catch (const std::exception& error) {
            Log::Error("{}: {}", file.string(), error.what());
        }
    }
    m_reading.erase(key);
    return m_loaded[key].Get();
}

// The map of files stays, so a later Load reads the assets anew.
void Bundle::Unload() {
    for (const auto& [key, loaded] : m_loaded) Resources::Destroy(loaded.Get());
    m_loaded.clear();
}

// The hash turns any URL into a valid folder name of fixed length. Versions of one URL lie side by
// side.
Files::Path BundleCache::FolderOf(std::string_view url, int version) {
    return AllBundles() / fmt::format("{}-{}", Sha1(url), version);
}

bool BundleCache::Has(std::string_view url, int version) {
    return Files::Exists(FolderOf(url, version) / CompleteMark);
}

void BundleCache::Drop(std::string_view url, int version) {
    Files::Delete(FolderOf(url, version));
}

// Without its mark a folder no longer counts as cached. DeleteLeftovers removes it in a later run,
// unless Unpack has given it a mark again.
void BundleCache::Clear() {
    for (const Files::Path& folder : Files::List(AllBundles())) {
        Files::Delete(folder / CompleteMark);
    }
}

void BundleCache::DeleteLeftovers() {
    using Clock = std::filesystem::file_time_type::clock;
    constexpr std::chrono::days LongestUnused{14};  // a server may go back to a former version
    constexpr std::chrono::days LongestPause{7};    // of the player; the rest of it doesn't count
    const Files::Path formerPlace = Files::CacheFolder() / "bundles";
    // The move fails when the new place already holds bundles; then those in the former place are
    // deleted.
    if (!Files::Rename(formerPlace, AllBundles())) Files::Delete(formerPlace);
    const auto now = Clock::now();
    std::vector<std::pair<Files::Path, Clock::duration>> unused;
    for (const Files::Path& folder : Files::List(AllBundles())) {
        std::error_code error;
        const auto opened = std::filesystem::last_write_time(folder / CompleteMark, error);
        // No mark can be read: the folder is unfinished or was cleared, and goes unless another
        // process is filling it now.
        if (error) {
            if (!IsBeingUnpacked(folder)) Files::Delete(folder);
        } else if (opened <= now) {  // else the clock is behind, or was ahead
            unused.emplace_back(folder, now - opened);
        }
    }
    auto pause = Clock::duration::max();
    for (const auto& [folder, time] : unused) pause = std::min(pause, time);
    // Bundles unused for 30, 32 and 50 days give a pause of 30, of which 23 are skipped. They
    // count as 7, 9 and 27 days, so only the last is deleted.
    const auto skipped = std::max<Clock::duration>(pause - LongestPause, Clock::duration::zero());
    for (const auto& [folder, time] : unused) {
        const auto counted = time - skipped;
        std::error_code error;
        // The shortened time is written back. Otherwise the first bundle opened after the pause
        // would end the skipping, and at the next start the others would count their full age.
        if (counted > LongestUnused)
            Files::Delete(folder);
        else
            std::filesystem::last_write_time(folder / CompleteMark, now - counted, error);
    }
}

// Does not check the files: callers come here after IsSound or a successful Unpack. The new time
// of the mark is what DeleteLeftovers counts from.
std::unique_ptr<Bundle> BundleCache::OpenSound(const Files::Path& folder) {
    std::error_code error;  // on a full disk its last time stays
    std::filesystem::last_write_time(folder / CompleteMark,
                                     std::filesystem::file_time_type::clock::now(), error);
    return std::make_unique<Bundle>(folder);
}

// Reads and hashes every file before it returns, on the calling thread. BundleDownload does the
// same check on another one.
std::unique_ptr<Bundle> BundleCache::Open(std::string_view url, int version) {
    if (!Has(url, version)) return nullptr;
    const Files::Path folder = FolderOf(url, version);
    if (IsSound(folder)) return OpenSound(folder);
    Log::Error("{}: the cached bundle is damaged; it will be fetched again", url);
    Drop(url, version);
    return nullptr;
}

bool BundleCache::IsSound(const Files::Path& folder) {
    return Files::Read(folder / CompleteMark) == Fingerprint(folder);
}

std::string BundleCache::Unpack(const Files::Path& folder, std::string_view archive) {
    // Beside the final folder, so that the rename stays within one file system.
    Files::Path part = folder;
    part += fmt::format(".{}.part", getpid());  // other copies of the program may do the same
    Files::Delete(part);
    try {
        std::error_code error;
        std::filesystem::create_directories(part, error);
        UnpackInto(part, archive);
        const std::string fingerprint = Fingerprint(part);
        if (!Files::Write(part / CompleteMark, fingerprint)) {
            throw std::runtime_error("can't be stored");
        }
        // Fails when the folder already has files in it, for instance after Clear took only its
        // mark.
        if (Files::Rename(part, folder)) return {};
        // The files that are there may be open, also in another copy of the program.
        if (Fingerprint(folder) == fingerprint &&
            Files::Rename(part / CompleteMark, folder / CompleteMark)) {
            Files::Delete(part);
            return {};
        }
        Files::Delete(folder);
        if (!Files::Rename(part, folder)) throw std::runtime_error("can't be stored");
        return {};
    } catch (const std::exception& error) {
        Files::Delete(part);
        return error.what();
    }
}

bool BundleCache::Store(std::string_view url, int version, std::string_view archive) {
    const std::string error = Unpack(FolderOf(url, version), archive);
    if (!error.empty()) Log::Error("{}: {}", url, error);
    return error.empty();
}

struct BundleDownload::Work {
    // A future from std::async waits in its destructor, so destroying a download blocks until its
    // running work has ended. The result can be taken once; Done drops the Work right after.
    std::future<std::string> error;

    explicit Work(std::function<std::string()> work)
        : error(std::async(std::launch::async, std::move(work))) {}

    /// Most cached bundles are checked in less time than this; a whole frame for each would add up
    /// to seconds.
    bool IsDone() const {
        constexpr int ShortWait = 5;  // milliseconds
        const std::chrono::milliseconds patience(std::max(WebRequest::Patience(), ShortWait));
        return error.wait_for(patience) == std::future_status::ready;
    }
};

BundleDownload::BundleDownload(std::string url, int version)
    : m_url(std::move(url)), m_version(version) {
    if (!BundleCache::Has(m_url, m_version)) {
        Fetch();
        return;
    }
    // The work holds its own copy of the path and nothing of this object.
    m_check = std::make_unique<Work>([folder = BundleCache::FolderOf(m_url, m_version)] {
        return BundleCache::IsSound(folder) ? "" : "the cached bundle is damaged";
    });
}

BundleDownload::~BundleDownload() = default;

void BundleDownload::Fetch() {
    m_request = std::make_unique<WebRequest>(
        m_url, WebRequest::Options{.mostBytes = static_cast<int64_t>(BundleCache::LargestBundle)});
}

void BundleDownload::Open() {
    m_bundle = BundleCache::OpenSound(BundleCache::FolderOf(m_url, m_version));
}

// Has to be called until it gives true, since nothing moves on between calls. The stages stand in
// order, so one call can pass through several: a damaged bundle leads to a request, and a finished
// request to unpacking.
bool BundleDownload::Done() {
    if (m_check) {
        if (!m_check->IsDone()) return false;
        const std::string damage = m_check->error.get();
        m_check.reset();
        if (damage.empty()) {
            Open();
        } else {
            Log::Error("{}: {}; it is fetched again", m_url, damage);
            BundleCache::Drop(m_url, m_version);
            Fetch();
        }
    }
    if (m_request && m_request->Done()) {
        m_error = m_request->Error();
        if (m_error.empty()) {
            // Takes the bytes out of the request before it is dropped below. After a failed
            // request nothing is unpacked, and Done gives true with the error set.
            m_unpacking = std::make_unique<Work>([folder = BundleCache::FolderOf(m_url, m_version),
                                                  archive = m_request->TakeBytes()] {
                return BundleCache::Unpack(folder, archive);
            });
        }
        m_request.reset();
    }
    if (m_unpacking) {
        if (!m_unpacking->IsDone()) return false;
        m_error = m_unpacking->error.get();
        m_unpacking.reset();
        if (m_error.empty())
            Open();
        else
            Log::Error("{}: {}", m_url, m_error);
    }
    // Check and unpacking are over here, so only a running request is left to wait for.
    return !m_request;
}

Wait BundleDownload::Finished() {
    return Until([this] { return Done(); });
}

float BundleDownload::Progress() const {
    // Also 1 while a cached bundle is checked or an archive is unpacked, so 1 doesn't mean done.
    return m_request ? m_request->Progress() : 1;
}

}  // namespace engine
