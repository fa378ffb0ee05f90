#pragma once

#include <filesystem>
#include <vector>

namespace host {

/// All files below a folder, sorted by path. None when there is no such folder.
std::vector<std::filesystem::path> FilesBelow(const std::filesystem::path& folder);

}  // namespace host
