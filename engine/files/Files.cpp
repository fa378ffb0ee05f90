/*
 * Wraps the standard file functions so that a failed operation is answered with false, an absent
 * value or an empty list. Write builds a second file and renames it over the first. The data
 * folder is one path shared by the whole program, and CacheFolder follows it when it is changed.
 */
#include "engine/files/Files.h"

#include <fmt/format.h>
#include <unistd.h>

#include <algorithm>
#include <atomic>
#include <fstream>

namespace engine {

namespace {

Files::Path& Folder() {
    std::error_code none;  // a phone has none: the host names another folder
    static Files::Path folder = std::filesystem::temp_directory_path(none) / "gameview";
    return folder;
}

bool WriteAll(const Files::Path& file, std::string_view bytes, std::ios::openmode mode) {
    std::ofstream stream(file, std::ios::binary | mode);
    stream.write(bytes.data(), static_cast<std::streamsize>(bytes.size()));
    // Buffered bytes may reach the disk only now, so a full disk can show itself as late as this;
    // the result is asked for afterwards.
    stream.close();
    return !stream.fail();
}

}  // namespace

const Files::Path& Files::DataFolder() {
    return Folder();
}

void Files::SetDataFolder(Path folder) {
    Folder() = std::move(folder);
}

std::optional<std::string> Files::Read(const Path& file) {
    std::error_code error;
    if (!std::filesystem::is_regular_file(file, error)) return std::nullopt;
    std::ifstream stream(file, std::ios::binary);
    if (!stream) return std::nullopt;
    std::string bytes(static_cast<size_t>(std::filesystem::file_size(file, error)), '\0');
    stream.read(bytes.data(), static_cast<std::streamsize>(bytes.size()));
    // The file may have shrunk since its size was taken; only what was read is kept.
    bytes.resize(static_cast<size_t>(stream.gcount()));
    return stream.bad() ? std::nullopt : std::optional(std::move(bytes));
}

bool Files::Write(const Path& file, std::string_view bytes) {
    static std::atomic<int> count = 0;
    std::error_code error;
    std::filesystem::create_directories(file.parent_path(), error);
    Path part = file;
    // Process and counter keep writers of the same file apart, as in "a.txt.812-3.part".
    part += fmt::format(".{}-{}.part", getpid(), ++count);
    if (WriteAll(part, bytes, std::ios::trunc) && Rename(part, file)) return true;
    std::filesystem::remove(part, error);
    return false;
}

bool Files::Append(const Path& file, std::string_view bytes) {
    std::error_code error;
    std::filesystem::create_directories(file.parent_path(), error);
    return WriteAll(file, bytes, std::ios::app);
}

bool Files::Exists(const Path& file) {
    std::error_code error;
    return std::filesystem::exists(file, error);
}

bool Files::Rename(const Path& from, const Path& to) {
    std::error_code error;
    std::filesystem::rename(from, to, error);
    return !error;
}

bool Files::Delete(const Path& fileOrFolder) {
    std::error_code error;
    // False also when there was nothing to delete. After an error the count is the largest number,
    // so the error is tested as well.
    return std::filesystem::remove_all(fileOrFolder, error) > 0 && !error;
}

std::vector<Files::Path> Files::List(const Path& folder) {
    std::vector<Path> paths;
    std::error_code error;
    for (const auto& entry : std::filesystem::directory_iterator(folder, error)) {
        paths.push_back(entry.path());
    }
    std::ranges::sort(paths);
    return paths;
}

bool Files::StaysInside(const Path& path) {
    // Compares whole parts of the path: "a/../b" is refused, "a..b" passes.
    return !path.empty() && path.is_relative() && std::ranges::find(path, Path("..")) == path.end();
}

}  // namespace engine
