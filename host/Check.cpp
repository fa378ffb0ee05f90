#include "host/Check.h"

#include <fmt/format.h>

#include "engine/core/Log.h"
#include "engine/core/SceneFile.h"
#include "engine/core/World.h"
#include "host/Files.h"
#include "host/HostSettings.h"
#include "host/PlayScript.h"
#include "host/SampleReplies.h"

using namespace engine;

namespace host {

int CheckFiles(const std::filesystem::path& samples) {
    const World world;
    // Templates log their mistakes when a scene loads them. They are checked on their own as well.
    Log::SetPrinted(static_cast<LogLevel>(static_cast<int>(LogLevel::Exception) + 1));
    std::vector<std::string> problems;
    size_t count = 0;
    for (const char* folder : {"scenes", "resources", "bundles"}) {
        for (const auto& file : FilesBelow(Resources::Folder() / folder)) {
            if (file.extension() != ".xml") continue;
            ++count;
            std::ranges::move(SceneFile::Check(file), std::back_inserter(problems));
        }
    }
    std::ranges::move(SampleReplies::Check(samples), std::back_inserter(problems));
    const auto check = [&](auto load) {
        try {
            load();
        } catch (const std::exception& error) {
            problems.emplace_back(error.what());
        }
    };
    check([&] { HostSettings::Load(samples); });
    for (const auto& file : FilesBelow(samples / "scripts")) check([&] { PlayScript::Load(file); });
    for (const std::string& problem : problems) fmt::print("{}\n", problem);
    fmt::print("{} scenes, templates and tables, {} mistakes\n", count, problems.size());
    return problems.empty() ? 0 : 1;
}

}  // namespace host
