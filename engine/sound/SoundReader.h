#pragma once

#include <cstdint>
#include <memory>
#include <string>
#include <vector>

struct sf_private_tag;

namespace engine {

/// Unpacks the bytes of a sound file from start to end.
class SoundReader {
public:
    /// Throws std::runtime_error when the bytes are no sound.
    explicit SoundReader(std::shared_ptr<const std::string> file);
    ~SoundReader();
    SoundReader(const SoundReader&) = delete;

    int64_t Frames() const { return m_frames; }  // samples for each channel
    int Rate() const { return m_rate; }

    /// Up to that many samples for left and right, in turn; fewer only at the end. A mono sound has
    /// the same for both, so that it is as loud as a stereo one.
    const std::vector<int16_t>& Read(int count);
    void Seek(double seconds);

private:
    std::shared_ptr<const std::string> m_file;
    int64_t m_position = 0;  // in the file, for libsndfile
    sf_private_tag* m_reader = nullptr;
    int64_t m_frames = 0;
    int m_channels = 0;
    int m_rate = 0;
    std::vector<float> m_values;  // as they are in the file, -1 to 1
    std::vector<int16_t> m_samples;
};

}  // namespace engine
