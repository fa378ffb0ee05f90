/*
 * Reads a file whole or lists the files of a folder, with an empty result when there is no such
 * file or folder.
 */
#include "host/Files.h"

#include <algorithm>
#include <fstream>
#include <iterator>

namespace host {

std::optional<std::string> ReadFile(const std::filesystem::path& file) {
    std::error_code unreadable;
    // On Linux a folder can be opened like a file, so it is turned away here.
    if (!std::filesystem::is_regular_file(file, unreadable)) return {};
    std::ifstream stream(file, std::ios::binary);
    if (!stream) return {};
    return std::string(std::istreambuf_iterator(stream), {});
}

std::vector<std::filesystem::path> FilesBelow(const std::filesystem::path& folder) {
    std::vector<std::filesystem::path> files;
    if (!std::filesystem::is_directory(folder)) return files;
    for (const auto& entry : std::filesystem::recursive_directory_iterator(folder)) {
        if (entry.is_regular_file()) files.push_back(entry.path());
    }
    // The iterator promises no order.
    std::ranges::sort(files);
    return files;
}

}  // namespace host
