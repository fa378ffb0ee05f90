/*
 * Loads sound files as assets and works out their length once, from the frame count and rate.
 */
#include "engine/sound/AudioClip.h"

#include "engine/core/Resources.h"
#include "engine/files/Files.h"
#include "engine/sound/SoundReader.h"

namespace engine {

namespace {

const AssetLoader<AudioClip> s_loader{
    {".ogg", ".wav"}, [](const std::filesystem::path& file) {
        return std::make_unique<AudioClip>(Files::Read(file).value_or(""));
    }};

}  // namespace

AudioClip::AudioClip(std::string file)
    : m_file(std::make_shared<const std::string>(std::move(file))) {
    // Only needed for the length; it shares the bytes with m_file instead of copying them.
    const SoundReader reader(m_file);
    m_length = static_cast<float>(static_cast<double>(reader.Frames()) / reader.Rate());
}

}  // namespace engine
