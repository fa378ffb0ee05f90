#pragma once

#include <memory>
#include <string>

#include "engine/core/Asset.h"

namespace engine {

/// A sound in a file: OGG or WAV, mono or stereo. It stays packed in memory; a SoundReader unpacks
/// it while it plays.
class AudioClip : public Asset {
public:
    /// Takes the bytes of a file. Throws std::runtime_error when they are no sound.
    explicit AudioClip(std::string file);

    float Length() const { return m_length; }  // in seconds, at its own pitch
    const std::shared_ptr<const std::string>& File() const { return m_file; }

private:
    std::shared_ptr<const std::string> m_file;
    float m_length = 0;
};

}  // namespace engine
