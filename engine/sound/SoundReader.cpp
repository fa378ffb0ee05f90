/*
 * Decodes a sound held in memory through libsndfile, whose file access is replaced by callbacks on
 * m_file and m_position. Read always gives interleaved 16-bit stereo, whatever the source has, and
 * goes on where the last Read or Seek left off.
 */
#include "engine/sound/SoundReader.h"

#include <fmt/format.h>
#include <sndfile.h>

#include <algorithm>
#include <cstring>
#include <stdexcept>

namespace engine {

SoundReader::SoundReader(std::shared_ptr<const std::string> file) : m_file(std::move(file)) {
    // libsndfile keeps the pointer to this object, so it never moves.
    static SF_VIRTUAL_IO access = {
        .get_filelen = [](void* self) -> sf_count_t {
            return static_cast<sf_count_t>(static_cast<SoundReader*>(self)->m_file->size());
        },
        .seek = [](sf_count_t offset, int from, void* data) -> sf_count_t {
            auto& self = *static_cast<SoundReader*>(data);
            const auto size = static_cast<int64_t>(self.m_file->size());
            const int64_t start = from == SEEK_SET ? 0 : from == SEEK_CUR ? self.m_position : size;
            // Kept within the file, so that the read callback never finds a negative rest.
            return self.m_position = std::clamp<int64_t>(start + offset, 0, size);
        },
        .read = [](void* target, sf_count_t wanted, void* data) -> sf_count_t {
            auto& self = *static_cast<SoundReader*>(data);
            const auto left = static_cast<int64_t>(self.m_file->size()) - self.m_position;
            const int64_t count = std::clamp<int64_t>(wanted, 0, left);
            std::memcpy(target, self.m_file->data() + self.m_position, static_cast<size_t>(count));
            self.m_position += count;
            return count;
        },
        .write = [](const void*, sf_count_t, void*) -> sf_count_t { return 0; },
        .tell = [](void* self) -> sf_count_t {
            return static_cast<SoundReader*>(self)->m_position;
        },
    };
    SF_INFO info{};
    m_reader = sf_open_virtual(&access, SFM_READ, &info, this);
    // With no handle, libsndfile tells why the last opening failed.
    if (!m_reader) throw std::runtime_error(fmt::format("not a sound: {}", sf_strerror(nullptr)));
    m_frames = info.frames;
    m_channels = info.channels;
    m_rate = info.samplerate;
    if (m_channels > 2 || m_rate <= 0) {
        // The destructor doesn't run when a constructor throws, so the reader is closed by hand.
        sf_close(m_reader);
        throw std::runtime_error(
            fmt::format("{} channels at {} Hz; save it in mono or stereo", m_channels, m_rate));
    }
}

SoundReader::~SoundReader() {
    sf_close(m_reader);
}

const std::vector<int16_t>& SoundReader::Read(int count) {
    // Loud recordings overshoot once they are packed: as integers, libsndfile lets that wrap round.
    m_values.resize(static_cast<size_t>(count) * static_cast<size_t>(m_channels));
    // The last read may give fewer frames than asked for, and past the end it gives 0, which makes
    // the result empty.
    const auto read = std::max<sf_count_t>(sf_readf_float(m_reader, m_values.data(), count), 0);
    m_samples.resize(static_cast<size_t>(read) * 2);
    for (size_t i = 0; i < m_samples.size(); ++i) {
        // A mono value serves two samples in a row: indices 0 to 5 read values 0, 0, 1, 1, 2, 2.
        // Full scale 1.0 becomes 32768, which the clamp brings down to 32767.
        const float value = m_values[m_channels == 1 ? i / 2 : i] * 32768;
        m_samples[i] = static_cast<int16_t>(std::clamp(value, -32768.0f, 32767.0f));
    }
    // The next Read overwrites this buffer, so callers must be done with it by then.
    return m_samples;
}

void SoundReader::Seek(double seconds) {
    const auto frame = static_cast<int64_t>(seconds * m_rate);
    // Times outside the clip land on its start or its end.
    sf_seek(m_reader, std::clamp<int64_t>(frame, 0, m_frames), SEEK_SET);
}

}  // namespace engine
