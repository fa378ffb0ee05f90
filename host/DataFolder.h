#pragma once

#include <optional>

#include "host/Options.h"
#include "host/TemporaryFolder.h"

namespace host {

/// Where saved settings and caches are while the program runs. A headless run gets a new folder
/// that goes with it, unless the arguments name one.
class DataFolder {
public:
    explicit DataFolder(const Options& options);
    ~DataFolder();
    DataFolder(const DataFolder&) = delete;

private:
    std::optional<TemporaryFolder> m_temporary;  // none: the folder stays
};

}  // namespace host
