/*
 * Creates a uniquely named folder in the system's temporary directory and deletes it when the
 * object goes.
 */
#include "host/TemporaryFolder.h"

#include <cstdlib>
#include <stdexcept>

#include "engine/files/Files.h"

namespace host {

TemporaryFolder::TemporaryFolder() {
    std::string name = std::filesystem::temp_directory_path() / "gameview-XXXXXX";
    // mkdtemp replaces the X's inside name itself.
    if (!mkdtemp(name.data())) throw std::runtime_error("there can be no folder " + name);
    m_path = name;
}

TemporaryFolder::~TemporaryFolder() {
    engine::Files::Delete(m_path);
}

}  // namespace host
