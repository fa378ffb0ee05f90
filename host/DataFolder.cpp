#include "host/DataFolder.h"

#include <cstdlib>
#include <stdexcept>

#include "engine/files/Files.h"
#include "engine/files/Settings.h"

using engine::Files;

namespace host {

DataFolder::DataFolder(const Options& options) {
    if (!options.data.empty()) {
        Files::SetDataFolder(options.data);
    } else if (options.headless) {
        std::string name = std::filesystem::temp_directory_path() / "gameview-XXXXXX";
        if (!mkdtemp(name.data())) throw std::runtime_error("there can be no folder " + name);
        m_temporary = name;
        Files::SetDataFolder(m_temporary);
    } else if (const char* home = std::getenv("HOME")) {
        Files::SetDataFolder(std::filesystem::path(home) / ".local/share/gameview");
    }
}

DataFolder::~DataFolder() {
    engine::Settings::Close();
    if (!m_temporary.empty()) Files::Delete(m_temporary);
}

}  // namespace host
