#pragma once

#include <filesystem>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

/// Files of the device. Failures are answers, not exceptions: a disk may be full, a cache folder
/// may vanish while the game runs.
class Files {
public:
    using Path = std::filesystem::path;

    /// Where saved settings and bundles live, and below it what may be deleted at any time.
    static const Path& DataFolder();
    static Path CacheFolder() { return DataFolder() / "cache"; }
    /// The host's choice, made before the first frame.
    static void SetDataFolder(Path folder);

    /// None when it isn't there or can't be read.
    static std::optional<std::string> Read(const Path& file);
    /// Replaces the file whole: whoever reads it sees the old or the new text, never a part. Makes
    /// its folder when it is missing. False, and nothing left behind, when that fails.
    static bool Write(const Path& file, std::string_view bytes);
    static bool Append(const Path& file, std::string_view bytes);
    static bool Exists(const Path& file);
    static bool Rename(const Path& from, const Path& to);
    static bool Delete(const Path& fileOrFolder);
    static std::vector<Path> List(const Path& folder);  // sorted; of files and folders

    /// A relative path without "..": names from outside that pass this stay in their folder.
    static bool StaysInside(const Path& path);
};

}  // namespace engine
