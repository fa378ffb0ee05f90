#pragma once

#include <filesystem>
#include <string>

namespace host {

/// The files below a folder as a ZIP archive. Equal files give equal bytes.
/// Throws std::runtime_error when one can't be read.
std::string PackBundle(const std::filesystem::path& folder);

}  // namespace host
