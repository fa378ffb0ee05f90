#pragma once

#include <filesystem>
#include <string>
#include <vector>

namespace host {

/// The files below these folders as a ZIP archive. Equal files give equal bytes.
/// Throws std::runtime_error when one can't be read.
std::string PackBundle(const std::vector<std::filesystem::path>& folders);

}  // namespace host
