/*
 * Fills a HostSettings from host.xml; its FIELDS list tells ReadRecord which members to read.
 */
#include "host/HostSettings.h"

#include "engine/core/SceneFile.h"

namespace host {

HostSettings HostSettings::Load(const std::filesystem::path& samples) {
    HostSettings settings;
    engine::SceneFile::ReadRecord(samples / "host.xml", "HostSettings",
                                  engine::FieldsOf<HostSettings>(), &settings);
    return settings;
}

}  // namespace host
