#pragma once

#include <filesystem>

namespace host {

/// A new folder of this program's own, which goes with it. Several programs don't meet in it.
class TemporaryFolder {
public:
    TemporaryFolder();
    ~TemporaryFolder();
    TemporaryFolder(const TemporaryFolder&) = delete;

    const std::filesystem::path& Path() const { return m_path; }

private:
    std::filesystem::path m_path;
};

}  // namespace host
