/*
 * Keeps each frame's calls as a row of words and compares them with the last frame's. At the first
 * difference it makes those that wait, also the equal ones before it; from then on MakeChanged
 * makes whatever has come since.
 */
#include "engine/graphics/GpuCalls.h"

#include <algorithm>

namespace engine {

void GpuCalls::PutList(const void* data, size_t bytes) {
    // Rounded up to whole words: 12 bytes take 2. The count goes first, so Take can step over the
    // list; resize fills the rest with zeros, so equal lists compare equal.
    const size_t words = (bytes + sizeof(uint64_t) - 1) / sizeof(uint64_t);
    Put(words);
    m_calls.resize(m_calls.size() + words);
    if (words > 0) std::memcpy(&*m_calls.end() - words, data, bytes);
}

void GpuCalls::BeginFrame(bool isNew) {
    m_calls.swap(m_last);
    m_calls.clear();
    m_same = m_made = 0;
    m_changed = isNew;
}

void GpuCalls::MakeChanged() {
    m_changed = m_changed || m_writes != GpuObject::Writes() || m_calls.size() > m_last.size() ||
                !std::equal(m_calls.begin() + static_cast<std::ptrdiff_t>(m_same), m_calls.end(),
                            m_last.begin() + static_cast<std::ptrdiff_t>(m_same));
    m_same = m_calls.size();
    if (!m_changed) return;
    const uint64_t* const end = m_calls.data() + m_calls.size();
    for (const uint64_t* at = m_calls.data() + m_made; at != end;) {
        const auto step = Take<Step>(at);
        at = step(at);
    }
    m_made = m_calls.size();
}

bool GpuCalls::EndFrame() {
    // A frame that is only shorter than the last has no differing word. This must be known before
    // MakeChanged decides.
    m_changed = m_changed || m_calls.size() != m_last.size();
    MakeChanged();
    m_writes = GpuObject::Writes();
    return m_changed;
}

}  // namespace engine
