#include "host/DataFolder.h"

#include <cstdlib>

#include "engine/files/Files.h"
#include "engine/files/Settings.h"

using engine::Files;

namespace host {

namespace {

/// The player's session lies in it. A folder that holds other things, such as /tmp, stays as it is.
void KeepToOwner(const std::filesystem::path& folder) {
    std::error_code error;
    std::filesystem::create_directories(folder, error);
    const bool isOurs = Files::List(folder).empty() || Files::Exists(folder / "settings.db");
    if (isOurs) std::filesystem::permissions(folder, std::filesystem::perms::owner_all, error);
}

}  // namespace

DataFolder::DataFolder(const Options& options) {
    if (!options.data.empty()) {
        Files::SetDataFolder(options.data);
    } else if (options.headless) {
        Files::SetDataFolder(m_temporary.emplace().Path());
    } else if (const char* home = std::getenv("HOME")) {
        Files::SetDataFolder(std::filesystem::path(home) / ".local/share/gameview");
    }
    KeepToOwner(Files::DataFolder());
}

DataFolder::~DataFolder() {
    engine::Settings::Close();
}

}  // namespace host
