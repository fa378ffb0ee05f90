#pragma once

#include <filesystem>
#include <string>

#include "engine/core/Ref.h"
#include "engine/sound/AudioPlayer.h"

namespace host {

/// The music that the view leaves to the application: music/<name>.ogg in the samples folder.
class HostMusic {
public:
    explicit HostMusic(std::filesystem::path samples) : m_folder(std::move(samples) / "music") {}

    /// Replaces what plays. Without a file it is silent.
    void Play(const std::string& name, float volume, bool loop);
    void Stop();

private:
    std::filesystem::path m_folder;
    engine::Ref<engine::AudioPlayer> m_player;
};

}  // namespace host
