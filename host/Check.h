#pragma once

#include <filesystem>

namespace host {

/// `gameview check`: prints every mistake in the content and samples folders, with file, line, node
/// and field; also the sprites that nobody has drawn, and files that nobody can read. 1 when there
/// are some, else 0.
int CheckFiles(const std::filesystem::path& samples);

}  // namespace host
