#include "engine/sound/AudioClip.h"

#include <fstream>
#include <iterator>

#include "engine/core/Resources.h"
#include "engine/sound/SoundReader.h"

namespace engine {

namespace {

const AssetLoader<AudioClip> s_loader{
    {".ogg", ".wav"}, [](const std::filesystem::path& file) {
        std::ifstream in(file, std::ios::binary);
        return std::make_unique<AudioClip>(std::string(std::istreambuf_iterator<char>(in), {}));
    }};

}  // namespace

AudioClip::AudioClip(std::string file)
    : m_file(std::make_shared<const std::string>(std::move(file))) {
    const SoundReader reader(m_file);
    m_length = static_cast<float>(static_cast<double>(reader.Frames()) / reader.Rate());
}

}  // namespace engine
