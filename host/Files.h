#pragma once

#include <filesystem>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace host {

/// None when there is no such file.
std::optional<std::string> ReadFile(const std::filesystem::path& file);

/// All files below a folder, sorted by path. None when there is no such folder.
std::vector<std::filesystem::path> FilesBelow(const std::filesystem::path& folder);

}  // namespace host
